import { create } from 'zustand';

import { storage } from '@/device/storage/storage';

export type QuickKind = 'fingerprint' | 'face' | 'biometric';

/** Whose key this phone holds. It stays after signing out, holds no secret, and is shown on the sign-in page. */
export interface QuickSignInKey {
  keyId: string;
  accountId: string;
  displayName: string;
  phone: string | null;
  avatarKey: string | null;
  kind: QuickKind;
}

const KEY = 'zelmora.device-key';

interface QuickSignIn {
  /** Not known before it has been loaded; null when this phone holds no key. */
  card: QuickSignInKey | null | undefined;
  load: () => Promise<void>;
  setCard: (card: QuickSignInKey | null) => Promise<void>;
  /** The account that should be offered quick sign-in. */
  offerFor: string | null;
  clearOffer: () => void;
}

/** Signing in again with a key that this phone holds. */
export const useQuickSignIn = create<QuickSignIn>((set, get) => ({
  card: undefined,
  offerFor: null,
  load: async () => {
    if (get().card !== undefined) return;
    let card: QuickSignInKey | null = null;
    try {
      card = JSON.parse((await storage.get(KEY)) ?? 'null') as QuickSignInKey | null;
    } catch {
      // A record that cannot be read is no record: the person signs in another way.
    }
    if (get().card === undefined) set({ card });
  },
  setCard: async (card) => {
    set({ card });
    await (card ? storage.set(KEY, JSON.stringify(card)) : storage.remove(KEY)).catch(() => undefined);
  },
  clearOffer: () => set({ offerFor: null }),
}));
