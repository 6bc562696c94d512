/*
 * Defines how a market product is found, checked, paid for and undone, as the product entry of the
 * shared sold object. The check refuses what can't be bought, paid writes onto the order item what
 * its buyer gets, and undone takes back stock and recorded sales. A bundle is split on the way:
 * its memberships become groups to open, and its other parts become sales of their own. Both paid
 * and undone use that same split, so what one records the other can forget.
 */
import type { IncludedGroupPick } from '@/contract/includedGroups';
import type { ManagedProduct } from '@/contract/market';
import type { OrderStatus } from '@/contract/orders';
import { refuse } from '../frame/Refusal';
import { mustHaveRoom, mustHaveWaited } from '../groups/joinRequests';
import { DAY_MS, inDays } from '../frame/indiaDays';
import { coursesOf } from '../courses/storedCourses';
import { placesHeld } from '../money/planGoesOn';
import { type Sale, sold } from '../money/sold';
import type { StoredItem } from '../money/StoredOrder';
import { freeNow } from '../money/stillPayable';
import { monthsLater } from '../money/storedSubscriptions';
import { forgetSale, letBuyerIn, recordSale, soldProduct } from '../money/bought';
import { groupMember, membershipOf } from '../world/access';
import type { StoredCommunity } from '../world/StoredCommunity';
import { giveToOrder } from './answerForGoods';
import { addBehindOthers, addBehindPlans, monthsUntil } from './bundleTime';
import { unsentIn } from './callOffUnsent';
import { goneParts } from './goneParts';
import { isPaidPass, opensByItself, opensWith } from './opensByItself';
import { maySee } from './shop';
import { giveStockBack, isShort, soldOut, takeStock } from './stock';
import { bundledIn, isOwned, parcelsIn, productsOf } from './storedProducts';

/**
 * Without a community this gives undefined, just as for an unknown id, so callers can test the
 * product alone.
 */
const productIn = (community: StoredCommunity | null, productId: string) =>
  community ? productsOf(community).find(({ id }) => id === productId) : undefined;

/** A bundle's files are those of the things in it. */
function filesOf(community: StoredCommunity, { file, bundle }: ManagedProduct): Partial<StoredItem> {
  // Parts that are gone or have no file drop out. Of three parts with two files, two are listed,
  // and the bundle's own file is then left aside.
  const parts = (bundle?.items ?? []).flatMap(({ productId, name }) => {
    const inner = productIn(community, productId)?.file;
    return inner ? [{ part: productId, name, file: inner }] : [];
  });
  return parts.length > 0 ? { parts, downloadable: true } : { file, downloadable: file !== null };
}

/**
 * The product itself comes first, then the parts of its bundle that still exist; those without a
 * pack are filtered out.
 */
const packsOf = (community: StoredCommunity, product: ManagedProduct) =>
  [
    product,
    ...(product.bundle?.items ?? []).flatMap(({ productId }) => productIn(community, productId) ?? []),
  ]
    .filter(({ pack }) => pack)
    .map(({ id, name }) => ({ productId: id, name }));

/**
 * A part is listed if it has a course or if one of the opensWith tests accepts it. In the second
 * case courseId stays null, and a part that opens nothing is left out.
 */
const opensOf = (community: StoredCommunity, { bundle }: ManagedProduct) =>
  (bundle?.items ?? []).flatMap(({ productId, name }) => {
    const courseId = coursesOf(community).find((course) => course.productId === productId)?.id ?? null;
    const isOpen = courseId !== null || opensWith.some((opens) => opens(community, productId));
    return isOpen ? [{ productId, name, courseId }] : [];
  });

const partsOf = ({ community, item }: Sale) => (community ? bundledIn(community, item) : []);

/** A year has no thirty days twelve times. */
function daysIn(months: number, from: string) {
  // The length depends on the starting day: if a month runs from 1 March to 1 April, it gives 31
  // days, and from 1 April to 1 May 30.
  return Math.round((Date.parse(monthsLater(from, months)) - Date.parse(from)) / DAY_MS);
}

/** The groups that a bundle opens, with those that come with their plans, and for how long. */
const groupsInBundle = (sale: Sale): IncludedGroupPick[] =>
  partsOf(sale)
    .filter(({ kind }) => kind === 'membership')
    .flatMap(({ productId, months }) =>
      (sale.community?.groups ?? [])
        .filter((group) => group.productId === productId || group.syncedPlanIds.includes(productId))
        .map(({ id }) => ({
          groupId: id,
          accessDays: months && daysIn(months, sale.order.paidAt ?? sale.order.createdAt),
        })),
    );

/** What else is in a bundle, as if each thing had been sold alone. */
export const salesInBundle = (sale: Sale): Sale[] =>
  partsOf(sale)
    .filter(({ kind }) => kind !== 'membership')
    .map(({ productId, kind }) => ({
      ...sale,
      item: { ...sale.item, productId, sold: kind === 'course' ? 'course' : 'product' },
    }));

/** Once a parcel was delivered its money stays free, also while a return is asked for. */
const ARRIVED: OrderStatus[] = ['delivered', 'return_requested', 'returned', 'refunded'];

sold.product = {
  // Goods need an address and choices need their page: only the bag sells those.
  find(world, productId, me) {
    const community = world.communities.find((each) => productIn(each, productId));
    const product = community && productIn(community, productId);
    if (!community || product?.status !== 'active' || product.kind !== 'digital') return undefined;
    // Choices, a buyer outside the community and a product hidden from them all end in undefined,
    // the same as a product that does not exist.
    if (product.variants.length > 0 || !membershipOf(community, me.id) || !maySee(community, product, me))
      return undefined;
    const { kind, name, description, pricePaise, mrpPaise, imageKeys, bundle } = product;
    // Owning it does not hide the product: find passes this on as a flag, and check refuses the
    // purchase.
    const owned = isOwned(community, product, me.id);
    return {
      kind,
      name,
      description,
      pricePaise,
      mrpPaise,
      imageKey: imageKeys[0] ?? null,
      bundled: bundle?.items,
      community,
      owned,
    };
  },
  check({ world, order, community, item, buyer }) {
    const product = productIn(community, item.productId);
    // What comes in sizes or colours by now is ordered anew: the seller has counted its pieces among them.
    const hasVariants = item.ref || product?.variants.length;
    // With variants, the one named by item.ref is what is sold. An order without a ref for a
    // product that has variants by now finds nothing, and so does a ref whose variant is gone:
    // both get the 404 below.
    const thing = hasVariants ? product?.variants.find(({ id }) => id === item.ref) : product;
    if (!community || product?.status !== 'active' || !thing || goneParts(community, product).length > 0)
      return refuse(404, 'product.not_found', 'This is not for sale');
    if (!maySee(community, product, buyer)) refuse(403, 'market.members_only', 'This is for paid members');
    if (isOwned(community, product, buyer.id)) refuse(409, 'purchase.already_owned', 'You have this already');
    // This looks for a price that fell to nothing since the order was made, such as 20000 paise
    // then and 0 now. Other changes of price pass.
    if (thing.pricePaise === 0 && item.unitPricePaise > 0) freeNow();
    if (isShort(community, item)) soldOut();
    for (const { kind, productId } of product.bundle?.items ?? []) {
      const group = community.groups.find((each) => kind === 'membership' && each.productId === productId);
      // Whoever is in the group already needs neither the waiting time nor a free place.
      if (!group || groupMember(group, buyer.id)) continue;
      mustHaveWaited(group, buyer.id);
      mustHaveRoom(group, placesHeld(world, { productId, buyerId: buyer.id }, order));
    }
  },
  hold: takeStock,
  paid(sale) {
    const { community, item, order } = sale;
    const product = productIn(community, item.productId);
    // If the product is gone by the time of payment, the item stays as it was ordered and no parts
    // are recorded.
    if (!community || !product) return;
    // Each piece of a bundle brings its own months.
    item.bundled = (product.bundle?.items ?? []).map((part) => ({
      ...part,
      months: part.months && part.months * item.quantity,
    }));
    giveToOrder(community, order);
    // These are worked out from the product as it stands at payment and kept on the item, so a
    // part added to the bundle later is not among them.
    Object.assign(item, filesOf(community, product), {
      packs: packsOf(community, product),
      opens: opensOf(community, product),
      opensByItself: opensByItself(community, product),
    });
    if (order.parcel && product.kind === 'physical') {
      const goods = [product, ...parcelsIn(community, product)];
      // The slowest thing decides, and one without a dispatch time counts as 3 days: with 2, 5 and
      // none, the parcel is due in 5.
      const due = inDays(Math.max(...goods.map(({ shipping }) => shipping?.dispatchDays?.max ?? 3)));
      // The date only moves later, so an order with several items keeps that of its slowest one.
      if (due > (order.parcel.shipBy ?? '')) order.parcel.shipBy = due;
    }
    addBehindPlans(sale);
    const record = soldProduct(community, product.id);
    // A buyer may be listed more than once, and the last entry is the one that gets the bundle's
    // groups.
    const bought = record.buyers.findLast(({ personId }) => personId === sale.buyer.id);
    if (bought) letBuyerIn(community, record, bought, groupsInBundle(sale));
    if (isPaidPass(community, product)) addBehindOthers(sale);
    // Each part is recorded as a sale with the order's paidAt, and undone hands over the same date
    // to forget it. A course needs its own paid step as well.
    for (const part of salesInBundle(sale)) {
      recordSale(community, part.item.productId, sale.buyer.id, order.paidAt);
      if (part.item.sold === 'course') sold.course?.paid(part);
    }
  },
  pages({ order, item, community }) {
    const shop = `/community/${order.communityId}/market`;
    const all = `${shop}/manage/orders`;
    // A file without a parcel leaves nothing to pack, so the seller's list opens on the delivered
    // tab.
    const isSent = !order.parcel && !!productIn(community, item.productId)?.file;
    return {
      buyer: `${shop}/orders/${order.id}`,
      seller: `${all}/${order.id}`,
      // The list begins with what is to be packed.
      all: isSent ? `${all}?tab=delivered` : all,
    };
  },
  isToSend({ community, item }) {
    const product = productIn(community, item.productId);
    // Physical goods count even if their product is gone. Others have to be sent by the seller if
    // they have neither a file nor something that opens by itself. A product found means that
    // there is a community, which is why the mark after community holds.
    return item.kind === 'physical' || (!!product && !product.file && !opensByItself(community!, product));
  },
  // Goods that are paid or shipped hold the money back; digital items do not.
  heldFor: ({ item, order }) =>
    item.kind === 'physical' && !ARRIVED.includes(order.status) ? 'delivery_pending' : null,
  paidUntil: monthsUntil,
  // Packing it alone gives its buyer nothing.
  waitsSince: ({ order }) => [
    order.parcel?.shipBy,
    order.parcel?.shipment?.pickupOn,
    order.events.find(({ status }) => status === 'shipped')?.at,
  ],
  isUnsent: ({ world, order }) => unsentIn(world, order).length > 0,
  undone(sale) {
    const { community, order } = sale;
    const back = order.parcel?.return;
    // What has been with a buyer may be damaged: its seller counts what can be sold again.
    const wasSent = order.events.some(({ status }) => status === 'shipped' || status === 'delivered');
    // This comes before the test of paidAt, so an order called off unpaid also gives back the
    // stock that hold took.
    if (!wasSent) giveStockBack(sale);
    // What follows undoes the work of paid, so an order that was never paid stops here.
    if (!community || !order.paidAt) return;
    // With the money back there is nothing left to decide, and a parcel that came late is no longer missing.
    if (back && back.status !== 'refunded')
      Object.assign(back, {
        status: 'refunded',
        decidedAt: back.status === 'approved' ? back.decidedAt : new Date().toISOString(),
        refundPaise: order.refundedPaise,
        refundDuePaise: null,
      });
    // The parts are forgotten by the same product, buyer and paidAt with which paid recorded them,
    // and a course also gets its own undone step if it has one.
    for (const part of salesInBundle(sale)) {
      forgetSale(sale.world, community, part.item.productId, sale.buyer.id, order.paidAt);
      if (part.item.sold === 'course') sold.course?.undone?.(part);
    }
  },
};
