import { isMine } from './isMine';
import { keepNewest } from './keepNewest';
import { queryText, type SavedClient } from './persistedCache';

const FIRST = { state: { dataUpdatedAt: Number.MAX_SAFE_INTEGER } };

/** Leaves out the oldest answers when all of them together are too much to store, and mine last. */
export function trimForDisk(client: SavedClient): SavedClient {
  const { queries } = client.clientState;
  const dated = queries.map((query) => (isMine(query.queryKey) ? FIRST : query));
  const kept = keepNewest(dated, queries.map(queryText));
  if (kept.length === queries.length) return client;
  return {
    ...client,
    clientState: { ...client.clientState, queries: kept.flatMap((at) => queries[at] ?? []) },
  };
}
