/*
 * Sets two columns side by side: the aside keeps its fixed width and the main column takes the
 * rest.
 */
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

import { useWideKind } from '../layout/windowKind';

interface WideSplitProps {
  main: ReactNode;
  aside: ReactNode;
  asideWidth?: number;
}

/** A page's main column beside what one buys or does there. */
export function WideSplit({ main, aside, asideWidth = 340 }: WideSplitProps) {
  const kind = useWideKind();
  return (
    <View style={[styles.split, { gap: kind === 'web' ? 24 : 20 }]}>
      <View style={styles.main}>{main}</View>
      <View style={{ width: asideWidth, flexShrink: 0 }}>{aside}</View>
    </View>
  );
}

/**
 * Aligning to the start lets each column keep its own height; `minWidth: 0` lets long content in
 * the main column shrink.
 */
const styles = StyleSheet.create({
  split: { flexDirection: 'row', alignItems: 'flex-start' },
  main: { flex: 1, minWidth: 0 },
});
