import { dayCount } from '@/core/format/dayCount';
import { weekdayDay } from '@/core/format/dates/dayWords';
import { dateTime, type Moment, timeOf } from '@/core/format/shortDate';

/** "Wed 23 Dec" */
export const dayLabel = (dayKey: string) => weekdayDay(dayKey);

type WhenWords = Record<'today' | 'tonight' | 'tomorrow', (clock: string) => string>;

/** "Tonight, 8:00 pm"; from the day after tomorrow on, the date. All by this phone's clock. */
export function relativeWhen(time: Moment, now: number, words: WhenWords) {
  const [days, clock] = [dayCount(time, now), timeOf(time)];
  if (days === 0) return words[new Date(time).getHours() >= 17 ? 'tonight' : 'today'](clock);
  return days === 1 ? words.tomorrow(clock) : dateTime(time);
}
