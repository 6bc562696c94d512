import { type ReactNode, type Ref, useEffect, useRef, useState } from 'react';
import { ActivityIndicator, Pressable, StyleSheet, View, type ViewInstance } from 'react-native';

import { useStrings } from '@/core/locale/useStrings';
import { focusIfFree } from '@/device/window/focusIfFree';
import { Icon } from '@/kit/icons/Icon';
import { KitIcon } from '@/kit/icons/KitIcon';
import { Press } from '@/kit/press/Press';
import { Text } from '@/kit/text/Text';
import { lengthText } from '@/media/show/lengthText';

import { SEEK_JUMP_S } from '../progress';
import { Scrubber } from './Scrubber';
import type { Playback } from './usePlayback';

const FADE_AFTER_MS = 3000;
const WHITE = '#FFFFFF';
const BLACK = '#111111';

interface PlayerControlsProps {
  playback: Playback;
  /** For a film: the buttons then make way while it plays. */
  screen?: { isFull: boolean; onToggle: () => void };
}

export function PlayerControls({ playback, screen }: PlayerControlsProps) {
  const { media } = useStrings().lesson;
  const { state, isWaiting, at, length } = playback;
  const isPlaying = state === 'playing';
  // Counts the touches since the buttons last made way.
  const [touches, setTouches] = useState(1);
  const mayFade = isPlaying && !isWaiting && !!screen;
  useEffect(() => {
    const timer = mayFade && touches > 0 ? setTimeout(() => setTouches(0), FADE_AFTER_MS) : undefined;
    return () => clearTimeout(timer);
  }, [mayFade, touches]);
  const wake = () => setTouches((count) => count + 1);
  const isFaded = mayFade && touches === 0;
  // The space bar then stops it, in place of scrolling it out of sight.
  const disc = useRef<ViewInstance>(null);
  useEffect(() => {
    if (isPlaying) focusIfFree(disc.current);
  }, [isPlaying]);

  if (state === 'loading') return <ActivityIndicator color={WHITE} style={StyleSheet.absoluteFill} />;
  const button = (
    label: string,
    act: () => void,
    face: ReactNode,
    style: object = styles.round,
    ref?: Ref<ViewInstance>,
  ) => (
    <Press
      ref={ref}
      role="button"
      accessibilityLabel={label}
      style={[styles.button, style]}
      onFocus={wake}
      onPress={() => {
        wake();
        act();
      }}
    >
      {face}
    </Press>
  );
  const jump = (label: string, sign: 1 | -1) =>
    button(
      label,
      () => playback.jump(sign * SEEK_JUMP_S),
      <Text variant="label" style={styles.words}>{`${sign > 0 ? '+' : '−'}${SEEK_JUMP_S}`}</Text>,
    );
  return (
    <View style={StyleSheet.absoluteFill} onPointerMove={isFaded ? wake : undefined}>
      {/* Faded buttons stay in reach of keyboards and screen readers. */}
      <View style={[styles.layer, isFaded && styles.faded]}>
        <View style={styles.middle}>
          {jump(media.back(SEEK_JUMP_S), -1)}
          {button(
            isPlaying ? media.pause : media.play,
            playback.toggle,
            isWaiting ? (
              <ActivityIndicator color={BLACK} />
            ) : (
              <KitIcon name={isPlaying ? 'pause' : 'playfill'} size={26} filled color={BLACK} />
            ),
            styles.disc,
            disc,
          )}
          {jump(media.forward(SEEK_JUMP_S), 1)}
        </View>
        <View style={[styles.foot, !screen && styles.even]}>
          <Text variant="caption" style={styles.words}>
            {lengthText(Math.floor(at))}
          </Text>
          <Scrubber
            at={at}
            length={length}
            onSeek={(to) => {
              wake();
              playback.seek(to);
            }}
          />
          <Text variant="caption" style={styles.words}>
            {lengthText(length)}
          </Text>
          {screen
            ? button(
                screen.isFull ? media.shrink : media.enlarge,
                screen.onToggle,
                <Icon name={screen.isFull ? 'minimize-2' : 'maximize-2'} size={18} color={WHITE} />,
                styles.corner,
              )
            : null}
        </View>
      </View>
      {isFaded ? (
        <Pressable aria-hidden tabIndex={-1} style={StyleSheet.absoluteFill} onPress={wake} />
      ) : null}
    </View>
  );
}

const styles = StyleSheet.create({
  layer: { flex: 1, justifyContent: 'center', backgroundColor: 'rgba(0,0,0,0.32)' },
  faded: { opacity: 0 },
  middle: { flexDirection: 'row', alignItems: 'center', justifyContent: 'center', gap: 28 },
  button: { alignItems: 'center', justifyContent: 'center', borderRadius: 30 },
  round: { width: 46, height: 46, backgroundColor: 'rgba(0,0,0,0.4)' },
  disc: { width: 60, height: 60, backgroundColor: 'rgba(255,255,255,0.94)' },
  corner: { width: 44, height: 44, marginLeft: -10 },
  foot: {
    position: 'absolute',
    left: 14,
    right: 2,
    bottom: 0,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 12,
  },
  even: { right: 14 },
  words: { color: WHITE, fontVariant: ['tabular-nums'] },
});
