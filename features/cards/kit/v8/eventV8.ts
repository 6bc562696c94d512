/*
 * Turns an event and the reader's ticket into the words of a card. eventV8 first settles whether a
 * ticket counts and whether the reader is in, then takes the standing from ownedWords or
 * missingWords, and the rows from waysOf. Words and money format are handed in through the
 * options, so nothing here depends on a language or on React.
 */
import { asInIndia } from '@/contract/agreed/indiaDates';
import type { Event, OwnTicket } from '@/contract/event';
import { ticketHolds } from '@/core/format/ticketHolds';
import type { Strings } from '@/strings/Strings';

import { monthOf } from '../cardDates';
import type { V8Facts, V8Way } from './V8Facts';

interface EventV8Options {
  /** The card's kind: "trip", "retreat", "workshop", "live"; any other is a plain ticket. */
  kind: string;
  w: Strings['offers']['hubV8CT']['event'];
  money: (paise: number) => string;
  /** Counts only where there is no ticket. */
  owned?: boolean;
  available?: boolean;
  free?: boolean;
  going?: number;
}

type Ticket = Pick<OwnTicket, 'status' | 'waitlistPosition' | 'nextDue' | 'seatNumber'>;

export type EventFacts = Pick<
  Event,
  | 'kind'
  | 'meetingApp'
  | 'delivery'
  | 'hasRecording'
  | 'recordingDays'
  | 'kitIncluded'
  | 'depositPaise'
  | 'instalmentDueAts'
  | 'cancellationDays'
  | 'waitlistEnabled'
  | 'groupId'
  | 'remindMembers'
> & { myTicket: Ticket | null };

/**
 * A meeting app without an entry here is shown under its raw value.
 */
const APPS = { google_meet: 'Google Meet', zoom: 'Zoom' };

const isStay = (kind: string) => kind === 'trip' || kind === 'retreat';

/** A card shows the first four. */
function waysOf(event: EventFacts, { kind, w, money }: EventV8Options) {
  // The order of the pushes is the order of importance, as V8Ways cuts from the end. A new row
  // placed early can push a later one out of sight.
  const { meetingApp, delivery, recordingDays, depositPaise, instalmentDueAts, cancellationDays } = event;
  const ways: V8Way[] = [];
  if (meetingApp) ways.push({ icon: 'video', text: w.liveOn(APPS[meetingApp] ?? meetingApp) });
  else if (delivery === 'live') ways.push({ icon: 'video', text: w.liveInApp });
  else if (delivery === 'phone' && event.kind !== 'trip') ways.push({ icon: 'phone', text: w.onCall });
  // Either field is enough for the row. The number of days stands at its end only when there is
  // one, so 7 shows and null or 0 does not.
  if (event.hasRecording || recordingDays)
    ways.push({ icon: 'repeat', text: w.recording, end: recordingDays ? w.days(recordingDays) : null });
  if (event.kitIncluded) ways.push({ icon: 'box', text: w.kitShips });
  // A deposit hides the instalments, and parts are mentioned only from two on.
  if (depositPaise) ways.push({ icon: 'check', text: w.holdSeat(money(depositPaise)) });
  else if (instalmentDueAts.length > 1)
    ways.push({ icon: 'rupee', text: w.payParts(instalmentDueAts.length) });
  if (cancellationDays > 0) ways.push({ icon: 'refresh', text: w.cancelFree(cancellationDays) });
  if (event.waitlistEnabled) ways.push({ icon: 'users', text: w.waitlist });
  if (event.groupId && isStay(kind)) ways.push({ icon: 'chat', text: w.chatAfter });
  return ways;
}

/**
 * A part still to be paid comes before the words of any kind. Day and month are both read from the
 * value asInIndia returns, so they belong to the same date.
 */
function ownedWords(ticket: Ticket | null, isReminded: boolean, { kind, w, free }: EventV8Options) {
  if (ticket?.nextDue) {
    const day = asInIndia(ticket.nextDue.dueAt);
    return w.partDue(`${new Date(day).getDate()} ${monthOf(day)}`);
  }
  if (isStay(kind)) return w.booked;
  if (kind === 'workshop') return w.seatBooked;
  if (kind === 'live' && free) return isReminded ? w.reminderOn : w.seatBooked;
  return ticket?.seatNumber ? w.seatN(ticket.seatNumber) : w.ticketBooked;
}

/**
 * The ticket's own status is checked before availability, so a waitlisted or pending reader still
 * sees it when nothing is on sale. A missing waitlist position gives the words without a number.
 */
function missingWords(ticket: Ticket | null, { kind, w, free, available }: EventV8Options) {
  if (ticket?.status === 'waitlisted')
    return ticket.waitlistPosition ? w.waitlistAt(ticket.waitlistPosition) : w.onWaitlist;
  if (ticket?.status === 'pending') return w.payPending;
  // Null leaves the state off the card. A retreat gets no "not booked" line, but its waitlisted
  // and pending tickets have been answered above.
  if (!available || kind === 'retreat') return null;
  if (kind === 'live' && free) return w.noReminder;
  if (kind === 'live' || kind === 'workshop') return w.noSeat;
  return kind === 'trip' ? w.notBooked : w.noTicket;
}

/** What the card of a dated item says of how it works, who comes, and where the reader stands. */
export function eventV8(event: EventFacts | null | undefined, options: EventV8Options): V8Facts {
  const mine = event?.myTicket;
  // A ticket that no longer holds is treated as none, which hands the decision back to
  // options.owned.
  const ticket = mine && ticketHolds(mine) ? mine : null;
  // With a ticket that holds, only the status confirmed counts as owned, whatever the options say.
  const owned = ticket ? ticket.status === 'confirmed' : Boolean(options.owned);
  // Reminders count as on unless the event says false, so also when there is no event.
  const text = owned
    ? ownedWords(ticket, event?.remindMembers !== false, options)
    : missingWords(ticket, options);
  return {
    how: event ? waysOf(event, options) : [],
    proof: options.going ? options.w.going(options.going) : null,
    state: text ? { on: owned, text } : null,
    owned,
  };
}
