import type { OrderCheck } from '@/contract/purchases';
import { answerOf } from '@/core/api/answerOf';
import { api } from '@/core/api/api';

/** Asks whether all that an order should open is open, and has the rest repaired. */
export async function checkOrder(orderId: string): Promise<{ before: OrderCheck; after: OrderCheck }> {
  const params = { path: { orderId } };
  const before = await answerOf(api.POST('/v1/me/orders/{orderId}/check', { params }));
  if (before.verdict !== 'missing') return { before, after: before };
  return {
    before,
    after: await answerOf(api.POST('/v1/me/orders/{orderId}/fix', { params })).catch(() => before),
  };
}
