import { addDays, daysBetween } from '@/contract/agreed/indiaDates';
import { istDate } from '../programDays';

/** How far ahead a run may begin. */
export const START_AHEAD_DAYS = 90;

/** Sunday is 0. Of the date itself, wherever the phone is. */
export const weekdayOf = (date: string) => new Date(`${date}T00:00:00Z`).getUTCDay();

export const startAllowed = (date: string, mondayOnly: boolean) =>
  date >= istDate(0) && date <= istDate(START_AHEAD_DAYS) && (!mondayOnly || weekdayOf(date) === 1);

/** In days: 0 on a Monday. */
export const firstMondayOffset = (today = istDate(0)) => (8 - weekdayOf(today)) % 7;

/** The first day of a month, so many months from this one. */
export function monthStart(offset: number) {
  const [year = 0, month = 1] = istDate(0).split('-').map(Number);
  return new Date(Date.UTC(year, month - 1 + offset, 1)).toISOString().slice(0, 10);
}

/** A month in rows of seven, Monday first; blanks fill the ends. */
export function monthRows(offset: number): (string | null)[][] {
  const first = monthStart(offset);
  const length = daysBetween(first, monthStart(offset + 1));
  const cells: (string | null)[] = [
    ...Array.from({ length: (weekdayOf(first) + 6) % 7 }, () => null),
    ...Array.from({ length }, (_, at) => addDays(first, at)),
  ];
  while (cells.length % 7) cells.push(null);
  return Array.from({ length: cells.length / 7 }, (_, row) => cells.slice(row * 7, row * 7 + 7));
}
