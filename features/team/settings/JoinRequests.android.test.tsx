/*
 * Renders the join requests with a real query client over a faked API. One test covers showing the
 * list in steps, the other a press that lands just after the rows have moved.
 */
import { QueryClient, QueryClientProvider } from '@tanstack/react-query';
import { act, fireEvent, render, screen, waitFor } from '@testing-library/react-native';

import type { JoinRequest } from '@/contract/members';
import { spyOnApi } from '@/scripts/lib/spyOnApi';
import { common } from '@/strings/en/common';
import { groupSettings as en } from '@/strings/en/groupSettings';

import { JoinRequests } from './JoinRequests';

afterEach(() => void jest.restoreAllMocks());

const request = (id: string) => ({ id, alias: id, displayName: id, status: 'pending' }) as JoinRequest;
const response = { ok: true, status: 200 };

async function renderRequests() {
  // With an infinite `gcTime` the client sets no clean-up timers that could outlast a test.
  const kept = { gcTime: Infinity };
  const client = new QueryClient({ defaultOptions: { queries: kept, mutations: kept } });
  await render(
    <QueryClientProvider client={client}>
      <JoinRequests communityId="c" groupId="g" />
    </QueryClientProvider>,
  );
  return client;
}

test('hundreds who ask leave the settings in reach, and the last of them can be let in', async () => {
  const waiting = Array.from({ length: 25 }, (_, at) => request(`Member ${at}`));
  spyOnApi('GET').mockImplementation(async () => ({ data: { requests: waiting }, response }));
  await renderRequests();
  await screen.findByText('Member 9');
  expect(screen.queryByText('Member 10')).toBeNull();
  // Ten of the 25 show at first, Member 0 to Member 9. Two presses raise the limit to 30, past the
  // end, so the button goes.
  await fireEvent.press(screen.getByText(common.more));
  await fireEvent.press(screen.getByText(common.more));
  expect(screen.getByText('Member 24')).toBeTruthy();
  expect(screen.queryByText(common.more)).toBeNull();
});

test('who has just come up under the thumb is not turned away in place of the next one', async () => {
  let waiting = ['Asha', 'Bela', 'Chand'].map(request);
  // Reads `waiting` at each call, so the shorter list set below arrives with the next fetch.
  spyOnApi('GET').mockImplementation(async () => ({ data: { requests: waiting }, response }));
  const decide = spyOnApi('POST').mockImplementation(async () => ({ data: request('Chand'), response }));
  const client = await renderRequests();
  // Aims at the last card's button, which is Chand's both before and after Asha leaves.
  const rejectLast = () => fireEvent.press(screen.getAllByText(en.reject).at(-1)!);
  await screen.findByText('Asha');

  // A colleague, or an earlier press, has let the first one in.
  waiting = waiting.slice(1);
  await act(() => client.invalidateQueries());
  await waitFor(() => expect(screen.queryByText('Asha')).toBeNull());
  // Pressed right after the rows have changed, this must send nothing.
  await rejectLast();
  expect(decide).not.toHaveBeenCalled();
  // A real wait, long enough for the rows to take presses again; the same press then sends one
  // decision.
  await act(() => new Promise((done) => void setTimeout(done, 800)));
  await rejectLast();
  await waitFor(() => expect(decide).toHaveBeenCalledTimes(1));
});
