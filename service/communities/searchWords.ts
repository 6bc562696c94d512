import { foldText } from '@/contract/agreed/foldText';
import { soundsLike } from '@/contract/agreed/soundOf';

const wordsOf = (text: string) => foldText(text).match(/[\p{L}\p{M}\p{N}]+/gu) ?? [];

interface Searched {
  /** Found by any part of them. */
  names: string[];
  /** Found by how its words begin. */
  description: string | null;
}

/** Whether a community has every word that somebody typed. */
export function isFound(typed: string, { names, description }: Searched) {
  const name = foldText(names.join(' '));
  const about = wordsOf(description ?? '');
  return wordsOf(typed).every(
    (word) => name.includes(word) || (word.length > 2 && about.some((each) => each.startsWith(word))),
  );
}

/** Shorter words stand in every description. */
const LONG = 6;

/** The same for words that were written by ear: one of them is enough. */
export function isFoundByEar(typed: string, { names, description }: Searched) {
  const called = wordsOf(names.join(' '));
  const about = wordsOf(description ?? '');
  return wordsOf(typed).some((word) =>
    [...called, ...(word.length < LONG ? [] : about)].some((each) => soundsLike(word, each)),
  );
}
