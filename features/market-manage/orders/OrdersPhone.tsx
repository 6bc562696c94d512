/*
 * Shows a shop's orders as one page with segments, where a segment can gather several lanes.
 * OrdersPhone checks the right to see orders first and mounts Orders just when it is there. Orders
 * reads the counts, keeps the chosen segment and refreshes on a pull; SegmentOrders reads the
 * lanes of that segment and lists them together. Both use the same order queries, so a pull renews
 * the list along with the counts.
 */
import { useQueries, useQueryClient } from '@tanstack/react-query';
import { useRouter } from 'expo-router';
import { RefreshControl } from 'react-native';

import { useCommunity } from '@/core/communities/useCommunity';
import { useStrings } from '@/core/locale/useStrings';
import { manageOrdersKey, manageOrdersQuery } from '@/core/queries/market';
import { useManageOrders } from '@/features/market/sellerReads';
import { ManagePage } from '@/features/studio/ManagePage';
import { Card } from '@/kit/cards/Card';
import { Segmented } from '@/kit/choices/Segmented';
import { Stack } from '@/kit/page/Stack';
import { EmptyState } from '@/kit/states/EmptyState';
import { ListState } from '@/kit/states/ListState';
import { useTheme } from '@/kit/theme/useTheme';
import { usePull } from '@/features/market/shop/usePull';
import { useParamState } from '@/shell/communities/useParamState';

import { manageHref } from '../frame/manageHref';
import { NoShopRight } from '../frame/NoShopRight';
import { useShopRights } from '../frame/useShopRights';
import { NoOrders } from './NoOrders';
import { LANES_OF, orderLine, type Segment, segmentOfLane, SEGMENTS, sortedOrders } from './orderList';
import { OrderRow } from './OrderRow';
import { leavesNewer, OrdersLeft } from './OrdersLeft';
import { useMoreOrders } from './useMoreOrders';

interface OrdersPhoneProps {
  communityId: string;
  tab?: string;
}

export function OrdersPhone(props: OrdersPhoneProps) {
  const { title } = useStrings().community.sell.orders;
  // The check stands outside Orders so that its reads don't start for someone without the right.
  if (useShopRights(props.communityId).orders) return <Orders {...props} />;
  return (
    <ManagePage title={title} communityId={props.communityId}>
      <NoShopRight communityId={props.communityId} />
    </ManagePage>
  );
}

function Orders({ communityId, tab }: OrdersPhoneProps) {
  const texts = useStrings().community.sell.orders;
  const handle = useCommunity(communityId).data?.handle;
  // The starting segment comes from `tab`, which `segmentOfLane` turns into a segment.
  const [segment, setSegment] = useParamState(tab, segmentOfLane);
  // The counts that come with this lane cover the others, too. One read serves both the number on
  // the first segment and the question whether the shop has any orders at all.
  const newest = useManageOrders(communityId, 'new');
  const counts = newest.data?.counts;
  // Both lanes wait to be sent: 2 new and 3 to ship show as 5. Before the counts are read, and at
  // 0, there is no number.
  const toShip = counts && counts.new + counts.to_ship;
  const { c } = useTheme();
  const client = useQueryClient();
  // Goes by the community's key and not by a single lane: the query client matches keys by their
  // beginning, so the lanes stored under it are renewed together.
  const pull = usePull(() => client.invalidateQueries({ queryKey: manageOrdersKey(communityId) }));
  // The page for a shop without orders needs counts that were read and are all 0. While they are
  // missing the segments are shown, so a slow read does not look like an empty shop.
  return (
    <ManagePage
      title={texts.title}
      communityId={communityId}
      refreshControl={<RefreshControl {...pull} tintColor={c.primary} />}
    >
      {counts && Object.values(counts).every((count) => count === 0) ? (
        <ListState query={newest} empty={<NoOrders communityId={communityId} handle={handle} />} />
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
  const keys = LANES_OF[segment];
  // The number of lanes differs between segments. `useQueries` takes a list of changing length,
  // which a hook call for each lane could not do.
  const lanes = useQueries({ queries: keys.map((lane) => manageOrdersQuery(communityId, lane)) });
  const more = useMoreOrders(communityId, keys);
  // The list waits for each of its lanes. With one missing, its orders would be absent without a
  // word and would be counted among those left to read.
  const unread = lanes.filter(({ data }) => !data);
  if (unread.length > 0) {
    const error = unread.find((lane) => lane.error)?.error;
    // Reads again just the lanes without data; the others keep what they have.
    const refetch = () => Promise.all(unread.map((lane) => lane.refetch()));
    return <ListState query={{ data: undefined, error, refetch }} />;
  }

  // `more` is wrapped as `data` so that its orders can be picked out in the same way as those of a
  // lane.
  const orders = sortedOrders([{ data: more }, ...lanes].flatMap(({ data }) => data?.orders ?? []));
  // A lane with an error goes before the first one, so that ListState learns of a failed read and
  // not just of an empty list. The `!` relies on a segment having at least one lane.
  if (orders.length === 0)
    return (
      <ListState
        query={lanes.find(({ error }) => error) ?? lanes[0]!}
        empty={<EmptyState kitIcon="box" title={texts.empty[segment]} />}
      />
    );
  // One lane's counts hold the numbers of the others, so the first will do. With two lanes of 30
  // and 25 orders and 50 shown, 5 are left.
  const left = <OrdersLeft lanes={keys} shown={orders.length} more={more} counts={lanes[0]?.data?.counts} />;
  return (
    <Stack>
      {leavesNewer(keys) ? left : null}
      <Card kind="list">
        {orders.map((order) => (
          <OrderRow
            key={order.id}
            order={order}
            meta={orderLine(texts, order, segment)}
            onPress={() => router.push(manageHref(communityId, `orders/${order.id}`))}
          />
        ))}
      </Card>
      {leavesNewer(keys) ? null : left}
    </Stack>
  );
}
