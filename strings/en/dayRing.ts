export const dayRing = {
  day: 'Day',
  of: (days: number) => `of ${days}`,
  a11y: (day: number, days: number) => `Day ${day} of ${days}`,
};
