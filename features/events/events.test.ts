/** @jest-environment node */
import 'fake-indexeddb/auto';
import { QueryClient } from '@tanstack/react-query';

import { eventTicketsKey } from '@/core/queries/keys';
import { addToCalendar } from '@/media/calendar/addToCalendar';
import { signInOf } from '@/scripts/lib/people';
import { demoId } from '@/service/frame/ids';
import { type RunningService, startService } from '@/service/startService';
import { en } from '@/strings/en';

import { kitLine, notIncludedLine, recordingLine } from './facts/factWords';
import { cancelKind } from './ticket/cancelKind';

// Jest lifts this call above the imports, so the calendar code loaded later also gets the fake.
// The calendar test reads the files from its recorded calls.
jest.mock('@/media/calendar/addToCalendar', () => ({ addToCalendar: jest.fn() }));

const riverside = demoId('community riverside');
const race = demoId('event riverside river-10k');
/**
 * One client serves all the tests, so what one test caches is there for the next. The endless
 * `gcTime` keeps entries that no component watches, and without retries a failed read fails its
 * test at once.
 */
const client = new QueryClient({ defaultOptions: { queries: { retry: false, gcTime: Infinity } } });

let platform: RunningService;
/**
 * Only the type is imported here. The module itself is loaded in `beforeAll`, once the address of
 * the service is known.
 */
let reads: typeof import('@/core/queries/events');

// The order matters: the service starts, its address goes into the environment, and then the API
// module is imported and the member signs in. The reads below all need that session.
beforeAll(async () => {
  platform = await startService();
  process.env.EXPO_PUBLIC_API_URL = platform.url;
  const { api } = await import('@/core/api/api');
  const { useAuth } = await import('@/core/session/useAuth');
  useAuth.setState({ session: null, status: 'signedOut' });
  await useAuth.getState().setSession((await api.POST('/v1/auth/login', { body: signInOf('member') })).data!);
  reads = await import('@/core/queries/events');
});
afterAll(() => platform.stop());

test('what the team changes reaches the lists of members, who keep their ticket', async () => {
  const { patchMemberEvent, patchMemberTicket, syncMemberEvent } =
    await import('@/core/queries/memberEvents');
  const event = await client.fetchQuery(reads.eventQuery(riverside, race));
  const list = () => client.getQueryData(reads.eventsKey(riverside));
  const detail = () => client.getQueryData(reads.eventKey(riverside, race));
  // No list has been fetched yet, so the change must not create one holding a single event. The
  // null ticket stands for the team's view and must not wipe the member's own.
  syncMemberEvent(client, riverside, { ...event, title: 'Renamed', myTicket: null });
  expect(list()).toBeUndefined();
  expect(detail()).toMatchObject({ title: 'Renamed', myTicket: event.myTicket });

  const { length } = await client.fetchQuery(reads.eventsQuery(riverside));
  await client.fetchQuery(reads.eventTicketsQuery());
  // The early start moves the event to the front. The unchanged length shows that it was replaced
  // and not added a second time.
  syncMemberEvent(client, riverside, { ...event, startsAt: '2001-01-01T00:00:00.000Z' });
  expect([list()?.[0]?.id, list()?.length]).toEqual([race, length]);

  // The check-in has to reach both the list of tickets and the ticket inside the event, and
  // exactly one ticket in the list may carry it.
  patchMemberTicket(client, riverside, race, event.myTicket!.id, { checkedInAt: 'now' });
  const checkedIn = client.getQueryData(eventTicketsKey)?.tickets.filter((each) => each.checkedInAt);
  expect([checkedIn?.length, detail()?.myTicket?.checkedInAt]).toEqual([1, 'now']);

  // A cancelled event leaves the list, but its own page keeps it with the new status.
  patchMemberEvent(client, riverside, race, { status: 'cancelled' });
  expect([list()?.length, detail()?.status]).toEqual([length - 1, 'cancelled']);
});

test('a saved ticket and its event follow the list of tickets, unless they are younger', async () => {
  const { eventKey, eventTicketsQuery, ticketKey } = reads;
  // With a `staleTime` of 0 each `fetchQuery` asks the service again and does not answer from the
  // cache.
  const list = { ...eventTicketsQuery(), staleTime: 0 };
  const { tickets } = await client.fetchQuery(list);
  const [mine, other] = [
    tickets.find(({ event }) => event.id === race)!,
    tickets.find(({ event }) => event.id !== race)!,
  ];
  const old = { ...mine.event, location: 'Rang Hall' };
  // A minute back makes both saved copies older than the list about to arrive, so its place must
  // overwrite "Rang Hall" in each.
  const updatedAt = Date.now() - 60_000;
  client.setQueryData(ticketKey(mine.id), { ...mine, event: old }, { updatedAt });
  client.setQueryData(eventKey(riverside, race), old, { updatedAt });
  const placeNow = () => [
    client.getQueryData(ticketKey(mine.id))!.event.location,
    client.getQueryData(eventKey(riverside, race))!.location,
  ];
  await client.fetchQuery(list);
  expect(placeNow()).toEqual([mine.event.location, mine.event.location]);
  // Only what was already saved follows the list. A ticket nobody opened gets no entry of its own.
  expect(client.getQueryData(ticketKey(other.id))).toBeUndefined();

  // The read is started but not awaited, so the ticket is written while it is under way. An answer
  // asked for before that write must not undo the check-in.
  const reading = client.fetchQuery(list);
  client.setQueryData(ticketKey(mine.id), { ...mine, checkedInAt: 'now' }, { updatedAt: Date.now() + 1 });
  await reading;
  expect(client.getQueryData(ticketKey(mine.id))?.checkedInAt).toBe('now');
});

test('neither an early tap of the hosts nor a request takes the free days of a ticket', async () => {
  const event = await client.fetchQuery(reads.eventQuery(riverside, demoId('event riverside coast')));
  // One millisecond before the free days end, so that `now + 2` falls just after them.
  const now = Date.parse(event.refundUntil!) - 1;
  const ticket = { ...event.myTicket!, event };
  const early = new Date(now).toISOString();
  const marked = { ...ticket, checkedInAt: early, refundAskedAt: early };
  const atTheDoor = { ...ticket, checkedInAt: event.startsAt };
  const kinds = (at: number) => [ticket, marked, atTheDoor].map((each) => cancelKind(each, at));
  // A check-in before the event and a request already made leave the refund open. A check-in at
  // the start of the event closes it.
  expect(kinds(now)).toEqual(['refund', 'refund', null]);
  // Past the limit the untouched ticket can only ask, and the marked one has nothing left. From
  // the start of the event on, none of the three can be cancelled.
  expect(kinds(now + 2)).toEqual(['request', null, null]);
  expect(kinds(Date.parse(event.startsAt))).toEqual([null, null, null]);
});

test('the facts of a kit follow my own ticket, those of a recording the clock', async () => {
  const event = await client.fetchQuery(reads.eventQuery(riverside, demoId('event riverside knees')));
  // The spread keeps the member's own ticket, so the first line promises the parcel although kits
  // are closed. With the ticket set to null the same event says that they were sent. The note
  // loses its capital inside the sentence.
  const closed = { ...event, kitIncluded: true, kitClosed: 'ship_by' as const, kitNote: 'Two bands' };
  expect(kitLine(closed, en)?.meta).toBe('A parcel comes to your home with two bands.');
  expect(kitLine({ ...closed, myTicket: null }, en)?.meta).toMatch(/^Kits were sent, so/);
  const until = Date.parse(event.recordingUntil!);
  expect(recordingLine(event, en, until - 1)?.title).toMatch(/^Recording until/);
  // The limit itself already counts as closed; a millisecond earlier the recording is still open.
  expect(recordingLine(event, en, until)?.title).toMatch(/^Recording closed/);
});

test('a calendar text comes from the platform, and is written here when that has none', async () => {
  const { saveEventToCalendar } = await import('@/media/calendar/saveEventToCalendar');
  const at = '2025-07-12T19:00:00+05:30';
  // The comma and the line break are there to be flattened. Left as it is, the break would let
  // "URL:x" begin a line of its own in the calendar file.
  const item = { id: race, title: 'Yoga, breath\r\nURL:x', startsAt: at, endsAt: at };
  await saveEventToCalendar({ ...item, source: 'event' });
  await saveEventToCalendar({ ...item, source: 'booking' });
  const [theirs, ours] = jest.mocked(addToCalendar).mock.calls.map(([file]) => file);
  // The platform's text carries the event's stored title and not the one passed in. The second
  // save, as a booking, is written from the item itself.
  expect(theirs?.data).toContain('SUMMARY:Godavari 10K');
  expect(ours?.name).toBe(`event-${race.slice(0, 8)}.ics`);
  // The first six lines are skipped, as they come before the times. 19:00 in India is 13:30 UTC,
  // and the comma and the break each turn into one space.
  expect(ours?.data.split('\r\n').slice(6)).toEqual([
    'DTSTART:20250712T133000Z',
    'DTEND:20250712T133000Z',
    'SUMMARY:Yoga  breath URL:x',
    'END:VEVENT',
    'END:VCALENDAR',
  ]);
});

test('what a trip does not include is one sentence, with its short forms as they were written', () => {
  // Later items lose their capital so that the list reads as one sentence, but "GST" is left in
  // capitals.
  expect(notIncludedLine(['Meals', 'Travel', 'GST', 'A porter'])).toBe('Meals, travel, GST, a porter');
});
