import { create } from 'zustand';

import { useSessionEnded } from '@/core/session/sessionNotices';

/** The deletion that the person has just planned. It outlives the signed-in pages, which are gone by then. */
export const useDeletionPlan = create<{ purgeAfter: string | null }>(() => ({ purgeAfter: null }));

/** A sign-in that ended because of the deletion is no news to whoever asked for it. */
useSessionEnded.subscribe(({ ended }) => {
  if (ended && useDeletionPlan.getState().purgeAfter) useSessionEnded.getState().set(null);
});
