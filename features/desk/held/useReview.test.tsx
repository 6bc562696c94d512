/*
 * Runs the review hook against a faked API and checks that an approval is sent only if the post
 * still says what the reader saw.
 */
import { QueryClient, QueryClientProvider } from '@tanstack/react-query';
import { act, renderHook, waitFor } from '@testing-library/react-native';

import type { HeldItem } from '@/contract/moderation';
import { spyOnApi } from '@/scripts/lib/spyOnApi';

import { useReview } from './useReview';

/**
 * The ids are fixed, so two posts made here differ in nothing but their words.
 */
const post = (body: string) =>
  ({ decision: { id: 'held' }, message: { id: 'post', groupId: 'g', title: null, body } }) as HeldItem;

test.each([
  ['Tea is at eight', 1],
  ['Tickets from my uncle', 0],
])('what now says "%s" is decided as it was read', async (now, decided) => {
  // The hook reads the queue again before it decides; this is what it finds.
  spyOnApi('GET').mockResolvedValue({ data: [post(now)], response: { status: 200 } });
  const send = spyOnApi('POST')
    .mockClear()
    .mockResolvedValue({ data: {}, response: { status: 200 } });
  const client = new QueryClient();
  const { result } = await renderHook(() => useReview('c'), {
    wrapper: ({ children }) => <QueryClientProvider client={client}>{children}</QueryClientProvider>,
  });
  await act(async () => result.current.mutate({ items: [post('Tea is at eight')], outcome: 'approve' }));
  await waitFor(() => expect(result.current.isPending).toBe(false));
  // The changed text must stop the decision before anything is sent, so not a single POST goes
  // out.
  expect(send).toHaveBeenCalledTimes(decided);
  client.clear();
});
