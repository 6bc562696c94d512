export const events = {
  book: { minutes: (count: number) => `${count} min` },
};
