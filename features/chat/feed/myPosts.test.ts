import { QueryClient } from '@tanstack/react-query';

import { fetchFeedPage } from '@/core/queries/groupFeed';

import { myPosts } from './myPosts';

jest.mock('@/core/queries/groupFeed', () => ({ fetchFeedPage: jest.fn() }));

const post = (id: string, hour: number, isMe = false) => ({
  id,
  author: { isMe },
  publishedAt: new Date(Date.UTC(2026, 4, 5, hour)).toISOString(),
});
const pages = [
  { messages: [post('g', 12), post('f', 11)], nextBefore: 'f' },
  { messages: [post('e', 10, true), post('d', 9)], nextBefore: 'd' },
  { messages: [post('c', 8), post('b', 7)], nextBefore: 'b' },
  { messages: [post('a', 6, true)], nextBefore: null },
];

test.each([
  ['on the newest page', undefined, [], 1],
  ['as far back as one may have been sent', Date.UTC(2026, 4, 5, 9, 30), ['e'], 2],
])('my posts of a busy chat are read %s', async (_, since, found, asked) => {
  const read = jest.mocked(fetchFeedPage).mockReset();
  for (const page of pages) read.mockResolvedValueOnce(page as never);
  const said = await myPosts(new QueryClient(), 'community', 'group').read(since);
  expect(said.map(({ id }) => id)).toEqual(found);
  expect(read).toHaveBeenCalledTimes(asked);
});
