/*
 * Finds the coming 06:00 in India: today's while it is still ahead, otherwise tomorrow's, also at
 * exactly 06:00.
 */
import { addDays, indiaDate } from '@/contract/agreed/indiaDates';
import { platformTime } from '@/core/clock/platformTime';

const sixOn = (day: string) => Date.parse(`${day}T06:00:00+05:30`);

/** The next 06:00 in India, and its day there. */
export function nextSixAm(now = platformTime()) {
  const today = indiaDate(now);
  const day = sixOn(today) > now ? today : addDays(today, 1);
  return { at: new Date(sixOn(day)).toISOString(), day };
}
