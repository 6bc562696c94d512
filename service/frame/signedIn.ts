import { FRESH_MS } from '@/contract/agreed/waits';
import type { Person } from '../world/Person';
import type { Session } from '../world/Session';
import type { World } from '../world/World';
import { nextId } from './ids';
import { refuse } from './Refusal';
import { type Claims, hasExpired, makeToken, readToken } from './tokens';

const ACCESS_SECONDS = 15 * 60;
const REFRESH_SECONDS = 90 * 24 * 3600;
const SECOND_ASK_MS = 60_000;

export function startSession(world: World, person: Person, known: Partial<Session> = {}): Session {
  const now = new Date().toISOString();
  const session: Session = {
    id: nextId(),
    personId: person.id,
    device: null,
    renewals: 0,
    renewedAt: null,
    usedRenewal: -1,
    expiredRenewal: -1,
    createdAt: now,
    provenAt: null,
    seenAt: now,
    endedBy: null,
    ...known,
  };
  world.sessions.set(session.id, session);
  return session;
}

/** Signed out, or not used for so long that its tokens are too old to go on with. */
export const isOver = ({ endedBy, seenAt }: Session) =>
  endedBy !== null || Date.now() - Date.parse(seenAt) > REFRESH_SECONDS * 1000;

export const isFresh = ({ provenAt }: Session) =>
  provenAt !== null && Date.now() - Date.parse(provenAt) < FRESH_MS;

export function tokensOf({ id, personId, renewals }: Session) {
  const claims = { sub: personId, sid: id, renewal: renewals };
  return {
    accessToken: makeToken({ ...claims, use: 'access' }, ACCESS_SECONDS),
    refreshToken: makeToken({ ...claims, use: 'refresh' }, REFRESH_SECONDS),
  };
}

/** The session that a token belongs to. Only the newest pair of tokens of a session is good. */
export function sessionOf(world: World, token: string | undefined, use: 'access' | 'refresh'): Session {
  const claims = readToken(token);
  if (claims?.use !== use) return refuse(401, 'auth.invalid_token', 'Sign in again');
  const session = world.sessions.get(claims.sid as string) ?? resumed(world, claims);
  if (session.endedBy) refuse(401, session.endedBy, 'This session has ended');
  if (claims.renewal !== session.renewals && !(use === 'refresh' && isJustReplaced(session, claims)))
    refuse(401, replaced(use), 'These tokens were replaced');
  if (hasExpired(claims) || (use === 'access' && session.expiredRenewal === session.renewals))
    refuse(401, 'auth.token_expired', 'This token has expired');
  if (claims.renewal === session.renewals) session.usedRenewal = session.renewals;
  session.seenAt = new Date().toISOString();
  return session;
}

/**
 * The answer to a renewal may be lost on its way: whoever asks again is given the same tokens, however late, until
 * they are used, and for a minute after the renewal.
 */
const isJustReplaced = ({ renewals, renewedAt, usedRenewal }: Session, { renewal }: Claims) =>
  renewal === renewals - 1 &&
  (usedRenewal < renewals || (renewedAt !== null && Date.now() - renewedAt < SECOND_ASK_MS));

export function renewTokens(world: World, refreshToken: string | undefined) {
  const session = sessionOf(world, refreshToken, 'refresh');
  if (readToken(refreshToken)?.renewal === session.renewals) {
    session.renewals += 1;
    session.renewedAt = Date.now();
  }
  return tokensOf(session);
}

/** Never `auth.session_revoked`: by that the app tells people that somebody has signed them out. */
const replaced = (use: 'access' | 'refresh') =>
  use === 'refresh' ? 'auth.invalid_token' : 'auth.token_expired';

/** A session that began before the service was started anew. */
function resumed(world: World, { sid, sub, renewal }: Record<string, unknown>): Session {
  const person = world.people.find(({ id }) => id === sub);
  if (!person) return refuse(401, 'auth.session_revoked', 'This session has ended');
  return startSession(world, person, { id: sid as string, renewals: renewal as number });
}
