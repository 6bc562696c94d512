import { useEffect, useState } from 'react';

import { onBeat } from '@/core/clock/onBeat';
import { platformTime } from '@/core/clock/platformTime';
import { USUAL_BEAT_MS } from '@/core/clock/useTimely';

/**
 * The current time, renewed every `period` milliseconds, and with it all that the component draws. Where a word or
 * two depend on the time, `useTimely` and `useDay` draw less. What this phone has timed itself goes by `Date.now`.
 */
export function useNow(period = USUAL_BEAT_MS, clock = platformTime) {
  const [now, setNow] = useState(clock);
  useEffect(() => onBeat(period, () => setNow(clock())), [period, clock]);
  return now;
}
