/*
 * Checks where useWayIn leads someone whose cached copies of the group list and the feed may
 * disagree with what is true now. Each test fills a query cache by hand, while the API refuses
 * every read with a 403. The first table looks at the very first answer of the hook, the second at
 * how the answer changes while the chat is open.
 */
import { QueryClient, QueryClientProvider } from '@tanstack/react-query';
import { renderHook, waitFor } from '@testing-library/react-native';

import type { Group } from '@/contract/group';
import { ApiError } from '@/core/api/ApiError';
import { feedKey, groupsKey } from '@/core/queries/keys';

import { useWayIn } from './useWayIn';

jest.mock('@/core/api/api', () => ({
  api: {
    GET: async () => ({
      error: { code: 'group.not_member', message: 'Join the group to read it' },
      response: { ok: false, status: 403 },
    }),
  },
}));
// Nobody is staff here, since staff never count as being out of a group.
jest.mock('@/features/posts/writing/useChatMe', () => ({ useChatMe: () => ({ isStaff: false }) }));

test.each<[string, Group['membership'], 'read' | 'being read', string | null | undefined]>([
  ['whose time in a paid group has ended', null, 'read', '/(app)/community/c/groups/g/join'],
  ['who has just paid', null, 'being read', undefined],
  ['who is in again', 'active', 'read', null],
])('%s, with an old copy of the chat', async (_, membership, groups, way) => {
  // Data put in by hand counts as fresh, so it is not read again on mount unless a query sets its
  // own staleTime, as the hook does for the feed.
  const client = new QueryClient({ defaultOptions: { queries: { staleTime: Infinity, retry: false } } });
  client.setQueryData(groupsKey('c'), [{ id: 'g', membership } as Group]);
  client.setQueryData(feedKey('g'), { pages: [], pageParams: [] });
  const refused = new ApiError('group.not_member', 'Join the group to read it', 403);
  // With the feed already in error the hook's enabled check keeps it from being read again, so the
  // old refusal is what the first render sees.
  client
    .getQueryCache()
    .find({ queryKey: feedKey('g') })!
    .setState({ status: 'error', error: refused });
  // Nothing observes the list yet, so this only marks it stale; the read starts when the hook
  // mounts. While it runs the refusal is not believed, and the way is undefined.
  if (groups === 'being read') await client.invalidateQueries({ queryKey: groupsKey('c') });
  const seen: unknown[] = [];
  const { unmount } = await renderHook(() => seen.push(useWayIn('c', 'g', false)), {
    wrapper: ({ children }) => <QueryClientProvider client={client}>{children}</QueryClientProvider>,
  });
  // Only the first render counts: later ones may already reflect the refused read.
  expect(seen[0]).toBe(way);
  await unmount();
  client.clear();
});

// In both rows the feed is read again and refused. With the group still listed the way is its join
// page; with an empty list there is no group to lead to, so it is null.
test.each([
  ['is led to where it says so', [{ id: 'g', membership: null }], '/(app)/community/c/groups/g/join'],
  ['no longer has it, where only members know of it', [], null],
])('whoever is taken out while the chat is open %s', async (_, groups, way) => {
  const client = new QueryClient({ defaultOptions: { queries: { staleTime: Infinity, retry: false } } });
  client.setQueryData(groupsKey('c'), [{ id: 'g', membership: 'active' } as Group]);
  client.setQueryData(feedKey('g'), { pages: [{ messages: [], nextBefore: null }], pageParams: [undefined] });
  const { result, unmount } = await renderHook(() => useWayIn('c', 'g', false), {
    wrapper: ({ children }) => <QueryClientProvider client={client}>{children}</QueryClientProvider>,
  });
  expect(result.current).toBeNull();
  // Losing the active membership enables the feed query, whose staleTime of 0 makes it read at
  // once over the old copy.
  client.setQueryData(groupsKey('c'), groups as Group[]);
  // Must come before the check of the way: in the second row the answer is null from the start, so
  // that check alone would pass before anything was read.
  await waitFor(() => expect(client.getQueryState(feedKey('g'))?.status).toBe('error'));
  await waitFor(() => expect(result.current).toBe(way));
  await unmount();
  client.clear();
});
