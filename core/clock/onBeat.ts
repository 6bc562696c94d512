import { appStateNow, onAppState } from '@/device/appState';

type Hear = () => void;

/** Beats at each full period of the wall clock, so that a minute or a day ends when it ends. */
function createClock(period: number) {
  const hearers = new Set<Hear>();
  let timer: ReturnType<typeof setTimeout> | undefined;
  let stopFollowing: Hear | undefined;

  const wait = () => void (timer = setTimeout(beat, period - (Date.now() % period)));
  function beat() {
    wait();
    for (const hear of hearers) hear();
  }

  return (hear: Hear) => {
    hearers.add(hear);
    if (hearers.size === 1) {
      if (appStateNow() !== 'background') wait();
      stopFollowing = onAppState((state) => {
        clearTimeout(timer);
        if (state !== 'background') beat();
      });
    }
    return () => {
      if (!hearers.delete(hear) || hearers.size) return;
      clearTimeout(timer);
      stopFollowing?.();
    };
  };
}

const clocks = new Map<number, ReturnType<typeof createClock>>();

/**
 * Calls back every `period` milliseconds, and at once when the app returns to the front; in the background it
 * rests. All who ask for the same period hear the same clock. Gives the function that stops it.
 */
export function onBeat(period: number, hear: Hear) {
  const clock = clocks.get(period) ?? createClock(period);
  clocks.set(period, clock);
  return clock(hear);
}
