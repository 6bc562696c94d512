import { useEffect, useEffectEvent, useRef, useState } from 'react';

import type { RealtimeChannel } from '@/contract/realtimeEvent';
import { whenJoined } from './listen';

/** Reads a list again once its channel is heard: nobody tells of what came between the first reading and then. */
export function useReadOnJoin(channel: RealtimeChannel | null, isReading: boolean, read: () => void) {
  const [joined, setJoined] = useState(0);
  useEffect(
    () => (channel ? whenJoined(channel, () => setJoined((times) => times + 1)) : undefined),
    [channel],
  );

  const caughtUp = useRef(0);
  const readAgain = useEffectEvent(read);
  useEffect(() => {
    if (isReading || caughtUp.current === joined) return;
    caughtUp.current = joined;
    readAgain();
  }, [isReading, joined]);
}
