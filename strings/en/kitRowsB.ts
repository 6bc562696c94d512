export const kitRowsB = {
  photosAdd: 'Add',
  photosTally: (label: string, count: number, most: number) => `${label} · ${count} of ${most}`,
};
