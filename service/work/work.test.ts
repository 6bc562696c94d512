/** @jest-environment node */
import { indiaDate } from '@/contract/agreed/indiaDates';
import { type PersonName, signInOf } from '@/scripts/lib/people';

import { runTasks } from '../frame/everySecond';
import { demoId } from '../frame/ids';
import { answerTicket, setTicketStatus, ticketsOf } from '../help/storedTickets';
import { inDays } from '../frame/indiaDays';
import { ledgerOf } from '../money/ledger';
import { refundOrder } from '../money/refundOrder';
import { settleOrder } from '../money/settleOrder';
import { orderBy, ordersOf } from '../money/storedOrders';
import { dayWords } from '../frame/timeWords';
import { notificationsOf, readAtOf } from '../people/notifications';
import { type RunningService, startService } from '../startService';
import { assetBy, mayOpen, uploadsOf } from '../uploads/storedAssets';
import { communityBy, membershipOf, personBy } from '../world/access';
import { personId } from '../world/people';
import { requestsOf } from './storedRequests';
import { stylesOf, workSettingsOf } from './storedWork';
import { eventRecord, openUntil } from './workRecords';
import { payFor } from './workSales';

/**
 * Tests look up records of the seeded demo world by ids made from the same words each time.
 * styleId does so for styles, so a key such as 'plan' must name a style that exists in the
 * riverside community.
 */
const communityId = demoId('community riverside');
const styleId = (key: string) => demoId(`style riverside ${key}`);
const shippingAddress = {
  name: 'Arjun',
  line1: '4, Ghat Road',
  city: 'Nashik',
  state: 'Maharashtra',
  pincode: '422005',
};
/**
 * beforeEach puts a new service here before each test, so the helpers below reach it through
 * functions such as world() and riverside() and not through stored values. A helper that touches
 * the world while the module loads would find nothing here.
 */
let platform: RunningService;
/**
 * Keyed by role name and overwritten at each start, because a token is issued by one running
 * service. The records speak of people: 'creator' acts as meera, 'member' as arjun and 'moderator'
 * as sunita.
 */
const tokens = new Map<PersonName, string>();
const world = () => platform.service.world;
const riverside = () => communityBy(world(), communityId);
/**
 * Gives the service's own record, not a copy out of an HTTP answer. Tests write to it to move
 * dates and statuses, and the next call sees that. An unknown id gives undefined, and the test
 * then breaks at the first property it reads.
 */
const stored = (requestId: string) => requestsOf(riverside()).find(({ id }) => id === requestId)!;

/**
 * Puts the HTTP status beside the fields of the JSON answer, so one toMatchObject can check both.
 * The body is spread last, so a field called http in an answer would win over the status. An
 * answer that is not JSON makes the helper reject. Without a token no authorization header is
 * sent.
 */
async function send(path: string, method: string, body?: object, token?: string) {
  const headers = { 'content-type': 'application/json', ...(token && { authorization: `Bearer ${token}` }) };
  const response = await fetch(platform.url + path, { method, headers, body: body && JSON.stringify(body) });
  return { http: response.status, ...(await response.json()) };
}
/**
 * Takes the method and path as one string, split at the space, so the path itself must not contain
 * one. The path is put behind the community's own address; routes under /v1/me, /v1/orders and
 * /v1/auth need send instead.
 */
const call = (who: PersonName, line: string, body?: object) => {
  const [method = '', path = ''] = line.split(' ');
  return send(`/v1/communities/${communityId}${path}`, method, body, tokens.get(who));
};
const step = (who: PersonName, id: string, name: string, body: object = {}) =>
  call(who, `POST /work-requests/${id}/${name}`, body);

/**
 * Writes the asset straight into the store, without the upload route. The number of uploads so far
 * is part of the id, so two calls in a row for the same person and purpose get different ids.
 * Nothing may be removed from the store in between, or an id could come up twice.
 */
function upload(who: 'meera' | 'arjun', purpose: string) {
  const id = demoId(`${who} ${purpose} ${uploadsOf(world()).size}`);
  uploadsOf(world()).set(id, {
    id,
    ownerId: personId(who),
    communityId,
    purpose,
    filename: 'Plan.pdf',
    mimeType: 'application/pdf',
    sizeBytes: 3,
    bytes: () => new Uint8Array(3),
    createdAt: new Date().toISOString(),
  });
  return id;
}
/**
 * Asks the access rule directly, without HTTP. The asset has to exist, since the result of the
 * lookup is passed on unchecked.
 */
const opens = (who: 'arjun' | 'neha' | 'meera' | 'sunita', id: string) =>
  mayOpen(world(), personId(who), assetBy(world(), id)!);
/** What the creator has of a request's money: free, and waiting. */
function earned(requestId: string) {
  // A request can have two orders, one for the deposit and one for the rest, and both carry the
  // request's id as the product of their first item. Adding up the ledger lines of both gives
  // [available, held]. With no order or no line the result is [0, 0].
  const orders = ordersOf(world()).filter(({ items }) => items[0]?.productId === requestId);
  const lines = ledgerOf(world()).filter(({ ofOrder }) => orders.some(({ id }) => id === ofOrder));
  return [
    lines.reduce((sum, { availablePaise }) => sum + availablePaise, 0),
    lines.reduce((sum, { heldPaise }) => sum + heldPaise, 0),
  ];
}
/**
 * Worked out once, when the module loads, so deliverBy is a fixed date nine days from then, also
 * in tests that move the clock later. Tests override single fields by spreading this first.
 */
const terms = { revisions: 1, deliverBy: inDays(9), expiresInDays: 7 };
/**
 * A request without a style: it has no price until the creator sends a quote.
 */
const ask = async (fileIds: string[] = []) =>
  call('member', 'POST /work-requests', { type: 'custom', brief: 'Ten weeks', fileIds });

/**
 * The common start of most tests: ask, quote, approve, pay. The price is 150,000 paise with half
 * of it as deposit, so 75,000 stay open for the rest. settleOrder marks the order as paid without
 * the payment route, and the request is then 'paid' but not begun.
 */
async function paidDeposit(fileIds?: string[]) {
  const { id } = await ask(fileIds);
  const { request } = await step('creator', id, 'quote', {
    ...terms,
    pricePaise: 150_000,
    depositPaise: 75_000,
  });
  const { payment } = await step('member', id, 'approve', { quoteId: request.quote.id });
  settleOrder(world(), payment.checkout.orderId);
  return id as string;
}

/**
 * Opens a help ticket for the request, whose id is kept in disputeTicketId. Work that is still
 * open becomes 'disputed'; work that was accepted keeps its status and only has a problem waiting.
 */
const report = (id: string) => step('member', id, 'dispute', { text: 'Something is wrong', fileIds: [] });
/** The creator calls it settled, and the days to write back run out. */
function settle(id: string) {
  // The ticket is written to directly, so that reopenUntil can be this very moment. By the time
  // runTasks looks, the deadline is over and the request is settled in the same call. Going
  // through setTicketStatus would leave days to write back.
  const ticket = ticketsOf(world()).find((each) => each.id === stored(id).disputeTicketId)!;
  Object.assign(ticket, { status: 'resolved', reopenUntil: new Date().toISOString() });
  runTasks(world());
}
/**
 * Hands over one file without a preview, so the member can't open it until the rest is paid. Each
 * call uploads a new file, which lets a test deliver more than once.
 */
const deliver = (id: string) =>
  step('creator', id, 'deliver', { note: '', fileIds: [upload('meera', 'work_delivery')] });
/**
 * Pays what is left after the deposit. If pay-balance is refused there is no payment in the
 * answer, and the helper throws instead of going on quietly.
 */
const payRest = async (id: string) =>
  settleOrder(world(), (await step('member', id, 'pay-balance')).payment.checkout.orderId);

// Each test gets its own world, so it may change people, settings and dates freely without putting
// them back.
beforeEach(async () => {
  // Port 0 lets the system pick a free port, so test files that run side by side don't collide.
  // send reads the resulting address from platform.url.
  platform = await startService({ port: 0 });
  for (const who of ['creator', 'member', 'moderator', 'manager'] as const)
    tokens.set(who, (await send('/v1/auth/login', 'POST', signInOf(who))).accessToken);
});
// Closes the server and whatever it keeps running, so that the next start doesn't meet the old
// one. Tests with fake timers go back to real ones before this runs.
afterEach(() => platform.stop());

test('a busy week leaves out what is due last, not what was ordered last', async () => {
  const ids = [await paidDeposit(), await paidDeposit()];
  // Both were asked for last: the newer one is due before all others.
  ids.forEach((id, at) => (stored(id).quotes[0]!.deliverBy = inDays(at ? -400 : 400)));
  // A limit of 1 shows that the list is sorted before it is cut. Cut first and sorted afterwards,
  // it could hold any request.
  const { requests } = await call('creator', 'GET /work-requests?lane=in_progress&limit=1');
  expect(requests).toMatchObject([{ id: ids[1] }]);
});

test('however many requests stay unanswered, the maker’s list has the newest', async () => {
  const [changed, newest] = [await ask(), await ask()];
  // Reads just the top row of the lane. The older request starts below the newer one and must rise
  // above it once its member has asked for changes, which also brings it back from quoted to the
  // lane of new ones.
  const first = async () => (await call('creator', 'GET /work-requests?lane=new&limit=1')).requests[0].id;
  expect(await first()).toBe(newest.id);
  const { request } = await step('creator', changed.id, 'quote', { ...terms, pricePaise: 150_000 });
  await step('member', changed.id, 'changes', { quoteId: request.quote.id, text: 'Twelve weeks, please' });
  expect(await first()).toBe(changed.id);
});

test('the team reads who of them has begun; whoever has left it makes nothing any more', async () => {
  const id = await paidDeposit();
  const helper = riverside().team.find((each) => each.personId === personId('sunita'))!;
  // The team record is live, so this gives sunita the right to work on orders at once, without a
  // new login. She signs in as 'moderator'.
  helper.permissions.push('orders.manage');
  await step('moderator', id, 'start');
  const maker = { id: personId('sunita'), name: personBy(world(), personId('sunita')).displayName };
  const { requests } = await call('creator', 'GET /work-requests?lane=in_progress');
  expect(requests).toContainEqual(expect.objectContaining({ id, maker }));
  // The member never reads which of the team makes the piece; the same field is filled for the
  // creator just above.
  expect((await call('member', `GET /work-requests/${id}`)).maker).toBeNull();
  // With the right gone, sunita can't go on with the work, and the creator sees it as free for
  // someone else again.
  helper.permissions = [];
  expect((await call('creator', `GET /work-requests/${id}`)).maker).toBeNull();
});

test('from a brief to the file: a deposit, the rest, and only then the file and the money', async () => {
  const id = await paidDeposit();
  // The ledger holds the creator's share, 95 percent of what was paid: 75,000 × 0.95 = 71,250. The
  // request itself speaks of the full 75,000, as the next check shows, so the two numbers must not
  // be compared directly.
  expect(earned(id)).toEqual([0, 71_250]);
  const { requests } = await call('creator', 'GET /work-requests?lane=in_progress');
  expect(requests).toContainEqual(expect.objectContaining({ id, pricePaise: 150_000, heldPaise: 75_000 }));
  expect(await step('member', id, 'start')).toMatchObject({ http: 403 });
  await step('creator', id, 'start');
  // Two files of the same purpose, of which the second is named as preview. That alone decides
  // that it opens before the rest is paid, while the first stays locked.
  const [fileId, previewFileId] = [upload('meera', 'work_delivery'), upload('meera', 'work_delivery')];
  await step('creator', id, 'deliver', { note: '', fileIds: [fileId, previewFileId], previewFileId });

  const seen = await call('member', `GET /work-requests/${id}`);
  expect(seen).toMatchObject({ status: 'delivered', balanceDuePaise: 75_000, can: { accept: false } });
  expect(seen.latestDelivery.files.map(({ locked }: { locked: boolean }) => locked)).toEqual([true, false]);
  expect([opens('arjun', fileId), opens('arjun', previewFileId)]).toEqual([false, true]);
  // With 75,000 still due, accepting is refused. The way to accept delivered work is to pay for
  // it, as below.
  expect(await step('member', id, 'accept')).toMatchObject({ http: 409, code: 'work.not_now' });

  // Asking twice for the rest must give the same payment, not a second order that could be paid as
  // well.
  const first = await step('member', id, 'pay-balance');
  const again = await step('member', id, 'pay-balance');
  expect(again.payment).toEqual(first.payment);
  settleOrder(world(), first.payment.checkout.orderId);
  // The same order is settled a second time on purpose, as a repeated payment message would do.
  // Counted twice, the creator would have 71,250 × 3 = 213,750 below instead of 142,500.
  settleOrder(world(), first.payment.checkout.orderId);
  expect(await call('member', `GET /work-requests/${id}`)).toMatchObject({
    status: 'accepted',
    paidPaise: 150_000,
    heldPaise: 0,
    releasedPaise: 150_000,
    can: { payBalance: false, rate: true },
  });
  // The paid file opens for its buyer. Another member and a team member without the needed right
  // are still kept out.
  expect([opens('arjun', fileId), opens('neha', fileId), opens('sunita', fileId)]).toEqual([
    true,
    false,
    false,
  ]);
  // Acceptance moves both shares from held to free: 71,250 + 71,250 = 142,500, and nothing is left
  // waiting.
  expect(earned(id)).toEqual([142_500, 0]);
  expect(await step('member', id, 'pay-balance')).toMatchObject({ http: 409 });
  expect((await step('member', id, 'rate', { rating: 5 })).request.rating).toBe(5);
});

test('a new quote, or words about the old one, end the payment of the old price', async () => {
  const { id } = await ask();
  const quote = async (pricePaise: number) =>
    (await step('creator', id, 'quote', { ...terms, pricePaise })).request.quote.id;
  // The first price is approved but not paid, so its order is still open when the second quote
  // arrives. That order must close, or the member could pay 90,000 for something now offered at
  // 80,000.
  const old = await quote(90_000);
  const { payment } = await step('member', id, 'approve', { quoteId: old });
  const next = await quote(80_000);
  expect(() => settleOrder(world(), payment.checkout.orderId)).toThrow('order.closed');
  // The quote's id is sent along so that the member approves the price they have read. An id that
  // is no longer the latest gets its own code, and not a payment at a different price.
  expect(await step('member', id, 'approve', { quoteId: old })).toMatchObject({
    code: 'work.quote_replaced',
  });
  const second = await step('member', id, 'approve', { quoteId: next });
  // Here it is the member who ends it: asking for changes closes the open order as well, although
  // the creator has not sent a new quote yet.
  await step('member', id, 'changes', { text: 'For two, please', pricePaise: 85_000 });
  expect(() => settleOrder(world(), second.payment.checkout.orderId)).toThrow('order.closed');
  expect((await step('creator', id, 'decline', { reason: 'No time' })).request.status).toBe('declined');
  // Declined is an end, so a later quote gets a 409 and does not bring the request back.
  expect(await step('creator', id, 'quote', { ...terms, pricePaise: 100 })).toMatchObject({ http: 409 });
  // The deposit may not be more than the price. 901 on 900 is the smallest case that breaks this.
  expect(
    await step('creator', (await ask()).id, 'quote', { ...terms, pricePaise: 900, depositPaise: 901 }),
  ).toMatchObject({ code: 'work.deposit' });
});

test('a fixed price comes from the style and its picks; a parcel needs its address', async () => {
  // Orders a style by its key; the third argument adds or replaces fields of the body, such as
  // picks or an address.
  const order = (key: string, more = {}) =>
    call('member', `POST /work-styles/${styleId(key)}/order`, { brief: 'Please', fileIds: [], ...more });
  // The pick is part of the price, and the whole amount is asked for at once: quote and checkout
  // both say 159,900 paise. No step by the creator lies between the order and the payment.
  const plan = await order('plan', { options: { length: 'sixteen' } });
  expect(plan).toMatchObject({
    request: { status: 'quoted', payFirst: true, quote: { pricePaise: 159_900 } },
    payment: { checkout: { amountPaise: 159_900 } },
  });
  // A value that is not among the style's choices is refused, instead of being ignored and sold at
  // the basic price.
  expect(await order('plan', { options: { length: 'forty' } })).toMatchObject({ code: 'work.pick' });
  // The bottle is posted, so an order without an address fails, and so does one whose pincode has
  // three digits. The 422 in the address is the cut pincode; the other 422 is the HTTP status.
  expect((await order('bottle')).http).toBe(422);
  expect((await order('bottle', { shippingAddress: { ...shippingAddress, pincode: '422' } })).http).toBe(422);
  const bottle = await order('bottle', { shippingAddress, neededBy: inDays(20) });
  expect(bottle.request.shippingAddress).toEqual(shippingAddress);
  for (const key of ['race-day', 'medal'])
    expect(await order(key, { shippingAddress })).toMatchObject({ code: 'work.style_paused' });
  // This style has no final price of its own. Ordering it makes a plain request that waits for the
  // creator's quote.
  expect(await order('map', { shippingAddress })).toMatchObject({
    request: { status: 'requested', quote: null },
  });

  const settings = workSettingsOf(riverside());
  // On the first of a month nobody else has a place yet. Who only asks takes none.
  const { id: asked } = await ask();
  // Read after the request was made and before it is quoted. The difference of one below therefore
  // comes from the quote alone.
  const { slots } = await call('member', 'GET /work-menu');
  await step('creator', asked, 'quote', { ...terms, pricePaise: 90_000 });
  expect((await call('member', 'GET /work-menu')).slots.left).toBe(slots.left - 1);
  // One place a month, and the quote just sent has it, so the next order is turned away.
  settings.slotsPerMonth = 1;
  expect(await order('plan')).toMatchObject({ code: 'work.full' });
  // The limit is lifted again in the same step. Otherwise the order could fail for being full, and
  // the check would say nothing about the break.
  Object.assign(settings, { slotsPerMonth: null, awayUntil: inDays(3) });
  expect(await order('plan')).toMatchObject({ code: 'work.away' });

  // The bottle was ordered before the break was set, and settleOrder still books its payment. Its
  // member has named a day, so the promise is that day, inDays(20).
  settleOrder(world(), bottle.payment.checkout.orderId);
  const { id } = bottle.request;
  expect(stored(id).quotes[0]!.deliverBy).toBe(inDays(20));
  await step('creator', id, 'start');
  await step('creator', id, 'finished-photos', { fileIds: [upload('meera', 'work_delivery')] });
  const courier = { courier: 'India Post', fileIds: [] };
  // A tracking link is shown to the member as something to click, so a scheme that runs script is
  // refused before anything is stored.
  expect((await step('creator', id, 'ship', { ...courier, trackingUrl: 'javascript://x' })).http).toBe(422);
  const wrong = await step('creator', id, 'ship', { ...courier, trackingNumber: 'EK12' });
  // The time of the shipment names which one is taken back. take-back needs it in its body, so
  // that a page left open can't undo a later shipment.
  const { deliveredAt } = wrong.request;
  // Another one was posted: this one still waits for its maker, and is not accepted by itself.
  const taken = (await step('creator', id, 'take-back', { deliveredAt })).request;
  // The request returns to the state before posting: no shipment, no date on which it would be
  // accepted, and shipping allowed again.
  expect(taken).toMatchObject({ status: 'proof_sent', shipment: null, acceptsAt: null, can: { ship: true } });
  expect((await step('member', id, 'accept')).http).toBe(409);
  expect((await step('creator', id, 'ship', courier)).request).toMatchObject({ status: 'delivered' });
  expect((await step('member', id, 'accept')).request).toMatchObject({ status: 'accepted', heldPaise: 0 });
});

test('a fixed price is final, and takes its place and its days only once it is paid', async () => {
  const settings = workSettingsOf(riverside());
  const places = async () => (await call('member', 'GET /work-menu')).slots.left;
  // Enough places that the limit plays no part until the test lowers it. The deposit paid next
  // takes one of them, which matters further down.
  settings.slotsPerMonth = 50;
  await paidDeposit();
  const before = await places();
  const { request, payment } = await call('member', `POST /work-styles/${styleId('bottle')}/order`, {
    brief: 'Arjun',
    fileIds: [],
    shippingAddress: { ...shippingAddress, line1: '41, Wrong Street' },
  });
  const { id } = request;
  // An order at a fixed price that is not paid holds no place, unlike a quote that the creator has
  // sent.
  expect(await places()).toBe(before);
  // There is nothing to negotiate here, so asking for a lower price gets a code of its own. The
  // address, in contrast, can still be put right, and the change is kept as an event.
  expect(await step('member', id, 'changes', { text: 'Less', pricePaise: 10_000 })).toMatchObject({
    code: 'work.fixed_price',
  });
  expect(await step('member', id, 'address', { shippingAddress })).toMatchObject({
    request: { shippingAddress, events: [{ kind: 'ordered' }, { kind: 'address_changed' }] },
  });

  // Ordered two days ago: what takes so many days begins today.
  const [quote] = stored(id).quotes;
  // Both dates are plain days and are parsed as midnight UTC, so the difference divides into whole
  // days.
  const days = (Date.parse(quote!.deliverBy) - Date.parse(indiaDate())) / 86_400_000;
  // Moves the order two days into the past together with its promised day. If the work takes 10
  // days, the quote now says 8 from today; payment has to set it to 10 again.
  Object.assign(quote!, {
    createdAt: new Date(Date.now() - 2 * 86_400_000).toISOString(),
    deliverBy: inDays(days - 2),
  });
  // This goes through the payment route, which looks at places and breaks at the moment of paying.
  // settleOrder books a payment without these two checks.
  const pay = () => send(`/v1/orders/${payment.checkout.orderId}/pay`, 'POST', {}, tokens.get('member'));
  // The one place is held by the request whose deposit was paid above, so this payment comes too
  // late for a place.
  settings.slotsPerMonth = 1;
  expect(await pay()).toMatchObject({ code: 'work.full' });
  Object.assign(settings, { slotsPerMonth: 50, awayUntil: inDays(3) });
  expect(await pay()).toMatchObject({ code: 'work.away' });
  settings.awayUntil = null;
  settleOrder(world(), payment.checkout.orderId);
  // The promise counts from the payment and not from the order, so the two days that passed are
  // given back to the maker. The place is taken now, too.
  expect(await call('member', `GET /work-requests/${id}`)).toMatchObject({
    status: 'paid',
    quote: { deliverBy: inDays(days) },
    lateDays: 0,
  });
  expect(await places()).toBe(before - 1);

  // A wrong name is put right while it is made, beside what was asked.
  await step('member', id, 'correct', { text: 'It is Arjuna' });
  expect((await call('creator', `GET /work-requests/${id}`)).events.at(-1)).toMatchObject({
    kind: 'corrected',
    body: 'It is Arjuna',
  });
  // Set by hand to reach the point where the finished piece has been shown. From then on a
  // correction is refused.
  stored(id).status = 'proof_sent';
  expect(await step('member', id, 'correct', { text: 'Too late' })).toMatchObject({ code: 'work.not_now' });
});

test('a price that is paid late leaves its maker the time that the work takes, unless its buyer has named a day', async () => {
  const asked = async (more = {}) => {
    const body = { brief: 'For my mother', fileIds: [], shippingAddress, ...more };
    const { request } = await call('member', `POST /work-styles/${styleId('map')}/order`, body);
    return request.id as string;
  };
  // Sends a quote for a day, dates it back by sentAgo days, lets the tasks run and returns what
  // the member then reads. With terms a price stands for 7 days, so one sent 3 days ago is open
  // until inDays(4).
  const quoted = async (id: string, days: number, sentAgo = 0) => {
    await step('creator', id, 'quote', { ...terms, pricePaise: 150_000, deliverBy: inDays(days) });
    Object.assign(stored(id).quotes[0]!, { createdAt: daysAgo(sentAgo) });
    runTasks(world());
    const { status, quote } = await call('member', `GET /work-requests/${id}`);
    return [status, quote.deliverBy, quote.openUntil];
  };
  // The style's usual number of days. A promise that is still this far away stays where it is,
  // although the price was sent three days ago.
  const takes = stylesOf(riverside()).find(({ id }) => id === styleId('map'))!.readyDays;
  // Far enough away, it never moves.
  expect(await quoted(await asked(), takes, 3)).toEqual(['quoted', inDays(takes), inDays(4)]);
  // It was promised in fewer days than usual.
  const id = await asked();
  // Promised for today but sent two days ago, so the maker had given themselves two days. An
  // unpaid price keeps that distance: the day becomes inDays(2), and paying today fixes it there.
  expect(await quoted(id, 0, 2)).toEqual(['quoted', inDays(2), inDays(5)]);
  const { payment } = await step('member', id, 'approve', { quoteId: stored(id).quotes[0]!.id });
  settleOrder(world(), payment.checkout.orderId);
  expect(stored(id).quotes[0]!.deliverBy).toBe(inDays(2));

  // With a day named by the buyer the promise can't move along. The price closes earlier instead:
  // for work due in three days it is open until inDays(2), not for the full seven days.
  const forDay = () => asked({ neededBy: inDays(9) });
  expect(await quoted(await forDay(), 3)).toEqual(['quoted', inDays(3), inDays(2)]);
  // For a day that is today the price stands for today. Sent yesterday for today it is too late:
  // the tasks cancel the request, and no openUntil is given.
  expect(await quoted(await forDay(), 0)).toEqual(['quoted', indiaDate(), indiaDate()]);
  expect(await quoted(await forDay(), 0, 1)).toEqual(['cancelled', indiaDate(), undefined]);
  // Without a style and a day it is as with a style.
  expect(await quoted((await ask()).id, 0, 2)).toEqual(['quoted', inDays(2), inDays(5)]);
});

test('whoever is sent a price hears until when it stands, and once more on that day, unless it came the day before', async () => {
  // openDays is how long the price stands, sentAgo how many days of that are gone. The tasks run
  // twice, so a reminder that is not remembered as sent would show up as a double entry. The link
  // filters out notices about other requests.
  const toldOf = async (openDays: number, sentAgo: number) => {
    const { id } = await ask();
    await step('creator', id, 'quote', { ...terms, pricePaise: 90_000, expiresInDays: openDays });
    Object.assign(stored(id).quotes[0]!, { createdAt: daysAgo(sentAgo) });
    for (let look = 0; look < 2; look++) runTasks(world());
    const mine = notificationsOf(world()).get(personId('arjun'))!;
    return mine.flatMap(({ type, link, body }) => (type === 'work.quoted' && link?.includes(id) ? body : []));
  };
  // Noon in India keeps the words on the right day, whatever time zone the machine has.
  const until = (days: number) =>
    `There is a price for you, open until ${dayWords(`${inDays(days)}T12:00+05:30`).en}`;
  // The newest notice comes first. The price was announced with three days to go, and after three
  // days its last day is today, hence until(0) in front of until(3).
  expect(await toldOf(3, 3)).toEqual([until(0), until(3)]);
  // A day is left here, so there is no reminder yet. In the next case the last day has come, but
  // the price was sent only yesterday, and a second notice would come too soon after the first.
  expect(await toldOf(3, 2)).toEqual([until(3)]);
  expect(await toldOf(1, 1)).toEqual([until(1)]);
});

test('work that was promised for a day is made for that day, if it is paid before', async () => {
  const { id } = await ask();
  await step('creator', id, 'quote', { ...terms, pricePaise: 150_000, deliverBy: inDays(9) });
  const quote = stored(id).quotes[0]!;
  // Dated back, the promise was twelve days away when it was sent and is nine days away at
  // payment. It stays at inDays(9) and does not move back to twelve.
  quote.createdAt = daysAgo(3);
  const { payment } = await step('member', id, 'approve', { quoteId: quote.id });
  settleOrder(world(), payment.checkout.orderId);
  expect(quote.deliverBy).toBe(inDays(9));
});

test('whoever makes it hears once that it is promised for tomorrow; a finished piece is not late until it is paid', async () => {
  const id = await paidDeposit();
  const [quote] = stored(id).quotes;
  quote!.deliverBy = inDays(1);
  const told = () =>
    notificationsOf(world())
      .get(personId('meera'))!
      .filter(({ type }) => type === 'work.due');
  runTasks(world());
  // The payment is a moment old, so a day that is already tomorrow needs no reminder. Once paidAt
  // lies two days back, the same promise gets one.
  expect(told()).toHaveLength(0);
  stored(id).paidAt = new Date(Date.now() - 2 * 86_400_000).toISOString();
  // The string has three letters, so the tasks run three times. One notice must come out of it.
  for (const _ of 'two') runTasks(world());
  const day = dayWords(inDays(1)).en;
  expect(told()).toMatchObject([{ body: `You promised this to Arjun Patel for ${day}` }]);

  quote!.deliverBy = inDays(-3);
  const lateDays = async () => (await call('member', `GET /work-requests/${id}`)).lateDays;
  expect(await lateDays()).toBe(3);
  // It waits for the rest of its price.
  stored(id).status = 'proof_sent';
  // The same three days late count as none while the finished piece waits for the member's
  // payment, since the maker can do nothing more.
  expect(await lateDays()).toBe(0);
  // Whether the notice counts as read follows from the state of the work: unread while there is
  // still something to do, read once it is delivered, without anyone opening it.
  expect(readAtOf(told()[0]!)).toBeNull();
  stored(id).status = 'delivered';
  expect(readAtOf(told()[0]!)).not.toBeNull();
  stored(id).status = 'proof_sent';

  const finished = await paidDeposit();
  // paidAt is copied from the first request, so this one is old enough for a reminder. The unpaid
  // rest is then the one reason why the count stays at 1 until payRest.
  Object.assign(stored(finished), { status: 'proof_sent', paidAt: stored(id).paidAt });
  stored(finished).quotes[0]!.deliverBy = inDays(1);
  runTasks(world());
  expect(told()).toHaveLength(1);
  await payRest(finished);
  runTasks(world());
  expect(told()).toHaveLength(2);

  // Paid after its day it has one more; what is for today stays so.
  for (const [was, is] of [
    [-3, 1],
    [0, 0],
  ] as const) {
    const paidLate = await paidDeposit();
    stored(paidLate).status = 'proof_sent';
    stored(paidLate).quotes[0]!.deliverBy = inDays(was);
    await payRest(paidLate);
    expect(await call('creator', `GET /work-requests/${paidLate}`)).toMatchObject({
      lateDays: 0,
      quote: { deliverBy: inDays(is) },
    });
  }
});

test('a parcel counts as accepted a week after it was due to arrive', async () => {
  // Taken from the demo world, which has to contain a delivered parcel in this community.
  const sent = requestsOf(riverside()).find(
    ({ status, delivery }) => status === 'delivered' && delivery === 'parcel',
  )!;
  Object.assign(sent, { deliveredAt: new Date(Date.now() - 8 * 86_400_000).toISOString() });
  // Posted eight days ago but due only in two, so its week has not even begun.
  sent.shipment!.arrivesOn = inDays(2);
  runTasks(world());
  expect(sent.status).toBe('delivered');
  // Without a day it is due a week after it was posted.
  sent.shipment!.arrivesOn = null;
  // The assumed arrival is seven days after posting, which was yesterday. The week after that
  // still has six days to run.
  runTasks(world());
  expect(sent.status).toBe('delivered');
  // Arrival eight days ago plus seven gives yesterday, so now it is accepted, and acceptedBy says
  // that nobody pressed a button.
  sent.shipment!.arrivesOn = inDays(-8);
  runTasks(world());
  expect(sent).toMatchObject({ status: 'accepted', acceptedBy: 'auto' });
});

test('calling it off gives all money back, once; a part refund answers a dispute', async () => {
  const off = await paidDeposit();
  // Work that has not begun can be called off by its member with the whole deposit back. The
  // second call, this time by the creator, gets a 409, so the money can't go back twice.
  expect((await step('member', off, 'cancel')).request).toMatchObject({
    status: 'cancelled',
    refundedPaise: 75_000,
  });
  expect([earned(off), (await step('creator', off, 'cancel')).http]).toEqual([[0, 0], 409]);

  const id = await paidDeposit();
  await step('creator', id, 'start');
  // Once the work has begun, the member can't simply cancel. Reporting a problem is the way open
  // to them, and one open report blocks a second.
  expect((await step('member', id, 'cancel')).http).toBe(409);
  const { request } = await report(id);
  expect([request.status, request.settlesAt, (await report(id)).http]).toEqual(['disputed', null, 409]);
  const reopenUntil = new Date(Date.now() + 86_400_000).toISOString();
  const ticket = ticketsOf(world()).find(({ id: ticketId }) => ticketId === request.disputeTicketId)!;
  // However often it is called settled, the member can write back, and keep the money from the creator.
  for (let time = 0; time < 3; time += 1) {
    setTicketStatus(ticket, 'resolved');
    await send(`/v1/me/tickets/${ticket.id}/messages`, 'POST', { body: 'It is not' }, tokens.get('member'));
    expect(ticket.status).toBe('open');
  }
  // Sets a known deadline, so that settlesAt can be compared exactly. settlesAt is null while the
  // ticket is open and follows reopenUntil once it is resolved.
  Object.assign(ticket, { status: 'resolved', reopenUntil });
  expect((await call('creator', `GET /work-requests/${id}`)).settlesAt).toBe(reopenUntil);
  // Now the days run against the member.
  const mine = await send('/v1/me/work-requests', 'GET', undefined, tokens.get('member'));
  expect(mine.requests.find((row: { id: string }) => row.id === id).yourTurn).toBe(true);
  const order = ordersOf(world()).find(({ items }) => items[0]?.productId === id)!;
  const by = world().people.find((person) => person.id === personId('meera'))!;
  // 25,000 of the 75,000 go back. The creator's share of the remaining 50,000 is 47,500, and it
  // stays held because the deadline has not passed.
  refundOrder(world(), order.id, { paise: 25_000, reason: 'Half', by });
  // A part of the money is an answer, too: the rest waits, and the days run on.
  expect(await call('member', `GET /work-requests/${id}`)).toMatchObject({
    status: 'disputed',
    refundedPaise: 25_000,
    settlesAt: reopenUntil,
  });
  expect(earned(id)).toEqual([0, 47_500]);
  Object.assign(ticket, { status: 'open' });
  // Without an amount the refund covers whatever is left. That ends the request and closes the
  // open ticket with it, so no problem waits on work without money.
  refundOrder(world(), order.id, { reason: 'All', by });
  expect([stored(id).status, earned(id), ticket.status]).toEqual(['resolved', [0, 0], 'resolved']);
});

test.each([
  ['is reported', 'resolved'],
  ['was accepted, and is reported then', 'cancelled'],
])('a refund for work that %s gives both payments back', async (when, status) => {
  const id = await paidDeposit();
  await step('creator', id, 'start');
  await step('creator', id, 'deliver', { note: '', fileIds: [upload('meera', 'work_delivery')] });
  const { payment } = await step('member', id, 'pay-balance');
  settleOrder(world(), payment.checkout.orderId);
  expect(stored(id).status).toBe('accepted');
  // Paying the rest has accepted the work, so the first row is put back to 'delivered' by hand.
  // The second row stays accepted, keeps that status through the report, and ends as 'cancelled'
  // instead of 'resolved'.
  if (when === 'is reported') stored(id).status = 'delivered';
  await step('member', id, 'dispute', { text: 'It is broken', fileIds: [] });
  expect((await call('creator', `GET /work-requests/${id}`)).problemWaits).toBe(true);
  const { orderId } = ticketsOf(world()).find((ticket) => ticket.id === stored(id).disputeTicketId)!;
  const { orders } = await call('creator', 'GET /orders');
  // The ticket names one order, yet the amount left covers deposit and rest together, 75,000 +
  // 75,000. That is what wholeWork gives back.
  expect(orders.find((order: { id: string }) => order.id === orderId).workLeftPaise).toBe(150_000);
  await call('creator', `POST /orders/${orderId}/refund`, { reason: '', wholeWork: true });
  const seen = await call('member', `GET /work-requests/${id}`);
  expect(seen).toMatchObject({ status, refundedPaise: 150_000, heldPaise: 0 });
  // Two orders are refunded but the request ends once, so there must be one event and, below, one
  // notice over ₹1,500 instead of two over ₹750.
  expect(seen.events.filter(({ kind }: { kind: string }) => kind === status)).toHaveLength(1);
  expect(earned(id)).toEqual([0, 0]);
  const told = notificationsOf(world()).get(personId('arjun'))!;
  expect(told.filter(({ type }) => type === 'work.refunded').map(({ body }) => body)).toEqual([
    '₹1,500 is on its way back to you',
  ]);
});

test('whoever reads that they can write back by a day can do so on its evening, before the money goes', async () => {
  const id = await paidDeposit();
  await step('creator', id, 'start');
  await deliver(id);
  await report(id);
  await payRest(id);
  const { disputeTicketId } = stored(id);
  // Starts at ten in the morning in India, so the evening of the last day is a definite moment.
  // nextTick and setImmediate stay real, because Node's own input and output depend on them.
  jest.useFakeTimers({
    now: Date.parse(`${inDays(1)}T10:00:00+05:30`),
    doNotFake: ['nextTick', 'setImmediate'],
  });
  const ticket = ticketsOf(world()).find((each) => each.id === disputeTicketId)!;
  setTicketStatus(ticket, 'resolved');
  // Eight in the evening of the day on which reopenUntil falls. The member was told a day, so the
  // money has to wait until that day is over.
  jest.setSystemTime(Date.parse(`${indiaDate(Date.parse(ticket.reopenUntil!))}T20:00:00+05:30`));
  runTasks(world());
  expect([stored(id).status, earned(id)]).toEqual(['disputed', [0, 142_500]]);
  // Four hours later it is midnight in India. The next run settles the request and frees the held
  // 142,500.
  jest.setSystemTime(Date.now() + 4 * 3_600_000);
  runTasks(world());
  expect([stored(id).status, earned(id)]).toEqual(['resolved', [142_500, 0]]);
  jest.useRealTimers();
});

test('work goes on while a problem is reported: the rest is paid, and the files open', async () => {
  const id = await paidDeposit();
  await report(id);
  expect((await step('creator', id, 'start')).request).toMatchObject({
    status: 'disputed',
    problemWaits: true,
  });
  // New work does not end it. Where it was called settled before, its member has a week to look at that.
  const ticket = ticketsOf(world()).find((each) => each.id === stored(id).disputeTicketId)!;
  expect((await deliver(id)).request).toMatchObject({ status: 'disputed', settlesAt: null });
  setTicketStatus(ticket, 'resolved');
  // daysAgo with a negative number lies ahead, so the deadline is tomorrow. The new delivery must
  // push it out to a week: more than six days from now. ISO strings of this form compare in the
  // order of time.
  ticket.reopenUntil = daysAgo(-1);
  const { settlesAt } = (await deliver(id)).request;
  expect(settlesAt > daysAgo(-6)).toBe(true);
  expect((await call('member', `GET /work-requests/${id}`)).can).toMatchObject({ payBalance: true });
  // Nine days are more than the seven after which delivered work is accepted. An open problem
  // stops that, and the deposit stays held.
  stored(id).deliveredAt = new Date(Date.now() - 9 * 86_400_000).toISOString();
  runTasks(world());
  expect([stored(id).status, earned(id)]).toEqual(['disputed', [0, 71_250]]);
  // Settled without a refund it goes on, with all the time to look at it.
  settle(id);
  runTasks(world());
  // deliveredAt still lies nine days back, yet the work is not accepted in the same run: the
  // member's time to look starts again when the problem is settled.
  expect(stored(id).status).toBe('delivered');

  await report(id);
  // Without a problem this payment would accept the work. With one it opens the files, but the
  // status stays and all 142,500 are held until the member accepts.
  await payRest(id);
  const seen = await call('member', `GET /work-requests/${id}`);
  expect(seen).toMatchObject({ status: 'disputed', latestDelivery: { files: [{ locked: false }] } });
  expect([opens('arjun', seen.latestDelivery.files[0].id), earned(id)]).toEqual([true, [0, 142_500]]);
  // Whoever accepts it has no problem left.
  expect((await step('member', id, 'accept')).request).toMatchObject({
    status: 'accepted',
    problemWaits: false,
  });
  expect(earned(id)).toEqual([142_500, 0]);
});

test('files that prove wrong once they are accepted are delivered anew, and nothing else changes', async () => {
  const id = await paidDeposit();
  await step('creator', id, 'start');
  await deliver(id);
  await payRest(id);
  // Accepted work takes no new files unless a problem is open. The report allows one more
  // delivery, and it changes neither the status nor the money that is already free.
  expect((await deliver(id)).http).toBe(409);
  await report(id);
  await deliver(id);
  const { status, latestDelivery } = await call('member', `GET /work-requests/${id}`);
  expect([status, opens('arjun', latestDelivery.files[0].id), earned(id)]).toEqual([
    'accepted',
    true,
    [142_500, 0],
  ]);
  const ticket = ticketsOf(world()).find((each) => each.id === stored(id).disputeTicketId)!;
  setTicketStatus(ticket, 'resolved');
  // With the ticket resolved the way is closed again.
  expect((await deliver(id)).http).toBe(409);
});

test('files that went to the wrong customer close again, once, and the right ones take their place', async () => {
  const id = await paidDeposit();
  await step('creator', id, 'start');
  const mine = await deliver(id);
  await step('member', id, 'revision', { text: 'Bigger' });
  const [secret, right] = [upload('meera', 'work_delivery'), upload('meera', 'work_delivery')];
  // The file is its own preview, so the member can open it before paying the rest. That makes it
  // visible at once, and taking it back has to shut it again.
  const wrong = { note: 'For Neha', fileIds: [secret], previewFileId: secret };
  const { request } = await step('creator', id, 'deliver', wrong);
  expect(opens('arjun', secret)).toBe(true);
  const body = { deliveredAt: request.deliveredAt };
  expect(await step('member', id, 'take-back', body)).toMatchObject({ http: 403 });
  await step('creator', id, 'take-back', body);
  // The same body is refused the second time, so a repeated click can't take back the earlier
  // delivery, too.
  expect(await step('creator', id, 'take-back', body)).toMatchObject({ http: 409 });
  const seen = await call('member', `GET /work-requests/${id}`);
  expect(seen).toMatchObject({ status: 'in_progress', acceptsAt: null });
  // The first delivery is the latest again. The whole answer is searched as text, so neither the
  // file's id nor the note may be left in an event or any other field.
  expect(seen.latestDelivery.files).toMatchObject([{ id: mine.request.latestDelivery.files[0].id }]);
  expect(JSON.stringify(seen)).not.toMatch(new RegExp(`${secret}|Neha`));
  expect(opens('arjun', secret)).toBe(false);
  await step('creator', id, 'deliver', { note: '', fileIds: [right] });
  await payRest(id);
  // The payment opens files of the request, but not the one that was taken back.
  expect([opens('arjun', secret), opens('arjun', right)]).toEqual([false, true]);
});

test('a settled problem ends work that is there and paid in full, and no other', async () => {
  const id = await paidDeposit();
  await step('creator', id, 'start');
  await report(id);
  settle(id);
  // Nothing was delivered yet, so settling the problem sends the work back to where it was and
  // does not end it.
  expect(stored(id).status).toBe('in_progress');
  await deliver(id);
  await payRest(id);
  // payRest has accepted it; this makes it delivered and paid, but not yet accepted, which is the
  // case where settling ends the work.
  stored(id).status = 'delivered';
  expect((await report(id)).request.can).toMatchObject({ accept: true });
  // A rupee back does not close it: the member may say that it is still broken.
  const order = ordersOf(world()).find(({ items }) => items[0]?.productId === id)!;
  // 100 paise are one rupee. Such a refund counts as an answer and starts the deadline, but the
  // member's message afterwards opens the ticket again and stops it.
  const refund = () => call('creator', `POST /orders/${order.id}/refund`, { reason: '', amountPaise: 100 });
  await refund();
  const { disputeTicketId, settlesAt } = await call('member', `GET /work-requests/${id}`);
  expect(settlesAt).not.toBeNull();
  const path = `/v1/me/tickets/${disputeTicketId}/messages`;
  await send(path, 'POST', { body: 'It is still broken' }, tokens.get('member'));
  expect(await call('creator', `GET /work-requests/${id}`)).toMatchObject({
    status: 'disputed',
    settlesAt: null,
    problemWaits: true,
  });
  await refund();
  settle(id);
  expect(stored(id).status).toBe('resolved');
});

test('begun work of which a part came back is called off by its member, and the rest is its maker’s', async () => {
  const id = await paidDeposit();
  await step('creator', id, 'start');
  // A week late on purpose, to see that lateDays is 0 once the request is over.
  stored(id).quotes[0]!.deliverBy = inDays(-7);
  const { disputeTicketId } = (await report(id)).request;
  expect((await step('member', id, 'cancel')).http).toBe(409);
  const order = ordersOf(world()).find(({ items }) => items[0]?.productId === id)!;
  await call('creator', `POST /orders/${order.id}/refund`, { reason: '', amountPaise: 25_000 });
  // Nobody has agreed to that by saying nothing.
  settle(id);
  // 75,000 − 25,000 leaves 50,000, of which the creator's share is 47,500. It stays held, since
  // the work has begun but nothing is delivered.
  expect([stored(id).status, earned(id)]).toEqual(['in_progress', [0, 47_500]]);

  // The work began, or more came back, while they still read that all of it goes back to them.
  for (const body of [{}, { keepsPaise: 75_000 }])
    expect((await step('member', id, 'cancel', body)).http).toBe(409);
  expect((await step('member', id, 'cancel', { keepsPaise: 50_000 })).request).toMatchObject({
    status: 'resolved',
    balanceDuePaise: 0,
    releasedPaise: 50_000,
    acceptedAt: expect.any(String),
    lateDays: 0,
  });
  expect(earned(id)).toEqual([47_500, 0]);
  expect(toldTo('meera', 'work.resolved')).toHaveLength(1);
  expect(ticketsOf(world()).find((ticket) => ticket.id === disputeTicketId)!.status).toBe('closed');
  // The request is over, and neither side can cancel it again.
  for (const who of ['member', 'creator'] as const) expect((await step(who, id, 'cancel')).http).toBe(409);
});

test('a creator who calls damaged work off gives back both payments', async () => {
  const id = await paidDeposit();
  await step('creator', id, 'start');
  await deliver(id);
  await payRest(id);
  // Put back from accepted to delivered, so that the report makes it disputed. The member can't
  // cancel here; the creator can, and that refunds both orders.
  stored(id).status = 'delivered';
  await report(id);
  expect((await step('member', id, 'cancel')).http).toBe(409);
  expect((await step('creator', id, 'cancel')).request).toMatchObject({
    status: 'cancelled',
    refundedPaise: 150_000,
  });
  expect(earned(id)).toEqual([0, 0]);
  // The newest notice is at the front of the list.
  expect(notificationsOf(world()).get(personId('arjun'))![0]!.body).toBe('The creator called this off');
});

test('changes are free as often as the quote says; after 7 days work is accepted by itself', async () => {
  const id = await paidDeposit();
  await step('creator', id, 'start');
  await deliver(id);
  // It came in time, and its day has passed since.
  stored(id).quotes[0]!.deliverBy = inDays(-2);
  // Uses up the one free change from terms. lateDays is 0 although the day is two days past,
  // because the first delivery was in time.
  expect((await step('member', id, 'revision', { text: 'More rest' })).request).toMatchObject({
    status: 'in_progress',
    step: 3,
    revisionsUsed: 1,
    lateDays: 0,
  });
  await deliver(id);
  expect(await step('member', id, 'revision', { text: 'More' })).toMatchObject({
    code: 'work.no_changes_left',
  });
  // Exactly seven days are enough. The rest is still unpaid, so acceptance doesn't open the files;
  // it leaves the payment possible instead.
  stored(id).deliveredAt = new Date(Date.now() - 7 * 86_400_000).toISOString();
  runTasks(world());
  const seen = await call('member', `GET /work-requests/${id}`);
  expect(seen).toMatchObject({ status: 'accepted', acceptedBy: 'auto', balanceUnpaid: true });
  expect([seen.latestDelivery.files[0].locked, seen.can.payBalance]).toEqual([true, true]);
  // Who was banned since still pays the rest, and nothing else.
  membershipOf(riverside(), personId('arjun'))!.status = 'banned';
  expect((await ask()).http).toBe(403);
  const { payment } = await step('member', id, 'pay-balance');
  // The tasks run between the start of the payment and its end, to show that they don't close the
  // open order of a banned member.
  runTasks(world());
  settleOrder(world(), payment.checkout.orderId);
  expect(orderBy(world(), payment.checkout.orderId).status).toBe('paid');
  expect((await call('member', `GET /work-requests/${id}`)).latestDelivery.files[0].locked).toBe(false);
  expect(earned(id)).toEqual([142_500, 0]);
});

/**
 * A moment counted in steps of 24 hours, where inDays gives a calendar day. Negative numbers lie
 * ahead. Tests further up may use it and toldTo, because their bodies run after the whole module
 * has loaded.
 */
const daysAgo = (days: number) => new Date(Date.now() - days * 86_400_000).toISOString();
const toldTo = (who: 'meera' | 'arjun', type: string) =>
  (notificationsOf(world()).get(personId(who)) ?? [])
    .filter((told) => told.type === type)
    .map(({ body }) => body);

test('a plain answer to a problem does not settle it', async () => {
  const id = await paidDeposit();
  const { disputeTicketId } = (await report(id)).request;
  const answered = () => call('creator', `GET /work-requests/${id}`);
  expect((await answered()).problemAnswered).toBe(false);
  const ticket = ticketsOf(world()).find((each) => each.id === disputeTicketId)!;
  // The creator writes back but leaves the ticket's status alone. The answer is noted in
  // problemAnswered, while the request stays disputed and no deadline starts.
  answerTicket(world(), ticket, {
    by: personBy(world(), personId('meera')),
    body: 'Page 3',
    attachments: [],
  });
  expect(await answered()).toMatchObject({ status: 'disputed', problemAnswered: true });
});

test('before a parcel counts as accepted, its member hears until when to say that it is not there', async () => {
  const id = await paidDeposit();
  const shipment = { courier: 'Post', trackingUrl: null, trackingNumber: null, arrivesOn: null, note: null };
  // Posted ten days ago without an arrival day, so it was due after seven, three days ago. A week
  // from then is four days ahead, which is the daysAgo(-4) in the expected words.
  const sent = { status: 'delivered', delivery: 'parcel', deliveredAt: daysAgo(10), shipment } as const;
  Object.assign(stored(id), sent).events.push(eventRecord({ kind: 'shipped', authorKind: 'creator' }));
  // Lowers the price to the deposit, so nothing is left to pay. Otherwise the reminder would be
  // about the money and not about the parcel.
  stored(id).quotes[0]!.pricePaise = 75_000;
  runTasks(world());
  const { en } = dayWords(daysAgo(-4));
  const said = `Not there, or not right? Say so before ${en}. Otherwise it counts as accepted`;
  expect(toldTo('arjun', 'work.reminder')).toContain(said);
});

/** A finished piece whose rest nobody pays, nine days later. */
async function leftUnpaid({ isReported = false } = {}) {
  const id = await paidDeposit();
  const shown = eventRecord({ kind: 'proof_sent', authorKind: 'creator' });
  const [startedAt, paidAt] = [daysAgo(10), daysAgo(11)];
  Object.assign(stored(id), { status: 'proof_sent', delivery: 'parcel', startedAt, paidAt }).events.push(
    shown,
  );
  if (isReported) await report(id);
  // Three looks, with the finished piece shown three, six and nine days ago. Earlier reminders are
  // dated back three days each round, or the tasks would take them for ones sent just now and hold
  // back the next.
  for (const days of [3, 6, 9]) {
    shown.createdAt = daysAgo(days);
    for (const each of stored(id).events) if (each.kind === 'reminder') each.createdAt = daysAgo(3);
    runTasks(world());
  }
  return id;
}

test('a finished piece that stays unpaid is brought up twice; then it counts as accepted, but not as posted', async () => {
  const id = await leftUnpaid();
  // The limit is nine days after the piece was shown. The reminder on day three therefore names a
  // day six days ahead, the one on day six a day three ahead.
  const said = (days: number) =>
    `Pay the other ₹750, and your piece is posted. On ${dayWords(inDays(days)).en} its maker gets what you have paid`;
  expect(toldTo('arjun', 'work.reminder').toSorted()).toEqual([said(6), said(3)].toSorted());
  // The deposit becomes the maker's. The piece was never posted, so the request stays at step 3
  // and can't be rated, but the rest can still be paid.
  expect(earned(id)).toEqual([71_250, 0]);
  expect(await call('member', `GET /work-requests/${id}`)).toMatchObject({
    status: 'accepted',
    balanceUnpaid: true,
    step: 3,
    can: { payBalance: true, accept: false, rate: false },
  });
  expect(await step('member', id, 'revision', { text: 'In blue' })).toMatchObject({ http: 409 });
});

test('whoever pays the rest for such a piece later still gets it, and only the rest waits for that', async () => {
  const id = await leftUnpaid();
  await report(id);
  await payRest(id);
  // The deposit was freed when the piece counted as accepted and is not held again. The rest, the
  // same share of 71,250, waits until the piece has arrived and is accepted.
  expect(earned(id)).toEqual([71_250, 71_250]);
  const seen = await call('creator', `GET /work-requests/${id}`);
  // The payment brings the request back from accepted to the point before posting, since there is
  // now something to send.
  expect(seen).toMatchObject({ status: 'proof_sent', can: { ship: true }, problemWaits: false });
  expect(seen).toMatchObject({ heldPaise: 75_000, releasedPaise: 75_000 });
  const { request } = await step('creator', id, 'ship', { courier: 'Post', fileIds: [] });
  expect(request).toMatchObject({ status: 'delivered', step: 4, heldPaise: 75_000 });
  // What came broken can be reported.
  await report(id);
  runTasks(world());
  expect(earned(id)).toEqual([71_250, 71_250]);
  await step('member', id, 'accept');
  expect(earned(id)).toEqual([142_500, 0]);
});

test('a problem that was reported in time holds what was paid for an unpaid piece', async () => {
  const id = await leftUnpaid({ isReported: true });
  // Nine days have passed as in the tests above, but the open problem keeps the piece from being
  // accepted and the deposit from being freed.
  expect([stored(id).status, ...earned(id)]).toEqual(['disputed', 0, 71_250]);
});

test('whoever has not paid the rest for their files is reminded of that: they can’t tell yet whether all is right', async () => {
  const id = await paidDeposit();
  const handedOver = eventRecord({ kind: 'delivered', authorKind: 'creator' });
  // Delivered three days ago and accepted after seven, so the named day is four ahead. The rest of
  // 75,000 paise is the ₹750 in the text.
  Object.assign(stored(id), { status: 'delivered', deliveredAt: daysAgo(3) }).events.push(handedOver);
  runTasks(world());
  const said = `Pay the other ₹750, and your files open. On ${dayWords(daysAgo(-4)).en} the work counts as accepted`;
  expect(toldTo('arjun', 'work.reminder')).toContain(said);
});

test('while nobody can pay, a price keeps its days and nobody is reminded; the work is promised from the payment', async () => {
  const id = await paidDeposit();
  // Shown nine days ago, which in an active community is enough for the deposit to go to the
  // maker.
  const shown = eventRecord({ kind: 'proof_sent', authorKind: 'creator', createdAt: daysAgo(9) });
  Object.assign(stored(id), { status: 'proof_sent', delivery: 'parcel' }).events.push(shown);
  const order = `POST /work-styles/${styleId('plan')}/order`;
  const ordered = stored((await call('member', order, { brief: 'Please', fileIds: [] })).request.id);
  const takes = stylesOf(riverside()).find(({ id: style }) => style === styleId('plan'))!.readyDays;
  jest.useFakeTimers({ now: Date.now(), doNotFake: ['nextTick', 'setImmediate'] });
  // Moves the clock forward and lets the tasks look once. The steps 0, 0.4 and 9.6 add up to ten
  // days, with looks in between, so the tasks can notice the pause while it lasts.
  const pass = (days: number) => {
    jest.setSystemTime(Date.now() + days * 86_400_000);
    runTasks(world());
  };
  riverside().communityStatus = 'suspended';
  pass(0);
  pass(0.4);
  pass(9.6);
  expect(toldTo('arjun', 'work.reminder')).toEqual([]);
  riverside().communityStatus = 'active';
  pass(0);
  // Two looks after the community is back give one reminder, not one for each look or for the days
  // that were missed.
  pass(0);
  expect(toldTo('arjun', 'work.reminder')).toHaveLength(1);
  // Ten days have gone by and the price is still open for three more, counted from the moved
  // clock.
  expect(openUntil(ordered, ordered.quotes[0]!)).toBe(inDays(3));
  const { checkout } = payFor(world(), personBy(world(), personId('arjun')), riverside(), ordered, 'quote');
  settleOrder(world(), checkout.orderId);
  // The promise counts from the payment, so the maker has the style's usual days in full.
  expect(ordered.quotes[0]!.deliverBy).toBe(inDays(takes));
  jest.useRealTimers();
});

test.each([
  ['a later day', inDays(5), inDays(9)],
  ['an earlier day', inDays(20), inDays(20)],
  ['no day of their own', null, null],
])('once %s is agreed and paid, both sides read when it is needed', async (_, neededBy, shown) => {
  const id = await paidDeposit();
  stored(id).neededBy = neededBy;
  for (const who of ['creator', 'member'] as const)
    expect((await call(who, `GET /work-requests/${id}`)).neededBy).toBe(shown);
  // With a fixed price the member's own day stays.
  stored(id).payFirst = true;
  expect((await call('member', `GET /work-requests/${id}`)).neededBy).toBe(neededBy);
});

test('a creator who is not verified takes no request and names no price; paid work goes on', async () => {
  const [paid, { id }] = [await paidDeposit(), await ask()];
  // Changes the live person, so it holds from the next call. New requests and prices stop, but a
  // deposit that was taken still leads to its work.
  personBy(world(), personId('meera')).verified = false;
  expect(await step('creator', id, 'quote', { ...terms, pricePaise: 90_000 })).toMatchObject({
    code: 'creator.unverified',
  });
  expect((await ask()).code).toBe('work.not_offered');
  expect((await step('creator', paid, 'start')).http).toBe(200);
});

test('with a ban ends what was asked for and never paid; what was paid is still made', async () => {
  const [paid, { id }] = [await paidDeposit(), await ask()];
  const { id: membershipId } = membershipOf(riverside(), personId('arjun'))!;
  await call('creator', `PATCH /members/${membershipId}`, { action: 'ban' });
  // The unpaid request ends with the ban. The paid one is untouched, and the creator can begin it.
  expect([stored(id).status, stored(paid).status]).toEqual(['cancelled', 'paid']);
  expect((await step('creator', paid, 'start')).http).toBe(200);
});

test('what was sent with a request goes with it when it ends before the work begins, whichever way', async () => {
  const sent = (end: string) => ({ end, photo: upload('arjun', 'message'), id: '' });
  const asked = ['withdrawn', 'declined', 'lapsed', 'called off', 'refunded', 'begun'].map(sent);
  // The first three are left unpaid, since they end by withdrawal, refusal or time. The others
  // need a paid deposit to be called off, refunded or begun.
  for (const each of asked)
    each.id = asked.indexOf(each) < 3 ? (await ask([each.photo])).id : await paidDeposit([each.photo]);
  const [withdrawn, declined, lapsed, calledOff, refunded, begun] = asked.map(({ id }) => id) as string[];
  stored(declined!).shippingAddress = shippingAddress;
  await step('creator', begun!, 'start');
  // Lists the endings whose photo the creator can still open, so one comparison covers all six
  // requests.
  const stay = () => asked.flatMap(({ end, photo }) => (opens('meera', photo) ? end : []));
  expect(stay()).toEqual(asked.map(({ end }) => end));
  // For the begun request this cancel has no effect, as the work has started. That is why its
  // photo is the one that stays.
  for (const id of [withdrawn, calledOff, begun]) await step('member', id!, 'cancel');
  await step('creator', declined!, 'decline', { reason: 'No time' });
  await step('creator', refunded!, 'cancel');
  await step('creator', lapsed!, 'quote', { ...terms, pricePaise: 150_000 });
  // A price with its day gone by and sent thirty days ago, far beyond its seven days, so the next
  // run of the tasks ends the request.
  stored(lapsed!).quotes[0]!.deliverBy = inDays(-1);
  stored(lapsed!).quotes[0]!.createdAt = new Date(Date.now() - 30 * 86_400_000).toISOString();
  runTasks(world());
  expect(stay()).toEqual(['begun']);
  const readBy = async (who: 'creator' | 'member') =>
    JSON.stringify(await call(who, `GET /work-requests/${declined}`));
  // Both the photo's id and the street are looked for in the whole answer as text, so they can't
  // be left in some nested field on the creator's side.
  for (const told of [asked[1]!.photo, shippingAddress.line1]) {
    expect(await readBy('creator')).not.toContain(told);
    // Whoever asks again finds it there.
    expect(await readBy('member')).toContain(told);
  }
});

test('the member deletes their photos before they pay, or once no money is asked back; of a problem, in its help, too', async () => {
  const wrong = upload('arjun', 'message');
  const early = await ask([wrong]);
  const files = (id: string) => `DELETE /work-requests/${id}/files`;
  // The photos belong to the member, so the creator can't delete them. Afterwards the event stays
  // and says that its files are gone.
  expect(await call('creator', files(early.id))).toMatchObject({ code: 'staff.not_allowed' });
  expect(await call('member', files(early.id))).toMatchObject({ can: { deleteFiles: false } });
  expect(opens('meera', wrong)).toBe(false);
  const read = await call('creator', `GET /work-requests/${early.id}`);
  expect(read.events[0]).toMatchObject({ files: [], filesDeleted: true });

  const [face, damage] = [upload('arjun', 'message'), upload('arjun', 'message')];
  const id = await paidDeposit([face]);
  const mayDelete = async () => (await call('member', `GET /work-requests/${id}`)).can.deleteFiles;
  // Once the deposit is paid, the maker works from these photos, and they can't be deleted for
  // now.
  expect(await mayDelete()).toBe(false);
  await step('creator', id, 'start');
  await deliver(id);
  await payRest(id);
  const { request } = await step('member', id, 'dispute', { text: 'Look', fileIds: [damage] });
  const help = `/v1/me/tickets/${request.disputeTicketId}`;
  const inHelp = (method: string, path = '') => send(help + path, method, undefined, tokens.get('member'));
  // Both ways to delete, from the request and from its help ticket, are refused while the problem
  // is open, since the photos show what it is about.
  expect(await call('member', files(id))).toMatchObject({ code: 'files.needed' });
  expect(await inHelp('DELETE', '/files')).toMatchObject({ code: 'files.needed' });
  settle(id);
  expect([await mayDelete(), (await inHelp('GET')).canDeleteFiles]).toEqual([true, true]);
  // One call removes the photo sent with the brief and the one sent with the report, and the
  // ticket's first message then says so, too.
  await call('member', files(id));
  expect([opens('meera', face), opens('meera', damage)]).toEqual([false, false]);
  const { messages, canDeleteFiles } = await inHelp('GET');
  expect([messages[0].filesDeleted, canDeleteFiles]).toEqual([true, false]);

  // Its maker makes it good by them.
  const again = await paidDeposit();
  await step('creator', again, 'start');
  const wrongName = { text: 'Not my name', fileIds: [upload('arjun', 'message')] };
  const { disputeTicketId } = (await step('member', again, 'dispute', wrongName)).request;
  settle(again);
  const goesOn = await send(`/v1/me/tickets/${disputeTicketId}`, 'GET', undefined, tokens.get('member'));
  // Settled before anything was delivered, so the work goes on. The photo of the wrong name is
  // still needed for it, and the closed ticket doesn't allow deleting it.
  expect(goesOn).toMatchObject({ status: 'closed', canDeleteFiles: false });
});

test('a request is for its two sides, and a file for who sent it', async () => {
  const { id } = await ask();
  const nehas = demoId('work request riverside neha');
  // A stranger to the request gets 404 and not 403, which doesn't tell them that it exists. The
  // moderator, who has no right to orders here, gets the same for each step.
  expect((await call('member', `GET /work-requests/${nehas}`)).http).toBe(404);
  expect((await step('member', nehas, 'cancel')).http).toBe(404);
  for (const name of ['quote', 'decline', 'approve', 'cancel'])
    expect((await step('moderator', id, name)).http).toBe(404);
  expect((await call('moderator', 'GET /work-requests?lane=new')).http).toBe(403);
  expect((await call('moderator', 'PATCH /work-settings', { intro: 'Hi' })).http).toBe(403);
  expect((await call('member', 'POST /work-styles', { name: 'Mine', pricePaise: 100 })).http).toBe(403);
  await call('creator', `PATCH /work-requests/${id}/notes`, { creatorNotes: 'Slow payer' });
  // The creator's notes are left out of what the member reads.
  expect((await call('member', `GET /work-requests/${id}`)).creatorNotes).toBeNull();
  // A file of meera's, named by arjun in his own brief. Accepted, it would let him attach files
  // that he never sent.
  const fileIds = [upload('meera', 'product_file')];
  expect(
    await call('member', 'POST /work-requests', { type: 'custom', brief: 'Mine now', fileIds }),
  ).toMatchObject({ code: 'work.files' });
});

test.each([
  ['fixed', 'In green\n\nSize: A4'],
  ['from', 'In green'],
])('a choice that was not touched, with the price mode "%s"', async (priceMode, said) => {
  const choices = ['A4', 'A3'].map((label) => ({ label, hint: null, addPaise: 0 }));
  const options = [{ name: 'Size', choices }];
  const made = { name: 'Poster', priceMode, pricePaise: 50_000, options, active: true };
  const { id } = await call('creator', 'POST /work-styles', made);
  const order = { brief: 'In green', fileIds: [] };
  const { request } = await call('member', `POST /work-styles/${id}/order`, order);
  expect(request.events[0].body).toBe(said);
});

test('styles keep the ids of what stays; a refused write changes nothing; settings can be emptied', async () => {
  const choice = (label: string) => ({ label, hint: null, addPaise: 0 });
  const options = [{ name: 'Size', choices: [choice('A4'), choice('A3')] }];
  const made = await call('creator', 'POST /work-styles', { name: 'Poster', pricePaise: 50_000, options });
  const patch = (body: object) => call('creator', `PATCH /work-styles/${made.id}`, body);
  const [size] = made.options;
  // The known option is sent back with its ids and one choice more. The first two choices must
  // come back unchanged, ids included.
  const more = [{ ...size, choices: [...size.choices, choice('A2')] }];
  const changed = await patch({ options: more });
  expect(changed.options[0].choices.slice(0, 2)).toEqual(size.choices);
  // The write carries a new name along with options that are refused. The name must stay, so the
  // check comes before any field is stored.
  expect((await patch({ name: 'Other', options: [{ name: 'Size', choices: [choice('A4')] }] })).http).toBe(
    422,
  );
  expect(stylesOf(riverside()).find(({ id }) => id === made.id)?.name).toBe('Poster');
  // An intro of blanks is stored as null, and replyDays, which was not sent, keeps its value.
  expect(await call('creator', 'PATCH /work-settings', { slotsPerMonth: null, intro: ' ' })).toMatchObject({
    slotsPerMonth: null,
    intro: null,
    replyDays: 2,
  });
  // A note goes with its break, also when that ends by its date.
  const away = (awayUntil: string | null, note = {}) =>
    call('creator', 'PATCH /work-settings', { awayUntil, ...note });
  expect(await away(inDays(3), { awayNote: 'At home' })).toMatchObject({ awayNote: 'At home' });
  expect(await away(inDays(9))).toMatchObject({ awayNote: 'At home' });
  // The break has ended by its date, without anyone clearing it. The next break must not start
  // with the old note, unlike the change of date just above, where the break was still running.
  workSettingsOf(riverside()).awayUntil = inDays(-1);
  expect(await away(inDays(3))).toMatchObject({ awayNote: null });
  // A note without a break has nothing to belong to, so it is dropped even though it was sent in
  // the same call.
  expect(await away(null, { awayNote: 'Late' })).toMatchObject({ awayNote: null });
});

test('the demo world has a request in every status, and time alone changes none of them', () => {
  const statuses = () => requestsOf(riverside()).map(({ status, events }) => [status, events.length]);
  const before = statuses();
  // Twelve different statuses have to be present. A new status needs a demo request of its own,
  // and this number has to grow with it.
  expect(new Set(before.map(([status]) => status)).size).toBe(12);
  runTasks(world());
  // The number of events is compared as well, so a task that writes to a request without changing
  // its status is noticed, too.
  expect(statuses()).toEqual(before);
});
