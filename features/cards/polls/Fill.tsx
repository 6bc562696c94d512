/*
 * Draws the coloured part of a poll row and animates it whenever its share changes.
 */
import { useEffect, useState } from 'react';
import { Animated, Easing, StyleSheet } from 'react-native';

import { nativeDriver } from '@/kit/motion/nativeDriver';
import { useReducedMotion } from '@/kit/motion/reducedMotion';

const GROW = { duration: 420, easing: Easing.out(Easing.cubic), useNativeDriver: nativeDriver };

/** Covers `share` of its row, from the left. */
export function Fill({ share, color }: { share: number; color: string }) {
  const isStill = useReducedMotion();
  // Made once and kept across renders, so a new share grows from the current width instead of from
  // 0.
  const [scaleX] = useState(() => new Animated.Value(0));
  useEffect(() => {
    // With reduced motion the bar jumps to its share: 0.4 covers 40% of the row.
    if (isStill) scaleX.setValue(share);
    else Animated.timing(scaleX, { ...GROW, toValue: share }).start();
  }, [share, isStill, scaleX]);
  return <Animated.View style={[styles.fill, { backgroundColor: color, transform: [{ scaleX }] }]} />;
}

const styles = StyleSheet.create({
  fill: { position: 'absolute', inset: 0, transformOrigin: 'left', pointerEvents: 'none' },
});
