/*
 * Works out the single button for the bar of an event's page. The cases are tried in order and the
 * first that fits decides: the reader's ticket, the state of the sale, the seats, the choice of a
 * tier, then the sum. The booking can replace the title and show the button as busy, but cannot
 * bring back a button where no action was found.
 */
import { useRouter } from 'expo-router';

import type { Event } from '@/contract/event';
import { useSuspended } from '@/core/communities/useSuspended';
import { rupees } from '@/core/format/rupees';
import { useStrings } from '@/core/locale/useStrings';
import { Button, type ButtonProps } from '@/kit/buttons/Button';
import { toHref } from '@/shell/toHref';

import { depositFor } from '../booking/bookingRules';
import { ticketPath } from '../booking/eventHrefs';
import type { Booking } from '../booking/useBooking';

/** The one thing to do on an event's page; null where there is none. */
export function useMainButton(event: Event, booking: Booking) {
  const router = useRouter();
  const { events } = useStrings();
  const { myTicket: ticket } = event;
  const { suspended } = useSuspended(event.communityId);

  function actionOf(): Pick<ButtonProps, 'title' | 'onPress' | 'disabled'> | null {
    if (ticket?.status === 'waitlisted') return null;
    // Nobody can book or pay there for now, as its page says.
    if (suspended && (!ticket || ticket.status === 'pending')) return null;
    if (ticket?.status === 'pending') {
      // More than one instalment means that this payment is just a part of the price.
      const pay = ticket.instalments.length > 1 ? events.payDeposit : events.payFull;
      return { title: pay(rupees(ticket.nextDue?.amountPaise ?? 0)), onPress: booking.payDue };
    }
    // Waiting and pending tickets were dealt with above, so any other status opens the ticket.
    if (ticket)
      return { title: events.openTicket, onPress: () => router.push(toHref(ticketPath(event, ticket.id))) };
    if (!booking.open) return null;
    if (booking.soldOut)
      return event.waitlistEnabled ? { title: events.joinWaitlist, onPress: () => booking.book() } : null;
    if (booking.noneOnSale) return null;
    const { tier, toPayPaise } = booking;
    // The disabled button serves as a prompt until a tier is chosen.
    if (booking.hasTiers && !tier) return { title: events.tiers.pick, disabled: true };
    // With 500000 paise to pay and a deposit of 100000, the title names the 100000. Without a
    // deposit it names the whole, or says that booking is free at 0.
    const deposit = depositFor(event, toPayPaise);
    const whole = toPayPaise > 0 ? events.payFull(rupees(toPayPaise)) : events.bookFree;
    const title = deposit === null ? whole : events.payDeposit(rupees(deposit));
    return { title, onPress: () => booking.book(tier?.id) };
  }

  const action = actionOf();
  return action && <Button send {...action} title={booking.label ?? action.title} loading={booking.busy} />;
}
