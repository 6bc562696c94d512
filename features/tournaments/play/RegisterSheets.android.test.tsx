/*
 * Renders the join sheet with a POST that fails without an answer, then lets the following GET
 * decide whether the code arrived. A squad id other than "alone" counts as arrived and closes the
 * sheet.
 */
import { QueryClient, QueryClientProvider } from '@tanstack/react-query';
import { fireEvent, render, screen, waitFor } from '@testing-library/react-native';

import type { Tournament } from '@/contract/tournaments';
import { ApiError } from '@/core/api/ApiError';
import { tournaments as en } from '@/strings/en/tournaments';
import { spyOnApi } from '@/scripts/lib/spyOnApi';

import { RegisterSheets } from './RegisterSheets';

jest.mock(
  'react-native-safe-area-context',
  () => jest.requireActual<{ default: object }>('react-native-safe-area-context/jest/mock').default,
);

afterEach(() => void jest.restoreAllMocks());

// The second value is the squad id that the later read returns, the third how often `onClose` must
// be called.
test.each([
  ['did not arrive', 'alone', 0],
  ['arrived', 'friends', 1],
])('a code that was sent without an answer, and %s', async (_, squadId, closed) => {
  const cup = (id: string) => ({ id: 't', format: 'duo', mySquad: { id } }) as unknown as Tournament;
  const sent = spyOnApi('POST').mockRejectedValue(new ApiError('network', '', 0));
  const read = spyOnApi('GET').mockImplementation(async () => ({
    data: { ...cup(squadId), title: 'Cup', startsAt: '2026-03-10T16:30:00.000Z' },
    response: { ok: true, status: 200 },
  }));
  const onClose = jest.fn();
  // Without an end to `gcTime` the client sets no clean-up timers that could outlast the test.
  const kept = { gcTime: Infinity };
  const client = new QueryClient({ defaultOptions: { queries: kept, mutations: kept } });
  await render(
    <QueryClientProvider client={client}>
      <RegisterSheets communityId="c" tournament={cup('alone')} entry="join" onClose={onClose} />
    </QueryClientProvider>,
  );
  screen.getByText('Give up this squad for another');
  await fireEvent.changeText(screen.getByLabelText(en.code), 'ABC 234');
  await fireEvent.changeText(screen.getByLabelText(en.ign), 'Neha');
  await fireEvent.press(screen.getByText(en.join));
  // Waits for the read and for the mutation to end; otherwise the case that expects no close could
  // pass too early.
  await waitFor(() => expect([read.mock.calls.length, client.isMutating()]).toEqual([1, 0]));
  // The space typed in the code must be gone from what is sent.
  expect(JSON.stringify(sent.mock.calls[0])).toContain('"ABC234"');
  expect(onClose).toHaveBeenCalledTimes(closed);
});
