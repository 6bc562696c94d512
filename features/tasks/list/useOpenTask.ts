import { useRouter } from 'expo-router';

import type { Task } from '@/contract/tasks';
import { toHref } from '@/shell/toHref';

import { stageOf } from '@/core/format/taskRules';

/** Sent work opens itself; what is being checked, and what is still to do, opens the task. */
export function useOpenTask(communityId: string) {
  const router = useRouter();
  return (task: Task) => {
    const stage = stageOf(task);
    const page =
      task.mine && stage !== 'reviewing' && stage !== 'todo'
        ? `submissions/${task.mine.submissionId}`
        : `tasks/${task.id}`;
    router.push(toHref(`/community/${communityId}/${page}`));
  };
}
