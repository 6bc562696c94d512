/*
 * Takes one purchase through Play's screen and, if Play was paid, on to the server. launch turns
 * Play's listener events into a single promise, and userChoicePurchase holds the connection around
 * it and maps the outcome to a PlayChoiceResult. When the buyer picks the other way to pay,
 * nothing is redeemed here and the token goes back to the caller.
 */
import { isUnclear } from '@/core/api/isUnclear';
import { loadIap } from '@/device/pay/playBilling';
import type { PlayClient, PlayProductType, PlayPurchase, PlayRequest } from '@/device/pay/PlayClient';

import { PlayBillingUnavailableError } from '../payErrors';
import { connect, hold, release, within } from './playConnection';
import {
  isFor,
  purchaseRequest,
  readPlayFailure,
  type RedeemTarget,
  redeemStorePurchase,
} from './storePurchases';

const CONNECT_LIMIT_MS = 15_000;

export type PlayChoiceResult =
  | { kind: 'cancelled' }
  | { kind: 'play-pending' }
  | { kind: 'play'; alreadyApplied: boolean }
  | { kind: 'ours'; externalTransactionToken: string };

interface ChoiceRequest extends RedeemTarget {
  sku: string;
  kind: PlayProductType;
  accountId: string | null;
  mode: 'user-choice' | 'billing-choice';
}

/** Opens Play's screen and gives the first thing that it tells of this purchase. */
function launch(client: PlayClient, request: PlayRequest) {
  let stop: (() => void) | undefined;
  return new Promise<PlayPurchase | PlayChoiceResult>((done, fail) => {
    // A cancellation resolves as a normal result; other failures reject with one error type,
    // whatever Play said.
    const onError = (failure: unknown) =>
      readPlayFailure(failure).cancelled
        ? done({ kind: 'cancelled' })
        : fail(new PlayBillingUnavailableError());
    // Listening starts before the launch so that no early event is missed. The first call of done
    // or fail settles the promise, later ones change nothing, and a purchase of another sku is
    // passed over.
    stop = client.listen({
      onPurchase: (purchase) => isFor(purchase, request.sku, request.profileId) && done(purchase),
      onOwnPayment: (externalTransactionToken) => done({ kind: 'ours', externalTransactionToken }),
      onError,
    });
    client.launch(request).catch(onError);
  }).finally(() => stop?.());
}

/** A purchase under one of Play's billing programs, from its screen to the server. */
export async function userChoicePurchase(request: ChoiceRequest): Promise<PlayChoiceResult> {
  const client = await loadIap();
  if (!client) throw new PlayBillingUnavailableError();
  // Taken before the try, so that the release in finally has exactly one hold to undo.
  hold();
  try {
    // connect has no time limit of its own; after 15 seconds without an answer this counts as not
    // connected.
    if (!(await within(CONNECT_LIMIT_MS, connect(client, request.mode), false)))
      throw new PlayBillingUnavailableError();
    // purchaseRequest stores productId as profileId, which launch later compares through isFor.
    const told = await launch(client, await purchaseRequest(client, request.sku, request.kind, request));
    // Only the results that launch builds itself carry `kind`; a purchase from Play goes on to the
    // checks below.
    if ('kind' in told) return told;
    if (told.state !== 'purchased') return { kind: 'play-pending' };
    return { kind: 'play', ...(await redeemStorePurchase(told, request)) };
  } catch (error) {
    // Play has the money and only our server was out of reach: a restore hands it in.
    if (isUnclear(error)) return { kind: 'play-pending' };
    throw error;
  } finally {
    release(client);
  }
}
