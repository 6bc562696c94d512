import { QueryClient } from '@tanstack/react-query';

import { spyOnApi } from '@/scripts/lib/spyOnApi';

import { waitingQuery } from './queue';

test('the newest question is in the queue behind hundreds of chats that ended with thanks', async () => {
  const all = Array.from({ length: 230 }, (_, at) => ({ id: `thread ${at}` }));
  spyOnApi('GET').mockImplementation(
    async (_: string, { params }: { params: { query: { limit: number; cursor?: string } } }) => {
      const { limit, cursor = '0' } = params.query;
      const end = Number(cursor) + limit;
      const nextCursor = end < all.length ? String(end) : null;
      return {
        data: { threads: all.slice(Number(cursor), end), nextCursor },
        response: { ok: true, status: 200 },
      };
    },
  );
  const waiting = await new QueryClient().fetchQuery(waitingQuery('c'));
  expect(waiting.map(({ id }) => id)).toEqual(all.map(({ id }) => id));
});
