/*
 * Draws a read-only row of a form: a title with an optional note under it, and the value at the
 * end. It has no input and no press.
 */
import { StyleSheet, View } from 'react-native';

import { Text } from '../../../text/Text';
import { font } from '../../../theme/font';
import { fs, lh } from '../../../theme/typeSizes';
import { useTheme } from '../../../theme/useTheme';
import { useRowRoom } from '../../../forms/useRowRoom';

/** A value that the form works out itself. */
export function ReadRow({ title, meta, value }: { title: string; meta?: string; value: string }) {
  const { c } = useTheme();
  // The hook that `PadRow` and `FieldLabelRow` use too, with the same first number, which keeps
  // this row in line with them.
  const room = useRowRoom(18, 12);
  return (
    <View style={[styles.row, room]}>
      <View style={styles.words}>
        <Text style={[styles.title, { color: c.ink }]}>{title}</Text>
        {meta ? <Text style={[styles.meta, { color: c.meta }]}>{meta}</Text> : null}
      </View>
      <Text style={[styles.value, { color: c.ink }]}>{value}</Text>
    </View>
  );
}

/**
 * The words take the free width and may shrink below their content, so a long title wraps in its
 * own column while the value keeps its natural width.
 */
const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: 12 },
  words: { flex: 1, minWidth: 0 },
  title: { fontFamily: font.rn.semibold, fontSize: fs.name, lineHeight: lh.name, letterSpacing: 0 },
  meta: {
    fontFamily: font.rn.regular,
    fontSize: fs.meta,
    lineHeight: lh.meta,
    letterSpacing: 0,
    marginTop: 1,
  },
  value: { fontFamily: font.rn.bold, fontSize: fs.heading, lineHeight: lh.heading, letterSpacing: 0 },
});
