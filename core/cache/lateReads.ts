import type { Query, QueryCache } from '@tanstack/react-query';
import { isPaged, type PagedList } from './cachedLists';

/**
 * A list changes while a read of it is under way, and the answer then brings back what was before: a message
 * that came live would vanish, or a sent one be "sending" again. This file lays those changes over the answer.
 */
const changed = new WeakMap<Query, PagedList>();
const repeats = new WeakMap<Query, (() => void)[]>();
const watched = new WeakSet<QueryCache>();

const isReading = (query: Query) => query.state.fetchStatus !== 'idle';

/** Loading one more page hands the others back as they were at the start of the read. */
function keepPages(query: Query) {
  const { data, dataUpdatedAt, fetchMeta } = query.state;
  const now = changed.get(query);
  const direction = fetchMeta?.fetchMore?.direction;
  if (!now || !direction || !isPaged(data) || data.pages.length !== now.pages.length + 1) return;
  const pages = direction === 'forward' ? [...now.pages, data.pages.at(-1)] : [data.pages[0], ...now.pages];
  query.setData({ ...data, pages }, { updatedAt: dataUpdatedAt, manual: true });
}

function watch(cache: QueryCache) {
  if (watched.has(cache)) return;
  watched.add(cache);
  cache.subscribe((event) => {
    if (event.type !== 'updated') return;
    const { action, query } = event;
    if (action.type === 'success' && action.manual) {
      if (isReading(query) && isPaged(query.state.data)) changed.set(query, query.state.data);
    } else if (action.type === 'success') {
      keepPages(query);
      changed.delete(query);
      const again = repeats.get(query) ?? [];
      repeats.delete(query);
      for (const edit of again) edit();
    } else if (action.type === 'fetch') changed.delete(query);
    else if (action.type === 'error') repeats.delete(query);
  });
}

/** Call before a change to a cached answer. */
export function keepThroughReads(cache: QueryCache, query: Query) {
  if (isReading(query)) watch(cache);
}

/** Makes an edit once more when each read that is under way has answered. Twice must do no harm. */
export function repeatAfterReads(cache: QueryCache, queryKey: readonly unknown[], edit: () => void) {
  for (const query of cache.findAll({ queryKey, predicate: isReading })) {
    watch(cache);
    repeats.set(query, [...(repeats.get(query) ?? []), edit]);
  }
}
