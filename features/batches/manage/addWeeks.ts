import { addDays, indiaDate } from '@/contract/agreed/indiaDates';
import type { BatchSchedule, BatchSession, NewClass } from '@/contract/batches';

import { platformTime } from '@/core/clock/platformTime';

import { weekdayOf, WEEKDAYS } from '../batchLabels';

const WEEK_MS = 604_800_000;

/** From today on, where nothing is planned any more. */
const fromToday = ({ days, time }: BatchSchedule, weeks: number, now: number): NewClass[] =>
  Array.from({ length: 7 * weeks }, (_, day) => addDays(indiaDate(now), day))
    .filter((date) => days.includes(weekdayOf(date)))
    .map((date) => ({ mode: 'one' as const, startsAt: new Date(`${date}T${time}:00+05:30`).toISOString() }))
    .filter(({ startsAt }) => Date.parse(startsAt) > now);

/** Those of a batch that ends on `lastDay`, if on any. */
export const until = (lastDay: string | null, classes: NewClass[]) =>
  lastDay === null ? classes : classes.filter(({ startsAt }) => indiaDate(Date.parse(startsAt)) <= lastDay);

/**
 * The classes of the last planned week, four times over, each a week later than before. Where the batch has moved to
 * other weekdays since that week was planned, they lie on those. What one class alone had, such as another hour or a
 * link for a day of rain, is not repeated: `past` tells what is usual. What was called off stays so, a class that is held
 * on another day is not held twice, and a week without a class, as in the holidays, does not count.
 */
export function nextFourWeeks(
  upcoming: readonly BatchSession[],
  schedule: BatchSchedule | null = null,
  now = platformTime(),
  past: readonly BatchSession[] = [],
): NewClass[] {
  const held = upcoming.filter(({ cancelledAt }) => !cancelledAt);
  const off = upcoming.flatMap(({ startsAt, cancelledAt }) => (cancelledAt ? Date.parse(startsAt) : []));
  const known = [...past, ...upcoming];
  const left = known.flatMap(({ movedFrom }) => (movedFrom ? indiaDate(Date.parse(movedFrom)) : []));
  const isFree = ({ startsAt }: NewClass) =>
    !off.includes(Date.parse(startsAt)) && !left.includes(indiaDate(Date.parse(startsAt)));
  const most = 4 + off.length + left.length;
  if (held.length === 0)
    return schedule
      ? fromToday(schedule, most, now)
          .filter(isFree)
          .slice(0, 4 * schedule.days.length)
      : [];
  const latest = Math.max(...held.map(({ startsAt }) => Date.parse(startsAt)));
  // Days, not hours: where the last class begins earlier than usual, the one a week before is no part of its week.
  const weekBefore = addDays(indiaDate(latest), -7);
  const isInWeek = ({ startsAt }: BatchSession) => indiaDate(Date.parse(startsAt)) > weekBefore;
  const dayOf = ({ startsAt }: BatchSession) => weekdayOf(indiaDate(Date.parse(startsAt)));
  const days = schedule?.days.length ? schedule.days : WEEKDAYS;
  const isWeekly = (session: BatchSession) =>
    known.some(
      (each) =>
        each !== session && (Date.parse(each.startsAt) - Date.parse(session.startsAt)) % WEEK_MS === 0,
    );
  const isUsual = (url: string) => known.filter(({ meetingUrl }) => meetingUrl === url).length > 1;
  const lastWeek = held.filter((session) => isInWeek(session) && (!schedule || isWeekly(session)));
  const planned = new Set(lastWeek.map(dayOf));
  const copied: NewClass[] = lastWeek
    .filter((session) => days.includes(dayOf(session)))
    .map(({ startsAt, delivery, meetingUrl }) => ({
      mode: 'one',
      startsAt,
      delivery,
      ...(delivery === 'link' && meetingUrl && isUsual(meetingUrl) && { meetingUrl }),
    }));
  // A new weekday has the batch's own time, and its link.
  const added = Array.from({ length: 7 }, (_, back) => addDays(indiaDate(latest), -back)).flatMap(
    (date): NewClass[] => {
      const day = weekdayOf(date);
      const isMissing = schedule?.days.includes(day) && !planned.has(day);
      return isMissing ? [{ mode: 'one', startsAt: `${date}T${schedule!.time}:00+05:30` }] : [];
    },
  );
  const weeks = Array.from({ length: most }, (_, at) =>
    [...copied, ...added]
      .map(({ startsAt, ...session }) => ({
        ...session,
        startsAt: new Date(Date.parse(startsAt) + (at + 1) * WEEK_MS).toISOString(),
      }))
      .filter(isFree),
  );
  return weeks
    .filter(({ length }) => length > 0)
    .slice(0, 4)
    .flat()
    .toSorted((a, b) => Date.parse(a.startsAt) - Date.parse(b.startsAt));
}
