import { answerOf } from '@/core/api/answerOf';
import { api } from '@/core/api/api';
import type { PlayClient, PlayProductType, PlayPurchase, PlayRequest } from '@/device/pay/PlayClient';

import { readAgainWhenPaid } from '../readAgainWhenPaid';
import { playProduct } from './billingChoice';

export interface RedeemTarget {
  /** With `order`, the id of the order that is paid. */
  productId: string;
  order?: boolean;
}

/** Play keeps both ids with the purchase: by them it is found again when the app dies before handing it in. */
export async function purchaseRequest(
  client: PlayClient,
  sku: string,
  type: PlayProductType,
  { accountId, productId }: { accountId?: string | null; productId?: string } = {},
): Promise<PlayRequest> {
  const request = { sku, type, ...(accountId && { accountId }), ...(productId && { profileId: productId }) };
  const offerToken = type === 'subs' && (await playProduct(client, sku, type))?.offerTokens[0];
  return offerToken ? { ...request, offerToken } : request;
}

/** Receipts that the server has. Play may go on listing them when it could not be told so. */
const taken = new Set<string | null>();
export const isTaken = ({ token }: PlayPurchase) => taken.has(token);

export const isPlanSku = (sku: string) => /_(monthly|quarterly|yearly)(_[b-e])?$/.test(sku);

/** Things of one price share a sku: one that was waited for may come while the page of another is open. */
export const isFor = (purchase: PlayPurchase, sku: string, productId?: string) =>
  purchase.sku === sku && (!purchase.profileId || purchase.profileId === productId);

/**
 * Hands a purchase to the server. One that the server has not taken stays open in Play, for the next restore. All but
 * plans is used up there: Play sells nobody what they own, and many things of one price share a sku.
 */
export async function redeemStorePurchase(purchase: PlayPurchase, { productId, order }: RedeemTarget) {
  const { token, sku } = purchase;
  if (!token) throw new Error('The store sent no receipt for this purchase');
  const { alreadyApplied } = await answerOf(
    order
      ? api.POST('/v1/orders/{orderId}/play', {
          params: { path: { orderId: productId } },
          body: { purchaseToken: token, sku },
        })
      : api.POST('/v1/store/purchases', {
          body: { store: 'google', productId, receipt: token, ...(sku && { sku }) },
        }),
  );
  taken.add(token);
  await purchase.finish(!isPlanSku(sku)).catch(() => undefined);
  readAgainWhenPaid();
  return { alreadyApplied };
}

/** Play's failures are records with a code and a message, not always errors. */
export function readPlayFailure(failure: unknown) {
  const { code, message = failure }: { code?: unknown; message?: unknown } = Object(failure);
  const error = failure instanceof Error ? failure : new Error(String(message));
  return { error, cancelled: code === 'user-cancelled' || /cancel/i.test(String(error)) };
}
