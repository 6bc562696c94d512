import { dayOfKey } from '@/core/format/dayKeys';
import { type Moment, shortDate } from '@/core/format/shortDate';

const inEnglish = (date: Date, fields: Intl.DateTimeFormatOptions) =>
  date
    .toLocaleString('en-IN', fields)
    .replace(',', '')
    .replace(/\bSept\b/, 'Sep');

const dayOf = (date: Date) =>
  `${inEnglish(date, { weekday: 'short' })} ${inEnglish(date, { day: 'numeric', month: 'short' })}`;

const hourOf = (moment: Moment) =>
  new Date(moment)
    .toLocaleTimeString('en-IN', { hour: 'numeric', minute: '2-digit', hour12: true })
    .toLowerCase()
    .replace(/\s+/g, ' ');

/** A day such as "2026-09-05", the same in every zone. */
export const ymd = (day: string) => shortDate(dayOfKey(day).getTime());

/** "Thu 5 Sep" */
export const weekdayYmd = (day: string) => dayOf(dayOfKey(day));

export const weekdayDate = (moment: Moment) => dayOf(new Date(moment));

/** "5:30 pm Thu" */
export const clockDay = (moment: Moment) =>
  `${hourOf(moment)} ${inEnglish(new Date(moment), { weekday: 'short' })}`;

/** "9:30" in the morning, "5:00 pm" after it. */
export const clock = (moment: Moment) => hourOf(moment).replace(/ am$/, '');

/** "Thu 5 Sep, 5 pm" */
export const dayTime = (moment: Moment) => `${weekdayDate(moment)}, ${hourOf(moment).replace(':00', '')}`;
