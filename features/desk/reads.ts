import { queryOptions } from '@tanstack/react-query';

import { answerOf } from '@/core/api/answerOf';
import { api } from '@/core/api/api';
import { typedKey } from '@/core/cache/typedKey';

/** How the checks do, and when nothing was left to decide. */
export const checkSummaryQuery = (communityId: string) =>
  queryOptions({
    queryKey: typedKey('communities', communityId, 'moderation', 'summary'),
    queryFn: () =>
      answerOf(
        api.GET('/v1/communities/{communityId}/moderation/summary', { params: { path: { communityId } } }),
      ),
  });

export const fetchAppeals = (communityId: string, status: string) =>
  answerOf(
    api.GET('/v1/communities/{communityId}/moderation/appeals', {
      params: { path: { communityId }, query: { status } },
    }),
  );

/** Appeals that the team left unanswered. */
export const platformAppealsQuery = (communityId: string) =>
  queryOptions({
    queryKey: typedKey('communities', communityId, 'moderation', 'platform-appeals'),
    queryFn: () => fetchAppeals(communityId, 'platform'),
  });
