import { foldText } from '@/contract/agreed/foldText';
import { soundsLike } from '@/contract/agreed/soundOf';

const wordsOf = (text: string) => foldText(text).match(/[\p{L}\p{M}\p{N}]+/gu) ?? [];

export interface Searched {
  /** Found by any part of them. */
  names: string[];
  /** As people call it; found like a description, and by ear like a name. */
  topic?: string;
  /** Found by how its words begin. */
  description: string | null;
}

/** "pickles" are also a pickle, and chess is chess. */
const singular = (word: string) => word.replace(/(?<=..[^s])s$/, '');

/** Whether a community has every word that somebody typed. */
export function isFound(typed: string, { names, topic = '', description }: Searched) {
  const name = foldText(names.join(' '));
  const about = wordsOf(`${topic} ${description ?? ''}`);
  return wordsOf(typed)
    .map(singular)
    .every(
      (word) =>
        name.includes(word) ||
        about.some((each) => each === word || (word.length > 2 && each.startsWith(word))),
    );
}

/** Shorter words stand in every description. */
const LONG = 6;

/** The same for words that were written by ear: one of them is enough. */
export function isFoundByEar(typed: string, { names, topic = '', description }: Searched) {
  const called = wordsOf([...names, topic].join(' '));
  const about = wordsOf(description ?? '');
  return wordsOf(typed).some((word) =>
    [...called, ...(word.length < LONG ? [] : about)].some((each) => soundsLike(word, each)),
  );
}
