/*
 * Turns an attendee's record into the short texts shown beside their name. `attendeeLine` joins
 * tier, seat, payment and kit, and each helper returns an empty value when it has nothing to say,
 * which the join then drops.
 */
import type { EventAttendee } from '@/contract/event';
import type { RoomGuest } from '@/contract/eventTools';
import { shortDate } from '@/core/format/shortDate';
import type { Strings } from '@/strings/Strings';

export const guestName = ({ displayName, alias }: RoomGuest) => displayName ?? alias;

/**
 * The order matters: a pending booking awaits its deposit whatever its payment state. What is
 * neither paid nor late gets a due date, or nothing if no date is set.
 */
export function paymentWord(attendee: EventAttendee, words: Strings['events']['manage']) {
  const { status, paymentState, paidPaise, nextDueAt } = attendee;
  const part = String(attendee.nextPart);
  if (status === 'pending') return words.awaitingDeposit;
  // Nobody has "paid" for a free seat.
  if (paymentState === 'paid') return paidPaise > 0 ? words.paidFull : null;
  if (paymentState === 'late') return words.instLate(part);
  return nextDueAt && words.instDue(part, shortDate(nextDueAt));
}

function kitLine(
  { kitAddressGiven, kitNotIncluded, kitAddress }: EventAttendee,
  words: Strings['eventsMore'],
) {
  // Undefined means that the record says nothing of a kit, whereas false means that the address is
  // still missing.
  if (kitAddressGiven === undefined) return null;
  if (kitNotIncluded) return words.manage.kitNotIncluded;
  if (kitAddress) return `${words.kitShipsTo}: ${kitAddress.city} ${kitAddress.pincode}`;
  return kitAddressGiven ? words.manage.kitGiven : words.manage.kitMissing;
}

/** "Shared room · Part 2 is late", or "#1 · Quiet Heron" for one who waits. */
export function attendeeLine(
  attendee: EventAttendee,
  index: number,
  { events, eventsMore }: Pick<Strings, 'events' | 'eventsMore'>,
) {
  const { status, tierName, seatNumber, waitlistPosition, alias } = attendee;
  // Index 0 without a `waitlistPosition` gives "#1". Someone waiting is shown by alias here, with
  // no tier, seat or payment.
  if (status === 'waitlisted') return `#${waitlistPosition ?? index + 1} · ${alias}`;
  const seat = seatNumber !== null && `${events.ticket.seat} ${seatNumber}`;
  return [tierName, seat, paymentWord(attendee, events.manage), kitLine(attendee, eventsMore)]
    .filter(Boolean)
    .join(' · ');
}
