import type { CheckoutBilling, ProductForSale } from '@/contract/checkout';
import { refuse } from '../frame/Refusal';
import { communityBy, personBy } from '../world/access';
import type { Both } from '../frame/words';
import type { Person } from '../world/Person';
import type { StoredCommunity } from '../world/StoredCommunity';
import type { World } from '../world/World';
import type { SoldKind, StoredItem, StoredOrder } from './StoredOrder';

/** One line of an order, with all that belongs to it. */
export interface Sale {
  world: World;
  order: StoredOrder;
  item: StoredItem;
  buyer: Person;
  community: StoredCommunity | null;
}

type Needed = 'kind' | 'name' | 'pricePaise' | 'owned';

/** A thing that the buy page sells by its product id. */
export interface ForSale
  extends Pick<ProductForSale, Needed>, Partial<Omit<ProductForSale, Needed | 'id' | 'community'>> {
  community: StoredCommunity | null;
  /** Becomes the `ref` of the order's line. */
  ref?: string;
  /** How Google Play sells it, if at all. */
  play?: Pick<CheckoutBilling, 'mode' | 'route' | 'ucb' | 'androidSku' | 'playPricePaise'>;
}

interface Selling {
  /** For things that are bought by their product id alone. */
  find?: (world: World, productId: string, me: Person) => ForSale | undefined;
  /** Refuses what this buyer can no longer have: asked when the order is made, and again before it is paid. */
  check?: (sale: Sale) => void;
  /** Takes stock, a seat or a time when the order is made, or refuses before it takes anything. */
  hold?: (sale: Sale) => void;
  /** Gives the buyer the thing. The money has come: it must not refuse. */
  paid: (sale: Sale) => void;
  /** Somebody of the team packs it, or sends it by hand: its buyer has it only then. */
  isToSend?: (sale: Sale) => boolean;
  /** Why its money waits: "delivery_pending", "work_pending". Asked again by `freeHeld`. */
  heldFor?: (sale: Sale) => 'delivery_pending' | 'work_pending' | null;
  /** When it was promised for, and when somebody last did something about it. */
  waitsSince?: (sale: Sale) => (string | null | undefined)[];
  /** It is called off two weeks after its reminder, unless it is sent. */
  isUnsent?: (sale: Sale) => boolean;
  /** Until when a payment for a time gives its buyer, or their friend, what was paid for; null once nothing is left of it. */
  paidUntil?: (sale: Sale) => string | null;
  /** How its alerts call it, where the name alone does not tell which one it is. */
  title?: (sale: Sale) => Both;
  /** How the earnings call it, where it may be paid in parts. */
  whole?: (sale: Sale) => string | undefined;
  /** What its money is earned with, where each payment has a name of its own. */
  earnedWith?: (sale: Sale) => string | undefined;
  /**
   * Where buyer and seller see the thing itself; unless given, the invoice and the earnings. With a list of `all`, what
   * sells well has one alert.
   */
  pages?: (sale: Sale) => { buyer: string; seller: string; all?: string } | undefined;
  /** All its money goes back, and with it the groups that came with it. */
  ends?: (sale: Sale) => void;
  /** Gives back what was held; after a refund (`order.paidAt` is set) also takes back what was given. */
  undone?: (sale: Sale) => void;
  /** What its buyer still has, or no longer, once all the money is back. */
  stays?: (sale: Sale) => Both | null;
  /** All payments for the same thing, where it may be paid in parts. */
  payments?: (sale: Sale) => StoredOrder[];
  /** What is left of the other payments for the same seat, which stays while there is any. */
  seatLeftPaise?: (sale: Sale) => number;
  /** This much money went back, all or a part of it. */
  refunded?: (sale: Sale, by: Person, paise: number) => void;
}

/** Each area fills in its own row, from its own file. */
export const sold: Partial<Record<SoldKind, Selling>> = {};

export function salesOf(world: World, order: StoredOrder): Sale[] {
  const buyer = personBy(world, order.buyerId);
  const community = order.communityId ? communityBy(world, order.communityId) : null;
  return order.items.map((item) => ({ world, order, item, buyer, community }));
}

/** All lines or none. */
export function holdAll(world: World, order: StoredOrder) {
  const held: Sale[] = [];
  try {
    for (const sale of salesOf(world, order)) {
      sold[sale.item.sold]?.hold?.(sale);
      held.push(sale);
    }
  } catch (refusal) {
    for (const sale of held) sold[sale.item.sold]?.undone?.(sale);
    throw refusal;
  }
}

export function undoAll(world: World, order: StoredOrder) {
  for (const sale of salesOf(world, order)) sold[sale.item.sold]?.undone?.(sale);
}

export function forSaleBy(world: World, productId: string, me: Person): ForSale & { sold: SoldKind } {
  for (const kind of Object.keys(sold) as SoldKind[]) {
    const thing = sold[kind]?.find?.(world, productId, me);
    if (thing) return { ...thing, sold: kind };
  }
  return refuse(404, 'product.not_found', 'This is not for sale');
}
