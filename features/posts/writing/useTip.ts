import { useEffect } from 'react';
import { create } from 'zustand';

import { storage } from '@/device/storage/storage';

const KEY = 'zelmora.tips.dismissed';

interface Tips {
  dismissed: Readonly<Record<string, true>>;
  loaded: boolean;
  load: () => Promise<void>;
  set: (tipId: string, dismissed: boolean) => void;
}

/** Tips that were closed on this device; they stay closed whoever signs in. */
export const useTips = create<Tips>((publish, get) => ({
  dismissed: {},
  loaded: false,
  load: async () => {
    if (get().loaded) return;
    const stored = await storage
      .get(KEY)
      .then(
        (text) => JSON.parse(text ?? '{}') as Tips['dismissed'] | null,
        () => null,
      )
      .catch(() => null);
    if (!get().loaded) publish({ dismissed: { ...stored, ...get().dismissed }, loaded: true });
  },
  set: (tipId, isDismissed) => {
    const { [tipId]: _old, ...others } = get().dismissed;
    const dismissed: Tips['dismissed'] = isDismissed ? { ...others, [tipId]: true } : others;
    publish({ dismissed });
    storage.set(KEY, JSON.stringify(dismissed)).catch(() => undefined);
  },
}));

/** A tip that shows until it is closed once. Neither shown nor dismissed while the list is being read. */
export function useTip(tipId: string) {
  const { dismissed, loaded, load, set } = useTips();
  useEffect(() => {
    if (!loaded) void load();
  }, [loaded, load]);
  const isDismissed = dismissed[tipId] === true;
  return {
    shown: loaded && !isDismissed,
    dismissed: loaded && isDismissed,
    dismiss: () => set(tipId, true),
    show: () => set(tipId, false),
  };
}
