import { create } from 'zustand';

interface LastPlace {
  /** The tab that was used last. */
  place: string | null;
  set: (place: string | null) => void;
}

export const useLastPlace = create<LastPlace>((set) => ({ place: null, set: (place) => set({ place }) }));
