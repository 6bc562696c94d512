import { type FetchQueryOptions, type QueryClient, type QueryKey, queryOptions } from '@tanstack/react-query';
import type { Event, EventDashboardData, EventTicket } from '@/contract/event';
import { answerOf } from '@/core/api/answerOf';
import { api } from '@/core/api/api';
import { accountNow } from '@/core/cache/sessionOwner';
import { typedKey } from '@/core/cache/typedKey';
import { loadRouteCode } from '@/core/prefetch/routeCode';
import { savePasses } from '@/core/session/savedPasses';

import { eventTicketsKey, passesKey } from './keys';

const at = (communityId: string) => ({ params: { path: { communityId } } });

export const eventsKey = (communityId: string) => typedKey<Event[]>('communities', communityId, 'events');

export const eventKey = (communityId: string, eventId: string) =>
  typedKey<Event>(eventsKey(communityId), eventId);

export const manageEventsKey = (communityId: string) => typedKey<Event[]>(eventsKey(communityId), 'manage');

export const eventDashboardKey = (communityId: string, eventId: string) =>
  typedKey<EventDashboardData>(manageEventsKey(communityId), eventId);

export const ticketKey = (ticketId: string) => typedKey<EventTicket>(eventTicketsKey, ticketId);

/** What members see: published and completed events, by their start. */
export const eventsQuery = (communityId: string) =>
  queryOptions({
    queryKey: eventsKey(communityId),
    queryFn: async () =>
      (await answerOf(api.GET('/v1/communities/{communityId}/events', at(communityId)))).events,
  });

export const fetchManageEvents = async (communityId: string) =>
  (await answerOf(api.GET('/v1/communities/{communityId}/events/manage', at(communityId)))).events;

/** The team's list, with drafts and what was cancelled. */
export const manageEventsQuery = (communityId: string) =>
  queryOptions({
    queryKey: manageEventsKey(communityId),
    queryFn: () => fetchManageEvents(communityId),
  });

export const eventDashboardQuery = (communityId: string, eventId: string) =>
  queryOptions({
    queryKey: eventDashboardKey(communityId, eventId),
    queryFn: () =>
      answerOf(
        api.GET('/v1/communities/{communityId}/events/{eventId}/dashboard', {
          params: { path: { communityId, eventId } },
        }),
      ),
  });

export const eventQuery = (communityId: string, eventId: string) =>
  queryOptions({
    queryKey: eventKey(communityId, eventId),
    queryFn: () =>
      answerOf(
        api.GET('/v1/communities/{communityId}/events/{eventId}', {
          params: { path: { communityId, eventId } },
        }),
      ),
  });

/** What is saved of each ticket and its event follows the list, unless it is younger. */
function handOn(client: QueryClient, tickets: EventTicket[], readAt: number) {
  const follow = (queryKey: QueryKey, now: Event | EventTicket) => {
    const saved = client.getQueryState(queryKey);
    if (saved?.data !== undefined && saved.dataUpdatedAt < readAt)
      client.setQueryData(queryKey, now, { updatedAt: readAt });
  };
  for (const ticket of tickets) {
    follow(ticketKey(ticket.id), ticket);
    follow(eventKey(ticket.event.communityId, ticket.event.id), ticket.event);
  }
}

export const eventTicketsQuery = () =>
  queryOptions({
    queryKey: eventTicketsKey,
    queryFn: async ({ client }) => {
      const readAt = Date.now();
      const answer = await answerOf(api.GET('/v1/me/event-tickets'));
      handOn(client, answer.tickets, readAt);
      return answer;
    },
  });

export const passesQuery = () =>
  queryOptions({
    queryKey: passesKey,
    queryFn: async () => {
      const account = accountNow();
      const answer = await answerOf(api.GET('/v1/me/passes'));
      // An answer that comes after signing out must not stay on the phone.
      if (account && accountNow() === account) await savePasses(account, answer.passes);
      // At a door without network the page has to open, too. One serves all tickets.
      const [pass] = answer.passes;
      if (pass) void loadRouteCode(`/community/${pass.communityId}/events/tickets/${pass.id}`);
      return answer;
    },
  });

export function readTicketsAgain(client: QueryClient) {
  void readAgain(client, eventTicketsQuery());
  void readAgain(client, passesQuery());
}

/** A read that began before the news can't tell of it. What is on screen has begun anew already. */
function readAgain<Answer, Key extends QueryKey>(
  client: QueryClient,
  read: FetchQueryOptions<Answer, Error, Answer, Key>,
) {
  const query = client.getQueryCache().find({ queryKey: read.queryKey, exact: true });
  const isOld = query?.state.isInvalidated && !query.isActive();
  return client.prefetchQuery({ ...read, ...(isOld && { staleTime: 0 }) });
}
