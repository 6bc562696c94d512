import { useQuery } from '@tanstack/react-query';

import { useMay } from '@/core/communities/useMay';
import { useToday } from '@/core/communities/useToday';
import { useStrings } from '@/core/locale/useStrings';
import { useWarmRouter } from '@/core/prefetch/usePrefetch';
import { manageOrdersQuery } from '@/core/queries/market';
import { ordersNeed } from '@/features/studio/home/ordersNeed';
import { todoHref } from '@/features/studio/todoHref';
import { Button } from '@/kit/buttons/Button';

/** For those who look after orders. */
export function ToSend({ communityId }: { communityId: string }) {
  const { need, orderNeed } = useStrings().creatorMenu;
  const router = useWarmRouter();
  const mayPack = useMay(communityId)('orders.manage');
  const orders = useQuery({ ...manageOrdersQuery(communityId, 'new'), enabled: mayPack }).data;
  const parcels = orders && ordersNeed(orders, orderNeed);
  const work = useToday(mayPack ? communityId : null).data?.workWaiting ?? 0;
  const rows = [
    { kind: 'orders', icon: 'box', count: parcels?.count, title: parcels?.title },
    { kind: 'work', icon: 'pen', count: work, title: need.work.title(work) },
  ] as const;
  return rows.map(({ kind, icon, count, title = '' }) => {
    const href = todoHref(kind, communityId, parcels?.lane);
    return count && href ? (
      <Button
        key={kind}
        small
        variant="secondary"
        kitIcon={icon}
        title={title}
        onPress={() => router.push(href)}
      />
    ) : null;
  });
}
