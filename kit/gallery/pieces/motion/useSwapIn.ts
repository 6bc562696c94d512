/*
 * Fades content in while it moves up by 10 whenever the key changes. One animated value running
 * from 0 to 1 drives both the opacity and the offset.
 */
import { useEffect, useRef, useState } from 'react';
import { Animated, Easing } from 'react-native';

import { nativeDriver } from '../../../motion/nativeDriver';
import { useReducedMotion } from '../../../motion/reducedMotion';

/** Content that takes another's place rises into view. The first content is simply there. */
export function useSwapIn(key: unknown, delay = 0) {
  const still = useReducedMotion();
  // Starts at 1 so that the first render is fully visible, before the effect has run.
  const [shown] = useState(() => new Animated.Value(1));
  const last = useRef<{ key: unknown }>(null);
  useEffect(() => {
    const first = last.current === null;
    last.current = { key };
    // With reduced motion the value jumps to its end, which also completes a rise that was cut
    // short.
    if (first || still) {
      shown.setValue(1);
      return undefined;
    }
    shown.setValue(0);
    const rise = Animated.timing(shown, {
      toValue: 1,
      duration: 220,
      delay,
      easing: Easing.out(Easing.cubic),
      useNativeDriver: nativeDriver,
    });
    rise.start();
    // Stops the running rise before the next one starts or the component goes away.
    return () => rise.stop();
  }, [key, delay, still, shown]);
  return {
    opacity: shown,
    transform: [{ translateY: shown.interpolate({ inputRange: [0, 1], outputRange: [10, 0] }) }],
  };
}
