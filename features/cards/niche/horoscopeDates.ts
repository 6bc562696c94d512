/*
 * Puts the days and periods of horoscope readings into words, and lengths of time too. Days travel
 * as year-month-day keys and are turned into a moment at noon before any formatting, which keeps
 * them clear of midnight in either time zone used here. "Today" is the day in India, whatever the
 * phone's zone.
 */
import type { HoroscopePeriod, HoroscopeReading } from '@/contract/nichePosts';
import { platformTime } from '@/core/clock/platformTime';
import { dateParts, ENGLISH } from '@/core/format/dates/dayWords';
import { istDayKey } from '@/core/format/dayKeys';
import { hoursMinutes } from '@/core/format/hoursMinutes';
import { monthSince } from '@/core/format/monthSince';
import { shortDate, threeLetterMonths } from '@/core/format/shortDate';

const DAY_MS = 86_400_000;
/**
 * Noon UTC is 17:30 in India, so the moment falls on the same calendar day in both zones.
 */
const noonOf = (day: string) => Date.parse(`${day}T12:00:00Z`);
const written = (ms: number, options: Intl.DateTimeFormatOptions) => dateParts(ms, options, ENGLISH);
const DAY_MONTH = { day: 'numeric', month: 'short' } as const;

/** "23 Dec" */
export const dayLabel = (day: string) => shortDate(day);

interface WhenWords {
  today: string;
  yesterday: string;
  thisWeek: string;
  thisMonth: string;
  weekOf: (day: string) => string;
}

/** When a reading is for, and the days that it covers. */
export function horoscopeWhen(
  day: string,
  period: HoroscopePeriod | undefined,
  words: WhenWords,
  now = platformTime(),
) {
  const today = istDayKey(now);
  if (period === 'month') {
    const span = monthSince(noonOf(day));
    // The first seven characters of a key are its year and month, so the same month of another
    // year does not match.
    return { when: day.slice(0, 7) === today.slice(0, 7) ? words.thisMonth : span, span };
  }
  if (period === 'week') {
    // A week counts its first day, hence six days more: one that starts on the 3rd ends on the
    // 9th.
    const end = istDayKey(noonOf(day) + 6 * DAY_MS);
    // Keys of this form sort as text in the order of the days, so plain comparison works, with
    // both ends included.
    const when = day <= today && today <= end ? words.thisWeek : words.weekOf(dayLabel(day));
    return { when, span: `${dayLabel(day)} – ${dayLabel(end)}` };
  }
  const span = threeLetterMonths(written(noonOf(day), { weekday: 'short', ...DAY_MONTH, timeZone: 'UTC' }));
  if (day === today) return { when: words.today, span };
  return { when: day === istDayKey(now - DAY_MS) ? words.yesterday : dayLabel(day), span };
}

/** The date line of a reading's card. */
export function whenOf(reading?: Partial<Pick<HoroscopeReading, 'period' | 'date' | 'endDate'>> | null) {
  // A missing day falls back to the present moment.
  const at = (day: string | undefined) => (day ? Date.parse(`${day}T12:00:00+05:30`) : platformTime());
  const { period, date, endDate } = reading ?? {};
  if (period === 'month') return written(at(date), { month: 'long', year: 'numeric' });
  // A week without an end date is written like a single day below.
  if (period === 'week' && endDate)
    return threeLetterMonths(`${written(at(date), DAY_MONTH)} – ${written(at(endDate), DAY_MONTH)}`);
  return threeLetterMonths(written(at(date), { weekday: 'short', ...DAY_MONTH })).replaceAll(',', '');
}

/** The last day itself is still open. */
export const applyClosed = (lastDay: string | null | undefined, now = platformTime()) =>
  lastDay ? istDayKey(now) > lastDay : false;

/**
 * Rounds before it chooses the form, so 59.6 becomes 60 and is written in hours. Negative lengths
 * become 0. `hoursMinutes` is given seconds: 90 minutes go in as 5400.
 */
export function lengthWords(minutes: number, inMinutes: (minutes: number) => string) {
  const whole = Math.max(0, Math.round(minutes));
  return whole < 60 ? inMinutes(whole) : hoursMinutes(whole * 60);
}
