/*
 * Cancels booked calls and changes the creator's note and the meeting link on them. Both ways of
 * cancelling, the route and the loop over a person's free calls, go through `endCall`, which
 * closes unpaid orders, marks the booking cancelled and only then refunds. The callers send the
 * messages themselves, because who is told depends on who acted.
 */
import { CALL_LATE_MS } from '@/contract/agreed/waits';
import { endsWithBan } from '../communities/endsWithBan';
import { checkText } from '../frame/checkField';
import { on } from '../frame/on';
import { refuse } from '../frame/Refusal';
import { hasCome, later } from '../frame/indiaDays';
import { refundOrder } from '../money/refundOrder';
import { communityBy, mayManage, mustCreate } from '../world/access';
import type { Person } from '../world/Person';
import type { StoredCommunity } from '../world/StoredCommunity';
import type { World } from '../world/World';
import { bookingView } from './bookings';
import { closeUnpaid, ordersFor } from './callSales';
import { checkLink } from './checkLink';
import { bookingBy, bookingsOf, type StoredBooking } from './storedCalls';
import { tellOfBooking } from './tellOfBooking';

/** Tells whether money went back. */
function endCall(world: World, booking: StoredBooking, refund: { reason: string; by: Person }) {
  closeUnpaid(world, booking);
  // Takes the orders that were paid and are not yet refunded in full, so a free call leaves
  // nothing to pay back.
  const paid = ordersFor(world, booking).filter(({ paidAt, status }) => paidAt && status !== 'refunded');
  // Worked out before the refunds below change what is left. An order of 50000 paise with 20000
  // already refunded gives true.
  const goesBack = paid.some(({ totalPaise, refundedPaise }) => totalPaise > refundedPaise);
  // First, so that the refund calls nothing off once more.
  booking.status = 'cancelled';
  for (const { id } of paid) refundOrder(world, id, { ...refund, bothKnow: true });
  return goesBack;
}

/** Their creator would wait for nobody. */
export function endFreeCalls(world: World, community: StoredCommunity, who: string, by: Person) {
  for (const booking of bookingsOf(community)) {
    const { personId, status, pricePaise, startsAt } = booking;
    // Paid calls are left standing, and so are calls that have begun or are still pending.
    if (personId !== who || status !== 'confirmed' || pricePaise > 0 || hasCome(startsAt)) continue;
    endCall(world, booking, { reason: 'Has gone', by });
    // The creator hears of it only when the person ended their own calls, not when somebody else
    // did it to them.
    if (by.id === who) tellOfBooking(world, community, booking, 'cancelled', 'creator');
  }
}

endsWithBan.push((world, { community, who, by }) => endFreeCalls(world, community, who, by));

on('POST /v1/communities/{communityId}/bookings/{bookingId}/cancel', ({ world, me, path, body }) => {
  // A call stays with its buyer, also after they have left.
  const community = communityBy(world, path.communityId);
  const booking = bookingBy(community, path.bookingId);
  const isMine = booking.personId === me.id;
  // The buyer needs no permission to cancel; anybody else must be allowed to manage products.
  if (!isMine) mayManage(world, me, community.id, 'products.manage');
  const reason = body?.reason ? checkText(body, 'reason', { max: 300 }) : null;
  // Cancelling a second time changes nothing and tells nobody; the booking is simply returned as
  // it is.
  if (booking.status !== 'cancelled') {
    // The buyer may cancel until the call starts, the team until it ends. In a call from 10:00 to
    // 10:30, at 10:10 the member is refused and the team is not.
    if (booking.status === 'completed' || hasCome(isMine ? booking.startsAt : booking.endsAt))
      refuse(409, 'booking.too_late', 'This call can no longer be cancelled');
    const isRefunded = endCall(world, booking, { reason: reason ?? 'The call was cancelled', by: me });
    // `openSlots` counts a call that the team cancelled as taken, so its time is not offered
    // again.
    booking.cancelledByTeam = !isMine;
    const told = { reason, isRefunded };
    if (!isMine) tellOfBooking(world, community, booking, 'cancelled', 'member', told);
    // When a colleague of the creator cancels, both the member and the creator are told.
    if (me.id !== community.creatorId) tellOfBooking(world, community, booking, 'cancelled', 'creator', told);
  }
  return bookingView(world, community, booking, me);
});

on('PUT /v1/communities/{communityId}/bookings/{bookingId}/note', ({ world, me, path, body }) => {
  const community = mustCreate(world, me, path.communityId);
  const booking = bookingBy(community, path.bookingId);
  booking.creatorNote = body.note ? checkText(body, 'note', { max: 2000 }) : null;
  return bookingView(world, community, booking, me);
});

on('PUT /v1/communities/{communityId}/bookings/{bookingId}/link', ({ world, me, path, body }) => {
  const community = mayManage(world, me, path.communityId, 'products.manage');
  const booking = bookingBy(community, path.bookingId);
  booking.meetingUrl = checkLink(body);
  // A call may run over, so the member still hears of a new link until CALL_LATE_MS after the
  // planned end.
  if (booking.status === 'confirmed' && !hasCome(later(booking.endsAt, CALL_LATE_MS)))
    tellOfBooking(world, community, booking, 'link', 'member');
  return bookingView(world, community, booking, me);
});
