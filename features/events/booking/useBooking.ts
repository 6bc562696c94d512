/*
 * Holds what a member has chosen on an event's page or on its ticket step: the tier, the coupon
 * and the address for the kit. A press on a booking button passes the owner guard, then the intake
 * gate, and only then opens the ticket step, asks for the address or hands the wish to the ticket
 * call. The page and the step are one route told apart by its step parameter, so choices travel
 * between them in the address. Prices and the need for an address are worked out anew on each
 * render.
 */
import { useLocalSearchParams } from 'expo-router';
import { useState } from 'react';

import type { Address } from '@/contract/address';
import type { Event } from '@/contract/event';
import { useStrings } from '@/core/locale/useStrings';
import { useIntakeGate } from '@/features/intake/useIntakeGate';
import { useSavedAddress } from '@/features/market/checkout/savedAddress';
import { useOwnerGuard } from '@/features/payments/owner/useOwnerGuard';
import { usePreviewScope } from '@/kit/contexts';
import { showToast } from '@/kit/dialogs/showToast';
import { addressReady, EMPTY_ADDRESS } from '@/kit/forms/address';
import { goBack } from '@/shell/goBack';
import { toHref } from '@/shell/toHref';
import { useRouterHere } from '@/shell/useRouterHere';

import { kitAddressReady } from '../facts/factWords';
import { buyable, tierPrice } from '../tiers/tierRules';
import { conditionsOf, depositFor, firstTier, kitExpected, mayWaitWithoutKit } from './bookingRules';
import { eventPageHref, ticketPath } from './eventHrefs';
import { useCoupon } from './useCoupon';
import { useTicketCall } from './useTicketCall';

/** What one page keeps while a member books, and the chain that all its booking buttons run. */
export function useBooking(event: Event, now: number) {
  const { communityId, id: eventId, tiers } = event;
  const router = useRouterHere();
  const { eventBooking } = useStrings();
  const route = useLocalSearchParams<{ step?: string; tier?: string; coupon?: string; preview?: string }>();
  const isStep = route.step === 'ticket';
  const isPreview = usePreviewScope() !== null;
  const guard = useOwnerGuard(communityId);
  const gate = useIntakeGate(communityId, [{ ownerType: 'event', ownerId: eventId }]);

  // The route gives only the first value: a later change of its tier parameter does not move the
  // choice while the page stays mounted.
  const [tierId, chooseTier] = useState(route.tier);
  // A choice that has sold out meanwhile is not swapped for another ticket behind the member's back.
  const tier = tierId
    ? (tiers.find((each) => each.id === tierId && buyable(each)) ?? null)
    : firstTier(tiers);
  const coupon = useCoupon(event, tier, route.coupon);
  const pricePaise = tier ? tierPrice(tier) : 0;
  // A discount larger than the price gives 0, not a sum below it: 50000 less 60000 is 0.
  const toPayPaise = Math.max(0, pricePaise - coupon.discountPaise);

  const savedAddress = useSavedAddress();
  const [typedAddress, setAddress] = useState<Address | null>(null);
  const [addressAsked, setAddressAsked] = useState(false);
  const { myTicket } = event;
  const kitIsOptional = mayWaitWithoutKit(event, now);
  // A typed address goes before the saved one. Where people may wait without the kit, the saved
  // one is left out, since a filled address would put them in line for a ticket with the kit
  // unasked.
  const address = typedAddress ?? (kitIsOptional ? null : savedAddress) ?? EMPTY_ADDRESS;
  // Lines of spaces count as empty, while a single filled line already makes it a wish for the
  // kit.
  const isWithoutKit = kitIsOptional && !Object.values(address).some((line) => line?.trim());
  const kitNeeded = !myTicket && kitExpected(event, tier?.id);
  const lacksAddress = kitNeeded && !isWithoutKit && !kitAddressReady(address, addressReady);

  const call = useTicketCall(event, ({ id, status }) => {
    // A place in line is not a ticket that could be opened, so the step leads back to the event
    // and the page itself stays where it is.
    if (status === 'waitlisted') return isStep ? goBack(router, eventPageHref(event, {})) : undefined;
    return isStep || gate.askAfter ? gate.afterPay(ticketPath(event, id)) : undefined;
  });

  // The picked tier and the checked code go along as parameters, because the step starts its own
  // state from them.
  const openStep = () =>
    router.push(
      eventPageHref(event, { step: 'ticket', tier: tier?.id, coupon: coupon.code, preview: route.preview }),
    );

  // The flag is not taken back, but addressMissing also needs lacksAddress, so the mark goes once
  // the address is complete.
  function askForAddress() {
    setAddressAsked(true);
    showToast(eventBooking.addressFirst);
  }

  function act(wanted?: string) {
    // With a kit in the event, a press on the page only leads to the step; the same chain runs
    // again from the button there and gets past this line.
    if (event.kitIncluded && !isStep) return openStep();
    if (lacksAddress) return askForAddress();
    const couponCode = pricePaise > 0 ? coupon.code : undefined;
    const kitAddress = isWithoutKit ? undefined : address;
    const wish = { tierId: wanted, couponCode, address: kitAddress, pricePaise: toPayPaise };
    // With 100000 to pay, a deposit of 20000 and an instalment to follow, the button's sum is
    // 20000, while the wish still carries 100000 for the check of the whole price.
    return call.book(wish, depositFor(event, toPayPaise) ?? toPayPaise);
  }

  function book(wanted?: string) {
    if (isPreview) return;
    guard('ticket', () => gate.run(() => act(wanted)), {
      preview: () => router.push(eventPageHref(event, { preview: '1' })),
      edit: () => router.push(toHref(`/community/${communityId}/events/manage/${eventId}?from=page`)),
    });
  }

  // The wish stays empty because the ticket exists already: there is no tier, code or address to
  // send, only the next due sum to compare.
  const payDue = () => gate.run(() => call.book({}, myTicket?.nextDue?.amountPaise));

  return {
    ...conditionsOf(event, now),
    isStep,
    tier,
    chooseTier,
    coupon,
    pricePaise,
    toPayPaise,
    kitNeeded,
    kitIsOptional,
    address,
    setAddress,
    addressMissing: addressAsked && lacksAddress,
    /** From the press on, what is booked stays as it is. */
    busy: call.busy || gate.isAsking,
    label: call.label,
    error: call.error,
    book,
    openStep,
    payDue,
  };
}

export type Booking = ReturnType<typeof useBooking>;
