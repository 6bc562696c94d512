import { QueryClient, QueryClientProvider } from '@tanstack/react-query';
import { act, renderHook } from '@testing-library/react-native';

import { useReached } from './useReached';

test('a chat that was read again no longer says that nothing got through, once people have read it', async () => {
  jest.useFakeTimers();
  const client = new QueryClient({ defaultOptions: { queries: { gcTime: Infinity } } });
  const read = (list: string) => client.fetchQuery({ queryKey: [list], queryFn: () => [], staleTime: 0 });
  const { result, rerender } = await renderHook(
    ({ isTold }: { isTold: boolean }) => useReached(['chat'], isTold),
    {
      initialProps: { isTold: true },
      wrapper: ({ children }) => <QueryClientProvider client={client}>{children}</QueryClientProvider>,
    },
  );
  const after = async (ms: number) => {
    await act(() => jest.advanceTimersByTimeAsync(ms));
    return result.current;
  };
  await act(() => read('another'));
  expect(await after(5000)).toBe(false);
  await act(() => read('chat'));
  expect(await after(0)).toBe(true);
  await rerender({ isTold: false });
  // The next message failed, too.
  await rerender({ isTold: true });
  await act(() => read('chat'));
  expect([await after(3000), await after(1500)]).toEqual([false, true]);
  jest.useRealTimers();
});
