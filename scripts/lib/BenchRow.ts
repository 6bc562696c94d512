import type { Browser } from 'playwright-core';

/** Where rows are measured: the app and the empty app, each in the browser that leads to the local platform. */
export interface BenchPlace {
  browser: Browser;
  api: string;
  web: string;
  emptyWeb: string;
  /** The files of the app's build. */
  folder: string;
}

export interface BenchRow {
  name: string;
  ours: number;
  /** The same in the empty app, or in whatever else the row measures against. */
  base: number;
  unit: 'kB' | 'MB' | 'ms' | '%' | '';
  /** More than this, as a ratio or in the row's unit, is too much. */
  limit?: { ratio?: number; ours?: number };
}

/** What a file in `scripts/bench` exports as `rows`. */
export type BenchRows = (place: BenchPlace) => Promise<BenchRow[]>;
