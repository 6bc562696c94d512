import { create } from 'zustand';

interface JustJoined {
  communityId: string | null;
  set: (communityId: string) => void;
  clear: () => void;
}

/** The community that the person joined a moment ago. */
export const useJustJoined = create<JustJoined>((set) => ({
  communityId: null,
  set: (communityId) => set({ communityId }),
  clear: () => set({ communityId: null }),
}));
