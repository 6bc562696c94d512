/*
 * Shows the note of an unpaid order and, over it, a dialog that asks for the payment. Both pay
 * through the same `pay`, and the dialog opens only for a pending order that was freshly read, has
 * no earlier payment and was not dismissed. The dismissal lives in this component's state, so a
 * new visit asks again.
 */
import { useState } from 'react';

import { HOLD_MS } from '@/contract/agreed/waits';
import type { MarketOrder } from '@/contract/marketOrders';
import { rupees } from '@/core/format/rupees';
import { timeOf } from '@/core/format/shortDate';
import { useStrings } from '@/core/locale/useStrings';
import { useNow } from '@/kit/useNow';

import { DialogB06Block4 as NotPaidYet } from '../designs/DialogB06';
import { usePayNow } from '../orders/usePayNow';
import { UnpaidOrderNote } from './UnpaidOrderNote';

interface AwaitedPaymentProps {
  order: MarketOrder;
  creator: string;
  /** The order was read just now: a saved one may have been paid since. */
  isFresh: boolean;
}

/** The note of an unpaid order, and the question that it asks once in a visit. */
export function AwaitedPayment({ order, creator, isFresh }: AwaitedPaymentProps) {
  const { state } = useStrings().community.orders;
  const payNow = usePayNow(order);
  const now = useNow();
  const [isDismissed, setDismissed] = useState(false);

  // Closes the dialog before the payment starts, so it neither lies over it nor comes back if the
  // payment fails.
  function pay() {
    setDismissed(true);
    payNow.mutate();
  }

  const total = rupees(order.totalPaise);
  const end = Date.parse(order.createdAt) + HOLD_MS;
  // Compares calendar days in the device's time zone, not hours: at 23:50 an end at 00:10 is
  // tomorrow's.
  const endsToday = new Date(end).toDateString() === new Date(now).toDateString();
  return (
    <>
      <UnpaidOrderNote order={order} paying={payNow.isPending} earlier={payNow.earlier} onPayNow={pay} />
      <NotPaidYet
        dialogOpen={isFresh && !isDismissed && !payNow.earlier && order.status === 'pending'}
        onCloseDialog={() => setDismissed(true)}
        onLater={() => setDismissed(true)}
        onPayNow={pay}
        dialogBodyPart1={creator}
        dialogBodyPart2={total}
        dialogBodyPart3={timeOf(end)}
        dialogBodyPart4={endsToday ? state.today : state.tomorrow}
        payNowPart={total}
      />
    </>
  );
}
