import { grantsOf, longestGrant } from '../money/bought';
import { endWithTime, openAccess } from '../money/planAccess';
import { cutTime, giveTime, timesOf } from '../money/planTime';
import type { Sale } from '../money/sold';
import { ordersOf } from '../money/storedOrders';
import { otherPlans, type StoredSubscription, subscriptionsOf } from '../money/storedSubscriptions';
import type { StoredCommunity } from '../world/StoredCommunity';
import type { World } from '../world/World';
import { bundledIn } from './storedProducts';

/** The months of a bundle stand behind those of its buyer's plan: side by side, some would be paid for twice. */
export function addBehindPlans({ world, community, order, item, buyer }: Sale) {
  for (const { productId, months } of community ? bundledIn(community, item) : []) {
    const [plan] = otherPlans(world, { id: null, buyerId: buyer.id, productId });
    if (!plan || !months) continue;
    giveTime(plan, order.id, months);
    openAccess(world, plan);
  }
}

/** A new plan begins behind the months that its owner has with a bundle. */
export function beginBehindBundle(world: World, community: StoredCommunity, plan: StoredSubscription) {
  const grant = longestGrant(grantsOf(community, plan.buyerId), plan.group?.id ?? '');
  if (!grant?.until) return;
  const order = ordersOf(world).findLast(
    ({ buyerId, paidAt, status, items }) =>
      buyerId === plan.buyerId &&
      paidAt &&
      status !== 'refunded' &&
      items.some(
        (item) =>
          item.productId === grant.productId &&
          bundledIn(community, item).some(({ productId }) => productId === plan.productId),
      ),
  );
  if (!order) return;
  timesOf(plan).push({ of: order.id, from: plan.currentPeriodEnd, until: grant.until });
  plan.currentPeriodEnd = grant.until;
}

/** The money for a bundle went back: what stands behind its months moves up. */
export function takeFromPlans({ world, order, buyer }: Sale) {
  for (const plan of subscriptionsOf(world))
    if (plan.buyerId === buyer.id && cutTime(plan, order.id)) endWithTime(world, plan);
}
