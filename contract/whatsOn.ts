import type { GroupJoinMode } from './group';
import type { NicheKey } from './niche';

export type WhatsOnType = 'events' | 'classes' | 'talk' | 'jobs' | 'deals' | 'contests' | 'trips';

export type DayJump = 'today' | 'tomorrow' | 'this_week' | 'next_week' | 'later';

export type DayGroupKey = 'live' | DayJump | 'anytime';

export interface WhatsOnFilters {
  when: 'all' | DayJump | 'weekend';
  time: 'any' | 'morning' | 'afternoon' | 'evening';
  type: 'all' | WhatsOnType;
  /** Empty for all topics. */
  topics: NicheKey[];
  /** Null for anywhere. */
  where: null | 'online' | { city: string };
  price: 'any' | 'free' | 'paid' | 'free_to_try';
  q: string;
}

export type WhatsOnSubKind =
  | 'live'
  | 'meetup'
  | 'show'
  | 'batch'
  | 'cohort'
  | 'program'
  | 'course'
  | 'slot'
  | 'consult_chat'
  | 'job_alert'
  | 'deal'
  | 'product'
  | 'drop'
  | 'made_to_order'
  | 'tournament'
  | 'challenge'
  | 'giveaway'
  | 'mock_test'
  | 'quiz'
  | 'trip'
  | 'camp'
  | 'horoscope'
  | 'market_note'
  | 'members_only';

/** Paid once, where it has no interval. */
export interface RecurringPrice {
  pricePaise: number;
  interval: 'month' | 'quarter' | 'year' | null;
}

export interface WhatsOnWhere {
  /** Null while nobody has said: a cup without a room may be played in a hall. */
  mode: 'online' | 'in_person' | null;
  city: string | null;
  venue: string | null;
}

export interface WhatsOnCount {
  n: number;
  label: 'watching' | 'going' | 'joined' | 'taking' | 'entered';
}

export type SeatUnit = 'seats' | 'stock' | 'squads' | 'slots';

/** How the reader gets in. */
export interface WhatsOnAccess {
  /** The group that one must be in first. */
  group: {
    name: string;
    joinMode: GroupJoinMode;
    pricePaise: number | null;
    interval: RecurringPrice['interval'];
  } | null;
  /** A plan that includes it, in place of its own price. */
  plan: ({ name: string } & RecurringPrice) | null;
  /** Included in what the reader has already. */
  covered: boolean;
  totalPaise: number;
  free: boolean;
  ticketId?: string;
}

/** One thing to attend, book or take part in, from any community. */
export interface WhatsOnCard {
  /** Its kind, a colon and its id. */
  key: string;
  kind: string;
  id: string;
  type: WhatsOnType;
  subKind: WhatsOnSubKind;
  title: string;
  subtitle: string | null;
  imageKey: string | null;
  creator: {
    id: string;
    name: string | null;
    handle: string | null;
    avatarKey: string | null;
    rating: { average: number; count: number } | null;
  };
  community: {
    id: string;
    handle: string;
    name: string;
    avatarKey: string | null;
    coverKey: string | null;
    theme: string;
    niche: NicheKey;
    city: string | null;
    joined: boolean;
    /** Null when joining is free. */
    price: RecurringPrice | null;
  };
  startsAt: string | null;
  endsAt: string | null;
  durationMinutes: number | null;
  /** The length of what takes several days. */
  days: number | null;
  live: boolean;
  where: WhatsOnWhere;
  price: {
    free: boolean;
    pricePaise: number | null;
    mrpPaise: number | null;
    unit: 'per_minute' | 'per_month' | 'per_squad' | null;
    freeToTry: boolean;
  };
  seats: { unit: SeatUnit; left: number; capacity?: number | null } | null;
  bookBy: string | null;
  closesAt: string | null;
  count: WhatsOnCount | null;
  /** The next free times of a call. */
  slots: string[];
  /** Its parts are joined by " · ". */
  prize: string | null;
  affiliate: boolean;
  /** Only members see what it is. */
  locked: boolean;
  lockedReason: string | null;
  lockedCount: number | null;
  cta: 'join' | 'book' | 'apply' | 'buy' | 'register' | 'order' | 'view' | 'chat';
  reminded: boolean;
  link: { app: string; share: { slug: string; id: string } | null };
  facts: {
    lessons: number | null;
    totalMinutes: number | null;
    dailyTask: string | null;
    checkin: string | null;
    /** Weekdays count from 0 for Sunday. */
    schedule: { days: number[]; hour: number; minute: number } | null;
    callMode: string | null;
  };
  access: WhatsOnAccess;
}

export interface DayGroup<Item = WhatsOnCard> {
  key: DayGroupKey;
  /** All that match, not only those of this page. */
  total: number;
  items: Item[];
}

export interface WhatsOnCommunityHit extends Omit<WhatsOnCard['community'], 'city' | 'price'> {
  memberCount: number | null;
  memberCountHidden: boolean;
  creator: { name: string | null; avatarKey: string | null; verified: boolean };
}

export interface WhatsOnFeedPage {
  groups: DayGroup[];
  total: number;
  nextCursor: string | null;
  topics: NicheKey[];
  city: string | null;
  /** Only for a search text. */
  communities?: WhatsOnCommunityHit[];
}

export interface WhatsOnComingUp {
  items: WhatsOnCard[];
  total: number;
  /** What the choice was based on. */
  basis: string;
}

export interface WhatsOnDetail {
  more: WhatsOnCard[];
  includes?: string[];
  description?: string | null;
  refund?: { until: string | null; hours: number | null } | null;
  going?: WhatsOnCount | null;
  lessons: { title: string; minutes: number | null }[];
  /** One line for each day. */
  itinerary: string[];
}

export interface WhatsOnItemDetail {
  card: WhatsOnCard;
  detail: WhatsOnDetail;
}

/** One of their own items, as its creator sees it. */
export interface WhatsOnVisibility {
  /** The creator's switch. */
  shown: boolean;
  /** The platform lists it. */
  listed: boolean;
  visible: boolean;
  preview: WhatsOnCard;
}

export interface WhatsOnPrefs {
  city: string | null;
  topics: NicheKey[];
}

export interface WhatsOnPlanItem {
  key: string;
  /** "booking" for a booked call. */
  kind: string;
  id: string;
  /** "to_pay": a seat is held until its first payment. */
  status: 'booked' | 'to_pay' | 'waitlisted' | 'reminder' | 'done';
  title: string;
  startsAt: string;
  /** It has a day, but no time: `startsAt` is its first moment in India. */
  allDay?: true;
  endsAt: string | null;
  durationMinutes: number | null;
  where: WhatsOnWhere;
  community: Pick<WhatsOnCard['community'], 'id' | 'name' | 'theme' | 'avatarKey'>;
  creator: Pick<WhatsOnCard['creator'], 'name' | 'avatarKey'> | null;
  /** A payment is still due. */
  note: { dueOn: string } | null;
  link: { app: string };
}

export interface WhatsOnPlan {
  total: number;
  groups: DayGroup<WhatsOnPlanItem>[];
}

export interface WhatsOnCities {
  popular: string[];
  cities: { name: string; count: number }[];
  saved: string | null;
}

/** The one-to-one calls of a community, the cheapest first. */
export interface WhatsOnCallList extends Pick<WhatsOnCard, 'creator' | 'community'> {
  calls: WhatsOnCard[];
}

export interface FeedParameters extends Partial<
  Pick<WhatsOnFilters, 'when' | 'time' | 'type' | 'price' | 'q'>
> {
  /** Niche keys, joined by commas. */
  topic?: string;
  /** "anywhere", "online", or "city:" and a name. */
  where?: string;
  cursor?: string;
  limit?: number;
}

export interface WhatsOnEndpoints {
  '/v1/whats-on': { get: { query: FeedParameters; answer: WhatsOnFeedPage } };
  '/v1/whats-on/coming-up': { get: { query: { limit?: number }; answer: WhatsOnComingUp } };
  '/v1/whats-on/live-now': { get: { answer: { items: WhatsOnCard[] } } };
  '/v1/whats-on/cities': { get: { query: { q?: string }; answer: WhatsOnCities } };
  '/v1/whats-on/items/{kind}/{id}': { get: { answer: WhatsOnItemDetail } };
  '/v1/whats-on/items/{kind}/{id}/visibility': {
    get: { answer: WhatsOnVisibility };
    patch: { body: { shown: boolean }; answer: WhatsOnVisibility };
  };
  '/v1/whats-on/calls/{communityId}': { get: { answer: WhatsOnCallList } };
  '/v1/whats-on/reminders/{kind}/{id}': { post: { answer: object }; delete: { answer: object } };
  '/v1/me/whats-on-plan': { get: { answer: WhatsOnPlan } };
  '/v1/me/whats-on-prefs': {
    get: { answer: WhatsOnPrefs };
    put: { body: WhatsOnPrefs; answer: WhatsOnPrefs };
  };
}
