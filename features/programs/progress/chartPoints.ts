export interface WeekPoint {
  week: number;
  value: number;
}

/** Where each value stands on a chart of this width, 120 points high. */
export function chartPoints(points: readonly WeekPoint[], width: number) {
  const values = points.map(({ value }) => value);
  const [lo, hi] = [Math.min(...values), Math.max(...values)];
  return points.map(({ value }, at) => ({
    x: points.length === 1 ? width / 2 : 5 + (at * (width - 10)) / (points.length - 1),
    y: hi === lo ? 55 : 18 + ((hi - value) / (hi - lo)) * 74,
  }));
}
