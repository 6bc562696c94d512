import type { BatchDetail } from '@/contract/batches';
import type { Task } from '@/contract/tasks';
import type { StepItem } from '@/kit/rows/StepLine';

import { projectsByWeek, weekOfCohort, weekOpens } from '../weeks';

const WEEK_MS = 604_800_000;

/** The projects that were handed in: a tick by one that was missed would say so, too. */
export const handedIn = (tasks: readonly Pick<Task, 'id' | 'mine'>[]) =>
  new Set(tasks.filter(({ mine }) => mine && mine.status !== 'resubmit').map(({ id }) => id));

interface RangeWords<Value> {
  weeksRange: (from: number, to: number, title: string) => string;
  classOf: (first: Value, second: Value) => string;
}

/** The projects, each with the weeks that it takes. `first` and `second` say where the current one stands. */
export function weekSteps<Value>(
  { startsOn, projects }: Pick<BatchDetail, 'startsOn' | 'projects'>,
  tasks: readonly Pick<Task, 'id' | 'instructions' | 'mine'>[],
  now: number,
  first: Value,
  second: Value,
  words: RangeWords<Value>,
): StepItem[] {
  const sent = handedIn(tasks);
  let start = 1;
  let hasCurrent = false;
  return projects.map(({ taskId, title, dueAt }) => {
    const due = Date.parse(dueAt);
    const last = Math.max(1, Math.ceil((due - Date.parse(startsOn)) / WEEK_MS));
    const isPast = due < now;
    const isCurrent = !isPast && !hasCurrent;
    hasCurrent ||= isCurrent;
    // Two projects of one week share it.
    const from = Math.min(start, last);
    start = last + 1;
    return {
      title: words.weeksRange(from, last, title),
      meta: isCurrent
        ? words.classOf(first, second)
        : tasks.find(({ id }) => id === taskId)?.instructions || undefined,
      state: isPast ? 'done' : isCurrent ? 'now' : 'next',
      keepNumber: !sent.has(taskId),
    };
  });
}

interface CohortWords {
  weekLine: (week: number, topic: string) => string;
  weekOnly: (week: number) => string;
  now: string;
  done: string;
  opens: (day: string) => string;
}

/** All weeks of a cohort, with what each is about. */
export function cohortWeeks(
  batch: Pick<BatchDetail, 'startsOn' | 'endsOn' | 'weeks' | 'projects'>,
  now: number,
  words: CohortWords,
  dayOf: (moment: string) => string,
): StepItem[] {
  const { week: current, of } = weekOfCohort(batch, now);
  const projects = projectsByWeek({ startsOn: batch.startsOn, weeks: of }, batch.projects);
  const isOver = of !== null && Date.parse(weekOpens(batch.startsOn, of + 1)) <= now;
  return Array.from({ length: of ?? 0 }, (_, at) => {
    const week = at + 1;
    const topic = projects.get(week)?.title;
    const title = topic ? words.weekLine(week, topic) : words.weekOnly(week);
    if (week < current || isOver) return { title, meta: words.done, state: 'done' };
    return week === current
      ? { title, meta: words.now, state: 'now' }
      : { title, meta: words.opens(dayOf(weekOpens(batch.startsOn, week))), state: 'next' };
  });
}
