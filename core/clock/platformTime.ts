/** So far apart, two clocks agree: an answer takes its time to arrive. */
const AGREES_MS = 60_000;

let aheadMs = 0;
let toldAt = 0;

/** It was `platformMs` at the platform when this phone's clock showed `phoneMs`. */
export function setPlatformClock(platformMs: number, phoneMs: number) {
  const apart = platformMs - phoneMs;
  aheadMs = Math.abs(apart) < AGREES_MS ? 0 : apart;
  toldAt = phoneMs;
}

/** A clock that shows an earlier time than then was put right since. */
const wasSetBack = () => Date.now() < toldAt - AGREES_MS;

/**
 * Now, or another moment of this phone's clock, by the platform's: things open and close by that, and many phones are
 * minutes off.
 */
export const platformTime = (at = Date.now()) => (wasSetBack() ? at : at + aheadMs);
