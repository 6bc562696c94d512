import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

import { ONE_COLUMN_MAX, useWideShell } from '@/kit/layout/windowKind';

/** A direct chat that is a page: on a wide window it stands as a card. */
export function DmColumn({ children }: { children: ReactNode }) {
  return <View style={[styles.column, useWideShell() && styles.card]}>{children}</View>;
}

const styles = StyleSheet.create({
  card: { marginVertical: 16, borderRadius: 24, borderCurve: 'continuous', overflow: 'hidden' },
  column: { flex: 1, width: '100%', maxWidth: ONE_COLUMN_MAX, alignSelf: 'center' },
});
