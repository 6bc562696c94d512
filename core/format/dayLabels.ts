import { dateParts, weekday } from './dates/dayWords';
import { dayOfKey } from './dayKeys';
import { type Moment, threeLetterMonths } from './shortDate';

/** "Mon", of the day that it is in India at that time. */
export const weekdayIst = (moment: Moment) => weekday(moment, { india: true });

/** "Mon 9" */
export function dayChip(dayKey: string) {
  const date = dayOfKey(dayKey);
  return `${weekday(date)} ${date.getDate()}`;
}

/** "Mon, 9 Mar" */
export const dayLong = (dayKey: string) =>
  threeLetterMonths(dateParts(dayOfKey(dayKey), { weekday: 'short', day: 'numeric', month: 'short' }));

/** The days of a stay: "5–8 Mar", "30 Mar – 2 Apr". */
export function nightsWords(first: string, last?: string | null) {
  if (!first) return '';
  const [from, to] = [first, last || first].map((key) => {
    const date = new Date(key);
    return { day: date.getUTCDate(), month: dateParts(date, { month: 'short', timeZone: 'UTC' }) };
  }) as [{ day: number; month: string }, { day: number; month: string }];
  if (!last || last === first) return `${from.day} ${from.month}`;
  if (from.month === to.month) return `${from.day}–${to.day} ${from.month}`;
  return `${from.day} ${from.month} – ${to.day} ${to.month}`;
}
