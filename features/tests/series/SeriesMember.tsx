/*
 * Shows a series to a member: progress, the test to take next, the other untaken ones, and the
 * results. SeriesMember splits `series.tests` into `next`, `rest` and `taken`, which never share a
 * test, and draws a section for each that has something in it. NextTest and Results then read the
 * details of their tests by id, so the number of requests follows from what is mounted, not from
 * the length of the series. A locked series has no next test and gets a bar that leads to its
 * product.
 */
import { useQueries, useQuery } from '@tanstack/react-query';
import { useRouter } from 'expo-router';
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

import type { Test, TestSeries } from '@/contract/tests';
import { useDay } from '@/core/clock/useTimely';
import { rupees } from '@/core/format/rupees';
import { useLocale } from '@/core/locale/useLocale';
import { useStrings } from '@/core/locale/useStrings';
import { testDetailQuery } from '@/core/queries/tests';
import { IncludesAccessLine } from '@/features/payments/included/IncludesAccess';
import { Button } from '@/kit/buttons/Button';
import { Card } from '@/kit/cards/Card';
import { FirstRows } from '@/kit/list/FirstRows';
import { SectionLabel } from '@/kit/page/SectionLabel';
import { Row } from '@/kit/rows/Row';
import { Text } from '@/kit/text/Text';
import { typeStyle } from '@/kit/text/typeScale';
import { useTheme } from '@/kit/theme/useTheme';
import { toHref } from '@/shell/toHref';

import { num, soonLabel } from '../frame/testLabels';
import { useTestsCtx } from '../frame/useTestsCtx';
import { openFirst } from '../home/testLine';
import { TestRow } from '../home/TestRow';
import { newestFirst } from '../quiz/quizMoments';
import { FactChip, HeroCard, KIND_VIOLET, KindLabel, REPORT_VIOLET, Stat } from './pieces';
import { SeriesScreen } from './SeriesScreen';

interface SeriesMemberProps {
  series: TestSeries;
  /**
   * Handed to SeriesScreen as it is.
   */
  top: ReactNode;
}

/** A series for those who take it, or may buy it. */
export function SeriesMember({ series, top }: SeriesMemberProps) {
  const { c } = useTheme();
  const router = useRouter();
  const { communityId } = useTestsCtx();
  const { tests: words } = useStrings();
  const { tests, locked, pricePaise, description } = series;
  // Goes by `attempted` alone, so a test that was taken stays here whether it is open or closed.
  const taken = newestFirst(tests.filter(({ attempted }) => attempted));
  // The first open test not yet attempted, in the series' own order, as no sorting has happened
  // yet. In a locked series it is undefined, and the open tests fall into `rest`.
  const next = locked ? undefined : tests.find(({ attempted, state }) => !attempted && state === 'open');
  // Compares by reference, which holds because `next` comes out of the same array. With A
  // attempted, B closed and C open, `taken` is [A], `next` is C and `rest` is [B].
  const rest = openFirst(tests.filter((test) => !test.attempted && test !== next));
  const openTest = ({ id }: Test) => router.push(toHref(`/community/${communityId}/tests/${id}`));
  // Serves free series too: a locked one without a price has another button title but the same way
  // to its product.
  const buy = () => router.push(toHref(`/community/${communityId}/market/products/${series.productId}`));
  // Counts closed tests whether or not they were taken, so this figure can overlap with `taken`
  // and the two need not add up to the total.
  const closed = tests.filter(({ state }) => state === 'closed').length;
  const questions = tests.reduce((sum, { questionCount }) => sum + questionCount, 0);
  // The strip has one piece per test in the series' order, so gaps show which tests are untaken
  // and not just how many. `first={20}` on the results matters for the network as well: each row
  // handed to Results costs a detail request, and a series with a test a day would otherwise send
  // hundreds at once.
  return (
    <SeriesScreen
      series={series}
      top={top}
      bar={
        locked ? (
          <Button send title={pricePaise ? words.buyFor(rupees(pricePaise)) : words.getFree} onPress={buy} />
        ) : null
      }
    >
      <HeroCard colors={taken.length === tests.length ? REPORT_VIOLET : KIND_VIOLET}>
        <KindLabel icon="list" label={words.series} color="#FFFFFF" />
        <Text role="heading" style={[typeStyle('title'), styles.white]}>
          {series.name}
        </Text>
        <View
          role="progressbar"
          aria-label={words.takenOf(taken.length, tests.length)}
          style={[styles.strip, tests.length > 50 && styles.dense]}
        >
          {tests.map(({ id, attempted }) => (
            <View key={id} style={[styles.piece, !attempted && styles.faint]} />
          ))}
        </View>
        <View style={styles.stats}>
          <Stat value={`${taken.length}/${tests.length}`} label={words.statTaken} />
          <Stat value={String(closed)} label={words.statClosed} />
          <Stat value={String(questions)} label={words.statQuestions} />
        </View>
      </HeroCard>
      {description ? <Text style={[typeStyle('body'), { color: c.ink2 }]}>{description}</Text> : null}
      {locked ? <IncludesAccessLine communityId={communityId} productId={series.productId} /> : null}
      {next ? <SectionLabel text={words.upNext} /> : null}
      {next ? <NextTest test={next} onOpen={() => openTest(next)} /> : null}
      {rest.length > 0 ? <SectionLabel text={words.inside} /> : null}
      {rest.length > 0 ? (
        <FirstRows rows={rest}>
          {(rows) => (
            <Card kind="list" divided>
              {rows.map((test) => (
                <TestRow key={test.id} test={test} series={[series]} />
              ))}
            </Card>
          )}
        </FirstRows>
      ) : null}
      {taken.length > 0 ? <SectionLabel text={words.results} /> : null}
      {taken.length > 0 ? (
        <FirstRows first={20} rows={taken}>
          {(rows) => <Results tests={rows} onOpen={openTest} />}
        </FirstRows>
      ) : null}
    </SeriesScreen>
  );
}

/**
 * Opens the test in the same way whether or not it was begun; the detail query only decides the
 * title of the button.
 */
function NextTest({ test, onOpen }: { test: Test; onOpen: () => void }) {
  const { c } = useTheme();
  const locale = useLocale();
  const {
    tests: words,
    nicheA: { tests: testsWords },
  } = useStrings();
  const { title, questionCount, durationS, closesAt } = test;
  const now = useDay();
  const { communityId } = useTestsCtx();
  // False while the detail is loading or if it fails, so the button says start until an attempt in
  // progress is known.
  const isBegun = !!useQuery(testDetailQuery(communityId, test.id)).data?.inProgressAttemptId;
  return (
    <Card style={styles.next}>
      <Text style={[typeStyle('heading'), { color: c.ink }]}>{title}</Text>
      <View style={styles.facts}>
        <FactChip icon="file" label={words.questions(questionCount)} />
        <FactChip icon="timer" label={words.minutes(durationS)} />
        {closesAt ? (
          <FactChip tone="mint" icon="clock" label={words.openTill(soonLabel(closesAt, locale, now))} />
        ) : null}
      </View>
      <Button title={isBegun ? words.resume : testsWords.start} onPress={onOpen} />
    </Card>
  );
}

/** Each row reads its own test: one that is slow holds up no other. */
function Results({ tests, onOpen }: { tests: readonly Test[]; onOpen: (test: Test) => void }) {
  const { c } = useTheme();
  const { communityId } = useTestsCtx();
  const { tests: words } = useStrings();
  // The reads come back in the order of the queries, so `reads[at]` belongs to `tests[at]`. Both
  // must be built from the same list in the same order, or scores would land on the wrong rows.
  const reads = useQueries({ queries: tests.map(({ id }) => testDetailQuery(communityId, id)) });
  return (
    <Card kind="list" divided>
      {tests.map((test, at) => {
        // A read without data leaves `myBest` undefined: the row keeps its title and can be
        // opened, but has no score.
        const { myBest, rankedAttempts = 0 } = reads[at]?.data ?? {};
        // A rank wins over the note that ranks are held back, and a test with neither gets no
        // second line. The score is checked by type because 0 is a real result that a plain truth
        // test would hide.
        return (
          <Row
            key={test.id}
            chevron
            title={test.title}
            meta={
              myBest?.rank
                ? words.rankLine(myBest.rank, rankedAttempts)
                : test.rankAfterClose
                  ? words.rankHeld
                  : null
            }
            right={
              typeof myBest?.score === 'number' ? (
                <Text style={[typeStyle('row'), { color: c.mint.ink }]}>
                  {num(myBest.score)}/{num(test.maxScore)}
                </Text>
              ) : null
            }
            onPress={() => onOpen(test)}
          />
        );
      })}
    </Card>
  );
}

/**
 * Above 50 tests `dense` drops the gap between pieces: at 200 tests, 199 gaps of 3 would take 597
 * before any piece had a width, more than a phone screen offers.
 */
const styles = StyleSheet.create({
  white: { color: '#FFFFFF' },
  strip: { flexDirection: 'row', gap: 3 },
  dense: { gap: 0 },
  piece: { flex: 1, height: 6, borderRadius: 3, backgroundColor: '#FFFFFF' },
  faint: { backgroundColor: 'rgba(255,255,255,0.28)' },
  stats: { flexDirection: 'row', gap: 12 },
  next: { gap: 12 },
  facts: { flexDirection: 'row', flexWrap: 'wrap', gap: 8 },
});
