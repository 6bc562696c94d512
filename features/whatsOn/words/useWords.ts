import { useDay } from '@/core/clock/useTimely';
import { useLocale } from '@/core/locale/useLocale';
import { useStrings } from '@/core/locale/useStrings';

import type { Words } from './Words';

let made: { from: Words; words: Words } | undefined;

/** One object for all rows, until the language or the day is another one. */
function wordsOn(asOf: number, from: Words) {
  if (made?.from !== from || made.words.asOf !== asOf) made = { from, words: { ...from, asOf } };
  return made.words;
}

/** What the word builders take: the texts, and whether clocks and dates are Hindi. */
export function useWords() {
  const texts = useStrings().whatsOn;
  const words = wordsOn(useDay(), texts);
  return { words, hindi: useLocale() === 'hi' };
}
