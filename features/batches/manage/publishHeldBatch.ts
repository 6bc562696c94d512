import { answerOf } from '@/core/api/answerOf';
import { api } from '@/core/api/api';
import { changeTask, fetchTasks } from '@/core/queries/tasks';

import { changeBatch } from './manageCalls';

/** Its weekly projects come out with it: before it, as nobody comes back for them once the batch is open. */
export async function publishHeldBatch(communityId: string, batchId: string) {
  const path = { communityId, batchId };
  const batch = await answerOf(
    api.GET('/v1/communities/{communityId}/batches/{batchId}', { params: { path } }),
  );
  if (batch.status !== 'draft') return null;
  const tasks = await fetchTasks(communityId, { batchId }).catch(() => []);
  for (const { id, kind, publishedAt } of tasks)
    if (kind === 'project' && !publishedAt)
      await changeTask(communityId, id, { publish: true }).catch(() => undefined);
  await changeBatch(path, { status: 'open' });
  return batch.name;
}
