/*
 * Runs the feed as a list of pages of equal height and decides which reel is in sight, which one
 * plays and what lies over it. Scrolling writes the page and its reel into one rest state; from
 * that and the current reels each render works out the index, which drives the players, the sound
 * claim and the loading of further reels. Where reels come in above, the held id finds the new
 * place and an effect scrolls there before the screen is painted. Comments, forwarding and
 * reporting open from state kept here, so one sheet of each serves all pages.
 */
import { useQueryClient } from '@tanstack/react-query';
import { useIsFocused, useRouter } from 'expo-router';
import {
  type ReactNode,
  useEffect,
  useEffectEvent,
  useImperativeHandle,
  useLayoutEffect,
  useRef,
  useState,
} from 'react';
import { FlatList, StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import type { Reel } from '@/contract/reels';
import { WEB_URL } from '@/core/api/webUrl';
import { useMyCommunities } from '@/core/communities/useMyCommunities';
import { useStrings } from '@/core/locale/useStrings';
import { patchReel, reelQuery } from '@/core/queries/reels';
import { ReportSheet } from '@/features/moderation/ReportSheet';
import { TopButton } from '@/kit/buttons/TopButton';
import { showToast } from '@/kit/dialogs/showToast';
import { useWideKind } from '@/kit/layout/windowKind';
import { prefersReducedMotion } from '@/kit/motion/reducedMotion';
import { Grad } from '@/kit/pictures/Grad';
import { ReadFailed } from '@/kit/states/ReadFailed';
import { Text } from '@/kit/text/Text';
import { ModeOverride } from '@/kit/theme/themeScopes';
import { barTop } from '@/kit/top/TabTop';
import { ScreenTitle } from '@/kit/top/ScreenTitle';
import { claimPlayback, releasePlayback } from '@/media/assets/playback';
import { InCommunityColour } from '@/shell/communities/InCommunityColour';
import { goBack } from '@/shell/goBack';
import { PostsReelsSwitch } from '@/shell/tabPage/PostsReelsSwitch';
import { useTabTop } from '@/shell/tabPage/useTabTop';

import { ForwardSheet } from './ForwardSheet';
import { NewReelPlus } from './make/NewReelPlus';
import { pageAt } from './playerWindow';
import { reelShareUrl } from './reelActions';
import { ReelComments } from './ReelComments';
import { ReelNav } from './ReelNav';
import { ReelPage } from './ReelPage';
import { ReelRail } from './ReelRail';
import { ReelRing } from './states/ReelRing';
import { ReelsEnd } from './states/ReelsEnd';
import { ReelsHint } from './states/ReelsHint';
import { useReelActs } from './useReelActs';
import { useReelPlayers } from './useReelPlayers';
import { useReelsHint } from './states/useReelsHint';

interface ReelPagerProps {
  tab: boolean;
  top: number;
  reels: readonly Reel[];
  /** The first answer is here, or none comes: from now on newer reels leave the one in sight where it is. */
  isSettled: boolean;
  /** No further reel follows. */
  isWhole: boolean;
  /** How the reels that follow are doing. */
  more: { isComing: boolean; error: Error | null; onRetry: () => void };
  /**
   * Shown under the title outside the tab and handed to the end page; null leaves the line out.
   */
  community: string | null;
  /** The sound of the whole feed. */
  muted: boolean;
  onMute: () => void;
  /**
   * Called when at most two reels follow the one in sight. Swiping away from there and back calls
   * it again, even if no reel has been added.
   */
  onNearEnd: () => void;
  chips: ReactNode;
}

/** What follows the last reel that is here: the end, or a page that is still to come. */
const END = 'end';
/**
 * Both words double as list keys, so no reel may have one of them as its id.
 */
const MORE = 'more';
type Page = Reel | typeof END | typeof MORE;

/** The page on which the pager rests, and how often it has moved by itself. */
interface Rest {
  /**
   * The place alone decides when no reel is held or the held one has left the list.
   */
  at: number;
  /** Undefined until a reel is held: the first one is in sight then, whichever that is. */
  id?: string | null;
  /**
   * A counter and not a flag, so that each move by the pager itself sets off the scrolling effect
   * anew. Scrolling by hand leaves it as it is.
   */
  moves: number;
}

/**
 * Null stands for a page that is no reel. It must stay apart from undefined, which in the rest
 * state means that nothing has been held yet.
 */
const idOf = (page: Page | undefined) => (typeof page === 'string' ? null : page?.id);

/** The widest that a film gets in a wide window. */
const COLUMN = 480;

/** Reels one below the other, each as high as the window; the one in sight plays. */
export function ReelPager(props: ReelPagerProps) {
  const { tab, top, reels, isSettled, isWhole, more, community, muted, onMute, onNearEnd, chips } = props;
  const router = useRouter();
  const client = useQueryClient();
  const { reels: words, shell, common } = useStrings();
  const { bottom } = useSafeAreaInsets();
  // Tablet and web move the rail beside the film and add the up and down buttons; any other answer
  // gives the narrow layout.
  const kind = useWideKind();
  const isTablet = kind === 'tablet';
  const isWide = isTablet || kind === 'web';
  const isFocused = useIsFocused();
  const acts = useReelActs();
  const list = useRef<FlatList<Page>>(null);
  const tabTop = useTabTop<{ scrollToTop: () => void }>();
  // Zero until the first layout. The list waits for it, because every offset is a multiple of this
  // height.
  const [height, setHeight] = useState(0);
  const [rest, setRest] = useState<Rest>({ at: 0, moves: 0 });
  // One id for the whole feed: a paused reel is still paused when it is swiped away and back,
  // until another one is paused in its place.
  const [pausedId, setPausedId] = useState<string | null>(null);
  // The id is kept and not the reel, so the comments get the reel as the list has it now, and
  // close if it drops out of the list.
  const [talkId, setTalkId] = useState<string | null>(null);
  const [reportedId, setReportedId] = useState<string | null>(null);
  // Here the reel itself is kept, so the sheet still has its link when the list changes meanwhile.
  const [sentOn, setSentOn] = useState<Reel | null>(null);
  const { all: mine, query: myList } = useMyCommunities();
  // True uncovers the controls and false brings up the hint. While it is neither, only the film
  // and the top shade are drawn.
  const hint = useReelsHint();
  useEffect(() => void hint.load(), [hint]);
  // Nothing is drawn over the film until it is known whether the hint comes.
  const hushed = hint.seen !== true;

  // A browser stays with the page that it showed, also when another one has come in above it.
  if (isSettled && rest.id === undefined)
    setRest({ ...rest, id: reels[0]?.id ?? null, moves: rest.moves + 1 });
  // The page after the last reel turns into the next one.
  const isMore = more.error !== null || (more.isComing && rest.at >= reels.length - 1);
  // At most one extra page follows the reels. While more are coming it is added only once the last
  // reel is reached; after an error it is there at once.
  const pages: Page[] = isWhole ? [...reels, END] : isMore ? [...reels, MORE] : [...reels];
  // Reels may come in above the one at rest.
  const found = rest.id ? reels.findIndex(({ id }) => id === rest.id) : -1;
  // On the extra page no reel is held, so the place counts: resting at 3 behind three reels, the
  // index stays 3 when a fourth arrives, and that reel becomes the current one. A list that got
  // shorter leads to its last page. With no pages at all the index is -1 and there is no current
  // reel.
  const index = found >= 0 ? found : Math.min(rest.at, pages.length - 1);
  const current = reels[index];
  const currentId = current?.id ?? null;
  // Null when the screen is out of focus, the reel is paused or an extra page is in sight.
  const activeId = isFocused && currentId !== pausedId ? currentId : null;
  const { films, reopen } = useReelPlayers(
    reels.map(({ id, playback }) => ({ id, url: playback.url })),
    index,
    activeId,
    muted,
  );
  // Only one thing is heard at a time.
  useEffect(() => {
    // A muted film makes no claim. The callback pauses this reel by its id, and the clean-up gives
    // up the same id when another reel takes over, the sound goes off or the pager goes away.
    if (!activeId || muted) return undefined;
    claimPlayback(activeId, () => setPausedId(activeId));
    return () => releasePlayback(activeId);
  }, [activeId, muted]);

  // Only scrolls: page 3 at a height of 800 lies at 2400. The rest state follows through onScroll.
  const goTo = (page: number) =>
    list.current?.scrollToOffset({ offset: page * height, animated: !prefersReducedMotion() });
  useImperativeHandle(tabTop, () => ({ scrollToTop: () => goTo(0) }));
  // Sets state while rendering, which ends after one more pass because the place then matches. If
  // the held reel stood at 2 and two newer ones come in above, it is found at 4, the place becomes
  // 4 and the raised counter makes the list follow.
  if (found >= 0 && found !== rest.at) setRest({ ...rest, at: found, moves: rest.moves + 1 });
  // As an effect event it reads the latest index without making it a dependency; otherwise each
  // swipe would be answered with a jump.
  const follow = useEffectEvent(() =>
    list.current?.scrollToOffset({ offset: index * height, animated: false }),
  );
  // Also when the phone is turned: the reel in sight goes on.
  useLayoutEffect(() => {
    // A layout effect, so the list is put right before the wrong reel can be seen. Zero moves
    // means that the pager has had nothing to correct yet.
    if (rest.moves > 0 && height > 0) follow();
  }, [rest.moves, height]);
  // Not before the first answer: a further page would take its place.
  const nearEndOf = isSettled && index >= reels.length - 3 ? reels.length : 0;
  // The effect below depends on the length and not on a yes or no, so a longer list can ask again.
  // With 10 reels the value is 0 up to index 6 and 10 from index 7; with 20 it is 0 again until
  // index 17. An empty list asks for nothing.
  const loadMore = useEffectEvent(onNearEnd);
  useEffect(() => {
    if (nearEndOf > 0) loadMore();
  }, [nearEndOf]);
  const talk = reels.find(({ id }) => id === talkId);
  // Nobody counts as a guest before the list of own communities is here, or members would briefly
  // see a join button.
  const isGuest = ({ communityId }: Reel) =>
    Boolean(myList.data) && !mine.some(({ id }) => id === communityId);
  // Shared by the rail on the page and the one beside it. onShare has to come after the spread: it
  // opens the forward sheet, while the one from acts is kept for sharing out of the app.
  const rail = {
    ...acts,
    muted,
    onShare: setSentOn,
    onComment: ({ id }: Reel) => setTalkId(id),
    onReport: ({ id }: Reel) => setReportedId(id),
    onMute,
  };

  /** The film's address may have run out: a fresh one comes with the reel. */
  async function retry({ id }: Reel) {
    // The zero staleTime asks the server even if a recent answer is cached. A failed request
    // becomes null, and the film is then reopened with the reel as it was.
    const fresh = await client.fetchQuery({ ...reelQuery(id), staleTime: 0 }).catch(() => null);
    if (fresh) patchReel(client, id, () => fresh);
    reopen(id);
  }

  return (
    <View style={styles.page} onLayout={({ nativeEvent }) => setHeight(nativeEvent.layout.height)}>
      <View style={[styles.column, isWide && styles.narrow]}>
        {height > 0 ? (
          <FlatList
            ref={list}
            data={pages}
            keyExtractor={(item) => (typeof item === 'string' ? item : item.id)}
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
            onScroll={({ nativeEvent }) => {
              const at = pageAt(nativeEvent.contentOffset.y, height, pages.length) ?? 0;
              // Scroll events come many times per page, so state is written only when the page or
              // its reel differs. While nothing is held yet, staying on the same page writes
              // nothing and leaves the choice to the first answer; moving to another page holds
              // that one.
              const id = idOf(pages[at]);
              if (at !== rest.at || (rest.id !== undefined && id !== rest.id)) setRest({ ...rest, at, id });
            }}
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
              ) : item === MORE ? (
                <View style={[styles.more, { height }]}>
                  {more.error && !more.isComing ? (
                    <ReadFailed bare error={more.error} onRetry={more.onRetry} />
                  ) : (
                    <ReelRing />
                  )}
                </View>
              ) : (
                <ReelPage
                  {...rail}
                  reel={item}
                  railOut={isWide}
                  height={height}
                  isActive={at === index}
                  hushed={hushed}
                  film={Math.abs(at - index) <= 1 ? films.get(item.id) : undefined}
                  paused={pausedId === item.id}
                  foot={bottom + 4}
                  onJoin={
                    isGuest(item)
                      ? ({ community: { handle } }) =>
                          router.push({ pathname: '/(app)/discover/[handle]', params: { handle } })
                      : undefined
                  }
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
                {isWide ? null : <NewReelPlus />}
                <PostsReelsSwitch glass />
              </View>
            ) : (
              <View style={styles.title}>
                <TopButton glass kitIcon="back" label={common.back} onPress={() => goBack(router)} />
                <View style={styles.words}>
                  <ScreenTitle text={words.feed.title} size={22} style={{ color: '#FFFFFF' }} />
                  {community ? (
                    <Text variant="m" numberOfLines={1} style={{ color: '#FFFFFF' }}>
                      {community}
                    </Text>
                  ) : null}
                </View>
              </View>
            )}
            {tab && !isTablet ? chips : null}
          </View>
        )}
      </View>
      {tab && isTablet && !hushed ? (
        <View style={[styles.chips, { top: top + 20, maxHeight: height - 40 }]}>{chips}</View>
      ) : null}
      {isWide && !hushed && current ? (
        <ReelRail
          {...rail}
          reel={current}
          onShareOut={acts.onShare}
          style={[styles.beside, { marginLeft: COLUMN / 2 + (isTablet ? 18 : 20) }]}
        />
      ) : null}
      {isWide && !hushed && !talk && reels.length > 1 ? (
        <ReelNav
          right={24}
          onUp={index > 0 ? () => goTo(index - 1) : undefined}
          onDown={index < reels.length - 1 ? () => goTo(index + 1) : undefined}
        />
      ) : null}
      {hint.seen === false ? <ReelsHint top={top} onClose={hint.close} /> : null}
      {talk ? (
        <ModeOverride value={isWide ? 'dark' : null}>
          <InCommunityColour theme={mine.find(({ id }) => id === talk.communityId)?.theme}>
            <ReelComments key={talk.id} reel={talk} onClose={() => setTalkId(null)} />
          </InCommunityColour>
        </ModeOverride>
      ) : null}
      <ForwardSheet
        open={sentOn !== null}
        onClose={() => setSentOn(null)}
        link={sentOn ? reelShareUrl(WEB_URL, sentOn) : ''}
        communityId={sentOn?.communityId}
        onShareOut={() => {
          // This closure still has the reel after the state is cleared, so the sheet can close
          // first and the sharing still gets it.
          setSentOn(null);
          if (sentOn) acts.onShare(sentOn);
        }}
      />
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

/**
 * Both side pieces are placed from the middle of the window. Half of the 480 wide column is 240,
 * so with a margin of 20 the rail starts 260 to the right of the middle; the chips end 258 to the
 * left of it, 18 away from the film.
 */
const styles = StyleSheet.create({
  page: { flex: 1, alignItems: 'center', backgroundColor: '#000000' },
  column: { flex: 1, width: '100%' },
  narrow: { maxWidth: COLUMN },
  beside: { position: 'absolute', left: '50%', bottom: 42 },
  chips: { position: 'absolute', left: 12, right: '50%', marginRight: COLUMN / 2 + 18 },
  more: { alignItems: 'center', justifyContent: 'center', paddingHorizontal: 16 },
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
});
