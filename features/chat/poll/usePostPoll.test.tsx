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
  const client = new QueryClient({ defaultOptions: { queries: { gcTime: Infinity } } });
  const { result } = await renderHook(() => usePostPoll('c', 'crew'), {
    wrapper: ({ children }) => <QueryClientProvider client={client}>{children}</QueryClientProvider>,
  });
  await result.current({ ...EMPTY_POLL, question: 'Sunday?', options: ['Yes', 'No'] });
  expect(unsentPolls.has('crew')).toBe(isKept);
});
