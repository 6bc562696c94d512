import { useQuery } from '@tanstack/react-query';

import type { TaskFilter } from '@/contract/tasks';
import { useStrings } from '@/core/locale/useStrings';
import { tasksQuery } from '@/core/queries/tasks';
import { Card } from '@/kit/cards/Card';
import { SectionLabel } from '@/kit/page/SectionLabel';
import { Stack } from '@/kit/page/Stack';

import { useCanReview } from '../useReviewAccess';
import { TaskRow } from './TaskRow';

interface TaskRowsProps extends TaskFilter {
  communityId: string;
  /** With drafts, and what waits for a review. */
  staff?: boolean;
  limit?: number;
  title?: string;
}

/** The tasks of a group or a batch; nothing where there are none. */
export function TaskRows({ communityId, groupId, batchId, staff = false, limit, title }: TaskRowsProps) {
  const filter = { ...(groupId && { groupId }), ...(batchId && { batchId }) };
  const tasks = (useQuery(tasksQuery(communityId, filter)).data ?? [])
    .filter(({ publishedAt }) => staff || publishedAt)
    .slice(0, limit || undefined);
  if (tasks.length === 0) return null;
  return (
    <Stack>
      {title ? <SectionLabel text={title} /> : null}
      <Card kind="list" divided>
        {tasks.map((task) => (
          <TaskRow key={task.id} communityId={communityId} task={task} staff={staff} />
        ))}
      </Card>
    </Stack>
  );
}

export function BatchTasks({ communityId, batchId }: { communityId: string; batchId: string }) {
  const canReview = useCanReview(communityId);
  const { title } = useStrings().tasks;
  return <TaskRows title={title} communityId={communityId} batchId={batchId} staff={canReview} />;
}
