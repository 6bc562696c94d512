/*
 * Draws a thin bar filled by the share of seats taken, with a label after it. The label is
 * finished text and isn't derived from the share, so the caller keeps the two in step.
 */
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';

import { Text } from '../../../text/Text';
import { font } from '../../../theme/font';
import { fs, lh } from '../../../theme/typeSizes';
import { useTheme } from '../../../theme/useTheme';

interface SeatsBarProps {
  /** The share of seats taken, from 0 to 1. */
  taken: number;
  label: string;
  /**
   * Changes only the colour of the label; the fill stays primary.
   */
  scarce?: boolean;
  style?: StyleProp<ViewStyle>;
}

export function SeatsBar({ taken, label, scarce = false, style }: SeatsBarProps) {
  const { c, isDark } = useTheme();
  // Clamped so that a share outside the range can't give a negative or overlong fill: 1.2 becomes
  // 1 and fills 100%, -0.1 becomes 0, and 0.25 gives 25%.
  const share = Math.min(1, Math.max(0, taken));
  return (
    <View style={[styles.row, style]}>
      <View style={[styles.track, { backgroundColor: isDark ? c.track : '#E8E6F1' }]}>
        <View style={[styles.fill, { width: `${share * 100}%`, backgroundColor: c.primary }]} />
      </View>
      <Text numberOfLines={1} style={[styles.label, { color: scarce ? c.happeningInk : c.ink2 }]}>
        {label}
      </Text>
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: 8, marginTop: 7 },
  track: { flex: 1, height: 4, borderRadius: 2, overflow: 'hidden' },
  fill: { height: 4, borderRadius: 2 },
  label: { fontFamily: font.rn.bold, fontSize: fs.meta, lineHeight: lh.meta, letterSpacing: 0 },
});
