/** @jest-environment node */
import 'fake-indexeddb/auto';

import { QueryClient } from '@tanstack/react-query';

import { signInOf } from '@/scripts/lib/people';
import { sentTwice } from '@/scripts/lib/sentTwice';
import { demoId } from '@/service/frame/ids';
import { ordersOf } from '@/service/money/storedOrders';
import { type RunningService, startService } from '@/service/startService';
import { keptSessions } from '@/service/video/storedLive';
import { communityBy } from '@/service/world/access';

const riverside = demoId('community riverside');
let platform: RunningService;
beforeAll(async () => {
  platform = await startService();
  process.env.EXPO_PUBLIC_API_URL = platform.url;
});
afterAll(() => platform.stop());

async function signIn(who: 'member' | 'creator') {
  const { api } = await import('@/core/api/api');
  const { useAuth } = await import('@/core/session/useAuth');
  useAuth.setState({ session: null, status: 'signedOut' });
  const { data } = await api.POST('/v1/auth/login', { body: signInOf(who) });
  await useAuth.getState().setSession(data!);
  return api;
}

test('a tip that arrived unheard is paid once, also by whoever comes in again and sends it anew', async () => {
  const api = await signIn('member');
  const { sendTip } = await import('./liveCalls');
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
  await sentTwice(tip);
  expect(before - (await balance())).toBe(40);
});

test('one press that a phone sends twice gives back one part, and begins one session', async () => {
  await signIn('creator');
  const { refundOrder } = await import('@/features/selling/refundOrder');
  const { createLive } = await import('./liveCalls');
  const { world } = platform.service;
  const order = ordersOf(world).find(
    ({ communityId, status, totalPaise, refundedPaise }) =>
      communityId === riverside && status === 'delivered' && totalPaise > 2000 && !refundedPaise,
  )!;
  const { id: orderId, totalPaise: leftPaise } = order;
  const sessions = () => keptSessions(communityBy(world, riverside)).length;
  const before = sessions();

  const part = { communityId: riverside, orderId, leftPaise, amountPaise: 1000, reason: 'Late' };
  await sentTwice(() => refundOrder(part));
  expect(order.refundedPaise).toBe(1000);
  const plain = { groupId: null, pinnedProductId: null, saveToModuleId: null };
  const live = { title: 'Ask me', tipsEnabled: true, notifyMembers: true, ...plain };
  await sentTwice(() => createLive(riverside, live));
  expect(sessions()).toBe(before + 1);
});
