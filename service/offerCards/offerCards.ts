/*
 * Serves what can be offered in a community: a list for staff to choose from, and the card of one
 * item as a given reader sees it. Both take their items from offerSources by kind and reader. A
 * coupon on a card is tried with the same calculation as a purchase, and if it is refused the card
 * still comes, without a final price.
 */
import type { OfferCardData, OfferKind } from '@/contract/offers';
import { bookingsOf } from '../calls/storedCalls';
import { tiersOf } from '../events/eventView';
import { eventsOf } from '../events/storedEvents';
import { checkOneOf } from '../frame/checkField';
import { inRupees } from '../frame/inRupees';
import { on } from '../frame/on';
import { Refusal, refuse } from '../frame/Refusal';
import { couponBy, discountFor } from '../money/coupons';
import { mustBeStaff, mySide } from '../world/access';
import { OFFER_KINDS, type Offerable, offerSources, type Reader } from './offerSources';

/** Under which word each kind is sold; only these take a coupon. */
export const SOLD_AS: Partial<Record<OfferKind, 'course' | 'ticket' | 'booking' | 'product'>> = {
  course: 'course',
  event: 'ticket',
  call: 'booking',
  product: 'product',
};

/**
 * A draft gets the same answer as an unknown id. A retired item is still found here, although the
 * staff's list leaves it out.
 */
export const offeredItem = (reader: Reader, kind: OfferKind, id: string) =>
  offerSources[kind](reader).find((item) => item.id === id && !item.draft) ??
  refuse(404, 'offer.not_found', 'This is no longer offered');

/** Asked as a purchase asks, so that a card promises nothing that the checkout refuses. */
function afterCoupon({ world, community, me }: Reader, kind: OfferKind, item: Offerable, code: string) {
  const sold = SOLD_AS[kind];
  // Kinds that are not sold and items that are free or have no price take no coupon, so they end
  // here with null.
  if (!sold || !item.pricePaise) return null;
  try {
    const items = [{ sold, productId: item.id, unitPricePaise: item.pricePaise }];
    // A time that is held uses nothing up: the next one takes its place.
    const held = bookingsOf(community).flatMap(({ id, personId }) => (personId === me.id ? [id] : []));
    return item.pricePaise - discountFor(world, community, me, code, items, held).discountPaise;
  } catch (error) {
    // Only a refusal means that the coupon does not apply. Other errors are real failures and must
    // not pass for an invalid coupon.
    if (error instanceof Refusal) return null;
    throw error;
  }
}

function withCoupon(reader: Reader, kind: OfferKind, item: Offerable, code: string) {
  // A code that is not found still gives a complete coupon for the card, with 0 percent and no end
  // date.
  const {
    discountType: type = 'percent',
    value = 0,
    validTill = null,
  } = couponBy(reader.community, code) ?? {};
  const finalPaise = afterCoupon(reader, kind, item, code);
  return { finalPaise, coupon: { code, type, value, validTill, valid: finalPaise !== null } };
}

const inIndia = new Intl.DateTimeFormat('en-IN', {
  day: 'numeric',
  month: 'short',
  timeZone: 'Asia/Kolkata',
});

/**
 * Parts that are missing drop out, and so does a price of 0, so a free item shows no amount.
 */
const lineOf = ({ event, pick, pricePaise }: Offerable) =>
  [event && inIndia.format(new Date(event.startsAt)), pick?.merchant, pricePaise && inRupees(pricePaise)]
    .filter(Boolean)
    .join(' · ');

on('GET /v1/communities/{communityId}/offers', ({ world, me, path, query }) => {
  const community = mustBeStaff(world, me, path.communityId);
  const items = offerSources[checkOneOf(query, 'kind', OFFER_KINDS)]({ world, community, me });
  return {
    items: items
      .filter(({ status, retired }) => status !== 'ended' && !retired)
      .map((item) => ({
        id: item.id,
        title: item.title,
        line: lineOf(item),
        published: !item.draft,
        forAll: !item.forSome,
      })),
  };
});

on('GET /v1/communities/{communityId}/offers/{kind}/{id}', ({ world, me, path, query }): OfferCardData => {
  const reader = { world, me, community: mySide(world, me, path.communityId) };
  const kind = checkOneOf(path, 'kind', OFFER_KINDS);
  // The flags are taken out here so that the spread at the end does not put them on the card.
  const {
    draft: _draft,
    retired: _retired,
    forSome: _some,
    locked,
    ...item
  } = offeredItem(reader, kind, path.id);
  const event = query.tierId ? eventsOf(reader.community).find(({ id }) => id === item.id) : undefined;
  const tier = event && tiersOf(event).find(({ id }) => id === query.tierId);
  // This has to come before withCoupon, which takes the discount off item.pricePaise. The item is
  // a copy made by the destructuring, so the source keeps its own price.
  if (tier) item.pricePaise = tier.pricePaiseNow ?? tier.pricePaise;
  if (locked)
    refuse(
      403,
      'offer.members_only',
      kind === 'event' ? 'This is for one group only' : 'This is for paid members',
    );
  // The order matters: the item's own fields replace the defaults, and the coupon's result comes
  // last to replace both nulls.
  return {
    kind,
    status: 'available',
    imageKey: null,
    pricePaise: null,
    finalPaise: null,
    mrpPaise: null,
    coupon: null,
    href: { id: item.id, kind, url: item.pick?.url ?? null },
    ...item,
    ...(query.coupon && withCoupon(reader, kind, item, query.coupon)),
  };
});
