/*
 * Checks that the picker goes by the platform's clock and not by the phone's.
 */
import { render, screen } from '@testing-library/react-native';

import { setPlatformClock } from '@/core/clock/platformTime';

import { SchedulePicker } from './SchedulePicker';

test('on a phone whose date is two days behind, a post can be planned, for the right day', async () => {
  const now = new Date(2026, 11, 16, 11, 30).getTime();
  jest.useFakeTimers({ now: now - 2 * 86_400_000 });
  // Date.now() already gives the faked time here, 14 December, so the pair tells how far the phone
  // is behind.
  setPlatformClock(now, Date.now());
  const onPick = jest.fn();
  await render(<SchedulePicker value={null} onPick={onPick} />);
  expect(screen.getByText(/Wed 16 Dec, 12:00 PM/)).toBeTruthy();
  // Other tests must not inherit the shift.
  setPlatformClock(0, 0);
  jest.useRealTimers();
});
