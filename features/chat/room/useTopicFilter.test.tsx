/*
 * Checks that choosing a topic fetches that topic's own list and joins it to the posts the chat
 * already holds. The API is replaced by a spy with one fixed page, so the number of reads can be
 * counted.
 */
import { QueryClient, QueryClientProvider } from '@tanstack/react-query';
import { act, renderHook, waitFor } from '@testing-library/react-native';

import type { GroupMessage } from '@/contract/groupMessage';
import { spyOnApi } from '@/scripts/lib/spyOnApi';

import { useTopicFilter } from './useTopicFilter';

/**
 * The month must be a single digit, since a 0 is put before it; the dates are compared as strings.
 */
const post = (id: string, month: number, topicId: string | null = null) =>
  ({ id, topicId, createdAt: `2026-0${month}-01`, publishedAt: null }) as GroupMessage;

test('a topic that was last spoken of months ago is read at once, not through all that was said since', async () => {
  const read = spyOnApi('GET').mockResolvedValue({
    data: {
      messages: [post('removed', 9, 'knees'), post('ice', 2, 'knees'), post('knees', 1)],
      nextBefore: null,
    },
    response: { ok: true, status: 200 },
  });
  const client = new QueryClient();
  // "tea" is the oldest post the chat holds, so only fetched posts from before August are added:
  // "removed", from September, is left out.
  const posts = [post('tea', 8), post('rest', 9, 'knees')];
  const topics = [{ topicId: 'knees', title: 'Knees', count: 9 }];
  const { result } = await renderHook(
    () => useTopicFilter({ communityId: 'c', groupId: 'g', posts, topics }),
    { wrapper: ({ children }) => <QueryClientProvider client={client}>{children}</QueryClientProvider> },
  );
  expect(result.current.shown).toBe(posts);
  expect(read).not.toHaveBeenCalled();
  await act(async () => result.current.setFilter('knees'));
  await waitFor(() => expect(result.current.shown.map(({ id }) => id)).toEqual(['knees', 'ice', 'rest']));
  // Three posts are fewer than the nine the topic counts, but nextBefore is null, so no further
  // page is asked for.
  expect(read).toHaveBeenCalledTimes(1);
});
