/*
 * Offers a button that opens a dialog, and calls the order off once that is confirmed. The write
 * is refundOrder with nothing left to pay back. Whatever the result, the dialog closes and the
 * reads that show the order are refreshed.
 */
import { useQueryClient } from '@tanstack/react-query';
import { useState } from 'react';

import type { SellerOrder } from '@/contract/marketOrders';
import { typedKey } from '@/core/cache/typedKey';
import { firstName } from '@/core/format/firstName';
import { useStrings } from '@/core/locale/useStrings';
import { useMutation } from '@/core/writes/useMutation';
import { refundOrder } from '@/features/selling/refundOrder';
import { Button } from '@/kit/buttons/Button';
import { Dialog } from '@/kit/dialogs/Dialog';
import { showToast } from '@/kit/dialogs/showToast';

/** Ends an order that cost nothing, and so has nothing to refund, before it is posted. */
export function CallOffButton({ communityId, order }: { communityId: string; order: SellerOrder }) {
  const texts = useStrings().community.sell.order;
  const client = useQueryClient();
  const [isAsking, setAsking] = useState(false);
  // shownStatus is the status that this screen was rendered with, so the request tells what the
  // seller was looking at.
  const callOff = useMutation({
    mutationFn: () =>
      refundOrder({ communityId, orderId: order.id, leftPaise: 0, shownStatus: order.status, reason: '' }),
    onSuccess: () => showToast(texts.calledOff, { icon: 'check' }),
    onError: (error) => showToast(error, { tone: 'failed' }),
    // Runs after a failure too. The order may have changed elsewhere in the meantime, and the
    // refresh then shows its present state. The three keys cover the orders, the market and the
    // seller's own earnings; the refetches are not waited for.
    onSettled() {
      setAsking(false);
      for (const queryKey of [
        typedKey('communities', communityId, 'orders'),
        typedKey('communities', communityId, 'market'),
        typedKey('me', 'earnings'),
      ])
        void client.invalidateQueries({ queryKey });
    },
  });
  return (
    <>
      <Button variant="secondary" title={texts.callOff} onPress={() => setAsking(true)} />
      {isAsking ? (
        <Dialog title={texts.callOffTitle} body={texts.callOffBody(firstName(order.buyer.name))}>
          <Button
            variant="danger"
            title={texts.callOff}
            loading={callOff.isPending}
            onPress={() => callOff.mutate()}
          />
          <Button
            variant="quiet"
            title={texts.keepOrder}
            disabled={callOff.isPending}
            onPress={() => setAsking(false)}
          />
        </Dialog>
      ) : null}
    </>
  );
}
