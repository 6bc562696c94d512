/*
 * Renders the reels feed as a tab, with a skeleton given to FirstPaint, and starts it at the reel
 * and community named in the route.
 */
import { useLocalSearchParams } from 'expo-router';
import { use } from 'react';

import { FirstPaint } from '@/core/paint/FirstPaint';
import { useWideShell } from '@/kit/layout/windowKind';
import { useHoldAppHue } from '@/shell/communities/shellHue';
import { ReelsSkeleton } from '@/shell/skeletons/ReelsSkeleton';
import { WindowInsets } from '@/shell/tabs/windowInsets';

import { MemberReelsFeed } from './MemberReelsFeed';

function ReelsTabScreenBody() {
  const { reelId, communityId } = useLocalSearchParams<{ reelId?: string; communityId?: string }>();
  const insets = use(WindowInsets);
  useHoldAppHue(true);
  // In a wide window the tab itself keeps the top clear.
  const top = useWideShell() ? 0 : (insets?.top ?? 0);
  // The key joins both route params, so a link to another reel or community mounts the feed anew
  // instead of leaving it at its old start.
  return (
    <MemberReelsFeed
      key={`${communityId} ${reelId}`}
      tab
      top={top}
      startAtReelId={reelId}
      startCommunityId={communityId}
    />
  );
}

export const ReelsTabScreen = () => (
  <FirstPaint name="reels" skeleton={<ReelsSkeleton />}>
    <ReelsTabScreenBody />
  </FirstPaint>
);
