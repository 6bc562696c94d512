import type { CheckoutBilling } from '@/contract/checkout';
import { api } from '@/core/api/api';

import { playStorefront } from '../play/playConnection';
import { pause } from '../waits';

export const RETRY_DELAYS_MS = [2000, 4000, 8000];

type Where = { platform: 'android'; country?: string };

/** Never fails: null stands for no answer. */
async function ask(send: (where: Where) => Promise<{ data?: CheckoutBilling }>) {
  try {
    const country = await playStorefront();
    return (await send({ platform: 'android', ...(country && { country }) })).data ?? null;
  } catch {
    return null;
  }
}

export const checkoutBilling = (productId: string) =>
  ask((where) => api.GET('/v1/checkout/billing', { params: { query: { productId, ...where } } }));

export const orderBilling = (orderId: string) =>
  ask((where) => api.GET('/v1/checkout/billing/order', { params: { query: { orderId, ...where } } }));

export const proPlanBilling = () => ask((query) => api.GET('/v1/me/plan/billing', { params: { query } }));

/** The last answer may still be none, or "retry". */
export async function askWithRetry(
  question: () => Promise<CheckoutBilling | null>,
  pauses = RETRY_DELAYS_MS,
) {
  let answer = await question();
  for (const ms of pauses) {
    if (answer && answer.mode !== 'retry') break;
    await pause(ms);
    answer = await question();
  }
  return answer;
}
