/*
 * Shows reels in a pager, either of all communities or of one picked by a chip, and can begin with
 * the reel of a link. A feed page cached in advance may fill the first view while the full feed is
 * fetched. From the query results it works out whether the list is too old to play, removes
 * repeats and puts the linked reel first. Then it picks one view: reel gone, waiting or failed,
 * empty, or the pager. `openedAt` ties this together: list ages are measured against it, and as
 * the pager's key it restarts the pager.
 */
import { useInfiniteQuery, useQueryClient } from '@tanstack/react-query';
import { useRouter } from 'expo-router';
import { type ReactNode, useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';

import type { ReelsFeedPage } from '@/contract/reels';
import { ApiError } from '@/core/api/ApiError';
import { useMyCommunities } from '@/core/communities/useMyCommunities';
import { firstName } from '@/core/format/firstName';
import { useStrings } from '@/core/locale/useStrings';
import { reelPagesQuery, reelsFeedQuery } from '@/core/queries/reels';
import { TopButton } from '@/kit/buttons/TopButton';
import { useOneColumn } from '@/kit/layout/windowKind';
import { MembersOnly } from '@/kit/states/MembersOnly';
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
/** The addresses of films run out. */
const FILMS_OPEN_MS = 300_000;

const isGone = (error: unknown) => error instanceof ApiError && error.status === 404;

/** Reels of my communities, one at a time. */
export function MemberReelsFeed({ tab, top, startAtReelId, startCommunityId }: MemberReelsFeedProps) {
  const router = useRouter();
  const { reels: words } = useStrings();
  const client = useQueryClient();
  // The moment the current choice of reels was opened, not the time of the render. It moves on
  // when a chip is pressed.
  const [openedAt, setOpenedAt] = useState(Date.now);
  const [muted, setMuted] = useState(true);
  const { all, query: myList } = useMyCommunities();
  const [asked, setChip] = useState(startCommunityId);
  // A link may lead to a reel of a community that is not mine: in the tab all reels follow it then.
  const chip = tab && myList.data && !all.some(({ id }) => id === asked) ? undefined : asked;
  // The reel of the link comes first, until other reels are asked for.
  const [startId, setStartId] = useState(startAtReelId);
  const start = useReel(startId);
  const ahead = client.getQueryState<ReelsFeedPage>(reelsFeedQuery(chip).queryKey);
  // A page read 4 minutes before opening (240,000 ms) is used, one read 6 minutes before (360,000
  // ms) isn't.
  const hasAhead = ahead?.data && openedAt - ahead.dataUpdatedAt < FILMS_OPEN_MS;
  // The page cached ahead becomes the first page of the feed. Its own read time goes along, or
  // react-query would take it for just fetched.
  const feed = useInfiniteQuery({
    ...reelPagesQuery(chip),
    ...(hasAhead && {
      initialData: { pages: [ahead.data!], pageParams: [null] },
      initialDataUpdatedAt: ahead.dataUpdatedAt,
    }),
  });

  const community = all.find(({ id }) => id === chip);
  // The films of an old list may no longer open: it is drawn only when no other comes.
  const hasAnswered = Math.max(feed.dataUpdatedAt, feed.errorUpdatedAt) > openedAt;
  // A failure after `openedAt` counts as an answer too, which is what lets an old list show after
  // all.
  const isAwaited = feed.isFetching && !hasAnswered;
  // A list read at 11:50 and opened at 12:00 is hidden while the fetch runs. If the fetch fails,
  // `isAwaited` turns false and the old list is drawn.
  const isOld = isAwaited && openedAt - feed.dataUpdatedAt >= FILMS_OPEN_MS;
  const data = isOld ? undefined : feed.data;
  // A reel that came out meanwhile moves the others down: the next page repeats one.
  const read = data?.pages.flatMap((page) => page.reels) ?? [];
  // A repeated id keeps its first place in the map but takes the later copy: [a, b, b2, c], where
  // b2 is b read again, gives [a, b2, c].
  const listed = [...new Map(read.map((reel) => [reel.id, reel])).values()];
  // While its own read has no data, the linked reel can also come from the list.
  const first = startId ? (start.data ?? listed.find(({ id }) => id === startId)) : undefined;
  // The linked reel is taken out of its usual place so that it doesn't come twice: x before [a, x,
  // b] gives [x, a, b].
  const reels = first ? [first, ...listed.filter(({ id }) => id !== first.id)] : listed;
  // No film stands above the bar then.
  const isEmpty = Boolean(data) && !reels.length;
  // The bar's state lives outside this component, so a feed opened as a page leaves it alone.
  useEffect(() => {
    if (tab) useReelsPlainBar.getState().set(isEmpty);
  }, [tab, isEmpty]);
  const chips = {
    chips: [{ label: words.feed.all }, ...all.map(({ id, name }) => ({ id, label: name }))],
    chip,
    /** Also the chip that is on begins anew, with its first reel. */
    onChip(id?: string) {
      setStartId(undefined);
      setChip(id);
      // A new time changes the pager's key, which mounts it afresh.
      setOpenedAt(Date.now());
      // Another chip switches to another query. For the same chip the query stays as it is, so a
      // new read has to be asked for.
      if (id === chip) void feed.refetch();
    },
  };

  // Comes before the other views, as the feed may well have reels while the linked one is gone.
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
  const onBack = tab ? undefined : () => goBack(router, REELS);
  // The query whose state the waiting view shows. As long as the linked reel isn't there, that is
  // its own read, even if the feed is filled: otherwise another reel would show first and then be
  // pushed aside.
  const waits = startId && !first ? start : feed;
  if (waits === start || !reels.length) {
    if (waits === feed && data) {
      // The empty array drops communities without a creator name.
      const creators = (community ? [community] : all).flatMap(({ creatorName }) => creatorName || []);
      return <ReelsEmpty top={top} creators={creators} onBack={onBack} {...chips} />;
    }
    // Without an error the child is null and `Waiting` draws the skeleton. A 403 is told apart
    // only when a community is chosen, since `MembersOnly` needs its id.
    return (
      <Waiting top={top} onBack={onBack}>
        {waits.error instanceof ApiError && waits.error.status === 403 && chip ? (
          <MembersOnly state="members-only" communityId={chip} />
        ) : waits.error ? (
          <ReadFailed error={waits.error} onRetry={waits.refetch} />
        ) : null}
      </Waiting>
    );
  }
  return (
    <ModeOverride value="dark">
      <ReelPager
        key={openedAt}
        tab={tab}
        top={top}
        reels={reels}
        isSettled={!isAwaited}
        isWhole={Boolean(data) && !feed.hasNextPage}
        more={
          data
            ? {
                isComing: feed.isFetchingNextPage,
                error: feed.isFetchNextPageError ? feed.error : null,
                // A failed next page repeats just that page; without data to draw, the retry below
                // reads the feed again.
                onRetry: () => void feed.fetchNextPage(),
              }
            : { isComing: feed.isFetching, error: feed.error, onRetry: () => void feed.refetch() }
        }
        community={community?.name ?? null}
        muted={muted}
        onMute={() => setMuted(!muted)}
        onNearEnd={() => loadNextPage(feed)}
        chips={all.length > 0 ? <ReelChips glass {...chips} /> : null}
      />
    </ModeOverride>
  );
}

/** Before the first reel is there, or in its place after a failure. */
function Waiting({ top, onBack, children }: { top: number; onBack?: () => void; children: ReactNode }) {
  const { common } = useStrings();
  const column = useOneColumn();
  return (
    <ModeOverride value="dark">
      {children ? (
        <View style={[styles.failed, { paddingTop: top }]}>
          <View style={column}>{children}</View>
        </View>
      ) : (
        <ReelsSkeleton />
      )}
      {onBack ? (
        <View style={[styles.back, { top: top + 8 }]}>
          <TopButton glass kitIcon="back" label={common.back} onPress={onBack} />
        </View>
      ) : null}
    </ModeOverride>
  );
}

const styles = StyleSheet.create({
  back: { position: 'absolute', left: 16 },
  failed: { flex: 1, justifyContent: 'center', paddingHorizontal: 16, backgroundColor: '#000000' },
});
