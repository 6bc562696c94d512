/*
 * Holds the cards that make up an order's page: its buyer, the reason for a return, where the
 * parcel goes, and the money. Each takes its data as props and writes nothing. Said and MoneyRow
 * are the shared lines inside them, and the styles at the end serve them all. Amounts arrive in
 * paise and are formatted on the way into a row.
 */
import { StyleSheet, View } from 'react-native';

import type { Address } from '@/contract/address';
import type { MarketOrder, OrderReturn, SellerOrder } from '@/contract/marketOrders';
import { rupees } from '@/core/format/rupees';
import { shortDate } from '@/core/format/shortDate';
import { useStrings } from '@/core/locale/useStrings';
import { Card } from '@/kit/cards/Card';
import { AddressLines } from '@/kit/forms/AddressLines';
import { Icon } from '@/kit/icons/Icon';
import { Tag } from '@/kit/marks/Tag';
import { PersonPhoto } from '@/kit/people/PersonPhoto';
import { Hair } from '@/kit/rows/Hair';
import { Row } from '@/kit/rows/Row';
import { Text } from '@/kit/text/Text';
import { publicAssetUrl } from '@/media/publicAssetUrl';

import { orderTag } from './orderList';

export function BuyerCard({ order }: { order: SellerOrder }) {
  const strings = useStrings();
  const { sell } = strings.community;
  const { name, avatarKey } = order.buyer;
  // An order may have no tag, and the right side of the row then stays empty.
  const tag = orderTag(strings, order);
  return (
    <Card kind="list">
      <Row
        leading={<PersonPhoto name={name} uri={publicAssetUrl(avatarKey)} size={44} />}
        title={name}
        meta={sell.order.orderedOn(shortDate(order.createdAt))}
        right={tag ? <Tag {...tag} /> : undefined}
      />
    </Card>
  );
}

const Said = ({ label, words }: { label: string; words: string }) => (
  <View style={styles.said}>
    <Text variant="note" tone="muted">
      {label}
    </Text>
    <Text>{words}</Text>
  </View>
);

/**
 * The seller's own answer appears once the return carries a decision note; until then the buyer's
 * reason stands alone.
 */
export function ReasonCard({ back }: { back: OrderReturn }) {
  const texts = useStrings().community.sell.returns;
  return (
    <Card>
      <Said label={texts.reason} words={back.reason} />
      {back.decisionNote ? <Said label={texts.yourAnswer} words={back.decisionNote} /> : null}
    </Card>
  );
}

export function SendTo({ order, address }: { order: MarketOrder; address: Address }) {
  const texts = useStrings().community.sell.order;
  const { giftWrap, parcelGift } = order;
  // Each entry is a text when the wish was made and a falsy value when not. The filter drops the
  // latter, so the join leaves no blank lines, and an order without wishes shows no bold text at
  // all.
  const wishes = [
    giftWrap && texts.giftWrap,
    parcelGift?.hidePrice && texts.hidePrice,
    parcelGift?.note && texts.giftNote(parcelGift.note),
  ].filter(Boolean);
  return (
    <Card>
      <View style={styles.said}>
        <Text variant="note" tone="muted">
          {texts.sendTo}
        </Text>
        <AddressLines a={address} />
      </View>
      {wishes.length > 0 ? <Text weight="bold">{wishes.join('\n')}</Text> : null}
    </Card>
  );
}

interface MoneyRowProps {
  label: string;
  value: string;
  /**
   * Sets the arrow and its colour, no more. The minus sign is not added by the row, so a caller
   * with an outgoing amount writes it into value.
   */
  dir: 'in' | 'out';
  strong?: boolean;
}

const MoneyRow = ({ label, value, dir, strong = false }: MoneyRowProps) => (
  <View style={styles.money}>
    <Icon
      name={dir === 'in' ? 'arrow-down-left' : 'arrow-up-right'}
      size={16}
      color={dir === 'in' ? 'success' : 'muted'}
    />
    <Text
      numberOfLines={1}
      tone={strong ? 'ink' : 'muted'}
      weight={strong ? 'bold' : undefined}
      style={styles.grows}
    >
      {label}
    </Text>
    <Text tone={strong ? 'success' : 'ink'} weight={strong ? 'bold' : 'semibold'}>
      {value}
    </Text>
  </View>
);

/**
 * Rows for delivery, discount and refund appear only above zero. The total is the order's own
 * figure and is not summed up here, so the rows above it explain it but do not decide it.
 */
export function OrderMoney({ order }: { order: MarketOrder }) {
  const texts = useStrings().community.sell.order;
  const { items, discountPaise, shippingPaise, totalPaise, refundedPaise, couponCode, paidAt } = order;
  // Two items at 25,000 paise and one at 10,000 give 60,000, before delivery and discount.
  const itemsPaise = items.reduce((sum, item) => sum + item.unitPricePaise * item.quantity, 0);
  // With a coupon the label reads as the discount word, a dot and the code. Without one the filter
  // leaves the word alone, with no loose dot.
  const discount = [texts.discount, couponCode].filter(Boolean).join(' · ');
  return (
    <Card>
      <MoneyRow dir="in" label={texts.items} value={rupees(itemsPaise)} />
      {shippingPaise > 0 ? <MoneyRow dir="in" label={texts.delivery} value={rupees(shippingPaise)} /> : null}
      {discountPaise > 0 ? <MoneyRow dir="out" label={discount} value={`−${rupees(discountPaise)}`} /> : null}
      <Hair />
      <MoneyRow
        dir="in"
        strong={!!paidAt}
        label={paidAt ? texts.paid : texts.unpaid}
        value={rupees(totalPaise)}
      />
      {refundedPaise > 0 ? (
        <MoneyRow dir="out" label={texts.refunded} value={`−${rupees(refundedPaise)}`} />
      ) : null}
    </Card>
  );
}

const styles = StyleSheet.create({
  said: { gap: 2 },
  money: { flexDirection: 'row', alignItems: 'center', gap: 10 },
  grows: { flex: 1 },
});
