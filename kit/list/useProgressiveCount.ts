import { startTransition, useEffect, useState } from 'react';

import { afterInteractions } from '@/core/launch/interactions';

import { useAfterPush } from '../motion/pushPhase';

/**
 * How many of a long row's items to draw now: the first few while the screen slides in, then all, while the phone still
 * answers.
 */
export function useProgressiveCount(count: number, first = 14) {
  const [released, setReleased] = useState(false);
  const settled = useAfterPush();
  useEffect(() => {
    if (released || count <= first || !settled) return undefined;
    return afterInteractions(() => startTransition(() => setReleased(true)));
  }, [released, count, first, settled]);
  return released ? count : Math.min(count, first);
}
