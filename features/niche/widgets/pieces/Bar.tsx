import { StyleSheet, View } from 'react-native';

import { shareOf } from '@/kit/figures/shareOf';
import { Grad } from '@/kit/pictures/Grad';
import { useTheme } from '@/kit/theme/useTheme';

export function Bar({ value, hot }: { value: number; hot?: boolean }) {
  const { c } = useTheme();
  const percent = Math.round(shareOf(value) * 100);
  return (
    <View
      role="progressbar"
      aria-valuemin={0}
      aria-valuemax={100}
      aria-valuenow={percent}
      style={[styles.round, { backgroundColor: c.inset }]}
    >
      <View style={[styles.round, { width: `${percent}%`, backgroundColor: c.primary }]}>
        {hot ? <Grad colors={['#F59E0B', '#DC2626']} angle={90} /> : null}
      </View>
    </View>
  );
}

const styles = StyleSheet.create({ round: { height: 6, borderRadius: 3, overflow: 'hidden' } });
