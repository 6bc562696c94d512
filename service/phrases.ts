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

export function findPhrases(community: StoredCommunity, text: string | null | undefined) {
  const lower = (text ?? '').toLowerCase();
  return phrasesOf(community).flatMap(({ phrase, action }) => {
    const start = lower.indexOf(phrase.toLowerCase());
    return start < 0 ? [] : [{ phrase, action, start, end: start + phrase.length }];
  });
}
