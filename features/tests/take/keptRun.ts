import type { TestAttempt } from '@/contract/tests';
import { shouldRetry } from '@/core/cache/retry';
import { PERSONAL_MARKS } from '@/core/session/personalMarks';
import { storage } from '@/device/storage/storage';

import type { AnswerState } from './keptAnswers';

export interface KeptRun {
  communityId: string;
  testId: string;
  run: TestAttempt;
  /** The server's clock before the phone's, in milliseconds. */
  offset: number;
}

/** The clock of a test goes on while a dead connection is waited for. */
const PATIENCE_MS = 5000;

const KEY = PERSONAL_MARKS.runningTest;

/** Stores the test that is being taken as its page shows it: without a network it can be opened again. */
export function keepRun(
  { communityId, testId, run, offset }: KeptRun,
  answers: ReadonlyMap<string, AnswerState>,
) {
  const { id: runId, serverNow, endsAt } = run;
  const questions = run.questions.map(({ id, body, options }) => {
    const { choice = null, marked = false } = answers.get(id) ?? {};
    return { id, body, options, choice, markedForReview: marked };
  });
  const kept: KeptRun = { communityId, testId, run: { id: runId, serverNow, endsAt, questions }, offset };
  void storage.set(KEY, JSON.stringify(kept)).catch(() => undefined);
}

export const forgetRun = () => void storage.remove(KEY).catch(() => undefined);

/** The last test that was opened, while this phone has not heard of its end. */
export async function lastRun() {
  const read = async () => JSON.parse((await storage.get(KEY)) ?? 'null') as KeptRun | null;
  return read().catch(() => null);
}

async function keptRun(testId: string) {
  const kept = await lastRun();
  return kept?.testId === testId ? kept : null;
}

/** What the platform says of a test. While it says nothing, it goes on as this phone has it, or waits to be handed in. */
export async function askOrGoOn<Answer>(
  testId: string,
  ask: (kept: KeptRun | null) => Promise<Answer>,
  goOn: (kept: KeptRun) => Answer | Promise<Answer>,
): Promise<Answer> {
  const kept = await keptRun(testId);
  if (!kept) return ask(null);
  let timer: ReturnType<typeof setTimeout>;
  const late = new Promise<null>((resolve) => {
    timer = setTimeout(() => resolve(null), PATIENCE_MS);
  });
  const asked = ask(kept).catch((error: unknown) => {
    if (shouldRetry(0, error)) return null;
    forgetRun();
    throw error;
  });
  const answer = await Promise.race([asked, late]).finally(() => clearTimeout(timer));
  return answer ?? goOn(kept);
}
