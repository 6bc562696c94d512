import type { Query, QueryClient, QueryKey } from '@tanstack/react-query';

type Page = Query['state']['fetchMeta'];

/** Reads that writes have stopped: how many writes still hold them, and which page they were after. */
const stopped = new WeakMap<Query, { writes: number; page: Page }>();

/**
 * Stops every read under the keys, so that none lays older data over an edit. The answer starts them again
 * where a screen still waits for them and no other write holds them: without it a list that was loading
 * for the first time would load for ever.
 */
export async function pauseReads(client: QueryClient, prefixes: readonly QueryKey[]) {
  const queries = new Set(prefixes.flatMap((queryKey) => client.getQueryCache().findAll({ queryKey })));
  const held = [...queries].filter((query) => stopped.has(query) || query.state.fetchStatus !== 'idle');
  for (const query of held) {
    const { writes, page } = stopped.get(query) ?? { writes: 0, page: query.state.fetchMeta };
    stopped.set(query, { writes: writes + 1, page });
  }
  await Promise.all(prefixes.map((queryKey) => client.cancelQueries({ queryKey })));

  return function resumeReads() {
    for (const query of held.splice(0)) {
      const { writes, page } = stopped.get(query) ?? { writes: 1, page: null };
      if (writes > 1) stopped.set(query, { writes: writes - 1, page });
      else {
        stopped.delete(query);
        if (query.isActive() && query.state.fetchStatus === 'idle') {
          query.fetch(undefined, { meta: page ?? undefined }).catch(() => undefined);
        }
      }
    }
  };
}
