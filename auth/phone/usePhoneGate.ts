import { type Href, useRouter } from 'expo-router';
import { useEffect } from 'react';

import type { PhoneNeed } from '@/core/session/sessionNotices';
import { useAuth } from '@/core/session/useAuth';

import { accountHasPhone } from './accountHasPhone';

/** The page that adds a phone number and then goes on. */
export const addPhoneHref = (why: PhoneNeed, next?: string): Href => ({
  pathname: '/(app)/add-phone',
  params: { why, ...(next && { next }) },
});

/** Before a step that needs a phone number: leads who has none to add one, and says whether the step may go on. */
export function usePhoneGate() {
  const router = useRouter();
  return (why: PhoneNeed, next?: string) => {
    if (accountHasPhone()) return true;
    router.push(addPhoneHref(why, next));
    return false;
  };
}

/** For a page that needs a phone number: false while it sends its person to add one. */
export function useRequirePhone(why: PhoneNeed, next: string) {
  const router = useRouter();
  const missing = useAuth(({ session }) => session !== null && !session.account.phone);
  useEffect(() => {
    if (missing) router.replace(addPhoneHref(why, next));
  }, [missing, router, why, next]);
  return !missing;
}
