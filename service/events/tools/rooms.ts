import type { EventRoom, RoomBody } from '@/contract/eventTools';
import type { AnswerOf } from '../../frame/AnswerOf';
import { nextId } from '../../frame/ids';
import { keep } from '../../frame/keptFor';
import { on } from '../../frame/on';
import { refuse } from '../../frame/Refusal';
import { personIn } from '../../world/personIn';
import { isCount, isDay, orNone, record, text } from '../../frame/checks';
import { mayManage, mustBeStaff } from '../../world/access';
import type { StoredCommunity } from '../../world/StoredCommunity';
import type { World } from '../../world/World';
import { eventBy, ticketBy } from '../events';
import { ticketView } from '../eventView';
import { holdsSeat, type StoredEvent } from '../StoredEvent';
import { roomsOf, type StoredRoom } from './storedRooms';

const isRoom = record({
  name: text(60, 1),
  kind: orNone(text(40)),
  beds: (value) => isCount(value) && Number(value) >= 1 && Number(value) <= 30,
  note: orNone(text(300)),
  stop: orNone(text(40, 1)),
  firstNight: orNone(isDay),
  lastNight: orNone(isDay),
});

function checkRoom(body: RoomBody): RoomBody {
  if (!isRoom(body)) refuse(422, 'validation.failed', 'Some details of this room cannot be used');
  const { name, kind = null, beds, note = null, stop = null } = body;
  const [firstNight = null, lastNight = null] = stop ? [body.firstNight, body.lastNight] : [];
  if (firstNight && lastNight && lastNight < firstNight)
    refuse(422, 'room.nights', 'The last night cannot come before the first');
  return { name, kind, beds, note, stop, firstNight, lastNight };
}

const roomBy = (event: StoredEvent, roomId: string) =>
  roomsOf(event).find(({ id }) => id === roomId) ?? refuse(404, 'room.not_found', 'This room does not exist');

/** A trip that was cancelled keeps them: a closed road may hold everybody there for another night. */
const guestsOf = (event: StoredEvent, { ticketIds }: StoredRoom) =>
  event.tickets.filter(
    (ticket) => (holdsSeat(ticket) || event.status === 'cancelled') && ticketIds.includes(ticket.id),
  );

/** Takes out those whose tickets have ended. */
export function clearRooms(event: StoredEvent) {
  for (const room of roomsOf(event)) room.ticketIds = guestsOf(event, room).map(({ id }) => id);
}

function roomView(
  world: World,
  community: StoredCommunity,
  event: StoredEvent,
  room: StoredRoom,
): AnswerOf<StoredRoom, EventRoom> {
  const { ticketIds: _ticketIds, ...own } = room;
  const guests = guestsOf(event, room).map((ticket) => {
    const { name: displayName, alias, avatarKey } = personIn(world, community, ticket.personId);
    return {
      ticketId: ticket.id,
      displayName,
      alias,
      avatarKey,
      tierName: ticketView(event, ticket).tierName,
    };
  });
  return { ...own, guests };
}

const roomList = (world: World, community: StoredCommunity, event: StoredEvent) => ({
  rooms: roomsOf(event).map((room) => roomView(world, community, event, room)),
});

on('GET /v1/communities/{communityId}/events/{eventId}/rooms', ({ world, me, path }) => {
  const community = mustBeStaff(world, me, path.communityId);
  return roomList(world, community, eventBy(community, path.eventId, me));
});

on('POST /v1/communities/{communityId}/events/{eventId}/rooms', ({ world, me, path, body }) => {
  const community = mayManage(world, me, path.communityId, 'products.manage');
  const event = eventBy(community, path.eventId, me);
  const room = keep(roomsOf(event), { ...checkRoom(body), id: nextId(), ticketIds: [] });
  return roomView(world, community, event, room);
});

on('PATCH /v1/communities/{communityId}/events/{eventId}/rooms/{roomId}', ({ world, me, path, body }) => {
  const community = mayManage(world, me, path.communityId, 'products.manage');
  const event = eventBy(community, path.eventId, me);
  const room = roomBy(event, path.roomId);
  const next = checkRoom(body);
  const guests = guestsOf(event, room);
  if (next.beds < guests.length) refuse(409, 'room.too_few_beds', 'This room has more guests than that');
  const beside = roomsOf(event).filter((other) => other !== room && other.stop === next.stop);
  if (beside.some(({ ticketIds }) => guests.some(({ id }) => ticketIds.includes(id))))
    refuse(409, 'room.placed_twice', 'One of its guests has a room at that stop already');
  return roomView(world, community, event, Object.assign(room, next));
});

on('DELETE /v1/communities/{communityId}/events/{eventId}/rooms/{roomId}', ({ world, me, path }) => {
  const event = eventBy(mayManage(world, me, path.communityId, 'products.manage'), path.eventId, me);
  const rooms = roomsOf(event);
  rooms.splice(rooms.indexOf(roomBy(event, path.roomId)), 1);
  return { id: path.roomId };
});

on(
  'POST /v1/communities/{communityId}/events/{eventId}/tickets/{ticketId}/room',
  ({ world, me, path, body }) => {
    const community = mayManage(world, me, path.communityId, 'products.manage');
    const event = eventBy(community, path.eventId, me);
    const ticket = ticketBy(event, path.ticketId);
    if (!holdsSeat(ticket)) refuse(409, 'ticket.ended', 'This ticket is no longer valid');
    const room = body?.roomId === null ? null : roomBy(event, body?.roomId);
    if (room && guestsOf(event, room).filter((guest) => guest !== ticket).length >= room.beds)
      refuse(409, 'room.full', 'This room is full');
    const stop = room ? room.stop : (body.stop ?? null);
    for (const other of roomsOf(event))
      if (other.stop === stop) other.ticketIds = other.ticketIds.filter((id) => id !== ticket.id);
    room?.ticketIds.push(ticket.id);
    return roomList(world, community, event);
  },
);
