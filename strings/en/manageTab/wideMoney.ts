/** The way of money to its creator, and the lines of a statement. */
export const wideMoney = {
  salesIn: 'Sales come in',
  salesInMeta: (amount: string) => `${amount} in 30 days`,
  held: 'Some is held',
  heldWhy: 'until delivered or accepted',
  nothingHeld: 'Nothing is held',
  ready: 'Ready to pay out',
  readyMeta: (amount: string) => `${amount} now`,
  paidTo: (account: string) => `Paid to ${account}`,
  paidToNone: 'Paid to you, once you add an account',
  paidWhen: (weekday: string) => `Every ${weekday}`,
  change: 'Change account',
  add: 'Add account',
  paidToUpi: 'Paid to your UPI ID',
  paidToBank: 'Paid to your bank',
  feeRate: (percent: number) => `${percent}% fee`,
  heldTill: 'held until delivered',
};
