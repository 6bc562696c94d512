import { everySecond } from '../frame/everySecond';
import { on } from '../frame/on';
import { refuse } from '../frame/Refusal';
import type { Sale } from '../money/sold';
import type { StoredItem } from '../money/StoredOrder';
import { notify } from '../people/notifications';
import { mySide, personBy } from '../world/access';
import type { Person } from '../world/Person';
import type { StoredCommunity } from '../world/StoredCommunity';
import type { World } from '../world/World';
import { productsOf, waitingFor } from './storedProducts';

/** The lines that have taken stock, and so have some to give back. */
export const held = new WeakSet<StoredItem>();

/** What the stock is counted on: the variant, or a product that has none. */
function shelfOf(community: StoredCommunity | null, productId: string, variantId?: string | null) {
  const product = community && productsOf(community).find(({ id }) => id === productId);
  if (product?.kind !== 'physical') return undefined;
  return variantId || product.variants.length > 0
    ? product.variants.find(({ id }) => id === variantId)
    : product;
}

export const soldOut = () => refuse(409, 'market.sold_out', 'Something in your bag has just sold out');

export function takeStock({ community, item }: Sale) {
  const shelf = shelfOf(community, item.productId, item.ref);
  if (!shelf || shelf.stock === null) return;
  if (shelf.stock < item.quantity) soldOut();
  shelf.stock -= item.quantity;
  held.add(item);
}

export function giveStockBack({ community, item }: Sale) {
  const shelf = shelfOf(community, item.productId, item.ref);
  if (held.delete(item) && shelf && shelf.stock !== null) shelf.stock += item.quantity;
}

function alertList(
  world: World,
  me: Person,
  path: { communityId: string; productId: string },
  variantId?: string,
) {
  const shelf = shelfOf(mySide(world, me, path.communityId), path.productId, variantId);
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

const IS_BACK = { en: 'It is back in stock', hi: 'यह फिर से स्टॉक में है' };

everySecond((world) => {
  for (const community of world.communities)
    for (const product of productsOf(community))
      for (const shelf of [product, ...product.variants]) {
        if (shelf.stock !== null && shelf.stock <= 0) continue;
        for (const personId of waitingFor(shelf))
          notify(world, personId, {
            type: 'market.back_in_stock',
            title: 'label' in shelf ? `${product.name} · ${shelf.label}` : product.name,
            body: IS_BACK[personBy(world, personId).locale],
            link: `/community/${community.id}/market/products/${product.id}`,
            communityId: community.id,
          });
        waitingFor(shelf).clear();
      }
});
