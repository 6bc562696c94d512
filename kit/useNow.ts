import { useEffect, useState } from 'react';

import { onBeat } from '@/core/clock/onBeat';
import { USUAL_BEAT_MS } from '@/core/clock/useTimely';

/**
 * The current time, renewed every `period` milliseconds, and with it all that the component draws. Where a word or
 * two depend on the time, `useTimely` and `useDay` draw less.
 */
export function useNow(period = USUAL_BEAT_MS) {
  const [now, setNow] = useState(Date.now);
  useEffect(() => onBeat(period, () => setNow(Date.now())), [period]);
  return now;
}
