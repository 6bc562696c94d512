import { useMutation, useQueryClient } from '@tanstack/react-query';
import { useRef } from 'react';

import type { CallBooking, CallWish } from '@/contract/bookings';
import type { OrderCheckout } from '@/contract/orders';
import { HOLD_MS } from '@/features/events/calls/BookingHoldPage';
import { usePayCheckout } from '@/features/payments/usePayCheckout';

import { readBookingsAgain, showMyBooking } from '../bookingCalls';
import { askForBooking } from './askForBooking';

interface Steps {
  /** The booking exists, paid or not. */
  onMade?: (booking: CallBooking) => void;
  /** Nothing is left to pay. */
  onBooked?: (booking: CallBooking) => void;
  onFailed: (error: Error, wish: CallWish) => void;
}

interface Unpaid {
  wish: string;
  booking: CallBooking;
  checkout: OrderCheckout;
}

/** Books a call and pays it. A payment that was given up is taken up again, not asked for anew. */
export function useBookCall(communityId: string, { onMade, onBooked, onFailed }: Steps) {
  const client = useQueryClient();
  const unpaid = useRef<Unpaid | null>(null);

  function finish(booking: CallBooking) {
    showMyBooking(client, booking);
    readBookingsAgain(client, communityId);
    onBooked?.(booking);
  }

  const payment = usePayCheckout(() => {
    if (unpaid.current)
      finish({ ...unpaid.current.booking, status: 'confirmed', paidAt: new Date().toISOString() });
  });

  async function pay(open: Unpaid) {
    unpaid.current = open;
    // The order of a failed payment is closed; the next press gets a new one for the same booking.
    if ((await payment.pay(open.checkout)) === 'failed') unpaid.current = null;
  }

  const asking = useMutation({
    mutationFn: (wish: CallWish) => askForBooking(communityId, wish),
    networkMode: 'always',
    onError: () => readBookingsAgain(client, communityId),
  });

  function book(wish: CallWish) {
    if (asking.isPending || payment.busy) return;
    const open = unpaid.current;
    if (open?.wish === JSON.stringify(wish) && Date.parse(open.booking.createdAt) + HOLD_MS > Date.now()) {
      onMade?.(open.booking);
      return void pay(open);
    }
    unpaid.current = null;
    asking.mutate(wish, {
      onSuccess({ booking, checkout }) {
        onMade?.(booking);
        if (checkout) void pay({ wish: JSON.stringify(wish), booking, checkout });
        else finish(booking);
      },
      onError: (error) => onFailed(error, wish),
    });
  }

  return { book, busy: asking.isPending || payment.busy, label: payment.label };
}
