/*
 * Checks what ListState shows for an empty stored answer while it is read again and once that
 * ends. A promise held open by the test stands for the network, so both moments can be looked at.
 */
import { notifyManager, QueryClient, QueryClientProvider, useQuery } from '@tanstack/react-query';
import { act, renderHook } from '@testing-library/react-native';

import { ListState } from './ListState';

// Query updates then arrive within the awaited `act`, without waiting for a timer.
notifyManager.setScheduler(queueMicrotask);

/** What stands in the place of a list while its answer is read again, and after that. */
async function statesOf(storedAt: number, end: 'answers' | 'fails') {
  // With retries a failure would show only after several delayed attempts.
  const client = new QueryClient({ defaultOptions: { queries: { retry: false } } });
  client.setQueryData(['waiting'], [], { updatedAt: storedAt });
  const { promise, resolve, reject } = Promise.withResolvers<string[]>();
  const { result } = await renderHook(
    () => {
      // A stale time of 0 makes the stored answer be read again on mount.
      const query = useQuery({ queryKey: ['waiting'], queryFn: () => promise, staleTime: 0 });
      // Called as a plain function inside the hook: it hands back the given strings, and any other
      // result counts as failed.
      const state = ListState({ query, empty: 'none', skeleton: 'waits' });
      return typeof state === 'string' ? state : 'failed';
    },
    { wrapper: ({ children }) => <QueryClientProvider client={client}>{children}</QueryClientProvider> },
  );
  const before = result.current;
  await act(async () => (end === 'answers' ? resolve([]) : reject(new Error('No network'))));
  return [before, result.current];
}

test('nobody is told "none" by last week’s answer, or after a failure', async () => {
  const lastWeek = Date.now() - 7 * 86_400_000;
  expect(await statesOf(lastWeek, 'answers')).toEqual(['waits', 'none']);
  expect(await statesOf(lastWeek, 'fails')).toEqual(['waits', 'failed']);
  // What was read since the app began stands while it is read again.
  expect(await statesOf(Date.now(), 'answers')).toEqual(['none', 'none']);
  // A failure outweighs even a fresh empty answer.
  expect(await statesOf(Date.now(), 'fails')).toEqual(['none', 'failed']);
});
