import { infiniteQueryOptions } from '@tanstack/react-query';

import type { ChannelPostsPage } from '@/contract/channelPosts';
import { answerOf } from '@/core/api/answerOf';
import { api } from '@/core/api/api';

type Older = { before: string; beforeId?: string };

const olderThan = ({ nextBefore, nextBeforeId }: ChannelPostsPage): Older | undefined =>
  nextBefore ? { before: nextBefore, ...(nextBeforeId && { beforeId: nextBeforeId }) } : undefined;

/** The newest posts of all my channels. */
export const channelPostsQuery = () =>
  infiniteQueryOptions({
    queryKey: ['me', 'channel-posts'],
    queryFn: ({ pageParam }) =>
      answerOf(api.GET('/v1/me/groups/channel-posts', { params: { query: { limit: 20, ...pageParam } } })),
    initialPageParam: undefined as Older | undefined,
    getNextPageParam: olderThan,
  });
