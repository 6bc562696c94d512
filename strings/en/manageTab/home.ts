/** The studio's first page. */
export const home = {
  money: 'Money',
  earnedIn: { '30': 'Earned in 30 days', '90': 'Earned in 90 days', '365': 'Earned in a year' },
  period: 'Period',
  periods: { '30': '30 days', '90': '90 days', '365': 'A year' },
  addedYou: (name: string) => `${name} added you`,
  /** What can go out, and what waits. */
  ready: (ready: string, held: string | null) => `${ready} ready to pay out${held ? ` · ${held} held` : ''}`,
  pause: (day: string) => `You changed your payout account. Payouts go on after ${day}.`,
  moreLines: 'Show more',
  fewerLines: 'Show less',
  steps: {
    title: 'First steps',
    open: (name: string) => `${name} is open`,
    since: (day: string) => `Since ${day}`,
    sell: 'Offer something for sale',
    sellMeta: 'A class, a call, a product or a file',
    verify: 'Verify who you are',
    verifyMeta: 'Before you can sell and be paid',
    account: 'Say where your money goes',
    accountMeta: 'A bank account or a UPI ID',
    share: 'Share link',
    post: 'Write a post',
  },
};
