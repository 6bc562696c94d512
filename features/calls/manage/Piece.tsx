import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

import { useTheme } from '@/kit/theme/useTheme';

/** A run of pieces reads as one card, though a list draws each by itself. */
export function Piece({ first, last, children }: { first: boolean; last: boolean; children: ReactNode }) {
  const { c } = useTheme();
  const look = { backgroundColor: c.sheet, borderTopColor: c.hairline };
  return (
    <View style={[styles.piece, look, first ? styles.first : styles.lined, last && styles.last]}>
      {children}
    </View>
  );
}

const styles = StyleSheet.create({
  piece: { overflow: 'hidden' },
  lined: { borderTopWidth: 1 },
  first: { borderTopLeftRadius: 18, borderTopRightRadius: 18 },
  last: { borderBottomLeftRadius: 18, borderBottomRightRadius: 18 },
});
