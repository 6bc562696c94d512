import { StyleSheet } from 'react-native';

import { Press } from '@/kit/press/Press';
import { Text } from '@/kit/text/Text';
import { radius } from '@/kit/theme/sizes';
import { useTheme } from '@/kit/theme/useTheme';

export function SheetButton({ title, onPress }: { title: string; onPress: () => void }) {
  const { c } = useTheme();
  return (
    <Press role="button" onPress={() => onPress()} style={[styles.button, { backgroundColor: c.sheet }]}>
      <Text variant="rowTitle" weight="bold">
        {title}
      </Text>
    </Press>
  );
}

const styles = StyleSheet.create({
  button: {
    minHeight: 48,
    paddingHorizontal: 16,
    borderRadius: radius.pill,
    alignItems: 'center',
    justifyContent: 'center',
  },
});
