import { useEffect, useState } from 'react';
import { ActivityIndicator, Animated, StyleSheet, View } from 'react-native';

import { nativeDriver } from '../motion/nativeDriver';
import { useReducedMotion } from '../motion/reducedMotion';

const REST = 0.45;

/** Over a picture that is being uploaded. */
export function UploadingOverlay({ radius = 0 }: { radius?: number }) {
  const isReduced = useReducedMotion();
  const [opacity] = useState(() => new Animated.Value(REST));
  useEffect(() => {
    if (isReduced) return undefined;
    const to = (toValue: number) =>
      Animated.timing(opacity, { toValue, duration: 700, useNativeDriver: nativeDriver });
    const pulse = Animated.loop(Animated.sequence([to(0.7), to(REST)]));
    pulse.start();
    return () => pulse.stop();
  }, [opacity, isReduced]);
  return (
    <View role="progressbar" style={[StyleSheet.absoluteFill, styles.centre]}>
      <Animated.View style={[StyleSheet.absoluteFill, styles.shade, { borderRadius: radius, opacity }]} />
      <ActivityIndicator size="small" color="#FFFFFF" />
    </View>
  );
}

const styles = StyleSheet.create({
  centre: { alignItems: 'center', justifyContent: 'center', pointerEvents: 'none' },
  shade: { backgroundColor: '#0B0F1C' },
});
