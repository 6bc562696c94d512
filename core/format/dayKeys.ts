import { indiaDate } from '@/contract/agreed/indiaDates';
import { platformTime } from '@/core/clock/platformTime';

import type { Moment } from './shortDate';

/** Days as "2026-03-09". */
const keyOf = (year: number, month: number, day: number) =>
  [year, String(month).padStart(2, '0'), String(day).padStart(2, '0')].join('-');

/** The day in India, where schedules and deadlines count; empty for a text that is no time. */
export function istDayKey(moment: Moment) {
  const time = new Date(moment).getTime();
  return Number.isNaN(time) ? '' : indiaDate(time);
}

/** Today on this device. */
export function todayKey() {
  const now = new Date(platformTime());
  return keyOf(now.getFullYear(), now.getMonth() + 1, now.getDate());
}

/** The day that a key names, as it begins on this device. */
export function dayOfKey(key: string) {
  const [year = 0, month, day] = key.split('-').map(Number);
  return new Date(year, (month || 1) - 1, day || 1);
}
