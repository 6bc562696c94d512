/*
 * Settles which groups feed the widgets and how their newest posts are read. The query options
 * live here so that useFound and usePosts use the same cache key for a group and share one read of
 * it.
 */
import { queryOptions, useQuery } from '@tanstack/react-query';

import type { Group } from '@/contract/group';
import { useReadableGroups } from '@/core/communities/useReadableGroups';
import { fetchNewestPosts } from '@/core/queries/newestPosts';

export const widgetPostsQuery = (communityId: string, groupId: string) =>
  queryOptions({
    queryKey: ['niche-widget', communityId, 'posts', groupId],
    queryFn: () => fetchNewestPosts(communityId, groupId, 20),
    staleTime: 60_000,
  });

/** Channels, then public groups. */
export const postGroupsOf = (groups: readonly Group[]) => [
  ...groups.filter(({ type }) => type === 'broadcast'),
  ...groups.filter(({ type }) => type === 'public'),
];

/** The group in which the creator speaks to everyone, and its latest posts. */
export function usePosts(communityId: string, enabled: boolean) {
  const { groups, readable } = useReadableGroups(communityId, enabled);
  // Where there is neither a channel nor a public group, the first readable group of another type
  // stands in.
  const postGroup = postGroupsOf(readable).at(0) ?? readable.at(0);
  const posts = useQuery({
    ...widgetPostsQuery(communityId, postGroup?.id ?? ''),
    enabled: enabled && !!postGroup,
  });
  return { groups, postGroup, posts };
}
