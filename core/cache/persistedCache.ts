import {
  dehydrate,
  type DehydratedState,
  hydrate,
  type InfiniteData,
  type QueryClient,
} from '@tanstack/react-query';

import { isLiveKey } from '@/core/realtime/liveLists';

import { wasRefused } from './retry';
import { shouldPersistQuery } from './shouldPersistQuery';

/** Changes with the form of the saved answers: an older record is then never read. */
export const PERSIST_BUSTER = '5';

export const PERSIST_MAX_AGE = 14 * 24 * 60 * 60 * 1000;

export interface SavedClient {
  buster: string;
  /** When the answers were taken from the cache. */
  timestamp: number;
  clientState: DehydratedState;
}

/** The saved query cache of one account. */
export interface PersistedCache extends SavedClient {
  owner: string;
}

export type SavedQuery = DehydratedState['queries'][number];

/** A read that has failed since still has its old answer, and opens with it. */
const ANSWERED = {
  status: 'success',
  fetchStatus: 'idle',
  error: null,
  fetchFailureCount: 0,
  fetchFailureReason: null,
} as const;

/** Someone who has read far back opens the list at its newest pages again; the others would only be in the way. */
const SAVED_PAGES = 2;
const beginnings = new WeakMap<object, object>();

function beginningOf(data: unknown) {
  const { pages, pageParams } = (data ?? {}) as Partial<InfiniteData<unknown>>;
  if (!Array.isArray(pages) || !Array.isArray(pageParams) || pages.length <= SAVED_PAGES) return data;
  const known = beginnings.get(data as object);
  const beginning = known ?? {
    pages: pages.slice(0, SAVED_PAGES),
    pageParams: pageParams.slice(0, SAVED_PAGES),
  };
  beginnings.set(data as object, beginning);
  return beginning;
}

/** What is worth saving of a cache: answers only. A write that waits could hold a password. */
export function savedStateOf(client: QueryClient): DehydratedState {
  const { queries } = dehydrate(client, {
    shouldDehydrateQuery: shouldPersistQuery,
    shouldDehydrateMutation: () => false,
  });
  return {
    mutations: [],
    queries: queries.map((query) => ({
      ...query,
      state: {
        ...query.state,
        ...ANSWERED,
        data: beginningOf(query.state.data),
        // While the app is closed, nobody hears what is new in it.
        isInvalidated: query.state.isInvalidated || isLiveKey(query.queryKey),
      },
    })),
  };
}

/** As long as an answer counts as fresh, unless its read says otherwise. */
export const FRESH_MS = 30_000;

/**
 * Brings saved answers back. The youngest would pass for fresh, yet the app may have been ended
 * before a change to them was written: they are read again. What the platform has refused meanwhile is gone, and stays so.
 */
export function bringBack(client: QueryClient, saved: SavedQuery[]) {
  const since = Date.now() - FRESH_MS;
  const queries = saved
    .filter(({ queryKey }) => !wasRefused(client, queryKey))
    .map((query) =>
      query.state.dataUpdatedAt > since
        ? { ...query, state: { ...query.state, isInvalidated: true } }
        : query,
    );
  hydrate(client, { queries });
  for (const { queryHash, state } of queries) {
    const query = client.getQueryCache().get(queryHash);
    if (!query || query.state.data !== state.data || query.state.fetchStatus === 'idle') continue;
    // A read that began earlier would take them away when an edit stops it: it goes back to what was last set by hand.
    query.setData(state.data, { updatedAt: state.dataUpdatedAt, manual: true });
    if (state.isInvalidated) query.invalidate();
  }
}

const texts = new WeakMap<object, string>();

/** Most answers are the same ones as at the last write, so their text is kept. */
function textOf(data: unknown) {
  if (typeof data !== 'object' || data === null) return JSON.stringify(data);
  const text = texts.get(data) ?? JSON.stringify(data);
  texts.set(data, text);
  return text;
}

/** The JSON text of a saved query. */
export function queryText({ state: { data, ...state }, ...query }: SavedQuery) {
  const head = JSON.stringify({ ...query, state }).slice(0, -2);
  return `${head},"data":${textOf(data)}}}`;
}

/** Gives the text to store, stamped with the account whose data it is. */
export const serializeFor =
  (owner: string) =>
  ({ buster, timestamp, clientState }: SavedClient) => {
    const head = JSON.stringify({ owner, buster, timestamp }).slice(0, -1);
    return `${head},"clientState":{"mutations":[],"queries":[${clientState.queries.map(queryText).join()}]}}`;
  };

export type Unusable = 'no-cache' | 'other-account';

/** Opens a stored text for an account, or says why it cannot be used. */
export function openSaved(
  text: string | null,
  accountId: string,
  now: number,
  buster = PERSIST_BUSTER,
  maxAge = PERSIST_MAX_AGE,
): { state: DehydratedState; timestamp: number } | Unusable {
  let saved: PersistedCache | null;
  try {
    saved = JSON.parse(text ?? 'null') as PersistedCache | null;
  } catch {
    saved = null;
  }
  if (typeof saved !== 'object' || saved === null) return 'no-cache';
  if (saved.owner !== accountId) return 'other-account';
  if (saved.buster !== buster || !(now - saved.timestamp <= maxAge)) return 'no-cache';
  return { state: saved.clientState, timestamp: saved.timestamp };
}
