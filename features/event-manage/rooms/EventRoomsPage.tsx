import { useState } from 'react';

import type { EventDashboardData } from '@/contract/event';
import type { EventRoom, RoomBody, RoomGuest } from '@/contract/eventTools';
import { fmt } from '@/core/format/fmt';
import { shortDate } from '@/core/format/shortDate';
import { useStrings } from '@/core/locale/useStrings';
import { confirmAction } from '@/core/overlays/confirmAction';
import { dayLabel } from '@/features/events/eventWhen';
import { ManagePage } from '@/features/studio/ManagePage';
import { TopButton } from '@/kit/buttons/TopButton';
import type { RowItem } from '@/kit/design/RowItem';
import { showToast } from '@/kit/dialogs/showToast';
import { EmptyState } from '@/kit/states/EmptyState';
import { ListState } from '@/kit/states/ListState';

import {
  ManageSell36Chips as StopChips,
  ManageSell36Section1 as GuestsToPlace,
  ManageSell36Section2 as RetreatRooms,
} from '../designs/ManageSell36';
import type { EventIds } from '../EventIds';
import { guestName } from '../guests/attendeeLine';
import { useEventRights } from '../useEventRights';
import { WithDashboard } from '../WithDashboard';
import { guestRow, namesIn } from './guestRow';
import { PlaceSheet } from './PlaceSheet';
import { RoomSheet } from './RoomSheet';
import { useRooms } from './useRooms';

export const EventRoomsPage = (ids: EventIds) => (
  <WithDashboard {...ids} title={useStrings().convEventsManage.manageSell36.titleRooms}>
    {(dashboard) => <Page ids={ids} dashboard={dashboard} />}
  </WithDashboard>
);

function Page({ ids, dashboard: { event, attendees } }: { ids: EventIds; dashboard: EventDashboardData }) {
  const { common, eventTools, convEventsManage } = useStrings();
  const words = eventTools.rooms;
  const design = convEventsManage.manageSell36;
  const mayChange = useEventRights(ids.communityId).mayChange && event.status !== 'cancelled';
  const { query, saveRoom, deleteRoom, placeTicket } = useRooms(ids);
  const [chosenStop, setChosenStop] = useState<string | null>();
  const [opened, setOpened] = useState<EventRoom | 'new' | null>(null);
  const [moving, setMoving] = useState<RoomGuest | null>(null);

  const all = query.data?.rooms ?? [];
  const stops = [...new Set(all.map((room) => room.stop))];
  const stop = chosenStop !== undefined && stops.includes(chosenStop) ? chosenStop : (stops[0] ?? null);
  const roomsAt = (at: string | null) => all.filter((room) => room.stop === at);
  const unplacedAt = (at: string | null) => {
    const placed = new Set(roomsAt(at).flatMap(({ guests }) => guests.map(({ ticketId }) => ticketId)));
    return attendees.filter(({ ticketId }) => !placed.has(ticketId));
  };
  const rooms = roomsAt(stop);
  const unplaced = unplacedAt(stop);
  const { firstNight, lastNight } = rooms.find((room) => room.firstNight) ?? {};
  const days = firstNight
    ? [firstNight, lastNight ?? firstNight].map(dayLabel)
    : [event.startsAt, event.endsAt ?? event.startsAt].map(shortDate);

  const roomRow = (room: EventRoom): RowItem => ({
    key: room.id,
    text: room.name,
    meta: [room.kind, namesIn(room)].filter(Boolean).join(' · '),
    lead: { k: 'tile', icon: 'home', tone: 'teal' },
    ends: [
      room.guests.length < room.beds
        ? { k: 'tag-gold', text: words.free(room.beds - room.guests.length) }
        : { k: 'tag-green', text: words.full },
    ],
  });

  function save(body: RoomBody) {
    const onSuccess = () => {
      setOpened(null);
      setChosenStop(body.stop);
    };
    saveRoom.mutate({ opened: opened === 'new' ? null : opened, body }, { onSuccess });
  }

  function askToDelete({ id, name, guests }: EventRoom) {
    setOpened(null);
    confirmAction({
      title: words.deleteAsk(name),
      message: guests.length > 0 ? words.deleteBody : null,
      confirmLabel: words.deleteRoom,
      cancelLabel: common.cancel,
      onConfirm: () => deleteRoom.mutate(id),
    });
  }

  function place(guest: RoomGuest, room: EventRoom | null) {
    setMoving(null);
    const onSuccess = () =>
      showToast(words.placed(guestName(guest), room?.name ?? words.takeOut), { icon: 'check' });
    placeTicket.mutate({ ticketId: guest.ticketId, roomId: room?.id ?? null, stop }, { onSuccess });
  }

  const add = () => setOpened('new');
  const empty = (
    <EmptyState
      kitIcon="home"
      title={words.none}
      body={mayChange ? words.noneBody : null}
      action={mayChange ? design.labelAdd : null}
      onAction={add}
    />
  );
  return (
    <ManagePage
      title={design.titleRooms}
      communityId={ids.communityId}
      subtitle={event.title}
      purpose={fmt(design.purposeWhoSleepsWhere, [...new Set(days)].join(' – '))}
      right={mayChange && query.data && <TopButton kitIcon="plus" label={design.labelAdd} onPress={add} />}
    >
      {stops.some(Boolean) ? (
        <StopChips
          stops={stops.map((each) => each ?? eventTools.stops.noStop)}
          chip={stops.indexOf(stop)}
          chipCounts={stops.map((each) => unplacedAt(each).length || null)}
          onChip={(at) => setChosenStop(stops[at])}
        />
      ) : null}
      {all.length > 0 && unplaced.length > 0 ? (
        <GuestsToPlace
          notPlacedTitle={words.notPlaced(unplaced.length)}
          notPlaced={unplaced.map((guest) =>
            guestRow(guest, mayChange ? { label: words.place, primary: true } : undefined),
          )}
          onAction={({ key }) => setMoving(unplaced.find(({ ticketId }) => ticketId === key) ?? null)}
        />
      ) : null}
      {all.length > 0 ? (
        <RetreatRooms
          roomsTitle={words.all(rooms.length)}
          rooms={rooms.map(roomRow)}
          onOpen={mayChange ? ({ key }) => setOpened(rooms.find(({ id }) => id === key) ?? null) : undefined}
        />
      ) : (
        <ListState query={query} empty={empty} />
      )}
      {opened ? (
        <RoomSheet
          room={opened}
          like={{ stop, firstNight, lastNight }}
          roomCount={all.length}
          saving={saveRoom.isPending}
          deleting={deleteRoom.isPending}
          onSave={save}
          onMove={(guest) => {
            setOpened(null);
            setMoving(guest);
          }}
          onDelete={askToDelete}
          onClose={() => setOpened(null)}
        />
      ) : null}
      {moving ? (
        <PlaceSheet
          guest={moving}
          rooms={rooms}
          onPick={(room) => place(moving, room)}
          onClose={() => setMoving(null)}
        />
      ) : null}
    </ManagePage>
  );
}
