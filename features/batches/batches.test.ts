/*
 * Pins down the rules that batches follow for weeks, attendance, schedules, tasks and list order,
 * with real calendar dates. The current moment is passed in as milliseconds, so results do not
 * hang on the day of the run. Many inputs sit one second or one minute either side of 18:30 UTC,
 * which is midnight in India, because that is where a week or day must turn. Only the last test
 * changes state outside itself: it sets the time zone of the process.
 */
import { runInThisContext } from 'node:vm';

import { dayGap } from '@/contract/agreed/indiaDates';
import type { Task } from '@/contract/tasks';
import { INDIA, weekdayDay } from '@/core/format/dates/dayWords';
import type { Batch } from '@/contract/batches';
import { en } from '@/strings/en';
import { batches } from '@/strings/en/batches';

import { attendedOf } from './attendedOf';
import { scheduleLabel, WEEKDAYS } from './batchLabels';
import { clockRange, daysAnd, doorsTime, sessionTime } from './dateWords';
import { dueTask, practiceTask } from './nextTasks';
import { until } from './manage/addWeeks';
import { hasRoomFor, listedBatches, weekDue, weekEnd, weekOfCohort, weekOpens } from './weeks';

/**
 * A Monday, so week 1 runs from Mon 2 to Sun 8 March.
 */
const startsOn = '2026-03-02';

// Week 0 means not begun. 28 days up to 29 March make 4 weeks, and one day more makes 5. A given
// number of weeks wins over the end date, and the week stops at the last one even long after the
// end. Without either, it counts on: 1 June is 91 days after the start, so week 14.
test.each([
  ['2026-03-29', null, '2026-03-01T18:29:59Z', 0, 4],
  ['2026-03-29', null, '2026-03-01T18:30:00Z', 1, 4],
  ['2026-03-29', null, '2026-03-08T18:30:00Z', 2, 4],
  ['2026-03-30', null, '2027-01-01T00:00:00Z', 5, 5],
  ['2026-03-30', 6, '2026-01-01T00:00:00Z', 0, 6],
  [null, null, '2026-06-01T00:00:00Z', 14, null],
])('until %s or for %p weeks, %s is in week %i of %p', (endsOn, weeks, now, week, of) => {
  expect(weekOfCohort({ startsOn, endsOn, weeks }, Date.parse(now))).toEqual({ week, of });
});

// Excused and unmarked classes leave the count altogether, while a late child still came.
test('a child who had a fever has missed nothing', () => {
  expect(attendedOf(['present', 'excused', null, 'late'])).toEqual({ came: 2, counted: 2 });
  expect(attendedOf(['present', 'absent'])).toEqual({ came: 1, counted: 2 });
});

test('weeks, days and clocks are India’s', () => {
  // A due date before the start falls in week 1, not in week 0.
  expect(
    ['2026-02-01T00:00:00Z', '2026-03-08T18:29:00Z', '2026-03-08T18:30:00Z'].map((due) =>
      weekDue(startsOn, due),
    ),
  ).toEqual([1, 1, 2]);
  expect([weekEnd(startsOn, 1), weekdayDay(weekOpens(startsOn, 2), INDIA)]).toEqual([
    '2026-03-08',
    'Mon 9 Mar',
  ]);
  // Only half an hour lies between the two moments, but India's midnight does too, so the gap is
  // one day.
  expect(dayGap('2026-03-02T18:30:00Z', Date.parse('2026-03-02T18:00:00Z'))).toBe(1);
  expect(clockRange('2026-03-02T14:00:00Z', '2026-03-02T15:00:00Z')).toBe('7:30–8:30 pm');
  // The start loses its "am" or "pm" only where the end has the same one.
  expect(clockRange('2026-03-02T05:30:00Z', '2026-03-02T06:30:00Z')).toBe('11 am–12 pm');
});

// Four weeks end on 29 March, too soon for another weekly class after the 25th. Six weeks end on
// 12 April, so there is room on 20 March but none on 14 April, when the batch is over.
test.each([
  ['four weeks, all planned', 4, '2026-03-25', '2026-03-20', false],
  ['six weeks, four of them planned', 6, '2026-03-25', '2026-03-20', true],
  ['six weeks, nobody planned the last two', 6, '2026-03-25', '2026-04-14', false],
  ['no end', null, '2026-03-25', '2026-06-01', true],
])('%s: there is room for more classes, or none', (_, weeks, last, today, hasRoom) => {
  const planned = { startsAt: `${last}T12:00:00Z` };
  const batch = { startsOn, endsOn: null, weeks };
  expect(hasRoomFor(batch, planned, Date.parse(`${today}T12:00:00Z`))).toBe(hasRoom);
});

test('classes that are added end with the batch', () => {
  const classes = ['04-08', '04-15'].map((day) => ({
    mode: 'one' as const,
    startsAt: `2026-${day}T12:00:00Z`,
  }));
  expect(until('2026-04-12', classes)).toEqual(classes.slice(0, 1));
  expect(until(null, classes)).toEqual(classes);
});

test('a schedule reads from Monday on', () => {
  // The days are given out of order on purpose. The pattern has \s because the space before PM may
  // be a narrow no-break one, depending on the locale data.
  expect(scheduleLabel({ days: ['FR', 'MO', 'WE'], time: '19:30' }, { batches })).toMatch(
    /^Mon, Wed & Fri, 7:30\sPM$/,
  );
  expect(scheduleLabel({ days: [...WEEKDAYS], time: '06:00' }, { batches })).toMatch(/^Every day, 6\sAM$/);
  expect(daysAnd(['SU', 'TU'])).toBe('Tue & Sun');
});

test('the next task is the first that is due and owed; to practise, anything is better than nothing', () => {
  const day = (date: number) => `2026-03-${date}T00:00:00.000Z`;
  const now = Date.parse(day(15));
  const task = (due: number | null, more: Partial<Task> = {}) => ({
    publishedAt: day(10),
    createdAt: day(10),
    archivedAt: null,
    dueAt: due ? day(due) : null,
    ...more,
  });
  const sent = (status: 'submitted' | 'resubmit') => ({ mine: { status, submissionId: 's', attempt: 1 } });
  // On the 15th, one is handed in, one is wanted again, one has no date and one is a day late.
  const [handedIn, again, undated, missed] = [
    task(16, sent('submitted')),
    task(20, sent('resubmit')),
    task(null),
    task(14),
  ];
  // Due on the 17th and 18th, these would come before the task of the 20th if unpublished or
  // archived tasks counted.
  const hidden = [task(17, { publishedAt: null }), task(18, { archivedAt: day(11) })];
  expect(dueTask([missed, again, handedIn, ...hidden], false, now)).toBe(again);
  // With true, a task that is handed in still counts, so the 16th comes before the 20th.
  expect(dueTask([missed, again, handedIn], true, now)).toBe(handedIn);
  const inTurn = [again, undated, missed, handedIn];
  // Each round drops the best task left and reverses the rest, so the expected one stands last and
  // cannot win by its place in the array.
  for (const [at, first] of inTurn.entries())
    expect(practiceTask([...hidden, ...inTurn.slice(at).toReversed()], now)).toBe(first);
});

test('of classes that are over the team finds the last one first, below those to come', () => {
  const session = {} as Batch['nextSession'];
  const held = (day: string, nextSession: Batch['nextSession'] = null, myPlaceCount = 0) =>
    ({ startsOn: day, endsOn: day, weeks: null, nextSession, myPlaceCount }) as Batch;
  // It starts before the batch of 5 January but ends after it, which shows that finished batches
  // are sorted by their end.
  const course = { ...held('2025-12-01'), endsOn: '2026-02-27' };
  const all = [course, held('2026-01-05'), held('2026-03-02', null, 1), held('2026-03-20', session)];
  const days = (runs: boolean) =>
    listedBatches(all, runs, Date.parse('2026-03-09')).map((each) => each.startsOn.slice(5));
  expect([days(true), days(false)]).toEqual([
    ['03-20', '03-02', '12-01', '01-05'],
    ['03-20', '03-02'],
  ]);
});

test('abroad, a class at a place has the hour that it has there', () => {
  // Jest keeps an environment of its own, which the clock does not read.
  const inZone = (zone: string) => void runInThisContext(`process.env.TZ = '${zone}'`);
  // Dubai is an hour and a half behind India, so 5:00 PM there is 3:30 PM here.
  inZone('Asia/Dubai');
  const startsAt = '2026-03-09T17:00:00+05:30';
  const joinOpensAt = '2026-03-09T16:50:00+05:30';
  const told = ['Town hall', null].map((location) => [
    sessionTime({ startsAt, location }, en, 'en'),
    doorsTime({ joinOpensAt, location }, en, 'en'),
  ]);
  // The texts are already made. Setting India's zone before the expectation keeps a failure, which
  // throws, from leaving Dubai's behind.
  inZone('Asia/Kolkata');
  expect(told).toEqual([
    ['Mon 9 Mar, 5:00 PM · India time', '4:50 PM · India time'],
    ['Mon 9 Mar, 3:30 PM', '3:20 PM'],
  ]);
});
