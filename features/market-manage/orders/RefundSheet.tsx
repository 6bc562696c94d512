/*
 * Shows a sheet that gives money back for an order. The inner part is mounted just while `open` is
 * true, so each opening starts with an empty draft and the order as it is at that moment. The row,
 * the form and the request read the order from state, which useRefund can replace through
 * `onStale`.
 */
import { useState } from 'react';
import { StyleSheet } from 'react-native';

import type { CommunityOrder } from '@/contract/teamOrders';
import { rupees } from '@/core/format/rupees';
import { useStrings } from '@/core/locale/useStrings';
import { itemsLabel, type RefundDraft } from '@/features/money/orders/refund';
import { RefundForm } from '@/features/money/orders/RefundForm';
import { useRefund } from '@/features/money/orders/useRefund';
import { showToast } from '@/kit/dialogs/showToast';
import { FormCard } from '@/kit/fields/FormCard';
import { useLeaveGuard } from '@/kit/layout/useLeaveGuard';
import { Row } from '@/kit/rows/Row';
import { Sheet } from '@/kit/sheet/Sheet';

interface RefundSheetProps {
  communityId: string;
  order: CommunityOrder;
  open: boolean;
  onClose: () => void;
}

function Refund({ communityId, order, onClose }: RefundSheetProps) {
  const words = useStrings().orders.team;
  const [draft, setDraft] = useState<RefundDraft>({ reason: '', amount: '' });
  // As it was when the sheet opened: the amount stays what was agreed to.
  const [picked, setPicked] = useState(order);
  // Closing by hand goes through `leave`, which guards the draft; `release` is for the closing
  // after a success.
  const { release, leave } = useLeaveGuard(draft);
  const refund = useRefund(communityId, picked, draft, {
    onStale: setPicked,
    // The guard is released first, because the draft is still filled when the sheet closes and
    // would count as unsent typing. The toast takes the sum and the buyer from the result, not
    // from the draft.
    onDone(paise, { buyer }) {
      release();
      onClose();
      showToast(words.done(rupees(paise), buyer.name), { icon: 'check' });
    },
  });
  // While the refund is being sent a press on close does nothing, so the sheet is still there to
  // show an error.
  return (
    <Sheet open canvas title={words.refund} onClose={() => refund.isPending || leave(onClose)}>
      <FormCard style={styles.card}>
        <Row wrap title={itemsLabel(picked)} meta={`${picked.buyer.name} · ${rupees(picked.totalPaise)}`} />
        <RefundForm
          order={picked}
          draft={draft}
          onChange={setDraft}
          onSend={() => refund.mutate(picked.id)}
          sending={refund.isPending}
          error={refund.error}
        />
      </FormCard>
    </Sheet>
  );
}

/** Gives money back for an order that can't be sent, or not all of it. */
export const RefundSheet = (props: RefundSheetProps) => (props.open ? <Refund {...props} /> : null);

/** Its row and form bring their own room. */
const styles = StyleSheet.create({ card: { paddingHorizontal: 0, paddingVertical: 0, gap: 0 } });
