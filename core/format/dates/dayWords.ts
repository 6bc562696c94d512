import { displayClock } from '@/core/locale/displayClock';

import { dateOf, type Moment, threeLetterMonths } from '../shortDate';

export interface DayStyle {
  /** The language to write in; without it, the one on screen. */
  locale?: string | null;
  /** The day that it is in India then, not on this phone. */
  india?: boolean;
}

/** For the few days that are written in English in every language. */
export const ENGLISH = { locale: 'en' } as const;

/** For schedules, deadlines and day keys ("2026-03-09"). */
export const INDIA = { india: true } as const;

/** Parts of a date as its language writes them. What has a name below is written by that. */
export function dateParts(
  moment: Moment | Date,
  parts: Intl.DateTimeFormatOptions,
  { locale, india }: DayStyle = {},
) {
  const tag = locale ? (locale.startsWith('hi') ? 'hi-IN' : 'en-IN') : displayClock()?.dateLocale;
  return (india ? new Date(moment) : dateOf(moment)).toLocaleDateString(tag ?? 'en-IN', {
    ...parts,
    ...(india && { timeZone: 'Asia/Kolkata' }),
  });
}

/** "Mon" */
export const weekday = (moment: Moment | Date, style?: DayStyle) =>
  dateParts(moment, { weekday: 'short' }, style);

/** "Monday" */
export const weekdayLong = (moment: Moment | Date, style?: DayStyle) =>
  dateParts(moment, { weekday: 'long' }, style);

/** "9 Mar" */
export const dayMonth = (moment: Moment | Date, style?: DayStyle) =>
  threeLetterMonths(dateParts(moment, { day: 'numeric', month: 'short' }, style));

/** "Mon 9 Mar" */
export const weekdayDay = (moment: Moment | Date, style?: DayStyle) =>
  `${weekday(moment, style)} ${dayMonth(moment, style)}`;

/** "March" */
export const monthName = (moment: Moment | Date, style?: DayStyle) =>
  dateParts(moment, { month: 'long' }, style);

/** "March 2026" */
export const monthYear = (moment: Moment | Date, style?: DayStyle) =>
  dateParts(moment, { month: 'long', year: 'numeric' }, style);
