import { useEffect, useState } from 'react';
import { Animated } from 'react-native';

import { slideSpring } from './motion';
import { prefersReducedMotion } from './reducedMotion';

/** A value that slides to each new target. It starts there, and jumps under reduced motion. */
export function useFollow(target: number) {
  const [value] = useState(() => new Animated.Value(target));
  useEffect(() => {
    if (prefersReducedMotion()) {
      value.setValue(target);
      return undefined;
    }
    const slide = Animated.spring(value, { ...slideSpring, overshootClamping: true, toValue: target });
    slide.start();
    return () => slide.stop();
  }, [target, value]);
  return value;
}
