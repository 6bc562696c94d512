import { QueryClient, QueryClientProvider } from '@tanstack/react-query';
import { renderHook } from '@testing-library/react-native';

import type { Account } from '@/contract/account';
import { ApiError } from '@/core/api/ApiError';
import { useAuth } from '@/core/session/useAuth';
import { spyOnApi } from '@/scripts/lib/spyOnApi';

import { EMPTY_POLL } from './pollMessage';
import { unsentPolls, usePostPoll } from './usePostPoll';

jest.mock('expo-router', () => ({ useRouter: () => ({ push: jest.fn() }) }));

const signIn = (id: string) =>
  useAuth.setState({ session: { accessToken: '', refreshToken: '', account: { id } as Account } });

async function open() {
  const client = new QueryClient({ defaultOptions: { queries: { gcTime: Infinity } } });
  const { result } = await renderHook(() => usePostPoll('c', 'crew'), {
    wrapper: ({ children }) => <QueryClientProvider client={client}>{children}</QueryClientProvider>,
  });
  return result;
}
const sunday = { ...EMPTY_POLL, question: 'Sunday?', options: ['Yes', 'No'] };

test.each([
  ['opens again', 'asha', true],
  ['is not left to the next person on this phone', 'ravi', false],
])('a poll that could not be posted %s', async (_, next, isKept) => {
  unsentPolls.clear();
  signIn('asha');
  spyOnApi('POST').mockImplementation(async () => {
    signIn(next);
    throw new ApiError('validation.failed', 'No', 400);
  });
  const result = await open();
  await result.current(sunday);
  expect(unsentPolls.has('crew')).toBe(isKept);
});

test('a poll with an end keeps its key after a lost answer, unless its hours are changed', async () => {
  signIn('asha');
  const post = spyOnApi('POST')
    .mockReset()
    .mockRejectedValue(new ApiError('network', 'No', 0));
  spyOnApi('GET').mockRejectedValue(new ApiError('network', 'No', 0));
  const result = await open();
  for (const closesAfterHours of [24, 24, 48]) {
    await result.current({ ...sunday, closesAfterHours });
    await new Promise((resolve) => setTimeout(resolve, 2));
  }
  const sent = post.mock.calls as unknown as [string, { body: { clientKey: string } }][];
  const keys = sent.map(([, { body }]) => body.clientKey);
  expect(keys.map((key) => keys.indexOf(key))).toEqual([0, 0, 2]);
});
