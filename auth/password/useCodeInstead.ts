import { usePathname, useRouter } from 'expo-router';

import { answerOf } from '@/core/api/answerOf';
import { api } from '@/core/api/api';
import { useAuth } from '@/core/session/useAuth';

const PAGE = '/set-password';

/**
 * For whoever is signed in and has forgotten the password: sends a code to their phone, and leads to the page where it
 * stands in for it. Missing without a number. Signing out for that could lock out somebody whose SIM card is gone.
 */
export function useCodeInstead() {
  const router = useRouter();
  const path = usePathname();
  const phone = useAuth(({ session }) => session?.account.phone);
  if (!phone) return null;
  return async () => {
    const { challengeId } = await answerOf(api.POST('/v1/auth/otp/send', { body: { phone } }));
    if (path === PAGE) router.setParams({ code: challengeId });
    else router.push({ pathname: `/(app)${PAGE}`, params: { next: path, code: challengeId } });
  };
}
