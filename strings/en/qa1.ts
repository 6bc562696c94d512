import { byCode } from '../byCode';

const PRICE_ENDS: Readonly<Record<string, string>> = { month: '/mo', quarter: '/qtr', year: '/yr' };

export const qa1 = {
  showTopics: (count: number) => (count === 1 ? 'Show 1 topic' : `Show ${count} topics`),
  goesTo: (name: string) => `Goes to everyone in ${name}.`,
  priority: 'Priority',
  creditsLeft: (count: number) => (count === 1 ? ' · 1 credit left' : ` · ${count} credits left`),
  costAndLeft: (cost: number, left: number) =>
    ` · ${cost === 1 ? '1 credit' : `${cost} credits`} · ${left} left`,
  getCredits: 'Get credits',
  priorityHint: (hours: number) => `Reply in ${hours} h or credit back`,
  kinds: { open: 'Open', private: 'Private' },
  createInPurpose: 'Pick the community it goes to.',
  search: {
    placeholder: (where: string) => `Search ${where}`,
    aliasLine: 'Some members show a number in place of their name.',
    typePosts: (where: string) => `Type a word to find posts in ${where}.`,
    typePeople: (where: string) => `Type a name to find people in ${where}.`,
    paidGroup: (count: number) => (count === 1 ? 'Paid group · 1 member' : `Paid group · ${count} members`),
  },
  get: {
    channelFrom: (name: string) => `Channel · posts from ${name}`,
    channel: 'Channel',
    groupChat: 'Group chat',
    paidGroup: 'Paid group',
    paidEvery: {
      month: 'Paid group · every month',
      quarter: 'Paid group · every 3 months',
      year: 'Paid group · every year',
    },
    priceTag: (price: string, interval: string | null | undefined) =>
      price + (byCode(PRICE_ENDS, interval ?? '') ?? ''),
  },
  categoryChips: {
    arts_crafts: ['Kits', 'Originals', 'Patterns'],
    parenting_kids: ['Age 3–4', 'Age 5–7', 'Age 8–10'],
    cooking: ['Spice mixes', 'Pickles', 'Kits'],
    lifestyle_fashion: ['Lookbooks', 'Clothing', 'Accessories'],
    coding_skills: ['Code kits', 'Notes', 'Templates'],
    business: ['Templates', 'Checklists', 'Guides'],
  },
  switchNext: (title: string, when: string) => `Next: ${title} · ${when}`,
  continueCourse: {
    title: 'Continue learning',
    button: 'Continue',
    meta: (course: string, done: number, total: number) => `${course} · ${done} of ${total} lessons done`,
  },
  hubPurpose: {
    learn: 'Courses, classes and tests.',
    shop: 'Things to buy, sent to you or to download.',
    one: 'Time with the creator, just the two of you.',
    events: 'Workshops, meetups and trips.',
    challenges: 'A little every day, together.',
  },
};
