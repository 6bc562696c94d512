export const polishR = {
  batchesPurpose: (name: string) => `Learn with ${name} in a group that meets every week.`,
};
