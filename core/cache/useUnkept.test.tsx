import { QueryClient, QueryClientProvider } from '@tanstack/react-query';
import { act, renderHook } from '@testing-library/react-native';

import { shouldPersistQuery } from './shouldPersistQuery';
import { useUnkept } from './useUnkept';

test('a number that is shared late comes to whoever waits for it, and is never stored', async () => {
  jest.useFakeTimers();
  const client = new QueryClient();
  let shared: string | null = null;
  const { result, unmount } = await renderHook(() => useUnkept('call 1', async () => shared), {
    wrapper: ({ children }) => <QueryClientProvider client={client}>{children}</QueryClientProvider>,
  });
  await act(() => jest.advanceTimersByTimeAsync(1000));
  expect(result.current.data).toBeNull();

  shared = '+919810000005';
  await act(() => jest.advanceTimersByTimeAsync(10_000));
  expect(result.current.data).toBe(shared);
  expect(client.getQueryCache().getAll().filter(shouldPersistQuery)).toEqual([]);
  await unmount();
  await act(() => jest.advanceTimersByTimeAsync(1000));
  expect(client.getQueryCache().getAll()).toEqual([]);
});
