import { afterInteractions } from './interactions';

const LONGEST_WAIT_MS = 500;

/** Calls back once, when the app has a moment to spare. */
export function whenIdle(callback: () => void) {
  afterInteractions(() => {
    if (typeof requestIdleCallback === 'undefined') setTimeout(callback, 0);
    else requestIdleCallback(callback, { timeout: LONGEST_WAIT_MS });
  });
}
