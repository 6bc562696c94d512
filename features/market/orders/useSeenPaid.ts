import { useEffect, useEffectEvent } from 'react';

import type { Order } from '@/contract/orders';
import { useScreenFocused } from '@/core/realtime/useScreenFocused';
import { endPayment } from '@/features/payments/open/followPayment';
import { useOpenPayments } from '@/features/payments/open/useOpenPayments';

import { takeOutOrdered } from './takeOutOrdered';

type Seen = Pick<Order, 'id' | 'paidAt' | 'items'>;

/** Whoever sees here that an order is paid waits for its payment no more: the next one buys the same things anew. */
export function useSeenPaid(orders: readonly Seen[]) {
  const isInFront = useScreenFocused();
  const seen = useOpenPayments(({ payments }) =>
    payments.find(({ id }) => orders.some((order) => order.id === id && order.paidAt)),
  );
  const end = useEffectEvent((paidId: string) => {
    // A page that waits for it empties the bag itself.
    if (!endPayment(paidId, 'paid')) takeOutOrdered(orders.find(({ id }) => id === paidId)?.items ?? []);
  });
  const paidId = isInFront ? seen?.id : undefined;
  useEffect(() => {
    if (paidId) end(paidId);
  }, [paidId]);
}
