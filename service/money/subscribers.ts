import type { CommunitySubscription } from '@/contract/teamSubscriptions';
import { on } from '../frame/on';
import { personIn } from '../learning/personIn';
import { mayManage, membershipOf } from '../world/access';
import type { StoredCommunity } from '../world/StoredCommunity';
import type { World } from '../world/World';
import { subscriptionView } from './groupPlans';
import { MONTHS, monthsLater, type StoredSubscription, subscriptionsOf } from './storedSubscriptions';

function subscriber(
  world: World,
  community: StoredCommunity,
  plan: StoredSubscription,
): CommunitySubscription {
  const { id, status, product, group, currentPeriodEnd, cancelAtPeriodEnd, ...rest } = subscriptionView(
    world,
    plan,
  );
  const { trialEndsAt, graceEndsAt, pausedUntil, discount, route } = rest;
  const { name, alias, avatarKey } = personIn(world, community, plan.buyerId);
  return {
    id,
    status,
    product,
    group,
    currentPeriodStart: monthsLater(currentPeriodEnd, -MONTHS[product.interval]),
    currentPeriodEnd,
    cancelAtPeriodEnd,
    trialEndsAt,
    graceEndsAt,
    pausedUntil,
    discount,
    route,
    member: {
      membershipId: membershipOf(community, plan.buyerId)?.id ?? null,
      displayName: name,
      alias,
      avatarKey,
    },
  };
}

on('GET /v1/communities/{communityId}/subscriptions', ({ world, me, path, query }) => {
  const community = mayManage(world, me, path.communityId, 'orders.manage');
  return {
    subscriptions: subscriptionsOf(world)
      .filter(({ communityId, status }) => communityId === community.id && status !== 'pending')
      .filter(({ status }) => !query.status || status === query.status)
      .map((plan) => subscriber(world, community, plan)),
  };
});
