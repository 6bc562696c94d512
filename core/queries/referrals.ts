import { queryOptions } from '@tanstack/react-query';

import { answerOf } from '@/core/api/answerOf';
import { api } from '@/core/api/api';
import { typedKey } from '@/core/cache/typedKey';

/** My own link into a community. */
export const myReferralQuery = (communityId: string) =>
  queryOptions({
    queryKey: typedKey('communities', communityId, 'referrals', 'me'),
    queryFn: () =>
      answerOf(api.GET('/v1/communities/{communityId}/referrals/me', { params: { path: { communityId } } })),
  });

/** What the members of a community get for bringing others; for the team. */
export const referralProgramsQuery = (communityId: string) =>
  queryOptions({
    queryKey: typedKey('communities', communityId, 'referrals', 'programs'),
    queryFn: async () => {
      const path = { communityId };
      return (await answerOf(api.GET('/v1/communities/{communityId}/referrals', { params: { path } })))
        .programs;
    },
  });
