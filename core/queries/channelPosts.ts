import { type InfiniteData, infiniteQueryOptions } from '@tanstack/react-query';

import type { ChannelPostsPage } from '@/contract/channelPosts';
import { answerOf } from '@/core/api/answerOf';
import { api } from '@/core/api/api';
import { typedKey } from '@/core/cache/typedKey';

type Older = { before: string; beforeId: string };

const olderThan = ({ nextBefore, nextBeforeId }: ChannelPostsPage): Older | undefined =>
  nextBefore && nextBeforeId ? { before: nextBefore, beforeId: nextBeforeId } : undefined;

export const feedPostsQueryKey = typedKey<InfiniteData<ChannelPostsPage, Older | undefined>>(
  'me',
  'channel-posts',
);

const readFeedPage = (cursor: Older | undefined) =>
  answerOf(api.GET('/v1/me/groups/channel-posts', { params: { query: { limit: 20, ...cursor } } }));

/** The newest posts of all my channels. */
export const feedPostsQuery = () =>
  infiniteQueryOptions({
    queryKey: feedPostsQueryKey,
    queryFn: ({ pageParam }) => readFeedPage(pageParam),
    initialPageParam: undefined as Older | undefined,
    getNextPageParam: olderThan,
  });
