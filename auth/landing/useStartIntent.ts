import { create } from 'zustand';

/** Days of a creator's Pro trial. */
export const PRO_TRIAL_DAYS = 14;

interface StartIntent {
  /** The person came to start a community of their own. */
  creator: boolean;
  setCreator: (creator: boolean) => void;
  /** Their first community starts with the Pro trial. */
  proTrial: boolean;
  setProTrial: (proTrial: boolean) => void;
  /** The community whose "Join" they pressed, by its link: each of its pages takes that as done. */
  joins: string | null;
  setJoins: (handle: string | null) => void;
}

/** What a person chose before there was an account. */
export const useStartIntent = create<StartIntent>((set) => ({
  creator: false,
  setCreator: (creator) => set({ creator }),
  proTrial: false,
  setProTrial: (proTrial) => set({ proTrial }),
  joins: null,
  setJoins: (joins) => set({ joins }),
}));
