import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

import { useWideKind } from '@/kit/layout/windowKind';
import { usePageColumns } from '@/shell/wide/wideWindow';

interface WideSplitProps {
  main: ReactNode;
  side: ReactNode;
  sideWidth?: number;
  /** The home's top stands above both columns, so the side needs no air of its own. */
  topOutside?: boolean;
}

export function useIsSplit() {
  const kind = useWideKind();
  return usePageColumns('home') > 1 && (kind === 'tablet' || kind === 'web');
}

/** A home's side column: beside the main one where there is room, else under it. */
export function WideSplit({ main, side, sideWidth = 340, topOutside = false }: WideSplitProps) {
  const web = useWideKind() === 'web';
  if (!useIsSplit())
    return (
      <>
        {main}
        {side}
      </>
    );
  return (
    <View style={[styles.row, web && styles.webRow]}>
      <View style={styles.main}>{main}</View>
      <View style={[{ width: sideWidth }, web && !topOutside && styles.webSide]}>{side}</View>
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'flex-start', gap: 24 },
  webRow: { gap: 32 },
  main: { flex: 1, minWidth: 0 },
  webSide: { paddingTop: 12 },
});
