export const manageMoney15 = {
  titlePayouts: 'Payouts',
  subMoney0: 'Money · {0}',
  labelDownload: 'Download payouts',
  purposeEveryTransferZelmora: 'Every transfer from zelmora to you. They go out every {0} at {1}.',
  kickNextPayout: 'Next payout',
  mTo0: 'To {0}',
  chipAll: 'All',
  chipPaid: 'Paid',
  chipNeedsYou: 'Needs you',
  chipOnTheWay: 'On the way',
};
