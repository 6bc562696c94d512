export const DOCK_HEIGHT = 56;
export const NOT_MEASURED = -1;

/** A finger that rests still moves a little. */
const SLACK = 6;

export interface DockState {
  lastY: number;
  rowY: number;
  /** The person scrolled up while the bar was docked. */
  shown: boolean;
}

/** The state after one step of scrolling, and how long its change takes to show. */
export function dockAfterScroll({ lastY, rowY, shown }: DockState, y: number) {
  if (rowY < 0 || y <= rowY) return { shown: false, duration: 0 };
  const step = y - lastY;
  if (step < -SLACK) return { shown: true, duration: 220 };
  return { shown: shown && step <= SLACK, duration: 200 };
}
