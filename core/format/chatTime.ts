/*
 * Words a moment by comparing calendar days in the phone's own zone, from nearest to furthest; the
 * labels supply the language, and English steps in when no display clock is set.
 */
import { platformTime } from '@/core/clock/platformTime';
import { type ClockLabels, displayClock } from '@/core/locale/displayClock';

import { type Moment, threeLetterMonths } from './shortDate';

const DAY_MS = 24 * 3_600_000;

const english: ClockLabels = {
  clock: (time, hour) => `${time} ${hour < 12 ? 'am' : 'pm'}`,
  yesterday: 'Yesterday',
  dateLocale: 'en-IN',
};

/** The time of a chat's last message: its clock time today, then its day, then its date. */
export function chatTime(moment: Moment, labels = displayClock() ?? english, now = platformTime()): string {
  const date = new Date(moment);
  const day = date.toDateString();
  if (day === new Date(now).toDateString()) {
    const hour = date.getHours();
    return labels.clock(`${hour % 12 || 12}:${String(date.getMinutes()).padStart(2, '0')}`, hour);
  }
  if (day === new Date(now - DAY_MS).toDateString()) return labels.yesterday;
  // Six days, not seven: a weekday shown here lies at most six calendar days back, so it can't be
  // mistaken for today's.
  const thisWeek = now - date.getTime() < 6 * DAY_MS;
  return threeLetterMonths(
    date.toLocaleDateString(
      labels.dateLocale,
      thisWeek ? { weekday: 'short' } : { day: 'numeric', month: 'short' },
    ),
  );
}
