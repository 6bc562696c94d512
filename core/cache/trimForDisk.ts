import { keepNewest } from './keepNewest';
import { queryText, type SavedClient } from './persistedCache';

/** Leaves out the oldest answers when all of them together are too much to store. */
export function trimForDisk(client: SavedClient): SavedClient {
  const { queries } = client.clientState;
  const kept = keepNewest(queries, queries.map(queryText));
  if (kept.length === queries.length) return client;
  return {
    ...client,
    clientState: { ...client.clientState, queries: kept.flatMap((at) => queries[at] ?? []) },
  };
}
