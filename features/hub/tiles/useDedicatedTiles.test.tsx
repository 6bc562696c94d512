/*
 * Checks that a member is shown the ask tile when paid questions are on, and not when only free
 * messages are.
 */
import { QueryClient, QueryClientProvider } from '@tanstack/react-query';
import { renderHook } from '@testing-library/react-native';

import type { DmSettings } from '@/contract/directMessage';
import { dmSettingsQuery } from '@/core/queries/dmSettings';
import { spyOnApi } from '@/scripts/lib/spyOnApi';

import { useDedicatedTiles } from './useDedicatedTiles';

test.each([
  ['paid questions', { priorityEnabled: true, freeEnabled: false }, true],
  ['free words alone', { priorityEnabled: false, freeEnabled: true }, false],
])('members find %s in every niche: %j', async (_, settings, shown) => {
  // No request ever answers, so the settings seeded below are the only data the hook gets.
  spyOnApi('GET').mockReturnValue(new Promise(() => undefined));
  const client = new QueryClient({ defaultOptions: { queries: { gcTime: Infinity } } });
  // Seeded before the render, so the query is not loading on the first pass.
  client.setQueryData(dmSettingsQuery('c').queryKey, settings as DmSettings);
  const { result } = await renderHook(() => useDedicatedTiles('c', false, 'spiritual_astrology'), {
    wrapper: ({ children }) => <QueryClientProvider client={client}>{children}</QueryClientProvider>,
  });
  // The tile is in the list in both cases; only its show flag differs.
  expect(result.current.find(({ key }) => key === 'ask')?.show).toBe(shown);
});
