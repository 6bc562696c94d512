export const manageMoney17 = {
  titlePayout0: 'Payout of {0}',
  subMoney0: 'Money · {0}',
  t170CameBack: '{0} came back',
  mPaid0: 'Sent {0} · came back {1}',
  tagReversed: 'Came back',
  purposeReversedMeansThe: 'Your bank took the money and then sent it back to us.',
  sectionWhatHappened: 'What happened',
  noteAReversalCosts: 'This costs you nothing.',
  actionGetHelp: 'Get help',
  actionCheckAccount: 'Check account',
};
