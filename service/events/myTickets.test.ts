/** @jest-environment node */
import { indiaDate } from '@/contract/agreed/indiaDates';
import type { EventTicket } from '@/contract/event';
import { type PersonName, signInOf } from '@/scripts/lib/people';

import { runTasks } from '../frame/everySecond';
import { demoId } from '../frame/ids';
import { DAY_MS, endOfDay } from '../frame/indiaDays';
import { notificationsOf } from '../people/notifications';
import { dayWords } from '../frame/timeWords';
import { type RunningService, startService } from '../startService';
import { communityBy, personBy } from '../world/access';
import { personId } from '../world/people';
import { eventsOf } from './storedEvents';

const communityId = demoId('community riverside');
const idOf = (key: string) => demoId(`event riverside ${key}`);
const pathOf = (key: string) => `/v1/communities/${communityId}/events/${idOf(key)}`;
/**
 * The tests sign in as `member`, who is this same guest, so the ids built here are the member's
 * own tickets.
 */
const ticketOf = (key: string) => demoId(`ticket ${idOf(key)} arjun`);
const cancel = (key: string) => `POST ${pathOf(key)}/tickets/${ticketOf(key)}/cancel`;

/**
 * One service runs for all tests, and they change its world as they go. Their order matters: the
 * member leaves the community in one test and stays away in those after it, and 'coast' has to be
 * read as confirmed before it is refunded.
 */
let platform: RunningService;
const tokens: Partial<Record<PersonName, string>> = {};
/**
 * Hands out the live object, not a copy: what a test assigns to it is what the routes read next.
 */
const stored = (key: string) =>
  eventsOf(communityBy(platform.service.world, communityId)).find(({ id }) => id === idOf(key))!;

/**
 * Does not look at the HTTP status. A refusal is recognised by the `code` in its body, and without
 * a token the request goes out unsigned, as the login needs it.
 */
async function ask(who: PersonName, line: string, body?: object) {
  const [method, path] = line.split(' ');
  const headers = {
    'content-type': 'application/json',
    ...(tokens[who] && { authorization: `Bearer ${tokens[who]}` }),
  };
  return (await fetch(platform.url + path, { method, headers, body: body && JSON.stringify(body) })).json();
}

beforeAll(async () => {
  platform = await startService();
  for (const who of ['member', 'creator', 'moderator'] as const)
    tokens[who] = (await ask(who, 'POST /v1/auth/login', signInOf(who))).accessToken;
});
afterAll(() => platform.stop());

test('a ticket is nobody else’s to read or cancel', async () => {
  // `myTicket` searches among the asker's own tickets, so even the creator of the community is
  // told that there is none.
  for (const line of [`GET /v1/me/event-tickets/${ticketOf('coast')}`, cancel('coast')])
    expect(await ask('creator', line)).toMatchObject({ code: 'ticket.not_found' });
});

test('what a guest says of an event reaches its host, until it is gone', async () => {
  const rating = { stars: 2, note: 'Nobody waited for the slow ones', showName: false };
  expect(await ask('member', `POST ${pathOf('knees')}/rate`, rating)).toMatchObject({ myRating: rating });
  const heard = async () => (await ask('creator', 'GET /v1/me/notifications')).notifications[0];
  expect(await heard()).toMatchObject({ type: 'event.rated', body: expect.stringContaining(rating.note) });
  // Changed in the store, with no request, to show that the notice looks up the note at each read
  // instead of keeping its own text.
  stored('knees').tickets.find(({ id }) => id === ticketOf('knees'))!.rating!.note = null;
  expect((await heard()).body).not.toContain(rating.note);

  const meant = { ...rating, stars: 5, note: 'That was another run' };
  await ask('member', `POST ${pathOf('knees')}/rate`, meant);
  // Relies on the newest notice coming first.
  const [now, before] = (await ask('creator', 'GET /v1/me/notifications')).notifications;
  expect(now).toMatchObject({ title: expect.stringContaining('5 of 5'), readAt: null });
  expect(before.body).not.toContain(meant.note);
  expect(before.readAt).not.toBeNull();
});

test('the parts of its price are named in the language of whoever reads it', async () => {
  const me = personBy(platform.service.world, personId('arjun'));
  const names = async (locale: 'en' | 'hi') => {
    me.locale = locale;
    const { instalments } = await ask('member', `GET /v1/me/event-tickets/${ticketOf('coast')}`);
    return instalments.map(({ label }: { label: string }) => label);
  };
  // The two awaits run in this order, so the guest's locale is left at English. The test of the
  // late recording compares the member's notice with English words and needs that.
  expect([await names('hi'), await names('en')]).toEqual([
    ['एडवांस', 'किस्त 2', 'किस्त 3'],
    ['Deposit', 'Part 2', 'Part 3'],
  ]);
});

test('whoever has left the community still reads about the event, and pays the rest', async () => {
  await ask('member', `POST /v1/communities/${communityId}/leave`);
  expect(await ask('member', `GET ${pathOf('coast')}`)).toMatchObject({ myTicket: { status: 'confirmed' } });
  // The same route that books also takes the next part of the price. Of 7,500 rupees 2,500 were
  // the deposit, and the other 5,000 fall on two dates: 2,500 rupees, or 250,000 paise, each.
  expect(await ask('member', `POST ${pathOf('coast')}/tickets`)).toMatchObject({
    checkout: { amountPaise: 250_000 },
  });
  // For an event of which they are no guest, `guestSide` falls back to `mySide`, and that refuses
  // whoever has left.
  expect(await ask('member', `GET ${pathOf('night-run')}`)).toMatchObject({ code: 'membership.required' });

  // Not so who is banned.
  const { members } = communityBy(platform.service.world, communityId);
  const mine = members.find((each) => each.personId === personId('arjun'))!;
  mine.status = 'banned';
  expect(await ask('member', `GET ${pathOf('coast')}`)).toMatchObject({ code: 'membership.required' });
  const { tickets } = await ask('member', 'GET /v1/me/event-tickets');
  // The tickets themselves are still listed behind a ban; `viewOf` only empties their `nextDue`.
  expect(tickets.filter(({ nextDue }: EventTicket) => nextDue)).toEqual([]);
  // Back to having left, not to being a member: the tests below go on with a former member.
  mine.status = 'left';
});

test('in the free days the hosts cannot hold a ticket: neither by an early check-in, nor by an open request', async () => {
  const event = stored('coast');
  const ticket = event.tickets.find(({ id }) => id === ticketOf('coast'))!;
  const { startsAt } = event;
  const asked = new Date().toISOString();
  // Both stamps stay on the ticket after this test. In the next one it is cancelled and refunded
  // in spite of them, which is the other half of what this title says.
  Object.assign(ticket, { refundAskedAt: asked, checkedInAt: asked });
  // The event has 10 free days, so with a start in 2 days they ended 8 days ago, and the open
  // request counts.
  event.startsAt = new Date(Date.now() + 2 * DAY_MS).toISOString();
  const dueOn = async () => {
    const { groups } = await ask('member', 'GET /v1/me/whats-on-plan');
    const items: { id: string; note: object | null }[] = groups.flatMap(({ items: all }: never) => all);
    return items.find(({ id }) => id === event.id)!.note;
  };
  // Asked once, and the next part can wait.
  expect(await ask('member', cancel('coast'))).toMatchObject({ status: 'confirmed', refundAskedAt: asked });
  expect(await dueOn()).toBeNull();
  event.startsAt = startsAt;
  // With the old start the free days are open again, and the same request no longer holds back the
  // next part.
  expect(await dueOn()).toHaveProperty('dueOn');
});

test('inside the window a ticket is refunded, and is no pass any more', async () => {
  const hasPass = async () =>
    JSON.stringify(await ask('member', 'GET /v1/me/passes')).includes(ticketOf('coast'));
  // Looked at before the cancelling as well, since a wrong id would also be missing from the list
  // afterwards.
  expect(await hasPass()).toBe(true);
  const event = stored('coast');
  const { startsAt, cancellationDays } = event;
  // The free days are over since a minute: the press was on its way.
  event.startsAt = new Date(Date.now() + cancellationDays * DAY_MS - 60_000).toISOString();
  expect(await ask('member', cancel('coast'))).toMatchObject({
    status: 'refunded',
    event: { myTicket: null },
  });
  expect(await hasPass()).toBe(false);
  // Whoever helps to run it no longer counts on them; the refund tells its creator.
  const heard = (who: 'farhan' | 'meera') =>
    notificationsOf(platform.service.world)
      .get(personId(who))!
      .filter(({ type }) => type === 'event.ticket_cancelled').length;
  expect([heard('farhan'), heard('meera')]).toEqual([1, 0]);
  event.startsAt = startsAt;
});

test('free cancelling stays as it was promised, for those who have booked', async () => {
  const event = stored('coast');
  const line = `POST ${pathOf('coast')}/tickets?tierId=${event.tiers.at(-1)!.id}`;
  // The limits on seats are lifted so that a full event or tier cannot stop the moderator's
  // booking. With 0 days cancelling is free until the start itself.
  Object.assign(event, { cancellationDays: 0, seats: null });
  Object.assign(event.tiers.at(-1)!, { seats: null });
  await ask('moderator', line);
  // Read after the change above, so `terms` is 0, and `until` is the start, which is also the
  // moderator's last moment to cancel.
  const [terms, until] = [event.cancellationDays, event.startsAt];
  event.cancellationDays = 60;
  expect(await ask('moderator', `GET ${pathOf('coast')}`)).toMatchObject({ refundUntil: until });
  // The creator's view follows the new 60 days, while the moderator's booking keeps its 0.
  // Comparing the strings works because ISO times in UTC sort in the order of time.
  expect((await ask('creator', `GET ${pathOf('coast')}`)).refundUntil < until).toBe(true);

  // Nobody cancels what has begun.
  event.startsAt = new Date(Date.parse(until) - DAY_MS).toISOString();
  // The promise was the old start, now a day too late, so the earlier start takes its place.
  expect(await ask('moderator', `GET ${pathOf('coast')}`)).toMatchObject({ refundUntil: event.startsAt });
  Object.assign(event, { cancellationDays: terms, startsAt: until });
});

test('after the window it stays valid while the hosts decide; after the start it is too late', async () => {
  // Puts today past the free days, so that the paid ticket takes the way of a request and not that
  // of a refund at once.
  stored('river-10k').cancellationDays = 30;
  expect(await ask('member', cancel('river-10k'))).toMatchObject({
    status: 'confirmed',
    refundAskedAt: expect.any(String),
  });
  // Also once the event is put off: the hosts still have to answer.
  for (const days of [30, 0]) {
    // At 0 days the guest could cancel freely again. The notice still stays unread, because its
    // `until` asks only whether `refundAskedAt` is set, not what the dates say.
    stored('river-10k').cancellationDays = days;
    const { notifications } = await ask('creator', 'GET /v1/me/notifications');
    expect(notifications[0]).toMatchObject({
      title: `Arjun Patel · ${stored('river-10k').title}`,
      body: 'Asks for a refund',
      readAt: null,
    });
  }
  // This event has already begun, which `hasCome` refuses before any question of money.
  expect(await ask('member', cancel('knees'))).toMatchObject({ code: 'ticket.too_late' });
});

test('whoever gives up another ticket than they wait for is back in line, and leaves that by itself', async () => {
  const event = stored('river-10k');
  const ticket = event.tickets.find(({ id }) => id === ticketOf('river-10k'))!;
  const { tierId, pricePaise, kitAddress } = ticket;
  // No seat is free there.
  event.tiers.find(({ id }) => id === tierId)!.salesStartAt = '2100-01-01T00:00:00.000Z';
  // What the guest is waiting for is kept beside the ticket held for them, and giving that one up
  // brings these values back.
  const waitsFor = { tierId, pricePaise, kitAddress };
  Object.assign(ticket, { status: 'pending', refundAskedAt: undefined, tierId: 'other', waitsFor });
  expect(await ask('member', cancel('river-10k'))).toMatchObject({ status: 'waitlisted', tierId });
  // This time the ticket is waitlisted and no longer pending, so the press skips the branch for
  // held seats and reaches `endTicket`.
  expect(await ask('member', cancel('river-10k'))).toMatchObject({ status: 'cancelled' });
  // Nobody asked them which ticket they need: another one may be it.
  Object.assign(ticket, { status: 'pending', tierId, waitsFor: undefined, offered: [tierId] });
  // `offered` names the kinds already held for them, so the line goes on with one outside it.
  const other = event.tiers.find(({ id }) => id !== tierId)!.id;
  expect(await ask('member', cancel('river-10k'))).toMatchObject({ status: 'waitlisted', tierId: other });
  // The last one they had booked themselves: it isn't held for them once more.
  const offered = event.tiers.flatMap(({ id }) => (id === other ? [] : id));
  // The ticket is now of the kind `other`, and `offered` has the rest. No kind is left to wait
  // for, so the same press ends the ticket.
  Object.assign(ticket, { status: 'pending', waitsFor: undefined, offered });
  expect(await ask('member', cancel('river-10k'))).toMatchObject({ status: 'cancelled' });
});

test('only who manages events sets a recording, and only to a web address', async () => {
  const line = `PUT ${pathOf('knees')}/recording`;
  for (const who of ['member', 'moderator'] as const)
    expect(await ask(who, line, { recordingUrl: null })).toHaveProperty('code');
  expect(await ask('creator', line, { recordingUrl: 'javascript:alert(1)' })).toMatchObject({
    code: 'event.recording_link',
  });
  // The refused link has not replaced the one that was there.
  expect(stored('knees').recordingUrl).toContain('knees-and-shins');
  expect(await ask('creator', line, { recordingUrl: null })).toMatchObject({ hasRecording: false });

  // Added late, it can still be watched for all its days.
  stored('knees').endsAt = new Date(Date.now() - 100 * DAY_MS).toISOString();
  const { recordingUntil } = await ask('creator', line, { recordingUrl: 'https://video.example.com/knees' });
  expect(recordingUntil).toBe(endOfDay(stored('knees').recordingDays!));
  // Who could not come has only this, and reads until when.
  expect((await ask('member', 'GET /v1/me/notifications')).notifications[0]).toMatchObject({
    type: 'event.recording',
    body: `${stored('knees').title}. Open until ${dayWords(recordingUntil).en}`,
  });
  // It was the wrong link.
  stored('knees').recordingAddedAt = new Date(Date.now() - 90 * DAY_MS).toISOString();
  // The same last day as before, although the first link now counts as added 90 days ago: the days
  // start again with the new link.
  const put = await ask('creator', line, { recordingUrl: 'https://video.example.com/shins' });
  expect(put).toMatchObject({ recordingUntil, recordingExpired: false });
});

test('a recording stays open for the days with which it was booked', async () => {
  const line = `PUT ${pathOf('knees')}/recording`;
  await ask('creator', line, { recordingUrl: 'https://video.example.com/knees' });
  const { endsAt, recordingDays: days } = stored('knees');
  // Keeps the start a day before the end, which the test before had moved 100 days back.
  stored('knees').startsAt = new Date(Date.parse(endsAt) - DAY_MS).toISOString();
  const { recordingUntil } = await ask('member', `GET ${pathOf('knees')}`);
  await ask('creator', `PATCH ${pathOf('knees')}`, { recordingDays: 1 });
  const now = await ask('member', `GET ${pathOf('knees')}`);
  // The member had booked before the change and keeps both the last day and the number of days;
  // the creator reads the event's own 1.
  expect(now).toMatchObject({ recordingUntil, recordingDays: days });
  expect(await ask('creator', `GET ${pathOf('knees')}`)).toMatchObject({ recordingDays: 1 });
});

test('on the day for which a recording is promised, its hosts are reminded once', () => {
  const event = stored('knees');
  const { world } = platform.service;
  // Holds only `Date.now` still. `new Date()` without arguments goes on with the real clock.
  const now = jest.spyOn(Date, 'now');
  const toldAt = (clock: string) => {
    // The clock is Indian time: 10:00 here is 04:30 UTC.
    now.mockReturnValue(Date.parse(`${event.recordingBy}T${clock}+05:30`));
    runTasks(world);
    const told = notificationsOf(world).get(personId('meera')) ?? [];
    return told.filter(({ type }) => type === 'event.recording_due').length;
  };
  Object.assign(event, { recordingBy: indiaDate(), recordingUrl: 'https://video.example.com/knees' });
  // A recording that is already there needs no reminder, even at the hour when one would come.
  expect(toldAt('10:00')).toBe(0);
  event.recordingUrl = null;
  // The counts add up over the calls, so 1 at 10:00 and still 1 at 11:00 means that the second run
  // sent nothing.
  expect(['08:00', '10:00', '11:00'].map(toldAt)).toEqual([0, 1, 1]);
  now.mockRestore();
});
