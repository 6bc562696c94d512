import type { ManagedProduct, MarketItem, MarketQuote } from '@/contract/market';
import { checkText, checkWhole } from '../frame/checkField';
import { Refusal, refuse } from '../frame/Refusal';
import { givesWay } from '../money/closeOrder';
import { automaticDiscount, discountFor } from '../money/coupons';
import type { StoredItem } from '../money/StoredOrder';
import { ordersOf } from '../money/storedOrders';
import type { Person } from '../world/Person';
import type { StoredCommunity } from '../world/StoredCommunity';
import type { World } from '../world/World';
import { maySee } from './shop';
import { shelvesOf, takenFrom } from './stock';
import { isOwned, parcelsIn, productsOf } from './storedProducts';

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

/** The lines of those unpaid orders that an order of this bag would take the place of. */
function linesGivenUp(world: World, me: Person, items: MarketItem[]) {
  const things = items.map(({ productId, variantId }) => ({ productId, ref: variantId }));
  return ordersOf(world)
    .filter((order) => order.buyerId === me.id && givesWay(order, things))
    .flatMap((order) => order.items);
}

export type PricedLine = MarketQuote['lines'][number] & { quantity: number; product?: ManagedProduct };

function priceLine(
  community: StoredCommunity,
  me: Person,
  item: MarketItem,
  givenUp: StoredItem[],
  inBag: Map<object, number>,
): PricedLine {
  const { productId, variantId = null, quantity } = item;
  const line = { productId, variantId, quantity, inStock: false, stockLeft: 0, owned: false };
  const onSale = productsOf(community).find((each) => each.id === productId && each.status === 'active');
  const forPaid = onSale && !maySee(community, onSale, me);
  const product = forPaid ? undefined : onSale;
  const variant = product?.variants.find(({ id }) => id === variantId);
  if (!product || (!variant && (variantId || product.variants.length > 0)))
    return { ...line, kind: product?.kind ?? 'digital', unitPricePaise: 0, ...(forPaid && { forPaid }) };

  const { kind } = product;
  const owned = isOwned(community, product, me.id);
  const shelves = shelvesOf(community, productId, variantId);
  const inBagOf = (shelf: object) => inBag.get(shelf) ?? 0;
  const pieces = shelves.map((shelf) =>
    givenUp.reduce(
      (sum, earlier) => sum + takenFrom(shelf, earlier),
      (shelf.stock ?? Infinity) - inBagOf(shelf),
    ),
  );
  const left = kind === 'digital' ? Number(!owned) : Math.min(...pieces);
  const inStock = quantity <= left;
  if (inStock) for (const shelf of shelves) inBag.set(shelf, inBagOf(shelf) + quantity);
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

/** The code or an automatic discount, whichever takes more off. `refusal` says why a code is not applied. */
function discountOn(
  world: World,
  community: StoredCommunity,
  me: Person,
  lines: PricedLine[],
  code?: string,
) {
  const items = lines.map((line) => ({ ...line, sold: 'product' as const, ref: line.variantId }));
  const automatic = automaticDiscount(world, community, me, items);
  const withoutCode = (refusal?: Refusal) => ({
    discountPaise: automatic?.discountPaise ?? 0,
    automaticId: automatic?.automaticId,
    coupon: { applied: false, code: null },
    refusal,
  });
  if (!code) return withoutCode();
  try {
    const { discountPaise, ...applied } = discountFor(world, community, me, code, items);
    if (automatic && automatic.discountPaise > discountPaise)
      refuse(422, 'coupon.smaller', 'You already get a bigger discount');
    return {
      discountPaise,
      automaticId: undefined,
      coupon: { applied: true, ...applied },
      refusal: undefined,
    };
  } catch (error) {
    if (!(error instanceof Refusal)) throw error;
    return withoutCode(error);
  }
}

interface Bag {
  items: MarketItem[];
  couponCode?: string;
  giftWrap?: boolean;
}

/** The one reckoning behind a quote and an order. What cannot be had is not counted. */
export function priceBag(world: World, community: StoredCommunity, me: Person, bag: Bag) {
  const givenUp = linesGivenUp(world, me, bag.items);
  // A bundle may have in it what also lies in the bag alone.
  const inBag = new Map<object, number>();
  const lines = bag.items.map((item) => priceLine(community, me, item, givenUp, inBag));
  const counted = lines.filter(({ inStock }) => inStock);
  const itemsPaise = counted.reduce((sum, line) => sum + line.unitPricePaise * line.quantity, 0);

  // All goes into one parcel, which costs what its dearest thing does.
  const goods = counted.flatMap(({ product }) =>
    product?.kind === 'physical' ? [product, ...parcelsIn(community, product)] : [],
  );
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
