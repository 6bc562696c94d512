import type { NewTask, Task } from '@/contract/tasks';
import { platformTime } from '@/core/clock/platformTime';
import { dayCount } from '@/core/format/dayCount';

type Draft = Partial<Pick<Task, 'dueAt' | 'createdAt' | 'publishedAt'>>;

/**
 * Publishes a draft. Homework that was written ahead, "for tomorrow", may go out after that day, and all work would come
 * late: then it gives as many days as when it was written, a week at most.
 */
export function goesOut({ dueAt, createdAt, publishedAt }: Draft, now = platformTime()): Partial<NewTask> {
  if (publishedAt || !dueAt || Date.parse(dueAt) > now) return { publish: true };
  const given = Math.min(7, Math.max(1, dayCount(dueAt, createdAt)));
  const due = new Date(dueAt);
  due.setDate(due.getDate() + dayCount(now, dueAt) + given);
  return { publish: true, dueAt: due.toISOString() };
}
