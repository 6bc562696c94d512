import { useQueries, useQuery } from '@tanstack/react-query';
import { useState } from 'react';

import { useSuspended } from '@/core/communities/useSuspended';
import { askedFor } from '@/features/intake/askedFor';
import { useIntakeGate } from '@/features/intake/useIntakeGate';
import { openPaymentsFor } from '@/features/payments/open/useOpenPayments';
import { useKeptForm } from '@/features/posts/writing/useKeptForm';

import { codeKey, itemsOf, onlyLines, withBundles } from '../bag/bagLines';
import type { CheckoutParams } from '../bag/checkoutHref';
import { useBagLines } from '../bag/useBag';
import { useParcelGift } from '../bag/useParcelGift';
import { photoOf } from '../kit/photoOf';
import { useMarket } from '../marketReads';
import { quoteQuery } from './checkoutReads';
import { FIRST_CHOICE, invoiceBuyerOf } from './PayChoices';
import { lineIds } from './placeOrder';
import { useDelivery } from './useDelivery';
import { usePlaceOrder } from './usePlaceOrder';

export type CheckoutStep = 'bag' | 'address' | 'review';

/** All that a checkout holds while its page is open. */
export function useCheckout(communityId: string, params: CheckoutParams) {
  const market = useMarket(communityId);
  const products = market.data?.products ?? [];
  const inBag = onlyLines(useBagLines(communityId), params.only).map((line) => {
    const product = products.find(({ id }) => id === line.productId);
    // Its seller may have put another one, or another colour, in the place of what was chosen: that is what they will send.
    const variant = product?.variants.find(({ id }) => id === line.variantId);
    const variantLabel = variant?.label ?? line.variantLabel;
    const photo = product && photoOf(product, variantLabel);
    return {
      ...line,
      name: product?.name ?? line.name,
      variantLabel,
      mustChoose: !!product && product.variants.length > 0 !== (line.variantId !== null),
      photo: photo ?? line.photo,
      bundled: product?.bundle?.items,
    };
  });
  const lines = withBundles(inBag);
  const physical = lines.some((line) => line.physical);
  const gift = useParcelGift((store) => (physical ? store.gift : null));
  const delivery = useDelivery(communityId, physical, gift);
  const order = usePlaceOrder(communityId);
  const gate = useIntakeGate(communityId, askedFor(lines));
  // From the press on, what is paid for stays as it is.
  const payment = { ...order, isBusy: order.isBusy || gate.isAsking };
  const { suspended } = useSuspended(communityId);
  const [typedCode, setCouponCode] = useState<string>();
  // Of these things alone: the next bag may have a better offer.
  useKeptForm(lines.length > 0 ? codeKey(lines) : undefined, { typedCode }, (kept) =>
    setCouponCode(kept.typedCode),
  );
  const [choice, setChoice] = useState(FIRST_CHOICE);

  const first = params.step === 'address' || params.step === 'review' ? params.step : 'bag';
  const [wanted, setWanted] = useState<CheckoutStep>(first);
  const [hasSeenAddress, setHasSeenAddress] = useState(false);
  // Whichever way led here, no parcel is paid for before its address has been seen.
  const needsAddress = physical && (wanted === 'address' || !hasSeenAddress || !delivery.isComplete);
  const step: CheckoutStep =
    wanted === 'bag' ? 'bag' : needsAddress && !payment.isBusy ? 'address' : 'review';
  if (step === 'address' && wanted === 'review') setWanted('address');
  const before = step === 'review' && physical ? 'address' : step !== 'bag' && first === 'bag' ? 'bag' : null;

  const isOpen = !payment.isBusy && (payment.state.step === 'idle' || payment.state.step === 'failed');
  const asked = { items: itemsOf(lines), giftWrap: gift?.wrap || undefined };
  const offers = [...new Set(lines.flatMap(({ coupon }) => coupon ?? []))];
  const quotes = useQueries({
    queries: offers.map((code) => ({
      ...quoteQuery(communityId, { ...asked, couponCode: code }),
      enabled: isOpen && offers.length > 1,
    })),
  });
  // Discounts do not add up: of several offers in the bag, the buyer gets the largest.
  const worth = quotes.map(({ data }) => (data?.coupon.applied ? data.discountPaise : 0));
  const offered = offers[worth.indexOf(Math.max(...worth))] ?? params.coupon;
  const couponCode = typedCode ?? offered ?? '';
  const request = { ...asked, couponCode: couponCode || undefined };
  const read = useQuery({ ...quoteQuery(communityId, request), enabled: isOpen && lines.length > 0 });
  const shown = read.isError ? undefined : read.data;
  const quote = read.isPlaceholderData ? undefined : shown;
  const isApplied = shown?.coupon.applied;
  /** Its own offer would hold if it were ordered by itself. */
  const leftOut = lines.find(
    ({ coupon }) => coupon && isApplied && coupon !== couponCode && worth[offers.indexOf(coupon)],
  );
  const isComparing = quotes.some(({ isLoading }) => isLoading);
  // The shop knows what is in a bundle, and so what has to be asked before it is paid.
  const isKnown = !market.isLoading && !isComparing && quote !== undefined;
  const canBeHad = quote?.lines.every(({ inStock }) => inStock) && !lines.some(({ comesWith }) => comesWith);
  const canGoOn = !suspended && isKnown && !!canBeHad;

  return {
    communityId,
    lines,
    physical,
    gift,
    delivery,
    payment,
    read,
    /** May still be the price of the bag as it was a moment ago. */
    shown,
    quote,
    canGoOn,
    leftOut,
    couponCode,
    setCouponCode,
    choice,
    setChoice,
    step,
    goTo: setWanted,
    /** The step that going back leads to; null where it leaves the page. */
    before: isOpen && lines.length > 0 ? before : null,
    confirmAddress() {
      delivery.confirm();
      setHasSeenAddress(true);
      setWanted('review');
    },
    pay() {
      if (!quote) return;
      const invoiceBuyer = quote.totalPaise > 0 ? invoiceBuyerOf(choice) : null;
      const { address } = delivery;
      const cart = {
        communityId,
        lines,
        quote,
        products,
        address,
        gift,
        method: choice.method,
        invoiceBuyer,
      };
      const pay = () => payment.pay(cart);
      // An order that may be paid by now took its answers along. Whoever gave them anew would pay a second time.
      if (openPaymentsFor(lineIds(lines)).some(({ isGivenUp }) => !isGivenUp)) pay();
      else gate.run(pay);
    },
  } as const;
}

export type BagCheckout = ReturnType<typeof useCheckout>;
