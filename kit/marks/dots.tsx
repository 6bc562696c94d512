/*
 * Draws two small round marks, one in the primary or a given colour and one in the badge colour.
 */
import { type StyleProp, View, type ViewStyle } from 'react-native';

import { useTheme } from '../theme/useTheme';

/** Something here was not read yet. */
export function UnreadDot({ color, topAligned = false }: { color?: string; topAligned?: boolean }) {
  const { c } = useTheme();
  // With 7 above it, the dot's centre lies 11 below the top of the row, for rows that align their
  // items there.
  const place = { width: 8, height: 8, borderRadius: 4, flexShrink: 0, marginTop: topAligned ? 7 : 0 };
  return <View style={[place, { backgroundColor: color ?? c.primary }]} />;
}

export function RedDot({ style }: { style?: StyleProp<ViewStyle> }) {
  const { c } = useTheme();
  return <View style={[{ width: 9, height: 9, borderRadius: 4.5, backgroundColor: c.badge }, style]} />;
}
