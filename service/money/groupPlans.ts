import type { Subscription } from '@/contract/subscriptions';
import { checkText } from '../frame/checkField';
import { nextId } from '../frame/ids';
import { keep } from '../frame/keptFor';
import { on } from '../frame/on';
import { refuse } from '../frame/Refusal';
import { admit, entryProductOf } from '../communities/join';
import { mustHaveRoom, mustHaveWaited } from '../groups/joinRequests';
import { addToGroup, groupMember, membershipOf } from '../world/access';
import type { Person } from '../world/Person';
import type { StoredCommunity } from '../world/StoredCommunity';
import type { StoredGroup } from '../world/StoredGroup';
import type { World } from '../world/World';
import { acceptProof, DEMO_KEY_ID } from './gateway';
import { makeOrder, paymentFor } from './makeOrder';
import { type ForSale, forSaleBy, type Sale, sold } from './sold';
import { isLive, periodEnd, type StoredSubscription, subscriptionsOf } from './storedSubscriptions';

/** What a month in a community costs whose door is paid. */
export const ENTRY_PAISE = 14900;

const entryPlan = (community: StoredCommunity, me: Person): ForSale => ({
  kind: 'subscription',
  name: community.name,
  description: community.description,
  imageKey: community.coverKey,
  pricePaise: ENTRY_PAISE,
  interval: 'month',
  community,
  owned: membershipOf(community, me.id) !== undefined,
});

const groupPlan = (community: StoredCommunity, group: StoredGroup, me: Person): ForSale | undefined =>
  group.price && !group.archivedAt
    ? {
        kind: 'subscription',
        name: group.name,
        description: group.description,
        inside: group.settings.inside ?? [],
        imageKey: community.coverKey,
        pricePaise: group.price.pricePaise,
        interval: group.price.interval ?? 'month',
        community,
        groupId: group.id,
        owned: !!membershipOf(community, me.id) && !!groupMember(group, me.id),
      }
    : undefined;

const myPlan = (world: World, me: Person, productId: string) =>
  subscriptionsOf(world).find(
    (plan) => plan.buyerId === me.id && plan.productId === productId && isLive(plan),
  );

/** A paid group, and those that come with its plan. */
const openedBy = ({ groups }: StoredCommunity, paid: StoredGroup) =>
  groups.filter((group) => group === paid || group.syncedPlanIds.some((id) => id === paid.productId));

function planOfSale({ world, item, community }: Sale) {
  const plan = subscriptionsOf(world).find(({ id }) => id === item.ref);
  return { plan, group: community?.groups.find(({ id }) => id === plan?.group?.id) };
}

sold.plan = {
  find(world, productId, me) {
    for (const community of world.communities) {
      const group = community.groups.find((each) => each.productId === productId);
      const isEntry = community.entry === 'payment' && entryProductOf(community) === productId;
      const thing = group ? groupPlan(community, group, me) : isEntry && entryPlan(community, me);
      if (!thing) continue;
      const mine = myPlan(world, me, productId);
      return {
        ...thing,
        renewsAt: mine?.status === 'active' && !mine.cancelAtPeriodEnd ? mine.currentPeriodEnd : null,
      };
    }
    return undefined;
  },

  hold(sale) {
    const { plan } = planOfSale(sale);
    const group = sale.community?.groups.find(({ productId }) => productId === sale.item.productId);
    if (group) {
      mustHaveWaited(group, sale.buyer.id);
      mustHaveRoom(group);
    }
    if (plan) plan.status = 'pending';
  },

  paid(sale) {
    const { order, buyer, community } = sale;
    const { plan, group } = planOfSale(sale);
    if (!plan || !community || !order.paidAt) return;
    plan.status = 'active';
    plan.currentPeriodEnd = periodEnd(order.paidAt, plan.product.interval);
    if (order.paymentMethod === 'play') plan.route = 'store';
    if (order.invoiceNumber)
      plan.invoices.unshift({
        id: order.id,
        number: order.invoiceNumber,
        amountPaise: order.totalPaise,
        issuedAt: order.paidAt,
      });
    if (!membershipOf(community, buyer.id)) admit(community, buyer, 'active');
    if (group) for (const opened of openedBy(community, group)) addToGroup(opened, buyer.id);
  },

  undone(sale) {
    const { order, buyer, community } = sale;
    const { plan, group } = planOfSale(sale);
    if (!plan || !community) return;
    plan.status = 'cancelled';
    if (!order.paidAt) return;
    const isOther = ({ personId }: { personId: string }) => personId !== buyer.id;
    for (const left of group ? openedBy(community, group) : community.groups)
      left.members = left.members.filter(isOther);
    if (!plan.group) community.members = community.members.filter(isOther);
  },
};

/** The plan that waits for its first payment, and the order of that payment. */
export function orderPlan(world: World, me: Person, productId: string) {
  const {
    sold: kind,
    community,
    groupId,
    name,
    pricePaise,
    interval,
    owned,
  } = forSaleBy(world, productId, me);
  if (kind !== 'plan' || !community || !interval)
    return refuse(404, 'product.not_found', 'This is not for sale');
  if (owned && community.creatorId !== me.id)
    refuse(409, 'subscription.already_active', 'You are in already');
  if (groupId && community.entry !== 'open' && !membershipOf(community, me.id))
    refuse(403, 'membership.required', 'Join the community first');

  const plans = subscriptionsOf(world);
  // A first payment that failed leaves a plan that never ran: the next try takes it up.
  const unpaid = plans.find(
    (plan) => plan.buyerId === me.id && plan.productId === productId && !plan.invoices.length,
  );
  const subscriptionId = unpaid?.id ?? nextId();
  const { order } = makeOrder(world, me, {
    communityId: community.id,
    items: [
      {
        sold: 'plan',
        kind: 'subscription',
        productId,
        name,
        unitPricePaise: pricePaise,
        ref: subscriptionId,
      },
    ],
  });
  const product = { name, pricePaise, interval };
  if (unpaid) return { plan: Object.assign(unpaid, { product }), order };
  const plan = keep(plans, {
    id: subscriptionId,
    buyerId: me.id,
    communityId: community.id,
    productId,
    status: 'pending',
    product,
    group: groupId ? { id: groupId, name } : null,
    currentPeriodEnd: order.createdAt,
    cancelAtPeriodEnd: false,
    paymentMethodChangePending: false,
    imported: false,
    invoices: [],
  });
  return { plan, order };
}

export const subscriptionView = ({ buyerId: _buyerId, ...plan }: StoredSubscription): Subscription => plan;

on('GET /v1/me/subscriptions', ({ world, me }) => ({
  subscriptions: subscriptionsOf(world)
    .filter(({ buyerId }) => buyerId === me.id)
    .map(subscriptionView),
}));

on('POST /v1/subscriptions', ({ world, me, body }) => {
  const { plan, order } = orderPlan(world, me, checkText(body, 'productId'));
  const { externalTransactionToken, buyerState } = body;
  if (externalTransactionToken && buyerState) order.ucb = { externalTransactionToken, buyerState };
  return {
    subscriptionId: plan.id,
    keyId: DEMO_KEY_ID,
    amountPaise: order.totalPaise,
    razorpaySubscriptionId: paymentFor(world, order, plan.id),
    ...(plan.group && { group: { name: plan.group.name } }),
  };
});

on('POST /v1/subscriptions/{subscriptionId}/verify', ({ world, me, body }) =>
  acceptProof(world, me.id, checkText(body, 'razorpaySubscriptionId'), body),
);

on('POST /v1/me/plan/auto-renew/verify', ({ world, me, body }) =>
  acceptProof(world, me.id, checkText(body, 'razorpaySubscriptionId'), body),
);
