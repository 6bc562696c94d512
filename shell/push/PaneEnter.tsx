import { isValidElement, type ReactNode, useEffect, useState } from 'react';
import { Animated, Easing } from 'react-native';

import { motion } from '@/kit/motion/motion';
import { nativeDriver } from '@/kit/motion/nativeDriver';
import { useReducedMotion } from '@/kit/motion/reducedMotion';

const TRAVEL = 20;

interface PaneEnterProps {
  /** The side it comes from: 1 the right, -1 the left. */
  from: 1 | -1;
  /** Is simply there. */
  still?: boolean;
  children: ReactNode;
}

/** Slides a new detail into its pane. */
export function PaneEnter({ from, still = false, children }: PaneEnterProps) {
  const reduced = useReducedMotion();
  const [progress] = useState(() => new Animated.Value(still ? 1 : 0));
  const [moving, setMoving] = useState(!still && !reduced);

  useEffect(() => {
    if (still) return undefined;
    if (reduced) {
      progress.setValue(1);
      return undefined;
    }
    const slide = Animated.timing(progress, {
      toValue: 1,
      duration: motion.slide,
      easing: Easing.out(Easing.cubic),
      useNativeDriver: nativeDriver,
    });
    slide.start(({ finished }) => finished && setMoving(false));
    return () => slide.stop();
  }, [progress, reduced, still]);

  const translateX = progress.interpolate({ inputRange: [0, 1], outputRange: [from * TRAVEL, 0] });
  const opacity = progress.interpolate({ inputRange: [0, 1], outputRange: [0.2, 1] });
  return (
    <Animated.View
      style={{ flex: 1, opacity, transform: [{ translateX }], overflow: moving ? 'hidden' : 'visible' }}
    >
      {children}
    </Animated.View>
  );
}

const typesOf = new Map<string, unknown[]>();

/** Builds shorten the names of functions until many are alike: of those, the later ones get a number. */
function kindOf(name: string, type: unknown) {
  const types = typesOf.get(name) ?? [];
  typesOf.set(name, types);
  if (!types.includes(type)) types.push(type);
  const at = types.indexOf(type);
  return at > 0 ? `${name} ${at + 1}` : name;
}

/** Tells what a pane shows: another kind of element or another key is another detail. */
export function paneKey(element: ReactNode) {
  if (!isValidElement(element)) return 'none';
  const { type, key } = element as { type: unknown; key: string | null };
  const { displayName, name } = (typeof type === 'string' ? { name: type } : type) as {
    displayName?: string;
    name?: string;
  };
  return `${kindOf(displayName ?? (name || 'pane'), type)}:${key ?? ''}`;
}
