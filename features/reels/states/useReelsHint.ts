import { create } from 'zustand';

import { storage } from '@/device/storage/storage';

const KEY = 'zelmora.device.reelsHintSeen';

interface ReelsHintStore {
  /** Null until it has been read. */
  seen: boolean | null;
  load: () => Promise<void>;
  close: () => void;
}

/** Whether reels were explained on this device. */
export const useReelsHint = create<ReelsHintStore>((set, get) => ({
  seen: null,
  load: async () => {
    if (get().seen !== null) return;
    const stored = await storage.get(KEY).catch(() => '1');
    if (get().seen === null) set({ seen: stored === '1' });
  },
  close: () => {
    set({ seen: true });
    storage.set(KEY, '1').catch(() => undefined);
  },
}));
