import { QueryClient, QueryClientProvider } from '@tanstack/react-query';
import { renderHook } from '@testing-library/react-native';

import { spyOnApi } from '@/scripts/lib/spyOnApi';

import type { HubData } from '../HubData';
import { useHubRows } from './useHubRows';

const mockPush = jest.fn();
jest.mock('expo-router', () => ({ useRouter: () => ({ push: mockPush }) }));

test.each([
  ['calls', true],
  ['sessions', false],
])('from their page, learners of a language come to its %s', async (page, canBook) => {
  spyOnApi('GET').mockReturnValue(new Promise(() => undefined));
  const client = new QueryClient({ defaultOptions: { queries: { gcTime: Infinity } } });
  const none = { calls: [], callTypes: [], products: [], upcoming: [], myTickets: [], past: [] };
  const data = { ...none, canBook, running: [], challenges: [], live: [], failures: {} };
  const { result } = await renderHook(() => useHubRows('c', 'languages', data as unknown as HubData), {
    wrapper: ({ children }) => <QueryClientProvider client={client}>{children}</QueryClientProvider>,
  });
  result.current.find(({ key }) => key === 'one')!.onPress();
  expect(mockPush.mock.lastCall?.[0]).toBe(`/community/c/${page}`);
});
