import type { QueryClient } from '@tanstack/react-query';

import { answerOf } from '@/core/api/answerOf';
import { api } from '@/core/api/api';
import { editAnswer } from '@/core/cache/listEdits';
import { fetchDm } from '@/core/queries/directChats';
import { dmKey } from '@/core/queries/keys';
import { readAgain } from '@/core/realtime/dmRecords';
import { payAndSettle } from '@/features/payments/payAndSettle';
import type { useCheckoutRoute } from '@/features/payments/route/useCheckoutRoute';

import { hasPaidInDoubt } from '../talk/sendDm';

interface TopUp {
  client: QueryClient;
  communityId: string;
  /** The chosen pack; without one nothing is bought. */
  productId: string | undefined;
  start: ReturnType<typeof useCheckoutRoute>['start'];
  /** True when the message went out. */
  send: () => Promise<boolean>;
}

/** "buyPage": this pack is paid for in a way that only the buy page knows. */
export type TopUpEnd = 'sent' | 'stopped' | 'notConfirmed' | 'buyPage';

/**
 * Buys credits and sends the question. It begins with a fresh look at the wallet: after a late bank, a purchase in
 * the store or a failed send the credits are there, and nobody may pay twice.
 */
export async function topUpAndSend({
  client,
  communityId,
  productId,
  start,
  send,
}: TopUp): Promise<TopUpEnd> {
  const hasEnough = async () => {
    const { credits, settings } = await fetchDm(communityId);
    editAnswer(client, dmKey(communityId), (chat) => ({ ...chat, credits, settings }));
    return credits >= settings.priorityCredits;
  };
  const sendNow = async () => ((await send()) ? 'sent' : 'stopped');

  if (hasPaidInDoubt(dmKey(communityId)) || (await hasEnough())) return sendNow();
  if (!productId) return 'stopped';
  const route = await start({ productId, kinds: ['credits'], consumable: true });
  if (route.go === 'done') {
    if (route.outcome === 'cancelled') return 'stopped';
    readAgain(client, ['me']);
    if (route.outcome !== 'unconfirmed' && (await hasEnough())) return sendNow();
  }
  if (route.go !== 'pay') return 'buyPage';

  const order = await answerOf(api.POST('/v1/orders', { body: { productId, ...route.ucb } }));
  const { name } = order.product;
  const outcome = await payAndSettle({ ...order, name, description: name }, route.options).finally(() =>
    readAgain(client, ['me'], dmKey(communityId)),
  );
  if (outcome === 'paid') return sendNow();
  return outcome === 'cancelled' ? 'stopped' : 'notConfirmed';
}
