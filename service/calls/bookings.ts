import { CALL_LATE_MS } from '@/contract/agreed/waits';
import type { CallBooking } from '@/contract/bookings';
import type { AnswerOf } from '../frame/AnswerOf';
import { calendarFile } from '../events/calendarFile';
import { byStart } from '../events/storedEvents';
import { on } from '../frame/on';
import { refuse } from '../frame/Refusal';
import { WEB_URL } from '../frame/webUrl';
import { hasCome, later } from '../frame/indiaDays';
import { looksAfter } from '../intake/storedForms';
import { DOOR_MS } from '../people/beforeStart';
import { personIn } from '../world/personIn';
import { may, membershipOf, mustBeStaff, mySide } from '../world/access';
import type { Person } from '../world/Person';
import type { StoredCommunity } from '../world/StoredCommunity';
import type { World } from '../world/World';
import { answerOfCall, formOfCall } from './callAnswers';
import { isHeld, openSlots } from './openSlots';
import {
  bookingsOf,
  callSetupOf,
  offeredCall,
  offeredCalls,
  type StoredBooking,
  withoutLink,
} from './storedCalls';

/*
 * Booked calls:
 *
 * 1. A time is held for one person while they pay, for a quarter of an hour. Money that comes later, within a day, buys it
 *    if it is free still.
 * 2. No time is sold in which the creator holds an event, a class, a cup, a live session or a call, in any community.
 * 3. A call stays of the kind that was booked, and has the answers that were given for it.
 * 4. The time of a call that the team cancels stays closed, and that of one that its buyer cancels is open again.
 * 5. Whoever is to be phoned, and doesn't share their number, is asked for it in the reminder.
 * 6. A shared number can be read until half an hour after the planned end.
 * 7. Orders name the time of a call beside its name.
 * 8. The discount of an offer is for one call of each member. If that call is cancelled, it is for the next one, also once
 *    the offer is over.
 * 9. Whoever lost the line, or is late, can come back for half an hour after the planned end, or until the next call with
 *    the same link begins. Its member joins that one from its start; else the door opens ten minutes before.
 * 10. The note on a call is its creator's alone: whoever keeps the hours does not read what was said.
 * 11. A calendar leads to the page of the call, which knows its link as it is then, and when to come in.
 * 12. A helper who books a call is a member there: it stands among their own.
 */

export const takesCalls = (community: StoredCommunity, personId: string) =>
  may(community, personId, 'products.manage') || may(community, personId, 'consult.manage');

/** The calls whose members were given the same link. */
const inSameRoom = (community: StoredCommunity, { meetingUrl }: StoredBooking) =>
  bookingsOf(community).filter(
    (each) => meetingUrl !== null && each.status === 'confirmed' && each.meetingUrl === meetingUrl,
  );

/** The next one has begun. */
const isRoomTaken = (community: StoredCommunity, booking: StoredBooking) =>
  inSameRoom(community, booking).some(({ startsAt }) => startsAt >= booking.endsAt && hasCome(startsAt));

/** Calls take longer than planned: nobody walks in on the one before. */
function joinFrom(community: StoredCommunity, booking: StoredBooking) {
  const { startsAt } = booking;
  const early = later(startsAt, -DOOR_MS);
  const mayGoOn = inSameRoom(community, booking).some(
    ({ endsAt }) => endsAt <= startsAt && later(endsAt, CALL_LATE_MS) > early,
  );
  return mayGoOn ? startsAt : early;
}

/** The link is for who has paid and for those who take the calls, the note for the creator alone. */
export function bookingView(
  world: World,
  community: StoredCommunity,
  booking: StoredBooking,
  me: Person,
): AnswerOf<StoredBooking, CallBooking> {
  const {
    typeId,
    personId,
    coupon,
    mode: bookedMode,
    cancelledByTeam: _cancelledByTeam,
    intakeAnswerId: _intakeAnswerId,
    ...own
  } = booking;
  const { id, title, mode } = callSetupOf(community).types.find((type) => type.id === typeId)!;
  const isMine = personId === me.id;
  const isHost = !isMine && takesCalls(community, me.id);
  const { name, alias, avatarKey } = personIn(world, community, isMine ? community.creatorId : personId);
  const form = isHost && own.status !== 'cancelled' ? formOfCall(community, booking) : undefined;
  const told = form && looksAfter(community, form, me.id) ? answerOfCall(community, booking) : undefined;
  return {
    ...own,
    status: own.status === 'confirmed' && hasCome(own.endsAt) ? 'completed' : own.status,
    type: { id, title, mode: bookedMode ?? mode },
    with: {
      name: name ?? alias,
      avatarKey,
      membershipId:
        isHost && may(community, me.id, 'inbox.manage') ? membershipOf(community, personId)?.id : undefined,
    },
    meetingUrl: isHost || (isMine && own.status === 'confirmed') ? own.meetingUrl : null,
    creatorNote: community.creatorId === me.id ? own.creatorNote : null,
    ...(isMine && coupon && { couponCode: coupon.code }),
    ...(isMine && { joinFrom: joinFrom(community, booking) }),
    ...(isMine && isRoomTaken(community, booking) && { roomTaken: true }),
    ...(told && { intakeAnswerId: told.id }),
  };
}

on('GET /v1/communities/{communityId}/bookings', ({ world, me, path }) => {
  const community = mySide(world, me, path.communityId);
  return { settings: callSetupOf(community).settings, types: offeredCalls(community) };
});

on('GET /v1/communities/{communityId}/bookings/slots', ({ world, me, path, query }) => {
  const community = mySide(world, me, path.communityId);
  const open = openSlots(world, community, offeredCall(community, query.typeId), me.id);
  return {
    days: [...open.keys()],
    slots: open.get(query.date) ?? [],
    settings: callSetupOf(community).settings,
  };
});

on('GET /v1/communities/{communityId}/bookings/setup', ({ world, me, path }) => {
  const community = mustBeStaff(world, me, path.communityId);
  const setup = callSetupOf(community);
  return takesCalls(community, me.id) ? setup : { ...setup, types: setup.types.map(withoutLink) };
});

on('GET /v1/communities/{communityId}/bookings/list', ({ world, me, path }) => {
  const community = mustBeStaff(world, me, path.communityId);
  if (!takesCalls(community, me.id)) refuse(403, 'staff.not_allowed', 'Your role does not allow this');
  const all = bookingsOf(community)
    .filter((each) => each.personId !== me.id && (each.status !== 'pending' || isHeld(each)))
    .toSorted(byStart);
  return { bookings: all.map((booking) => bookingView(world, community, booking, me)) };
});

const bookingsFor = (world: World, me: Person) =>
  world.communities.flatMap((community) =>
    bookingsOf(community)
      .filter(({ personId }) => personId === me.id)
      .map((booking) => bookingView(world, community, booking, me)),
  );

on('GET /v1/me/bookings', ({ world, me }) => ({
  bookings: bookingsFor(world, me).toSorted(byStart),
}));

on('GET /v1/bookings/{bookingId}/calendar.ics', ({ world, me, path }) => {
  const booking = bookingsFor(world, me).find(({ id }) => id === path.bookingId);
  if (!booking) return refuse(404, 'booking.not_found', 'This booking does not exist');
  const { id, communityId, type, with: other } = booking;
  const location = `${WEB_URL}/community/${communityId}/events/bookings/${id}`;
  return calendarFile({ ...booking, title: `${type.title} · ${other.name}`, location });
});
