/*
 * Draws a one-line heading that fills its row, followed by an optional short text in the primary
 * colour.
 */
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

import { Text } from '../../../text/Text';
import { typeStyle } from '../../../text/typeScale';
import { font } from '../../../theme/font';
import { fs, lh } from '../../../theme/typeSizes';
import { useTheme } from '../../../theme/useTheme';

/** The heading of a part of a tool, with a word at its end. */
export function CreatorSectionLabel({ children, right }: { children: ReactNode; right?: string }) {
  const { c } = useTheme();
  return (
    <View style={styles.row}>
      <Text role="heading" numberOfLines={1} style={[typeStyle('section'), styles.label, { color: c.ink }]}>
        {children}
      </Text>
      {right ? <Text style={[styles.right, { color: c.primary }]}>{right}</Text> : null}
    </View>
  );
}

/**
 * `flex: 1` with `minWidth: 0` lets a long heading shrink and be cut, so the text at the end keeps
 * its full width. The row brings its own top margin and side padding, which a parent should not
 * add again.
 */
const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: 12, paddingHorizontal: 12, marginTop: 12 },
  label: { flex: 1, minWidth: 0 },
  right: { fontFamily: font.rn.bold, fontSize: fs.meta, lineHeight: lh.meta, letterSpacing: 0 },
});
