import type { SubmissionStage, Task } from '@/contract/tasks';

import { stageOf } from '@/core/format/taskRules';

const STEP: Record<SubmissionStage, number> = {
  todo: 0,
  resubmit: 0,
  returned: 1,
  reviewing: 2,
  submitted: 2,
};
const MOST = 3;

/** What a group's chat reminds of: its own tasks and those for everybody, what is to do first. */
export const openGroupTasks = (tasks: readonly Task[] | undefined, groupId: string) =>
  (tasks ?? [])
    .filter((task) => task.publishedAt && !task.batchId && (task.groupId ?? groupId) === groupId)
    .toSorted((a, b) => STEP[stageOf(a)] - STEP[stageOf(b)])
    .slice(0, MOST);
