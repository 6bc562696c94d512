import { useRouter } from 'expo-router';

import { useAuth } from '@/core/session/useAuth';

import { comeBackTo } from '../links/entryRoute';
import { forgetSignUp } from '../password/useSignUpDraft';
import { TABS, WELCOME } from './signInDestination';

/** Leaves an account that somebody opened by mistake. Whoever signs in next goes on to the page that it was for. */
export function useSignInAnew() {
  const router = useRouter();
  return async (next: string) => {
    await useAuth.getState().signOut();
    forgetSignUp();
    useAuth.getState().setPendingJoinCode(/^\/join\/([^/?]+)/.exec(next)?.[1] ?? null);
    if (next !== WELCOME && next !== TABS) comeBackTo(next);
    router.navigate('/sign-in');
  };
}
