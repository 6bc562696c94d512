/*
 * Checks the pure helpers behind the event tools: guest lines, check-in counts, meeting links and
 * room bodies. Nothing is rendered or fetched. One sample guest is the base for several tests,
 * each spreading its own changes over a copy.
 */
import type { EventAttendee } from '@/contract/event';
import type { RoomBody } from '@/contract/eventTools';
import { stringsFor } from '@/strings/stringsFor';

import { linkUrl } from './dashboard/linkUrl';
import { sendingEvent } from './form/sendingEvent';
import { newValues } from './form/eventValues';
import { attendeeLine } from './guests/attendeeLine';
import { markedIn, withCheckIn } from './guests/checkInEdits';
import { draftOf, roomBody, type RoomDraft } from './rooms/roomDraft';

const NOW = '2030-03-09T12:00:00.000Z';

/**
 * A confirmed, paid guest who is not checked in yet. With no display name, the alias is what a
 * line can show.
 */
const guest: EventAttendee = {
  ticketId: 'ticket',
  displayName: null,
  alias: 'Quiet Heron',
  avatarKey: null,
  tierName: 'Entry',
  seatNumber: null,
  status: 'confirmed',
  paymentState: 'paid',
  paidPaise: 30_000,
  nextPart: 2,
  nextDuePaise: 0,
  nextDueAt: null,
  checkedInAt: null,
  code: 'RUN-1',
  waitlistPosition: null,
  kitNotIncluded: false,
  kitAddress: null,
};

// A pending ticket reads as not paid yet even when its payment is late, and the second case fixes
// that order. In the last one waitlistPosition is null, so #1 comes from the index 0 passed in.
test.each<[Partial<EventAttendee>, string]>([
  [{}, 'Entry · Paid'],
  [{ status: 'pending', paymentState: 'late', seatNumber: 4 }, 'Entry · Seat 4 · Not paid yet'],
  [{ paymentState: 'late', kitAddressGiven: false }, 'Entry · Part 2 is late · Kit address missing'],
  [
    { kitAddressGiven: true, kitAddress: { city: 'Nashik', pincode: '422001' } },
    'Entry · Paid · Kit goes to: Nashik 422001',
  ],
  [{ status: 'waitlisted' }, '#1 · Quiet Heron'],
])('a ticket with %j reads %s', (change, line) => {
  expect(attendeeLine({ ...guest, ...change }, 0, stringsFor('en'))).toBe(line);
});

// Scanning marks the guest locally and the server's answer follows, in either order or twice.
test('a ticket is counted once, whether its mark or its answer comes first', () => {
  const values = newValues({ kind: 'meetup', title: 'Run', at: '2030-03-09 18:00', freeName: 'Free' });
  const counts = { confirmed: 1, pending: 0, waitlisted: 0, checkedIn: 0 };
  const before = { event: sendingEvent('run', 'club', values), attendees: [guest], waitlist: [], counts };
  const answer = { attendee: { ...guest, checkedInAt: NOW }, checkedInNow: true };
  const marked = markedIn(before, guest.code, NOW);
  // Four routes to the same state: marked once, marked twice, marked and then answered, and
  // answered without a mark. Each must count one check-in.
  const after = [
    marked,
    markedIn(marked, guest.code, NOW),
    withCheckIn(marked, answer),
    withCheckIn(before, answer),
  ];
  expect(after.map((each) => each.counts.checkedIn)).toEqual([1, 1, 1, 1]);
  // toBe compares identity: an unknown code must hand back the very same object, not an equal
  // copy.
  expect(markedIn(before, 'OTHER', NOW)).toBe(before);
});

test.each([
  ['Join at zoom.us/j/12 today', 'https://zoom.us/j/12'],
  ['zoom', 'https://zoom'],
  ['app://room', 'app://room'],
  ['  ', ''],
])('the link in %j is %j', (typed, link) => expect(linkUrl(typed)).toBe(link));

// Beds stay within bounds: '45' is cut to 30, while an empty or unreadable entry becomes 1. A
// first night is kept only along with a stop, so the blank stop in the third case turns its date
// into null.
test.each<[Partial<RoomDraft>, Partial<RoomBody>]>([
  [
    { name: ' ', beds: '', kind: ' ', note: ' ' },
    { name: 'Room 5', beds: 1, kind: null, note: null },
  ],
  [
    { beds: '45', stop: ' Kaza ', firstNight: '2030-03-09' },
    { beds: 30, stop: 'Kaza', firstNight: '2030-03-09', lastNight: null },
  ],
  [
    { beds: 'x', stop: ' ', firstNight: '2030-03-09' },
    { beds: 1, stop: null, firstNight: null },
  ],
])('a room typed as %j is sent as %j', (typed, sent) => {
  // 'Room 5' is the fallback for a blank name. toMatchObject checks the listed fields and ignores
  // the rest of the body.
  expect(roomBody({ ...draftOf(), ...typed }, 'Room 5')).toMatchObject(sent);
});
