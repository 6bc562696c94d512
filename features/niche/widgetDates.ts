import { indiaWallClock } from '@/contract/agreed/indiaDates';
import { istDayKey } from '@/core/format/dayKeys';
import { weekdayDay } from '@/core/format/dates/dayWords';
import { dateTime, type Moment, timeOf } from '@/core/format/shortDate';

/** "Wed 23 Dec" */
export const dayLabel = (dayKey: string) => weekdayDay(dayKey);

type WhenWords = Record<'today' | 'tonight' | 'tomorrow', (clock: string) => string>;

/** "Tonight, 8:00 pm"; from the day after tomorrow on, the date. */
export function relativeWhen(time: Moment, now: number, words: WhenWords) {
  const day = istDayKey(time);
  const hourInIndia = Number(indiaWallClock(new Date(time).getTime()).slice(11, 13));
  if (day === istDayKey(now)) return words[hourInIndia >= 17 ? 'tonight' : 'today'](timeOf(time));
  return day === istDayKey(now + 86_400_000) ? words.tomorrow(timeOf(time)) : dateTime(time);
}
