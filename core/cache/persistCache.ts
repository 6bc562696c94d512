import type { QueryClient } from '@tanstack/react-query';

import { CACHE_KEY, readCache } from '@/core/boot/earlyCacheRead';
import { afterFirstPaint, hasFirstPainted } from '@/core/boot/firstPaint';
import { storage } from '@/device/storage/storage';

import { clearQueries } from './clearQueries';
import { dropSteps } from './dropAccount';
import { bringBack, openSaved, PERSIST_BUSTER, savedStateOf, serializeFor } from './persistedCache';
import { queryClient } from './queryClient';
import { accountNow, sessionOwner } from './sessionOwner';
import { splitCache, writeShelves } from './shelves';
import { trimForDisk } from './trimForDisk';

/** At most one write in this time; leaving the app writes at once. */
export const PERSIST_WRITE_DELAY_MS = 5000;

let timer: ReturnType<typeof setTimeout> | undefined;
let waitsForPaint = false;

/** Stores the cache as it is now, for the account that is signed in. */
function writeCache() {
  const owner = accountNow();
  if (owner === null) return;
  const { main, shelves } = splitCache(
    trimForDisk({ buster: PERSIST_BUSTER, timestamp: Date.now(), clientState: savedStateOf(queryClient) }),
  );
  writeShelves(shelves, owner, PERSIST_BUSTER);
  storage.set(CACHE_KEY, serializeFor(owner)(main)).catch(() => undefined);
}

/** Writes what waits for its timer now. What waits for the first paint goes on waiting. */
export function flushPendingWrite() {
  if (timer === undefined) return;
  clearTimeout(timer);
  timer = undefined;
  writeCache();
}

/** Drops the writes that wait: what they were to store belongs to an account that has gone. */
export function forgetPendingWrites() {
  clearTimeout(timer);
  timer = undefined;
  waitsForPaint = false;
}

/** Plans a write: after the first paint at once, and from then on after a delay that later changes share. */
export function planWrite() {
  if (hasFirstPainted()) {
    timer ??= setTimeout(flushPendingWrite, PERSIST_WRITE_DELAY_MS);
  } else if (!waitsForPaint) {
    waitsForPaint = true;
    void afterFirstPaint().then(() => {
      if (waitsForPaint) writeCache();
      waitsForPaint = false;
    });
  }
}

/** Fills the cache with what the signed-in account left behind. */
export async function restoreCache(client: QueryClient) {
  const text = await readCache(CACHE_KEY);
  const owner = await sessionOwner();
  if (owner === null) return;
  const saved = openSaved(text, owner, Date.now());
  if (typeof saved !== 'string') bringBack(client, saved.state.queries);
}

/** Plans a write whenever an answer comes, changes or goes. */
export const watchChanges = (client: QueryClient) =>
  client.getQueryCache().subscribe((event) => {
    const changed =
      event.type === 'updated' && ['success', 'setState', 'invalidate'].includes(event.action.type);
    if (changed || event.type === 'removed') planWrite();
  });

dropSteps.queries = () => clearQueries(queryClient);
dropSteps.pendingWrites = forgetPendingWrites;
dropSteps.savedCache = () => storage.remove(CACHE_KEY);
