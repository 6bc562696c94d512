/*
 * Gives a scale style for a view and a function that plays the movement on it.
 */
import { useState } from 'react';
import { Animated, Easing } from 'react-native';

import { nativeDriver } from './nativeDriver';
import { prefersReducedMotion } from './reducedMotion';

const ease = Easing.out(Easing.quad);

/** A quick shrink and spring back, as an answer to a press. */
export function usePop() {
  const [scale] = useState(() => new Animated.Value(1));
  const pop = () => {
    // A press may come while the last pop still runs: the reset lets each one start from 1, and
    // leaves the view at full size under reduced motion.
    scale.stopAnimation();
    scale.setValue(1);
    if (prefersReducedMotion()) return;
    // Damping of 7 is far below the critical 26, twice the root of 340 times 0.5, so the view
    // swings past 1 before it rests.
    Animated.sequence([
      Animated.timing(scale, { toValue: 0.84, duration: 70, easing: ease, useNativeDriver: nativeDriver }),
      Animated.spring(scale, {
        toValue: 1,
        damping: 7,
        stiffness: 340,
        mass: 0.5,
        useNativeDriver: nativeDriver,
      }),
    ]).start();
  };
  return { style: { transform: [{ scale }] }, pop };
}
