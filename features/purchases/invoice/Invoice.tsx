/*
 * Reads one order and shows it as a page with its bill, the actions that fit its state and, once
 * it has an invoice number, a download button. The read decides first between loading, failed,
 * missing and found; only a found order reaches the body. The access check is not a route of its
 * own but takes the place of the page while a local flag is set. What the body offers follows from
 * the order's community, payment, gift and invoice fields.
 */
import { queryOptions, useQuery } from '@tanstack/react-query';
import { useRouter } from 'expo-router';
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';

import type { Order } from '@/contract/orders';
import { answerOf } from '@/core/api/answerOf';
import { api } from '@/core/api/api';
import { typedKey } from '@/core/cache/typedKey';
import { useSuspended } from '@/core/communities/useSuspended';
import { useStrings } from '@/core/locale/useStrings';
import { askSellerHref, orderHelpHref } from '@/features/market/marketHrefs';
import { isKept } from '@/features/market/orders/orderFiles';
import { usePayNow } from '@/features/market/orders/usePayNow';
import { UnpaidOrderNote } from '@/features/market/tracking/UnpaidOrderNote';
import { YoureIn } from '@/features/payments/included/YoureIn';
import { Button } from '@/kit/buttons/Button';
import { Card } from '@/kit/cards/Card';
import { KitTile } from '@/kit/cards/KitTile';
import { Row } from '@/kit/rows/Row';
import { EmptyState } from '@/kit/states/EmptyState';
import { ListState } from '@/kit/states/ListState';
import { Text } from '@/kit/text/Text';
import { isMissing } from '@/shell/LoadFailed';
import { toHref } from '@/shell/toHref';

import { PURCHASES_HREF } from '../purchaseHrefs';
import { PurchasePage } from '../PurchasePage';
import { titleOfOrder } from '../orders/orderList';
import { AccessCheck } from './AccessCheck';
import { Bill } from './Bill';
import { GiftReceiver } from './GiftReceiver';
import { InvoiceBuyerSheet } from './InvoiceBuyerSheet';
import { useInvoiceDownload } from './useInvoiceDownload';

/**
 * The order id is part of the key, so each order has its own cache entry under the shared 'me',
 * 'orders' beginning.
 */
const orderQuery = (orderId: string) =>
  queryOptions({
    queryKey: typedKey('me', 'orders', 'one', orderId),
    queryFn: () => answerOf(api.GET('/v1/orders/{orderId}', { params: { path: { orderId } } })),
  });

/**
 * Shown in place of an invoice number: an unpaid order gets a way to pay, any other status only a
 * line of text.
 */
function NoInvoiceYet({ order }: { order: Order }) {
  const { orders } = useStrings();
  // Called before the status is looked at, because hooks must run in the same order on every
  // render, even for orders that need no payment.
  const { mutate, isPending, earlier } = usePayNow(order);
  if (order.status === 'pending' || order.status === 'failed')
    return <UnpaidOrderNote order={order} paying={isPending} earlier={earlier} onPayNow={mutate} />;
  return (
    <Text tone="muted" style={styles.none}>
      {orders.noInvoice}
    </Text>
  );
}

function InvoiceBody({ order, onCheck }: { order: Order; onCheck: () => void }) {
  const router = useRouter();
  const { orders, convMoneyB } = useStrings();
  const [editsBuyer, setEditsBuyer] = useState(false);
  const { communityId, invoiceNumber } = order;
  // While a report about the seller is looked into, the platform's own people help.
  const { suspended } = useSuspended(communityId);
  // Holds a string and not a boolean; both the community id and the invoice number must be there
  // for the business details to be offered.
  const takesGstin = communityId && invoiceNumber;
  // What a gift opens is open to somebody else.
  const isGift = order.items.some(({ giftFor }) => giftFor);
  // Gives the first item whose gift still waits, and only while the order is kept. The receiver
  // row below edits that one.
  const waiting = isKept(order) && order.items.find(({ giftWaits }) => giftWaits);
  // Guards both the welcome block and the access check. One gift among the items is enough to hide
  // them for the whole order.
  const opensThings = communityId && !isGift && isKept(order);
  // Becomes a path only when the order has both a community and a report; otherwise it is falsy
  // and the row is dropped.
  const reportPage =
    communityId && order.reportId && `/community/${communityId}/consult/reports/${order.reportId}`;
  // The card of actions hangs on paidAt, so an unpaid order shows just the payment note and the
  // bill. Help goes to the seller when there is a community that is not suspended, and to the
  // order help in all other cases.
  return (
    <View style={styles.blocks}>
      {invoiceNumber ? null : <NoInvoiceYet order={order} />}
      <Bill order={order} />
      {opensThings ? <YoureIn orderId={order.id} /> : null}
      {order.paidAt ? (
        <Card kind="list" divided>
          {reportPage ? (
            <Row
              leading={<KitTile icon="file" />}
              title={orders.invoice.report}
              meta={orders.invoice.reportMeta}
              chevron
              onPress={() => router.push(toHref(reportPage))}
            />
          ) : null}
          {communityId && waiting ? (
            <GiftReceiver communityId={communityId} orderId={order.id} gift={waiting} />
          ) : null}
          {takesGstin ? (
            <Row
              leading={<KitTile icon="briefcase" />}
              title={order.invoiceBuyer ? orders.invoice.changeGst : orders.invoice.addGst}
              meta={orders.invoice.gstMeta}
              chevron
              onPress={() => setEditsBuyer(true)}
            />
          ) : null}
          {opensThings ? (
            <Row
              leading={<KitTile icon="shield" />}
              title={convMoneyB.buyPay20.titleCheckMyAccess}
              meta={orders.access.rowMeta}
              wrap
              chevron
              onPress={onCheck}
            />
          ) : null}
          <Row
            leading={<KitTile icon="help" />}
            title={orders.invoice.help}
            chevron
            onPress={() =>
              router.push(
                communityId && !suspended
                  ? askSellerHref(communityId, order.id, titleOfOrder(order, orders))
                  : orderHelpHref(titleOfOrder(order, orders)),
              )
            }
          />
        </Card>
      ) : null}
      {editsBuyer && communityId ? (
        <InvoiceBuyerSheet order={order} communityId={communityId} onClose={() => setEditsBuyer(false)} />
      ) : null}
    </View>
  );
}

/** One order as a bill. */
export function Invoice({ orderId }: { orderId: string }) {
  const router = useRouter();
  const { orders, polishL } = useStrings();
  const read = useQuery(orderQuery(orderId));
  const download = useInvoiceDownload();
  // Kept above the early returns with the other hooks, so the flag outlives the switch to the
  // check and back.
  const [isChecking, setIsChecking] = useState(false);
  const order = read.data;
  const top = { title: orders.invoiceTitle, subtitle: polishL.purchasesCrumb };

  // Tests for data before the error, so an order already read stays visible when a later refresh
  // fails. Without data, a missing order gets its own message and a way back, while loading and
  // other errors go to ListState, which is given the whole query.
  if (!order)
    return (
      <PurchasePage {...top} purpose={read.error ? polishL.invoicePurpose : undefined}>
        {read.error && isMissing(read.error) ? (
          <EmptyState
            kitIcon="file"
            icon="file-text"
            title={polishL.noOrderTitle}
            body={polishL.noOrderInvoice}
            action={polishL.goToPurchases}
            actionVariant="secondary"
            onAction={() => router.replace(PURCHASES_HREF)}
          />
        ) : (
          <ListState query={read} />
        )}
      </PurchasePage>
    );
  // Going back unmounts the check, so opening it again asks the server anew.
  if (isChecking) return <AccessCheck order={order} onBack={() => setIsChecking(false)} />;

  const number = order.invoiceNumber;
  // Without an invoice number this is falsy and the page has no bar. The number travels along
  // because the download names its file after it.
  const bar = number && (
    <Button
      kitIcon="download"
      title={orders.invoice.downloadPdf}
      loading={download.isPending}
      onPress={() => download.mutate({ orderId, number })}
    />
  );
  return (
    <PurchasePage {...top} bar={bar}>
      <InvoiceBody order={order} onCheck={() => setIsChecking(true)} />
    </PurchasePage>
  );
}

const styles = StyleSheet.create({ blocks: { gap: 14 }, none: { marginHorizontal: 12 } });
