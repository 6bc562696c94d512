import { useEffect, useRef } from 'react';

import { afterInteractions } from '@/core/launch/interactions';
import { useScreenFocused } from '@/core/realtime/useScreenFocused';
import type { WarmItem } from '@/core/warm/WarmItem';
import { warmQueue } from '@/core/warm/warmQueue';

/** Keeps what opens next from a screen in the warm queue for as long as the screen is in front. */
export function useAreaWarmUp(area: string, enabled: boolean, makeItems: () => WarmItem[]) {
  const focused = useScreenFocused();
  const latest = useRef(makeItems);
  useEffect(() => {
    latest.current = makeItems;
  });

  useEffect(() => {
    if (!enabled || !focused) return undefined;
    const stopWaiting = afterInteractions(() => warmQueue.enter(area, latest.current()));
    return () => {
      stopWaiting();
      warmQueue.leave(area);
    };
  }, [area, enabled, focused]);
}
