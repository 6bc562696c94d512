import type { LocaleCode } from '@/contract/account';
import { platformTime } from '@/core/clock/platformTime';
import { dayMonth, weekday } from '@/core/format/dates/dayWords';
import { clockTime } from '@/core/format/shortDate';
import type { Strings } from '@/strings/Strings';

export const DAY = 86_400_000;
export const HOUR = 3_600_000;

type Words = Strings['nicheA']['alerts'];

export const shortWeekday = (iso: string, locale: LocaleCode) => weekday(iso, { locale });

export const isToday = (iso: string, now = platformTime()) =>
  new Date(iso).toDateString() === new Date(now).toDateString();

export function closesWords(
  iso: string,
  locale: LocaleCode,
  words: Pick<Words, 'closesIn' | 'closesOn'>,
  now = platformTime(),
) {
  const days = Math.ceil((Date.parse(iso) - now) / DAY);
  return days <= 7 ? words.closesIn(Math.max(1, days)) : words.closesOn(dayMonth(iso, { locale }));
}

export function ageWords(
  iso: string,
  words: Pick<Words, 'justNow' | 'minutesAgo' | 'hoursAgo' | 'daysAgo'>,
  now = platformTime(),
) {
  const minutes = Math.max(0, Math.floor((now - Date.parse(iso)) / 60_000));
  if (minutes < 1) return words.justNow;
  if (minutes < 60) return words.minutesAgo(minutes);
  return minutes < 1440
    ? words.hoursAgo(Math.floor(minutes / 60))
    : words.daysAgo(Math.floor(minutes / 1440));
}

export const postedWords = (iso: string, locale: LocaleCode, now = platformTime()) =>
  isToday(iso, now) ? clockTime(iso) : dayMonth(iso, { locale });

/** When a deal of the list ends; null when that is far off. */
export function dealEnds(expiresAt: string | undefined, now: number, locale: LocaleCode, words: Words) {
  const left = expiresAt ? Date.parse(expiresAt) - now : Infinity;
  if (left <= DAY) return words.closesInHours(Math.max(1, Math.floor(left / HOUR)));
  if (left <= 2 * DAY) return words.closesTomorrow;
  return expiresAt && left <= 7 * DAY ? words.closesOnDay(shortWeekday(expiresAt, locale)) : null;
}

/** The first two of a list that end within two days, in words. */
export const endingSoon = (deals: readonly { expiresAt?: string }[], now: number, words: Words) =>
  deals
    .map(({ expiresAt }) => (expiresAt ? Date.parse(expiresAt) - now : Infinity))
    .filter((left) => left <= 2 * DAY)
    .map((left) => (left <= DAY ? words.hoursLeft(Math.max(1, Math.floor(left / HOUR))) : words.tomorrow))
    .slice(0, 2);

/** A product without its variant: "Redmi Note 13 5G, 128 GB" is a Redmi Note 13. */
export const shortName = (product: string) => product.split(',', 1)[0]!.replace(/\s+[345]G$/i, '');
