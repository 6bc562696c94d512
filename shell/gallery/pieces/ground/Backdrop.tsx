import { useContext, useEffect, useState } from 'react';
import { Animated, StyleSheet, View } from 'react-native';

import { motion } from '@/kit/motion/motion';
import { nativeDriver } from '@/kit/motion/nativeDriver';
import { useReducedMotion } from '@/kit/motion/reducedMotion';
import { PageGlow } from '@/kit/page/PageGlow';
import { type Theme, useTheme } from '@/kit/theme/useTheme';

import { GlowSlotContext, useGlowShift } from '../../../ground/glowSlot';

/** The screen around, when its glow begins below a header. */
export const useGlowSlot = () => useContext(GlowSlotContext);

/** Two palettes that paint the same ground need no fade between them. */
const keyOf = ({ c, isDark }: Theme) => `${c.bgGradient.join()}|${c.primaryRgb}|${isDark}`;

function Ground({ look }: { look: Theme }) {
  const shift = useGlowShift(useGlowSlot());
  return (
    <View style={[StyleSheet.absoluteFill, { backgroundColor: look.c.bgGradient[0] }]}>
      <PageGlow shift={shift} look={look} />
    </View>
  );
}

/** The ground that was there before, until it has faded away. */
function Leaving({ look, onGone }: { look: Theme; onGone: () => void }) {
  const [opacity] = useState(() => new Animated.Value(1));
  useEffect(() => {
    const fade = Animated.timing(opacity, {
      toValue: 0,
      duration: motion.tint,
      useNativeDriver: nativeDriver,
    });
    fade.start(({ finished }) => finished && onGone());
    return () => fade.stop();
  }, [opacity, onGone]);
  return (
    <Animated.View style={[StyleSheet.absoluteFill, { opacity }]}>
      <Ground look={look} />
    </Animated.View>
  );
}

/** A page's ground, which fades from one community's colours to the next. */
export function Backdrop() {
  const look = useTheme();
  const still = useReducedMotion();
  const [shown, setShown] = useState<{ now: Theme; before: Theme | null }>({ now: look, before: null });
  const [clear] = useState(() => () => setShown(({ now }) => ({ now, before: null })));
  if (keyOf(look) !== keyOf(shown.now)) setShown({ now: look, before: still ? null : shown.now });
  return (
    <View aria-hidden style={[StyleSheet.absoluteFill, styles.layer]}>
      <Ground look={look} />
      {shown.before ? <Leaving key={keyOf(shown.before)} look={shown.before} onGone={clear} /> : null}
    </View>
  );
}

const styles = StyleSheet.create({ layer: { overflow: 'hidden', pointerEvents: 'none' } });
