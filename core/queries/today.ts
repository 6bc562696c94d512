/*
 * Reads a community's insights for today and caches the whole answer under a key that is specific
 * to the community.
 */
import { queryOptions } from '@tanstack/react-query';

import { answerOf } from '@/core/api/answerOf';
import { api } from '@/core/api/api';

const at = (communityId: string) => ({ params: { path: { communityId } } });

/** What waits for the team of a community today. */
export const todayQuery = (communityId: string) =>
  queryOptions({
    queryKey: ['communities', communityId, 'insights', 'today'],
    queryFn: () => answerOf(api.GET('/v1/communities/{communityId}/insights/today', at(communityId))),
  });
