import { notifyManager, QueryClient, QueryClientProvider } from '@tanstack/react-query';
import { act, renderHook } from '@testing-library/react-native';

import type { WorkStyle } from '@/contract/work';
import { useToasts } from '@/kit/dialogs/showToast';
import { EMPTY_ADDRESS } from '@/kit/forms/address';
import { spyOnApi } from '@/scripts/lib/spyOnApi';

import { useSendOrder } from './useSendOrder';

notifyManager.setScheduler(queueMicrotask);

const mockPush = jest.fn();
jest.mock('expo-router', () => ({
  useRouter: () => ({ push: mockPush }),
  useNavigation: () => ({ isFocused: () => false }),
}));

test.each([
  ['fixed', 'Not paid yet'],
  ['from', 'Request sent'],
] as const)('who has left the page of an order with a %s price reads "%s"', async (priceMode, text) => {
  const client = new QueryClient({
    defaultOptions: { queries: { retry: false, gcTime: Infinity }, mutations: { gcTime: 0 } },
  });
  const style = { id: 'portrait', name: 'Portrait', priceMode, pricePaise: 99_900, options: [] };
  spyOnApi('GET').mockResolvedValue({ data: { ...style, requests: [] }, response: { status: 200 } });
  const made = { request: { id: 'r1' }, payment: priceMode === 'fixed' ? { checkout: {} } : undefined };
  spyOnApi('POST').mockResolvedValue({ data: made, response: { status: 201 } });
  const { result } = await renderHook(
    () => useSendOrder('chalk', style as unknown as WorkStyle, () => undefined),
    { wrapper: ({ children }) => <QueryClientProvider client={client}>{children}</QueryClientProvider> },
  );
  const empty = { title: '', neededBy: '', picks: {}, budgetMin: '', budgetMax: '', address: EMPTY_ADDRESS };
  await act(() => result.current.mutateAsync({ fields: { ...empty, brief: 'Of Moti' }, fileIds: [] }));
  const { shown } = useToasts.getState();
  expect(shown?.text).toBe(text);
  shown?.action?.run();
  expect(mockPush.mock.calls).toEqual(priceMode === 'fixed' ? [['/community/chalk/work/r1']] : []);
  mockPush.mockClear();
});
