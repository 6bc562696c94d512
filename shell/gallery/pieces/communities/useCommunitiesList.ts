import { create } from 'zustand';

/** From so many communities on, a list of them is worth showing. */
export const LIST_FROM = 2;

interface CommunitiesList {
  /** Null until somebody has decided. */
  open: boolean | null;
  show: () => void;
  hide: () => void;
  /** Counts only while nothing was decided. */
  decide: (open: boolean) => void;
}

/** Whether the list of the person's communities stands open. */
export const useCommunitiesList = create<CommunitiesList>((set) => ({
  open: null,
  show: () => set({ open: true }),
  hide: () => set({ open: false }),
  decide: (open) => set((state) => ({ open: state.open ?? open })),
}));
