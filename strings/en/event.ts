export const event = {
  online: 'Online',
  ofLeft: (unit: string, capacity: number) =>
    unit === 'stock' ? `of ${capacity} left` : `of ${capacity} ${unit} left`,
};
