import { addDays, indiaDate } from '@/contract/agreed/indiaDates';
import { platformTime } from '@/core/clock/platformTime';
import { hasDevanagari, isWord } from '@/features/cards/niche/wordOf';

export const EMPTY_WORD = { word: '', say: '', meaning: '', hindi: '', example: '' };

export type WordForm = typeof EMPTY_WORD;

/** 08:00 in India, on India's next day. */
export const tomorrowAt8 = () => new Date(`${addDays(indiaDate(platformTime()), 1)}T08:00:00+05:30`);

const joined = (parts: string[], between: string) =>
  parts
    .map((part) => part.trim())
    .filter(Boolean)
    .join(between);

/** The lines that `wordOf` reads back. */
export const wordBody = ({ word, say, meaning, hindi, example }: WordForm) =>
  joined([word, joined([say, meaning], ' · '), hindi, example], '\n');

/** What would keep the post from being read back as a word of the day, by field. */
export function wordFaults({ word, meaning, hindi }: WordForm) {
  return {
    word: !word.trim() || !isWord(word.trim()),
    meaning: !meaning.trim() && !hindi.trim(),
    hindi: hindi.trim() !== '' && !hasDevanagari(hindi),
  };
}
