import { hashKey, type Query, type QueryClient, type QueryKey } from '@tanstack/react-query';

interface Write {
  /** Of the keys that it changes. */
  hashes: Set<string>;
  begun: Set<Query>;
}

const writes = new WeakMap<QueryClient, Set<Write>>();

/**
 * What is read while a write that changes it is on its way may have passed it there: its answer would take the change
 * back, and pass for new. Once the write has ended, that is read once more; where another one still holds it, after that.
 */
export function readMeanwhile(client: QueryClient, keys: readonly QueryKey[]) {
  const begun = new Set<Query>();
  const hashes = new Set(keys.map((key) => hashKey(key)));
  const write: Write = { hashes, begun };
  const all = writes.get(client) ?? new Set();
  writes.set(client, all.add(write));
  let isAnswered = false;
  const stop = client.getQueryCache().subscribe((event) => {
    if (event.type !== 'updated' || event.action.type !== 'fetch' || !hashes.has(event.query.queryHash))
      return;
    if (isAnswered) begun.delete(event.query);
    // One more page leaves the others as they are.
    else if (!event.query.state.fetchMeta?.fetchMore) begun.add(event.query);
  });
  return {
    answered: () => void (isAnswered = true),
    readAgain() {
      stop();
      all.delete(write);
      for (const query of begun) {
        const next = [...all].find((other) => other.hashes.has(query.queryHash));
        if (next) next.begun.add(query);
        else void client.invalidateQueries({ queryKey: query.queryKey, exact: true });
      }
    },
  };
}
