import { queryOptions, useQuery } from '@tanstack/react-query';

import type { Group } from '@/contract/group';
import { answerOf } from '@/core/api/answerOf';
import { api } from '@/core/api/api';
import { useReadableGroups } from '@/core/communities/useReadableGroups';

export const readPosts = (communityId: string, groupId: string, limit: number) =>
  answerOf(
    api.GET('/v1/communities/{communityId}/groups/{groupId}/messages', {
      params: { path: { communityId, groupId }, query: { limit } },
    }),
  );

export const widgetPostsQuery = (communityId: string, groupId: string) =>
  queryOptions({
    queryKey: ['niche-widget', communityId, 'posts', groupId],
    queryFn: () => readPosts(communityId, groupId, 20),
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
  const postGroup = postGroupsOf(readable).at(0) ?? readable.at(0);
  const posts = useQuery({
    ...widgetPostsQuery(communityId, postGroup?.id ?? ''),
    enabled: enabled && !!postGroup,
  });
  return { groups, postGroup, posts };
}
