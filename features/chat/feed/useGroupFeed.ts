import {
  keepPreviousData,
  infiniteQueryOptions,
  useInfiniteQuery,
  useQueryClient,
} from '@tanstack/react-query';

import type { GroupMessage } from '@/contract/groupMessage';
import { answerOf } from '@/core/api/answerOf';
import { api } from '@/core/api/api';
import { shouldRetry } from '@/core/cache/retry';
import { useTimely } from '@/core/clock/useTimely';
import { groupFeedQuery } from '@/core/queries/groupFeed';
import { feedKey } from '@/core/queries/keys';
import { applyGroupEvent } from '@/core/realtime/applyGroupEvent';
import { channels } from '@/core/realtime/channels';
import { useFallbackPoll } from '@/core/realtime/polling';
import { useChannel } from '@/core/realtime/useChannel';
import { useReadOnJoin } from '@/core/realtime/useReadOnJoin';
import type { ChatMe } from '@/features/posts/writing/useChatMe';

import { inOrder, lastArchived, oldestFirst } from './feedOrder';

/** A refresh that failed may have missed something: nobody else would ask again. */
const AFTER_FAILURE_MS = 5000;

/** A group's messages, kept current while the caller is mounted. `rows` are in the order of the chat. */
export function useGroupFeed(
  communityId: string,
  groupId: string,
  { membershipId, isStaff }: Pick<ChatMe, 'membershipId' | 'isStaff'>,
) {
  const client = useQueryClient();
  const poll = useFallbackPoll();
  const query = useInfiniteQuery({
    ...groupFeedQuery(communityId, groupId),
    refetchInterval: ({ state }) =>
      state.status === 'error' ? shouldRetry(0, state.error) && AFTER_FAILURE_MS : poll,
  });
  useChannel(channels.group(groupId), (event) => applyGroupEvent(client, groupId, event, membershipId));
  useReadOnJoin(channels.group(groupId), query.isFetching, () => void query.refetch());
  const pages = query.data?.pages;
  // What has left the chat, also while it is open, is there for the team alone.
  const goneUpTo = useTimely((now) => (isStaff ? '' : lastArchived(pages, now)));
  const here = (posts: GroupMessage[]) =>
    goneUpTo ? posts.filter(({ archiveAt }) => !archiveAt || archiveAt > goneUpTo) : posts;
  return {
    query,
    pages,
    rows: here(inOrder(oldestFirst(pages))),
    pinned: here(pages?.[0]?.pinned ?? []),
    scheduled: pages?.[0]?.scheduled ?? [],
  };
}

const somePostsQuery = (communityId: string, groupId: string, wanted: { q: string } | { topicId: string }) =>
  infiniteQueryOptions({
    queryKey: [...feedKey(groupId), ...('q' in wanted ? ['search', wanted.q] : ['topic', wanted.topicId])],
    queryFn: async ({ pageParam }) => {
      const query = { ...wanted, limit: 50, ...(pageParam && { before: pageParam }) };
      const call = api.GET('/v1/communities/{communityId}/groups/{groupId}/messages', {
        params: { path: { communityId, groupId }, query },
      });
      const { messages, nextBefore } = await answerOf(call);
      return { messages, nextBefore };
    },
    initialPageParam: null as string | null,
    getNextPageParam: ({ nextBefore }) => nextBefore,
    meta: { persist: false },
  });

/** Messages that hold a text, newest first; the last result stays while the next one is on its way. */
export function useFeedSearch(communityId: string, groupId: string, text: string) {
  const wanted = text.trim();
  return useInfiniteQuery({
    ...somePostsQuery(communityId, groupId, { q: wanted }),
    enabled: wanted !== '',
    placeholderData: keepPreviousData,
  });
}

/** A topic's posts, however far back they lie. */
export const useTopicPosts = (communityId: string, groupId: string, topicId = '') =>
  useInfiniteQuery({ ...somePostsQuery(communityId, groupId, { topicId }), enabled: topicId !== '' });
