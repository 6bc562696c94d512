/*
 * Confirms the cancelling of one booking, with an optional reason. The cached list shows the
 * booking as cancelled before the server answers, and is read again afterwards. The sheet closes
 * on success; after a failure it stays open with the typed reason.
 */
import { useState } from 'react';

import type { CallBooking } from '@/contract/bookings';
import { editAnswer } from '@/core/cache/listEdits';
import { useOptimisticMutation } from '@/core/cache/useOptimisticMutation';
import { firstWords } from '@/core/format/firstWords';
import { rupees } from '@/core/format/rupees';
import { useStrings } from '@/core/locale/useStrings';
import { bookingListKey } from '@/core/queries/bookings';
import { Button } from '@/kit/buttons/Button';
import { ButtonRow } from '@/kit/buttons/ButtonRow';
import { showToast } from '@/kit/dialogs/showToast';
import { TextField } from '@/kit/fields/TextField';
import { Stack } from '@/kit/page/Stack';
import { Sheet } from '@/kit/sheet/Sheet';

import { cancelBooking, readBookingsAgain } from '../bookingCalls';

interface CancelSheetProps {
  booking: CallBooking;
  onClose: () => void;
  onNote: () => void;
}

/** Asks before the team cancels a call, and takes the reason. */
export function CancelSheet({ booking, onClose, onNote }: CancelSheetProps) {
  const words = useStrings().callsManage.booking;
  const [reason, setReason] = useState('');
  // Prices are in paise. A paid call of 50000 with 10000 already refunded announces a refund of
  // 40000, which is 400 rupees; an unpaid or free one gets the no-refund words.
  const { id, communityId, paidAt, pricePaise, refundedPaise = 0 } = booking;
  const key = bookingListKey(communityId);
  const cancel = useOptimisticMutation({
    mutationFn: cancelBooking,
    keys: [key],
    // Replaces only the booking with this id and copies it, leaving the other entries as the same
    // objects. `key` must be the list's own key, the one also named in `keys`, or the edit would
    // miss the list on screen.
    apply: (client) =>
      editAnswer(client, key, (all) =>
        all.map((each) => (each.id === id ? { ...each, status: 'cancelled' as const } : each)),
      ),
    reconcile: (client) => readBookingsAgain(client, communityId),
    onSuccess: () => showToast(words.cancelled),
    onError: (error) => showToast(error, { tone: 'failed' }),
  });
  return (
    <Sheet
      open
      onClose={onClose}
      title={words.cancelAsk(firstWords(booking.with.name) || booking.with.name)}
      subtitle={paidAt && pricePaise > 0 ? words.refund(rupees(pricePaise - refundedPaise)) : words.noRefund}
      footer={
        <ButtonRow>
          <Button variant="quiet" title={words.keep} onPress={onClose} />
          <Button
            variant="danger"
            title={words.cancel}
            loading={cancel.isPending}
            onPress={() => cancel.mutate({ booking, reason: reason.trim() }, { onSuccess: onClose })}
          />
        </ButtonRow>
      }
    >
      <Stack>
        <TextField
          label={words.reason}
          hint={words.reasonHint}
          value={reason}
          onChangeText={setReason}
          maxLength={300}
        />
        <Button variant="ghost" title={words.about} onPress={onNote} />
      </Stack>
    </Sheet>
  );
}
