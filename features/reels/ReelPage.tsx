/*
 * Stacks one page of the feed: the film at the back, a press surface over all of it that pauses
 * and plays, the film's loading or failed state, and on top the caption, the rail and the progress
 * strip. The order counts, since what is drawn later gets a touch first. Nearly all state comes
 * from the parent or from the store inside the film, and presses go back up through callbacks that
 * carry the reel.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useStore } from 'zustand';

import type { Reel } from '@/contract/reels';
import { useStrings } from '@/core/locale/useStrings';
import { setInert } from '@/device/window/setInert';
import { Button } from '@/kit/buttons/Button';
import { KitIcon } from '@/kit/icons/KitIcon';
import { Grad } from '@/kit/pictures/Grad';
import { Press } from '@/kit/press/Press';
import { Text } from '@/kit/text/Text';
import { typeStyle } from '@/kit/text/typeScale';

import { ReelPlayer } from './ReelPlayer';
import { ReelProgress } from './ReelProgress';
import { ReelRail, type ReelRailProps } from './ReelRail';
import { ReelRing } from './states/ReelRing';
import type { ReelFilm } from './useReelPlayers';

interface ReelPageProps extends Omit<ReelRailProps, 'style'> {
  onCta: (reel: Reel) => void;
  /** Given for a reel of a community that I am not in. */
  onJoin?: (reel: Reel) => void;
  onTogglePause: (reel: Reel) => void;
  onRetry: (reel: Reel) => void;
  /** Its buttons stand beside it. */
  railOut: boolean;
  /**
   * Has to be the height by which the pager multiplies its page numbers, or scrolling stops
   * between two reels.
   */
  height: number;
  isActive: boolean;
  /** Something lies over it: only the film is drawn. */
  hushed: boolean;
  /**
   * Without it the page shows its poster, with neither a film state nor a progress strip.
   */
  film?: ReelFilm;
  paused: boolean;
  /** The room that it keeps clear below. */
  foot: number;
}

/** One reel, as high as the window. */
export function ReelPage(props: ReelPageProps) {
  // Neighbours stay mounted, so each page but the active one is set inert. A paused film shows the
  // play icon in place of the ring or the failure notice. The label of the press surface takes the
  // first line of the caption: "Bread\nDay two" adds ": Bread" to the word for play or pause, and
  // without a caption the word stands alone.
  const { reel, height, isActive, hushed, film, paused, foot } = props;
  const words = useStrings().reels.feed;
  return (
    <View ref={(view) => void setInert(view, !isActive)} style={{ height }}>
      <ReelPlayer reel={reel} film={film} />
      <Press
        feel="none"
        role="button"
        aria-label={[paused ? words.play : words.pause, reel.caption?.split('\n', 1)[0]]
          .filter(Boolean)
          .join(': ')}
        disabled={!reel.playback.url}
        onPress={() => props.onTogglePause(reel)}
        style={styles.over}
      >
        {paused ? <KitIcon name="playfill" size={64} color="rgba(255,255,255,0.85)" /> : null}
      </Press>
      {film && isActive && !paused ? <FilmState film={film} onRetry={() => props.onRetry(reel)} /> : null}
      {hushed ? null : (
        <>
          <View style={styles.shade}>
            <Grad colors={['rgba(0,0,0,0)', 'rgba(0,0,0,0.72)']} angle={180} />
          </View>
          <View style={[styles.foot, { bottom: foot }]}>
            <View style={styles.row}>
              <About {...props} />
              {props.railOut ? null : <ReelRail {...props} />}
            </View>
            {film && isActive ? <ReelProgress film={film} /> : <View style={styles.noStrip} />}
          </View>
        </>
      )}
    </View>
  );
}

/**
 * Subscribes to the status alone, so the running position in the same store does not draw it
 * again. Any status other than ready and loading counts as failed.
 */
function FilmState({ film, onRetry }: { film: ReelFilm; onRetry: () => void }) {
  const { reels, common } = useStrings();
  const status = useStore(film.state, (state) => state.status);
  if (status === 'ready') return null;
  // While loading, the layer lets touches through and a tap still pauses the film. Once failed it
  // takes them itself, so a tap beside the retry button does not pause.
  return (
    <View style={[styles.over, status === 'loading' && styles.untouched]}>
      {status === 'loading' ? (
        <ReelRing />
      ) : (
        <View role="alert" aria-live="assertive" style={styles.failed}>
          <Text style={styles.white}>{reels.player.failed}</Text>
          <Button small variant="secondary" title={common.retry} onPress={onRetry} />
        </View>
      )}
    </View>
  );
}

/**
 * At most one button is drawn: joining goes before the reel's own call to action, which shows only
 * when no onJoin is given.
 */
function About({ reel, onCta, onJoin }: ReelPageProps) {
  const words = useStrings().reels.feed;
  // A tap on the caption switches between two lines and the whole text.
  const [isOpen, setOpen] = useState(false);
  const { caption, community, cta, paidPartnership } = reel;
  return (
    <View style={styles.about}>
      <Text numberOfLines={1} style={[typeStyle('row'), styles.white]}>
        {community.name}
      </Text>
      {paidPartnership ? (
        <Text weight="semibold" style={[typeStyle('metaTight'), styles.white]}>
          {words.paid}
        </Text>
      ) : null}
      {caption ? (
        <Text
          numberOfLines={isOpen ? undefined : 2}
          onPress={() => setOpen(!isOpen)}
          style={[typeStyle('meta'), styles.white]}
        >
          {caption}
        </Text>
      ) : null}
      {onJoin ? (
        <View style={styles.cta}>
          <Button small title={words.join(community.name)} onPress={() => onJoin(reel)} />
        </View>
      ) : cta ? (
        <View style={styles.cta}>
          <Button small title={cta.label} onPress={() => onCta(reel)} />
        </View>
      ) : null}
    </View>
  );
}

/**
 * The box-none layers leave the gaps between texts and buttons to the press surface below. The 24
 * of noStrip equals the height of the progress strip, so the caption does not jump when a page
 * becomes active.
 */
const styles = StyleSheet.create({
  over: { ...StyleSheet.absoluteFill, alignItems: 'center', justifyContent: 'center' },
  untouched: { pointerEvents: 'none' },
  white: { color: '#FFFFFF' },
  failed: {
    alignItems: 'center',
    gap: 12,
    padding: 20,
    borderRadius: 16,
    backgroundColor: 'rgba(0,0,0,0.6)',
  },
  shade: { position: 'absolute', left: 0, right: 0, bottom: 0, height: 320, pointerEvents: 'none' },
  foot: { position: 'absolute', left: 16, right: 12, pointerEvents: 'box-none' },
  row: { flexDirection: 'row', alignItems: 'flex-end', gap: 16, pointerEvents: 'box-none' },
  about: { flex: 1, minWidth: 0, gap: 4, pointerEvents: 'box-none' },
  cta: { alignSelf: 'flex-start', maxWidth: '100%', marginTop: 8 },
  noStrip: { height: 24 },
});
