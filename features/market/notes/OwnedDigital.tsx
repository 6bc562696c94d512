import { useRouter } from 'expo-router';

import type { OrderItem } from '@/contract/orders';
import { shortDate } from '@/core/format/shortDate';
import { useStrings } from '@/core/locale/useStrings';
import { Button } from '@/kit/buttons/Button';
import { Card } from '@/kit/cards/Card';
import { SectionLabel } from '@/kit/page/SectionLabel';
import { gap } from '@/kit/theme/sizes';

import { BuyTrade04Row as OwnedFileRow } from '../designs/BuyTrade04';
import { orderHref } from '../marketHrefs';
import { useMyMarketOrders } from '../marketReads';
import { isKept } from '../orders/orderFiles';
import { useOrderDownload } from '../orders/useOrderDownload';

const hasMore = ({ packs = [], opens = [] }: OrderItem) => packs.length + opens.length > 0;

const isOneFile = (item: OrderItem) => item.downloadable && (item.parts?.length ?? 1) === 1 && !hasMore(item);

/** The digital products that I have bought here, each once. */
export function OwnedDigital({ communityId }: { communityId: string }) {
  const texts = useStrings().nicheA.owned;
  const router = useRouter();
  const download = useOrderDownload();
  const labelOf = (item: OrderItem) => {
    if (hasMore(item)) return { label: texts.open };
    if (item.downloadable) return { label: texts.download };
    return item.opensByItself ? { label: texts.open } : undefined;
  };
  const owned = (useMyMarketOrders(communityId).data ?? [])
    .filter(isKept)
    .flatMap((order) => order.items.filter(({ kind }) => kind === 'digital').map((item) => ({ order, item })))
    .filter(({ item }, at, all) => all.findIndex((each) => each.item.productId === item.productId) === at);
  if (owned.length === 0) return null;
  return (
    <>
      <SectionLabel first parentGap={gap.block} text={texts.yours(owned.length)} />
      <Card kind="list">
        {owned.map(({ order, item }) => (
          <OwnedFileRow
            key={item.id}
            it={{
              text: item.name,
              meta: texts.bought(shortDate(order.paidAt ?? order.createdAt)),
              lead: { k: 'tile', icon: 'file' },
              action: labelOf(item),
            }}
            onAction={() =>
              isOneFile(item)
                ? download.mutate({ orderId: order.id, itemId: item.id })
                : router.push(orderHref(communityId, order.id))
            }
            {...(download.isPending &&
              download.variables.itemId === item.id && {
                right: <Button variant="mini" title={texts.download} loading />,
              })}
          />
        ))}
      </Card>
    </>
  );
}
