import { platformTime } from '@/core/clock/platformTime';

const DAY_MS = 86_400_000;
const AFTER_MS = 2000;
/** Clocks differ a little. */
const AGAIN_MS = 15_000;

/** When a page reads again that waits for a moment to come; further away than a day, it has no need to. */
export function untilMoment(next: string | null | undefined) {
  if (!next) return false;
  const wait = Date.parse(next) - platformTime();
  return wait < DAY_MS && (wait > 0 ? wait + AFTER_MS : AGAIN_MS);
}
