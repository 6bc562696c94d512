import type { QueryKey } from '@tanstack/react-query';

import type { NewsArea } from '@/contract/notification';

/** What the words of a key decide about the answer that is cached under it. */
interface KeyRule {
  /** An old answer could cost somebody money: it rests for 15 seconds at most, whatever its read asks for. */
  money?: true;
  /**
   * Never stored on the phone: papers, bank details, what a creator earns, buyers' addresses. With words, only what has
   * one of them in its key.
   */
  secret?: true | readonly string[];
  /** Live events change it, so it is read again when some may have been missed. */
  live?: true;
  /** Read again when a notification of these areas comes. */
  news?: readonly NewsArea[];
}

/** Whatever is bought makes an order, earns the creator something and may open groups. */
const BOUGHT = [
  'order',
  'event',
  'booking',
  'course',
  'subscription',
  'report',
  'batch',
  'work',
  'program',
  'tournament',
  'help',
] as const;

/** The words that follow `me` in a key. */
const mine = {
  account: { secret: true },
  ai: {},
  'archived-chats': {},
  bookings: { money: true, news: ['booking'] },
  'brand-enquiries': { news: ['brand'] },
  calendar: { news: ['event', 'booking', 'batch'] },
  'channel-posts': {},
  communities: { live: true, news: ['community', 'group', 'dm', 'subscription', 'verification'] },
  compliance: { secret: true, news: ['verification'] },
  consents: {},
  courses: { news: ['course'] },
  credentials: { secret: true, news: ['credential'] },
  credits: { money: true, news: ['order', 'consult'] },
  'deletion-blockers': { secret: true },
  devices: { secret: true },
  'dm-threads': { live: true, news: ['dm'] },
  earnings: { money: true, secret: true, news: [...BOUGHT, 'consult', 'payout', 'verification'] },
  entitlements: {},
  'event-tickets': { money: true, news: ['event'] },
  groups: { live: true, news: [...BOUGHT, 'community', 'group'] },
  'included-groups': {},
  items: {},
  kyc: { secret: true, news: ['verification'] },
  'media-kit': {},
  'notification-preferences': {},
  notifications: { live: true },
  orders: { money: true, news: BOUGHT },
  passes: { money: true, news: ['event'] },
  'payout-account': { secret: true, news: ['payout', 'verification'] },
  payouts: { money: true, secret: true, news: ['payout', 'verification'] },
  'phone-change': { secret: true },
  plan: { money: true },
  profile: {},
  'quiet-hours': {},
  reminders: {},
  reports: { news: ['moderation'] },
  saves: {},
  search: {},
  'social-accounts': {},
  subscriptions: { money: true, news: ['subscription'] },
  suggestions: {},
  tickets: { money: true, news: ['help'] },
  verification: { secret: true, news: ['verification'] },
  'work-requests': { money: true, news: ['work', 'help'] },
} satisfies Record<string, KeyRule>;

/** The words that follow `communities` and an id. */
const ofCommunity = {
  'access-requests': { news: ['group'] },
  'activity-log': {},
  ai: {},
  alerts: {},
  answers: {},
  audit: { secret: true },
  'auto-replies': {},
  batches: { news: ['batch'] },
  bookings: { money: true, news: ['booking'] },
  'brand-enquiries': { news: ['brand'] },
  'catch-up': {},
  challenges: { news: ['challenge'] },
  consult: { news: ['consult'] },
  courses: { news: ['course'] },
  credentials: { secret: true, news: ['credential'] },
  dm: { live: true, news: ['dm'] },
  earnings: { secret: true, news: BOUGHT },
  events: { money: true, news: ['event'] },
  giveaways: { news: ['giveaway'] },
  'group-requests': { news: ['group'] },
  groups: { live: true, news: [...BOUGHT, 'group'] },
  help: { news: ['help'] },
  'hidden-members': {},
  horoscope: {},
  'hub-kind-posts': {},
  imports: { secret: true },
  inbox: { live: true },
  insights: {
    news: ['moderation', 'group', 'work', 'program', 'report', 'booking', 'event', 'batch', 'task'],
  },
  /** Each order, event, call, report, program and paid chat has answers of its own. */
  intake: { news: ['order', 'event', 'booking', 'report', 'program', 'consult'] },
  'intake-answer': {},
  integrations: { secret: true },
  links: {},
  live: { news: ['session'] },
  'look-posts': {},
  market: { news: ['order', 'market'] },
  members: {},
  moderation: { news: ['moderation'] },
  orders: { money: true, secret: true, news: BOUGHT },
  'paid-pending': {},
  photos: { news: ['photo', 'moderation'] },
  plans: {},
  products: {},
  /** What members tell their coach of their bodies. */
  programs: { secret: ['inbox', 'checkin'], news: ['program'] },
  protection: {},
  'quiet-hours': {},
  reels: {},
  referrals: {},
  'report-orders': { money: true, news: ['report'] },
  'report-types': {},
  reports: { news: ['moderation'] },
  'shopping-list': {},
  social: {},
  submissions: { news: ['task'] },
  subscriptions: { money: true, secret: true, news: ['subscription'] },
  summaries: { news: ['summary'] },
  support: { news: ['help'] },
  tasks: { news: ['task'] },
  team: { secret: true, news: ['community'] },
  tests: { news: ['test'] },
  tournaments: { news: ['tournament'] },
  translate: {},
  // A problem with paid work is settled in its request for help.
  work: { news: ['work', 'help'] },
  'work-with-me': { news: ['brand'] },
} satisfies Record<string, KeyRule>;

/** The first words of all other keys. */
const others = {
  assets: {},
  checkout: { money: true },
  /** Badges and notices: not below "communities", so that they stay when a community's data is read again. */
  community: { news: ['credential'] },
  courses: { news: ['course'] },
  credits: { money: true },
  'form-drafts': {},
  groups: {},
  growth: {},
  ifsc: { secret: true },
  invite: {},
  live: { live: true },
  market: {},
  messages: {},
  'niche-widget': {},
  /** The cards of what is sold, in chats that stay open. */
  offers: { news: ['event', 'course', 'market'] },
  'paste-link': {},
  'poll-voters': {},
  public: {},
  'public-community': { news: ['group', 'community'] },
  'public-creator': {},
  'qr-sign-in': {},
  reels: {},
  'reply-draft': {},
  'share-catalogue': {},
  'share-link': {},
  subscriptions: { money: true },
  /** Where the kit of a guest goes, among others. */
  unkept: { secret: true, news: ['event'] },
  /** Members' papers among them, with addresses that open them. */
  uploads: { secret: true },
  'whats-on': {},
} satisfies Record<string, KeyRule>;

type MyWord = keyof typeof mine;
type CommunityWord = keyof typeof ofCommunity;
type OtherRoot = keyof typeof others;

/** The beginnings of all keys. The last form goes on from another key. */
export type KeyParts =
  | readonly ['me', MyWord, ...unknown[]]
  | readonly ['communities', string]
  | readonly ['communities', string, CommunityWord, ...unknown[]]
  | readonly [OtherRoot, ...unknown[]]
  | readonly [above: QueryKey, ...unknown[]];

const rowOf = (table: Record<string, KeyRule>, word: unknown) =>
  typeof word === 'string' && Object.hasOwn(table, word) ? table[word] : undefined;

/** The row of a key, if it has one. */
export function ruleOf([root, second, third]: QueryKey): KeyRule | undefined {
  if (root === 'me') return rowOf(mine, second);
  return root === 'communities' ? rowOf(ofCommunity, third) : rowOf(others, root);
}

/** The beginnings of the keys that a notification of this area makes old. */
export function keysWithNews(area: NewsArea, communityId?: string | null): QueryKey[] {
  const keysOf = (table: Record<string, KeyRule>, ...above: string[]) =>
    Object.keys(table)
      .filter((word) => table[word]?.news?.includes(area))
      .map((word) => [...above, word]);
  return [
    ...keysOf(mine, 'me'),
    ...(communityId ? keysOf(ofCommunity, 'communities', communityId) : []),
    ...keysOf(others),
  ];
}
