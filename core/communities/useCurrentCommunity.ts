import { create } from 'zustand';

import { storage } from '@/device/storage/storage';

const KEY = 'zelmora.current-community';

interface CurrentCommunity {
  id: string | null;
  hydrated: boolean;
  set: (id: string | null) => void;
  hydrate: () => Promise<void>;
}

/** The community that the person chose last. */
export const useCurrentCommunity = create<CurrentCommunity>((set, get) => ({
  id: null,
  hydrated: false,
  set: (id) => {
    set({ id });
    (id ? storage.set(KEY, id) : storage.remove(KEY)).catch(() => undefined);
  },
  hydrate: async () => {
    const stored = await storage.get(KEY).catch(() => null);
    set({ id: get().id ?? stored, hydrated: true });
  },
}));
