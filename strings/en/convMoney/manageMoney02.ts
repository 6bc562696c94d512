export const manageMoney02 = {
  titlePayout0: 'Payout of {0}',
  subEarnings0: 'Earnings · {0}',
  labelShare: 'Save statement',
  purposeWhereThisPayout: 'Where this payout is, and what it is made of.',
  actionGetHelp: 'Get help',
};
