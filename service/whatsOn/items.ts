import type { WhatsOnCard, WhatsOnDetail } from '@/contract/whatsOn';

import { runBy } from '../creators/profile';
import { ratingOf, reviewsOf } from '../creators/reviews';
import { doorPriceOf } from '../money/groupPlans';
import { isReminded } from '../people/reminders';
import { isBanned, isStaff, mayFind, membershipOf, personBy } from '../world/access';
import { type Person, shownCityOf } from '../world/Person';
import type { StoredCommunity } from '../world/StoredCommunity';
import type { World } from '../world/World';
import { challenges, events, giveaways, liveSessions, tests, tournaments } from './datedListings';
import { alerts, products, styles } from './dealListings';
import { hiddenOf } from './hiddenOf';
import { batches, calls, consults, courses, programs } from './learningListings';
import { type Listing, ONLINE, type Reader } from './Listing';

const SOURCES = [
  events,
  liveSessions,
  tournaments,
  challenges,
  giveaways,
  tests,
  courses,
  programs,
  batches,
  calls,
  consults,
  alerts,
  products,
  styles,
];

export interface Item {
  card: WhatsOnCard;
  detail: Partial<WhatsOnDetail>;
}

export function hostsOf({ world, community, me }: Reader): Pick<WhatsOnCard, 'creator' | 'community'> {
  const creator = personBy(world, community.creatorId);
  const { id, handle, name, avatarKey, coverKey, theme, niche } = community;
  // As on the creator's own page.
  const running = runBy(world, creator).filter((each) => mayFind(each, me.id));
  return {
    creator: {
      id: creator.id,
      name: creator.displayName || null,
      handle: creator.handle,
      avatarKey: creator.avatarKey,
      rating: ratingOf(reviewsOf(world, running)),
    },
    community: {
      id,
      handle,
      name,
      avatarKey,
      coverKey,
      theme: theme ?? 'blue',
      niche: niche ?? 'other',
      city: shownCityOf(creator),
      joined: isStaff(community, me.id) || membershipOf(community, me.id) !== undefined,
      price: doorPriceOf(community),
    },
  };
}

function itemOf(me: Person, hosts: ReturnType<typeof hostsOf>, listing: Listing): Item {
  const {
    path,
    shareSlug,
    pricePaise = 0,
    price,
    facts,
    access,
    detail = {},
    membersOnly: _membersOnly,
    ...own
  } = listing;
  const toJoin = hosts.community.joined ? 0 : (hosts.community.price?.pricePaise ?? 0);
  return {
    detail,
    card: {
      key: `${own.kind}:${own.id}`,
      subtitle: null,
      imageKey: null,
      startsAt: null,
      endsAt: null,
      durationMinutes: null,
      days: null,
      live: false,
      where: ONLINE,
      seats: null,
      bookBy: null,
      closesAt: null,
      count: null,
      slots: [],
      prize: null,
      affiliate: false,
      locked: false,
      lockedReason: null,
      lockedCount: null,
      cta: 'view',
      ...own,
      ...hosts,
      price: { free: pricePaise === 0, pricePaise, mrpPaise: null, unit: null, freeToTry: false, ...price },
      facts: {
        lessons: null,
        totalMinutes: null,
        dailyTask: null,
        checkin: null,
        schedule: null,
        callMode: null,
        ...facts,
      },
      access: {
        group: null,
        plan: null,
        covered: false,
        totalPaise: pricePaise + toJoin,
        free: pricePaise + toJoin === 0,
        ...access,
      },
      reminded: isReminded(me, own.kind, own.id),
      link: { app: path, share: shareSlug ? { slug: shareSlug, id: own.id } : null },
    },
  };
}

/** One card for each type of what only members may see. It tells nothing but how many there are. */
const lockedListings = ({ community, me }: Reader, kept: Listing[]) =>
  [...Map.groupBy(kept, ({ type }) => type)].map(([type, { length }]): Listing => ({
    kind: 'locked',
    id: `${community.id}:${type}`,
    type,
    subKind: 'members_only',
    title: me.locale === 'hi' ? `सदस्यों के लिए ${length} और` : `${length} more for members`,
    locked: true,
    lockedReason: 'members_only',
    lockedCount: length,
    cta: 'join',
    path: `/community/${community.id}`,
  }));

/** All items of a community as one person sees them, also those that its creator hides. */
export function itemsIn(reader: Reader): Item[] {
  const hosts = hostsOf(reader);
  const all = SOURCES.flatMap((source) => source(reader));
  const kept = hosts.community.joined ? [] : all.filter(({ membersOnly }) => membersOnly);
  const told = kept.filter(({ kind, id }) => !hiddenOf(reader.community).has(`${kind}:${id}`));
  return [...all.filter((each) => !kept.includes(each)), ...lockedListings(reader, told)].map((listing) =>
    itemOf(reader.me, hosts, listing),
  );
}

export const isListedFor = (community: StoredCommunity, me: Person) =>
  community.communityStatus === 'active' && !isBanned(community, me.id) && mayFind(community, me.id);

/** Of a shop, the lists tell only what is cheaper than it was. Who looks for a thing finds it at any price. */
export const isTold = ({ kind, price }: WhatsOnCard) => kind !== 'product' || price.mrpPaise !== null;

export const shownIn = (reader: Reader) =>
  itemsIn(reader).filter(({ card }) => !hiddenOf(reader.community).has(card.key));

/** What's on keeps no items of its own: each is read from its area. */
export const itemsFor = (world: World, me: Person) =>
  world.communities
    .filter((community) => isListedFor(community, me))
    .flatMap((community) => shownIn({ world, community, me }));
