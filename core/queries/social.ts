/*
 * Reads a community's social rules and its queue of posts, the latter one status at a time. The
 * keys are exported apart from the queries, so that other code can reach the same entries.
 */
import { queryOptions } from '@tanstack/react-query';

import type { SocialQueueList, SocialQueueStatus, SocialRuleInfo } from '@/contract/social';
import { answerOf } from '@/core/api/answerOf';
import { api } from '@/core/api/api';
import { typedKey } from '@/core/cache/typedKey';

export const socialRulesKey = (communityId: string) =>
  typedKey<SocialRuleInfo[]>('communities', communityId, 'social', 'rules');

/** Which posts go out to the creator's linked accounts. */
export const socialRulesQuery = (communityId: string) =>
  queryOptions({
    queryKey: socialRulesKey(communityId),
    queryFn: async () =>
      (
        await answerOf(
          api.GET('/v1/communities/{communityId}/social/rules', { params: { path: { communityId } } }),
        )
      ).rules,
  });

/**
 * Prefix of the queues in every status: invalidating it reaches them all, because React Query
 * matches keys from their start.
 */
export const socialQueuesKey = (communityId: string) =>
  typedKey('communities', communityId, 'social', 'queue');

/**
 * The status comes last, which keeps each queue in its own entry below the shared prefix.
 */
export const socialQueueKey = (communityId: string, status: SocialQueueStatus) =>
  typedKey<SocialQueueList>('communities', communityId, 'social', 'queue', status);

export const socialQueueQuery = (communityId: string, status: SocialQueueStatus) =>
  queryOptions({
    queryKey: socialQueueKey(communityId, status),
    queryFn: () =>
      answerOf(
        api.GET('/v1/communities/{communityId}/social/queue', {
          params: { path: { communityId }, query: { status } },
        }),
      ),
  });
