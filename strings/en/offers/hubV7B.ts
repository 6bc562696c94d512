/**
 * Numbers a day: 3 reads "Day 3".
 */
export const hubV7B = {
  dayN: (day: number) => `Day ${day}`,
};
