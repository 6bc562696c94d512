/*
 * Gathers what a creator offers, and how much they have held, from the communities handed in. The
 * small mappers each turn one kind of thing in one community into flat cards that carry
 * `communityId`, because the page mixes communities. `pageOffersOf` joins those cards, then sorts
 * and cuts some lists, while `numbersOf` counts what is already behind them. Nothing is stored
 * here: both results are worked out anew from the world at each call.
 */
import type { CreatorNumbers, CreatorOffers, CreatorReview } from '@/contract/creator';
import { openSlots } from '../calls/openSlots';
import { bookingsOf, offeredCalls } from '../calls/storedCalls';
import { eventView } from '../events/eventView';
import { hasEnded } from '../events/StoredEvent';
import { byStart, eventsOf, isClosed } from '../events/storedEvents';
import { hasCome } from '../frame/indiaDays';
import { heldChatsOf } from '../consults/storedConsults';
import { isGone, productsOf } from '../market/storedProducts';
import type { Person } from '../world/Person';
import { offeredStyles } from '../work/storedWork';
import type { StoredCommunity } from '../world/StoredCommunity';
import type { World } from '../world/World';
import { isSoldOut as isEventSoldOut, offersOf, publicEvents } from './offers';
import { replyHoursOf } from './replyHours';
import { ratingOf } from './reviews';

/** Of what changes from week to week. Courses and classes are all there: people come for one of them. */
const SHOWN = 4;

const eventsIn = (community: StoredCommunity) =>
  publicEvents(community)
    .filter((event) => !isClosed(community, event))
    .map((event) => {
      const { id, title, startsAt, fromPricePaise, showSeatsLeft, seatsLeft } = eventView(community, event, {
        id: '',
        locale: 'en',
      });
      // The card tells the number of seats only where the event shows it, and null otherwise.
      // `soldOut` is told either way.
      return {
        id,
        communityId: community.id,
        title,
        startsAt,
        pricePaise: fromPricePaise,
        seatsLeft: showSeatsLeft ? seatsLeft : null,
        soldOut: isEventSoldOut(event),
      };
    });

/**
 * `nextSlotAt` is the first slot in the order in which `openSlots` gives them, since nothing is
 * sorted here. Without an open slot it is null, and the call stays listed.
 */
const callsIn = (world: World, community: StoredCommunity) =>
  offeredCalls(community).map((type) => ({
    id: type.id,
    communityId: community.id,
    title: type.title,
    pricePaise: type.pricePaise,
    durationMinutes: type.durationMinutes,
    nextSlotAt: [...openSlots(world, community, type).values()].flat()[0] ?? null,
  }));

/**
 * A product that is sold out stays in the list, marked `soldOut`, unless it has `hideSoldOut`.
 */
const productsIn = (community: StoredCommunity) =>
  productsOf(community)
    .filter(
      (product) =>
        product.status === 'active' &&
        product.visibility === 'everyone' &&
        !(product.hideSoldOut && isGone(community, product)),
    )
    .map((product) => {
      const prices = product.variants.map(({ pricePaise }) => pricePaise);
      // Variants at 300 and 500 give 300 with `priceFrom` true; two at 300 give 300 with it false.
      // Without variants the product's own price counts: `Math.min` of nothing would be Infinity.
      const least = prices.length ? Math.min(...prices) : product.pricePaise;
      return {
        id: product.id,
        communityId: community.id,
        title: product.name,
        pricePaise: least,
        priceFrom: prices.some((price) => price > least),
        imageKey: product.imageKeys[0] ?? null,
        soldOut: isGone(community, product),
      };
    });

const stylesIn = (community: StoredCommunity) =>
  offeredStyles(community).map(({ id, name, pricePaise, priceMode, readyDays, sampleAssetIds }) => ({
    id,
    communityId: community.id,
    title: name,
    pricePaise,
    priceFrom: priceMode === 'from',
    readyDays,
    imageKey: sampleAssetIds[0] ?? null,
  }));

/** What anybody may know of the things that a creator sells, over all their communities. */
export function pageOffersOf(world: World, communities: StoredCommunity[]): CreatorOffers {
  // Kept whole before the cut, so that `productCount` tells of all: with nine products the page
  // gets four cards and the count 9.
  const products = communities.flatMap(productsIn);
  return {
    events: communities.flatMap(eventsIn).toSorted(byStart).slice(0, SHOWN),
    calls: communities.flatMap((community) => callsIn(world, community)),
    courses: communities.flatMap((community) =>
      offersOf(community).courses.map((course) => ({ ...course, communityId: community.id })),
    ),
    classes: communities.flatMap((community) =>
      (offersOf(community).classes ?? []).map((each) => ({ ...each, communityId: community.id })),
    ),
    products: products.slice(0, SHOWN),
    productCount: products.length,
    madeToOrder: communities.flatMap(stylesIn).slice(0, SHOWN),
  };
}

export function numbersOf(
  person: Person,
  communities: StoredCommunity[],
  members: number,
  reviews: CreatorReview[],
): CreatorNumbers {
  // An event counts once it is published and has ended, a booking once its end has come, unless it
  // is still pending or was cancelled.
  const held = communities.flatMap((community) => [
    ...eventsOf(community).filter((event) => event.status === 'published' && hasEnded(event)),
    ...heldChatsOf(community),
    ...bookingsOf(community).filter(
      ({ status, endsAt }) => status !== 'pending' && status !== 'cancelled' && hasCome(endsAt),
    ),
  ]);
  return {
    members,
    held: held.length,
    rating: ratingOf(reviews),
    replyHours: replyHoursOf(communities),
    since: person.createdAt,
  };
}
