import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

import { useStatusInset } from '@/kit/layout/statusInset';

/** Buttons over the two ends of a hero; touches between them go through to it. */
export function HeroBar({ left, right }: { left?: ReactNode; right?: ReactNode }) {
  const inset = useStatusInset();
  return (
    <View style={[styles.bar, { top: inset + 6 }]}>
      <View style={styles.end}>{left}</View>
      <View style={styles.end}>{right}</View>
    </View>
  );
}

const styles = StyleSheet.create({
  bar: {
    position: 'absolute',
    left: 16,
    right: 16,
    zIndex: 5,
    flexDirection: 'row',
    justifyContent: 'space-between',
    pointerEvents: 'box-none',
  },
  end: { flexDirection: 'row', gap: 8, pointerEvents: 'box-none' },
});
