/*
 * Wraps a row and lays a coloured veil over it that fades away after a jump.
 */
import { type ReactNode, useEffect, useState } from 'react';
import { Animated, StyleSheet, View } from 'react-native';

import { nativeDriver } from '@/kit/motion/nativeDriver';
import { radius } from '@/kit/theme/sizes';
import { useTheme } from '@/kit/theme/useTheme';

const FADE = { delay: 250, duration: 1500 };
const FULL = 0.12;

interface PinFlashProps {
  at?: number;
  /** The space above. */
  gap?: number;
  children: ReactNode;
}

/** Shows the eye where the chat has jumped to. */
export const PinFlash = ({ at, gap = 0, children }: PinFlashProps) => (
  <View style={{ marginTop: gap }}>
    {children}
    {at ? <Flash key={at} /> : null}
  </View>
);

/**
 * Keyed by the time of the jump: a second jump to the same message mounts a new Flash, which
 * starts at full strength again. Without the key the veil would stay faded.
 */
function Flash() {
  const { c } = useTheme();
  const [strength] = useState(() => new Animated.Value(FULL));
  useEffect(() => {
    const fade = Animated.timing(strength, { toValue: 0, useNativeDriver: nativeDriver, ...FADE });
    fade.start();
    // A row may leave the list in the middle of its fade, so the animation stops with it.
    return () => fade.stop();
  }, [strength]);
  return <Animated.View style={[styles.flash, { backgroundColor: c.primary, opacity: strength }]} />;
}

const styles = StyleSheet.create({
  flash: { ...StyleSheet.absoluteFill, borderRadius: radius.lg, pointerEvents: 'none' },
});
