import type { Task } from '@/contract/tasks';
import { platformTime } from '@/core/clock/platformTime';
import { byText } from '@/core/format/byText';

type Facts = Pick<Task, 'publishedAt' | 'archivedAt' | 'createdAt' | 'dueAt' | 'mine'>;

const isLive = ({ publishedAt, archivedAt }: Facts) => !!publishedAt && !archivedAt;
const isOwed = ({ mine }: Facts) => !mine || mine.status === 'resubmit';

const latest = <T extends Facts>(tasks: T[], field: 'createdAt' | 'dueAt') =>
  tasks.toSorted((a, b) => byText(b[field] ?? '', a[field] ?? ''))[0];

/** The task to hand in next. */
export function dueTask<T extends Facts>(
  tasks: readonly T[] | undefined,
  withHandedIn = false,
  now = platformTime(),
) {
  const ahead = tasks?.filter(
    (task) => isLive(task) && task.dueAt && Date.parse(task.dueAt) >= now && (withHandedIn || isOwed(task)),
  );
  return ahead?.toSorted((a, b) => byText(a.dueAt!, b.dueAt!))[0] ?? null;
}

/** What is due next; else what is open without a date, what was missed last, or what was handed in last. */
export function practiceTask<T extends Facts>(tasks: readonly T[] | undefined, now = platformTime()) {
  const live = tasks?.filter(isLive) ?? [];
  const open = live.filter(isOwed);
  return (
    dueTask(open, false, now) ??
    latest(
      open.filter(({ dueAt }) => !dueAt),
      'createdAt',
    ) ??
    latest(open, 'dueAt') ??
    latest(live, 'createdAt') ??
    null
  );
}
