import { focusManager, QueryClient, QueryClientProvider } from '@tanstack/react-query';
import { act, renderHook } from '@testing-library/react-native';

import { notificationsKey, unreadKey } from '@/core/queries/keys';

import { settleAlerts } from './readAlerts';
import { useAlertsSeen } from './useAlertsSeen';

jest.mock('./readAlerts', () => ({ settleAlerts: jest.fn() }));

test('what the bell tells of an open chat is seen once somebody is there', async () => {
  const client = new QueryClient();
  client.setQueryData(unreadKey, 0);
  const { unmount } = await renderHook(() => useAlertsSeen(() => true), {
    wrapper: ({ children }) => <QueryClientProvider client={client}>{children}</QueryClientProvider>,
  });
  await act(() => focusManager.setFocused(false));
  await act(() => client.setQueryData(unreadKey, 1));
  expect(settleAlerts).not.toHaveBeenCalled();
  await act(() => focusManager.setFocused(true));
  expect(settleAlerts).toHaveBeenCalledTimes(1);
  // While the first is reported as read, another one takes its place: the number stays.
  for (const id of ['first', 'second'])
    await act(async () => {
      client.setQueryData(notificationsKey, {
        notifications: [{ id, type: 'post.new', title: '', body: '', readAt: null, createdAt: '' }],
        unreadCount: 1,
      });
      await new Promise((resolve) => setTimeout(resolve));
    });
  expect(settleAlerts).toHaveBeenCalledTimes(2);
  await unmount();
  client.clear();
});
