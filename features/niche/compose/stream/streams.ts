/*
 * Finds a community's stream group and derives its streams from the group's newest posts, so older
 * streams beyond that page of 50 do not appear.
 */
import { queryOptions, useQuery } from '@tanstack/react-query';

import type { GroupFeedPage } from '@/contract/groupMessage';
import { groupsQuery } from '@/core/queries/groups';
import { newestPostsQuery } from '@/core/queries/newestPosts';
import { streamOf } from '@/features/cards/niche/streamOf';
import { groupNamed } from '@/shell/niche/groupNamed';

export const useStreamGroup = (communityId: string) =>
  groupNamed(useQuery(groupsQuery(communityId)).data ?? [], 'stream');

/**
 * `flatMap` filters and maps in one pass: a post that is no stream yields an empty array and
 * vanishes.
 */
const streamsAmong = ({ messages }: GroupFeedPage) =>
  messages.flatMap((post) => {
    const stream = streamOf(post);
    return stream ? [{ ...stream, id: post.id, at: post.publishedAt ?? post.createdAt }] : [];
  });

/** The streams among a group's newest posts. */
export const streamsQuery = (communityId: string, groupId: string) =>
  queryOptions({ ...newestPostsQuery(communityId, groupId, 50), staleTime: 0, select: streamsAmong });
