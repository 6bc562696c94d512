import { queryOptions, useQuery } from '@tanstack/react-query';

import { answerOf } from '@/core/api/answerOf';
import { api } from '@/core/api/api';
import { groupsQuery } from '@/core/queries/groups';
import { groupNamed } from '@/shell/niche/groupNamed';

import { streamOf } from '@/features/cards/niche/streamOf';

export const useStreamGroup = (communityId: string) =>
  groupNamed(useQuery(groupsQuery(communityId)).data ?? [], 'stream');

/** The streams among a group's newest posts. */
export const streamsQuery = (communityId: string, groupId: string) =>
  queryOptions({
    queryKey: ['groups', groupId, 'streams'],
    staleTime: 0,
    queryFn: async () => {
      const params = { path: { communityId, groupId }, query: { limit: 50 } };
      const { messages } = await answerOf(
        api.GET('/v1/communities/{communityId}/groups/{groupId}/messages', { params }),
      );
      return messages.flatMap((post) => {
        const stream = streamOf(post);
        return stream ? [{ ...stream, id: post.id, at: post.publishedAt ?? post.createdAt }] : [];
      });
    },
  });
