import { useUnstableGlobalHref } from 'expo-router';
import { useEffect } from 'react';

import { useSessionEnded } from '@/core/session/sessionNotices';
import { useAuth } from '@/core/session/useAuth';

let last: { accountId: string; page: string } | null = null;

/** Remembers, for as long as the app runs, which page whoever is signed in has before them. */
export function useLastPage() {
  const page = useUnstableGlobalHref();
  const accountId = useAuth(({ session }) => session?.account.id);
  useEffect(() => {
    if (accountId) last = { accountId, page };
  }, [accountId, page]);
}

/**
 * Where somebody was when their session ended by itself, in the middle of a test or at a link that they had just opened:
 * they go on there. Nobody else is led to it, and whoever signed out has left. To be asked before the next session begins.
 */
export const leftAt = (accountId: string) =>
  useSessionEnded.getState().ended?.reason && last?.accountId === accountId ? last.page : null;
