import { useEffect } from 'react';
import { create } from 'zustand';

import { showToast } from '@/kit/dialogs/showToast';

const LONGEST_MS = 600_000;

interface JoinedToast {
  pending: { communityId: string; text: string; at: number } | null;
  set: (communityId: string, text: string) => void;
  /** The text for this community, once. */
  take: (communityId: string) => string | null;
}

/** What the page that a join leads to says on arrival. */
export const useJoinedToast = create<JoinedToast>((set, get) => ({
  pending: null,
  set: (communityId, text) => set({ pending: { communityId, text, at: Date.now() } }),
  take: (communityId) => {
    const { pending } = get();
    if (pending?.communityId !== communityId || Date.now() - pending.at > LONGEST_MS) return null;
    set({ pending: null });
    return pending.text;
  },
}));

/** For the pages of a community: says so when the person has just joined it. */
export function useShowJoinedToast(communityId: string) {
  const pending = useJoinedToast((state) => state.pending);
  useEffect(() => {
    const text = pending && useJoinedToast.getState().take(communityId);
    if (text) showToast(text, { icon: 'check' });
  }, [communityId, pending]);
}
