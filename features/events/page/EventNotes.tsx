/*
 * Tells the reader how an event stands and what their own ticket means. EventNotes settles first
 * whether the event is cancelled or over, then shows at most one general note, the ticket's note
 * and the last booking error. TicketNote goes from status to open payments and returns the first
 * note that fits, so the order of its checks is the order of importance.
 */
import { useRouter } from 'expo-router';

import type { Event, OwnTicket } from '@/contract/event';
import { useSuspended } from '@/core/communities/useSuspended';
import { dotted } from '@/core/format/dotted';
import { rupees } from '@/core/format/rupees';
import { useStrings } from '@/core/locale/useStrings';
import { Button } from '@/kit/buttons/Button';
import { Note } from '@/kit/cards/Note';
import { toHref } from '@/shell/toHref';

import { bookableUntil } from '../booking/bookingRules';
import { ticketPath } from '../booking/eventHrefs';
import { ErrorNote } from '../booking/ErrorNote';
import { dayWords, whenWords } from '../calls/callWords';
import { waitsForRefund } from '../ticket/cancelKind';
import { isStreamOver } from '../ticket/ticketQuery';
import type { ShownEvent } from './ShownEvent';

/**
 * Drawn only while the event is neither cancelled nor over, so none of the cases below needs to
 * ask about that.
 */
function TicketNote({ event, ticket, now }: { event: Event; ticket: OwnTicket; now: number }) {
  const strings = useStrings();
  const { events, eventBooking: words } = strings;
  const router = useRouter();
  const { suspended } = useSuspended(event.communityId);
  const { status, nextDue, waitlistPosition, pricePaise } = ticket;
  // Who doesn't want the seat any more gives it up there. A ticket that is booked has its own button.
  const booking = (
    <Button
      variant="mini"
      title={events.ticket.booking}
      onPress={() => router.push(toHref(ticketPath(event, ticket.id)))}
    />
  );
  if (status === 'waitlisted') {
    // Once booking has ended the place in the queue no longer matters, and the note keeps just its
    // title.
    const text = bookableUntil(event) > now ? events.onWaitlist(waitlistPosition ?? 0) : undefined;
    return <Note icon="clock" title={events.waitlisted} text={text} action={booking} />;
  }
  // The tier is named only where there are several, and the date to pay by is left out while the
  // community is suspended. If both are missing, the empty text becomes undefined.
  if (status === 'pending') {
    // Its day moves on with each day on which nobody can pay.
    const payBy = nextDue && !suspended && words.payBy(whenWords(nextDue.dueAt, strings));
    // Whoever waited for a room may have been given a ticket without one.
    const text = dotted(event.tiers.length > 1 && ticket.tierName, payBy) || undefined;
    return <Note tone="gold" icon="clock" title={words.seatHeld} text={text} action={booking} />;
  }
  // Must come before the two notes about payments: `nextDue` may still be set, but somebody
  // waiting for a refund shouldn't be asked for the next part.
  if (nextDue && waitsForRefund(ticket, event, now))
    return <Note tone="meta" icon="info" text={words.refundAsked} />;
  // Looks at the first unpaid part alone. With parts paid, unpaid and late, unpaid, the second one
  // decides and the note is gold; were it not late, the mint note below would follow.
  if (nextDue && ticket.instalments.find(({ paidAt }) => !paidAt)?.late) {
    const text = words.lateSince(rupees(nextDue.amountPaise), dayWords(nextDue.dueAt));
    return <Note tone="gold" icon="clock" title={words.partLate} text={text} />;
  }
  if (nextDue) {
    const text = words.nextPart(rupees(nextDue.amountPaise), dayWords(nextDue.dueAt));
    return <Note tone="mint" icon="check-circle" title={words.booked} text={text} />;
  }
  // Nothing is due any more. A price of 49,900 paise gives the title for a paid booking, a price
  // of 0 the plain one.
  const title = pricePaise > 0 ? events.paidBooked : words.booked;
  return <Note tone="mint" icon="check-circle" title={title} text={events.paidBookedHint} />;
}

/** How the event stands, and how I stand with it. */
export function EventNotes({ event, booking, now }: Pick<ShownEvent, 'event' | 'booking' | 'now'>) {
  const { events, eventBooking: words } = useStrings();
  // The test on `callSessionId` below is strict: null counts as no running session, but an event
  // where the field is undefined isn't over by the clock.
  const { status, myTicket, callSessionId, startsAt, endsAt } = event;
  // A stream may go on after its planned end.
  const isOver =
    (callSessionId === null && (status === 'completed' || Date.parse(endsAt ?? startsAt) <= now)) ||
    (myTicket?.status === 'confirmed' && isStreamOver(event));

  // The first match wins. A draft says so even when its date has passed, and "over" comes before
  // "begun", which would be true as well. A ticket silences what follows, since words about buying
  // are no use to its holder.
  function standing() {
    if (status === 'draft') return words.draft;
    if (isOver) return words.over;
    if (bookableUntil(event) <= now) return words.begun;
    if (myTicket) return null;
    if (!booking.isAhead) return words.noBookings;
    if (!booking.open) return null;
    return booking.soldOut ? events.soldOut : booking.noneOnSale ? events.tiers.noneOnSale : null;
  }
  // Replaces everything else, the ticket's note and the booking error included.
  if (status === 'cancelled') return <Note tone="red" icon="alert-circle" text={words.cancelled} />;
  const text = standing();
  return (
    <>
      {text ? <Note tone="meta" icon="info" text={text} /> : null}
      {myTicket && !isOver ? <TicketNote event={event} ticket={myTicket} now={now} /> : null}
      <ErrorNote text={booking.error} />
    </>
  );
}
