import { QueryClient, QueryClientProvider } from '@tanstack/react-query';
import { act, renderHook } from '@testing-library/react-native';

import type { IncludedGroupPick } from '@/contract/includedGroups';
import { useDialogStore } from '@/core/overlays/dialogs';
import { spyOnApi } from '@/scripts/lib/spyOnApi';

import { includedGroupsKey } from './includedGroups';
import { useIncludedEdit } from './useIncludedEdit';

afterEach(() => jest.useRealTimers());

const pick = (groupId: string): IncludedGroupPick => ({ groupId, accessDays: null });

/** A product's editor, on a platform that tells of so many earlier buyers. */
async function open(standing: string[], earlierBuyers: number) {
  jest.useFakeTimers();
  let saved = standing.map(pick);
  const answer = (more = {}) => ({ data: { groups: saved, startsAt: null, ...more } }) as never;
  spyOnApi('GET').mockImplementation(async () => answer());
  const put = spyOnApi('PUT').mockImplementation(async (_, { body }: never) => {
    const { groups, backfill } = body as { groups: IncludedGroupPick[]; backfill: boolean };
    saved = groups;
    return answer({ earlierBuyers: backfill ? 0 : earlierBuyers });
  });
  const client = new QueryClient();
  client.setQueryData(includedGroupsKey('c', 'p'), { groups: [], startsAt: null });
  const groups = [
    { id: 'squad', name: '10K squad' },
    { id: 'crew', name: 'Crew' },
  ];
  const { result } = await renderHook(() => useIncludedEdit('c', 'p', groups), {
    wrapper: ({ children }) => <QueryClientProvider client={client}>{children}</QueryClientProvider>,
  });
  const change = (ids: string[], ms: number) =>
    act(async () => {
      result.current.change(ids.map(pick));
      await jest.advanceTimersByTimeAsync(ms);
    });
  return { change, put, now: () => saved.map(({ groupId }) => groupId).toSorted() };
}

test('each change arrives, and takes nothing away that a colleague has added', async () => {
  // The chat was made with the event, after this page was read.
  const { change, now } = await open(['chat'], 0);
  await change(['squad'], 100);
  await change(['squad', 'crew'], 700);
  expect(now()).toEqual(['chat', 'crew', 'squad']);
  await change(['chat', 'squad'], 700);
  expect(now()).toEqual(['chat', 'squad']);
});

test('earlier buyers are let into all groups that the question names, and no others', async () => {
  const { change, put } = await open(['chat'], 40);
  await change(['squad'], 100);
  await change(['squad', 'crew'], 700);
  const { message, buttons } = useDialogStore.getState().current!;
  expect(message).toContain('10K squad, Crew');
  useDialogStore.getState().close();
  await act(async () => {
    buttons[0]!.onPress!();
    await jest.advanceTimersByTimeAsync(10);
  });
  expect(put.mock.lastCall![1]).toMatchObject({
    body: { backfill: true, backfillGroupIds: ['squad', 'crew'] },
  });
  expect(useDialogStore.getState().current).toBeNull();
});
