import { useQuery, useQueryClient } from '@tanstack/react-query';
import { Redirect } from 'expo-router';
import { useEffect, useEffectEvent, useRef, useState } from 'react';

import type { PracticeWish, TestAttempt } from '@/contract/tests';
import { answerOf } from '@/core/api/answerOf';
import { api } from '@/core/api/api';
import { keepTrying } from '@/core/boot/keepTrying';
import { onBeat } from '@/core/clock/onBeat';
import { useStrings } from '@/core/locale/useStrings';
import { testDetailQuery, testsKey } from '@/core/queries/tests';
import { Screen } from '@/kit/page/Screen';
import { EmptyState } from '@/kit/states/EmptyState';
import { SkeletonList } from '@/kit/states/SkeletonList';
import { isMissing } from '@/shell/LoadFailed';
import { toHref } from '@/shell/toHref';

import { knownRefusal, refusal } from '../frame/refusal';
import { TestsBar } from '../frame/TestsBar';
import { TestsFailed } from '../frame/TestsFailed';
import { sendKept } from './answerSaver';
import { type KeptAnswers, keptAnswers } from './keptAnswers';
import { askOrGoOn, type KeptRun } from './keptRun';
import { newsOf } from './newsOf';
import { Taking } from './Taking';

interface StartProps {
  communityId: string;
  testId: string;
  practice: PracticeWish | null;
}

interface Started {
  run: TestAttempt;
  /** The server's clock before the phone's, in milliseconds. */
  offset: number;
  kept: KeptAnswers | null;
  askedAt: number;
  /** It was handed in, and this phone has not heard of it. */
  isIn?: boolean;
}

const TEST = '/v1/communities/{communityId}/tests/{testId}';

/** With less than this left, it is handed in. */
const LAST_MOMENT_MS = 1000;

const BEAT_MS = 1000;
/** A phone's clock that leaps was set, or the phone slept: what is left is asked anew. */
const LEAP_MS = 10_000;

const offsetOf = ({ serverNow }: TestAttempt) => Date.parse(serverNow) - Date.now();

/** Begins a test, or goes on with the one that runs. */
async function ask(
  path: { communityId: string; testId: string },
  wish: StartProps['practice'],
): Promise<Started> {
  const params = { path };
  const askedAt = Date.now();
  const run = await answerOf(
    wish ? api.POST(`${TEST}/practice`, { params, body: wish }) : api.POST(`${TEST}/attempts`, { params }),
  );
  return { run, offset: offsetOf(run), askedAt, kept: wish ? null : await keptAnswers(run.id) };
}

/** Whoever asks for a test that was handed in begins another try: one that is known is asked for by itself. */
async function askAgain(communityId: string, here: Pick<KeptRun, 'run' | 'offset'>): Promise<Started> {
  const path = { communityId, attemptId: here.run.id };
  // After its end, the platform takes them only until it has told the right ones.
  await sendKept(path);
  const askedAt = Date.now();
  const params = { path };
  const result = await answerOf(api.GET('/v1/communities/{communityId}/attempts/{attemptId}', { params }));
  const now = result.run
    ? { run: result.run, offset: offsetOf(result.run), askedAt }
    : { ...here, askedAt: 0 };
  return { ...now, kept: await keptAnswers(here.run.id), isIn: result.state === 'submitted' };
}

const begin: typeof ask = (path, wish) =>
  wish
    ? ask(path, wish)
    : askOrGoOn(
        path.testId,
        (here) => (here ? askAgain(path.communityId, here) : ask(path, null)),
        async ({ run, offset }) => ({ run, offset, askedAt: 0, kept: await keptAnswers(run.id) }),
      );

/** Starts the attempt or the practice once, and hands over. */
export function Start({ communityId, testId, practice }: StartProps) {
  const client = useQueryClient();
  const strings = useStrings();
  const [started, setStarted] = useState<Started | null>(null);
  const [problem, setProblem] = useState<unknown>(null);
  const [wish] = useState(practice);
  const hasCalled = useRef(false);

  // The way back leads to the test's page, which must know whether it runs.
  const readTests = () => void client.invalidateQueries({ queryKey: testsKey(communityId) });
  function goOn(now: Started) {
    setStarted(now);
    readTests();
  }
  async function start() {
    setProblem(null);
    try {
      goOn(await begin({ communityId, testId }, wish));
    } catch (error) {
      setProblem(error);
      // It runs, too, where only the answer was lost.
      readTests();
    }
  }
  useEffect(() => {
    if (hasCalled.current) return;
    hasCalled.current = true;
    void start();
  });

  const isRunning = started !== null && !wish;
  const { data: test } = useQuery({ ...testDetailQuery(communityId, testId), enabled: isRunning });
  const [leapt, setLeapt] = useState<number | null>(null);
  useEffect(() => {
    let last = Date.now();
    return onBeat(BEAT_MS, () => {
      const now = Date.now();
      if (now < last || now > last + LEAP_MS) setLeapt(now);
      last = now;
    });
  }, []);
  const news = isRunning ? (newsOf(test, started.run) ?? leapt) : null;
  const readAgain = useEffectEvent(() => askAgain(communityId, started!));
  const take = useEffectEvent(goOn);
  useEffect(
    () =>
      news
        ? keepTrying(
            () => readAgain(),
            (now) => take(now),
          )
        : undefined,
    [news],
  );

  /** When its time is up on this phone: its teacher may have added some, and the phone's clock may have been set. */
  async function goesOn(here: Started) {
    const now = await askAgain(communityId, here);
    const { endsAt, serverNow } = now.run;
    const isOn = now.run !== here.run && Date.parse(endsAt ?? '') - Date.parse(serverNow) > LAST_MOMENT_MS;
    if (isOn) setStarted(now);
    return isOn;
  }

  if (started?.isIn)
    return <Redirect href={toHref(`/community/${communityId}/tests/result/${started.run.id}`)} />;
  if (started)
    return (
      <Taking
        {...started}
        goesOn={() => goesOn(started)}
        communityId={communityId}
        testId={wish ? null : testId}
      />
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
