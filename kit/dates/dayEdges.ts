import { dateToField, fieldToDate } from './fieldDate';

/** The midnight at which a day begins. Null for a day that no calendar has. */
export function startOfDay(day: string) {
  const start = fieldToDate(day, 'date');
  return start && dateToField(start, 'date') === day.trim() ? start : null;
}

/** The last second of a day on this phone. */
export function endOfDay(day: string) {
  const start = startOfDay(day);
  return start && new Date(start.setHours(23, 59, 59)).toISOString();
}
