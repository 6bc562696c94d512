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
import { openPlayer } from '@/device/player/openPlayer';
import type { Player } from '@/device/player/Player';
import { PlayerView } from '@/device/player/PlayerView';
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
  ref?: Ref<TimelineHandle>;
}

/** A recording with its notes along the line. All times are milliseconds. */
export function TimelinePlayer(props: TimelinePlayerProps) {
  const { url } = useReadyAsset(props.assetId);
  if (url) return <Loaded key={props.assetId} {...props} url={url} />;
  return (
    <Frame isAudio={props.medium === 'audio'}>
      <ActivityIndicator color="#FFFFFF" />
    </Frame>
  );
}

function Frame({ isAudio, children }: { isAudio: boolean; children: ReactNode }) {
  const { c } = useTheme();
  return (
    <View style={styles.frame}>
      {isAudio ? <Grad colors={c.gradient} radius={0} /> : null}
      {children}
    </View>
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
  ref,
}: TimelinePlayerProps & { url: string }) {
  const id = useId();
  const { chatMedia, tasks } = useStrings();
  const [player, setPlayer] = useState<Player | null>(null);
  const [isPlaying, setPlaying] = useState(false);
  const [hasFailed, setFailed] = useState(false);
  const [at, setAt] = useState(0);
  const [length, setLength] = useState(durationHintMs ?? 0);
  const line = useRef({ width: 1 });
  const tell = useEffectEvent((ms: number) => {
    setAt(ms);
    onTime?.(ms);
  });
  useEffect(() => {
    const opened = openPlayer(url, (event) => {
      if (event.type === 'ready') {
        if (event.length > 0) setLength(event.length * 1000);
        setPlayer(opened);
      } else if (event.type === 'playing') {
        if (event.isPlaying) claimPlayback(id, opened.pause);
        setPlaying(event.isPlaying);
      } else if (event.type === 'failure') setFailed(true);
      else if (event.type === 'time' || event.type === 'seek') tell(event.at * 1000);
    });
    return () => {
      releasePlayback(id);
      opened.close();
    };
  }, [id, url]);
  useImperativeHandle(ref, () => ({ seek: (ms) => player?.seek(ms / 1000) }), [player]);

  function toggle() {
    if (isPlaying) return player?.pause();
    if (length > 0 && at >= length - 250) player?.seek(0);
    return player?.play();
  }
  function pick({ nativeEvent }: GestureResponderEvent) {
    const moment = shareOf(nativeEvent.locationX / line.current.width) * length;
    player?.seek(moment / 1000);
    onPick?.(moment);
  }
  const left = (moment: number) => `${100 * shareOf(moment / Math.max(1, length))}%` as const;
  return (
    <Frame isAudio={medium === 'audio'}>
      {player && medium === 'video' ? <PlayerView player={player} /> : null}
      {!player && !hasFailed ? <ActivityIndicator color="#FFFFFF" /> : null}
      {hasFailed ? <Text style={[typeStyle('body'), styles.white]}>{tasks.playFailed}</Text> : null}
      {player && !hasFailed ? (
        <Press
          role="button"
          aria-label={isPlaying ? tasks.speak.pause : chatMedia.playVideo}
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
      <View style={styles.foot}>
        <Text style={[typeStyle('chip'), styles.white, styles.digits]}>{timelineClock(at)}</Text>
        <View
          accessible
          aria-label={tasks.timeline}
          style={styles.reach}
          onLayout={({ nativeEvent }) => (line.current.width = nativeEvent.layout.width)}
          onStartShouldSetResponder={() => length > 0}
          onResponderRelease={pick}
        >
          <View pointerEvents="none" style={styles.track}>
            <View style={[styles.played, { width: left(at) }]} />
          </View>
          {dots.map((dot, place) => (
            <View key={place} pointerEvents="none" style={[styles.dot, { left: left(dot) }]} />
          ))}
          {typeof picked === 'number' ? (
            <View pointerEvents="none" style={[styles.picked, { left: left(picked) }]} />
          ) : null}
        </View>
        {length > 0 ? (
          <Text style={[typeStyle('chip'), styles.white, styles.digits]}>{timelineClock(length)}</Text>
        ) : null}
      </View>
    </Frame>
  );
}

const styles = StyleSheet.create({
  frame: {
    height: 200,
    borderRadius: 18,
    overflow: 'hidden',
    backgroundColor: '#000000',
    alignItems: 'center',
    justifyContent: 'center',
  },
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
