/*
 * Lays out a community's events: a hero for the first one still open to booking, then blocks for
 * the reader's tickets, the other upcoming events and the past ones. Events splits the lists from
 * HubData so that an event with a ticket does not stand a second time among the upcoming ones, and
 * hands them to EventCard, which builds the line of date and place. Block drops its heading when
 * nothing is left to stand under it.
 */
import type { ReactNode } from 'react';
import { View } from 'react-native';

import type { Event, EventTicket } from '@/contract/event';
import { dotted } from '@/core/format/dotted';
import { inIndia } from '@/core/format/inIndia';
import { useLocale } from '@/core/locale/useLocale';
import { useStrings } from '@/core/locale/useStrings';
import { bookableUntil } from '@/features/events/booking/bookingRules';
import { eventWhen } from '@/features/events/eventWhen';
import { eventRowIcon } from '@/features/events/facts/factWords';
import { ProgressBar } from '@/kit/figures/ProgressBar';
import { MonthTile } from '@/kit/figures/MonthTile';
import { Tag, type TagTone } from '@/kit/marks/Tag';
import { useDescribed } from '@/kit/press/useDescribed';
import { Text } from '@/kit/text/Text';
import { useNow } from '@/kit/useNow';
import type { Strings } from '@/strings/Strings';

import { EventHero } from '../../cards/EventHero';
import { eventPriceWords, seatWords } from '../../cards/eventWords';
import { CardWords, HubCard } from '../../cards/HubCard';
import { hubStyles } from '../../cards/hubStyles';
import { Quiet } from '../../cards/Quiet';
import { SectionHead } from '../../cards/SectionHead';
import type { HubData } from '../../HubData';
import type { HubNav } from '../../HubNav';

/**
 * Cuts the past block after the list's own order: of 15 past events the first 12 are drawn.
 */
const MOST_PAST = 12;

interface EventCardProps {
  event: Event;
  nav: HubNav;
  /** Under the date and the place. */
  note?: string;
  tag?: { label: string; tone: TagTone };
}

function EventCard({ event, nav, note, tag }: EventCardProps) {
  const strings = useStrings();
  const line = dotted(
    inIndia(eventWhen(event.startsAt, event.endsAt, useLocale()), strings),
    event.kind === 'online' ? strings.events.kinds.online : event.location,
  );
  // The card's label is the title alone, so the line and the note go through useDescribed as well.
  // The tag's label is taken only when there is no note.
  const said = useDescribed(line, note ?? tag?.label);
  return (
    <HubCard label={event.title} said={said.control} onPress={() => nav.event(event)}>
      <MonthTile iso={event.startsAt} tone={eventRowIcon(event.kind).art} />
      <CardWords title={event.title} line={line} said={said.words}>
        {note ? (
          <Text {...said.rest} variant="note">
            {note}
          </Text>
        ) : null}
      </CardWords>
      {tag ? (
        <View {...said.rest}>
          <Tag {...tag} />
        </View>
      ) : null}
    </HubCard>
  );
}

/**
 * Any status other than confirmed and pending reads as waitlisted. The const assertions keep the
 * tones literal, so that they fit the tag's own type.
 */
function ticketTag({ status }: Pick<EventTicket, 'status'>, { hub }: Pick<Strings, 'hub'>) {
  if (status === 'confirmed') return { label: hub.going, tone: 'mint' } as const;
  return { label: status === 'pending' ? hub.ticketPending : hub.waitlisted, tone: 'gold' } as const;
}

/**
 * Children must be one mapped array, because its length decides whether the heading stands. A
 * second child beside the map would make the length 2 even with an empty list.
 */
function Block({ title, children }: { title: string; children: ReactNode[] }) {
  if (children.length === 0) return null;
  return (
    <View style={hubStyles.block}>
      <SectionHead title={title} />
      {children}
    </View>
  );
}

interface EventsProps {
  data: HubData;
  nav: HubNav;
  /** The share of the next event's seats that are taken, once few are left. */
  bar: number | null;
}

export function Events({ data: { upcoming, myTickets, past }, nav, bar }: EventsProps) {
  const strings = useStrings();
  const { hub, events } = strings;
  const now = useNow();
  // Strictly later than now, so booking counts as closed at the very moment the limit is reached.
  const isOpen = (event: Event) => bookableUntil(event) > now;
  // Takes the first match in the order the list came in; nothing is sorted here.
  const next = upcoming.find(isOpen);
  // A ticket for a past event is left out, matched by id against the whole past list and not only
  // the part that is drawn.
  const tickets = myTickets.filter(({ event }) => !past.some(({ id }) => id === event.id));
  // Leaves out whichever words are missing, so no dot stands alone at either end.
  const noteOf = (event: Event) =>
    [eventPriceWords(event, strings), seatWords(event, strings)].filter(Boolean).join(' · ');
  // The quiet line needs an empty upcoming list. When events are there but all closed to booking,
  // neither hero nor quiet line shows, and the events stand in the blocks below without a note.
  // Comparing with next by identity works because it was found in the same array.
  return (
    <View style={hubStyles.page}>
      {next ? (
        <View style={{ gap: 10 }}>
          <EventHero event={next} onPress={() => nav.event(next)} />
          {bar === null ? null : (
            <ProgressBar
              value={bar}
              tone="scarce"
              height={6}
              accessibilityLabel={seatWords(next, strings) ?? undefined}
            />
          )}
        </View>
      ) : upcoming.length > 0 ? null : (
        <Quiet>{hub.noUpcoming}</Quiet>
      )}
      <Block title={events.myTickets}>
        {tickets.map((ticket) => (
          <EventCard key={ticket.id} event={ticket.event} nav={nav} tag={ticketTag(ticket, strings)} />
        ))}
      </Block>
      <Block title={hub.upcomingEvents}>
        {upcoming
          .filter((event) => event !== next && !tickets.some((ticket) => ticket.event.id === event.id))
          .map((event) => (
            <EventCard
              key={event.id}
              event={event}
              nav={nav}
              note={isOpen(event) ? noteOf(event) : undefined}
            />
          ))}
      </Block>
      <Block title={hub.pastEvents}>
        {past.slice(0, MOST_PAST).map((event) => (
          <EventCard key={event.id} event={event} nav={nav} />
        ))}
      </Block>
    </View>
  );
}
