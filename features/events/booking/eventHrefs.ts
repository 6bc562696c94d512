/*
 * Builds the routes of an event's page and of a booked ticket from their ids, ready for the
 * router.
 */
import { toHref } from '@/shell/toHref';

type Ids = { communityId: string; id: string };

/** The event's own route, with those parameters that are set. */
export function eventPageHref({ communityId, id }: Ids, params: Record<string, string | null | undefined>) {
  // Null, undefined and an empty value are all left out, so a step of 'ticket' with an undefined
  // coupon gives just step=ticket.
  const query = Object.entries(params).flatMap(([name, value]) =>
    value ? [`${name}=${encodeURIComponent(value)}`] : [],
  );
  return toHref(`/community/${communityId}/events/${id}?${query.join('&')}`);
}

export const ticketPath = ({ communityId }: Ids, ticketId: string) =>
  `/community/${communityId}/events/tickets/${ticketId}`;
