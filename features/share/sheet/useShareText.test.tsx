/*
 * Checks how useShareText writes an event's time for readers inside and outside India. The hook
 * runs with a real query client and a faked time zone, and the finished WhatsApp text must hold
 * the expected line.
 */
import { QueryClient, QueryClientProvider } from '@tanstack/react-query';
import { renderHook } from '@testing-library/react-native';
import type { PropsWithChildren } from 'react';

import type { SharedItem } from '@/contract/join';

import type { ShareRequest } from '../openShare';
import { useShareText } from './useShareText';

/**
 * Queries are off by default so that nothing is fetched, and the endless gcTime leaves no cleanup
 * timer behind.
 */
const client = new QueryClient({ defaultOptions: { queries: { enabled: false, gcTime: Infinity } } });
const wrapper = ({ children }: PropsWithChildren) => (
  <QueryClientProvider client={client}>{children}</QueryClientProvider>
);

const title = 'Stories from home';
const request: ShareRequest = {
  card: { handle: 'goshti', slug: 'event', id: 'e1' },
  kind: 'event',
  title,
  message: title,
  url: 'https://zelmora.app/goshti/event/e1',
  item: { slug: 'event', id: 'e1' },
};
/**
 * 12:30 UTC is 18:00 in India, hence the 6:00 pm in both rows.
 */
const item = {
  title,
  startsAt: '2027-01-09T12:30:00.000Z',
  community: { name: 'Goshti' },
  creator: { displayName: 'Sunanda' },
} as SharedItem;

// getTimezoneOffset counts minutes behind UTC: -330 is India's own clock, 300 is five hours behind
// UTC. With the m flag, ^ and $ demand the whole line.
test.each([
  ['at home', -330, /^Sat 9 Jan, 6:00 pm$/m],
  ['abroad', 300, /^Sat 9 Jan, 6:00 pm · India time$/m],
])('the hour in a message written %s', async (_, offset, line) => {
  const clock = jest.spyOn(Date.prototype, 'getTimezoneOffset').mockReturnValue(offset);
  const { result } = await renderHook(() => useShareText(request, item), { wrapper });
  // The clock can be restored before textFor is called, because the hook has already written the
  // time while rendering.
  clock.mockRestore();
  expect(result.current.textFor('whatsapp')).toMatch(line);
});
