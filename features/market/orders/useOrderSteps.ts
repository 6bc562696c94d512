import type { MarketOrder } from '@/contract/marketOrders';
import { rupees } from '@/core/format/rupees';
import { shortDate, shortDateTime } from '@/core/format/shortDate';
import { useStrings } from '@/core/locale/useStrings';
import type { StepItem } from '@/kit/rows/StepLine';

import { restockDay } from '../notes/restockDay';

/** The journey of a parcel, from the payment to the door. */
export function useOrderSteps() {
  const texts = useStrings().community.orders;
  const methods: Partial<Record<string, string>> = texts.methods;

  return (order: MarketOrder, creatorName: string): StepItem[] => {
    const { status, paidAt, paymentMethod, shipBy, tracking, events } = order;
    const at = (reached: string) => events.find((event) => event.status === reached)?.at;
    const total = rupees(order.totalPaise);
    const method = paymentMethod && (methods[paymentMethod] ?? paymentMethod);
    const paid: StepItem = {
      title: texts.paid,
      meta: paidAt ? texts.paidMeta(shortDateTime(paidAt), total, method) : total,
      state: status === 'pending' ? 'next' : 'done',
    };

    if (status === 'delivered') {
      const [shippedAt, deliveredAt] = [at('shipped'), at('delivered')];
      const shippedMeta = shippedAt && [shortDate(shippedAt), tracking?.courier].filter(Boolean).join(' · ');
      return [
        paid,
        ...(shippedMeta ? [{ title: texts.shipped, meta: shippedMeta, state: 'done' } as const] : []),
        { title: texts.delivered, meta: deliveredAt && shortDate(deliveredAt), state: 'done' },
      ];
    }

    const isShipped = status === 'shipped';
    const packedAt = at('packed');
    return [
      paid,
      {
        title: texts.packedBy(creatorName),
        meta: packedAt ? shortDateTime(packedAt) : shipBy && texts.packByMeta(restockDay(shipBy)),
        state: isShipped ? 'done' : 'now',
      },
      {
        title: texts.onWay,
        meta: tracking?.number || tracking?.courier ? texts.awb(tracking.courier, tracking.number) : null,
        selectable: true,
        state: isShipped ? 'now' : 'next',
      },
      { title: texts.delivered, meta: texts.returnsAfter, state: 'next' },
    ];
  };
}
