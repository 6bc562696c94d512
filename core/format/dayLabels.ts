import { displayClock } from '@/core/locale/displayClock';

import { dayOfKey } from './dayKeys';
import { type Moment, threeLetterMonths } from './shortDate';

const label = (date: Date, options: Intl.DateTimeFormatOptions) =>
  date.toLocaleDateString(displayClock()?.dateLocale ?? 'en-IN', options);

/** "Mon", of the day that it is in India at that time. */
export const weekdayIst = (moment: Moment) =>
  label(new Date(moment), { weekday: 'short', timeZone: 'Asia/Kolkata' });

/** "Mon 9" */
export function dayChip(dayKey: string) {
  const date = dayOfKey(dayKey);
  return `${label(date, { weekday: 'short' })} ${date.getDate()}`;
}

/** "Mon, 9 Mar" */
export const dayLong = (dayKey: string) =>
  threeLetterMonths(label(dayOfKey(dayKey), { weekday: 'short', day: 'numeric', month: 'short' }));

/** The days of a stay: "5–8 Mar", "30 Mar – 2 Apr". */
export function nightsWords(first: string, last?: string | null) {
  if (!first) return '';
  const [from, to] = [first, last || first].map((key) => {
    const date = new Date(key);
    return { day: date.getUTCDate(), month: label(date, { month: 'short', timeZone: 'UTC' }) };
  }) as [{ day: number; month: string }, { day: number; month: string }];
  if (!last || last === first) return `${from.day} ${from.month}`;
  if (from.month === to.month) return `${from.day}–${to.day} ${from.month}`;
  return `${from.day} ${from.month} – ${to.day} ${to.month}`;
}
