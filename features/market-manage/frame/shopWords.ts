/*
 * Turns products and coupons into the short texts of their rows: a line of facts joined by ' · '
 * and, for a product, a coloured tag. The lines are put together from small pieces that may be
 * null or false, and `line` leaves those out. `lastDay` compares the end of a coupon with the
 * platform's time, so the same coupon can read differently later.
 */
import type { Coupon, ManagedProduct } from '@/contract/market';
import { platformTime } from '@/core/clock/platformTime';
import { rupees } from '@/core/format/rupees';
import { shortDate } from '@/core/format/shortDate';
import type { TypeLineTone } from '@/kit/rows/GroupTypeLine';
import type { Strings } from '@/strings/Strings';

/**
 * An empty string is dropped as well, so no separator stands without a text beside it.
 */
const line = (...parts: (string | null | false)[]) => parts.filter(Boolean).join(' · ');

/**
 * The first case that fits wins: a wholly held product is told as held before its variants are
 * looked at. Null is left for a product without variants whose stock is null.
 */
function stockWord({ market, manageTab, productForm }: Strings, product: ManagedProduct) {
  const { status, kind, variants, stock } = product;
  if (status !== 'active') return manageTab.shop.draft;
  if (kind === 'digital') return market.digitalMeta;
  if (product.allHeld) return productForm.allHeld;
  // Variants with nothing in stock or with all pieces held are passed over: with 1 Red held and 1
  // Blue free, the words name Blue.
  const low = variants.find((variant) => variant.low && variant.stock > 0 && !variant.allHeld);
  if (low) return market.left(low.stock, low.label);
  if (variants.length > 0) return market.variants(variants.length);
  return stock === null ? null : market.inStock(stock);
}

/** `heldPaise`: the price that waits on this phone until the creator is verified. */
export const productMeta = (strings: Strings, product: ManagedProduct, heldPaise?: number | null) =>
  line(
    product.priceWaits && !heldPaise
      ? strings.courseForm.noPriceYet
      : rupees(heldPaise || product.pricePaise),
    product.status === 'active' && strings.manageTab.shop.soldN(product.sold30d ?? 0),
    stockWord(strings, product),
  );

/**
 * Being unlisted by the platform outranks the product's own status, and low stock is told only of
 * an active product.
 */
export function productTag(
  { manageTab: { shop }, unlisted }: Strings,
  product: ManagedProduct,
): { text: string; tone: TypeLineTone } {
  if (product.platformUnlisted) return { text: unlisted.tag, tone: 'red' };
  if (product.status !== 'active') return { text: shop.hidden, tone: 'grey' };
  return product.lowStock ? { text: shop.lowStock, tone: 'gold' } : { text: shop.live, tone: 'green' };
}

/**
 * `value` has two units: 10 with 'percent' reads "10%", with another type it is an amount for
 * `rupees`.
 */
export const couponValue = ({ discountType, value }: Pick<Coupon, 'discountType' | 'value'>) =>
  discountType === 'percent' ? `${value}%` : rupees(value);

/**
 * Null means that there is no limit on uses.
 */
const couponUses = ({ market, manageTab }: Strings, { usedCount, maxUses }: Coupon) =>
  maxUses === null ? market.used(usedCount) : manageTab.shop.usedOf(usedCount, maxUses);

/** Without its year, the last day of an old code reads like the next one. */
const lastDay = (strings: Strings, { validTill }: Coupon, words = (date: string) => date) =>
  validTill && (Date.parse(validTill) <= platformTime() ? strings.uiKit.ended : words(shortDate(validTill)));

/**
 * Opens with the value of the discount and gives the last day as a bare date, where `couponMeta`
 * leaves the value out and words the date with `shop.till`.
 */
export function paneCouponMeta(strings: Strings, coupon: Coupon) {
  const { market } = strings;
  const { audience, planName } = coupon;
  const others = audience === 'any_paid' ? market.anyPaidPlan : market.everyone;
  return line(
    couponValue(coupon),
    audience === 'plan' && planName ? market.planMembers(planName) : others,
    lastDay(strings, coupon),
    couponUses(strings, coupon),
  );
}

export function couponMeta(strings: Strings, coupon: Coupon) {
  const { market } = strings;
  const { shop } = strings.manageTab;
  const { kind, audience, planName, archivedAt } = coupon;
  const uses = couponUses(strings, coupon);
  // For an archived coupon the day it was archived takes the place of its audience and last day.
  if (archivedAt) return line(shop.archivedOn(shortDate(archivedAt)), uses);
  return line(
    kind === 'automatic' ? shop.automatic : shop.code,
    (audience === 'plan' && planName) || (audience === 'any_paid' ? market.anyPaidPlan : shop.all),
    lastDay(strings, coupon, shop.till),
    uses,
  );
}
