/*
 * Checks that words about time follow the platform's clock, not the phone's, and are drawn again
 * only when they would change. A small hook joins hours and day into one text, a mocked app state
 * plays going away and coming back, and each test that shifts the clock sets it back, as the shift
 * outlives the test.
 */
import { act, renderHook } from '@testing-library/react-native';
import { useEffect } from 'react';

import { type AppStateName } from '@/device/appState';

import { momentNow, setPlatformClock } from './platformTime';
import { useDay, useTimely } from './useTimely';

/**
 * Jest lets a mock factory use an outer variable only if its name begins with `mock`.
 */
const mockTell = new Set<(state: AppStateName) => void>();
jest.mock('@/device/appState', () => ({
  appStateNow: () => 'active',
  onAppState: (listener: (state: AppStateName) => void) => {
    mockTell.add(listener);
    return () => mockTell.delete(listener);
  },
}));

const goes = (state: AppStateName) => act(() => mockTell.forEach((tell) => tell(state)));

const drawn = jest.fn();
function useWords(at: string) {
  // Without a dependency list the effect runs after each drawing, which makes it a count of them.
  useEffect(() => void drawn());
  const hours = useTimely((now) => Math.floor((now - Date.parse(at)) / 3_600_000));
  const today = new Date(useDay()).toDateString();
  return `${hours} h, ${new Date(at).toDateString() === today ? 'today' : 'earlier'}`;
}

beforeEach(() => {
  jest.useFakeTimers({ now: new Date(2026, 11, 31, 21, 10) });
  drawn.mockClear();
});
afterEach(() => jest.useRealTimers());

test('words of time change when they grow old, at midnight, and at once when the app comes back', async () => {
  const sent = new Date(2026, 11, 31, 21, 0).toISOString();
  const { result, unmount } = await renderHook(() => useWords(sent));
  expect(result.current).toBe('0 h, today');
  await act(() => jest.advanceTimersByTime(45 * 60_000));
  // It is 21:55, still within the first hour after 21:00, so nothing was drawn again.
  expect(drawn).toHaveBeenCalledTimes(1);
  await act(() => jest.advanceTimersByTime(2 * 3_600_000 + 5 * 60_000));
  // Another 2 h 5 min leads exactly to midnight: three hours since 21:00, and a new day.
  expect(result.current).toBe('3 h, earlier');

  await goes('background');
  drawn.mockClear();
  await act(() => jest.advanceTimersByTime(8 * 3_600_000));
  expect(drawn).not.toHaveBeenCalled();
  await goes('active');
  // Eight hours in the background make it 08:00, and coming back is enough to correct the words.
  expect(result.current).toBe('11 h, earlier');
  await unmount();
  expect(mockTell.size).toBe(0);
});

test('on a phone whose date is a day ahead, an event of tomorrow is not called one of today', async () => {
  // The platform is at 30 December, 21:10. The event is 21 h 50 min ahead, which `Math.floor`
  // turns into -22.
  setPlatformClock(Date.now() - 86_400_000, Date.now());
  const { result, unmount } = await renderHook(() => useWords(new Date(2026, 11, 31, 19, 0).toISOString()));
  expect(result.current).toBe('-22 h, earlier');
  await unmount();
  setPlatformClock(0, 0);
});

test('what somebody posts or puts away now, on a phone ten minutes ahead, is not dated in ten minutes', () => {
  const right = Date.now() - 600_000;
  setPlatformClock(right, Date.now());
  expect(momentNow()).toBe(new Date(right).toISOString());
  setPlatformClock(0, 0);
});

test('a phone ten minutes ahead whose clock is put right is right from then on', () => {
  const right = Date.now();
  setPlatformClock(right, right + 600_000);
  // After one minute the corrected phone still shows less than its old reading of ten minutes
  // ahead; after fifteen it shows more. Both must come out right.
  for (const minutes of [1, 15]) {
    jest.setSystemTime(right + minutes * 60_000);
    expect(momentNow()).toBe(new Date().toISOString());
  }
  setPlatformClock(0, 0);
});
