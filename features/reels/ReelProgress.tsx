/*
 * Shows the position of a film as a thin strip and lets a finger choose another one. The store
 * inside the film gives position and length. While the strip is held, a local share from 0 to 1
 * takes their place, and the player is told to seek only on release. One animated value from 0 to
 * 1 drives the height of the track, the thumb and the time together.
 */
import { useEffect, useRef, useState } from 'react';
import { Animated, type GestureResponderEvent, StyleSheet, View } from 'react-native';
import { useStore } from 'zustand';

import { prefersReducedMotion } from '@/kit/motion/reducedMotion';
import { Text } from '@/kit/text/Text';
import { font } from '@/kit/theme/font';

import { clock } from './reelWords';
import type { ReelFilm } from './useReelPlayers';

const THUMB = 12;

/** How far the film has played. Held, it gets a thumb and the time, and leads to another place. */
export function ReelProgress({ film }: { film: ReelFilm }) {
  const at = useStore(film.state, (state) => state.at);
  const length = useStore(film.state, (state) => state.length);
  const [lane, setLane] = useState(0);
  // Null when no finger is on the strip. Zero is a real value, the very start, so it must not be
  // tested for truth.
  const [held, setHeld] = useState<number | null>(null);
  const left = useRef(0);
  // The initialiser runs once, so the same animated value lasts through all renders.
  const [thick] = useState(() => new Animated.Value(0));
  const isHeld = held !== null;
  useEffect(() => {
    const toValue = isHeld ? 1 : 0;
    // The native driver cannot animate height, which the track needs.
    if (prefersReducedMotion()) thick.setValue(toValue);
    else Animated.timing(thick, { toValue, duration: 140, useNativeDriver: false }).start();
  }, [isHeld, thick]);

  // A held share goes before the played one. Position 12 of 48 gives 0.25, and an unknown length
  // of 0 gives 0 and not a division by zero.
  const share = held ?? (length > 0 ? Math.min(1, at / length) : 0);
  // With a strip of 300 that starts at 16, a finger at 166 gives 0.5. Beyond either end the share
  // stays at 0 or 1.
  const shareAt = ({ nativeEvent }: GestureResponderEvent) =>
    Math.min(1, Math.max(0, (nativeEvent.pageX - left.current) / Math.max(1, lane)));
  const canSeek = length > 0 && lane > 0;
  return (
    <View
      style={styles.strip}
      onLayout={({ nativeEvent }) => setLane(nativeEvent.layout.width)}
      onStartShouldSetResponder={() => canSeek}
      onResponderTerminationRequest={() => false}
      onResponderGrant={(event) => {
        // The left edge in page coordinates, measured once per touch. It works because the parts
        // inside take no touches, so locationX counts from the strip itself.
        left.current = event.nativeEvent.pageX - event.nativeEvent.locationX;
        setHeld(shareAt(event));
        // Or a finger that drifts turns the page.
        return true;
      }}
      onResponderMove={(event) => setHeld(shareAt(event))}
      onResponderRelease={(event) => {
        const seconds = shareAt(event) * length;
        // Goes before the held share is dropped; otherwise the strip would fall back to the old
        // position until the player reports the new one.
        film.state.setState({ at: seconds });
        film.player.seek(seconds);
        setHeld(null);
      }}
      onResponderTerminate={() => setHeld(null)}
    >
      <Animated.View style={[styles.pill, { opacity: thick }]}>
        <Text style={styles.time}>{`${clock(share * length)} / ${clock(length)}`}</Text>
      </Animated.View>
      <Animated.View
        style={[styles.track, { height: thick.interpolate({ inputRange: [0, 1], outputRange: [3, 6] }) }]}
      >
        <View style={[styles.fill, { width: `${share * 100}%` }]} />
      </Animated.View>
      <Animated.View
        style={[
          styles.thumb,
          {
            left: share * lane - THUMB / 2,
            opacity: thick,
            transform: [{ scale: thick.interpolate({ inputRange: [0, 1], outputRange: [0.5, 1] }) }],
          },
        ]}
      />
    </View>
  );
}

/**
 * The thumb's top of 6 plus half its 12 puts it in the middle of the 24 high strip. The pill's
 * bottom of 28 lifts it 4 above the strip.
 */
const styles = StyleSheet.create({
  strip: { height: 24, justifyContent: 'center' },
  track: {
    borderRadius: 3,
    overflow: 'hidden',
    backgroundColor: 'rgba(255,255,255,0.3)',
    boxShadow: '0 1px 3px rgba(0,0,0,0.3)',
    pointerEvents: 'none',
  },
  fill: { height: '100%', borderRadius: 3, backgroundColor: 'rgba(255,255,255,0.9)' },
  thumb: {
    position: 'absolute',
    top: 6,
    width: THUMB,
    height: THUMB,
    borderRadius: THUMB / 2,
    backgroundColor: '#FFFFFF',
    pointerEvents: 'none',
  },
  pill: {
    position: 'absolute',
    bottom: 16 + THUMB,
    alignSelf: 'center',
    width: 88,
    height: 26,
    borderRadius: 13,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: 'rgba(11,14,21,0.72)',
    pointerEvents: 'none',
  },
  time: { fontFamily: font.rn.semibold, fontSize: 12, lineHeight: 16, color: '#FFFFFF' },
});
