import { addDays, daysBetween, indiaDate } from '@/contract/agreed/indiaDates';
import type { Batch, BatchProblem, BatchSession } from '@/contract/batches';
import { platformTime } from '@/core/clock/platformTime';
import { hasEnded, lastDayOf } from '@/core/format/batchEnd';
import { byText } from '@/core/format/byText';

// A week is seven of India's days from the batch's start. Week 0 is the time before it.

export const weekOf = (startsOn: string, now = platformTime()) =>
  Math.max(0, Math.floor(daysBetween(startsOn, indiaDate(now)) / 7) + 1);

/** What is due before the start belongs to the first week. */
export const weekDue = (startsOn: string, dueAt: string) => Math.max(1, weekOf(startsOn, Date.parse(dueAt)));

/**
 * The project of each week. Whoever gives one more time leaves its week free, and it keeps that. Where no week is free,
 * the first of a week counts.
 */
export function projectsByWeek<T extends { dueAt: string | null }>(
  { startsOn, weeks }: Pick<Batch, 'startsOn' | 'weeks'>,
  projects: readonly T[],
) {
  const found = new Map<number, T>();
  for (const project of projects.toSorted((a, b) => byText(a.dueAt ?? '', b.dueAt ?? ''))) {
    const week = Math.min(project.dueAt ? weekDue(startsOn, project.dueAt) : 1, weeks ?? Infinity);
    let free = week;
    while (found.has(free)) free -= 1;
    if (free === 0) continue;
    for (; free < week; free += 1) found.set(free, found.get(free + 1)!);
    found.set(week, project);
  }
  return found;
}

export function weekOfCohort(
  { startsOn, endsOn, weeks }: Pick<Batch, 'startsOn' | 'endsOn' | 'weeks'>,
  now = platformTime(),
) {
  const of = weeks || (endsOn ? Math.max(1, Math.ceil((daysBetween(startsOn, endsOn) + 1) / 7)) : null);
  return { week: Math.min(weekOf(startsOn, now), of ?? Infinity), of };
}

export const cohortWeek = (startsOn: string, endsOn: string | null, now = platformTime()) =>
  weekOfCohort({ startsOn, endsOn, weeks: null }, now);

/** Noon of its first day, which is that day in most places. */
export const weekOpens = (startsOn: string, week: number) =>
  `${addDays(startsOn, (week - 1) * 7)}T12:00:00+05:30`;

export const weekEnd = (startsOn: string, week: number) => addDays(startsOn, week * 7 - 1);

/** One more class could be held, a week after the last that was planned. */
export function hasRoomFor(
  batch: Pick<Batch, 'startsOn' | 'endsOn' | 'weeks'>,
  planned: Pick<BatchSession, 'startsAt'> | undefined,
  now = platformTime(),
) {
  const after = planned ? addDays(indiaDate(Date.parse(planned.startsAt)), 7) : batch.startsOn;
  const day = after > indiaDate(now) ? after : indiaDate(now);
  return day <= (lastDayOf(batch) ?? day);
}

/** Whoever waits for a yes, or for a seat, comes to no class yet. */
export const isInBatch = ({ myPlaceStatus }: Pick<Batch, 'myPlaceStatus'>) =>
  myPlaceStatus === 'active' || myPlaceStatus === 'paused';

/**
 * What the list of batches shows: those that are over only to the team, and to whoever was there. They come last, and of
 * them the last first: a year of classes of one day is a long list.
 */
export function listedBatches<B extends Parameters<typeof hasEnded>[0] & Pick<Batch, 'myPlaceCount'>>(
  batches: readonly B[],
  runs: boolean,
  now?: number,
) {
  const isOver = (batch: B) => hasEnded(batch, now);
  const over = batches.filter((batch) => isOver(batch) && (runs || batch.myPlaceCount > 0));
  return [
    ...batches.filter((batch) => !isOver(batch)),
    ...over.toSorted((a, b) => byText(lastDayOf(b) ?? '', lastDayOf(a) ?? '')),
  ];
}

export function weekTally(problems: readonly BatchProblem[] | null | undefined, week: number) {
  const list = problems?.filter((problem) => problem.week === week) ?? [];
  const count = (level: BatchProblem['difficulty']) =>
    list.filter(({ difficulty }) => difficulty === level).length;
  const solved = list.filter((problem) => problem.solved).length;
  return {
    list,
    total: list.length,
    solved,
    easy: count('easy'),
    medium: count('medium'),
    hard: count('hard'),
  };
}
