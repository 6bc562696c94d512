/*
 * Shows the one order a list was opened for, with buttons to pay or cancel it while it is pending
 * or failed. Once it has another status the card gives way to what the payment opened, or to
 * nothing if it was never paid. Whether payment is still possible is worked out from the order and
 * the current time.
 */
import { StyleSheet, View } from 'react-native';

import type { Order } from '@/contract/orders';
import { rupees } from '@/core/format/rupees';
import { useStrings } from '@/core/locale/useStrings';
import { canPayNow, isHeldForADay, useHoldUntil } from '@/features/market/orders/hold';
import { useCancelPendingOrder } from '@/features/market/orders/useCancelPendingOrder';
import { usePayNow } from '@/features/market/orders/usePayNow';
import { YoureIn } from '@/features/payments/included/YoureIn';
import { CheckingNote } from '@/features/payments/open/CheckingNote';
import { Button } from '@/kit/buttons/Button';
import { ButtonRow } from '@/kit/buttons/ButtonRow';
import { Card } from '@/kit/cards/Card';
import { Text } from '@/kit/text/Text';
import { useNow } from '@/kit/useNow';

import { titleOfOrder } from './orderList';

/** The order that the list was opened for: pay it, or give it up. */
export function OrderToPay({ order }: { order: Order }) {
  const {
    orders,
    community: { orders: words },
  } = useStrings();
  const holdUntil = useHoldUntil();
  const { mutate, isPending, earlier } = usePayNow(order);
  const cancel = useCancelPendingOrder();
  const now = useNow();
  // When this is false the text says that the order has lapsed and the pay button goes, but
  // cancelling stays possible.
  const isHeld = canPayNow(order, now);
  // Has to stay below all the hooks: the status can change while this is mounted, and an earlier
  // return would change how many of them run.
  if (order.status !== 'pending' && order.status !== 'failed')
    return order.paidAt ? <YoureIn orderId={order.id} /> : null;

  const waits = isHeldForADay(order)
    ? words.heldUntil(holdUntil(order.createdAt, now))
    : orders.paymentPendingHint;
  // A failed payment has its own line, which goes before either waiting text.
  const held = order.status === 'failed' ? words.state.failedLine : waits;
  // While an earlier payment is still awaited, the note appears and the pay button steps back to
  // secondary, yet it can still be pressed. Cancelling is blocked while a payment is being
  // started.
  return (
    <Card style={styles.card}>
      <View style={styles.line}>
        <Text variant="subheading" style={styles.title}>
          {titleOfOrder(order, orders)}
        </Text>
        <Text variant="subheading">{rupees(order.totalPaise)}</Text>
      </View>
      <Text variant="m">{isHeld ? held : words.lapsed}</Text>
      {earlier === 'awaited' ? <CheckingNote /> : null}
      <ButtonRow style={styles.buttons}>
        <Button
          variant="secondary"
          title={orders.list.cancel}
          disabled={isPending}
          onPress={() => cancel.mutate(order.id)}
        />
        {isHeld ? (
          <Button
            variant={earlier === 'awaited' ? 'secondary' : 'primary'}
            title={isPending ? orders.paying : orders.payNow}
            loading={isPending}
            onPress={mutate}
          />
        ) : null}
      </ButtonRow>
    </Card>
  );
}

const styles = StyleSheet.create({
  card: { gap: 8 },
  line: { flexDirection: 'row', gap: 12 },
  title: { flex: 1 },
  buttons: { marginTop: 6 },
});
