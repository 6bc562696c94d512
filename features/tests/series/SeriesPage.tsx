import { useQuery } from '@tanstack/react-query';
import { useRouter } from 'expo-router';
import { useState } from 'react';

import type { TestSeries } from '@/contract/tests';
import { useStrings } from '@/core/locale/useStrings';
import { seriesQuery, testsQuery } from '@/core/queries/tests';
import { useShareItem } from '@/features/share/useShareItem';
import { TopButton } from '@/kit/buttons/TopButton';
import { EmptyState } from '@/kit/states/EmptyState';
import { SkeletonList } from '@/kit/states/SkeletonList';
import { ProgramActionScreen } from '@/shell/ProgramActionScreen';
import { toHref } from '@/shell/toHref';

import { TestsBar } from '../frame/TestsBar';
import { TestsFailed } from '../frame/TestsFailed';
import { useTestsCtx } from '../frame/useTestsCtx';
import { AddTests } from './AddTests';
import { canJoinSeries } from './canJoinSeries';
import { SeriesAdmin } from './SeriesAdmin';
import { SeriesMember } from './SeriesMember';
import { SeriesSales } from './SeriesSales';
import { SeriesScreen } from './SeriesScreen';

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
  if (series && (!staff || series.asTaker)) return <SeriesMember series={series} top={top} />;
  if (series)
    return (
      <SeriesScreen series={series} top={top}>
        <SeriesStaff series={series} />
      </SeriesScreen>
    );
  return (
    <ProgramActionScreen top={top}>
      {query.error ? <TestsFailed error={query.error} onRetry={query.refetch} /> : null}
      {query.isPending ? <SkeletonList variant="row" count={4} /> : null}
      {query.data ? <EmptyState kitIcon="info" title={words.seriesGone} body={words.noneBody} /> : null}
    </ProgramActionScreen>
  );
}

function SeriesStaff({ series }: { series: TestSeries }) {
  const router = useRouter();
  const { communityId } = useTestsCtx();
  const [isAdding, setAdding] = useState(false);
  const free = (useQuery(testsQuery(communityId)).data ?? []).filter(canJoinSeries);
  const go = (page: string) => router.push(toHref(`/community/${communityId}/tests/${page}`));
  const newTest = () => {
    setAdding(false);
    go(`new?series=${series.productId}`);
  };
  return (
    <>
      <SeriesAdmin
        series={series}
        onAdd={free.length > 0 ? () => setAdding(true) : newTest}
        onOpen={({ id }) => go(id)}
      />
      <SeriesSales series={series} />
      {isAdding ? (
        <AddTests
          productId={series.productId}
          tests={free}
          onNew={newTest}
          onClose={() => setAdding(false)}
        />
      ) : null}
    </>
  );
}
