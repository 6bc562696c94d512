/*
 * Stock comes off the stored records as soon as an order takes it, before anybody has paid, and
 * `taken` remembers which records each order line took from. `takeStock` and `giveStockBack` are
 * the two halves of that, while `heldIn` adds up what unpaid lines still hold, so that a seller's
 * figures can include it. Stored counts therefore exclude held pieces, and what a seller types
 * includes them; `stillLeft` converts from one to the other. A job that runs again and again
 * watches the same records and tells those who wait once a shelf has stock.
 */
import { leftOf } from '@/contract/agreed/leftOf';
import type { ManagedProduct, ProductVariant } from '@/contract/market';
import { everySecond } from '../frame/everySecond';
import { on } from '../frame/on';
import { refuse } from '../frame/Refusal';
import { asWritten } from '../frame/words';
import type { Sale } from '../money/sold';
import type { StoredItem } from '../money/StoredOrder';
import { ordersOf } from '../money/storedOrders';
import { notify } from '../people/notifications';
import { noteTold, toldInVain } from '../people/toldInVain';
import { mySide } from '../world/access';
import type { Person } from '../world/Person';
import type { StoredCommunity } from '../world/StoredCommunity';
import type { World } from '../world/World';
import { isSoldOut, parcelsIn, productsOf, productView, waitingFor } from './storedProducts';

type Shelf = ManagedProduct | ProductVariant;

/** What the stock is counted on: the variant, or a product that has none, and what a bundle has in it. */
export function shelvesOf(
  community: StoredCommunity | null,
  productId: string,
  variantId?: string | null,
): Shelf[] {
  const product = community && productsOf(community).find(({ id }) => id === productId);
  // Files have no shelf, so no count limits them.
  if (product?.kind !== 'physical') return [];
  // A product with variants needs a matching id: without one the result is empty, not the
  // product's own count.
  const own =
    variantId || product.variants.length > 0 ? product.variants.find(({ id }) => id === variantId) : product;
  // The record itself comes first, and `alertList` relies on that. The parts of a bundle follow.
  return own ? [own, ...parcelsIn(community!, product)] : [];
}

export const soldOut = () => refuse(409, 'market.sold_out', 'Something in your bag has just sold out');

/** Where each line has taken its stock, and gives it back. */
const taken = new WeakMap<StoredItem, Shelf[]>();

/**
 * Both lookups go by object, not by id: a copied line or a replaced record would count as holding
 * nothing. A line for 2 bundles holds 2 of each counted record.
 */
export const takenFrom = (shelf: Shelf, item: StoredItem) =>
  taken.get(item)?.includes(shelf) ? item.quantity : 0;

/** Whether its seller has fewer by now than this line waits to buy: sold at the door, or broken. */
export const isShort = (community: StoredCommunity | null, item: StoredItem) =>
  taken.has(item) &&
  shelvesOf(community, item.productId, item.ref).some(
    (shelf) => shelf.stock !== null && shelf.stock + takenFrom(shelf, item) < item.quantity,
  );

/** Areas that take pieces off a shelf without an order of the shop say here how many are not paid for yet. */
export const alsoHeld: ((world: World, shelf: Shelf) => number)[] = [];

/** How many pieces of a shelf are held for payments to come. */
export function heldIn(world: World) {
  // Cancelled orders need no filter here: once a line has given its stock back, `takenFrom`
  // answers 0 for it.
  const unpaid = ordersOf(world).flatMap(({ paidAt, items }) => (paidAt ? [] : items));
  return (shelf: Shelf) =>
    unpaid.reduce((sum, item) => sum + takenFrom(shelf, item), 0) +
    alsoHeld.reduce((sum, heldOn) => sum + heldOn(world, shelf), 0);
}

/** What a seller has counted, without what is held for payments to come, and what has sold while it was sent. */
export function stillLeft(
  { stock, stockSeen }: { stock: number; stockSeen?: number },
  shelf: Shelf | undefined,
  held: number,
) {
  // With no earlier count to compare, the typed number stands, less what is held. This may go
  // below zero: 1 typed while a line holds 3 stores -2, and `isShort` then finds -2 + 3 = 1, fewer
  // than 3.
  if (typeof stockSeen !== 'number' || typeof shelf?.stock !== 'number') return stock - held;
  // The seller saw held pieces as stock, so they are added before comparing and taken off again
  // after: 5 stored and 2 held are compared as 7.
  return leftOf({ seen: stockSeen, typed: stock, now: Math.max(0, shelf.stock + held) }) - held;
}

export function takeStock({ community, item }: Pick<Sale, 'community' | 'item'>) {
  const shelves = shelvesOf(community, item.productId, item.ref);
  // Every shelf is checked before any is reduced, so a bundle with one part missing leaves all
  // counts as they were.
  if (shelves.some(({ stock }) => stock !== null && stock < item.quantity)) soldOut();
  const counted = shelves.filter(({ stock }) => stock !== null);
  for (const shelf of counted) shelf.stock! -= item.quantity;
  // Set even when nothing is counted, so `taken.has` tells that the line went through here. A
  // second call for the same line would reduce the stock twice but remember it once.
  taken.set(item, counted);
}

export function giveStockBack({ item }: Pick<Sale, 'item'>) {
  // A count may have become null since, as when a product was given variants; there is nothing to
  // add to then.
  for (const shelf of taken.get(item) ?? []) if (shelf.stock !== null) shelf.stock += item.quantity;
  // Forgetting the line makes a second call harmless: it finds no shelves.
  taken.delete(item);
}

/** A product as one person finds it in the shop. */
export function productFor(
  world: World,
  community: StoredCommunity,
  product: ManagedProduct,
  readerId: string,
) {
  const view = productView(community, product, readerId);
  // True when the reader's own pending order has taken from stock that now shows as sold out. The
  // shop's list keeps such a product even if it hides what is sold out. It asks the view, whose
  // stock also counts the parts of a bundle.
  const toPay =
    isSoldOut(view) &&
    ordersOf(world).some(
      ({ buyerId, status, items }) =>
        buyerId === readerId &&
        status === 'pending' &&
        items.some((item) => item.productId === product.id && taken.has(item)),
    );
  return { ...view, toPay };
}

function alertList(
  world: World,
  me: Person,
  path: { communityId: string; productId: string },
  variantId?: string,
) {
  const [shelf] = shelvesOf(mySide(world, me, path.communityId), path.productId, variantId);
  // This is the stored set itself, so the handlers change it directly.
  return waitingFor(shelf ?? refuse(404, 'product.not_found', 'This is not for sale'));
}

on(
  'POST /v1/communities/{communityId}/market/products/{productId}/stock-alert',
  ({ world, me, path, body }) => {
    alertList(world, me, path, body.variantId).add(me.id);
    return { alertOn: true };
  },
);

on(
  'DELETE /v1/communities/{communityId}/market/products/{productId}/stock-alert',
  ({ world, me, path, query }) => {
    alertList(world, me, path, query.variantId).delete(me.id);
    return { alertOn: false };
  },
);

/**
 * A line without a variant is matched by its product id. Dates are compared as text, so both must
 * be written in the same sortable form.
 */
const hasBought = (world: World, product: ManagedProduct, shelf: Shelf) => (who: string, since: string) =>
  ordersOf(world).some(
    ({ buyerId, createdAt, paidAt, status, items }) =>
      buyerId === who &&
      createdAt >= since &&
      (paidAt || status === 'pending') &&
      items.some(({ productId, ref }) => productId === product.id && (ref ?? productId) === shelf.id),
  );

const IS_BACK = { en: 'It is back in stock', hi: 'यह फिर से स्टॉक में है' };

everySecond((world) => {
  for (const community of world.communities)
    for (const product of productsOf(community).filter(({ status }) => status === 'active'))
      for (const shelf of [product, ...product.variants]) {
        const parcels = shelf === product ? parcelsIn(community, product) : [];
        // A bundle is back only when its parts are too. An uncounted shelf passes as in stock.
        if ([shelf, ...parcels].some(({ stock }) => stock !== null && stock <= 0)) {
          // Whoever was told but got nothing before it sold out again goes back on the list for
          // the next time.
          for (const who of toldInVain(shelf, hasBought(world, product, shelf))) waitingFor(shelf).add(who);
          continue;
        }
        for (const personId of waitingFor(shelf)) {
          noteTold(shelf, personId);
          notify(world, personId, {
            type: 'market.back_in_stock',
            title: asWritten(product.name, ...('label' in shelf ? [shelf.label] : [])),
            body: IS_BACK,
            link: `/community/${community.id}/market/products/${product.id}`,
            communityId: community.id,
          });
        }
        // Without this, the same people would be told again on the next run.
        waitingFor(shelf).clear();
      }
});
