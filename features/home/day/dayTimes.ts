import { dayCount } from '@/core/format/dayCount';
import type { Moment } from '@/core/format/shortDate';
import { dayMonth, rowClock, shortWeekday } from '@/features/whatsOn/words/clock';

import type { DayItemPill, DayWords } from './DayItem';

export const MINUTE_MS = 60_000;
const HOUR_MS = 60 * MINUTE_MS;

/** By this phone's calendar. */
export const daysAway = dayCount;

export const minutesSince = (time: Moment, now: number) =>
  Math.max(1, Math.round((now - new Date(time).getTime()) / MINUTE_MS));

export const timeOf = (time: Moment, hindi = false) => rowClock(time, hindi);

/** A date keeps its English month here, also in Hindi. */
const dayName = (time: Moment, days: number, hindi: boolean) =>
  days >= 2 && days <= 6 ? shortWeekday(new Date(time).getDay(), hindi) : dayMonth(time);

export function dayTime(time: Moment, now: number, words: DayWords, hindi = false) {
  const [days, clock] = [daysAway(time, now), timeOf(time, hindi)];
  if (days === 0) return words.todayAt(clock);
  return days === 1 ? words.tomorrowAt(clock) : `${dayName(time, days, hindi)} ${clock}`;
}

export function dayPill(time: Moment, now: number, words: DayWords, hindi = false) {
  const days = daysAway(time, now);
  if (days === 0) return words.today(timeOf(time, hindi));
  return days === 1 ? words.tomorrow : dayName(time, days, hindi);
}

interface LeftWords {
  timeUp: string;
  minutesLeft: (count: number) => string;
  hoursLeft: (count: number) => string;
}

/** How long there is until a deadline, and how much that presses. */
export function leftPill(
  deadline: string | null,
  now: number,
  words: LeftWords,
): (DayItemPill & { urgent: boolean }) | null {
  if (!deadline) return null;
  const left = Date.parse(deadline) - now;
  if (left <= 0) return { label: words.timeUp, tone: 'red', urgent: true };
  const minutes = Math.floor(left / MINUTE_MS);
  const label =
    minutes < 60 ? words.minutesLeft(Math.max(1, minutes)) : words.hoursLeft(Math.floor(minutes / 60));
  if (left < 3 * HOUR_MS) return { label, tone: 'orange', urgent: true };
  return { label, tone: left < 12 * HOUR_MS ? 'amber' : 'blue', urgent: false };
}

/** Rounded up, in the largest unit that still says enough. */
export function windowLeft(ms: number, hindi = false) {
  const [min, h, d] = hindi ? ['मिनट', 'घंटे', 'दिन'] : ['min', 'h', 'd'];
  const minutes = Math.max(1, Math.ceil(ms / MINUTE_MS));
  if (minutes < 60) return `${minutes} ${min}`;
  const hours = Math.ceil(minutes / 60);
  return hours < 48 ? `${hours} ${h}` : `${Math.ceil(hours / 24)} ${d}`;
}
