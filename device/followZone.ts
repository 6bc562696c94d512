import { reloadAppAsync } from 'expo';

import { onAppState } from './appState';

const zoneNow = () => Intl.DateTimeFormat().resolvedOptions().timeZone;

/**
 * The app's engine reads the phone's time zone when it starts, and never again: after a flight, each class and call
 * would have the hour of the last place. So the app begins anew once somebody comes back to it in another zone.
 */
export function followZone(mayRestart: () => boolean) {
  const known = zoneNow();
  return onAppState((state) => {
    if (state === 'active' && zoneNow() !== known && mayRestart()) void reloadAppAsync();
  });
}
