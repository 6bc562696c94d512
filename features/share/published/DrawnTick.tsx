/*
 * Draws a ring with a tick that grows from its first stroke to its last. A timer-driven value runs
 * from the full dash length down to 0, each step lands in React state, and the SVG text is built
 * anew with that number as its dash offset. With reduced motion the tick stands complete from the
 * first render.
 */
import { useEffect, useState } from 'react';
import { Animated, Easing, View } from 'react-native';

import { SvgDrawing } from '@/kit/icons/SvgDrawing';
import { prefersReducedMotion } from '@/kit/motion/reducedMotion';
import { useIsDark } from '@/kit/theme/useTheme';

const SIZE = 68;
/**
 * Must be at least as long as the path, or a gap would show in the finished tick: its strokes
 * measure about 6.4 and 13.4, together 19.8.
 */
const DASH = 20;
const LOOKS = {
  dark: { ink: '#34D399', fill: 'rgba(52,211,153,0.16)' },
  light: { ink: '#0B7A5C', fill: '#E3F6EC' },
};

/** The part of the tick that is still to come, as the length of a dash. */
function useDrawing() {
  const [rest, setRest] = useState(() => (prefersReducedMotion() ? 0 : DASH));
  useEffect(() => {
    if (prefersReducedMotion()) return undefined;
    const drawn = new Animated.Value(DASH);
    drawn.addListener(({ value }) => setRest(value));
    // The listener above needs each value in JavaScript to build the SVG text, so the native
    // driver is off.
    const drawing = Animated.timing(drawn, {
      toValue: 0,
      delay: 180,
      duration: 600,
      easing: Easing.out(Easing.cubic),
      useNativeDriver: false,
    });
    drawing.start();
    // Stops the steps when the tick goes away before it is complete.
    return () => drawing.stop();
  }, []);
  return rest;
}

/** A tick that draws itself. */
export function DrawnTick({ label }: { label: string }) {
  const { ink, fill } = LOOKS[useIsDark() ? 'dark' : 'light'];
  const rest = useDrawing();
  const tick =
    `<svg x="18" y="18" width="32" height="32" viewBox="0 0 24 24"><path d="M5 12.5l4.5 4.5L19 7.5" fill="none" ` +
    `stroke="${ink}" stroke-width="3" stroke-linecap="round" stroke-linejoin="round" ` +
    `stroke-dasharray="${DASH}" stroke-dashoffset="${rest.toFixed(1)}"/></svg>`;
  return (
    <View role="img" aria-label={label} style={{ width: SIZE, height: SIZE }}>
      <SvgDrawing
        document={
          `<svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 ${SIZE} ${SIZE}">` +
          `<circle cx="34" cy="34" r="32.5" stroke="${ink}" stroke-width="3" fill="${fill}"/>` +
          `${rest < DASH ? tick : ''}</svg>`
        }
        width={SIZE}
        height={SIZE}
      />
    </View>
  );
}
