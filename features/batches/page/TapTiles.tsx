import { StyleSheet, View } from 'react-native';

import type { StatItem } from '@/kit/cards/statItem';
import { StatTiles } from '@/kit/cards/StatTiles';
import { Press } from '@/kit/press/Press';

interface TapTilesProps {
  stats: readonly StatItem[];
  /** One for each tile. */
  onPress: readonly (() => void)[];
}

/** Figures that lead to what they count. */
export const TapTiles = ({ stats, onPress }: TapTilesProps) => (
  <View>
    <StatTiles stats={stats} />
    <View style={styles.over}>
      {stats.map(({ label, value }, at) => (
        <Press
          key={label || at}
          feel="wide"
          role="button"
          aria-label={`${value} ${label}`}
          onPress={onPress[at]}
          style={styles.tile}
        />
      ))}
    </View>
  </View>
);

const styles = StyleSheet.create({
  over: { ...StyleSheet.absoluteFill, flexDirection: 'row', gap: 8 },
  tile: { flex: 1 },
});
