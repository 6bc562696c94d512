import { StyleSheet, View } from 'react-native';

import { useTheme } from '../theme/useTheme';

/** Steps taken of steps to take. */
export function ChatSegments({ total, done, label }: { total: number; done: number; label: string }) {
  const { c } = useTheme();
  return (
    <View accessible accessibilityLabel={label} style={styles.row}>
      {Array.from({ length: Math.max(1, total) }, (_, at) => (
        <View key={at} style={[styles.segment, { backgroundColor: at < done ? c.primary : c.track }]} />
      ))}
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', gap: 4 },
  segment: { flex: 1, height: 5, borderRadius: 2.5 },
});
