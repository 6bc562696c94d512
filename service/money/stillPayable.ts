import { everySecond } from '../frame/everySecond';
import { isRefused, refuse } from '../frame/Refusal';
import { isLeaving } from '../signIn/enter';
import { isBanned, personBy } from '../world/access';
import type { Person } from '../world/Person';
import type { StoredCommunity } from '../world/StoredCommunity';
import type { World } from '../world/World';
import { closeOrder, holdIsOver } from './closeOrder';
import { type Sale, salesOf, sold } from './sold';
import type { StoredOrder } from './StoredOrder';
import { ordersOf } from './storedOrders';

/** Suspended, or its creator's account is about to go: nobody can pay here at the moment. */
export const takesNoMoney = (world: World, { communityStatus, creatorId }: StoredCommunity) =>
  communityStatus === 'suspended' || isLeaving(personBy(world, creatorId));

/** Free events go on with the team once the creator has gone. */
export const takesNoGuests = (world: World, community: StoredCommunity, pricePaise: number) =>
  takesNoMoney(world, community) &&
  (pricePaise > 0 || community.communityStatus === 'suspended' || community.team.length === 0);

function mustTakeMoney(world: World, community: StoredCommunity, buyer: Person, ticketPaise = 1) {
  if (community.communityStatus === 'suspended')
    refuse(403, 'community.suspended', 'This community is suspended');
  if (community.creatorId === buyer.id) refuse(409, 'purchase.own_community', 'You cannot buy from yourself');
  if (takesNoGuests(world, community, ticketPaise))
    refuse(403, 'community.closing', 'Nothing can be bought here at the moment');
}

export function mustMayBuyIn(world: World, community: StoredCommunity, buyer: Person, ticketPaise?: number) {
  mustTakeMoney(world, community, buyer, ticketPaise);
  if (isBanned(community, buyer.id)) refuse(403, 'membership.banned', 'You cannot join this community');
}

export const freeNow = () =>
  refuse(409, 'purchase.free_now', 'This is free now. There is nothing to pay for it');

/** For all that the buy page sells, unless its area knows better. */
export function mustBeForSale({ world, item, buyer }: Sale) {
  const find = sold[item.sold]?.find;
  if (!find) return;
  const thing =
    find(world, item.productId, buyer) ?? refuse(404, 'product.not_found', 'This is not for sale');
  if (thing.owned) refuse(409, 'purchase.already_owned', 'You have this already');
  if (thing.pricePaise === 0 && item.unitPricePaise > 0) freeNow();
}

/** What is left to pay for work that is under way, and opens it. */
const isRest = ({ item }: Sale) => item.sold === 'quote' && item.ref === 'rest';

/** Refuses an order that its buyer could not make today. What it costs stays: its money may be on its way. */
export function mustBePayable(world: World, order: StoredOrder) {
  for (const sale of salesOf(world, order)) {
    // Who was banned since keeps what they have begun to pay for.
    const ticketPaise = sale.item.sold === 'ticket' ? order.totalPaise : undefined;
    if (sale.community)
      (isRest(sale) ? mustTakeMoney : mustMayBuyIn)(world, sale.community, sale.buyer, ticketPaise);
    (sold[sale.item.sold]?.check ?? mustBeForSale)(sale);
  }
}

export const isStillPayable = (world: World, order: StoredOrder) =>
  order.status === 'pending' && !holdIsOver(order) && !isRefused(() => mustBePayable(world, order));

// A waiting order ends with its day, or as soon as its thing has gone.
everySecond((world) => {
  for (const order of ordersOf(world))
    if (order.status === 'pending' && !isStillPayable(world, order))
      closeOrder(world, order, holdIsOver(order) ? 'abandoned' : 'cancelled');
});
