import { asWritten, type Words } from '../frame/words';
import { dayWords } from '../people/beforeStart';
import { notify } from '../people/notifications';
import type { StoredCommunity } from '../world/StoredCommunity';
import type { StoredGroup } from '../world/StoredGroup';
import type { World } from '../world/World';
import { isForNothing } from './endPlans';
import { discountOf, isLive, type StoredSubscription, subscriptionsOf } from './storedSubscriptions';

/** What is taken next, and when; null while nothing is taken by itself. */
function nextPayment(plan: StoredSubscription): Words | null {
  const rests = plan.status === 'paused';
  if (
    plan.imported ||
    !(plan.status === 'active' || plan.status === 'trialing' || (rests && plan.pausedUntil))
  )
    return null;
  const product = plan.pendingChange ?? plan.product;
  const paise = product.pricePaise - discountOf({ ...plan, product });
  const sum = `₹${(paise / 100).toLocaleString('en-IN', { minimumFractionDigits: paise % 100 ? 2 : 0 })}`;
  const day = dayWords([plan.currentPeriodEnd, plan.pausedUntil ?? ''].toSorted().at(-1)!);
  return {
    en: `The group goes on. Your next payment is ${sum} on ${day.en}.`,
    hi: `ग्रुप चलता रहेगा। आपका अगला पेमेंट ${day.hi} को ${sum} का है।`,
  };
}

/** The day on which a paid group ends was set, moved or taken back: whoever pays for it hears what holds now. */
export function tellOfGroupEnd(world: World, community: StoredCommunity, group: StoredGroup) {
  const day = group.endsAt && dayWords(group.endsAt);
  const ends = day && { en: `This group ends on ${day.en}.`, hi: `यह ग्रुप ${day.hi} को ख़त्म होगा।` };
  for (const plan of subscriptionsOf(world)) {
    const runs = plan.status !== 'pending' && isLive(plan) && !plan.cancelAtPeriodEnd;
    if (plan.group?.id !== group.id || !runs || isForNothing(world, plan)) continue;
    const body = ends || nextPayment(plan);
    if (body)
      notify(world, plan.buyerId, {
        type: 'subscription.group_end',
        title: asWritten(community.name, group.name),
        body,
        communityId: community.id,
        link: `/subscriptions/${plan.id}`,
      });
  }
}
