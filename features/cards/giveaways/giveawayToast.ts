import { create } from 'zustand';

import { dropSteps } from '@/core/cache/dropAccount';

interface GiveawayToastStore {
  toast: { text: string; invite: () => void } | null;
  show: (text: string, invite: () => void) => void;
  hide: () => void;
}

const SHOWN_MS = 4000;
let hiding: ReturnType<typeof setTimeout> | undefined;

export const useGiveawayToastStore = create<GiveawayToastStore>((set, get) => ({
  toast: null,
  show: (text, invite) => {
    clearTimeout(hiding);
    hiding = setTimeout(get().hide, SHOWN_MS);
    set({ toast: { text, invite } });
  },
  hide: () => set({ toast: null }),
}));

dropSteps.giveawayToast = useGiveawayToastStore.getState().hide;
