/*
 * Reads one member's summary from the server and keeps it in the query cache; the hook sends no
 * request while either id is empty.
 */
import { queryOptions, useQuery } from '@tanstack/react-query';

import { answerOf } from '@/core/api/answerOf';
import { api } from '@/core/api/api';
import { membersKey } from '@/core/queries/members';

/**
 * The key continues the community's members key, so invalidating by that prefix reaches this
 * summary too.
 */
export const memberSummaryQuery = (communityId: string, membershipId: string) =>
  queryOptions({
    queryKey: [...membersKey(communityId), membershipId, 'summary'] as const,
    queryFn: () =>
      answerOf(
        api.GET('/v1/communities/{communityId}/members/{membershipId}/summary', {
          params: { path: { communityId, membershipId } },
        }),
      ),
  });

/** Since when somebody is here, and how many strikes they have. */
export const useMemberSummary = (communityId: string, membershipId: string) =>
  useQuery({
    ...memberSummaryQuery(communityId, membershipId),
    enabled: Boolean(communityId && membershipId),
  });
