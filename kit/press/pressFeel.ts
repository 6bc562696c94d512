import type { ReactNode, Ref } from 'react';
import type { PressableProps, StyleProp, ViewInstance, ViewStyle } from 'react-native';

import type { ThemeMode } from '../theme/grounds';

/**
 * How a touchable thing answers a finger: "control" shrinks and fades a little, "row" takes a tint, "wide" does
 * both more gently, "round" darkens.
 */
export type PressFeel = 'control' | 'wide' | 'row' | 'round' | 'none';

/** A finger that begins to scroll shows no press. */
export const PRESS_DELAY_MS = 70;
export const PRESS_IN_MS = 90;
export const PRESS_OUT_MS = 180;
export const ROW_TINT: Record<ThemeMode, string> = {
  light: 'rgba(13,17,28,0.05)',
  dark: 'rgba(255,255,255,0.06)',
};
export const ROUND_TINT = 'rgba(255,255,255,0.10)';

const looks = { control: { scale: 0.97, opacity: 0.82 }, wide: { scale: 0.985, opacity: 0.96 } };

export function pressedLook(base: number, feel: PressFeel, reducedMotion: boolean) {
  const look = feel === 'control' || feel === 'wide' ? looks[feel] : { scale: 1, opacity: 1 };
  return { scale: reducedMotion ? base : base * look.scale, opacity: look.opacity };
}

export interface PressProps extends Omit<PressableProps, 'style' | 'children' | 'ref'> {
  feel?: PressFeel;
  /** "none" turns the feel off, whatever it is. */
  feedback?: 'none';
  style?: StyleProp<ViewStyle> | ((state: { pressed: boolean }) => StyleProp<ViewStyle>);
  children?: ReactNode;
  ref?: Ref<ViewInstance>;
}

export interface PressFeelOptions {
  /** The scale at rest. */
  base?: number;
  scale?: boolean;
}
