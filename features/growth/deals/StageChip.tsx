/*
 * Shows a deal's stage as a dot and a word in one colour. `status` is a plain string, so a stage
 * without a label is shown as it came instead of leaving the chip blank.
 */
import { StyleSheet, View } from 'react-native';

import { useStrings } from '@/core/locale/useStrings';
import { Text } from '@/kit/text/Text';
import { typeStyle } from '@/kit/text/typeScale';
import { useTheme } from '@/kit/theme/useTheme';

/** The stage of a brand deal: a dot and a word. */
export function StageChip({ status, size = 12 }: { status: string; size?: number }) {
  const { c } = useTheme();
  const labels: Partial<Record<string, string>> = useStrings().growth.brand.status;
  // Only these three have a colour of their own; 'done', 'declined' and an unknown stage take
  // `ink3` below.
  const colours: Partial<Record<string, string>> = {
    new: c.primary,
    negotiating: c.gold.ink,
    live: c.mint.ink,
  };
  const color = colours[status] ?? c.ink3;
  return (
    <View style={styles.chip}>
      <View style={[styles.dot, { backgroundColor: color }]} />
      <Text numberOfLines={1} style={[typeStyle('pill'), { color, fontSize: size, lineHeight: size + 3 }]}>
        {labels[status] ?? status}
      </Text>
    </View>
  );
}

/**
 * The radius is more than half of 7, which makes the dot a full circle.
 */
const styles = StyleSheet.create({
  chip: { flexDirection: 'row', alignItems: 'center', gap: 5 },
  dot: { width: 7, height: 7, borderRadius: 4 },
});
