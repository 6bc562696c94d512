import { StyleSheet } from 'react-native';

import { Press } from '@/kit/press/Press';
import { tapSlop } from '@/kit/buttons/tapSlop';
import { Text } from '@/kit/text/Text';
import { typeStyle } from '@/kit/text/typeScale';
import { useTheme } from '@/kit/theme/useTheme';

interface PickChipProps {
  label: string;
  selected: boolean;
  onPress: () => void;
  on?: 'canvas' | 'card';
  filter?: boolean;
  compact?: boolean;
}

export function PickChip(props: PickChipProps) {
  const { label, selected, onPress, on = 'canvas', filter = false, compact = false } = props;
  const { c, isDark } = useTheme();
  const fill = selected ? (filter ? c.ink : c.primarySolid) : on === 'canvas' ? c.sheet : c.inset;
  const chosenInk = filter && isDark ? '#0D111C' : '#FFFFFF';
  return (
    <Press
      role="button"
      accessibilityState={{ selected }}
      hitSlop={tapSlop(44, HEIGHT)}
      onPress={onPress}
      style={[styles.chip, compact && styles.compact, { backgroundColor: fill }]}
    >
      <Text
        numberOfLines={1}
        style={[typeStyle('chip'), { color: selected ? chosenInk : compact ? c.ink2 : c.ink }]}
      >
        {label}
      </Text>
    </Press>
  );
}

const HEIGHT = 38;
const styles = StyleSheet.create({
  chip: {
    minHeight: HEIGHT,
    justifyContent: 'center',
    paddingHorizontal: 14,
    borderRadius: HEIGHT / 2,
    borderCurve: 'continuous',
  },
  compact: { minHeight: 34, paddingHorizontal: 12 },
});
