import { useEffect, useEffectEvent } from 'react';

import type { Order } from '@/contract/orders';
import { useScreenFocused } from '@/core/realtime/useScreenFocused';
import { endPayment } from '@/features/payments/open/followPayment';
import { useOpenPayments } from '@/features/payments/open/useOpenPayments';

import { useBag } from '../bag/useBag';
import { takeOutOrdered } from './takeOutOrdered';

type Seen = Pick<Order, 'id' | 'paidAt' | 'items'>;

/** Whoever sees here that an order is paid waits for its payment no more: the next one buys the same things anew. */
export function useSeenPaid(orders: readonly Seen[]) {
  const isInFront = useScreenFocused();
  const isBagRead = useBag(({ hydrated }) => hydrated);
  const seen = useOpenPayments(({ payments }) =>
    payments.find(({ id }) => orders.some((order) => order.id === id && order.paidAt)),
  );
  const end = useEffectEvent((paidId: string) => {
    endPayment(paidId, 'paid');
    const order = orders.find(({ id }) => id === paidId);
    if (order) takeOutOrdered(order);
  });
  const paidId = isInFront && isBagRead ? seen?.id : undefined;
  useEffect(() => {
    if (paidId) end(paidId);
  }, [paidId]);
}
