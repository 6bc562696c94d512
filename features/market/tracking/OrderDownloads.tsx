import { useRouter } from 'expo-router';

import type { MarketOrder } from '@/contract/marketOrders';
import { rupees } from '@/core/format/rupees';
import { shortDateTime } from '@/core/format/shortDate';
import { useStrings } from '@/core/locale/useStrings';
import { Button } from '@/kit/buttons/Button';
import { Card } from '@/kit/cards/Card';
import { KitTile } from '@/kit/cards/KitTile';
import { Note } from '@/kit/cards/Note';
import { Blocks } from '@/kit/page/Blocks';
import { SectionLabel } from '@/kit/page/SectionLabel';
import { Row } from '@/kit/rows/Row';

import { productHref } from '../marketHrefs';
import { useMarket } from '../marketReads';
import { fileLine, orderFiles } from '../orders/orderFiles';
import { useOrderDownload } from '../orders/useOrderDownload';
import { HeadCard } from './HeadCard';

interface OrderProps {
  order: MarketOrder;
  communityId: string;
}

/** An order of files alone. */
export function OrderDownloads(props: OrderProps) {
  const texts = useStrings().community.downloads;
  const { paidAt, createdAt, totalPaise } = props.order;
  return (
    <Blocks>
      <HeadCard
        icon="check"
        tone="green"
        title={texts.paidReady}
        line={texts.paidMeta(shortDateTime(paidAt ?? createdAt), rupees(totalPaise))}
      />
      <BoughtFiles {...props} />
    </Blocks>
  );
}

/** The files of an order that is paid, each with its download. */
export function BoughtFiles({ order, communityId }: OrderProps) {
  const { community, orders } = useStrings();
  const texts = community.downloads;
  const download = useOrderDownload();
  const files = orderFiles(order.items);
  const running = download.isPending ? download.variables : null;
  return (
    <Blocks>
      <SectionLabel text={texts.files(files.length)} />
      <Card kind="list">
        {files.map(({ key, itemId, part, name, file }) => {
          const isPdf = file?.mimeType.includes('pdf');
          return (
            <Row
              key={key}
              leading={<KitTile icon={isPdf ? 'file' : 'image'} tone={isPdf ? 'red' : 'pink'} size={44} />}
              title={file?.name ?? name}
              meta={fileLine(file) ?? texts.fileMeta}
              right={
                <Button
                  variant="mini"
                  icon="download"
                  title={orders.download}
                  loading={running?.itemId === itemId && running.part === part}
                  onPress={() => download.mutate({ orderId: order.id, itemId, part })}
                />
              }
            />
          );
        })}
      </Card>
      {order.items.map(({ id, productId, downloadable }) =>
        downloadable && productId ? (
          <PackPromptsRow key={id} communityId={communityId} productId={productId} />
        ) : null,
      )}
      <Note kitIcon="info" tone="meta" text={texts.note} />
    </Blocks>
  );
}

/** Leads to the prompts of a pack. Other products have no such row. */
function PackPromptsRow({ communityId, productId }: { communityId: string; productId: string }) {
  const texts = useStrings().community.downloads;
  const router = useRouter();
  const product = useMarket(communityId).data?.products.find(({ id }) => id === productId);
  if (!product?.pack) return null;
  return (
    <Card kind="list">
      <Row
        chevron
        leading={<KitTile icon="sparkle" tone="violet" size={44} />}
        title={product.name}
        meta={texts.prompts(product.pack.promptCount)}
        onPress={() => router.push(productHref(communityId, productId))}
      />
    </Card>
  );
}
