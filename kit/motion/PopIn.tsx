/*
 * Fades and scales a panel in from one animated value, which a spring drives from 0 to 1 after
 * mount.
 */
import { useEffect, useState } from 'react';
import { Animated, type ViewProps } from 'react-native';

import { sheetSpring } from './motion';
import { prefersReducedMotion } from './reducedMotion';

/** A panel that springs into view. */
export function PopIn({ style, children, ...rest }: ViewProps) {
  // Read once at mount, so a later change of the setting neither cuts nor restarts the movement.
  const [still] = useState(prefersReducedMotion);
  const [shown] = useState(() => new Animated.Value(still ? 1 : 0));
  useEffect(() => {
    if (still) return undefined;
    const spring = Animated.spring(shown, { ...sheetSpring, toValue: 1 });
    spring.start();
    return () => spring.stop();
  }, [shown, still]);
  // The panel is opaque at 0.625 of the way, when its scale is about 0.98 and still growing.
  const opacity = shown.interpolate({ inputRange: [0, 0.625, 1], outputRange: [0, 1, 1] });
  const scale = shown.interpolate({ inputRange: [0, 1], outputRange: [0.94, 1] });
  return (
    <Animated.View {...rest} style={[style, { opacity, transform: [{ scale }] }]}>
      {children}
    </Animated.View>
  );
}
