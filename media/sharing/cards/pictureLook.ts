/*
 * Keeps the light or dark look of share cards in a store, which starts dark and writes each change
 * to the device's storage.
 */
import { create } from 'zustand';

import { storage } from '@/device/storage/storage';

import type { ShareLook } from './shareCardUrl';

const KEY = 'zelmora.share.look';

interface PictureLook {
  look: ShareLook;
  set: (look: ShareLook) => void;
}

/** How the person likes their share cards. */
export const usePictureLook = create<PictureLook>((change) => ({
  look: 'dark',
  set: (look) => {
    change({ look });
    storage.set(KEY, look).catch(() => undefined);
  },
}));

storage.get(KEY).then(
  (saved) => {
    // The saved value is checked, so anything but the two looks leaves "dark" standing.
    if (saved === 'light' || saved === 'dark') usePictureLook.setState({ look: saved });
  },
  () => undefined,
);
