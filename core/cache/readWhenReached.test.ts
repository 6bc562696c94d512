/*
 * Checks that a read which got no answer comes back by itself, and that the query library learns
 * of the network from the phone. Both tests set a shared store by hand and look at what follows in
 * the library.
 */
import { onlineManager, QueryClient, QueryObserver } from '@tanstack/react-query';

import { ApiError } from '@/core/api/ApiError';
import { useConnection } from '@/core/realtime/connection';
import { useConnectivity } from '@/device/connectivity';

import './queryClient';
import { readWhenReached } from './readWhenReached';

test('reads hear of the network from the phone, also when it had none at the start', () => {
  useConnectivity.setState({ offline: true });
  expect(onlineManager.isOnline()).toBe(false);
  useConnectivity.setState({ offline: false });
  expect(onlineManager.isOnline()).toBe(true);
});

test('what got no answer is read again once the platform can be reached', async () => {
  const client = new QueryClient({ defaultOptions: { queries: { retry: false } } });
  readWhenReached(client);
  let error: Error | null = new ApiError('network', '', 0);
  const queryFn = jest.fn(() => (error ? Promise.reject(error) : Promise.resolve('a ticket')));
  const screen = new QueryObserver(client, { queryKey: ['ticket'], queryFn });
  // Subscribing starts the first read and makes the query active, which the refetch asks for.
  const leave = screen.subscribe(() => undefined);
  // The rejection settles here, far inside the first wait of ten seconds, so the second read can
  // only come from the connection.
  await new Promise((done) => setTimeout(done));
  expect(screen.getCurrentResult().isError).toBe(true);
  error = null;
  useConnection.setState({ connected: true });
  await new Promise((done) => setTimeout(done));
  expect(screen.getCurrentResult().data).toBe('a ticket');
  expect(queryFn).toHaveBeenCalledTimes(2);
  leave();
  client.clear();
});
