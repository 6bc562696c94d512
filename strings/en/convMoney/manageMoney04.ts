export const manageMoney04 = {
  titlePlansAndPricing: 'Plans and pricing',
  subMoney0: 'Money · {0}',
  labelAdd: 'New plan',
  purposeWhoPaysYou: 'Who pays you every month, and what you offer those who want to leave.',
  m0MonthOpens: '{0} · opens {1}',
  actionEdit: 'Edit',
  statPaying: 'Paying',
  statAMonth: 'A month',
  statOverdue: 'Overdue',
  noteTitleGracePeriod: 'Days of grace',
  noteStillIn: 'Overdue members are still in. Their group closes for them when the days of grace are over.',
};
