import type { WeekSummary } from '@/contract/summaries';

export const isQuiet = ({ stats }: WeekSummary) => stats.posts + stats.comments === 0;

/** The first clause of a mood: "Curious, a bit restless" is "curious". */
export const moodWord = (mood: string) =>
  mood
    .replace(/[,.:;—–].*/s, '')
    .trim()
    .toLowerCase();
