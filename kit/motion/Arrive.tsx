import { type ReactNode, useEffect, useState } from 'react';
import { Animated, Easing } from 'react-native';

import { motion } from './motion';
import { nativeDriver } from './nativeDriver';
import { useReducedMotion } from './reducedMotion';

/** As many rows of a list arrive one after the other; the rest are simply there. */
export const ARRIVE_ROWS = 5;

const ease = Easing.out(Easing.cubic);

/** Fades a row in and lifts it into place, a little later for each further row. */
export function Arrive({ index, children }: { index: number; children: ReactNode }) {
  const isReduced = useReducedMotion();
  const [opacity] = useState(() => new Animated.Value(0));
  useEffect(() => {
    if (isReduced) {
      opacity.stopAnimation();
      opacity.setValue(1);
      return;
    }
    Animated.timing(opacity, {
      toValue: 1,
      duration: motion.fade,
      delay: index * 25,
      easing: ease,
      useNativeDriver: nativeDriver,
    }).start();
  }, [opacity, index, isReduced]);
  const translateY = opacity.interpolate({ inputRange: [0, 1], outputRange: [8, 0] });
  return <Animated.View style={{ opacity, transform: [{ translateY }] }}>{children}</Animated.View>;
}
