import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

import { ONE_COLUMN_MAX, useWideKind, type WideKind } from '../layout/windowKind';

/** No window puts a detail page's main part beside another of the same weight. */
export const isTwoColumn = (_kind: WideKind) => false;

export const useDetailKind = useWideKind;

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

export const WideColumn = ({ children }: { children?: ReactNode }) => (
  <View style={styles.column}>{children}</View>
);

const styles = StyleSheet.create({
  split: { flexDirection: 'row', alignItems: 'flex-start' },
  main: { flex: 1, minWidth: 0 },
  column: { width: '100%', maxWidth: ONE_COLUMN_MAX, alignSelf: 'center' },
});
