import { useQueryClient } from '@tanstack/react-query';
import { useEffect, useRef, useState } from 'react';

import type { PracticeWish } from '@/contract/tests';
import { answerOf } from '@/core/api/answerOf';
import { api } from '@/core/api/api';
import { isUnclear } from '@/core/api/isUnclear';
import { useStrings } from '@/core/locale/useStrings';
import { testsKey } from '@/core/queries/tests';
import { Screen } from '@/kit/page/Screen';
import { EmptyState } from '@/kit/states/EmptyState';
import { SkeletonList } from '@/kit/states/SkeletonList';
import { isMissing } from '@/shell/LoadFailed';

import { knownRefusal, refusal } from '../frame/refusal';
import { TestsBar } from '../frame/TestsBar';
import { TestsFailed } from '../frame/TestsFailed';
import { isOver, type KeptAnswers, keptAnswers, type KeptRun, keptRun } from './keptAnswers';
import { Taking } from './Taking';

interface StartProps {
  communityId: string;
  testId: string;
  practice: PracticeWish | null;
}

interface Started extends KeptRun {
  kept: KeptAnswers | null;
}

const TEST = '/v1/communities/{communityId}/tests/{testId}';
const ATTEMPT = '/v1/communities/{communityId}/attempts/{attemptId}';
/** Longer than this nobody waits for a test that the phone has, while its clock runs. */
const PATIENCE_MS = 4000;

async function ask(path: { communityId: string; testId: string }, wish: StartProps['practice']) {
  const params = { path };
  const run = await answerOf(
    wish ? api.POST(`${TEST}/practice`, { params, body: wish }) : api.POST(`${TEST}/attempts`, { params }),
  );
  return { run, offset: Date.parse(run.serverNow) - Date.now() } satisfies KeptRun;
}

/** Goes on with what this phone has. Handed in elsewhere it is over: to ask would begin another try. */
async function askAgain(known: KeptRun, path: { communityId: string; testId: string }): Promise<KeptRun> {
  const params = { path: { communityId: path.communityId, attemptId: known.run.id } };
  const now = await answerOf(api.GET(ATTEMPT, { params })).catch((error: unknown) => {
    if (isMissing(error)) return null;
    throw error;
  });
  if (!now || now.state === 'in_progress') return ask(path, null);
  return { ...known, run: { ...known.run, endsAt: new Date(0).toISOString() } };
}

const show = async ({ run, offset }: KeptRun): Promise<Started> => ({
  run,
  offset,
  kept: await keptAnswers(run.id),
});

const afterwards = (known: KeptRun) =>
  new Promise<KeptRun>((resolve) => {
    setTimeout(resolve, PATIENCE_MS, known);
  });

/** Begins a test, or goes on with it; without a network with the questions that this phone has kept. */
async function begin(
  path: { communityId: string; testId: string },
  wish: StartProps['practice'],
  onAnother: (started: Started) => void,
): Promise<Started> {
  if (wish) return { ...(await ask(path, wish)), kept: null };
  const known = await keptRun(path.testId);
  // It is handed in as it is: to ask would begin another try.
  if (known && isOver(known)) return show(known);
  if (!known) return show(await ask(path, null));
  const asked = askAgain(known, path);
  const goOn = (error: unknown) => {
    if (isUnclear(error)) return known;
    throw error;
  };
  const first = await Promise.race([asked.catch(goOn), afterwards(known)]);
  // What came late may say that it is over, or be another one.
  if (first === known)
    asked
      .then(async (now) => (now.run.id !== known.run.id || isOver(now)) && onAnother(await show(now)))
      .catch(() => undefined);
  return show(first);
}

/** Starts the attempt or the practice once, and hands over. */
export function Start({ communityId, testId, practice }: StartProps) {
  const client = useQueryClient();
  const strings = useStrings();
  const [started, setStarted] = useState<Started | null>(null);
  const [problem, setProblem] = useState<unknown>(null);
  const [wish] = useState(practice);
  const hasCalled = useRef(false);

  async function start() {
    setProblem(null);
    try {
      setStarted(await begin({ communityId, testId }, wish, setStarted));
      // The way back leads to the test's page, which must know that it runs.
      void client.invalidateQueries({ queryKey: testsKey(communityId) });
    } catch (error) {
      setProblem(error);
    }
  }
  useEffect(() => {
    if (hasCalled.current) return;
    hasCalled.current = true;
    void start();
  });

  if (started)
    return (
      <Taking key={started.run.id} {...started} communityId={communityId} testId={wish ? null : testId} />
    );
  return (
    <Screen bar={<TestsBar title={strings.tests.title} />}>
      {!problem ? (
        <SkeletonList variant="row" count={4} />
      ) : isMissing(problem) && !knownRefusal(strings, problem) ? (
        <TestsFailed error={problem} onRetry={() => void start()} />
      ) : (
        <EmptyState
          icon="alert-circle"
          title={refusal(strings, problem, strings.tests.startFailed)}
          action={knownRefusal(strings, problem) ? null : strings.common.retry}
          onAction={() => void start()}
        />
      )}
    </Screen>
  );
}
