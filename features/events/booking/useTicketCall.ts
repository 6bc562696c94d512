import { type QueryClient, useQueryClient } from '@tanstack/react-query';
import { useRef, useState } from 'react';

import type { Address } from '@/contract/address';
import type { Event, OwnTicket } from '@/contract/event';
import { answerOf } from '@/core/api/answerOf';
import { api } from '@/core/api/api';
import { errorText } from '@/core/api/errorText';
import { SaidError } from '@/core/api/SaidError';
import { screenReads } from '@/core/api/screenReads';
import { keysWithNews } from '@/core/cache/keyRules';
import { momentNow } from '@/core/clock/platformTime';
import { dotted } from '@/core/format/dotted';
import { useStrings } from '@/core/locale/useStrings';
import { eventKey, eventQuery, passesQuery } from '@/core/queries/events';
import { patchMemberTicket } from '@/core/queries/memberEvents';
import { readWhatsOnAgain } from '@/core/queries/whatsOn';
import { sourcePostOf } from '@/features/cards/offers/sourcePosts';
import { mustNotCostMore } from '@/features/payments/mustNotCostMore';
import { usePayCheckout } from '@/features/payments/usePayCheckout';
import { showToast } from '@/kit/dialogs/showToast';
import { addressReady, cleanAddress } from '@/kit/forms/address';
import type { Strings } from '@/strings/Strings';

import { whenWords } from '../calls/callWords';
import { kitExpected } from './bookingRules';

interface Wish {
  tierId?: string;
  couponCode?: string;
  address?: Address;
  /** The whole price that was shown for a new ticket, of which the first payment may be a part. */
  pricePaise?: number;
}

function askForTicket(event: Event, { tierId, couponCode, address }: Wish) {
  const path = { communityId: event.communityId, eventId: event.id };
  const query = { couponCode, tierId, fromPostId: sourcePostOf('event', event.id) ?? undefined };
  const body =
    address && kitExpected(event, tierId) && addressReady(address)
      ? { kitAddress: { ...cleanAddress(address), phone: address.phone?.trim() ?? '' } }
      : undefined;
  return answerOf(
    api.POST('/v1/communities/{communityId}/events/{eventId}/tickets', { params: { path, query }, body }),
  );
}

/** A page may be drawn from yesterday's answer: nobody books another time or place than they have read. */
async function mustBeAsShown(client: QueryClient, shown: Event, strings: Strings) {
  const now = await client.fetchQuery({ ...eventQuery(shown.communityId, shown.id), staleTime: 0 });
  const { startsAt, location } = now;
  if ((['startsAt', 'endsAt', 'location', 'delivery'] as const).some((fact) => now[fact] !== shown[fact]))
    throw new SaidError(strings.eventBooking.moved(dotted(whenWords(startsAt, strings), location)));
}

/** The ticket as it is once its next payment has come. */
function afterPayment({ instalments }: OwnTicket): Partial<OwnTicket> {
  const paid = instalments.find(({ paidAt }) => !paidAt);
  const parts = instalments.map((part) =>
    part === paid ? { ...part, paidAt: momentNow(), late: false } : part,
  );
  return { status: 'confirmed', instalments: parts, nextDue: parts.find(({ paidAt }) => !paidAt) ?? null };
}

/** Books a ticket, or pays what is due on mine. `onDone` follows once nothing is left to pay now. */
export function useTicketCall(event: Event, onDone?: (ticket: OwnTicket) => void) {
  const { communityId, id: eventId } = event;
  const client = useQueryClient();
  const strings = useStrings();
  const [failure, setFailure] = useState<Error | null>(null);
  const booked = useRef<OwnTicket | null>(null);

  /** Passes are kept on the phone, so that a ticket opens at a door without network. */
  const keepPass = () => void client.fetchQuery({ ...passesQuery(), staleTime: 0 }).catch(() => undefined);

  function readAgain() {
    screenReads.drop();
    for (const queryKey of keysWithNews('event', communityId)) void client.invalidateQueries({ queryKey });
    readWhatsOnAgain(client);
  }

  const checkout = usePayCheckout(() => {
    keepPass();
    const ticket = booked.current;
    if (!ticket) return;
    // Should the next read fail, the page must not offer the same payment again.
    patchMemberTicket(client, communityId, eventId, ticket.id, afterPayment(ticket));
    onDone?.(ticket);
  }, eventId);

  async function makeOrder(wish: Wish) {
    await mustBeAsShown(client, event, strings);
    const { ticket, checkout: order } = await askForTicket(event, wish);
    booked.current = ticket;
    client.setQueryData(eventKey(communityId, eventId), (old) => old && { ...old, myTicket: ticket });
    const lostKit = wish.address && kitExpected(event, wish.tierId) && ticket.kitNotIncluded;
    if (!order) {
      if (lostKit) showToast(strings.eventBooking.kitGone, { icon: 'info' });
      keepPass();
      onDone?.(ticket);
      return order;
    }
    // Nobody pays before they have read it.
    if (lostKit) throw new SaidError(strings.eventBooking.kitGone);
    mustNotCostMore(ticket.pricePaise, wish.pricePaise);
    return order;
  }

  /** `shownPaise` is what the pressed button named: the first or next payment, not the whole price. */
  function book(wish: Wish, shownPaise: number | undefined) {
    setFailure(null);
    const order = () =>
      makeOrder(wish)
        .catch((error: Error) => {
          setFailure(error);
          // The checkout tells of it wherever they are by now.
          throw error;
        })
        // Also after a failure: the seat may have gone, or the ticket was made and its answer lost.
        .finally(readAgain);
    void checkout.pay(order, { shownPaise });
  }

  const error = failure && errorText(failure, strings);
  return { book, busy: checkout.busy, label: checkout.label, error };
}
