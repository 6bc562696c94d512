/*
 * Builds the options with which the questions of one event are read and cached. The key begins
 * with the event's own key, so invalidating the event by that prefix reaches its questions too.
 */
import { queryOptions } from '@tanstack/react-query';

import { answerOf } from '@/core/api/answerOf';
import { api } from '@/core/api/api';
import { eventKey } from '@/core/queries/events';

/** The team gets all of them, a guest their own. */
export const eventQuestionsQuery = (communityId: string, eventId: string) =>
  queryOptions({
    queryKey: [...eventKey(communityId, eventId), 'questions'],
    queryFn: async () => {
      const params = { path: { communityId, eventId } };
      return (await answerOf(api.GET('/v1/communities/{communityId}/events/{eventId}/questions', { params })))
        .questions;
    },
  });
