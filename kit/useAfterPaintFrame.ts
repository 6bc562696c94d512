import { useEffect, useState } from 'react';

import { useFirstPainted } from '@/core/paint/screenPaint';

/** True from one frame after the app's first screen is on the display. */
export function useAfterPaintFrame() {
  const painted = useFirstPainted();
  const [ready, setReady] = useState(false);
  useEffect(() => {
    if (!painted || ready) return undefined;
    const frame = requestAnimationFrame(() => setReady(true));
    return () => cancelAnimationFrame(frame);
  }, [painted, ready]);
  return ready;
}
