import { QueryClient, QueryClientProvider } from '@tanstack/react-query';
import { act, renderHook } from '@testing-library/react-native';

import { spyOnApi } from '@/scripts/lib/spyOnApi';

import { useQuickReact } from './useQuickReact';

test('a refused reaction is taken back, and nothing more is sent', async () => {
  const post = spyOnApi('POST').mockResolvedValue({ response: { status: 200 } });
  const client = new QueryClient();
  const path = { communityId: 'c', groupId: 'g', messageId: 'm' };
  const given = { reactions: [{ emoji: '🙏', count: 1 }], mine: ['🙏'] };
  const { result } = await renderHook(() => useQuickReact(path, given), {
    wrapper: ({ children }) => <QueryClientProvider client={client}>{children}</QueryClientProvider>,
  });
  let done = Promise.resolve();
  await act(async () => {
    done = result.current.onReact('❤️');
  });
  await act(() => done);
  expect(post).toHaveBeenCalledTimes(1);
  expect(result.current).toMatchObject(given);
});
