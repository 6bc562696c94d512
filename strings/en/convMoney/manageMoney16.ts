export const manageMoney16 = {
  titlePayout0: 'Payout of {0}',
  subMoney0: 'Money · {0}',
  t170DidnTReach: '{0} didn’t reach your bank',
  tagFailed: 'Failed',
  sectionWhatHappened: 'What happened',
  noteYour980Is: 'Your money is safe. It is back in your balance, and trying again is free.',
  actionGetHelp: 'Get help',
  actionFixAccount: 'Fix account',
};
