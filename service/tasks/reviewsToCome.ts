import { standsInTheWay } from '../account/standsInTheWay';
import { paidBuyers } from '../money/paidBuyers';
import { personBy } from '../world/access';
import { DAY_MS } from '../frame/indiaDays';
import { type StoredTask, tasksOf } from './storedTasks';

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
