import { queryOptions } from '@tanstack/react-query';
import { answerOf } from '@/core/api/answerOf';
import { api } from '@/core/api/api';

const WEEK_MS = 604_800_000;

export const eventQuery = (communityId: string, eventId: string) =>
  queryOptions({
    queryKey: ['communities', communityId, 'events', eventId],
    queryFn: () =>
      answerOf(
        api.GET('/v1/communities/{communityId}/events/{eventId}', {
          params: { path: { communityId, eventId } },
        }),
      ),
  });

export const eventTicketsQuery = () =>
  queryOptions({
    queryKey: ['me', 'event-tickets'],
    queryFn: () => answerOf(api.GET('/v1/me/event-tickets')),
  });

/** What stands in my calendar for the next seven days. */
export const comingUpQuery = () =>
  queryOptions({
    queryKey: ['me', 'calendar', 'coming-up'],
    queryFn: async () => {
      const now = Date.now();
      const query = { from: new Date(now).toISOString(), to: new Date(now + WEEK_MS).toISOString() };
      return (await answerOf(api.GET('/v1/me/calendar', { params: { query } }))).items;
    },
  });
