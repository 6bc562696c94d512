import type { Account, SignInResult } from '@/contract/account';
import { api } from '@/core/api/api';
import { ApiError } from '@/core/api/ApiError';
import { answerOf } from '@/core/api/answerOf';
import { useAuth } from '@/core/session/useAuth';
import { canUseBiometrics } from '@/device/biometrics';
import { randomBytes } from '@/device/random';
import { secureStorage } from '@/device/storage/secureStorage';

import { forgetSignUp } from '../password/useSignUpDraft';
import { fromB64url, toB64url } from './bytes';
import { describeDevice } from './describeDevice';
import { type DeviceKeyRevokeReason, flushPendingRevokes, queueRevoke } from './revokes';
import { type QuickKind, type QuickSignInKey, useQuickSignIn } from './useQuickSignIn';

const SEED = 'zelmora.device-key.seed';

/** What the phone says of a secret that its owner's changed fingerprints have locked for good. */
const LOST_SEED = /invalidat|permanently|not found|no longer/;

export type QuickSignInFailure = 'revoked' | 'cancelled' | 'changed' | 'failed';

export class QuickSignInError extends Error {
  override name = 'QuickSignInError';

  constructor(readonly reason: QuickSignInFailure) {
    super(reason);
  }
}

export function quickSupported() {
  try {
    return canUseBiometrics();
  } catch {
    return false;
  }
}

/** Android asks for whichever check the person has set up, and does not tell apps which one that is. */
export const quickKind = (): QuickKind => 'fingerprint';

/** Only those who use a key load what makes one. */
const keys = () => import('./ed25519');

const aboutOwner = ({ displayName, phone, avatarKey }: Account) => ({ displayName, phone, avatarKey });

const forgetSeed = () => secureStorage.remove(SEED).catch(() => undefined);

export async function enableQuickSignIn(
  account: Account,
  prompt: string,
  password?: string,
): Promise<'on' | 'unavailable' | 'cancelled'> {
  if (!quickSupported()) return 'unavailable';
  const { keyFromSeed } = await keys();
  const { seed, publicKey } = keyFromSeed(randomBytes(32));
  try {
    await secureStorage.set(SEED, toB64url(seed), { prompt });
  } catch {
    return 'cancelled';
  }
  try {
    const body = {
      publicKey,
      kind: 'fingerprint' as const,
      device: await describeDevice(),
      ...(password !== undefined && { password }),
    };
    const { keyId } = await answerOf(api.POST('/v1/auth/device-keys', { body }));
    const { card, setCard } = useQuickSignIn.getState();
    if (card && card.accountId !== account.id) await queueRevoke({ ...pick(card), reason: 'member' });
    await setCard({ keyId, accountId: account.id, ...aboutOwner(account), kind: 'fingerprint' });
    return 'on';
  } catch (error) {
    await forgetSeed();
    throw error;
  }
}

const pick = ({ keyId, accountId }: QuickSignInKey) => ({ keyId, accountId });

/** Drops the key from this phone. The server still knows it. */
export async function forgetQuickSignIn() {
  await forgetSeed();
  await useQuickSignIn.getState().setCard(null);
}

/** A new password ends all keys of its account: this phone must not go on offering one. */
export async function endKeyOf(accountId: string) {
  if (useQuickSignIn.getState().card?.accountId === accountId) await forgetQuickSignIn();
}

/** Drops the key from this phone at once, and from the server now or as soon as its owner signs in here. */
export async function disableQuickSignIn(reason: DeviceKeyRevokeReason) {
  const { card } = useQuickSignIn.getState();
  if (card) await queueRevoke({ ...pick(card), reason });
  await forgetQuickSignIn();
  const signedIn = useAuth.getState().session?.account.id;
  if (card && card.accountId === signedIn) await flushPendingRevokes(signedIn);
}

const codeOf = (error: unknown) => (error instanceof ApiError ? error.code : '');

async function whenRevoked(error: unknown): Promise<never> {
  if (codeOf(error) !== 'device_key.revoked') throw error;
  await forgetQuickSignIn();
  throw new QuickSignInError('revoked');
}

async function readSeed(prompt: string) {
  let seed: string | null;
  try {
    seed = await secureStorage.get(SEED, { prompt });
  } catch (error) {
    const message = String((error as Error | undefined)?.message ?? '').toLowerCase();
    if (!LOST_SEED.test(message)) throw new QuickSignInError('cancelled');
    await disableQuickSignIn('member').catch(() => undefined);
    throw new QuickSignInError('changed');
  }
  if (seed) return fromB64url(seed);
  await forgetQuickSignIn();
  throw new QuickSignInError('changed');
}

/** Signs in with the key of this phone, after its owner has passed the phone's own check. */
export async function quickSignIn(prompt: string): Promise<SignInResult> {
  const { card, setCard } = useQuickSignIn.getState();
  if (!card) throw new QuickSignInError('revoked');
  const { keyId } = card;
  const { challengeId, challenge } = await answerOf(
    api.GET('/v1/auth/device-keys/challenge', { params: { query: { keyId } } }),
  ).catch(whenRevoked);
  const seed = await readSeed(prompt);
  const { signChallenge } = await keys();
  const signature = signChallenge(seed, challenge);
  const body = { keyId, challengeId, signature, device: await describeDevice() };
  try {
    const result = await answerOf(api.POST('/v1/auth/device-keys/sign-in', { body }));
    forgetSignUp();
    await setCard({ ...card, ...aboutOwner(result.account) });
    return result;
  } catch (error) {
    if (codeOf(error) === 'device_key.bad_signature') throw new QuickSignInError('failed');
    return whenRevoked(error);
  }
}
