import type { ManagedProduct, MarketItem, MarketQuote } from '@/contract/market';
import { checkText, checkWhole } from '../frame/checkField';
import { Refusal, refuse } from '../frame/Refusal';
import { automaticDiscount, discountFor } from '../money/coupons';
import { ordersOf } from '../money/storedOrders';
import { hasBought } from '../creators/sales';
import type { Person } from '../world/Person';
import type { StoredCommunity } from '../world/StoredCommunity';
import type { World } from '../world/World';
import { maySee } from './shop';
import { held } from './stock';
import { productsOf } from './storedProducts';

const MOST_LINES = 100;

export function checkItems(body: { items?: MarketItem[] } | undefined): MarketItem[] {
  const asked = Array.isArray(body?.items) ? body.items : [];
  const items = asked.map((item) => ({
    productId: checkText(item, 'productId'),
    variantId: item.variantId ? checkText(item, 'variantId') : undefined,
    quantity: checkWhole(item, 'quantity', { min: 1, max: 9999 }),
  }));
  const lines = new Set(items.map(({ productId, variantId }) => `${productId} ${variantId}`)).size;
  if (lines === 0 || lines > MOST_LINES || lines < items.length)
    refuse(422, 'market.bag_invalid', 'This bag cannot be ordered');
  return items;
}

/** They are given up when their buyer orders again. */
export const unpaidOrdersOf = (world: World, community: StoredCommunity, me: Person) =>
  ordersOf(world).filter(
    ({ buyerId, communityId, status, items }) =>
      buyerId === me.id &&
      communityId === community.id &&
      status === 'pending' &&
      items.some(({ sold }) => sold === 'product'),
  );

export type PricedLine = MarketQuote['lines'][number] & { quantity: number; product?: ManagedProduct };

function priceLine(world: World, community: StoredCommunity, me: Person, item: MarketItem): PricedLine {
  const { productId, variantId = null, quantity } = item;
  const line = { productId, variantId, quantity, inStock: false, stockLeft: 0, owned: false };
  const product = productsOf(community).find(
    (each) => each.id === productId && each.status === 'active' && maySee(community, each, me),
  );
  const variant = product?.variants.find(({ id }) => id === variantId);
  if (!product || (!variant && (variantId || product.variants.length > 0)))
    return { ...line, kind: product?.kind ?? 'digital', unitPricePaise: 0 };

  const { kind } = product;
  const mine = unpaidOrdersOf(world, community, me)
    .flatMap(({ items }) => items)
    .filter((each) => held.has(each) && each.productId === productId && each.ref === variantId)
    .reduce((sum, each) => sum + each.quantity, 0);
  const owned = kind === 'digital' && hasBought(community, productId, me.id);
  const left = kind === 'digital' ? Number(!owned) : ((variant ?? product).stock ?? Infinity) + mine;
  const inStock = quantity <= left;
  const unitPricePaise = (variant ?? product).pricePaise;
  return {
    ...line,
    product,
    kind,
    owned,
    inStock,
    stockLeft: inStock ? null : Math.max(left, 0),
    unitPricePaise,
  };
}

/** The code or an automatic discount, whichever takes more off. A code that is not applied says why. */
function discountOn(
  world: World,
  community: StoredCommunity,
  me: Person,
  lines: PricedLine[],
  code?: string,
) {
  const items = lines.map((line) => ({ ...line, sold: 'product' as const, ref: line.variantId }));
  const automatic = automaticDiscount(world, community, me, items);
  const withoutCode = (problem?: string) => ({
    discountPaise: automatic?.discountPaise ?? 0,
    automaticId: automatic?.automaticId,
    coupon: { applied: false, code: null, problem },
  });
  if (!code) return withoutCode();
  try {
    const { discountPaise, ...applied } = discountFor(world, community, me, code, items);
    if (automatic && automatic.discountPaise > discountPaise) return withoutCode('coupon.smaller');
    return { discountPaise, automaticId: undefined, coupon: { applied: true, ...applied } };
  } catch (error) {
    if (!(error instanceof Refusal)) throw error;
    return withoutCode(error.body.code);
  }
}

interface Bag {
  items: MarketItem[];
  couponCode?: string;
  giftWrap?: boolean;
}

/** The one reckoning behind a quote and an order. What cannot be had is not counted. */
export function priceBag(world: World, community: StoredCommunity, me: Person, bag: Bag) {
  const lines = bag.items.map((item) => priceLine(world, community, me, item));
  const counted = lines.filter(({ inStock }) => inStock);
  const itemsPaise = counted.reduce((sum, line) => sum + line.unitPricePaise * line.quantity, 0);

  // All goes into one parcel, which costs what its dearest thing does.
  const goods = counted.flatMap(({ product }) => (product?.kind === 'physical' ? product : []));
  const dearest = (feeOf: (product: ManagedProduct) => number | undefined) =>
    Math.max(0, ...goods.map((product) => feeOf(product) ?? 0));
  const shippingPaise = dearest(({ shipping }) =>
    shipping?.freeAbovePaise && itemsPaise >= shipping.freeAbovePaise ? 0 : shipping?.feePaise,
  );
  const giftWrapPaise = bag.giftWrap ? dearest(({ giftWrap }) => giftWrap?.feePaise) : 0;

  const discount = discountOn(world, community, me, counted, bag.couponCode);
  const totalPaise = itemsPaise - discount.discountPaise + shippingPaise + giftWrapPaise;
  const physical = goods.length > 0;
  return { lines, itemsPaise, shippingPaise, giftWrapPaise, totalPaise, physical, ...discount };
}
