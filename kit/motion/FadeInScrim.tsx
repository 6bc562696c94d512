import { useEffect, useState } from 'react';
import { Animated, type StyleProp, type ViewStyle } from 'react-native';

import { motion } from './motion';
import { nativeDriver } from './nativeDriver';
import { prefersReducedMotion } from './reducedMotion';

/** Dims what lies behind a window. It takes no touches; colour and extent are the caller's. */
export function FadeInScrim({ style }: { style?: StyleProp<ViewStyle> }) {
  const [opacity] = useState(() => new Animated.Value(prefersReducedMotion() ? 1 : 0));
  useEffect(() => {
    if (prefersReducedMotion()) return undefined;
    const fade = Animated.timing(opacity, {
      toValue: 1,
      duration: motion.fade,
      useNativeDriver: nativeDriver,
    });
    fade.start();
    return () => fade.stop();
  }, [opacity]);
  return <Animated.View style={[style, { opacity, pointerEvents: 'none' }]} />;
}
