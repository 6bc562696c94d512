import type { TestDetail } from '@/contract/tests';

const DAY_MS = 86_400_000;
const AFTER_MS = 2000;
/** The phone's clock is ahead of the platform's. */
const AGAIN_MS = 15_000;

/** A page that waits for a test reads again when it opens, and when it closes. */
export function untilTurn(test: Pick<TestDetail, 'state' | 'opensAt' | 'closesAt'> | undefined) {
  const next = test?.state === 'upcoming' ? test.opensAt : test?.state === 'open' ? test.closesAt : null;
  if (!next) return false;
  const wait = Date.parse(next) - Date.now();
  return wait < DAY_MS && (wait > 0 ? wait + AFTER_MS : AGAIN_MS);
}
