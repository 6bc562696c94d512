import type { OrderLane } from '@/contract/market';
import { useStrings } from '@/core/locale/useStrings';
import { Button } from '@/kit/buttons/Button';
import { ReadFailed } from '@/kit/states/ReadFailed';

import type { useMoreOrders } from './useMoreOrders';

interface OrdersLeftProps {
  lanes: readonly OrderLane[];
  shown: number;
  more: ReturnType<typeof useMoreOrders>;
  counts?: Record<OrderLane, number>;
}

/** Whoever has waited longest for a parcel is read first: what is left are newer orders, which stand above them. */
export const leavesNewer = (lanes: readonly OrderLane[]) =>
  lanes.some((lane) => lane === 'new' || lane === 'to_ship' || lane === 'shipped');

/** A lane is read up to a limit: how many there are besides, and the way to them. */
export function OrdersLeft({ lanes, shown, more, counts }: OrdersLeftProps) {
  const words = useStrings().community.sell.orders;
  const left = counts ? lanes.reduce((sum, lane) => sum + counts[lane], 0) - shown : 0;
  if (left <= 0) return null;
  if (more.error) return <ReadFailed tight error={more.error} onRetry={more.refetch} />;
  return (
    <Button
      variant="quiet"
      title={(leavesNewer(lanes) ? words.newer : words.older)(left)}
      loading={more.isLoading}
      onPress={() => more.readMore(shown)}
    />
  );
}
