import { useLayoutEffect, useRef, useState } from 'react';
import { Animated } from 'react-native';

import { slideSpring } from './motion';
import { useReducedMotion } from './reducedMotion';

/**
 * A marker that slides under the chosen tab. The tabs share the measured width equally, so where they stand is
 * arithmetic. The first time the marker is simply there.
 */
export function useSlide(index: number, count: number, edge: number, gap: number) {
  const isReduced = useReducedMotion();
  const [x] = useState(() => new Animated.Value(0));
  const [width, setWidth] = useState(0);
  const isPlaced = useRef(false);
  const segment = count ? (width - 2 * edge - gap * (count - 1)) / count : 0;
  const target = Math.max(0, index) * (segment + gap);
  useLayoutEffect(() => {
    if (!width) return;
    if (!isPlaced.current || isReduced) {
      x.stopAnimation();
      x.setValue(target);
      isPlaced.current = true;
    } else {
      Animated.spring(x, { ...slideSpring, toValue: target, overshootClamping: true }).start();
    }
  }, [x, width, target, isReduced]);
  return { x, segment, width, setWidth };
}
