import type { SubmissionStage, Task } from '@/contract/tasks';

export const stageOf = ({ mine }: Pick<Task, 'mine'>): SubmissionStage => mine?.status ?? 'todo';

/** Removed by its creator. A review that was paid for is still given, also after another try was asked for. */
export const isClosed = ({ archivedAt, service, mine }: Pick<Task, 'archivedAt' | 'service' | 'mine'>) =>
  archivedAt !== null && !(service?.paid && (!mine || mine.status === 'resubmit'));

/** Work that waits for its review cannot be sent again. */
export const takesWork = (task: Pick<Task, 'archivedAt' | 'service' | 'mine'>) =>
  !isClosed(task) && task.mine?.status !== 'submitted' && task.mine?.status !== 'reviewing';

/** One sends a recording of one's own voice, and nothing else. */
export const isSpeakingTask = ({ kind, accepts }: Pick<Task, 'kind' | 'accepts'>) =>
  kind === 'practice' && accepts.length === 1 && accepts[0] === 'audio';
