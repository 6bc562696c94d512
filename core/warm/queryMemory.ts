import type { Query, QueryClient } from '@tanstack/react-query';

import { isMine } from '@/core/cache/isMine';
import { shouldPersistQuery } from '@/core/cache/shouldPersistQuery';

import { isWarmedUnopened, unmarkWarmed } from './warmed';
import { watchFetches } from './watchFetches';

/** So many answers are kept that no screen shows. */
export const MAX_INACTIVE = 150;

const isUnwatched = (query: Query) => query.getObserversCount() === 0;
const idleQueries = (client: QueryClient) =>
  client
    .getQueryCache()
    .getAll()
    .filter((query) => isUnwatched(query) && query.state.fetchStatus !== 'fetching');

export const unwatchedCount = (client: QueryClient) => idleQueries(client).length;

/** A long list that nobody looks at keeps its first page. */
export function firstPageOnly<Data>(data: Data): Data {
  const { pages, pageParams } = (data ?? {}) as { pages?: unknown; pageParams?: unknown };
  if (!Array.isArray(pages) || !Array.isArray(pageParams) || pages.length <= 1) return data;
  return { ...data, pages: pages.slice(0, 1), pageParams: pageParams.slice(0, 1) };
}

/** Lets go of the idle answers above the maximum: what was fetched ahead first, then the oldest, and mine last. */
export function capInactive(client: QueryClient, max = MAX_INACTIVE) {
  const idle = idleQueries(client);
  if (idle.length <= max) return;
  const rank = (query: Query) => {
    if (isMine(query.queryKey) && shouldPersistQuery(query)) return 2;
    return isWarmedUnopened(query.queryHash) ? 0 : 1;
  };
  const age = ({ state }: Query) => Math.max(state.dataUpdatedAt, state.errorUpdatedAt);
  const leaving = idle.toSorted((a, b) => rank(a) - rank(b) || age(a) - age(b)).slice(0, idle.length - max);
  for (const query of leaving) {
    unmarkWarmed(query.queryHash);
    client.getQueryCache().remove(query);
  }
}

function shorten(query: Query) {
  const { data, dataUpdatedAt } = query.state;
  const short = firstPageOnly(data);
  if (short !== data) query.setData(short, { updatedAt: dataUpdatedAt, manual: true });
}

/** Keeps the query cache small from now on. Gives the function that ends it. */
export function installQueryMemoryLimits(client: QueryClient, max = MAX_INACTIVE) {
  const cache = client.getQueryCache();
  Object.assign(globalThis, { __zmQueryCount: () => cache.getAll().length });
  watchFetches(cache);

  let isPlanned = false;
  const capSoon = () => {
    if (isPlanned) return;
    isPlanned = true;
    setTimeout(() => {
      isPlanned = false;
      capInactive(client, max);
    }, 0);
  };

  return cache.subscribe((event) => {
    const { query } = event;
    if (event.type === 'observerAdded' || event.type === 'removed') unmarkWarmed(query.queryHash);
    else if (event.type === 'observerRemoved' && isUnwatched(query)) {
      if (query.state.fetchStatus !== 'fetching') shorten(query);
      capSoon();
    } else if (
      event.type === 'updated' &&
      event.action.type === 'success' &&
      !event.action.manual &&
      isUnwatched(query)
    ) {
      shorten(query);
    }
  });
}
