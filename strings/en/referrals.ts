export const referrals = {
  title: 'Bring friends',
  section: 'Grow',
  purpose: 'Whoever joins through your link counts for you.',
  offer: (each: number, days: number, welcome: number, limit: number | null, lastDay: string | null) => {
    const by = lastDay ? ` by ${lastDay}` : '';
    const stays = days > 0 ? ` and stays ${days === 1 ? '1 day' : `${days} days`}` : '';
    const forThem = welcome > 0 ? `, and ${welcome} for them` : '';
    const first = limit === 1 ? 'first friend' : `first ${limit} friends`;
    const upTo = limit ? `. This is for your ${first}.` : '';
    return `${each === 1 ? '1 credit' : `${each} credits`} for each friend who joins through your link${by}${stays}${forThem}${upTo}`;
  },
  mine: 'Your link',
  copy: 'Copy',
  share: 'Share',
  preview: 'Preview',
  message: (community: string) => `Join me in ${community}`,
  program: 'Reward for members',
  referred: 'brought',
  pending: 'settling in',
  qualified: 'stayed',
  granted: 'credits given',
  reward: 'Members get credits',
  rewardOn: 'For each person they bring',
  off: 'Switched off. Who came before still counts',
  notSet: 'Not set up yet',
  terms: 'Credits and limits',
  termsPurpose: 'For the whole community. Groups can have credits of their own.',
  summary: (join: number, welcome: number) => `${join} credits, and ${welcome} for the new member`,
  until: (date: string) => `until ${date}`,
  groups: 'Groups',
  groupsSub: 'Give more where you need people most.',
  asCommunity: 'Like the community',
  caption: 'Credits are given once the new member has stayed long enough.',
  credits: 'Credits',
  join: 'For bringing a member',
  buy: 'When that member buys',
  welcome: 'For the new member',
  paidBy: 'Each credit takes ₹1 from the creator’s earnings. When these run short, rewards come later.',
  limits: 'Limits',
  days: 'Days the new member stays first',
  daysHint: '90 at most',
  cap: 'Rewards for one member',
  capHint:
    'After that they bring people without credits. This also holds for friends who are still settling in.',
  noCap: 'No limit',
  ends: 'Ends on a day',
  endsOn: 'Last day',
  pickEnd: 'Choose the last day',
  save: 'Save',
  saved: 'Saved',
};
