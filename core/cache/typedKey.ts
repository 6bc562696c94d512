import type { DataTag, dataTagSymbol, QueryKey } from '@tanstack/react-query';

import type { KeyParts } from './keyRules';

/**
 * Every key that begins with `me` or `communities` is made here, from words that have their row in `keyRules.ts`.
 * `typedKey<Group[]>(…)` also knows what is cached under it: `client.getQueryData(key)` then needs no type by
 * hand. A key below another one begins with it: `typedKey<Event>(eventsKey(communityId), eventId)`.
 */
export function typedKey<const Parts extends KeyParts>(...parts: Parts): Parts;
export function typedKey<Answer>(...parts: KeyParts): DataTag<QueryKey, Answer>;
export function typedKey(...[first, ...rest]: QueryKey): QueryKey {
  return Array.isArray(first) ? [...first, ...rest] : [first, ...rest];
}

/** Takes the answer's type from a key that knows it. */
export type KeyOf<Answer> = QueryKey & { [dataTagSymbol]?: Answer };
