/*
 * Collects what happened during one launch and gives it out once, as a single report. Ticks,
 * touches, fetches and overlays are noted only between `start` and `end`, while the first paint is
 * taken at any time and becomes the zero point for later times.
 */
import type { LaunchMeasures } from './LaunchMeasures';
import { safePath } from './safePath';

export const PROBE_TICK_MS = 100;
const STALL_MS = 200;
const SLOW_MS = 3000;
const MOST = 12;
const MOST_OVERLAYS = 24;

/** Measures one launch: what kept the app from answering, and what lay over the screen. */
export function createLaunchProbe(loadedAt = Date.now()) {
  let isOn = false;
  let isOver = false;
  let lastTick = loadedAt;
  let paintedAt: number | undefined;
  const open = new Map<string, number>();
  const seen: Omit<LaunchMeasures, 'paintMs' | 'windowMs' | 'odd'> = {
    stalls: { count: 0, maxMs: 0, totalMs: 0, top: [] },
    touches: 0,
    firstTouchAt: null,
    jsGapAtTouch: null,
    slowFetches: [],
    overlays: [],
    overlaysAtFirstTouch: [],
  };
  // The zero point is chosen when a thing is noted. An overlay opened at 100 and closed at 500,
  // with the paint at 300, is told as starting at -200.
  const since = (time: number) => time - (paintedAt ?? loadedAt);
  const noteOverlay = (name: string, from: number, to: number | null) => {
    if (seen.overlays.length >= MOST_OVERLAYS) return;
    seen.overlays.push({ name, at: since(from), ms: to === null ? null : to - from });
  };
  const looksOdd = () =>
    seen.stalls.maxMs >= 1000 ||
    (seen.jsGapAtTouch ?? 0) >= 500 ||
    seen.slowFetches.length > 0 ||
    seen.overlaysAtFirstTouch.length > 0 ||
    seen.overlays.some(({ ms }) => ms === null || ms >= 5000);

  return {
    start(now = Date.now()) {
      // Once ended, a probe cannot be started again.
      isOn = !isOver;
      lastTick = now;
    },
    painted(now = Date.now()) {
      paintedAt ??= now;
    },
    /** Called every `PROBE_TICK_MS`: coming late means that something else held the thread. */
    tick(now = Date.now()) {
      if (!isOn) return;
      // Ticks at 1000 and 1450 are 350 ms late, which is told as a stall that began at 1100.
      const ms = now - lastTick - PROBE_TICK_MS;
      lastTick = now;
      if (ms < STALL_MS) return;
      const { stalls } = seen;
      stalls.count += 1;
      stalls.totalMs += ms;
      stalls.maxMs = Math.max(stalls.maxMs, ms);
      stalls.top = [...stalls.top, { at: since(now - ms), ms }]
        .toSorted((a, b) => b.ms - a.ms)
        .slice(0, MOST);
    },
    touch(now = Date.now()) {
      if (!isOn) return;
      seen.touches += 1;
      if (seen.touches > 1) return;
      seen.firstTouchAt = since(now);
      // Between punctual ticks this would be negative, hence the zero. A touch 700 ms after the
      // last tick gives 600, enough to make the launch odd.
      seen.jsGapAtTouch = Math.max(0, now - lastTick - PROBE_TICK_MS);
      seen.overlaysAtFirstTouch = [...open.keys()].slice(0, MOST);
    },
    fetched(url: string, ms: number, status: number | null = null, now = Date.now()) {
      if (!isOn || ms < SLOW_MS || seen.slowFetches.length >= MOST) return;
      seen.slowFetches.push({ path: safePath(url), ms, status, at: since(now - ms) });
    },
    overlay(name: string, isOpen: boolean, at = Date.now()) {
      if (!isOn) return;
      const from = open.get(name);
      // Opening a name again restarts its time without an entry, and closing one that is not open
      // does nothing.
      open.delete(name);
      if (isOpen) open.set(name, at);
      else if (from !== undefined) noteOverlay(name, from, at);
    },
    /** Ends the measuring; null when there is nothing, or nothing more, to tell. */
    end(now = Date.now()): LaunchMeasures | null {
      if (!isOn) return null;
      isOn = false;
      isOver = true;
      // Must come before `looksOdd`, which counts an overlay without an end as trouble.
      for (const [name, from] of open) noteOverlay(name, from, null);
      return {
        paintMs: paintedAt === undefined ? null : paintedAt - loadedAt,
        windowMs: paintedAt === undefined ? 0 : now - paintedAt,
        odd: looksOdd(),
        ...seen,
      };
    },
  };
}
