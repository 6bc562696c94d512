/** @jest-environment node */
import { addDays, indiaDate } from '@/contract/agreed/indiaDates';
import type { EventDashboardData } from '@/contract/event';
import type { CommunityOrder } from '@/contract/teamOrders';
import { type PersonName, signInOf } from '@/scripts/lib/people';

import { runTasks } from '../../frame/everySecond';
import { demoId } from '../../frame/ids';
import { type RunningService, startService } from '../../startService';
import { refundOrder } from '../../money/refundOrder';
import { settleOrder } from '../../money/settleOrder';
import { notificationsOf } from '../../people/notifications';
import { communityBy, personBy } from '../../world/access';
import { personId } from '../../world/people';
import { eventsOf } from '../storedEvents';

const communityId = demoId('community riverside');
const trek = 'monsoon-trek';

let platform: RunningService;
const tokens: Partial<Record<PersonName, string>> = {};
const stored = (key: string) =>
  eventsOf(communityBy(platform.service.world, communityId)).find(
    ({ id }) => id === demoId(`event riverside ${key}`),
  )!;

async function send(who: PersonName, method: string, path: string, body?: object) {
  const headers = {
    'content-type': 'application/json',
    ...(tokens[who] && { authorization: `Bearer ${tokens[who]}` }),
  };
  return (await fetch(platform.url + path, { method, headers, body: body && JSON.stringify(body) })).json();
}

function ask(who: PersonName, key: string, line: string, body?: object) {
  const [method = '', rest] = line.split(' ');
  return send(who, method, `/v1/communities/${communityId}/events/${stored(key).id}/${rest}`, body);
}

beforeAll(async () => {
  platform = await startService();
  for (const who of ['member', 'creator', 'moderator', 'manager'] as const)
    tokens[who] = (await send(who, 'POST', '/v1/auth/login', signInOf(who))).accessToken;
});
afterAll(() => platform.stop());

test.each([
  ['vineyard', 'ticket.unpaid'],
  ['stadium', 'ticket.waitlisted'],
  ['bib-evening', 'ticket.ended'],
])('the door of %s turns the last ticket away: %s', async (key, code) => {
  const ticket = stored(key).tickets.at(-1)!;
  expect(await ask('moderator', key, 'POST check-in', { code: ticket.code })).toMatchObject({ code });
  expect(await ask('moderator', trek, 'POST check-in', { code: ticket.code })).toMatchObject({
    code: 'ticket.not_found',
  });
  expect(ticket.checkedInAt).toBeNull();
});

test.each<[PersonName, string]>([
  ['member', 'POST check-in'],
  ['member', 'GET rooms'],
  ['moderator', 'GET refund-requests'],
  ['moderator', 'POST rooms'],
  ['moderator', 'POST remind-late'],
  ['manager', 'POST tickets/any/refund'],
  ['manager', 'POST refund-requests/any/decide'],
])('a %s may not %s', async (who, line) => {
  const body = line.startsWith('POST') ? {} : undefined;
  expect(await ask(who, trek, line, body)).toMatchObject({ code: 'staff.not_allowed' });
});

test('a refunded seat goes to the first who waits, once', async () => {
  const { tickets } = stored('night-run');
  const refund = () =>
    ask('creator', 'night-run', `POST tickets/${tickets[0]!.id}/refund`, { reason: 'Ill' });
  await refund();
  await refund();
  expect([0, -2, -1].map((at) => tickets.at(at)?.status)).toEqual(['refunded', 'pending', 'waitlisted']);
});

test('nobody is reminded of a late part who cannot pay, or waits for an answer about a refund', async () => {
  const event = stored(trek);
  const late = event.tickets.filter(
    ({ instalments: [, part] }) => part && part.dueAt < new Date().toISOString(),
  );
  const [neha, other] = late;
  const remind = (ticketId?: string) => ask('creator', trek, 'POST remind-late', { ticketId });
  expect(await remind()).toMatchObject({ ticketIds: [neha!.id, other!.id] });
  const { cancellationDays } = event;
  event.cancellationDays = 60;
  neha!.refundAskedAt = new Date().toISOString();
  expect(await remind()).toMatchObject({ reminded: 1, ticketIds: [other!.id] });
  expect(await remind(neha!.id)).toMatchObject({
    message: 'They have asked for a refund. Answer that first.',
  });
  neha!.refundAskedAt = undefined;
  event.cancellationDays = cancellationDays;

  const member = communityBy(platform.service.world, communityId).members.find(
    ({ personId: who }) => who === neha!.personId,
  )!;
  const { status } = member;
  member.status = 'banned';
  expect(await remind(neha!.id)).toMatchObject({ message: 'This person is not a member' });
  member.status = status;
});

test('whoever is late with two parts of a price owes both', async () => {
  const ticket = stored(trek).tickets.find(({ instalments }) => instalments.some(({ paidAt }) => !paidAt))!;
  const open = ticket.instalments.filter(({ paidAt }) => !paidAt);
  const dueAts = open.map(({ dueAt }) => dueAt);
  const owes = async (...days: string[]) => {
    for (const [at, part] of open.entries()) part.dueAt = days[at]!;
    const { attendees }: EventDashboardData = await ask('creator', trek, 'GET dashboard');
    return attendees.find(({ ticketId }) => ticketId === ticket.id)!.nextDuePaise;
  };
  const [past, ahead] = ['2020-01-01T00:00:00.000Z', '2100-01-01T00:00:00.000Z'];
  const [first, second] = open.map(({ amountPaise }) => amountPaise) as [number, number];
  expect([await owes(ahead, ahead), await owes(past, ahead), await owes(past, past)]).toEqual([
    first,
    first,
    first + second,
  ]);
  await owes(...dueAts);
});

test('who sends the kits hears of them the day before, once, and of one that is booked after that', () => {
  const { world } = platform.service;
  const event = stored('foot-care');
  const told = (who: 'meera') =>
    (notificationsOf(world).get(personId(who)) ?? []).filter(({ title }) => /to be sent by/.test(title));
  const { kitShipBy } = event;
  runTasks(world);
  expect(told('meera')).toEqual([]);
  event.kitShipBy = indiaDate();
  const late = event.tickets.findLast(({ kitAddress, status }) => kitAddress && status === 'confirmed')!;
  late.status = 'waitlisted';
  runTasks(world);
  runTasks(world);
  late.status = 'confirmed';
  runTasks(world);
  runTasks(world);
  // One that has gone, and an event that is put off with its kits.
  const gone = event.tickets.find(({ kitAddress, status }) => kitAddress && status === 'confirmed')!;
  gone.kitSentBy = indiaDate();
  event.kitShipBy = addDays(indiaDate(), 1);
  runTasks(world);
  gone.kitSentBy = undefined;
  expect(told('meera').map(({ title }) => title)).toEqual([
    expect.stringMatching(/^2 kits are to be sent by \w+, \d+ \w+$/),
    expect.stringMatching(/^3 kits are to be sent by \w+, \d+ \w+$/),
    expect.stringMatching(/^2 kits are to be sent by \w+, \d+ \w+$/),
  ]);
  event.kitShipBy = kitShipBy;
});

test('a request is decided once, and a granted one frees its bed', async () => {
  const [first, second] = (await ask('creator', trek, 'GET refund-requests')).requests;
  const decide = (id: string, outcome: string) =>
    ask('creator', trek, `POST refund-requests/${id}/decide`, { outcome });
  expect(await decide(first.id, 'refuse')).toMatchObject({ status: 'refused' });
  expect(await decide(first.id, 'refund')).toMatchObject({ code: 'refund.decided' });
  expect(JSON.stringify(await ask('creator', trek, 'GET rooms'))).toContain(second.ticketId);
  expect(await decide(second.id, 'refund')).toMatchObject({ status: 'refunded', amountPaise: 150_000 });
  expect(JSON.stringify(await ask('creator', trek, 'GET rooms'))).not.toContain(second.ticketId);
});

test.each([
  [null, ['event.refunded']],
  ['Get well soon', ['event.refund_decided', 'event.refunded']],
])('a granted refund with the note %p rings as %j', async (note, alerts) => {
  const { world } = platform.service;
  const { checkout, ticket } = await ask('member', 'vineyard', 'POST tickets');
  settleOrder(world, checkout.orderId);
  stored('vineyard').tickets.find(({ id }) => id === ticket.id)!.refundAskedAt = new Date().toISOString();
  const heard = () =>
    notificationsOf(world)
      .get(personId('arjun'))!
      .map(({ type }) => type);
  const before = heard();
  const decision = { outcome: 'refund', note };
  await ask('creator', 'vineyard', `POST refund-requests/${ticket.id}/decide`, decision);
  expect(heard()).toEqual([...alerts, ...before]);
});

test('whoever may cancel for free again by the time that their request is refused reads until when', async () => {
  const { world } = platform.service;
  const { checkout, ticket } = await ask('member', 'vineyard', 'POST tickets');
  settleOrder(world, checkout.orderId);
  stored('vineyard').tickets.find(({ id }) => id === ticket.id)!.refundAskedAt = new Date().toISOString();
  await ask('creator', 'vineyard', `POST refund-requests/${ticket.id}/decide`, { outcome: 'refuse' });
  expect(notificationsOf(world).get(personId('arjun'))![0]!.title).toMatch(/All your money back until/);
  const cancelled = await ask('member', 'vineyard', `POST tickets/${ticket.id}/cancel`);
  expect(cancelled).toMatchObject({ status: 'refunded' });
});

test('a paid ticket that its guest cancels rings once for the creator', async () => {
  const { world } = platform.service;
  const { checkout, ticket } = await ask('member', 'vineyard', 'POST tickets');
  settleOrder(world, checkout.orderId);
  const heard = () => notificationsOf(world).get(personId('meera'))!;
  const before = heard().map(({ id }) => id);
  expect(await ask('member', 'vineyard', `POST tickets/${ticket.id}/cancel`)).toMatchObject({
    status: 'refunded',
  });
  expect(heard().filter(({ id }) => !before.includes(id))).toMatchObject([{ type: 'event.refunded' }]);
});

test('a guest has one bed at each stop, and no room holds more than its beds', async () => {
  const [loft, garden, cottage, lodge] = (await ask('creator', trek, 'GET rooms')).rooms;
  const { ticketId } = loft.guests[0];
  const place = (roomId: string | null, stop?: string) =>
    ask('creator', trek, `POST tickets/${ticketId}/room`, { roomId, stop });
  const holders = ({ rooms }: { rooms: { id: string }[] }) =>
    rooms.filter((room) => JSON.stringify(room).includes(ticketId)).map(({ id }) => id);
  const change = (some: object) => ask('creator', trek, `PATCH rooms/${garden.id}`, { ...garden, ...some });
  expect(await place(cottage.id)).toMatchObject({ code: 'room.full' });
  expect(holders(await place(garden.id))).toEqual([garden.id, lodge.id]);
  expect(await change({ beds: 2 })).toMatchObject({ code: 'room.too_few_beds' });
  expect(await change({ stop: lodge.stop })).toMatchObject({ code: 'room.placed_twice' });
  expect(holders(await place(null, lodge.stop))).toEqual([garden.id]);
});

test('a part of a trip goes back, and its seat stays; what went back of a payment is not to come', async () => {
  const { world } = platform.service;
  const pay = async () => settleOrder(world, (await ask('member', trek, 'POST tickets')).checkout.orderId);
  await pay();
  await pay();
  const orders = async (): Promise<CommunityOrder[]> =>
    (await send('creator', 'GET', `/v1/communities/${communityId}/orders?limit=2`)).orders;
  const booked = async () => (await ask('creator', trek, 'GET dashboard')).event.bookedPaise;
  const [second, first] = await orders();
  expect([first!.seatLeftPaise, second!.seatLeftPaise]).toEqual([second!.totalPaise, first!.totalPaise]);

  const before = await booked();
  const by = personBy(world, personId('meera'));
  refundOrder(world, first!.id, { paise: 10_000, reason: 'No tea', by });
  expect([await booked(), (await orders())[0]!.seatLeftPaise]).toEqual([
    before - 10_000,
    first!.totalPaise - 10_000,
  ]);
  refundOrder(world, first!.id, { reason: 'Ill', by });
  expect([await booked(), (await orders())[0]!.seatLeftPaise]).toEqual([
    before - first!.totalPaise,
    undefined,
  ]);

  // With the last of the money the seat goes, and its guest need not come.
  // Meanwhile the clock may remind him of another event.
  const heard = () =>
    notificationsOf(world)
      .get(personId('arjun'))!
      .filter(({ type }) => type !== 'event.reminder');
  const known = heard().length;
  expect(heard()[0]!.body).toMatch(/on its way back to you$/);
  refundOrder(world, second!.id, { reason: 'Ill', by });
  expect(heard()[0]!.body).toMatch(/Your ticket is no longer valid$/);
  expect(heard()).toHaveLength(known + 1);
});

test('where a kit goes is told to those who send it, one ticket at a time', async () => {
  const event = stored('foot-care');
  const withKit = event.tickets.find(({ kitAddress }) => kitAddress)!;
  const wish = `GET tickets/${withKit.id}/kit-address`;
  expect(await ask('creator', 'foot-care', wish)).toEqual({ address: withKit.kitAddress });
  expect(await ask('moderator', 'foot-care', wish)).toMatchObject({ code: 'staff.not_allowed' });
  const { status } = withKit;
  withKit.status = 'refunded';
  expect(await ask('creator', 'foot-care', wish)).toEqual({ address: null });
  withKit.status = status;
  const listed = await ask('moderator', 'foot-care', 'GET dashboard');
  expect(JSON.stringify(listed)).not.toContain(withKit.kitAddress!.line1);
});

test('a guest puts the address of their kit right until it may be on its way, and whoever sends it hears so', async () => {
  const event = stored('foot-care');
  const mine = event.tickets.find(({ kitAddress, status }) => kitAddress && status === 'confirmed')!;
  const { personId: guest, kitAddress: before } = mine;
  const { kitShipBy } = event;
  mine.personId = personId('arjun');
  const address = { ...before!, line1: '22, Panchavati' };
  const change = (who: PersonName, to: object) =>
    ask(who, 'foot-care', `PUT tickets/${mine.id}/kit-address`, { address: to });
  const told = () =>
    (['meera', 'farhan'] as const).map(
      (who) =>
        notificationsOf(platform.service.world)
          .get(personId(who))
          ?.filter(({ type }) => type === 'event.kit_address').length ?? 0,
    );

  expect(await change('creator', address)).toMatchObject({ code: 'ticket.not_found' });
  expect(await change('member', { ...address, pincode: '560001' })).toMatchObject({ code: 'market.pincode' });
  expect(await change('member', address)).toMatchObject({ kit: { address } });
  await change('member', address);
  expect(await ask('creator', 'foot-care', `GET tickets/${mine.id}/kit-address`)).toEqual({ address });
  // Those who see no address need not hear of it.
  expect(told()).toEqual([1, 0]);

  event.kitShipBy = addDays(indiaDate(), -1);
  expect(await change('member', before!)).toMatchObject({ code: 'event.kit_gone' });
  event.kitShipBy = kitShipBy;
  Object.assign(mine, { personId: guest, kitAddress: before });
});

test('whoever cancels an event hears nothing of each refund; its hosts hear once if a colleague did', async () => {
  const { world } = platform.service;
  const heard = () =>
    (['meera', 'farhan'] as const).map((who) => notificationsOf(world).get(personId(who))?.length ?? 0);
  const cancel = (who: PersonName, key: string) => ask(who, key, 'POST cancel', { reason: 'Storm' });
  const [creator, helper] = heard() as [number, number];
  await cancel('creator', 'vineyard');
  expect(heard()).toEqual([creator, helper + 1]);
  await cancel('manager', 'coast');
  expect(heard()).toEqual([creator + 1, helper + 1]);
});

test('a trip that is cancelled on the way still says who sleeps where, without those who left before', async () => {
  const [room] = (await ask('creator', trek, 'GET rooms')).rooms;
  const [gone, ...guests] = room.guests;
  await ask('creator', trek, `POST tickets/${gone.ticketId}/refund`, { reason: 'Ill' });
  await ask('creator', trek, 'POST cancel', { reason: 'The road is closed' });
  expect((await ask('creator', trek, 'GET rooms')).rooms[0].guests).toEqual(guests);
});

test('an event that is over can still be cancelled, with all its money back', async () => {
  const { tickets } = stored('knees');
  const paid = tickets.filter(({ status }) => status === 'confirmed');
  expect(paid.length).toBeGreaterThan(0);
  // What it has earned, only those who may refund send back.
  expect(await ask('manager', 'knees', 'POST cancel', { reason: 'Rain' })).toMatchObject({
    code: 'staff.not_allowed',
  });
  expect((await ask('creator', 'knees', 'POST cancel', { reason: 'Rain' })).status).toBe('cancelled');
  expect(new Set(paid.map(({ status }) => status))).toEqual(new Set(['refunded']));
});

test('a free live event without a limit opens to members, as does its recording; any other to its guests', async () => {
  const event = stored('form-clinic');
  event.recordingUrl = 'https://video.example.com/clinic';
  const read = () => send('member', 'GET', `/v1/communities/${communityId}/events/${event.id}`);
  const sessionFor = async (who: PersonName, change: Partial<typeof event>) => {
    Object.assign(event, { kind: 'online', delivery: 'live', ...change });
    return (await send(who, 'GET', `/v1/communities/${communityId}/events/${event.id}`)).callSessionId;
  };
  const free = event.tiers.map((tier) => ({ ...tier, pricePaise: 0, seats: null }));
  const session = await sessionFor('member', { seats: null, tiers: free });
  expect(session).toEqual(expect.any(String));
  expect((await read()).recordingUrl).toBe(event.recordingUrl);
  expect(await sessionFor('member', { seats: 30 })).toBeNull();
  expect((await read()).recordingUrl).toBeNull();
  expect(await sessionFor('moderator', {})).toBe(session);

  // A ticket holds on when its guest has left the community; without one they stay outside.
  const { members } = communityBy(platform.service.world, communityId);
  const mine = members.find(({ personId: who }) => who === personId('arjun'))!;
  const ticket = event.tickets.find(({ status }) => status === 'confirmed')!;
  const { personId: guest } = ticket;
  mine.status = 'left';
  expect(await send('member', 'GET', `/v1/live/${session}`)).toMatchObject({ code: 'membership.required' });
  ticket.personId = mine.personId;
  expect(await send('member', 'GET', `/v1/live/${session}`)).toMatchObject({ id: session });
  ticket.personId = guest;
  mine.status = 'active';
});

test('the list of an event that is held in the app says who came, but for whoever saw it tried out', async () => {
  const event = stored('form-clinic');
  const inMinutes = (minutes: number) => new Date(Date.now() + minutes * 60_000).toISOString();
  const ticket = event.tickets.find(({ status }) => status === 'confirmed')!;
  const { personId: guest } = ticket;
  Object.assign(event, { kind: 'online', delivery: 'live', startsAt: inMinutes(60), endsAt: inMinutes(90) });
  Object.assign(ticket, { personId: personId('arjun'), checkedInAt: null });
  const path = `/v1/communities/${communityId}`;
  const { callSessionId } = await send('creator', 'GET', `${path}/events/${event.id}`);
  await send('creator', 'POST', `${path}/live/${callSessionId}/start`);
  const comesAt = async (startsAt: string) => {
    event.startsAt = startsAt;
    await send('member', 'GET', `/v1/live/${callSessionId}/comments`);
    return ticket.checkedInAt;
  };
  expect(await comesAt(inMinutes(60))).toBeNull();
  expect(await comesAt(inMinutes(5))).toEqual(expect.any(String));
  ticket.personId = guest;
});

test('a guest of an event by phone lets the creator alone see their number', async () => {
  const event = stored('river-10k');
  Object.assign(event, { kind: 'online', delivery: 'phone' });
  const subjectId = event.tickets.find(({ personId: who }) => who === personId('arjun'))!.id;
  const consent = (who: PersonName, line: string, body?: object) => {
    const [method = '', rest = ''] = line.split(' ');
    const query = `subjectType=ticket&subjectId=${subjectId}`;
    return send(who, method, `/v1/communities/${communityId}/consult/phone-consent${rest}?${query}`, body);
  };
  expect(await consent('creator', 'GET /lookup')).toEqual({ phone: null });
  const { consent: given } = await consent('member', 'POST ', { subjectType: 'ticket', subjectId });
  expect(await consent('creator', 'GET /lookup')).toEqual({ phone: expect.stringMatching(/^\+91/) });
  expect(await consent('moderator', 'GET /lookup')).toMatchObject({ code: 'creator.only' });
  await consent('member', `DELETE /${given.id}`);
  expect(await consent('creator', 'GET /lookup')).toEqual({ phone: null });
});
