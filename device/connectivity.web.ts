import { create } from 'zustand';

import type { Connectivity } from './connectivity';

const now = (): Connectivity => ({ offline: navigator.onLine === false });

export const useConnectivity = create<Connectivity>(now);

for (const change of ['online', 'offline']) {
  // Code of the app also runs where there is no window.
  globalThis.addEventListener?.(change, () => useConnectivity.setState(now()));
}
