import { useRouter } from 'expo-router';
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

import type { MarketOrder } from '@/contract/marketOrders';
import { rupees } from '@/core/format/rupees';
import { shortDateTime } from '@/core/format/shortDate';
import { useStrings } from '@/core/locale/useStrings';
import { Card } from '@/kit/cards/Card';
import { KitIcon } from '@/kit/icons/KitIcon';
import { Press } from '@/kit/press/Press';
import { Hair } from '@/kit/rows/Hair';
import { Text } from '@/kit/text/Text';
import { useTheme } from '@/kit/theme/useTheme';
import { toHref } from '@/shell/toHref';

import { BillLine } from '../kit/BillLine';
import { returnBy } from './useReturnRequest';

const DetailLine = ({ label, value }: { label: string; value: string }) => (
  <View style={styles.line}>
    <Text variant="note" tone="muted" style={styles.label}>
      {label}
    </Text>
    <Text variant="note">{value}</Text>
  </View>
);

interface OrderDetailsProps {
  order: MarketOrder;
  /** Beneath the address. */
  children?: ReactNode;
}

/** The bill of an order, and where it goes. */
export function OrderDetails({ order, children }: OrderDetailsProps) {
  const router = useRouter();
  const { c } = useTheme();
  const {
    community: { orders },
    market,
  } = useStrings();
  const texts = orders.details;
  const { items, discountPaise, shippingPaise, totalPaise, refundedPaise, shippingAddress: to } = order;
  const itemsPaise = items.reduce((sum, item) => sum + item.unitPricePaise * item.quantity, 0);
  const until = returnBy(order);
  return (
    <Card>
      <DetailLine label={texts.ordered} value={shortDateTime(order.createdAt)} />
      {until ? <DetailLine label={texts.returnBy} value={shortDateTime(until)} /> : null}
      <DetailLine label={texts.items} value={rupees(itemsPaise)} />
      {discountPaise > 0 ? <DetailLine label={texts.discount} value={`−${rupees(discountPaise)}`} /> : null}
      {order.physical ? (
        <DetailLine
          label={order.giftWrap ? texts.deliveryAndWrap : texts.delivery}
          value={shippingPaise ? rupees(shippingPaise) : market.free}
        />
      ) : null}
      <BillLine label={texts.total} value={rupees(totalPaise)} />
      {refundedPaise > 0 ? <BillLine green label={texts.refunded} value={rupees(refundedPaise)} /> : null}
      {to ? (
        <>
          <Hair />
          <View>
            <Text variant="note" tone="muted">
              {order.parcelGift ? texts.giftFor : texts.sendTo}
            </Text>
            <Text>
              {[to.name, to.line1, to.line2, to.city, `${to.state} ${to.pincode}`].filter(Boolean).join(', ')}
            </Text>
            {children}
          </View>
        </>
      ) : null}
      {order.invoiceNumber ? (
        <>
          <Hair />
          <Press role="link" style={styles.link} onPress={() => router.push(toHref(`/invoices/${order.id}`))}>
            <Text style={styles.label}>{texts.invoice}</Text>
            <KitIcon name="chev" size={18} color={c.meta} />
          </Press>
        </>
      ) : null}
    </Card>
  );
}

const styles = StyleSheet.create({
  line: { flexDirection: 'row', gap: 12 },
  link: { flexDirection: 'row', alignItems: 'center', gap: 12, minHeight: 44 },
  label: { flex: 1 },
});
