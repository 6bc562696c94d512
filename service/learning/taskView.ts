/*
 * Decides which tasks of a community a person gets and what each one looks like to them. tasksHere
 * picks the list: members have all of it, others what they bought a review for. taskView then
 * checks one stored task against its reader's rights, group and batch, and gives undefined where
 * it stays hidden, so a caller has to drop those. Both read the stored community and change
 * nothing in it.
 */
import type { Task } from '@/contract/tasks';
import { hasBought } from '../creators/sales';
import { productsOf } from '../market/storedProducts';
import { communityBy, isStaff, may, mayRead, membershipOf, mySide } from '../world/access';
import type { Person } from '../world/Person';
import type { StoredCommunity } from '../world/StoredCommunity';
import type { World } from '../world/World';
import { batchesOf, hasSeat, placesOf } from './batches/storedBatches';
import { type StoredTask, tasksOf } from './storedTasks';

/**
 * A task without a product has no review to buy, so null gives false.
 */
const hasBoughtReview = (community: StoredCommunity, productId: string | null, who: string) =>
  productId !== null && hasBought(community, productId, who);

/** All tasks, for members; outsiders have only those whose review they bought. */
export function tasksHere(world: World, me: Person, communityId: string) {
  const community = communityBy(world, communityId);
  const bought = tasksOf(community).filter(({ productId }) => hasBoughtReview(community, productId, me.id));
  const isIn = isStaff(community, me.id) || membershipOf(community, me.id);
  // The result is dropped: the call is there for what mySide does with an outsider. Should it
  // return, the list below is empty.
  if (!isIn && bought.length === 0) mySide(world, me, communityId);
  return { community, tasks: isIn ? tasksOf(community) : bought };
}

/** Sent work that nobody has given back. */
export const toReview = ({ submissions }: Pick<StoredTask, 'submissions'>) =>
  submissions.filter(({ status }) => status === 'submitted' || status === 'reviewing');

/** Nothing for someone whom the task is not set for. */
export function taskView(
  community: StoredCommunity,
  { submissions, productId, demoWatchers, ...task }: StoredTask,
  readerId: string,
): Task | undefined {
  const batch = batchesOf(community).find(({ id }) => id === task.batchId);
  // Managing courses counts only for a task that has a batch, and is asked for that batch's group.
  const reviews =
    may(community, readerId, 'submissions.review') ||
    (task.batchId !== null && may(community, readerId, 'courses.manage', batch?.groupId));
  const group = community.groups.find(({ id }) => id === task.groupId);
  const isBought = hasBoughtReview(community, productId, readerId);
  // A bought review opens the task whatever its group or batch. Otherwise both conditions must
  // hold, and an id whose group or batch is not found keeps the task closed.
  const isForReader =
    isBought ||
    ((!task.groupId || (!!group && mayRead(community, group, readerId))) &&
      (!task.batchId || (!!batch && placesOf(batch, readerId).some(hasSeat))));
  // Reviewers also get unpublished tasks; a buyer doesn't.
  if (!reviews && !(task.publishedAt && isForReader)) return undefined;
  // The last one stored counts, so after a second attempt its status is shown, not the first
  // one's.
  const mine = submissions.findLast(({ personId }) => personId === readerId);
  // The spread carries every stored field that the parameter list didn't take out. A new field
  // which readers must not have, like submissions, has to be taken out there too.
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
          paid: isBought,
        }
      : null,
    ...(mine && { mine: { status: mine.status, submissionId: mine.id, attempt: mine.attempt } }),
    ...(reviews && { toReviewCount: toReview({ submissions }).length }),
  };
}
