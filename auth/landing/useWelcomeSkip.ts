import { create } from 'zustand';

/** The person does not want to be shown around, for as long as the app runs. */
export const useWelcomeSkip = create<{ skipped: boolean; skip: () => void }>((set) => ({
  skipped: false,
  skip: () => set({ skipped: true }),
}));
