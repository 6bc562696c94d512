import { indiaWallClock, lastDayOf } from '@/contract/agreed/indiaDates';
import { ENGLISH, weekday as weekdayOf, weekdayDay, weekdayLong } from '@/core/format/dates/dayWords';
import { shortDate } from '@/core/format/shortDate';
import { displayClock } from '@/core/locale/displayClock';

import { indiaDaysBetween } from './trip';

type Locale = 'en' | 'hi';

const DAY_MS = 86_400_000;

const weekday = (iso: string, locale: Locale) => weekdayOf(iso, { locale, india: true });

/** "7", "7:30" */
const dial = (hour: number, minute: number) =>
  `${hour % 12 || 12}${minute ? `:${String(minute).padStart(2, '0')}` : ''}`;

const period = (hour: number) => (hour < 12 ? 'am' : 'pm');

/** "7 pm" in India; in Hindi as the rest of the app says times. */
function clock(iso: string, locale: Locale) {
  const india = new Date(indiaWallClock(Date.parse(iso)));
  const hour = india.getUTCHours();
  const time = dial(hour, india.getUTCMinutes());
  return (locale === 'hi' && displayClock()?.clock(time, hour)) || `${time} ${period(hour)}`;
}

/** "Sat 7:30 pm" */
export const slotWord = (iso: string, locale: Locale) => `${weekday(iso, locale)} ${clock(iso, locale)}`;

/** "Sat, 7 pm"; over two to seven days "Sat–Mon, 7 pm", and with the end "Sat–Mon, 7 pm–5 pm". */
export function eventWhen(
  startsAt: string,
  endsAt: string | null | undefined,
  locale: Locale,
  withEnd = false,
) {
  const [day, time] = [weekday(startsAt, locale), clock(startsAt, locale)];
  const last = lastDayOf(startsAt, endsAt ?? startsAt);
  const span = indiaDaysBetween(Date.parse(startsAt), Date.parse(last));
  if (!endsAt || !(span >= 1 && span <= 6)) return `${day}, ${time}`;
  return `${day}–${weekday(last, locale)}, ${time}${withEnd ? `–${clock(endsAt, locale)}` : ''}`;
}

/** "Sat 12 Jul, 7 pm": in English, by the phone's own clock. */
export function sessionWhen(iso: string) {
  const date = new Date(iso);
  const hour = date.getHours();
  return `${weekdayDay(date, ENGLISH)}, ${dial(hour, date.getMinutes())} ${period(hour)}`;
}

/** Read at noon, a date stays on its day. */
const noonOf = (date: string) => Date.parse(`${date}T12:00:00+05:30`);

export const dayLabel = (date: string) => shortDate(date);

/** "Saturday" for a day of the coming week, else its date. */
export function dueLabel(date: string, locale: Locale, now: number) {
  const days = (noonOf(date) - now) / DAY_MS;
  if (!(days > 0 && days < 6.5)) return dayLabel(date);
  return weekdayLong(noonOf(date), { locale, india: true });
}
