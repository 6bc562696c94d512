import { useState } from 'react';
import { Animated, Easing, StyleSheet } from 'react-native';

import { KitIcon } from '@/kit/icons/KitIcon';
import { nativeDriver } from '@/kit/motion/nativeDriver';
import { useReducedMotion } from '@/kit/motion/reducedMotion';

const MOVE_MS = 200;
const REST_MS = 260;

/** A heart that swells up, stays for a moment and fades: hidden at 0, full at 1, gone at 2. */
export function useHeartBurst() {
  const isReduced = useReducedMotion();
  const [progress] = useState(() => new Animated.Value(0));
  const burst = () => {
    progress.setValue(0);
    const to = (toValue: number, easing?: (share: number) => number) =>
      Animated.timing(progress, { toValue, easing, duration: MOVE_MS, useNativeDriver: nativeDriver });
    Animated.sequence([to(1, Easing.out(Easing.back(2.2))), Animated.delay(REST_MS), to(2)]).start();
  };
  const opacity = progress.interpolate({ inputRange: [0, 0.2, 1, 2], outputRange: [0, 1, 1, 0] });
  const scale = progress.interpolate({ inputRange: [0, 1, 2], outputRange: [0.3, 1, 1.25] });
  return { style: { opacity, transform: [{ scale: isReduced ? 1 : scale }] }, burst };
}

interface HeartBurstProps {
  style: ReturnType<typeof useHeartBurst>['style'];
  size?: number;
  color?: string;
}

/** Over its whole parent; touches go through. */
export const HeartBurst = ({ style, size = 96, color = '#FFFFFF' }: HeartBurstProps) => (
  <Animated.View style={[StyleSheet.absoluteFill, styles.layer, style]}>
    <KitIcon name="heart" filled size={size} color={color} />
  </Animated.View>
);

const styles = StyleSheet.create({
  layer: { alignItems: 'center', justifyContent: 'center', pointerEvents: 'none' },
});
