import { StyleSheet, View } from 'react-native';

import type { Order } from '@/contract/orders';
import { useTimely } from '@/core/clock/useTimely';
import { useStrings } from '@/core/locale/useStrings';
import { Button } from '@/kit/buttons/Button';
import { Card } from '@/kit/cards/Card';
import { Icon } from '@/kit/icons/Icon';
import { Text } from '@/kit/text/Text';

import { canPayNow, useHoldUntil } from '../orders/hold';

interface UnpaidOrderNoteProps {
  order: Pick<Order, 'status' | 'createdAt'>;
  paying: boolean;
  /** An earlier payment may still arrive. */
  isOpen: boolean;
  onPayNow: () => void;
}

export function UnpaidOrderNote({ order, paying, isOpen, onPayNow }: UnpaidOrderNoteProps) {
  const { checkout, community, orders } = useStrings();
  const holdUntil = useHoldUntil();
  const isPending = order.status === 'pending';
  const hint = isPending ? orders.paymentPendingHint : orders.paymentFailedHint;
  const payable = useTimely((now) => canPayNow(order, now));
  return (
    <Card tone="soft">
      <View style={styles.line}>
        <Icon name={isPending ? 'clock' : 'alert-circle'} size={18} color={isPending ? 'muted' : 'danger'} />
        <Text variant="h">
          {isOpen ? checkout.checking : isPending ? orders.paymentPending : orders.paymentFailed}
        </Text>
      </View>
      <Text variant="note" tone="muted">
        {isOpen ? checkout.notConfirmed : hint}
      </Text>
      {payable && isPending ? (
        <Text variant="note">{community.orders.heldUntil(holdUntil(order.createdAt))}</Text>
      ) : null}
      {payable ? (
        <Button
          send
          icon="credit-card"
          variant={isOpen ? 'secondary' : 'primary'}
          title={paying ? orders.paying : orders.payNow}
          loading={paying}
          onPress={onPayNow}
        />
      ) : null}
    </Card>
  );
}

const styles = StyleSheet.create({ line: { flexDirection: 'row', alignItems: 'center', gap: 8 } });
