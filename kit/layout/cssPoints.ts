interface Point {
  x: number;
  y: number;
}

/** Where a gradient of this CSS angle starts and ends on a box, as fractions of the box. */
export function cssPoints(angle: number, width: number, height: number): { start: Point; end: Point } {
  const theta = (angle * Math.PI) / 180;
  const dx = Math.sin(theta);
  const dy = -Math.cos(theta);
  const half = (Math.abs(width * dx) + Math.abs(height * dy)) / 2;
  if (!(width > 0 && height > 0 && half > 0)) return { start: { x: 0, y: 0 }, end: { x: 1, y: 1 } };
  const [x, y] = [(dx * half) / width, (dy * half) / height];
  return { start: { x: 0.5 - x, y: 0.5 - y }, end: { x: 0.5 + x, y: 0.5 + y } };
}
