import { StyleSheet, View } from 'react-native';

import { useStrings } from '@/core/locale/useStrings';
import { ProgressBar } from '@/kit/figures/ProgressBar';
import { Text } from '@/kit/text/Text';
import { useTheme } from '@/kit/theme/useTheme';

/** This month's places for made-to-order work. */
export function SlotsBar({ left, all }: { left: number; all: number }) {
  const { c } = useTheme();
  const { mto } = useStrings().work;
  const count = mto.slotsLeft(left, all);
  return (
    <View style={styles.stack}>
      <View style={styles.row}>
        <Text variant="m">{mto.thisMonth}</Text>
        <Text variant="caption" weight="bold" numberOfLines={1} style={{ color: c.primary }}>
          {left > 0 ? count : mto.full}
        </Text>
      </View>
      <ProgressBar value={all > 0 ? (all - left) / all : 1} tone="scarce" accessibilityLabel={count} />
    </View>
  );
}

const styles = StyleSheet.create({
  stack: { gap: 8 },
  row: { flexDirection: 'row', justifyContent: 'space-between', gap: 12 },
});
