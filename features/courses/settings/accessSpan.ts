import { startOfDay } from '../editor/dripPick';

export type CourseExpiryMode = 'forever' | 'days' | 'date';

/** The last second of a day on this phone. */
export function endOfDay(day: string) {
  const start = startOfDay(day);
  return start && new Date(start.setHours(23, 59, 59)).toISOString();
}
