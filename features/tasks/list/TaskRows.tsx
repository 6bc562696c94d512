/*
 * Lists tasks inside another page, under an optional title. TaskRows asks for those of a group or
 * batch, BatchTasks for those of a batch and its chat, and both hand them to Rows, which hides
 * drafts, cuts the list and draws it. Until data arrives the list counts as empty, so nothing is
 * drawn.
 */
import { useQuery } from '@tanstack/react-query';

import type { Task, TaskFilter } from '@/contract/tasks';
import { useStrings } from '@/core/locale/useStrings';
import { tasksQuery } from '@/core/queries/tasks';
import { Card } from '@/kit/cards/Card';
import { FirstRows } from '@/kit/list/FirstRows';
import { SectionLabel } from '@/kit/page/SectionLabel';
import { Stack } from '@/kit/page/Stack';

import { useBatchTasks } from '../../batches/batchReads';
import { useCanReview } from '../useReviewAccess';
import { TaskRow } from './TaskRow';

interface TaskRowsProps extends TaskFilter {
  communityId: string;
  /** With drafts, and what waits for a review. */
  staff?: boolean;
  /**
   * Missing or 0 means no limit.
   */
  limit?: number;
  title?: string;
}

/** The tasks of a group or a batch; nothing where there are none. */
export function TaskRows({ communityId, groupId, batchId, staff = false, limit, title }: TaskRowsProps) {
  // An id that is not given adds no key at all, instead of a key that holds undefined.
  const filter = { ...(groupId && { groupId }), ...(batchId && { batchId }) };
  const tasks = useQuery(tasksQuery(communityId, filter)).data ?? [];
  return <Rows communityId={communityId} tasks={tasks} staff={staff} limit={limit} title={title} />;
}

function Rows({
  communityId,
  tasks,
  staff = false,
  limit,
  title,
}: TaskRowsProps & { tasks: readonly Task[] }) {
  // Drafts go before the cut, so they take no places: with a limit of 3, one draft and four
  // published tasks still give three rows to a learner. A limit of 0 is turned into undefined,
  // since slice(0, 0) would show nothing.
  const shown = tasks.filter(({ publishedAt }) => staff || publishedAt).slice(0, limit || undefined);
  // Leaves before the title is drawn, so no heading stands over an empty list.
  if (shown.length === 0) return null;
  return (
    <Stack>
      {title ? <SectionLabel text={title} /> : null}
      <FirstRows rows={shown}>
        {(first) => (
          <Card kind="list" divided>
            {first.map((task) => (
              <TaskRow key={task.id} communityId={communityId} task={task} staff={staff} />
            ))}
          </Card>
        )}
      </FirstRows>
    </Stack>
  );
}

interface BatchTasksProps {
  communityId: string;
  batchId: string;
  /** Its chat, in which tasks are set as well. */
  groupId: string | null;
  /** The task that has a card of its own above. */
  ownCardId?: string;
}

/**
 * Asks by itself whether the viewer may review, where TaskRows is told through staff.
 */
export function BatchTasks({ communityId, batchId, groupId, ownCardId }: BatchTasksProps) {
  const canReview = useCanReview(communityId);
  const { title } = useStrings().tasks;
  const tasks = useBatchTasks(communityId, batchId, true, groupId).data ?? [];
  // Without ownCardId no id matches, and all tasks stay.
  const others = tasks.filter(({ id }) => id !== ownCardId);
  return <Rows title={title} communityId={communityId} tasks={others} staff={canReview} />;
}
