import { sessionSettled } from '@/core/session/sessionSettled';
import { expiresSoon } from '@/core/session/tokenExpiry';
import { useAuth } from '@/core/session/useAuth';

import { refreshOnce } from './refreshOnce';

/**
 * A token that still works, for clients that send their own requests. Null once another account is signed in,
 * or none. With `refused` the token held now is renewed whatever its age.
 */
export async function accessTokenOf(accountId: string, refused?: string): Promise<string | null> {
  await sessionSettled();
  const { session } = useAuth.getState();
  if (session?.account.id !== accountId) return null;
  if (expiresSoon(session) || session.accessToken === refused) await refreshOnce().catch(() => undefined);
  const held = useAuth.getState().session;
  return held?.account.id === accountId ? held.accessToken : null;
}
