/*
 * Chooses which page an event gets and feeds it. EventPage sets up the preview, the first paint
 * and the loading; once the event is there, EventPageView gathers time, look, booking and sharing
 * into `shown` and walks through its cases. Finishing a held seat comes first, then the pages for
 * somebody without a ticket, and at last the retreat page or the ordinary one. Rarer pages and the
 * booking steps are loaded apart from this module.
 */
import { useQuery } from '@tanstack/react-query';

import type { Event } from '@/contract/event';
import { lazyPart } from '@/core/boot/lazyPart';
import { useLoadedPart } from '@/core/boot/useLoadedPart';
import { rowSeed } from '@/core/cache/rowSeeds';
import { useSuspended } from '@/core/communities/useSuspended';
import { useStrings } from '@/core/locale/useStrings';
import { useSettled } from '@/core/launch/useSettled';
import { FirstPaint } from '@/core/paint/FirstPaint';
import { passesQuery } from '@/core/queries/events';
import { OwnerPreview } from '@/features/payments/owner/OwnerPreview';
import { isShareable } from '@/features/share/isShareable';
import { useShareItem } from '@/features/share/useShareItem';
import { useNow } from '@/kit/useNow';
import { PageSkeleton } from '@/shell/skeletons/PageSkeleton';
import { usePaneBack } from '@/shell/usePaneBack';

import { useBooking } from '../booking/useBooking';
import { useLook } from '../finish/useLook';
import { About, ContentBlocks } from './EventBlocks';
import { EventNotes } from './EventNotes';
import { ManageRow } from './ManageRow';
import { OwnPage } from './OwnPage';
import { useMainButton } from './useMainButton';
import { WithEvent } from './WithEvent';

/**
 * Both parts load together, so `steps` is either complete or not there, and one check covers the
 * two.
 */
const loadSteps = async () => {
  const [{ BookingStep }, { FinishBooking }] = await Promise.all([
    import('../booking/BookingStep'),
    import('../finish/FinishBooking'),
  ]);
  return { BookingStep, FinishBooking };
};

/** Goes on as the page began: with what its row showed. */
const EventComing = ({ event }: { event: Event }) => <PageSkeleton seed={rowSeed('event', event.id)} />;

// Few events are like this.
const NotOnSalePage = lazyPart(
  async () => (await import('../states/NotOnSalePage')).NotOnSalePage,
  EventComing,
);
const SoldOutPage = lazyPart(async () => (await import('../states/SoldOutPage')).SoldOutPage, EventComing);
const RetreatPage = lazyPart(async () => (await import('./RetreatPage')).RetreatPage, EventComing);

/**
 * All hooks run before the first return, because React needs them in the same order on each render
 * whichever page is chosen.
 */
function EventPageView({ event, onBack }: { event: Event; onBack: () => void }) {
  const { communityId, id, title, myTicket, waitlistEnabled } = event;
  const {
    community: { events: words },
    events,
  } = useStrings();
  const now = useNow();
  const look = useLook(communityId);
  const booking = useBooking(event, now);
  const mainButton = useMainButton(event, booking);
  const { suspended } = useSuspended(communityId);
  // What follows the press on "Book" comes while people read.
  const settled = useSettled(true);
  // Normally waits until the page has settled, but a reader who is already in a step needs the
  // code at once.
  const steps = useLoadedPart(settled || booking.isStep, loadSteps);
  // Alerts lead here: whoever looks no further has the ticket on the phone, too, for a door without network.
  useQuery({ ...passesQuery(), enabled: settled && myTicket?.status === 'confirmed' });
  const share = useShareItem(communityId);
  // Left undefined when sharing isn't on offer, when the event belongs to a host group, or when
  // its status can't be shared.
  const onShare =
    share && !event.hostGroupId && isShareable('event', event.status)
      ? () => void share({ slug: 'event', id, title })
      : undefined;
  const shown = { event, look, booking, now, onBack, onShare };
  const crumbSection = look.niche === 'travel' ? words.trips : events.title;

  // Holds the skeleton while the step's code loads. Without this the ordinary page would flash up
  // before the step.
  if (booking.isStep && !steps) return <EventComing event={event} />;
  // A pending ticket in a step means that the booking exists and has to be finished, so no new one
  // is begun. The notes go inside as children.
  if (steps && booking.isStep && myTicket?.status === 'pending')
    return (
      <steps.FinishBooking event={event} ticket={myTicket} bar={mainButton}>
        <EventNotes {...shown} />
      </steps.FinishBooking>
    );
  // With a ticket, with booking closed or in a suspended community, none of the selling pages
  // applies and the choice falls to the last two lines.
  if (!myTicket && booking.open && !suspended) {
    const page = { event, communityId, creatorName: look.host, crumbSection, onShare };
    const { soldOut, isStep } = booking;
    // Joining the waitlist takes one press here. An event with `kitIncluded` is the exception:
    // once in a step it passes by and reaches BookingStep below, which is why that line accepts
    // sold-out events with a waitlist.
    if (soldOut && waitlistEnabled && !(isStep && event.kitIncluded))
      return (
        <SoldOutPage {...page} joining={booking.busy} onJoin={() => booking.book()} errorText={booking.error}>
          <ManageRow event={event} />
          <ContentBlocks {...shown} />
          <About event={event} />
        </SoldOutPage>
      );
    // `every` is true for an empty list, too, so `hasTiers` is asked first. One tier in another
    // state is enough to go on to the usual page.
    if (!soldOut && booking.hasTiers && event.tiers.every(({ state }) => state === 'not_started'))
      return (
        <NotOnSalePage {...page}>
          <ManageRow event={event} />
          <ContentBlocks {...shown} included={false} />
        </NotOnSalePage>
      );
    // Sold out without a waitlist leaves nothing to book, so even in a step the reader gets the
    // ordinary page.
    if (steps && isStep && (!soldOut || waitlistEnabled)) return <steps.BookingStep {...shown} />;
  }
  if (event.kind === 'trip' && look.niche === 'wellness') return <RetreatPage {...shown} />;
  return <OwnPage {...shown} section={crumbSection} />;
}

/**
 * The key starts FirstPaint afresh when `eventId` changes, so nothing it holds for one event is
 * carried over to the next.
 */
export function EventPage({ communityId, eventId }: { communityId: string; eventId: string }) {
  const onBack = usePaneBack();
  return (
    <OwnerPreview communityId={communityId} asked>
      <FirstPaint key={eventId} name="event" skeleton={<PageSkeleton seed={rowSeed('event', eventId)} />}>
        <WithEvent
          communityId={communityId}
          eventId={eventId}
          onBack={onBack}
          draw={(event) => <EventPageView event={event} onBack={onBack} />}
        />
      </FirstPaint>
    </OwnerPreview>
  );
}
