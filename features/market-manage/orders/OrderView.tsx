import { isOwnOrder } from '@/features/money/orders/refund';

import { OrderSteps } from './OrderSteps';
import { ReturnDecision } from './ReturnDecision';
import { ReturnWaiting } from './ReturnWaiting';
import type { OrderProps } from './useOrderCall';

/** One order as its seller sees it: its steps, or its return while that is open and theirs to decide. */
export function OrderView(props: OrderProps) {
  const { order } = props;
  const back = order.status === 'return_requested' && !isOwnOrder(order) ? order.return : null;
  if (back?.status === 'requested') return <ReturnDecision {...props} back={back} />;
  if (back?.status === 'approved') return <ReturnWaiting {...props} back={back} />;
  return <OrderSteps {...props} />;
}
