/*
 * Tells each person who may review submissions in the task's chat that a piece of work has come
 * in. The notice names the sender and, if there is one, the child, and carries a check of whether
 * the work still waits.
 */
import { asWritten } from '../frame/words';
import { notify, whileWaiting } from '../people/notifications';
import { personBy, whoMay } from '../world/access';
import type { StoredCommunity } from '../world/StoredCommunity';
import type { World } from '../world/World';
import { nameOfChild } from './childrenIn';
import type { StoredSubmission, StoredTask } from './storedTasks';
import { chatOfTask } from './taskView';

export function tellReviewers(
  world: World,
  community: StoredCommunity,
  task: StoredTask,
  { id, personId, placeId }: StoredSubmission,
) {
  const { displayName } = personBy(world, personId);
  const child = nameOfChild(community, placeId) ?? '';
  // Finds the submission by id at each call, so the answer follows its present status and is false
  // once it is gone.
  const waits = () =>
    task.submissions.some((each) => each.id === id && ['submitted', 'reviewing'].includes(each.status));
  for (const reviewerId of whoMay(community, 'submissions.review', chatOfTask(community, task)))
    notify(world, reviewerId, {
      type: 'task.sent',
      title: asWritten(displayName, child, task.title),
      body: 'New work to look at',
      // A class hands in on one evening.
      by: [displayName, child].filter(Boolean).join(' · '),
      about: `sent ${task.id}`,
      until: whileWaiting(waits),
      linkToAll: `/community/${community.id}/submissions`,
      communityId: community.id,
      link: `/community/${community.id}/submissions/${id}`,
    });
}
