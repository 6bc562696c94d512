/*
 * Checks how often useTournament reads a tournament while its page stays open, by counting GET
 * calls under a fake clock. Each case changes one base tournament whose start passed five minutes
 * ago.
 */
import { QueryClient, QueryClientProvider } from '@tanstack/react-query';
import { act, renderHook } from '@testing-library/react-native';

import { spyOnApi } from '@/scripts/lib/spyOnApi';

import { useTournament } from './useTournament';

afterEach(() => void jest.useRealTimers());

// The number is the count of reads: the first one plus those of the poll.
test.each([
  ['who plays sees the next round come', { status: 'live' }, 4],
  ['also where the organiser pressed nothing at the start', { status: 'open' }, 4],
  ['until it is over', { status: 'completed' }, 1],
  ['who only looks on reads it once', { status: 'live', mySquad: null }, 1],
  ['before the room opens, too', { status: 'open', startsAt: '2027-01-03T12:00:00.000Z' }, 1],
])('%s', async (_, change, reads) => {
  jest.useFakeTimers({ now: Date.parse('2027-01-03T10:35:00.000Z') });
  // The change comes last, so it overrides the base.
  const cup = { id: 't', startsAt: '2027-01-03T10:30:00.000Z', mySquad: { status: 'registered' }, ...change };
  const read = spyOnApi('GET').mockImplementation(async () => ({
    data: cup,
    response: { ok: true, status: 200 },
  }));
  read.mockClear();
  // A new client for each case, so no cached tournament carries over.
  const client = new QueryClient();
  const { unmount } = await renderHook(() => useTournament('c', 't'), {
    wrapper: ({ children }) => <QueryClientProvider client={client}>{children}</QueryClientProvider>,
  });
  // With a poll of 30 seconds, reads fall at 30, 60 and 90 within these 95: three, and four with
  // the first.
  await act(() => jest.advanceTimersByTimeAsync(95_000));
  expect(read).toHaveBeenCalledTimes(reads);
  await unmount();
  client.clear();
});
