/*
 * Draws an event as a stay: dates, place and seats in one line, then the rooms, the plan, the
 * cancellation terms and the facts. The event's tiers serve as rooms, and the chosen one is kept
 * in the booking, which also gives the sum for the bar. Where tiers are on offer and the reader
 * has no ticket, the bar opens the booking step instead of booking at once. The plan, the
 * cancellation row and the facts get the same moment, so they cannot disagree about the time.
 */
import { useRouter } from 'expo-router';

import { asInIndia } from '@/contract/agreed/indiaDates';
import type { Event } from '@/contract/event';
import { shortDateTimeInIndia } from '@/core/format/inIndia';
import { rupees } from '@/core/format/rupees';
import { seatsLeftToShow } from '@/core/format/seats';
import { useStrings } from '@/core/locale/useStrings';
import { Button } from '@/kit/buttons/Button';
import { ChooseOne } from '@/kit/choices/ChooseOne';
import { Option } from '@/kit/choices/Option';
import { FormCard } from '@/kit/fields/FormCard';
import { FormRow } from '@/kit/fields/FormRow';
import { PurposeLine } from '@/kit/page/PurposeLine';
import { SectionLabel } from '@/kit/page/SectionLabel';
import type { StepItem } from '@/kit/rows/StepLine';
import { gap } from '@/kit/theme/sizes';
import { SuspendedNotice } from '@/shell/communities/SuspendedNotice';
import { toHref } from '@/shell/toHref';

import { depositFor, hasSeat, termsOf, tierSoldOut } from '../booking/bookingRules';
import { BuyWell06Section1 as RetreatPlan } from '../designs/BuyWell06';
import { EventFactsMore } from '../facts/EventFactsMore';
import { Header } from '../finish/Header';
import { Page } from '../finish/Page';
import { stayDays } from '../hub/stayDays';
import { ClosedCard } from '../states/ClosedCard';
import { buyable, tierPrice } from '../tiers/tierRules';
import { tierMeta } from '../tiers/tierWords';
import { tripToday } from '../trip';
import { titleAndMeta } from '../trip-look/itinerary';
import { About, RatingRow, TripBlock } from './EventBlocks';
import { EventNotes } from './EventNotes';
import { ManageRow } from './ManageRow';
import type { ShownEvent } from './ShownEvent';
import { useMainButton } from './useMainButton';

/**
 * One row that leads to the full terms. Its value is a date for somebody with a seat, a number of
 * days for others, or a plain line where neither applies.
 */
function Cancellation({ event, now }: { event: Event; now: number }) {
  const { communityId, id, cancellationDays } = event;
  const { refundUntil } = termsOf(event, now);
  const router = useRouter();
  const strings = useStrings();
  const { nicheA, lightKinds } = strings;
  const { retreatPage: words, tripTerms } = nicheA;
  // Needs both a refund date and a seat; otherwise it is falsy and the row falls through to the
  // wording by days.
  const promised =
    refundUntil &&
    hasSeat(event) &&
    lightKinds.trip.fullRefundTill(shortDateTimeInIndia(refundUntil, strings));
  // Stays 0 once a date is promised, so the row never shows a date together with a hint about
  // days. With 7 cancellation days and no seat, the value is allBack(7) and the hint noneUnder(7).
  const days = refundUntil && !promised ? cancellationDays : 0;
  // Used only when there is neither a date nor a number of days: one wording where a refund date
  // exists, another where it does not.
  const otherwise = refundUntil ? tripTerms.rowMeta(0) : tripTerms.rowMetaNone;
  return (
    <>
      <SectionLabel parentGap={gap.block} text={words.cancellation} />
      <FormCard>
        <FormRow
          label={tripTerms.ifYouCancel}
          value={promised || (days > 0 ? words.allBack(days) : otherwise)}
          hint={days > 0 ? words.noneUnder(days) : undefined}
          chevron={false}
          onPress={() => router.push(toHref(`/community/${communityId}/events/${id}/terms`))}
        />
      </FormCard>
    </>
  );
}

/** A trip of a wellness community. */
export function RetreatPage(shown: ShownEvent) {
  const { event, look, booking, now, onBack, onShare } = shown;
  const strings = useStrings();
  const { eventBooking, nicheA } = strings;
  const words = nicheA.retreatPage;
  const mainButton = useMainButton(event, booking);
  const { startsAt, myTicket } = event;
  // An event without an end counts as ending when it starts, so the day reckoning below gets two
  // moments in each case.
  const endsAt = event.endsAt ?? startsAt;
  // The tier can be missing until a room is chosen. The bar then has its button without a sum, and
  // no room is marked.
  const { tier, toPayPaise } = booking;

  // The main button is null where there is nothing to do, as with a closed sale or a suspended
  // community. Asking for it here keeps the booking step out of reach then, too.
  const isReady = mainButton && !myTicket && booking.hasTiers;
  // Sold-out rooms are dropped. A room that is left but cannot be bought stays in the list without
  // a press handler. An empty list also makes the facts below take `included`.
  const rooms = myTicket ? [] : event.tiers.filter((each) => !tierSoldOut(each));
  const left = seatsLeftToShow(event);
  const [from, to] = stayDays(asInIndia(startsAt), asInIndia(endsAt));
  // Null means that the number is not to be shown. The result is then false, and the filter in the
  // purpose line drops it along with its dot.
  const seats = left !== null && nicheA.dressedEvents.seatsLeftOf(left, event.seats ?? 0);
  const today = tripToday(startsAt, endsAt, now);
  // Only the step whose place equals today's is "now"; days gone by stay "next" like those to
  // come. With three steps and today at 1, the second is marked.
  const steps = event.itinerary.map((line, at): StepItem => ({
    ...titleAndMeta(line),
    state: at === today ? 'now' : 'next',
  }));
  // Null from depositFor means that nothing is paid in parts, just as in the main button.
  const sum = depositFor(event, toPayPaise) === null ? words.inFull : words.deposit;

  return (
    <Header
      title={event.title}
      subtitle={eventBooking.crumb(nicheA.retreats.title, look.name)}
      onBack={onBack}
      onShare={onShare}
    >
      <Page
        bar={isReady ? <Button title={eventBooking.bookSeats} onPress={booking.openStep} /> : mainButton}
        sum={isReady && tier ? sum : undefined}
        amount={isReady && tier ? rupees(toPayPaise) : undefined}
      >
        <PurposeLine
          parentGap={gap.block}
          text={[words.when(from, to), event.location, seats].filter(Boolean).join(' · ')}
        />
        <ManageRow event={event} />
        <SuspendedNotice communityId={event.communityId} />
        {!myTicket && booking.isAhead && !booking.open ? <ClosedCard event={event} /> : null}
        {rooms.length > 0 ? (
          <>
            <SectionLabel parentGap={gap.block} text={words.room} />
            <ChooseOne style={{ pointerEvents: booking.busy ? 'none' : 'auto' }}>
              {rooms.map((room) => (
                <Option
                  key={room.id}
                  title={room.name}
                  meta={[tierMeta(room, strings), rupees(tierPrice(room))].filter(Boolean).join(' · ')}
                  on={room.id === tier?.id}
                  onPress={buyable(room) ? () => booking.chooseTier(room.id) : undefined}
                />
              ))}
            </ChooseOne>
          </>
        ) : null}
        {steps.length > 0 ? <RetreatPlan parentGap={gap.block} steps={steps} /> : null}
        <Cancellation event={event} now={now} />
        <EventFactsMore event={event} now={now} included={rooms.length === 0} />
        <TripBlock event={event} />
        <About event={event} />
        <RatingRow event={event} />
        <EventNotes {...shown} />
      </Page>
    </Header>
  );
}
