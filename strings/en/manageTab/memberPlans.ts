const cyclesOf = (cycles: number) => (cycles === 1 ? 'payment' : `${cycles} payments`);
const monthsOf = (months: number) => `${months} ${months === 1 ? 'month' : 'months'}`;

/** What a creator sees of the plans that members pay for. */
export const plans = {
  offerOn: (percent: number, cycles: number) => `${percent}% off the next ${cyclesOf(cycles)}`,
  offerPause: (months: number) => `A break of ${monthsOf(months)}`,
  offerOff: 'Nothing yet',
  meaning: (days: number) =>
    `Failed: we try again. Grace: the member has to pay. The group closes for them ${days} days after the payment was due.`,
  graceWord: 'Grace',
  failedWord: 'Failed',
};

export const subscribers = {
  perMonth: (price: string) => `${price} a month`,
  per: (price: string, interval: string) => `${price} / ${interval}`,
  renewsOn: (price: string, date: string) => `${price} · renews ${date}`,
  endsOn: (price: string, date: string) => `${price} · ends ${date}`,
  outside: 'Paid outside zelmora',
  firstCharge: (date: string) => `First payment ${date}`,
  declined: (date: string) => `Payment declined ${date}`,
  locks: (date: string) => `Group closes ${date}`,
  paidUntil: (date: string) => `paid until ${date}`,
  backOn: (date: string) => `Back on ${date}`,
  backAnyTime: 'Until they start it again',
  noInvoices: 'No invoices yet',
  noInvoicesBody: 'The first one comes with the first payment.',
};

export const renewals = {
  tag: { saved: 'Stays', trial: 'Trial', due: 'Due', grace: 'Grace', failed: 'Failed' },
};
