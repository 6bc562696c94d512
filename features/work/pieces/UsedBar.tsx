import { StyleSheet, View } from 'react-native';

import { useStrings } from '@/core/locale/useStrings';
import { Text } from '@/kit/text/Text';
import { useTheme } from '@/kit/theme/useTheme';

/** How many of the free changes are used up. */
export function UsedBar({ used, all }: { used: number; all: number }) {
  const { c } = useTheme();
  const { done } = useStrings().work;
  return (
    <View style={styles.row}>
      <Text variant="m">{done.changesUsed}</Text>
      <View style={styles.bar}>
        {Array.from({ length: all }, (_, at) => (
          <View key={at} style={[styles.piece, { backgroundColor: at < used ? c.primary : c.track }]} />
        ))}
      </View>
      <Text variant="m">{done.usedOf(used, all)}</Text>
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: 10 },
  bar: { flex: 1, flexDirection: 'row', gap: 4 },
  piece: { flex: 1, height: 5, borderRadius: 3 },
});
