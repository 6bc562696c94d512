export const manageMoney07 = {
  titleRenewals: 'Renewals',
  subMoney0: 'Money · {0}',
  purposeMonthlyPlansThat: 'Plans whose next payment needs a look.',
  segFailed: 'Failed',
  segDueSoon: 'Due soon',
  segSaved: 'Saved',
  sectionWhatWeDo: 'What we do when a payment fails',
};
