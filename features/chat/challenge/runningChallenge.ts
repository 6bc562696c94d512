import { useQuery } from '@tanstack/react-query';

import type { Challenge } from '@/contract/challenge';
import { challengesQuery } from '@/core/queries/challenges';

/** What the group does these days: drafts, and what has not begun or is over, do not count. */
export const runningIn = (challenges: readonly Challenge[] | undefined, groupId: string) =>
  challenges?.find(
    (one) => one.groupId === groupId && one.status === 'published' && one.today >= 1 && one.today <= one.days,
  );

export const useRunningChallenge = (communityId: string, groupId: string) =>
  runningIn(useQuery(challengesQuery(communityId)).data, groupId);
