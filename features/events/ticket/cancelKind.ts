import type { Event, EventTicket, OwnTicket } from '@/contract/event';
import { ticketHolds } from '@/core/format/ticketHolds';

const DAY_MS = 86_400_000;

/** What has been paid and has not gone back. */
export function paidPaise({ status, instalments, pricePaise, refundedPaise = 0 }: EventTicket) {
  if (status !== 'confirmed') return 0;
  const parts = instalments.reduce((sum, { paidAt, amountPaise }) => sum + (paidAt ? amountPaise : 0), 0);
  return (instalments.length === 0 ? pricePaise : parts) - refundedPaise;
}

const isFree = ({ status, refundUntil }: Event, now: number) =>
  status === 'cancelled' || Date.parse(refundUntil ?? '') > now;

/** The hosts decide about the money. While cancelling is free, nobody has to wait for them. */
export const waitsForRefund = ({ refundAskedAt }: OwnTicket, event: Event, now: number) =>
  refundAskedAt !== undefined && !isFree(event, now);

/** At the door. A tap in the list of guests weeks before takes nobody's right to cancel. */
const cameIn = ({ checkedInAt, event }: EventTicket) =>
  checkedInAt !== null && Date.parse(checkedInAt) > Date.parse(event.startsAt) - DAY_MS;

/** What cancelling means at this moment; null where it cannot be done. */
export function cancelKind(ticket: EventTicket, now: number) {
  const { status, event } = ticket;
  if (status === 'waitlisted') return 'line';
  if (!ticketHolds(ticket) || cameIn(ticket) || waitsForRefund(ticket, event, now)) return null;
  if (Date.parse(event.startsAt) <= now) return null;
  if (paidPaise(ticket) === 0) return 'free';
  return isFree(event, now) ? 'refund' : 'request';
}
