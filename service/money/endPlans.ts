import { hasCome } from '../frame/indiaDays';
import type { World } from '../world/World';
import { isLive, type StoredSubscription, subscriptionsOf } from './storedSubscriptions';

/** How a plan stood when the team took its buyer out, until it is stopped in another way. */
const stood = new WeakMap<StoredSubscription, Partial<StoredSubscription>>();

/** What is paid for runs to its end, and is not charged again. */
export function stopRenewing(plan: StoredSubscription) {
  stood.delete(plan);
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
  for (const plan of running) {
    const { status, cancelAtPeriodEnd, pendingChange, pausedUntil } = plan;
    stopRenewing(plan);
    stood.set(plan, { status, cancelAtPeriodEnd, pendingChange, pausedUntil });
  }
  return { ended, running };
}

/** The team has let them back in: what still runs goes on as before. Google Play has ended its own for good. */
export function goOnWithPlans(world: World, isTheirs: (plan: StoredSubscription) => boolean) {
  for (const plan of subscriptionsOf(world))
    if (isLive(plan) && isTheirs(plan) && plan.route !== 'store') Object.assign(plan, stood.get(plan));
}
