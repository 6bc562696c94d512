/*
 * Gives out codes for phone numbers and checks them. `sendCode` stores a challenge and returns its
 * id; with that id and the right code, `checkCode` returns the number that the code was sent to.
 * Used and expired challenges stay in the list, because the hourly limit counts them.
 */
import type { OtpChallenge } from '@/contract/signIn';
import { nextId } from '../frame/ids';
import { keptFor } from '../frame/keptFor';
import { refuse } from '../frame/Refusal';
import type { World } from '../world/World';

/**
 * Nobody sends messages here: every code is this one. A real one also stays the same while it is good, however often it
 * is asked for: messages come late, and people type the one that comes first.
 */
const CODE = '123456';
const TRIES = 5;
const LIFE_MS = 10 * 60_000;
const RESEND_MS = 30_000;
const SENDS_AN_HOUR = 10;

interface Challenge {
  id: string;
  phone: string;
  triesLeft: number;
  sentAt: number;
  used: boolean;
}

const challengesOf = keptFor((_world: World): Challenge[] => []);

/**
 * A plus and 8 to 15 digits, the first not 0. Numbers with +91 need ten more digits, beginning
 * with 6 to 9.
 */
export const isPhone = (text: string) =>
  /^\+[1-9]\d{7,14}$/.test(text) && (!text.startsWith('+91') || /^\+91[6-9]\d{9}$/.test(text));

export function checkPhone(phone: unknown): string {
  const text = typeof phone === 'string' ? phone.replace(/[\s-]/g, '') : '';
  return isPhone(text) ? text : refuse(400, 'phone.invalid', 'This is not a phone number');
}

export function sendCode(world: World, phone: string): OtpChallenge {
  // The hour slides with the clock and counts per number. Resent codes count too, as `resendCode`
  // ends here.
  const sent = challengesOf(world).filter(
    (each) => each.phone === phone && Date.now() - each.sentAt < 3_600_000,
  );
  if (sent.length >= SENDS_AN_HOUR)
    refuse(429, 'otp.too_many_requests', 'Too many codes. Try again in an hour.');
  const challenge = { id: nextId(), phone, triesLeft: TRIES, sentAt: Date.now(), used: false };
  challengesOf(world).push(challenge);
  return { challengeId: challenge.id, resendSeconds: RESEND_MS / 1000 };
}

const find = (world: World, challengeId: string): Challenge =>
  challengesOf(world).find(({ id, used }) => id === challengeId && !used) ??
  refuse(410, 'otp.expired', 'This code is no longer good. Ask for a new one.');

export function resendCode(world: World, challengeId: string): OtpChallenge {
  const { phone, sentAt } = find(world, challengeId);
  // Asked 12.4 seconds after sending, 17.6 are left, and `retryAfter` says 18: rounded up, so that
  // whoever waits that long is not refused again.
  const waitMs = sentAt + RESEND_MS - Date.now();
  if (waitMs > 0)
    refuse(429, 'otp.too_soon', 'Wait a little before you ask again', {
      retryAfter: Math.ceil(waitMs / 1000),
    });
  // The new challenge has its own id and tries, so callers must keep the id returned here.
  return sendCode(world, phone);
}

/** The phone number that the code proves. A code is good once. */
export function checkCode(world: World, challengeId: string, code: string): string {
  const challenge = find(world, challengeId);
  if (Date.now() - challenge.sentAt > LIFE_MS)
    refuse(410, 'otp.expired', 'This code is too old. Ask for a new one.');
  // Comes before the comparison: after five wrong codes the right one is refused as well.
  if (!challenge.triesLeft)
    refuse(429, 'otp.too_many_attempts', 'Too many wrong codes. Ask for a new one.', { triesLeft: 0 });
  if (code !== CODE) {
    challenge.triesLeft -= 1;
    refuse(400, 'otp.invalid', 'This code is wrong', { triesLeft: challenge.triesLeft });
  }
  // Set only on success. From then on `find` passes over this challenge and answers 410.
  challenge.used = true;
  return challenge.phone;
}
