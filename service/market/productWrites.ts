/*
 * Creates and changes what a community sells, and carries new files to those who have bought
 * before. Both routes check the right to manage products and then share one write, which lays the
 * change over a copy, refuses whatever does not fit, and only then assigns the copy to the
 * product. A new product joins the shop's list after its write has returned, so a refused one
 * never appears there. Managers are also let into the files of their community's products, through
 * a check added to opensFiles.
 */
import type { BundleItem, ManagedProduct } from '@/contract/market';
import type { ProductChange } from '@/contract/productWrites';
import { nextId } from '../frame/ids';
import { on } from '../frame/on';
import { refuse } from '../frame/Refusal';
import { coursesOf } from '../courses/storedCourses';
import { mustNotBeTooDear } from '../money/checkPrice';
import { isKeptOrder } from '../money/StoredOrder';
import { ordersOf } from '../money/storedOrders';
import { renameOffers } from '../offerCards/renameOffers';
import { assetBy, opensFiles } from '../uploads/storedAssets';
import { may, mayManage, personBy } from '../world/access';
import type { Person } from '../world/Person';
import type { StoredCommunity } from '../world/StoredCommunity';
import type { World } from '../world/World';
import { badProduct, checkProduct } from './checkProduct';
import { endsTooSoon, goneParts, stayAsDecided } from './goneParts';
import { opensByItself } from './opensByItself';
import { promptsOf } from './prompts';
import { productBy } from './shop';
import { heldIn, stillLeft } from './stock';
import { blankProduct, bundledIn, productsOf, sellerView } from './storedProducts';
import { tellBuyer } from './tellBuyer';

/**
 * The id is looked for among products, then courses, then groups, and name and kind come from what
 * is found, never from the request. Only a group has months: left out they become 1, and for a
 * product or a course they are null whatever was sent.
 */
function bundleItem(
  community: StoredCommunity,
  { bundle: saved }: ManagedProduct,
  { productId, months }: { productId: string; months?: number | null },
): BundleItem {
  // Nobody can choose the size of what comes in a bundle.
  const product = productsOf(community).find(
    ({ id, bundle, variants }) => id === productId && !bundle && variants.length === 0,
  );
  if (product) return { productId, name: product.name, kind: product.kind, months: null };
  const course = coursesOf(community).find((each) => each.productId === productId);
  if (course) return { productId, name: course.title, kind: 'course', months: null };
  const group = community.groups.find((each) => each.productId === productId);
  if (group) return { productId, name: group.name, kind: 'membership', months: months ?? 1 };
  // A group that has become free stays in a saved bundle until its seller takes it out.
  return (
    saved?.items.find((item) => item.productId === productId && item.kind === 'membership') ??
    refuse(422, 'market.bundle_item', 'Something in this bundle is not sold here')
  );
}

/** Only one's own upload: naming any other file would hand it to the buyers. */
function ownFile(world: World, me: Person, fileAssetId: string) {
  const asset = assetBy(world, fileAssetId);
  // A file that does not exist and one of somebody else get the same answer, so it does not tell
  // which ids are in use.
  if (!asset || asset.ownerId !== me.id) return badProduct('fileAssetId');
  return {
    fileAssetId,
    file: { name: asset.filename, mimeType: asset.mimeType, sizeBytes: asset.sizeBytes },
  };
}

export function mustMaySell(world: World, community: StoredCommunity, product: ManagedProduct) {
  // Variants count as well: a product at 0 with one variant at 500 still needs a verified creator.
  // It is the community's creator who must be verified, whoever of its managers is saving.
  const costs = [product, ...product.variants].some(({ pricePaise }) => pricePaise > 0);
  if (product.status === 'active' && costs && !personBy(world, community.creatorId).verified)
    refuse(403, 'creator.unverified', 'Verify yourself before you sell');
}

/**
 * Without a pack the count is undefined, which is not 0, so ordinary products are never taken for
 * empty packs.
 */
const isEmptyPack = ({ pack, file }: ManagedProduct) => pack?.promptCount === 0 && !file;

/** A new file is for all who have bought its product: in a bundle, with an older file, or before there was any. */
function giveToBuyers(world: World, community: StoredCommunity, { id, name, file }: ManagedProduct) {
  for (const order of ordersOf(world)) {
    if (order.communityId !== community.id || !isKeptOrder(order)) continue;
    // Kept for the whole order, so that a buyer with several matching items is told once.
    let isAwaited = false;
    for (const item of order.items) {
      const part = item.parts?.find((each) => each.part === id);
      const isAlone = item.productId === id;
      if (!isAlone && !bundledIn(community, item).some(({ productId }) => productId === id)) continue;
      // This must be read before the lines below fill in the file and opensByItself, or nobody
      // would seem to be waiting.
      if (!part && !(isAlone && item.file) && !item.opensByItself) isAwaited = true;
      item.downloadable = true;
      if (isAlone) item.file = file;
      else if (part) part.file = file;
      else {
        // Once the part is listed here, the next upload finds it by its id and replaces its file
        // instead of adding a second entry.
        item.parts = [...(item.parts ?? []), { part: id, name, file }];
        const bundle = { items: bundledIn(community, item) };
        item.opensByItself = opensByItself(community, { id: item.productId, bundle });
      }
    }
    // What was delivered was sent by hand.
    if (isAwaited && ['paid', 'packed', 'shipped'].includes(order.status)) tellBuyer(world, order, 'file');
  }
}

/** Nothing is written until all of it is found good. */
function write(
  world: World,
  me: Person,
  community: StoredCommunity,
  product: ManagedProduct,
  body: ProductChange,
) {
  // The fields taken out here are worked out one by one below; the rest goes over the product as
  // it is.
  const { fileAssetId, foodLabel, pack, bundle, stockSeen, ...plain } = checkProduct(body);
  const next = { ...product, ...plain };
  const heldOn = heldIn(world);
  mustNotBeTooDear([next.pricePaise, next.mrpPaise, next.shipping?.feePaise, next.giftWrap?.feePaise]);
  // A form that sends back the file it already has skips the check of ownership, so a manager can
  // save a product whose file someone else uploaded.
  if (fileAssetId && fileAssetId !== product.fileAssetId)
    Object.assign(next, ownFile(world, me, fileAssetId));
  // Left out, the label stays; null takes it off.
  if (foodLabel !== undefined) next.foodLabel = foodLabel ?? undefined;
  // The count comes from the stored prompts, not from the request. A pack that was taken off and
  // is put back with 2 prompts still kept counts 2 again.
  if (pack !== undefined)
    next.pack = pack ? { ...pack, promptCount: promptsOf(product).prompts.length } : undefined;
  if (bundle) {
    const items = bundle.items.map((item) => bundleItem(community, product, item));
    // With a parcel in it, it needs an address like any other.
    const kind = items.some((item) => item.kind === 'physical') ? 'physical' : 'digital';
    Object.assign(next, { kind, bundle: { items } });
  }
  if (plain.linkedCourseId && !coursesOf(community).some(({ id }) => id === plain.linkedCourseId))
    badProduct('linkedCourseId');
  // Two options of one name make the set smaller than the list: Size and Size give 1 against 2.
  if (new Set(next.options.map(({ name }) => name)).size < next.options.length) badProduct('options');
  // With fewer than are held it is below zero, until so many unpaid orders have ended.
  if (typeof plain.stock === 'number')
    next.stock = stillLeft({ stock: plain.stock, stockSeen }, product, heldOn(product));
  // The start follows a rise, not a fall. With nothing held, going from null to 5 compares 5 with
  // 0 and sets it to 5; going down to 3 afterwards leaves it at 5.
  if (next.stock === null || next.stock > (product.stock ?? 0)) next.stockStart = plain.stock ?? null;
  // Done before the next check, so that one request can set the price and open the sale.
  if (next.pricePaise > 0) next.priceWaits = false;
  if (next.status === 'active' && next.priceWaits)
    refuse(409, 'market.price_waits', 'Set its price first, or type 0 to give it away');
  if (next.status === 'active' && product.status !== 'active' && isEmptyPack(next))
    refuse(409, 'market.empty_pack', 'Add its prompts or a file first');
  // A draft may keep a part that is gone. Only the first such part is named, so a seller with two
  // of them hears of the other at the next try.
  const [gone] = next.status === 'active' ? goneParts(community, next) : [];
  if (gone)
    refuse(
      409,
      'market.part_gone',
      endsTooSoon(community, gone)
        ? {
            en: `“${gone.name}” ends too soon. Choose 1 month, or take it out of the bundle`,
            hi: `“${gone.name}” जल्दी ख़त्म हो रहा है। 1 महीना चुनें, या इसे बंडल से हटाएँ`,
          }
        : {
            en: `“${gone.name}” is no longer sold. Take it out of the bundle first`,
            hi: `“${gone.name}” अब नहीं बिकता। पहले इसे बंडल से हटाएँ`,
          },
    );
  mustMaySell(world, community, next);

  // File, status and name are compared before Object.assign, since afterwards product equals next
  // and no change would be seen.
  const hasNewFile = next.fileAssetId !== product.fileAssetId;
  if (next.status !== product.status) stayAsDecided(product);
  if (next.name !== product.name) renameOffers(world, { id: product.id, title: next.name });
  Object.assign(product, next);
  if (hasNewFile) giveToBuyers(world, community, product);
  // Runs after the assignment, so that variants without a price of their own take the new one. The
  // mrpPaise of the product goes to all variants, also to those with their own price.
  for (const variant of product.variants) {
    if (!variant.ownPrice) variant.pricePaise = product.pricePaise;
    variant.mrpPaise = product.mrpPaise;
  }
  return sellerView(product, heldOn);
}

on('POST /v1/communities/{communityId}/market/manage/products', ({ world, me, path, body }) => {
  const community = mayManage(world, me, path.communityId, 'products.manage');
  // The kind chooses the blank product that the change is laid over, so it is checked first. A
  // name is demanded only here, because a later change may leave it out.
  if (body?.kind !== 'physical' && body?.kind !== 'digital') badProduct('kind');
  if (body.name === undefined) badProduct('name');
  const product = { ...blankProduct(nextId(), body.kind), createdAt: new Date().toISOString() };
  const saved = write(world, me, community, product, body);
  productsOf(community).unshift(product);
  return saved;
});

on('PATCH /v1/communities/{communityId}/market/manage/products/{productId}', ({ world, me, path, body }) => {
  const community = mayManage(world, me, path.communityId, 'products.manage');
  return write(world, me, community, productBy(community, path.productId), body);
});

opensFiles.push((world, personId, { id }) =>
  world.communities.some(
    (community) =>
      may(community, personId, 'products.manage') &&
      productsOf(community).some(({ fileAssetId }) => fileAssetId === id),
  ),
);
