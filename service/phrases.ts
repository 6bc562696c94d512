import { nextId } from './frame/ids';
import { keptFor } from './frame/keptFor';
import type { StoredCommunity } from './world/StoredCommunity';

/** Words that a community watches. */
export interface WatchedPhrase {
  id: string;
  phrase: string;
  /** "warn" asks the writer to look again; anything else holds the post for review. */
  action: string;
}

const watch = (action: WatchedPhrase['action'], ...phrases: string[]): WatchedPhrase[] =>
  phrases.map((phrase) => ({ id: nextId(), phrase, action }));

export const phrasesOf = keptFor((_community: StoredCommunity) => [
  ...watch('warn', 'guaranteed profit', 'join my telegram'),
  ...watch('hold', 'lottery'),
]);

/** Every place where a watched phrase stands. */
export function findPhrases(community: StoredCommunity, text: string | null | undefined) {
  const lower = (text ?? '').toLowerCase();
  return phrasesOf(community).flatMap(({ phrase, action }) => {
    const found = [];
    const wanted = phrase.toLowerCase();
    for (let start = lower.indexOf(wanted); start >= 0; start = lower.indexOf(wanted, start + 1))
      found.push({ phrase, action, start, end: start + wanted.length });
    return found;
  });
}
