import { useInfiniteQuery } from '@tanstack/react-query';
import { useRouter } from 'expo-router';
import { useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { ApiError } from '@/core/api/ApiError';
import { useMyCommunities } from '@/core/communities/useMyCommunities';
import { firstName } from '@/core/format/firstName';
import { useStrings } from '@/core/locale/useStrings';
import { reelPagesQuery } from '@/core/queries/reels';
import { ReadFailed } from '@/kit/states/ReadFailed';
import { loadNextPage } from '@/kit/states/NextPageFoot';
import { ModeOverride } from '@/kit/theme/themeScopes';
import { InCommunityColour } from '@/shell/communities/InCommunityColour';
import { goBack } from '@/shell/goBack';
import { ReelsSkeleton } from '@/shell/skeletons/ReelsSkeleton';
import { useReelsPlainBar } from '@/shell/tabs/useReelsPlainBar';

import { ReelChips } from './ReelChips';
import { ReelGone } from './states/ReelGone';
import { useReel } from './reelReads';
import { ReelsEmpty } from './states/ReelsEmpty';
import { ReelPager } from './ReelPager';

interface MemberReelsFeedProps {
  /** Drawn as the tab, not as a page with a way back. */
  tab: boolean;
  /** The window's own, which films reach. */
  top: number;
  startAtReelId?: string;
  startCommunityId?: string;
}

const REELS = '/(app)/(tabs)/reels';
const isGone = (error: unknown) => error instanceof ApiError && error.status === 404;

/** Reels of my communities, one at a time. */
export function MemberReelsFeed({ tab, top, startAtReelId, startCommunityId }: MemberReelsFeedProps) {
  const router = useRouter();
  const { reels: words } = useStrings();
  const { all } = useMyCommunities();
  const [chip, setChip] = useState(startCommunityId);
  // The reel of the link comes first, until other reels are asked for.
  const [startId, setStartId] = useState(startAtReelId);
  const start = useReel(startId);
  const feed = useInfiniteQuery(reelPagesQuery(chip));

  const community = all.find(({ id }) => id === chip);
  const listed = feed.data?.pages.flatMap((page) => page.reels) ?? [];
  const first = startId ? (start.data ?? listed.find(({ id }) => id === startId)) : undefined;
  const reels = first ? [first, ...listed.filter(({ id }) => id !== first.id)] : listed;
  // No film stands above the bar then.
  const isEmpty = Boolean(feed.data) && !reels.length;
  useEffect(() => {
    if (tab) useReelsPlainBar.getState().set(isEmpty);
  }, [tab, isEmpty]);
  const chips = {
    chips: [{ label: words.feed.all }, ...all.map(({ id, name }) => ({ id, label: name }))],
    chip,
    onChip(id?: string) {
      setStartId(undefined);
      setChip(id);
    },
  };

  if (startId && isGone(start.error)) {
    const creator = community?.creatorName ? firstName(community.creatorName) : null;
    return (
      <ModeOverride value="dark">
        <InCommunityColour theme={community?.theme}>
          <ReelGone
            top={top}
            community={community?.name ?? null}
            creator={creator}
            others={community ? listed.length : 0}
            onCreatorReels={
              community && (() => router.replace(`${REELS}?communityId=${community.id}` as typeof REELS))
            }
            onOpenReels={() => router.replace(REELS)}
            onBack={() => goBack(router, REELS)}
          />
        </InCommunityColour>
      </ModeOverride>
    );
  }
  if (startId && !first) {
    return start.error ? <Failed top={top} error={start.error} onRetry={start.refetch} /> : <ReelsSkeleton />;
  }
  if (!reels.length) {
    if (feed.data) {
      const creators = (community ? [community] : all).flatMap(({ creatorName }) => creatorName || []);
      return <ReelsEmpty top={top} creators={creators} {...chips} />;
    }
    return feed.error ? <Failed top={top} error={feed.error} onRetry={feed.refetch} /> : <ReelsSkeleton />;
  }
  return (
    <ModeOverride value="dark">
      <ReelPager
        key={`${chip} ${startId}`}
        tab={tab}
        top={top}
        reels={reels}
        isWhole={Boolean(feed.data) && !feed.hasNextPage}
        community={community?.name ?? null}
        onNearEnd={() => loadNextPage(feed)}
        chips={all.length > 1 ? <ReelChips glass {...chips} /> : null}
      />
    </ModeOverride>
  );
}

function Failed({ top, error, onRetry }: { top: number; error: Error; onRetry: () => unknown }) {
  return (
    <ModeOverride value="dark">
      <View style={[styles.failed, { paddingTop: top }]}>
        <ReadFailed error={error} onRetry={onRetry} />
      </View>
    </ModeOverride>
  );
}

const styles = StyleSheet.create({
  failed: { flex: 1, justifyContent: 'center', paddingHorizontal: 16, backgroundColor: '#000000' },
});
