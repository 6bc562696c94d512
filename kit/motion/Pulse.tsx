/*
 * Fades its children between full and half opacity in an endless loop, which starts only once the
 * system has answered that motion is not reduced.
 */
import { type ReactNode, useEffect, useState } from 'react';
import { AccessibilityInfo, Animated, Easing, type StyleProp, type ViewStyle } from 'react-native';

import { useStrings } from '@/core/locale/useStrings';

export interface PulseProps {
  style?: StyleProp<ViewStyle>;
  children?: ReactNode;
}

const ease = Easing.inOut(Easing.quad);

/** What still loads breathes slowly, beside the app's own thread, and is one thing to a screen reader. */
export function Pulse({ style, children }: PulseProps) {
  const { loading } = useStrings().uiKit;
  const [opacity] = useState(() => new Animated.Value(1));
  useEffect(() => {
    // The answer may come after unmount; without this flag a loop would start then that no cleanup
    // stops.
    let isShown = true;
    const to = (toValue: number) =>
      Animated.timing(opacity, { toValue, duration: 800, easing: ease, useNativeDriver: true });
    // One breath takes 1600 ms and ends at 1, where the next begins, so the loop does not jump.
    const breath = Animated.loop(Animated.sequence([to(0.5), to(1)]));
    // If the question fails, the view stays still at full opacity.
    AccessibilityInfo.isReduceMotionEnabled().then(
      (isReduced) => isShown && !isReduced && breath.start(),
      () => undefined,
    );
    return () => {
      isShown = false;
      breath.stop();
    };
  }, [opacity]);
  return (
    <Animated.View
      accessible
      role="progressbar"
      aria-label={loading}
      importantForAccessibility="yes"
      style={[style, { opacity }]}
    >
      {children}
    </Animated.View>
  );
}
