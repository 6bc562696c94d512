import type { AttemptReviewItem, Test } from '@/contract/tests';
import { ApiError } from '@/core/api/ApiError';
import { en as strings } from '@/strings/en';

import { refusal } from './frame/refusal';
import { openFirst, seriesOrder, testLine } from './home/testLine';
import { nextRankedTest } from './page/nextRankedTest';
import { subjectNames } from './page/subjectNames';
import { leaderList } from './result/leaderList';
import { pickReview } from './result/pickReview';
import { type AnswerState, createAnswerSaver } from './take/answerSaver';
import { practiceCount } from './take/practiceCount';
import { choosesPractice, practiceWish } from './take/takeParams';

function saver(send: (state: AnswerState) => Promise<object>) {
  const seen = { pending: -1, failed: 0, ended: 0 };
  const { save, flush } = createAnswerSaver({
    opened: new Map(),
    send: (_, state) => send(state),
    onChange: (_, pending) => (seen.pending = pending.size),
    onReveal: () => undefined,
    onFailed: () => (seen.failed += 1),
    onEnded: () => (seen.ended += 1),
  });
  return { save, flush, seen };
}

test('answers to one question go out in order, and the newest state is the last to arrive', async () => {
  const arrived: (number | null)[] = [];
  const { save, flush, seen } = saver(async ({ choice }) => {
    // The first takes longest.
    await new Promise((done) => setTimeout(done, arrived.length === 0 ? 20 : 1));
    arrived.push(choice);
    return {};
  });
  for (const choice of [0, 1, 2]) save('q', () => ({ choice }));
  save('q', () => ({ marked: true }));
  expect(await flush()).toBe(true);
  expect(arrived).toEqual([0, 2]);
  expect(seen).toEqual({ pending: 0, failed: 0, ended: 0 });
});

test('what did not arrive goes out again before handing in', async () => {
  let isDown = true;
  const { save, flush, seen } = saver(async () => {
    if (isDown) throw new ApiError('network', '', 0);
    return {};
  });
  save('q', () => ({ choice: 1 }));
  expect(await flush()).toBe(false);
  isDown = false;
  expect(await flush()).toBe(true);
  expect(seen).toMatchObject({ pending: 0, failed: 1 });
});

test('an attempt that is over holds nothing back', async () => {
  const { save, flush, seen } = saver(() => Promise.reject(new ApiError('attempt.time_up', '', 409)));
  save('q', () => ({ choice: 1 }));
  expect(await flush()).toBe(true);
  expect(seen).toMatchObject({ failed: 0, ended: 1 });
});

test('practice follows its address', () => {
  expect(choosesPractice({ practice: '1' })).toBe(true);
  expect(practiceWish({})).toBeNull();
  expect(practiceWish({ practice: '1', subject: '*' })).toEqual({
    only: 'all',
    timed: true,
    revealEach: false,
  });
  expect(
    practiceWish({
      practice: '1',
      whole: '1',
      subjects: 'A||B',
      subject: 'C',
      only: 'wrong',
      timed: '0',
      reveal: '1',
    }),
  ).toEqual({ only: 'wrong', timed: false, revealEach: true, subjects: ['A', 'B', 'C'] });
  const subjects = [
    { subject: 'Algebra', questions: 35 },
    { subject: 'Geometry', questions: 8 },
  ];
  expect(practiceCount(subjects, [])).toBe(28);
  expect(practiceCount(subjects, ['Geometry'])).toBe(8);
  expect(subjectNames([{ subject: 'General', questions: 1 }, ...subjects])).toBe('Algebra, geometry');
});

test('a reader’s place is shown once, below the others if it lies there', () => {
  const row = (membershipId: string, rank: number) => ({
    membershipId,
    rank,
    alias: '',
    score: 1,
    isMe: false,
  });
  const rows = [row('a', 1), row('b', 2)];
  expect(leaderList({ rows, me: rows[1]! })).toHaveLength(2);
  expect(leaderList({ rows, me: row('c', 2) }).at(-1)).toMatchObject({ isApart: true });
});

test('a question left out is not a wrong one', () => {
  const item = (change: Partial<AttemptReviewItem>) => change as AttemptReviewItem;
  const review = [item({ choice: null, correct: null }), item({ choice: 1, correct: false })];
  expect(pickReview(review, 'wrong')).toEqual([review[1]]);
  expect(pickReview(review, 'skipped')).toEqual([review[0]]);
});

const test1 = {
  id: 'a',
  kind: 'series',
  state: 'closed',
  locked: false,
  attempted: false,
  mine: null,
  questionCount: 10,
  durationS: 600,
  marking: { correct: 1, wrong: 0, skipped: 0 },
  maxScore: 10,
  opensAt: null,
  closesAt: null,
  seriesProductId: null,
  publishedAt: '2026-01-01T00:00:00Z',
} as Test;

test.each([
  [{}, false, 'Closed'],
  [{ locked: true, seriesProductId: 'gone' }, false, 'Comes with Test series'],
  [{ attempted: true, mine: { score: null, rank: null } }, false, 'Taken. Your score comes later.'],
  [{ attempted: true, mine: { score: 6.666, rank: 2 } }, false, '6.67 of 10 · Rank 2'],
  [{ publishedAt: null }, true, 'Draft · 10 questions · 10 minutes'],
])('the row of a test %j', (change, staff, line) => {
  expect(testLine({ ...test1, ...change }, strings, { staff, locale: 'en', series: [] })).toBe(line);
});

test('the next test is open, of the same series and not taken', () => {
  const open = { ...test1, id: 'b', state: 'open' as const };
  expect(nextRankedTest([{ ...open, attempted: true, id: 'c' }, open], test1)).toBe(open);
  expect(nextRankedTest([{ ...open, seriesProductId: 's' }], test1)).toBeUndefined();
  const series = (locked: boolean, testCount: number) => ({ locked, testCount }) as never;
  expect(seriesOrder([series(true, 12), series(false, 3)])).toMatchObject([
    { testCount: 3 },
    { testCount: 12 },
  ]);
});

test('what can be taken now stands first, then what opens soonest', () => {
  const tests = [
    { id: 'closed', state: 'closed' },
    { id: 'taken', state: 'open', attempted: true },
    { id: 'later', state: 'upcoming', opensAt: '2026-03-09T04:30:00Z' },
    { id: 'soon', state: 'upcoming', opensAt: '2026-03-02T04:30:00Z' },
    { id: 'open', state: 'open' },
  ].map((change) => ({ ...test1, ...change }) as Test);
  expect(openFirst(tests).map(({ id }) => id)).toEqual(['open', 'soon', 'later', 'closed', 'taken']);
});

test.each([
  [3, 0, 0, 'They open as soon as you pay.'],
  [2, 3, 1, '2 open now, 3 to come, 1 over (for practice)'],
  [0, 0, 6, '6 over (for practice)'],
  [0, 0, 0, 'No tests in it yet.'],
])('a series with %i tests open, %i to come and %i over is sold as that', (open, toCome, over, text) =>
  expect(strings.tests.unlocksSub(open, toCome, over)).toBe(text),
);

test.each([
  [new ApiError('tests.closed', 'Forbidden', 403), 'This test is closed.'],
  [new ApiError('tests.empty', 'Only for Rita', 409), 'Only for Rita'],
  [new Error('Failed to FETCH'), 'Try later'],
  [null, 'Try later'],
])('why %s was refused', (error, text) => expect(refusal(strings, error, 'Try later')).toBe(text));
