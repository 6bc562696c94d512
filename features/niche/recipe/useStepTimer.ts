/*
 * Keeps one timer as an end time and derives the seconds left from the clock at each tick.
 */
import { useEffect, useRef, useState } from 'react';

import { success } from '@/kit/feedback';

interface SetTimer {
  step: number;
  total: number;
  endsAt: number;
}

/** Counts against the wall clock, so that time in the background counts too. It goes with its screen. */
export function useStepTimer(step: number, total: number) {
  const [set, setSet] = useState<SetTimer | null>(null);
  const [now, setNow] = useState(0);
  // Holds the end time already signalled, so returning to a finished step stays silent while a new
  // start signals again.
  const signalled = useRef<number | null>(null);
  // On another step or with another total the timer is hidden, not cleared.
  const endsAt = set?.step === step && set.total === total ? set.endsAt : null;
  const left = endsAt === null ? null : Math.max(0, Math.ceil((endsAt - now) / 1000));

  useEffect(() => {
    if (endsAt === null) return undefined;
    const tick = setInterval(() => setNow(Date.now()), 500);
    return () => clearInterval(tick);
  }, [endsAt]);

  useEffect(() => {
    if (left !== 0 || signalled.current === endsAt) return;
    signalled.current = endsAt;
    success();
  }, [left, endsAt]);

  return {
    left,
    running: left !== null && left > 0,
    start(seconds: number) {
      const startsAt = Date.now();
      // Without this the first render would count from an old `now` and show too much time.
      setNow(startsAt);
      setSet({ step, total, endsAt: startsAt + seconds * 1000 });
    },
    stop: () => setSet(null),
  };
}

export type StepTimer = ReturnType<typeof useStepTimer>;
