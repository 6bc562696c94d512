/*
 * Counts down how long an unpaid call booking keeps its time, with a button to pay, and offers to
 * pick a new time once that has run out. What is left is worked out from createdAt and the current
 * time on each render, so no timer state is kept and a page opened again goes on at the right
 * place.
 */
import { View } from 'react-native';

import { CALL_HOLD_MS } from '@/contract/agreed/waits';
import type { CallBooking } from '@/contract/bookings';
import { mmss } from '@/core/format/mmss';
import { rupees } from '@/core/format/rupees';
import { useStrings } from '@/core/locale/useStrings';
import { Button } from '@/kit/buttons/Button';
import { ProgressBar } from '@/kit/figures/ProgressBar';
import { gap } from '@/kit/theme/sizes';
import { useNow } from '@/kit/useNow';

import { CallStateCard } from './CallStateCard';

interface BookingHoldPageProps {
  booking: CallBooking;
  paying?: boolean;
  onPay: () => void;
  onPickAgain: () => void;
}

/** A booking that is not paid yet keeps its time for a quarter of an hour. */
export function BookingHoldPage({ booking, paying = false, onPay, onPickAgain }: BookingHoldPageProps) {
  const { hold } = useStrings().community.one;
  // The cap keeps a phone whose clock runs behind from showing more than the full hold. When a
  // third of the hold has passed, the bar below stands at two thirds.
  const left = Math.min(CALL_HOLD_MS, Date.parse(booking.createdAt) + CALL_HOLD_MS - useNow(1000));
  // Whoever is paying is not sent off to book a second time.
  if (left <= 0 && !paying)
    return (
      <View style={{ gap: gap.block }}>
        <CallStateCard booking={booking} title={hold.over} meta={hold.overMeta} />
        <Button title={hold.pickAgain} onPress={() => onPickAgain()} />
      </View>
    );
  return (
    <View style={{ gap: gap.block }}>
      <CallStateCard booking={booking} title={hold.title} meta={hold.left(mmss(left))}>
        <ProgressBar value={left / CALL_HOLD_MS} tone="scarce" accessibilityLabel={hold.title} />
      </CallStateCard>
      <Button send title={hold.pay(rupees(booking.pricePaise))} loading={paying} onPress={() => onPay()} />
    </View>
  );
}
