import type { Address } from '@/contract/address';
import type { MarketProduct, MarketQuote, NewMarketOrder } from '@/contract/market';
import { answerOf } from '@/core/api/answerOf';
import { api } from '@/core/api/api';
import { sourcePostOf } from '@/features/cards/offers/sourcePosts';
import type { CheckoutOutcome } from '@/features/payments/Checkout';
import { type OrderPayment, payOrder } from '@/features/payments/payOrder';
import { readAgainWhenPaid } from '@/features/payments/readAgainWhenPaid';
import { routingKind } from '@/features/payments/route/payRoute';
import { cleanAddress } from '@/kit/forms/address';

import { type BagLine, itemsOf, onlyKey } from '../bag/bagLines';
import { useBag } from '../bag/useBag';
import type { ParcelGift } from '../bag/useParcelGift';

/** What the buyer agreed to by pressing the pay button. */
export interface CartOrder {
  communityId: string;
  lines: BagLine[];
  quote: MarketQuote;
  /** The shop's products tell what is in a bundle. */
  products: readonly MarketProduct[];
  address: Address;
  gift: ParcelGift | null;
  method: string;
  invoiceBuyer: { gstin: string; company: string } | null;
}

export type CartOrderResult =
  | { outcome: CheckoutOutcome; orderId: string }
  /** The order would cost something else than was shown: nothing has been opened. */
  | { outcome: 'repriced'; orderId: string; amountPaise: number };

/** By these ids an open payment for the bag, and for what is in it, is found. */
export const bagId = (communityId: string) => `bag ${communityId}`;
export const lineIds = (lines: readonly BagLine[]) =>
  lines.map(({ productId, variantId }) => onlyKey(productId, variantId));

const kindsOf = ({ lines, quote, products }: CartOrder) =>
  lines.map(({ productId, physical }) =>
    routingKind({
      kind:
        quote.lines.find((line) => line.productId === productId)?.kind ?? (physical ? 'physical' : 'digital'),
      bundleItemKinds: products
        .find(({ id }) => id === productId)
        ?.bundle?.items.map(({ kind }) => (kind === 'membership' ? 'subscription' : kind)),
    }),
  );

function bodyOf({ lines, quote: { coupon }, address, gift }: CartOrder): NewMarketOrder {
  const isParcel = lines.some(({ physical }) => physical);
  return {
    items: itemsOf(lines),
    couponCode: (coupon.applied && coupon.code) || undefined,
    fromPostId: lines.map(({ productId }) => sourcePostOf('product', productId)).find(Boolean),
    shippingAddress: isParcel ? cleanAddress(address) : undefined,
    parcelGift:
      isParcel && gift
        ? { note: gift.note.trim() || undefined, hidePrice: gift.hidePrice, wrap: gift.wrap }
        : undefined,
  };
}

export const billToFirm = ({ communityId, invoiceBuyer }: CartOrder, orderId: string) =>
  invoiceBuyer &&
  answerOf(
    api.POST('/v1/communities/{communityId}/market/orders/{orderId}/invoice-buyer', {
      params: { path: { communityId, orderId } },
      body: invoiceBuyer,
    }),
  );

/** One order, from the press to the server's word. */
export async function placeOrder(
  cart: CartOrder,
  payment: Pick<OrderPayment, 'routing' | 'onWaiting'>,
): Promise<CartOrderResult> {
  const { communityId, quote, method } = cart;
  const body = bodyOf(cart);
  const placed = await answerOf(
    api.POST('/v1/communities/{communityId}/market/orders', { params: { path: { communityId } }, body }),
  );
  const { orderId } = placed;
  if (placed.free) {
    readAgainWhenPaid();
    return { outcome: 'paid', orderId };
  }
  useBag.getState().noteOrder(orderId, cart.lines);
  // Behind the payment phones end the app, and what was typed is gone. Once it is paid, a failure is told.
  billToFirm(cart, orderId)?.catch(() => undefined);
  if (placed.amountPaise !== quote.totalPaise)
    return { outcome: 'repriced', orderId, amountPaise: placed.amountPaise };
  const soldIds = [bagId(communityId), ...lineIds(cart.lines)];
  const outcome = await payOrder(placed, {
    ...payment,
    kinds: kindsOf(cart),
    checkout: 'cart',
    soldIds,
    method,
  });
  return { outcome, orderId };
}
