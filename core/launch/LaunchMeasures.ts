/** How long the app was too busy to do anything else. */
export interface Stalls {
  count: number;
  maxMs: number;
  totalMs: number;
  /** The longest ones. Times are told from the first paint, or before it from the start. */
  top: { at: number; ms: number }[];
}

export interface SlowFetch {
  path: string;
  ms: number;
  /** Null when no answer came. */
  status: number | null;
  at: number;
}

export interface OverlayTime {
  name: string;
  at: number;
  /** Null while it still covers the screen. */
  ms: number | null;
}

/** What the launch probe has seen. */
export interface LaunchMeasures {
  paintMs: number | null;
  windowMs: number;
  /** Whether the launch looks troubled. */
  odd: boolean;
  stalls: Stalls;
  touches: number;
  firstTouchAt: number | null;
  /** How late the app was to answer the first touch. */
  jsGapAtTouch: number | null;
  slowFetches: SlowFetch[];
  overlays: OverlayTime[];
  overlaysAtFirstTouch: string[];
}
