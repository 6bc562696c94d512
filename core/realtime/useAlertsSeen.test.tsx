import { focusManager, QueryClient, QueryClientProvider } from '@tanstack/react-query';
import { act, renderHook } from '@testing-library/react-native';

import { unreadKey } from '@/core/queries/keys';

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
  await unmount();
  client.clear();
});
