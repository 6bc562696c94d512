import { useEffect, useEffectEvent } from 'react';

import { platformTime } from '@/core/clock/platformTime';

const LONGEST_MS = 2 ** 31 - 1;
/** Clocks differ a little: whoever asks too early hears the old answer. */
const SLACK_MS = 1500;

/** Does something once a moment has come, such as reading anew what changes then. */
export function useAtMoment(at: number | null | undefined, act: () => void) {
  const run = useEffectEvent(act);
  useEffect(() => {
    const wait = at ? at - platformTime() + SLACK_MS : 0;
    if (wait <= 0 || wait > LONGEST_MS) return;
    const timer = setTimeout(() => run(), wait);
    return () => clearTimeout(timer);
  }, [at]);
}
