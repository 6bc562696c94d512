const MS = { d: 86_400_000, h: 3_600_000, m: 60_000, s: 1000 };

export type TimeUnit = keyof typeof MS;

/** The time left until `to` in these units, the largest first: the first takes all the time above it. */
export function splitLeft(to: number, now: number, units: readonly TimeUnit[]) {
  const parts = { d: 0, h: 0, m: 0, s: 0 };
  let left = Math.max(0, to - now);
  for (const unit of units) {
    parts[unit] = Math.floor(left / MS[unit]);
    left -= parts[unit] * MS[unit];
  }
  return parts;
}
