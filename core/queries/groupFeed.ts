import { infiniteQueryOptions, type QueryClient } from '@tanstack/react-query';

import type { GroupFeedPage } from '@/contract/groupMessage';
import { answerOf } from '@/core/api/answerOf';
import { api } from '@/core/api/api';

import { feedKey } from './keys';
import { READ_AGAIN, readFeedAgain, withKeysOf } from './readFeedAgain';

/** A page of a group's feed; without `before` the newest one. */
export const fetchFeedPage = (communityId: string, groupId: string, before?: string) =>
  answerOf(
    api.GET('/v1/communities/{communityId}/groups/{groupId}/messages', {
      params: { path: { communityId, groupId }, query: { limit: 30, before } },
    }),
  );

/** The page that a refresh is about to replace, and how many messages are newer than its own. */
function knownPage(client: QueryClient, groupId: string, before?: string) {
  const feed = client.getQueryData(feedKey(groupId));
  const at = before ? (feed?.pageParams.indexOf(before) ?? -1) : 0;
  const newer = feed?.pages.slice(0, Math.max(0, at)).reduce((sum, page) => sum + page.messages.length, 0);
  return { known: feed?.pages[at], newer: newer ?? 0 };
}

export const groupFeedQuery = (communityId: string, groupId: string) =>
  infiniteQueryOptions({
    queryKey: feedKey(groupId),
    queryFn: async ({ pageParam, client }): Promise<GroupFeedPage> => {
      const { known, newer } = knownPage(client, groupId, pageParam);
      const fetchPage = (before?: string) => fetchFeedPage(communityId, groupId, before);
      if (!known) return fetchPage(pageParam);
      if (newer >= READ_AGAIN) return known;
      const page = await readFeedAgain(known, fetchPage, pageParam);
      return withKeysOf(knownPage(client, groupId, pageParam).known?.messages ?? [], page);
    },
    initialPageParam: undefined as string | undefined,
    getNextPageParam: (page) => page.nextBefore ?? undefined,
  });
