import { StyleSheet, View } from 'react-native';

import { learnText } from '@/kit/learn/learnText';
import { Text } from '@/kit/text/Text';

export const TicketFacts = ({ facts }: { facts: readonly (readonly [label: string, value: string])[] }) => (
  <View style={styles.row}>
    {facts.map(([label, value]) => (
      <View key={label} style={styles.cell}>
        <Text tone="meta" style={[learnText.m, styles.centred]}>
          {label}
        </Text>
        <Text style={[learnText.t, styles.centred]}>{value}</Text>
      </View>
    ))}
  </View>
);

const styles = StyleSheet.create({
  row: { flexDirection: 'row', gap: 8 },
  cell: { flex: 1, minWidth: 0, gap: 2 },
  centred: { textAlign: 'center' },
});
