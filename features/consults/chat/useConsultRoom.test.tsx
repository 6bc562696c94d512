import { QueryClient, QueryClientProvider } from '@tanstack/react-query';
import { act, renderHook, waitFor } from '@testing-library/react-native';
import { IsFocusedContext } from 'expo-router/build/react-navigation/core/useIsFocused';
import { useState } from 'react';

import { consultKeys } from '@/core/queries/consults';
import { spyOnApi } from '@/scripts/lib/spyOnApi';

import { useConsultRoom } from './useConsultRoom';

test('beneath another page a chat is not read, whatever comes in: each read counts as being there', async () => {
  const read = spyOnApi('GET').mockImplementation(async () => ({
    data: { session: { status: 'active' }, messages: [] },
    response: { ok: true, status: 200 },
  }));
  const client = new QueryClient({ defaultOptions: { queries: { gcTime: Infinity } } });
  let cover = (_isInFront: boolean) => {};
  await renderHook(() => useConsultRoom('c', 's'), {
    wrapper: function Page({ children }) {
      const [isInFront, setInFront] = useState(true);
      cover = setInFront;
      return (
        <QueryClientProvider client={client}>
          <IsFocusedContext value={isInFront}>{children}</IsFocusedContext>
        </QueryClientProvider>
      );
    },
  });
  await waitFor(() => expect(read).toHaveBeenCalledTimes(1));
  await act(async () => cover(false));
  await act(() => client.invalidateQueries({ queryKey: consultKeys.sessions('c') }));
  expect(read).toHaveBeenCalledTimes(1);
  await act(async () => cover(true));
  await waitFor(() => expect(read).toHaveBeenCalledTimes(2));
});
