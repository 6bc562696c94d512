import { useQuery } from '@tanstack/react-query';
import { useRouter } from 'expo-router';
import type { ReactNode } from 'react';
import { View } from 'react-native';

import { CALL_HOLD_MS } from '@/contract/agreed/waits';
import type { Event } from '@/contract/event';
import { ticketHolds } from '@/core/format/ticketHolds';
import { useCommunity } from '@/core/communities/useCommunity';
import { useMay } from '@/core/communities/useMay';
import { rupees } from '@/core/format/rupees';
import { useStrings } from '@/core/locale/useStrings';
import { Awaited, Together } from '@/core/paint/Together';
import { myBookingsQuery } from '@/core/queries/bookings';
import { catalogueQuery } from '@/core/queries/courses';
import { eventsQuery, eventTicketsQuery, passesQuery } from '@/core/queries/events';
import { FlowPage } from '@/features/market/kit/FlowPage';
import { ShopFrame } from '@/features/market/shop/ShopFrame';
import { TopButton } from '@/kit/buttons/TopButton';
import { Card } from '@/kit/cards/Card';
import { KitTile } from '@/kit/cards/KitTile';
import { SectionLabel } from '@/kit/page/SectionLabel';
import { Row } from '@/kit/rows/Row';
import { EmptyState } from '@/kit/states/EmptyState';
import { ListState } from '@/kit/states/ListState';
import { SkeletonList } from '@/kit/states/SkeletonList';
import { gap } from '@/kit/theme/sizes';
import { useTheme } from '@/kit/theme/useTheme';
import { useNow } from '@/kit/useNow';
import { useAskCreator } from '@/shell/communities/useAskCreator';
import { eventTop, useSeedRow } from '@/shell/skeletons/rowTops';
import { toHref } from '@/shell/toHref';
import { usePaneBack } from '@/shell/usePaneBack';

import { whenWords } from '../calls/callWords';
import { ticketHref } from '../ticket/ticketHref';
import { isOpenAtDoor, runsOver } from '../ticket/ticketQuery';
import { EventHero } from './EventHero';
import { eventKindIcon } from './eventKindIcon';
import { EventRow, WorkshopRow } from './EventRow';
import { courseOffers, hubLists } from './hubLists';
import { PurchaseRow, useStatusInk } from './PurchaseRow';

const MOST_PAST = 12;
const NONE: never[] = [];
const TONES = {
  confirmed: 'mint',
  pending: 'gold',
  waitlisted: 'gold',
  cancelled: 'danger',
  refunded: '',
  completed: '',
};

function Section({ label, children }: { label: string; children: ReactNode[] }) {
  if (children.length === 0) return null;
  return (
    <View>
      <SectionLabel text={label} />
      <Card kind="list" divided>
        {children}
      </Card>
    </View>
  );
}

function NoWorkshop({ communityId, onAdd }: { communityId: string; onAdd: (() => void) | null }) {
  const { eventsHub: words, eventTools } = useStrings();
  const ask = useAskCreator(communityId);
  return onAdd ? (
    <EmptyState
      kitIcon="cal"
      title={eventTools.list.none}
      body={eventTools.list.noneBody}
      action={eventTools.list.add}
      onAction={onAdd}
    />
  ) : (
    <EmptyState
      kitIcon="cal"
      title={words.none}
      body={words.noneBody}
      action={ask.label}
      onAction={ask.onPress}
    />
  );
}

/**
 * A community's events as a member sees them; with `kind`, only those of one kind. Those who plan them get from here
 * to the form and to the manage pages.
 */
export function EventsHubView({ communityId, kind }: { communityId: string; kind?: string }) {
  const strings = useStrings();
  const { eventsHub: words, events: texts, eventTools } = strings;
  const router = useRouter();
  const { c } = useTheme();
  const inkOf = useStatusInk();
  const seed = useSeedRow(communityId);
  const community = useCommunity(communityId).data;
  const now = useNow();
  const events = useQuery(eventsQuery(communityId));
  const { data: myTickets = NONE, isLoading: ticketsCome } = useQuery({
    ...eventTicketsQuery(),
    select: ({ tickets }) => tickets,
  });
  const { data: myCalls = NONE, isLoading: callsCome } = useQuery({ ...myBookingsQuery(), enabled: !kind });
  const catalogue = useQuery({ ...catalogueQuery(communityId), enabled: !kind }).data;

  const tickets = myTickets
    .filter(ticketHolds)
    .filter(
      ({ event }) =>
        event.communityId === communityId &&
        (event.status === 'published' || isOpenAtDoor(event, now) || runsOver(event, now)) &&
        (!kind || event.kind === kind),
    );
  // What I hold tickets for stands above, with how those stand: it has no price for me, and is not sold out.
  const others = events.data?.filter(({ id }) => !tickets.some(({ event }) => event.id === id));
  const { hero, upcoming, workshops, past } = hubLists(others ?? [], kind, now);
  const calls = myCalls.filter(
    (call) =>
      !kind &&
      call.communityId === communityId &&
      call.status !== 'cancelled' &&
      // Its time is free for others again.
      !(call.status === 'pending' && Date.parse(call.createdAt) + CALL_HOLD_MS <= now) &&
      Date.parse(call.endsAt) > now,
  );
  // Reading the passes keeps them on the phone, for a door without network.
  useQuery({ ...passesQuery(), enabled: tickets.length > 0 });
  const offers = kind ? [] : courseOffers(catalogue ?? []);
  const open = (path: string) => router.push(toHref(`/community/${communityId}/${path}`));
  const may = useMay(communityId);
  const mayAdd = may('products.manage');
  const add = mayAdd ? () => open(`events/manage/new${kind ? `?kind=${kind}` : ''}`) : null;

  function openEvent(eventId: string) {
    // The rest of the team may come as guests: the event's page leads them on.
    if (may('creator')) return open(`events/manage/${eventId}`);
    const event = events.data?.find(({ id }) => id === eventId);
    const top = event && eventTop(event);
    if (top) seed('event', eventId, top);
    return open(`events/${eventId}`);
  }
  const rowOf = (event: Event, index: number) => (
    <EventRow
      key={event.id}
      event={event}
      index={index}
      inDays={kind === 'camp' || kind === 'trip'}
      onOpen={() => openEvent(event.id)}
    />
  );

  return (
    <ShopFrame
      title={kind === 'camp' ? words.camps : words.title}
      subtitle={community?.name}
      onBack={usePaneBack()}
      right={add && <TopButton solid kitIcon="plus" label={eventTools.list.add} onPress={add} />}
    >
      <FlowPage bar={null}>
        {hero ? (
          <View style={{ marginTop: 8 }}>
            <EventHero event={hero} onPress={() => openEvent(hero.id)} />
          </View>
        ) : null}
        <Together due={!events.isPending} skeleton={<SkeletonList />}>
          {/* They stand above the events and would push them away. */}
          {ticketsCome || callsCome ? <Awaited /> : null}
          <View style={{ gap: gap.block }}>
            <Section label={texts.myTickets}>
              {tickets.map(({ id, event, status }) => (
                <PurchaseRow
                  key={id}
                  icon={eventKindIcon(event.kind)}
                  color={c.primarySolid}
                  title={event.title}
                  meta={whenWords(event.startsAt, strings)}
                  status={texts.ticket.status[status]}
                  statusInk={inkOf(TONES[status])}
                  onPress={() => router.push(ticketHref(communityId, id))}
                />
              ))}
            </Section>
            <Section label={words.myCalls}>
              {calls.map(({ id, type, startsAt, status }) => (
                <PurchaseRow
                  key={id}
                  icon={type.mode === 'video' ? 'video' : 'phone'}
                  color={c.primarySolid}
                  title={type.title}
                  meta={whenWords(startsAt, strings)}
                  status={status === 'completed' ? words.callDone : texts.ticket.status[status]}
                  statusInk={inkOf(TONES[status])}
                  onPress={() => open(`events/bookings/${id}`)}
                />
              ))}
            </Section>
            {hero || upcoming.length > 0 || workshops.length > 0 || (others && tickets.length > 0) ? null : (
              <ListState query={events} empty={<NoWorkshop communityId={communityId} onAdd={add} />} />
            )}
            <Section label={words.upcoming}>{upcoming.map(rowOf)}</Section>
            <Section label={words.workshops}>
              {workshops.map((event) => (
                <WorkshopRow key={event.id} event={event} onOpen={() => openEvent(event.id)} />
              ))}
            </Section>
            <Section label={words.past}>{past.slice(0, MOST_PAST).map(rowOf)}</Section>
            {kind ? (
              <Card kind="list">
                <Row
                  chevron
                  leading={<KitTile icon="cal" tone="blue" />}
                  title={words.all}
                  meta={words.allLine}
                  onPress={() => open('events')}
                />
              </Card>
            ) : null}
            <Section label={words.courses}>
              {offers.map(({ id, title, lessonCount, pricePaise }) => (
                <PurchaseRow
                  key={id}
                  icon="book"
                  color={c.primarySolid}
                  title={title}
                  meta={words.lessons(lessonCount)}
                  price={pricePaise > 0 ? rupees(pricePaise) : texts.tiers.free}
                  onPress={() => open(`courses/${id}`)}
                />
              ))}
            </Section>
          </View>
        </Together>
      </FlowPage>
    </ShopFrame>
  );
}
