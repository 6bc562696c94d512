import { StyleSheet, View } from 'react-native';

import type { AttendanceMark } from '@/contract/batches';
import { useStrings } from '@/core/locale/useStrings';
import { Text } from '@/kit/text/Text';
import { typeStyle } from '@/kit/text/typeScale';
import { useTheme } from '@/kit/theme/useTheme';

const LOOKS = {
  present: { family: 'mint', glyph: '✓' },
  late: { family: 'mint', glyph: '✓' },
  absent: { family: 'red', glyph: '✗' },
  excused: { family: 'gold', glyph: '–' },
} as const satisfies Record<NonNullable<AttendanceMark>, unknown>;

interface AttendanceSquaresProps {
  /** Oldest first. */
  marks: readonly AttendanceMark[];
  height?: number;
}

/** One square for each class. */
export const AttendanceSquares = ({ marks, height = 28 }: AttendanceSquaresProps) => (
  <View style={styles.row}>
    {marks.map((mark, at) => (
      // eslint-disable-next-line react/no-array-index-key
      <Square key={at} mark={mark} height={height} />
    ))}
  </View>
);

function Square({ mark, height }: { mark: AttendanceMark; height: number }) {
  const { c } = useTheme();
  const { batches } = useStrings();
  const look = mark && LOOKS[mark];
  return (
    <View
      accessible
      role="img"
      aria-label={mark ? batches[mark] : batches.notMarked}
      style={[styles.square, { height, backgroundColor: look ? c[look.family].tint : c.inset }]}
    >
      {look ? <Text style={[typeStyle('count'), { color: c[look.family].ink }]}>{look.glyph}</Text> : null}
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', gap: 5 },
  square: { flex: 1, borderRadius: 7, alignItems: 'center', justifyContent: 'center' },
});
