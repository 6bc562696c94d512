/*
 * Draws figures in two shapes: a wrapping row of tiles with the value over its label, and a ring
 * for a part of a whole. Both are fed by plain props and keep no state.
 */
import { StyleSheet, View } from 'react-native';

import { RingProgress } from '@/kit/figures/RingProgress';
import { ScaledText } from '@/kit/text/ScaledText';
import { useTheme } from '@/kit/theme/useTheme';

import type { HubFactRow } from '../text/HubFacts';
import { useV8Ink } from '../useV8Ink';
import { V8 } from '../V8';

/** A row of small figures, for the inside of a block. */
export function V7Stats({ stats }: { stats: readonly HubFactRow[] }) {
  const { c } = useTheme();
  const { pill, meta } = useV8Ink();
  // Stands after the hooks, which have to run in the same order on every render. Labels are the
  // keys of the tiles, so they must differ within one row.
  if (!stats.length) return null;
  return (
    <View style={styles.row}>
      {stats.map(({ label, value }) => (
        <View key={label} style={[styles.tile, { backgroundColor: pill }]}>
          <ScaledText numberOfLines={1} style={[V8.titleChat, { color: c.ink }]}>
            {value}
          </ScaledText>
          <ScaledText numberOfLines={1} style={[V8.barLabel, { color: meta }]}>
            {label}
          </ScaledText>
        </View>
      ))}
    </View>
  );
}

/**
 * A total of 0 gives an empty ring instead of a division by zero. 3 of 4 fills 0.75 and is
 * labelled "3/4".
 */
export const V7Ring = ({ value, of }: { value: number; of: number }) => (
  <RingProgress size={56} value={of ? value / of : 0} label={`${value}/${of}`} />
);

const styles = StyleSheet.create({
  row: { flexDirection: 'row', flexWrap: 'wrap', gap: 6 },
  tile: {
    flexGrow: 1,
    minWidth: 72,
    padding: 8,
    alignItems: 'center',
    borderRadius: 12,
    borderCurve: 'continuous',
  },
});
