import { queryOptions } from '@tanstack/react-query';
import type { Event, EventDashboardData, EventTicket } from '@/contract/event';
import { answerOf } from '@/core/api/answerOf';
import { api } from '@/core/api/api';
import { typedKey } from '@/core/cache/typedKey';

const at = (communityId: string) => ({ params: { path: { communityId } } });

export const eventsKey = (communityId: string) => typedKey<Event[]>('communities', communityId, 'events');

export const eventKey = (communityId: string, eventId: string) =>
  typedKey<Event>(eventsKey(communityId), eventId);

export const manageEventsKey = (communityId: string) => typedKey<Event[]>(eventsKey(communityId), 'manage');

export const eventDashboardKey = (communityId: string, eventId: string) =>
  typedKey<EventDashboardData>(manageEventsKey(communityId), eventId);

export const eventTicketsKey = typedKey<{ tickets: EventTicket[] }>('me', 'event-tickets');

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

export const eventTicketsQuery = () =>
  queryOptions({
    queryKey: eventTicketsKey,
    queryFn: () => answerOf(api.GET('/v1/me/event-tickets')),
  });
