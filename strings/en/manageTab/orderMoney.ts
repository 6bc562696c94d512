/** The money in made-to-order work. */
export const orderMoney = {
  title: 'Order money',
  section: 'Money',
  purpose: 'What members have paid for work made to order.',
  held: 'Kept safe',
  paid30: 'Last 30 days',
  making: 'Being made',
  member: 'Member',
  accepted: (who: string, date: string) => `${who} · ${date}`,
  until: (who: string) => `${who} · until accepted`,
  onHold: (who: string) => `${who} · on hold`,
  rule: 'The money is yours, less the fee, once the member accepts the work. Without an answer, that is 7 days after you delivered the files or the parcel was due, or 9 days after the photos of a piece that is not paid in full.',
  emptyAndRule: 'No money yet. What members pay is yours, less the fee, once they accept the work.',
};
