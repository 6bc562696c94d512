import type { ManagedProduct } from '@/contract/market';
import { hasCome } from '../frame/indiaDays';
import { endsSoonAt, longestGrant, soldProduct } from '../money/bought';
import type { StoredOrder } from '../money/StoredOrder';
import type { StoredCommunity } from '../world/StoredCommunity';
import { bundledIn, productsOf, usedUpWith } from './storedProducts';

/** Whether a product opens something of an area: a program, a series of tests, a paid review. */
export const opensWith: ((community: StoredCommunity, productId: string) => boolean)[] = [];

/** A group that is given away for some days, to try it: nobody has to send anything. */
const isFreePass = (community: StoredCommunity, productId: string) =>
  soldProduct(community, productId).included.length > 0 &&
  productsOf(community).some(
    ({ id, kind, pricePaise }) => id === productId && kind === 'digital' && pricePaise === 0,
  );

/** Paid days in a group, and nothing else that would begin with them. */
export const isPaidPass = (
  community: StoredCommunity,
  { id, kind, file, pack, bundle, pricePaise }: ManagedProduct,
) =>
  kind === 'digital' &&
  pricePaise > 0 &&
  !file &&
  !bundle &&
  !pack?.promptCount &&
  !opensWith.some((opens) => opens(community, id));

/** What its buyer has at once, with nothing for the seller to hand over. */
export const opensByItself = (
  community: StoredCommunity,
  { id, pack, bundle }: Pick<ManagedProduct, 'id' | 'pack' | 'bundle'>,
): boolean =>
  !!pack?.promptCount ||
  opensWith.some((opens) => opens(community, id)) ||
  isFreePass(community, id) ||
  (!!bundle &&
    bundle.items.every(({ productId, kind }) => {
      if (kind === 'course' || kind === 'membership') return true;
      const inner = productsOf(community).find((each) => each.id === productId);
      return !!inner && (inner.file !== null || opensByItself(community, inner));
    }));

/**
 * What opened a group for some days, also in a bundle, can be bought again in their last days, of which its buyer hears,
 * and once they are over; what else came with it stays. With a file or prompts of its own it is sold once. A free week is there to try a paid group, and nobody gets
 * another.
 */
export function isPassOver(community: StoredCommunity, productId: string, who: string) {
  const product = productsOf(community).find(({ id }) => id === productId);
  if (!product?.pricePaise || product.file || product.pack?.promptCount) return false;
  const opened = soldProduct(community, productId).buyers.flatMap((buyer) =>
    buyer.personId === who ? (buyer.opened ?? []) : [],
  );
  const passes = opened.map(({ groupId }) => longestGrant(opened, groupId)!).filter(({ until }) => until);
  const now = new Date().toISOString();
  return passes.length > 0 && passes.every((pass) => hasCome(pass.until) || endsSoonAt(pass, now));
}

/** A series of tests stays its buyer's, and is sold once, whatever days in a group come with it. */
usedUpWith.push(
  (community, productId, who) =>
    !opensWith.some((opens) => opens(community, productId)) && isPassOver(community, productId, who),
);

/** Its seller sends it to each buyer, such as a plan that is made for one person. */
export const isByHand = (community: StoredCommunity, product: ManagedProduct) =>
  product.kind === 'digital' && !product.file && !product.bundle && !opensByItself(community, product);

export function noteHandOver(
  community: StoredCommunity,
  { buyerId, paidAt, items }: StoredOrder,
  handedOver = true,
) {
  for (const { productId } of items.flatMap((item) => [item, ...bundledIn(community, item)]))
    for (const buyer of soldProduct(community, productId).buyers)
      if (buyer.personId === buyerId && buyer.boughtAt === paidAt) buyer.handedOver = handedOver;
}

/** Nothing is left of what was sent by hand: the next one can be paid for, unless days in a group still run. */
usedUpWith.push((community, productId, who) => {
  const product = productsOf(community).find(({ id }) => id === productId);
  if (!product?.pricePaise || !isByHand(community, product)) return false;
  return soldProduct(community, productId).buyers.every(
    ({ personId, handedOver, opened = [] }) =>
      personId !== who || (handedOver && opened.every(({ until }) => until === null || hasCome(until))),
  );
});
