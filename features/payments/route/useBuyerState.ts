import { create } from 'zustand';

import { storage } from '@/device/storage/storage';

import { isBuyerState } from './indiaStates';

const KEY = 'zelmora.buyerState';

interface BuyerStateStore {
  state: string | null;
  loaded: boolean;
  set: (code: string) => void;
  load: () => Promise<string | null>;
}

/** The state that the buyer lives in. It belongs to the phone and stays on sign-out. */
export const useBuyerState = create<BuyerStateStore>((set, get) => ({
  state: null,
  loaded: false,
  set(state) {
    set({ state, loaded: true });
    storage.set(KEY, state).catch(() => undefined);
  },
  async load() {
    if (get().loaded) return get().state;
    const stored = await storage.get(KEY).catch(() => null);
    if (!get().loaded) set({ state: isBuyerState(stored) ? stored : null, loaded: true });
    return get().state;
  },
}));
