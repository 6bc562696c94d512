import type { SubmissionStage, Task } from '@/contract/tasks';

/** As it stands for one of the reader's children. */
export interface ChildTask extends Task {
  placeId?: string;
}

/** How often the reader has sent work to it, for all of their children together. */
export const sentCountOf = ({ children, mine }: Pick<Task, 'children' | 'mine'>) =>
  (children ?? [{ mine }]).reduce((sum, each) => sum + (each.mine?.attempt ?? 0), 0);

/** The child of whom the task tells. While several have sent nothing, only the reader knows whose work this is. */
export function childToGoOn({ children = [], mine }: Pick<Task, 'children' | 'mine'>) {
  const [child, another] = children.filter((each) => each.mine?.submissionId === mine?.submissionId);
  return another ? undefined : child;
}

export const stageOf = ({ mine }: Pick<Task, 'mine'>): SubmissionStage => mine?.status ?? 'todo';

/** Removed by its creator. A review that was paid for is still given. */
export const isClosed = ({ archivedAt, service }: Pick<Task, 'archivedAt' | 'service'>) =>
  archivedAt !== null && !service?.paid;

/** Work that waits for its review cannot be sent again. */
export const takesWork = (task: Pick<Task, 'archivedAt' | 'service' | 'mine'>) =>
  !isClosed(task) && task.mine?.status !== 'submitted' && task.mine?.status !== 'reviewing';

/** What a review costs, until it is bought. */
export const priceToPay = ({ mine, service }: Pick<Task, 'mine' | 'service'>) =>
  mine || !service || service.paid ? null : service.pricePaise;

/** One sends a recording of one's own voice, and nothing else. */
export const isSpeakingTask = ({ kind, accepts }: Pick<Task, 'kind' | 'accepts'>) =>
  kind === 'practice' && accepts.length === 1 && accepts[0] === 'audio';
