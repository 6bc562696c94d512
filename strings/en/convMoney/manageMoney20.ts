export const manageMoney20 = {
  titlePayoutAccount: 'Payout account',
  subMoney0: 'Money · {0}',
  purposeZelmoraPaysYou: 'zelmora pays you {0} here next.',
  hBankAccount: 'Bank account',
  mNextWorkingDay: 'Arrives the next working day',
  hUPIID: 'UPI ID',
  mSameDayUp: 'Arrives the same day, up to {0}',
  labelNameAtThe: 'Name at the bank',
  helpMustMatchYour: 'Exactly as your bank writes it, or the payout comes back.',
  sectionWhereItIs: 'Where it is',
  actionUseABank: 'Use a bank account instead',
};
