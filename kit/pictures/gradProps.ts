import type { StyleProp, ViewStyle } from 'react-native';

export interface GradProps {
  colors: readonly string[];
  /** Where each colour stands, from 0 to 1. */
  locations?: readonly number[];
  /** As in CSS: 0 runs upwards, 90 to the right. */
  angle?: number;
  radius?: number;
  style?: StyleProp<ViewStyle>;
}

/** One colour is drawn flat, none as nothing. */
export function gradStops(colors: readonly string[], locations?: readonly number[]) {
  if (colors.length >= 2) return { colors, locations };
  const only = colors[0] ?? 'transparent';
  return { colors: [only, only], locations: undefined };
}
