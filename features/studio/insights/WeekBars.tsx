import { StyleSheet, View } from 'react-native';

import { shortDate } from '@/core/format/shortDate';
import { useStrings } from '@/core/locale/useStrings';
import { Grad } from '@/kit/pictures/Grad';
import { Text } from '@/kit/text/Text';
import { font } from '@/kit/theme/font';
import { fs, lh } from '@/kit/theme/typeSizes';
import { useTheme } from '@/kit/theme/useTheme';

import { barHeights } from './barHeights';

export interface WeekBar {
  /** The week's first day. */
  start: string;
  net: number;
}

interface WeekBarsProps {
  /** Oldest first, at least one. */
  weeks: readonly WeekBar[];
  /** Without it, the first, the middle and the newest week are named. */
  labelAt?: (index: number) => string;
}

/** One bar for each of the last weeks, the newest at the right and marked. */
export function WeekBars({ weeks, labelAt }: WeekBarsProps) {
  const { c } = useTheme();
  const { now } = useStrings().manageTab.wide.ins;
  const heights = barHeights(weeks.map(({ net }) => net));
  const last = weeks.length - 1;
  const middle = Math.floor(last / 2);
  const labelOf = (at: number) => {
    if (labelAt) return labelAt(at);
    if (at === last) return now;
    return at === 0 || at === middle ? shortDate(weeks[at]!.start) : '';
  };
  return (
    <View>
      <View style={styles.bars}>
        {weeks.map(({ start }, at) => (
          <View
            key={start}
            style={[styles.bar, { height: `${heights[at]!}%`, backgroundColor: c.primarySoft }]}
          >
            {at === last ? <Grad colors={c.button} angle={180} /> : null}
          </View>
        ))}
      </View>
      <View style={styles.labels}>
        {weeks.map(({ start }, at) => (
          <View key={start} style={[styles.cell, at === last && styles.lastCell]}>
            <Text
              numberOfLines={1}
              style={[styles.label, at === last && styles.lastLabel, { color: c.meta }]}
            >
              {labelOf(at)}
            </Text>
          </View>
        ))}
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  bars: { flexDirection: 'row', alignItems: 'flex-end', gap: 6, height: 140 },
  bar: {
    flex: 1,
    borderTopLeftRadius: 6,
    borderTopRightRadius: 6,
    borderBottomLeftRadius: 3,
    borderBottomRightRadius: 3,
    overflow: 'hidden',
  },
  labels: { flexDirection: 'row', gap: 6, marginTop: 6 },
  cell: { flex: 1, minWidth: 0, alignItems: 'center' },
  lastCell: { alignItems: 'flex-end' },
  // Wider than a narrow bar; browsers keep a line of text within its cell unless told otherwise.
  label: {
    width: 64,
    maxWidth: 64,
    fontFamily: font.rn.semibold,
    fontSize: fs.caption,
    lineHeight: lh.caption,
    textAlign: 'center',
  },
  lastLabel: { textAlign: 'right' },
});
