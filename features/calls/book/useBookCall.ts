import { useQueryClient } from '@tanstack/react-query';
import { useRef } from 'react';

import { CALL_HOLD_MS } from '@/contract/agreed/waits';
import type { BookedCall, CallBooking, CallSetup, CallWish } from '@/contract/bookings';
import { momentNow, platformTime } from '@/core/clock/platformTime';
import { bookingTypesQuery } from '@/core/queries/bookings';
import { mustNotCostMore } from '@/features/payments/mustNotCostMore';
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

/** Books a call and pays it. A payment that was given up is taken up again, not asked for anew. */
export function useBookCall(communityId: string, typeId: string, { onMade, onBooked, onFailed }: Steps) {
  const client = useQueryClient();
  const unpaid = useRef<(BookedCall & { wish: string }) | null>(null);

  function finish(booking: CallBooking) {
    showMyBooking(client, booking);
    // The answer of before the payment lacks the link, and may have taken the place of a newer one.
    readBookingsAgain(client, communityId);
    onBooked?.(booking);
  }

  const payment = usePayCheckout((orderId) => {
    const { booking, checkout } = unpaid.current ?? {};
    // It may be the payment of another time, which was picked before.
    if (booking && checkout?.orderId === orderId)
      finish({ ...booking, status: 'confirmed', paidAt: momentNow() });
  }, typeId);

  async function makeOrder(asked: CallWish) {
    const wish = JSON.stringify(asked);
    const held = unpaid.current;
    const isHeld = held?.wish === wish && Date.parse(held.booking.createdAt) + CALL_HOLD_MS > platformTime();
    unpaid.current = isHeld ? held : null;
    const { booking, checkout } = isHeld ? held : await askForBooking(communityId, asked);
    onMade?.(booking);
    if (checkout) unpaid.current = { wish, booking, checkout };
    else finish(booking);
    return checkout;
  }

  /** Credits are spent with the booking itself: by then it is too late to look at the sum. */
  async function mustStillCost(shownPaise: number) {
    const query = bookingTypesQuery(communityId);
    const paiseIn = (setup?: CallSetup) => setup?.types.find(({ id }) => id === typeId)?.pricePaise ?? 0;
    const before = paiseIn(client.getQueryData(query.queryKey));
    const risen = paiseIn(await client.fetchQuery({ ...query, staleTime: 0 })) - before;
    mustNotCostMore(shownPaise + risen, shownPaise);
  }

  async function book(wish: CallWish, shownPaise: number) {
    async function order() {
      if (wish.payWith === 'credits') await mustStillCost(shownPaise);
      return makeOrder(wish).catch((error: Error) => {
        readBookingsAgain(client, communityId);
        onFailed(error, wish);
        return null;
      });
    }
    // The order of a failed payment is closed; the next press gets a new one for the same booking.
    if ((await payment.pay(order, { shownPaise })) === 'failed') unpaid.current = null;
  }

  return {
    /** `shownPaise` is what the pressed button named. */
    book: (wish: CallWish, shownPaise: number) => void book(wish, shownPaise),
    busy: payment.busy,
    label: payment.label,
    earlier: payment.earlier,
  };
}
