/** The smallest side of anything a thumb must hit. */
export const MIN_TAP = 44;

const missing = (side: number) => Math.max(0, Math.ceil((MIN_TAP - side) / 2));

/** The touch margin that grows a small control to `MIN_TAP` each way. */
export function tapSlop(width: number, height = width) {
  const [x, y] = [missing(width), missing(height)];
  return { left: x, right: x, top: y, bottom: y };
}
