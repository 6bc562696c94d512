import type { OrderLane } from '@/contract/market';
import { useStrings } from '@/core/locale/useStrings';
import { Button } from '@/kit/buttons/Button';
import { Note } from '@/kit/cards/Note';
import { ReadFailed } from '@/kit/states/ReadFailed';

import type { useOlderOrders } from './useOlderOrders';

interface OrdersLeftProps {
  lanes: readonly OrderLane[];
  shown: number;
  older: ReturnType<typeof useOlderOrders>;
  counts?: Record<OrderLane, number>;
}

/** A lane is read up to a limit: how many there are besides, and the way to those that are done. */
export function OrdersLeft({ lanes, shown, older, counts }: OrdersLeftProps) {
  const words = useStrings().community.sell.orders;
  const left = counts ? lanes.reduce((sum, lane) => sum + counts[lane], 0) - shown : 0;
  if (left <= 0) return null;
  if (lanes.includes('new') || lanes.includes('to_ship'))
    return <Note kitIcon="box" tone="meta" text={words.moreToShip(left)} />;
  if (lanes.includes('shipped')) return <Note kitIcon="box" tone="meta" text={words.moreOnTheWay(left)} />;
  if (older.error) return <ReadFailed tight error={older.error} onRetry={older.refetch} />;
  return (
    <Button
      variant="quiet"
      title={words.older(left)}
      loading={older.isLoading}
      onPress={() => older.readMore(shown)}
    />
  );
}
