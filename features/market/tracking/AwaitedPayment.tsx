import { useQueryClient } from '@tanstack/react-query';
import { useState } from 'react';

import type { MarketOrder } from '@/contract/marketOrders';
import { rupees } from '@/core/format/rupees';
import { timeOf } from '@/core/format/shortDate';
import { useStrings } from '@/core/locale/useStrings';
import { useLateVerdict } from '@/features/payments/useLateVerdict';
import { useNow } from '@/kit/useNow';

import { DialogB06Block4 } from '../designs/DialogB06';
import { HOLD_MS } from '../orders/hold';
import { readAgainWhenPaid } from '../orders/readAgainWhenPaid';
import { usePayNow } from '../orders/usePayNow';
import { useUnconfirmed } from '../orders/useUnconfirmed';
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
  const client = useQueryClient();
  const payNow = usePayNow();
  const now = useNow();
  const [isDismissed, setDismissed] = useState(false);
  const unconfirmed = useUnconfirmed(
    ({ orders }) => orders.find(({ orderId }) => orderId === order.id) ?? null,
  );

  // After a payment from this page, `usePayNow` keeps asking.
  useLateVerdict(payNow.variables ? null : unconfirmed, () => {
    useUnconfirmed.getState().forget(order.id);
    readAgainWhenPaid(client, order.communityId);
  });

  function pay() {
    setDismissed(true);
    payNow.mutate({ orderId: order.id, kinds: order.items.map(({ kind }) => kind) });
  }

  const total = rupees(order.totalPaise);
  const end = Date.parse(order.createdAt) + HOLD_MS;
  const endsToday = new Date(end).toDateString() === new Date(now).toDateString();
  return (
    <>
      <UnpaidOrderNote order={order} paying={payNow.isPending} onPayNow={pay} />
      <DialogB06Block4
        dialogOpen={isFresh && !isDismissed && !unconfirmed && order.status === 'pending'}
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
