import { useQuery } from '@tanstack/react-query';
import { Redirect, useRouter } from 'expo-router';
import { type ReactNode, useState } from 'react';

import type { TestDetail } from '@/contract/tests';
import { useStrings } from '@/core/locale/useStrings';
import { ranksQuery, testDetailQuery } from '@/core/queries/tests';
import { useOpened } from '@/core/writes/useOpened';
import { ManagePage } from '@/features/studio/ManagePage';
import { ManagePageLoading } from '@/features/studio/ManagePageLoading';
import { UnlistedNote } from '@/features/studio/UnlistedNote';
import { StatTiles } from '@/kit/cards/StatTiles';
import { Segmented } from '@/kit/choices/Segmented';
import { leaveUnlessAsked } from '@/kit/layout/leaveAskers';
import { SectionLabel } from '@/kit/page/SectionLabel';
import { EmptyState } from '@/kit/states/EmptyState';
import { ListState } from '@/kit/states/ListState';
import { SkeletonList } from '@/kit/states/SkeletonList';
import { toHref } from '@/shell/toHref';

import { num } from '../frame/testLabels';
import { TestsFailed } from '../frame/TestsFailed';
import { useTestsCtx } from '../frame/useTestsCtx';
import { LeaderRows } from '../result/LeaderRows';
import { TestBuilder } from './TestBuilder';

/** A test as its team runs it. */
export function ManageTest({ testId }: { testId: string }) {
  const { communityId } = useTestsCtx();
  const words = useStrings().tests;
  const query = useQuery(testDetailQuery(communityId, testId));
  if (query.data?.asTaker) return <Redirect href={toHref(`/community/${communityId}/tests/${testId}`)} />;
  if (query.data) return <Manager d={query.data} />;
  return (
    <ManagePage communityId={communityId} title={words.editTest}>
      {query.error ? (
        <TestsFailed error={query.error} onRetry={query.refetch} />
      ) : (
        <SkeletonList variant="row" count={4} />
      )}
    </ManagePage>
  );
}

/** Filled from the test as it stands: it may have been changed on another device. */
function Settings({ testId, head }: { testId: string; head: ReactNode }) {
  const { communityId } = useTestsCtx();
  const { editTest } = useStrings().tests;
  const { data, error, refetch } = useOpened(testDetailQuery(communityId, testId));
  return data ? (
    <TestBuilder existing={data} kind={data.kind} series={null} head={head} />
  ) : (
    <ManagePageLoading title={editTest} communityId={communityId} error={error} onRetry={refetch} />
  );
}

type Part = 'attempts' | 'settings';

const NO_RANKS = { rows: [], me: null, names: {} };

function Manager({ d }: { d: TestDetail }) {
  const router = useRouter();
  const { communityId, communityName } = useTestsCtx();
  const {
    nicheA: { tests: words },
    tests,
  } = useStrings();
  const [part, setPart] = useState<Part>(d.publishedAt ? 'attempts' : 'settings');
  const ranks = useQuery(ranksQuery(communityId, d.id));
  const head = (
    <>
      <Segmented
        options={[
          { key: 'attempts', label: words.segAttempts },
          { key: 'questions', label: words.segQuestions },
          { key: 'settings', label: words.segSettings },
        ]}
        value={part}
        onChange={(key) =>
          key === 'questions'
            ? router.push(toHref(`/community/${communityId}/tests/${d.id}/questions`))
            : key !== part && leaveUnlessAsked(() => setPart(key))
        }
      />
      <UnlistedNote unlisted={d.platformUnlisted} />
    </>
  );
  if (part === 'settings') return <Settings key={d.id} testId={d.id} head={head} />;
  return (
    <ManagePage communityId={communityId} title={d.title} subtitle={communityName} scroll={false}>
      <LeaderRows ranks={ranks.data ?? NO_RANKS} max={d.maxScore}>
        {head}
        <StatTiles
          stats={[
            { label: tests.making.attempts, value: String(d.rankedAttempts) },
            { label: tests.making.best, value: d.topScore === null ? '–' : num(d.topScore) },
          ]}
        />
        {ranks.data?.rows.length ? (
          <SectionLabel text={tests.ranks} />
        ) : (
          <ListState
            query={ranks}
            empty={<EmptyState kitIcon="trophy" title={tests.noRanks} body={tests.noRanksBody} />}
          />
        )}
      </LeaderRows>
    </ManagePage>
  );
}
