import type { Address } from '@/contract/address';
import type { OrderLane } from '@/contract/market';
import type { OrderReturn, SellerOrder } from '@/contract/marketOrders';
import { checkOneOf } from '../frame/checkField';
import { on } from '../frame/on';
import { refuse } from '../frame/Refusal';
import { hasCome } from '../frame/indiaDays';
import { formFor } from '../intake/storedForms';
import { personIn } from '../world/personIn';
import { marketOrderView, type StoredOrder } from '../money/StoredOrder';
import { ordersOf } from '../money/storedOrders';
import { mayManage } from '../world/access';
import type { Person } from '../world/Person';
import type { StoredCommunity } from '../world/StoredCommunity';
import type { World } from '../world/World';
import { answerForGoods } from './answerForGoods';
import { bundledIn } from './storedProducts';

const LANES: OrderLane[] = ['new', 'to_ship', 'shipped', 'delivered', 'returns'];

const LANE_OF: Partial<Record<StoredOrder['status'], OrderLane>> = {
  paid: 'new',
  packed: 'to_ship',
  shipped: 'shipped',
  delivered: 'delivered',
  returned: 'delivered',
  refunded: 'delivered',
  cancelled: 'delivered',
};

/** Its money, or the answer, is still to come. */
export const isOpenReturn = ({ parcel }: StoredOrder) =>
  parcel?.return?.status === 'requested' || parcel?.return?.status === 'approved';

/** Its parcel should be back by now. It may have been lost, or was never posted. */
export const isOverdue = ({ status, expiresAt }: OrderReturn) => status === 'approved' && hasCome(expiresAt);

const awaitsSeller = ({ parcel }: StoredOrder) =>
  !!parcel?.return && (parcel.return.status === 'requested' || isOverdue(parcel.return));

/** What its buyer downloads or opens needs no packing: it is delivered once it is paid. A bundle may be so in part. */
export function laneOf({ status, items, parcel, abandoned }: StoredOrder) {
  if (parcel?.return) return 'returns';
  if (abandoned && status === 'cancelled') return undefined;
  const isHad = items.every(
    ({ kind, file, parts, opensByItself }) => kind !== 'physical' && (opensByItself || (file && !parts)),
  );
  return status === 'paid' && isHad ? 'delivered' : LANE_OF[status];
}

/** Newest first. */
export const marketOrders = (world: World, communityId: string) =>
  ordersOf(world)
    .filter(
      (order) => order.communityId === communityId && order.items.some(({ sold }) => sold === 'product'),
    )
    .toReversed();

const oneOf = (orders: StoredOrder[], orderId: string) =>
  orders.find(({ id }) => id === orderId) ?? refuse(404, 'order.not_found', 'This order does not exist');

/** A seller's accounts name the town. */
export const townOf = ({ city, state, pincode }: Address, name: string): Address => ({
  name,
  line1: '',
  city,
  state,
  pincode,
});

/**
 * Never paid, or over before it was sent: what its buyer told for it, and where they live, is theirs alone again. A
 * courier that was booked may have fetched it.
 */
export const fellThrough = ({ status, events, parcel }: StoredOrder) =>
  status !== 'paid' &&
  status !== 'packed' &&
  !parcel?.shipment &&
  !events.some((event) => event.status === 'shipped' || event.status === 'delivered');

function sellerOrder(world: World, me: Person, community: StoredCommunity, order: StoredOrder): SellerOrder {
  const { name, alias, avatarKey } = personIn(world, community, order.buyerId);
  const { shippingAddress, parcelGift, ...view } = marketOrderView(order);
  const buyer = { id: order.buyerId, name: name ?? alias, avatarKey };
  return fellThrough(order)
    ? { ...view, shippingAddress: shippingAddress && townOf(shippingAddress, buyer.name), buyer }
    : { ...view, shippingAddress, parcelGift, buyer };
}

/** What was asked with the things in it, also with those in a bundle: a size, the name to print. */
function answersOf(community: StoredCommunity, order: StoredOrder) {
  if (fellThrough(order)) return [];
  const things = order.items
    .flatMap((item) => [item, ...bundledIn(community, item)])
    .filter(({ kind }) => kind === 'physical' || kind === 'digital');
  return [...new Map(things.map(({ productId, name }) => [productId, name]))].flatMap(([productId, name]) => {
    const form = formFor(community, { ownerType: 'product', ownerId: productId });
    if (!form) return [];
    const answer = answerForGoods(community, form, order.buyerId, order.id);
    return [{ productId, name, answerId: answer?.id ?? null }];
  });
}

/** An order for those who may work on it, and its answer once they have. */
export function orderToManage(world: World, me: Person, path: { communityId: string; orderId: string }) {
  const community = mayManage(world, me, path.communityId, 'orders.manage');
  const order = oneOf(marketOrders(world, community.id), path.orderId);
  const view = () => ({
    ...sellerOrder(world, me, community, order),
    answers: answersOf(community, order),
  });
  return { order, view };
}

// Buyers read their orders also after they have left.
const boughtBy = (world: World, communityId: string, personId: string) =>
  marketOrders(world, communityId).filter(({ buyerId }) => buyerId === personId);

on('GET /v1/communities/{communityId}/market/orders', ({ world, me, path }) => ({
  orders: boughtBy(world, path.communityId, me.id).map(marketOrderView),
}));

on('GET /v1/communities/{communityId}/market/orders/{orderId}', ({ world, me, path }) =>
  marketOrderView(oneOf(boughtBy(world, path.communityId, me.id), path.orderId)),
);

on('GET /v1/communities/{communityId}/market/manage/orders', ({ world, me, path, query }) => {
  const community = mayManage(world, me, path.communityId, 'orders.manage');
  const inLane = (lane: OrderLane) =>
    marketOrders(world, community.id).filter((order) => laneOf(order) === lane);
  const count = (lane: OrderLane) => inLane(lane).length;
  function firstOf(lane: OrderLane) {
    const limit = Number(query.limit) || 50;
    const orders = inLane(lane);
    if (lane === 'returns')
      orders.sort((one, other) => Number(isOpenReturn(other)) - Number(isOpenReturn(one)));
    // Whoever has waited longest for a parcel is never left out.
    return lane === 'delivered' || lane === 'returns' ? orders.slice(0, limit) : orders.slice(-limit);
  }
  return {
    orders: (query.tab ? firstOf(checkOneOf(query, 'tab', LANES)) : marketOrders(world, community.id)).map(
      (order) => sellerOrder(world, me, community, order),
    ),
    counts: {
      new: count('new'),
      to_ship: count('to_ship'),
      shipped: count('shipped'),
      delivered: count('delivered'),
      returns: count('returns'),
    },
    returnsToAnswer: inLane('returns').filter(
      (order) => awaitsSeller(order) && (order.buyerId !== me.id || community.creatorId === me.id),
    ).length,
  };
});

on('GET /v1/communities/{communityId}/market/manage/orders/{orderId}', ({ world, me, path }) =>
  orderToManage(world, me, path).view(),
);
