/*
 * Checks the plain functions behind making tests and quizzes: drafts, corrections, marks, refused
 * rows, form checks and quiz times. Nothing is rendered or fetched. The current time is passed in
 * where it matters, so the results do not depend on the day they run.
 */
import type { Test } from '@/contract/tests';

import { canJoinSeries } from '../series/canJoinSeries';
import { nextQuiz, nextSevenAm, quizOfToday, quizStreak } from '../quiz/quizMoments';
import { quizTitle } from '../quiz/quizTitle';
import { badRowsCsv, badRowsName } from './badRows';
import { defaultMarking, markingOf } from './marking';
import { correctedOn, emptyQuestion, optionLines, questionOf } from './questionDraft';
import { bodyOfTest, problemOf, textOfTest } from './testForm';

test('blank options are none, and the right one keeps its place among the others', () => {
  // The answer 2 points at '5 '. Without the blank before it, that option moves to place 1.
  const draft = { ...emptyQuestion(), body: ' 2 + 3? ', options: ['', '4', '5 ', ''], answer: 2 };
  expect(questionOf(draft)).toEqual({ body: '2 + 3?', options: ['4', '5'], answer: 1 });
  expect(questionOf({ ...draft, answer: 0 })).toBeNull();
  expect(questionOf({ ...draft, options: ['5', '', '', ''], answer: 0 })).toBeNull();
});

test('a typing error is corrected on top of the answer that a colleague has changed meanwhile', () => {
  const opened = {
    body: '2 + 3 is?',
    options: ['4', '5'],
    answer: 0,
    subject: 'Sums',
    explanation: 'Count.',
  };
  // The colleague has moved the right answer from '4' to '5'.
  const now = { ...opened, answer: 1 };
  // Only the body and the explanation differ from `opened`, so the colleague's answer 1 has to
  // survive the merge. The cleared explanation comes out as an empty string.
  const typo = { ...opened, body: 'What is 2 + 3?', explanation: undefined };
  expect(correctedOn(now, { opened, typed: typo })).toEqual({
    clashes: false,
    draft: { ...now, body: 'What is 2 + 3?', explanation: '', section: '' },
  });
  // New options here and a new answer there touch the same thing, so this clashes, and the draft
  // keeps one's own options with answer 0.
  const both = correctedOn(now, { opened, typed: { ...typo, options: ['4', '6'] } });
  expect(both).toMatchObject({
    clashes: true,
    draft: { body: 'What is 2 + 3?', options: ['4', '6'], answer: 0 },
  });
  expect(optionLines(now)).toBe('4\n5 ✓');
  // Once theirs were seen, one's own go through.
  expect(correctedOn(now, { opened: now, typed: questionOf(both.draft)! })).toEqual({
    ...both,
    clashes: false,
  });
  // Both sides differ from `opened` but agree with each other, which is no clash.
  expect(correctedOn(now, { opened, typed: now }).clashes).toBe(false);
});

// Sign and decimal comma make no difference. The blank has to give 0 and not -0, which toEqual
// tells apart; markingOf subtracts from 0 for that.
test.each([
  ['0.66', -0.66],
  ['-0.66', -0.66],
  ['0,5', -0.5],
  ['', 0],
])('a wrong answer marked "%s"', (wrong, marks) => {
  expect(markingOf({ right: '2', wrong })).toEqual({ correct: 2, wrong: marks, skipped: 0 });
});

test('rows that were refused come back as they stood', () => {
  const csv = '\uFEFFQ,A,B\r\nOne,"-5","a, ""b"""\r\nTwo,1,2\r\nThree,=1,"3\r4"\r\n';
  // The head counts as row 1, so 2 and 4 are One and Three. "-5" loses quotes it does not need,
  // while the cell with a lone carriage return keeps them.
  expect(badRowsCsv(csv, [2, 4])).toBe('Q,A,B\nOne,-5,"a, ""b"""\nThree,=1,"3\r4"\n');
  // Only the last extension is cut off; where nothing is left, 'questions' steps in.
  expect(['physics.csv', 'set.v2.csv', '.csv', '', 'marks'].map(badRowsName)).toEqual([
    'physics-bad-rows.csv',
    'set.v2-bad-rows.csv',
    'questions-bad-rows.csv',
    'questions-bad-rows.csv',
    'marks-bad-rows.csv',
  ]);
});

test('a test lies in a group or in a series, and closes after it opens', () => {
  const text = { ...textOfTest(null, 'exam_prep', 'mocks'), title: 'Algebra', groupId: 'morning' };
  expect(problemOf(text)).toBeNull();
  expect(defaultMarking('exam_prep')).toEqual({ right: '2', wrong: '0.66' });
  // `inGroup` is off, so the series counts and the group that was picked is dropped.
  expect(bodyOfTest(text)).toMatchObject({ seriesProductId: 'mocks', groupId: null, durationS: 1800 });
  expect(bodyOfTest({ ...text, inGroup: true })).toMatchObject({ seriesProductId: null, groupId: 'morning' });
  expect(problemOf({ ...text, opensAt: '2027-01-02 10:00', closesAt: '2027-01-02 09:00' })).toBe('times');
  expect(problemOf({ ...text, minutes: 'half' })).toBe('minutes');
  // Ranks that wait for its end would never come.
  expect(problemOf({ ...text, rankAfterClose: true })).toBe('noEnd');
  const one = { kind: 'series', seriesProductId: null, locked: false, questionCount: 3 } as Test;
  expect([one, { ...one, questionCount: 0 }].map(canJoinSeries)).toEqual([true, false]);
});

/**
 * Takes a day and time in March 2026 at India's offset, such as '14T06:30', and gives milliseconds
 * that are the same on any machine.
 */
const at = (time: string) => Date.parse(`2026-03-${time}:00+05:30`);
const quiz = (time: string, attempted = true) =>
  ({ opensAt: new Date(at(time)).toISOString(), attempted, mine: null }) as Test;

test('the next quiz keeps the hour of the last one, and a streak waits for today’s', () => {
  const three = ['11T07:00', '12T07:00', '13T07:00'].map((time) => quiz(time));
  const now = at('14T06:30');
  expect(nextQuiz(three, now)).toBe(at('14T07:00'));
  // The quiz of the 14th is not due until 07:00, so the three days before it still count. A day
  // later the 14th has been missed and the streak is 0.
  expect(quizStreak(three, now)).toBe(3);
  expect(quizStreak(three, at('15T06:30'))).toBe(0);
  // 07:00 has already passed on the 14th, so the next one falls on the 15th.
  expect(nextQuiz([quiz('09T07:00')], at('14T08:00'))).toBe(at('15T07:00'));
  // A quiz already set for the 18th goes before the hour worked out from the last one.
  expect(nextQuiz([quiz('18T07:00'), quiz('09T07:00')], now)).toBe(at('18T07:00'));
  expect(nextQuiz([], now)).toBeNull();
  const quizzes = three.map((each) => ({ ...each, kind: 'daily_quiz' as const, publishedAt: each.opensAt }));
  // Half past midnight on the 13th in India is still the 12th in UTC, so this holds only if the
  // day is India's.
  expect(quizOfToday(quizzes, at('13T00:30'))).toBe(quizzes[2]);
  expect(quizOfToday(quizzes, at('14T00:30'))).toBeUndefined();
  expect(nextSevenAm(new Date(now)).getTime()).toBe(at('14T07:00'));
  // At exactly seven the next seven o'clock is tomorrow's.
  expect(nextSevenAm(new Date(at('14T07:00'))).getTime()).toBe(at('15T07:00'));
  expect([140, 141].map((length) => quizTitle('x'.repeat(length)).length)).toEqual([140, 140]);
});
