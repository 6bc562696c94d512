/*
 * Runs the hook with a real query client over a mocked API, and counts the alerts that open while
 * the member's session goes from requested to active.
 */
import { notifyManager, QueryClient, QueryClientProvider } from '@tanstack/react-query';
import { act, renderHook, waitFor } from '@testing-library/react-native';

import { liveSessionsQuery } from '@/core/queries/consults';
import { useAlerts } from '@/device/alert';
import { spyOnApi } from '@/scripts/lib/spyOnApi';

import { useChatBegins } from './useChatBegins';

jest.mock('expo-router', () => ({ useRouter: () => ({}) }));
// Query updates are passed on in microtasks instead of timers, so awaiting `act` is enough to see
// them.
notifyManager.setScheduler(queueMicrotask);

test('whoever answers questions meanwhile is told once that their own chat has begun', async () => {
  // The mock reads this at each call, so a later change shows in the next fetch.
  let status = 'requested';
  const creator = { name: 'Meera Joshi' };
  spyOnApi('GET').mockImplementation(async (path: string) => ({
    data: path.endsWith('/settings')
      ? { myLiveSessionId: 'mine' }
      : {
          sessions: [
            { id: 'other', status: 'active', creator },
            { id: 'mine', status, creator },
          ],
        },
    response: { ok: true, status: 200 },
  }));
  const client = new QueryClient({ defaultOptions: { queries: { gcTime: Infinity } } });
  await renderHook(() => useChatBegins('riverside', true), {
    wrapper: ({ children }) => <QueryClientProvider client={client}>{children}</QueryClientProvider>,
  });
  const { queryKey } = liveSessionsQuery('riverside');
  await waitFor(() => expect(client.getQueryData(queryKey)).toHaveLength(2));
  // The session "other" is active from the start and must not raise an alert.
  expect(useAlerts.getState().open).toEqual([]);
  status = 'active';
  // Both refetches bring "active"; the second must not open another alert.
  for (let news = 0; news < 2; news++) await act(() => client.invalidateQueries({ queryKey }));
  expect(useAlerts.getState().open.map(({ title }) => title)).toEqual(['Your chat with Meera has begun.']);
});
