import { StyleSheet, View } from 'react-native';

import { useStrings } from '@/core/locale/useStrings';
import { AnyIcon } from '@/kit/icons/AnyIcon';
import { Text } from '@/kit/text/Text';
import { useTheme } from '@/kit/theme/useTheme';

export function TripIncluded({ items }: { items: readonly string[] }) {
  const { trip } = useStrings().lightKinds;
  const [backgroundColor, color] = useTheme().isDark ? ['#0D2D2F', '#5EEAD4'] : ['#E1F7F3', '#0E6B60'];
  if (items.length === 0) return null;
  return (
    <View role="list" aria-label={trip.included} style={styles.chips}>
      {items.map((item) => (
        <View key={item} role="listitem" style={[styles.chip, { backgroundColor }]}>
          <AnyIcon name="check" size={12} color={color} />
          <Text variant="m" weight="bold" style={{ color, flexShrink: 1 }}>
            {item}
          </Text>
        </View>
      ))}
    </View>
  );
}

const styles = StyleSheet.create({
  chips: { flexDirection: 'row', flexWrap: 'wrap', gap: 6 },
  chip: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 5,
    minHeight: 26,
    maxWidth: '100%',
    paddingHorizontal: 9,
    borderRadius: 8,
  },
});
