import { create } from 'zustand';

import { biometricUnlockEnabled, disableBiometricUnlock, enableBiometricUnlock } from './biometricUnlock';

interface LockState {
  /** Whether biometric unlock is on; null until that is known. */
  armed: boolean | null;
  locked: boolean;
  /** The content is hidden from the app switcher without being locked. */
  covered: boolean;
  /** The last attempt to unlock failed. */
  failed: boolean;
}

interface Lock extends LockState {
  load: () => Promise<void>;
  enable: (prompt: string) => Promise<boolean>;
  disable: () => Promise<void>;
  set: (change: Partial<LockState>) => void;
  forget: () => Promise<void>;
}

export const useLock = create<Lock>((set) => ({
  armed: null,
  locked: true,
  covered: false,
  failed: false,
  load: async () => {
    const armed = await biometricUnlockEnabled();
    set({ armed, locked: armed, covered: false, failed: false });
  },
  enable: async (prompt) => {
    const armed = await enableBiometricUnlock(prompt);
    set({ armed, locked: false, failed: false });
    return armed;
  },
  disable: async () => {
    await disableBiometricUnlock();
    set({ armed: false, locked: false, covered: false, failed: false });
  },
  set: (change) => set(change),
  forget: async () => {
    await disableBiometricUnlock();
    set({ armed: false, locked: true, covered: false, failed: false });
  },
}));

/** The app waits for its person to unlock it. */
export const useIsLocked = () => useLock(({ armed, locked }) => armed === true && locked);
