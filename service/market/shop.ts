import type { ManagedProduct } from '@/contract/market';
import { hasPaidPlace } from '../batches/fees';
import { hasEnded } from '../batches/months';
import { batchesOf } from '../batches/storedBatches';
import { paysOutside } from '../creators/outsidePlans';
import { on } from '../frame/on';
import { refuse } from '../frame/Refusal';
import { mayKnowOf } from '../groups/groups';
import { couponsOf } from '../money/coupons';
import { groupMember, isStaff, mayManage, membershipOf, mySide } from '../world/access';
import type { Person } from '../world/Person';
import type { StoredCommunity } from '../world/StoredCommunity';
import { soldLately } from './soldLately';
import { heldIn, productFor } from './stock';
import { isOwned, isSoldOut, productsOf, productView, sellerView } from './storedProducts';

/*
 * The shop:
 *
 * 1. Each order of goods has answers of its own: whoever orders again is asked again, and whoever packs reads no others.
 * 2. A new file is for all who have bought the old one, and whoever still waits for a first file hears of it.
 * 3. A bundle leaves the shop once a part of it can't be had any more, or not for as long as it says, and comes back
 *    with that part, unless its seller has decided otherwise.
 * 4. What was in a bundle when it was paid is what its order names, and what a refund takes back.
 * 5. A parcel that comes back is in stock again once its seller has added it: it may be damaged.
 * 6. Members read the day of new stock until it has passed.
 * 7. Nobody pays for a gift that can't arrive: a number without its country, a friend who has the group anyway, or who
 *    has hidden the giver.
 * 8. A gift waits until its friend has joined, and while the community is paused.
 * 9. A seller reads and types what is left to sell: what sells before that is saved comes off it. What an unpaid order
 *    holds is not sold yet, but nobody else can buy it, nor can its buyer once its seller has none left. Where it holds
 *    all, its seller reads so.
 * 10. What its seller sends to each buyer by hand can be bought again once it was sent. Files are sold once.
 * 11. What isn't sent within four weeks of its promised day is called off, and the money goes back by itself. Both sides
 *     hear of it two weeks and two days before. Files that were bought with it stay.
 * 12. Until a parcel is packed, its buyer can put right what is in it, at the same price, its card, and where it goes.
 *     Whoever packs hears of it.
 */

const noProduct = () => refuse(404, 'product.not_found', 'This is not for sale');

export const productBy = (community: StoredCommunity, productId: string, status?: ManagedProduct['status']) =>
  productsOf(community).find((each) => each.id === productId && (!status || each.status === status)) ??
  noProduct();

/**
 * Whoever pays for the door, a group or a class, here or on the creator's website, until it is over, and whoever has
 * bought it.
 */
export const maySee = (community: StoredCommunity, product: ManagedProduct, me: Person) =>
  product.visibility === 'everyone' ||
  isOwned(community, product, me.id) ||
  isStaff(community, me.id) ||
  (community.entry === 'payment' && membershipOf(community, me.id) !== undefined) ||
  community.groups.some((group) => group.type === 'premium' && groupMember(group, me.id)) ||
  batchesOf(community).some((batch) => !hasEnded(batch) && hasPaidPlace(batch, me.id)) ||
  paysOutside(community, me.id);

on('GET /v1/communities/{communityId}/market', ({ world, me, path }) => {
  const community = mySide(world, me, path.communityId);
  return {
    products: productsOf(community)
      .filter((product) => product.status === 'active' && maySee(community, product, me))
      .map((product) => ({ product, view: productFor(world, community, product, me.id) }))
      .filter(({ product, view }) => !product.hideSoldOut || !isSoldOut(product) || view.toPay)
      .map(({ view }) => view),
  };
});

on('GET /v1/communities/{communityId}/market/products/{productId}', ({ world, me, path }) => {
  const community = mySide(world, me, path.communityId);
  const product = productBy(community, path.productId, 'active');
  if (!maySee(community, product, me)) refuse(403, 'market.members_only', 'This is for paid members');
  return productFor(world, community, product, me.id);
});

on('GET /v1/communities/{communityId}/market/products/{productId}/retired', ({ world, me, path }) => {
  const community = mySide(world, me, path.communityId);
  const product = productBy(community, path.productId, 'archived');
  const { id, kind, name, imageKeys, owned } = productView(community, product, me.id);
  return owned || maySee(community, product, me) ? { id, kind, name, imageKeys, owned } : noProduct();
});

/** Also names the plan that a product for members is sold with: an old price is for those who have it. */
on('GET /v1/communities/{communityId}/market/gifts/options', ({ world, me, path }) => {
  const community = mySide(world, me, path.communityId);
  const plans = community.groups.flatMap((group) => {
    const { productId, price, name, archivedAt } = group;
    return productId && price?.interval && !archivedAt && mayKnowOf(world, community, group, me)
      ? [{ productId, name, groupName: name, pricePaise: price.pricePaise, interval: price.interval }]
      : [];
  });
  return { plans };
});

on('GET /v1/communities/{communityId}/market/manage/products', ({ world, me, path }) => {
  const heldOn = heldIn(world);
  return {
    products: productsOf(mayManage(world, me, path.communityId, 'products.manage')).map((product) => ({
      ...sellerView(product, heldOn),
      sold30d: soldLately(world, product.id),
    })),
  };
});

on('GET /v1/communities/{communityId}/market/manage/products/{productId}', ({ world, me, path }) =>
  sellerView(
    productBy(mayManage(world, me, path.communityId, 'products.manage'), path.productId),
    heldIn(world),
  ),
);

on('GET /v1/communities/{communityId}/market/manage/coupons', ({ world, me, path }) => ({
  coupons: couponsOf(mayManage(world, me, path.communityId, 'products.manage')),
}));
