/*
 * Draws a series for those who run it: a card with its name, status, description and three
 * figures, and below it the tests, newest first. SeriesAdmin keeps no state and fetches nothing
 * itself; adding a test and opening one are passed up through `onAdd` and `onOpen`.
 */
import { StyleSheet, View } from 'react-native';

import type { Test, TestSeries } from '@/contract/tests';
import { rupees } from '@/core/format/rupees';
import { useStrings } from '@/core/locale/useStrings';
import { Button } from '@/kit/buttons/Button';
import { Card } from '@/kit/cards/Card';
import { StatTiles } from '@/kit/cards/StatTiles';
import { Tag } from '@/kit/marks/Tag';
import { FirstRows } from '@/kit/list/FirstRows';
import { SectionLabel } from '@/kit/page/SectionLabel';
import { Stack } from '@/kit/page/Stack';
import { Text } from '@/kit/text/Text';
import { typeStyle } from '@/kit/text/typeScale';
import { useTheme } from '@/kit/theme/useTheme';

import { TestRow } from '../home/TestRow';
import { newestFirst } from '../quiz/quizMoments';

interface SeriesAdminProps {
  series: TestSeries;
  onAdd: () => void;
  onOpen: (test: Test) => void;
}

/** A series as its team runs it. */
export function SeriesAdmin({ series, onAdd, onOpen }: SeriesAdminProps) {
  const { c } = useTheme();
  const words = useStrings().tests;
  // A missing `buyers` shows as 0. `testCount` is the series' own figure and is not counted from
  // `tests`, which alone decides whether the list is drawn.
  const { name, description, status, pricePaise, buyers = 0, testCount, tests } = series;
  // A price of 0 reads as free, just like a missing one. Without tests both the heading and the
  // list are left out, so no empty card remains.
  return (
    <Stack>
      <Card style={styles.card}>
        <View style={styles.head}>
          <Text numberOfLines={2} style={[typeStyle('title'), styles.name, { color: c.ink }]}>
            {name}
          </Text>
          <Tag tone={status === 'active' ? 'mint' : 'line'} label={words.seriesStatus[status]} />
        </View>
        {description ? <Text style={[typeStyle('body'), { color: c.ink2 }]}>{description}</Text> : null}
        <StatTiles
          stats={[
            { label: words.statPrice, value: pricePaise ? rupees(pricePaise) : words.free },
            { label: words.statBuyers, value: String(buyers) },
            { label: words.statTests, value: String(testCount) },
          ]}
        />
        <Button variant="secondary" kitIcon="plus" title={words.addTest} onPress={onAdd} />
      </Card>
      {tests.length > 0 ? <SectionLabel text={words.title} /> : null}
      {tests.length > 0 ? (
        <FirstRows rows={newestFirst(tests)}>
          {(rows) => (
            <Card kind="list" divided>
              {rows.map((test) => (
                <TestRow key={test.id} test={test} series={[series]} onOpen={onOpen} />
              ))}
            </Card>
          )}
        </FirstRows>
      ) : null}
    </Stack>
  );
}

/**
 * `flex: 1` with `minWidth: 0` lets a long name shrink and wrap beside the tag instead of pushing
 * it out of the row.
 */
const styles = StyleSheet.create({
  card: { gap: 14 },
  head: { flexDirection: 'row', alignItems: 'flex-start', gap: 10 },
  name: { flex: 1, minWidth: 0 },
});
