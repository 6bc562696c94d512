import type { LocaleCode } from '@/contract/account';

/** "2026-03-31" is "31 Mar" in every time zone. */
export function testedDay(day: string, locale: LocaleCode) {
  const [year = 0, month = 1, date = 1] = day.split('-').map(Number);
  return new Date(Date.UTC(year, month - 1, date)).toLocaleDateString(locale === 'hi' ? 'hi-IN' : 'en-IN', {
    day: 'numeric',
    month: 'short',
    timeZone: 'UTC',
  });
}
