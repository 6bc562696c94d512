/*
 * Puts the orders of the chosen lane on the left and the open order on the right. The lane is
 * state of this component, while the open order's id belongs to the parent and is changed through
 * `onOpen`, so another lane does not close the order. The list joins the lane's own read with what
 * useMoreOrders has brought. The pane is keyed by the order's id, so nothing typed for one order
 * carries over to the next.
 */
import { useState } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';

import type { OrderLane } from '@/contract/market';
import { useStrings } from '@/core/locale/useStrings';
import { useManageOrders } from '@/features/market/sellerReads';
import { Card } from '@/kit/cards/Card';
import { Segmented } from '@/kit/choices/Segmented';
import { EmptyState } from '@/kit/states/EmptyState';
import { ListState } from '@/kit/states/ListState';
import { pageX } from '@/kit/theme/sizes';

import { boardItems, sortedOrders } from './orderList';
import { OrderPane } from './OrderPane';
import { OrderRow } from './OrderRow';
import { leavesNewer, OrdersLeft } from './OrdersLeft';
import { useMoreOrders } from './useMoreOrders';

/**
 * The lanes in the order in which the control shows them.
 */
const LANES: OrderLane[] = ['new', 'to_ship', 'shipped', 'delivered', 'returns'];

interface OrdersBoardProps {
  communityId: string;
  /**
   * Null shows the prompt to pick an order in place of the pane; going back in the pane sets it to
   * null.
   */
  orderId: string | null;
  onOpen: (orderId: string | null) => void;
}

/** The orders of one lane, and beside them the one that is open. It stays open when it changes its lane. */
export function OrdersBoard({ communityId, orderId, onOpen }: OrdersBoardProps) {
  const texts = useStrings().community.sell.orders;
  const [lane, setLane] = useState<OrderLane>('new');
  const query = useManageOrders(communityId, lane);
  // Each read brings the counts of all lanes. Those of the new lane fill in until the chosen one
  // is read, so the numbers don't vanish on a change of lane.
  const firstCounts = useManageOrders(communityId, 'new').data?.counts;
  // A count of 0 is turned into undefined for the control, so an empty lane has no number.
  const counts = query.data?.counts ?? firstCounts;
  const more = useMoreOrders(communityId, [lane]);
  // Both reads are sorted as one list; joined without that, the orders read later would stand in a
  // block of their own.
  const orders = sortedOrders([...more.orders, ...(query.data?.orders ?? [])]);
  // Gets the lane's own counts and not `counts`. During the first read of a lane with 12 orders
  // none are shown yet, and the filled-in counts would offer 12 more beside the loading list.
  const left = <OrdersLeft lanes={[lane]} shown={orders.length} more={more} counts={query.data?.counts} />;
  return (
    <View style={styles.fill}>
      <View style={styles.lanes}>
        <Segmented
          label={texts.title}
          options={LANES.map((key) => ({ key, label: texts.lanes[key], count: counts?.[key] || undefined }))}
          value={lane}
          onChange={setLane}
        />
      </View>
      <View style={styles.sides}>
        <View style={styles.list}>
          <ScrollView contentContainerStyle={styles.rows}>
            {leavesNewer([lane]) ? left : null}
            {orders.length > 0 ? (
              <Card kind="list" divided>
                {orders.map((order) => (
                  <OrderRow
                    key={order.id}
                    order={order}
                    meta={boardItems(order)}
                    sel={order.id === orderId}
                    style={styles.row}
                    onPress={() => onOpen(order.id)}
                  />
                ))}
              </Card>
            ) : (
              <ListState query={query} empty={<EmptyState kitIcon="box" title={texts.emptyLane} />} />
            )}
            {leavesNewer([lane]) ? null : left}
          </ScrollView>
        </View>
        <View style={styles.fill}>
          {orderId ? (
            <OrderPane
              key={orderId}
              communityId={communityId}
              orderId={orderId}
              onBack={() => onOpen(null)}
            />
          ) : (
            <View style={styles.rows}>
              <EmptyState kitIcon="receipt" title={texts.pickOne} />
            </View>
          )}
        </View>
      </View>
    </View>
  );
}

/**
 * `minHeight: 0` lets these boxes shrink below the height of their content on the web, so the list
 * scrolls inside its column and the page does not grow.
 */
const styles = StyleSheet.create({
  fill: { flex: 1, minHeight: 0 },
  lanes: { paddingHorizontal: pageX, paddingBottom: 4 },
  sides: { flex: 1, minHeight: 0, flexDirection: 'row' },
  list: { width: '44%' },
  rows: { paddingHorizontal: pageX, paddingVertical: 12, gap: 12 },
  row: { minHeight: 68 },
});
