/** @jest-environment node */
import 'fake-indexeddb/auto';
import { QueryClient } from '@tanstack/react-query';
import { type RunningService, startService } from '@/service/startService';

let platform: RunningService;
const client = new QueryClient({ defaultOptions: { queries: { retry: false } } });

beforeAll(async () => {
  platform = await startService();
  process.env.EXPO_PUBLIC_API_URL = platform.url;
  const { useAuth } = await import('@/core/session/useAuth');
  await useAuth.getState().hydrate();
});
afterAll(() => platform.stop());

const answer = (path: string, status: number, body: object) =>
  platform.service.rules.push({ method: 'GET', path, status, body, times: 1 });
const asked = () => platform.service.log.at(-1)!.path;

test('a creator has one entry however the handle is written, and is asked for as written', async () => {
  const { creatorProfileQuery } = await import('./creators');
  answer('/v1/creators/*', 200, { handle: 'meera' });
  await client.fetchQuery(creatorProfileQuery('@Meera'));
  expect(client.getQueryData(creatorProfileQuery('meera').queryKey)).toEqual({ handle: 'meera' });
  expect(decodeURIComponent(asked())).toBe('/v1/creators/@Meera/profile');
});

test.each([
  [403, null],
  [404, null],
  [500, 'failed'],
])('outside subscriptions answered with %d read as %s', async (status, read) => {
  const { subscriptionIntegrationQuery } = await import('./studio');
  answer('*/subscription-api', status, { code: 'x' });
  const outcome = client.fetchQuery(subscriptionIntegrationQuery(`c${status}`)).catch(() => 'failed');
  expect(await outcome).toBe(read);
});

test('only undecided requests count, and only given filters are sent', async () => {
  const { groupRequestsQuery, membersQuery } = await import('./members');
  answer('*/requests', 200, {
    requests: [
      { id: 'a', status: 'pending' },
      { id: 'b', status: 'approved' },
    ],
  });
  expect(await client.fetchQuery(groupRequestsQuery('c', 'g'))).toEqual([{ id: 'a', status: 'pending' }]);
  answer('*/members*', 200, { members: [] });
  await client.fetchInfiniteQuery(membersQuery('c'));
  expect(asked()).toBe('/v1/communities/c/members?limit=50');
});

test('the calendar is asked for seven days from today, also on a phone whose date is a day ahead', async () => {
  const { dayCalendarQuery } = await import('./calendar');
  const { setPlatformClock } = await import('../clock/platformTime');
  const yesterday = Date.now() - 86_400_000;
  setPlatformClock(yesterday, Date.now());
  answer('/v1/me/calendar*', 200, { items: [] });
  await client.fetchQuery(dayCalendarQuery());
  const { searchParams } = new URL(asked(), platform.url);
  const from = new Date(yesterday).setHours(0, 0, 0, 0);
  expect(['from', 'to'].map((end) => Date.parse(searchParams.get(end)!))).toEqual([from, from + 604_800_000]);
  setPlatformClock(0, 0);
});

test('behind many who wait, the chat that runs is there, and every report that is to be written counts', async () => {
  const { liveSessionsQuery, reportOrdersDueQuery } = await import('./consults');
  const rows = (count: number, status: string) =>
    Array.from({ length: count }, (_, at) => ({ id: `${status} ${at}`, status }));
  answer('*/consult/sessions*', 200, { sessions: rows(20, 'requested'), nextCursor: 'requested 19' });
  const moved = { id: 'requested 3', status: 'active' };
  answer('*/consult/sessions*', 200, { sessions: [moved, ...rows(100, 'ended')], nextCursor: 'ended 99' });
  const live = await client.fetchQuery(liveSessionsQuery('c'));
  expect([live.length, live.filter(({ status }) => status === 'active')]).toEqual([20, [moved]]);
  expect(asked()).toBe('/v1/communities/c/consult/sessions?limit=100&cursor=requested%2019');

  answer('*/report-orders*', 200, {
    orders: rows(30, 'awaiting_details'),
    nextCursor: 'awaiting_details 29',
  });
  answer('*/report-orders*', 200, {
    orders: [...rows(5, 'in_progress'), ...rows(9, 'delivered')],
    nextCursor: null,
  });
  expect(await client.fetchQuery(reportOrdersDueQuery('c'))).toHaveLength(35);
});
