import { queryOptions } from '@tanstack/react-query';

import { LINK_EARLY_MS } from '@/contract/agreed/waits';
import type { Event, EventTicket } from '@/contract/event';
import { answerOf } from '@/core/api/answerOf';
import { api } from '@/core/api/api';
import { pendingPollMs } from '@/core/cache/retry';
import { platformTime } from '@/core/clock/platformTime';
import { ticketKey } from '@/core/queries/events';

const LINK_LATE_MS = 1_800_000;
const DOOR_LATE_MS = 21_600_000;
const LINK_POLL_MS = 15_000;
const LONGEST_TIMER_MS = 2_000_000_000;

export const ticketQuery = (ticketId: string) =>
  queryOptions({
    queryKey: ticketKey(ticketId),
    queryFn: () => answerOf(api.GET('/v1/me/event-tickets/{ticketId}', { params: { path: { ticketId } } })),
    // No news tells a guest that they were checked in: the ticket says so when they look at it again.
    staleTime: 0,
  });

/** An online event may run over: who drops out of it then finds the way back in. */
export const runsOver = ({ kind, delivery, status, startsAt, endsAt }: Event, now: number) =>
  kind === 'online' &&
  delivery === 'link' &&
  status === 'completed' &&
  now <= Date.parse(endsAt ?? startsAt) + LINK_LATE_MS;

/** Its host has ended the stream, maybe long before the planned end: whoever holds a ticket looks for a door in vain. */
export const isStreamOver = ({ kind, delivery, status, callSessionId }: Event) =>
  kind === 'online' && delivery === 'live' && status === 'published' && callSessionId === null;

/** The end is often left as the form set it: whoever comes to a party at eleven still needs their code, and the way. */
export const isOpenAtDoor = ({ kind, status, startsAt, endsAt }: Event, now: number) =>
  kind !== 'online' &&
  (status === 'published' ||
    (status === 'completed' && now <= Date.parse(endsAt ?? startsAt) + DOOR_LATE_MS));

interface Watched {
  status: EventTicket['status'];
  event: Pick<Event, 'meetingUrl' | 'hasMeetingLink' | 'startsAt' | 'endsAt'>;
}

/** When to read a ticket again: it waits for its payment, then for the link to join. */
export function ticketRefreshMs(ticket: Watched | undefined, reads: number, now = platformTime()) {
  if (!ticket) return false;
  if (ticket.status === 'pending') return pendingPollMs(reads);
  const { meetingUrl, hasMeetingLink, startsAt, endsAt } = ticket.event;
  if (meetingUrl || !hasMeetingLink || now > Date.parse(endsAt ?? startsAt) + LINK_LATE_MS) return false;
  const wait = Date.parse(startsAt) - LINK_EARLY_MS - now;
  return wait > LINK_POLL_MS ? Math.min(wait + 1000, LONGEST_TIMER_MS) : LINK_POLL_MS;
}
