export const manageMoney18 = {
  titleEarnings: 'Earnings',
  subMoney0: 'Money · {0}',
  labelDownload: 'Download sales',
  hPayoutsPauseFor: 'Payouts pause for {0} days, until {1}',
  mYouChangedYour: 'You changed your payout account on {0}',
  actionNotMeGet: 'Not me? Get help',
  moneyKickerReadyToPay: 'Ready to pay out',
  divGoesOutOn: 'Goes out on {0} to {1}',
  statIn0Days: 'In {0} days',
  statHeld: 'Held',
  statPaidOut: 'Paid out',
};
