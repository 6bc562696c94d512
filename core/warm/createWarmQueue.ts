import { isSensitive } from './isSensitive';
import { skipReason, type WarmProbes } from './skipReason';
import type { WarmItem } from './WarmItem';

/** How long the person must be still before a job starts. */
const QUIET_MS = 800;
/** Leaves room for what the screen has to draw between two jobs. */
const GAP_MS = 16;

export interface Clock {
  now: () => number;
  setTimeout: (callback: () => void, ms: number) => unknown;
  clearTimeout: (timer: never) => void;
}

const systemClock: Clock = {
  now: () => Date.now(),
  setTimeout: (callback, ms) => setTimeout(callback, ms),
  clearTimeout: (timer) => clearTimeout(timer),
};

/** Fetches ahead of the person: one small job at a time, only while nobody touches the app, each job once. */
export function createWarmQueue(probes: WarmProbes, clock = systemClock, quietMs = QUIET_MS) {
  let pending: WarmItem[] = [];
  const done = new Set<string>();
  let isRunning = false;
  let lastActivity = -Infinity;
  let timer: unknown;

  const tryIn = (ms: number) => {
    clock.clearTimeout(timer as never);
    timer = clock.setTimeout(pump, ms);
  };

  async function run(item: WarmItem) {
    isRunning = true;
    try {
      await item.run();
    } catch {
      // The screen fetches for itself when it opens.
    }
    isRunning = false;
    tryIn(GAP_MS);
  }

  function pump() {
    const [next] = pending;
    // After a reason to wait, whatever ends it pokes the queue.
    if (isRunning || !next || skipReason(probes)) return;
    const quietLeft = lastActivity + quietMs - clock.now();
    if (quietLeft > 0) {
      tryIn(quietLeft);
      return;
    }
    pending.shift();
    done.add(next.key);
    if (next.kind === 'data' && probes.cacheFull?.()) tryIn(0);
    else void run(next);
  }

  return {
    /** Queues the jobs that have not run yet; with `first` ahead of everything else that waits. */
    enter(area: string, items: readonly WarmItem[], { first = false } = {}) {
      lastActivity = Math.max(lastActivity, clock.now());
      if (first) {
        const moved = new Set(items.map((item) => item.key));
        pending = pending.filter((item) => !moved.has(item.key));
      }
      const known = new Set([...done, ...pending.map((item) => item.key)]);
      const entered: WarmItem[] = [];
      for (const item of items) {
        if (known.has(item.key) || isSensitive(item.href)) continue;
        known.add(item.key);
        entered.push({ ...item, area });
      }
      pending = first ? [...entered, ...pending] : [...pending, ...entered];
      tryIn(0);
    },
    /** Takes back what an area has queued and what has not started. */
    leave(area: string) {
      pending = pending.filter((item) => item.area !== area);
    },
    activity() {
      lastActivity = clock.now();
    },
    poke: () => tryIn(0),
    pending: () => pending.map((item) => item.key),
    done: (): ReadonlySet<string> => done,
    reset() {
      pending = [];
      done.clear();
      clock.clearTimeout(timer as never);
    },
  };
}
