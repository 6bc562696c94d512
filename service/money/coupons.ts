import type { Coupon } from '@/contract/market';
import { demoId } from '../frame/ids';
import { keptFor } from '../frame/keptFor';
import { refuse } from '../frame/Refusal';
import type { Person } from '../world/Person';
import type { StoredCommunity } from '../world/StoredCommunity';
import type { World } from '../world/World';
import type { AskedItem } from './makeOrder';
import type { StoredOrder } from './StoredOrder';
import { ordersOf } from './storedOrders';
import { isLive, subscriptionsOf } from './storedSubscriptions';

interface StoredCoupon extends Coupon {
  /** The one course, event, call or product whose offer post made it. An order names it as product or as `ref`. */
  onlyFor?: string;
}

/** For everyone, as often as they like. */
export const OPEN_COUPON: Omit<Coupon, 'id' | 'code' | 'discountType' | 'value'> = {
  kind: 'coupon',
  productIds: [],
  includesCourses: true,
  audience: 'all',
  planProductId: null,
  planName: null,
  minOrderPaise: 0,
  usesPerMember: null,
  maxUses: null,
  usedCount: 0,
  validTill: null,
  archivedAt: null,
};

const RUN10: Coupon = {
  ...OPEN_COUPON,
  id: demoId('coupon riverside RUN10'),
  code: 'RUN10',
  discountType: 'percent',
  value: 10,
};

const FEET10: StoredCoupon = {
  ...RUN10,
  id: demoId('coupon riverside FEET10'),
  code: 'FEET10',
  onlyFor: demoId('event riverside foot-care'),
};

export const couponsOf = keptFor(({ handle }: StoredCommunity): StoredCoupon[] =>
  handle === 'riverside' ? [{ ...RUN10 }, { ...FEET10 }] : [],
);

export const couponBy = (community: StoredCommunity, code: string | null) =>
  couponsOf(community).find(
    (coupon) => code && coupon.code === code.trim().toUpperCase() && !coupon.archivedAt,
  );

function isFor(world: World, community: StoredCommunity, me: Person, coupon: Coupon) {
  const plans = subscriptionsOf(world).filter(
    (plan) =>
      plan.buyerId === me.id &&
      plan.communityId === community.id &&
      plan.status !== 'pending' &&
      isLive(plan),
  );
  if (coupon.audience === 'plan') return plans.some(({ productId }) => productId === coupon.planProductId);
  return coupon.audience === 'all' || plans.length > 0;
}

type PricedItem = Omit<AskedItem, 'kind' | 'name'>;

function covers(
  { onlyFor, includesCourses, productIds }: StoredCoupon,
  { sold, productId, ref }: PricedItem,
) {
  if (onlyFor) return onlyFor === productId || onlyFor === ref;
  if (sold === 'course') return includesCourses;
  return sold === 'product' && (productIds.length === 0 || productIds.includes(productId));
}

/** The discount that an order was given. */
export const couponOfOrder = (community: StoredCommunity, { automaticId, couponCode }: StoredOrder) =>
  couponsOf(community).find(({ id, code }) => id === automaticId || (code !== null && code === couponCode));

function isUsedUp(world: World, community: StoredCommunity, me: Person, coupon: Coupon) {
  const myUses = ordersOf(world).filter(
    (order) =>
      order.buyerId === me.id &&
      order.communityId === community.id &&
      order.paidAt &&
      couponOfOrder(community, order) === coupon,
  ).length;
  return (
    (coupon.validTill !== null && Date.parse(coupon.validTill) < Date.now()) ||
    coupon.usedCount >= (coupon.maxUses ?? Infinity) ||
    myUses >= (coupon.usesPerMember ?? Infinity)
  );
}

/** Null where it is not for these items or this buyer. */
function takenOff(
  world: World,
  community: StoredCommunity,
  me: Person,
  coupon: StoredCoupon,
  items: PricedItem[],
) {
  const coveredPaise = items
    .filter((item) => covers(coupon, item))
    .reduce((sum, { unitPricePaise, quantity = 1 }) => sum + unitPricePaise * quantity, 0);
  if (coveredPaise === 0 || coveredPaise < coupon.minOrderPaise || !isFor(world, community, me, coupon))
    return null;
  const offPaise =
    coupon.discountType === 'percent' ? Math.round((coveredPaise * coupon.value) / 100) : coupon.value;
  return Math.min(offPaise, coveredPaise);
}

/** What a typed code takes off these items; refused when it takes nothing off. */
export function discountFor(
  world: World,
  community: StoredCommunity | null,
  me: Person,
  code: string,
  items: PricedItem[],
) {
  const coupon = community && couponBy(community, code);
  if (!community || !coupon) return refuse(422, 'coupon.invalid', 'This coupon does not exist');
  if (isUsedUp(world, community, me, coupon)) refuse(422, 'coupon.used_up', 'This code no longer works');
  const discountPaise =
    takenOff(world, community, me, coupon, items) ??
    refuse(422, 'coupon.not_applicable', 'This code is not for this purchase');
  return { code: coupon.code ?? code, discountPaise };
}

/** Discounts do not add up: of those that need no code, the buyer gets the largest. */
export function automaticDiscount(world: World, community: StoredCommunity, me: Person, items: PricedItem[]) {
  const [best] = couponsOf(community)
    .filter(
      (coupon) =>
        coupon.kind === 'automatic' && !coupon.archivedAt && !isUsedUp(world, community, me, coupon),
    )
    .map((coupon) => ({
      automaticId: coupon.id,
      code: null,
      discountPaise: takenOff(world, community, me, coupon, items) ?? 0,
    }))
    .toSorted((a, b) => b.discountPaise - a.discountPaise);
  return best?.discountPaise ? best : null;
}
