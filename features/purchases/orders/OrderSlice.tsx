/*
 * Renders a run of orders as one piece of a longer card, so that a list can mount the card bit by
 * bit. Each order is turned into a status word, and that word's key decides both its colour and
 * what a press on it does; a press on the rest of the row opens the order. The component is
 * memoised, so it gains from callers that keep the rows and the three handlers stable.
 */
import { memo } from 'react';
import { StyleSheet, View } from 'react-native';

import type { Order } from '@/contract/orders';
import { rupees } from '@/core/format/rupees';
import { useStrings } from '@/core/locale/useStrings';
import { StatusWord } from '@/features/market/orders/StatusWord';
import { useCommunityLookup } from '@/features/market/orders/useCommunityLookup';
import { type OrderWord, type WordTone, useOrderWord } from '@/features/market/orders/useOrderWord';
import { CardCell } from '@/kit/cards/CardCell';
import { Hair } from '@/kit/rows/Hair';
import { Row } from '@/kit/rows/Row';
import { Text } from '@/kit/text/Text';
import { typeStyle } from '@/kit/text/typeScale';
import { useTheme } from '@/kit/theme/useTheme';

import { SellerMark } from '../SellerMark';
import { titleOfOrder } from './orderList';

interface OrderSliceProps {
  rows: readonly Order[];
  /**
   * Marks the piece at the top of the card, whose first row gets no divider. In later pieces the
   * first row draws one, which keeps the lines unbroken where two pieces meet.
   */
  first: boolean;
  last: boolean;
  onOpen: (order: Order) => void;
  onState: (order: Order) => void;
  onTrack: (order: Order) => void;
}

/**
 * Packing is gold whatever the status. A paid order whose key is 'other' turns green, and
 * everything else keeps the tone that came with the word.
 */
function toneOf({ status }: Order, { key, tone }: OrderWord): WordTone {
  if (key === 'packing') return 'gold';
  return status === 'paid' && key === 'other' ? 'green' : tone;
}

/** A few orders as one piece of the list's card. */
export const OrderSlice = memo(function OrderSlice({
  rows,
  first,
  last,
  onOpen,
  onState,
  onTrack,
}: OrderSliceProps) {
  const { c } = useTheme();
  const { orders } = useStrings();
  const wordOf = useOrderWord();
  const communityOf = useCommunityLookup();
  // Maps each word key to its handler; null means that the word is plain text. Packing and on the
  // way share one handler, and an order to pay goes to tracking.
  const onWord = { packing: onState, onWay: onState, toPay: onTrack, delivered: null, other: null };
  return (
    <CardCell first={first} last={last}>
      {rows.map((order, at) => {
        const word = wordOf(order);
        // Orders outside a community never get a pressable word, even when their key has a
        // handler.
        const press = order.communityId ? onWord[word.key] : null;
        return (
          <View key={at}>
            {first && at === 0 ? null : <Hair />}
            <Row
              big
              // Only its time tells a call from others of its name.
              wrap={order.items.some(({ kind }) => kind === 'booking')}
              role="link"
              leading={
                <SellerMark
                  community={communityOf(order.communityId)}
                  icon={order.communityId ? 'bag' : 'rupee'}
                />
              }
              title={titleOfOrder(order, orders)}
              meta={
                <View style={styles.word}>
                  <StatusWord
                    plain
                    text={word.word}
                    tone={toneOf(order, word)}
                    onPress={press ? () => press(order) : undefined}
                  />
                </View>
              }
              right={
                <Text numberOfLines={1} style={[typeStyle('rowUnread'), { color: c.ink }]}>
                  {rupees(order.totalPaise)}
                </Text>
              }
              onPress={() => onOpen(order)}
            />
          </View>
        );
      })}
    </CardCell>
  );
});

const styles = StyleSheet.create({ word: { alignSelf: 'flex-start' } });
