import { useQuery } from '@tanstack/react-query';

import { useLocale } from '@/core/locale/useLocale';
import { useStrings } from '@/core/locale/useStrings';
import { ranksQuery, testDetailQuery } from '@/core/queries/tests';
import { PurposeLine } from '@/kit/page/PurposeLine';
import { EmptyState } from '@/kit/states/EmptyState';
import { SkeletonList } from '@/kit/states/SkeletonList';
import { ProgramActionScreen } from '@/shell/ProgramActionScreen';

import { dayDate } from '../frame/testLabels';
import { TestsBar } from '../frame/TestsBar';
import { TestsFailed } from '../frame/TestsFailed';
import { useTestsCtx } from '../frame/useTestsCtx';
import { LeaderRows } from './LeaderRows';

/** How everybody did. */
export function TestRanksPage({ testId }: { testId: string }) {
  const { communityId } = useTestsCtx();
  const locale = useLocale();
  const words = useStrings().tests;
  const query = useQuery(ranksQuery(communityId, testId));
  const test = useQuery(testDetailQuery(communityId, testId)).data;
  const ranks = query.data;
  const comesOn = test?.rankAfterClose && test.state !== 'closed' ? test.closesAt : null;
  return (
    <ProgramActionScreen top={<TestsBar title={words.ranks} section={test?.title ?? words.title} />}>
      {ranks && ranks.rows.length > 0 ? <PurposeLine text={words.takenBy(ranks.rows.length)} /> : null}
      {ranks && ranks.rows.length > 0 ? <LeaderRows ranks={ranks} max={test?.maxScore} /> : null}
      {ranks?.rows.length === 0 ? (
        <EmptyState
          kitIcon="trophy"
          title={words.noRanks}
          body={comesOn ? words.ranksOn(dayDate(comesOn, locale)) : words.noRanksBody}
        />
      ) : null}
      {ranks ? null : query.error ? (
        <TestsFailed error={query.error} onRetry={query.refetch} />
      ) : (
        <SkeletonList variant="row" count={5} />
      )}
    </ProgramActionScreen>
  );
}
