import { dateParts } from '@/core/format/dates/dayWords';

import { WEEKDAY_ORDER } from './slotRules';

/** Days that follow each other, from Monday on. */
export function runs(weekdays: readonly number[]) {
  const all: number[][] = [];
  for (const day of WEEKDAY_ORDER.filter((each) => weekdays.includes(each))) {
    const run = all.at(-1);
    if (run?.at(-1) === (day + 6) % 7) run.push(day);
    else all.push([day]);
  }
  return all;
}

/** 7 January 2024 was a Sunday. */
export const weekdayName = (day: number, weekday: 'short' | 'long' = 'short') =>
  dateParts(new Date(2024, 0, 7 + day), { weekday });

/** "Monday", "Mon to Fri". */
export const runLabel = ([first = 0, ...rest]: number[], fromTo: (first: string, last: string) => string) =>
  rest.length === 0 ? weekdayName(first, 'long') : fromTo(weekdayName(first), weekdayName(rest.at(-1)!));
