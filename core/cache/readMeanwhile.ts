import { partialMatchKey, type Query, type QueryClient, type QueryKey } from '@tanstack/react-query';

interface Write {
  holds: (query: Query) => boolean;
  begun: Set<Query>;
}

const writes = new WeakMap<QueryClient, Set<Write>>();

/**
 * What is read under the keys while a write is on its way may have passed it there: its answer would take the change
 * back, and pass for new. Once the write has ended, that is read once more; where another one still holds it, after that.
 */
export function readMeanwhile(client: QueryClient, prefixes: readonly QueryKey[]) {
  const begun = new Set<Query>();
  const holds = ({ queryKey }: Query) => prefixes.some((prefix) => partialMatchKey(queryKey, prefix));
  const write: Write = { holds, begun };
  const all = writes.get(client) ?? new Set();
  writes.set(client, all.add(write));
  let isAnswered = false;
  const stop = client.getQueryCache().subscribe((event) => {
    if (event.type !== 'updated' || event.action.type !== 'fetch' || !holds(event.query)) return;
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
        const next = [...all].find((other) => other.holds(query));
        if (next) next.begun.add(query);
        else void client.invalidateQueries({ queryKey: query.queryKey, exact: true });
      }
    },
  };
}
