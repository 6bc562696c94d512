import { useEffect, useRef } from 'react';

import { createDoubleTap, DOUBLE_TAP_MS } from './createDoubleTap';

/** The press of a surface that can be tapped twice. */
export function useDoubleTap(
  onSingle: (() => void) | undefined,
  onDouble: (() => void) | undefined,
  windowMs = DOUBLE_TAP_MS,
) {
  const latest = useRef({ onSingle, onDouble });
  const detector = useRef<ReturnType<typeof createDoubleTap>>(null);
  useEffect(() => {
    latest.current = { onSingle, onDouble };
  });
  useEffect(() => () => detector.current?.dispose(), []);
  return () => {
    const taps =
      detector.current ??
      createDoubleTap(
        { onSingle: () => latest.current.onSingle?.(), onDouble: () => latest.current.onDouble?.() },
        windowMs,
      );
    detector.current = taps;
    taps.tap();
  };
}
