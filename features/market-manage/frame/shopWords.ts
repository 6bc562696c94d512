import type { Coupon, ManagedProduct } from '@/contract/market';
import { rupees } from '@/core/format/rupees';
import { shortDate } from '@/core/format/shortDate';
import type { TypeLineTone } from '@/kit/rows/GroupTypeLine';
import type { Strings } from '@/strings/Strings';

const line = (...parts: (string | null | false)[]) => parts.filter(Boolean).join(' · ');

function stockWord({ market, manageTab }: Strings, { status, kind, variants, stock }: ManagedProduct) {
  if (status !== 'active') return manageTab.shop.draft;
  if (kind === 'digital') return market.digitalMeta;
  const low = variants.find((variant) => variant.low && variant.stock > 0);
  if (low) return market.left(low.stock, low.label);
  return variants.length > 0 ? market.variants(variants.length) : market.inStock(stock ?? 0);
}

export const productMeta = (strings: Strings, product: ManagedProduct) =>
  line(
    rupees(product.pricePaise),
    product.status === 'active' && strings.manageTab.shop.soldN(product.sold30d ?? 0),
    stockWord(strings, product),
  );

export function productTag(
  { manageTab: { shop }, unlisted }: Strings,
  product: ManagedProduct,
): { text: string; tone: TypeLineTone } {
  if (product.platformUnlisted) return { text: unlisted.tag, tone: 'red' };
  if (product.status !== 'active') return { text: shop.hidden, tone: 'grey' };
  return product.lowStock ? { text: shop.lowStock, tone: 'gold' } : { text: shop.live, tone: 'green' };
}

export const couponValue = ({ discountType, value }: Coupon) =>
  discountType === 'percent' ? `${value}%` : rupees(value);

export function couponMeta({ market, manageTab: { shop } }: Strings, coupon: Coupon) {
  const { kind, audience, planName, validTill, usedCount, maxUses, archivedAt } = coupon;
  const uses = maxUses === null ? market.used(usedCount) : shop.usedOf(usedCount, maxUses);
  if (archivedAt) return line(shop.archivedOn(shortDate(archivedAt)), uses);
  return line(
    kind === 'automatic' ? shop.automatic : shop.code,
    (audience === 'plan' && planName) || (audience === 'any_paid' ? market.anyPaidPlan : shop.all),
    validTill && shop.till(shortDate(validTill)),
    uses,
  );
}
