import type { BatchFee } from '@/contract/batches';
import { dotted } from '@/core/format/dotted';
import { useErrorText } from '@/core/api/useErrorText';
import { useStrings } from '@/core/locale/useStrings';
import { useMutation } from '@/core/writes/useMutation';
import { showAlert } from '@/device/alert';
import { usePayCheckout } from '@/features/payments/usePayCheckout';
import { showToast } from '@/kit/dialogs/showToast';

import { startFeePayment, useInvalidateBatches } from './batchWrites';

/** The place may be switched on a moment after the payment is confirmed. */
const READ_AGAIN_MS = [2500, 6000];

/** `title` says which fee it is: a parent may owe several that look alike. */
export function usePayFee(
  communityId: string,
  { id: feeId, amountPaise: shownPaise }: BatchFee,
  title: string,
  onPaid?: () => void,
) {
  const { batches, nicheB } = useStrings();
  const explain = useErrorText();
  const invalidate = useInvalidateBatches(communityId);
  const settle = useMutation({
    async mutationFn() {
      await invalidate();
      onPaid?.();
      for (const ms of READ_AGAIN_MS) setTimeout(() => void invalidate(), ms);
    },
  });
  const checkout = usePayCheckout(() => {
    showToast(dotted(title, nicheB.batch.paid), { icon: 'check', tone: 'done' });
    settle.mutate();
  }, feeId);

  async function makeOrder() {
    try {
      const { name, ...order } = await startFeePayment(communityId, feeId);
      return { ...order, product: { name } };
    } catch (error) {
      showAlert(batches.payNow, explain(error as Error), [{ text: batches.ok }]);
      // The fee may be settled by now.
      void invalidate();
      return null;
    }
  }
  return {
    // Also until the paid fee has been read: its button would offer to pay it again.
    busy: checkout.busy || settle.isPending,
    phase: checkout.phase,
    label: checkout.label,
    start: () => void checkout.pay(makeOrder, { shownPaise }),
  };
}
