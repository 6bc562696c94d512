import { ampm } from '@/core/format/callTime';
import { agoWords } from '@/core/format/agoWords';
import { commerce } from '@/strings/en/commerce';
import { courseForm } from '@/strings/en/courseForm';
import { courses } from '@/strings/en/courses';

import { callApp } from './liveCall';
import { releaseWords } from './page/courseWords';

const NOW = Date.parse('2026-03-02T10:00:00Z');
const HOUR = 3600;

test.each([
  [-5, /^just now$/],
  [59.499, /^just now$/],
  [90, /^2 min ago$/],
  [1.5 * HOUR, /^2 h ago$/],
  [36 * HOUR, /^2 d ago$/],
  [7 * 24 * HOUR, /Feb( 2026)? · 7 d ago$/],
  [60 * 24 * HOUR, /Jan[^·]*$/],
])('%d seconds ago reads %s', (seconds, words) => {
  expect(agoWords(new Date(NOW - seconds * 1000).toISOString(), { commerce }, NOW)).toMatch(words);
});

test('a live call says its time and its app', () => {
  expect(['19:00', '00:05', '12:00', '9'].map((time) => ampm(time))).toEqual([
    '7 pm',
    '12:05 am',
    '12 pm',
    '9 am',
  ]);
  const links = [
    'https://us02.zoom.us/j/1',
    'https://meet.google.com/a',
    'https://notzoom.us',
    'zoom.us/j/1',
  ];
  expect(links.map(callApp)).toEqual(['Zoom', 'Meet', null, null]);
});

test.each([
  ['2099-02-05T00:00:00+05:30', 'Opens on 5 Feb 2099 · One module each week'],
  ['2026-02-05T00:00:00+05:30', 'One module each week'],
])('a buyer of a weekly course that begins on %s reads “%s”', (date, words) => {
  const course = { weeklyRelease: true, drip: { rule: 'on_date', date } } as const;
  expect(releaseWords(course, { courses, courseForm })).toBe(words);
});
