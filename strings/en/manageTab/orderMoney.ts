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
  rule: 'Money is kept safe until the member accepts your work. Without an answer it is accepted by itself, 7 days after you delivered the files or the parcel was due. Then the money goes to your earnings, less the fee.',
  emptyAndRule:
    'No money yet. What a member pays is kept safe until your work is accepted. Then it goes to your earnings, less the fee.',
};
