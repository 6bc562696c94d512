import { useQuery } from '@tanstack/react-query';

import { useStrings } from '@/core/locale/useStrings';
import { samplesQuery } from '@/core/queries/tests';
import { PurposeLine } from '@/kit/page/PurposeLine';
import { EmptyState } from '@/kit/states/EmptyState';
import { ListState } from '@/kit/states/ListState';
import { ProgramActionScreen } from '@/shell/ProgramActionScreen';

import { TestsBar } from '../frame/TestsBar';
import { useTestsCtx } from '../frame/useTestsCtx';
import { AnsweredQuestion } from '../result/AnsweredQuestion';

/** A few questions with their answers, for whoever wonders what the test is like. */
export function SampleQuestions({ testId }: { testId: string }) {
  const { communityId } = useTestsCtx();
  const words = useStrings().tests;
  const query = useQuery(samplesQuery(communityId, testId));
  return (
    <ProgramActionScreen top={<TestsBar title={words.samples} section={words.title} />}>
      <PurposeLine text={words.samplesLine} />
      {query.data?.length ? null : (
        <ListState
          query={query}
          empty={<EmptyState kitIcon="eye" title={words.noSamples} body={words.noSamplesBody} />}
        />
      )}
      {query.data?.map((question, at) => (
        <AnsweredQuestion key={question.id} {...question} number={at + 1} />
      ))}
    </ProgramActionScreen>
  );
}
