import { platformTime } from '@/core/clock/platformTime';
import type { Strings } from '@/strings/Strings';

import { ageOf, timeAgo } from './timeAgo';

/** How long ago, in short words; from a week on the date leads. */
export function agoWords(at: string, strings: Pick<Strings, 'commerce'>, now = platformTime()) {
  const { words, days } = ageOf(now - Date.parse(at), strings);
  if (days < 7) return words;
  return days < 60 ? `${timeAgo(at, now)} · ${words}` : timeAgo(at, now);
}
