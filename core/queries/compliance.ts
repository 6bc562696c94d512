import { queryOptions } from '@tanstack/react-query';

import { answerOf } from '@/core/api/answerOf';
import { api } from '@/core/api/api';

const FIVE_MINUTES = 300_000;

/** What the rules for its topic ask a community to show. */
export const complianceNoticesQuery = (communityId: string) =>
  queryOptions({
    queryKey: ['community', communityId, 'compliance-notices'],
    queryFn: () =>
      answerOf(
        api.GET('/v1/communities/{communityId}/compliance-notices', { params: { path: { communityId } } }),
      ),
    staleTime: FIVE_MINUTES,
  });

/** What the creator says about the chats in their own words. */
export const disclaimerQuery = (communityId: string) =>
  queryOptions({
    queryKey: ['community', communityId, 'disclaimer'],
    queryFn: () =>
      answerOf(api.GET('/v1/communities/{communityId}/disclaimer', { params: { path: { communityId } } })),
    staleTime: FIVE_MINUTES,
  });
