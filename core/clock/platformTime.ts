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
export const wasSetBack = () => Date.now() < toldAt - AGREES_MS;

/**
 * The app's "now": whatever the platform dates, opens and closes is compared with this, as many phones are minutes
 * off. `Date.now` only tells how long something took on this phone. Given a moment of the phone's clock, it says
 * which one that was at the platform.
 */
export function platformTime(at = Date.now()) {
  // One that was put right stays so, also once it shows that time again.
  if (wasSetBack()) aheadMs = 0;
  return at + aheadMs;
}

/** Now, written as the platform writes it: for what the app dates itself. */
export const momentNow = () => new Date(platformTime()).toISOString();
