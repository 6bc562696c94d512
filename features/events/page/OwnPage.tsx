/*
 * Draws the page of one event as a single column, from the picture at the top to the long text at
 * the end, with the main button in a bar. The caller hands over the event, its look, the booking
 * state and the moment. The choice of a tier and the sum to pay live in the booking, which the
 * tier options, the coupon form, the terms and the button share. Whether the reader holds a ticket
 * decides between the parts that sell and the part that lists payments. The finished column is
 * then put into one of two frames.
 */
import { StyleSheet, View } from 'react-native';

import type { OwnTicket } from '@/contract/event';
import { usePageName } from '@/kit/top/usePageName';
import { rupees } from '@/core/format/rupees';
import { useStrings } from '@/core/locale/useStrings';
import { Card } from '@/kit/cards/Card';
import { usePreviewScope } from '@/kit/contexts';
import { Screen } from '@/kit/page/Screen';
import { SectionLabel } from '@/kit/page/SectionLabel';
import { Img } from '@/kit/pictures/Img';
import { StepLine } from '@/kit/rows/StepLine';
import { gap } from '@/kit/theme/sizes';
import { publicAssetUrl } from '@/media/publicAssetUrl';
import { SuspendedNotice } from '@/shell/communities/SuspendedNotice';

import { depositFor } from '../booking/bookingRules';
import { BookingTerms } from '../booking/BookingTerms';
import { CouponForm } from '../booking/CouponForm';
import { RefundNote } from '../booking/RefundNote';
import { TierOptions } from '../booking/TierOptions';
import { Header } from '../finish/Header';
import { Page } from '../finish/Page';
import { usePartSteps } from '../finish/usePartSteps';
import { EventRecording } from '../recordings/EventRecording';
import { ClosedCard } from '../states/ClosedCard';
import { WayIn } from '../ticket/WayIn';
import { TripHero } from '../trip-look/TripHero';
import { TripPrice } from '../trip-look/TripPrice';
import { AskAhead } from './AskAhead';
import { About, ContentBlocks, RatingRow } from './EventBlocks';
import { EventHead } from './EventHead';
import { EventNotes } from './EventNotes';
import { ManageRow } from './ManageRow';
import type { ShownEvent } from './ShownEvent';
import { useMainButton } from './useMainButton';

function Payments({ ticket, now }: { ticket: OwnTicket; now: number }) {
  const words = useStrings().eventBooking;
  // The hook gives back a function, which is called at once with the words for the held seat. It
  // has to run before the return below, since hooks must run in the same order on each render.
  const steps = usePartSteps(ticket, now)(words.holdsSeat);
  // A single step would say nothing about paying in parts, so label and card are both left out.
  if (steps.length < 2) return null;
  return (
    <>
      <SectionLabel parentGap={gap.block} text={words.payments} />
      <Card>
        <StepLine steps={steps} flushEnd />
      </Card>
    </>
  );
}

/** An event that needs no address is booked right here, without the booking step. */
function Tickets({ event, booking }: ShownEvent) {
  const { events } = useStrings();
  // Prices are whole paise. At 0 both the coupon form and the price card of a trip stay away. A
  // trip with one tier at 150000 paise gets the price card; with two tiers it gets the choice
  // instead.
  const costs = booking.pricePaise > 0;
  return (
    <>
      {event.tiers.length > 1 ? (
        <>
          <SectionLabel parentGap={gap.block} text={events.tiers.pick} />
          <TierOptions described tiers={event.tiers} booking={booking} />
        </>
      ) : event.kind === 'trip' && costs ? (
        <Card>
          <TripPrice pricePaise={booking.pricePaise} />
        </Card>
      ) : null}
      {costs && !event.kitIncluded ? <CouponForm title={event.title} booking={booking} /> : null}
    </>
  );
}

/**
 * The section's name is only for the header. The rest stays together, so that it can be passed on
 * whole to the parts that take a ShownEvent.
 */
export function OwnPage({ section, ...shown }: ShownEvent & { section: string }) {
  const { event, look, booking, now, onBack, onShare } = shown;
  const { communityId, myTicket } = event;
  const { tier, toPayPaise } = booking;
  const words = useStrings().eventBooking;
  const button = useMainButton(event, booking);
  // The bar of a preview belongs to the plain top.
  const hasHero = usePreviewScope() === null && event.kind === 'trip';
  // A page with a hero has no header to name it, so the title is set here. In the other case the
  // header is given the name, and null is passed because a hook cannot be skipped.
  usePageName(hasHero ? event.title : null);
  // The event's own picture goes before the one of the community's look. Where both are missing,
  // an empty view takes the place.
  const cover = publicAssetUrl(event.coverAssetId) ?? look.cover;
  // A ticket of whatever status ends the selling here, also one that is pending or on the waiting
  // list.
  const sells = !myTicket && booking.open && !booking.soldOut;
  // With a deposit the button names only the first part, so the bar shows the whole sum beside it.
  // At 1000000 paise with a deposit of 200000, the button asks for the deposit and the bar shows
  // the 1000000. The tier's name is cut at its first dot: "Twin · Lake view" becomes "Twin".
  const showsWhole = sells && tier && depositFor(event, toPayPaise) !== null;

  const page = (
    <Page
      bar={button}
      sum={showsWhole ? words.sum(tier.name.split(' · ')[0] ?? '') : undefined}
      amount={showsWhole ? rupees(toPayPaise) : undefined}
    >
      {hasHero ? (
        <TripHero coverAssetId={event.coverAssetId} onBack={onBack} onShare={onShare} />
      ) : cover ? (
        <View style={styles.cover}>
          <Img uri={cover} h={240} style={styles.picture} />
        </View>
      ) : (
        // The column's gap keeps the title off the top bar.
        <View />
      )}
      <EventHead {...shown} />
      <ManageRow event={event} />
      <SuspendedNotice communityId={communityId} />
      {!myTicket && booking.isAhead && !booking.open ? <ClosedCard event={event} /> : null}
      <EventNotes {...shown} />
      <WayIn event={event} ticketId={myTicket?.status === 'confirmed' ? myTicket.id : undefined} />
      <EventRecording event={event} host={look.host} />
      <RatingRow event={event} />
      {myTicket ? <Payments ticket={myTicket} now={now} /> : null}
      {/* Who was given a seat from the waiting list sees a price to pay here for the first time. */}
      {myTicket?.status === 'pending' ? (
        <RefundNote until={event.refundUntil} host={look.host} now={now} />
      ) : null}
      {sells ? <Tickets {...shown} /> : null}
      {/* The button to pay is always in reach: whoever presses it has not read to the end. */}
      {sells && booking.pricePaise > 0 && !event.kitIncluded ? (
        <BookingTerms event={event} host={look.host} tier={tier} toPayPaise={toPayPaise} now={now} />
      ) : null}
      <AskAhead event={event} now={now} />
      <About event={event} />
      <ContentBlocks {...shown} />
    </Page>
  );
  // Back and share went to the hero inside the page in the one case, and go to the header in the
  // other.
  return hasHero ? (
    <Screen bar={<View />} scroll={false} padded={false} lowBloom={false} wide style={styles.ground}>
      {page}
    </Screen>
  ) : (
    <Header title={section} pageName={event.title} subtitle={look.name} onBack={onBack} onShare={onShare}>
      {page}
    </Header>
  );
}

/**
 * The cover is half as high as it is wide, so 360 across gives 180. Hiding the overflow is what
 * cuts the picture to the round corners.
 */
const styles = StyleSheet.create({
  ground: { paddingTop: 0, paddingBottom: 0 },
  cover: { marginTop: 8, aspectRatio: 2, borderRadius: 18, overflow: 'hidden' },
  picture: { flex: 1 },
});
