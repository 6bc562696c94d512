import { create } from 'zustand';

import type { NicheKey } from '@/contract/niche';
import { isNicheKey, NICHE_ORDER } from '@/core/niches';
import { storage } from '@/device/storage/storage';

const KEY = 'zelmora.interests';

/** The niches a person can pick. */
export const INTEREST_NICHES = NICHE_ORDER.filter((niche) => niche !== 'other');

interface Interests {
  picked: NicheKey[];
  loaded: boolean;
  load: () => Promise<void>;
  set: (picked: NicheKey[]) => Promise<void>;
  forget: () => Promise<void>;
}

/** What the person said they care about when starting out. */
export const useInterests = create<Interests>((set, get) => ({
  picked: [],
  loaded: false,
  load: async () => {
    if (get().loaded) return;
    try {
      const stored: unknown = JSON.parse((await storage.get(KEY)) ?? '[]');
      if (get().loaded) return;
      set({ picked: Array.isArray(stored) ? stored.filter(isNicheKey) : [], loaded: true });
    } catch {
      set({ loaded: true });
    }
  },
  set: async (picked) => {
    set({ picked, loaded: true });
    await storage.set(KEY, JSON.stringify(picked)).catch(() => undefined);
  },
  forget: async () => {
    set({ picked: [], loaded: true });
    await storage.remove(KEY).catch(() => undefined);
  },
}));
