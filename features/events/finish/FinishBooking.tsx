import type { ReactNode } from 'react';

import type { Event, OwnTicket } from '@/contract/event';
import { dotted } from '@/core/format/dotted';
import { useStrings } from '@/core/locale/useStrings';
import { Card } from '@/kit/cards/Card';
import { type StepItem, StepLine } from '@/kit/rows/StepLine';

import { dayWords, whenWords } from '../calls/callWords';
import { Header } from './Header';
import { Page } from './Page';
import { partTitle } from './usePartSteps';
import { Words } from './Words';

interface FinishBookingProps {
  event: Event;
  ticket: OwnTicket;
  /** Pays what is due now. */
  bar: ReactNode;
  children?: ReactNode;
}

/** A seat is held, and its first payment is still to come. */
export function FinishBooking({ event, ticket, bar, children }: FinishBookingProps) {
  const strings = useStrings();
  const {
    community: { events },
    eventBooking,
    eventsMore,
  } = strings;
  const words = events.state;
  const lacksKit = ticket.kitNotIncluded && event.tiers.some(({ id, kit }) => kit && id === ticket.tierId);
  const steps = ticket.instalments.map(({ dueAt }, at, parts): StepItem => ({
    title: partTitle(words, parts, at),
    meta: at === 0 ? words.dueNow : words.dueOn(dayWords(dueAt)),
    state: at === 0 ? 'now' : 'next',
  }));
  return (
    <Header title={eventBooking.finishTitle} subtitle={event.title}>
      <Page bar={bar}>
        {children}
        <Card>
          <Words
            rows={[
              [eventBooking.ticketLabel, dotted(ticket.tierName, lacksKit && eventsMore.kitNotIncluded)],
              [eventBooking.whenLabel, whenWords(event.startsAt, strings)],
            ]}
          />
        </Card>
        {steps.length > 0 ? (
          <Card>
            <StepLine steps={steps} flushEnd />
          </Card>
        ) : null}
      </Page>
    </Header>
  );
}
