import type { BookingAnswer, TicketWish } from '@/contract/event';
import { nextId } from '../frame/ids';
import { on } from '../frame/on';
import { refuse } from '../frame/Refusal';
import { checkAddress } from '../market/checkout';
import { discountFor, mustKeepDiscount } from '../money/coupons';
import { makeOrder } from '../money/makeOrder';
import { mustMayBuyIn } from '../money/stillPayable';
import type { Person } from '../world/Person';
import type { World } from '../world/World';
import { eventBy, guestSide } from './events';
import { hasKit, ownTicketView, priceOf, ticketView, tiersOf, usualTier, withoutPasses } from './eventView';
import { holdSeat, wishOf } from './seats';
import { isClosed } from './storedEvents';
import { holdsSeat, isLiveTicket, type StoredEvent, type StoredTicket } from './StoredEvent';

const noAddress = () => refuse(422, 'event.kit_address', 'Give an address for the kit');

/** The tier that a new ticket gets, and whether it has to wait for a seat. */
function placeFor(event: StoredEvent, tierId: string | undefined, wantsKit: boolean) {
  const tiers = tiersOf(event);
  const wanted = tierId ? tiers.filter(({ id }) => id === tierId) : withoutPasses(event, tiers);
  if (wanted.length === 0) return refuse(404, 'event.tier_not_found', 'This ticket does not exist');
  const onSale = wanted.filter(({ state }) => state === 'on_sale');
  const gone = wanted.filter(({ state }) => state === 'sold_out');
  const tier = usualTier(onSale.length > 0 ? onSale : gone, wantsKit);
  if (!tier) return refuse(409, 'event.not_on_sale', 'This ticket is not on sale');
  if (tier.state === 'on_sale') return { tier, waits: false };
  // Somebody who came to pay for a seat is told that it has gone, not put on a list.
  if (tierId || !event.waitlistEnabled) return refuse(409, 'event.sold_out', 'This ticket is sold out');
  return { tier, waits: true };
}

/** What a bill and the payment window call it: who pays in parts sees which one this is. */
function nameOfDue({ title }: StoredEvent, { instalments }: StoredTicket) {
  const part = instalments.findIndex(({ paidAt }) => !paidAt) + 1;
  return part > 0 ? `${title} · Part ${part} of ${instalments.length}` : title;
}

function checkoutOfDue(world: World, me: Person, event: StoredEvent, ticket: StoredTicket, wish: TicketWish) {
  const due = ticketView(event, ticket).nextDue;
  if (!due) return null;
  const coupon = ticket.status === 'pending' ? ticket.coupon : undefined;
  const item = {
    sold: 'ticket',
    kind: 'ticket',
    productId: event.productId ?? event.id,
    name: nameOfDue(event, ticket),
    unitPricePaise: due.amountPaise + (coupon?.discountPaise ?? 0),
    ref: ticket.id,
  } as const;
  const { communityId } = event;
  if (coupon)
    try {
      mustKeepDiscount(world, { communityId, buyerId: me.id, items: [item], couponCode: coupon.code });
    } catch (refusal) {
      // The seat stays theirs: from now on it shows, and costs, the full price.
      Object.assign(ticket, { pricePaise: ticket.pricePaise + coupon.discountPaise, coupon: undefined });
      holdSeat(event, ticket);
      throw refusal;
    }
  return makeOrder(world, me, { communityId, items: [item], coupon, fromPostId: wish.fromPostId }).checkout;
}

on(
  'POST /v1/communities/{communityId}/events/{eventId}/tickets',
  ({ world, me, path, query, body }): BookingAnswer => {
    const community = guestSide(world, me, path);
    const event = eventBy(community, path.eventId, me);
    if (community.creatorId === me.id) refuse(409, 'purchase.own_community', 'You cannot buy from yourself');
    const closed = () => refuse(409, 'event.closed', 'This event takes no more bookings');
    if (event.status === 'cancelled') closed();
    const answer = (ticket: StoredTicket) => {
      const checkout = checkoutOfDue(world, me, event, ticket, query);
      return { ticket: ownTicketView(event, ticket, me), checkout };
    };

    // Until the first payment, who names a tier books the same ticket anew, on the terms that they see now.
    const mine = event.tickets.findLast((ticket) => ticket.personId === me.id && isLiveTicket(ticket));
    if (mine && !(mine.status !== 'confirmed' && query.tierId)) return answer(mine);
    if (event.status !== 'published' || event.archived || isClosed(community, event)) closed();

    const others = { ...event, tickets: event.tickets.filter((ticket) => ticket !== mine) };
    const { tier, waits } = placeFor(others, query.tierId, !!body?.kitAddress);
    const kitAddress = hasKit(tier) ? checkAddress(body?.kitAddress ?? noAddress()) : null;
    const priced = { sold: 'ticket', productId: event.id, unitPricePaise: priceOf(tier) } as const;
    const coupon =
      query.couponCode && priceOf(tier) > 0
        ? discountFor(world, community, me, query.couponCode, [priced], mine && [mine.id])
        : undefined;

    // Or they would hold a seat that they cannot pay for.
    if (!waits) mustMayBuyIn(world, community, me, priceOf(tier) - (coupon?.discountPaise ?? 0));

    // Whoever waits for another ticket keeps their place in line until this one is paid.
    if (mine?.status === 'waitlisted') mine.waitsFor = tier.id === mine.tierId ? undefined : wishOf(mine);

    const id = nextId();
    const terms = {
      tierId: tier.id,
      pricePaise: priceOf(tier) - (coupon?.discountPaise ?? 0),
      coupon,
      kitAddress,
      kitNotIncluded: !hasKit(tier) && event.tiers.some(({ kit }) => kit),
      // What was promised for another ticket doesn't hold for this one.
      refundUntil: mine?.tierId === tier.id ? mine.refundUntil : undefined,
    };
    const ticket: StoredTicket = mine
      ? Object.assign(mine, terms)
      : {
          id,
          personId: me.id,
          status: 'waitlisted',
          code: id.slice(-8).toUpperCase(),
          instalments: [],
          seatNumber: null,
          checkedInAt: null,
          rating: null,
          createdAt: new Date().toISOString(),
          ...terms,
        };
    // Whoever is back in the community stands in line where they stood.
    const last = event.tickets.findLastIndex(({ personId }) => personId === me.id);
    const place = event.tickets[last]?.comesBack ? last + 1 : event.tickets.length;
    if (!mine) event.tickets.splice(place, 0, ticket);
    if (!waits || holdsSeat(ticket)) holdSeat(event, ticket);
    return answer(ticket);
  },
);
