import type { Coupon } from '@/contract/market';
import { paysOutside } from '../creators/outsidePlans';
import { demoId } from '../frame/ids';
import { hasPassed } from '../frame/indiaDays';
import { keptFor } from '../frame/keptFor';
import { isRefused, refuse } from '../frame/Refusal';
import { rupees } from '../frame/rupees';
import { communityBy, personBy } from '../world/access';
import type { Person } from '../world/Person';
import type { StoredCommunity } from '../world/StoredCommunity';
import type { World } from '../world/World';
import { givesWay, holdIsOver } from './closeOrder';
import type { AskedItem } from './makeOrder';
import { plansHeld } from './plansHeld';
import type { StoredOrder } from './StoredOrder';
import { ordersOf } from './storedOrders';

type PricedItem = Omit<AskedItem, 'kind' | 'name'>;

interface StoredCoupon extends Coupon {
  /** The one course, event, call or product whose offer post made it. An order names it as product or as `ref`. */
  onlyFor?: string;
  /** It ended with that post, and is there again with it. */
  restsWithPost?: boolean;
  /** From when on its code means this one, and not an archived one of the same name. */
  since?: string;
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
  handle === 'riverside' ? structuredClone([RUN10, FEET10]) : [],
);

/** The newest stands first: an archived one leaves its code to the next. */
export const couponBy = (community: StoredCommunity, code: string | null) =>
  couponsOf(community).find((coupon) => code && coupon.code === code.trim().toUpperCase());

function isFor(world: World, community: StoredCommunity, me: Person, coupon: Coupon) {
  const plans = plansHeld(world, community, me.id);
  if (coupon.audience === 'plan') return plans.some((productId) => productId === coupon.planProductId);
  return coupon.audience === 'all' || plans.length > 0 || paysOutside(community, me.id);
}

function covers(
  { onlyFor, includesCourses, productIds }: StoredCoupon,
  { sold, productId, ref }: PricedItem,
) {
  if (onlyFor) return onlyFor === productId || onlyFor === ref;
  if (sold === 'course') return includesCourses;
  return sold === 'product' && (productIds.length === 0 || productIds.includes(productId));
}

/** The discount that an order was given. */
export const couponOfOrder = (
  community: StoredCommunity,
  {
    automaticId,
    couponCode,
    createdAt = new Date().toISOString(),
  }: Pick<StoredOrder, 'automaticId' | 'couponCode'> & { createdAt?: string },
) =>
  couponsOf(community).find(
    ({ id, code, since = '' }) =>
      id === automaticId || (code !== null && code === couponCode && since <= createdAt),
  );

/** What a discount is asked for. */
interface Buying {
  world: World;
  community: StoredCommunity;
  me: Person;
  items: PricedItem[];
  /** The seats and times whose unpaid orders the new one takes the place of. */
  instead?: string[];
}

/**
 * Refuses a discount that has no use left for this buyer. An order that waits has its discount, too, unless the new one
 * takes its place.
 */
function mustHaveUses({ world, community, me, items, instead = [] }: Buying, coupon: Coupon) {
  const isReplaced = (order: StoredOrder) =>
    order.buyerId === me.id &&
    (givesWay(order, items) || order.items.every(({ ref }) => ref && instead.includes(ref)));
  const isMine = ({ buyerId }: StoredOrder) => buyerId === me.id;
  const given = ordersOf(world).filter(
    (order) => order.communityId === community.id && couponOfOrder(community, order) === coupon,
  );
  const waiting = given.filter((order) => order.status === 'pending' && !isReplaced(order));
  const paid = given.filter(({ paidAt, status }) => paidAt && status !== 'refunded');
  if ([...waiting, ...paid].filter(isMine).length >= (coupon.usesPerMember ?? coupon.maxUses ?? Infinity))
    refuse(
      422,
      'coupon.used_by_me',
      'You have used this code already, perhaps in an order that is not paid yet',
    );
  const left = (coupon.maxUses ?? Infinity) - coupon.usedCount;
  if (left <= waiting.filter(isMine).length) usedUp();
  if (left <= waiting.length)
    refuse(422, 'coupon.held', 'Others are paying with its last uses. Try again later.');
}

const isOver = ({ validTill, archivedAt }: Coupon) => archivedAt !== null || hasPassed(validTill);

/** Whoever got the money for a call back can book it again at its price. */
const wasCalledOff = ({ world, community, me, items }: Buying, coupon: StoredCoupon) =>
  items.every(({ sold }) => sold === 'booking') &&
  ordersOf(world).some(
    (order) =>
      order.communityId === community.id &&
      order.buyerId === me.id &&
      order.status === 'refunded' &&
      couponOfOrder(community, order) === coupon,
  );

/** An unpaid order waits with its discount: whoever closed the payment goes on with the same things at that price. */
const isHeld = ({ world, community, me, items }: Buying, coupon: StoredCoupon) =>
  ordersOf(world).some(
    (order) =>
      order.communityId === community.id &&
      order.buyerId === me.id &&
      order.status === 'pending' &&
      !holdIsOver(order) &&
      couponOfOrder(community, order) === coupon &&
      items.every((item) =>
        order.items.some(
          ({ productId, ref, quantity = 1 }) =>
            productId === item.productId &&
            (ref ?? null) === (item.ref ?? null) &&
            quantity >= (item.quantity ?? 1),
        ),
      ),
  );

const usedUp = () => refuse(422, 'coupon.used_up', 'This code no longer works');

type Discounted = Pick<StoredOrder, 'communityId' | 'buyerId' | 'couponCode' | 'automaticId'> & {
  createdAt?: string;
  items: PricedItem[];
};

/** Others may have used it up since the payment failed. */
export function mustKeepDiscount(world: World, order: Discounted) {
  if (!order.communityId) return;
  const community = communityBy(world, order.communityId);
  const coupon = couponOfOrder(community, order);
  const buying = { world, community, me: personBy(world, order.buyerId), items: order.items };
  if (coupon) mustHaveUses(buying, coupon);
}

/** Refused when it takes nothing off. */
function takenOff(buying: Buying, coupon: StoredCoupon) {
  const { world, community, me, items } = buying;
  const { minOrderPaise } = coupon;
  if (isOver(coupon) && !wasCalledOff(buying, coupon) && !isHeld(buying, coupon)) usedUp();
  mustHaveUses(buying, coupon);
  const sumOf = (some: PricedItem[]) =>
    some.reduce((sum, { unitPricePaise, quantity = 1 }) => sum + unitPricePaise * quantity, 0);
  const coveredPaise = sumOf(items.filter((item) => covers(coupon, item)));
  if (coveredPaise === 0 || !isFor(world, community, me, coupon))
    refuse(422, 'coupon.not_applicable', 'This code is not for this purchase');
  if (sumOf(items) < minOrderPaise) {
    const from = rupees(minOrderPaise);
    const words = { en: `This code works from ${from}`, hi: `यह कोड ${from} या उससे ज़्यादा की ख़रीद पर चलता है` };
    refuse(422, 'coupon.min_order', words, { minOrderPaise });
  }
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
  instead?: string[],
) {
  const coupon = community && couponBy(community, code);
  if (!community || !coupon) return refuse(422, 'coupon.invalid', 'This coupon does not exist');
  const discountPaise = takenOff({ world, community, me, items, instead }, coupon);
  return { code: coupon.code ?? code, discountPaise };
}

/** Discounts do not add up: of those that need no code, the buyer gets the largest. */
export function automaticDiscount(world: World, community: StoredCommunity, me: Person, items: PricedItem[]) {
  const buying = { world, community, me, items };
  const [best] = couponsOf(community)
    .filter(({ kind, archivedAt }) => kind === 'automatic' && !archivedAt)
    .filter((coupon) => !isRefused(() => takenOff(buying, coupon)))
    .map((coupon) => ({ automaticId: coupon.id, code: null, discountPaise: takenOff(buying, coupon) }))
    .toSorted((a, b) => b.discountPaise - a.discountPaise);
  return best?.discountPaise ? best : null;
}
