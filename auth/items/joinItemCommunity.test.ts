/** @jest-environment node */
import 'fake-indexeddb/auto';

import { demoId } from '@/service/frame/ids';
import { type RunningService, startService } from '@/service/startService';
import { signIns } from '@/service/world/people';

/**
 * The service derives its ids from names, so the test does the same instead of copying them. The
 * cast is needed because map returns a plain string array, whose entries may count as undefined.
 */
const [riverside, chalk, tadka, respawn] = ['riverside', 'chalk', 'tadka', 'respawn'].map((name) =>
  demoId(`community ${name}`),
) as [string, string, string, string];

let platform: RunningService;
// The address is put in the environment before the api and session modules are imported, so that
// code reading it on load finds the running service. The sign-in then gives the join requests a
// session.
beforeAll(async () => {
  platform = await startService();
  process.env.EXPO_PUBLIC_API_URL = platform.url;
  const { api } = await import('@/core/api/api');
  const { useAuth } = await import('@/core/session/useAuth');
  await useAuth.getState().hydrate();
  const { phone, password } = signIns.find(({ who }) => who === 'newcomer')!;
  const { data } = await api.POST('/v1/auth/login', { body: { phone, password: password! } });
  await useAuth.getState().setSession(data!);
});
afterAll(() => platform.stop());

// Each row gives a community, an invite code, whether the person ends up inside, and the join
// posts expected.
test.each([
  ['through the invite', riverside, 'RUN6AM', true, ['/v1/join/RUN6AM']],
  ['directly, when the invite is to another one', chalk, 'TADKA1', true, [`/v1/communities/${chalk}/join`]],
  ['not before the creator says yes', tadka, 'TADKA1', false, ['/v1/join/TADKA1']],
  ['not before a payment', respawn, undefined, false, [`/v1/communities/${respawn}/join`]],
])('a person gets into the community of a shared thing %s', async (_, id, code, isIn, asked) => {
  // Emptying the log in place drops the sign-in and the earlier rows' requests, so only this call
  // is counted.
  platform.service.log.splice(0);
  const { joinItemCommunity } = await import('./joinItemCommunity');
  expect(await joinItemCommunity(id, code)).toBe(isIn);
  // Looking up an invite is a GET on a join path too; the method test keeps it out of the list.
  const posts = platform.service.log.filter(({ method, path }) => method === 'POST' && /join/.test(path));
  expect(posts.map(({ path }) => path)).toEqual(asked);
  expect(posts[0]!.body).toEqual({ acceptRules: true, sourceChannel: 'share' });
});
