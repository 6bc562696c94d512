import type { Tokens } from '@/contract/account';
import { retryDelay } from '@/core/cache/retry';
import type { AuthSession } from '@/core/session/session';
import { useSessionEnded } from '@/core/session/sessionNotices';
import { madeAt } from '@/core/session/tokenExpiry';
import { readSession, useAuth } from '@/core/session/useAuth';
import { exclusively } from '@/device/exclusively';

import { API_URL } from './apiUrl';
import { limited, PATIENCE_MS } from './inTime';

/** "invalid": nobody is signed in any more. "unavailable": the server could not be asked; the session stays. */
export type RefreshResult = 'ok' | 'invalid' | 'unavailable';

const TRIES = 3;
const REFUSED = [400, 401, 403];
const REASONS = { 'auth.device_limit': 'devices', 'auth.session_revoked': 'elsewhere' } as const;

const wait = (ms: number) => new Promise((resolve) => setTimeout(resolve, ms));

const isHeld = ({ refreshToken }: AuthSession) => useAuth.getState().session?.refreshToken === refreshToken;

/** Every call waits for this answer: one that does not come must not hold them all. */
function ask(refreshToken: string) {
  const { signal, answered } = limited(PATIENCE_MS.read);
  return fetch(`${API_URL}/v1/auth/refresh`, {
    method: 'POST',
    headers: { 'content-type': 'application/json' },
    body: JSON.stringify({ refreshToken }),
    signal,
  })
    .catch(() => null)
    .finally(answered);
}

/** Another tab may have renewed the session that both share: the old tokens are dead then. */
async function takeOver(session: AuthSession) {
  const stored = await readSession().catch(() => null);
  if (stored?.account.id !== session.account.id || stored.refreshToken === session.refreshToken) return false;
  // By the platform's clock: this device's may have been set back since.
  if (madeAt(stored)[0] < madeAt(session)[0] || !isHeld(session)) return false;
  useAuth.setState({ session: stored });
  return true;
}

async function accept(session: AuthSession, answer: Response, askedAt: number): Promise<RefreshResult> {
  const { accessToken, refreshToken } = (await answer.json()) as Partial<Tokens>;
  if (!accessToken || !refreshToken) throw new Error('A renewal without tokens');
  if (!isHeld(session)) return 'unavailable';
  await useAuth.getState().setTokens(accessToken, refreshToken, askedAt);
  return 'ok';
}

async function refuse(session: AuthSession, answer: Response): Promise<RefreshResult> {
  const code: unknown = await answer.json().then(
    (body) => body?.code,
    () => undefined,
  );
  // What stands before the platform, as a firewall or a company's filter, forbids without a code: that ends no session.
  const isPlatform = typeof code === 'string' || answer.status === 401;
  if (!isHeld(session) || !isPlatform) return 'unavailable';
  await useAuth.getState().signOut();
  const reason = REASONS[code as keyof typeof REASONS];
  if (reason) {
    useSessionEnded.getState().set({
      phone: session.account.phone ?? '',
      at: new Date().toISOString(),
      reason,
    });
  }
  return 'invalid';
}

async function renew(session: AuthSession): Promise<RefreshResult> {
  if (await takeOver(session)) return 'ok';
  for (let tries = 1; ; tries += 1) {
    const askedAt = Date.now();
    const answer = await ask(session.refreshToken);
    if (!answer) return 'unavailable';
    if (answer.ok) return accept(session, answer, askedAt);
    if (REFUSED.includes(answer.status)) return refuse(session, answer);
    if (tries === TRIES) return 'unavailable';
    await wait(retryDelay(tries - 1, { detail: { retryAfter: answer.headers.get('retry-after') } }));
  }
}

let running: { accountId: string; result: Promise<RefreshResult> } | null = null;

/**
 * Renews the tokens of the session held now. Everyone who asks while a renewal runs waits for the same one.
 * A renewal belongs to the session it started with: when that is gone, its outcome changes nothing.
 */
export function refreshOnce(): Promise<RefreshResult> {
  const { session } = useAuth.getState();
  if (!session) return running?.result ?? Promise.resolve('invalid');
  if (running?.accountId === session.account.id) return running.result;
  const result = exclusively('zelmora.renewal', () => renew(session)).finally(() => {
    if (running?.result === result) running = null;
  });
  running = { accountId: session.account.id, result };
  return result;
}
