import { StyleSheet, View } from 'react-native';

import { Card } from './Card';
import { CARD_BLOCKS } from '../contexts';
import { columnInk, type StatItem } from './statItem';
import { FitText } from '../text/FitText';
import { Text } from '../text/Text';
import { font } from '../theme/font';
import { useTheme } from '../theme/useTheme';

/** Figures side by side on one card. */
export function StatCard({ stats }: { stats: readonly StatItem[] }) {
  const { c } = useTheme();
  return (
    <Card kind="list" style={styles.row}>
      {stats.map(({ label, value, tone }, at) => (
        <View key={label} style={[styles.column, at > 0 && [styles.ruled, { borderColor: c.hairline }]]}>
          <FitText style={[styles.value, { color: columnInk(tone, c) }]}>{value}</FitText>
          <Text numberOfLines={1} style={[styles.label, { color: c.meta }]}>
            {label}
          </Text>
        </View>
      ))}
    </Card>
  );
}
CARD_BLOCKS.add(StatCard);

const styles = StyleSheet.create({
  row: { flexDirection: 'row' },
  column: { flex: 1, minWidth: 0, paddingVertical: 14, paddingHorizontal: 16 },
  ruled: { borderLeftWidth: StyleSheet.hairlineWidth },
  value: { fontFamily: font.rn.bold, fontSize: 20, lineHeight: 26 },
  label: { fontFamily: font.rn.regular, fontSize: 14, lineHeight: 19, marginTop: 2 },
});
