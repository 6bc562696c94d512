import type { Task } from '@/contract/tasks';
import { hasBought } from '../creators/sales';
import { productsOf } from '../market/storedProducts';
import { may, mayRead } from '../world/access';
import type { StoredCommunity } from '../world/StoredCommunity';
import { batchesOf, hasSeat, placesOf } from './batches/storedBatches';
import type { StoredTask } from './storedTasks';

/** Nothing for someone whom the task is not set for. */
export function taskView(
  community: StoredCommunity,
  { submissions, productId, demoWatchers, ...task }: StoredTask,
  readerId: string,
): Task | undefined {
  const reviews =
    may(community, readerId, 'submissions.review') ||
    (task.batchId !== null && may(community, readerId, 'courses.manage'));
  const group = community.groups.find(({ id }) => id === task.groupId);
  const batch = batchesOf(community).find(({ id }) => id === task.batchId);
  const isForReader =
    (!task.groupId || (!!group && mayRead(community, group, readerId))) &&
    (!task.batchId || (!!batch && placesOf(batch, readerId).some(hasSeat)));
  if (!reviews && !(task.publishedAt && isForReader)) return undefined;
  const mine = submissions.findLast(({ personId }) => personId === readerId);
  return {
    ...task,
    demo: task.demo && {
      ...task.demo,
      watched: demoWatchers.has(readerId),
      ...(reviews && { watchedCount: demoWatchers.size }),
    },
    groupName: group?.name ?? null,
    batchName: batch?.name ?? null,
    service: productId
      ? {
          productId,
          pricePaise: productsOf(community).find(({ id }) => id === productId)?.pricePaise ?? 0,
          paid: hasBought(community, productId, readerId),
        }
      : null,
    ...(mine && { mine: { status: mine.status, submissionId: mine.id, attempt: mine.attempt } }),
    ...(reviews && {
      toReviewCount: submissions.filter(({ status }) => status === 'submitted' || status === 'reviewing')
        .length,
    }),
  };
}
