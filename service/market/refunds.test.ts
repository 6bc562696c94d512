/** @jest-environment node */
import { callerAs } from '@/scripts/lib/callerAs';
import type { PersonName } from '@/scripts/lib/people';

import { entryProductOf } from '../communities/entryProduct';
import { forgetSale, recordSale, soldProduct } from '../money/bought';
import { runTasks } from '../frame/everySecond';
import { demoId } from '../frame/ids';
import { DAY_MS, endOfDay, inDays, later } from '../frame/indiaDays';
import { dayWords } from '../frame/timeWords';
import { noteRemoval } from '../groups/joinRequests';
import { accessOf } from '../courses/courseView';
import { coursesOf } from '../courses/storedCourses';
import { admit } from '../courses/students';
import { settleOrder } from '../money/settleOrder';
import { couponBy } from '../money/coupons';
import { heldPaiseOf, ledgerOf } from '../money/ledger';
import { setStatus, type StoredItem, type StoredOrder } from '../money/StoredOrder';
import { orderBy, ordersOf } from '../money/storedOrders';
import { monthsLater, subscriptionsOf } from '../money/storedSubscriptions';
import { notificationsOf } from '../people/notifications';
import { type RunningService, startService } from '../startService';
import { communityBy, groupBy, groupMember } from '../world/access';
import { personId } from '../world/people';
import { productsOf } from './storedProducts';
import { demoProductId } from './demoProductList';

const C = `/v1/communities/${demoId('community riverside')}`;
const idOf = (key: string) => demoProductId('riverside', key);
const hills = demoId('course riverside hills');
const squadId = demoId('group riverside squad');
const shippingAddress = {
  name: 'Arjun',
  phone: '9810000002',
  line1: '14 Gangapur Road',
  city: 'Nashik',
  state: 'Maharashtra',
  pincode: '422001',
};

let platform: RunningService;
beforeAll(async () => void (platform = await startService({ port: 0 })));
afterAll(() => platform.stop());
// Each test begins with a fresh world, so stock, orders and grants of one cannot change the
// numbers of the next.
beforeEach(() => platform.service.reset());

const as = async (who: PersonName, line: string, body?: object) =>
  (await callerAs(platform.url, who))(line, body);
/**
 * Asked for at each use instead of being held in a variable, so that a helper works on the world
 * as it is after a reset.
 */
const world = () => platform.service.world;
const riverside = () => communityBy(world(), demoId('community riverside'));
const stockOf = (key: string) => productsOf(riverside()).find(({ id }) => id === idOf(key))!.stock;
/**
 * Looks at the member's real access to the course, not at their orders, so it also notices access
 * that was left behind or lost.
 */
const hillsOpen = () =>
  accessOf(
    riverside(),
    coursesOf(riverside()).find(({ id }) => id === hills)!,
    personId('arjun'),
  ).level === 'full';
const refund = (orderId: string) =>
  as('creator', `POST ${C}/orders/${orderId}/refund`, { reason: 'Asked for' });

/**
 * Sent as digital whatever is in it; the service makes it physical when a part is a parcel. No
 * months are sent either, so a group in it comes with 1.
 */
async function newBundle(...productIds: string[]) {
  const bundle = { items: productIds.map((productId) => ({ productId })) };
  const body = { kind: 'digital', name: 'All for the hills', pricePaise: 50_000, status: 'active', bundle };
  return as('creator', `POST ${C}/market/manage/products`, body);
}
/**
 * Two pieces are ordered unless more brings its own items, which replace these because they are
 * spread last.
 */
const order = (productId: string, more = {}) =>
  as('member', `POST ${C}/market/orders`, { items: [{ productId, quantity: 2 }], ...more });

test('a course that was bought twice stays open until both are refunded, and a lost one is found', async () => {
  // The same course is paid for twice, once by itself and once inside a bundle, so there are two
  // separate reasons for it to be open.
  const alone = await as('member', 'POST /v1/orders', { productId: hills });
  settleOrder(world(), alone.orderId);
  const bundle = await newBundle(hills, idOf('plan'));
  const items = [{ productId: bundle.id, quantity: 1 }];
  const both = await as('member', `POST ${C}/market/orders`, { items });
  settleOrder(world(), both.orderId);
  const opens = async () => (await as('member', `GET ${C}/market/orders/${both.orderId}`)).items[0].opens;
  expect(await opens()).toMatchObject([{ courseId: hills }]);

  // The bundle still holds the course open, so this refund may take back only its own purchase.
  await refund(alone.orderId);
  expect(hillsOpen()).toBe(true);
  // Removing the student directly makes a paid course go missing without any refund, which is what
  // check and fix have to notice.
  coursesOf(riverside())
    .find(({ id }) => id === hills)!
    .students.delete(personId('arjun'));
  const check = (what: string) => as('member', `POST /v1/me/orders/${both.orderId}/${what}`);
  // The order of the two calls matters: check only reports the missing course, and fix then puts
  // it back. The other way round there would be nothing left to report.
  expect([(await check('check')).verdict, (await check('fix')).verdict]).toEqual(['missing', 'ok']);
  await refund(both.orderId);
  // With the last purchase gone, the course closes and the order no longer offers a way into it.
  expect([hillsOpen(), await opens()]).toEqual([false, undefined]);
});

test('a course in a bundle stays once the plan on the creator’s website has ended that had it, too', async () => {
  // The member is let in from outside first, so that the course is open for two reasons once the
  // bundle is paid. The tasks then run without the outside reason being upheld, and the bundle
  // alone has to keep it open.
  admit(
    coursesOf(riverside()).find(({ id }) => id === hills)!,
    personId('arjun'),
    'outside',
  );
  const items = [{ productId: (await newBundle(hills, idOf('plan'))).id, quantity: 1 }];
  settleOrder(world(), (await as('member', `POST ${C}/market/orders`, { items })).orderId);
  runTasks(world());
  expect(hillsOpen()).toBe(true);
});

test('a refunded bundle takes back what was in it when it was paid', async () => {
  // The course for the hills is bought alone beforehand. It must come through the bundle's refund
  // untouched, even though the bundle will hold it by then.
  const alone = await as('member', 'POST /v1/orders', { productId: hills });
  settleOrder(world(), alone.orderId);
  const weeks = demoId('course riverside half-marathon');
  const bundle = await newBundle(weeks, idOf('plan'));
  const { orderId } = await as('member', `POST ${C}/market/orders`, {
    items: [{ productId: bundle.id, quantity: 1 }],
  });
  settleOrder(world(), orderId);
  const weeksOpen = () =>
    accessOf(
      riverside(),
      coursesOf(riverside()).find(({ productId }) => productId === weeks)!,
      personId('arjun'),
    ).level === 'full';
  expect([hillsOpen(), weeksOpen()]).toEqual([true, true]);
  const items = [{ productId: hills }, { productId: idOf('plan') }];
  // After the sale the seller swaps one course for the other. A refund that went by the bundle's
  // present content would close the wrong one.
  await as('creator', `PATCH ${C}/market/manage/products/${bundle.id}`, { bundle: { items } });
  await refund(orderId);
  expect([hillsOpen(), weeksOpen()]).toEqual([true, false]);
});

const squadPlan = demoId('product riverside squad');
const theSquad = () => groupBy(riverside(), squadId);

// Each row ends one part of the bundle in its own way, and the same steps must follow: no new
// sales, the unpaid order cancelled, the seller told.
test.each([
  ['a course that was taken down', hills, () => (hillsCourse().status = 'archived')],
  ['a group that became free', squadPlan, () => Object.assign(theSquad(), { price: null, productId: null })],
  ['an archived group', squadPlan, () => (theSquad().archivedAt = new Date().toISOString())],
])('a bundle with %s leaves the shop until that is out', async (_, productId, end) => {
  const { id } = await newBundle(productId, idOf('plan'));
  // This order is left unpaid on purpose, since it is the one that must be cancelled when the part
  // goes.
  const { orderId } = await order(id, { items: [{ productId: id, quantity: 1 }] });
  end();
  // The shop's own clock may have closed it already.
  expect((await order(id, { items: [{ productId: id, quantity: 1 }] })).code).toMatch(/not_found|sold_out/);
  // The tasks run twice so that the single notification counted below proves that the seller is
  // not told again at each run.
  runTasks(world());
  runTasks(world());
  expect(orderBy(world(), orderId).status).toBe('cancelled');
  const told = notificationsOf(world())
    .get(personId('meera'))!
    .filter(({ type }) => type === 'market.bundle_closed');
  expect(told).toHaveLength(1);

  const save = (body: object) => as('creator', `PATCH ${C}/market/manage/products/${id}`, body);
  const { bundle } = await as('creator', `GET ${C}/market/manage/products/${id}`);
  // The refusal names the part that is gone. The same content passes as a draft, because only a
  // product that is to be on sale is checked for it, and without the part it can be sold again.
  expect((await save({ bundle, status: 'active' })).message).toContain(bundle.items[0].name);
  expect((await save({ bundle, status: 'draft' })).status).toBe('draft');
  const rest = { items: [{ productId: idOf('plan') }] };
  expect((await save({ bundle: rest, status: 'active' })).status).toBe('active');
});

test('a bundle comes back with its course, unless its seller has taken it out meanwhile', async () => {
  const { id } = await newBundle(hills, idOf('plan'));
  const product = `${C}/market/manage/products/${id}`;
  // Changes the course, lets the tasks react, and returns the status the bundle has then. The
  // tasks must run in between, since they are what moves the bundle.
  const turn = async (status: 'archived' | 'published') => {
    hillsCourse().status = status;
    runTasks(world());
    return (await as('creator', `GET ${product}`)).status;
  };
  // Left alone, the bundle goes and returns with its course.
  expect([await turn('archived'), await turn('published')]).toEqual(['archived', 'active']);
  await turn('archived');
  // Now the seller makes a choice while the course is away. That choice has to win, so the return
  // of the course leaves the bundle a draft.
  await as('creator', `PATCH ${product}`, { status: 'draft' });
  expect(await turn('published')).toBe('draft');
});

test('a bundle sells no more months than its group still has', async () => {
  const items = [{ productId: squadPlan, months: 3 }, { productId: idOf('plan') }];
  const { id } = await newBundle(squadPlan, idOf('plan'));
  const product = `${C}/market/manage/products/${id}`;
  // The group's part is rebuilt with other months, while the status is sent along each time, so
  // that every save also tries to put the bundle on sale.
  const save = (months: number) =>
    as('creator', `PATCH ${product}`, {
      status: 'active',
      bundle: { items: [{ ...items[0], months }, items[1]] },
    });
  const turn = async (endsAt: string | null) => {
    theSquad().endsAt = endsAt;
    runTasks(world());
    return (await as('creator', `GET ${product}`)).status;
  };
  await save(3);
  // Forty days are too short for 3 months but long enough for 1, which is what separates the last
  // two saves.
  const soon = new Date(Date.now() + 40 * 86_400_000).toISOString();
  // The three turns run one after another: the group's end takes the bundle off sale, removing
  // that end brings it back, and setting it again takes it off once more.
  expect([await turn(soon), await turn(null), await turn(soon)]).toEqual(['archived', 'active', 'archived']);
  expect((await save(3)).message).toContain('ends too soon');
  expect((await save(1)).status).toBe('active');
});

test('nobody buys months of a group that they can’t enter', async () => {
  const { id } = await newBundle(squadPlan, idOf('plan'));
  const buy = () => order(id, { items: [{ productId: id, quantity: 1 }] });
  // The cap is set to the number of members there are now, so there is no place left for one more.
  theSquad().memberCap = theSquad().members.length;
  expect((await buy()).code).toBe('group.full');
  theSquad().memberCap = null;
  // The group has room again, but the member counts as just removed and would have to wait before
  // coming back.
  noteRemoval(theSquad(), personId('arjun'));
  expect((await buy()).code).toBe('group.rejoin_cooldown');
  // The removal is still on record. Somebody who is inside already has nothing to wait for, so
  // they can buy more months.
  theSquad().members.push({ ...theSquad().members[0]!, personId: personId('arjun'), status: 'active' });
  expect((await buy()).orderId).toBeDefined();
});

/**
 * The rows of an earlier test use this before it is declared. That works because they only call it
 * when the test runs, after the whole module has been loaded.
 */
const hillsCourse = () => coursesOf(riverside()).find(({ id }) => id === hills)!;
const student = () => hillsCourse().students.get(personId('arjun'))!;
const inSquad = () => !!groupMember(groupBy(riverside(), squadId), personId('arjun'));
const daysAgo = (days: number) => new Date(Date.now() - days * 86_400_000).toISOString();

/**
 * The group is attached before the order is paid, because a purchase opens only what came with the
 * product at that time. It opens for 30 days, the length several tests also give the course.
 */
async function buyHills() {
  const included = { groups: [{ groupId: squadId, accessDays: 30 }] };
  await as('creator', `PUT ${C}/products/${hills}/included-groups`, included);
  return settleOrder(world(), (await as('member', 'POST /v1/orders', { productId: hills })).orderId);
}

/** As if it had been bought forty days ago. */
function letPass(bought: StoredOrder) {
  const { buyers, grants } = soldProduct(riverside(), hills);
  const { opened = [] } = buyers.at(-1)!;
  // The sale, the order and the enrolment receive the very same moment, since the chained
  // assignment calls daysAgo once. Separate calls could differ by a millisecond, and the three
  // would no longer describe one purchase.
  buyers.at(-1)!.boughtAt = bought.paidAt = student().enrolledAt = daysAgo(40);
  // Bought 40 days ago for 30 days means over since 10 days. Both lists are moved, the buyer's own
  // record of what was opened and the product's grants.
  for (const grant of [...opened, ...grants]) grant.until = daysAgo(10);
  // Setting dates closes nothing by itself; this run lets the service act on them.
  runTasks(world());
}

test('thirty days that are over come back neither with a check nor with a second purchase that is refunded', async () => {
  hillsCourse().expiresAfterDays = 30;
  const first = await buyHills();
  letPass(first);
  // The verdict is ok because nothing is missing: the time was used up, and a fix must not start
  // it again.
  expect((await as('member', `POST /v1/me/orders/${first.id}/fix`)).verdict).toBe('ok');
  expect([hillsOpen(), inSquad()]).toEqual([false, false]);

  const second = await buyHills();
  expect([hillsOpen(), inSquad()]).toEqual([true, true]);
  // Only the second purchase was still running. Its refund must close everything and not fall back
  // on the first, whose days are over.
  await refund(second.id);
  expect([hillsOpen(), inSquad()]).toEqual([false, false]);
});

test('a refund of what was bought first leaves what was bought since, and a bundle cuts nothing short', async () => {
  hillsCourse().expiresAfterDays = 30;
  const first = await buyHills();
  letPass(first);
  const second = await buyHills();
  // The refunded order is the one that has run out, so the course and the group stay open through
  // the second.
  await refund(first.id);
  expect([hillsOpen(), inSquad()]).toEqual([true, true]);

  // As if it had been sold for good until today.
  student().accessDays = null;
  // Moves the second purchase back by forty days as well. Since the student's access has no limit
  // now, the course stays open although its own rule says 30 days.
  letPass(second);
  const bundle = await newBundle(hills, idOf('plan'));
  const items = [{ productId: bundle.id, quantity: 1 }];
  const both = settleOrder(world(), (await as('member', `POST ${C}/market/orders`, { items })).orderId);
  // The bundle brings the course under its 30 day rule, but the member had it without an end, and
  // that must not be shortened.
  expect(student().accessDays).toBeNull();
  await refund(both.id);
  // The refund of the bundle takes away only what the bundle gave, so the earlier purchase keeps
  // the course open.
  expect(hillsOpen()).toBe(true);
});

test('each purchase opens a group for its own time, whichever of them is refunded', () => {
  const buyer = personId('arjun');
  const product = soldProduct(riverside(), 'a cap');
  // Keeps only the date of an ISO time. Dates written this way sort as text just as they do in
  // time, so they can be compared with a plain greater-than.
  const end = () => product.grants[0]?.until?.slice(0, 10);
  // Replaces the included group before each sale, so that one product is sold first with 90 days
  // and then with 30. The sale is recorded directly, without an order.
  const buy = (accessDays: number, days: number) => {
    product.included = [{ groupId: squadId, accessDays }];
    recordSale(riverside(), 'a cap', buyer, daysAgo(days));
    return [daysAgo(days), end()] as const;
  };
  // Ninety days bought 70 days ago have about 20 left. The 30 days bought later must reach beyond
  // that, so the two ends differ and show whose time is left after each refund.
  const [long, untilLong] = buy(90, 70);
  const [short, untilShort] = buy(30, 5);
  expect(untilShort! > untilLong!).toBe(true);
  // Without the shorter purchase the end goes back to what the longer one gave by itself.
  forgetSale(world(), riverside(), 'a cap', buyer, short);
  expect([end(), inSquad()]).toEqual([untilLong, true]);
  // Once both are forgotten there is no grant left, and the member is out of the group.
  forgetSale(world(), riverside(), 'a cap', buyer, long);
  expect([end(), inSquad()]).toEqual([undefined, false]);
});

test('a check opens no group that came with the product only after the purchase', async () => {
  // Paid while the product had no groups. One is added only afterwards, so it was never part of
  // this purchase.
  const { id } = settleOrder(world(), (await as('member', 'POST /v1/orders', { productId: hills })).orderId);
  const included = { groups: [{ groupId: squadId, accessDays: null }] };
  await as('creator', `PUT ${C}/products/${hills}/included-groups`, included);
  // toMatchObject wants arrays of equal length, so this also proves that the group is not listed
  // next to the course.
  expect(await as('member', `POST /v1/me/orders/${id}/check`)).toMatchObject({
    verdict: 'ok',
    things: [{ kind: 'course' }],
  });
});

test('a year of a group in a bundle lasts until the end of the same day of the next year', async () => {
  const squad = riverside().groups.find(({ id }) => id === demoId('group riverside squad'))!;
  // Written out instead of using newBundle, which sends no months and would give the group only 1.
  const bundle = { items: [{ productId: squad.productId, months: 12 }, { productId: hills }] };
  const body = { kind: 'digital', name: 'A year', pricePaise: 50_000, status: 'active', bundle };
  const { id: productId } = await as('creator', `POST ${C}/market/manage/products`, body);
  const items = [{ productId, quantity: 1 }];
  const { paidAt } = settleOrder(world(), (await as('member', `POST ${C}/market/orders`, { items })).orderId);
  const [grant] = soldProduct(riverside(), productId).grants;
  // The expected end is counted from the moment of payment: twelve calendar months on, and then to
  // the end of that day, so the buyer does not lose the last hours.
  expect(grant!.until).toBe(endOfDay(0, Date.parse(monthsLater(paidAt!, 12))));
});

test('two boxes with a month of a group each open it for two months, and a third one for another', async () => {
  const bundle = { items: [{ productId: squadPlan, months: 1 }, { productId: idOf('cap') }] };
  const body = { kind: 'physical', name: 'Box', pricePaise: 50_000, status: 'active', bundle };
  const { id: productId } = await as('creator', `POST ${C}/market/manage/products`, body);
  const buy = async (quantity: number) => {
    // The cap in the box makes it a parcel, so each order needs an address.
    const { orderId } = await order(productId, { items: [{ productId, quantity }], shippingAddress });
    return settleOrder(world(), orderId);
  };
  const first = await buy(2);
  // Two boxes of 1 month each make 2 months, counted from the payment and rounded up to the end of
  // the day.
  const end = endOfDay(0, Date.parse(monthsLater(first.paidAt!, 2)));
  expect(soldProduct(riverside(), productId).grants[0]!.until).toBe(end);
  await buy(1);
  const plan = subscriptionsOf(world()).find(
    (each) => each.buyerId === personId('arjun') && each.productId === squadPlan,
  );
  // The third month starts where the first two end, not on the day it was bought.
  expect(plan!.currentPeriodEnd).toBe(monthsLater(end!, 1));
  // Each order takes its own months back.
  await refund(first.id);
  // Two of the three months go back with the first order, so the plan now ends before the old end
  // of two months.
  expect(plan!.currentPeriodEnd < end!).toBe(true);
});

test('who has months of a group that ends before them is told its last day', async () => {
  const { id } = await as('creator', `POST ${C}/market/manage/products`, {
    kind: 'digital',
    name: 'Three months',
    pricePaise: 50_000,
    status: 'active',
    bundle: { items: [{ productId: squadPlan, months: 3 }, { productId: hills }] },
  });
  const items = [{ productId: id, quantity: 1 }];
  settleOrder(world(), (await as('member', `POST ${C}/market/orders`, { items })).orderId);
  // Reads the last day from two routes and demands that they agree, so the member is not shown two
  // different ends for one group.
  const end = async () => {
    const { endsAt } = await as('member', `GET /v1/me/groups/${squadId}/included-access`);
    const { entitlements } = await as('member', 'GET /v1/me/entitlements');
    expect(entitlements.find(({ groupId }: { groupId: string }) => groupId === squadId).endsAt).toBe(endsAt);
    return endsAt;
  };
  const { until } = soldProduct(riverside(), id).grants[0]!;
  // The bundle gives 3 months, so an end in 40 days comes first and should be the one shown.
  const soon = new Date(Date.now() + 40 * 86_400_000).toISOString();
  expect(await end()).toBe(until);
  theSquad().endsAt = soon;
  expect(await end()).toBe(soon);
  // With the group archived, its own end no longer counts and the day of the purchase is shown
  // again.
  theSquad().archivedAt = soon;
  expect(await end()).toBe(until);
  // Their own last day in a paid community is that of all groups there.
  const inside = new Date(Date.now() + 20 * 86_400_000).toISOString();
  // Any plan at hand will do: the fields that matter are overwritten below, which turns it into
  // the member's paid entry to the community.
  const [plan] = subscriptionsOf(world());
  const door = { productId: entryProductOf(riverside()), communityId: riverside().id, group: null };
  // Twenty days are sooner than what was bought for the group. The plan is paused and so will not
  // go on by itself, which makes its end the last day for the groups inside too.
  const paused = { status: 'paused', isClosed: false, currentPeriodEnd: inside };
  riverside().entry = 'payment';
  Object.assign(plan!, door, paused, { buyerId: personId('arjun') });
  expect(await end()).toBe(inside);
});

test('a parcel in a bundle needs an address and takes its stock', async () => {
  const { id, kind } = await newBundle(hills, idOf('cap'));
  // The cap turns the digital bundle into a physical one, and an order without an address is then
  // refused before any stock is touched.
  expect([kind, (await order(id)).code]).toEqual(['physical', 'validation.failed']);
  const { orderId } = await order(id, { shippingAddress });
  // There were 3 caps, and two bundles with a cap in each leave 1. The bundle itself shows the
  // same 1, as it cannot be sold more often than its scarcest part.
  expect(stockOf('cap')).toBe(1);
  expect((await as('member', `GET ${C}/market/products/${id}`)).stock).toBe(1);
  expect((await as('member', `GET ${C}/market/orders/${orderId}`)).physical).toBe(true);
  expect((await order(id, { items: [{ productId: id, quantity: 4 }], shippingAddress })).code).toBe(
    'market.sold_out',
  );
  // The order was never paid. Cancelling it gives back the 2 caps it held, which makes 3 again.
  await as('member', `POST /v1/me/orders/${orderId}/cancel`);
  expect(stockOf('cap')).toBe(3);

  // It is packed once its slowest part is ready.
  productsOf(riverside()).find((each) => each.id === idOf('cap'))!.shipping!.dispatchDays!.max = 20;
  // The course in the bundle needs no sending, so the 20 days of the cap decide alone.
  const { parcel } = settleOrder(world(), (await order(id, { shippingAddress })).orderId);
  expect(parcel!.shipBy).toBe(inDays(20));
});

// The last number is the stock afterwards. From 3 caps 2 are sold, which leaves 1; a refund puts
// them back only while they are still in the shop.
test.each([
  ['is in the shop', [], 3],
  ['is on its way', ['shipped'], 1],
  ['was handed over', ['delivered'], 1],
])('refunded while the parcel %s', async (_, steps, stock) => {
  const { orderId } = await order(idOf('cap'), { shippingAddress });
  settleOrder(world(), orderId);
  for (const status of steps)
    await as('creator', `POST ${C}/market/manage/orders/${orderId}/status`, { status });
  await refund(orderId);
  expect(stockOf('cap')).toBe(stock);
});

test('what isn’t sent within four weeks of its promised day is called off, and what its buyer has already stays', async () => {
  const [cap, plan] = [idOf('cap'), idOf('plan')];
  // Raised to 9 because five caps are sold below, more than the stock of 3 that the shop starts
  // with.
  for (const product of productsOf(riverside())) if (product.id === cap) product.stock = 9;
  const bundle = { items: [{ productId: cap }, { productId: hills }] };
  const box = { kind: 'physical', name: 'Box', pricePaise: 50_000, status: 'active', bundle };
  const { id: boxId } = await as('creator', `POST ${C}/market/manage/products`, box);
  async function buy(...things: string[]) {
    const items = things.map((productId) => ({ productId, quantity: 1 }));
    // The empty id has no effect, because the items given here replace the ones order would build.
    // The coupon goes into all five orders, so its use can be counted at the end.
    const { orderId } = await order('', { items, shippingAddress, couponCode: 'RUN10' });
    return settleOrder(world(), orderId);
  }
  const coupon = couponBy(riverside(), 'RUN10')!;
  const used = coupon.usedCount;
  // Five orders for five outcomes: a cap alone, a cap with a file, a box with a course that is
  // open already, a cap with a courier booked, and a cap that its seller sends late.
  const alone = await buy(cap);
  const withFile = await buy(cap, plan);
  const inUse = await buy(boxId);
  const fetched = await buy(cap);
  const sentLate = await buy(cap);
  await as('creator', `POST ${C}/market/manage/orders/${fetched.id}/shipment`);
  const statuses = () => [alone, withFile, inUse, fetched, sentLate].map(({ status }) => status);
  // Only messages that link to the first order are taken, since the other four bring notifications
  // of their own.
  const toldOf = (who: 'arjun' | 'meera') =>
    notificationsOf(world())
      .get(personId(who))!
      .filter(({ link }) => link?.includes(alone.id))
      .map(({ body }) => body);

  try {
    const promised = Date.parse(alone.parcel!.shipBy!);
    // Moves the clock to so many days after the promised one and runs the tasks once, as they
    // would run then.
    const onDay = (day: number) => {
      jest.useFakeTimers({ now: promised + day * 86_400_000 });
      runTasks(world());
    };
    onDay(14);
    const { en: lastDay } = dayWords(new Date(promised + 28 * 86_400_000).toISOString());
    for (const who of ['arjun', 'meera'] as const)
      expect(toldOf(who)).toContainEqual(expect.stringContaining(`by ${lastDay}`));
    // Sent between the first warning and the deadline, which must be enough to keep this order.
    setStatus(sentLate, 'shipped');
    // Three runs close together must add only one more warning. With the one from day 14 that
    // makes 2 for the buyer and 2 for the seller.
    for (const day of [25, 26.5, 27]) onDay(day);
    const warned = (who: 'arjun' | 'meera') => toldOf(who).filter((body) => body.includes(`by ${lastDay}`));
    expect([warned('arjun').length, warned('meera').length]).toEqual([2, 2]);
    // The last day still belongs to the seller: on day 28 nothing changes, and on day 29 the
    // unsent orders end.
    onDay(28);
    expect(statuses()).toEqual(['paid', 'paid', 'paid', 'paid', 'shipped']);
    onDay(29);
    // The cap alone is refunded in full. With a file in the order only the cap goes back, so it
    // counts as returned. The box stays because its course is in use, the fourth because a courier
    // is booked, and the fifth because it was sent.
    expect(statuses()).toEqual(['refunded', 'returned', 'paid', 'paid', 'shipped']);
    // A much later run must neither end the remaining orders nor tell anyone a second time, which
    // the counts below would show.
    onDay(60);
  } finally {
    // Put back even when an expectation fails, or the tests after this one would run on the
    // stopped clock.
    jest.useRealTimers();
  }
  for (const who of ['arjun', 'meera'] as const)
    expect(toldOf(who).filter((body) => body.includes('not sent in time'))).toHaveLength(1);
  // Nine caps less five sold are 4, and the two that were called off make 6. Of the five uses of
  // the coupon only that of the fully refunded order is given back, since the one with the file is
  // still a sale.
  expect([stockOf('cap'), coupon.usedCount - used]).toEqual([6, 4]);

  // The file is its seller's sale, at the price that was paid for it.
  const filePaise = withFile.items.find(({ productId }) => productId === plan)!.unitPricePaise * 0.9;
  expect(withFile.totalPaise - withFile.refundedPaise).toBe(filePaise);
  const linesOf = ({ id }: StoredOrder) => ledgerOf(world()).filter(({ ofOrder }) => ofOrder === id);
  // For each order: what is still held for it, and whether any money has become available to the
  // seller. Nothing may stay held in either, and only the order with the file has earned
  // something.
  const sums = [alone, withFile].map((each) => [
    heldPaiseOf(linesOf(each)),
    linesOf(each).reduce((sum, { availablePaise }) => sum + availablePaise, 0) > 0,
  ]);
  expect(sums).toEqual([
    [0, false],
    [0, true],
  ]);
  // The order's two items now differ: the cap was never a download, and the file stays open to its
  // buyer.
  const { items } = await as('member', `GET ${C}/market/orders/${withFile.id}`);
  expect(items.map(({ downloadable }: StoredItem) => downloadable)).toEqual([false, true]);
});

test('what a buyer sends back is sold again once its seller has counted it', async () => {
  const { orderId } = await order(idOf('cap'), { shippingAddress });
  settleOrder(world(), orderId);
  const managed = `POST ${C}/market/manage/orders/${orderId}`;
  await as('creator', `${managed}/status`, { status: 'delivered' });
  await as('member', `POST ${C}/market/orders/${orderId}/return`, { reason: 'One is torn' });
  await as('creator', `${managed}/return/decision`, { approve: true, returnAddress: '3 Ghat Road' });
  expect((await as('creator', `${managed}/return/received`)).status).toBe('refunded');
  // Two of 3 caps were sold, and the stock is still 1 after the parcel has come back. Receiving it
  // pays the buyer but adds nothing to the shop; the seller sets the stock after looking at what
  // arrived.
  expect(stockOf('cap')).toBe(1);
});

test('a refund answers the return that was asked for', async () => {
  const id = demoId('order riverside return asked');
  // The return is still undecided here. A refund straight from the order has to settle it as well,
  // with the full amount, so that it does not stay open.
  await refund(id);
  const { status, totalPaise, parcel } = orderBy(world(), id);
  expect([status, parcel?.return]).toMatchObject([
    'refunded',
    { status: 'refunded', refundPaise: totalPaise },
  ]);
});

test('a return that was declined counts as approved from the day of its refund', async () => {
  const id = demoId('order riverside return asked');
  await as('creator', `POST ${C}/market/manage/orders/${id}/return/decision`, { approve: false });
  const back = orderBy(world(), id).parcel!.return!;
  // An old day of decision is set by hand, so that the check below can tell whether the refund has
  // replaced it.
  back.decidedAt = '2026-01-08T06:00:00Z';
  await refund(id);
  expect(back.status).toBe('refunded');
  // A minute of tolerance is enough to know that the day is that of the refund and not the one in
  // January.
  expect(Date.parse(back.decidedAt)).toBeGreaterThan(Date.now() - 60_000);
});

test('of a buyer whose order ended before it was sent or a courier was booked, its seller keeps the town alone', async () => {
  const homeOf = async (who: PersonName, id: string) => {
    const orders = who === 'creator' ? 'market/manage/orders' : 'market/orders';
    return (await as(who, `GET ${C}/${orders}/${id}`)).shippingAddress;
  };
  for (const sent of ['not', 'by courier', 'by hand']) {
    const { orderId } = await order(idOf('cap'), { shippingAddress });
    // Not paid yet: the seller is not shown the street.
    expect((await homeOf('creator', orderId)).line1).toBe('');
    const bought = settleOrder(world(), orderId);
    // Paid and waiting to be sent, so the seller needs all of it.
    expect(await homeOf('creator', orderId)).toEqual(shippingAddress);
    // Either of these two means that the parcel is on its way out or about to be, and the seller
    // keeps the address after the refund. In the first round neither happens, and only the town
    // remains.
    if (sent === 'by hand') setStatus(bought, 'shipped');
    if (sent === 'by courier') await as('creator', `POST ${C}/market/manage/orders/${orderId}/shipment`);
    await refund(orderId);
    const kept = await homeOf('creator', orderId);
    expect([kept.line1, kept.phone, kept.city]).toEqual(
      sent === 'not' ? ['', undefined, 'Nashik'] : [shippingAddress.line1, shippingAddress.phone, 'Nashik'],
    );
    // The buyer's own view keeps the full address, however the order ended.
    expect(await homeOf('member', orderId)).toEqual(shippingAddress);
  }
});

test.each(['a bundle', 'a pass'])(
  '%s for a year is bought again before it ends, and the next year begins after it',
  async (kind) => {
    const squad = groupBy(riverside(), squadId);
    const bundle = { items: [{ productId: squad.productId, months: 12 }] };
    const { id: productId } = await as('creator', `POST ${C}/market/manage/products`, {
      kind: 'digital',
      name: 'Year',
      pricePaise: 399_900,
      status: 'active',
      ...(kind === 'a bundle' && { bundle }),
    });
    const year = soldProduct(riverside(), productId);
    // A pass has no bundle. Its year comes from a group included with the product, given in days
    // instead of months.
    if (kind === 'a pass') year.included = [{ groupId: squadId, accessDays: 365 }];
    const buy = () => as('member', 'POST /v1/orders', { productId });
    settleOrder(world(), (await buy()).orderId);
    // The year has only just begun, so a second one is refused.
    expect((await buy()).code).toBe('purchase.already_owned');

    const end = later(new Date().toISOString(), 2 * DAY_MS);
    // The end is moved to two days from now in the buyer's record and in the grants, and the
    // reminder is made due, so that the next run of the tasks sends it.
    for (const grant of [...year.buyers[0]!.opened!, ...year.grants])
      Object.assign(grant, { until: end, remindAt: daysAgo(1) });
    runTasks(world());
    const [told] = notificationsOf(world()).get(personId('arjun'))!;
    expect(told).toMatchObject({
      type: 'group.access_ends',
      link: `/buy/${productId}?communityId=${riverside().id}`,
    });

    // Near its end the year can be bought again, and right after that the next purchase is refused
    // like the one at the start.
    const second = settleOrder(world(), (await buy()).orderId);
    expect((await buy()).code).toBe('purchase.already_owned');
    const lastDay = async () => (await as('member', `GET /v1/me/groups/${squadId}/included-access`)).endsAt;
    // The new year is added to the old end, so the two days that were left are not lost.
    expect(Date.parse(await lastDay()) - Date.parse(end)).toBeGreaterThanOrEqual(365 * DAY_MS);
    await refund(second.id);
    // The refund takes back the second year alone and returns to exactly the end the first one
    // had.
    expect(await lastDay()).toBe(end);
  },
);

test('whoever takes a year of a group while they have a month of it, or a plan, has that first', async () => {
  // Creates a product, includes the group for so many days, buys it, and returns the end of the
  // group's grant.
  const pass = async (accessDays: number) => {
    const body = { kind: 'digital', name: `${accessDays} days`, pricePaise: 50_000, status: 'active' };
    const { id: productId } = await as('creator', `POST ${C}/market/manage/products`, body);
    soldProduct(riverside(), productId).included = [{ groupId: squadId, accessDays }];
    settleOrder(world(), (await as('member', 'POST /v1/orders', { productId })).orderId);
    return soldProduct(riverside(), productId).grants[0]!.until;
  };
  expect(await pass(30)).toBe(endOfDay(30));
  // The 365 days begin after the 30 that are running, which makes 395 from today.
  expect(await pass(365)).toBe(endOfDay(395));
  // Clears the two passes, so that the second half starts with no time in the group except that of
  // the plan.
  platform.service.reset();
  const { productId } = groupBy(riverside(), squadId);
  const { subscriptionId } = await as('member', 'POST /v1/subscriptions', { productId });
  const plan = subscriptionsOf(world()).find(({ id }) => id === subscriptionId)!;
  // The subscription has just made its order, which is the last in the list, and paying it starts
  // the plan.
  settleOrder(world(), ordersOf(world()).at(-1)!.id);
  expect(await pass(365)).toBe(endOfDay(365, Date.parse(plan.currentPeriodEnd)));
});

test.each([
  ['a bundle with a month of a group', true],
  ['a pass for a month of a group', false],
  ['a pass that a program comes with', false, true],
])('%s is sold again once that is over, and its files stay', async (_, isBundle, hasProgram = false) => {
  const squad = groupBy(riverside(), squadId);
  const inside = [{ productId: squad.productId, months: 1 }, { productId: idOf('plan') }];
  const body = {
    kind: 'digital',
    name: 'Month',
    pricePaise: 50_000,
    status: 'active',
    ...(isBundle && { bundle: { items: inside } }),
  };
  const { id: productId } = await as('creator', `POST ${C}/market/manage/products`, body);
  const { id: forGood } = riverside().groups.find(({ id }) => id !== squadId)!;
  // One group is given without an end and the other for a month, which the bundle brings itself.
  // The endless one must not make the product count as owned once the month is over.
  soldProduct(riverside(), productId).included = [
    { groupId: forGood, accessDays: null },
    ...(isBundle ? [] : [{ groupId: squadId, accessDays: 30 }]),
  ];
  if (hasProgram)
    await as('creator', `POST ${C}/programs`, { title: 'Legs', kind: 'workout', days: 7, productId });
  const items = [{ productId, quantity: 1 }];
  const owned = async () => (await as('member', `GET ${C}/market/products/${productId}`)).owned;
  const buy = async () =>
    settleOrder(world(), (await as('member', `POST ${C}/market/orders`, { items })).orderId);

  await buy();
  expect(await owned()).toBe(true);
  expect((await as('member', `POST ${C}/market/orders`, { items })).code).toBe('purchase.already_owned');
  const { buyers, grants } = soldProduct(riverside(), productId);
  // The assignment touches only grants that have an end, so the endless group stays endless.
  for (const grant of [...buyers[0]!.opened!, ...grants]) grant.until &&= daysAgo(1);
  // Moved back by 32 days, longer than any month, to fit the grants that have just run out.
  buyers[0]!.boughtAt = daysAgo(32);
  runTasks(world());
  // The month is over, so the product no longer counts as owned and can be bought a second time.
  expect([await owned(), inSquad()]).toEqual([false, false]);

  const second = await buy();
  expect([await owned(), inSquad()]).toEqual([true, true]);
  await refund(second.id);
  // After the refund of the second purchase things are as before it: the first is not revived, its
  // time being over.
  expect([await owned(), inSquad()]).toEqual([false, false]);
  // The file of the bundle still has its buyer from the first purchase, which was not refunded.
  // Without a bundle there was no such file.
  expect(soldProduct(riverside(), idOf('plan')).buyers).toHaveLength(isBundle ? 1 : 0);

  // Nobody tries a paid group for free again and again.
  await as('creator', `PATCH ${C}/market/manage/products/${productId}`, { pricePaise: 0 });
  // The month is over here too, and at a price it could be bought again, as it was above. At 0 it
  // is refused to somebody who has had it before.
  expect((await as('member', `POST ${C}/market/orders`, { items })).code).toBe('purchase.already_owned');
});
