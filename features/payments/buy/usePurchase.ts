import { useQuery, useQueryClient } from '@tanstack/react-query';
import { useEffect, useRef, useState } from 'react';

import type { ProductForSale } from '@/contract/checkout';
import { isUnclear } from '@/core/api/isUnclear';
import { PAY_PLATFORM } from '@/device/payPlatform';

import { useLateRestore } from '../play/useLateRestore';
import { type StorePurchaseState, useStorePurchase } from '../play/useStorePurchase';
import { checkoutBilling } from '../route/billingQuestions';
import { payRoute } from '../route/payRoute';
import { useCheckoutRoute } from '../route/useCheckoutRoute';
import { useLateVerdict } from '../useLateVerdict';
import { type PurchaseKind, readAgainAfterPurchase } from './productForSale';
import { type PurchaseEnd, runPurchase } from './runPurchase';

export type PurchaseState =
  | { step: 'none' | 'opening' | 'waiting' }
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

/** Whether the Play store itself sells the product. */
function useStoreSku(productId: string, kind: PurchaseKind) {
  const asks = PAY_PLATFORM === 'android';
  const { data: billing, isPending } = useQuery({
    queryKey: ['checkout', 'billing', productId],
    queryFn: () => checkoutBilling(productId),
    enabled: asks,
  });
  const isStore = payRoute({ platform: PAY_PLATFORM, kinds: [kind], billing }) === 'store';
  return { isKnown: !asks || !isPending, storeSku: isStore ? billing?.androidSku : undefined };
}

/** The purchase of one product by whichever way is open to it, and how it ended. */
export function usePurchase(product: ProductForSale, kind: PurchaseKind) {
  const client = useQueryClient();
  const routing = useCheckoutRoute();
  const { isKnown, storeSku } = useStoreSku(product.id, kind);
  const store = useStorePurchase(
    { productId: product.id, storeSku: storeSku ?? '', kind, consumable: kind === 'credits' },
    { enabled: storeSku !== undefined },
  );
  const [own, setOwn] = useState<PurchaseState>({ step: 'none' });
  const isRunning = useRef(false);
  const state = stateOfStore(store.state) ?? own;
  const { outcome, paidFor }: Partial<PurchaseEnd> = state.step === 'ended' ? state : {};

  function settle(verdict: 'paid' | 'failed') {
    store.reset();
    setOwn({ step: 'ended', outcome: verdict, paidFor });
  }
  useLateVerdict((outcome === 'unconfirmed' && paidFor) || null, settle);
  useLateRestore(outcome === 'unconfirmed', (productId) => productId === product.id && settle('paid'));

  const isBought = outcome === 'paid' || outcome === 'owned';
  const { id, groupId } = product;
  const communityId = product.community?.id;
  useEffect(() => {
    if (isBought) readAgainAfterPurchase(client, id, communityId, groupId);
  }, [isBought, client, id, communityId, groupId]);

  async function pay(couponCode?: string) {
    if (isRunning.current) return;
    isRunning.current = true;
    setOwn({ step: 'opening' });
    const onWaiting = () => setOwn({ step: 'waiting' });
    setOwn(
      await runPurchase({ product, kind, couponCode, routing, onWaiting }).then(
        (end): PurchaseState => ({ step: 'ended', ...end }),
        (error: Error): PurchaseState => ({ step: 'refused', error }),
      ),
    );
    isRunning.current = false;
  }

  const orderId = paidFor && 'orderId' in paidFor ? paidFor.orderId : undefined;
  return {
    state,
    outcome,
    orderId,
    isBought,
    isRouteKnown: isKnown,
    pay,
    buyInStore: storeSku ? store.buy : null,
  };
}
