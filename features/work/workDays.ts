import { INDIA, weekdayDay } from '@/core/format/dates/dayWords';

/** The date in India, so many days from today. */
export const istDay = (offset = 0) =>
  new Date(Date.now() + offset * 86_400_000 + 19_800_000).toISOString().slice(0, 10);

/** "Thu 5 Sep" */
export const dayLabel = (date: string) => weekdayDay(date, INDIA);
