/*
 * Shows who a waiting gift goes to and lets the buyer change it. A press on the row opens a sheet,
 * saving there sends the new receiver to the order's gift endpoint, and the orders are then read
 * again so that the row gets its new text from the server.
 */
import { useQueryClient } from '@tanstack/react-query';
import { useState } from 'react';

import type { OrderItem } from '@/contract/orders';
import { answerOf } from '@/core/api/answerOf';
import { api } from '@/core/api/api';
import { useStrings } from '@/core/locale/useStrings';
import { useMutation } from '@/core/writes/useMutation';
import { recipientOf } from '@/features/market/gift/giftOrder';
import { readOrdersAgain } from '@/features/market/orders/readOrdersAgain';
import { KitTile } from '@/kit/cards/KitTile';
import { showToast } from '@/kit/dialogs/showToast';
import { NameSheet } from '@/kit/forms/NameSheet';
import { Row } from '@/kit/rows/Row';

interface GiftReceiverProps {
  communityId: string;
  orderId: string;
  /**
   * Only the receiver is needed from the item. The request names the order and not the item.
   */
  gift: Pick<OrderItem, 'giftFor'>;
}

/** A plan for a mistyped number can still go to the right friend. */
export function GiftReceiver({ communityId, orderId, gift: { giftFor = '' } }: GiftReceiverProps) {
  const client = useQueryClient();
  const {
    community: { gift: texts, orders },
  } = useStrings();
  // The sheet is mounted only while this is true, so each opening starts from the receiver the
  // order has now.
  const [isOpen, setOpen] = useState(false);
  const save = useMutation({
    mutationFn: (wanted: string) =>
      answerOf(
        api.PUT('/v1/communities/{communityId}/market/orders/{orderId}/gift', {
          params: { path: { communityId, orderId } },
          body: recipientOf(wanted),
        }),
      ),
    // Closing waits for success. A refused change leaves the sheet up, with the reason in a toast.
    onSuccess: () => setOpen(false),
    onError: (error) => showToast(error, { tone: 'failed' }),
    // After a refusal, too: it may have arrived.
    onSettled: () => readOrdersAgain(client),
  });
  return (
    <>
      <Row
        chevron
        leading={<KitTile icon="gift" />}
        title={orders.change.receiver}
        meta={giftFor}
        onPress={() => setOpen(true)}
      />
      {isOpen ? (
        <NameSheet
          title={orders.change.receiver}
          label={texts.recipient}
          name={giftFor}
          saveLabel={orders.change.save}
          whyEmpty={texts.needsRecipient}
          busy={save.isPending}
          onSave={save.mutate}
          onClose={() => setOpen(false)}
        />
      ) : null}
    </>
  );
}
