import { useQuery } from '@tanstack/react-query';
import { useRef, useState } from 'react';

import type { ProductForSale } from '@/contract/checkout';
import { ApiError } from '@/core/api/ApiError';
import { isUnclear } from '@/core/api/isUnclear';
import { PAY_PLATFORM } from '@/device/pay/payPlatform';

import { lookFirst } from '../open/lookFirst';
import { useOpenPayment } from '../open/useOpenPayment';
import { useLateRestore } from '../play/useLateRestore';
import { type StorePurchaseState, useStorePurchase } from '../play/useStorePurchase';
import { readAgainWhenPaid } from '../readAgainWhenPaid';
import { askWithRetry, checkoutBilling } from '../route/billingQuestions';
import { payRoute } from '../route/payRoute';
import { useCheckoutRoute } from '../route/useCheckoutRoute';
import type { PurchaseKind } from './productForSale';
import { type PurchaseEnd, runPurchase } from './runPurchase';

/** "looking": an earlier payment is looked up before this one begins. */
export type PurchaseState =
  | { step: 'none' | 'looking' | 'opening' | 'waiting' }
  | ({ step: 'ended' } & PurchaseEnd)
  | { step: 'refused'; error: Error };

function stateOfStore(store: StorePurchaseState): PurchaseState | null {
  if (store.phase === 'done') return { step: 'ended', outcome: store.alreadyApplied ? 'owned' : 'paid' };
  if (store.phase === 'error')
    return isUnclear(store.error)
      ? { step: 'ended', outcome: 'unconfirmed' }
      : { step: 'refused', error: store.error };
  return store.phase === 'idle' ? null : { step: store.phase === 'purchasing' ? 'opening' : 'waiting' };
}

const ASK_AGAIN_MS = 5000;

const NEWS = ['subscription.already_active', 'coupon.smaller'];

/** Whether the Play store itself sells the product. */
function useStoreSku(productId: string, kind: PurchaseKind) {
  const asks = PAY_PLATFORM === 'android';
  const { data: billing, refetch } = useQuery({
    queryKey: ['checkout', 'billing', productId],
    queryFn: () => askWithRetry(() => checkoutBilling(productId)),
    enabled: asks,
    // No answer says nothing about the store: the question stays open.
    refetchInterval: ({ state }) => (state.data ? false : ASK_AGAIN_MS),
  });
  const isStore = payRoute({ platform: PAY_PLATFORM, kinds: [kind], billing }) === 'store';
  return {
    isKnown: !asks || Boolean(billing),
    storeSku: isStore ? billing?.androidSku : undefined,
    askAgain: () => void refetch(),
  };
}

/** The purchase of one product by whichever way is open to it, and how it ended. */
export function usePurchase(product: ProductForSale, kind: PurchaseKind) {
  const routing = useCheckoutRoute();
  const { isKnown, storeSku, askAgain } = useStoreSku(product.id, kind);
  const store = useStorePurchase(
    { productId: product.id, storeSku: storeSku ?? '', kind },
    { enabled: storeSku !== undefined },
  );
  const [own, setOwn] = useState<PurchaseState>({ step: 'none' });
  const isRunning = useRef(false);
  const soldIds = [product.id];
  const state = stateOfStore(store.state) ?? own;
  const { outcome, paidFor }: Partial<PurchaseEnd> = state.step === 'ended' ? state : {};

  const isBusy = state.step === 'looking' || state.step === 'opening' || state.step === 'waiting';
  const { earlier } = useOpenPayment(soldIds, isBusy, (verdict, payment) =>
    setOwn({ step: 'ended', outcome: verdict, paidFor: payment.paidFor }),
  );
  const orderId = paidFor && 'orderId' in paidFor ? paidFor.orderId : undefined;
  // With a coupon, Play sold an order.
  const hasLooked = useLateRestore(outcome === 'unconfirmed', (restoredId) => {
    if (restoredId !== product.id && restoredId !== orderId) return;
    store.reset();
    setOwn({ step: 'ended', outcome: 'paid', paidFor });
  });

  async function run(shownPaise: number, couponCode?: string): Promise<PurchaseState> {
    const onWaiting = () => setOwn({ step: 'waiting' });
    try {
      const end = await runPurchase({ product, kind, couponCode, shownPaise, routing, onWaiting });
      if (end.outcome === 'owned') readAgainWhenPaid();
      if (end.isStores) askAgain();
      return { step: 'ended', ...end };
    } catch (error) {
      // The page did not know it yet: the product that is read now shows the way in, or its lower price.
      if (error instanceof ApiError && NEWS.includes(error.code)) readAgainWhenPaid();
      return { step: 'refused', error: error as Error };
    }
  }

  async function pay(shownPaise: number, couponCode?: string) {
    if (isRunning.current) return;
    isRunning.current = true;
    setOwn({ step: 'looking' });
    const before = await lookFirst(soldIds);
    if (!before) setOwn({ step: 'opening' });
    setOwn(before ? { step: 'ended', ...before } : await run(shownPaise, couponCode));
    isRunning.current = false;
  }

  return {
    state,
    outcome,
    orderId,
    isBought: outcome === 'paid' || outcome === 'owned',
    isBusy,
    earlier,
    isRouteKnown: isKnown && hasLooked,
    pay,
    buyInStore: storeSku ? store.buy : null,
  };
}
