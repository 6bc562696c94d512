import type { WeekNumbers, WeekSummary } from '@/contract/summaries';
import { istDayKey } from '@/core/format/dayKeys';
import { shortDate } from '@/core/format/shortDate';

const DAY = 86_400_000;

export const isQuiet = ({ stats }: WeekNumbers) => stats.posts + stats.comments === 0;

/** The first clause of a mood: "Curious, a bit restless" is "curious". */
export const moodWord = (mood: string) =>
  mood
    .replace(/[,.:;—–].*/s, '')
    .trim()
    .toLowerCase();

/** "12 – 18 Jan" rather than "12 Jan – 18 Jan". */
export function weekWords(first: string, last: string) {
  const [day, month] = first.split(' ');
  return `${month && last.endsWith(` ${month}`) ? day : first} – ${last}`;
}

/** The first and the last day of a week in India, whose end is the moment after it. */
export const summaryDates = ({ weekStart, weekEnd }: Pick<WeekSummary, 'weekStart' | 'weekEnd'>) =>
  weekWords(shortDate(istDayKey(weekStart)), shortDate(istDayKey(Date.parse(weekEnd) - DAY)));

/** What an event that was written for the creator still lacks. */
export const draftMissing = (draft: {
  pricePaise?: number | null;
  location?: string | null;
  meetingUrl?: string | null;
}) => ({ price: draft.pricePaise === 0, place: !draft.location && !draft.meetingUrl });

/** What three invited friends and one's own welcome come to. */
export const rewardExample = (each: number, own: number) => 3 * each + own;
