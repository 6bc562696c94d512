import { QueryClient, QueryClientProvider } from '@tanstack/react-query';
import { act, renderHook, waitFor } from '@testing-library/react-native';

import type { ReportOrder, ReportType } from '@/contract/consults';
import { reportOrdersDueQuery, reportTypesQuery } from '@/core/queries/consults';
import { spyOnApi } from '@/scripts/lib/spyOnApi';

import { useHubConsultRow } from './useHubConsultRow';

test('only an answer says that there is nothing to write', async () => {
  spyOnApi('GET').mockRejectedValue(new Error('No network'));
  const client = new QueryClient({ defaultOptions: { queries: { retry: false } } });
  client.setQueryData(reportTypesQuery('c').queryKey, [{ archivedAt: null } as ReportType]);
  const { queryKey } = reportOrdersDueQuery('c');
  const { result } = await renderHook(() => useHubConsultRow('c', true, 'arts_crafts'), {
    wrapper: ({ children }) => <QueryClientProvider client={client}>{children}</QueryClientProvider>,
  });
  await waitFor(() => expect(client.getQueryState(queryKey)?.status).toBe('error'));
  expect(result.current.line).toBe('');
  await act(async () => client.setQueryData(queryKey, []));
  await waitFor(() => expect(result.current.line).toBe('Nothing to write'));
  await act(async () => client.setQueryData(queryKey, [{} as ReportOrder]));
  await waitFor(() => expect(result.current.line).toBe('1 to write'));
  await act(() => client.refetchQueries({ queryKey }));
  expect(result.current.line).toBe('1 to write');
});
