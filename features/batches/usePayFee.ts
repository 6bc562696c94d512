import { useMutation } from '@tanstack/react-query';

import { ApiError } from '@/core/api/ApiError';
import { useStrings } from '@/core/locale/useStrings';
import { showAlert } from '@/device/alert';
import { usePayCheckout } from '@/features/payments/usePayCheckout';

import { startFeePayment, useInvalidateBatches } from './batchWrites';

/** The place may be switched on a moment after the payment is confirmed. */
const READ_AGAIN_MS = [2500, 6000];

export function usePayFee(communityId: string, onPaid?: () => void) {
  const { batches, common } = useStrings();
  const invalidate = useInvalidateBatches(communityId);
  const settle = useMutation({
    async mutationFn() {
      await invalidate();
      onPaid?.();
      for (const ms of READ_AGAIN_MS) setTimeout(() => void invalidate(), ms);
    },
  });
  const checkout = usePayCheckout(() => settle.mutate());
  const order = useMutation({
    mutationFn: (feeId: string) => startFeePayment(communityId, feeId),
    onError: (error) =>
      showAlert(batches.payNow, error instanceof ApiError ? error.message : common.offline, [
        { text: batches.ok },
      ]),
  });
  // Also until the paid fee has been read: its button would offer to pay it again.
  const busy = order.isPending || checkout.busy || settle.isPending;

  function start(feeId: string) {
    if (busy) return;
    order.mutate(feeId, {
      onSuccess: ({ name, ...made }) => void checkout.pay({ ...made, product: { name } }),
    });
  }
  return { busy, phase: checkout.phase, start };
}
