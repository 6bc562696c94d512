import { OWN_WORDS, ownWords } from '@/core/session/ownWords';

export interface AnswerState {
  choice: number | null;
  marked: boolean;
  /** When it was given, by the phone's clock. */
  at?: number;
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
