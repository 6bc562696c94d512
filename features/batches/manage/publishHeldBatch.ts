import { answerOf } from '@/core/api/answerOf';
import { api } from '@/core/api/api';
import { isUnclear } from '@/core/api/isUnclear';
import { changeTask, fetchTasks } from '@/core/queries/tasks';

import { changeBatch } from './manageCalls';

/** Its weekly projects come first: while it is a draft, what a broken line has held up is made up for later. */
export async function publishHeldBatch(communityId: string, batchId: string) {
  const path = { communityId, batchId };
  const batch = await answerOf(
    api.GET('/v1/communities/{communityId}/batches/{batchId}', { params: { path } }),
  );
  if (batch.status !== 'draft') return null;
  for (const { id, kind, publishedAt } of await fetchTasks(communityId, { batchId }))
    if (kind === 'project' && !publishedAt)
      await changeTask(communityId, id, { publish: true }).catch((error: unknown) => {
        if (isUnclear(error)) throw error;
      });
  await changeBatch(path, { status: 'open' });
  return batch.name;
}
