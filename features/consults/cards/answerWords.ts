import type { IntakeAnswerItem, IntakeValue } from '@/contract/intake';
import { fmtDate, fmtTime } from '@/features/intake/answers';
import type { Strings } from '@/strings/Strings';

type Given = IntakeValue | null | undefined;

/** "2024-03-05" as "5 Mar 2024" and "18:30" as "6:30 pm"; any other text as it is. */
export const prettyAnswer = (text: string) => fmtTime(fmtDate(text));

export function showAnswer(value: Given, { yes, no }: Pick<Strings['consult'], 'yes' | 'no'>) {
  if (value === null || value === undefined || value === '') return '—';
  if (typeof value === 'boolean') return value ? yes : no;
  return Array.isArray(value) ? value.join(', ') : prettyAnswer(String(value));
}

/** The value as words, without a word for "yes". */
export const plainAnswer = (value: Given) =>
  Array.isArray(value) ? value.join(', ') : prettyAnswer(String(value ?? ''));

export const isGiven = (value: Given) => value !== null && value !== undefined && value !== '';

/** An optional question that was passed over says nothing. */
export const isWorthShowing = ({ value, required, deleted }: IntakeAnswerItem) =>
  value !== null || required || deleted === true;

/** "Do you use tobacco?" is no birth detail. */
export const isBirthKey = (key: string) => /birth|(^|_)([dtp]ob)(_|$)/i.test(key);

/** Words that begin with "ask" count, masks and tasks do not. */
export const isQuestionKey = (key: string) => /question|focus|(^|_)ask/i.test(key);

export const birthLine = (items: readonly IntakeAnswerItem[], isBirth = isBirthKey) =>
  items.filter(({ key, value }) => isBirth(key) && isGiven(value)).map(({ value }) => plainAnswer(value));

/** What the member wants to know. */
export const questionIn = (items: readonly IntakeAnswerItem[]) =>
  items.find(({ key, value }) => isQuestionKey(key) && value)?.value ?? null;
