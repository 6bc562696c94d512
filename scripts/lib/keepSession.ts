import type { SignInResult } from '@/contract/account';
import { SESSION_KEY } from '@/core/session/session';
import { localExpiry } from '@/core/session/tokenExpiry';
import { noteShotAccount } from '@/device/window/pageShot';
import { secureStorage } from '@/device/storage/secureStorage';

/** Runs in the browser: leaves a session there as the app itself keeps it. */
async function keepSession({ accessToken, refreshToken, account }: SignInResult) {
  const session = { accessToken, refreshToken, account, expiresAt: localExpiry(accessToken) };
  await secureStorage.set(SESSION_KEY, JSON.stringify(session));
  noteShotAccount(account.id);
}

Object.assign(globalThis, { keepSession });
