import type { Reel } from '@/contract/reels';
import { byText } from '@/core/format/byText';
import { useCommunityReelsAll, useCreatorReels } from '@/features/reels/reelReads';

export interface ReelList {
  reels: readonly Reel[];
  pending: boolean;
  /** The community has more than these. */
  more: boolean;
}

const pinnedThenNewest = (a: Reel, b: Reel) =>
  Number(b.pinned) - Number(a.pinned) || byText(b.publishedAt ?? '', a.publishedAt ?? '');

/** The reels on a community's page: the creator's own list, or what members are shown. */
export function useCommunityReelList(communityId: string, creatorView: boolean): ReelList {
  const own = useCreatorReels(creatorView ? communityId : null);
  const feed = useCommunityReelsAll(creatorView ? null : communityId);
  const reels = creatorView
    ? (own.data?.reels ?? []).filter(({ status }) => status === 'published').toSorted(pinnedThenNewest)
    : (feed.data?.reels ?? []).filter((reel) => reel.communityId === communityId);
  const pending = creatorView ? own.isPending : feed.isPending;
  const more = !creatorView && Boolean(feed.data?.more);
  return { reels, pending, more };
}
