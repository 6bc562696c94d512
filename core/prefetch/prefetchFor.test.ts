import { QueryClient } from '@tanstack/react-query';

import { screenReads } from '@/core/api/screenReads';

import { pathOf } from './pathOf';
import { prefetchFor } from './prefetchFor';

test.each([
  ['/(app)/community/c1/?from=hub#top', '/community/c1'],
  ['/(app)/(tabs)', '/'],
  [
    { pathname: '/community/[id]/groups/[groupId]', params: { id: 'c1', groupId: 'g1' } },
    '/community/c1/groups/g1',
  ],
  [{ pathname: '/files/[...path]/[missing]', params: { path: ['a', 'b'] } }, '/files/a/b'],
])('%j is the path %s', (target, path) => {
  expect(pathOf(target)).toBe(path);
});

const C = ['communities', 'c1'];
const GROUPS = [...C, 'groups'];

test.each([
  ['/discover/creator/%40Meera', [['creator-profile', 'meera']]],
  ['/discover/riverside', []],
  ['/community/c1', [C, GROUPS]],
  ['/community/c1/groups/g1', [C, GROUPS, ['groups', 'g1', 'messages']]],
  ['/community/c1/groups/g1/post/m%201', [C, ['groups', 'g1', 'messages', 'thread', 'm 1']]],
  ['/community/c1/events/e1', [C, [...C, 'events', 'e1']]],
  ['/community/c1/events/manage', [C]],
  ['/community/c1/dm', [C, [...C, 'dm']]],
  ['/community/%/about', [['communities', '%']]],
  ['/me', []],
])('before %s opens, its first reads are on their way', (path, keys) => {
  const client = new QueryClient({ defaultOptions: { queries: { retry: false } } });
  prefetchFor(client, path);
  expect(
    client
      .getQueryCache()
      .getAll()
      .map((query) => query.queryKey),
  ).toEqual(keys);
});

test('the combined read of a page starts at once unless the page was read a moment ago', () => {
  const prime = jest.spyOn(screenReads, 'prime').mockReturnValue(undefined);
  const arm = jest.spyOn(screenReads, 'arm').mockReturnValue(undefined);
  const client = new QueryClient({ defaultOptions: { queries: { retry: false } } });
  client.setQueryData(['me', 'communities'], { running: [{ id: 'c1' }] });
  client.setQueryData(C, {});
  prefetchFor(client, '/community/c1', true);
  expect(prime).toHaveBeenCalledWith('page', 'c1', 'creator', expect.anything());
  client.setQueryData(GROUPS, []);
  prefetchFor(client, '/community/c1', true);
  prefetchFor(client, '/community/c1/groups/g1', true);
  expect(arm.mock.calls.map(([screen, , view, target]) => [screen, view, target?.shell])).toEqual([
    ['page', 'creator', undefined],
    ['group', 'member', false],
  ]);
});
