/** @jest-environment node */
import 'fake-indexeddb/auto';

import type { Account } from '@/contract/account';
import { untilMoment } from '@/core/cache/untilMoment';
import { platformTime } from '@/core/clock/platformTime';
import { secureStorage } from '@/device/storage/secureStorage';
import { storage } from '@/device/storage/storage';

import { loadSavedPasses, savePasses, savedPassesNow } from './savedPasses';
import { SESSION_KEY } from './session';
import { useSessionEnded } from './sessionNotices';
import { signOutSlots } from './signOutSlots';
import { useAuth } from './useAuth';
import { useInterests } from './useInterests';
import { useLock } from './useLock';

const session = (id: string) => ({
  accessToken: `access-${id}`,
  refreshToken: `refresh-${id}`,
  account: { id, phone: '+919810000002', locale: 'hi' } as Account,
});
const auth = () => useAuth.getState();
const stored = async () => JSON.parse((await secureStorage.get(SESSION_KEY)) ?? 'null');
const passes = [
  { id: '1', startsAt: new Date(Date.now() + 3_600_000).toISOString(), endsAt: '2999-01-01T00:00:00Z' },
];

/** What the server says to the sign-out. */
function serverSays(status: number, code: string) {
  return jest.spyOn(globalThis, 'fetch').mockImplementation(async () => Response.json({ code }, { status }));
}

beforeEach(() => {
  useSessionEnded.getState().set(null);
  jest.restoreAllMocks();
});

test('a start restores what was set last, and nothing else', async () => {
  await auth().hydrate();
  expect(auth().status).toBe('signedOut');
  await auth().setTokens('a', 'r');
  expect(await stored()).toBeNull();

  void auth().setSession(session('1'));
  auth().setAccount({ ...session('1').account, displayName: 'Asha' });
  await auth().setTokens('new', 'pair');
  useAuth.setState({ session: null, status: 'loading' });
  await auth().hydrate();
  expect(auth()).toMatchObject({
    status: 'signedIn',
    session: { accessToken: 'new', refreshToken: 'pair', account: { displayName: 'Asha' } },
  });

  await secureStorage.set(SESSION_KEY, '{"not": "a session"}');
  await auth().hydrate();
  expect([auth().status, await stored()]).toEqual(['signedOut', { not: 'a session' }]);
});

test('another account never sees the passes of the one before', async () => {
  await auth().setSession(session('1'));
  await savePasses('1', passes);
  await auth().setSession({ ...session('1'), expiresAt: 5 });
  expect([auth().session?.expiresAt, savedPassesNow('1')]).toEqual([5, passes]);
  await auth().setSession(session('2'));
  expect([savedPassesNow('2'), await loadSavedPasses('1')]).toEqual([undefined, []]);
});

test('signing out tells the server and forgets everything of the person on this phone', async () => {
  const server = serverSays(200, '');
  const clearEntryRoute = jest.spyOn(signOutSlots, 'clearEntryRoute');
  await auth().setSession(session('1'));
  await savePasses('1', passes);
  await useInterests.getState().set(['fitness']);
  await auth().signOut();

  expect(server.mock.calls).toEqual([
    [
      'https://api.zelmora.app/v1/auth/logout',
      {
        method: 'POST',
        headers: { authorization: 'Bearer access-1', 'content-type': 'application/json' },
        body: '{"everywhere":false,"keepCurrent":false}',
        signal: expect.anything(),
      },
    ],
  ]);
  expect(clearEntryRoute).toHaveBeenCalled();
  expect([auth().session, await stored(), await storage.keys()]).toEqual([null, null, []]);
  expect([useInterests.getState().picked, useLock.getState().locked]).toEqual([[], true]);

  await auth().signOut();
  expect(server).toHaveBeenCalledTimes(1);
});

test.each([
  [401, 'auth.session_revoked', true],
  [403, 'auth.session_revoked', false],
  [401, 'auth.token_expired', false],
])('a sign-out answered %d "%s" tells that the session had ended: %s', async (status, code, told) => {
  serverSays(status, code);
  await auth().setSession(session('1'));
  await auth().signOut();
  expect(useSessionEnded.getState().ended !== null).toBe(told);
});

test('a server that does not answer holds nobody up', async () => {
  jest.useFakeTimers({ doNotFake: ['setImmediate', 'queueMicrotask', 'nextTick'] });
  jest
    .spyOn(globalThis, 'fetch')
    .mockImplementation(
      (_, options) =>
        new Promise((_answer, fail) => options!.signal!.addEventListener('abort', () => fail(new Error()))),
    );
  useAuth.setState({ session: session('1'), status: 'signedIn' });
  void auth().signOut();
  await jest.advanceTimersByTimeAsync(10_000);
  jest.useRealTimers();
  expect(auth().status).toBe('signedOut');
});

test.each([
  ['ten minutes behind', 600_000, 600_000],
  ['ten minutes ahead', -600_000, -600_000],
  ['as good as right', 20_000, 0],
])('a phone whose clock is %s waits for a test until it opens, also after a restart', async (_, off, by) => {
  const iat = Math.floor((Date.now() + off) / 1000);
  const accessToken = `head.${btoa(JSON.stringify({ iat, exp: iat + 900 }))}.end`;
  await auth().setSession({ ...session('1'), accessToken });
  const isRight = () => {
    expect(Math.abs(platformTime() - Date.now() - by)).toBeLessThan(5000);
    const opensAt = new Date(Date.now() + by + 60_000).toISOString();
    expect(untilMoment(opensAt)).toBeGreaterThan(55_000);
    expect(untilMoment(opensAt)).toBeLessThan(68_000);
  };
  isRight();

  const right = Math.floor(Date.now() / 1000);
  await auth().setTokens(`head.${btoa(JSON.stringify({ iat: right, exp: right + 900 }))}.end`, 'r');
  expect(platformTime() - Date.now()).toBe(0);

  await secureStorage.set(
    SESSION_KEY,
    JSON.stringify({ ...session('1'), accessToken, expiresAt: Date.now() + 900_000 }),
  );
  await auth().hydrate();
  isRight();
});

test('a clock that was a day ahead and is put right counts at once', async () => {
  const now = Date.now();
  const iat = Math.floor(now / 1000) - 86_400;
  await auth().setSession({
    ...session('1'),
    accessToken: `head.${btoa(JSON.stringify({ iat, exp: iat + 900 }))}.end`,
  });
  expect(platformTime()).toBeLessThan(now - 86_000_000);
  const clock = jest.spyOn(Date, 'now').mockReturnValue(now - 86_400_000);
  expect(platformTime()).toBe(now - 86_400_000);
  clock.mockRestore();
});
