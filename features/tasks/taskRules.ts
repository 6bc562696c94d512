import type { SubmissionStage, Task } from '@/contract/tasks';

export const stageOf = ({ mine }: Pick<Task, 'mine'>): SubmissionStage => mine?.status ?? 'todo';

/** One sends a recording of one's own voice, and nothing else. */
export const isSpeakingTask = ({ kind, accepts }: Pick<Task, 'kind' | 'accepts'>) =>
  kind === 'practice' && accepts.length === 1 && accepts[0] === 'audio';
