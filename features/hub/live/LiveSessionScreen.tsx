/*
 * Shows one live session on a screen that changes with its status: a card while it is planned,
 * film and talk while it is live, and a closing word, perhaps with a replay, once it has ended.
 * LiveSessionScreen reads the session, settles loading, refusal and failure, and hands it to one
 * of three pages. Each page puts its content into SessionFrame, which sets a film above the rest
 * or beside it, as the window allows. The page is chosen anew on each render, so a change of
 * status swaps it at the same address.
 */
import { useQuery } from '@tanstack/react-query';
import type { ReactNode } from 'react';
import { StyleSheet, useWindowDimensions, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import type { LiveSession } from '@/contract/live';
import { ApiError } from '@/core/api/ApiError';
import { useIsPutOut } from '@/core/communities/useMyCommunities';
import { useStrings } from '@/core/locale/useStrings';
import { communityQuery } from '@/core/queries/community';
import { FormScrollView } from '@/device/window/FormScrollView';
import { LiveHost, LiveRoom, LiveSaid, useLiveNews } from '@/features/live/LiveRoom';
import { useLiveSession } from '@/features/live/liveReads';
import { LiveSay } from '@/features/live/LiveTalk';
import { isComing } from '@/features/live/upcomingLive';
import { CourseSebiNote } from '@/features/posts/notices/CourseSebiNote';
import { Note } from '@/kit/cards/Note';
import { ONE_COLUMN_MAX, useLowWindow, useOneColumn, useWideShell } from '@/kit/layout/windowKind';
import { Screen } from '@/kit/page/Screen';
import { EmptyState } from '@/kit/states/EmptyState';
import { MembersOnly } from '@/kit/states/MembersOnly';
import { Text } from '@/kit/text/Text';
import { pageX } from '@/kit/theme/sizes';
import { SubTop } from '@/kit/top/SubTop';
import { useNow } from '@/kit/useNow';
import { useSteadyUrl } from '@/media/assets/useSteadyUrl';
import { Player } from '@/media/show/Player';
import { useKeepTabBar } from '@/shell/tabs/useKeepTabBar';
import { usePaneBack } from '@/shell/usePaneBack';

import { openSection } from '../openSection';
import { PlaceFailed } from '../places/PlaceFailed';
import { PlaceLoading } from '../places/PlaceLoading';
import { LiveFeature } from './LiveFeature';
import { liveWhen } from './liveWords';
import { PinnedProduct } from './PinnedProduct';
import { useLiveDress } from './useLiveDress';

interface SessionPageProps {
  s: LiveSession;
  communityId: string;
  onBack: () => void;
}

interface SessionFrameProps extends SessionPageProps {
  children: ReactNode;
  /** Stays in sight while the page scrolls. */
  film?: ReactNode;
  /**
   * Drawn only together with a film: without one, the frame returns early and leaves this out.
   */
  footer?: ReactNode;
}

/** How wide the film is where what people say stands beside it; null where that stands below. */
function useFilmBeside() {
  const { width, height } = useWindowDimensions();
  const { top, left, right } = useSafeAreaInsets();
  if (!useWideShell()) return null;
  // The tighter of two limits wins: the width left over by the talk column, and the width at which
  // the film still fits the height. A window 534 high with no inset at the top leaves 450 for the
  // film, which caps its width at 800.
  return Math.min(width - left - right - pageX - TALK, (height - top - AROUND_FILM) * FILM);
}

function SessionFrame({ s, communityId, onBack, film, footer, children }: SessionFrameProps) {
  useKeepTabBar(useLowWindow() ? false : 'index');
  const { sub } = useStrings().community.live;
  // The frame does not wait for this read: until it answers, the subtitle is made with an empty
  // name and the dress with no niche.
  const { data: community } = useQuery(communityQuery(communityId));
  const { sebi } = useLiveDress(community?.niche, communityId);
  const { bottom } = useSafeAreaInsets();
  const column = useOneColumn();
  const beside = useFilmBeside();
  // With the talk beside the film, the bar is as wide as margin, film and talk together, so that
  // it lines up with what is below it.
  const top = (
    <SubTop
      title={s.title}
      subtitle={sub(community?.name ?? '')}
      line={false}
      maxWidth={film && beside ? pageX + beside + TALK : ONE_COLUMN_MAX}
      onBack={onBack}
    />
  );
  const body = (
    <>
      {children}
      {sebi ? <CourseSebiNote communityId={communityId} /> : null}
    </>
  );
  // Only here does the screen itself scroll. With a film that is turned off and an inner view
  // scrolls instead, which is why the bottom inset is added by hand there, unless a footer closes
  // the page.
  if (!film)
    return (
      <Screen bar={top} style={styles.body}>
        {body}
      </Screen>
    );
  // One tree for both: the film goes on when a tablet is turned.
  return (
    <Screen wide bar={top} scroll={false} padded={false} style={styles.whole}>
      <View style={[styles.fill, beside ? styles.beside : null]}>
        {film}
        <View style={beside ? styles.talk : styles.fill}>
          <FormScrollView
            style={styles.fill}
            contentContainerStyle={[styles.said, column, { paddingBottom: footer ? 16 : bottom + 28 }]}
            keyboardShouldPersistTaps="handled"
          >
            {body}
          </FormScrollView>
          {footer}
        </View>
      </View>
    </Screen>
  );
}

/**
 * The host and staff get the controls. Others get a note that goes by the clock as well as the
 * session, so it can say that nothing was held while the status is still scheduled.
 */
function LiveUpcomingPage(props: SessionPageProps) {
  const words = useStrings().community.live;
  const now = useNow();
  return (
    <SessionFrame {...props}>
      <LiveFeature s={props.s} communityId={props.communityId} now={now} />
      {props.s.viewer.host || props.s.viewer.staff ? (
        <LiveHost session={props.s} />
      ) : (
        <Note icon="info" text={isComing(props.s, now) ? words.note : words.notHeld} />
      )}
    </SessionFrame>
  );
}

function FilmFrame({ children }: { children: ReactNode }) {
  // A phone on its side keeps room for what people write, and for what can be done here.
  const share = useLowWindow() ? 0.4 : 0.5;
  // Keeps the film to a share of the window's height: at 0.5 a window 900 high gives 450, so the
  // film is at most 800 wide, or ONE_COLUMN_MAX if that is less.
  const widest = Math.min(ONE_COLUMN_MAX, useWindowDimensions().height * share * FILM);
  const beside = useFilmBeside();
  // The hook stands to the left of && so that it runs on every render. Its answer counts only as a
  // yes or no here; its own styles are not taken over.
  const column = useOneColumn() && { width: '100%' as const, maxWidth: widest, alignSelf: 'center' as const };
  // Either way only the width is set, and the height follows from the aspect ratio.
  return <View style={[styles.film, beside ? [styles.large, { width: beside }] : column]}>{children}</View>;
}

function Replay({ url, id }: { url: string; id: string }) {
  // The session is read here once more just for `isStale`, which useSteadyUrl takes along with the
  // address. While that gives no address, the empty frame keeps the film's place.
  const steady = useSteadyUrl(id, url, useLiveSession(id).isStale);
  return <FilmFrame>{steady ? <Player still url={steady} id={id} /> : null}</FilmFrame>;
}

/**
 * A film is handed over even before there is an address to play, with waiting words inside it, so
 * the layout does not change when the picture comes.
 */
function LiveNowPage(props: SessionPageProps) {
  const now = useNow();
  const words = useStrings().reels.session;
  const { playbackUrl, id, pinnedProductId, viewer } = props.s;
  return (
    <SessionFrame
      {...props}
      film={
        <FilmFrame>
          {playbackUrl ? (
            // Its host's microphone would take up their own voice once more.
            <Player goesOn url={playbackUrl} id={id} muted={viewer.host} />
          ) : (
            <Text style={styles.waits}>{words.waits}</Text>
          )}
        </FilmFrame>
      }
      footer={<LiveSay session={props.s} />}
    >
      <LiveFeature s={props.s} communityId={props.communityId} now={now} />
      <LiveHost session={props.s}>
        {pinnedProductId ? (
          <PinnedProduct communityId={props.communityId} productId={pinnedProductId} />
        ) : null}
        <LiveRoom session={props.s} />
      </LiveHost>
    </SessionFrame>
  );
}

function LiveEndedPage(props: SessionPageProps) {
  const {
    hubLive,
    community: { live },
  } = useStrings();
  const { startedAt, endedAt, partOf, playbackUrl, id } = props.s;
  // Held means that both times are known. TypeScript carries this check through the constant, so
  // `endedAt` can go to liveWhen below without another one.
  const wasHeld = startedAt !== null && endedAt !== null;
  // Only a session that was not held can be called elsewhere; one that was held speaks of its end,
  // even as part of something else.
  const isElsewhere = !wasHeld && partOf !== null;
  // That of a class is kept for whoever missed it.
  const replay = wasHeld && partOf === 'class' && playbackUrl;
  // Without a replay the film is falsy, which picks the frame's plain layout. What was said is
  // shown as soon as there was a start, even with no end time.
  return (
    <SessionFrame {...props} film={replay && <Replay url={replay} id={id} />}>
      <EmptyState
        icon="radio"
        title={isElsewhere ? live.notHere : hubLive.endedTitle}
        body={wasHeld ? hubLive.endedOn(liveWhen(endedAt)) : isElsewhere ? live.seeItsPage : live.notHeld}
        action={hubLive.allSessions}
        actionVariant="secondary"
        onAction={() => openSection(props.communityId, 'live')}
      />
      {startedAt ? <LiveSaid session={props.s} /> : null}
    </SessionFrame>
  );
}

/**
 * FILM and TALK have to stand above the styles, which read them while the module loads; the
 * functions further up need them only at render.
 */
const FILM = 16 / 9;
/** What people say, with its edges. */
const TALK = 400;
/** The bar above the film, and the air below. */
const AROUND_FILM = 84;

/**
 * Looked up by status with no fallback, so each status a session can have needs its entry.
 */
const PAGES = { scheduled: LiveUpcomingPage, live: LiveNowPage, ended: LiveEndedPage };

/** One session; the page follows it from its plan to its end. */
export function LiveSessionScreen({ communityId, sessionId }: { communityId: string; sessionId: string }) {
  const onBack = usePaneBack();
  // A session and an error can be there together, when a later read fails after one that worked.
  // The checks below count on that, and their order matters.
  const { data: s, error, refetch } = useLiveSession(sessionId);
  const isPutOut = useIsPutOut(communityId);
  // Stands above the early returns, as a hook must, and is therefore also called while there is no
  // session.
  useLiveNews(s);
  // In the 403 check that follows, a session not yet read leaves `staff` undefined, which is not
  // false, so the refusal is shown. Someone who had read it and is not on the staff goes on with
  // the last data, unless they are put out.
  if (!s && !error) return <PlaceLoading onBack={onBack} />;
  // Whoever held it is off the team by now, or is put out. Others see to its end what they came for.
  if ((isPutOut || s?.viewer.staff !== false) && error instanceof ApiError && error.status === 403)
    return (
      <Screen bar={<SubTop line={false} maxWidth={ONE_COLUMN_MAX} onBack={onBack} />} style={styles.body}>
        <MembersOnly state="members-only" communityId={communityId} />
      </Screen>
    );
  // From here on there is a session to show, and a remaining error no longer hides it; only a 404
  // still changes the page.
  if (!s) return <PlaceFailed error={error} onRetry={refetch} />;
  // Its host may hold it by a link now, or has called it off: nobody waits here for it.
  const isGone = error instanceof ApiError && error.status === 404;
  // After a 404 the session last read may still say live or scheduled, so its status is overruled
  // here.
  const Page = PAGES[isGone ? 'ended' : s.status];
  return <Page s={s} communityId={communityId} onBack={onBack} />;
}

/**
 * A `minHeight` of 0 lets the boxes be smaller than their content, so that the inner view scrolls
 * and the footer stays in sight.
 */
const styles = StyleSheet.create({
  body: { gap: 12, paddingTop: 12 },
  whole: { paddingBottom: 0 },
  fill: { flex: 1, minHeight: 0 },
  beside: { flexDirection: 'row', justifyContent: 'center', paddingLeft: pageX },
  talk: { width: TALK, minHeight: 0 },
  said: { flexGrow: 1, gap: 12, paddingTop: 12, paddingHorizontal: pageX },
  large: { alignSelf: 'flex-start', marginTop: 12, borderRadius: 16, borderCurve: 'continuous' },
  film: { aspectRatio: FILM, overflow: 'hidden', backgroundColor: '#000000', justifyContent: 'center' },
  waits: { textAlign: 'center', color: '#FFFFFF' },
});
