import { useEffect, useState } from 'react';
import { Animated, type StyleProp, type ViewProps, type ViewStyle } from 'react-native';

import { sheetSpring } from './motion';
import { prefersReducedMotion } from './reducedMotion';

/** A window that springs in when it is first drawn. */
export function PopIn({ style, ...rest }: Omit<ViewProps, 'style'> & { style?: StyleProp<ViewStyle> }) {
  const [t] = useState(() => new Animated.Value(prefersReducedMotion() ? 1 : 0));
  useEffect(() => {
    if (prefersReducedMotion()) return undefined;
    const pop = Animated.spring(t, { ...sheetSpring, toValue: 1 });
    pop.start();
    return () => pop.stop();
  }, [t]);
  const opacity = t.interpolate({ inputRange: [0, 1 / 1.6, 1], outputRange: [0, 1, 1] });
  const scale = t.interpolate({ inputRange: [0, 1], outputRange: [0.94, 1] });
  return <Animated.View {...rest} style={[style, { opacity, transform: [{ scale }] }]} />;
}
