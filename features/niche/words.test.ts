/*
 * Checks the words that niche cards use for dates, lengths and clock times, and how the lines of a
 * post are read as a word of the day. The times are fixed, mostly to just after midnight, where a
 * wrong time zone would show as a wrong day.
 */
import { clockFull } from '@/core/format/clockFull';

import { applyClosed, horoscopeWhen, lengthWords, whenOf } from '@/features/cards/niche/horoscopeDates';
import { relativeWhen } from './widgetDates';
import { wordOf } from '@/features/cards/niche/wordOf';

const india = (time: string) => Date.parse(`${time}:00+05:30`);
/**
 * In UTC this is still 9 March, so a date taken without the Indian offset would fail the rows
 * below.
 */
const justAfterMidnight = india('2031-03-10T00:10');

// A week runs seven days from its first: from 4 March it ends on 10 March and is still this week,
// from 3 March it ended yesterday.
test.each([
  ['2031-03-10', 'day', 'today', 'Mon, 10 Mar'],
  ['2031-03-09', 'day', 'yesterday', 'Sun, 9 Mar'],
  ['2031-03-08', 'day', '8 Mar 2031', 'Sat, 8 Mar'],
  ['2031-03-04', 'week', 'this week', '4 Mar 2031 – 10 Mar 2031'],
  ['2031-03-03', 'week', 'week of 3 Mar 2031', '3 Mar 2031 – 9 Mar 2031'],
  ['2031-03-01', 'month', 'this month', 'Mar 2031'],
  ['2031-02-01', 'month', 'Feb 2031', 'Feb 2031'],
] as const)('the reading of %s for a %s is for %s', (day, period, when, span) => {
  const weekOf = (first: string) => `week of ${first}`;
  const words = {
    today: 'today',
    yesterday: 'yesterday',
    thisWeek: 'this week',
    thisMonth: 'this month',
    weekOf,
  };
  expect(horoscopeWhen(day, period, words, justAfterMidnight)).toEqual({ when, span });
});

test('date lines, last days, lengths and clocks', () => {
  expect(whenOf({ period: 'week', date: '2031-03-04', endDate: '2031-03-10' })).toBe('4 Mar – 10 Mar');
  expect(whenOf({ period: 'week', date: '2031-03-04' })).toBe('Tue 4 Mar');
  // The last day itself is still open, and without a last day nothing closes.
  const closed = ['2031-03-10', '2031-03-09', null].map((day) => applyClosed(day, justAfterMidnight));
  expect(closed).toEqual([false, true, false]);
  // Minutes are rounded before they are split: 59.6 becomes 60 and so "1 hr", and a negative
  // length becomes 0.
  const lengths = [-3, 59.4, 59.6, 125].map((minutes) => lengthWords(minutes, (whole) => `${whole}m`));
  expect(lengths).toEqual(['0m', '59m', '1 hr', '2 hrs 5 min']);
  expect([justAfterMidnight, india('2031-03-10T12:00')].map(clockFull)).toEqual(['12:10 am', '12:00 pm']);
});

// By the clock of the phone, wherever it is.
test.each([
  ['2031-03-10T16:59', /^today$/],
  ['2031-03-10T17:00', /^tonight$/],
  ['2031-03-11T00:30', /^tomorrow$/],
  ['2031-03-12T15:00', /^12 Mar 2031, /],
])('%s is %s', (time, said) => {
  const words = { today: () => 'today', tonight: () => 'tonight', tomorrow: () => 'tomorrow' };
  expect(relativeWhen(Date.parse(time), Date.parse('2031-03-10T00:10'), words)).toMatch(said);
});

// A second line that starts with the word again is split at the dots: "keen" goes to `say`, the
// rest to `meaning`. A lone word, a sentence, a link or a first line of 41 letters is no word of
// the day.
test.each([
  [
    'Keen\nkeen · eager · sharp\nउत्सुक\n\nShe is keen.',
    { say: 'keen', meaning: 'eager · sharp', hindi: 'उत्सुक', example: 'She is keen.' },
  ],
  ['Keen\nउत्सुक', { say: null, meaning: null, hindi: 'उत्सुक', example: null }],
  ['Keen\neager', { say: null, meaning: 'eager', hindi: null, example: null }],
  ['Keen', null],
  ['See you all at six\nby the gate', null],
  ['HTTPS://a.in\nlook', null],
  [`${'a'.repeat(41)}\nlong`, null],
])('%j as a word of the day', (body, read) =>
  expect(wordOf(body)).toEqual(read && { word: 'Keen', ...read }),
);
