/*
 * Answers the requests by which people get into their account and out of it: by password, by a
 * code to their phone, by Google and by a QR code. Each way first settles who it is and then
 * passes that person to `enter`, whose answer holds the tokens; a code or Google account that is
 * not known yet makes a new person on the way. QR sign-in takes three requests in order: one
 * device opens a wait, a signed-in person approves it, and the first device polls until it gets
 * its session.
 */
import type { DeviceDescription } from '@/contract/account';
import { endOtherSessions } from '../account/devices';
import { contestDeletion, enter, newPerson } from './enter';
import { checkText } from '../frame/checkField';
import { nextId } from '../frame/ids';
import { keptFor } from '../frame/keptFor';
import { languageOf } from '../frame/languageOf';
import { on, onOpen } from '../frame/on';
import { isRefused, refuse } from '../frame/Refusal';
import { renewTokens } from '../frame/signedIn';
import { handOverDue } from '../market/gifts';
import { mustBePersonName } from '../people/mustBeOwnName';
import { googleAccount } from './google';
import { checkCode, checkPhone, resendCode, sendCode } from './otp';
import { mustMayTry, newTries, noteWrong, triesOf, type WrongTries } from './wrongTries';
import { accountOf } from '../world/Person';
import type { World } from '../world/World';

/** Wrong passwords for numbers that nobody has: guessing must not tell which ones are taken. */
const triesOfNumber = keptFor((_world: World) => new Map<string, WrongTries>());

onOpen('POST /v1/auth/login', ({ world, body }) => {
  const phone = checkText(body, 'phone', { max: 20 });
  const person = world.people.find((each) => each.phone === phone);
  const unknown = triesOfNumber(world);
  const tries = person ? triesOf(person).atSignIn : (unknown.get(phone) ?? newTries());
  // Kept between requests, so that a free number counts down and locks just like a taken one.
  if (!person) unknown.set(phone, tries);
  // Stands before the comparison, so a locked account does not reveal that a password was right.
  mustMayTry(tries);
  if (!person || person.password === null || person.password !== body.password)
    return refuse(401, 'auth.invalid_credentials', 'The phone number or password is wrong', {
      triesLeft: noteWrong(tries),
    });
  tries.count = 0;
  return enter(world, person, body.device);
});

onOpen('POST /v1/auth/otp/send', ({ world, body }) => sendCode(world, checkPhone(body?.phone)));

onOpen('POST /v1/auth/otp/resend', ({ world, body }) => resendCode(world, body?.challengeId));

onOpen('POST /v1/auth/otp/verify', ({ world, body, headers }) => {
  const phone = checkCode(world, body.challengeId, body.code);
  const known = world.people.find((each) => each.phone === phone);
  const person = known ?? newPerson(world, { phone, locale: languageOf(headers) });
  // Their first page shows what was given to their number.
  if (!known) handOverDue(world);
  // An answer gets lost, or a phone ends the app: whoever comes again before they have a name is as new as before.
  return enter(world, person, body.device, { isNewAccount: !known?.displayName });
});

onOpen('POST /v1/auth/google', ({ world, body, headers }) => {
  const { email, name } =
    'idToken' in body ? googleAccount(body.idToken) : googleAccount(body.ticket, body.binding);
  const known = world.people.find((each) => each.google?.email === email);
  const locale = languageOf(headers);
  // Makes a yes or no of the refusal: nobody should fail to sign in because of the name that
  // Google has for them.
  const isAllowed = (each: string) => !isRefused(() => mustBePersonName(each));
  // Of "Arjun 98100 12345" it is "Arjun".
  const displayName = isAllowed(name)
    ? name
    : (name.split(/\s+/).find((word) => /\p{L}/u.test(word) && isAllowed(word)) ?? '');
  const person = known ?? newPerson(world, { email, locale, displayName, google: { email } });
  return enter(world, person, body.device, { isNewAccount: !known });
});

onOpen('POST /v1/account-deletion/contest', ({ world, body }) => contestDeletion(world, body?.contestToken));

onOpen('POST /v1/auth/refresh', ({ world, body }) => renewTokens(world, body?.refreshToken));

on('POST /v1/auth/logout', ({ world, me, session, body }) => {
  // With both flags the other sessions end and this one stays. Without `keepCurrent` this one ends
  // in any case.
  if (body?.everywhere) endOtherSessions(world, me, session);
  if (!body?.keepCurrent) session.endedBy = 'auth.session_revoked';
  return { ok: true };
});

/**
 * Counts from the opening of the code; an approval does not prolong it.
 */
const QR_LIFE_MS = 3 * 60_000;

interface QrWait {
  id: string;
  since: number;
  pollKey: string;
  approvedBy: string | null;
  used: boolean;
  device?: DeviceDescription;
}

const waitsOf = keptFor((_world: World): QrWait[] => []);

/**
 * One that is too old is answered like one that never was.
 */
const waitBy = (world: World, id: string): QrWait =>
  waitsOf(world).find((each) => each.id === id && Date.now() - each.since < QR_LIFE_MS) ??
  refuse(404, 'qr.not_found', 'This code is no longer good');

onOpen('POST /v1/auth/qr', ({ world, body }) => {
  const wait = { id: nextId(), pollKey: nextId() };
  // The key is told to the opening device alone, in this answer.
  waitsOf(world).push({ ...wait, since: Date.now(), approvedBy: null, used: false, device: body?.device });
  return wait;
});

on('POST /v1/auth/qr/{id}/approve', ({ world, me, path }) => {
  const wait = waitBy(world, path.id);
  // Whoever approves first stays: a second approval could otherwise put another person's session
  // on the waiting device.
  if (wait.approvedBy) refuse(409, 'qr.used', 'This code was used already');
  wait.approvedBy = me.id;
  return { ok: true };
});

onOpen('GET /v1/auth/qr/{id}', ({ world, path, headers }) => {
  const wait = waitBy(world, path.id);
  // Comes before any state is told, since the approving side knows the id, too.
  if (headers['x-qr-key'] !== wait.pollKey) refuse(403, 'qr.wrong_key', 'This is not your code');
  const person = world.people.find(({ id }) => id === wait.approvedBy);
  if (!person) return { status: 'waiting' };
  if (wait.used) return { status: 'used' };
  // Later polls stop at the check above, so one approval gives one session.
  wait.used = true;
  const { accessToken, refreshToken } = enter(world, person, wait.device, { proven: false });
  return { status: 'approved', session: { accessToken, refreshToken, account: accountOf(person) } };
});
