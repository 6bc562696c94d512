/*
 * Lays the columns in a clipped row of fixed height. The band comes before the children, so it is
 * drawn behind them, and its place is counted in the cells of Column to stay in line with the
 * rows.
 */
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

import { useLayer } from '@/kit/contexts';
import { useTheme } from '@/kit/theme/useTheme';

import { CELL, WHEEL } from './Column';

/** Columns side by side, with a band behind the row that counts. */
export function Wheel({ children }: { children: ReactNode }) {
  const { c } = useTheme();
  // Only a wheel on the page layer gets a ground of its own; elsewhere the surface below shows
  // through.
  const ground = useLayer() === 'page' ? c.sheet : undefined;
  return (
    <View style={[styles.wheel, { backgroundColor: ground }]}>
      <View style={[styles.band, { backgroundColor: c.inset }]} />
      {children}
    </View>
  );
}

const styles = StyleSheet.create({
  wheel: {
    height: WHEEL,
    flexDirection: 'row',
    overflow: 'hidden',
    paddingHorizontal: 8,
    borderRadius: 18,
    borderCurve: 'continuous',
  },
  band: { position: 'absolute', top: 2 * CELL, left: 8, right: 8, height: CELL, borderRadius: 12 },
});
