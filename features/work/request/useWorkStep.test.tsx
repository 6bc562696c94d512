/*
 * Runs `act` twice against faked calls where the POST gets no answer, so that the request read
 * afterwards has to decide whether the step was taken.
 */
import { QueryClient, QueryClientProvider } from '@tanstack/react-query';
import { act, renderHook, waitFor } from '@testing-library/react-native';

import { workRequestQuery } from '@/core/queries/work';
import { spyOnApi } from '@/scripts/lib/spyOnApi';

import { useWorkStep } from './useWorkStep';

test('a step whose answer was lost is looked up: taken is taken, and a failure stays one', async () => {
  const request = (...kinds: string[]) => ({ id: 'r', events: kinds.map((kind) => ({ id: kind, kind })) });
  // Both posts end with status 0 and no data, which leaves the hook to settle each step from the
  // events it reads back.
  const post = spyOnApi('POST').mockResolvedValue({ response: { status: 0 } });
  const get = spyOnApi('GET').mockResolvedValue({
    data: request('paid', 'started'),
    response: { status: 200 },
  });
  // The infinite `staleTime` makes the seeded request count as fresh by default, so the first step
  // is compared with a thread that holds only `paid`.
  const client = new QueryClient({ defaultOptions: { queries: { retry: false, staleTime: Infinity } } });
  const { queryKey } = workRequestQuery('c', 'r');
  client.setQueryData(queryKey, request('paid') as never);
  const { result } = await renderHook(() => useWorkStep('c', 'r'), {
    wrapper: ({ children }) => <QueryClientProvider client={client}>{children}</QueryClientProvider>,
  });
  const taken: boolean[] = [];
  const take = (name: 'start' | 'accept') => act(async () => void taken.push(await result.current.act(name)));
  await take('start');
  expect(client.getQueryData(queryKey)?.events).toHaveLength(2);
  // What the other side did meanwhile is not my step.
  get.mockResolvedValue({ data: request('paid', 'started', 'delivered'), response: { status: 200 } });
  // The lookup finds `delivered` as a new event, but `accept` leaves `accepted`, so the step stays
  // failed and `taken` ends as true, false.
  await take('accept');
  expect([taken, post.mock.calls.length, get.mock.calls.length > 1]).toEqual([[true, false], 2, true]);
  await waitFor(() => expect(result.current.error).toBeTruthy());
});
