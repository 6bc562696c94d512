import { queryOptions } from '@tanstack/react-query';

import { fetchNewestPosts } from './newestPosts';

export const latestPostKey = (groupId: string) => ['groups', groupId, 'latest-post'] as const;

export const latestPostQuery = (communityId: string, groupId: string) =>
  queryOptions({
    queryKey: latestPostKey(groupId),
    queryFn: async () => (await fetchNewestPosts(communityId, groupId, 1)).messages[0] ?? null,
    staleTime: 60_000,
  });
