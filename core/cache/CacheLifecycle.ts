import { useLayoutEffect } from 'react';

import '@/core/session/personalMarks';
import { useAuth } from '@/core/session/useAuth';

import { dropAccount } from './dropAccount';

/**
 * Calls back when nobody is signed in any more and when another account than the last one signs in. It hears
 * of it from the store, before any screen of the new account is drawn.
 */
export function followAccount(onGone: () => void) {
  let account: string | null | undefined;
  let last: string | null = null;
  const look = ({ status, session }: ReturnType<typeof useAuth.getState>) => {
    const now = session?.account.id ?? null;
    if (status === 'loading' || now === account) return;
    account = now;
    if (now === null || (last !== null && now !== last)) onGone();
    last = now ?? last;
  };
  look(useAuth.getState());
  return useAuth.subscribe(look);
}

/** Keeps one account's data from the next. */
export function CacheLifecycle() {
  useLayoutEffect(() => followAccount(dropAccount), []);
  return null;
}
