/*
 * Draws the page on which a member chooses a ticket and books it, with the amount and a single
 * button in its bar. The choice, coupon, address and error live in the booking that is passed in:
 * the parts below write to it, and the page reads the price and the amount to pay back from it.
 * From these it decides whether the button pays, books for free or joins the waitlist.
 */
import { View } from 'react-native';

import { rupees } from '@/core/format/rupees';
import { useStrings } from '@/core/locale/useStrings';
import { Button } from '@/kit/buttons/Button';
import { PurposeLine } from '@/kit/page/PurposeLine';
import { gap } from '@/kit/theme/sizes';

import { Header } from '../finish/Header';
import { Page } from '../finish/Page';
import type { ShownEvent } from '../page/ShownEvent';
import { BookingAddress } from './BookingAddress';
import { BookingTerms } from './BookingTerms';
import { CouponForm } from './CouponForm';
import { ErrorNote } from './ErrorNote';
import { TierOptions } from './TierOptions';

export function BookingStep({ event, look, booking, now, onBack }: ShownEvent) {
  const { eventBooking: words, events } = useStrings();
  const { tier, soldOut, toPayPaise } = booking;
  // Goes by the price and not by what is left to pay, so the coupon field and the terms stay on
  // the page when toPayPaise is 0.
  const costs = booking.pricePaise > 0;
  // With tiers, the button is disabled until one is chosen. A sold-out event is let through
  // without a choice, as its waitlist takes none.
  const mustChoose = booking.hasTiers && !tier && !soldOut;
  const pay = mustChoose ? events.tiers.pick : toPayPaise > 0 ? words.nextPay : events.bookFree;
  const amount = toPayPaise > 0 ? rupees(toPayPaise) : events.tiers.free;
  const waiting = booking.kitNeeded && booking.kitIsOptional ? words.waitForKit : words.waitPurpose;
  const purpose = soldOut ? waiting : words.purpose;
  // The waitlist is joined without a tier id, even if a tier is chosen. A label from the booking
  // goes before the titles worked out here.
  const button = (
    <Button
      send
      title={booking.label ?? (soldOut ? events.joinWaitlist : pay)}
      loading={booking.busy}
      disabled={mustChoose}
      onPress={() => booking.book(soldOut ? undefined : tier?.id)}
    />
  );
  // The sum names just the first part of a tier: "Entry · Adult" becomes "Entry". Without a tier
  // the bar shows neither sum nor amount.
  return (
    <Header title={words.bookTitle} subtitle={words.crumb(event.title, look.name)} onBack={onBack}>
      <Page
        bar={button}
        sum={tier ? words.sum(tier.name.split(' · ')[0] ?? '') : undefined}
        amount={tier ? amount : undefined}
      >
        <View style={{ marginTop: 8 }}>
          <PurposeLine parentGap={gap.block} text={purpose} />
        </View>
        {booking.hasTiers ? <TierOptions tiers={event.tiers} booking={booking} /> : null}
        {costs ? <CouponForm title={event.title} booking={booking} /> : null}
        <BookingAddress event={event} look={look} booking={booking} />
        {costs ? (
          <BookingTerms event={event} host={look.host} tier={tier} toPayPaise={toPayPaise} now={now} />
        ) : null}
        <ErrorNote text={booking.error} />
      </Page>
    </Header>
  );
}
