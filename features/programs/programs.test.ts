import type { Program } from '@/contract/programs';
import { setPlatformClock } from '@/core/clock/platformTime';

import { activeProgram, pickProgram } from './pickProgram';
import { elapsedDay, istDate, restSeconds } from './programDays';

test('a running program comes before a finished or locked one; a stopped one never', () => {
  const run = (locked: boolean, end: Partial<Program['myProgress']> = {}) => ({
    locked,
    myProgress: {
      startedOn: '2026-03-02',
      currentDay: 3,
      daysDone: 2,
      completedAt: null,
      stoppedAt: null,
      ...end,
    },
  });
  const [running, locked, finished, stopped] = [
    run(false),
    run(true),
    run(false, { completedAt: 'then' }),
    run(false, { stoppedAt: 'then' }),
  ];
  expect(activeProgram([stopped, finished, locked, running])).toBe(running);
  expect(activeProgram([stopped, locked, finished])).toBe(locked);
  expect(activeProgram([stopped, { locked: false, myProgress: null }])).toBeNull();
});

test('a page shows the newest offered program of its kind, else any offered one, else a draft', () => {
  const listed = (kind: Program['kind'], publishedAt: string | null) => ({
    kind,
    publishedAt,
    forMe: true,
    createdAt: '2026-09',
  });
  const [old, recent, workout, draft] = [
    listed('meal', '2026-01'),
    listed('meal', '2026-02'),
    listed('workout', '2026-03'),
    listed('meal', null),
  ];
  expect(pickProgram([old, draft, workout, recent], 'meal')).toBe(recent);
  expect(pickProgram([draft, workout], 'meal')).toBe(workout);
  expect(pickProgram([draft], 'meal')).toBe(draft);
});

test('a run’s days turn at midnight in India', () => {
  jest.useFakeTimers({ now: Date.parse('2026-03-02T18:30:00Z') });
  expect([istDate(0), istDate(-3)]).toEqual(['2026-03-03', '2026-02-28']);
  expect(['2026-03-02', '2026-03-03', '2026-03-04'].map((day) => elapsedDay(day))).toEqual([2, 1, 0]);
  // A phone whose date is a day ahead is still on the same day of the program.
  setPlatformClock(Date.now() - 86_400_000, Date.now());
  expect(elapsedDay('2026-03-02')).toBe(1);
  setPlatformClock(0, 0);
  jest.useRealTimers();
});

test.each([
  [3, '3 × 30 s', 60],
  [3, '3 × 12, rest 90 s', 90],
  [3, '30 s, 2 min rest', 120],
  [undefined, 'rest 90 s', 0],
])('between %p sets of "%s" lie %i seconds', (sets, detail, seconds) => {
  expect(restSeconds({ sets, detail, note: null })).toBe(seconds);
});
