import { StyleSheet, View } from 'react-native';

import { KitIcon } from '@/kit/icons/KitIcon';
import { Press } from '@/kit/press/Press';
import { useTheme } from '@/kit/theme/useTheme';

interface StarsProps {
  /** 1 to 5; null before the first rating. */
  value: number | null;
  /** Without it they only show. */
  onRate?: (stars: number) => void;
  disabled?: boolean;
}

export function Stars({ value, onRate, disabled = false }: StarsProps) {
  const { isDark } = useTheme();
  const isOff = disabled || !onRate;
  return (
    <View style={styles.row}>
      {[1, 2, 3, 4, 5].map((star) => {
        const on = value !== null && star <= value;
        const color = on ? '#E3A008' : isDark ? '#3A4254' : '#D5D9E2';
        return (
          <Press
            key={star}
            role="button"
            aria-label={`${star} ★`}
            accessibilityState={{ selected: star === value, disabled: isOff }}
            hitSlop={4}
            disabled={isOff}
            onPress={() => onRate?.(star)}
            style={styles.star}
          >
            <KitIcon name="star" size={26} color={color} filled />
          </Press>
        );
      })}
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', gap: 4 },
  star: { padding: 5 },
});
