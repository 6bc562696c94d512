/** @jest-environment node */
import 'fake-indexeddb/auto';

import { QueryClient } from '@tanstack/react-query';

import { signInOf } from '@/scripts/lib/people';
import { type RunningService, startService } from '@/service/startService';
import { keptSessions } from '@/service/video/storedLive';

let platform: RunningService;
beforeAll(async () => {
  platform = await startService();
  process.env.EXPO_PUBLIC_API_URL = platform.url;
});
afterAll(() => platform.stop());

test('a tip that arrived unheard is paid once, also by whoever comes in again and sends it anew', async () => {
  const { api } = await import('@/core/api/api');
  const { useAuth } = await import('@/core/session/useAuth');
  const { sendTip } = await import('./liveCalls');
  const { data } = await api.POST('/v1/auth/login', { body: signInOf('member') });
  await useAuth.getState().setSession(data!);
  const { world, rules } = platform.service;
  const { id } = world.communities.flatMap(keptSessions).find(({ status }) => status === 'live')!;
  const tip = () => sendTip(new QueryClient(), id, 20, 'Thank you');
  const balance = async () => (await api.GET('/v1/me/credits')).data!.balance;
  const before = await balance();

  rules.push({ method: 'POST', path: '*/tips', lose: true, times: 1 });
  rules.push({ method: 'GET', path: '*/comments', drop: true, times: 1 });
  await expect(tip()).rejects.toMatchObject({ status: 0 });
  expect(await tip()).toMatchObject({ tip: 20 });
  expect(before - (await balance())).toBe(20);
  await tip();
  expect(before - (await balance())).toBe(40);
});
