/*
 * Checks that the time column of a calendar row widens with the phone's letter size. It renders a
 * day with one entry under a mocked font scale and measures the width of the time text.
 */
import { QueryClient, QueryClientProvider } from '@tanstack/react-query';
import { render, screen } from '@testing-library/react-native';
import { PixelRatio, StyleSheet } from 'react-native';

import type { CalendarEntry } from '@/contract/calendar';

import { DaySection } from './DaySection';

jest.mock('expo-router', () => ({ useRouter: () => ({ push: jest.fn() }) }));

const at = '2026-12-31T12:30:00.000Z';
/**
 * Without an end it is no span, so the row takes the base width of 66 and not 88.
 */
const live: CalendarEntry = {
  id: 'live',
  kind: 'event',
  at,
  endsAt: null,
  allDay: false,
  title: 'Evening run',
  subtitle: null,
  communityId: 'c',
  communityName: 'Runners',
  target: null,
  targetId: null,
  groupId: null,
};

// The second width is 66 × 1.2, so the column is expected to grow less than the letters do.
test.each([
  [1, 66],
  [1.3, 79.2],
])('letters that the phone makes %p times as large have room for "pm"', async (letters, width) => {
  jest.spyOn(PixelRatio, 'getFontScale').mockReturnValue(letters);
  const day = new Date(at).setHours(0, 0, 0, 0);
  const section = { communityId: 'c', day, today: day, entries: [live], loading: false, named: false };
  await render(
    <QueryClientProvider
      client={new QueryClient({ defaultOptions: { queries: { enabled: false, gcTime: Infinity } } })}
    >
      <DaySection {...section} onAdd={jest.fn()} />
    </QueryClientProvider>,
  );
  // Compared loosely because the scaled width is a floating-point product.
  expect(StyleSheet.flatten(screen.getByText(/\d\d:\d\d/).props.style).width).toBeCloseTo(width);
});
