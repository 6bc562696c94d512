/*
 * Shows up to three ways to help with an order: write to the buyer, refund, or call off. Each has
 * its own condition, worked out from the order and the member's rights before anything is drawn.
 * Writing happens here through useMessageMember, while the refund sheet and CallOffButton do their
 * own work.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';

import type { SellerOrder } from '@/contract/marketOrders';
import { useMay } from '@/core/communities/useMay';
import { firstName } from '@/core/format/firstName';
import { useStrings } from '@/core/locale/useStrings';
import { useMessageMember } from '@/features/inbox/tools/useMessageMember';
import { canRefund, isOwnOrder } from '@/features/money/orders/refund';
import { Button } from '@/kit/buttons/Button';
import { showToast } from '@/kit/dialogs/showToast';
import { lateSheet } from '@/kit/sheet/lateSheet';

import { CallOffButton } from './CallOffButton';

/**
 * Imported on demand, so the sheet's code stays out of the first load of this page.
 */
const RefundSheet = lateSheet(async () => (await import('./RefundSheet')).RefundSheet);

interface OrderHelpProps {
  communityId: string;
  order: SellerOrder;
}

/** What helps with a parcel that can't go out as it was ordered: a word with its buyer, or the money back. */
export function OrderHelp({ communityId, order }: OrderHelpProps) {
  const { orders, community } = useStrings();
  const { name, membershipId } = order.buyer;
  const message = useMessageMember(communityId);
  const mayWrite = useMay(communityId)('inbox.manage');
  const [refunding, setRefunding] = useState(false);
  // A return that is open is decided, and paid back, by its own answer.
  const refundable = canRefund(order) && order.status !== 'return_requested';
  // A free order has no money to give back, so it is ended by calling it off. One's own order is
  // left out.
  const isFreeParcel = order.physical && order.totalPaise === 0 && !isOwnOrder(order);
  // Only these two states still allow it: a free parcel that is paid or packed shows the button,
  // and with any other status it is gone.
  const canCallOff = isFreeParcel && (order.status === 'paid' || order.status === 'packed');
  // Without a membership id there is nobody to address the message to, whatever the rights.
  const writable = mayWrite && membershipId !== null;
  // Returning null keeps an empty row, with its gap, out of the page.
  if (!writable && !refundable && !canCallOff) return null;
  return (
    <View style={styles.row}>
      {writable ? (
        <View style={styles.half}>
          <Button
            variant="secondary"
            title={community.sell.order.write(firstName(name))}
            loading={message.isPending}
            onPress={() =>
              message.mutate(membershipId, { onError: (error) => showToast(error, { tone: 'failed' }) })
            }
          />
        </View>
      ) : null}
      {refundable ? (
        <View style={styles.half}>
          <Button variant="secondary" title={orders.team.refund} onPress={() => setRefunding(true)} />
          <RefundSheet
            communityId={communityId}
            order={order}
            open={refunding}
            onClose={() => setRefunding(false)}
          />
        </View>
      ) : null}
      {canCallOff ? (
        <View style={styles.half}>
          <CallOffButton communityId={communityId} order={order} />
        </View>
      ) : null}
    </View>
  );
}

/**
 * Each button's box grows to share the line, so a single one fills the full width and two split
 * what is left over.
 */
const styles = StyleSheet.create({
  /** A long name takes a line of its own. */
  row: { flexDirection: 'row', flexWrap: 'wrap', gap: 10 },
  half: { flexGrow: 1 },
});
