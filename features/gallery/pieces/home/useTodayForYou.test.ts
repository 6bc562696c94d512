/*
 * Checks runningProgram on plain objects, without rendering or requests: which program it picks
 * across two communities and how it limits the day.
 */
import type { MyCommunity } from '@/core/communities/MyCommunity';
import { runningProgram } from './useTodayForYou';

test('the program of today is the first that was begun and neither finished nor stopped, on its last day at the latest', () => {
  const [quiet, running] = [{ id: 'a' }, { id: 'b' }] as MyCommunity[];
  const program = (
    id: string,
    currentDay: number,
    completedAt: string | null,
    stoppedAt: string | null = null,
  ) => ({
    id,
    title: id,
    days: 30,
    myProgress: { startedOn: '2026-01-01', daysDone: 0, currentDay, completedAt, stoppedAt },
  });
  // Day 35 of a 30-day program must come out as 30. The first community has just a finished and a
  // stopped program, so the search has to move on.
  const begun = program('begun', 35, null);
  const done = program('done', 30, '2026-01-01T00:00:00Z');
  const stopped = program('stopped', 4, null, '2026-01-04T00:00:00Z');
  expect(
    runningProgram(
      [quiet!, running!],
      [
        [done, stopped],
        [done, begun],
      ],
    ),
  ).toEqual({
    community: running,
    program: begun,
    day: 30,
  });
  // undefined stands for a community whose programs haven't arrived.
  expect(runningProgram([quiet!, running!], [undefined, [done]])).toBeNull();
});
