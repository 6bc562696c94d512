import { QueryClient, QueryClientProvider } from '@tanstack/react-query';
import { act, renderHook } from '@testing-library/react-native';

import type { EventAttendee } from '@/contract/event';
import { spyOnApi } from '@/scripts/lib/spyOnApi';

import { useDoor } from './useDoor';

const guest: EventAttendee = {
  ticketId: 'ticket',
  displayName: 'Asha',
  alias: 'Quiet Heron',
  avatarKey: null,
  tierName: 'Entry',
  seatNumber: null,
  status: 'confirmed',
  paymentState: 'paid',
  paidPaise: 30_000,
  nextPart: 2,
  nextDuePaise: 0,
  nextDueAt: null,
  checkedInAt: null,
  code: 'RUN-1',
  waitlistPosition: null,
  kitNotIncluded: false,
  kitAddress: null,
};

test('a guest on the list does not wait for a silent network, and is the first one when the answer comes', async () => {
  jest.useFakeTimers();
  let answer: (said: unknown) => void = () => undefined;
  spyOnApi('POST').mockReturnValue(new Promise((resolve) => (answer = resolve)));
  const onLate = jest.fn();
  const client = new QueryClient();
  const { result } = await renderHook(() => useDoor({ communityId: 'c', eventId: 'e' }, [guest], onLate), {
    wrapper: ({ children }) => <QueryClientProvider client={client}>{children}</QueryClientProvider>,
  });
  let told: unknown;
  await act(async () => {
    void result.current.letIn('RUN-1').then((outcome) => (told = outcome));
    await jest.advanceTimersByTimeAsync(4100);
  });
  expect([told, result.current.unmarked]).toEqual([{ expected: guest }, 1]);
  const attendee = { ...guest, checkedInAt: new Date().toISOString() };
  await act(async () => {
    answer({ data: { attendee, checkedInNow: true }, response: { status: 200 } });
    await jest.advanceTimersByTimeAsync(10);
  });
  expect(onLate).toHaveBeenCalledWith('RUN-1', { attendee, checkedInNow: true });
  expect(result.current.unmarked).toBe(0);
  client.clear();
  jest.useRealTimers();
});
