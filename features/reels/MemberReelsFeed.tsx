import { useInfiniteQuery, useQueryClient } from '@tanstack/react-query';
import { useIsFocused, useRouter } from 'expo-router';
import { type ReactNode, useEffect, useImperativeHandle, useRef, useState } from 'react';
import { FlatList, StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import type { Reel } from '@/contract/reels';
import { ApiError } from '@/core/api/ApiError';
import { useMyCommunities } from '@/core/communities/useMyCommunities';
import { firstName } from '@/core/format/firstName';
import { useStrings } from '@/core/locale/useStrings';
import { patchReel, reelPagesQuery, reelQuery } from '@/core/queries/reels';
import { ReportSheet } from '@/features/moderation/ReportSheet';
import { TopButton } from '@/kit/buttons/TopButton';
import { showToast } from '@/kit/dialogs/showToast';
import { useWideShell } from '@/kit/layout/windowKind';
import { prefersReducedMotion } from '@/kit/motion/reducedMotion';
import { Grad } from '@/kit/pictures/Grad';
import { ReadFailed } from '@/kit/states/ReadFailed';
import { loadNextPage } from '@/kit/states/NextPageFoot';
import { ModeOverride } from '@/kit/theme/themeScopes';
import { barTop } from '@/kit/top/TabTop';
import { ScreenTitle } from '@/kit/top/ScreenTitle';
import { claimPlayback, releasePlayback } from '@/media/assets/playback';
import { InCommunityColour } from '@/shell/communities/InCommunityColour';
import { goBack } from '@/shell/goBack';
import { ReelsSkeleton } from '@/shell/skeletons/ReelsSkeleton';
import { PostsReelsSwitch } from '@/shell/tabPage/PostsReelsSwitch';
import { useTabTop } from '@/shell/tabPage/useTabTop';

import { pageAt } from './playerWindow';
import { ReelChips } from './ReelChips';
import { ReelComments } from './ReelComments';
import { ReelGone } from './ReelGone';
import { ReelNav } from './ReelNav';
import { ReelPage } from './ReelPage';
import { useReel } from './reelReads';
import { ReelsEmpty } from './ReelsEmpty';
import { ReelsEnd } from './ReelsEnd';
import { ReelsHint } from './ReelsHint';
import { useReelActs } from './useReelActs';
import { useReelPlayers } from './useReelPlayers';
import { useReelsHint } from './useReelsHint';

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

interface ReelPagerProps {
  tab: boolean;
  top: number;
  reels: readonly Reel[];
  /** No further reel follows. */
  isWhole: boolean;
  community: string | null;
  onNearEnd: () => void;
  chips: ReactNode;
}

const END = 'end';

function ReelPager({ tab, top, reels, isWhole, community, onNearEnd, chips }: ReelPagerProps) {
  const router = useRouter();
  const client = useQueryClient();
  const { reels: words, shell, common } = useStrings();
  const { bottom } = useSafeAreaInsets();
  const isWide = useWideShell();
  const isFocused = useIsFocused();
  const acts = useReelActs();
  const list = useRef<FlatList<Reel | typeof END>>(null);
  const tabTop = useTabTop<{ scrollToTop: () => void }>();
  const [height, setHeight] = useState(0);
  const [index, setIndex] = useState(0);
  const [muted, setMuted] = useState(true);
  const [pausedId, setPausedId] = useState<string | null>(null);
  const [talkId, setTalkId] = useState<string | null>(null);
  const [reportedId, setReportedId] = useState<string | null>(null);
  const hint = useReelsHint();
  useEffect(() => void hint.load(), [hint]);
  // Nothing is drawn over the film until it is known whether the hint comes.
  const hushed = hint.seen !== true;

  const current = reels[index];
  const currentId = current?.id ?? null;
  const activeId = isFocused && currentId !== pausedId ? currentId : null;
  const { films, reopen } = useReelPlayers(
    reels.map(({ id, playback }) => ({ id, url: playback.url })),
    index,
    activeId,
    muted,
  );
  // Only one thing is heard at a time.
  useEffect(() => {
    if (!activeId || muted) return undefined;
    claimPlayback(activeId, () => setPausedId(activeId));
    return () => releasePlayback(activeId);
  }, [activeId, muted]);

  const goTo = (page: number) =>
    list.current?.scrollToOffset({ offset: page * height, animated: !prefersReducedMotion() });
  useImperativeHandle(tabTop, () => ({ scrollToTop: () => goTo(0) }));
  const pages = isWhole ? [...reels, END as typeof END] : reels;
  const talk = reels.find(({ id }) => id === talkId);

  /** The film's address may have run out: a fresh one comes with the reel. */
  async function retry({ id }: Reel) {
    const fresh = await client.fetchQuery({ ...reelQuery(id), staleTime: 0 }).catch(() => null);
    if (fresh) patchReel(client, id, () => fresh);
    reopen(id);
  }

  return (
    <View
      style={styles.page}
      onLayout={({ nativeEvent }) => setHeight(Math.round(nativeEvent.layout.height))}
    >
      <View style={[styles.column, isWide && styles.narrow]}>
        {height > 0 ? (
          <FlatList
            ref={list}
            data={pages}
            keyExtractor={(item) => (item === END ? END : item.id)}
            getItemLayout={(_data, at) => ({ length: height, offset: at * height, index: at })}
            pagingEnabled
            disableIntervalMomentum
            decelerationRate="fast"
            bounces={false}
            overScrollMode="never"
            showsVerticalScrollIndicator={false}
            initialNumToRender={2}
            windowSize={3}
            scrollEventThrottle={50}
            onScroll={({ nativeEvent }) =>
              setIndex(pageAt(nativeEvent.contentOffset.y, height, pages.length) ?? 0)
            }
            onEndReached={onNearEnd}
            onEndReachedThreshold={2}
            extraData={[films, muted, pausedId, index, hushed, height]}
            renderItem={({ item, index: at }) =>
              item === END ? (
                <ReelsEnd
                  height={height}
                  community={community}
                  cover={reels.at(-1)?.playback.thumbnailUrl}
                  onAgain={() => goTo(0)}
                  onFind={() => router.push('/(app)/discover')}
                />
              ) : (
                <ReelPage
                  {...acts}
                  reel={item}
                  height={height}
                  isActive={at === index}
                  hushed={hushed}
                  film={Math.abs(at - index) <= 1 ? films.get(item.id) : undefined}
                  muted={muted}
                  paused={pausedId === item.id}
                  foot={bottom + 4}
                  onComment={({ id }) => setTalkId(id)}
                  onReport={({ id }) => setReportedId(id)}
                  onMute={() => setMuted(!muted)}
                  onTogglePause={({ id }) => setPausedId(pausedId === id ? null : id)}
                  onRetry={(reel) => void retry(reel)}
                />
              )
            }
          />
        ) : null}
        <View style={styles.shade}>
          <Grad colors={['rgba(0,0,0,0.5)', 'rgba(0,0,0,0)']} angle={180} />
        </View>
        {hushed ? null : (
          <View style={[styles.top, { paddingTop: tab ? barTop(top, 6) : top + 8 }]}>
            {tab ? (
              <View style={styles.title}>
                <View style={styles.words}>
                  <ScreenTitle
                    text={shell.five.reelsTitle}
                    accent={shell.five.reelsAccent}
                    style={{ color: '#FFFFFF' }}
                  />
                </View>
                <PostsReelsSwitch glass />
              </View>
            ) : (
              <View style={styles.title}>
                <TopButton glass kitIcon="back" label={common.back} onPress={() => goBack(router)} />
                <ScreenTitle text={community ?? words.feed.title} size={22} style={{ color: '#FFFFFF' }} />
              </View>
            )}
            {tab ? chips : null}
          </View>
        )}
      </View>
      {isWide && !hushed && !talk && reels.length > 1 ? (
        <ReelNav
          right={24}
          onUp={index > 0 ? () => goTo(index - 1) : undefined}
          onDown={index < pages.length - 1 ? () => goTo(index + 1) : undefined}
        />
      ) : null}
      {hint.seen === false ? <ReelsHint top={top} onClose={hint.close} /> : null}
      {talk ? <ReelComments key={talk.id} reel={talk} onClose={() => setTalkId(null)} /> : null}
      <ReportSheet
        target={reportedId ? { kind: 'reel', id: reportedId } : null}
        onClose={() => setReportedId(null)}
        onReported={() => {
          setReportedId(null);
          showToast(words.feed.reported);
        }}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1, alignItems: 'center', backgroundColor: '#000000' },
  column: { flex: 1, width: '100%' },
  narrow: { maxWidth: 480 },
  shade: { position: 'absolute', top: 0, left: 0, right: 0, height: 170, pointerEvents: 'none' },
  top: {
    position: 'absolute',
    top: 0,
    left: 0,
    right: 0,
    paddingHorizontal: 16,
    gap: 10,
    pointerEvents: 'box-none',
  },
  title: { flexDirection: 'row', alignItems: 'center', gap: 12, pointerEvents: 'box-none' },
  words: { flex: 1, minWidth: 0, pointerEvents: 'none' },
  failed: { flex: 1, justifyContent: 'center', paddingHorizontal: 16, backgroundColor: '#000000' },
});
