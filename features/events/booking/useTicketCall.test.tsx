/*
 * Checks that a refusal still reaches the member as a toast when it arrives after the page is
 * gone. The POST is held open by hand, so that the hook can be unmounted between the request and
 * its failure.
 */
import { QueryClient, QueryClientProvider } from '@tanstack/react-query';
import { act, renderHook, waitFor } from '@testing-library/react-native';

import type { Event } from '@/contract/event';
import { ApiError } from '@/core/api/ApiError';
import { useToasts } from '@/kit/dialogs/showToast';
import { spyOnApi } from '@/scripts/lib/spyOnApi';

import { useTicketCall } from './useTicketCall';

test('whoever has left the page hears that their free place was not booked', async () => {
  const event = { id: 'e', communityId: 'c', startsAt: '2027-01-09T04:30:00Z' } as Event;
  const refusal = new ApiError('event.sold_out', 'Sold out', 409);
  // Does nothing until the mocked POST has run and put its reject here, so the test waits for that
  // call before it unmounts.
  let refuse = () => {};
  // The fresh read returns the event as shown; a changed time or place would end the booking
  // before the POST.
  spyOnApi('GET').mockResolvedValue({ data: event, response: { ok: true, status: 200 } });
  const post = spyOnApi('POST').mockImplementation(
    () => new Promise((_, reject) => (refuse = () => reject(refusal))),
  );
  const client = new QueryClient();
  const { result, unmount } = await renderHook(() => useTicketCall(event), {
    wrapper: ({ children }) => <QueryClientProvider client={client}>{children}</QueryClientProvider>,
  });
  await act(async () => result.current.book({}, 0));
  await waitFor(() => expect(post).toHaveBeenCalled());
  await unmount();
  refuse();
  await waitFor(() => expect(useToasts.getState().shown?.text).toBe(refusal));
  client.clear();
});
