import { VIDEO_CACHE_BYTES } from '@/core/budgets/storageBudgets';
import { onAppState } from '@/device/appState';
import { limitVideoCache } from '@/device/pictures/mediaCaches';

import { sweepTempFiles } from './sweepTempFiles';

const FIRST_SWEEP_MS = 15_000;

let installed = false;

/** Keeps the app from filling the phone, from its start on. */
export function installStorageCaps() {
  if (installed) return;
  installed = true;
  limitVideoCache(VIDEO_CACHE_BYTES).catch(() => undefined);
  setTimeout(sweepTempFiles, FIRST_SWEEP_MS);
  onAppState((state) => {
    if (state === 'background') sweepTempFiles();
  });
}
