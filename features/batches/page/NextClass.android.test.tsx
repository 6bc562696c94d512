import { QueryClient, QueryClientProvider } from '@tanstack/react-query';
import { act, renderHook } from '@testing-library/react-native';

import type { BatchDetail, BatchSession } from '@/contract/batches';
import * as alerts from '@/device/alert';
import { spyOnApi } from '@/scripts/lib/spyOnApi';

import { useClassWords, useEnterClass } from './NextClass';

jest.mock('expo-router', () => ({ useRouter: () => ({}), usePathname: () => '/' }));
jest.mock('expo-web-browser', () => ({
  openBrowserAsync: jest.fn(async () => undefined),
  WebBrowserPresentationStyle: {},
}));
const { openBrowserAsync } = jest.requireMock('expo-web-browser');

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

const link = (room: string) => `https://meet.test/${room}`;

test.each([
  ['its new link', 'left', { data: { meetingUrl: link('new') }, response: { ok: true, status: 200 } }, 'new'],
  ['the known link without an answer', 'known', { response: Response.error() }, 'known'],
  [
    'why it is shut, and no empty room',
    'empty',
    { error: { code: 'batch.not_open', message: 'Closed' }, response: { ok: false, status: 409 } },
    null,
  ],
])('whoever joins a class from an older page gets %s', async (_, saved, answer, room) => {
  openBrowserAsync.mockClear();
  const alert = jest.spyOn(alerts, 'showAlert').mockReset();
  spyOnApi('POST').mockResolvedValue(answer);
  const client = new QueryClient();
  const { result } = await renderHook(() => useEnterClass('c', 'b', 'Join'), {
    wrapper: ({ children }) => <QueryClientProvider client={client}>{children}</QueryClientProvider>,
  });
  await act(async () => result.current.enter({ ...running, id: 's', meetingUrl: link(saved) }));
  expect(openBrowserAsync.mock.calls.map(([url]: [string]) => url)).toEqual(room ? [link(room)] : []);
  expect(alert).toHaveBeenCalledTimes(room ? 0 : 1);
});
