import { QueryClient, QueryClientProvider } from '@tanstack/react-query';
import { act, renderHook } from '@testing-library/react-native';

import type { CallBooking } from '@/contract/bookings';
import { myBookingsKey } from '@/core/queries/bookings';
import { spyOnApi } from '@/scripts/lib/spyOnApi';

import { useJoinCall } from './useJoinCall';

jest.mock('expo-web-browser', () => ({
  openBrowserAsync: jest.fn(async () => undefined),
  WebBrowserPresentationStyle: {},
}));
const { openBrowserAsync } = jest.requireMock('expo-web-browser');

test('a call that was saved yesterday is joined by today’s link, and once by two taps', async () => {
  const saved = { id: 'b', meetingUrl: 'https://meet.test/old' } as CallBooking;
  const now = { ...saved, meetingUrl: 'https://meet.test/new' };
  spyOnApi('GET').mockResolvedValue({ data: { bookings: [now] }, response: { ok: true, status: 200 } });
  const client = new QueryClient();
  client.setQueryData(myBookingsKey, [saved], { updatedAt: Date.now() - 86_400_000 });
  const { result } = await renderHook(() => useJoinCall(), {
    wrapper: ({ children }) => <QueryClientProvider client={client}>{children}</QueryClientProvider>,
  });
  await act(async () => void (await Promise.all([result.current(saved), result.current(saved)])));
  expect(openBrowserAsync.mock.calls).toEqual([[now.meetingUrl, expect.anything()]]);
  client.clear();
});
