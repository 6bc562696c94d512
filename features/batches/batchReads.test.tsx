import { QueryClient, QueryClientProvider } from '@tanstack/react-query';
import { act, renderHook, waitFor } from '@testing-library/react-native';
import type { ReactNode } from 'react';

import { ApiError } from '@/core/api/ApiError';
import { fetchTasks } from '@/core/queries/tasks';

import { useBatchTasks } from './batchReads';

jest.mock('@/core/queries/tasks', () => ({
  ...jest.requireActual('@/core/queries/tasks'),
  fetchTasks: jest.fn(),
}));

test('homework stays on the page when the network fails; what is not for somebody is left out', async () => {
  const client = new QueryClient({ defaultOptions: { queries: { retry: false, gcTime: Infinity } } });
  const wrapper = ({ children }: { children: ReactNode }) => (
    <QueryClientProvider client={client}>{children}</QueryClientProvider>
  );
  const ofChat = jest.fn().mockRejectedValue(new ApiError('membership.required', 'Not for you', 403));
  const ofClass = jest.fn().mockResolvedValue([{ id: 'sums' }]);
  jest.mocked(fetchTasks).mockImplementation((_, { groupId }) => (groupId ? ofChat() : ofClass()));
  const { result } = await renderHook(() => useBatchTasks('chalk', 'class 9', true, 'chat'), { wrapper });
  await waitFor(() => expect(result.current.data).toEqual([{ id: 'sums' }]));

  ofClass.mockRejectedValue(new ApiError('network', 'No answer', 0));
  await act(() => result.current.refetch());
  expect(result.current.data).toEqual([{ id: 'sums' }]);
});
