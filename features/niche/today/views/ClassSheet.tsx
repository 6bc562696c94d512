/*
 * Draws the card of the day for a class: a calendar leaf, and beside it the lead, the title, one
 * line with time, place and anything further, and the buttons.
 */
import { StyleSheet, View } from 'react-native';

import { Card } from '@/kit/cards/Card';
import { CalendarDate } from '@/kit/figures/CalendarDate';
import { Text } from '@/kit/text/Text';
import { font } from '@/kit/theme/font';
import { fs, lh } from '@/kit/theme/typeSizes';
import { useTheme } from '@/kit/theme/useTheme';

import { Minis } from './sheetParts';
import type { TodayClass, TodayView } from './TodayView';

/**
 * Only the minis are taken from view. The words come from cal, so a body or note set on the view
 * is not shown here.
 */
export function ClassSheet({ view, cal }: { view: TodayView; cal: TodayClass }) {
  const { c } = useTheme();
  const meta = [styles.meta, { color: c.meta }];
  // For the time and the place, which are nested in the meta line and stand out by weight and
  // colour.
  const strong = [styles.meta, { fontFamily: font.rn.semibold, color: c.accentInk }];
  return (
    <Card kind="bare" style={styles.card} testID="today-card">
      <CalendarDate iso={cal.at} word={cal.word} />
      <View style={styles.lines}>
        <Text style={meta}>{cal.lead}</Text>
        <Text style={[styles.title, { color: c.ink }]}>{cal.title}</Text>
        <Text style={meta}>
          <Text style={strong}>{cal.time}</Text> · <Text style={strong}>{cal.place}</Text>
          {cal.rest ? ` · ${cal.rest}` : null}
        </Text>
        <Minis minis={view.minis} />
      </View>
    </Card>
  );
}

const styles = StyleSheet.create({
  card: { flexDirection: 'row', alignItems: 'flex-start', gap: 12, padding: 16 },
  lines: { flex: 1, gap: 2 },
  meta: { fontFamily: font.rn.regular, fontSize: fs.rowMeta, lineHeight: lh.rowMeta },
  title: { fontFamily: font.rn.semibold, fontSize: fs.rowTitle, lineHeight: lh.rowTitle },
});
