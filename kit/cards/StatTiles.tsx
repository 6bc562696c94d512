import { StyleSheet, View } from 'react-native';

import { useInCard, useOnPopup } from '../contexts';
import { type StatItem, tileInk } from './statItem';
import { surfaceOf } from './surfaceOf';
import { FitText } from '../text/FitText';
import { Text } from '../text/Text';
import { typeStyle } from '../text/typeScale';
import { useTheme } from '../theme/useTheme';

/** Figures, each on a tile of its own. */
export function StatTiles({ stats, centred = false }: { stats: readonly StatItem[]; centred?: boolean }) {
  const { c } = useTheme();
  const inCard = useInCard();
  const onPopup = useOnPopup();
  return (
    <View style={styles.row}>
      {stats.map(({ label, value, tone }) => (
        <View key={label} style={[styles.tile, centred && styles.centred, surfaceOf(c, inCard || onPopup)]}>
          <FitText style={[typeStyle('stat'), { color: tileInk(tone, c) }]}>{value}</FitText>
          <Text
            numberOfLines={2}
            style={[typeStyle('statLabel'), { color: c.meta }, centred && { textAlign: 'center' }]}
          >
            {label}
          </Text>
        </View>
      ))}
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', flexWrap: 'wrap', gap: 8 },
  tile: {
    flexGrow: 1,
    flexBasis: 90,
    minWidth: 0,
    gap: 2,
    paddingVertical: 14,
    paddingHorizontal: 14,
    borderRadius: 20,
    borderCurve: 'continuous',
  },
  centred: { alignItems: 'center' },
});
