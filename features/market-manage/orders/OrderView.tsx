import { OrderSteps } from './OrderSteps';
import { ReturnDecision } from './ReturnDecision';
import { ReturnWaiting } from './ReturnWaiting';
import type { OrderProps } from './useOrderCall';

/** One order as its seller sees it: its steps, or its return while that is open. */
export function OrderView(props: OrderProps) {
  const back = props.order.status === 'return_requested' ? props.order.return : null;
  if (back?.status === 'requested') return <ReturnDecision {...props} back={back} />;
  if (back?.status === 'approved') return <ReturnWaiting {...props} back={back} />;
  return <OrderSteps {...props} />;
}
