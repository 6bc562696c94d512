import { create } from 'zustand';

import type { Connectivity } from './connectivity';

const now = (): Connectivity => ({ offline: navigator.onLine === false });

export const useConnectivity = create<Connectivity>(now);

for (const change of ['online', 'offline']) {
  window.addEventListener(change, () => useConnectivity.setState(now()));
}
