import { hydrate, QueryClient, type QueryKey } from '@tanstack/react-query';

import type { ScreenPart } from '@/contract/screens';
import { isPaged, isRecord } from '@/core/cache/cachedLists';
import { savedStateOf, serializeFor, PERSIST_BUSTER } from '@/core/cache/persistedCache';
import { typedKey } from '@/core/cache/typedKey';
import { groupsKey, myCommunitiesKey, myDmThreadsKey, myGroupsKey } from '@/core/queries/keys';

/** A query and the data it is to have. */
export type CacheUpdate = readonly [key: QueryKey, data: unknown];

/** The first page of a list, as the query cache holds it. */
export const firstPage = (page: unknown) => ({ pages: [page], pageParams: [undefined] });

function shapeOf(data: unknown) {
  if (isPaged(data)) return 'pages';
  return Array.isArray(data) ? 'list' : typeof data;
}

/** Whether new data has the form that the screens expect where the old data stands. */
export const sameShape = (old: unknown, next: unknown) => old === undefined || shapeOf(old) === shapeOf(next);

/** What the parts of a combined read are to the app's own queries. */
export function updatesFromParts(parts: readonly ScreenPart[]): CacheUpdate[] {
  return parts.flatMap(({ path, status, body }): CacheUpdate[] => {
    if (status !== 200 || !isRecord(body)) return [];
    const { threads, items, communities } = body;
    if (path === '/v1/me/communities') return [[myCommunitiesKey, body]];
    if (path === '/v1/me/dm-threads' && Array.isArray(threads)) return [[myDmThreadsKey, threads]];
    if (path === '/v1/me/archived-chats' && Array.isArray(items))
      return [[typedKey('me', 'archived-chats'), items]];
    if (path !== '/v1/me/groups' || !Array.isArray(communities)) return [];
    return [
      [myGroupsKey, communities.length],
      ...communities.map(({ communityId, groups }): CacheUpdate => [groupsKey(communityId), groups]),
    ];
  });
}

/** Puts the updates in place and tells which ones it took. A list that the person reads is left to the app. */
export function applyUpdates(
  client: QueryClient,
  updates: readonly CacheUpdate[],
  at: number,
  live: boolean,
) {
  const applied: QueryKey[] = [];
  for (const [key, data] of updates) {
    const state = client.getQueryState(key);
    const old = state?.data;
    const inUse = live && (state?.fetchStatus === 'fetching' || (isPaged(old) && old.pages.length > 1));
    if (inUse || !sameShape(old, data)) continue;
    client.setQueryData(key, data, { updatedAt: at });
    applied.push(key);
  }
  return applied;
}

/** A cache to work on while the app is closed. */
export function scratchClient(saved: Parameters<typeof hydrate>[1]) {
  const client = new QueryClient({ defaultOptions: { queries: { gcTime: Infinity, retry: false } } });
  hydrate(client, saved);
  return client;
}

export const textOf = (client: QueryClient, accountId: string, timestamp: number) =>
  serializeFor(accountId)({ buster: PERSIST_BUSTER, timestamp, clientState: savedStateOf(client) });
