import { useQuery } from '@tanstack/react-query';
import { useRouter } from 'expo-router';
import { useState } from 'react';

import type { MarketOrder } from '@/contract/marketOrders';
import { rupees } from '@/core/format/rupees';
import { shortDateTime } from '@/core/format/shortDate';
import { useStrings } from '@/core/locale/useStrings';
import { packPromptsQuery } from '@/core/queries/market';
import { Button } from '@/kit/buttons/Button';
import { Card } from '@/kit/cards/Card';
import { KitTile } from '@/kit/cards/KitTile';
import { Note } from '@/kit/cards/Note';
import { Blocks } from '@/kit/page/Blocks';
import { SectionLabel } from '@/kit/page/SectionLabel';
import { Row } from '@/kit/rows/Row';
import { lateSheet } from '@/kit/sheet/lateSheet';
import { toHref } from '@/shell/toHref';

import { fileLine, orderCourses, orderFiles, orderPacks } from '../orders/orderFiles';
import { useOrderDownload } from '../orders/useOrderDownload';
import { HeadCard } from './HeadCard';

const PackPromptsSheet = lateSheet(
  async () => (await import('../product/PackPromptsSheet')).PackPromptsSheet,
);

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

/** The files of an order that is paid, each with its download, its packs of prompts and the courses of its bundles. */
export function BoughtFiles({ order, communityId }: OrderProps) {
  const { community, orders } = useStrings();
  const texts = community.downloads;
  const download = useOrderDownload();
  const router = useRouter();
  const files = orderFiles(order.items);
  const courses = orderCourses(order.items);
  const running = download.isPending ? download.variables : null;
  return (
    <Blocks>
      {files.length > 0 ? <SectionLabel text={texts.files(files.length)} /> : null}
      {files.length > 0 ? (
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
      ) : null}
      {orderPacks(order.items).map((pack) => (
        <PackPromptsRow key={pack.productId} communityId={communityId} {...pack} />
      ))}
      {courses.length > 0 ? (
        <Card kind="list">
          {courses.map(({ courseId, name }) => (
            <Row
              key={courseId}
              chevron
              leading={<KitTile icon="book" tone="violet" size={44} />}
              title={name}
              meta={texts.course}
              onPress={() => router.push(toHref(`/courses/${courseId}`))}
            />
          ))}
        </Card>
      ) : null}
      {files.length > 0 ? <Note kitIcon="info" tone="meta" text={texts.note} /> : null}
    </Blocks>
  );
}

interface PackPromptsRowProps {
  communityId: string;
  productId: string;
  name: string;
}

/** Opens the prompts of a pack, unless all that it holds is a file. */
function PackPromptsRow(pack: PackPromptsRowProps) {
  const texts = useStrings().community.downloads;
  const [open, setOpen] = useState(false);
  const count = useQuery(packPromptsQuery(pack.communityId, pack.productId)).data?.prompts.length;
  if (count === 0) return null;
  return (
    <Card kind="list">
      <Row
        chevron
        leading={<KitTile icon="sparkle" tone="violet" size={44} />}
        title={pack.name}
        meta={count && texts.prompts(count)}
        onPress={() => setOpen(true)}
      />
      <PackPromptsSheet {...pack} open={open} onClose={() => setOpen(false)} />
    </Card>
  );
}
