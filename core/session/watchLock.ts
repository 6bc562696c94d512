import { appStateNow, onAppState } from '@/device/appState';

import { useLock } from './useLock';

/** Whoever only looks up a code in another app comes back to an open one. */
const LOCK_AFTER_MS = 60_000;

/** While the lock is on, hides the app from the app switcher, and locks it after a while away. */
export function watchLock() {
  let leftAt: number | null = null;
  return onAppState(() => {
    const { armed, locked, set } = useLock.getState();
    if (!armed) return;
    if (appStateNow() !== 'active') {
      leftAt ??= Date.now();
      set({ covered: true });
      return;
    }
    const away = leftAt === null ? 0 : Date.now() - leftAt;
    leftAt = null;
    set({ covered: false, locked: locked || away >= LOCK_AFTER_MS });
  });
}
