import type { Query, QueryCache } from '@tanstack/react-query';

interface Probe {
  log: unknown[];
}

const intervalsOf = (query: Query) =>
  query.observers
    .map(({ options }) => (typeof options.refetchInterval === 'function' ? 'fn' : options.refetchInterval))
    .filter((interval) => interval === 'fn' || typeof interval === 'number');

/** For measuring: tells a probe that a test has put on the global object about every fetch. */
export function watchFetches(cache: QueryCache) {
  const probe = (globalThis as { ['__zmProbe']?: Probe })['__zmProbe'];
  if (!probe) return;
  const before = new Map<string, unknown>();
  cache.subscribe((event) => {
    if (event.type !== 'updated') return;
    const { queryHash, queryKey: key, state } = event.query;
    if (event.action.type === 'fetch') {
      before.set(queryHash, state.data);
      probe.log.push({
        t: Date.now(),
        ev: 'fetch',
        key,
        observers: event.query.getObserversCount(),
        intervals: intervalsOf(event.query),
        lastAt: state.dataUpdatedAt,
        hadData: state.data !== undefined,
      });
    } else if (event.action.type === 'success') {
      const old = before.get(queryHash);
      before.delete(queryHash);
      probe.log.push({
        t: Date.now(),
        ev: 'done',
        key,
        changed: old === undefined ? 'first' : old !== state.data,
      });
    }
  });
}
