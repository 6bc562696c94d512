/*
 * Shows the terms of one event: what a cancellation brings, what the price includes and what it
 * does not. WithEvent finds the event by its two ids and draws the terms only once it has one, so
 * they need not deal with a missing event.
 */
import type { Event } from '@/contract/event';
import { useStrings } from '@/core/locale/useStrings';
import { useNow } from '@/kit/useNow';
import { usePaneBack } from '@/shell/usePaneBack';

import { termsOf } from '../booking/bookingRules';
import { NotIncluded } from '../facts/NotIncluded';
import { Header } from '../finish/Header';
import { Page } from '../finish/Page';
import { useLook } from '../finish/useLook';
import { TripIncluded } from '../trip-look/TripIncluded';
import { TripTerms } from '../trip-look/TripTerms';
import { WithEvent } from './WithEvent';

function Terms({ event }: { event: Event }) {
  const words = useStrings().eventBooking;
  const { niche } = useLook(event.communityId);
  const now = useNow();
  // The price on the reader's ticket comes first, and a ticket at 0 keeps its 0. It is passed
  // after the two spreads below, so that it wins over a field of the same name.
  const pricePaise = event.myTicket?.pricePaise ?? event.fromPricePaise;
  return (
    <Header title={words.terms} subtitle={event.title}>
      <Page>
        <TripTerms
          {...event}
          {...termsOf(event, now)}
          pricePaise={pricePaise}
          retreat={niche === 'wellness'}
        />
        <TripIncluded items={event.included} />
        <NotIncluded items={event.notIncluded} />
      </Page>
    </Header>
  );
}

export const TermsPage = (ids: { communityId: string; eventId: string }) => (
  <WithEvent {...ids} onBack={usePaneBack()} draw={(event) => <Terms event={event} />} />
);
