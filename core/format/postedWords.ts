/*
 * Picks the words for a post's age, with the wording, date format and current time passed in.
 */
import { platformTime } from '@/core/clock/platformTime';

export interface PostedWords {
  now: string;
  min: (minutes: number) => string;
  hr: (hours: number) => string;
  yesterday: string;
  on: (date: string) => string;
}

/** How long ago something was posted; before this morning, on which day. */
export function postedWords(
  iso: string,
  words: PostedWords,
  formatDate: (iso: string) => string,
  now: number = platformTime(),
) {
  const at = new Date(iso).getTime();
  // A post from a clock that runs ahead counts as just now.
  const minutes = Math.max(0, Math.floor((now - at) / 60_000));
  if (minutes < 1) return words.now;
  // This comes before the day is looked at, so 23:50 read at 00:10 is 20 minutes ago, not
  // yesterday.
  if (minutes < 60) return words.min(minutes);
  const day = new Date(now);
  day.setHours(0, 0, 0, 0);
  if (at >= day.getTime()) return words.hr(Math.floor(minutes / 60));
  day.setDate(day.getDate() - 1);
  return at >= day.getTime() ? words.yesterday : words.on(formatDate(iso));
}
