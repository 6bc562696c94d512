import type { TestAttempt } from '@/contract/tests';
import { OWN_WORDS, ownWords } from '@/core/session/ownWords';

export interface AnswerState {
  choice: number | null;
  marked: boolean;
}

/** Answers that the platform does not have yet, by their question. */
export type KeptAnswers = Readonly<Record<string, AnswerState>>;

const keyOf = (attemptId: string) => `${OWN_WORDS.testAnswers}${attemptId}`;

export async function keptAnswers(attemptId: string): Promise<KeptAnswers | null> {
  const text = await ownWords.get(keyOf(attemptId)).catch(() => null);
  return text ? (JSON.parse(text) as KeptAnswers) : null;
}

/** They outlast the page and the app, until they are sent or the attempt is over. */
export function keepAnswers(attemptId: string, answers: KeptAnswers) {
  const isEmpty = Object.keys(answers).length === 0;
  const key = keyOf(attemptId);
  void (isEmpty ? ownWords.remove(key) : ownWords.set(key, JSON.stringify(answers))).catch(() => undefined);
}

export interface KeptRun {
  testId: string;
  run: TestAttempt;
  /** The server's clock before the phone's, in milliseconds. */
  offset: number;
}

const RUNNING = `${OWN_WORDS.testAnswers}running`;

/** Stores the test that is being taken, as it stands: without a network it can be opened again. */
export function keepRun({ testId, run, offset }: KeptRun, answers: ReadonlyMap<string, AnswerState>) {
  const questions = run.questions.map((question) => {
    const given = answers.get(question.id);
    return given ? { ...question, choice: given.choice, markedForReview: given.marked } : question;
  });
  const kept: KeptRun = { testId, run: { ...run, questions }, offset };
  void ownWords.set(RUNNING, JSON.stringify(kept)).catch(() => undefined);
}

/** This test, if it was the last one to be opened and its time goes on. */
export async function keptRun(testId: string): Promise<KeptRun | null> {
  const text = await ownWords.get(RUNNING).catch(() => null);
  const kept = text ? (JSON.parse(text) as KeptRun) : null;
  const isRunning = kept?.testId === testId && Date.parse(kept.run.endsAt ?? '') > Date.now() + kept.offset;
  return isRunning ? kept : null;
}

export const forgetRun = () => void ownWords.remove(RUNNING).catch(() => undefined);
