import { type QueryClient, useQueryClient } from '@tanstack/react-query';

import { answerOf } from '@/core/api/answerOf';
import { api } from '@/core/api/api';
import { useStrings } from '@/core/locale/useStrings';
import { useCheckoutRoute } from '@/features/payments/route/useCheckoutRoute';
import { useLateVerdict } from '@/features/payments/useLateVerdict';
import { showToast } from '@/kit/dialogs/showToast';
import { showDialog } from '@/core/overlays/dialogs';
import { useMutation } from '@/core/writes/useMutation';

import { useBag } from '../bag/useBag';
import { type OrderOutcome, payOrder } from './payOrder';
import { readAgainWhenPaid } from './readAgainWhenPaid';
import { readOrdersAgain } from './readOrdersAgain';
import { useUnconfirmed } from './useUnconfirmed';

interface Unpaid {
  orderId: string;
  kinds: readonly string[];
}

/** The lines of an order that was left unpaid are still in the bag. */
async function tidyUp(client: QueryClient, orderId: string) {
  const order = await answerOf(api.GET('/v1/orders/{orderId}', { params: { path: { orderId } } })).catch(
    () => null,
  );
  readAgainWhenPaid(client, order?.communityId);
  const { lines, takeOut } = useBag.getState();
  takeOut(
    lines.flatMap(({ productId, variantId, variantLabel }) => {
      const item = order?.items.find(
        (each) => each.productId === productId && each.variantLabel === variantLabel,
      );
      return item ? [{ productId, variantId: variantId ?? undefined, quantity: item.quantity }] : [];
    }),
  );
}

/** Pays an order that was left unpaid, and tells how it went. It asks first where a payment may be on its way. */
export function usePayNow() {
  const client = useQueryClient();
  const routing = useCheckoutRoute();
  const { buy, checkout, common, community } = useStrings();

  function tell(outcome: OrderOutcome, orderId: string) {
    if (outcome === 'paid') showToast(buy.paid, { icon: 'check' });
    if (outcome === 'failed') showToast(checkout.failed, { tone: 'failed' });
    if (outcome === 'unconfirmed') showToast(checkout.notConfirmed, { icon: 'clock' });
    if (outcome === 'paid') void tidyUp(client, orderId);
    else readOrdersAgain(client);
  }

  const payment = useMutation({
    mutationFn: async ({ orderId, kinds }: Unpaid) =>
      payOrder(await answerOf(api.POST('/v1/orders/{orderId}/pay', { params: { path: { orderId } } })), {
        routing,
        kinds,
      }),
    onSuccess: (outcome, { orderId }) => tell(outcome, orderId),
    onError: (error) => {
      showToast(error, { tone: 'failed' });
      readOrdersAgain(client);
    },
  });

  const lastId = payment.isPending ? null : payment.variables?.orderId;
  const open = useUnconfirmed(({ orders }) => orders.find(({ orderId }) => orderId === lastId) ?? null);
  useLateVerdict(open, (verdict) => {
    if (!open) return;
    useUnconfirmed.getState().forget(open.orderId);
    tell(verdict, open.orderId);
  });

  function mutate(unpaid: Unpaid) {
    if (payment.isPending) return;
    if (!useUnconfirmed.getState().orders.some(({ orderId }) => orderId === unpaid.orderId))
      return payment.mutate(unpaid);
    const { title, body, yes } = community.shop.again;
    showDialog({
      title,
      message: body,
      buttons: [
        { label: yes, onPress: () => payment.mutate(unpaid) },
        { label: common.cancel, kind: 'quiet' },
      ],
    });
  }
  return { mutate, isPending: payment.isPending, variables: payment.variables };
}
