/*
 * Puts a card's crowd and its creator's rating into words, as a short count or a fuller sentence,
 * and gives null where there is nothing to tell.
 */
import type { WhatsOnCard } from '@/contract/whatsOn';

import type { Words } from './Words';

/**
 * Below 1000 the number stands in full; above, one decimal that is dropped when zero: 999 gives
 * "999", 1000 gives "1k", 1500 gives "1.5k".
 */
const shortCount = (n: number) => (n < 1000 ? String(n) : `${(n / 1000).toFixed(1).replace(/\.0$/, '')}k`);

/**
 * Going is the one label whose count is shortened here.
 */
export function countWords(words: Words, { count }: WhatsOnCard) {
  switch (count?.label) {
    case 'watching':
      return words.watching(count.n);
    case 'going':
      return words.going(shortCount(count.n));
    case 'joined':
    case 'taking':
    case 'entered':
      return words.joinedSoFar(count.n);
    default:
      return null;
  }
}

export function crowdWords(words: Words, { count }: WhatsOnCard) {
  // Unlike countWords, this stays silent about a crowd of nobody.
  if (!count || count.n <= 0) return null;
  const sentences: Partial<Record<string, (n: number) => string>> = {
    watching: words.peopleWatching,
    taking: words.peopleTaking,
    entered: words.peopleEntered,
    joined: words.peopleJoined,
    going: words.peopleJoined,
  };
  return sentences[count.label]?.(count.n) ?? null;
}

export const ratingWords = (words: Words, { creator: { rating } }: Pick<WhatsOnCard, 'creator'>) =>
  rating ? words.rating(rating.average.toFixed(1), rating.count) : null;
