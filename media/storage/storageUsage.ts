import { utf8Bytes } from '@/core/budgets/utf8Bytes';
import { cacheBytes, freeBytes } from '@/device/files/cacheFiles';
import { clearPictureCaches, clearVideoCache, videoCacheBytes } from '@/device/pictures/mediaCaches';
import { storage } from '@/device/storage/storage';

import { forgetCards } from '../sharing/cards/fetchCard';
import { sweepTempFiles } from './sweepTempFiles';

/** What the app keeps for times without a network. */
export const OFFLINE_KEYS = ['zelmora.query-cache', 'zelmora.passes.v1'];

/** In bytes; null where the phone does not say. */
export interface StorageUsage {
  cache: number | null;
  offline: number;
  downloads: number;
  free: number | null;
}

function cacheSize() {
  const folder = cacheBytes();
  try {
    const films = videoCacheBytes();
    // Some phones count the films to the folder, some do not.
    return folder !== null && folder < films ? folder + films : folder;
  } catch {
    return folder;
  }
}

async function offlineSize() {
  let bytes = 0;
  try {
    for (const key of OFFLINE_KEYS) bytes += utf8Bytes((await storage.get(key)) ?? '');
  } catch {
    // What was read counts.
  }
  return bytes;
}

export const storageUsage = async (): Promise<StorageUsage> => ({
  cache: cacheSize(),
  offline: await offlineSize(),
  downloads: 0,
  free: freeBytes(),
});

export async function clearCache() {
  await clearPictureCaches().catch(() => undefined);
  await clearVideoCache().catch(() => undefined);
  sweepTempFiles(true);
  forgetCards();
}
