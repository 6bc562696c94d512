export const manageMoney01 = {
  titleEarnings: 'Earnings',
  subMoney0: 'Money · {0}',
  labelDownload: 'Download sales',
  purposeWhatYouEarned: 'What you earned, and when it reaches you.',
  moneyKickerReadyToPay: 'Ready to pay out',
  divPaidTo0: 'Goes out to {0} on {1}',
  hEarned: 'You earned',
  mIncludes0GST: 'Includes {0} GST: {1}',
};
