/*
 * Gives the browser the same pulse through CSS keyframes instead of an animated value.
 */
import { useState } from 'react';
import { StyleSheet, View, type ViewStyle } from 'react-native';

import { useStrings } from '@/core/locale/useStrings';

import { prefersReducedMotion } from './reducedMotion';
import type { PulseProps } from './Pulse';

/** The browser moves it by itself: nothing of the app runs while a page loads. */
export function Pulse({ style, children }: PulseProps) {
  const { loading } = useStrings().uiKit;
  // Read once at mount; when it is true, the animation style is left out and the view stays at
  // full opacity.
  const [isStill] = useState(prefersReducedMotion);
  return (
    <View role="progressbar" aria-label={loading} aria-busy style={[!isStill && styles.pulse, style]}>
      {children}
    </View>
  );
}

/**
 * The keyframes run one way and alternate plays each second round backwards, so 1 to 0.5 and back
 * takes 1600 ms, as on the phone.
 */
const styles = StyleSheet.create({
  pulse: {
    animationKeyframes: { '0%': { opacity: 1 }, '100%': { opacity: 0.5 } },
    animationDuration: '800ms',
    animationTimingFunction: 'cubic-bezier(0.45, 0, 0.55, 1)',
    animationDirection: 'alternate',
    animationIterationCount: 'infinite',
  } as ViewStyle,
});
