import type { Task } from '@/contract/tasks';
import { useWarmRouter } from '@/core/prefetch/usePrefetch';
import { toHref } from '@/shell/toHref';

import { stageOf } from '@/core/format/taskRules';

/** Sent work opens itself; what is being checked or still to do opens the task, as any does for who reviews it. */
export function useOpenTask(communityId: string) {
  const router = useWarmRouter();
  return (task: Task) => {
    const stage = stageOf(task);
    const page =
      task.mine && task.asSender && stage !== 'reviewing' && stage !== 'todo'
        ? `submissions/${task.mine.submissionId}`
        : `tasks/${task.id}`;
    router.push(toHref(`/community/${communityId}/${page}`));
  };
}
