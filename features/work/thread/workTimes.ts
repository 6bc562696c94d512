import { dayOfKey } from '@/core/format/dayKeys';
import { type Moment, shortDate, timeOf } from '@/core/format/shortDate';
import { displayClock } from '@/core/locale/displayClock';

const inWords = (date: Date, fields: Intl.DateTimeFormatOptions) =>
  date
    .toLocaleString(displayClock()?.dateLocale ?? 'en-IN', fields)
    .replace(',', '')
    .replace(/\bSept\b/, 'Sep');

const dayOf = (date: Date) =>
  `${inWords(date, { weekday: 'short' })} ${inWords(date, { day: 'numeric', month: 'short' })}`;

/** A day such as "2026-09-05", the same in every zone. */
export const ymd = (day: string) => shortDate(dayOfKey(day).getTime());

/** "Thu 5 Sep" */
export const weekdayYmd = (day: string) => dayOf(dayOfKey(day));

export const weekdayDate = (moment: Moment) => dayOf(new Date(moment));

/** "5:30 pm Thu" */
export const clockDay = (moment: Moment) =>
  `${timeOf(moment)} ${inWords(new Date(moment), { weekday: 'short' })}`;

/** "9:30" in the morning, "5:00 pm" after it. */
export const clock = (moment: Moment) => timeOf(moment).replace(/ am$/, '');

/** "Thu 5 Sep, 5 pm" */
export const dayTime = (moment: Moment) => `${weekdayDate(moment)}, ${timeOf(moment).replace(':00 ', ' ')}`;
