/*
 * Tells the shared money code what happens to a booking when its order is checked, paid, undone or
 * refunded, through the handlers in `sold.booking`. An order item points to its booking by `ref`,
 * and both lookups here rest on that match. `check` lets a sale through while the time is held or
 * still open; `paid` confirms the booking, and `undone` cancels it. The handlers change the stored
 * booking in place and do without one that is not found.
 */
import type { BookingType } from '@/contract/bookings';

import { refuse } from '../frame/Refusal';
import { asWritten } from '../frame/words';
import { hasCome } from '../frame/indiaDays';
import { closeOrder } from '../money/closeOrder';
import { type Sale, sold } from '../money/sold';
import { ordersOf } from '../money/storedOrders';
import { nameAndTime } from '../frame/timeWords';
import { creditsBack, moveCredits } from '../people/wallet';
import type { World } from '../world/World';
import { answerOfCall } from './callAnswers';
import { isHeld, openSlots } from './openSlots';
import { bookingsOf, offeredCall, type StoredBooking } from './storedCalls';

export const callItem = ({ id, title, pricePaise }: BookingType) =>
  ({ sold: 'booking', kind: 'booking', productId: id, name: title, unitPricePaise: pricePaise }) as const;

export const ordersFor = (world: World, { id }: StoredBooking) =>
  ordersOf(world).filter(({ items }) => items.some(({ ref }) => ref === id));

export function closeUnpaid(world: World, booking: StoredBooking) {
  for (const order of ordersFor(world, booking)) closeOrder(world, order, 'abandoned');
}

const bookingOf = ({ community, item }: Sale) =>
  community ? bookingsOf(community).find(({ id }) => id === item.ref) : undefined;

/** Money may come late: it buys the time as long as nobody else has taken that. */
function isStillFree({ world, community, buyer }: Sale, { typeId, startsAt }: StoredBooking) {
  // `check` comes here only with a booking in hand, and `bookingOf` finds none without a
  // community, so `community!` holds.
  const open = openSlots(world, community!, offeredCall(community!, typeId), buyer.id);
  return [...open.values()].flat().includes(startsAt);
}

// The booking holds the time, not its order: a payment that failed can be tried again.
sold.booking = {
  check(sale) {
    const booking = bookingOf(sale);
    if (!booking || !(isHeld(booking) || isStillFree(sale, booking)))
      refuse(409, 'booking.hold_over', 'This time is no longer kept for you. Pick it again');
  },
  paid(sale) {
    const { community } = sale;
    const booking = bookingOf(sale);
    if (!booking || !community) return;
    booking.intakeAnswerId = answerOfCall(community, booking)?.id ?? null;
    booking.status = 'confirmed';
    booking.paidAt = sale.order.paidAt;
  },
  title(sale) {
    const booking = bookingOf(sale);
    return booking ? nameAndTime(sale.item.name, booking.startsAt) : asWritten(sale.item.name);
  },
  pages: ({ order, item }) => ({
    buyer: `/community/${order.communityId}/events/bookings/${item.ref}`,
    seller: `/community/${order.communityId}/events/manage/bookings`,
  }),
  undone(sale) {
    const booking = bookingOf(sale);
    // An order without `paidAt` leaves the booking as it is, so another order can still pay for
    // it.
    if (booking && sale.order.paidAt) booking.status = 'cancelled';
  },
  stays(sale) {
    const booking = bookingOf(sale);
    if (!booking || hasCome(booking.startsAt)) return null;
    return { en: 'The call is cancelled', hi: 'कॉल रद्द हो गई' };
  },
  refunded(sale, _by, paise) {
    const { order, buyer } = sale;
    const booking = bookingOf(sale);
    // The order's total replaces the old figure, so nothing is added up twice; `paise` serves only
    // to work out the credits.
    if (booking) booking.refundedPaise = order.refundedPaise;
    if (order.paymentMethod === 'credits')
      moveCredits(buyer, creditsBack(order, paise), { kind: 'credit_refund', topic: 'booking' });
  },
};
