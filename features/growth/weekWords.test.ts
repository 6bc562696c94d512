import type { WeekSummary } from '@/contract/summaries';

import { shareLines, withLink } from './community/summary/shareLines';
import { limitOf } from './community/summary/useWeek';
import { draftMissing, isQuiet, moodWord, rewardExample, summaryDates, weekWords } from './weekWords';

const year = new Date().getFullYear();
const week: WeekSummary = {
  id: 'w',
  weekStart: `${year}-01-04T18:30:00.000Z`,
  weekEnd: `${year}-01-11T18:30:00.000Z`,
  stats: { posts: 0, comments: 0, joins: 3, orders: 1, salesPaise: 100 },
  summary: { headline: 'Hills', mood: 'Curious, a bit restless', tryPosting: 'Ask', mostAsked: [] },
};

test.each([
  ['12 Jan', '18 Jan', '12 – 18 Jan'],
  ['28 Jan', '3 Feb', '28 Jan – 3 Feb'],
  ['Monday', '18 Jan', 'Monday – 18 Jan'],
])('a week from %s to %s', (first, last, words) => expect(weekWords(first, last)).toBe(words));

test('a week ends on the day before its end; only its messages make it lively', () => {
  expect(summaryDates(week)).toBe('5 – 11 Jan');
  expect(isQuiet(week)).toBe(true);
});

test.each([
  ['Curious, a bit restless', 'curious'],
  ['Upbeat — and proud', 'upbeat'],
  ['Laid-back', 'laid-back'],
])('the mood "%s" is %s', (mood, word) => expect(moodWord(mood)).toBe(word));

test('what a draft lacks, and what a reward comes to', () => {
  expect(draftMissing({ location: '' })).toEqual({ price: false, place: true });
  expect(draftMissing({ pricePaise: 0, meetingUrl: 'https://a.in' })).toEqual({ price: true, place: false });
  expect(rewardExample(50, 25)).toBe(175);
});

test('a week as text leaves out the question that nobody asked', () => {
  const words = { mostAsked: 'Most asked', mood: 'Mood:', tryPosting: 'Try posting' };
  expect(shareLines(week, words).split('\n')).toEqual([
    '5 – 11 Jan',
    'Hills',
    'Mood: Curious, a bit restless',
    'Try posting: Ask',
  ]);
  const asked = { ...week.summary, mostAsked: [{ question: 'When?', count: 3 }] };
  expect(shareLines({ ...week, summary: asked }, words)).toContain('\nMost asked: When?\n');
  expect([withLink('Come', 'a.in/x'), withLink('Come a.in/x', 'a.in/x')]).toEqual([
    'Come\n\na.in/x',
    'Come a.in/x',
  ]);
});

test('a limit that says little counts as nothing used', () =>
  expect(limitOf({ allowance: 30, resetsAt: 5 })).toEqual({ used: 0, allowance: 30, resetsAt: '' }));
