import { type ReactNode, useEffect, useRef, useState } from 'react';
import { Animated, Easing } from 'react-native';

import { nativeDriver } from '@/kit/motion/nativeDriver';
import { prefersReducedMotion } from '@/kit/motion/reducedMotion';

/** How much is left of a send button that has nothing to send. */
export const SEND_OFF = 0.4;
const START_SCALE = 0.72;
const MS = 160;

interface SendPopProps {
  on: boolean;
  /** Comes in with a movement instead of being there. */
  arrive?: boolean;
  children: ReactNode;
}

/** Around the round button at the end of a composer: it arrives, lights up and pops. */
export function SendPop({ on, arrive = false, children }: SendPopProps) {
  const [moves] = useState(() => {
    const comes = arrive && !prefersReducedMotion();
    return {
      shown: new Animated.Value(comes ? 0 : 1),
      scale: new Animated.Value(comes ? START_SCALE : 1),
      lit: new Animated.Value(on ? 1 : 0),
      comes,
    };
  });
  const { shown, scale, lit, comes } = moves;
  const was = useRef(on);

  useEffect(() => {
    if (comes) Animated.parallel([shown, scale].map((value) => toward(value, 1))).start();
  }, [comes, shown, scale]);

  useEffect(() => {
    if (was.current === on) return;
    was.current = on;
    if (prefersReducedMotion()) {
      lit.setValue(on ? 1 : 0);
      return;
    }
    toward(lit, on ? 1 : 0).start();
    if (!on) return;
    scale.setValue(START_SCALE);
    toward(scale, 1).start();
  }, [on, lit, scale]);

  const opacity = Animated.multiply(
    shown,
    lit.interpolate({ inputRange: [0, 1], outputRange: [SEND_OFF, 1] }),
  );
  return <Animated.View style={{ opacity, transform: [{ scale }] }}>{children}</Animated.View>;
}

const toward = (value: Animated.Value, toValue: number) =>
  Animated.timing(value, {
    toValue,
    duration: MS,
    easing: Easing.out(Easing.quad),
    useNativeDriver: nativeDriver,
  });
