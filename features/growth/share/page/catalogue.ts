/*
 * Reads what a community has to share and brings nine kinds of things into one shape. For each
 * kind catalogueReads holds a function that calls the API, drops what is not on offer now and maps
 * the rest to a title, a line of facts, a picture and a date. The kind itself is not set here: the
 * caller adds it under the key it called. Small helpers return null where there is nothing to say,
 * so that such parts fall out of the line. From the finished items justPublished picks the latest,
 * leaving out those without a date.
 */
import type { MarketProduct } from '@/contract/market';
import { answerOf } from '@/core/api/answerOf';
import { api } from '@/core/api/api';
import { hasEnded } from '@/core/format/batchEnd';
import { planLine } from '@/core/format/coursePrice';
import { weekdayDay } from '@/core/format/dates/dayWords';
import { rupees } from '@/core/format/rupees';
import { type Moment, shortDate, timeOf } from '@/core/format/shortDate';
import type { KindKey } from '@/kit/theme/kindColors';
import { publicAssetUrl } from '@/media/publicAssetUrl';
import type { Strings } from '@/strings/Strings';

/**
 * The order here is the order in which the page shows its chips and sections.
 */
export const CATALOGUE_KINDS = [
  'course',
  'event',
  'product',
  'program',
  'challenge',
  'giveaway',
  'batch',
  'live',
  'tournament',
] as const;
export type CatalogueKind = (typeof CATALOGUE_KINDS)[number];

/** How links spell each kind, and whose colour and icon it takes. */
export const CATALOGUE = {
  course: { slug: 'course', colour: 'course' },
  event: { slug: 'event', colour: 'event' },
  product: { slug: 'product', colour: 'product' },
  program: { slug: 'program', colour: 'program' },
  challenge: { slug: 'challenge', colour: 'challenge' },
  giveaway: { slug: 'giveaway', colour: 'giveaway' },
  batch: { slug: 'batch', colour: 'batch' },
  live: { slug: 'live', colour: 'live' },
  tournament: { slug: 'tournament', colour: 'challenge' },
} satisfies Record<CatalogueKind, { slug: string; colour: KindKey }>;

/** Something of a community that can be shared. */
export interface CatalogueItem {
  kind: CatalogueKind;
  id: string;
  title: string;
  /**
   * The line under the title, or null when there is nothing to add.
   */
  meta: string | null;
  image: string | null;
  /** When it came out, where the platform tells. */
  at: string | null;
  /** Only some may open it: no link is offered, it is posted in groups alone, or in the one that it belongs to. */
  inside?: { groupId: string | null };
}

export interface CatalogueWords {
  free: string;
  days: (count: number) => string;
  starts: (date: string) => string;
  ends: (date: string) => string;
}

/** "Sun 15 Mar · 6:00 PM" */
function dateTimeText(moment: Moment | null): string | null {
  // Null is turned into NaN first, because new Date(null) is a valid date, the start of 1970. A
  // missing moment and an unreadable one then both end as null.
  const date = new Date(moment ?? Number.NaN);
  if (Number.isNaN(date.getTime())) return null;
  return `${weekdayDay(date)} · ${timeOf(date.getTime()).toUpperCase()}`;
}

/**
 * Gives null rather than an empty string when no part is left: joined(null, "Free") is "Free", and
 * joined(null, null) is null.
 */
const joined = (...parts: (string | null | undefined)[]) => parts.filter(Boolean).join(' · ') || null;

const pictureOf = (key: string | null | undefined) => publicAssetUrl(key) ?? null;

/**
 * Without a group the result is falsy, and spreading it adds no key. The item then has no "inside"
 * and can also go to other apps.
 */
const ofGroup = (groupId: string | null | undefined) => groupId && { inside: { groupId } };

/**
 * An item as the reads return it, before the caller adds its kind.
 */
type Bare = Omit<CatalogueItem, 'kind'>;

/** What of each kind people can find now. Who does not manage the products shares what the shop shows. */
export function catalogueReads(
  communityId: string,
  words: CatalogueWords,
  { courses, managesProducts }: Pick<Strings, 'courses'> & { managesProducts: boolean },
) {
  // The path parameters that all the requests below share, not to be confused with an item's own
  // "at".
  const at = { params: { path: { communityId } } };
  // An unknown price and a price of zero are different things: null gives no text, 0 gives the
  // word for free, and more than 0 gives an amount.
  const price = (paise: number | null | undefined) => {
    if (paise === null || paise === undefined) return null;
    return paise > 0 ? rupees(paise) : words.free;
  };
  // The satisfies at the end makes the compiler ask for a read for each kind, so a new entry in
  // CATALOGUE_KINDS does not build until it has one here.
  return {
    async course() {
      const answer = await answerOf(api.GET('/v1/communities/{communityId}/courses', at));
      // Where planLine gives nothing, the price speaks, and a course without a price counts as
      // free. The null date keeps courses out of the newest items.
      return answer.courses
        .filter(({ status }) => status === 'published')
        .map((each) => ({
          id: each.id,
          title: each.title,
          meta: planLine(each, { courses }) ?? price(each.price?.pricePaise ?? 0),
          image: pictureOf(each.coverAssetId),
          at: null,
        }));
    },
    async event() {
      const { events } = await answerOf(api.GET('/v1/communities/{communityId}/events/manage', at));
      // The line names free events and says nothing of a price above zero. An event with a host
      // group is shared inside that group alone.
      return events
        .filter(({ status }) => status === 'published')
        .map((each) => ({
          id: each.id,
          title: each.title,
          meta: joined(dateTimeText(each.startsAt), (each.currentPricePaise ?? 0) > 0 ? null : words.free),
          image: pictureOf(each.coverAssetId),
          at: null,
          ...ofGroup(each.hostGroupId),
        }));
    },
    async product() {
      // A product for paid members is marked as inside with a null group: it may be posted in
      // groups, but is tied to none.
      const bare = (each: MarketProduct, createdAt?: string | null): Bare => ({
        id: each.id,
        title: each.name,
        meta: price(each.pricePaise),
        image: pictureOf(each.imageKeys[0]),
        at: createdAt ?? null,
        ...(each.visibility === 'paid_members' && { inside: { groupId: null } }),
      });
      // The shop's list comes without a status check or a creation date here, so these products
      // never count as newly out. The arrow around bare matters: passed straight to map, bare
      // would get the index as its second argument and take it for the date.
      if (!managesProducts) {
        const shop = await answerOf(api.GET('/v1/communities/{communityId}/market', at));
        return shop.products.map((each) => bare(each));
      }
      const { products } = await answerOf(
        api.GET('/v1/communities/{communityId}/market/manage/products', at),
      );
      // The managers' list also holds products that are not active, so those are dropped here.
      return products.filter(({ status }) => status === 'active').map((each) => bare(each, each.createdAt));
    },
    async program() {
      const { programs } = await answerOf(api.GET('/v1/communities/{communityId}/programs', at));
      // The publishing date doubles as the sign that a program is out. The selling price goes
      // before the plain one, and a selling price of 0 still counts, as ?? passes over null and
      // undefined alone.
      return programs
        .filter(({ publishedAt }) => publishedAt)
        .map((each) => ({
          id: each.id,
          title: each.title,
          meta: joined(words.days(each.days), price(each.sellPricePaise ?? each.pricePaise)),
          image: pictureOf(each.coverKey),
          at: each.publishedAt ?? each.createdAt,
        }));
    },
    async challenge() {
      const { challenges } = await answerOf(api.GET('/v1/communities/{communityId}/challenges', at));
      // The last day still counts: a challenge of 7 days stays while today is 7 and goes when it
      // is 8. One that repeats weekly stays whatever the day.
      return challenges
        .filter(
          ({ status, today, days, repeatWeekly }) =>
            status === 'published' && (repeatWeekly || today <= days),
        )
        .map((each) => ({
          id: each.id,
          title: each.title,
          meta: words.starts(shortDate(each.startsAt)),
          image: pictureOf(each.coverAssetId),
          at: each.createdAt,
        }));
    },
    async giveaway() {
      const { giveaways } = await answerOf(api.GET('/v1/communities/{communityId}/giveaways', at));
      return giveaways
        .filter(({ status }) => status === 'open')
        .map((each) => ({
          id: each.id,
          title: each.title,
          meta: words.ends(shortDate(each.endsAt)),
          image: pictureOf(each.imageKey),
          at: each.createdAt,
        }));
    },
    async batch() {
      const { batches } = await answerOf(api.GET('/v1/communities/{communityId}/batches', at));
      // A full batch can still be shared. The status does not settle whether a batch is over, so
      // hasEnded is asked as well.
      return batches
        .filter((each) => (each.status === 'open' || each.status === 'full') && !hasEnded(each))
        .map((each) => ({
          id: each.id,
          title: each.name,
          meta: joined(words.starts(shortDate(each.startsOn)), price(each.feePaise)),
          image: null,
          at: each.createdAt,
        }));
    },
    async live() {
      const { sessions } = await answerOf(api.GET('/v1/communities/{communityId}/live', at));
      // Sessions that are planned or running stay. One that is part of something else is left out,
      // even when it has not ended.
      return sessions
        .filter(({ status, partOf }) => status !== 'ended' && !partOf)
        .map((each) => ({
          id: each.id,
          title: each.title,
          meta: dateTimeText(each.scheduledAt),
          image: null,
          at: each.createdAt,
          ...ofGroup(each.groupId),
        }));
    },
    async tournament() {
      const { tournaments } = await answerOf(api.GET('/v1/communities/{communityId}/tournaments', at));
      // A tournament stays listed in the closed and live states too, and not just while it is
      // open.
      return tournaments
        .filter(({ status }) => status === 'open' || status === 'closed' || status === 'live')
        .map((each) => ({
          id: each.id,
          title: each.title,
          meta: joined(shortDate(each.startsAt), price(each.entryFeePaise)),
          image: null,
          at: each.createdAt,
        }));
    },
  } satisfies Record<CatalogueKind, () => Promise<Bare[]>>;
}

/** What came out last, the newest first. */
export const justPublished = (items: readonly CatalogueItem[], n = 3) =>
  items
    .filter((item): item is CatalogueItem & { at: string } => item.at !== null)
    .toSorted((a, b) => Number(b.at > a.at) - Number(b.at < a.at))
    .slice(0, n);
