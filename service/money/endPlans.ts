import { asWritten } from '../frame/words';
import { hasCome } from '../learning/indiaDays';
import { notify } from '../people/notifications';
import { communityBy, groupMember, membershipOf, personBy } from '../world/access';
import type { World } from '../world/World';
import { isLive, type StoredSubscription, subscriptionsOf } from './storedSubscriptions';

const titleOf = ({ group, product }: StoredSubscription) => asWritten(group?.name ?? product.name);

/** Google Play bills until the plan is cancelled there, also for a group that its buyer has left, or that is free now. */
export function isForNothing(world: World, plan: StoredSubscription) {
  if (plan.route !== 'store' || !isLive(plan) || plan.cancelAtPeriodEnd) return false;
  const community = communityBy(world, plan.communityId);
  const group = community.groups.find(({ id }) => id === plan.group?.id);
  return plan.group
    ? !group?.price || group.archivedAt !== null || !groupMember(group, plan.buyerId)
    : !membershipOf(community, plan.buyerId);
}

/** Only its buyer can end a plan of Google Play, and has to know that it costs money until then. */
export const tellThatStoreBills = (world: World, plan: StoredSubscription) =>
  notify(world, plan.buyerId, {
    type: 'subscription.store_goes_on',
    title: titleOf(plan),
    body: 'Google Play still bills your plan here. Cancel it there, or you go on paying.',
    communityId: plan.communityId,
    link: `/subscriptions/${plan.id}`,
  });

/** One alert for all of them: a group that becomes free may have many. */
function tellCreator(world: World, plans: StoredSubscription[]) {
  const [plan] = plans;
  if (!plan) return;
  const { communityId } = plan;
  const name = personBy(world, plan.buyerId).displayName;
  notify(world, communityBy(world, communityId).creatorId, {
    type: 'subscription.store_goes_on',
    title: titleOf(plan),
    communityId,
    body:
      plans.length === 1
        ? {
            en: `Google Play bills the plan of ${name || 'a member'}. Only they can cancel it, and we have told them.`,
            hi: `${name || 'एक मेंबर'} के प्लान का पेमेंट Google Play लेता है। उसे सिर्फ़ मेंबर ही रद्द कर सकते हैं। हमने बता दिया है।`,
          }
        : {
            en: `Google Play bills the plans of ${plans.length} members. Only they can cancel them, and we have told them.`,
            hi: `${plans.length} मेंबर के प्लान का पेमेंट Google Play लेता है। ये प्लान सिर्फ़ मेंबर ही रद्द कर सकते हैं। हमने बता दिया है।`,
          },
    link: `/community/${communityId}/members`,
  });
}

/** What is paid for runs to its end, and is not charged again. */
export function stopRenewing(plan: StoredSubscription) {
  if (plan.status === 'paused') plan.status = 'active';
  Object.assign(plan, { cancelAtPeriodEnd: true, pendingChange: null, pausedUntil: null, saveOffer: null });
}

/**
 * They stop at once, and nobody is charged again. A plan that was never paid ends with its order. Those of Google Play
 * run on until their buyer cancels them there.
 */
export function endPlans(world: World, ends: (plan: StoredSubscription) => boolean) {
  const ended = subscriptionsOf(world).filter(
    (plan) => plan.status !== 'pending' && isLive(plan) && ends(plan),
  );
  for (const plan of ended)
    if (plan.route === 'store') tellThatStoreBills(world, plan);
    else Object.assign(plan, { status: 'cancelled', pendingChange: null, saveOffer: null });
  tellCreator(
    world,
    ended.filter(({ route }) => route === 'store'),
  );
  return ended;
}

/**
 * For whoever is taken out, which may be taken back: what is paid for then stands open again until its time is over, and
 * only the others end at once.
 */
export function stopPlans(world: World, isTheirs: (plan: StoredSubscription) => boolean) {
  const runsOn = (plan: StoredSubscription) => plan.route !== 'store' && !hasCome(plan.currentPeriodEnd);
  const ended = endPlans(world, (plan) => isTheirs(plan) && !runsOn(plan));
  const running = subscriptionsOf(world).filter((plan) => isLive(plan) && isTheirs(plan) && runsOn(plan));
  running.forEach(stopRenewing);
  return { ended, running };
}
