/*
 * Draws a label between two hairlines in one row.
 */
import { StyleSheet, View } from 'react-native';

import { Text } from '@/kit/text/Text';
import { typeStyle } from '@/kit/text/typeScale';
import { useTheme } from '@/kit/theme/useTheme';

export function OrDivider({ label }: { label: string }) {
  const { c } = useTheme();
  // The same element stands on both sides. Each copy has flex 1, so they share the width left by
  // the label equally and keep it centred.
  const line = <View style={[styles.line, { backgroundColor: c.hairline }]} />;
  return (
    <View style={styles.row}>
      {line}
      <Text style={[typeStyle('label'), { color: c.ink3 }]}>{label}</Text>
      {line}
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: 12 },
  line: { flex: 1, height: 1 },
});
