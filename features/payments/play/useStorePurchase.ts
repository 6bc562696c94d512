/*
 * Runs a Play purchase for a screen as a small state machine. buy only opens Play's screen and
 * reports failures; the purchase itself arrives through the listener that the effect sets up,
 * passes through take to the server and ends as done or error. The effect holds the shared
 * connection until cleanup, and buy joins that same connection.
 */
import { useEffect, useEffectEvent, useState } from 'react';

import { accountNow } from '@/core/cache/sessionOwner';
import { loadIap } from '@/device/pay/playBilling';
import type { PlayPurchase } from '@/device/pay/PlayClient';

import { connect, hold, release } from './playConnection';
import {
  isFor,
  purchaseRequest,
  readPlayFailure,
  type RedeemTarget,
  redeemStorePurchase,
} from './storePurchases';

export interface StorePurchaseTarget extends RedeemTarget {
  storeSku: string;
  kind: string;
}

export type StorePurchaseState =
  | { phase: 'idle' | 'purchasing' | 'verifying' }
  | { phase: 'done'; alreadyApplied: boolean }
  | { phase: 'error'; error: Error };

const IDLE: StorePurchaseState = { phase: 'idle' };

/**
 * Closing Play's screen is no error: the state goes back to idle, ready for another try.
 */
function stateAfter(failure: unknown): StorePurchaseState {
  const { cancelled, error } = readPlayFailure(failure);
  return cancelled ? IDLE : { phase: 'error', error };
}

/** Buys a product of the Play store. How the purchase ends is heard from Play for as long as the screen is there. */
export function useStorePurchase(target: StorePurchaseTarget, { enabled = true } = {}) {
  const [state, setState] = useState(IDLE);

  // An effect event sees the target of the latest render without a new subscription. A pending
  // purchase is passed over, so the phase stays as it was.
  const take = useEffectEvent((purchase: PlayPurchase) => {
    if (!isFor(purchase, target.storeSku, target.productId) || purchase.state !== 'purchased') return;
    setState({ phase: 'verifying' });
    redeemStorePurchase(purchase, target).then(
      ({ alreadyApplied }) => setState({ phase: 'done', alreadyApplied }),
      (error: Error) => setState({ phase: 'error', error }),
    );
  });

  useEffect(() => {
    if (!enabled) return undefined;
    // loadIap may resolve after the cleanup has run; without this flag the hold and the listener
    // would then stay for good.
    let isGone = false;
    let leave: (() => void) | undefined;
    void loadIap().then((client) => {
      if (!client || isGone) return;
      hold();
      // Not awaited: a buy in the meantime asks for the same mode and shares this attempt.
      void connect(client, 'store');
      const stop = client.listen({
        onPurchase: (purchase) => take(purchase),
        onError: (failure) => setState(stateAfter(failure)),
      });
      leave = () => {
        stop();
        release(client);
      };
    });
    return () => {
      isGone = true;
      leave?.();
    };
  }, [enabled]);

  async function buy() {
    setState({ phase: 'purchasing' });
    const client = await loadIap();
    if (!client || !(await connect(client, 'store')))
      return setState({
        phase: 'error',
        error: new Error('In-app purchases are not available on this device'),
      });
    const type = target.kind === 'subscription' ? 'subs' : 'in-app';
    const request = await purchaseRequest(client, target.storeSku, type, {
      accountId: accountNow(),
      productId: target.productId,
    });
    // What launch resolves with is dropped, because success is heard through onPurchase.
    return void (await client.launch(request).catch((failure: unknown) => setState(stateAfter(failure))));
  }

  return { state, buy, reset: () => setState(IDLE) };
}
