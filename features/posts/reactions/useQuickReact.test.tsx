/*
 * Runs the hook against a faked POST and follows what is shown and how many requests go out. The
 * hook keeps its changes in a store shared by the whole module, so each test uses message ids of
 * its own to start clean. Each render gets a new query client, but that doesn't reset the store.
 */
import { QueryClient, QueryClientProvider } from '@tanstack/react-query';
import { act, renderHook } from '@testing-library/react-native';

import { spyOnApi } from '@/scripts/lib/spyOnApi';

import { useQuickReact } from './useQuickReact';

test('a refused reaction is taken back, and nothing more is sent', async () => {
  // A 200 without data stands for the refusal here.
  const post = spyOnApi('POST').mockResolvedValue({ response: { status: 200 } });
  const client = new QueryClient();
  const path = { communityId: 'c', groupId: 'g', messageId: 'm' };
  const given = { reactions: [{ emoji: '🙏', count: 1 }], mine: ['🙏'] };
  const { result } = await renderHook(() => useQuickReact(path, given), {
    wrapper: ({ children }) => <QueryClientProvider client={client}>{children}</QueryClientProvider>,
  });
  // The press starts in one `act` and is awaited in a second one, so the shown change is rendered
  // before the outcome is.
  let done = Promise.resolve();
  await act(async () => {
    done = result.current.onReact('❤️');
  });
  await act(() => done);
  // Replacing 🙏 with ❤️ needs two toggles. The first one fails, which ends the loop before ❤️ is
  // sent, and the earlier state returns.
  expect(post).toHaveBeenCalledTimes(1);
  expect(result.current).toMatchObject(given);
});

test('a heart stays with its post when the row shows another one', async () => {
  spyOnApi('POST').mockResolvedValue({ data: { myReactions: ['❤️'] }, response: { status: 200 } });
  const client = new QueryClient();
  const none = { reactions: [], mine: [] };
  const at = (messageId: string) => ({ communityId: 'c', groupId: 'g', messageId });
  const { result, rerender } = await renderHook(({ id }: { id: string }) => useQuickReact(at(id), none), {
    initialProps: { id: 'm1' },
    wrapper: ({ children }) => <QueryClientProvider client={client}>{children}</QueryClientProvider>,
  });
  await act(() => result.current.onReact('❤️'));
  const seen = [result.current.mine];
  // Going to m2 must show no heart, and coming back to m1 must show it again, because changes are
  // stored by message id and not in the row.
  for (const id of ['m2', 'm1']) {
    await rerender({ id });
    seen.push(result.current.mine);
  }
  expect(seen).toEqual([['❤️'], [], ['❤️']]);
});

test('a heart whose first answer was lost is not taken away by the next press', async () => {
  const said = (...myReactions: string[]) => ({ data: { myReactions }, response: { status: 200 } });
  // The first press gets no answer and is rolled back. The second press sends a toggle that
  // answers with no heart, as if the lost one had arrived, so `setReaction` toggles once more:
  // three requests in total. The reset clears calls and answers left by the tests above.
  const post = spyOnApi('POST')
    .mockReset()
    .mockResolvedValueOnce({ response: { status: 0 } })
    .mockResolvedValueOnce(said())
    .mockResolvedValueOnce(said('❤️'));
  const client = new QueryClient();
  const path = { communityId: 'c', groupId: 'g', messageId: 'lost' };
  const { result } = await renderHook(() => useQuickReact(path, { reactions: [], mine: [] }), {
    wrapper: ({ children }) => <QueryClientProvider client={client}>{children}</QueryClientProvider>,
  });
  await act(() => result.current.onReact('❤️'));
  expect(result.current.mine).toEqual([]);
  await act(() => result.current.onReact('❤️'));
  expect(result.current.mine).toEqual(['❤️']);
  expect(post).toHaveBeenCalledTimes(3);
});
