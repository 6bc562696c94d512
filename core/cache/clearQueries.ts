import type { QueryClient } from '@tanstack/react-query';

/** By then the screens of the account that left are gone. */
const SCREENS_GONE_MS = 300;

/**
 * Empties the cache. A read on a screen that stays would wait for ever for its lost answer, so it starts
 * again once the other screens have gone.
 */
export function clearQueries(client: QueryClient) {
  const readers = client
    .getQueryCache()
    .getAll()
    .flatMap((query) => query.observers);
  client.clear();
  if (!readers.length) return;
  setTimeout(() => {
    for (const reader of readers) {
      if (reader.hasListeners()) reader.setOptions({ ...reader.options });
    }
  }, SCREENS_GONE_MS);
}
