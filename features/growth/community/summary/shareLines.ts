import type { WeekSummary } from '@/contract/summaries';

import { summaryDates } from '../../weekWords';

interface Words {
  mostAsked: string;
  mood: string;
  tryPosting: string;
}

/** A week as plain text, for whoever the creator sends it to. */
export function shareLines(week: WeekSummary, words: Words) {
  const { headline, mood, mostAsked, tryPosting } = week.summary;
  return [
    summaryDates(week),
    headline,
    ...mostAsked.slice(0, 1).map(({ question }) => `${words.mostAsked}: ${question}`),
    `${words.mood} ${mood}`,
    `${words.tryPosting}: ${tryPosting}`,
  ].join('\n');
}

/** A post with a link below it, unless its words hold the link already. */
export const withLink = (body: string, link: string | null) =>
  link && !body.includes(link) ? `${body}\n\n${link}` : body;
