import { useQueries, useQuery } from '@tanstack/react-query';
import { useRouter } from 'expo-router';
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

import type { Test, TestSeries } from '@/contract/tests';
import { rupees } from '@/core/format/rupees';
import { useStrings } from '@/core/locale/useStrings';
import { seriesQuery, testDetailQuery } from '@/core/queries/tests';
import { useShareItem } from '@/features/share/useShareItem';
import { Button } from '@/kit/buttons/Button';
import { TopButton } from '@/kit/buttons/TopButton';
import { Card } from '@/kit/cards/Card';
import { SectionLabel } from '@/kit/page/SectionLabel';
import { Grad } from '@/kit/pictures/Grad';
import { Row } from '@/kit/rows/Row';
import { EmptyState } from '@/kit/states/EmptyState';
import { SkeletonList } from '@/kit/states/SkeletonList';
import { Text } from '@/kit/text/Text';
import { typeStyle } from '@/kit/text/typeScale';
import { useTheme } from '@/kit/theme/useTheme';
import { ProgramActionScreen } from '@/shell/ProgramActionScreen';
import { toHref } from '@/shell/toHref';

import { num } from '../frame/testLabels';
import { TestsBar } from '../frame/TestsBar';
import { TestsFailed } from '../frame/TestsFailed';
import { useTestsCtx } from '../frame/useTestsCtx';
import { TestRow } from '../home/TestRow';
import { SeriesAdmin } from './SeriesAdmin';

const VIOLET = ['#A78BFA', '#6D28D9'] as const;

/** Tests that are sold together: to buy, to take, or to run. */
export function SeriesPage({ productId }: { productId: string }) {
  const { communityId, staff } = useTestsCtx();
  const { tests: words } = useStrings();
  const share = useShareItem(communityId);
  const query = useQuery(seriesQuery(communityId));
  const series = query.data?.find((each) => each.productId === productId);
  const top = (
    <TestsBar
      title={series?.name ?? words.series}
      section={words.series}
      right={
        series && share && series.status === 'active' ? (
          <TopButton
            kitIcon="shareArrow"
            label={words.shareResult}
            onPress={() => void share({ slug: 'tests', id: productId, title: series.name })}
          />
        ) : null
      }
    />
  );
  if (series && !staff) return <SeriesMember series={series} top={top} />;
  return (
    <ProgramActionScreen top={top}>
      {series ? <SeriesAdmin series={series} /> : null}
      {!series && query.error ? <TestsFailed error={query.error} onRetry={query.refetch} /> : null}
      {!series && query.isPending ? <SkeletonList variant="row" count={4} /> : null}
      {!series && query.data ? (
        <EmptyState kitIcon="info" title={words.seriesGone} body={words.noneBody} />
      ) : null}
    </ProgramActionScreen>
  );
}

function SeriesMember({ series, top }: { series: TestSeries; top: ReactNode }) {
  const { c } = useTheme();
  const router = useRouter();
  const { communityId } = useTestsCtx();
  const { tests: words } = useStrings();
  const { tests, locked, pricePaise, description } = series;
  const taken = tests.filter(({ attempted }) => attempted);
  const rest = tests.filter(({ attempted }) => !attempted);
  const buy = () => router.push(toHref(`/community/${communityId}/market/products/${series.productId}`));
  return (
    <ProgramActionScreen
      top={top}
      bar={
        locked ? (
          <Button send title={pricePaise ? words.buyFor(rupees(pricePaise)) : words.getFree} onPress={buy} />
        ) : null
      }
    >
      <View style={styles.hero}>
        <Grad colors={VIOLET} radius={20} />
        <Text role="heading" style={[typeStyle('title'), styles.white]}>
          {series.name}
        </Text>
        <View role="progressbar" aria-label={words.takenOf(taken.length, tests.length)} style={styles.strip}>
          {tests.map(({ id, attempted }) => (
            <View key={id} style={[styles.piece, !attempted && styles.faint]} />
          ))}
        </View>
        <Text style={[typeStyle('body'), styles.white]}>{words.takenOf(taken.length, tests.length)}</Text>
      </View>
      {description ? <Text style={[typeStyle('body'), { color: c.ink2 }]}>{description}</Text> : null}
      {rest.length > 0 ? <SectionLabel text={words.inside} /> : null}
      {rest.length > 0 ? (
        <Card kind="list" divided>
          {rest.map((test) => (
            <TestRow key={test.id} test={test} series={[series]} />
          ))}
        </Card>
      ) : null}
      {taken.length > 0 ? <SectionLabel text={words.results} /> : null}
      {taken.length > 0 ? <Results tests={taken} /> : null}
    </ProgramActionScreen>
  );
}

/** Each row reads its own test: one that is slow holds up no other. */
function Results({ tests }: { tests: Test[] }) {
  const { c } = useTheme();
  const router = useRouter();
  const { communityId } = useTestsCtx();
  const { tests: words } = useStrings();
  const reads = useQueries({ queries: tests.map(({ id }) => testDetailQuery(communityId, id)) });
  return (
    <Card kind="list" divided>
      {tests.map((test, at) => {
        const { myBest, rankedAttempts = 0 } = reads[at]?.data ?? {};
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
            onPress={() => router.push(toHref(`/community/${communityId}/tests/${test.id}`))}
          />
        );
      })}
    </Card>
  );
}

const styles = StyleSheet.create({
  hero: { padding: 16, gap: 12, borderRadius: 20, overflow: 'hidden' },
  white: { color: '#FFFFFF' },
  strip: { flexDirection: 'row', gap: 3 },
  piece: { flex: 1, height: 6, borderRadius: 3, backgroundColor: '#FFFFFF' },
  faint: { backgroundColor: 'rgba(255,255,255,0.28)' },
});
