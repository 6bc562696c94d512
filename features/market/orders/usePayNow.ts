import { useQueryClient } from '@tanstack/react-query';
import { useRouter } from 'expo-router';

import type { Order } from '@/contract/orders';
import { answerOf } from '@/core/api/answerOf';
import { api } from '@/core/api/api';
import { useStrings } from '@/core/locale/useStrings';
import { useMutation } from '@/core/writes/useMutation';
import type { CheckoutOutcome } from '@/features/payments/Checkout';
import { lookFirst } from '@/features/payments/open/lookFirst';
import { useOpenPayment } from '@/features/payments/open/useOpenPayment';
import { payOrder } from '@/features/payments/payOrder';
import { useCheckoutRoute } from '@/features/payments/route/useCheckoutRoute';
import { showToast } from '@/kit/dialogs/showToast';
import { toHref } from '@/shell/toHref';

import { takeOutOrdered } from './takeOutOrdered';
import { readOrdersAgain } from './readOrdersAgain';

/** Pays an order that was left unpaid, and tells how it went. */
export function usePayNow(order: Pick<Order, 'id' | 'items'>) {
  const client = useQueryClient();
  const router = useRouter();
  const routing = useCheckoutRoute();
  const { buy, checkout } = useStrings();
  // A plan's payment is also what renews it, and is known by the plan: its own page makes it.
  const plan = order.items.find(({ kind, giftFor }) => kind === 'subscription' && !giftFor);

  function tell(outcome: CheckoutOutcome) {
    if (outcome === 'paid') showToast(buy.paid, { icon: 'check' });
    if (outcome === 'failed') showToast(checkout.failed, { tone: 'failed' });
    if (outcome === 'unconfirmed') showToast(checkout.notConfirmed, { icon: 'clock' });
    // The lines of an order that was left unpaid are still in the bag.
    if (outcome === 'paid') takeOutOrdered(order);
    else readOrdersAgain(client);
  }

  const payment = useMutation({
    async mutationFn() {
      const before = await lookFirst([order.id]);
      if (before) return before.outcome;
      const params = { path: { orderId: order.id } };
      return payOrder(await answerOf(api.POST('/v1/orders/{orderId}/pay', { params })), {
        routing,
        kinds: order.items.map(({ kind }) => kind),
        soldIds: order.items.map(({ productId }) => productId),
      });
    },
    onSuccess: tell,
    onError(error) {
      showToast(error, { tone: 'failed' });
      readOrdersAgain(client);
    },
  });
  const { earlier } = useOpenPayment([plan?.productId ?? order.id], payment.isPending, tell);
  const mutate = () => (plan ? router.push(toHref(`/buy/${plan.productId}`)) : payment.mutate());
  return { mutate, isPending: payment.isPending, earlier };
}
