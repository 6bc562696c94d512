/*
 * Draws a ring with a brighter arc and turns it without end, one round in 1.2 seconds, from mount
 * until unmount. The drawing itself is fixed; only the view around it rotates.
 */
import { useEffect, useState } from 'react';
import { Animated, Easing } from 'react-native';

import { SvgDrawing } from '@/kit/icons/SvgDrawing';
import { nativeDriver } from '@/kit/motion/nativeDriver';

const SIDE = 56;
/**
 * Half the stroke, 2.5, added to this makes 28, half of the side, so the ring touches the edge
 * without being cut off.
 */
const RADIUS = 25.5;
/**
 * The arc is 0.3 of this length, about 48 of 160, and the gap is a whole round, so just one dash
 * shows.
 */
const ROUND = 2 * Math.PI * RADIUS;
const ring = `cx="28" cy="28" r="${RADIUS}" fill="none" stroke="#FFFFFF" stroke-width="5"`;
const DRAWING = `<svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 56 56">
<circle cx="28" cy="28" r="23" fill="#000000" fill-opacity="0.35"/>
<circle ${ring} stroke-opacity="0.25"/>
<circle ${ring} stroke-dasharray="${0.3 * ROUND} ${ROUND}" transform="rotate(-90 28 28)"/>
</svg>`;

/** Turns while a film loads. */
export function ReelRing() {
  // Kept in state so that a new render doesn't start the turn over.
  const [turn] = useState(() => new Animated.Value(0));
  useEffect(() => {
    const turning = Animated.loop(
      Animated.timing(turn, {
        toValue: 1,
        duration: 1200,
        easing: Easing.linear,
        useNativeDriver: nativeDriver,
      }),
    );
    turning.start();
    return () => turning.stop();
  }, [turn]);
  // 0 and 360 degrees look the same, so the loop starts again without a jump.
  const rotate = turn.interpolate({ inputRange: [0, 1], outputRange: ['0deg', '360deg'] });
  return (
    <Animated.View style={{ width: SIDE, height: SIDE, transform: [{ rotate }] }}>
      <SvgDrawing document={DRAWING} width={SIDE} height={SIDE} />
    </Animated.View>
  );
}
