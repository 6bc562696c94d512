import { QueryClient, QueryClientProvider } from '@tanstack/react-query';
import { renderHook } from '@testing-library/react-native';

import type { AffiliatePick } from '@/contract/picks';

import { memberPicksQuery } from '../queries/memberPicks';
import { useMemberPicks } from './useMemberPicks';

test('a deal that is over leaves the list, but for those who wait for its price', async () => {
  const client = new QueryClient({ defaultOptions: { queries: { enabled: false, gcTime: Infinity } } });
  const deal = (id: string, hours: number | null) =>
    ({ id, dealEndsAt: hours && new Date(Date.now() + hours * 3_600_000).toISOString() }) as AffiliatePick;
  client.setQueryData(memberPicksQuery('c').queryKey, {
    deals: [deal('last hour', 0.5), deal('over', -1), deal('awaited', -1), deal('tonight', null)],
    picks: [],
    comparisons: [],
    alertPickIds: ['awaited'],
  });
  const { result } = await renderHook(() => useMemberPicks('c'), {
    wrapper: ({ children }) => <QueryClientProvider client={client}>{children}</QueryClientProvider>,
  });
  expect(result.current.data?.deals.map(({ id }) => id)).toEqual(['last hour', 'awaited', 'tonight']);
});
