import { useQuery } from '@tanstack/react-query';

import { useMay } from '@/core/communities/useMay';
import { useToday } from '@/core/communities/useToday';
import { useStrings } from '@/core/locale/useStrings';
import { useWarmRouter } from '@/core/prefetch/usePrefetch';
import { manageOrdersQuery } from '@/core/queries/market';
import { todoHref } from '@/features/studio/todoHref';
import { Button } from '@/kit/buttons/Button';

/** For those who look after orders. */
export function ToSend({ communityId }: { communityId: string }) {
  const { need } = useStrings().creatorMenu;
  const router = useWarmRouter();
  const mayPack = useMay(communityId)('orders.manage');
  const orders = useQuery({ ...manageOrdersQuery(communityId, 'new'), enabled: mayPack }).data?.counts.new;
  const work = useToday(mayPack ? communityId : null).data?.workWaiting;
  const rows = [
    { kind: 'orders', icon: 'box', count: orders },
    { kind: 'work', icon: 'pen', count: work },
  ] as const;
  return rows.map(({ kind, icon, count }) => {
    const href = todoHref(kind, communityId, 'new');
    return count && href ? (
      <Button
        key={kind}
        small
        variant="secondary"
        kitIcon={icon}
        title={need[kind].title(count)}
        onPress={() => router.push(href)}
      />
    ) : null;
  });
}
