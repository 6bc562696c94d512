const LOW = 40;
const RISE = 36;
const short = (value: number) => Math.round(value * 100) / 100;

/** The line through all values: the highest near the top, the lowest (and a flat series) near the foot. */
export function sparkPath(values: readonly number[], width: number) {
  const min = Math.min(...values);
  const range = Math.max(...values) - min || 1;
  const step = width / Math.max(1, values.length - 1);
  const points = values.map(
    (value, at) => `${short(at * step)} ${short(LOW - ((value - min) / range) * RISE)}`,
  );
  return points.length ? `M${points.join(' L')}` : '';
}
