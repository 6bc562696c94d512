/*
 * Registers two lookups when it is loaded: one turns a product id into the card of a shared
 * product, the other into the entry of a saved one. Both begin with the community's active
 * products. The shared card also falls back to an archived product that its viewer owns and, for a
 * buyer outside the community, leads to their order instead of the product page. Both ask maySee,
 * but a refusal there leaves the shared card its name and a notice, while the saved entry is
 * passed over.
 */
import { savedThings } from '../people/saves';
import { shareItems } from '../communities/sharedItems';
import { asWritten, inOneText } from '../frame/words';
import { isKeptOrder } from '../money/StoredOrder';
import { ordersOf } from '../money/storedOrders';
import { isStaff, membershipOf, personBy } from '../world/access';
import type { Person } from '../world/Person';
import type { StoredCommunity } from '../world/StoredCommunity';
import type { World } from '../world/World';
import { maySee } from './shop';
import { bundledIn, isGone, isOwned, productsOf, SOLD_OUT } from './storedProducts';

const liveProduct = (community: StoredCommunity, productId: string) =>
  productsOf(community).find(({ id, status }) => id === productId && status === 'active');

const FOR_PAID = { en: 'This is for paid members', hi: 'यह सिर्फ़ पेड सदस्यों के लिए है' };

/** What has left the shop stays with those who have bought it. */
const theirProduct = (community: StoredCommunity, productId: string, me: Person | null) =>
  productsOf(community).find(
    (product) =>
      product.id === productId && product.status === 'archived' && !!me && isOwned(community, product, me.id),
  );

/** Whoever is out of the community has what they bought with its order. */
function orderOutside(world: World, community: StoredCommunity, productId: string, me: Person) {
  // Staff and members have the product page, so no order is looked up for them. For others the
  // last matching order in the list wins, and a digital product counts also when it came inside a
  // bundle.
  if (isStaff(community, me.id) || membershipOf(community, me.id)) return undefined;
  return ordersOf(world).findLast(
    (order) =>
      order.buyerId === me.id &&
      order.communityId === community.id &&
      isKeptOrder(order) &&
      order.items.some((item) =>
        [item, ...bundledIn(community, item)].some(
          (part) => part.kind === 'digital' && part.productId === productId,
        ),
      ),
  );
}

shareItems('product', (community, id, me, world) => {
  const product = liveProduct(community, id) ?? theirProduct(community, id, me);
  if (!product) return undefined;
  const order = me && orderOutside(world, community, id, me);
  const named = {
    id,
    title: product.name,
    cardKindLabel: 'Product',
    path: order ? `/market/orders/${order.id}` : `/market/products/${id}`,
    isTheirs: !!order,
  };
  // This has to come before the full card is built: a viewer without access gets neither picture
  // nor price, only the title, the path and the notice.
  if (product.visibility !== 'everyone' && !(me && maySee(community, product, me)))
    return { ...named, subtitle: FOR_PAID, imageKey: null };
  // An empty description gives an empty line, and a sold-out product then shows SOLD_OUT alone.
  const line = product.description.split('\n')[0] ?? '';
  return {
    ...named,
    subtitle: isGone(community, product) ? inOneText(line ? [SOLD_OUT, asWritten(line)] : [SOLD_OUT]) : line,
    imageKey: product.imageKeys[0] ?? null,
    pricePaise: product.pricePaise,
    listPricePaise: product.mrpPaise,
  };
});

savedThings.product = (world, me, id) => {
  // A saved id comes without its community, so they are searched in turn until one has this person
  // as a member and the product in its shop.
  for (const community of world.communities) {
    const product = membershipOf(community, me.id) && liveProduct(community, id);
    if (!product || !maySee(community, product, me)) continue;
    const creator = personBy(world, community.creatorId);
    return {
      title: product.name,
      where: community.name,
      communityId: community.id,
      creatorName: creator.displayName,
      creatorAvatarKey: creator.avatarKey,
      pricePaise: product.pricePaise,
      membersOnly: product.visibility !== 'everyone',
    };
  }
  return undefined;
};
