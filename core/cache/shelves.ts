import type { QueryClient, QueryKey } from '@tanstack/react-query';

import { storage } from '@/device/storage/storage';

import { dropSteps } from './dropAccount';
import {
  bringBack,
  openSaved,
  PERSIST_BUSTER,
  PERSIST_MAX_AGE,
  type SavedClient,
  type SavedQuery,
  serializeFor,
} from './persistedCache';
import { accountNow } from './sessionOwner';
import { isSecret } from './shouldPersistQuery';
import { trimForDisk } from './trimForDisk';

/** The saved answers about one community. They are read when it is opened, not when the app starts. */
export type CacheShelf = SavedQuery[];

const PREFIX = 'zelmora.shelf.';

/** The answers that storage is known to hold as they are: a shelf without news is not written again. */
const stored = new Set<string>();
let lastTask: Promise<unknown> = Promise.resolve();

/** Shelves are read, written and dropped one after the other. */
const inTurn = (task: () => Promise<void>) =>
  (lastTask = lastTask.then(task).catch(() => undefined)) as Promise<void>;

/** Background work looks for the community itself and its groups in the main record. */
const shelfOf = ([root, id, part, ...rest]: QueryKey) => {
  if (root !== 'communities' || typeof id !== 'string' || part === undefined) return null;
  return part === 'groups' && !rest.length ? null : id;
};

/** Splits the answers about single communities off from the rest. */
export function splitCache(client: SavedClient) {
  const main: SavedQuery[] = [];
  const shelves = new Map<string, CacheShelf>();
  for (const query of client.clientState.queries) {
    const id = shelfOf(query.queryKey);
    if (id === null) main.push(query);
    else shelves.set(id, [...(shelves.get(id) ?? []), query]);
  }
  return { main: { ...client, clientState: { mutations: [], queries: main } }, shelves };
}

const stampOf = ({ queryHash, state }: SavedQuery) => `${state.dataUpdatedAt}${queryHash}`;

async function readShelf(communityId: string, accountId: string, buster: string, maxAge: number) {
  const saved = openSaved(await storage.get(PREFIX + communityId), accountId, Date.now(), buster, maxAge);
  // An earlier version may have stored what has become a secret since.
  return typeof saved === 'string' ? [] : saved.state.queries.filter(({ queryKey }) => !isSecret(queryKey));
}

/** Stores the shelves that have news. What a shelf held besides stays, also when memory has let go of it. */
export function writeShelves(
  shelves: ReadonlyMap<string, CacheShelf>,
  accountId: string | null,
  buster = PERSIST_BUSTER,
) {
  if (accountId === null) return;
  void inTurn(async () => {
    for (const [id, news] of shelves) {
      if (news.every((query) => stored.has(stampOf(query)))) continue;
      const hashes = new Set(news.map((query) => query.queryHash));
      const older = await readShelf(id, accountId, buster, PERSIST_MAX_AGE);
      const queries = [...older.filter((query) => !hashes.has(query.queryHash)), ...news];
      const shelf = trimForDisk({
        buster,
        timestamp: Date.now(),
        clientState: { mutations: [], queries },
      });
      if (accountNow() !== accountId) return;
      await storage.set(PREFIX + id, serializeFor(accountId)(shelf));
      for (const query of news) stored.add(stampOf(query));
    }
  });
}

/** Brings a community's saved answers back. Newer ones that are already there stay. */
export function openShelf(
  client: QueryClient,
  communityId: string,
  accountId: string,
  buster = PERSIST_BUSTER,
  maxAge = PERSIST_MAX_AGE,
) {
  return inTurn(async () => {
    const queries = await readShelf(communityId, accountId, buster, maxAge);
    if (accountNow() !== accountId) return;
    for (const query of queries) stored.add(stampOf(query));
    bringBack(client, queries);
  });
}

export function dropShelves() {
  return inTurn(async () => {
    stored.clear();
    const keys = (await storage.keys()).filter((key) => key.startsWith(PREFIX));
    await Promise.all(keys.map((key) => storage.remove(key)));
  });
}

dropSteps.shelves = dropShelves;
