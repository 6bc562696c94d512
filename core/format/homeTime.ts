/*
 * Words a post's age by calendar day on this phone, with minutes and hours only for today, however
 * few minutes ago yesterday was.
 */
import { platformTime } from '@/core/clock/platformTime';

import { dayMonth, weekday } from './dates/dayWords';
import type { Moment } from './shortDate';

const DAY_MS = 86_400_000;

interface HomeTimeTexts {
  minutes: (count: number) => string;
  hours: (count: number) => string;
  yesterday: string;
}

/** How long ago a post came today; then its day, then its date. */
export function homeTime(time: Moment, texts: HomeTimeTexts, hindi = false, now = platformTime()) {
  const date = new Date(time);
  const elapsed = now - date.getTime();
  const day = date.toDateString();
  if (day === new Date(now).toDateString()) {
    // A post of a few seconds ago, or one slightly ahead of this clock, reads 1 minute, never 0 or
    // less.
    const minutes = Math.max(1, Math.floor(elapsed / 60_000));
    return minutes < 60 ? texts.minutes(minutes) : texts.hours(Math.floor(minutes / 60));
  }
  if (day === new Date(now - DAY_MS).toDateString()) return texts.yesterday;
  // Picks the writer, then calls it: under six days the weekday, beyond that day and month.
  return (elapsed < 6 * DAY_MS ? weekday : dayMonth)(date, { locale: hindi ? 'hi' : 'en' });
}
