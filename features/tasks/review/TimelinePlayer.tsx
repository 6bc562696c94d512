/*
 * Plays one stored recording, video or audio, with a line that shows how far it has come, where
 * notes point and which moment is picked. TimelinePlayer waits behind a spinner for the asset's
 * url; Loaded then opens a player on it and turns the player's events into state, from which the
 * picture is drawn. Taps and slider steps go the other way, as seeks, and the player's events
 * bring the new position back. The player counts in seconds and this code in milliseconds, so
 * values are converted where they cross. With a caption the line sits in a card under the frame,
 * without one it lies over the frame's foot.
 */
import {
  type ReactNode,
  type Ref,
  useEffect,
  useEffectEvent,
  useId,
  useImperativeHandle,
  useRef,
  useState,
} from 'react';
import { ActivityIndicator, type GestureResponderEvent, StyleSheet, View } from 'react-native';

import { useStrings } from '@/core/locale/useStrings';
import { openPlayer } from '@/device/sound/player/openPlayer';
import type { Player } from '@/device/sound/player/Player';
import { PlayerView } from '@/device/sound/player/PlayerView';
import { Card } from '@/kit/cards/Card';
import { sliderSteps } from '@/kit/choices/sliderSteps';
import { shareOf } from '@/kit/figures/shareOf';
import { KitIcon } from '@/kit/icons/KitIcon';
import { Grad } from '@/kit/pictures/Grad';
import { Press } from '@/kit/press/Press';
import { Text } from '@/kit/text/Text';
import { typeStyle } from '@/kit/text/typeScale';
import { useTheme } from '@/kit/theme/useTheme';
import { claimPlayback, releasePlayback } from '@/media/assets/playback';
import { useReadyAsset } from '@/media/assets/useReadyAsset';

import { timelineClock } from './noteParts';

/**
 * How far one slider step moves: a step of 1 at 12000 lands on 17000, unless the end comes first.
 */
const STEP_MS = 5000;

export interface TimelineHandle {
  /** In milliseconds. */
  seek: (ms: number) => void;
}

interface TimelinePlayerProps {
  assetId: string;
  medium: 'video' | 'audio';
  /** The moments that notes speak of. */
  dots: readonly number[];
  /** For recordings that do not tell their own length. */
  durationHintMs?: number | null;
  /** The moment that the next note will speak of. */
  picked?: number | null;
  onTime?: (ms: number) => void;
  /** Without it no moment can be picked. */
  onPick?: (ms: number) => void;
  /** Draws it as a card with this under it. */
  card?: string;
  ref?: Ref<TimelineHandle>;
}

/** A recording with its notes along the line. All times are milliseconds. */
export function TimelinePlayer(props: TimelinePlayerProps) {
  const { url } = useReadyAsset(props.assetId);
  // The key is the asset and not the url: another recording starts with fresh state, while a new
  // url for the same one keeps the state and just runs the opening effect again.
  if (url) return <Loaded key={props.assetId} {...props} url={url} />;
  const { medium, card } = props;
  const frame = (
    <Frame isAudio={medium === 'audio'} inCard={card !== undefined}>
      <ActivityIndicator color="#FFFFFF" />
    </Frame>
  );
  return card === undefined ? frame : <CardShell caption={card}>{frame}</CardShell>;
}

interface FrameProps {
  isAudio: boolean;
  inCard: boolean;
  children: ReactNode;
}

/**
 * Audio has no picture, so the theme's gradient fills the frame. It comes before the children so
 * that they are painted over it.
 */
function Frame({ isAudio, inCard, children }: FrameProps) {
  const { c } = useTheme();
  return (
    <View style={[styles.frame, inCard && styles.inCard]}>
      {isAudio ? <Grad colors={c.gradient} radius={0} /> : null}
      {children}
    </View>
  );
}

interface CardShellProps {
  caption: string;
  times?: string;
  /** The timeline; until it is there, its place. */
  line?: ReactNode;
  children: ReactNode;
}

/**
 * While the recording loads, neither times nor line is given. An empty track of the same height of
 * 6 then holds the place, so the card does not jump when the timeline arrives.
 */
function CardShell({ caption, times, line, children }: CardShellProps) {
  const { c } = useTheme();
  const look = [typeStyle('meta'), { color: c.meta }];
  return (
    <Card kind="list" style={styles.shell}>
      {children}
      <View style={styles.under}>
        {line ?? <View style={[styles.track, { backgroundColor: c.track }]} />}
        <View style={styles.captions}>
          <Text style={[look, styles.digits]}>{times}</Text>
          <Text numberOfLines={1} style={[look, styles.caption]}>
            {caption}
          </Text>
        </View>
      </View>
    </Card>
  );
}

function Loaded({
  url,
  medium,
  dots,
  durationHintMs,
  picked,
  onTime,
  onPick,
  card,
  ref,
}: TimelinePlayerProps & { url: string }) {
  const { c } = useTheme();
  const id = useId();
  const { chatMedia, tasks } = useStrings();
  const [player, setPlayer] = useState<Player | null>(null);
  const [isPlaying, setPlaying] = useState(false);
  const [hasFailed, setFailed] = useState(false);
  const [at, setAt] = useState(0);
  // The hint stands in until the player tells a length above zero. 0 means that the length is
  // unknown, and then taps and steps on the line do nothing.
  const [length, setLength] = useState(durationHintMs ?? 0);
  // A ref is enough, because the width is read when a tap ends and needs no new render. Starting
  // at 1 keeps pick from dividing by zero before the first layout.
  const line = useRef({ width: 1 });
  // As an effect event this sees the newest onTime without being a dependency, so a parent that
  // passes a new function at each render does not make the effect close and reopen the player.
  const tell = useEffectEvent((ms: number) => {
    setAt(ms);
    onTime?.(ms);
  });
  // The callback uses opened, so events must come after openPlayer has returned.
  useEffect(() => {
    const opened = openPlayer(url, (event) => {
      if (event.type === 'ready') {
        // A recording that tells no usable length keeps the hint; a told 83.5 becomes 83500.
        if (event.length > 0) setLength(event.length * 1000);
        // The player enters state once it is ready. Until then no play button is drawn, and seeks
        // do nothing.
        setPlayer(opened);
      } else if (event.type === 'playing') {
        // The claim follows the player's own event and not the press on the button, so it is made
        // when sound really starts. The pause function goes with it.
        if (event.isPlaying) claimPlayback(id, opened.pause);
        setPlaying(event.isPlaying);
      } else if (event.type === 'failure') setFailed(true);
      else if (event.type === 'time' || event.type === 'seek') tell(event.at * 1000);
    });
    // Runs on unmount and before another url is opened. The claim is given up first, since its
    // pause function belongs to the player that is closed next.
    return () => {
      releasePlayback(id);
      opened.close();
    };
  }, [id, url]);
  // The handle is rebuilt when the player becomes ready. A seek that comes earlier is dropped, not
  // kept for later.
  useImperativeHandle(ref, () => ({ seek: (ms) => player?.seek(ms / 1000) }), [player]);

  function toggle() {
    if (isPlaying) return player?.pause();
    // A press at the end starts over. The last told time need not hit the length exactly, so with
    // 60000 the end begins at 59750.
    if (length > 0 && at >= length - 250) player?.seek(0);
    return player?.play();
  }
  // Does not set the position itself: the line moves once the player answers with its event. The
  // picked moment is told to the parent at once.
  function wind(moment: number) {
    player?.seek(moment / 1000);
    onPick?.(moment);
  }
  const pick = ({ nativeEvent }: GestureResponderEvent) =>
    wind(shareOf(nativeEvent.locationX / line.current.width) * length);
  function step(by: number) {
    if (length === 0) return;
    // Stays within the recording: a step of -1 at 2000 gives 0 and not -3000.
    const moment = Math.min(length, Math.max(0, at + by * STEP_MS));
    // The next key may come before the player has told.
    setAt(moment);
    wind(moment);
  }
  // A moment's place as a percentage, 25% for 15000 of 60000. The floor of 1 avoids a division by
  // zero while the length is unknown.
  const left = (moment: number) => `${100 * shareOf(moment / Math.max(1, length))}%` as const;
  const inCard = card !== undefined;
  // In the card the line is 6 high, so a hitSlop of 11 above and below brings its touch height to
  // the 28 that styles.reach has over the picture.
  const timeline = (
    <View
      {...sliderSteps(step)}
      accessible
      aria-label={tasks.timeline}
      aria-valuemin={0}
      aria-valuemax={Math.round(length / 1000)}
      aria-valuenow={Math.round(at / 1000)}
      aria-valuetext={timelineClock(at)}
      style={inCard ? styles.cardReach : styles.reach}
      hitSlop={inCard ? 11 : undefined}
      onLayout={({ nativeEvent }) => (line.current.width = nativeEvent.layout.width)}
      onStartShouldSetResponder={() => length > 0}
      onResponderRelease={pick}
    >
      <View pointerEvents="none" style={[styles.track, inCard && { backgroundColor: c.track }]}>
        <View style={[styles.played, inCard && { backgroundColor: c.primary }, { width: left(at) }]} />
      </View>
      {dots.map((dot, place) => (
        <View key={place} pointerEvents="none" style={[styles.dot, { left: left(dot) }]} />
      ))}
      {typeof picked === 'number' ? (
        <View
          pointerEvents="none"
          style={[styles.picked, inCard && { backgroundColor: c.ink }, { left: left(picked) }]}
        />
      ) : null}
    </View>
  );
  // Order matters here: the press covers the whole frame, so the foot must come after it for taps
  // to reach the timeline. After a failure the message replaces both spinner and play button.
  const frame = (
    <Frame isAudio={medium === 'audio'} inCard={inCard}>
      {player && medium === 'video' ? <PlayerView player={player} /> : null}
      {!player && !hasFailed ? <ActivityIndicator color="#FFFFFF" /> : null}
      {hasFailed ? <Text style={[typeStyle('body'), styles.white]}>{tasks.playFailed}</Text> : null}
      {player && !hasFailed ? (
        <Press
          role="button"
          aria-label={
            isPlaying ? tasks.speak.pause : medium === 'audio' ? tasks.speak.listen : chatMedia.playVideo
          }
          onPress={toggle}
          style={[StyleSheet.absoluteFill, styles.middle, !isPlaying && styles.shade]}
        >
          {isPlaying ? null : (
            <View style={styles.disc}>
              <KitIcon name="playfill" size={26} color="#111827" />
            </View>
          )}
        </Press>
      ) : null}
      {inCard ? null : (
        <View style={styles.foot}>
          <Text style={[typeStyle('chip'), styles.white, styles.digits]}>{timelineClock(at)}</Text>
          {timeline}
          {length > 0 ? (
            <Text style={[typeStyle('chip'), styles.white, styles.digits]}>{timelineClock(length)}</Text>
          ) : null}
        </View>
      )}
    </Frame>
  );
  if (!inCard) return frame;
  return (
    <CardShell caption={card} times={`${timelineClock(at)} / ${timelineClock(length)}`} line={timeline}>
      {frame}
    </CardShell>
  );
}

/**
 * The marks have a negative margin of half their width, -6 for 12 and -1.5 for 3, so that their
 * middle and not their left edge stands on the moment.
 */
const styles = StyleSheet.create({
  frame: {
    height: 200,
    borderRadius: 18,
    overflow: 'hidden',
    backgroundColor: '#000000',
    alignItems: 'center',
    justifyContent: 'center',
  },
  inCard: { height: 210, borderRadius: 0 },
  shell: { padding: 0, overflow: 'hidden' },
  under: { padding: 14, gap: 12 },
  captions: { flexDirection: 'row', gap: 12 },
  caption: { flex: 1, minWidth: 0, textAlign: 'right' },
  middle: { alignItems: 'center', justifyContent: 'center' },
  shade: { backgroundColor: 'rgba(0,0,0,0.12)' },
  disc: {
    width: 56,
    height: 56,
    borderRadius: 28,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: 'rgba(255,255,255,0.92)',
  },
  foot: {
    position: 'absolute',
    left: 14,
    right: 14,
    bottom: 8,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 10,
  },
  white: { color: '#FFFFFF' },
  digits: { fontVariant: ['tabular-nums'] },
  reach: { flex: 1, height: 28, justifyContent: 'center', cursor: 'pointer' },
  cardReach: { height: 6, justifyContent: 'center', cursor: 'pointer' },
  track: { height: 6, borderRadius: 3, backgroundColor: 'rgba(255,255,255,0.3)' },
  played: { height: 6, borderRadius: 3, backgroundColor: '#FFFFFF' },
  dot: {
    position: 'absolute',
    width: 12,
    height: 12,
    marginLeft: -6,
    borderRadius: 6,
    borderWidth: 2,
    borderColor: '#FFFFFF',
    backgroundColor: '#F59E0B',
  },
  picked: {
    position: 'absolute',
    width: 3,
    height: 20,
    marginLeft: -1.5,
    borderRadius: 2,
    backgroundColor: '#FFFFFF',
  },
});
