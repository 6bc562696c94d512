import { StyleSheet, View } from 'react-native';

import type { Order } from '@/contract/orders';
import { useStrings } from '@/core/locale/useStrings';
import { Button } from '@/kit/buttons/Button';
import { Card } from '@/kit/cards/Card';
import { Icon } from '@/kit/icons/Icon';
import { Text } from '@/kit/text/Text';

import { canPayNow, useHoldUntil } from '../orders/hold';
import { useIsUnconfirmed } from '../orders/useUnconfirmed';

interface UnpaidOrderNoteProps {
  order: Pick<Order, 'id' | 'status' | 'createdAt'>;
  paying: boolean;
  onPayNow: () => void;
}

export function UnpaidOrderNote({ order, paying, onPayNow }: UnpaidOrderNoteProps) {
  const { checkout, community, orders } = useStrings();
  const holdUntil = useHoldUntil();
  const isPending = order.status === 'pending';
  const mayHavePaid = useIsUnconfirmed(order.id) && isPending && !paying;
  const hint = isPending ? orders.paymentPendingHint : orders.paymentFailedHint;
  const payable = canPayNow(order);
  return (
    <Card tone="soft">
      <View style={styles.line}>
        <Icon name={isPending ? 'clock' : 'alert-circle'} size={18} color={isPending ? 'muted' : 'danger'} />
        <Text variant="h">{isPending ? orders.paymentPending : orders.paymentFailed}</Text>
      </View>
      <Text variant="note" tone="muted">
        {mayHavePaid ? checkout.notConfirmed : hint}
      </Text>
      {payable && isPending ? (
        <Text variant="note">{community.orders.heldUntil(holdUntil(order.createdAt))}</Text>
      ) : null}
      {payable ? (
        <Button
          send
          icon="credit-card"
          variant={mayHavePaid ? 'secondary' : 'primary'}
          title={paying ? orders.paying : orders.payNow}
          loading={paying}
          onPress={onPayNow}
        />
      ) : null}
    </Card>
  );
}

const styles = StyleSheet.create({ line: { flexDirection: 'row', alignItems: 'center', gap: 8 } });
