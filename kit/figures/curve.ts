export type Point = readonly [x: number, y: number];

/** Where the values of a series stand in a drawing, with this much air around them. */
export function pointsOf(values: readonly number[], width: number, height: number, side = 0): Point[] {
  const least = Math.min(...values);
  const range = Math.max(...values) - least || 1;
  const room = Math.max(0, width - 2 * side);
  return values.map((value, at) => [
    side + (at / Math.max(1, values.length - 1)) * room,
    height - 6 - ((value - least) / range) * (height - 12),
  ]);
}

/** The line through these points, and the area under it. */
export function curve(points: readonly Point[], height: number) {
  const line = `M${points.map(([x, y]) => `${x.toFixed(1)} ${y.toFixed(1)}`).join(' L')}`;
  return { line, area: `${line} L${points.at(-1)?.[0]} ${height} L${points[0]?.[0]} ${height} Z` };
}
