/*
 * Limits the video cache once and sweeps temporary files soon after the start and at each move to
 * the background.
 */
import { VIDEO_CACHE_BYTES } from '@/core/budgets/storageBudgets';
import { onAppState } from '@/device/appState';
import { limitVideoCache } from '@/device/pictures/mediaCaches';

const FIRST_SWEEP_MS = 15_000;

/**
 * Kept for the whole module: a second call would add another timer and another listener.
 */
let installed = false;

const sweep = () =>
  void import('./sweepTempFiles').then(
    ({ sweepTempFiles }) => sweepTempFiles(),
    () => undefined,
  );

/** Keeps the app from filling the phone, from its start on. */
export function installStorageCaps() {
  if (installed) return;
  installed = true;
  limitVideoCache(VIDEO_CACHE_BYTES).catch(() => undefined);
  setTimeout(sweep, FIRST_SWEEP_MS);
  onAppState((state) => {
    if (state === 'background') sweep();
  });
}
