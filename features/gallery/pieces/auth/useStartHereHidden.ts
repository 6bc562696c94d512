/*
 * Keeps one flag in memory and on the device: a change shows at once and is then written, and a
 * saved '1' is read back when the module loads.
 */
import { create } from 'zustand';

import { storage } from '@/device/storage/storage';

const KEY = 'zelmora.startHere.hidden';

interface StartHereHidden {
  hidden: boolean;
  set: (hidden: boolean) => void;
}

/** The person has put the first steps away. */
export const useStartHereHidden = create<StartHereHidden>((set) => ({
  hidden: false,
  set: (hidden) => {
    set({ hidden });
    // Hiding writes '1' and showing again removes the key. A failed write is dropped, and the flag
    // in memory stands.
    (hidden ? storage.set(KEY, '1') : storage.remove(KEY)).catch(() => undefined);
  },
}));

storage.get(KEY).then(
  (stored) => stored === '1' && useStartHereHidden.setState({ hidden: true }),
  () => undefined,
);
