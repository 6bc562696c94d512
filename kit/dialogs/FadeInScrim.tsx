import { useEffect, useState } from 'react';
import { Animated, type StyleProp, type ViewStyle } from 'react-native';

import { motion } from '../motion/motion';
import { nativeDriver } from '../motion/nativeDriver';
import { prefersReducedMotion } from '../motion/reducedMotion';

/** A layer that dims what is under it. */
export function FadeInScrim({ style }: { style?: StyleProp<ViewStyle> }) {
  const [still] = useState(prefersReducedMotion);
  const [opacity] = useState(() => new Animated.Value(still ? 1 : 0));
  useEffect(() => {
    if (still) return undefined;
    const fade = Animated.timing(opacity, {
      toValue: 1,
      duration: motion.fade,
      useNativeDriver: nativeDriver,
    });
    fade.start();
    return () => fade.stop();
  }, [opacity, still]);
  return <Animated.View style={[style, { opacity, pointerEvents: 'none' }]} />;
}
