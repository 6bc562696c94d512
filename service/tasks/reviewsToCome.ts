import { standsInTheWay } from '../account/standsInTheWay';
import { everySecond } from '../frame/everySecond';
import { paidBuyers } from '../money/paidBuyers';
import { personBy } from '../world/access';
import { DAY_MS, hasCome, later } from '../frame/indiaDays';
import { type StoredSubmission, type StoredTask, tasksOf } from './storedTasks';
import { isReviewPaid, toReview } from './taskView';
import { tellReviewers } from './tellReviewers';

/** So long nobody can go who was paid for a review and has got nothing to look at. */
const TO_SEND_MS = 30 * DAY_MS;

function isWaiting({ submissions }: StoredTask, who: string, boughtAt: string) {
  const newest = submissions.findLast(({ personId }) => personId === who);
  if (newest?.status === 'submitted' || newest?.status === 'reviewing') return true;
  const hasSent = newest && newest.createdAt > boughtAt;
  return !hasSent && Date.parse(boughtAt) + TO_SEND_MS > Date.now();
}

/** A creator first gives back the work whose review is paid for, or the money. */
standsInTheWay.push((world, me) =>
  world.communities
    .filter(({ creatorId }) => creatorId === me.id)
    .flatMap((community) =>
      tasksOf(community).flatMap((task) => {
        const buyers = task.productId ? paidBuyers(world, community, task.productId) : [];
        const waiting = buyers.filter(({ personId, boughtAt }) => isWaiting(task, personId, boughtAt));
        const names = new Set(waiting.map(({ personId }) => personBy(world, personId).displayName));
        if (names.size === 0) return [];
        return {
          kind: 'review' as const,
          title: task.title,
          detail: [...names].join(', '),
          paise: null,
          communityId: community.id,
          targetId: task.id,
        };
      }),
    ),
);

/** So long work whose review is paid for may wait unheard. */
const WAIT_MS = 14 * DAY_MS;

const broughtUp = new WeakSet<StoredSubmission>();

everySecond((world) => {
  for (const community of world.communities)
    for (const task of tasksOf(community))
      for (const work of task.productId ? toReview(task) : []) {
        if (broughtUp.has(work) || !hasCome(later(work.createdAt, WAIT_MS))) continue;
        if (!isReviewPaid(community, task, work.personId)) continue;
        broughtUp.add(work);
        tellReviewers(world, community, task, work);
      }
});
