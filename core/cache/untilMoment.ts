const DAY_MS = 86_400_000;
const AFTER_MS = 2000;
/** The phone's clock is ahead of the platform's. */
const AGAIN_MS = 15_000;

/** When a page reads again that waits for a moment to come; further away than a day, it has no need to. */
export function untilMoment(next: string | null | undefined) {
  if (!next) return false;
  const wait = Date.parse(next) - Date.now();
  return wait < DAY_MS && (wait > 0 ? wait + AFTER_MS : AGAIN_MS);
}
