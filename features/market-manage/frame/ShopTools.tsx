/*
 * Draws the list cards that lead from the shop to its management pages: one row for orders and,
 * apart from it, a group of further tools. Both components take their addresses from
 * `communityId`, through `manageHref` for pages under the market and through `toHref` for the
 * comparisons page, and push them on the router when a row is pressed.
 */
import { useRouter } from 'expo-router';

import { useStrings } from '@/core/locale/useStrings';
import { useManageOrders } from '@/features/market/sellerReads';
import { Card } from '@/kit/cards/Card';
import { KitTile } from '@/kit/cards/KitTile';
import { Tag } from '@/kit/marks/Tag';
import { SectionLabel } from '@/kit/page/SectionLabel';
import { Row } from '@/kit/rows/Row';
import { toHref } from '@/shell/toHref';

import { manageHref } from './manageHref';

export function OrdersEntry({ communityId }: { communityId: string }) {
  const router = useRouter();
  const { shop } = useStrings().manageTab;
  // Undefined until the orders have loaded. That and a count of 0 are both falsy, so the row shows
  // its tag from 1 order up.
  const toPack = useManageOrders(communityId, 'new').data?.counts.new;
  return (
    <Card kind="list">
      <Row
        leading={<KitTile icon="receipt" tone="violet" size={44} />}
        title={shop.orders}
        meta={shop.ordersMeta}
        right={
          toPack ? <Tag tone="gold" label={shop.toPack(toPack)} style={{ alignSelf: 'center' }} /> : undefined
        }
        chevron
        onPress={() => router.push(manageHref(communityId, 'orders'))}
      />
    </Card>
  );
}

export function ShopTools({ communityId }: { communityId: string }) {
  const router = useRouter();
  const { shop } = useStrings().manageTab;
  // `as const` keeps the icon and tone names as literal types instead of plain strings. The icon
  // is also the key of its row, so two tools may not share one.
  const tools = [
    { title: shop.sizes, icon: 'sliders', tone: 'teal', href: manageHref(communityId, 'variants') },
    { title: shop.picks, icon: 'link', tone: 'pink', href: manageHref(communityId, 'picks') },
    { title: shop.polls, icon: 'chart', tone: 'blue', href: toHref(`/community/${communityId}/comparisons`) },
  ] as const;
  return (
    <>
      <SectionLabel text={shop.more} />
      <Card kind="list">
        {tools.map(({ title, icon, tone, href }) => (
          <Row
            key={icon}
            leading={<KitTile icon={icon} tone={tone} size={44} />}
            title={title}
            chevron
            onPress={() => router.push(href)}
          />
        ))}
      </Card>
    </>
  );
}
