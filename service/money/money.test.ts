/** @jest-environment node */
import { callerAs } from '@/scripts/lib/callerAs';
import { auditOf } from '../communities/audit';
import { runTasks } from '../frame/everySecond';
import { demoId } from '../frame/ids';
import { Refusal } from '../frame/Refusal';
import { notificationsOf } from '../people/notifications';
import { type RunningService, startService } from '../startService';
import { communityBy, groupMember, personBy } from '../world/access';
import { type CastName, personId } from '../world/people';
import { orderPlan } from './groupPlans';
import { couponsOf, OPEN_COUPON } from './coupons';
import { earnCredits } from './earnCredits';
import { freeHeld } from './freeHeld';
import { ledgerOf } from './ledger';
import { type AskedItem, checkoutOf, makeOrder, orderRecord } from './makeOrder';
import { refundOrder } from './refundOrder';
import { settleOrder } from './settleOrder';
import { ordersOf } from './storedOrders';
import { tellOfOrder } from './tellOfOrder';
import { sold } from './sold';

const communityId = demoId('community riverside');

let platform: RunningService;
let seats: number;
const world = () => platform.service.world;
const person = (who: CastName) => personBy(world(), personId(who));
const linesOf = (orderId: string) => ledgerOf(world()).filter(({ ofOrder }) => ofOrder === orderId);
const refusal = (code: string) => expect.objectContaining({ body: expect.objectContaining({ code }) });

const seat: AskedItem = {
  sold: 'ticket',
  kind: 'ticket',
  productId: 'run',
  name: 'Run',
  unitPricePaise: 9999,
};
const order = (...items: AskedItem[]) => makeOrder(world(), person('arjun'), { communityId, items });
const paid = jest.fn();

beforeAll(async () => void (platform = await startService()));
afterAll(() => platform.stop());
beforeEach(() => {
  platform.service.reset();
  paid.mockClear();
  seats = 2;
  sold.ticket = {
    hold({ item }) {
      if (seats < item.quantity) throw new Refusal(409, { code: 'event.sold_out' });
      seats -= item.quantity;
    },
    paid,
    undone: ({ item }) => void (seats += item.quantity),
  };
});

test('an order asked for twice and settled twice is one sale', () => {
  const { id } = order(seat).order;
  expect(order(seat).order.id).toBe(id);
  const { invoiceNumber } = settleOrder(world(), id);
  expect(settleOrder(world(), id).invoiceNumber).toBe(invoiceNumber);
  expect([seats, paid.mock.calls.length]).toEqual([1, 1]);
  expect(linesOf(id)).toMatchObject([{ kind: 'sale', availablePaise: 9599, orderId: null }]);
});

test('what an unpaid order holds goes back when it is given up, refused in part, or lapses', () => {
  const first = order(seat).order;
  const second = order({ ...seat, quantity: 2 }).order;
  expect([first.abandoned, seats]).toEqual([true, 0]);

  second.createdAt = new Date(Date.now() - 86_460_000).toISOString();
  runTasks(world());
  // It was paid in the last minute, and the bank takes another one.
  expect([second.status, seats]).toEqual(['pending', 0]);
  second.createdAt = new Date(Date.now() - 86_700_000).toISOString();
  runTasks(world());
  expect(seats).toBe(2);
  expect(() => settleOrder(world(), second.id)).toThrow(refusal('order.closed'));

  expect(() => order(seat, { ...seat, productId: 'walk', quantity: 2 })).toThrow(refusal('event.sold_out'));
  expect(seats).toBe(2);
});

test('a free order is settled at once, and earns nothing', () => {
  const free = order({ ...seat, unitPricePaise: 0 });
  expect(free).toMatchObject({ checkout: null, order: { status: 'paid', invoiceNumber: null } });
  expect(linesOf(free.order.id)).toEqual([]);
});

test('refunds in parts add up to nothing, and only the last takes the thing away', () => {
  const { order: plan } = orderPlan(world(), person('arjun'), demoId('product riverside squad'));
  settleOrder(world(), plan.id);
  const squad = communityBy(world(), communityId).groups.find(({ name }) => name === '10K squad')!;
  const refund = (paise?: number) =>
    refundOrder(world(), plan.id, { paise, reason: 'Injured', by: person('meera') });

  refund(1010);
  refund(1010);
  expect(() => refund(49900)).toThrow(refusal('refund.amount'));
  expect(groupMember(squad, personId('arjun'))).toBeDefined();

  expect(refund()).toMatchObject({ status: 'refunded', refundedPaise: 49900 });
  expect(groupMember(squad, personId('arjun'))).toBeUndefined();
  expect(linesOf(plan.id).reduce((sum, line) => sum + line.availablePaise + line.heldPaise, 0)).toBe(0);
  expect(() => refund()).toThrow(refusal('refund.nothing_left'));
});

test('the payment page shows the order’s own amount, and leads back only to a page or the app', async () => {
  const { razorpayOrderId } = checkoutOf(world(), order({ ...seat, name: '<script>' }).order);
  const page = (callback: string) =>
    fetch(`${platform.url}/pay?amount=1&order=${razorpayOrderId}&callback=${callback}`);
  const html = await (await page('zelmora://paid')).text();
  expect(html).toContain('₹99.99');
  expect(html).not.toContain('<script>');
  expect((await page('javascript:alert(1)')).status).toBe(400);
});

const creatorLines = () => {
  const lines = ledgerOf(world()).filter((line) => line.communityId === communityId);
  const sum = (of: 'availablePaise' | 'heldPaise') => lines.reduce((all, line) => all + line[of], 0);
  return { available: sum('availablePaise'), held: sum('heldPaise') };
};

test('held money is released once, when nothing holds it any more, and refunds take it from where it lies', () => {
  const creator = person('meera');
  const before = creatorLines();
  creator.verified = false;
  let isDone = false;
  sold.ticket!.heldFor = () => (isDone ? null : 'work_pending');
  const { id } = order(seat).order;
  settleOrder(world(), id);
  refundOrder(world(), id, { paise: 5000, reason: 'Half', by: creator });
  expect(linesOf(id)).toMatchObject([
    { holdReason: 'unverified', heldPaise: 9599 },
    { kind: 'refund', availablePaise: 0 },
  ]);

  creator.verified = true;
  freeHeld(world(), creator.id);
  expect(linesOf(id)[0]).toMatchObject({ holdReason: 'work_pending' });
  isDone = true;
  freeHeld(world(), creator.id);
  freeHeld(world(), creator.id);
  expect(linesOf(id).map(({ kind }) => kind)).toEqual(['sale', 'refund', 'release']);
  expect(creatorLines().held).toBe(before.held);
  refundOrder(world(), id, { reason: 'Rest', by: creator });
  expect(creatorLines()).toEqual(before);
});

test('credits that go back take exactly what they brought', () => {
  const before = creatorLines();
  const minute = {
    communityId,
    payerId: personId('arjun'),
    kind: 'credit_spend',
    consultSessionId: 'one',
  } as const;
  for (const credits of [13, 13, -26]) earnCredits(world(), { ...minute, credits });
  expect(creatorLines()).toEqual(before);
  earnCredits(world(), { communityId, payerId: personId('arjun'), kind: 'tip', credits: 50 });
  expect(creatorLines().available - before.available).toBe(5000);
});

test('a part is paid back once, and leaves one line in the ledger and one in the log of the community', async () => {
  const { id } = order({ ...seat, unitPricePaise: 39_800 }).order;
  settleOrder(world(), id);
  const log = auditOf(communityBy(world(), communityId));
  const lines = [linesOf(id).length, log.length];
  const creator = await callerAs(platform.url, 'creator');
  const refund = { reason: 'Came late', amountPaise: 10_000, leftPaise: 39_800 };
  // Two of the team press at once.
  const press = () => creator(`POST /v1/communities/${communityId}/orders/${id}/refund`, refund);
  expect(await press()).toMatchObject({ refundedPaise: 10_000 });
  expect(await press()).toMatchObject({ code: 'refund.stale' });
  expect([linesOf(id).length, log.length]).toEqual(lines.map((count) => count + 1));
  expect(log.at(-1)).toMatchObject({ action: 'order.refunded', targetId: id, reason: 'Came late' });
});

test('a code never makes dearer what has a larger discount by itself', async () => {
  const coupons = couponsOf(communityBy(world(), demoId('community chalk')));
  const twenty = { ...OPEN_COUPON, discountType: 'percent' as const, value: 20 };
  coupons.push({ ...twenty, id: 'itself', kind: 'automatic', code: null });
  coupons.push({ ...twenty, id: 'ten', code: 'TEN', value: 10 });
  const member = await callerAs(platform.url, 'member');
  const productId = demoId('course chalk algebra');
  const asked = [`GET /v1/products/${productId}/coupons/TEN`, 'POST /v1/orders'];
  for (const line of asked)
    expect(
      (await member(line, line.startsWith('POST') ? { productId, couponCode: 'TEN' } : undefined)).code,
    ).toBe('coupon.smaller');
  const { pricePaise, discountPaise } = await member(`GET /v1/products/${productId}`);
  expect(discountPaise).toBe(pricePaise / 5);
});

test('an order that is paid takes no money of the store, and a receipt counts once', async () => {
  const member = await callerAs(platform.url, 'member');
  const { orderId } = await member('POST /v1/orders', { productId: demoId('course chalk algebra') });
  const redeem = (purchaseToken: string) => member(`POST /v1/orders/${orderId}/play`, { purchaseToken });
  expect([await redeem('one'), await redeem('one'), await redeem('two')]).toMatchObject([
    { alreadyApplied: false },
    { alreadyApplied: true },
    { code: 'purchase.already_owned' },
  ]);
});

test('whoever does the work hears that it is paid, and of what they buy themselves as its buyer alone', () => {
  const sunita = personId('sunita');
  communityBy(world(), communityId)
    .team.find(({ personId: id }) => id === sunita)!
    .permissions.push('orders.manage');
  const told = () =>
    notificationsOf(world())
      .get(sunita)
      ?.filter(({ type }) => type === 'help.paid') ?? [];
  const help = { ...seat, sold: 'help', kind: 'custom_service', ref: 'asked' } as const;
  for (const [who, count] of [
    ['arjun', 1],
    ['sunita', 2],
  ] as const) {
    tellOfOrder(world(), orderRecord(personId(who), { communityId, items: [help] }), 'paid', 9999);
    expect(told()).toHaveLength(count);
  }
});

test('a coupon worth the whole price gives a course at once', async () => {
  const coupon = { ...OPEN_COUPON, id: 'all', code: 'ALL', discountType: 'percent' as const, value: 100 };
  couponsOf(communityBy(world(), demoId('community chalk'))).push(coupon);
  const member = await callerAs(platform.url, 'member');
  const productId = demoId('course chalk algebra');
  const made = await member('POST /v1/orders', { productId, couponCode: 'ALL' });
  expect(made).toEqual({ orderId: expect.any(String), free: true });
  expect(await member(`GET /v1/products/${productId}`)).toMatchObject({ owned: true });
});

test('whoever closed the payment on the last evening of a code still pays its price while the order waits', async () => {
  const coupon = { ...OPEN_COUPON, id: 'last', code: 'LAST', discountType: 'percent' as const, value: 30 };
  const coupons = couponsOf(communityBy(world(), demoId('community chalk')));
  coupons.push(coupon);
  const member = await callerAs(platform.url, 'member');
  const productId = demoId('course chalk algebra');
  const buy = () => member('POST /v1/orders', { productId, couponCode: 'LAST' });
  const { orderId, amountPaise } = await buy();
  coupons.find(({ id }) => id === 'last')!.validTill = new Date(Date.now() - 960_000).toISOString();

  expect(await member(`GET /v1/products/${productId}/coupons/LAST`)).not.toHaveProperty(
    'code',
    'coupon.used_up',
  );
  expect(await buy()).toMatchObject({ orderId, amountPaise });
  const stranger = await callerAs(platform.url, 'newcomer');
  expect(await stranger(`GET /v1/products/${productId}/coupons/LAST`)).toMatchObject({
    code: 'coupon.used_up',
  });
  ordersOf(world()).find(({ id }) => id === orderId)!.createdAt = new Date(
    Date.now() - 90_000_000,
  ).toISOString();
  expect(await buy()).toMatchObject({ code: 'coupon.used_up' });
});
