import { useEffect } from 'react';

import { createLaunchProbe } from './createLaunchProbe';

const probe = createLaunchProbe();

export const {
  start: probeStart,
  painted: probePainted,
  tick: probeTick,
  touch: probeTouch,
  fetched: probeFetch,
  overlay: probeOverlay,
  end: probeEnd,
} = probe;

/** Tells the probe that something covers the screen for as long as the caller is shown and `on` holds. */
export function useProbeOverlay(name: string, on = true) {
  useEffect(() => {
    if (!on) return undefined;
    probeOverlay(name, true);
    return () => probeOverlay(name, false);
  }, [name, on]);
}
