import { act, renderHook, waitFor } from '@testing-library/react-native';

import { spyOnApi } from '@/scripts/lib/spyOnApi';

import { timeLeft } from './timeLeft';
import { usePagedInbox } from './usePagedInbox';

const words = { timeUp: 'up', minutesLeft: (n: number) => `${n}m`, hoursLeft: (n: number) => `${n}h` };

test.each([
  [3599, '59m', true],
  [30, '1m', true],
  [10_799, '2h', true],
  [10_800, '3h', false],
  [0, 'up', true],
])('%d seconds before the end', (seconds, text, hot) =>
  expect(timeLeft(new Date(seconds * 1000).toISOString(), 0, words)).toEqual({ text, hot }),
);

const page = (ids: string[], nextCursor?: string) => ({
  data: { threads: ids.map((id) => ({ id })), nextCursor },
  response: { status: 200 },
});
const refused = { response: { status: 500 } };
const sources = [{ communityId: 'a', from: '0' }, { communityId: 'b' }, { communityId: 'c', from: null }];

afterEach(() => jest.restoreAllMocks());

test('pages are merged together or not at all, and a row is listed once', async () => {
  const get = spyOnApi('GET');
  for (const answer of [page(['1'], 'x'), refused, page(['1'], 'x'), page(['2']), page(['1', '3'])])
    get.mockResolvedValueOnce(answer);
  const { result } = await renderHook(() => usePagedInbox(sources, 'all', 'recent', { auto: true }));
  await waitFor(() => expect(result.current).toMatchObject({ failed: true, rows: [] }));
  await act(async () => result.current.more());
  await act(async () => result.current.more());
  expect(result.current.rows.map(({ id, communityId }) => communityId + id)).toEqual(['a1', 'b2', 'a3']);
  expect(result.current).toMatchObject({ hasMore: false, failed: false, loading: false });
  expect(get.mock.lastCall?.[1]).toMatchObject({ params: { query: { cursor: 'x' } } });
});

test('the pages of a tab that was left are dropped', async () => {
  let answer: (value: unknown) => void;
  spyOnApi('GET').mockReturnValue(new Promise((done) => (answer = done)));
  const { result, rerender } = await renderHook((tab: string) => usePagedInbox(sources, tab, 'recent'), {
    initialProps: 'all',
  });
  await act(async () => result.current.more());
  await rerender('priority');
  await act(async () => answer(page(['1'])));
  expect(result.current).toMatchObject({ rows: [], loading: false, hasMore: true });
});
