/*
 * Gathers the looks of a community's readable groups into one list of short entries. The hook
 * waits for the groups, then fetchLookPosts asks each for its posts, and lookPostsOf turns every
 * post into one entry or none.
 */
import { useQuery } from '@tanstack/react-query';

import type { GroupMessage } from '@/contract/groupMessage';
import { api } from '@/core/api/api';
import { typedKey } from '@/core/cache/typedKey';
import { useReadableGroups } from '@/core/communities/useReadableGroups';

import { byText } from '@/core/format/byText';
import { lookOf } from './lookOf';

export interface LookPost {
  id: string;
  groupId: string;
  title: string;
  imageAssetId: string;
  pieces: number;
  /** The lowest price of a piece. */
  fromPaise: number | null;
  at: string;
}

/**
 * A list of one or none, so that flatMap drops posts that hold no look.
 */
function lookPostsOf(post: GroupMessage): LookPost[] {
  const look = lookOf(post);
  if (!look) return [];
  const { title, imageAssetId, tags } = look;
  // Pieces without a price vanish here but still count in pieces.
  const prices = tags.flatMap(({ pricePaise }) => pricePaise ?? []);
  // Math.min() of nothing is Infinity, hence the null.
  const fromPaise = prices.length ? Math.min(...prices) : null;
  return [
    {
      id: post.id,
      groupId: post.groupId,
      title,
      imageAssetId,
      pieces: tags.length,
      fromPaise,
      at: post.createdAt,
    },
  ];
}

/** The looks among each group's newest posts, newest first. A group that cannot be read adds none. */
export async function fetchLookPosts(communityId: string, groupIds: readonly string[]) {
  // The groups are asked at once. An answer without data is skipped below, but a call that rejects
  // fails the whole query.
  const pages = await Promise.all(
    groupIds.map((groupId) =>
      api.GET('/v1/communities/{communityId}/groups/{groupId}/messages', {
        params: { path: { communityId, groupId }, query: { limit: 100, kinds: 'look' } },
      }),
    ),
  );
  const looks = pages.flatMap(({ data }) => data?.messages.flatMap(lookPostsOf) ?? []);
  return looks.toSorted((a, b) => byText(b.at, a.at));
}

export function useLookPosts(communityId: string, enabled: boolean) {
  const { groups, readable } = useReadableGroups(communityId, enabled);
  const ids = readable.map(({ id }) => id);
  // The ids are in the key, so a change in the readable groups fetches anew.
  return useQuery({
    queryKey: typedKey('communities', communityId, 'look-posts', ids.join(',')),
    queryFn: () => fetchLookPosts(communityId, ids),
    enabled: enabled && groups.isSuccess,
    staleTime: 60_000,
  });
}
