/** So far apart, two clocks agree: an answer takes its time to arrive. */
const AGREES_MS = 60_000;

let aheadMs = 0;

/** `apartMs`: by how much the platform's clock was ahead of this phone's when it answered. */
export const setPlatformClock = (apartMs: number) =>
  void (aheadMs = Math.abs(apartMs) < AGREES_MS ? 0 : apartMs);

/**
 * Now, or another moment of this phone's clock, by the platform's: things open and close by that, and many phones are
 * minutes off.
 */
export const platformTime = (at = Date.now()) => at + aheadMs;
