import { type Query, type QueryCache, skipToken } from '@tanstack/react-query';

export const UNOBSERVED_GRACE_MS = 400;

interface QueryProgress {
  status: 'pending' | 'error' | 'success';
  fetchStatus: 'fetching' | 'paused' | 'idle';
  failureCount?: number;
  fetchFailureCount?: number;
}

/** Whether a read has said what it can for now: an answer, a failure, or that there is no network. */
export function isSettled(state: QueryProgress, idleCounts = false) {
  if (state.status !== 'pending' || state.fetchStatus === 'paused') return true;
  if ((state.failureCount ?? state.fetchFailureCount ?? 0) > 0) return true;
  return idleCounts && state.fetchStatus === 'idle';
}

export const allSettled = (states: readonly QueryProgress[]) => states.every((state) => isSettled(state));

/** Once painted, always painted. */
export const nextPainted = (before: boolean, now: boolean) => before || now;

/** Whether a read's own options let it run. */
export function enabledByOptions(query: Query) {
  const options = query.options as
    | { queryFn?: unknown; enabled?: boolean | ((query: Query) => boolean | undefined) }
    | undefined;
  if (!options) return true;
  if (options.queryFn === skipToken) return false;
  const { enabled } = options;
  return (typeof enabled === 'function' ? enabled(query) : enabled) !== false;
}

/** Reads that nobody means to run are settled while they lie idle. */
const neverRuns = (query: Query) =>
  query.getObserversCount() > 0 ? !query.isActive() : !enabledByOptions(query);

/**
 * The reads that still hold a screen back. `book` says when the screen asked for each; `seen` collects those
 * that a mounted part of the screen has used.
 */
export function waitingFor(
  cache: QueryCache,
  book: ReadonlyMap<string, number>,
  seen: Set<string>,
  now: number,
): string[] {
  return [...book].flatMap(([hash, askedAt]) => {
    const query = cache.get(hash);
    if (!query) return [];
    if (query.getObserversCount() > 0) seen.add(hash);
    else if (seen.has(hash) || now - askedAt > UNOBSERVED_GRACE_MS) return [];
    return isSettled(query.state, neverRuns(query)) ? [] : [hash];
  });
}

/** Whether any of these reads shows data from before `since`, such as the saved cache's. */
export const drawnFromDisk = (cache: QueryCache, hashes: Iterable<string>, since: number) =>
  [...hashes].some((hash) => {
    const state = cache.get(hash)?.state;
    return state?.data !== undefined && state.dataUpdatedAt > 0 && state.dataUpdatedAt < since;
  });
