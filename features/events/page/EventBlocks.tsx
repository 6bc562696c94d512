/*
 * Draws the body of an event page below its head: facts, what is included, the programme, the
 * description and the row for rating. ContentBlocks chooses between two layouts: a trip gets
 * TripBlock and its days, other kinds get a schedule of steps. About and RatingRow stand alone,
 * and the page decides where they go. Blocks without content return null, so callers needn't check
 * first.
 */
import { useRouter } from 'expo-router';

import type { Event } from '@/contract/event';
import { useStrings } from '@/core/locale/useStrings';
import { IncludesAccess } from '@/features/payments/included/IncludesAccess';
import { Button } from '@/kit/buttons/Button';
import { Card } from '@/kit/cards/Card';
import { KitTile } from '@/kit/cards/KitTile';
import { SectionLabel } from '@/kit/page/SectionLabel';
import { RichDetails } from '@/kit/richText/RichDetails';
import { Row } from '@/kit/rows/Row';
import { type StepItem, StepLine } from '@/kit/rows/StepLine';
import { Text } from '@/kit/text/Text';
import { gap } from '@/kit/theme/sizes';
import { toHref } from '@/shell/toHref';

import { EventFactsMore } from '../facts/EventFactsMore';
import { FactCard, FactRow } from '../facts/FactRow';
import { NotIncluded } from '../facts/NotIncluded';
import { extrasOf, tripExtras, tripToday } from '../trip';
import { itineraryDay } from '../trip-look/itinerary';
import { TripDays } from '../trip-look/TripDays';
import { TripIncluded } from '../trip-look/TripIncluded';
import { agendaStep } from './agendaStep';
import type { ShownEvent } from './ShownEvent';

/**
 * Drops out once there is a ticket of any status, even a pending one, and for a cancelled event.
 * Only a price of exactly 0 counts as nothing to pay.
 */
const Groups = ({ event: { communityId, productId, myTicket, pricePaise, status } }: { event: Event }) =>
  productId && !myTicket && status !== 'cancelled' ? (
    <IncludesAccess communityId={communityId} productId={productId} toPay={pricePaise !== 0} />
  ) : null;

/**
 * Each name is a key twice over, into the extras of the event and into the trip strings, so a new
 * entry needs both. The order here is the order of the rows.
 */
const EXTRAS = [
  ['pickup', 'map-pin'],
  ['fitness', 'pulse'],
  ['carry', 'bag'],
] as const;

export function TripBlock({ event }: { event: Event }) {
  const { trip } = useStrings().lightKinds;
  const extras = extrasOf(event);
  // An extra without text gets no row, and with no rows at all the card is left out, too, so no
  // empty frame shows.
  const rows = EXTRAS.filter(([name]) => extras[name]).map(([name, icon]) => (
    <FactRow key={name} icon={icon} title={trip[name]} meta={extras[name]} />
  ));
  return (
    <>
      {rows.length > 0 ? <FactCard>{rows}</FactCard> : null}
      <TripIncluded items={event.included} />
      <NotIncluded items={event.notIncluded} />
      <Groups event={event} />
    </>
  );
}

interface ContentBlocksProps extends ShownEvent {
  /**
   * Handed on to EventFactsMore untouched; the page for tiers not yet on sale passes false.
   */
  included?: boolean;
}

/**
 * Steps of an in-person event are numbered by position, so the line at index 0 becomes day 1.
 * Online events take their steps from agendaStep.
 */
export function ContentBlocks({ event, look, now, included }: ContentBlocksProps) {
  const { events } = useStrings();
  // False for just one pairing, a workshop in the `ai_tools` niche, whose facts then go without
  // the recording and the needs. A cancelled event loses the recording but keeps the needs.
  const isWhole = !(look.niche === 'ai_tools' && event.kind === 'workshop');
  const isRecorded = isWhole && event.status !== 'cancelled';
  const facts = (
    <EventFactsMore event={event} now={now} recording={isRecorded} needs={isWhole} included={included} />
  );
  // Returns early because TripBlock already contains NotIncluded and Groups; going on to the
  // layout below would draw them twice. A trip without an end is treated as ending when it starts.
  if (event.kind === 'trip')
    return (
      <>
        {facts}
        <TripBlock event={event} />
        <TripDays
          lines={event.itinerary}
          today={tripToday(event.startsAt, event.endsAt ?? event.startsAt, now)}
        />
      </>
    );
  // Online it is the agenda of an evening, which has no "Day 2".
  const steps = event.itinerary.map((line, at): StepItem =>
    event.kind === 'online'
      ? agendaStep(line)
      : { title: events.day(at + 1), meta: itineraryDay(line), state: 'next' },
  );
  return (
    <>
      {facts}
      <NotIncluded items={event.notIncluded} />
      <Groups event={event} />
      {steps.length > 0 ? (
        <>
          <SectionLabel parentGap={gap.block} text={events.schedule} />
          <Card>
            <StepLine steps={steps} flushEnd />
          </Card>
        </>
      ) : null}
    </>
  );
}

export function About({ event }: { event: Event }) {
  const { events } = useStrings();
  // TripBlock shows a trip's extras as rows of their own, so here a trip's words are reduced to
  // the `rest` that tripExtras leaves. Both texts may come out empty, and then the heading goes as
  // well.
  const [text, details] = [event.description, event.details].map((words) =>
    event.kind === 'trip' ? tripExtras(words).rest : words,
  );
  if (!text && !details) return null;
  return (
    <>
      <SectionLabel parentGap={gap.block} text={events.about} />
      <Card>
        {text ? <Text variant="m">{text}</Text> : null}
        {details ? <RichDetails source={details} /> : null}
      </Card>
    </>
  );
}

/**
 * `canRate` decides alone: when it is false, even a rating already given isn't shown here.
 */
export function RatingRow({ event: { canRate, myRating, communityId, id } }: { event: Event }) {
  const router = useRouter();
  const { courseRate: words, workshopRate } = useStrings().nicheB;
  if (!canRate) return null;
  // Shared by the row and its button, so a press on either opens the same page.
  const rate = () => router.push(toHref(`/community/${communityId}/events/${id}/rate`));
  const rated = myRating?.showName ? words.youRatedShown : words.youRatedMeta;
  return (
    <Card kind="list">
      <Row
        wrap
        leading={<KitTile icon="star" tone="gold" />}
        title={myRating ? words.youRated(myRating.stars) : workshopRate.row}
        meta={myRating ? rated : words.rowMeta}
        right={<Button variant="mini" title={myRating ? words.change : words.rate} onPress={rate} />}
        onPress={rate}
      />
    </Card>
  );
}
