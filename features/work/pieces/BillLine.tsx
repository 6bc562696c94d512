import { StyleSheet, View } from 'react-native';

import { Text } from '@/kit/text/Text';

/** One line of a list card that says what something costs or holds. */
export const BillLine = ({ label, value }: { label: string; value: string }) => (
  <View style={styles.line}>
    <Text variant="m" style={styles.label}>
      {label}
    </Text>
    <Text selectable weight="bold" numberOfLines={1}>
      {value}
    </Text>
  </View>
);

const styles = StyleSheet.create({
  line: { flexDirection: 'row', alignItems: 'center', gap: 12, paddingVertical: 10, paddingHorizontal: 14 },
  label: { flex: 1, minWidth: 0 },
});
