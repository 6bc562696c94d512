/*
 * Draws one order as a card: its items, then the sums, then the invoice details if there is an
 * invoice number. All amounts come from the order in paise and are turned into text only when
 * shown. The seller's name may need a community lookup, and the buyer's name may come from the
 * session, so those two lines depend on more than the order.
 */
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

import type { Order } from '@/contract/orders';
import { useCommunity } from '@/core/communities/useCommunity';
import { rupees } from '@/core/format/rupees';
import { shortDate, shortDateTime } from '@/core/format/shortDate';
import { useStrings } from '@/core/locale/useStrings';
import { useAuth } from '@/core/session/useAuth';
import { statusWords } from '@/features/market/orders/useOrderWord';
import { Card } from '@/kit/cards/Card';
import { Tag, type TagTone } from '@/kit/marks/Tag';
import { Hair } from '@/kit/rows/Hair';
import { Text } from '@/kit/text/Text';

import { nameOfItem } from '../orders/orderList';

interface LineProps {
  label: ReactNode;
  value: ReactNode;
}

/**
 * The value is held to 65% of the width and wraps to the right, which leaves room for the label
 * beside a long company name.
 */
const Line = ({ label, value }: LineProps) => (
  <View style={styles.line}>
    <Text variant="note" tone="muted" style={styles.label}>
      {label}
    </Text>
    <Text variant="note" style={styles.value}>
      {value}
    </Text>
  </View>
);

/**
 * Here the value has no width limit, so the label is the side that gives way.
 */
const AmountLine = ({ label, value }: LineProps) => (
  <View style={styles.line}>
    <Text tone="meta" style={styles.label}>
      {label}
    </Text>
    <Text>{value}</Text>
  </View>
);

/**
 * A status that is not listed yields undefined, which leaves the tone to Tag.
 */
const TONES: Partial<Record<Order['status'], TagTone>> = {
  paid: 'mint',
  delivered: 'mint',
  pending: 'gold',
  failed: 'danger',
};

/** An order's items and sums; with an invoice also its number and its two parties. */
export function Bill({ order }: { order: Order }) {
  const strings = useStrings();
  const { orders, market } = strings;
  const texts = orders.invoice;
  // An order that carries its seller's name needs no lookup, so null goes in place of the
  // community id.
  const community = useCommunity(order.sellerName ? null : order.communityId).data;
  const myName = useAuth((auth) => auth.session?.account.displayName);
  const { invoiceNumber, invoiceBuyer, paidAt, discountPaise, shippingPaise, refundedPaise } = order;
  // The first item with a receiver decides the line, so at most one receiver is shown.
  const giftFor = order.items.find((item) => item.giftFor)?.giftFor;
  // The order's own seller name comes first, then the community's. The fixed name is only for
  // orders outside a community; while a community's name is unknown this stays undefined and the
  // line is left out.
  const seller = order.sellerName ?? (order.communityId ? community?.name : 'zelmora');
  // Two pieces at 49900 paise show as rupees(99800) with " × 2" after the name; a single piece
  // shows no count. The discount is a positive number and gets its minus sign here. The total is
  // taken from the order, not added up, and a refund appears below it without lowering it.
  return (
    <Card style={styles.card}>
      <View>
        <View style={styles.line}>
          <Text role="heading" variant="subheading" style={styles.label}>
            {orders.items}
          </Text>
          <Tag label={statusWords(order, strings)} tone={TONES[order.status]} />
        </View>
        <Text variant="caption" tone="muted">
          {shortDate(order.createdAt)}
        </Text>
      </View>
      <Hair />
      {order.items.map(({ id, variantLabel, quantity, unitPricePaise, ...item }) => (
        <AmountLine
          key={id}
          label={`${[nameOfItem(item, orders), variantLabel].filter(Boolean).join(' · ')}${quantity > 1 ? ` × ${quantity}` : ''}`}
          value={rupees(unitPricePaise * quantity)}
        />
      ))}
      {discountPaise > 0 ? (
        <AmountLine
          label={[texts.discount, order.couponCode].filter(Boolean).join(' · ')}
          value={`−${rupees(discountPaise)}`}
        />
      ) : null}
      {shippingPaise > 0 ? (
        <AmountLine
          label={order.giftWrap ? texts.deliveryAndWrap : texts.delivery}
          value={rupees(shippingPaise)}
        />
      ) : null}
      <Hair />
      <View style={styles.line}>
        <Text variant="subheading" style={styles.label}>
          {market.total}
        </Text>
        <Text variant="subheading">{rupees(order.totalPaise)}</Text>
      </View>
      {refundedPaise > 0 ? <AmountLine label={texts.refunded} value={rupees(refundedPaise)} /> : null}
      {invoiceNumber || giftFor ? <Hair /> : null}
      {invoiceNumber ? (
        <>
          <Line label={texts.number} value={invoiceNumber} />
          {paidAt ? <Line label={texts.paidOn} value={shortDateTime(paidAt)} /> : null}
          {seller ? <Line label={texts.soldBy} value={seller} /> : null}
          <Line label={texts.billedTo} value={invoiceBuyer?.company ?? myName} />
          {invoiceBuyer ? <Line label={texts.gstin} value={invoiceBuyer.gstin} /> : null}
        </>
      ) : null}
      {giftFor ? <Line label={texts.giftFor} value={giftFor} /> : null}
    </Card>
  );
}

const styles = StyleSheet.create({
  card: { gap: 10 },
  line: { flexDirection: 'row', alignItems: 'flex-start', gap: 12 },
  label: { flex: 1 },
  value: { maxWidth: '65%', textAlign: 'right' },
});
