/*
 * Answers the team's reads of a community's plans: the list of its subscribers, and the invoices
 * of one plan. Each read first passes `mayManage` with the right `orders.manage`, and takes its
 * plans from `subscriptionsOf`. The list turns each stored plan into the contract's shape, with
 * the status the team should see and the member's name in this community.
 */
import type { CommunitySubscription } from '@/contract/teamSubscriptions';
import { on } from '../frame/on';
import { refuse } from '../frame/Refusal';
import { personIn } from '../world/personIn';
import { mayManage, membershipOf } from '../world/access';
import type { Person } from '../world/Person';
import type { StoredCommunity } from '../world/StoredCommunity';
import type { World } from '../world/World';
import { subscriptionView } from './groupPlans';
import { MONTHS, movedEnd, type StoredSubscription, subscriptionsOf } from './storedSubscriptions';

function statusNow(plan: StoredSubscription) {
  // Whoever did not pay in time is out, though they may still pay and come back.
  const isUnpaid = plan.status === 'past_due' || plan.status === 'grace';
  // A `past_due` plan with `isClosed` reads as `expired`; an `active` one with `isClosed` stays
  // `active`. The stored status is left alone, so `isLive` still counts the plan.
  return isUnpaid && plan.isClosed ? 'expired' : plan.status;
}

function subscriber(
  world: World,
  community: StoredCommunity,
  plan: StoredSubscription,
): CommunitySubscription {
  const { id, product, group, currentPeriodEnd, cancelAtPeriodEnd, ...rest } = subscriptionView(world, plan);
  const { trialEndsAt, graceEndsAt, pausedUntil, discount, route, imported } = rest;
  const { name, alias, avatarKey } = personIn(world, community, plan.buyerId);
  // The period's start is not stored but counted back from its end. With `payDay` 31, a monthly
  // plan that ends on 30 April began on 31 March, not on the 30th. `membershipId` is null for a
  // buyer without a membership here.
  return {
    id,
    status: statusNow(plan),
    product,
    group,
    currentPeriodStart: movedEnd(plan, -MONTHS[product.interval]),
    currentPeriodEnd,
    cancelAtPeriodEnd,
    trialEndsAt,
    graceEndsAt,
    pausedUntil,
    discount,
    route,
    imported,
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
  // The asked status is compared after the mapping, because `statusNow` may change it: a closed
  // `grace` plan is found under `expired`, not under `grace`.
  return {
    subscriptions: subscriptionsOf(world)
      .filter(({ communityId, status }) => communityId === community.id && status !== 'pending')
      .map((plan) => subscriber(world, community, plan))
      .filter(({ status }) => !query.status || status === query.status),
  };
});

/** A member's plan, for the team that may see its money. */
export function memberPlanBy(
  world: World,
  me: Person,
  { communityId, subscriptionId }: { communityId: string; subscriptionId: string },
) {
  const community = mayManage(world, me, communityId, 'orders.manage');
  const plan = subscriptionsOf(world).find(({ id }) => id === subscriptionId);
  // A plan of another community gets the same 404 as an unknown id.
  return plan?.communityId === community.id
    ? plan
    : refuse(404, 'subscription.not_found', 'This plan does not exist');
}

on('GET /v1/communities/{communityId}/subscriptions/{subscriptionId}/invoices', ({ world, me, path }) => ({
  invoices: memberPlanBy(world, me, path).invoices.map(
    ({ id, number, issuedAt, amountPaise, refundedPaise }) => ({
      id,
      number,
      issuedAt,
      totalPaise: amountPaise,
      refundedPaise,
    }),
  ),
}));
