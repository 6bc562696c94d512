/*
 * Sorts a community's report orders into those to write, those missed and those sent, and draws
 * them in two ways. StaffOrders is a whole screen with its own query; it flattens the groups into
 * one array of lines, so that a single List can draw labels and orders alike. OrdersToWrite and
 * OrdersWritten are sections for another page, which hands them the orders. Both ways rely on
 * ordersIn, so a change to the groups reaches them together.
 */
import { useQuery } from '@tanstack/react-query';
import { StyleSheet } from 'react-native';

import type { ReportOrder } from '@/contract/consults';
import { byText } from '@/core/format/byText';
import { useStrings } from '@/core/locale/useStrings';
import { allReportOrdersQuery } from '@/core/queries/consults';
import { Card } from '@/kit/cards/Card';
import { CardCell } from '@/kit/cards/CardCell';
import { useSafeBottom } from '@/kit/layout/safeBottom';
import { FirstRows } from '@/kit/list/FirstRows';
import { List } from '@/kit/list/List';
import { Screen } from '@/kit/page/Screen';
import { SectionLabel } from '@/kit/page/SectionLabel';
import { asStackLabel } from '@/kit/page/stackLabels';
import { Hair } from '@/kit/rows/Hair';
import { EmptyState } from '@/kit/states/EmptyState';
import { ListState } from '@/kit/states/ListState';
import { pageX } from '@/kit/theme/sizes';
import { SubTop } from '@/kit/top/SubTop';
import { useKeepTabBar } from '@/shell/tabs/useKeepTabBar';

import { useConsultBack } from '../chat/useConsultBack';
import { OrderRow } from './OrderRow';

/**
 * Earliest due first. A missing dueAt becomes '~', whose character code is above that of the
 * digits, so in code order such orders come after the dated ones.
 */
const byDue = (a: ReportOrder, b: ReportOrder) => byText(a.dueAt ?? '~', b.dueAt ?? '~');

/**
 * One row of the flat list. The kind tells which fields exist, and first and last let an order's
 * cell draw its own part of the group's card.
 */
type Line =
  | { key: string; kind: 'label'; title: string; count: number }
  | { key: string; kind: 'order'; order: ReportOrder; first: boolean; last: boolean };

/**
 * An empty group gives no lines, not even its label. Three orders give four lines: the label with
 * count 3, then the orders, of which the first and the third are flagged. A single order is both
 * first and last.
 */
const linesOf = (title: string, orders: readonly ReportOrder[]): Line[] =>
  orders.length === 0
    ? []
    : [
        { key: title, kind: 'label', title, count: orders.length },
        ...orders.map((order) => ({
          key: order.id,
          kind: 'order' as const,
          order,
          first: order === orders[0],
          last: order === orders.at(-1),
        })),
      ];

/** The community's report orders: those to write first, and thousands that were sent. */
export function StaffOrders({ communityId }: { communityId: string }) {
  useKeepTabBar('studio');
  const back = useConsultBack(communityId);
  const { consult, consultManage } = useStrings().nicheA;
  const words = consultManage.write;
  const query = useQuery(allReportOrdersQuery(communityId));
  const paddingBottom = useSafeBottom() + 28;
  // Until the query has data this works on an empty array, so there are no lines and the List's
  // head shows ListState instead.
  const { toWrite, missed, sent } = ordersIn(query.data ?? []);
  const lines = [
    ...linesOf(words.toWrite, toWrite),
    ...linesOf(words.missed, missed),
    ...linesOf(words.sent, sent),
  ];
  const empty = <EmptyState icon="file-text" title={words.none} body={words.noneBody} />;
  // The Screen's own scrolling is off because the List does the scrolling; the bottom space
  // therefore goes to the List's content.
  return (
    <Screen
      scroll={false}
      padded={false}
      style={styles.body}
      bar={<SubTop title={consult.reports} onBack={back} />}
    >
      <List
        rows={lines}
        keyOf={({ key }) => key}
        kindOf={({ kind }) => kind}
        rowStyle={styles.row}
        contentStyle={{ paddingBottom }}
        head={lines.length > 0 ? null : <ListState query={query} empty={empty} />}
        draw={(line) => {
          // Labels are told apart by kind before order is read, as that field exists only on the
          // other kind of line.
          if (line.kind === 'label') return <SectionLabel text={line.title} count={line.count} />;
          const { order, first, last } = line;
          return (
            <CardCell first={first} last={last}>
              {first ? null : <Hair />}
              <OrderRow key={order.id} communityId={communityId} o={order} />
            </CardCell>
          );
        }}
      />
    </Screen>
  );
}

/** What came too late can still be sent. */
function ordersIn(orders: readonly ReportOrder[]) {
  // Filtering makes a new array and keeps the incoming order. Only toWrite is sorted afterwards;
  // missed and sent stay as they were received.
  const having = (...wanted: ReportOrder['status'][]) =>
    orders.filter(({ status }) => wanted.includes(status));
  return {
    toWrite: having('in_progress', 'awaiting_details').toSorted(byDue),
    missed: having('late_refunded'),
    sent: having('delivered'),
  };
}

interface OrdersProps {
  communityId: string;
  /** All orders, of which each list shows its own. */
  orders: readonly ReportOrder[];
}

export function OrdersToWrite({ communityId, orders }: OrdersProps) {
  const words = useStrings().nicheA.consultManage.write;
  return <Orders title={words.toWrite} communityId={communityId} orders={ordersIn(orders).toWrite} />;
}

export function OrdersWritten({ communityId, orders }: OrdersProps) {
  const words = useStrings().nicheA.consultManage.write;
  const { missed, sent } = ordersIn(orders);
  return (
    <>
      <Orders title={words.missed} communityId={communityId} orders={missed} />
      <Orders title={words.sent} communityId={communityId} orders={sent} />
    </>
  );
}

// Runs once as the module loads, before either section is rendered.
for (const lists of [OrdersToWrite, OrdersWritten]) asStackLabel(lists);

function Orders({ title, communityId, orders }: OrdersProps & { title: string }) {
  // No heading stands over an empty list, so OrdersWritten may show one section, both or nothing.
  if (orders.length === 0) return null;
  return (
    <>
      <SectionLabel text={title} count={orders.length} />
      <FirstRows rows={orders}>
        {(shown) => (
          <Card kind="list" divided>
            {shown.map((o) => (
              <OrderRow key={o.id} communityId={communityId} o={o} />
            ))}
          </Card>
        )}
      </FirstRows>
    </>
  );
}

const styles = StyleSheet.create({
  body: { paddingBottom: 0 },
  row: { paddingHorizontal: pageX },
});
