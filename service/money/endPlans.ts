import { hasCome } from '../frame/indiaDays';
import type { World } from '../world/World';
import { isLive, type StoredSubscription, subscriptionsOf } from './storedSubscriptions';

/** What is paid for runs to its end, and is not charged again. */
export function stopRenewing(plan: StoredSubscription) {
  if (plan.status === 'paused') plan.status = 'active';
  Object.assign(plan, { cancelAtPeriodEnd: true, pendingChange: null, pausedUntil: null, saveOffer: null });
}

/** They stop at once, and nobody is charged again. A plan that was never paid ends with its order. */
export function endPlans(world: World, ends: (plan: StoredSubscription) => boolean) {
  const ended = subscriptionsOf(world).filter(
    (plan) => plan.status !== 'pending' && isLive(plan) && ends(plan),
  );
  for (const plan of ended)
    Object.assign(plan, { status: 'cancelled', pendingChange: null, saveOffer: null });
  return ended;
}

/**
 * For whoever is taken out, which may be taken back: what is paid for then stands open again until its time is over, and
 * only the others end at once.
 */
export function stopPlans(world: World, isTheirs: (plan: StoredSubscription) => boolean) {
  const runsOn = (plan: StoredSubscription) => !hasCome(plan.currentPeriodEnd);
  const ended = endPlans(world, (plan) => isTheirs(plan) && !runsOn(plan));
  const running = subscriptionsOf(world).filter((plan) => isLive(plan) && isTheirs(plan) && runsOn(plan));
  running.forEach(stopRenewing);
  return { ended, running };
}
