import { queryOptions, useQuery } from '@tanstack/react-query';

import type { Challenge } from '@/contract/challenge';
import { answerOf } from '@/core/api/answerOf';
import { api } from '@/core/api/api';

export const challengesKey = (communityId: string) => ['communities', communityId, 'challenges'] as const;

export const challengesQuery = (communityId: string) =>
  queryOptions({
    queryKey: challengesKey(communityId),
    queryFn: async () => {
      const call = api.GET('/v1/communities/{communityId}/challenges', { params: { path: { communityId } } });
      return (await answerOf(call)).challenges;
    },
    staleTime: 60_000,
  });

/** What the group does these days: drafts, and what has not begun or is over, do not count. */
export const runningIn = (challenges: readonly Challenge[] | undefined, groupId: string) =>
  challenges?.find(
    (one) => one.groupId === groupId && one.status === 'published' && one.today >= 1 && one.today <= one.days,
  );

export const useRunningChallenge = (communityId: string, groupId: string) =>
  runningIn(useQuery(challengesQuery(communityId)).data, groupId);
