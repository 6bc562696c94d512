import { sessionSettled } from '@/core/session/sessionSettled';
import { expiresSoon } from '@/core/session/tokenExpiry';
import { useAuth } from '@/core/session/useAuth';

import { launchFetch } from './launchFetch';
import { refreshOnce } from './refreshOnce';

/** A renewal that fails in an unexpected way must not strand the calls that wait for it. */
const renew = () => refreshOnce().catch(() => 'unavailable' as const);

function sign(request: Request, accessToken: string) {
  request.headers.set('authorization', `Bearer ${accessToken}`);
  return request;
}

/**
 * Sends a request for the person who is signed in, with fresh tokens where the old ones have run out. A
 * request that brings its own authorization is sent as it is.
 */
export async function authorisedFetch(request: Request): Promise<Response> {
  if (request.headers.has('authorization')) return launchFetch(request);
  await sessionSettled();
  const early = expiresSoon(useAuth.getState().session) ? await renew() : null;
  const session = useAuth.getState().session;
  if (!session) return launchFetch(request);

  const again = request.clone();
  const answer = await launchFetch(sign(request, session.accessToken));
  if (answer.status !== 401) return answer;

  const renewedSince = useAuth.getState().session?.accessToken !== session.accessToken;
  if (!renewedSince && (early ?? (await renew())) === 'unavailable') return Response.error();
  const held = useAuth.getState().session;
  return held?.account.id === session.account.id ? launchFetch(sign(again, held.accessToken)) : answer;
}
