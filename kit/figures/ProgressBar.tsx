/*
 * Draws a horizontal bar filled to a share of its width and tells assistive technology that share
 * in percent. The raw value becomes a share, the share sets the target of one animated value, and
 * that value is read as the width. The spoken number jumps to the new share at once while the
 * drawn fill is still growing.
 */
import { useEffect, useRef, useState } from 'react';
import { Animated, Easing, type StyleProp, View, type ViewStyle } from 'react-native';

import { Grad } from '../pictures/Grad';
import { usePushPhase } from '../motion/pushPhase';
import { prefersReducedMotion } from '../motion/reducedMotion';
import { SCARCE_GRADIENT } from '../theme/marks';
import type { Palette } from '../theme/palette';
import { useTheme } from '../theme/useTheme';
import { shareOf } from './shareOf';

/**
 * Each tone yields a list: a single colour is painted flat, several become a gradient.
 */
const fills = {
  accent: (c: Palette) => c.button,
  gold: (c: Palette) => [c.gold.ink],
  mint: (c: Palette) => [c.mint.ink],
  red: (c: Palette) => [c.red.ink],
  scarce: () => SCARCE_GRADIENT,
};
export type BarTone = keyof typeof fills;

/**
 * The native driver cannot animate `width`, which is a layout property, so it has to stay off.
 */
const GROW = { duration: 500, easing: Easing.bezier(0.3, 0.7, 0.2, 1), useNativeDriver: false };

/** Grows to each new share. It starts empty, but on a screen that still slides in it is full at once. */
function useGrowth(share: number) {
  const phase = usePushPhase();
  // Settled once, on the first render: the slide may end later without changing where the bar
  // began.
  const [start] = useState(() => (prefersReducedMotion() || phase.sliding() ? share : 0));
  const [fill] = useState(() => new Animated.Value(start));
  // The share last aimed at. A bar that began at 0 with a share of 0.4 sees a difference in its
  // first effect and grows; one that began at 0.4 sees none and stays still.
  const target = useRef(start);
  useEffect(() => {
    if (share === target.current) return;
    target.current = share;
    // Asked again here, since the setting may have changed after the first render. `setValue` also
    // stops a growth still under way.
    if (prefersReducedMotion()) fill.setValue(share);
    else Animated.timing(fill, { ...GROW, toValue: share }).start();
  }, [share, fill]);
  // Interpolation goes on past both ends unless clamped, so the share has to lie between 0 and 1
  // before it comes here.
  return fill.interpolate({ inputRange: [0, 1], outputRange: ['0%', '100%'] });
}

interface ProgressBarProps {
  /** From 0 to 1. */
  value: number;
  /** "scarce": places or stock running out. */
  tone?: BarTone;
  height?: number;
  trackColor?: string;
  style?: StyleProp<ViewStyle>;
  accessibilityLabel?: string;
}

export function ProgressBar({
  value,
  tone = 'accent',
  height = 6,
  trackColor,
  style,
  accessibilityLabel,
}: ProgressBarProps) {
  const { c } = useTheme();
  const share = shareOf(value);
  const width = useGrowth(share);
  // Track and fill share one shape: both are rounded by half the height, and the hidden overflow
  // cuts a gradient to the rounded ends.
  const round = { height, borderRadius: height / 2, overflow: 'hidden' } as const;
  const colors = fills[tone](c);
  return (
    <View
      accessible
      role="progressbar"
      aria-label={accessibilityLabel}
      aria-valuemin={0}
      aria-valuemax={100}
      aria-valuenow={Math.round(share * 100)}
      style={[round, { backgroundColor: trackColor ?? c.track }, style]}
    >
      <Animated.View style={[round, { width, backgroundColor: colors.length === 1 ? colors[0] : undefined }]}>
        {colors.length > 1 ? <Grad colors={colors} angle={90} /> : null}
      </Animated.View>
    </View>
  );
}
