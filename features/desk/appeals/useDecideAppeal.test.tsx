/*
 * Checks that reversing an appeal sends the decision only if the post still reads as it did when
 * the moderator saw it. The API is spied on: GET supplies the current text and POST calls are
 * counted.
 */
import { QueryClient, QueryClientProvider } from '@tanstack/react-query';
import { act, renderHook, waitFor } from '@testing-library/react-native';

import type { ModerationAppeal } from '@/contract/moderation';
import { spyOnApi } from '@/scripts/lib/spyOnApi';

import { useDecideAppeal } from './useDecideAppeal';

const about = (body: string) => ({ id: 'appeal', post: { groupId: 'g', body } }) as ModerationAppeal;

// The second value is the expected number of POST calls. The moderator always read the first text,
// so the second row is an edited post and must send none.
test.each([
  ['Tea is at eight', 1],
  ['Tickets from my uncle', 0],
])('a post that now says "%s" goes up only as it was read', async (now, decided) => {
  spyOnApi('GET').mockResolvedValue({ data: [about(now)], response: { status: 200 } });
  const send = spyOnApi('POST')
    .mockClear()
    .mockResolvedValue({ data: {}, response: { status: 200 } });
  const client = new QueryClient();
  const { result } = await renderHook(() => useDecideAppeal('c'), {
    wrapper: ({ children }) => <QueryClientProvider client={client}>{children}</QueryClientProvider>,
  });
  await act(async () => result.current.mutate({ appeal: about('Tea is at eight'), outcome: 'reverse' }));
  await waitFor(() => expect(result.current.isPending).toBe(false));
  expect(send).toHaveBeenCalledTimes(decided);
  client.clear();
});
