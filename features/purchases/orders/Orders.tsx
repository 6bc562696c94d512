import { useRouter } from 'expo-router';
import { useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';

import type { Order } from '@/contract/orders';
import { useStrings } from '@/core/locale/useStrings';
import { FirstPaint } from '@/core/paint/FirstPaint';
import { OrderStateSheet } from '@/features/market/orders/OrderStateSheet';
import { useOrderWord } from '@/features/market/orders/useOrderWord';
import { useSeenPaid } from '@/features/market/orders/useSeenPaid';
import { Segmented } from '@/kit/choices/Segmented';
import { useSafeBottom } from '@/kit/layout/safeBottom';
import { useOneColumn } from '@/kit/layout/windowKind';
import { List } from '@/kit/list/List';
import { Screen } from '@/kit/page/Screen';
import { EmptyState } from '@/kit/states/EmptyState';
import { ListState } from '@/kit/states/ListState';
import { NextPageFoot, loadNextPage } from '@/kit/states/NextPageFoot';
import { pageX } from '@/kit/theme/sizes';
import { SubPageSkeleton } from '@/shell/skeletons/SubPageSkeleton';

import { hrefOfOrder } from '../purchaseHrefs';
import { PagePurpose, PurchaseTop } from '../PurchasePage';
import { ORDER_FILTERS, type OrderFilter, passesFilter, slicesOf, useMyOrders } from './orderList';
import { OrderSlice } from './OrderSlice';
import { OrderToPay } from './OrderToPay';

interface OrdersProps {
  /** The order to pay. */
  pay?: string;
  /** Only orders with an invoice; each opens it. */
  invoiced: boolean;
}

/** More than a tall window shows. */
const SCREENFUL = 16;

function OrdersBody({ pay, invoiced }: OrdersProps) {
  const router = useRouter();
  const { orders: words, polishL, simpleB } = useStrings();
  const texts = words.list;
  const wordOf = useOrderWord();
  const column = [useOneColumn(), styles.row];
  const bottom = useSafeBottom();
  const { query, orders } = useMyOrders(invoiced);
  const [filter, setFilter] = useState<OrderFilter>('all');
  const [explained, setExplained] = useState<Order | null>(null);
  const shown = orders.filter((order) => passesFilter(filter, wordOf(order).key));
  useSeenPaid(orders);
  const toPay = orders.find(({ id }) => id === pay);

  // The chips filter only what is loaded.
  const wantsMore = shown.length < SCREENFUL && query.hasNextPage && !query.isFetching;
  useEffect(() => {
    if (wantsMore) loadNextPage(query);
  }, [wantsMore, query]);

  const open = (order: Order) => router.push(hrefOfOrder(order, { paying: order.id === pay, invoiced }));
  const empty =
    filter === 'all' ? (
      <EmptyState kitIcon="bag" title={texts.noneTitle} body={texts.noneBody} />
    ) : (
      <EmptyState
        kitIcon="filter"
        title={texts.noMatch}
        action={texts.showAll}
        onAction={() => setFilter('all')}
      />
    );
  const isPaying = toPay?.status === 'pending';
  const head = (
    <View>
      {isPaying ? null : <PagePurpose text={invoiced ? polishL.invoicePurpose : simpleB.s18.purpose} />}
      <View style={[styles.head, isPaying && styles.first]}>
        {toPay ? <OrderToPay order={toPay} /> : null}
        {invoiced || orders.length === 0 ? null : (
          <Segmented
            label={texts.title}
            options={ORDER_FILTERS.map((key) => ({ key, label: texts.filters[key] }))}
            value={filter}
            onChange={setFilter}
          />
        )}
        {shown.length === 0 && !query.hasNextPage ? <ListState query={query} empty={empty} /> : null}
      </View>
    </View>
  );
  const title = invoiced ? texts.invoicesTitle : texts.title;
  return (
    <Screen
      wide
      scroll={false}
      padded={false}
      style={styles.page}
      bar={<PurchaseTop title={isPaying ? texts.payTitle : title} />}
    >
      <List
        rows={slicesOf(shown)}
        keyOf={({ rows }) => rows[0]?.id ?? 'empty'}
        draw={(slice) => (
          <OrderSlice
            {...slice}
            onOpen={open}
            onState={setExplained}
            onTrack={(order) => router.push(hrefOfOrder(order, { paying: true }))}
          />
        )}
        head={head}
        foot={<NextPageFoot query={query} />}
        rowStyle={column}
        contentStyle={{ paddingBottom: bottom + 28 }}
        onNearEnd={() => loadNextPage(query)}
        onRefresh={() => void query.refetch()}
      />
      <OrderStateSheet order={explained} onClose={() => setExplained(null)} />
    </Screen>
  );
}

/** Everything that I have ordered, in all communities. */
export const Orders = (props: OrdersProps) => (
  <FirstPaint name="orders" skeleton={<SubPageSkeleton />}>
    <OrdersBody {...props} />
  </FirstPaint>
);

const styles = StyleSheet.create({
  page: { paddingBottom: 0 },
  row: { paddingHorizontal: pageX },
  head: { gap: 14, paddingBottom: 12 },
  first: { paddingTop: 10 },
});
