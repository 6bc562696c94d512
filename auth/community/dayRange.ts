import { lastDayOf } from '@/contract/agreed/indiaDates';
import { dateParts } from '@/core/format/dates/dayWords';

const FAR_MS = 330 * 24 * 3_600_000;

const named = (date: Date, part: Intl.DateTimeFormatOptions) =>
  dateParts(date, part).replace(/^Sept$/, 'Sep');

/** "Sun 5 Mar", "5–7 Mar", "30 Sep – 2 Oct"; with the year when that is far off. */
export function dayRange(start: number | string, end: number | string): string {
  const [from, to] = [new Date(start), new Date(lastDayOf(start, end))];
  const year = from.getTime() - Date.now() < FAR_MS ? '' : ` ${from.getFullYear()}`;
  const [month, lastMonth] = [from, to].map((date) => named(date, { month: 'short' }));
  const sameYear = from.getFullYear() === to.getFullYear();
  if (from.toDateString() === to.toDateString())
    return `${named(from, { weekday: 'short' })} ${from.getDate()} ${month}${year}`;
  if (month !== lastMonth || !sameYear)
    return `${from.getDate()} ${month} – ${to.getDate()} ${lastMonth}${year}`;
  return `${from.getDate()}–${to.getDate()} ${month}${year}`;
}
