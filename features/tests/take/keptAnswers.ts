import type { TestAttempt } from '@/contract/tests';
import { OWN_WORDS, ownWords } from '@/core/session/ownWords';

import type { AnswerState } from './answerSaver';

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

/** A test that is under way, and how far the server's clock is before the phone's, in milliseconds. */
export interface KeptRun {
  run: TestAttempt;
  offset: number;
}

const runKeyOf = (testId: string) => `${OWN_WORDS.testAnswers}run.${testId}`;

/** Its clock runs on while a phone without a network has ended the app: the questions must be there at once. */
export async function keptRun(testId: string): Promise<KeptRun | null> {
  const text = await ownWords.get(runKeyOf(testId)).catch(() => null);
  return text ? (JSON.parse(text) as KeptRun) : null;
}

export const isOver = ({ run: { endsAt }, offset }: KeptRun) =>
  endsAt !== null && Date.parse(endsAt) <= Date.now() + offset;

export function keepRun(testId: string, { run, offset }: KeptRun, answers: ReadonlyMap<string, AnswerState>) {
  const questions = run.questions.map((question) => {
    const { choice, marked } = answers.get(question.id) ?? { choice: null, marked: false };
    return { ...question, choice, markedForReview: marked };
  });
  const text = JSON.stringify({ run: { ...run, questions }, offset });
  void ownWords.set(runKeyOf(testId), text).catch(() => undefined);
}

export const dropRun = (testId: string) => void ownWords.remove(runKeyOf(testId)).catch(() => undefined);
