import { QueryClient, QueryClientProvider } from '@tanstack/react-query';
import { renderHook } from '@testing-library/react-native';

import type { BatchDetail, BatchSession } from '@/contract/batches';

import { useClassWords } from './NextClass';

const now = Date.parse('2026-03-09T12:40:00Z');
const running = {
  startsAt: '2026-03-09T12:30:00Z',
  endsAt: '2026-03-09T13:15:00Z',
  joinOpensAt: '2026-03-09T12:20:00Z',
  delivery: 'link',
  location: null,
  meetingUrl: null,
  canJoin: false,
  isTryOut: false,
} as BatchSession;

test.each([
  ['has yet to pay', { awaitingFirstPayment: true, paidUp: false }, 'Pay the fee to join'],
  ['has paid', { awaitingFirstPayment: false, paidUp: true }, ''],
])('while a class runs, whoever %s reads what opens it', async (_, place, words) => {
  const batch = { canManage: false, myPlaces: [{ status: 'active', feeDue: null, ...place }] };
  const client = new QueryClient();
  const { result } = await renderHook(() => useClassWords(batch as unknown as BatchDetail, now), {
    wrapper: ({ children }) => <QueryClientProvider client={client}>{children}</QueryClientProvider>,
  });
  expect(result.current(running).facts).toBe(words);
});
