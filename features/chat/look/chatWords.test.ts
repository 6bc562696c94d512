/*
 * Checks the small functions that put chat posts into words and kinds: runs and stamps, clock
 * times, ages, question lines, bubbles and name colours. Each gets fixed input, and the time of
 * day is passed in where it matters, so results do not depend on when the tests run.
 */
import type { GroupMessage } from '@/contract/groupMessage';

import { askedLine } from '@/features/posts/content/askedLine';
import { chatRuns, type RunItem } from './chatRuns';
import { clockOf } from '@/features/posts/bubble/clockOf';
import { isBubblePost, isChatCard } from '@/features/posts/content/isBubblePost';
import { nameInk } from '@/features/posts/author/nameInk';
import { postedWords } from '@/core/format/postedWords';

/**
 * Months count from 0, so 4 is May. The parts are local time, as are the days that chatRuns
 * compares, so the cases hold in any time zone.
 */
const at = (day: number, hour: number, minute = 0, ms = 0) => new Date(2026, 4, day, hour, minute, 0, ms);
const iso = (...time: Parameters<typeof at>) => at(...time).toISOString();

/**
 * Three different numbers, so that a result shows which gap was chosen.
 */
const gaps = { run: 3, mine: 16, group: 18 };
const days = { today: 'Today', yesterday: 'Yesterday', older: () => 'Older' };
const now = at(12, 20).getTime();
const post = (id: string, time: string, more: Partial<RunItem> = {}): RunItem => ({
  id,
  at: time,
  who: 'asha',
  joins: true,
  mine: false,
  ...more,
});

// From c to d is 9 minutes, 540,000 ms, so d joins the run. From d to e is exactly 600,000 ms,
// which already counts as a pause. f has no stamp but does not join, and g has another sender and
// is mine, hence 16.
test('runs end at a stamp, and a stamp stands where a pause reaches ten minutes', () => {
  const marks = chatRuns(
    [
      post('a', iso(10, 9)),
      post('b', iso(11, 9)),
      post('c', iso(12, 9)),
      post('d', iso(12, 9, 9)),
      post('e', iso(12, 9, 19)),
      post('f', iso(12, 9, 19), { joins: false }),
      post('g', iso(12, 9, 20), { who: 'me', mine: true }),
    ],
    days,
    gaps,
    now,
  );
  expect(Object.fromEntries(marks)).toEqual({
    a: { first: true, last: true, stamp: 'Older, 9:00 am', gap: 18 },
    b: { first: true, last: true, stamp: 'Yesterday, 9:00 am', gap: 18 },
    c: { first: true, last: false, stamp: 'Today, 9:00 am', gap: 18 },
    d: { first: false, last: true, stamp: null, gap: 3 },
    e: { first: true, last: true, stamp: '9:19 am', gap: 18 },
    f: { first: true, last: true, stamp: null, gap: 18 },
    g: { first: true, last: true, stamp: null, gap: 16 },
  });
});

// Ten hours lie between the two posts, yet only the change of day would give a stamp.
test('with days only, a pause within a day has no stamp', () => {
  const marks = chatRuns([post('a', iso(12, 9)), post('b', iso(12, 19))], days, gaps, now, true);
  expect([...marks.values()].map(({ stamp }) => stamp)).toEqual(['Today', null]);
});

test.each([
  [iso(12, 0, 5), '12:05 am'],
  [iso(12, 12), '12:00 pm'],
  [iso(12, 13, 7), '1:07 pm'],
])('%s reads %s', (time, words) => expect(clockOf(time)).toBe(words));

// Now is 00:30 on the 12th. 23:31 is 59 minutes back and still reads in minutes although midnight
// lies between; 23:00 is 90 minutes back and reads as yesterday.
test.each([
  ['a time to come', iso(12, 1), 'now'],
  ['59 minutes', iso(11, 23, 31), '59 min'],
  ['an hour and a half, past midnight', iso(11, 23), 'yesterday'],
  ['two days', iso(10, 23, 59), 'on a date'],
])('%s ago', (_, time, words) => {
  const set = {
    now: 'now',
    min: (minutes: number) => `${minutes} min`,
    hr: (hours: number) => `${hours} h`,
    yesterday: 'yesterday',
    on: (date: string) => `on ${date}`,
  };
  expect(postedWords(time, set, () => 'a date', at(12, 0, 30).getTime())).toBe(words);
});

test.each([
  [
    'Riya asks: Why?\nBecause.\nReally.',
    { lead: 'Riya asks:', question: 'Why?', answer: 'Because.\nReally.' },
  ],
  ['Riya asks: Why?', null],
  ['Riyaasks: Why?\nBecause.', null],
  [`${'R'.repeat(30)} asks: Why?\nBecause.`, null],
  [null, null],
])('%j', (body, line) => expect(askedLine(body)).toEqual(line));

/**
 * The cast lets a case name only the fields that matter to it.
 */
const message = (more: Partial<GroupMessage>) =>
  ({ kind: 'text', body: 'Hello', attachments: [], payload: null, poll: null, ...more }) as GroupMessage;

// The two flags are bubble and card. Both can be false, as for a file or a link beside a quiz, but
// no case expects both to be true.
test.each([
  [message({}), true, false],
  [message({ payload: { link: { url: 'https://a.in' } } }), true, false],
  [message({ payload: { link: {}, quiz: {} } }), false, false],
  [message({ kind: 'media', attachments: [{ kind: 'file', assetId: 'a' }] }), false, false],
  [message({ body: 'Riya asks: Why?\nBecause.' }), false, false],
  [message({ poll: {} as GroupMessage['poll'] }), false, true],
  [message({ kind: 'offer', payload: { offer: { kind: 'course', id: '1' } } }), false, true],
  [message({ kind: 'offer', payload: { offer: { kind: 'work' } } }), false, false],
])('%j', (one, bubble, card) => expect([isBubblePost(one), isChatCard(one)]).toEqual([bubble, card]));

test('a name keeps its colour', () => {
  expect(nameInk('', true)).toBe('#6CB8F0');
  expect(nameInk('Asha', false)).toBe(nameInk('Asha', false));
});
