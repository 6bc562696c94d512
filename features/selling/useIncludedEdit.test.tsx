import { QueryClient, QueryClientProvider } from '@tanstack/react-query';
import { act, renderHook } from '@testing-library/react-native';

import type { IncludedGroupPick } from '@/contract/includedGroups';
import { spyOnApi } from '@/scripts/lib/spyOnApi';

import { includedGroupsKey } from './includedGroups';
import { useIncludedEdit } from './useIncludedEdit';

const pick = (groupId: string): IncludedGroupPick => ({ groupId, accessDays: null });

test('each change arrives, and takes nothing away that a colleague has added', async () => {
  jest.useFakeTimers();
  // The chat was made with the event, after this page was read.
  let saved = [pick('chat')];
  const answer = (more = {}) => ({ data: { groups: saved, startsAt: null, ...more } }) as never;
  spyOnApi('GET').mockImplementation(async () => answer());
  spyOnApi('PUT').mockImplementation(async (_, { body }: never) => {
    saved = (body as { groups: IncludedGroupPick[] }).groups;
    return answer({ earlierBuyers: 0 });
  });
  const client = new QueryClient();
  client.setQueryData(includedGroupsKey('c', 'p'), { groups: [], startsAt: null });
  const { result } = await renderHook(() => useIncludedEdit('c', 'p', []), {
    wrapper: ({ children }) => <QueryClientProvider client={client}>{children}</QueryClientProvider>,
  });
  const change = (ids: string[], ms: number) =>
    act(async () => {
      result.current.change(ids.map(pick));
      await jest.advanceTimersByTimeAsync(ms);
    });
  const now = () => saved.map(({ groupId }) => groupId).toSorted();
  await change(['squad'], 100);
  await change(['squad', 'crew'], 700);
  expect(now()).toEqual(['chat', 'crew', 'squad']);
  await change(['chat', 'squad'], 700);
  expect(now()).toEqual(['chat', 'squad']);
  client.clear();
  jest.useRealTimers();
});
