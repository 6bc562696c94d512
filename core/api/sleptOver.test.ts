/** @jest-environment node */
import 'fake-indexeddb/auto';

import { platformTime } from '@/core/clock/platformTime';
import { useAuth } from '@/core/session/useAuth';
import type { Account } from '@/contract/account';

import { refreshOnce } from './refreshOnce';

test('a phone with a right clock that slept five minutes over its renewal goes by that clock', async () => {
  const { now } = Date;
  const account = { id: 'asha', locale: 'en' } as Account;
  await useAuth.getState().setSession({ accessToken: 'old', refreshToken: 'old', account });
  jest.spyOn(globalThis, 'fetch').mockImplementation(async () => {
    const iat = Math.floor(now() / 1000);
    jest.spyOn(Date, 'now').mockImplementation(() => now() + 300_000);
    const accessToken = `head.${btoa(JSON.stringify({ iat, exp: iat + 900 }))}.end`;
    return Response.json({ accessToken, refreshToken: 'new' });
  });
  expect(await refreshOnce()).toBe('ok');
  expect(platformTime() - Date.now()).toBe(0);
  jest.restoreAllMocks();
});
