import { notifyManager, QueryClient, QueryClientProvider } from '@tanstack/react-query';
import { act, renderHook } from '@testing-library/react-native';

import type { Keyed } from '@/contract/keyed';
import type { WorkStyle } from '@/contract/work';
import { ApiError } from '@/core/api/ApiError';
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

/** The platform takes the first order, whose answer is lost. */
function losesFirst() {
  const client = new QueryClient({
    defaultOptions: { queries: { retry: false, gcTime: Infinity }, mutations: { gcTime: 0 } },
  });
  const choices = ['38', '40'].map((id) => ({ id, label: id, hint: null, addPaise: 0 }));
  const options = [{ id: 'size', name: 'Size', choices }];
  const style = { id: 'blouse', name: 'Blouse', priceMode: 'fixed', pricePaise: 99_900, options };
  const requests: object[] = [];
  spyOnApi('GET').mockImplementation(async () => ({
    data: { ...style, requests: [...requests] },
    response: { status: 200 },
  }));
  const post = spyOnApi('POST').mockReset();
  post.mockImplementationOnce(async () => {
    requests.push({ id: 'r1', communityId: 'chalk', status: 'quoted', brief: 'Silk', styleName: 'Blouse' });
    throw new ApiError('network', 'No answer', 0);
  });
  post.mockResolvedValue({ data: { request: { id: 'r2' } }, response: { status: 201 } } as never);
  const fields = {
    title: '',
    brief: 'Silk',
    neededBy: '',
    budgetMin: '',
    budgetMax: '',
    address: EMPTY_ADDRESS,
  };
  async function openForm() {
    const { result } = await renderHook(
      () => useSendOrder('chalk', style as unknown as WorkStyle, () => undefined),
      { wrapper: ({ children }) => <QueryClientProvider client={client}>{children}</QueryClientProvider> },
    );
    return (size: string) =>
      act(async () =>
        result.current
          .mutateAsync({ fields: { ...fields, picks: { size } }, fileIds: [] })
          .catch(({ message }: Error) => message),
      );
  }
  return { openForm, post };
}

test('who gets no answer, and orders another size then, does not end up with the first one', async () => {
  const { openForm, post } = losesFirst();
  const order = await openForm();
  expect(await order('38')).toBe('No answer');
  expect(await order('40')).toMatchObject({ requestId: 'r2' });
  const paths = post.mock.calls.map(([path]) => String(path).split('/').at(-1));
  expect(paths).toEqual(['order', 'cancel', 'order']);
});

test('who finds that their order had arrived, and orders the same once more, has two', async () => {
  const { openForm, post } = losesFirst();
  const order = await openForm();
  expect(await order('38')).toBe('No answer');
  expect(await order('38')).toMatchObject({ requestId: 'r1', isEarlier: true });
  const another = await openForm();
  await another('38');
  const calls = post.mock.calls as unknown as [string, { body: Keyed }][];
  const keys = calls.map(([, { body }]) => body.clientKey);
  expect(new Set(keys).size).toBe(2);
});
