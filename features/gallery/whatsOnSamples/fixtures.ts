/*
 * Builds sample answers for the event feed, the coming-up list, the cities and the personal plan,
 * in the shapes of the contract. The feed applies the filters to the sample groups in memory, so
 * it reacts like a search, and the plan is dated from the current day. Totals partly come from the
 * data and partly are fixed numbers.
 */
import type {
  WhatsOnCard,
  WhatsOnCities,
  WhatsOnComingUp,
  WhatsOnFeedPage,
  WhatsOnFilters,
  WhatsOnPlan,
  WhatsOnPlanItem,
} from '@/contract/whatsOn';

import { SAMPLE_COMMUNITIES, sampleOwners, type SampleWord } from './sampleCommunities';
import { inDays, SAMPLE_CITY, SAMPLE_GROUPS, SAMPLE_PLACE } from './sampleGroups';

const CITIES = [
  'Mumbai',
  'Delhi',
  'Bengaluru',
  'Hyderabad',
  'Chennai',
  'Kolkata',
  'Pune',
  'Ahmedabad',
  'Jaipur',
];
/** People look for the star-gazers by this word, too. */
const EXTRA_WORD = 'kundli';

/**
 * The text must already be in lower case, as only the names are lowered here. An empty text
 * matches everything, and a null name joins as nothing.
 */
const holds = (text: string, ...names: (string | null)[]) => names.join(' ').toLowerCase().includes(text);
const isSampleWord = (word: string): word is SampleWord => word in SAMPLE_COMMUNITIES;

/**
 * All conditions must hold. No topics means any topic, and no place means anywhere. The price
 * filter picks its answer by key, so 'paid' passes exactly the cards that are not free.
 */
function fits(card: WhatsOnCard, { type, topics, price, where }: WhatsOnFilters, text: string) {
  const { free, freeToTry } = card.price;
  return (
    (type === 'all' || type === card.type) &&
    (!topics.length || topics.includes(card.community.niche)) &&
    { any: true, free, paid: !free, free_to_try: freeToTry }[price] &&
    (!where || (where === 'online' ? card.where.mode === 'online' : card.where.city === where.city)) &&
    holds(text, card.title, card.community.name, card.creator.name)
  );
}

const communitiesFor = (text: string) =>
  Object.keys(SAMPLE_COMMUNITIES)
    .filter(isSampleWord)
    .flatMap((word) => {
      const {
        community,
        creator: { name, avatarKey },
      } = sampleOwners(word);
      // The extra word has to be the whole query: 'kundli' brings in the star-gazers, but 'kund'
      // does so only if a name contains it.
      if (!holds(text, community.name, name) && !(word === 'stars' && text === EXTRA_WORD)) return [];
      return {
        ...community,
        memberCount: 24,
        memberCountHidden: false,
        creator: { name, avatarKey, verified: false },
      };
    });

export function fixtureFeed(filters: WhatsOnFilters): WhatsOnFeedPage {
  const text = filters.q.trim().toLowerCase();
  // An empty array from flatMap drops the group, so no heading is left without cards, and each
  // total counts what passed the filters.
  const groups = SAMPLE_GROUPS.filter(({ key }) => filters.when === 'all' || filters.when === key).flatMap(
    ({ key, items: all }) => {
      const items = all.filter((card) => fits(card, filters, text));
      return items.length ? { key, items, total: items.length } : [];
    },
  );
  // Spreading an empty text adds no key, so communities is present only when something was
  // searched for.
  return {
    groups,
    total: groups.reduce((sum, { total }) => sum + total, 0),
    nextCursor: null,
    topics: ['spiritual_astrology', 'fitness', 'careers'],
    city: SAMPLE_CITY,
    ...(text && { communities: communitiesFor(text) }),
  };
}

/**
 * The total is fixed and does not follow the limit, so it can be larger than the number of items
 * returned.
 */
export const fixtureComingUp = (limit: number): WhatsOnComingUp => ({
  items: SAMPLE_GROUPS.flatMap(({ items }) => items)
    .filter(({ locked, type }) => !locked && type !== 'talk')
    .slice(0, limit),
  total: 24,
  basis: 'topics',
});

/**
 * Matches the start of a name in either case: 'pu' leaves Pune, and an empty prefix leaves all
 * nine. The prefix is not trimmed.
 */
export function fixtureCities(prefix: string): WhatsOnCities {
  const popular = CITIES.filter((name) => name.toLowerCase().startsWith(prefix.toLowerCase()));
  return { popular, cities: popular.map((name) => ({ name, count: 0 })), saved: SAMPLE_CITY };
}

/**
 * Fills in a booked online event with no end and no note. What is passed as own is spread last, so
 * a reminder or a real place replaces the default.
 */
function planned(
  id: string,
  word: SampleWord,
  title: string,
  startsAt: string,
  own: Partial<WhatsOnPlanItem> = {},
): WhatsOnPlanItem {
  const {
    community: { name, avatarKey },
    creator,
  } = sampleOwners(word);
  return {
    key: id,
    id,
    kind: 'event',
    status: 'booked',
    title,
    startsAt,
    endsAt: null,
    durationMinutes: null,
    where: { mode: 'online', city: null, venue: null },
    community: { id, name, theme: 'blue', avatarKey },
    creator: { name, avatarKey: creator.avatarKey },
    note: null,
    link: { app: '/(app)/discover' },
    ...own,
  };
}

export function fixturePlan(): WhatsOnPlan {
  // Counts the days to Saturday, and moves on a week when that is today or tomorrow, so the
  // weekend items never fall beside those of today. On a Wednesday it gives 3, on a Friday 1
  // becomes 8, and on a Saturday 0 becomes 7.
  const toSaturday = 6 - new Date().getDay();
  const saturday = toSaturday < 2 ? toSaturday + 7 : toSaturday;
  const reminder = { status: 'reminder' } as const;
  const today = [
    planned('p1', 'raga', 'Voice practice', inDays(0, 20), { durationMinutes: 60 }),
    planned('p2', 'exams', 'Doubts hour', inDays(0, 19), reminder),
  ];
  const week = [
    planned('p3', 'clay', 'Glaze day', inDays(saturday, 11), { where: SAMPLE_PLACE }),
    planned('p4', 'looms', 'New saris, live', inDays(saturday, 18), reminder),
  ];
  const later = [
    planned('p5', 'hills', 'Four days above the pines', inDays(21, 6), { note: { dueOn: inDays(12, 9) } }),
  ];
  // These totals are written by hand, so adding an item to a list means raising its group's total
  // and the overall 5 as well.
  return {
    total: 5,
    groups: [
      { key: 'today', total: 2, items: today },
      { key: 'this_week', total: 2, items: week },
      { key: 'later', total: 1, items: later },
    ],
  };
}
