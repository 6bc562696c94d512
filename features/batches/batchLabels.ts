import { indiaDate } from '@/contract/agreed/indiaDates';
import type { Batch, BatchSchedule, Weekday } from '@/contract/batches';
import type { NicheKey } from '@/contract/niche';
import { dayCount } from '@/core/format/dayCount';
import { dateParts, dayMonth, weekday } from '@/core/format/dates/dayWords';
import { ampm } from '@/core/format/callTime';
import { type Moment, timeOf } from '@/core/format/shortDate';
import { displayClock } from '@/core/locale/displayClock';
import type { Strings } from '@/strings/Strings';

export const WEEKDAYS: readonly Weekday[] = ['MO', 'TU', 'WE', 'TH', 'FR', 'SA', 'SU'];

/** The weekday of a calendar date, wherever the phone is. */
export const weekdayOf = (date: string) => WEEKDAYS[(new Date(date).getUTCDay() + 6) % 7]!;

/** What people call a batch. */
export function wordOf(
  { forMinors, feeMode }: Pick<Batch, 'forMinors' | 'feeMode'>,
  niche: NicheKey | null | undefined,
) {
  if (forMinors && niche === 'parenting_kids') return 'class';
  return feeMode === 'one_time' || niche === 'coding_skills' || niche === 'business' ? 'cohort' : 'batch';
}

export const intlLocale = (lang = 'en') => (lang.startsWith('hi') ? 'hi-IN' : 'en-IN');

/** "2026-03" */
export const istMonth = (ms: number) => indiaDate(ms).slice(0, 7);

/** "Mon, Wed & Fri" */
export const joinedWithAnd = (names: readonly string[]) =>
  names.length > 1 ? `${names.slice(0, -1).join(', ')} & ${names.at(-1)}` : (names[0] ?? '');

/** Hindi says the part of the day before the time. */
const hasOwnClock = (lang: string) => lang.startsWith('hi') && displayClock() !== null;

/** "19:30" is "7:30 PM" and "19:00" is "7 PM", wherever the device is. */
export function clockLabel(clock: string, lang = 'en') {
  if (hasOwnClock(lang)) return ampm(clock);
  const [hours = 0, minutes = 0] = clock.split(':').map(Number);
  return new Date(2026, 0, 1, hours, minutes)
    .toLocaleTimeString(intlLocale(lang), { hour: 'numeric', ...(minutes > 0 && { minute: '2-digit' }) })
    .replace(/\b[ap]m\b/, (half) => half.toUpperCase());
}

export function scheduleLabel(
  schedule: BatchSchedule | null | undefined,
  strings: Pick<Strings, 'batches'>,
  lang = 'en',
) {
  if (!schedule) return '';
  const names = WEEKDAYS.filter((code) => schedule.days.includes(code)).map(
    (code) => strings.batches.dayShort[code],
  );
  const days = names.length === WEEKDAYS.length ? strings.batches.everyDay : joinedWithAnd(names);
  return [days, clockLabel(schedule.time, lang)].filter(Boolean).join(', ');
}

/** "March", with its year when that is not this one. */
export function monthLabel(month: string, lang = 'en') {
  const date = new Date(`${month}-15T12:00:00+05:30`);
  const isThisYear = date.getFullYear() === new Date().getFullYear();
  return dateParts(date, { month: 'long', ...(!isThisYear && { year: 'numeric' }) }, { locale: lang });
}

/** "9 Mar" */
export const dayLabel = (moment: Moment, lang = 'en') => dayMonth(moment, { locale: lang });

export const periodStartLabel = (month: string, lang = 'en') => dayLabel(`${month}-01T12:00:00+05:30`, lang);

/** "7:30 PM" */
export function classClock(moment: string, lang = 'en') {
  if (hasOwnClock(lang)) return timeOf(moment);
  const parts = { hour: 'numeric', minute: '2-digit' } as const;
  return new Date(moment).toLocaleTimeString(intlLocale(lang), parts).toUpperCase();
}

/** "Mon 9 Mar, 7:30 PM" */
export const classTime = (startsAt: string, lang = 'en') =>
  `${weekday(startsAt, { locale: lang })} ${dayLabel(startsAt, lang)}, ${classClock(startsAt, lang)}`;

/** In days of this device: tomorrow is 1, yesterday −1. */
export const daysUntil = dayCount;
