import { storage } from '@/device/storage/storage';

import { bootMark } from './bootMark';

/** Where the saved query cache is kept. */
export const CACHE_KEY = 'zelmora.query-cache';

let early: Promise<string | null> | undefined;

/** Reads the saved cache while the screens' code is still loading. */
export function startEarlyCacheRead() {
  if (early) return;
  bootMark('cache-early');
  early = storage
    .get(CACHE_KEY)
    .catch(() => null)
    .finally(() => bootMark('cache-early-done'));
}

/** Reads from storage; the first read of the saved cache takes over the early one. */
export function readCache(key: string): Promise<string | null> {
  if (key !== CACHE_KEY || !early) return storage.get(key);
  const text = early;
  early = undefined;
  return text;
}

/** For whoever has just written a newer text. */
export function forgetEarlyRead() {
  early = undefined;
}
