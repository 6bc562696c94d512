/*
 * Sets one row of a bill, with a one-line label that takes the spare width and a value after it.
 * The two flags work apart: `danger` tones the label, while `green` colours the value.
 */
import { StyleSheet, View } from 'react-native';

import { Text } from '@/kit/text/Text';
import { useTheme } from '@/kit/theme/useTheme';

interface BillLineProps {
  label: string;
  value: string;
  /** The value is good news: free delivery, a saving. */
  green?: boolean;
  danger?: boolean;
}

export function BillLine({ label, value, green = false, danger = false }: BillLineProps) {
  const { c } = useTheme();
  return (
    <View style={styles.line}>
      <Text numberOfLines={1} tone={danger ? 'danger' : 'meta'} style={styles.label}>
        {label}
      </Text>
      <Text weight="semibold" style={{ color: green ? c.mint.ink : c.ink }}>
        {value}
      </Text>
    </View>
  );
}

const styles = StyleSheet.create({
  line: { flexDirection: 'row', alignItems: 'baseline', gap: 12 },
  label: { flex: 1, minWidth: 0 },
});
