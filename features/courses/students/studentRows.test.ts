import type { CourseStudent } from '@/contract/courseStudents';
import { shortDate } from '@/core/format/shortDate';
import { en } from '@/strings/en';

import { studentRows } from './studentRows';

const now = Date.parse('2026-06-01T10:00:00Z');
const ago = (days: number) => new Date(now - days * 86_400_000).toISOString();
const learner: CourseStudent = {
  accountId: '0123456789',
  displayName: 'Dev',
  alias: null,
  avatarKey: null,
  membershipId: 'm',
  orderId: 'o',
  refundablePaise: 100,
  source: 'purchase',
  enrolledAt: ago(90),
  lastActiveAt: ago(0),
  completedLessons: 2,
  progressPercent: 50,
  rating: null,
  ratingNote: null,
  certificateCode: null,
};
const rowOf = (change: Partial<CourseStudent>) =>
  studentRows([{ ...learner, ...change }], 4, en, { now })[0]!;
const unopened = { lastActiveAt: null, completedLessons: 0, progressPercent: 0 };

test.each([
  [0, 'today'],
  [6, '6 days ago'],
  [10, '1 week ago'],
  [11, '2 weeks ago'],
  [59, '8 weeks ago'],
  [60, shortDate(ago(60))],
])('a learner idle for %d days reads "%s"', (days, when) => {
  expect(rowOf({ lastActiveAt: ago(days) }).meta).toBe(`Lesson 3 of 4 · ${when}`);
});

test.each([
  ['idle for two days', { lastActiveAt: ago(2) }, '50%', 0.5],
  ['idle for three weeks', { lastActiveAt: ago(21) }, 'Nudge', 0.5],
  ['who never opened it', unopened, 'Nudge', undefined],
  ['who is no member', { ...unopened, membershipId: null }, '0%', undefined],
  ['who finished long ago', { progressPercent: 100, lastActiveAt: ago(80) }, 'Finished', undefined],
  ['who finished before a lesson was added', { certificateCode: 'ZM-1' }, 'Finished', undefined],
])('the row of a student %s', (_, change, end, bar) => {
  const row = rowOf(change);
  expect([row.action?.label, ...row.ends!.map(({ text }) => text)].filter(Boolean)).toEqual([end]);
  expect(row.bar).toBe(bar);
});

test('two students of one name are told apart by the day on which they came', () => {
  const namesake = { ...learner, accountId: 'other', enrolledAt: ago(30) };
  const students = [learner, namesake, { ...namesake, ...unopened }, { ...learner, displayName: 'Ira' }];
  expect(studentRows(students, 4, en, { now }).map(({ meta }) => meta)).toEqual([
    `Joined ${shortDate(ago(90))} · Lesson 3 of 4 · today`,
    `Joined ${shortDate(ago(30))} · Lesson 3 of 4 · today`,
    `Joined ${shortDate(ago(30))} · not opened`,
    'Lesson 3 of 4 · today',
  ]);
  // Also while a filter hides the other one.
  expect(studentRows([learner], 4, en, { now, all: students })[0]!.meta).toMatch(/^Joined/);
});

test('without a name the account stands in, and without an order the row is still', () => {
  expect(rowOf({ displayName: null, orderId: null })).toMatchObject({ text: '01234567', still: true });
});
