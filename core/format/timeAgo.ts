import { platformTime } from '@/core/clock/platformTime';
import { activeLocale } from '@/core/locale/activeLocale';
import type { Strings } from '@/strings/Strings';
import { stringsFor } from '@/strings/stringsFor';
import { type Moment, shortDate } from './shortDate';

/** In its largest unit, and in whole days. */
export function ageOf(ageMs: number, { commerce: { ago } }: Pick<Strings, 'commerce'>) {
  const seconds = Math.round(ageMs / 1000);
  const minutes = Math.round(seconds / 60);
  const hours = Math.round(minutes / 60);
  const days = Math.round(hours / 24);
  if (seconds < 60) return { words: ago.now, days };
  if (minutes < 60) return { words: ago.min(minutes), days };
  return { words: hours < 24 ? ago.hr(hours) : ago.day(days), days };
}

/** How long ago something was: minutes, hours or days; from a week on its date. */
export function timeAgo(moment: Moment, now = platformTime()): string {
  const age = now - new Date(moment).getTime();
  if (Number.isNaN(age)) return '';
  const { words, days } = ageOf(age, stringsFor(activeLocale()));
  return days < 7 ? words : shortDate(moment);
}
