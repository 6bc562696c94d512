import { create } from 'zustand';

import { storage } from '@/device/storage/storage';

const KEY = 'zelmora.device.signedInBefore';

interface SeenDevice {
  /** Whether anybody has signed in on this device before; null until that has been read. */
  seen: boolean | null;
  /** The start page has already sent the person on, in this run: for the session that ended then, if one had. */
  bounced: { ended: string | null } | null;
  bounce: (ended: string | null) => void;
  load: () => Promise<void>;
  mark: () => void;
}

export const useSeenDevice = create<SeenDevice>((set, get) => ({
  seen: null,
  bounced: null,
  bounce: (ended) => set({ bounced: { ended } }),
  load: async () => {
    if (get().seen !== null) return;
    const stored = await storage.get(KEY).catch(() => null);
    if (get().seen === null) set({ seen: stored === '1' });
  },
  mark: () => {
    if (get().seen) return;
    set({ seen: true });
    storage.set(KEY, '1').catch(() => undefined);
  },
}));
