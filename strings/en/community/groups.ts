import { grouped } from '../../grouped';

const PER: Partial<Record<string, string>> = { month: '/month', quarter: '/quarter', year: '/year' };
const PER_WORDS: Partial<Record<string, string>> = {
  month: 'a month',
  quarter: 'every 3 months',
  year: 'a year',
};

export const wide = { groups: (count: number) => (count === 1 ? '1 group' : `${count} groups`) };

export const archivedGroups = {
  title: 'Archived groups',
  sub: (community: string) => (community ? `Groups · ${community}` : 'Groups'),
  purpose: 'Groups that have ended. What was said in them stays.',
  meta: (date: string, posts: number) =>
    `Archived ${date} · ${posts === 1 ? '1 post' : `${grouped(posts)} posts`}`,
  read: 'Read',
  note: 'You can read an archived group, but nobody can post in it.',
  emptyTitle: 'No archived groups',
  emptyBody: 'Groups that have ended stay here for those who are in them.',
};

export const paidGroup = {
  sub: (community: string) => (community ? `Paid group · ${community}` : 'Paid group'),
  price: (price: string, per: string) => `${price} ${per}`.trim(),
  per: (interval: string) => PER[interval] ?? '',
  perWords: (interval: string) => PER_WORDS[interval] ?? '',
  meta: (name: string, members: number, left: number | null) =>
    `With ${name} · ${members === 1 ? '1 member' : `${grouped(members)} members`}${left === null ? '' : ` · ${left === 1 ? '1 seat' : `${left} seats`} left`}`,
  taken: (taken: number, cap: number) => `${taken} of ${cap} seats taken`,
  inside: 'What’s inside',
  cancelNote: 'Cancel any time. You stay in until the end of what you paid for.',
  join: (price: string, per: string) => `Join for ${price}${per}`,
};
