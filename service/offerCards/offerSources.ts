/*
 * Turns what the areas of a community keep into offer items of one shape, as one person would find
 * them. Each function takes a Reader, reads the stored records of its area, asks that area's
 * helpers what this person has or may open, and returns a list of Offerables. Prices are in paise,
 * and the details of a kind stand under a key with the name of that kind, which is how a coupon
 * maker can tell a call by item.call. The functions meet in one table by kind, and the keys of
 * that table are the kinds that a post may offer.
 */
import type { OfferCardData, OfferKind } from '@/contract/offers';
import { openSlots } from '../calls/openSlots';
import { bookingsOf, offeredCalls } from '../calls/storedCalls';
import { activeWeeklyPercent } from '../communities/activeWeekly';
import { challengesOf } from '../challenges/storedChallenges';
import { challengeView } from '../challenges/challengeView';
import { communityView } from '../communities/communities';
import { eventView } from '../events/eventView';
import { holdsSeat } from '../events/StoredEvent';
import { eventsOf, isOpenTo } from '../events/storedEvents';
import { completions, courseRow, isOnlyInPlans, isShownTo, shownLessons } from '../courses/courseView';
import { hasCome } from '../frame/indiaDays';
import { coursesOf } from '../courses/storedCourses';
import { maySee } from '../market/shop';
import { productFor } from '../market/stock';
import { isSoldOut, productsOf } from '../market/storedProducts';
import { picksOf } from '../creators/picks';
import type { Person } from '../world/Person';
import type { StoredCommunity } from '../world/StoredCommunity';
import type { World } from '../world/World';

/**
 * The same community gives different items to different people: me decides what is owned, locked
 * or still a draft.
 */
export interface Reader {
  world: World;
  community: StoredCommunity;
  me: Person;
}

/** One item as an area keeps it, told in the words of a card. */
export interface Offerable extends Partial<OfferCardData> {
  /**
   * Unique within a kind only: a post names its item by kind and id together, and the work item
   * has the same id in every community.
   */
  id: string;
  title: string;
  /** Only the team knows of it yet. */
  draft?: boolean;
  /** Only those who have it still get to it. */
  retired?: boolean;
  /** Not for this reader. */
  locked?: boolean;
  /** Only some members may open it. */
  forSome?: boolean;
}

/**
 * Both the call cards and the work card show the creator, so both take the name and picture from
 * here and cannot differ.
 */
function creatorOf({ world, community }: Reader) {
  const { creatorName, creatorAvatarKey } = communityView(world, community);
  return { creatorName, creatorAvatarKey };
}

const course = ({ community, me }: Reader) =>
  coursesOf(community)
    .filter(({ status }) => status !== 'archived')
    .map((stored): Offerable => {
      const { id, title, price, access, enrolled, lessonCount, rating } = courseRow(community, stored, me.id);
      // Owning comes before everything else in the status below: a course whose access has ended
      // still reads as owned for somebody with full access.
      const owned = access.level === 'full';
      // A course counts as a film when its only shown lesson is a video. One video and one text
      // give others a length of 1, so filmSeconds is left out; with no lesson at all, film is
      // undefined and the test fails too.
      const [film, ...others] = shownLessons(stored);
      const isFilm = film?.kind === 'video' && !others.length;
      // Null means that there is no progress to show, which is not the same as an owner who has
      // done 0 of 12 lessons.
      const progress = owned ? { done: completions(stored, me.id).length, total: lessonCount } : null;
      return {
        id,
        title,
        draft: !isShownTo(community, stored, me.id),
        status: owned ? 'owned' : hasCome(stored.accessEndsAt) ? 'ended' : 'available',
        imageKey: stored.coverAssetId,
        // A plan's price is not its own: no discount takes anything off it.
        pricePaise: isOnlyInPlans(stored) ? null : (price?.pricePaise ?? 0),
        mrpPaise: price?.mrpPaise ?? null,
        course: {
          enrolled,
          lessons: lessonCount,
          progress,
          rating: rating.average,
          ...(isFilm && { filmSeconds: film.durationSeconds ?? 0 }),
        },
      };
    });

/**
 * Each status is settled in order: an event that is over is ended even for somebody with a ticket,
 * then a confirmed ticket makes it owned, and only then do the tiers decide.
 */
const event = ({ community, me }: Reader) =>
  eventsOf(community)
    .filter(({ archived }) => !archived)
    .map((stored): Offerable => {
      const view = eventView(community, stored, me);
      const { id, title, startsAt, endsAt, tiers, kind, myTicket } = view;
      // Ended tiers must not count towards sold out. With one tier ended and one sold out, only
      // the second is left and the event is sold out.
      const left = tiers.filter(({ state }) => state !== 'ended');
      const isFull = left.every(({ state }) => state === 'sold_out');
      const isOver = view.status === 'completed' || view.status === 'cancelled';
      // The empty case has to come first: every() is true for an empty list, so an event whose
      // tiers have all ended would otherwise read as sold out.
      const toBook = !left.length ? 'ended' : isFull ? 'sold_out' : 'available';
      return {
        id,
        title,
        draft: view.status === 'draft',
        locked: !isOpenTo(community, stored, me.id),
        forSome: stored.hostGroupId != null,
        status: isOver ? 'ended' : myTicket?.status === 'confirmed' ? 'owned' : toBook,
        imageKey: view.coverAssetId,
        pricePaise: view.fromPricePaise,
        event: {
          startsAt,
          endsAt,
          going: stored.tickets.filter(holdsSeat).length,
          online: kind === 'online',
          seatsLeft: view.showSeatsLeft ? view.seatsLeft : null,
          trip: kind === 'trip',
          venue: view.location,
          priceFrom: tiers.length > 1 && view.fromPricePaise < view.pricePaise,
        },
      };
    });

function call(reader: Reader) {
  const { world, community, me } = reader;
  // A booking counts until its call has ended, so the card stays owned during the call. After that
  // the same type is available to book again.
  const coming = bookingsOf(community).filter(
    ({ personId, status, endsAt }) => personId === me.id && status === 'confirmed' && !hasCome(endsAt),
  );
  return offeredCalls(community).map((type): Offerable => {
    const { id, title, pricePaise, durationMinutes, mode } = type;
    // The groups of slots are joined in the order of the map before the cut: groups of two and
    // four slots give both of the first and one of the second.
    const nextSlots = [...openSlots(world, community, type).values()].flat().slice(0, 3);
    return {
      id,
      title,
      pricePaise,
      status: coming.some(({ typeId }) => typeId === id) ? 'owned' : 'available',
      call: { ...creatorOf(reader), durationMinutes, mode, nextSlots },
    };
  });
}

/**
 * The view is made before the filter because only the view knows whether this person owns the
 * product, and an archived one stays just for its owners. That is also why locked is false for
 * archived products: nobody but an owner gets that far.
 */
const product = ({ world, community, me }: Reader) =>
  productsOf(community)
    .map((stored) => ({ stored, view: productFor(world, community, stored, me.id) }))
    // What has left the shop stays with those who have bought it.
    .filter(({ stored, view }) => stored.status !== 'archived' || view.owned)
    .map(({ stored, view }): Offerable => {
      const { id, name, pricePaise, mrpPaise, stock } = view;
      return {
        id,
        title: name,
        draft: stored.status === 'draft',
        retired: stored.status === 'archived',
        locked: stored.status !== 'archived' && !maySee(community, stored, me),
        forSome: stored.visibility !== 'everyone',
        status: view.owned ? 'owned' : isSoldOut(view) && !view.toPay ? 'sold_out' : 'available',
        imageKey: view.imageKeys[0] ?? null,
        pricePaise,
        mrpPaise,
        product: {
          physical: view.kind !== 'digital',
          stock,
          pdf: view.file?.mimeType === 'application/pdf',
          facts: view.facts,
          foodLabel: view.foodLabel,
        },
      };
    });

/**
 * A challenge costs nothing here, and a price of 0 makes the coupon maker refuse any discount on
 * it.
 */
const challenge = ({ world, community, me }: Reader) =>
  challengesOf(community).map((stored): Offerable => {
    const { id, title, days, groupId } = stored;
    const view = challengeView(world, community, stored, me);
    // The stored status may lag behind the clock, so a run whose end has come is over as well.
    const isOver = stored.status === 'ended' || hasCome(view.endsAt);
    // Signing up is enough to own it, but the streak stays null until the person has joined.
    const isIn = view.me.joined || view.me.signedUp;
    return {
      id,
      title,
      draft: stored.status === 'draft',
      status: isOver ? 'ended' : isIn ? 'owned' : 'available',
      imageKey: view.coverAssetId,
      pricePaise: 0,
      challenge: {
        days,
        groupId,
        startsAt: view.runStartsAt,
        joined: view.participants,
        myStreak: view.me.joined ? view.me.streak : null,
      },
    };
  });

const pick = ({ community }: Reader) =>
  picksOf(community)
    .filter(({ archivedAt }) => !archivedAt)
    .map(({ id, title, imageKey, pricePaise, mrpPaise, merchant, percentOff, shortUrl, url }): Offerable => {
      // A pick is sold by another shop, so its card carries the merchant and the links, and no
      // status of this reader.
      const shop = { merchant, note: null, percentOff, shortUrl, url };
      return { id, title, imageKey, pricePaise, mrpPaise, pick: shop };
    });

function work(reader: Reader): Offerable[] {
  const { world, community } = reader;
  const creator = creatorOf(reader);
  const { memberCount, memberCountHidden } = communityView(world, community);
  // A hidden member count becomes null, so that a card cannot mistake it for a community of 0.
  const figures = {
    members: memberCountHidden ? null : memberCount,
    activeWeeklyPercent: activeWeeklyPercent(community),
  };
  return [
    {
      id: 'work',
      title: creator.creatorName,
      work: { ...creator, ...figures, enquiryUrl: null, topLanguage: null },
    },
  ];
}

/** Offers keep nothing of their own: each kind is read from its area. */
export const offerSources = { course, event, call, product, challenge, pick, work } satisfies Record<
  OfferKind,
  (reader: Reader) => Offerable[]
>;

/**
 * Object.keys gives plain strings. The cast holds because satisfies makes the table name every
 * OfferKind and no other key.
 */
export const OFFER_KINDS = Object.keys(offerSources) as OfferKind[];
