export const event = {
  ofLeft: (unit: string, capacity: number) =>
    unit === 'stock' ? `of ${capacity} left` : `of ${capacity} ${unit} left`,
};
