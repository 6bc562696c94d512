/*
 * Checks the line and the short time that a post gets.
 */
import { glimpse } from './glimpse';
import { homeTime } from './homeTime';

test.each([
  ['  Attachment ', 'New post'],
  [null, 'New post'],
  ['Yoga · Yoga at 6 am · Yoga', 'Yoga at 6 am'],
  ['Meetup · 2025-03-09T10:00:00Z', 'Meetup · 9 Mar'],
  ['Due 2025-13-40', 'Due 2025-13-40'],
  ['Runs\n on  Sunday', 'Runs on Sunday'],
])('%p reads "%s" in one line', (text, line) => expect(glimpse(text, { newPost: 'New post' })).toBe(line));

const texts = { minutes: (n: number) => `${n} min`, hours: (n: number) => `${n} h`, yesterday: 'Yesterday' };
/**
 * Ten past midnight, so that a post of 20 minutes ago already belongs to yesterday.
 */
const now = new Date(2026, 8, 20, 0, 10).getTime();
const minutes = (count: number) => now - count * 60_000;

// Five days back still has its weekday; exactly six is no longer under the limit and gets its
// date.
test.each([
  [now - 30_000, '1 min'],
  [minutes(20), 'Yesterday'],
  [minutes(5 * 1440), 'Tue'],
  [minutes(6 * 1440), '14 Sep'],
])('a post has a short time', (time, words) => expect(homeTime(time, texts, false, now)).toBe(words));

test('later today a post is hours old', () => {
  expect(homeTime(now, texts, false, now + 61 * 60_000)).toBe('1 h');
});
