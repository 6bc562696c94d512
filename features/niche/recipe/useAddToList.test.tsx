/*
 * Runs the hook's mutation against a stubbed POST and checks that the answered items land in the
 * query cache.
 */
import { QueryClient, QueryClientProvider } from '@tanstack/react-query';
import { act, renderHook } from '@testing-library/react-native';

import { shoppingListQuery } from '@/core/queries/nichePosts';
import { spyOnApi } from '@/scripts/lib/spyOnApi';

import { useAddToList } from './useAddToList';

test('what was put on the shopping list is there without a network, though no page had the list open', async () => {
  const items = [{ id: 'dal', name: 'Dal' }];
  spyOnApi('POST').mockResolvedValue({ data: { items }, response: {} });
  // A fresh client has an empty cache, so the items found later can only come from the mutation.
  const client = new QueryClient();
  const { result } = await renderHook(() => useAddToList('c', 'm'), {
    wrapper: ({ children }) => <QueryClientProvider client={client}>{children}</QueryClientProvider>,
  });
  // The cache is written inside the mutation, so it must have settled before the check.
  await act(() => result.current.mutateAsync([{ name: 'Dal' }]));
  expect(client.getQueryData(shoppingListQuery('c').queryKey)).toEqual(items);
});
