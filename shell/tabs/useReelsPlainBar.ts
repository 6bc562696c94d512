import { create } from 'zustand';

/** Whether the reels tab asks for the everyday tab bar, as it does while no film fills the screen. */
export const useReelsPlainBar = create<{ plain: boolean; set: (plain: boolean) => void }>((set) => ({
  plain: false,
  set: (plain) => set({ plain }),
}));
