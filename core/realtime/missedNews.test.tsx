import { QueryClient, QueryClientProvider, useQuery } from '@tanstack/react-query';
import { act, renderHook } from '@testing-library/react-native';

import { RealtimeLifecycle } from './RealtimeLifecycle';
import { setConnected } from './connection';

test.each([
  ['orders', ['communities', 'c', 'orders', 'o'], 2],
  ['a place in a class', ['communities', 'c', 'batches', 'b'], 2],
  ['the day on home', ['whats-on', 'plan'], 2],
  ['what nobody is told of', ['me', 'profile'], 1],
])('an open page hears what a short cut of the connection kept from it: %s', async (_, queryKey, reads) => {
  const client = new QueryClient();
  const read = jest.fn(async () => 'as it stands');
  const { unmount } = await renderHook(
    () => {
      RealtimeLifecycle();
      useQuery({ queryKey, queryFn: read });
    },
    { wrapper: ({ children }) => <QueryClientProvider client={client}>{children}</QueryClientProvider> },
  );
  for (const isUp of [true, false, true]) await act(async () => setConnected(isUp));
  expect(read).toHaveBeenCalledTimes(reads);
  await unmount();
  client.clear();
});
