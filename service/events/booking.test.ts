/** @jest-environment node */
import { indiaDate } from '@/contract/agreed/indiaDates';
import { seatHeldUntil } from '@/contract/agreed/waits';
import { signInOf } from '@/scripts/lib/people';

import { runTasks } from '../frame/everySecond';
import { demoId } from '../frame/ids';
import { rupees } from '../frame/rupees';
import { inDays } from '../frame/indiaDays';
import { heldIn } from '../market/stock';
import { productsOf } from '../market/storedProducts';
import { soldProduct } from '../money/bought';
import { closeOrder } from '../money/closeOrder';
import { couponBy, couponsOf } from '../money/coupons';
import { paymentBy } from '../money/gateway';
import { refundOrder } from '../money/refundOrder';
import { settleOrder } from '../money/settleOrder';
import { tellOfOrder } from '../money/tellOfOrder';
import { ledgerOf } from '../money/ledger';
import { orderBy } from '../money/storedOrders';
import { deletionOf } from '../signIn/enter';
import { type RunningService, startService } from '../startService';
import { communityBy, personBy } from '../world/access';
import { personId } from '../world/people';
import { notificationsOf } from '../people/notifications';
import { endTicket } from './endTicket';
import { eventView, refundUntilOf, tiersOf } from './eventView';
import { confirmSeat, holdSeat, seatWaiting, wishOf } from './seats';
import { holdsSeat, type StoredTicket } from './StoredEvent';
import { eventsOf } from './storedEvents';
import { paidPaiseOf } from './tools/attendeeView';

/**
 * One running service serves the whole suite, and the tests change its world directly. Some of
 * them build on earlier ones: the trek ticket booked by the first test is used by the second, and
 * again near the end. Running one alone or moving it can therefore change what it finds.
 */
let platform: RunningService;
let token = '';

/**
 * Gives back the parsed body whatever the HTTP status is, so a refusal is read through its `code`.
 * While `token` is empty, spreading the empty string adds no authorization header, which is how
 * the login request itself goes out. Without a body, `JSON.stringify(undefined)` stays undefined
 * and nothing is sent.
 */
async function post(path: string, body?: object) {
  const headers = { ...(token && { authorization: `Bearer ${token}` }), 'content-type': 'application/json' };
  return (await fetch(platform.url + path, { method: 'POST', headers, body: JSON.stringify(body) })).json();
}

const idOf = (key: string) => demoId(`event riverside ${key}`);
/**
 * Yields a ready piece of query string, so that it can be joined to others with `&`, as the coupon
 * test does.
 */
const tier = (key: string, name: string) => `tierId=${demoId(`tier event riverside ${key} ${name}`)}`;
/**
 * Books as the member who logged in. It sends no body, hence no address for a kit; without a query
 * the service has to choose the ticket, or go on with one that the member already has.
 */
const book = (key: string, query = '') =>
  post(`/v1/communities/${demoId('community riverside')}/events/${idOf(key)}/tickets?${query}`);

const eventCommunity = () => communityBy(platform.service.world, demoId('community riverside'));
/**
 * This is the stored event itself, not a copy: what a test assigns to it is what the service reads
 * at the next request. Tests that need room to experiment clone it first, and those that don't
 * clone put back what later tests rely on.
 */
const eventIn = (key: string) =>
  platform.service.world.communities.flatMap(eventsOf).find(({ id }) => id === idOf(key))!;

beforeAll(async () => {
  // Port 0 lets the system pick a free one, so `platform.url` is known only after the start. The
  // login below has to wait for it.
  platform = await startService({ port: 0 });
  token = (await post('/v1/auth/login', signInOf('member'))).accessToken;
});
afterAll(() => platform.stop());

test('asking again pays the same order, and after the deposit the next part', async () => {
  // The second part falls due in the past before the booking is made, which the next test relies
  // on when it looks at the due dates of this same ticket.
  eventIn('monsoon-trek').instalmentDueAts[0] = '2020-01-01T00:00:00.000Z';
  const first = await book('monsoon-trek', tier('monsoon-trek', 'Own room'));
  expect(await book('monsoon-trek')).toMatchObject({ checkout: { orderId: first.checkout.orderId } });
  // Settles the order in the world directly, with no gateway between. The deposit has to be paid
  // before the third booking, or that would return the first order once more.
  settleOrder(platform.service.world, first.checkout.orderId);
  // There may be an event of that name each week.
  const [paid] = notificationsOf(platform.service.world).get(personId('arjun'))!;
  expect(paid!.title).toMatch(/^Monsoon trail weekend · Part 1 of 3 · \w+, \d+ \w+, \d+:\d+ [ap]m$/);
  // Its creator sees at once what all of it has earned.
  expect(ledgerOf(platform.service.world).at(-1)!.itemName).toBe('Monsoon trail weekend');
  // The same ticket comes back, now confirmed, with a new checkout for the following part: 250_000
  // paise are ₹2,500.
  expect(await book('monsoon-trek')).toMatchObject({
    ticket: { id: first.ticket.id, status: 'confirmed' },
    checkout: { amountPaise: 250_000 },
  });
});

test('a part whose day has passed is due with the deposit, and no longer owed once its money went back', async () => {
  const { world } = platform.service;
  const event = eventIn('monsoon-trek');
  // New tickets are added at the end, so the last one of this member is the one that the previous
  // test booked.
  const ticket = event.tickets.findLast(({ personId: who }) => who === personId('arjun'))!;
  const [deposit, part] = ticket.instalments;
  // The part was set to fall due in 2020. It took over the due date of the deposit instead, and so
  // does not count as late from the first moment.
  expect([part!.dueAt, part!.late]).toEqual([deposit!.dueAt, false]);

  const { checkout } = await book('monsoon-trek');
  settleOrder(world, checkout.orderId);
  // Price, sum paid and open parts are all read before the refund, because the refund lowers
  // `pricePaise` on the ticket itself. For a part of 250_000 paise, the price and the sum paid
  // both fall by 250_000.
  const { pricePaise, instalments } = ticket;
  const paidPaise = paidPaiseOf(world, ticket);
  const owed = instalments.filter(({ paidAt }) => !paidAt);
  refundOrder(world, checkout.orderId, { reason: 'Ill', by: personBy(world, personId('meera')) });
  expect(paidPaiseOf(world, ticket)).toBe(paidPaise - checkout.amountPaise);
  expect(ticket.pricePaise).toBe(pricePaise - checkout.amountPaise);
  // Had the refund cleared `paidAt`, the part would turn up here as unpaid and the guest would be
  // asked for it a second time. The open parts must be the same ones as before.
  expect(ticket.instalments.filter(({ paidAt }) => !paidAt)).toEqual(owed);
});

// Each row names an event, the query sent for it and the code of the refusal. The first asks for a
// ticket with a kit but sends no address; the second uses a code that exists, but not for this
// event.
test.each([
  ['foot-care', tier('foot-care', 'Class and kit'), 'event.kit_address'],
  ['form-clinic', 'couponCode=FEET10', 'coupon.not_applicable'],
  ['night-run', tier('night-run', 'Entry'), 'event.sold_out'],
  ['hill-camp', '', 'event.closed'],
])('%s with "%s" is refused', async (key, query, code) => {
  expect(await book(key, query)).toMatchObject({ code });
});

test('the alerts of a free ticket lead to it, those of a paid one to the bill', async () => {
  const { world } = platform.service;
  // Reads the newest alert of the guest and of the creator, in that order. The newest is first in
  // the list, so it has to be called right after the step that it is about.
  const links = () =>
    ['arjun', 'meera'].map((who) => notificationsOf(world).get(personId(who as 'arjun'))![0]!.link);
  const { id, tiers } = eventIn('long-run');
  const { ticket } = await book('long-run', `tierId=${tiers[0]!.id}`);
  const events = `/community/${eventCommunity().id}/events`;
  expect(links()).toEqual([`${events}/tickets/${ticket.id}`, `${events}/manage/${id}`]);
  // The trek still has a part to pay, so booking it again gives an order with an amount, unlike
  // the free run above.
  const { orderId, amountPaise } = (await book('monsoon-trek')).checkout;
  settleOrder(world, orderId);
  expect(links()).toEqual([expect.stringContaining('/invoices/'), expect.stringContaining('/earnings')]);

  const sales = () => notificationsOf(world).get(personId('meera'))!;
  const count = sales().length;
  // Tells of the same payment once more. The creator's list must not grow: the news joins the
  // alert that is already there as a further line. The `\1` in the pattern demands the same amount
  // on each line, and the `+` at least two lines.
  tellOfOrder(world, orderBy(world, orderId), 'paid', amountPaise);
  expect(sales()).toHaveLength(count);
  expect(sales()[0]!.body).toMatch(/^Arjun Patel paid (₹\S+)(\nArjun Patel paid \1)+$/);
});

test('a seat that was held with a code loses it to whoever pays with it first', async () => {
  const { world } = platform.service;
  // A copy with its own id, so that counting its use leaves FEET10 as it is for others. With
  // `maxUses` 1, a single use elsewhere exhausts it.
  const code = { ...couponBy(eventCommunity(), 'FEET10')!, id: 'once', code: 'ONCE', maxUses: 1 };
  couponsOf(eventCommunity()).push(code);
  const { checkout } = await book('foot-care', `${tier('foot-care', 'Class only')}&couponCode=ONCE`);
  // The failed order ends, but the seat stays pending. The next booking therefore needs a new
  // order, and that is when the code is checked again.
  closeOrder(world, orderBy(world, checkout.orderId), 'failed');
  code.usedCount = 1;
  // The first attempt is refused, and takes the code off the seat as well. That is why the same
  // request succeeds right after it, at a higher amount.
  expect(await book('foot-care')).toMatchObject({ code: 'coupon.used_up' });
  // The seat is still theirs, at its full price.
  expect((await book('foot-care')).checkout.amountPaise).toBeGreaterThan(checkout.amountPaise);
});

test('a seat that is held follows its price down, and is theirs once it costs nothing', async () => {
  const { world } = platform.service;
  const event = eventIn('foot-care');
  const { pricePaise, pricePaiseNow } = event.tiers[0]!;
  // Goes on with the seat that the previous test left pending, now without a code.
  const { checkout } = await book('foot-care');
  // Both prices have to change, the regular one and the one that applies now. The tasks that
  // otherwise run by themselves are then run by hand, so that seats already held meet the new
  // price.
  const nowCosts = (paise: number) => {
    Object.assign(event.tiers[0]!, { pricePaise: paise, pricePaiseNow: paise });
    runTasks(world);
  };
  nowCosts(29_900);
  // What was sent at the old price may be on its way.
  const { isOpen } = paymentBy(world, checkout.razorpayOrderId)!;
  // `isOpen` judges anew at each call. The order at the old price still accepts money here, since
  // it is fresh; once its creation is moved back by 16 minutes it no longer does.
  expect(isOpen()).toBe(true);
  orderBy(world, checkout.orderId).createdAt = new Date(Date.now() - 16 * 60_000).toISOString();
  expect(isOpen()).toBe(false);
  // With the old order too old to be paid, a new one is made at 29_900 paise and the old one is
  // cancelled, so that there are never two to pay for one seat.
  expect(await book('foot-care')).toMatchObject({ checkout: { amountPaise: 29_900 } });
  expect(orderBy(world, checkout.orderId).status).toBe('cancelled');
  nowCosts(0);
  expect(await book('foot-care')).toMatchObject({
    ticket: { status: 'confirmed', pricePaise: 0 },
    checkout: null,
  });
  // The event is shared with the tests below, which count on its usual prices.
  Object.assign(event.tiers[0]!, { pricePaise, pricePaiseNow });
});

// The last two columns are the lowered price and what the ticket costs in the end, in paise. Paid
// in full at 49_900, it keeps that price although the tier now costs 29_900. With only a deposit
// paid, the rest can still shrink, so the ticket takes the lower 600_000.
test.each([
  ['all at once', 'foot-care', 'Class only', 29_900, 49_900],
  ['with a deposit', 'coast', 'Shared room', 600_000, 600_000],
])(
  'a payment that is on its way while the price is lowered counts: %s',
  async (_, key, name, lower, costs) => {
    const { world } = platform.service;
    const event = eventIn(key);
    const { tickets, tiers } = event;
    // An empty list makes this a first booking, whatever earlier tests left behind. The original
    // array is kept aside and put back at the end.
    event.tickets = [];
    const { checkout, ticket } = await book(key, tier(key, name));
    // The tiers are replaced by copies, not changed in place, so that assigning the old array at
    // the end is enough to restore their prices.
    event.tiers = tiers.map((each) => ({ ...each, pricePaise: lower, pricePaiseNow: lower }));
    runTasks(world);
    const payment = paymentBy(world, checkout.razorpayOrderId)!;
    // A closed payment would not be taken. The ticket would then stay unpaid and the checks below
    // would fail, which is how a price change that closes orders too early shows up.
    if (payment.isOpen()) payment.paid();
    const [mine] = event.tickets;
    expect(mine).toMatchObject({ id: ticket.id, status: 'confirmed', pricePaise: costs });
    expect(paidPaiseOf(world, mine!)).toBe(checkout.amountPaise);
    Object.assign(event, { tickets, tiers });
  },
);

test('once its kit may be on the way, the hosts decide about a refund; the class alone has all its days', () => {
  const event = structuredClone(eventIn('foot-care'));
  // One ticket for each tier: the first has no kit, the second has one. `refundUntil` is left
  // undefined so that the date is worked out from the event rather than read from the ticket.
  const [classOnly, withKit] = event.tiers.map(({ id, kit }): StoredTicket => ({
    ...event.tickets[0]!,
    tierId: id,
    kitNotIncluded: !kit,
    refundUntil: undefined,
  }));
  const lastDay = refundUntilOf(event);
  // The day of dispatch ends at 23:59 in India, which is 18:29 UTC. A ship date of 2026-03-09
  // gives 2026-03-09T18:29:00.000Z.
  const sent = new Date(`${event.kitShipBy}T23:59:00+05:30`).toISOString();
  expect([classOnly, withKit].map((ticket) => refundUntilOf(event, ticket))).toEqual([lastDay, sent]);
  // What was promised stays.
  expect(refundUntilOf(event, { ...withKit!, refundUntil: lastDay })).toBe(lastDay);
});

// The first column is the price of the seat without its kit, null if it is not sold that way; the
// second says whether the hold must end with the day on which the kits are sent.
test.each([
  [null, true],
  [99_900, false],
])(
  'with %p as its price without the kit, a seat goes with the last kits: %p',
  (classOnlyPricePaise, goes) => {
    const event = structuredClone(eventIn('foot-care'));
    // Kits leave today while the event is nine days off, so a usual hold would run past tonight.
    // Without a price for the class alone, the seat could not be sold after that, and its hold is
    // cut short.
    Object.assign(event, { kitShipBy: indiaDate(), startsAt: inDays(9), endsAt: inDays(10) });
    const withKit = Object.assign(event.tiers[1]!, { classOnlyPricePaise });
    const booked = { tierId: withKit.id, kitNotIncluded: false, payBy: undefined };
    const ticket: StoredTicket = { ...event.tickets[0]!, ...booked };
    holdSeat(event, ticket);
    // Both sides are UTC times in the same ISO format, so comparing them as text compares them as
    // times.
    expect(ticket.payBy! <= new Date(`${indiaDate()}T23:59:00+05:30`).toISOString()).toBe(goes);
  },
);

test('nobody pays the price with a kit once it has gone, also if its day was set after they took their seat', () => {
  const event = eventIn('foot-care');
  const { kitShipBy } = event;
  const booked = { id: 'held', tierId: event.tiers[1]!.id, kitNotIncluded: false, payBy: undefined };
  // Belongs to somebody other than the member who is logged in, so it does not get in the way of
  // that member's bookings in other tests.
  const ticket: StoredTicket = { ...event.tickets[0]!, ...booked, personId: personId('neha') };
  event.tickets.push(ticket);
  // With no day of dispatch, the hold is set without regard to the kit. Only afterwards does the
  // day arrive, already past: 86_400_000 ms are one day, so it is yesterday.
  event.kitShipBy = null;
  holdSeat(event, ticket);
  event.kitShipBy = indiaDate(Date.now() - 86_400_000);
  runTasks(platform.service.world);
  // The seat is given up rather than turned into one without a kit: `kitNotIncluded` is still
  // false.
  expect(ticket).toMatchObject({ status: 'cancelled', kitNotIncluded: false });
  event.tickets.pop();
  event.kitShipBy = kitShipBy;
});

test('who comes late to an online event still gets in, and has until its end to pay', async () => {
  const event = eventIn('form-clinic');
  const { kind, startsAt, endsAt, tickets } = event;
  // The event began ten minutes ago and ends in ten. The usual hold is counted towards the start,
  // which is over, so the end has to serve as the limit.
  const [begun, end] = [-600_000, 600_000].map((ms) => new Date(Date.now() + ms).toISOString());
  Object.assign(event, { kind: 'online', startsAt: begun, endsAt: end, tickets: [] });
  expect(await book('form-clinic')).toMatchObject({ ticket: { status: 'pending', nextDue: { dueAt: end } } });
  Object.assign(event, { kind, startsAt, endsAt, tickets });
});

test('whoever books at the door has the seat, though the event begins while they pay', async () => {
  const event = eventIn('form-clinic');
  const { startsAt, tickets } = event;
  const at = (ms: number) => new Date(Date.now() + ms).toISOString();
  // One minute before the start the seat can still be booked. The start is then moved to 30
  // seconds ago, as if that time had passed during the payment.
  Object.assign(event, { startsAt: at(60_000), tickets: [] });
  const { checkout } = await book('form-clinic');
  event.startsAt = at(-30_000);
  // This run is the point of the test: it must not cancel the pending seat just because its event
  // has begun, or the payment that follows would find no seat.
  runTasks(platform.service.world);
  settleOrder(platform.service.world, checkout.orderId);
  expect(event.tickets).toMatchObject([{ status: 'confirmed' }]);
  Object.assign(event, { startsAt, tickets });
});

test('whoever pays in the last minute of a held seat has it, though the bank takes longer', async () => {
  const { world } = platform.service;
  const event = eventIn('form-clinic');
  const { tickets } = event;
  event.tickets = [];
  const { checkout } = await book('form-clinic');
  const [ticket] = event.tickets;
  // One minute past its limit, the seat survives a run of the tasks and can still be confirmed.
  ticket!.payBy = new Date(Date.now() - 60_000).toISOString();
  runTasks(world);
  settleOrder(world, checkout.orderId);
  expect(ticket).toMatchObject({ status: 'confirmed' });
  // The same ticket is made pending again, now six minutes past its limit, and this time the run
  // cancels it. The time allowed for the bank therefore lies between one and six minutes.
  Object.assign(ticket!, { status: 'pending', payBy: new Date(Date.now() - 360_000).toISOString() });
  runTasks(world);
  expect(ticket).toMatchObject({ status: 'cancelled' });
  event.tickets = tickets;
});

// Columns are the time in India, the hours until the event and the hours that the seat is held.
// Far ahead it is a day; nearer, half of what is left, as 8.5 gives 4.25. It is at least a quarter
// of an hour, but never past the start: 0.3 gives 0.25, and 0.2 stays 0.2.
test.each([
  ['12:00', 72, 24],
  ['12:00', 8.5, 4.25],
  ['12:00', 0.3, 0.25],
  ['12:00', 0.2, 0.2],
  // Alerts wait until 7 am.
  ['23:00', 11, 9],
  ['20:30', 4, 4],
  // Their bus leaves at six: the next in line must hear of it in the evening.
  ['19:00', 11, 2],
  ['21:00', 9, 9],
  ['08:00', 48, 24],
])('at %s, %d hours before its event, a seat waits %d for its payment', (clock, left, held) => {
  // A fixed moment with the Indian offset keeps the result independent of the real clock and of
  // the machine's time zone. At 23:00 with 11 hours left, the event is at 10:00 and the hold of 9
  // hours ends at 08:00. At 19:00 with 11 left, it ends at 21:00.
  const [hour, now] = [3_600_000, Date.parse(`2026-03-09T${clock}+05:30`)];
  expect(seatHeldUntil(now, now + left * hour)).toBe(now + held * hour);
});

test('there are as many kits as the shop has, and whoever holds the last one can still pay for it', async () => {
  const { world } = platform.service;
  const event = eventIn('foot-care');
  const withKit = event.tiers[1]!;
  const torch = productsOf(eventCommunity()).find(({ name }) => name === 'Head torch')!;
  const { stock } = torch;
  // Event and shop now share one product object, so a change to `torch.stock` is seen by both.
  event.kit = torch;
  withKit.classOnlyPricePaise = 99_900;
  // Works out the tier again at each call, so the checks below follow every change of stock, price
  // and date.
  const seen = () => tiersOf(event).find(({ id }) => id === withKit.id);
  const taken = event.tickets.filter((ticket) => holdsSeat(ticket) && ticket.tierId === withKit.id).length;
  // One kit more than the seats that need one. The ticket added below takes it while still unpaid,
  // since a pending seat counts as taken.
  torch.stock = taken + 1;
  expect(seen()).toMatchObject({ kitClosed: null, seatsLeft: 1 });
  const ticket = { ...event.tickets[0]!, id: 'last', tierId: withKit.id, pricePaise: 149_900 };
  Object.assign(ticket, { personId: personId('neha'), status: 'pending', kitNotIncluded: false });
  // Two days to pay, so that the runs below do not cancel the seat for being late.
  ticket.payBy = inDays(2);
  event.tickets.push(ticket);
  // The last kit belongs to the pending ticket, so this run must not treat it as sold out for its
  // own holder: kit and price of 149_900 stay.
  runTasks(world);
  expect(ticket).toMatchObject({ status: 'pending', pricePaise: 149_900, kitNotIncluded: false });
  // Others are now offered the class alone at 99_900, and the tier is still on sale. Without such
  // a price, the same lack of kits closes the whole tier, and a day of dispatch that has passed
  // ends it.
  expect(seen()).toMatchObject({ kitClosed: 'sold_out', pricePaiseNow: 99_900, state: 'on_sale' });
  withKit.classOnlyPricePaise = null;
  expect(seen()).toMatchObject({ kitClosed: null, seatsLeft: 0, state: 'sold_out' });
  const { kitShipBy } = event;
  event.kitShipBy = inDays(-1);
  expect(seen()).toMatchObject({ kitClosed: 'ship_by', seatsLeft: 0, state: 'ended' });
  event.kitShipBy = kitShipBy;
  withKit.classOnlyPricePaise = 99_900;
  // Nobody can buy it in the shop, until the seat is given up.
  expect(torch.stock).toBe(0);
  // Their seller still counts it on the shelf.
  expect(heldIn(world)(torch)).toBe(1);
  // Taking the ticket away and running the tasks puts its kit back in the shop: the stock goes
  // from 0 to 1.
  event.tickets.pop();
  runTasks(world);
  expect([torch.stock, seen()!.kitClosed]).toEqual([1, null]);
  // `kitsTaken` is cleared together with the kit and the stock, so that no count for the torch is
  // left on an event that no longer uses it.
  event.kitsTaken = 0;
  event.kit = undefined;
  withKit.classOnlyPricePaise = null;
  torch.stock = stock;
});

test('a refunded seat goes to the first who waits', async () => {
  const { world } = platform.service;
  const { checkout } = await book('form-clinic');
  settleOrder(world, checkout.orderId);
  const event = eventIn('form-clinic');
  // Makes the event exactly full with two people waiting. With 10 tickets there are first 10
  // seats; the first two become waiting ones and the seats drop to 8, which the others fill.
  event.seats = event.tickets.length;
  for (const ticket of event.tickets.slice(0, 2)) ticket.status = 'waitlisted';
  event.seats -= 2;
  // The seat is passed on by the refund itself; no run of the tasks is needed. The booked ticket
  // is the last in the list, and those who wait are at its start.
  refundOrder(world, checkout.orderId, { reason: 'Ill', by: personBy(world, personId('meera')) });
  const [next, second] = event.tickets;
  expect([event.tickets.at(-1)?.status, next?.status, second?.status]).toEqual([
    'refunded',
    'pending',
    'waitlisted',
  ]);
});

test('whoever waits gets the ticket that most guests have, not a child’s or one that is free for a few', async () => {
  const full = structuredClone(eventIn('foot-care'));
  const [grownUp, child] = full.tiers.map((each) => ({ ...each, seats: null, kit: false }));
  const forVoucher = { ...child!, id: 'voucher', pricePaise: 0, pricePaiseNow: 0 };
  Object.assign(grownUp!, { pricePaise: 150_000, pricePaiseNow: 150_000 });
  Object.assign(child!, { pricePaise: 90_000, pricePaiseNow: 90_000 });
  const [guest] = full.tickets;
  // Two guests have the adult ticket, one the child's and one the free one. The order of the tiers
  // in `all` is the reverse, so taking the first or the cheapest would give the wrong ticket.
  const tickets = [grownUp!, grownUp!, child!, forVoucher].map(({ id }, at) => ({
    ...guest!,
    id: `guest ${at}`,
    personId: personId('neha'),
    tierId: id,
  }));
  const all = {
    tiers: [forVoucher, child!, grownUp!],
    tickets,
    seats: tickets.length,
    waitlistEnabled: true,
  };
  eventsOf(eventCommunity()).push(Object.assign(full, { id: 'full-workshop' }, all));
  const reader = personBy(platform.service.world, personId('arjun'));
  expect(eventView(eventCommunity(), full, reader).fromPricePaise).toBe(150_000);
  // Names no ticket, so the service has to choose one for the person who joins.
  const join = () => post(`/v1/communities/${eventCommunity().id}/events/full-workshop/tickets`);
  expect((await join()).ticket).toMatchObject({ status: 'waitlisted', pricePaise: 150_000 });
  // A seat may come free while they read that there is none.
  full.tickets.pop();
  // The ticket just put in line is the last one, and is removed so that they ask afresh. Four
  // guests then have five seats, and the same request gets a held seat instead of a place in line.
  full.seats! += 1;
  expect((await join()).ticket).toMatchObject({ status: 'pending', pricePaise: 150_000 });
  eventsOf(eventCommunity()).pop();
});

test('a free ticket beside paid ones opens no group that members pay for', async () => {
  const community = eventCommunity();
  const squad = community.groups.find(({ id }) => id === demoId('group riverside squad'))!;
  // Its own `productId` keeps the group that is added below away from the product of the event it
  // was cloned from.
  const event = Object.assign(structuredClone(eventIn('foot-care')), {
    id: 'both',
    productId: 'both',
    tickets: [],
  });
  const [companion, child] = event.tiers.map((each) => Object.assign(each, { seats: null, kit: false }));
  Object.assign(companion!, { pricePaise: 0, pricePaiseNow: 0 });
  eventsOf(community).push(event);
  soldProduct(community, event.id).included.push({ groupId: squad.id, accessDays: null });
  // Books one ticket, pays if there is something to pay, and tells whether the right tier was
  // booked and whether the member is now in the group. The tickets are emptied afterwards so that
  // the next call is a first booking again.
  const joins = async ({ id }: { id: string }) => {
    const booked = await post(`/v1/communities/${community.id}/events/both/tickets?tierId=${id}`);
    if (booked.checkout) settleOrder(platform.service.world, booked.checkout.orderId);
    const isIn = squad.members.some(({ personId: who }) => who === personId('arjun'));
    event.tickets.length = 0;
    return [booked.ticket.tierId === id, isIn];
  };
  // The free ticket has to come first. The paid one brings the member into the group, and they
  // would still be in it when the free one is checked.
  expect([await joins(companion!), await joins(child!)]).toEqual([
    [true, false],
    [true, true],
  ]);
  eventsOf(community).pop();
});

test('members see the seats that the tickets leave, the team those of the event', () => {
  const event = structuredClone(eventIn('foot-care'));
  const taken = event.tickets.filter(holdsSeat);
  const seen = (who: 'arjun' | 'meera') => {
    const reader = personBy(platform.service.world, personId(who));
    const { seats, seatsLeft } = eventView(eventCommunity(), event, reader);
    return [seats, seatsLeft];
  };
  event.seats = 30;
  // Every tier is sold out to the last seat while the event has room. With 12 seats taken, a
  // member sees 12 and 0 left, the team 30 and 18 left.
  for (const each of event.tiers) each.seats = taken.filter(({ tierId }) => tierId === each.id).length;
  const all = [30, 30 - taken.length];
  expect([seen('arjun'), seen('meera')]).toEqual([[taken.length, 0], all]);
  // Two more seats in one tier are two more that a member can get: 14 and 2 in the same example.
  event.tiers[0]!.seats! += 2;
  expect(seen('arjun')).toEqual([taken.length + 2, 2]);
  // Once no tier is on sale, their limits no longer count for the member either, who then sees the
  // same figures as the team.
  for (const each of event.tiers) each.salesEndAt = '2020-01-01T00:00:00.000Z';
  expect(seen('arjun')).toEqual(all);
});

describe('a seat that is free', () => {
  /** "Class only" for ₹499, and "Class and kit" for ₹1,499, or ₹999 without its kit. */
  function waitingFor(tierAt: number, changes: [object, object], rest: object = {}) {
    // `tierAt` is the ticket that both wait for, and decides price, kit and address: 0 means
    // 49_900 paise and no address, 1 means 149_900 and one. The event is a clone that the
    // community does not list, so a test has to push it there before `runTasks` can reach it.
    const event = structuredClone(eventIn('foot-care'));
    const [neha, rohit] = (['neha', 'rohit'] as const).map((who): StoredTicket => ({
      ...event.tickets[0]!,
      id: `waits ${who}`,
      personId: personId(who),
      status: 'waitlisted',
      payBy: undefined,
      tierId: event.tiers[tierAt]!.id,
      pricePaise: [49_900, 149_900][tierAt]!,
      kitNotIncluded: !tierAt,
      kitAddress: tierAt ? ({ city: 'Nashik' } as never) : null,
    }));
    event.tiers[1]!.classOnlyPricePaise = 99_900;
    // Applied after the two tickets were made, so they keep the price and the tier id that they
    // joined with, even if a change alters these. `rest` comes last and can replace the unlimited
    // seats.
    for (const [at, change] of changes.entries()) Object.assign(event.tiers[at]!, change);
    Object.assign(event, { seats: null, tickets: [neha!, rohit!], ...rest });
    return { event, neha: neha!, rohit: rohit! };
  }
  // Hands out the seats directly, without the other work that `runTasks` does, such as ending
  // holds that have run out.
  const give = ({ event }: ReturnType<typeof waitingFor>) =>
    seatWaiting(platform.service.world, eventCommunity(), event);
  const over = { salesEndAt: '2020-01-01T00:00:00.000Z' };

  test('costs less when its kit has gone, and sends no parcel', () => {
    // Kits left in 2020, and the tier has one seat. The first in line gets it for 99_900 instead
    // of 149_900, and the address is dropped as there is nothing to send.
    const waiting = waitingFor(1, [{}, { seats: 1 }], { kitShipBy: '2020-01-01' });
    give(waiting);
    const { neha, rohit } = waiting;
    expect(neha).toMatchObject({
      status: 'pending',
      pricePaise: 99_900,
      kitNotIncluded: true,
      kitAddress: null,
    });
    // The other gets the ticket that is left.
    expect(rohit).toMatchObject({ status: 'pending', pricePaise: 49_900, kitAddress: null });
    const [told] = notificationsOf(platform.service.world).get(neha.personId)!;
    expect(told!.body).toMatch(/^Foot care class\u00A0· Pay by \w+, \d+ \w+, \d+:\d\d [ap]m$/);
  });

  test('has no kit for whoever gave no address: that goes to the next who wants it', () => {
    const waiting = waitingFor(0, [{ seats: 1 }, {}]);
    const { event, neha, rohit } = waiting;
    // Takes the one seat of the tier that both wait for, so only the one with a kit remains. The
    // first in line has no address for it and is passed over without losing their place.
    event.tickets.push({ ...neha, id: 'guest', personId: personId('meera'), status: 'confirmed' });
    Object.assign(rohit, { kitAddress: { city: 'Nashik' } });
    give(waiting);
    expect(neha.status).toBe('waitlisted');
    expect(rohit).toMatchObject({ status: 'pending', pricePaise: 149_900, kitNotIncluded: false });
  });

  test('does not go to somebody whose account does', () => {
    const waiting = waitingFor(0, [{}, {}], { seats: 1 });
    const leaving = deletionOf(personBy(platform.service.world, waiting.neha.personId));
    leaving.purgeAfter = '2100-01-01';
    give(waiting);
    // Put back before the check, so that a failure here does not leave the account marked for the
    // tests that follow.
    leaving.purgeAfter = null;
    expect([waiting.neha.status, waiting.rohit.status]).toEqual(['waitlisted', 'pending']);
  });

  test.each([
    ['a show is no free student pass', { kind: 'show' }],
    ['a camp is no free ticket for a companion', { kind: 'camp' }],
    ['a workshop for children is no free ticket for a parent', { parentMustStay: true }],
  ])('at %s, and those do not make it read as free', (_, told) => {
    const pass = { pricePaise: 0, pricePaiseNow: 0, kit: false };
    const waiting = waitingFor(0, [{ seats: 1 }, pass], told);
    const { event, neha, rohit } = waiting;
    // Fills the single seat of the paid ticket. The free one has no limit, yet the second in line
    // must not be given it.
    neha.status = 'confirmed';
    give(waiting);
    expect(rohit.status).toBe('waitlisted');
    const reader = personBy(platform.service.world, rohit.personId);
    expect(eventView(eventCommunity(), event, reader).fromPricePaise).toBe(49_900);
    // The same tiers at a meetup do read as free, which shows that the kind of event and the
    // parent rule decide, not the prices.
    Object.assign(event, { kind: 'meetup', parentMustStay: false });
    expect(eventView(eventCommunity(), event, reader).fromPricePaise).toBe(0);
  });

  test('that was not paid for in time leaves no free ticket for a child behind', () => {
    const child = { pricePaise: 0, pricePaiseNow: 0, kit: false };
    const waiting = waitingFor(0, [{}, child], { kind: 'meetup' });
    const { event, neha } = waiting;
    eventsOf(eventCommunity()).push(event);
    give(waiting);
    expect(neha.status).toBe('pending');
    // Ends the hold. The free ticket beside it must not be offered as a substitute: the ticket is
    // cancelled and still names the tier that it was for.
    neha.payBy = '2020-01-01T00:00:00.000Z';
    runTasks(platform.service.world);
    expect(neha).toMatchObject({ status: 'cancelled', tierId: event.tiers[0]!.id });
    eventsOf(eventCommunity()).pop();
  });

  test('is not one of a ticket whose sale has ended, unless they waited for that one', () => {
    const forKit = waitingFor(1, [over, { seats: 0 }]);
    // The only kit seat is taken by the first in line. The other tier has room but its sale is
    // over, so the second goes on waiting rather than being moved to it.
    forKit.event.tiers[1]!.seats = 1;
    forKit.neha.status = 'confirmed';
    give(forKit);
    expect(forKit.rohit.status).toBe('waitlisted');

    const forEnded = waitingFor(0, [over, {}]);
    give(forEnded);
    expect(forEnded.neha).toMatchObject({ status: 'pending', pricePaise: 49_900 });
  });

  test('goes to those who wait, also when a further sale begins', () => {
    const begins = { salesStartAt: '2100-01-01T00:00:00.000Z', kit: false };
    // The id changes after the tickets were made, so both wait for a tier that no longer exists.
    // The other tier is what they can get, once its sale begins.
    const { event, neha } = waitingFor(0, [{ ...over, id: 'gone' }, begins]);
    eventsOf(eventCommunity()).push(event);
    runTasks(platform.service.world);
    expect(neha.status).toBe('waitlisted');
    event.tiers[1]!.salesStartAt = null;
    // Nobody could pay for it.
    eventCommunity().communityStatus = 'suspended';
    runTasks(platform.service.world);
    expect(neha.status).toBe('waitlisted');
    eventCommunity().communityStatus = 'active';
    runTasks(platform.service.world);
    expect(neha.status).toBe('pending');
    eventsOf(eventCommunity()).pop();
  });

  test('is kept while nobody can pay, as are parts of a price, but not beyond the start; then its day is told once', () => {
    // Stops the clock at the present, so that whole hours can be skipped. `nextTick` and
    // `setImmediate` stay real.
    jest.useFakeTimers({ now: Date.now(), doNotFake: ['nextTick', 'setImmediate'] });
    const { world } = platform.service;
    const inHours = (hours: number) => new Date(Date.now() + hours * 3_600_000).toISOString();
    const { event, neha, rohit } = waitingFor(0, [{}, {}], { startsAt: inHours(9), endsAt: inHours(10) });
    const part = (dueAt: string, paidAt: string | null = null) => ({
      amountPaise: 1,
      late: false,
      dueAt,
      paidAt,
    });
    // Due in 1 hour and paid, overdue by an hour, due in 2 hours, and due in 7. The four cover
    // what a pause may and may not move.
    const instalments = [part(inHours(1), inHours(0)), part(inHours(-1)), part(inHours(2)), part(inHours(7))];
    const guest: StoredTicket = { ...rohit, id: 'guest', status: 'confirmed', instalments };
    // The first payment confirms the seat; the other parts have days of their own.
    const owed = [part(inHours(1)), part(inHours(2))];
    Object.assign(neha, { status: 'pending', payBy: inHours(1), instalments: owed });
    Object.assign(rohit, { status: 'pending', payBy: inHours(8) });
    event.tickets.push(guest);
    eventsOf(eventCommunity()).push(event);
    const told = () =>
      notificationsOf(world)
        .get(neha.personId)!
        .filter(({ title }) => title === 'Your seat is still held for you').length;
    const pass = (hours: number) => {
      jest.setSystemTime(Date.now() + hours * 3_600_000);
      runTasks(world);
    };
    eventCommunity().communityStatus = 'suspended';
    // Worked out before the clock moves: the four old days, then 4 and 5 hours from now, then the
    // start at 9. The checks below pick their expected days from this list.
    const days = [...instalments.map(({ dueAt }) => dueAt), inHours(4), inHours(5), event.startsAt];
    // This run notices the pause at its beginning; the next comes three hours later. What was
    // still open when it began is moved by those three hours.
    pass(0);
    pass(3);
    expect(told()).toBe(0);
    eventCommunity().communityStatus = 'active';
    pass(0);
    // A second run with no time between must neither move the days again nor send the news twice.
    pass(0);
    const [deposit, late, , , soon, next, start] = days;
    // The paid part and the one that was overdue before the pause keep their days. The part due at
    // 2 hours moves to 5; the one at 7 would move to 10, but stops at the start, at 9.
    expect(instalments.map(({ dueAt }) => dueAt)).toEqual([deposit, late, next, start]);
    expect(owed.map(({ dueAt }) => dueAt)).toEqual([soon, next]);
    // The first hold moves from 1 hour to 4. The second would move from 8 to 11 and is cut to the
    // start.
    expect([neha.payBy, rohit.payBy, told()]).toEqual([soon, start, 1]);
    // It is now 4.1 hours after the beginning, six minutes past the first hold and more than the
    // bank is allowed. The second still has time until 9.
    pass(1.1);
    expect([neha, rohit]).toMatchObject([{ status: 'cancelled' }, { status: 'pending' }]);
    eventsOf(eventCommunity()).pop();
    jest.useRealTimers();
  });

  test('is a place at once where it costs nothing', () => {
    const waiting = waitingFor(0, [{}, {}]);
    // The price promised to them is nothing, though the tier costs 49_900 today. The lower of the
    // two counts, so there is no payment to wait for.
    waiting.neha.pricePaise = 0;
    give(waiting);
    const [told] = notificationsOf(platform.service.world).get(waiting.neha.personId)!;
    expect([waiting.neha.status, told!.title]).toEqual(['confirmed', 'You have a place']);
  });

  test('at a show keeps its number, and whoever had it gets another once they are back', () => {
    const free = { pricePaise: 0, pricePaiseNow: 0, seats: 1 };
    const waiting = waitingFor(0, [free, {}], { kind: 'show' });
    const { event, neha, rohit } = waiting;
    event.tiers.length = 1;
    // A cancelled ticket keeps its old number on record but no longer blocks it, so the guest who
    // gets the seat takes number 1.
    Object.assign(neha, { status: 'cancelled', seatNumber: 1 });
    Object.assign(rohit, { pricePaise: 0, seatNumber: null });
    give(waiting);
    expect(rohit).toMatchObject({ status: 'confirmed', seatNumber: 1 });
    event.tiers[0]!.seats = 2;
    // Back with a second seat available, the first finds number 1 in use and gets 2. The old
    // number is not handed out twice.
    Object.assign(neha, { pricePaise: 0, comesBack: true });
    give(waiting);
    expect(neha).toMatchObject({ status: 'confirmed', seatNumber: 2 });
  });

  test('at a show has no number where a front row is sold, too; what guests have read stays theirs', () => {
    const { event, neha } = waitingFor(0, [{}, {}], { kind: 'show' });
    const [seat, front] = event.tiers;
    // Adds a ticket without a number to the event before confirming it, since the numbers in use
    // are read from the event's tickets.
    const sell = (tierId = seat!.id) => {
      const ticket = { ...neha, tierId, seatNumber: null };
      event.tickets.push(ticket);
      confirmSeat(event, ticket);
      return ticket;
    };
    // With one tier, the first two sales get 1 and 2. Cancelling the first frees 1, which the next
    // sale takes. Once the second tier is added, new sales get null, while 2 and 1 stay with those
    // who have them.
    Object.assign(event, { tickets: [], tiers: [seat] });
    const [left, stays] = [sell(), sell()];
    left.status = 'cancelled';
    const next = sell();
    event.tiers.push(front!);
    const later = [sell(front!.id), sell()];
    // Somebody else has their number by now.
    confirmSeat(event, left);
    expect([stays, next, ...later, left].map(({ seatNumber }) => seatNumber)).toEqual([
      2,
      1,
      null,
      null,
      null,
    ]);
  });

  test('costs what it costs today, if that is less than was promised', () => {
    const waiting = waitingFor(0, [{ pricePaise: 29_900, pricePaiseNow: 29_900 }, {}]);
    give(waiting);
    expect(waiting.neha).toMatchObject({ status: 'pending', pricePaise: 29_900 });
  });

  test('may be left to others without losing the line for the ticket that they wait for', () => {
    const waiting = waitingFor(0, [{ seats: 1 }, {}]);
    const { event, neha, rohit } = waiting;
    for (const ticket of [neha, rohit]) Object.assign(ticket, { kitAddress: { city: 'Nashik' } });
    const guest = { ...neha, id: 'guest', status: 'confirmed' as const };
    event.tickets.push(guest);
    const kitId = event.tiers[1]!.id;
    eventsOf(eventCommunity()).push(event);
    give(waiting);
    expect([neha, rohit]).toMatchObject([{ tierId: kitId }, { tierId: kitId }]);
    // What they joined the line for. After an offer of the dearer ticket lapses, tier and price
    // must go back to this, or they would wait for something they never asked for.
    const own = { tierId: guest.tierId, pricePaise: 49_900 };
    const lapse = (ticket: StoredTicket) => {
      ticket.payBy = '2020-01-01T00:00:00.000Z';
      runTasks(platform.service.world);
    };
    // The dearer one is not offered again.
    lapse(rohit);
    // A further run is needed to show that the offer does not come back: the kit ticket still has
    // room.
    runTasks(platform.service.world);
    expect(rohit).toMatchObject({ ...own, status: 'waitlisted' });
    // Theirs goes to the first in line, who has not taken the dearer one yet.
    Object.assign(guest, { status: 'cancelled' });
    runTasks(platform.service.world);
    // The first held the dearer ticket when their own came free. Their hold moves over to it at
    // the lower price, before the second in line is considered.
    expect([neha, rohit]).toMatchObject([{ ...own, status: 'pending' }, { status: 'waitlisted' }]);
    const news = ({ personId: who }: StoredTicket) =>
      notificationsOf(platform.service.world).get(who)![0]!.title;
    expect(news(rohit)).toBe('A seat is free for you');
    // Now the ticket they had waited for has lapsed as well, so they leave the line and the seat
    // goes on in the same run.
    lapse(neha);
    expect([neha, rohit]).toMatchObject([{ status: 'cancelled' }, { ...own, status: 'pending' }]);
    // The second had an earlier hold that ended in 2020. The new offer needs a time limit of its
    // own, or it would be cancelled at the next run.
    expect(Date.parse(rohit.payBy!)).toBeGreaterThan(Date.now());
    eventsOf(eventCommunity()).pop();
  });

  test('for a boy leaves whoever waits for a girl’s in line, and each kind is held for them once', () => {
    const waiting = waitingFor(0, [
      { name: 'Boys', seats: 1 },
      { name: 'Girls', seats: 1, kit: false },
    ]);
    const { event, neha, rohit } = waiting;
    const girls = event.tiers[1]!.id;
    const girl: StoredTicket = { ...rohit, id: 'girl', tierId: girls, status: 'confirmed' };
    event.tickets = [neha, girl];
    eventsOf(eventCommunity()).push(event);
    // Lets the hold run out and tells what becomes of the ticket: back in line while another kind
    // has not been offered yet, cancelled once both have been.
    const letGo = () => {
      neha.payBy = '2020-01-01T00:00:00.000Z';
      runTasks(platform.service.world);
      return neha.status;
    };
    give(waiting);
    expect(neha).toMatchObject({ status: 'pending', tierId: event.tiers[0]!.id });
    expect(letGo()).toBe('waitlisted');
    // Frees the seat of the other kind, which the first in line has not been offered so far. They
    // get it at that tier's own price.
    girl.status = 'refunded';
    runTasks(platform.service.world);
    expect(neha).toMatchObject({
      status: 'pending',
      tierId: girls,
      pricePaise: event.tiers[1]!.pricePaiseNow,
    });
    expect(letGo()).toBe('cancelled');
    eventsOf(eventCommunity()).pop();
  });

  test('of another ticket is offered again once somebody has paid for the one that was left to others', () => {
    const waiting = waitingFor(0, [{ seats: 1 }, { seats: 1 }]);
    const { event, neha, rohit } = waiting;
    const kit = { city: 'Nashik' } as never;
    Object.assign(neha, { kitAddress: kit });
    rohit.status = 'confirmed';
    eventsOf(eventCommunity()).push(event);
    // Changes one ticket, runs the tasks once and gives the status of the first in line, whichever
    // ticket was changed.
    const statusOnce = (ticket: StoredTicket, change: Partial<StoredTicket>) => {
      Object.assign(ticket, change);
      runTasks(platform.service.world);
      return neha.status;
    };
    expect(statusOnce(neha, {})).toBe('pending');
    const lapsed = { payBy: '2020-01-01T00:00:00.000Z' };
    expect(statusOnce(neha, lapsed)).toBe('waitlisted');
    const other: StoredTicket = { ...rohit, id: 'other', tierId: event.tiers[1]!.id, kitAddress: kit };
    event.tickets.push(other);
    // Or those who wait would hold it in turns, and nobody else could ever buy it.
    expect(statusOnce(other, { status: 'pending', payBy: inDays(2) })).toBe('waitlisted');
    expect(statusOnce(other, lapsed)).toBe('waitlisted');
    // The payment leaves them waiting because the seat is taken, but it also clears the way: when
    // that ticket is refunded next, the offer they once missed is made again.
    expect(statusOnce(other, { status: 'confirmed' })).toBe('waitlisted');
    expect(statusOnce(other, { status: 'refunded' })).toBe('pending');
    eventsOf(eventCommunity()).pop();
  });

  test('after a time outside is the free one that they had: no other, and none once they have booked anew', () => {
    const free = { pricePaise: 0, pricePaiseNow: 0, seats: 1 };
    const waiting = waitingFor(0, [free, {}]);
    const { event, neha, rohit } = waiting;
    // Marks a free ticket that was lost for a time and may return by itself, though its status is
    // cancelled.
    Object.assign(neha, { status: 'cancelled', pricePaise: 0, comesBack: true });
    rohit.status = 'confirmed';
    // Their seat is taken. The other tier has room, but a returning ticket is not moved to it.
    give(waiting);
    expect(neha.status).toBe('cancelled');
    rohit.status = 'cancelled';
    // A newer ticket of the same person is enough to keep the old one from coming back, even with
    // the seat free. Once it is removed, the old one returns.
    const anew: StoredTicket = { ...neha, id: 'anew', comesBack: undefined };
    event.tickets.push(anew);
    give(waiting);
    expect(neha.status).toBe('cancelled');
    event.tickets.pop();
    give(waiting);
    expect(neha.status).toBe('confirmed');
  });

  test('goes to the first who waits also once the creator’s account goes, if it is free', () => {
    // The single free seat goes to the first in line and is confirmed at once. A leaving creator
    // matters for seats that have to be paid, and this one is not.
    const waiting = waitingFor(0, [{ pricePaise: 0, pricePaiseNow: 0, seats: 1 }, {}]);
    const leaving = deletionOf(personBy(platform.service.world, personId('meera')));
    const { purgeAfter } = leaving;
    leaving.purgeAfter = '2100-01-01';
    give(waiting);
    leaving.purgeAfter = purgeAfter;
    expect([waiting.neha.status, waiting.rohit.status]).toEqual(['confirmed', 'waitlisted']);
  });

  test.each(['banned', 'left', 'removed'] as const)('passes over who is %s', (out) => {
    const waiting = waitingFor(0, [{}, {}], { seats: 1 });
    const member = eventCommunity().members.find((each) => each.personId === personId('neha'))!;
    const { status } = member;
    member.status = out;
    give(waiting);
    // The member record belongs to the shared community, so its status is restored before anything
    // can fail.
    member.status = status;
    expect([waiting.neha.status, waiting.rohit.status]).toEqual(['waitlisted', 'pending']);
  });
});

test('once the creator’s account goes, the team’s free events are still booked, and no seat is held that cannot be paid', async () => {
  const { purgeAfter } = deletionOf(personBy(platform.service.world, personId('meera')));
  const [free, dear] = [eventIn('long-run'), eventIn('foot-care')];
  // Removes the member's own tickets within the same array, so that both requests below are new
  // bookings and not a return to an old one.
  for (const { tickets } of [free, dear])
    tickets.splice(0, tickets.length, ...tickets.filter((each) => each.personId !== personId('arjun')));
  const guests = dear.tickets.length;
  deletionOf(personBy(platform.service.world, personId('meera'))).purgeAfter = '2100-01-01';
  const booked = await book('long-run');
  const refused = await book('foot-care', tier('foot-care', 'Class only'));
  const { team } = eventCommunity();
  // With the creator leaving and no team left, there is nobody to run even a free event, and it is
  // refused like the paid one.
  eventCommunity().team = [];
  // Drops the ticket that was just booked; otherwise the second request would simply find it
  // again.
  free.tickets.pop();
  const alone = await book('long-run');
  eventCommunity().team = team;
  deletionOf(personBy(platform.service.world, personId('meera'))).purgeAfter = purgeAfter;
  expect([booked.ticket?.status, refused.code, alone.code]).toEqual([
    'confirmed',
    'community.closing',
    'community.closing',
  ]);
  // The refusal must come before a seat is held: the number of tickets is the same as before.
  expect(dear.tickets).toHaveLength(guests);
});

test('a ticket that was paid in parts goes back as one sum, and who sends it back is not told', () => {
  const { world } = platform.service;
  const event = eventIn('monsoon-trek');
  const ticket = event.tickets.findLast(({ personId: who }) => who === personId('arjun'))!;
  // Checks the ground the test stands on. With a single payment, one sum and one alert would prove
  // nothing.
  expect(ticket.instalments.filter(({ paidAt }) => paidAt).length).toBeGreaterThan(1);
  // Read before the ticket ends, as the refund reduces what counts as paid. A part that was
  // refunded earlier is not in it.
  const sum = rupees(paidPaiseOf(world, ticket));
  const told = (who: 'arjun' | 'meera') =>
    notificationsOf(world)
      .get(personId(who))!
      .filter(({ type }) => type === 'event.refunded');
  const [before, sellers] = [told('arjun').length, told('meera').length];
  endTicket(world, eventCommunity(), event, ticket, {
    reason: 'Ill',
    by: personBy(world, personId('meera')),
  });
  // One more alert for the guest, although several orders are paid back, and none for the creator,
  // who is the one sending the money.
  expect([told('arjun').length, told('meera').length]).toEqual([before + 1, sellers]);
  expect(told('arjun')[0]).toMatchObject({
    title: expect.stringMatching(/^Monsoon trail weekend · \w+, /),
    body: `${sum} is on its way back to you. Your ticket is no longer valid`,
  });
});

test('whoever waits for one ticket can book another that is on sale, and is in line until it is paid', async () => {
  const { world } = platform.service;
  const event = eventIn('foot-care');
  const [own, other] = event.tiers;
  // Changes the shared event and does not restore it, so a test added below cannot count on its
  // usual kit, seats or tickets.
  Object.assign(event, { seats: null, kit: undefined });
  for (const each of event.tiers) Object.assign(each, { kit: false, seats: each === own ? 1 : null });
  const guest: StoredTicket = {
    ...event.tickets[0]!,
    personId: personId('neha'),
    tierId: own!.id,
    status: 'confirmed',
  };
  const mine: StoredTicket = { ...guest, id: 'mine', personId: personId('arjun'), status: 'waitlisted' };
  // The other one was offered to them once, and they have missed it.
  mine.waitsFor = wishOf(mine);
  event.tickets = [guest, mine];
  // A ticket in line is not shown as theirs here, as they can still book the other one.
  expect(eventView(eventCommunity(), event, personBy(world, mine.personId)).myTicket).toBeNull();

  const take = () => book('foot-care', `tierId=${other!.id}`);
  // Uses the waiting ticket itself instead of adding one: the same object turns pending for the
  // other tier.
  await take();
  expect(mine).toMatchObject({ status: 'pending', tierId: other!.id });
  mine.payBy = '2020-01-01T00:00:00.000Z';
  runTasks(world);
  // The unpaid hold costs them nothing: they wait for their first choice again. Booking once more
  // and paying is what finally takes them out of the line.
  expect(mine).toMatchObject({ status: 'waitlisted', tierId: own!.id });
  settleOrder(world, (await take()).checkout.orderId);
  expect(mine).toMatchObject({ status: 'confirmed', tierId: other!.id });
});
