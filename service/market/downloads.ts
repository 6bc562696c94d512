/*
 * Finds the file that a buyer may download, through an order or through a product page, and tells
 * the store of uploads who may open which asset. filesOf lists the files of one order and
 * boughtFile picks the asset for each; the order's download and the rule at the end both go
 * through them, so what is offered can also be opened.
 */
import type { BoughtFile } from '@/contract/market';
import type { OrderFile } from '@/contract/orders';
import { on } from '../frame/on';
import { refuse } from '../frame/Refusal';
import { orderView, type StoredOrder } from '../money/StoredOrder';
import { orderBy, ordersOf } from '../money/storedOrders';
import { hasBought } from '../money/bought';
import { opensFiles } from '../uploads/storedAssets';
import { communityBy } from '../world/access';
import { paper } from '../world/demoFiles';
import type { StoredCommunity } from '../world/StoredCommunity';
import type { World } from '../world/World';
import { productsOf } from './storedProducts';

const noFile = () => refuse(404, 'market.no_file', 'There is no file to download');

/** The seller may have replaced it since. */
function boughtFile(community: StoredCommunity, productId: string, ordered: OrderFile): BoughtFile {
  // The product's present file wins. The one noted in the order counts when the product is gone or
  // has no file.
  const product = productsOf(community).find(({ id }) => id === productId);
  const { name, mimeType } = product?.file ?? ordered;
  // Demo orders also name files that no product holds.
  return { assetId: product?.fileAssetId ?? paper(name).assetId, name, mimeType };
}

function filesOf(world: World, order: StoredOrder) {
  if (!order.communityId) return [];
  const community = communityBy(world, order.communityId);
  // An item without parts counts as a single part under its own product id. Parts without a file
  // drop out.
  return orderView(order)
    .items.filter(({ downloadable }) => downloadable)
    .flatMap(({ id: itemId, productId, file: own, parts }) =>
      (parts ?? [{ part: productId, file: own }]).flatMap(({ part, file }) =>
        file ? [{ itemId, part, file: boughtFile(community, part, file) }] : [],
      ),
    );
}

// Buyers keep their files also after they have left.
on('GET /v1/me/orders/{orderId}/items/{itemId}/download', ({ world, me, path, query }) => {
  const files = filesOf(world, orderBy(world, path.orderId, me));
  // Without a part in the query the comparison is true for each part, so the item's first file is
  // given.
  return (
    files.find(({ itemId, part }) => itemId === path.itemId && part === (query.part ?? part))?.file ??
    noFile()
  );
});

on('GET /v1/communities/{communityId}/market/products/{productId}/download', ({ world, me, path }) => {
  const community = communityBy(world, path.communityId);
  const file = productsOf(community).find(({ id }) => id === path.productId)?.file;
  // A product without a file and one that was not bought get the same answer.
  return file && hasBought(community, path.productId, me.id)
    ? boughtFile(community, path.productId, file)
    : noFile();
});

// The first test covers products that the person has bought, the second whatever their orders
// list, such as files that no product holds. The orders are searched only if the first finds
// nothing.
opensFiles.push(
  (world, personId, { id }) =>
    world.communities.some((community) =>
      productsOf(community).some(
        (product) => product.fileAssetId === id && hasBought(community, product.id, personId),
      ),
    ) ||
    ordersOf(world).some(
      (order) => order.buyerId === personId && filesOf(world, order).some(({ file }) => file.assetId === id),
    ),
);
