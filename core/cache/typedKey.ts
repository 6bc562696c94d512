import type { DataTag, dataTagSymbol, QueryKey } from '@tanstack/react-query';

/** A key that knows what is cached under it: `client.getQueryData(key)` then needs no type by hand. */
export const typedKey = <Answer>(...parts: QueryKey) => parts as DataTag<QueryKey, Answer>;

/** Takes the answer's type from a key that knows it. */
export type KeyOf<Answer> = QueryKey & { [dataTagSymbol]?: Answer };
