import { StyleSheet, View } from 'react-native';

import { KitIcon } from '@/kit/icons/KitIcon';
import { Press } from '@/kit/press/Press';
import { useTheme } from '@/kit/theme/useTheme';

interface StarsProps {
  value: number;
  size: number;
  /** Without it the stars only show. */
  onPick?: (stars: number) => void;
}

export function Stars({ value, size, onPick }: StarsProps) {
  const { c } = useTheme();
  return (
    <View style={styles.row}>
      {[1, 2, 3, 4, 5].map((stars) => (
        <Press
          key={stars}
          role="button"
          aria-label={`${stars} ★`}
          hitSlop={6}
          disabled={!onPick}
          onPress={() => onPick?.(stars)}
        >
          <KitIcon name="star" size={size} stroke={1.9} color={c.gold.ink} filled={stars <= value} />
        </Press>
      ))}
    </View>
  );
}

const styles = StyleSheet.create({ row: { flexDirection: 'row', gap: 6 } });
