import { useQuery } from '@tanstack/react-query';
import { useRouter } from 'expo-router';

import type { Test, TestSeries } from '@/contract/tests';
import { useDay } from '@/core/clock/useTimely';
import { rupees } from '@/core/format/rupees';
import { useLocale } from '@/core/locale/useLocale';
import { useStrings } from '@/core/locale/useStrings';
import { seriesQuery, testsQuery } from '@/core/queries/tests';
import { Button } from '@/kit/buttons/Button';
import { ButtonRow } from '@/kit/buttons/ButtonRow';
import { Card } from '@/kit/cards/Card';
import { KitTile } from '@/kit/cards/KitTile';
import { FirstRows } from '@/kit/list/FirstRows';
import { Tag } from '@/kit/marks/Tag';
import { SectionLabel } from '@/kit/page/SectionLabel';
import { Row } from '@/kit/rows/Row';
import { EmptyState } from '@/kit/states/EmptyState';
import { ListState } from '@/kit/states/ListState';
import { SkeletonList } from '@/kit/states/SkeletonList';
import { useNow } from '@/kit/useNow';
import { useNicheHubLabels } from '@/shell/niche/nicheHub';
import { ProgramActionScreen } from '@/shell/ProgramActionScreen';
import { toHref } from '@/shell/toHref';

import { CardList } from '../frame/CardList';
import { LongScreen } from '../frame/LongScreen';
import { num, scoreText } from '../frame/testLabels';
import { TestsBar } from '../frame/TestsBar';
import { TestsFailed } from '../frame/TestsFailed';
import { useTestsCtx } from '../frame/useTestsCtx';
import { newestFirst, quizOfToday } from '../quiz/quizMoments';
import { openFirst, seriesOrder, testLine } from './testLine';
import { TestRow } from './TestRow';
import { useOpenTest } from './useOpenTest';

/** All tests of a community. */
export function TestsHome({ title }: { title?: string }) {
  const router = useRouter();
  const { communityId, niche, staff } = useTestsCtx();
  const { tests: words } = useStrings();
  const label = useNicheHubLabels(niche)('tests');
  const now = useNow(300_000);
  const query = useQuery(testsQuery(communityId));
  const allSeries = useQuery(seriesQuery(communityId));
  const series = seriesOrder(allSeries.data ?? []);
  const tests = query.data;
  const top = <TestsBar title={title ?? label ?? words.title} />;
  const go = (path: string) => () => router.push(toHref(`/community/${communityId}/tests/${path}`));
  if (!tests)
    return (
      <ProgramActionScreen top={top}>
        {query.error ? (
          <TestsFailed error={query.error} onRetry={query.refetch} />
        ) : (
          <SkeletonList variant="row" count={5} />
        )}
      </ProgramActionScreen>
    );
  const others = tests.filter(({ kind, seriesProductId }) => kind !== 'daily_quiz' && !seriesProductId);
  const isDue = (test: Test) =>
    !staff && test.state === 'open' && !test.attempted && quizOfToday([test], now) !== undefined;
  const quizzes = newestFirst(tests.filter((test) => test.kind === 'daily_quiz' && !isDue(test)));
  const sections: [string, Test[]][] = staff
    ? [[words.title, newestFirst(others)]]
    : [
        [words.kinds.daily_quiz, tests.filter(isDue)],
        [words.toDo, openFirst(newestFirst(others.filter(({ attempted, locked }) => !attempted && !locked)))],
        [words.done, newestFirst(others.filter(({ attempted }) => attempted))],
      ];
  const filled = sections.filter(([, list]) => list.length > 0);
  // What is done stands below the series, which may have a new test.
  const first = series.length > 0 && filled[0]?.[0] === words.done ? undefined : filled[0];
  const rest = filled.filter((each) => each !== first);
  const section = ([name, list]: [string, Test[]]) => [
    <SectionLabel key={name} first={name === first?.[0]} text={name} />,
    <FirstRows key={`${name} list`} first={20} rows={list}>
      {(rows) => (
        <Card kind="list" divided>
          {rows.map((test) => (
            <TestRow key={test.id} test={test} series={series} />
          ))}
        </Card>
      )}
    </FirstRows>,
  ];
  return (
    <LongScreen top={top} bar={staff ? <Button title={words.newTest} onPress={go('new')} /> : null}>
      {/* There is one more quiz each day. */}
      <CardList
        padded
        rows={quizzes}
        keyOf={({ id }) => id}
        draw={(quiz) => <TestRow test={quiz} series={series} />}
      >
        {first ? section(first) : null}
        {series.length > 0 || allSeries.error ? <SectionLabel first={!first} text={words.allSeries} /> : null}
        {series.map((each) => (
          <SeriesCard key={each.productId} series={each} />
        ))}
        {allSeries.data ? null : <ListState query={allSeries} />}
        {rest.flatMap(section)}
        {tests.length === 0 && allSeries.data?.length === 0 ? (
          <EmptyState kitIcon="file" title={words.none} body={staff ? words.noneStaff : words.noneBody} />
        ) : null}
        {staff ? (
          <ButtonRow>
            <Button variant="secondary" title={words.newQuiz} onPress={go('new?kind=daily_quiz')} />
            <Button variant="secondary" title={words.newSeries} onPress={go('series/new')} />
          </ButtonRow>
        ) : null}
        {quizzes.length > 0 ? <SectionLabel text={words.quizzes} /> : null}
      </CardList>
    </LongScreen>
  );
}

const SHOWN = 4;

/** A series with its first tests. */
function SeriesCard({ series }: { series: TestSeries }) {
  const router = useRouter();
  const ctx = useTestsCtx();
  const { communityId } = ctx;
  const { tests: words, nicheB } = useStrings();
  const { name, tests, testCount, locked, pricePaise, asTaker } = series;
  const staff = ctx.staff && !asTaker;
  const open = () => router.push(toHref(`/community/${communityId}/tests/series/${series.productId}`));
  return (
    <Card kind="list" divided>
      <Row
        chevron
        wrap
        leading={<KitTile icon="list" tone="violet" />}
        title={name}
        meta={words.hubLine(testCount)}
        right={
          locked || staff ? (
            <Tag label={pricePaise ? rupees(pricePaise) : nicheB.batch.free} />
          ) : (
            <Tag tone="mint" label={words.mine} />
          )
        }
        onPress={open}
      />
      {(staff ? newestFirst(tests) : openFirst(tests))
        .slice(0, SHOWN)
        .map((test) =>
          staff ? (
            <TestRow key={test.id} test={test} series={[series]} />
          ) : (
            <MockRow key={test.id} test={test} series={series} />
          ),
        )}
    </Card>
  );
}

function MockRow({ test, series }: { test: Test; series: TestSeries }) {
  const strings = useStrings();
  const locale = useLocale();
  const openTest = useOpenTest();
  const {
    tests,
    nicheA: { tests: words },
    nicheB,
  } = strings;
  const { attempted, locked, mine } = test;
  const now = useDay();
  const isOpen = !locked && !attempted && test.state === 'open';
  const onPress = () => openTest(test);
  const meta = attempted
    ? typeof mine?.score === 'number'
      ? tests.mocks.done(scoreText(mine.score, test.marking), num(test.maxScore))
      : words.rowAttemptedNoScore
    : isOpen
      ? nicheB.buyRows.testLine(test.questionCount, Math.round(test.durationS / 60))
      : testLine(test, strings, { staff: false, locale, series: [series], now });
  return (
    <Row
      leading={
        attempted ? (
          <KitTile icon="check" tone="blue" />
        ) : isOpen ? (
          <KitTile icon="file" tone="teal" />
        ) : (
          <KitTile icon="lock" tone="violet" />
        )
      }
      title={test.title}
      meta={meta}
      right={
        isOpen ? (
          <Button variant="mini" title={words.start} onPress={onPress} />
        ) : attempted ? (
          <Tag tone="mint" label={tests.mocks.scored} />
        ) : (
          <Tag label={tests.mocks.locked} />
        )
      }
      onPress={onPress}
    />
  );
}
