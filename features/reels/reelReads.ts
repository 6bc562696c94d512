/*
 * Gives screens the shared reel queries as hooks. Where an id is needed, it may be missing for a
 * while: an empty string then fills the key and `enabled` holds the request back until an id
 * arrives.
 */
import { useQuery } from '@tanstack/react-query';

import type { ReelSort } from '@/contract/reels';
import { useStrings } from '@/core/locale/useStrings';
import {
  allReelsQuery,
  creatorReelsQuery,
  reelCommentsQuery,
  reelProvidersQuery,
  reelQuery,
  reelsFeedQuery,
} from '@/core/queries/reels';

type Id = string | null | undefined;

export const useCreatorReels = (communityId: Id) =>
  useQuery({ ...creatorReelsQuery(communityId ?? ''), enabled: Boolean(communityId) });

export const useReelProviders = (communityId: Id) =>
  useQuery({ ...reelProvidersQuery(communityId ?? ''), enabled: Boolean(communityId) });

export const useReel = (reelId: Id) => useQuery({ ...reelQuery(reelId ?? ''), enabled: Boolean(reelId) });

/**
 * Nothing holds this one back: the community is optional here, and without one the query still
 * runs.
 */
export const useReelsFeed = (communityId?: Id, sort?: ReelSort) =>
  useQuery(reelsFeedQuery(communityId, sort));

export const useCommunityReelsAll = (communityId: Id, sort?: ReelSort) =>
  useQuery({ ...allReelsQuery(communityId ?? '', sort), enabled: Boolean(communityId) });

/** My own comments are signed "You". */
export function useReelComments(reelId: Id) {
  const { commentYou } = useStrings().shell.reels;
  return useQuery({
    ...reelCommentsQuery(reelId ?? ''),
    enabled: Boolean(reelId),
    // The name is swapped on the way out of the cache, so the stored comments keep their real
    // author and other readers are not affected.
    select: (comments) => comments.map((each) => (each.mine ? { ...each, author: commentYou } : each)),
  });
}
