import { activeLocale } from '@/core/locale/activeLocale';
import { stringsFor } from '@/strings/stringsFor';
import { type Moment, shortDate } from './shortDate';

/** How long ago something was: minutes, hours or days; from a week on its date. */
export function timeAgo(moment: Moment, now = Date.now()): string {
  const age = now - new Date(moment).getTime();
  if (Number.isNaN(age)) return '';
  const { ago } = stringsFor(activeLocale()).commerce;
  const seconds = Math.round(age / 1000);
  if (seconds < 60) return ago.now;
  const minutes = Math.round(seconds / 60);
  if (minutes < 60) return ago.min(minutes);
  const hours = Math.round(minutes / 60);
  if (hours < 24) return ago.hr(hours);
  const days = Math.round(hours / 24);
  return days < 7 ? ago.day(days) : shortDate(moment);
}
