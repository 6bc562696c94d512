import type { LocaleCode } from '@/contract/account';
import { stringsFor } from '@/strings/stringsFor';

/** "Sun 15 Mar": the date as it is written, whatever the time and zone behind it. */
export function shareDay(date: string | null | undefined, locale?: LocaleCode): string | null {
  const [, year, month, dayOfMonth] = /^(\d{4})-(\d{2})-(\d{2})/.exec(date ?? '')?.map(Number) ?? [];
  if (!year || !month || !dayOfMonth) return null;
  const day = new Date(Date.UTC(year, month - 1, dayOfMonth));
  if (day.getUTCMonth() !== month - 1) return null;
  const texts = stringsFor(locale).shareTextNL;
  return texts.day(texts.days[day.getUTCDay()]!, dayOfMonth, texts.months[month - 1]!);
}
