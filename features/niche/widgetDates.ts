import { istDayKey } from '@/core/format/dayKeys';
import { dayLong } from '@/core/format/dayLabels';
import { dateTime, type Moment, timeOf } from '@/core/format/shortDate';

/** "Wed 23 Dec" */
export const dayLabel = (dayKey: string) => dayLong(dayKey).replace(',', '');

type WhenWords = Record<'today' | 'tonight' | 'tomorrow', (clock: string) => string>;

/** "Tonight, 8:00 pm"; from the day after tomorrow on, the date. */
export function relativeWhen(time: Moment, now: number, words: WhenWords) {
  const day = istDayKey(time);
  const hourInIndia = new Date(new Date(time).getTime() + 19_800_000).getUTCHours();
  if (day === istDayKey(now)) return words[hourInIndia >= 17 ? 'tonight' : 'today'](timeOf(time));
  return day === istDayKey(now + 86_400_000) ? words.tomorrow(timeOf(time)) : dateTime(time);
}
