import { useQueries } from '@tanstack/react-query';
import { useRouter } from 'expo-router';
import { View } from 'react-native';

import { useCommunity } from '@/core/communities/useCommunity';
import { rupees } from '@/core/format/rupees';
import { useStrings } from '@/core/locale/useStrings';
import { manageOrdersQuery } from '@/core/queries/market';
import { useManageOrders } from '@/features/market/sellerReads';
import { ManagePage } from '@/features/studio/ManagePage';
import { Card } from '@/kit/cards/Card';
import { Segmented } from '@/kit/choices/Segmented';
import { Tag } from '@/kit/marks/Tag';
import { Stack } from '@/kit/page/Stack';
import { PersonPhoto } from '@/kit/people/PersonPhoto';
import { Row } from '@/kit/rows/Row';
import { EmptyState } from '@/kit/states/EmptyState';
import { ListState } from '@/kit/states/ListState';
import { Text } from '@/kit/text/Text';
import { publicAssetUrl } from '@/media/publicAssetUrl';
import { useParamState } from '@/shell/communities/useParamState';

import { manageHref } from '../frame/manageHref';
import { NoOrders } from './NoOrders';
import {
  LANES_OF,
  orderLine,
  orderTag,
  type Segment,
  segmentOfLane,
  SEGMENTS,
  sortedOrders,
} from './orderList';

export function OrdersPhone({ communityId, tab }: { communityId: string; tab?: string }) {
  const texts = useStrings().community.sell.orders;
  const handle = useCommunity(communityId).data?.handle;
  const [segment, setSegment] = useParamState(tab, segmentOfLane);
  const counts = useManageOrders(communityId, 'new').data?.counts;
  const toShip = counts && counts.new + counts.to_ship;
  return (
    <ManagePage title={texts.title} communityId={communityId}>
      {counts && Object.values(counts).every((count) => count === 0) ? (
        <NoOrders communityId={communityId} handle={handle} />
      ) : (
        <Stack>
          <Segmented
            label={texts.title}
            options={SEGMENTS.map((key) => ({
              key,
              label: texts.segments[key],
              count: (key === 'new' && toShip) || undefined,
            }))}
            value={segment}
            onChange={setSegment}
          />
          <SegmentOrders communityId={communityId} segment={segment} />
        </Stack>
      )}
    </ManagePage>
  );
}

function SegmentOrders({ communityId, segment }: { communityId: string; segment: Segment }) {
  const texts = useStrings().community.sell.orders;
  const router = useRouter();
  const lanes = useQueries({
    queries: LANES_OF[segment].map((lane) => manageOrdersQuery(communityId, lane)),
  });
  const unread = lanes.filter(({ data }) => !data);
  if (unread.length > 0) {
    const error = unread.find((lane) => lane.error)?.error;
    const refetch = () => Promise.all(unread.map((lane) => lane.refetch()));
    return <ListState query={{ data: undefined, error, refetch }} />;
  }

  const orders = sortedOrders(lanes.flatMap(({ data }) => data?.orders ?? []));
  if (orders.length === 0) return <EmptyState kitIcon="box" title={texts.empty[segment]} />;
  return (
    <Card kind="list">
      {orders.map((order) => {
        const tag = orderTag(texts, order);
        return (
          <Row
            key={order.id}
            wrap
            leading={<PersonPhoto name={order.buyer.name} uri={publicAssetUrl(order.buyer.avatarKey)} />}
            title={order.buyer.name}
            meta={orderLine(texts, order, segment)}
            right={
              <View style={{ alignItems: 'flex-end', gap: 4 }}>
                <Text weight="bold">{rupees(order.totalPaise)}</Text>
                {tag ? <Tag {...tag} /> : null}
              </View>
            }
            onPress={() => router.push(manageHref(communityId, `orders/${order.id}`))}
          />
        );
      })}
    </Card>
  );
}
