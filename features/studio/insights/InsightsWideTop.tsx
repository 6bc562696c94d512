/*
 * Puts the net of the last entry in `weeks` on a card as a large figure and hands the same array
 * to the chart below it. The figure relies on the order: with the newest week first, it would show
 * the oldest one's sum. An empty list gives a figure of 0.
 */
import { StyleSheet } from 'react-native';

import { wholeRupees } from '@/core/format/money';
import { useStrings } from '@/core/locale/useStrings';
import { Card } from '@/kit/cards/Card';
import { Text } from '@/kit/text/Text';
import { typeStyle } from '@/kit/text/typeScale';
import { font } from '@/kit/theme/font';
import { fs } from '@/kit/theme/typeSizes';
import { useTheme } from '@/kit/theme/useTheme';

import { type WeekBar, WeekBars } from './WeekBars';

/** What a community earned in its last weeks, in paise: the newest as a figure, all of them as a chart. */
export function InsightsWideTop({ weeks }: { weeks: readonly WeekBar[] }) {
  const { c } = useTheme();
  const { earned } = useStrings().manageTab.wide.ins;
  return (
    <Card>
      <Text style={[styles.label, { color: c.meta }]}>{earned}</Text>
      <Text style={[styles.figure, { color: c.ink }]}>{wholeRupees(weeks.at(-1)?.net ?? 0)}</Text>
      <WeekBars weeks={weeks} />
    </Card>
  );
}

const styles = StyleSheet.create({
  label: typeStyle('meta'),
  figure: {
    fontFamily: font.rn.bold,
    fontSize: fs.h1,
    lineHeight: fs.h1 + 8,
    marginTop: 4,
    marginBottom: 18,
  },
});
