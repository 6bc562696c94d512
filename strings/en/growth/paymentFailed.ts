export const paymentFailed = {
  title: 'Your payment did not go through',
  body: 'The renewal could not be charged.',
  accessUntil: (date: string) => `You stay in until ${date}.`,
  closed: 'It opens again as soon as you have paid.',
  payAgain: (amount: string) => `Pay ${amount} again`,
  later: 'Later',
  paidTitle: 'Paid. You are back in.',
  noneTitle: 'Nothing to pay',
  noneBody: 'No payment is waiting for you here.',
};
