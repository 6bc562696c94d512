import { lastDayOf } from '@/contract/agreed/indiaDates';

import { type Moment, shortDate, timeOf } from './shortDate';

/** "5–8 Mar", "30 Mar – 2 Apr", or one date for times on the same day. */
export function dateRange(start: Moment, end: Moment): string {
  const last = lastDayOf(start, end);
  const [from, to] = [new Date(start), new Date(last)];
  if (from.toDateString() === to.toDateString()) return shortDate(start);
  const sameMonth = from.getMonth() === to.getMonth() && from.getFullYear() === to.getFullYear();
  return sameMonth ? `${from.getDate()}–${shortDate(last)}` : `${shortDate(start)} – ${shortDate(last)}`;
}

/** The range, and the time at which it begins. */
export const dateRangeAt = (start: Moment, end: Moment) => `${dateRange(start, end)}, ${timeOf(start)}`;
