/** @jest-environment node */
import 'fake-indexeddb/auto';

import { type PersonName, signInOf } from '@/scripts/lib/people';
import { batchesOf } from '@/service/batches/storedBatches';
import { notificationsOf } from '@/service/people/notifications';
import { type RunningService, startService } from '@/service/startService';

let platform: RunningService;
beforeAll(async () => {
  platform = await startService();
  process.env.EXPO_PUBLIC_API_URL = platform.url;
});
afterAll(() => platform.stop());

async function signIn(who: PersonName) {
  const { api } = await import('@/core/api/api');
  const { useAuth } = await import('@/core/session/useAuth');
  await useAuth.getState().setSession((await api.POST('/v1/auth/login', { body: signInOf(who) })).data!);
}

test('whoever joins hears that they are in, also where the first answer was lost', async () => {
  const { joinBatch } = await import('./page/batchCalls');
  await signIn('member');
  const community = platform.service.world.communities.find(({ handle }) => handle === 'riverside')!;
  const batch = batchesOf(community)[0]!;
  platform.service.rules.push({ method: 'POST', path: '*/join', lose: true, times: 1 });
  const ids = { communityId: community.id, batchId: batch.id };
  expect(await joinBatch(ids, { sharePhone: false })).toMatchObject({ status: 'active' });
});

test('whoever presses again after a lost answer reminds each family once', async () => {
  const { remindFees } = await import('./manage/manageCalls');
  await signIn('creator');
  const { world, rules } = platform.service;
  const { community, batch } = world.communities
    .flatMap((each) => batchesOf(each).map((one) => ({ community: each, batch: one })))
    .find((each) => each.batch.places.some(({ fees }) => fees.some(({ status }) => status === 'due')))!;
  const path = { communityId: community.id, batchId: batch.id };
  const placeIds = batch.places.filter(({ fees }) => fees.length > 0).map(({ placeId }) => placeId);
  const alerts = () =>
    [...notificationsOf(world).values()].flat().filter(({ type }) => type === 'batch.fee_reminder').length;
  const before = alerts();
  rules.push({ method: 'POST', path: '*/fees/remind', lose: true, times: 1 });
  await expect(remindFees(path, placeIds)).rejects.toMatchObject({ status: 0 });
  const reminded = alerts() - before;
  expect(reminded).toBeGreaterThan(0);
  expect(await remindFees(path, placeIds)).toEqual({ reminded });
  expect(alerts() - before).toBe(reminded);
  await remindFees(path, placeIds);
  expect(alerts() - before).toBe(2 * reminded);
});
