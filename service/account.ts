/*
 * Signs people in and out with a phone number and password, and reads and changes their own
 * account. Login and refresh are registered as open calls, because the caller has no valid access
 * yet; the rest receive the person and session. Sessions live in the world, and so do the counts
 * of wrong passwords, kept per world.
 */
import { on, onOpen } from './frame/on';
import { checkOneOf, checkText } from './frame/checkField';
import { refuse } from './frame/Refusal';
import { sessionOf, startSession, tokensOf } from './frame/signedIn';
import { keptFor } from './frame/keptFor';
import { accountOf } from './world/Person';
import type { World } from './world/World';

const TRIES = 5;
const LOCKED_MS = 15 * 60_000;

/** Wrong passwords for each phone number. */
const wrongTriesOf = keptFor((_world: World) => new Map<string, { count: number; since: number }>());

// Five wrong tries in a row give 4, 3, 2, 1 and 0 tries left; a sixth call within 15 minutes of
// the last gets 429, even with the right password.
onOpen('POST /v1/auth/login', ({ world, body }) => {
  const phone = checkText(body, 'phone', { max: 20 });
  const tries = wrongTriesOf(world);
  const wrong = tries.get(phone);
  if (wrong && wrong.count >= TRIES && Date.now() - wrong.since < LOCKED_MS) refuse(429);

  const person = world.people.find((each) => each.phone === phone);
  // An unknown number, an account without a password and a wrong password get the same answer, so
  // it doesn't tell who has an account.
  if (!person || person.password === null || person.password !== body.password) {
    const count = (wrong?.count ?? 0) + 1;
    tries.set(phone, { count, since: Date.now() });
    return refuse(401, 'auth.invalid_credentials', 'The phone number or password is wrong', {
      triesLeft: TRIES - count,
    });
  }
  tries.delete(phone);
  const session = startSession(world, person, { device: body.device ?? null });
  return { ...tokensOf(session), account: accountOf(person), isNewAccount: false, deletionCancelled: false };
});

onOpen('POST /v1/auth/refresh', ({ world, body }) => {
  const session = sessionOf(world, body?.refreshToken, 'refresh');
  session.renewals += 1;
  return tokensOf(session);
});

on('POST /v1/auth/logout', ({ world, me, session, body }) => {
  // The session in hand ends unless keepCurrent is set, the person's others only with everywhere.
  // A reason already there is kept.
  for (const each of world.sessions.values())
    if (each.id === session.id ? !body?.keepCurrent : body?.everywhere && each.personId === me.id)
      each.endedBy ??= 'auth.session_revoked';
  return { ok: true };
});

on('GET /v1/me', ({ me }) => accountOf(me));

on('PATCH /v1/me', ({ me, body }) => {
  // A missing field stays unchanged; an empty or null bio or city is stored without the text
  // check.
  if (body.displayName !== undefined) me.displayName = checkText(body, 'displayName', { max: 80 });
  if (body.locale !== undefined) me.locale = checkOneOf(body, 'locale', ['en', 'hi']);
  if (body.bio !== undefined) me.bio = body.bio && checkText(body, 'bio', { min: 0, max: 500 });
  if (body.profileCity !== undefined)
    me.profileCity = body.profileCity && checkText(body, 'profileCity', { min: 0, max: 80 });
  if (body.cityPublic !== undefined) me.cityPublic = Boolean(body.cityPublic);
  return accountOf(me);
});
