import { create } from 'zustand';

/** The server ended the session; shown on the sign-in screen. */
export interface SessionEnded {
  phone: string;
  at: string;
  /** "devices": too many phones; "elsewhere": ended from another one; missing when learnt at sign-out. */
  reason?: 'devices' | 'elsewhere';
}

export const useSessionEnded = create<{
  ended: SessionEnded | null;
  set: (ended: SessionEnded | null) => void;
}>((set) => ({ ended: null, set: (ended) => set({ ended }) }));

/** Signing in has cancelled a planned deletion. */
export const useWelcomeBack = create<{ on: boolean; set: (on: boolean) => void }>((set) => ({
  on: false,
  set: (on) => set({ on }),
}));

/** Support has planned the deletion of the account. The token contests it and is never shown. */
export interface DeletionNotice {
  purgeAfter: string;
  contestToken: string;
}

export const useDeletionNotice = create<{
  notice: DeletionNotice | null;
  set: (notice: DeletionNotice | null) => void;
}>((set) => ({ notice: null, set: (notice) => set({ notice }) }));

export function deletionNoticeFrom(body?: Record<string, unknown> | null): DeletionNotice | null {
  const { code, purgeAfter, contestToken } = body ?? {};
  if (code !== 'account.deletion_by_support') return null;
  if (typeof purgeAfter !== 'string' || typeof contestToken !== 'string') return null;
  return { purgeAfter, contestToken };
}

/** What the person was about to do when a phone number turned out to be missing. */
export type PhoneNeed = 'checkout' | 'creator' | 'payouts' | 'paid' | 'general';

export const phoneNeedOf = (value: unknown): PhoneNeed =>
  value === 'checkout' || value === 'creator' || value === 'payouts' || value === 'paid' ? value : 'general';

export const usePhoneRequired = create<{
  need: PhoneNeed | null;
  ask: (need: PhoneNeed) => void;
  clear: () => void;
}>((set) => ({ need: null, ask: (need) => set({ need }), clear: () => set({ need: null }) }));
