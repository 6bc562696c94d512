import { StyleSheet, View } from 'react-native';

import type { Order } from '@/contract/orders';
import { useTimely } from '@/core/clock/useTimely';
import { useStrings } from '@/core/locale/useStrings';
import type { EarlierPayment } from '@/features/payments/open/useOpenPayment';
import { Button } from '@/kit/buttons/Button';
import { Card } from '@/kit/cards/Card';
import { Icon } from '@/kit/icons/Icon';
import { Text } from '@/kit/text/Text';

import { canPayNow, isHeldForADay, useHoldUntil } from '../orders/hold';

interface UnpaidOrderNoteProps {
  order: Pick<Order, 'status' | 'createdAt' | 'items'>;
  paying: boolean;
  earlier: EarlierPayment;
  onPayNow: () => void;
}

export function UnpaidOrderNote({ order, paying, earlier, onPayNow }: UnpaidOrderNoteProps) {
  const {
    checkout,
    community: { orders: words },
    orders,
  } = useStrings();
  const holdUntil = useHoldUntil();
  const isPending = order.status === 'pending';
  const payable = useTimely((now) => canPayNow(order, now));
  let title = isPending ? orders.paymentPending : orders.paymentFailed;
  let text = isPending ? orders.paymentPendingHint : orders.paymentFailedHint;
  if (earlier === 'late' && payable) [title, text] = [checkout.noneArrived, checkout.noneArrivedHint];
  if (earlier === 'awaited') [title, text] = [checkout.checking, checkout.notConfirmed];
  return (
    <Card tone="soft">
      <View style={styles.line}>
        <Icon name={isPending ? 'clock' : 'alert-circle'} size={18} color={isPending ? 'muted' : 'danger'} />
        <Text variant="h">{title}</Text>
      </View>
      <Text variant="note" tone="muted">
        {text}
      </Text>
      {payable && isPending && isHeldForADay(order) ? (
        <Text variant="note">{words.heldUntil(holdUntil(order.createdAt))}</Text>
      ) : null}
      {payable ? (
        <Button
          send
          icon="credit-card"
          variant={earlier === 'awaited' ? 'secondary' : 'primary'}
          title={paying ? orders.paying : orders.payNow}
          loading={paying}
          onPress={onPayNow}
        />
      ) : null}
    </Card>
  );
}

const styles = StyleSheet.create({ line: { flexDirection: 'row', alignItems: 'center', gap: 8 } });
