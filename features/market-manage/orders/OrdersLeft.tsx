import { useRouter } from 'expo-router';

import type { OrderLane } from '@/contract/market';
import { useStrings } from '@/core/locale/useStrings';
import { Button } from '@/kit/buttons/Button';
import { Note } from '@/kit/cards/Note';
import { toHref } from '@/shell/toHref';

interface OrdersLeftProps {
  communityId: string;
  lanes: readonly OrderLane[];
  shown: number;
  counts?: Record<OrderLane, number>;
}

/** A lane is read up to a limit: where the rest of a busy season is. */
export function OrdersLeft({ communityId, lanes, shown, counts }: OrdersLeftProps) {
  const router = useRouter();
  const words = useStrings().community.sell.orders;
  const left = counts ? lanes.reduce((sum, lane) => sum + counts[lane], 0) - shown : 0;
  if (left <= 0) return null;
  if (lanes.includes('new') || lanes.includes('to_ship'))
    return <Note kitIcon="box" tone="meta" text={words.moreToShip(left)} />;
  if (lanes.includes('shipped')) return <Note kitIcon="box" tone="meta" text={words.moreOnTheWay(left)} />;
  return (
    <Button
      variant="quiet"
      title={words.older(left)}
      onPress={() => router.push(toHref(`/community/${communityId}/orders`))}
    />
  );
}
