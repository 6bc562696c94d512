/*
 * Lets the team set the creator's calling hours and the types of call on offer. New and edited
 * types both pass through `changed`, which checks the complete result before anything is stored.
 * An edit then carries a new link over to the bookings that still used the old one.
 */
import { CALL_LATE_MS } from '@/contract/agreed/waits';
import type { BookingType, BookingTypeChange } from '@/contract/bookings';
import { checkOneOf, checkText, checkWhole } from '../frame/checkField';
import { nextId } from '../frame/ids';
import { on } from '../frame/on';
import { refuse } from '../frame/Refusal';
import { hasCome, later } from '../frame/indiaDays';
import { mustNotBeTooDear } from '../money/checkPrice';
import { renameOffers } from '../offerCards/renameOffers';
import { mayManage, personBy } from '../world/access';
import type { StoredCommunity } from '../world/StoredCommunity';
import type { World } from '../world/World';
import { checkLink } from './checkLink';
import { bookingsOf, callSetupOf, modeOf } from './storedCalls';
import { tellOfBooking } from './tellOfBooking';

/**
 * Both parts have two digits, so comparing the strings compares the times: '09:30' sorts before
 * '10:00'. As '24:00' does not match, hours end at 23:59 at the latest and cannot cross midnight.
 */
const CLOCK = /^([01]\d|2[0-3]):[0-5]\d$/;
const MINUTES = { min: 5, max: 240 };

on('PUT /v1/communities/{communityId}/bookings/setup', ({ world, me, path, body }) => {
  const setup = callSetupOf(mayManage(world, me, path.communityId, 'products.manage'));
  const [startTime, endTime] = [checkText(body, 'startTime'), checkText(body, 'endTime')];
  if (!CLOCK.test(startTime) || !CLOCK.test(endTime) || endTime <= startTime || !Array.isArray(body.weekdays))
    refuse(422, 'booking.bad_hours', 'The hours must end after they begin');
  // The checks run while the object is being built, so a bad value leaves the old settings whole.
  // Filtering the fixed list sorts the days and drops repeats and strays: [5, 1, 1, 9] becomes [1,
  // 5].
  setup.settings = {
    weekdays: [0, 1, 2, 3, 4, 5, 6].filter((day) => body.weekdays.includes(day)),
    startTime,
    endTime,
    durationMinutes: checkWhole(body, 'durationMinutes', MINUTES),
    bufferMinutes: checkWhole(body, 'bufferMinutes', { max: 120 }),
    minNoticeHours: checkWhole(body, 'minNoticeHours', { max: 168 }),
  };
  return setup;
});

/** The type as it would be after the change. */
function changed(world: World, community: StoredCommunity, before: BookingType, change: BookingTypeChange) {
  // Fields the change leaves out come from `before`, and the merged whole is checked again, not
  // just what was sent.
  const wish = { ...before, ...change };
  const meetingUrl = checkLink(wish) ?? undefined;
  const type: BookingType = {
    id: before.id,
    title: checkText(wish, 'title', { max: 80 }),
    description: checkText(wish, 'description', { min: 0, max: 300 }),
    details: checkText(wish, 'details', { min: 0, max: 20_000 }),
    durationMinutes: checkWhole(wish, 'durationMinutes', MINUTES),
    mode: checkOneOf(wish, 'mode', ['audio', 'video']),
    meetingUrl,
    hasLink: meetingUrl !== undefined,
    pricePaise: checkWhole(wish, 'pricePaise'),
    archived: wish.archived === true,
  };
  mustNotBeTooDear([type.pricePaise]);
  // Applies only when a free type gets a price; one that has a price already may be repriced. It
  // is the creator who must be verified, even when a colleague makes the change.
  if (type.pricePaise > 0 && before.pricePaise === 0 && !personBy(world, community.creatorId).verified)
    refuse(403, 'creator.unverified', 'Verify yourself before you sell');
  return type;
}

/**
 * The price of 0 matters: it makes a new type with a price count as going from free to paid in
 * `changed`.
 */
const BLANK = {
  title: '',
  description: '',
  details: '',
  durationMinutes: 20,
  mode: 'video',
  hasLink: false,
  pricePaise: 0,
  archived: false,
} as const;

on('POST /v1/communities/{communityId}/bookings/types', ({ world, me, path, body }) => {
  const community = mayManage(world, me, path.communityId, 'products.manage');
  // Checks the body itself, because after the merge a missing price would pass as the 0 from
  // BLANK.
  checkWhole(body, 'pricePaise');
  const type = changed(world, community, { id: nextId(), ...BLANK }, body);
  callSetupOf(community).types.push(type);
  return type;
});

on('PATCH /v1/communities/{communityId}/bookings/types/{typeId}', ({ world, me, path, body }) => {
  const community = mayManage(world, me, path.communityId, 'products.manage');
  const type =
    callSetupOf(community).types.find(({ id }) => id === path.typeId) ??
    refuse(404, 'booking.type_not_found', 'This call is no longer offered');
  // Read now, since the assignment below overwrites it.
  const oldLink = type.meetingUrl ?? null;
  // `changed` finishes before anything is assigned, so a refused change leaves the type untouched.
  // Its result carries `meetingUrl` even when undefined, which is how an emptied link gets
  // removed.
  Object.assign(type, changed(world, community, type, body));
  renameOffers(world, type);
  const newLink = type.meetingUrl ?? null;
  // Calls that are to come, or run over, follow the new link, unless they were given one of their own.
  for (const booking of newLink === oldLink ? [] : bookingsOf(community)) {
    // A link that differs from the type's old one was set on the booking itself and stays.
    if (booking.typeId !== type.id || booking.meetingUrl !== oldLink) continue;
    if (hasCome(later(booking.endsAt, CALL_LATE_MS))) continue;
    // A call whose mode differs from the type's present one keeps its link: it would not suit a
    // link meant for the other mode.
    if (modeOf(community, booking) !== type.mode) continue;
    booking.meetingUrl = newLink;
    // A pending booking gets the new link too, but without a message.
    if (booking.status === 'confirmed') tellOfBooking(world, community, booking, 'link', 'member');
  }
  return type;
});
