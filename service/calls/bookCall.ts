/*
 * Quotes a coupon for a call and books the call. A booking starts as a pending entry in the
 * community's list, gets an order, and is then paid with credits at once or left to the checkout.
 * The checks on time, coupon and credits come before the list changes, and a refused order takes a
 * new entry out again. A person's other pending bookings go only once the new order stands.
 */
import { checkOneOf, checkText } from '../frame/checkField';
import { nextId } from '../frame/ids';
import { on } from '../frame/on';
import { refuse } from '../frame/Refusal';
import { later } from '../frame/indiaDays';
import { newMeetingLink } from '../creators/connectedApps';
import { discountFor, mustKeepDiscount } from '../money/coupons';
import { makeOrder } from '../money/makeOrder';
import { settleOrder } from '../money/settleOrder';
import { creditsFor, spendCredits, walletOf } from '../people/wallet';
import { mySide, personBy } from '../world/access';
import type { Person } from '../world/Person';
import type { StoredCommunity } from '../world/StoredCommunity';
import { bookingView } from './bookings';
import { callItem, closeUnpaid } from './callSales';
import { isHeld, openSlots } from './openSlots';
import { bookingsOf, callSetupOf, offeredCall, type StoredBooking } from './storedCalls';

/** A person pays for one time: booking another gives it back, and money for it that comes late. */
const holdsOf = (community: StoredCommunity, me: Person) =>
  bookingsOf(community).filter((each) => each.personId === me.id && each.status === 'pending');

/** A call of mine that is paid for and takes part of this time. */
function myCallAt(community: StoredCommunity, me: Person, startsAt: string, minutes: number) {
  const start = Date.parse(startsAt);
  // Ends are exclusive: a call from 10:00 to 10:30 does not clash with one that starts at 10:30.
  return bookingsOf(community).find(
    (each) =>
      each.personId === me.id &&
      each.status === 'confirmed' &&
      Date.parse(each.startsAt) < start + minutes * 60_000 &&
      start < Date.parse(each.endsAt),
  );
}

on('GET /v1/communities/{communityId}/bookings/coupon', ({ world, me, path, query }) => {
  const community = mySide(world, me, path.communityId);
  const item = callItem(offeredCall(community, query.typeId));
  // A new booking would replace these holds, so the discount is worked out with their ids at hand.
  const instead = holdsOf(community, me).map(({ id }) => id);
  return discountFor(world, community, me, checkText(query, 'code'), [item], instead);
});

on('POST /v1/communities/{communityId}/bookings', ({ world, me, path, body }) => {
  const community = mySide(world, me, path.communityId);
  const type = offeredCall(community, body.typeId);
  const startsAt = checkText(body, 'startsAt');
  const withCredits = checkOneOf(body, 'payWith', ['credits', 'razorpay']) === 'credits';
  const myHolds = holdsOf(community, me);
  const instead = myHolds.map(({ id }) => id);
  // The hold must be for the same type and start, and still running. Otherwise the time has to be
  // among the open slots again.
  const held = myHolds.find((each) => isHeld(each) && each.typeId === type.id && each.startsAt === startsAt);
  const mine = myCallAt(community, me, startsAt, type.durationMinutes);
  // A press that is repeated after a lost answer changes nothing.
  if (mine?.typeId === type.id && mine.startsAt === startsAt)
    return { booking: bookingView(world, community, mine, me) };
  // What is left here overlaps a paid call but is not the same booking.
  if (mine) refuse(409, 'booking.time_is_yours', 'You have a call at this time already. Pick another one.');
  if (!held && ![...openSlots(world, community, type, me.id).values()].flat().includes(startsAt))
    refuse(409, 'booking.slot_taken', 'Somebody has just taken this time. Pick another one.');

  // A held time is paid on the terms on which it was held.
  const item = callItem(
    held ? { ...type, pricePaise: held.pricePaise + (held.coupon?.discountPaise ?? 0) } : type,
  );
  const code = body.couponCode && checkText(body, 'couponCode');
  // Sending no code keeps the coupon of the hold; without a hold there is then no coupon.
  const isKept = !code || code === held?.coupon?.code;
  const coupon = isKept ? held?.coupon : discountFor(world, community, me, code, [item], instead);
  if (held && coupon && isKept)
    try {
      // A discount that was granted earlier may not stand any more, so it is checked again under
      // the id of the hold.
      mustKeepDiscount(world, {
        communityId: community.id,
        buyerId: me.id,
        items: [{ ...item, ref: held.id }],
        couponCode: coupon.code,
      });
    } catch (refusal) {
      // The time stays theirs: from now on it shows, and costs, the full price.
      Object.assign(held, { pricePaise: item.unitPricePaise, coupon: undefined });
      // The refusal still reaches the buyer. A new press without a code then finds the hold at its
      // full price.
      throw refusal;
    }
  // A hold at 80,000 paise with 20,000 off went into the item as 100,000, so taking the discount
  // off gives 80,000 again, not 60,000.
  const pricePaise = item.unitPricePaise - (coupon?.discountPaise ?? 0);
  if (withCredits && walletOf(me).credits < creditsFor(pricePaise))
    refuse(402, 'credits.low', 'You do not have enough credits');

  // A hold is used again as it is, with its id, its end and its link.
  const booking: StoredBooking = held ?? {
    id: nextId(),
    communityId: community.id,
    typeId: type.id,
    mode: type.mode,
    personId: me.id,
    status: 'pending',
    startsAt,
    endsAt: later(startsAt, type.durationMinutes * 60_000),
    pricePaise,
    paidAt: null,
    meetingUrl:
      callSetupOf(community).types.find(({ id }) => id === type.id)?.meetingUrl ??
      (type.mode === 'video' ? newMeetingLink(community) : null),
    creatorNote: null,
    createdAt: new Date().toISOString(),
  };
  const all = bookingsOf(community);
  // The booking must be in the list: for one that is not, indexOf gives -1 and splice would remove
  // the last entry.
  const drop = (unwanted: StoredBooking) => all.splice(all.indexOf(unwanted), 1);
  if (!held) all.push(booking);
  let made;
  try {
    made = makeOrder(world, me, { communityId: community.id, items: [{ ...item, ref: booking.id }], coupon });
  } catch (refusal) {
    // Only an entry added by this request is removed. An earlier hold stays, on its old terms.
    if (!held) drop(booking);
    throw refusal;
  }
  // Written only now, so that a refused order leaves a hold's price and coupon alone.
  Object.assign(booking, { pricePaise, coupon });
  // myHolds was read before the new booking was pushed, so only older ones are closed and dropped
  // here.
  for (const other of myHolds.filter((each) => each !== booking)) {
    closeUnpaid(world, other);
    drop(other);
  }

  // Without a checkout there is nothing left to pay, and no credits are spent.
  if (made.checkout && withCredits) {
    const payee = personBy(world, community.creatorId).displayName;
    spendCredits(me, creditsFor(pricePaise), { topic: 'booking', description: type.title, payee });
    settleOrder(world, made.order.id, 'credits');
  }
  // Once the booking is no longer pending, the answer carries no checkout, so nobody is asked to
  // pay twice.
  const checkout = (booking.status === 'pending' && made.checkout) || undefined;
  return { booking: bookingView(world, community, booking, me), checkout };
});
