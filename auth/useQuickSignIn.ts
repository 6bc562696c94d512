import { create } from 'zustand';

interface QuickSignIn {
  /** Reads whose key this device holds. */
  load: () => Promise<void>;
}

/** Signing in again with a key that this device holds. */
export const useQuickSignIn = create<QuickSignIn>(() => ({ load: async () => undefined }));
