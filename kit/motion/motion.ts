/*
 * Holds shared durations and spring settings; the springs carry the choice of driver too, so a
 * caller need add only a target.
 */
import { nativeDriver } from './nativeDriver';

/** Durations in milliseconds. */
export const motion = { slide: 200, fade: 150, page: 250, tint: 280 } as const;

export const slideSpring = { damping: 24, stiffness: 420, mass: 0.7, useNativeDriver: nativeDriver } as const;
export const sheetSpring = {
  damping: 30,
  stiffness: 320,
  mass: 0.8,
  overshootClamping: true,
  useNativeDriver: nativeDriver,
} as const;
