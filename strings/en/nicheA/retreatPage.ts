/**
 * Wording for a retreat's dates, payment and cancellation.
 */
export const retreatPage = {
  when: (from: string, to: string) => `${from} to ${to}`,
  inFull: 'Paid at once',
  deposit: 'In all, a deposit first',
  room: 'Room',
  cancellation: 'Cancellation',
  // Pairs with noneUnder: for 7 days, one says "until 7 days before", the other "In the last 7
  // days".
  allBack: (days: number) => `All back until ${days} ${days === 1 ? 'day' : 'days'} before`,
  noneUnder: (days: number) => `In the last ${days === 1 ? 'day' : `${days} days`} the host decides.`,
};
