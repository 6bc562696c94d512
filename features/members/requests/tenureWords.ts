import type { p17Members } from '@/strings/en/p17Members';

const DAY = 86_400_000;

/** How long somebody has been in the community, in the largest unit that still says something. */
export function tenureWords(memberSince: string, now: number, words: typeof p17Members.requests.tenure) {
  const days = Math.floor((now - Date.parse(memberSince)) / DAY);
  if (days < 1) return words.today;
  if (days < 14) return words.days(days);
  if (days < 60) return words.weeks(Math.floor(days / 7));
  return days < 730 ? words.months(Math.floor(days / 30)) : words.years(Math.floor(days / 365));
}
