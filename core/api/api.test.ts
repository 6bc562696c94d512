/** @jest-environment node */
import 'fake-indexeddb/auto';

import { type RunningService, startService } from '@/service/startService';

const MEMBER = { phone: '+919810000002', password: 'demo-member' };
const CREATOR = { phone: '+919810000001', password: 'demo-creator' };

let platform: RunningService;
let api: typeof import('./api').api;
let toApiError: typeof import('./api').toApiError;
let useAuth: typeof import('@/core/session/useAuth').useAuth;
let useSessionEnded: typeof import('@/core/session/sessionNotices').useSessionEnded;

/** The address of the platform is written into the app when it is built: the app loads once that is known. */
beforeAll(async () => {
  platform = await startService();
  process.env.EXPO_PUBLIC_API_URL = platform.url;
  ({ api, toApiError } = await import('./api'));
  ({ useAuth } = await import('@/core/session/useAuth'));
  ({ useSessionEnded } = await import('@/core/session/sessionNotices'));
});
afterAll(() => platform.stop());

const control = (path: string, wishes: object) =>
  fetch(`${platform.url}/_control/${path}`, {
    method: 'POST',
    headers: { 'content-type': 'application/json' },
    body: JSON.stringify(wishes),
  });

const asked = (path: string) => platform.service.log.filter((request) => request.path === path);
const renewals = () => asked('/v1/auth/refresh');
const held = () => useAuth.getState().session;

const login = async (person: typeof MEMBER) => (await api.POST('/v1/auth/login', { body: person })).data!;
const signIn = async (person: typeof MEMBER) => useAuth.getState().setSession(await login(person));

beforeEach(async () => {
  platform.service.reset();
  platform.service.rules.splice(0);
  useSessionEnded.getState().set(null);
  useAuth.setState({ session: null, status: 'signedOut' });
  await signIn(MEMBER);
  platform.service.log.splice(0);
});

test('many reads with a dead token cause one renewal, and all of them get through', async () => {
  const before = held()!;
  await control('tokens/expire', MEMBER);
  const answers = await Promise.all([api.GET('/v1/me'), api.GET('/v1/me/communities'), api.GET('/v1/me')]);
  expect(answers.map(({ response }) => response.status)).toEqual([200, 200, 200]);
  expect(renewals()).toEqual([expect.objectContaining({ authorised: false, status: 200 })]);
  expect(held()!.refreshToken).not.toBe(before.refreshToken);

  useAuth.setState({ session: null, status: 'loading' });
  await useAuth.getState().hydrate();
  await api.GET('/v1/me');
  expect(renewals()).toHaveLength(1);
});

test.each([
  ['auth.device_limit', 'devices'],
  ['auth.session_revoked', 'elsewhere'],
  ['auth.other', undefined],
])('a session refused with %s ends here too, for the reason "%s"', async (code, reason) => {
  await control('sessions/revoke', { ...MEMBER, code });
  const { response } = await api.GET('/v1/me');
  expect([response.status, held(), useAuth.getState().status]).toEqual([401, null, 'signedOut']);
  expect(useSessionEnded.getState().ended?.reason).toBe(reason);
});

test('a server that cannot renew is asked three times, and the person stays signed in', async () => {
  jest.spyOn(Math, 'random').mockReturnValue(0);
  await control('tokens/expire', MEMBER);
  await control('rules', { path: '/v1/auth/refresh', status: 503 });
  const { response, error } = await api.GET('/v1/me');
  expect(toApiError(response.status, error).code).toBe('network');
  expect([renewals().length, held()?.account.phone]).toEqual([3, MEMBER.phone]);
});

test('a firewall that turns a renewal away signs nobody out; the platform does, also without a reason', async () => {
  await control('tokens/expire', MEMBER);
  await control('rules', { path: '/v1/auth/refresh', status: 403, body: 'Access denied', times: 1 });
  expect((await api.GET('/v1/me')).response.status).toBe(0);
  expect((await api.GET('/v1/me')).data?.phone).toBe(MEMBER.phone);
  await control('tokens/expire', MEMBER);
  await control('rules', { path: '/v1/auth/refresh', status: 401, body: { message: 'Unauthorized' } });
  await api.GET('/v1/me');
  expect(held()).toBeNull();
});

test('a renewal without tokens in it strands nobody and changes nothing', async () => {
  const before = held();
  await control('tokens/expire', MEMBER);
  await control('rules', { path: '/v1/auth/refresh', status: 200, body: {} });
  const answers = await Promise.all([api.GET('/v1/me'), api.GET('/v1/me')]);
  expect(answers.map(({ response }) => response.status)).toEqual([0, 0]);
  expect(held()).toBe(before);
});

test.each([200, 401])(
  'a renewal that ends with %d after someone else signed in leaves them alone',
  async (status) => {
    const creator = await login(CREATOR);
    await control('tokens/expire', MEMBER);
    await control('rules', {
      path: '/v1/auth/refresh',
      delayMs: 200,
      ...(status === 401 && { status, body: { code: 'auth.session_revoked' } }),
    });
    const late = api.GET('/v1/me');
    await new Promise((resolve) => setTimeout(resolve, 100));
    await useAuth.getState().setSession(creator);
    await late;
    expect(held()?.refreshToken).toBe(creator.refreshToken);
    expect(useSessionEnded.getState().ended).toBeNull();
    expect((await api.GET('/v1/me')).data?.phone).toBe(CREATOR.phone);
  },
);

test.each([
  ['', 0],
  [', also where the clock was a day ahead until then', 86_400_000],
])('tokens that another tab has renewed are taken over%s', async (_, aheadMs) => {
  const old = held()!;
  await control('tokens/expire', MEMBER);
  await api.GET('/v1/me');
  useAuth.setState({ session: { ...old, expiresAt: old.expiresAt! + aheadMs } });
  expect((await api.GET('/v1/me')).response.status).toBe(200);
  expect(renewals()).toHaveLength(1);
});

test('a call without an answer, or with half of one, ends with status 0', async () => {
  await control('rules', { path: '/v1/me', drop: true });
  const { data, error, response } = await api.GET('/v1/me');
  expect([data, error, response.status]).toEqual([undefined, undefined, 0]);
  expect(toApiError(response.status, error)).toMatchObject({ code: 'network', message: 'Network error' });
});

test('a request that brings its own authorization keeps it', async () => {
  const { accessToken } = held()!;
  await signIn(CREATOR);
  const { data } = await api.GET('/v1/me', { headers: { authorization: `Bearer ${accessToken}` } });
  expect(data?.phone).toBe(MEMBER.phone);
});

test('the reads of an opening screen are one call, until a write', async () => {
  const { screenReads } = await import('./screenReads');
  screenReads.arm('chats', '');
  const [mine] = await Promise.all([api.GET('/v1/me/communities'), api.GET('/v1/me/groups')]);
  expect(mine.data?.joined).not.toHaveLength(0);
  expect(platform.service.log.map(({ path }) => path)).toEqual(['/v1/me/screens/chats?view=member']);

  screenReads.prime('home', '');
  await api.PATCH('/v1/me', { body: { displayName: 'Meera' } });
  await api.GET('/v1/me/communities');
  expect(asked('/v1/me/communities')).toHaveLength(1);
});
