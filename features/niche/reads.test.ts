/** @jest-environment node */
import 'fake-indexeddb/auto';

import { demoId } from '@/service/frame/ids';
import { type RunningService, startService } from '@/service/startService';

jest.mock('@/device/appState', () => ({ appStateNow: () => 'active', onAppState: () => () => undefined }));

let platform: RunningService;
const riverside = demoId('community riverside');
const community = () => platform.service.world.communities.find(({ id }) => id === riverside)!;
const groupOf = (key: string) =>
  community().groups.find(({ id }) => id === demoId(`group riverside ${key}`))!;
const cache = async () => (await import('@/core/cache/queryClient')).queryClient;

beforeAll(async () => {
  platform = await startService();
  process.env.EXPO_PUBLIC_API_URL = platform.url;
  const { useAuth } = await import('@/core/session/useAuth');
  await useAuth.getState().hydrate();
  const { api } = await import('@/core/api/api');
  const { data } = await api.POST('/v1/auth/login', {
    body: { phone: '+919810000002', password: 'demo-member' },
  });
  await useAuth.getState().setSession(data!);
});
afterAll(async () => {
  (await cache()).clear();
  await platform.stop();
});

test('a horoscope is read by sign and week, and never before it is out', async () => {
  const { horoscopeQuery } = await import('@/core/queries/nichePosts');
  const { messages } = groupOf('crew');
  const post = { ...messages[0]!, publishedAt: '2020-01-01T00:00:00.000Z' };
  const variants = { leo: 'Rest.', aries: '' };
  messages.push(
    { ...post, id: 'week', payload: { type: 'horoscope', date: '2031-03-03', period: 'week', variants } },
    { ...post, id: 'later', publishedAt: null, payload: { type: 'horoscope', date: '2031-03-05', variants } },
  );
  const client = await cache();
  const read = (sign: 'leo' | null, period?: 'week') =>
    client.fetchQuery(horoscopeQuery(riverside, sign, '2031-03-05', period));
  expect(await read('leo', 'week')).toMatchObject({
    text: 'Rest.',
    date: '2031-03-03',
    endDate: '2031-03-09',
  });
  expect(await read(null, 'week')).toMatchObject({ sign: null, text: null });
  expect(await read('leo')).toMatchObject({ sign: 'leo', text: null });
  expect(platform.service.log.at(-1)!.path).not.toContain('period');
});

test('a post is found without its group, although other groups refuse', async () => {
  const { findPost } = await import('./useKindPost');
  const { id } = groupOf('crew').messages[0]!;
  expect(await findPost(riverside, id)).toMatchObject({ id });
  await expect(findPost(riverside, demoId('nothing'))).rejects.toMatchObject({ code: 'message.not_found' });
});

test('joining changes the list of groups at once, and a group to be paid for does not', async () => {
  const { joinGroup } = await import('@/core/communities/joinGroup');
  const { groupsQuery } = await import('@/core/queries/groups');
  const client = await cache();
  groupOf('injuries').members = [];
  const others = (await client.fetchQuery(groupsQuery(riverside))).filter(({ membership }) => !membership);
  const join = async (mode: string) => {
    const { id } = others.find(({ joinMode }) => joinMode === mode)!;
    const { outcome } = await joinGroup(riverside, id, ' My knee ');
    return [
      outcome,
      client.getQueryData(groupsQuery(riverside).queryKey)!.find((group) => group.id === id)!.membership,
    ];
  };
  expect(await join('approval')).toEqual(['pending_approval', 'pending']);
  expect(await join('payment')).toEqual(['payment_required', null]);
});
