import type { LocaleCode } from '@/contract/account';
import { dateParts } from '@/core/format/dates/dayWords';

/** "2026-03-31" is "31 Mar" in every time zone. */
export function testedDay(day: string, locale: LocaleCode) {
  const [year = 0, month = 1, date = 1] = day.split('-').map(Number);
  return dateParts(
    Date.UTC(year, month - 1, date),
    { day: 'numeric', month: 'short', timeZone: 'UTC' },
    { locale },
  );
}
