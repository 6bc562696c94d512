/*
 * Sets a label and an already formatted amount on one line, heavier when strong, so a total stands
 * out from its parts.
 */
import { StyleSheet, View } from 'react-native';

import { Text } from '@/kit/text/Text';
import { space } from '@/kit/theme/sizes';

interface PayLineProps {
  label: string;
  value: string;
  strong?: boolean;
}

/** One line of what an order costs. */
export const PayLine = ({ label, value, strong = false }: PayLineProps) => (
  <View style={styles.line}>
    <Text
      numberOfLines={1}
      tone={strong ? 'ink' : 'meta'}
      weight={strong ? 'bold' : undefined}
      style={styles.label}
    >
      {label}
    </Text>
    <Text weight={strong ? 'extrabold' : 'bold'}>{value}</Text>
  </View>
);

/**
 * The label takes the room left and may shrink, so a long one is cut before it pushes the amount
 * away.
 */
const styles = StyleSheet.create({
  line: { flexDirection: 'row', alignItems: 'center', gap: space[3], paddingVertical: 5 },
  label: { flex: 1, minWidth: 0 },
});
