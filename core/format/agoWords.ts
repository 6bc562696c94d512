import type { Strings } from '@/strings/Strings';

import { timeAgo } from './timeAgo';

/** How long ago, in short words; from a week on the date leads. */
export function agoWords(at: string, strings: Pick<Strings, 'commerce'>, now = Date.now()) {
  const { ago } = strings.commerce;
  const seconds = Math.max(0, Math.round((now - Date.parse(at)) / 1000));
  if (seconds < 60) return ago.now;
  const minutes = Math.round(seconds / 60);
  if (minutes < 60) return ago.min(minutes);
  const hours = Math.round(minutes / 60);
  if (hours < 24) return ago.hr(hours);
  const days = Math.round(hours / 24);
  if (days < 7) return ago.day(days);
  return days < 60 ? `${timeAgo(at, now)} · ${ago.day(days)}` : timeAgo(at, now);
}
