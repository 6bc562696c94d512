import { useEffect, useRef } from 'react';
import type { HostInstance } from 'react-native';

import { focusOn } from './focusOn';

/** For the heading of a page that changes in its place: each new `step` leads the keys, and whoever listens, there. */
export function useLedTo(step: string | number) {
  const heading = useRef<HostInstance>(null);
  const shown = useRef(step);
  useEffect(() => {
    if (shown.current !== step) focusOn(heading.current);
    shown.current = step;
  }, [step]);
  return heading;
}
