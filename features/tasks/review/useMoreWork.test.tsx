/*
 * Runs the hook against a fake API that holds 250 works, and checks that the list grows by a
 * hundred per request up to its end, then falls back to a hundred for another list.
 */
import { QueryClient, QueryClientProvider } from '@tanstack/react-query';
import { act, renderHook, waitFor } from '@testing-library/react-native';

import { taskSubmissionsQuery } from '@/core/queries/tasks';
import { spyOnApi } from '@/scripts/lib/spyOnApi';

import { useMoreWork } from './useMoreWork';

test('the work of a large class is read to its end, and the next list begins anew', async () => {
  const all = Array.from({ length: 250 }, (_, at) => ({ id: `work ${at}` }));
  // The fake keeps to `limit`: 100, then 200, then all 250 when 300 are asked for.
  spyOnApi('GET').mockImplementation(
    async (_: string, { params }: { params: { query: { limit: number } } }) => ({
      data: { submissions: all.slice(0, params.query.limit) },
      response: { ok: true, status: 200 },
    }),
  );
  const client = new QueryClient();
  const { result, rerender } = await renderHook(
    ({ list }: { list: number }) =>
      useMoreWork(list, (most) => taskSubmissionsQuery('c', `task ${list}`, most)),
    {
      initialProps: { list: 0 },
      wrapper: ({ children }) => <QueryClientProvider client={client}>{children}</QueryClientProvider>,
    },
  );
  const shows = (count: number) => waitFor(() => expect(result.current.data).toHaveLength(count));
  await shows(100);
  // `readMore` is taken from the latest result, since it adds to the `most` of its own render.
  await act(async () => result.current.left.readMore());
  await shows(200);
  await act(async () => result.current.left.readMore());
  await shows(250);
  // The 300 asked for belong to list 0, so list 1 starts at 100.
  await rerender({ list: 1 });
  await shows(100);
});
