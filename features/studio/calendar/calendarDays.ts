import type { CalendarEntry } from '@/contract/calendar';
import { byText } from '@/core/format/byText';
import { dateParts, ENGLISH, monthYear, weekdayLong } from '@/core/format/dates/dayWords';
import { threeLetterMonths } from '@/core/format/shortDate';

type Dated = Pick<CalendarEntry, 'id' | 'at' | 'endsAt'>;

/** The local midnight of the day on which a moment falls. Days are told by it. */
export const dayOf = (moment: string | number) => new Date(moment).setHours(0, 0, 0, 0);

export function addDays(day: number, days: number) {
  const date = new Date(day);
  return new Date(date.getFullYear(), date.getMonth(), date.getDate() + days).getTime();
}

/** The first and the last day of an entry. The moment at which it ends is no longer part of it. */
export function spanOf({ at, endsAt }: Pick<Dated, 'at' | 'endsAt'>) {
  const first = dayOf(at);
  return { first, last: endsAt ? Math.max(first, dayOf(Date.parse(endsAt) - 1)) : first };
}

export function isSpan(entry: Pick<Dated, 'at' | 'endsAt'>) {
  const { first, last } = spanOf(entry);
  return last > first;
}

export function covers(entry: Pick<Dated, 'at' | 'endsAt'>, day: number) {
  const { first, last } = spanOf(entry);
  return first <= day && day <= last;
}

/** A lane for each entry of several days, so that no two bars of a lane meet on a day. */
export function laneMap(entries: readonly Dated[]) {
  const lastDays: number[] = [];
  const spans = entries.filter(isSpan).toSorted((a, b) => byText(a.at, b.at) || byText(a.id, b.id));
  return new Map(
    spans.map((entry) => {
      const { first, last } = spanOf(entry);
      const free = lastDays.findIndex((taken) => taken < first);
      const lane = free < 0 ? lastDays.length : free;
      lastDays[lane] = last;
      return [entry.id, lane] as const;
    }),
  );
}

export const isMonday = (day: number) => new Date(day).getDay() === 1;

export const weekOf = (day: number) => addDays(day, -((new Date(day).getDay() + 6) % 7));

export const daysFrom = (first: number, count: number) =>
  Array.from({ length: count }, (_, at) => addDays(first, at));

export const monthOf = (day: number) => new Date(day).setDate(1);

export const monthAfter = (month: number, months: number) => {
  const date = new Date(month);
  return new Date(date.getFullYear(), date.getMonth() + months, 1).getTime();
};

export const GRID_DAYS = 42;

/** Today when it is among the days that are shown, else the first of them. */
export const dayToSelect = (first: number, end: number, today: number) =>
  first <= today && today < end ? today : first;

const written = (moment: string | number, options: Intl.DateTimeFormatOptions) =>
  threeLetterMonths(dateParts(moment, options, ENGLISH));

const DAY_MONTH = { day: 'numeric', month: 'short' } as const;

export const dayHead = (day: number) => written(day, { weekday: 'short', ...DAY_MONTH });
export const weekdayName = (day: number) => weekdayLong(day, ENGLISH);
export const weekdayLetter = (day: number) => dateParts(day, { weekday: 'narrow' }, ENGLISH);
export const monthName = (month: number) => monthYear(month, ENGLISH);

export const clockOf = (moment: string) =>
  new Date(moment).toLocaleTimeString('en-IN', { hour: '2-digit', minute: '2-digit' });

/** "3–5 Oct", or "28 Sep – 3 Oct". */
export function daysLabel(first: number, last: number) {
  const sameMonth = new Date(first).getMonth() === new Date(last).getMonth();
  const end = written(last, DAY_MONTH);
  return sameMonth ? `${new Date(first).getDate()}–${end}` : `${written(first, DAY_MONTH)} – ${end}`;
}

export function timeLabel(entry: Pick<CalendarEntry, 'at' | 'endsAt' | 'allDay'>, allDay: string) {
  const { first, last } = spanOf(entry);
  if (last > first) return daysLabel(first, last);
  return entry.allDay ? allDay : clockOf(entry.at);
}
