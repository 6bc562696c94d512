import { QueryClient, QueryClientProvider } from '@tanstack/react-query';
import { act, renderHook, waitFor } from '@testing-library/react-native';

import type { BatchDetail, BatchSession, NewClass } from '@/contract/batches';
import * as alerts from '@/device/alert';
import { spyOnApi } from '@/scripts/lib/spyOnApi';

import { useAddWeeks } from './useAddWeeks';

test('a class that could not be planned is the first of the next press', async () => {
  const told = jest.spyOn(alerts, 'showAlert').mockImplementation(() => undefined);
  const planned = ['2027-01-05T12:30:00.000Z'];
  const response = { ok: true, status: 200 };
  spyOnApi('GET').mockImplementation(async () => ({
    data: { sessions: planned.map((startsAt) => ({ startsAt, cancelledAt: null }) as BatchSession) },
    response,
  }));
  let calls = 0;
  spyOnApi('POST').mockImplementation(async (_path: string, { body }: { body: NewClass }) => {
    calls += 1;
    if (calls === 2) throw new Error('No network');
    planned.push(body.startsAt);
    return { data: { sessions: [] }, response };
  });
  const ids = { communityId: 'c', batchId: 'b' };
  const client = new QueryClient();
  const { result } = await renderHook(
    () => useAddWeeks(ids, { schedule: null } as unknown as BatchDetail, { shown: [], lastDay: null }),
    { wrapper: ({ children }) => <QueryClientProvider client={client}>{children}</QueryClientProvider> },
  );
  await act(async () => result.current.mutate());
  await waitFor(() => expect(told).toHaveBeenCalledTimes(1));
  await act(async () => result.current.mutate());
  await waitFor(() => expect(planned).toHaveLength(6));
  expect(planned.map((startsAt) => startsAt.slice(5, 10))).toEqual([
    '01-05',
    '01-12',
    '01-19',
    '01-26',
    '02-02',
    '02-09',
  ]);
});
