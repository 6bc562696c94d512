/** @jest-environment node */
import { callerAs } from '@/scripts/lib/callerAs';
import { type PersonName, signInOf } from '@/scripts/lib/people';

import { DAYS } from '../batches/months';
import { batchesOf } from '../batches/storedBatches';
import { eventsOf } from '../events/storedEvents';
import { runTasks } from '../frame/everySecond';
import { demoId } from '../frame/ids';
import { DAY_MS, inDays, later, weekdayOf } from '../frame/indiaDays';
import { formFor } from '../intake/storedForms';
import { couponsOf, OPEN_COUPON } from '../money/coupons';
import { refundOrder } from '../money/refundOrder';
import { paymentBy } from '../money/gateway';
import { settleOrder } from '../money/settleOrder';
import { orderBy } from '../money/storedOrders';
import { notificationsOf } from '../people/notifications';
import { moveCredits, walletOf } from '../people/wallet';
import { type RunningService, startService } from '../startService';
import { communityBy, membershipOf, personBy } from '../world/access';
import { type CastName, personId } from '../world/people';
import { ordersFor } from './callSales';
import { bookingBy, bookingsOf, callSetupOf } from './storedCalls';

const communityId = demoId('community riverside');
const typeId = demoId('session riverside form');
/**
 * Started anew before each test. The service runs in this process, so tests can change what
 * `platform.service.world` stores and see the effect in the next request.
 */
let platform: RunningService;
const tokens = new Map<PersonName, string>();

/**
 * Puts the HTTP status beside the fields of the JSON body, so that a refusal's `code` and a
 * success's `booking` are read from the same object. A response that is not JSON makes it throw.
 */
async function send(path: string, method: string, body?: object, token?: string) {
  const headers = { 'content-type': 'application/json', ...(token && { authorization: `Bearer ${token}` }) };
  const response = await fetch(platform.url + path, { method, headers, body: body && JSON.stringify(body) });
  return { http: response.status, ...(await response.json()) };
}
/**
 * The token is looked up at the moment of the call. Someone who has not signed in has none, and
 * the request then goes out without an authorization header.
 */
const call = (who: PersonName, method: string, path: string, body?: object) =>
  send(`/v1/communities/${communityId}${path}`, method, body, tokens.get(who));
/**
 * A clock time in India two days ahead, as the UTC string that the service compares: '18:00' ends
 * in T12:30:00.000Z.
 */
const at = (clock: string) => new Date(`${inDays(2)}T${clock}+05:30`).toISOString();
/**
 * `more` is spread last, so a test can replace the call type or the way to pay as well as add a
 * coupon.
 */
const book = (who: PersonName, clock: string, more = {}) =>
  call(who, 'POST', '/bookings', { typeId, startsAt: at(clock), payWith: 'razorpay', ...more });
const riverside = () => communityBy(platform.service.world, communityId);

beforeEach(async () => {
  // Port 0 lets the system pick a free port, which is why requests are built from `platform.url`.
  platform = await startService({ port: 0 });
  for (const who of ['creator', 'member', 'moderator'] as const)
    tokens.set(who, (await send('/v1/auth/login', 'POST', signInOf(who))).accessToken);
});
afterEach(() => platform.stop());

test('a time is held for one person, once, until they pick another or a quarter of an hour is over', async () => {
  // Asking again for the same time must give back the same booking and checkout. A second checkout
  // would let one person pay twice for one call.
  const first = await book('member', '18:00');
  expect(await book('member', '18:00')).toMatchObject({
    booking: { id: first.booking.id },
    checkout: first.checkout,
  });
  expect(await book('moderator', '18:00')).toMatchObject({ http: 409, code: 'booking.slot_taken' });
  expect((await book('moderator', '18:10')).http).toBe(409);

  // Picking 18:30 gives up the member's hold on 18:00, so the moderator gets on the next line what
  // was refused before.
  const second = await book('member', '18:30');
  expect((await book('moderator', '18:00')).http).toBe(200);
  // Moves the booking's creation into the past instead of waiting. After 16 minutes (960,000 ms)
  // the time is still kept, after 20 minutes (1,200,000 ms) it is not, so the hold really ends
  // somewhere between the two.
  const madeAgo = (ms: number) => {
    bookingBy(riverside(), second.booking.id).createdAt = new Date(Date.now() - ms).toISOString();
  };
  madeAgo(960_000);
  expect((await book('moderator', '18:30')).http).toBe(409);
  madeAgo(1_200_000);
  // Runs the timed tasks first, so that orders which are due to close have closed before their
  // status is read.
  const states = () => {
    runTasks(platform.service.world);
    return [first, second].map(({ checkout }) => orderBy(platform.service.world, checkout.orderId).status);
  };
  // The first order closed because its buyer chose another time. The second outlived its hold but
  // stays open, as late money may still buy 18:30; it closes once the moderator has that time.
  expect(states()).toEqual(['cancelled', 'pending']);
  expect((await book('moderator', '18:30')).http).toBe(200);
  expect(states()).toEqual(['cancelled', 'cancelled']);
});

test('money that comes late buys a time that is free still, unless its buyer has begun to pay for another', async () => {
  const { world } = platform.service;
  // Plays the buyer's payment coming through. The tasks run first because they may close the
  // payment, and a closed one takes no money: `paid` is then skipped and the booking stays as it
  // was.
  const arrive = ({ checkout }: Awaited<ReturnType<typeof book>>) => {
    const payment = paymentBy(world, checkout.razorpayOrderId)!;
    runTasks(world);
    if (payment.isOpen()) payment.paid();
  };
  const late = async (clock: string) => {
    const made = await book('member', clock);
    const booking = bookingBy(riverside(), made.booking.id);
    // An hour is well past the hold, so only the rule for late money can still confirm this
    // booking.
    booking.createdAt = new Date(Date.now() - 3_600_000).toISOString();
    return { made, booking };
  };
  const first = await late('18:00');
  arrive(first.made);
  expect(first.booking.status).toBe('confirmed');
  const second = await late('18:30');
  // Booking 19:00 is what spoils the late payment for 18:30. That time itself is still free, so
  // without this line the second booking would be confirmed like the first.
  const other = await book('member', '19:00');
  arrive(second.made);
  arrive(other);
  expect([second.booking.status, bookingBy(riverside(), other.booking.id).status]).toEqual([
    'pending',
    'confirmed',
  ]);
});

test('a time that is the buyer’s own is not called taken', async () => {
  const { booking, checkout } = await book('member', '18:00');
  settleOrder(platform.service.world, checkout.orderId);
  const again = await book('member', '18:00');
  // The paid booking comes back as it is, and without a checkout, since nothing is left to pay.
  expect([again.booking.id, again.checkout]).toEqual([booking.id, undefined]);
  const callSetup = callSetupOf(riverside());
  // A copy of the first call type that differs in its id alone, so it offers the same hours. It
  // shows that a time is taken across types, and that the refusal has another code for the person
  // who holds it.
  const other = { ...callSetup.types[0]!, id: demoId('another call') };
  callSetup.types.push(other);
  for (const [who, code] of [
    ['member', 'booking.time_is_yours'],
    ['moderator', 'booking.slot_taken'],
  ] as const)
    expect(await book(who, '18:00', { typeId: other.id })).toMatchObject({ http: 409, code });
});

test('the link of the calls is for those who take them', async () => {
  const linkFor = async (who: PersonName) => (await call(who, 'GET', '/bookings/setup')).types[0].meetingUrl;
  // `undefined` means that the field is left out of the moderator's answer. A link that was merely
  // empty would arrive as null or an empty string.
  expect([await linkFor('creator'), await linkFor('moderator')]).toEqual([expect.any(String), undefined]);
});

test('a time that the team cancels stays closed; one that its buyer cancels is open again', async () => {
  for (const [who, clock, isOpen] of [
    ['creator', '18:00', false],
    ['member', '18:30', true],
  ] as const) {
    // The member books in both rounds, and `who` is the one who cancels. The two rounds use
    // different times because 18:00 stays closed after the creator's cancellation.
    const { booking, checkout } = await book('member', clock);
    settleOrder(platform.service.world, checkout.orderId);
    const cancelled = await call(who, 'POST', `/bookings/${booking.id}/cancel`, {});
    // Who cancelled decides whether the time opens again, but the response must not carry that
    // field, whichever side asked.
    expect(cancelled).not.toHaveProperty('cancelledByTeam');
    expect((await book('moderator', clock)).http).toBe(isOpen ? 200 : 409);
  }
});

test('the team reads which call an order paid for, and a buyer abroad by whose clock it begins', async () => {
  const { world } = platform.service;
  // This is the person who signs in as 'member'. A phone number from outside India is what adds
  // "(India time)" to the titles they read; the creator's list of the same order goes without it.
  personBy(world, personId('arjun')).phone = '+971501234567';
  const { checkout } = await book('member', '18:00');
  settleOrder(world, checkout.orderId);
  const { orders } = await call('creator', 'GET', '/orders');
  expect(orders[0].items[0].name).toMatch(/^Look at my running form · .+, 6:00 pm$/);
  const mine = await send('/v1/me/orders', 'GET', undefined, tokens.get('member'));
  expect(mine.orders[0].items[0].name).toMatch(/^Look at my running form · .+, 6:00 pm \(India time\)$/);
  // Notifications are kept with the newest first, so the first entry is the one that the payment
  // has just caused.
  const [paid] = notificationsOf(world).get(personId('arjun'))!;
  expect(paid!.title).toMatch(/^Look at my running form · .+, 6:00 pm \(India time\)$/);
});

test('a call that is paid back from the list of orders is called off with one alert, and its time is on sale again', async () => {
  const { world } = platform.service;
  const { booking, checkout } = await book('member', '18:00');
  settleOrder(world, checkout.orderId);
  // The stored list itself, not a copy: it grows while the test runs. New entries go to the front,
  // so the first `told.length - before` of them are those the refund caused.
  const told = notificationsOf(world).get(personId('arjun'))!;
  const before = told.length;
  await call('creator', 'POST', `/orders/${checkout.orderId}/refund`, { reason: 'Ill' });
  // The expected array has one element, and its length must match too, so a second alert would
  // fail here. The last sentence of the body is the one that `stays` gives in the sale handlers.
  expect(told.slice(0, told.length - before)).toMatchObject([
    {
      body: '₹399 is on its way back to you. The call is cancelled',
      link: expect.stringContaining(booking.id),
    },
  ]);
  // A refund from the list of orders opens the time again, unlike a cancellation by the team.
  // 'pending' shows that the moderator now holds it and has yet to pay.
  expect((await book('moderator', '18:00')).booking.status).toBe('pending');
});

test('its buyer alone reads the code of a cancelled call, to book with it again', async () => {
  // Good for this call type alone. 40 percent off 39,900 paise leaves the 23,940 that the last
  // line expects.
  couponsOf(riverside()).push({
    ...OPEN_COUPON,
    id: 'c',
    code: 'TALK',
    discountType: 'percent',
    value: 40,
    onlyFor: typeId,
  });
  const { booking, checkout } = await book('member', '18:00', { couponCode: 'TALK' });
  settleOrder(platform.service.world, checkout.orderId);
  // The creator cancels here, and the answer to them leaves the code out. The member finds it in
  // their own list of bookings instead.
  expect((await call('creator', 'POST', `/bookings/${booking.id}/cancel`, {})).couponCode).toBeUndefined();
  const { bookings } = await send('/v1/me/bookings', 'GET', undefined, tokens.get('member'));
  const { couponCode } = bookings.find(({ id }: { id: string }) => id === booking.id);
  expect((await book('member', '18:30', { couponCode })).booking.pricePaise).toBe(23_940);
});

test('the discount of an offer is for one call of each member, and for the next one if that is cancelled', async () => {
  const offers = `/groups/${demoId('group riverside stall')}/messages`;
  const payload = { offer: { kind: 'call', id: typeId }, discount: { type: 'amount', value: 20_000 } };
  const posted = await call('creator', 'POST', offers, { kind: 'offer', payload, attachments: [] });
  const { couponCode } = posted.payload;
  // The price on the offer's card as the member sees it now, or null once the code no longer works
  // for them.
  const card = async () =>
    (await call('member', 'GET', `/offers/call/${typeId}?coupon=${couponCode}`)).finalPaise;
  // The card is read between booking and payment: a call that is only held must not use up the
  // discount for its own buyer. Both prices are 39,900 less 20,000, which is 19,900.
  const pay = async (clock: string) => {
    const { booking, checkout } = await book('member', clock, { couponCode });
    expect([booking.pricePaise, await card()]).toEqual([19_900, 19_900]);
    settleOrder(platform.service.world, checkout.orderId);
    return booking;
  };
  const first = await pay('18:00');
  expect([(await book('member', '18:30', { couponCode })).code, await card()]).toEqual([
    'coupon.used_by_me',
    null,
  ]);
  // Cancelling the paid call gives the member the discount back, which the payment for 19:00
  // further down relies on.
  await call('creator', 'POST', `/bookings/${first.id}/cancel`, {});
  const held = await book('moderator', '18:30', { couponCode });
  // Takes the offer away while the moderator holds 18:30 at the lower price. Asking for that time
  // again must return the same booking and checkout, not a new price.
  await call('creator', 'DELETE', `${offers}/${posted.id}`);
  // A time that is held keeps its price, also when it is paid anew from the page of the offer.
  expect(await book('moderator', '18:30', { couponCode })).toEqual(held);
  // The offer is gone by now, yet the member whose call was cancelled still gets the lower price.
  // The creator has not used the code and is told that it is used up.
  await pay('19:00');
  const codeOf = async (who: PersonName) =>
    (await call(who, 'GET', `/bookings/coupon?typeId=${typeId}&code=${couponCode}`)).code;
  expect([await codeOf('member'), await codeOf('creator')]).toEqual(['coupon.used_by_me', 'coupon.used_up']);
});

test('whoever lost the line can come back until the next call with the same link has begun', async () => {
  const { booking, checkout } = await book('member', '18:00');
  settleOrder(platform.service.world, checkout.orderId);
  // Minutes before now; a negative number gives a time ahead, so `ago(-30)` is half an hour from
  // now.
  const ago = (minutes: number) => new Date(Date.now() - minutes * 60_000).toISOString();
  // The member's call is over since 20 minutes and has a link that is known to the test, which the
  // next booking can then share or not.
  Object.assign(bookingBy(riverside(), booking.id), {
    startsAt: ago(40),
    endsAt: ago(20),
    meetingUrl: 'https://meet.example.com/mine',
  });
  const next = bookingBy(riverside(), demoId('booking riverside neha form'));
  // Gives the other booking a start and a link, then reads what the member's own finished call
  // says about its room. The room counts as taken only when both hold: the next call has begun,
  // and it uses the same link.
  const isTaken = async (startsAt: string, meetingUrl = 'https://meet.example.com/mine') => {
    Object.assign(next, { startsAt, endsAt: ago(-30), meetingUrl });
    const { bookings } = await send('/v1/me/bookings', 'GET', undefined, tokens.get('member'));
    return bookings.find(({ id }: { id: string }) => id === booking.id).roomTaken;
  };
  expect([
    await isTaken(ago(-5)),
    await isTaken(ago(5)),
    await isTaken(ago(5), 'https://meet.example.com/own'),
  ]).toEqual([undefined, true, undefined]);
});

test('nobody joins while the call before theirs may still go on in the same room', async () => {
  const { booking, checkout } = await book('member', '18:00');
  settleOrder(platform.service.world, checkout.orderId);
  const own = bookingBy(riverside(), booking.id);
  const before = bookingBy(riverside(), demoId('booking riverside neha form'));
  // Puts a 20-minute call of someone else `gap` minutes before the member's own and returns how
  // many minutes early the member may join. `change` comes last, so that it can replace the shared
  // link.
  const opens = async (gap: number, change: Partial<typeof before> = {}) => {
    const endsAt = later(own.startsAt, -gap * 60_000);
    Object.assign(
      before,
      { meetingUrl: own.meetingUrl, endsAt, startsAt: later(endsAt, -1_200_000) },
      change,
    );
    const { bookings } = await send('/v1/me/bookings', 'GET', undefined, tokens.get('member'));
    const { joinFrom } = bookings.find(({ id }: { id: string }) => id === booking.id);
    return (Date.parse(own.startsAt) - Date.parse(joinFrom)) / 60_000;
  };
  const another = 'https://meet.example.com/another';
  // Without a conflict the door opens 10 minutes early. With a gap of 30, that would be only 20
  // minutes after the earlier call's end, so the member waits for the start. With a gap of 40 it
  // is 30 minutes after, and the 10 minutes are back. Another link means another room, so no gap
  // is needed.
  expect([await opens(0), await opens(30), await opens(40), await opens(0, { meetingUrl: another })]).toEqual(
    [0, 0, 10, 10],
  );
});

test('a calendar leads to the page of a call, not into its room', async () => {
  const { booking, checkout } = await book('member', '18:00');
  settleOrder(platform.service.world, checkout.orderId);
  const headers = { authorization: `Bearer ${tokens.get('member')}` };
  // Fetched directly because `send` reads JSON, and a calendar file is plain text.
  const file = await fetch(`${platform.url}/v1/bookings/${booking.id}/calendar.ics`, { headers });
  const text = await file.text();
  expect(text).toContain(`/community/${communityId}/events/bookings/${booking.id}`);
  expect(text).not.toContain(bookingBy(riverside(), booking.id).meetingUrl);
});

test('a call stays of the kind that was booked, with its link', async () => {
  const { booking, checkout } = await book('member', '18:00');
  settleOrder(platform.service.world, checkout.orderId);
  // Reads the booking as the creator's list shows it: the mode and the link are the two things
  // that the change to the type must not touch.
  const shown = async () => {
    const { bookings } = await call('creator', 'GET', '/bookings/list');
    const { type, meetingUrl } = bookings.find(({ id }: { id: string }) => id === booking.id);
    return [type.mode, meetingUrl];
  };
  const before = await shown();
  // Changes the type after the sale, to audio and without a link. The booking must keep what it
  // was sold with, while the moderator's booking afterwards takes the new mode.
  await call('creator', 'PATCH', `/bookings/types/${typeId}`, { mode: 'audio', meetingUrl: '' });
  expect(await shown()).toEqual(before);
  expect((await book('moderator', '18:30')).booking.type.mode).toBe('audio');
});

test('who has lost the line in a call that runs over hears of its new link', async () => {
  const booking = bookingBy(riverside(), demoId('booking riverside neha form'));
  const minutesAgo = (minutes: number) => later(new Date().toISOString(), -minutes * 60_000);
  // By the clock this call ended ten minutes ago. A new link must still be told, because calls can
  // run over.
  Object.assign(booking, { status: 'confirmed', startsAt: minutesAgo(40), endsAt: minutesAgo(10) });
  const heard = () =>
    notificationsOf(platform.service.world)
      .get(personId('neha'))!
      .filter(({ type }) => type === 'booking.link').length;
  await call('creator', 'PUT', `/bookings/${booking.id}/link`, { meetingUrl: 'https://meet.example.com/b' });
  expect(heard()).toBe(1);
  // The request above gave this booking a link of its own. Here it goes back to the link of its
  // type, so that the change to the type on the next line reaches it and causes the second notice.
  booking.meetingUrl = callSetupOf(riverside()).types.find(({ id }) => id === typeId)!.meetingUrl ?? null;
  await call('creator', 'PATCH', `/bookings/types/${typeId}`, { meetingUrl: 'https://meet.example.com/c' });
  expect([booking.meetingUrl, heard()]).toEqual(['https://meet.example.com/c', 2]);
});

test('the creator is reminded to add a link that is missing', async () => {
  const booking = bookingBy(riverside(), demoId('booking riverside neha form'));
  const startsAt = new Date(Date.now() + 1_800_000).toISOString();
  // Half an hour ahead is near enough for the reminder to be sent at the next run of the tasks.
  Object.assign(booking, { startsAt, meetingUrl: null });
  runTasks(platform.service.world);
  const told = (who: CastName) => notificationsOf(platform.service.world).get(personId(who))![0]!.body;
  // Both sides get the reminder, but the missing link is mentioned to the creator alone, who can
  // add it.
  expect(told('meera')).toMatch(/^Starts .*\. Add the link first$/);
  expect(told('neha')).not.toMatch('link');
});

test('whose own quiet hours begin before the reminder hears an hour before them, and once', async () => {
  // The time so many minutes from now, as hours and minutes in UTC. It has to match the `tz` that
  // `keepQuiet` sends by default, or the quiet hours would lie elsewhere in the day.
  const clock = (minutes: number) =>
    new Date(Date.now() + minutes * 60_000).toLocaleTimeString('en-GB', {
      timeZone: 'UTC',
      timeStyle: 'short',
    });
  const keepQuiet = (who: PersonName, start: string, end: string, tz = 'UTC') =>
    send('/v1/me/quiet-hours', 'PUT', { quietHours: { start, end, tz, off: [] } }, tokens.get(who));
  // The community's own quiet hours are switched off, so that only the personal ones below count.
  riverside().quietHours = null;
  // Quiet from 20 minutes from now until three hours from now, which covers the start of the call
  // in 90 minutes. An hour before the quiet begins has already passed, so the member's reminder is
  // due at once.
  await keepQuiet('member', clock(20), clock(180));
  // Start and end are the same, so the creator has no quiet time. With 90 minutes to go, no
  // reminder is due for them yet, hence the 0 at the end.
  await keepQuiet('creator', '00:00', '00:00');
  // An unknown time zone is refused, and the refusal must leave the hours saved before in place:
  // the member's early reminder below depends on them.
  expect(await keepQuiet('member', '20:00', '09:00', 'Nowhere')).toMatchObject({ http: 422 });
  const { booking } = await book('member', '18:00');
  const startsAt = new Date(Date.now() + 5_400_000).toISOString();
  const asked = { startsAt, createdAt: '2020-01-01T00:00:00.000Z', status: 'confirmed' };
  Object.assign(bookingBy(riverside(), booking.id), asked);
  runTasks(platform.service.world);
  // The second run must add nothing, which the count of 1 below proves.
  runTasks(platform.service.world);
  const remindersTo = (who: CastName) =>
    notificationsOf(platform.service.world)
      .get(personId(who))!
      .filter(({ type, createdAt }) => type === 'booking.reminder' && createdAt > booking.createdAt);
  expect([remindersTo('arjun').length, remindersTo('meera').length]).toEqual([1, 0]);
});

test('before a call by phone, both sides hear that the number is not shared', async () => {
  const { booking } = await book('member', '18:00');
  // Turns the booking into a confirmed phone call half an hour ahead, runs the tasks and returns
  // the newest notice of the member and of the creator, in that order.
  const told = () => {
    const startsAt = new Date(Date.now() + 1_800_000).toISOString();
    const createdAt = '2020-01-01T00:00:00.000Z';
    const phoned = { startsAt, createdAt, meetingUrl: undefined, mode: 'audio', status: 'confirmed' };
    Object.assign(bookingBy(riverside(), booking.id), phoned);
    runTasks(platform.service.world);
    return (['arjun', 'meera'] as const).map(
      (who) => notificationsOf(platform.service.world).get(personId(who))![0]!.body,
    );
  };
  expect(told()).toEqual([
    expect.stringMatching(/^Starts .*\. Share your number first$/),
    expect.stringMatching(/^Starts .*\. No number yet$/),
  ]);
  await call('member', 'POST', '/consult/phone-consent', { subjectType: 'booking', subjectId: booking.id });
  // Both earlier notices contain the word "number", so this passes only if each side has a newer
  // one after the member shared theirs.
  expect(told().join()).not.toContain('number');
});

test('cancelling a call gives its money back, once', async () => {
  const booking = bookingBy(riverside(), demoId('booking riverside neha form'));
  const cancel = () => call('creator', 'POST', `/bookings/${booking.id}/cancel`, {});
  // The second request is answered like the first and is no error. The order below shows 39,900
  // paise returned, the price of one call, so the repeat moved no more money.
  expect([(await cancel()).status, (await cancel()).status]).toEqual(['cancelled', 'cancelled']);
  expect(ordersFor(platform.service.world, booking)).toMatchObject([
    { status: 'refunded', refundedPaise: 39_900 },
  ]);
});

test('who has left the community still cancels a call, and gets the money back', async () => {
  const { booking, checkout } = await book('member', '18:00');
  settleOrder(platform.service.world, checkout.orderId);
  const by = personBy(platform.service.world, personId('meera'));
  // Part of the money goes back before the member leaves. The cancellation then has to return the
  // other 29,900, not the full price, to end at 39,900.
  refundOrder(platform.service.world, checkout.orderId, { paise: 10_000, reason: 'Shorter', by });
  await call('member', 'POST', '/leave');
  // Whoever is asked whether to cancel reads what is left to come back.
  const { bookings } = await (await callerAs(platform.url, 'member'))('GET /v1/me/bookings');
  expect(bookings).toContainEqual(expect.objectContaining({ id: booking.id, refundedPaise: 10_000 }));
  // Sent under the path of the community that the member has just left: being a member is not
  // needed to cancel one's own call.
  expect((await call('member', 'POST', `/bookings/${booking.id}/cancel`, {})).status).toBe('cancelled');
  expect(orderBy(platform.service.world, checkout.orderId).refundedPaise).toBe(39_900);
});

test('money for a call that was paid in credits goes back as credits, in parts too', async () => {
  const { world } = platform.service;
  // Without this grant the member could not pay, as the test of refused bookings shows with
  // 'credits.low'.
  moveCredits(personBy(world, personId('arjun')), 1000, { kind: 'credit_grant' });
  const credits = () => walletOf(personBy(world, personId('arjun'))).credits;
  const before = credits();
  const { booking } = await book('member', '18:00', { payWith: 'credits' });
  const [order] = ordersFor(world, bookingBy(riverside(), booking.id));
  const by = personBy(world, personId('meera'));
  // 20,050 paise are 200.50 rupees, at one credit for a rupee. The half is rounded up, so 201
  // credits go back.
  refundOrder(world, order!.id, { paise: 20_050, reason: '', by });
  expect(credits()).toBe(before - 399 + 201);
  // No amount means all that is left, 19,850 paise. Rounding that up as well would give 199, and
  // 400 credits in total for a call that cost 399. The second part is therefore 198, and the
  // balance ends where it began.
  refundOrder(world, order!.id, { reason: '', by });
  expect(credits()).toBe(before);
  // Nobody waits for their bank then.
  const told = notificationsOf(world)
    .get(personId('arjun'))!
    .map(({ body }) => body);
  expect(told).toContain('198 credits are back with you. The call is cancelled');
});

test('the gap is kept after a call that is longer than its slot', async () => {
  // Its creator's evening class, on some days, would be too near.
  batchesOf(communityBy(platform.service.world, demoId('community chalk'))).length = 0;
  // A call at 18:00 now lasts until 18:30. The next slot would begin without a pause, so it is
  // closed, and only 19:00 is left for the moderator.
  await call('creator', 'PATCH', `/bookings/types/${typeId}`, { durationMinutes: 30 });
  await book('member', '18:00');
  const { slots } = await call('moderator', 'GET', `/bookings/slots?typeId=${typeId}&date=${inDays(2)}`);
  expect(slots).toEqual([at('19:00')]);
});

// The columns are a name for the test, the change to the event, its start and end, and the times
// that stay open. In '3 17:50' the first digit counts days from today and the rest is the clock in
// India. The slots are read for day 3, so the longer events run from the day before to the day
// after.
test.each([
  ['a workshop', { kind: 'workshop' }, '3 17:50', '3 18:30', ['19:00']],
  ['a trip', { kind: 'trip' }, '2 06:00', '4 08:00', []],
  ['three evenings', { kind: 'online' }, '2 18:20', '4 18:50', ['19:00']],
  ['three mornings', { kind: 'online' }, '2 10:00', '4 12:00', ['18:00', '18:30', '19:00']],
  ['a draft', { kind: 'trip', status: 'draft' }, '2 06:00', '4 08:00', ['18:00', '18:30', '19:00']],
] as const)(
  'with %s in any of their communities, creators sell the calls around it',
  async (_, event, from, to, open) => {
    const { world } = platform.service;
    const theirs = world.communities.filter(({ creatorId }) => creatorId === riverside().creatorId);
    // Empties the events of the creator's communities and keeps the first one found as a pattern,
    // so that the event added below is the only one in the way.
    const [planned] = theirs.flatMap((each) => eventsOf(each).splice(0));
    // Bookings are cleared too, since they would close times of their own.
    for (const each of theirs) bookingsOf(each).length = 0;
    const moment = (text: string) =>
      new Date(`${inDays(Number(text[0]))}T${text.slice(2)}+05:30`).toISOString();
    // Goes into the last of the creator's communities, while the slots are asked for in riverside:
    // the creator's time is shared between them.
    eventsOf(theirs.at(-1)!).push({ ...planned!, ...event, startsAt: moment(from), endsAt: moment(to) });
    const { slots } = await call('member', 'GET', `/bookings/slots?typeId=${typeId}&date=${inDays(3)}`);
    expect(slots).toEqual(open.map((clock) => moment(`3 ${clock}`)));
  },
);

test('no call is sold during a class that its creator holds, unless a colleague is there for its group', async () => {
  const chalk = communityBy(platform.service.world, demoId('community chalk'));
  const { groupId, classes } = batchesOf(chalk)[0]!;
  const session = classes[0]!;
  // Sets the class to 18:25 until 18:50 again before applying `change`, so that nothing is left
  // over from the call before. The team is replaced as well, and is empty unless one is given.
  const open = async (change: Partial<typeof session> = {}, team: typeof chalk.team = []) => {
    chalk.team = team;
    Object.assign(session, { startsAt: at('18:25'), endsAt: at('18:50'), cancelledAt: null }, change);
    return (await call('member', 'GET', `/bookings/slots?typeId=${typeId}&date=${inDays(2)}`)).slots;
  };
  const all = [at('18:00'), at('18:30'), at('19:00')];
  // This colleague has the right to manage courses but is not assigned to a group, so the class
  // still counts as the creator's own. Only the last check adds the group.
  const colleague = { ...riverside().team[0]!, permissions: ['courses.manage' as const], groupIds: [] };
  // The class touches neither the start of 18:00 nor its slot until 18:25, yet 18:00 is closed
  // along with 18:30.
  expect(await open()).toEqual([at('19:00')]);
  expect((await book('member', '18:30')).code).toBe('booking.slot_taken');
  expect(await open({ cancelledAt: at('09:00') })).toEqual(all);
  // Whoever corrects the homework for a week holds no class by that.
  expect(await open({}, [colleague])).toEqual([at('19:00')]);
  // Now the colleague looks after the group of this class, and the creator is free to take calls
  // during it.
  expect(await open({}, [{ ...colleague, groupIds: [groupId!] }])).toEqual(all);
});

test('no call is sold in the hour of a weekly class whose next weeks are not planned yet', async () => {
  const chalk = communityBy(platform.service.world, demoId('community chalk'));
  // Removes the existing batches and keeps the first as a pattern; `open` then puts one changed
  // batch in their place.
  const [batch] = batchesOf(chalk).splice(0);
  // The class as it was so many weeks before the day that is asked about. `heldAgo(0)` therefore
  // falls on that day itself.
  const heldAgo = (weeks: number) => ({
    ...batch!.classes[0]!,
    startsAt: later(at('18:30'), -7 * weeks * DAY_MS),
    endsAt: later(at('18:50'), -7 * weeks * DAY_MS),
    cancelledAt: null,
  });
  // The schedule names its weekday, so the day has to be worked out from the date under test.
  const days = [DAYS[weekdayOf(inDays(2))]!];
  const weekly = { startsOn: inDays(-40), endsOn: null, weeks: null, durationMinutes: 20 };
  const open = async (change: Partial<typeof batch> = {}) => {
    // One class was held a week earlier and none is stored for the day itself. The 18:30 slot can
    // only be closed by the schedule.
    const plan = { schedule: { days, time: '18:30' }, classes: [heldAgo(1)] };
    batchesOf(chalk)[0] = { ...batch!, ...weekly, ...plan, ...change };
    return (await call('member', 'GET', `/bookings/slots?typeId=${typeId}&date=${inDays(2)}`)).slots;
  };
  const all = [at('18:00'), at('18:30'), at('19:00')];
  expect(await open()).toEqual([at('18:00'), at('19:00')]);
  expect((await book('member', '18:30')).code).toBe('booking.slot_taken');
  // Also once its teacher prepares the next one, which members do not see yet.
  const prepared = { ...heldAgo(0), draft: true };
  expect(await open({ classes: [heldAgo(1), prepared] })).toEqual([at('18:00'), at('19:00')]);
  // The batch ends the day before, so its schedule no longer reaches the date that is asked about.
  expect(await open({ endsOn: inDays(1) })).toEqual(all);
  // A class that is stored for that day and called off wins over the schedule; otherwise the
  // schedule would close 18:30 again.
  const calledOff = { ...heldAgo(0), cancelledAt: at('09:00') };
  expect(await open({ classes: [heldAgo(1), calledOff] })).toEqual(all);
  // Without a class for a month it is over, whether its teacher says so or not.
  expect(await open({ classes: [heldAgo(4)] })).toEqual(all);
});

test('no call is sold during the weekly call of a course, or a planned live session', async () => {
  const open = async () =>
    (await call('member', 'GET', `/bookings/slots?typeId=${typeId}&date=${inDays(2)}`)).slots;
  const all = [at('18:00'), at('18:30'), at('19:00')];
  // Weekdays count from Monday as '0' here, while `getUTCDay` counts from Sunday: Monday goes from
  // 1 to 0 and Sunday from 0 to 6. A bare date is read as midnight UTC, so the UTC day is the
  // right one.
  const day = String((new Date(inDays(2)).getUTCDay() + 6) % 7);
  const course = `/courses/${demoId('course riverside five-weeks')}`;
  await call('creator', 'PATCH', course, { liveCall: { day, time: '19:00', url: null } });
  expect(await open()).toEqual(all.slice(0, 2));
  expect((await book('member', '19:00')).code).toBe('booking.slot_taken');
  // It takes no new students, and goes on for those it has.
  await call('creator', 'PATCH', course, { status: 'draft' });
  expect(await open()).toEqual(all.slice(0, 2));
  // Taking the weekly call away is what opens 19:00 again, and clears the way for the check of the
  // live session.
  await call('creator', 'PATCH', course, { liveCall: null });
  expect(await open()).toEqual(all);

  const rest = { groupId: null, pinnedProductId: null, tipsEnabled: false, saveToModuleId: null };
  // A live session has a start but no end, so it closes 18:30 and also 19:00 after it. Ending it
  // opens both.
  const live = { ...rest, title: 'Ask me anything', notifyMembers: true, scheduledAt: at('18:30') };
  const { id } = await call('creator', 'POST', '/live', live);
  expect(await open()).toEqual([at('18:00')]);
  await call('creator', 'POST', `/live/${id}/end`);
  expect(await open()).toEqual(all);
});

test('no call is sold while its creator runs a cup', async () => {
  const rest = { maxSquads: 8, prizes: [], maps: [], matchCount: 3, format: 'solo', squadSize: 1 };
  // The cup begins at 18:30 and has three matches, which closes 19:00 as well. Cancelling it gives
  // both times back.
  const cup = { ...rest, title: 'Sunday cup', game: 'Chess', startsAt: at('18:30'), status: 'open' };
  const { id } = await call('creator', 'POST', '/tournaments', cup);
  const open = async () =>
    (await call('member', 'GET', `/bookings/slots?typeId=${typeId}&date=${inDays(2)}`)).slots;
  expect(await open()).toEqual([at('18:00')]);
  expect((await book('member', '19:00')).code).toBe('booking.slot_taken');
  await call('creator', 'PATCH', `/tournaments/${id}`, { status: 'cancelled' });
  expect(await open()).toEqual([at('18:00'), at('18:30'), at('19:00')]);
});

test('a time that is held in another community of the same creator is taken', async () => {
  const { creatorId } = riverside();
  const other = platform.service.world.communities.find(
    (community) => community.creatorId === creatorId && community.id !== communityId,
  )!;
  await book('member', '18:00');
  // Moves the booking that was just made into the other community. Riverside then has no trace of
  // it, and a refusal can only come from looking at the creator's other communities.
  bookingsOf(other).push({ ...bookingsOf(riverside()).pop()!, communityId: other.id });
  // The member is told the same as the moderator, although the booking is theirs:
  // 'booking.time_is_yours' is not used across communities.
  for (const who of ['member', 'moderator'] as const)
    expect((await book(who, '18:00')).code).toBe('booking.slot_taken');
  expect((await book('moderator', '18:30')).http).toBe(200);
});

test('a refused booking holds nothing', async () => {
  // Three refusals for three reasons: too few credits, a coupon that is not for calls, and a
  // creator buying from themselves. If any of them left a hold behind, the moderator's booking at
  // the end would fail.
  expect((await book('member', '18:00', { payWith: 'credits' })).code).toBe('credits.low');
  expect((await book('member', '18:00', { couponCode: 'RUN10' })).code).toBe('coupon.not_applicable');
  expect((await book('creator', '18:00')).code).toBe('purchase.own_community');
  expect((await book('moderator', '18:00')).http).toBe(200);
});

test('a shared number is for the creator alone, and only until the call is off', async () => {
  // At a price of 0 there is nothing to pay: the booking is confirmed at once and has no checkout.
  await call('creator', 'PATCH', `/bookings/types/${typeId}`, { pricePaise: 0 });
  const { booking, checkout } = await book('member', '18:00');
  expect([booking.status, checkout]).toEqual(['confirmed', undefined]);
  const subject = { subjectType: 'booking', subjectId: booking.id };
  const lookUp = (who: PersonName) =>
    call(who, 'GET', `/consult/phone-consent/lookup?${new URLSearchParams(subject)}`);
  expect((await lookUp('creator')).phone).toBeNull();
  // The moderator cannot share a number for someone else's call, and is answered as if there were
  // no such booking.
  expect((await call('moderator', 'POST', '/consult/phone-consent', subject)).http).toBe(404);
  await call('member', 'POST', '/consult/phone-consent', subject);
  expect((await lookUp('creator')).phone).toBe(signInOf('member').phone);
  expect((await lookUp('moderator')).http).toBe(403);
  const stored = bookingBy(riverside(), booking.id);
  const { endsAt } = stored;
  // The number can be read for a while after the call: 29 minutes after its end it is still there,
  // 31 minutes after it is gone.
  for (const [minutesAgo, phone] of [
    [29, signInOf('member').phone],
    [31, null],
  ] as const) {
    stored.endsAt = new Date(Date.now() - minutesAgo * 60_000).toISOString();
    expect((await lookUp('creator')).phone).toBe(phone);
  }
  // Puts the real end back. Otherwise the null at the end of the test could come from the time
  // that has passed and not from the cancellation.
  stored.endsAt = endsAt;

  expect((await call('moderator', 'POST', `/bookings/${booking.id}/cancel`, {})).http).toBe(403);
  expect((await call('creator', 'POST', `/bookings/${booking.id}/cancel`, {})).status).toBe('cancelled');
  expect((await lookUp('creator')).phone).toBeNull();
});

test('the time of a free call is free again once its member deletes their account, and the creator hears it', async () => {
  await call('creator', 'PATCH', `/bookings/types/${typeId}`, { pricePaise: 0 });
  // The newcomer is not signed in before each test, so the token is fetched here, before joining
  // and booking.
  tokens.set('newcomer', (await send('/v1/auth/login', 'POST', signInOf('newcomer'))).accessToken);
  await call('newcomer', 'POST', '/join', { acceptRules: true });
  expect((await book('newcomer', '18:00')).booking.status).toBe('confirmed');
  expect((await book('member', '18:00')).code).toBe('booking.slot_taken');
  await send('/v1/me', 'DELETE', undefined, tokens.get('newcomer'));
  const [told] = notificationsOf(platform.service.world).get(personId('meera'))!;
  // The text must end right after "call": deleting an account gives no reason that could follow.
  expect(told!.body).toMatch(/ cancelled the call$/);
  expect((await book('member', '18:00')).http).toBe(200);
});

test('a cancelled call is told of once: to its member with the money, to the creator unless she did it', async () => {
  const { creatorId, team } = riverside();
  const { world } = platform.service;
  // With this right the moderator may cancel calls of others, which is refused with 403 in the
  // test of the shared number.
  for (const helper of team) helper.permissions = ['products.manage'];
  // Books and pays as the member, cancels as `who`, and returns the new notices as a pair: first
  // the member's, then the creator's. The lengths are noted after the payment, so its own notices
  // do not count.
  const newsOf = async (who: PersonName, clock: string) => {
    const { booking, checkout } = await book('member', clock);
    if (checkout) settleOrder(world, checkout.orderId);
    const lists = [personId('arjun'), creatorId].map((id) => notificationsOf(world).get(id)!);
    const before = lists.map(({ length }) => length);
    // Ends with a full stop on purpose. The expected texts have it once at most, because it is
    // dropped before the next sentence is added.
    const reason = 'Power cut here, sorry.';
    expect((await call(who, 'POST', `/bookings/${booking.id}/cancel`, { reason })).http).toBe(200);
    return lists.map((list, side) => list.slice(0, list.length - before[side]!).map(({ body }) => body));
  };
  const said = 'The call was cancelled: Power cut here, sorry';
  const withMoney = `${said}. What you paid comes back to you`;
  expect(await newsOf('member', '18:00')).toEqual([
    [],
    ['Arjun Patel cancelled the call: Power cut here, sorry'],
  ]);
  // 18:00 can be used again because the member cancelled it the first time. After the creator's
  // cancellation it stays closed, so the next rounds move on to 18:30 and 19:00.
  expect(await newsOf('creator', '18:00')).toEqual([[withMoney], []]);
  expect(await newsOf('moderator', '18:30')).toEqual([[withMoney], [said]]);
  // A free call brings no money back, so the sentence about it must be missing from the member's
  // notice.
  callSetupOf(riverside()).types.find(({ id }) => id === typeId)!.pricePaise = 0;
  expect(await newsOf('moderator', '19:00')).toEqual([[said], [said]]);
});

test('the note on a call is for the creator alone, and a helper’s own call is not among those of the team', async () => {
  const { booking: own } = await book('moderator', '18:00');
  const { booking } = await book('member', '18:30');
  for (const helper of riverside().team) helper.permissions = ['products.manage'];
  const note = (who: PersonName) => call(who, 'PUT', `/bookings/${booking.id}/note`, { note: 'Came late' });
  expect([(await note('creator')).http, (await note('moderator')).http]).toEqual([200, 403]);
  // Returns the note on the moderator's own call and on the member's, as `who` sees them in the
  // team's list. `undefined` means that the call is not in the list; null means that it is listed
  // without a note.
  const seenBy = async (who: PersonName) => {
    const { bookings } = await call(who, 'GET', '/bookings/list');
    return [own, booking].map(
      ({ id }) => bookings.find((each: { id: string }) => each.id === id)?.creatorNote,
    );
  };
  expect([await seenBy('creator'), await seenBy('moderator')]).toEqual([
    [null, 'Came late'],
    [undefined, null],
  ]);
});

test('who takes a call reads what the member told before it, and can write to them', async () => {
  const { form } = await call('member', 'GET', `/intake-owners/booking_type/${typeId}`);
  // Fills in the form whatever its fields are: the first option, as a list of one, where there are
  // options, and a word where there are none. The later tests build their answers in the same way.
  const answers = Object.fromEntries(
    form.fields.map(({ key, options }: { key: string; options?: string[] }) => [
      key,
      options?.slice(0, 1) ?? 'Knees',
    ]),
  );
  const answer = await call('member', 'POST', `/intake-forms/${form.id}/answers`, { answers, uploadIds: [] });
  const { booking } = await book('member', '18:00');
  // The member's own view of the booking leaves out both fields; the creator's list further down
  // has them.
  expect([booking.intakeAnswerId, booking.with.membershipId]).toEqual([undefined, undefined]);
  expect((await call('moderator', 'GET', '/bookings/list')).http).toBe(403);
  const { bookings } = await call('creator', 'GET', '/bookings/list');
  // The booking is not paid yet, so `paid` has not stored an answer on it. The list must find the
  // member's answer by itself.
  expect(bookings.find(({ id }: { id: string }) => id === booking.id)).toMatchObject({
    intakeAnswerId: answer.id,
    with: { membershipId: membershipOf(riverside(), personId('arjun'))!.id },
  });
});

test.each([
  ['products.manage', 200, 403],
  ['consult.manage', 200, 200],
  ['courses.manage', 403, 403],
] as const)(
  'with %s alone, questions for calls answer %i, those for reports %i',
  async (right, calls, reports) => {
    // Replaces the rights of the helpers, so the right under test is the only one they have.
    for (const helper of riverside().team) helper.permissions = [right];
    const { form } = await call('creator', 'GET', `/intake-owners/booking_type/${typeId}`);
    const one = `/intake-forms/${form.id}`;
    const add = (ownerType: string) =>
      call('moderator', 'POST', '/intake-forms', { ...form, ownerType, ownerId: 'new' });
    // The first three tries concern questions for calls, the last one those for reports, which is
    // why the expected statuses are the first number three times and then the second.
    const tries = [
      await call('moderator', 'PATCH', one, { title: 'Before we talk' }),
      await call('moderator', 'GET', `${one}/answers`),
      await add('booking_type'),
      await add('report_type'),
    ];
    expect(tries.map(({ http }) => http)).toEqual([calls, calls, calls, reports]);
  },
);

test('each call has the answers that were given for it, and the next one is asked about anew', async () => {
  const owner = `/intake-owners/booking_type/${typeId}`;
  const { form } = await call('member', 'GET', owner);
  // One of their calls is over, from before calls kept their answers.
  const isAsked = async (callId?: string) =>
    (await call('member', 'GET', callId ? `${owner}?orderId=${callId}` : owner)).form.myAnswerId === null;
  const tell = async (words: string, orderId?: string) => {
    const answers = Object.fromEntries(
      form.fields.map(({ key, options }: { key: string; options?: string[] }) => [
        key,
        options?.slice(0, 1) ?? words,
      ]),
    );
    const told = { answers, uploadIds: [], orderId };
    return (await call('member', 'POST', `/intake-forms/${form.id}/answers`, told)).id;
  };
  // Returns the stored booking and not the response, so that `isOver` can later change its times
  // in place.
  const pay = async (clock: string) => {
    const { booking, checkout } = await book('member', clock);
    settleOrder(platform.service.world, checkout.orderId);
    return bookingBy(riverside(), booking.id);
  };
  const toldFor = async (id: string) =>
    (await call('creator', 'GET', '/bookings/list')).bookings.find((each: { id: string }) => each.id === id)
      .intakeAnswerId;
  // Ends a call by moving it to this moment. That also frees its old time, which is how 18:00 and
  // 19:00 can be booked again below.
  const isOver = (booking: { startsAt: string; endsAt: string }) =>
    Object.assign(booking, { startsAt: new Date().toISOString(), endsAt: new Date().toISOString() });

  const knee = await tell('Knee');
  const off = await pay('19:00');
  const toldAsFor = async () =>
    (await call('creator', 'GET', `/intake-forms/${form.id}/answers`)).answers.find(
      ({ id }: { id: string }) => id === knee,
    ).forItem.at;
  expect(await toldAsFor()).toBe(off.startsAt);
  // The cancelled call lets go of its answers: the member is not asked again, and the call at
  // 18:00 takes them over.
  await call('member', 'POST', `/bookings/${off.id}/cancel`, {});
  expect(await isAsked()).toBe(false);
  const first = await pay('18:00');
  expect(await toldAsFor()).toBe(first.startsAt);
  // The next one may be for their other child, also before this one is over.
  expect([await toldFor(first.id), await isAsked(first.id), await isAsked()]).toEqual([knee, false, true]);
  const back = await tell('Back');
  const other = await pay('19:00');
  // `knee` belongs to the first call and `back` to the other, though both were given by the same
  // member for the same form and both calls are still ahead.
  expect([await toldFor(first.id), await toldFor(other.id)]).toEqual([knee, back]);

  isOver(first);
  const second = await pay('18:00');
  // The first call is over, but its answers do not pass to the next booking, which stays without
  // any until the member gives them.
  expect(await toldFor(second.id)).toBeUndefined();
  // What is asked before the next one is paid is for that one, also while this one lacks its answers.
  isOver(other);
  // No booking is named, so this goes to the call that is paid next, although the second one is
  // still waiting for its answers.
  const neck = await tell('Neck');
  const third = await pay('19:00');
  expect([await toldFor(second.id), await toldFor(third.id)]).toEqual([undefined, neck]);
  // A call stays with whoever is banned before it. The same words again are for this one.
  membershipOf(riverside(), personId('arjun'))!.status = 'banned';
  // The words equal those for the first call, but the booking is named, so a new answer must be
  // stored. Reusing the old one would tie two calls to the same record.
  const again = await tell('Knee', second.id);
  expect([again === knee, await toldFor(first.id), await toldFor(second.id)]).toEqual([false, knee, again]);
  expect(await isAsked(second.id)).toBe(false);
});

test('what was told for a call that was never paid for is asked anew a day later, that of a cancelled one is not', async () => {
  const owner = `/intake-owners/booking_type/${typeId}`;
  const { form } = await call('member', 'GET', owner);
  const answers = Object.fromEntries(
    form.fields.map(({ key, options }: { key: string; options?: string[] }) => [
      key,
      options?.slice(0, 1) ?? 'Knee',
    ]),
  );
  const tell = () => call('member', 'POST', `/intake-forms/${form.id}/answers`, { answers, uploadIds: [] });
  // Makes an answer 25 hours old and asks whether the form still counts it: its id if it stands,
  // null if the member is asked again.
  const standsLater = async (id: string) => {
    const stored = formFor(riverside(), form)!.answers.find((each) => each.id === id)!;
    stored.updatedAt = later(stored.updatedAt, -25 * 3_600_000);
    return (await call('member', 'GET', owner)).form.myAnswerId;
  };
  const { id } = await tell();
  expect(await standsLater(id)).toBeNull();
  const next = await tell();
  const { booking, checkout } = await book('member', '18:00');
  settleOrder(platform.service.world, checkout.orderId);
  await call('member', 'POST', `/bookings/${booking.id}/cancel`, {});
  // The second answer is just as old, but a call was paid with it before being cancelled, so it
  // still stands.
  expect([next.id === id, await standsLater(next.id)]).toEqual([false, next.id]);
});

test('setting up takes the right, a safe link, and verification for a price', async () => {
  // The price is what calls for verification; the link is checked even before that matters, while
  // the creator is still verified.
  const type = { title: 'Plan', pricePaise: 5000 };
  expect((await call('moderator', 'POST', '/bookings/types', type)).http).toBe(403);
  expect(
    (await call('creator', 'POST', '/bookings/types', { ...type, meetingUrl: 'javascript:1' })).http,
  ).toBe(422);
  personBy(platform.service.world, riverside().creatorId).verified = false;
  expect((await call('creator', 'POST', '/bookings/types', type)).code).toBe('creator.unverified');

  const meetingUrl = 'https://meet.example.com/new';
  // The creator is still unverified here, so changing the link of a type that already has a price
  // does not need it. The new link also reaches a booking that was made before.
  await call('creator', 'PATCH', `/bookings/types/${typeId}`, { meetingUrl });
  expect(bookingBy(riverside(), demoId('booking riverside neha form')).meetingUrl).toBe(meetingUrl);
});
