import type { AttemptReviewItem, Test } from '@/contract/tests';
import { ApiError } from '@/core/api/ApiError';
import { dropSteps } from '@/core/cache/dropAccount';
import { spyOnApi } from '@/scripts/lib/spyOnApi';
import { en as strings } from '@/strings/en';

import { refusal } from './frame/refusal';
import { openFirst, seriesOrder, testLine } from './home/testLine';
import { nextRankedTest } from './page/nextRankedTest';
import { subjectNames } from './page/subjectNames';
import { leaderList } from './result/leaderList';
import { pickReview } from './result/pickReview';
import { createAnswerSaver, endSaver, saverOf } from './take/answerSaver';
import type { AnswerState, KeptAnswers } from './take/keptAnswers';
import { askOrGoOn, keepRun } from './take/keptRun';
import { practiceCount } from './take/practiceCount';
import { choosesPractice, practiceWish } from './take/takeParams';

const lost = () => Promise.reject(new ApiError('network', '', 0));
let saver: ReturnType<typeof createAnswerSaver>;
let kept: KeptAnswers;

/** `answer` says what becomes of each try to save. */
function startSaver(answer: (state: AnswerState) => Promise<object>) {
  saver = createAnswerSaver({ send: (_, state) => answer(state), keep: (open) => (kept = open) });
  return saver;
}
afterEach(() => {
  saver?.stop();
  jest.useRealTimers();
});

test('answers to one question go out in order, and the newest state is the last to arrive', async () => {
  const arrived: (number | null)[] = [];
  const { save, flush, store } = startSaver(async ({ choice }) => {
    // The first takes longest.
    await new Promise((done) => setTimeout(done, arrived.length === 0 ? 20 : 1));
    arrived.push(choice);
    return {};
  });
  for (const choice of [0, 1, 2]) save('q', () => ({ choice }));
  save('q', () => ({ marked: true }));
  expect(await flush()).toBe(true);
  expect(arrived).toEqual([0, 2]);
  expect(store.getState()).toMatchObject({ isUnsent: false, isOver: false });
  expect(kept).toEqual({});
});

test('what did not arrive is kept, and goes out again by itself and before handing in', async () => {
  jest.useFakeTimers();
  let isDown = true;
  const { save, flush, store } = startSaver(() => (isDown ? lost() : Promise.resolve({})));
  save('q', () => ({ choice: 1 }));
  expect(await flush()).toBe(false);
  expect(kept).toEqual({ q: { choice: 1, marked: false, at: Date.now() } });
  expect(store.getState().isUnsent).toBe(true);
  isDown = false;
  await jest.advanceTimersByTimeAsync(1000);
  expect(kept).toEqual({});
  expect(store.getState().isUnsent).toBe(false);

  isDown = true;
  save('q', () => ({ choice: 2 }));
  expect(await flush()).toBe(false);
  isDown = false;
  expect(await flush()).toBe(true);
});

test('what waited for a network says how long: it was answered anew on another device since', async () => {
  const put = spyOnApi('PUT').mockResolvedValue({ data: {} });
  const earlier = { q: { choice: 1, marked: false, at: Date.now() - 60_000 } };
  await saverOf({ communityId: 'c', attemptId: 'run' }, earlier).flush();
  endSaver('run');
  const [, { body }] = put.mock.calls[0] as unknown as [string, { body: { agoMs: number } }];
  expect(Math.round(body.agoMs / 1000)).toBe(60);
});

test.each([
  ['an attempt that is over', 'attempt.time_up', true],
  ['a question that was taken out', 'attempt.not_found', false],
] as const)('%s holds nothing back', async (_, code, isOver) => {
  const { save, flush, store } = startSaver(() => Promise.reject(new ApiError(code, '', 409)));
  save('q', () => ({ choice: 1 }));
  expect(await flush()).toBe(true);
  expect(store.getState()).toMatchObject({ isUnsent: false, isOver });
  expect(kept).toEqual({});
});

test('an older answer never lies over a newer one when the test is opened again', async () => {
  const { save, flush, goOn, store } = startSaver(({ choice }) =>
    choice === 9 ? lost() : Promise.resolve({}),
  );
  save('before', () => ({ choice: 1 }));
  await flush();
  const askedAt = Date.now() + 1;
  await new Promise((done) => setTimeout(done, 5));
  save('since', () => ({ choice: 1 }));
  save('unsent', () => ({ choice: 9 }));
  await flush();
  const fromServer = { choice: 5, marked: false };
  goOn(new Map(['before', 'since', 'unsent'].map((id) => [id, fromServer])), askedAt);
  const { answers } = store.getState();
  expect([...answers].map(([id, { choice }]) => [id, choice])).toEqual([
    ['before', 5],
    ['since', 1],
    ['unsent', 9],
  ]);
});

test('a running test goes on as its page showed it, until it is refused or its account leaves', async () => {
  const endsAt = new Date(Date.now() + 60_000).toISOString();
  const question = { id: 'q', body: '1 + 1?', options: ['1', '2'] };
  const run = { id: 'run', serverNow: '', endsAt, questions: [{ ...question, answer: 1 }] };
  const keep = () =>
    keepRun({ communityId: 'c', testId: 't', run, offset: 0 }, new Map([['q', { choice: 0, marked: true }]]));
  const open = (ask: () => Promise<string>) =>
    askOrGoOn('t', ask, (here) => JSON.stringify(here.run.questions));
  const refused = () => Promise.reject(new ApiError('attempt.not_found', '', 404));
  const shown = JSON.stringify([{ ...question, choice: 0, markedForReview: true }]);
  keep();
  expect(await open(lost)).toBe(shown);
  expect(await open(async () => 'newer')).toBe('newer');
  // What is kept is read first, which takes real time; only then the patience begins.
  jest.useFakeTimers({ doNotFake: ['setImmediate', 'nextTick', 'queueMicrotask'] });
  const asked = Promise.withResolvers<void>();
  const silent = open(() => {
    asked.resolve();
    return new Promise(() => undefined);
  });
  await asked.promise;
  await jest.advanceTimersByTimeAsync(6000);
  expect(await silent).toBe(shown);
  jest.useRealTimers();
  await expect(open(refused)).rejects.toMatchObject({ status: 404 });
  await expect(open(lost)).rejects.toMatchObject({ status: 0 });
  keep();
  await dropSteps.marks();
  await expect(open(lost)).rejects.toMatchObject({ status: 0 });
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
