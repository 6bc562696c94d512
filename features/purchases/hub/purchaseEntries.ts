/*
 * Turns orders, event tickets and call bookings into one row shape, so that the hub can sort and
 * list them together. Each builder takes its record and a shared set of texts, time and actions,
 * and settles the title, the line below, the time to sort by and whether the entry lies ahead. The
 * split at the end relies on those last two alone and knows nothing of the kinds.
 */
import type { Href } from 'expo-router';

import { indiaDate } from '@/contract/agreed/indiaDates';
import { joinsFrom } from '@/contract/agreed/joinsFrom';
import { CALL_HOLD_MS } from '@/contract/agreed/waits';
import type { CallBooking } from '@/contract/bookings';
import type { EventTicket } from '@/contract/event';
import type { Order } from '@/contract/orders';
import { dateParts } from '@/core/format/dates/dayWords';
import { shortDate, timeOf } from '@/core/format/shortDate';
import { ticketHolds } from '@/core/format/ticketHolds';
import { fileLine, orderFiles } from '@/features/market/orders/orderFiles';
import { toHref } from '@/shell/toHref';
import type { Strings } from '@/strings/Strings';

import { titleOfOrder } from '../orders/orderList';
import { hrefOfOrder } from '../purchaseHrefs';

/** One row of the hub. */
export interface PurchaseEntry {
  key: string;
  segment: 'orders' | 'tickets' | 'calls';
  communityId?: string | null;
  title: string;
  meta: string;
  /**
   * The time to sort by, as a string that Date.parse reads: payment or else creation for an order,
   * the start for a ticket or a call.
   */
  at: string;
  /**
   * True for a confirmed ticket or call whose time has not run out; an order never lies ahead.
   */
  ahead: boolean;
  /** It was cancelled or paid back: only the list of its own kind has it. */
  isOver?: boolean;
  mini?: { title: string; onPress: () => void };
  onPress: () => void;
}

interface Building {
  texts: Strings['orders'];
  now: number;
  open: (href: Href) => void;
  join: (booking: CallBooking) => void;
}

export function orderEntry(order: Order, word: string, { texts, open }: Building): PurchaseEntry {
  // An order with files is described by its first one, using the part of the file line before the
  // first ' · ', or the general word for a file when there is no line. An order without files
  // shows its state word.
  const [first] = orderFiles(order.items);
  return {
    key: order.id,
    segment: 'orders',
    communityId: order.communityId,
    title: titleOfOrder(order, texts),
    meta: first
      ? texts.downloadMeta(fileLine(first.file)?.split(' · ')[0] ?? texts.file)
      : texts.orderMeta(word),
    at: order.paidAt ?? order.createdAt,
    ahead: false,
    onPress: () => open(hrefOfOrder(order)),
  };
}

export function ticketEntry(
  { id, status, event }: EventTicket,
  { texts, now, open }: Building,
): PurchaseEntry {
  const onPress = () => open(toHref(`/community/${event.communityId}/events/tickets/${id}`));
  // A seat that is not paid, and a place in line, are no tickets yet; what was given back is none any more.
  const metas: Partial<Record<string, typeof texts.ticketMeta>> = {
    pending: texts.unpaidSeatMeta,
    waitlisted: texts.waitlistMeta,
    cancelled: texts.cancelledTicketMeta,
    refunded: texts.refundedTicketMeta,
  };
  // A status without a line of its own, 'confirmed' among them, gets the plain ticket line.
  const metaOf = metas[status] ?? texts.ticketMeta;
  // An event under way still lies ahead, since its end is compared with now; one without an end
  // time does so only until its start.
  return {
    key: id,
    segment: 'tickets',
    communityId: event.communityId,
    title: event.title,
    meta: metaOf(shortDate(indiaDate(Date.parse(event.startsAt)))),
    at: event.startsAt,
    ahead: status === 'confirmed' && Date.parse(event.endsAt ?? event.startsAt) > now,
    isOver: !ticketHolds({ status }),
    mini: { title: texts.ticketMini, onPress },
    onPress,
  };
}

/** "Thu 6 Nov, 7:00 pm", by the phone's own clock. */
function callTime(startsAt: string) {
  // Takes out the first comma, the one a locale may set after the weekday, so "Thu, 6 Nov" becomes
  // "Thu 6 Nov" and the only comma left is the one before the time.
  const day = dateParts(startsAt, { weekday: 'short', day: 'numeric', month: 'short' });
  return `${day.replace(',', '')}, ${timeOf(startsAt)}`;
}

/** Its time was held for a payment that did not come. */
export const isLapsedCall = ({ status, createdAt }: CallBooking, now: number) =>
  status === 'pending' && Date.parse(createdAt) + CALL_HOLD_MS <= now;

export function callEntry(booking: CallBooking, { texts, now, open, join }: Building): PurchaseEntry {
  const { id, communityId, status, startsAt, endsAt, meetingUrl } = booking;
  const onPress = () => open(toHref(`/community/${communityId}/events/bookings/${id}`));
  // Measured by the end, so a call that has begun keeps its place and its join button until it is
  // over.
  const ahead = status === 'confirmed' && Date.parse(endsAt) > now;
  const metas = { pending: texts.unpaidSeatMeta, cancelled: texts.cancelledTicketMeta };
  // Naming both statuses narrows the type, so that metas can be indexed without a cast.
  const metaOf = status === 'pending' || status === 'cancelled' ? metas[status] : texts.callMeta;
  // Before the joining time, or without a meeting link, the button keeps its title but opens the
  // booking's page instead of the call.
  const canJoin = meetingUrl && joinsFrom(booking) <= now;
  return {
    key: id,
    segment: 'calls',
    communityId,
    title: booking.type.title,
    meta: metaOf(callTime(startsAt)),
    at: startsAt,
    ahead,
    isOver: status === 'cancelled',
    mini: ahead ? { title: texts.joinLink, onPress: canJoin ? () => join(booking) : onPress } : undefined,
    onPress,
  };
}

/** What lies ahead with the soonest first, the rest with the latest first. */
export function splitEntries(entries: readonly PurchaseEntry[]) {
  // Sorts into a new array, as the input is readonly and belongs to the caller. One ascending
  // order serves both halves: of past entries from Monday, Tuesday and Friday, reversing puts
  // Friday first, while those ahead keep the soonest on top.
  const sorted = entries.toSorted((a, b) => Date.parse(a.at) - Date.parse(b.at));
  return {
    ahead: sorted.filter((entry) => entry.ahead),
    past: sorted.filter((entry) => !entry.ahead).toReversed(),
  };
}
