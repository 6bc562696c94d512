import { addDays } from './indiaDates';

/** Whether a group is there for all the months that are given from this day on. */
export const hasTimeFor = (months: number, from: string, lastDay: string) =>
  addDays(from, 30 * months) <= lastDay;
