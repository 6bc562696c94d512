/*
 * Runs `useAddWeeks` against a mocked api and checks which classes one press adds. A list of
 * planned start times plays the platform: reads come from it, and a test can push what is posted
 * back into it, so the next press sees what the last one made.
 */
import { QueryClient, QueryClientProvider } from '@tanstack/react-query';
import { act, renderHook, waitFor } from '@testing-library/react-native';

import type { BatchDetail, BatchSession, NewClass } from '@/contract/batches';
import * as alerts from '@/device/alert';
import { spyOnApi } from '@/scripts/lib/spyOnApi';

import { useAddWeeks } from './useAddWeeks';

const response = { ok: true, status: 200 };

/** A batch whose classes the platform knows, each answer as long as it was asked for. */
async function renderAddWeeks(
  planned: string[],
  post: (startsAt: string) => void,
  endsOn: string | null = null,
) {
  // The limit is obeyed as the platform would, because a hook that asked for too few classes would
  // take the wrong one for the last.
  spyOnApi('GET').mockImplementation(
    async (_: string, { params }: { params: { query: { when: string; limit: number } } }) => {
      const known = params.query.when === 'past' ? [] : planned.slice(0, params.query.limit);
      const sessions = known.map((startsAt) => ({ startsAt, cancelledAt: null }) as BatchSession);
      return { data: { sessions }, response };
    },
  );
  // `post` runs before the answer, so an error thrown in it makes the request fail.
  spyOnApi('POST').mockImplementation(async (_path: string, { body }: { body: NewClass }) => {
    post(body.startsAt);
    return { data: { sessions: [] }, response };
  });
  const ids = { communityId: 'c', batchId: 'b' };
  const client = new QueryClient();
  // There is no schedule, so the new classes can only follow the planned ones. The empty list
  // stands for a page that has not loaded any.
  const { result } = await renderHook(
    () => useAddWeeks(ids, { schedule: null, startsOn: '2027-01-05', endsOn } as unknown as BatchDetail, []),
    { wrapper: ({ children }) => <QueryClientProvider client={client}>{children}</QueryClientProvider> },
  );
  return () => act(async () => result.current.mutate());
}

test('a class that could not be planned is the first of the next press', async () => {
  const told = jest.spyOn(alerts, 'showAlert').mockImplementation(() => undefined);
  const planned = ['2027-01-05T12:30:00.000Z'];
  let calls = 0;
  const press = await renderAddWeeks(planned, (startsAt) => {
    calls += 1;
    // The first press adds 12 January and fails at the 19th. The second reads the list anew and
    // plans four weeks from there, so 1 + 1 + 4 classes make six, with no gap.
    if (calls === 2) throw new Error('No network');
    planned.push(startsAt);
  });
  await press();
  await waitFor(() => expect(told).toHaveBeenCalledTimes(1));
  await press();
  await waitFor(() => expect(planned).toHaveLength(6));
  expect(planned.map((startsAt) => startsAt.slice(5, 10))).toEqual([
    '01-05',
    '01-12',
    '01-19',
    '01-26',
    '02-02',
    '02-09',
  ]);
});

test('a batch that has come to its last day is made longer, also before the page has its classes', async () => {
  const planned = ['2027-01-05T12:30:00.000Z'];
  // The next class, on 12 January, would lie after the last day. With no room left that day no
  // longer limits the plan, and all four weeks are added to the one class.
  const press = await renderAddWeeks(planned, (startsAt) => planned.push(startsAt), '2027-01-06');
  await press();
  await waitFor(() => expect(planned).toHaveLength(5));
});

test('a school year of daily classes goes on after its last one', async () => {
  const first = Date.parse('2027-01-05T12:30:00.000Z');
  // 140 classes are more than a page of 100, so a shorter read would end in the middle of the year
  // and plan days that are already taken.
  const planned = Array.from({ length: 140 }, (_, day) => new Date(first + day * 86_400_000).toISOString());
  const added: string[] = [];
  const press = await renderAddWeeks(planned, (startsAt) => added.push(startsAt));
  await press();
  // A week of daily classes has seven, and four weeks make 28. The first of them must come after
  // the last planned one; texts in this one format sort by time.
  await waitFor(() => expect(added).toHaveLength(28));
  expect(added[0]! > planned.at(-1)!).toBe(true);
});
