import { nextId } from '../frame/ids';
import { keep } from '../frame/keptFor';
import { hasCome } from '../frame/indiaDays';
import { countFrom, endsSoonAt, grantsOf, longestGrant, soldProduct } from '../money/bought';
import { openAccess } from '../money/planAccess';
import { giveTime, lastDayOf, timesOf } from '../money/planTime';
import type { Sale } from '../money/sold';
import { ordersOf } from '../money/storedOrders';
import { otherPlans, type StoredSubscription, subscriptionsOf } from '../money/storedSubscriptions';
import type { StoredCommunity } from '../world/StoredCommunity';
import type { StoredGroup } from '../world/StoredGroup';
import type { World } from '../world/World';
import { bundledIn } from './storedProducts';

/** The purchase with which somebody has a group for some time, such as a bundle or a course, and until when. */
function orderThatOpens(world: World, community: StoredCommunity, group: StoredGroup, who: string) {
  const { productId, until } = longestGrant(grantsOf(community, who), group.id) ?? {};
  if (!productId || !until) return undefined;
  // The same may have been bought again since: a box that comes each month.
  const bought = soldProduct(community, productId).buyers.find(
    ({ personId, opened }) =>
      personId === who && opened?.some((own) => own.groupId === group.id && own.until === until),
  );
  const order = ordersOf(world).find(
    ({ buyerId, paidAt }) => buyerId === who && paidAt && paidAt === bought?.boughtAt,
  );
  return order && { of: order.id, until };
}

/** The months of a plan begin once a purchase ends with which its buyer has the group. */
export function standBehind(
  world: World,
  community: StoredCommunity,
  group: StoredGroup,
  plan: StoredSubscription,
) {
  const before = orderThatOpens(world, community, group, plan.buyerId);
  // The creator's list may have brought a plan beside the bundle, with an earlier end.
  if (!before || before.until <= plan.currentPeriodEnd || lastDayOf(plan, before.of)) return;
  const now = new Date().toISOString();
  timesOf(plan).push({ ...before, from: [plan.currentPeriodEnd, now].toSorted().at(-1)! });
  plan.currentPeriodEnd = before.until;
}

type SoldGroup = StoredGroup & { productId: string };

const planThere = (world: World, { productId }: SoldGroup, buyerId: string) =>
  otherPlans(world, { id: null, buyerId, productId }).at(0);

/** The same bundle opens it for some last days: its next ones are added to those, as after any pass. */
function addsToPass(community: StoredCommunity, productId: string, groupId: string, who: string) {
  const own = longestGrant(grantsOf(community, who), groupId);
  return own?.productId === productId && endsSoonAt(own, new Date().toISOString());
}

/** The plan that takes months which are given, behind those of a bundle. A new one doesn't renew. */
export function planForMonths(
  world: World,
  community: StoredCommunity,
  group: SoldGroup,
  buyerId: string,
  product: StoredSubscription['product'],
) {
  const now = new Date().toISOString();
  const plan =
    planThere(world, group, buyerId) ??
    keep(subscriptionsOf(world), {
      id: nextId(),
      buyerId,
      communityId: community.id,
      productId: group.productId,
      status: 'active',
      product,
      group: { id: group.id, name: group.name },
      currentPeriodEnd: now,
      cancelAtPeriodEnd: true,
      paymentMethodChangePending: false,
      imported: false,
      // Who is in its group already has yet to get what else comes with it.
      isClosed: true,
      invoices: [],
    });
  standBehind(world, community, group, plan);
  return plan;
}

/** The months of a bundle stand behind what its buyer has: side by side, some would be paid for twice. */
export function addBehindPlans({ world, community, order, item, buyer }: Sale) {
  for (const { productId, months } of community ? bundledIn(community, item) : []) {
    const group = community?.groups.find((each): each is SoldGroup => each.productId === productId);
    if (!community || !group?.price || !months) continue;
    if (!planThere(world, group, buyer.id)) {
      if (!orderThatOpens(world, community, group, buyer.id)) continue;
      if (addsToPass(community, item.productId, group.id, buyer.id)) continue;
    }
    const { pricePaise, interval = 'month' } = group.price;
    const plan = planForMonths(world, community, group, buyer.id, { name: group.name, pricePaise, interval });
    giveTime(plan, order.id, months);
    openAccess(world, plan);
  }
}

/** So do the days of a pass: whoever takes a year while they have a month, or a plan, has paid for both. */
export function addBehindOthers({ world, community, order, item, buyer }: Sale) {
  if (!community) return;
  const product = soldProduct(community, item.productId);
  const others = grantsOf(community, buyer.id).filter(({ productId }) => productId !== item.productId);
  const bought = product.buyers.find(
    ({ personId, boughtAt }) => personId === buyer.id && boughtAt === order.paidAt,
  );
  for (const own of bought?.opened ?? []) {
    const group = community.groups.find(
      (each): each is SoldGroup => each.id === own.groupId && !!each.productId,
    );
    const plan = group && planThere(world, group, buyer.id);
    const ends = [longestGrant(others, own.groupId)?.until, plan?.currentPeriodEnd].flatMap(
      (end) => end ?? [],
    );
    const last = ends.toSorted().at(-1);
    if (last && !hasCome(last)) countFrom(product, own, last);
  }
}

/** Until when somebody has the months that came with a bundle. */
export function monthsUntil({ world, community, order, item, buyer }: Sale) {
  if (!community || !bundledIn(community, item).some(({ months }) => months)) return null;
  const behind = subscriptionsOf(world).flatMap((plan) =>
    plan.buyerId === buyer.id ? (lastDayOf(plan, order.id) ?? []) : [],
  );
  const own = grantsOf(community, buyer.id).flatMap(({ productId, until }) =>
    productId === item.productId ? (until ?? []) : [],
  );
  return [...behind, ...own].toSorted().at(-1) ?? null;
}
