import { QueryClient, QueryObserver } from '@tanstack/react-query';
import { renderHook } from '@testing-library/react-native';

import { noteChatVisit, noteCommunityVisit, resetVisits } from '@/core/habits/visits';
import { launchGate } from '@/core/launch/launchGate';
import { warmQueue } from '@/core/warm/warmQueue';

import { communityItems, homeItems, homePages } from './areaItems';
import { manageItems } from './manageItems';
import { resetWarmUp, useWarmUp } from './useWarmUp';
import { warmSteps } from './warmSteps';

const client = new QueryClient({ defaultOptions: { queries: { retry: false } } });
const group = (id: string, extra = {}) => ({ id, membership: 'active', archivedAt: null, ...extra });
const keysOf = (items: { key: string }[]) => items.map(({ key }) => key);
const dataKeys = (items: { key: string }[]) =>
  keysOf(items).filter((key) => /^data:(page|top-group|feed|next):/.test(key));

beforeEach(() => {
  jest.useFakeTimers();
  client.clear();
  client.setQueryData(['me', 'communities'], {
    running: [{ id: 'mine' }],
    joined: [{ id: 'a' }, { id: 'b' }],
  });
  resetVisits();
  warmQueue.reset();
});

test('home leads to the most visited communities; their chats are guessed until one has been opened', () => {
  noteCommunityVisit('b');
  expect(homePages(client, ['b'], 'mine')).toEqual(['b', 'mine', 'a']);
  expect(dataKeys(homeItems(client, 'mine'))).toEqual([
    'data:page:b',
    'data:page:mine',
    'data:page:a',
    'data:top-group:b',
    'data:top-group:mine',
    'data:top-group:a',
    'data:next:b',
    'data:next:mine',
  ]);
  noteChatVisit('a', 'g1');
  expect(dataKeys(homeItems(client)).slice(3)).toEqual(['data:feed:g1', 'data:next:b', 'data:next:a']);
});

test('a community warms the feeds of the groups that I am in', () => {
  expect(communityItems(client, 'a')).toHaveLength(3);
  client.setQueryData(
    ['communities', 'a', 'groups'],
    [
      group('1', { archivedAt: 'x' }),
      group('2', { membership: null }),
      group('3', { membership: 'pending' }),
      ...['4', '5', '6'].map((id) => group(id)),
    ],
  );
  const feeds = keysOf(communityItems(client, 'a')).filter((key) => key.startsWith('data:'));
  expect(feeds).toEqual(['data:feed:4', 'data:feed:5', 'data:feed:6']);
});

test('running a community fetches only what is neither cached nor on its way', async () => {
  client.setQueryData(['communities', 'a', 'moderation', 'queue'], []);
  const queryKey = ['communities', 'a', 'access-requests'];
  const unwatch = new QueryObserver(client, { queryKey, enabled: false }).subscribe(() => {});
  const fetched = jest.spyOn(client, 'prefetchQuery').mockResolvedValue(undefined);
  const safety = manageItems(client, 'a', false).find(({ key }) => key === 'data:safety:a');
  await safety?.run();
  expect(fetched).not.toHaveBeenCalled();
  unwatch();
  await safety?.run();
  expect(fetched.mock.calls.map(([{ queryKey: key, retry }]) => [key, retry])).toEqual([[queryKey, false]]);
  fetched.mockRestore();
});

test('home warms up once, a while after it has come to rest, and again for the next account', async () => {
  launchGate.touched();
  await jest.advanceTimersByTimeAsync(1000);
  const steps = keysOf(warmSteps(client, 'home', ['/me']).map(({ name }) => ({ key: `warm:home:${name}` })));
  const gone = await renderHook(() => useWarmUp(client, 'home', ['/me']));
  await gone.unmount();
  await jest.advanceTimersByTimeAsync(1000);
  expect(warmQueue.pending()).toEqual([]);
  await renderHook(() => useWarmUp(client, 'home', ['/me']));
  await jest.advanceTimersByTimeAsync(600);
  expect(warmQueue.pending()).toEqual(steps);
  warmQueue.reset();
  await renderHook(() => useWarmUp(client, 'home', ['/me']));
  await jest.advanceTimersByTimeAsync(600);
  expect(warmQueue.pending()).toEqual([]);
  resetWarmUp();
  await renderHook(() => useWarmUp(client, 'home', ['/me']));
  await jest.advanceTimersByTimeAsync(600);
  expect(warmQueue.pending()).toEqual(steps);
});
