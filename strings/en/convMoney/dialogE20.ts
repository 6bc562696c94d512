export const dialogE20 = {
  titlePayoutAccount: 'Payout account',
  subMoney0: 'Money · {0}',
  purposeZelmoraPaysYou: 'zelmora pays you {0} here next.',
  labelAccountHolder: 'Account holder',
  labelAccountNumber: 'Account number',
  labelIFSC: 'IFSC',
  dialogTitleChangeYourPayout: 'Change your payout account?',
  dialogBodyPayoutsPauseFor:
    'To keep your money safe, payouts pause for {0} days. They go out again on {1}. {2} waits until then.',
  actionChangeAccount: 'Change account',
  actionKeepTheOld: 'Keep the old one',
};
