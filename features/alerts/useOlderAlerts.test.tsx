import { QueryClient, QueryClientProvider, useQuery } from '@tanstack/react-query';
import { act, renderHook, waitFor } from '@testing-library/react-native';

import type { Notification } from '@/contract/notification';
import { notificationsKey } from '@/core/queries/keys';
import { notificationsQuery } from '@/core/queries/notifications';
import { applyUserEvent } from '@/core/realtime/applyUserEvent';
import { showAlertsRead } from '@/core/realtime/readAlerts';
import { spyOnApi } from '@/scripts/lib/spyOnApi';

import { useOlderAlerts } from './useOlderAlerts';

const alertAt = (at: number): Notification => ({
  id: `rating ${at}`,
  type: 'event.rated',
  title: 'Asha gave 4 of 5 stars',
  body: '',
  readAt: null,
  createdAt: new Date(Date.UTC(2026, 11, 31) + at * 1000).toISOString(),
});

test('whoever hears of hundreds of ratings reads the first ones, too', async () => {
  const told = Array.from({ length: 250 }, (_, at) => alertAt(249 - at));
  spyOnApi('GET').mockImplementation(
    async (_: string, { params }: { params: { query: { limit: number } } }) => ({
      data: { notifications: told.slice(0, params.query.limit), unreadCount: told.length },
      response: { ok: true, status: 200 },
    }),
  );
  const client = new QueryClient({ defaultOptions: { queries: { staleTime: Infinity } } });
  const { result, unmount } = await renderHook(
    () => {
      const newest = useQuery(notificationsQuery()).data?.notifications ?? [];
      const { older, ...rest } = useOlderAlerts(newest);
      return { all: [...newest, ...older], ...rest };
    },
    {
      wrapper: ({ children }) => <QueryClientProvider client={client}>{children}</QueryClientProvider>,
    },
  );
  await waitFor(() => expect(result.current.all).toHaveLength(100));
  await act(async () => result.current.readMore());
  await waitFor(() => expect(result.current.all).toHaveLength(200));
  await act(async () => applyUserEvent(client, { type: 'notification.created', notification: alertAt(250) }));
  await act(async () => result.current.readMore());
  await waitFor(() => expect(result.current.all).toHaveLength(251));
  expect(result.current.hasMore).toBe(false);
  expect(new Set(result.current.all.map(({ id }) => id)).size).toBe(251);

  await act(async () => showAlertsRead(client, ['rating 0']));
  await waitFor(() =>
    expect(result.current.all.at(-1)).toMatchObject({ id: 'rating 0', readAt: expect.any(String) }),
  );
  expect(client.getQueryData(notificationsKey)?.unreadCount).toBe(250);
  await unmount();
  client.clear();
});
