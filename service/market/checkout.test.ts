/** @jest-environment node */
import { indiaDate } from '@/contract/agreed/indiaDates';
import { type PersonName, signInOf } from '@/scripts/lib/people';

import type { OrderStatus } from '@/contract/orders';
import { feeDue } from '../batches/fees';
import { batchesOf } from '../batches/storedBatches';
import { memberView } from '../communities/members';
import { forgetSale, letBuyerIn, soldProduct } from '../money/bought';
import { runTasks } from '../frame/everySecond';
import { demoId } from '../frame/ids';
import { inDays } from '../frame/indiaDays';
import { paymentBy } from '../money/gateway';
import { refundOrder } from '../money/refundOrder';
import { settleOrder } from '../money/settleOrder';
import { orderBy } from '../money/storedOrders';
import { subscriptionsOf } from '../money/storedSubscriptions';
import { notificationsOf } from '../people/notifications';
import { type RunningService, startService } from '../startService';
import { uploadsOf } from '../uploads/storedAssets';
import { communityBy, membershipOf, personBy } from '../world/access';
import { personId } from '../world/people';
import { checkPincode } from './pincodes';
import { productsOf } from './storedProducts';
import { demoProductId } from './demoProductList';

/**
 * One running service is shared by the whole suite, so the tests rely on the reset before each of
 * them to start from the same demo data. Orders, coupons and changed stock from one test would
 * otherwise reach the next.
 */
let platform: RunningService;
beforeAll(async () => void (platform = await startService()));
afterAll(() => platform.stop());
beforeEach(() => platform.service.reset());

/**
 * Sends one JSON request and returns the fields of the answer flat, with the HTTP status beside
 * them. Success and refusal are thus read the same way: a refusal's `code` or `message` stands
 * where an order's `orderId` would. The answer has to be a JSON object, since parsing comes first.
 */
async function call(method: string, path: string, body?: object, token?: string) {
  const headers = { 'content-type': 'application/json', ...(token && { authorization: `Bearer ${token}` }) };
  const answer = await fetch(platform.url + path, { method, headers, body: body && JSON.stringify(body) });
  // The status is written after the spread, so that a field named `http` in the answer could not
  // hide it.
  return { ...(await answer.json()), http: answer.status };
}

const communityId = demoId('community riverside');

/**
 * Logs in and returns a caller bound to that person's token, so that one test can act as several
 * people side by side. A path such as `quote` is put under the community's market, while one that
 * starts with a slash is used whole, as for `/v1/me/orders`.
 */
async function as(who: PersonName) {
  const { accessToken } = await call('POST', '/v1/auth/login', signInOf(who));
  return (method: string, path: string, body?: object) =>
    call(
      method,
      path.startsWith('/') ? path : `/v1/communities/${communityId}/market/${path}`,
      body,
      accessToken,
    );
}

/**
 * A function, so that each use asks the service for its present world and does not hold on to one
 * from before a reset.
 */
const world = () => platform.service.world;
const idOf = (key: string) => demoProductId('riverside', key);
/**
 * Finds the record in the service's own list, not in an answer. Tests write to it with
 * `Object.assign` to set up stock without going through the seller's routes. It is looked up at
 * each use, so a later read sees what requests have changed meanwhile.
 */
const stored = (key: string) =>
  productsOf(communityBy(world(), communityId)).find(({ id }) => id === idOf(key))!;
const item = (key: string, quantity = 1) => ({ productId: idOf(key), quantity });
const shirt = (size: string, quantity = 1) => ({
  ...item('t-shirt', quantity),
  variantId: demoId(`variant riverside t-shirt ${size}`),
});
/**
 * A valid pair of state and PIN code, so that orders which are not about the address get past its
 * check.
 */
const shippingAddress = {
  name: 'Asha',
  phone: '9876543210',
  line1: '1 Road',
  city: 'Nashik',
  state: 'Maharashtra',
  pincode: '422001',
};

// The quote and the order are asked for separately and must come to the same sum. In the first
// row, 34,900 for the cap, 44,900 for the bottle and one delivery at 4,900 make 84,700; a delivery
// for each line would make 89,600. Two shirts at 59,900 come to 119,800, which is above ₹999, so
// no delivery is added.
test.each([
  ['delivery once for all', [item('bottle'), item('cap')], undefined, false, 84_700],
  ['free delivery from ₹999', [shirt('M', 2)], undefined, false, 119_800],
  ['a coupon on the goods alone, and wrapping', [shirt('M')], 'run10', true, 62_810],
  ['no delivery or wrapping for a file', [item('starter')], undefined, true, 64_900],
])('the order costs what was quoted: %s', async (_, items, couponCode, wrap, totalPaise) => {
  const member = await as('member');
  const quote = await member('POST', 'quote', { items, couponCode, giftWrap: wrap });
  const order = await member('POST', 'orders', {
    items,
    couponCode,
    shippingAddress,
    parcelGift: { wrap, hidePrice: false },
  });
  expect([quote.totalPaise, order.amountPaise]).toEqual([totalPaise, totalPaise]);
});

// Each row changes one thing in an order that would otherwise do. The row is spread last in the
// request, so it can replace the address. An `undefined` address is dropped by `JSON.stringify`,
// and the service sees a body without that field.
test.each([
  ['more than is left', { items: [item('cap', 4)] }, 'market.sold_out'],
  ['a shirt without its size', { items: [item('t-shirt')] }, 'market.sold_out'],
  ['a product of paid members', { items: [item('singlet')] }, 'market.sold_out'],
  ['a line twice', { items: [item('torch'), item('torch')] }, 'market.bag_invalid'],
  ['minus one', { items: [item('cap', -1)] }, 'validation.failed'],
  ['no address', { items: [item('cap')], shippingAddress: undefined }, 'validation.failed'],
  [
    'another state’s PIN code',
    { items: [item('cap')], shippingAddress: { ...shippingAddress, pincode: '560001' } },
    'market.pincode',
  ],
  ['an unknown code', { items: [item('cap')], couponCode: 'WALK99' }, 'coupon.invalid'],
])('an order with %s is refused', async (_, body, code) => {
  expect(await (await as('member'))('POST', 'orders', { shippingAddress, ...body })).toMatchObject({ code });
});

// The two results are independent. A state name that is not recognised, such as "Nowhere", counts
// as no mismatch, and a PIN code that starts with 0 is invalid without being called a mismatch.
// State names are understood in Hindi as well as in English.
test.each([
  ['422001', 'महाराष्ट्र', true, false],
  ['422001', 'Goa', true, true],
  ['422001', 'Nowhere', true, false],
  ['221001', 'उत्तर प्रदेश', true, false],
  ['021001', 'Goa', false, false],
])('PIN code %s in %s', (pincode, state, valid, stateMismatch) => {
  expect(checkPincode(pincode, state)).toMatchObject({ valid, stateMismatch });
});

// Stock is shared out along the lines of a bag. The first line takes the one cap, so the bundle
// that contains a cap has 0 left, though the bundle itself was given no stock count. The line that
// fits reads null, not a number.
test('the last piece is in the bag once, alone or in a bundle', async () => {
  const [member, creator] = [await as('member'), await as('creator')];
  const items = [{ productId: idOf('cap') }, { productId: idOf('bottle') }];
  const set = { kind: 'physical', name: 'Set', pricePaise: 50_000, status: 'active', bundle: { items } };
  const { id: productId } = await creator('POST', 'manage/products', set);
  await creator('PATCH', `manage/products/${idOf('cap')}`, { stock: 1 });
  const { lines } = await member('POST', 'quote', { items: [item('cap'), { productId, quantity: 1 }] });
  expect(lines.map(({ stockLeft }: { stockLeft: number | null }) => stockLeft)).toEqual([null, 0]);
});

test('whoever has the last piece in an unpaid order has it to pay, and all others read that it is sold out', async () => {
  const [member, other] = [await as('member'), await as('moderator')];
  // One piece, and a product that is hidden when sold out: the unpaid order below brings the stock
  // to nothing, so the two readers can differ only by who holds that order.
  Object.assign(stored('cap'), { stock: 1, hideSoldOut: true });
  const { orderId } = await member('POST', 'orders', { items: [item('cap')], shippingAddress });
  const seenBy = async (reader: typeof member) => {
    const { products } = await reader('GET', `/v1/communities/${communityId}/market`);
    const card = await reader('GET', `/v1/communities/${communityId}/offers/product/${idOf('cap')}`);
    // The first value is undefined both when the product is missing from the list and when it is
    // there without the mark, so the check does not tell these two apart.
    return [products.find(({ id }: { id: string }) => id === idOf('cap'))?.toPay, card.status];
  };
  expect([await seenBy(member), await seenBy(other)]).toEqual([
    [true, 'available'],
    [undefined, 'sold_out'],
  ]);
  // Payment ends the special view: the buyer no longer has anything to pay for and reads "sold
  // out" like the others.
  settleOrder(world(), orderId);
  expect(await seenBy(member)).toEqual([undefined, 'sold_out']);
});

/**
 * Creates the code ONCE, ten percent off by default. The limits are spread last, so a test can
 * replace a default such as `audience` or `minOrderPaise` as well as add a limit.
 */
async function newCode(limits: object) {
  const terms = { kind: 'coupon', discountType: 'percent', value: 10, productIds: [], audience: 'all' };
  const body = { ...terms, includesCourses: true, minOrderPaise: 0, code: 'ONCE', ...limits };
  // A refusal carries its reason in the same field `code`, so this check also stops a test whose
  // coupon was never created.
  expect((await (await as('creator'))('POST', 'manage/coupons', body)).code).toBe('ONCE');
}
/**
 * Written in small letters on purpose of the check: the stored code is ONCE, and the two have to
 * match whatever the case.
 */
const withCode = (key: string, quantity = 1) => ({
  items: [item(key, quantity)],
  couponCode: 'once',
  shippingAddress,
});

// The last three columns are what the same member is told for another bag while the order waits,
// what another member's quote says at that time, and what it says after the payment. With
// `maxUses` the other member goes from "held" to "used up"; with `usesPerMember` the other member
// is not touched at all.
test.each([
  [{ maxUses: 1 }, 'coupon.used_by_me', 'coupon.held', 'coupon.used_up'],
  [{ usesPerMember: 1 }, 'coupon.used_by_me', undefined, undefined],
])(
  'a code with %j is used by the order that waits, and free again once all was paid back',
  async (limit, again, meanwhile, later) => {
    const [member, other] = [await as('member'), await as('moderator')];
    await newCode(limit);
    const { orderId } = await member('POST', 'orders', withCode('cap'));
    expect((await member('POST', 'orders', withCode('bottle'))).code).toBe(again);
    const othersProblem = async () => (await other('POST', 'quote', withCode('bottle'))).coupon.problem;
    expect(await othersProblem()).toBe(meanwhile);
    // The cap again, in another number, takes the place of the waiting order and takes over its
    // code, where the bottle was refused. Two caps cost 69,800, ten percent off leaves 62,820, and
    // the delivery of 4,900 is not reduced: 67,720.
    const second = await member('POST', 'orders', withCode('cap', 2));
    expect(second.amountPaise).toBe(2 * 34_900 * 0.9 + 4900);
    expect(orderBy(world(), orderId).abandoned).toBe(true);

    settleOrder(world(), second.orderId);
    expect(await othersProblem()).toBe(later);
    const back = (paise?: number) =>
      refundOrder(world(), second.orderId, {
        paise,
        reason: 'Sold out',
        by: personBy(world(), personId('meera')),
      });
    // Paying back 100 paise leaves the order counting as a use. Without a sum the rest is paid
    // back, and after that the code can be used again.
    back(100);
    expect((await member('POST', 'orders', withCode('bottle'))).code).toBe(again);
    back();
    expect((await member('POST', 'orders', withCode('bottle'))).http).toBe(200);
  },
);

// A code has to be unique among coupons that are not archived, and each coupon counts its own
// uses. Hence the member can buy again with the new ONAM20 although both coupons allow one use per
// member.
test('a code that was mistyped, or ran last year, can be had again once the old one is archived', async () => {
  const [creator, member] = [await as('creator'), await as('member')];
  const make = (value: number) =>
    creator('POST', 'manage/coupons', {
      kind: 'coupon',
      code: 'ONAM20',
      discountType: 'percent',
      value,
      productIds: [],
      audience: 'all',
      minOrderPaise: 0,
      usesPerMember: 1,
    });
  // Settles the order before returning it, so that the next purchase stands beside it and does not
  // replace an unpaid one.
  const buy = async () => {
    const bag = { items: [item('bottle')], couponCode: 'ONAM20', shippingAddress };
    const { orderId } = await member('POST', 'orders', bag);
    settleOrder(world(), orderId);
    return orderBy(world(), orderId);
  };
  const wrong = await make(1);
  const first = await buy();
  expect(await make(20)).toMatchObject({ code: 'coupon.code_taken' });
  await creator('PATCH', `manage/coupons/${wrong.id}`, { archived: true });
  const right = await make(20);
  const second = await buy();
  // The bottle costs 44,900, so one percent is 449 and twenty percent is 8,980, which is 20 times
  // as much.
  expect(second.discountPaise).toBe(20 * first.discountPaise);
  // Each order counts with the discount that it was given.
  refundOrder(world(), first.id, { reason: 'Broken', by: personBy(world(), personId('meera')) });
  const { coupons } = await creator('GET', 'manage/coupons');
  const usesOf = (id: string) => coupons.find((each: { id: string }) => each.id === id).usedCount;
  expect([usesOf(wrong.id), usesOf(right.id)]).toEqual([0, 1]);
  // Taking a coupon out of the archive goes through the same check as creating one, since two live
  // coupons would otherwise answer to one code.
  const restored = await creator('PATCH', `manage/coupons/${wrong.id}`, { archived: false });
  expect(restored).toMatchObject({ code: 'coupon.code_taken' });
});

// The minimum is 50,000 paise, shown as ₹500, and the code covers the cap alone. One cap at 34,900
// falls short, while two at 69,800 reach it. For a bag with nothing that is covered, the answer is
// "not applicable" and must not give away the minimum; `toEqual` would fail on the additional
// field.
test('a code for larger orders says from what sum it works, to those alone whom it is for', async () => {
  const member = await as('member');
  await newCode({ minOrderPaise: 50_000, productIds: [idOf('cap')] });
  const quote = async (key: string, quantity?: number) =>
    (await member('POST', 'quote', withCode(key, quantity))).coupon;
  expect(await quote('cap')).toMatchObject({ problem: 'coupon.min_order', minOrderPaise: 50_000 });
  expect((await member('POST', 'orders', withCode('cap'))).message).toBe('This code works from ₹500');
  expect(await quote('cap', 2)).toEqual({ applied: true, code: 'ONCE' });
  expect(await quote('bottle')).toEqual({ applied: false, code: null, problem: 'coupon.not_applicable' });
  // All of the order counts, and what is not covered costs the same.
  const items = [item('cap'), item('bottle')];
  // Cap and bottle come to 79,800 and so pass the minimum together, but the ten percent is taken
  // from the cap's 34,900 alone, which gives 3,490.
  const { coupon, discountPaise } = await member('POST', 'quote', { items, couponCode: 'once' });
  expect([coupon.applied, discountPaise]).toEqual([true, 3490]);
});

test('in a break, what is off for paying members lasts as long as what they have paid for', async () => {
  const member = await as('member');
  await newCode({ audience: 'any_paid' });
  const [plan] = subscriptionsOf(world()).filter((each) => each.communityId === communityId);
  // A copy of a subscription under another id and buyer. The object that is pushed is the one
  // changed further down, so each change shows at once in the stored list.
  const mine = { ...plan!, id: 'resting', buyerId: personId('arjun'), status: 'paused' as const };
  subscriptionsOf(world()).push(mine);
  const applied = async (currentPeriodEnd: string) => {
    // The other two dates are cleared, so that the end of the paid period alone decides whether a
    // paused subscription still counts.
    Object.assign(mine, { currentPeriodEnd, accessUntil: null, graceEndsAt: null });
    return (await member('POST', 'quote', withCode('cap'))).coupon.applied;
  };
  expect([await applied(inDays(3)), await applied(inDays(-3))]).toEqual([true, false]);
});

test('what is off for members of a paid group is off for those, too, who have it with a purchase', async () => {
  const member = await as('member');
  const community = communityBy(world(), communityId);
  const { id: groupId, productId: planProductId } = community.groups.find(({ price }) => price)!;
  await newCode({ audience: 'plan', planProductId });
  const applied = async () => (await member('POST', 'quote', withCode('cap'))).coupon.applied;
  expect(await applied()).toBe(false);
  const buyer = { personId: personId('arjun'), boughtAt: new Date().toISOString() };
  // Opens the group for 90 days as part of a purchase, without any subscription. Access to the
  // group must then be enough for the coupon's audience and for the `paying` mark alike.
  letBuyerIn(community, soldProduct(community, 'a bundle'), buyer, [{ groupId, accessDays: 90 }]);
  expect(await applied()).toBe(true);
  expect(memberView(world(), community, membershipOf(community, buyer.personId)!).paying).toBe(true);
});

test('whoever has bought a year of a group that is sold in no other way is a paying member', async () => {
  const newcomer = await as('newcomer');
  await newcomer('POST', `/v1/communities/${communityId}/join`, { acceptRules: true });
  const community = communityBy(world(), communityId);
  // A clone, so that emptying the members and taking away the price leave the original group
  // alone. With no price, no product and entry by invitation, nothing but the purchase below can
  // make the newcomer a paying member.
  const group = {
    ...structuredClone(community.groups.find(({ price }) => price)!),
    id: 'notes',
    members: [],
  };
  community.groups.push({ ...group, joinMode: 'invite', productId: null, price: null });
  const buyer = { personId: personId('pooja'), boughtAt: new Date().toISOString() };
  const product = productsOf(community).find(({ visibility }) => visibility === 'paid_members')!;
  // Reads the member's own mark and the shop's list together, because both have to follow the same
  // idea of who is paying.
  const isFor = async () => {
    const shop = await newcomer('GET', `/v1/communities/${communityId}/market`);
    const { paying } = memberView(world(), community, membershipOf(community, buyer.personId)!);
    return [paying, shop.products.some(({ id }: { id: string }) => id === product.id)];
  };
  expect(await isFor()).toEqual([false, false]);
  letBuyerIn(community, soldProduct(community, 'a year'), buyer, [{ groupId: 'notes', accessDays: 365 }]);
  expect(await isFor()).toEqual([true, true]);
});

test('what is for paying members is for whoever pays for a class, and for all where the door is paid', async () => {
  const newcomer = await as('newcomer');
  await newcomer('POST', `/v1/communities/${communityId}/join`, { acceptRules: true });
  const page = async () => (await newcomer('GET', `products/${idOf('singlet')}`)).http;
  expect(await page()).toBe(403);
  const line = async () => (await newcomer('POST', 'quote', { items: [item('singlet')] })).lines[0];
  expect(await line()).toMatchObject({ inStock: false, forPaid: true });
  const batch = batchesOf(communityBy(world(), communityId))[0]!;
  // `places` is the stored array itself, so pushing to it changes the batch. `endsOn` and
  // `classes` are kept to put the batch back after it has been ended for one check.
  const { places, endsOn, classes } = batch;
  const fee = { ...feeDue(new Date().toISOString(), 120_000), status: 'paid' as const };
  // A place with one paid fee, copied from an existing place for its remaining fields. From here
  // on, paying for a class opens what is meant for paid members.
  places.push({ ...places[0]!, placeId: 'new', personId: personId('pooja'), status: 'active', fees: [fee] });
  expect(await page()).toBe(200);
  // Who is late with a further fee still buys what lies in the bag.
  places.at(-1)!.status = 'paused';
  places.at(-1)!.fees.push(feeDue(new Date().toISOString(), 120_000));
  expect(await line()).not.toHaveProperty('forPaid');
  // A batch that is over gives nothing any more, even to someone with a paid fee. It is then
  // restored, so that the next refusal can come from the place's status "left" and not from the
  // end of the batch.
  Object.assign(batch, { endsOn: batch.startsOn, classes: [] });
  expect(await page()).toBe(403);
  Object.assign(batch, { endsOn, classes });
  places.at(-1)!.status = 'left';
  expect(await page()).toBe(403);
  // Where joining itself costs money, every member counts as paying, so the page opens again
  // although the place is still marked as left.
  communityBy(world(), communityId).entry = 'payment';
  expect(await page()).toBe(200);
});

test('the dearest bag adds up, and nothing is dearer', async () => {
  const creator = await as('creator');
  const price = (pricePaise: number) => creator('PATCH', `manage/products/${idOf('bottle')}`, { pricePaise });
  // The highest price is 100,000,000 paise; one paisa more is refused.
  expect((await price(100_000_001)).code).toBe('price.too_high');
  await price(100_000_000);
  const bag = { items: [item('bottle', 9999)] };
  // 9,999 times 100,000,000 is 999,900,000,000, with no delivery on top. That is far beyond 32
  // bits but still a whole number that JavaScript holds exactly.
  expect((await (await as('member'))('POST', 'quote', bag)).totalPaise).toBe(999_900_000_000);
});

test('the last piece is held for its buyer; whoever waits hears when it is back, and waits on if it is gone again', async () => {
  const [member, other] = [await as('member'), await as('moderator')];
  const bag = { items: [item('torch')], shippingAddress };
  const { orderId } = await member('POST', 'orders', bag);
  // For the buyer, the piece held by their own unpaid order still counts as in stock, and the same
  // bag leads back to the same order. A second order would find no piece left.
  expect((await member('POST', 'quote', bag)).lines[0].inStock).toBe(true);
  expect((await member('POST', 'orders', bag)).orderId).toBe(orderId);
  expect((await other('POST', 'orders', bag)).http).toBe(409);

  await other('POST', `products/${idOf('torch')}/stock-alert`, {});
  expect((await other('GET', `products/${idOf('torch')}`)).alertOn).toBe(true);
  // An order for something else leaves the first one in place, so the torch stays held until its
  // order is cancelled.
  await member('POST', 'orders', { items: [item('bottle')], shippingAddress });
  expect(stored('torch').stock).toBe(0);
  await member('POST', `/v1/me/orders/${orderId}/cancel`);
  expect(stored('torch').stock).toBe(1);
  runTasks(world());
  expect((await other('GET', '/v1/me/notifications')).notifications[0].title).toBe('Head torch');

  // Alerts are handled by the timed tasks, not by the request that changes the stock, so these
  // have to run before the alert is read.
  const waits = async (who: typeof other) => {
    runTasks(world());
    return (await who('GET', `products/${idOf('torch')}`)).alertOn;
  };
  await member('POST', `products/${idOf('torch')}/stock-alert`, {});
  // The torch is back in stock, so both alerts are done with after the tasks have run.
  expect([await waits(member), await waits(other)]).toEqual([false, false]);
  await member('POST', 'orders', bag);
  // The piece was gone again before the other member could buy it, so that alert comes back on
  // without a new request. The member who holds the piece is not waiting for it.
  expect([await waits(member), await waits(other)]).toEqual([false, true]);
});

test('a firm that is named before the payment stays on the bill, unless its buyer orders anew without it', async () => {
  const member = await as('member');
  const order = async () =>
    (await member('POST', 'orders', { items: [item('torch')], shippingAddress })).orderId;
  const firm = { gstin: '27AAPFU0939F1ZV', company: 'Patel Traders' };
  const orderId = await order();
  const bill = `orders/${orderId}/invoice-buyer`;
  await member('POST', bill, firm);
  // Two digits are swapped, 39 and 93, and the number is refused. The slip must not damage what
  // was saved before, as the order read after starting the payment shows.
  const slip = await member('POST', bill, { ...firm, gstin: '27AAPFU0993F1ZV' });
  expect(slip).toMatchObject({ code: 'invoice.gstin' });
  await member('POST', `/v1/orders/${orderId}/pay`);
  expect((await member('GET', `/v1/orders/${orderId}`)).invoiceBuyer).toEqual(firm);
  // The same bag gives the same order, but asking anew without a firm clears it, so the bill after
  // payment names none.
  expect(await order()).toBe(orderId);
  expect(settleOrder(world(), orderId).invoiceBuyer).toBeUndefined();
});

test('whoever closes the payment and takes a thing out of the bag still gets the rest, with the same code', async () => {
  const member = await as('member');
  await newCode({ usesPerMember: 1 });
  const both = { ...withCode('torch'), items: [item('torch'), item('cap')] };
  const { orderId } = await member('POST', 'orders', both);
  // Copies the number as it is while the first order holds a cap, for comparison once that order
  // has been given up.
  const { stock } = stored('cap');
  // Neither the torch nor the single use of the code may count against the member here, since both
  // are held by an order that this bag will replace.
  const { lines, coupon } = await member('POST', 'quote', withCode('torch'));
  expect([lines[0].inStock, coupon.applied]).toEqual([true, true]);
  expect((await member('POST', 'orders', withCode('torch'))).http).toBe(200);
  expect([orderBy(world(), orderId).abandoned, stored('cap').stock]).toEqual([true, stock! + 1]);
});

test('what an unpaid order holds is on its seller’s shelf, for nobody else to buy', async () => {
  const [member, other, creator] = [await as('member'), await as('moderator'), await as('creator')];
  const bag = { items: [item('torch'), shirt('M')], shippingAddress };
  // Looks up the size anew each time, because saving the variants may put other objects in the
  // product.
  const size = () => stored('t-shirt').variants.find(({ id }) => id === shirt('M').variantId)!;
  const shirts = size().stock;
  const { orderId } = await member('POST', 'orders', bag);
  const torch = `manage/products/${idOf('torch')}`;
  // The seller sees what lies on the shelf, the held piece included, while the stored stock counts
  // what can still be sold. Saving 1 therefore changes nothing and frees nothing, and the other
  // member is still refused.
  expect(await creator('GET', torch)).toMatchObject({ stock: 1, allHeld: true });
  expect((await creator('PATCH', torch, { stock: 1 })).stock).toBe(1);
  expect((await other('POST', 'orders', { items: [item('torch')], shippingAddress })).http).toBe(409);

  const shirtPage = `manage/products/${idOf('t-shirt')}`;
  const seen = await creator('GET', shirtPage);
  expect(seen.allHeld).toBe(false);
  // Sends the sizes back with the stock the seller was shown. The held shirt has to be taken off
  // again on saving, or the stored count would be one too high.
  const variants = seen.variants.map((each: object) => ({ ...each, sku: '' }));
  expect((await creator('PUT', `${shirtPage}/variants`, { variants })).http).toBe(200);
  expect(size().stock).toBe(shirts - 1);

  // She has sold it at her door: nobody pays for it any more, and it is not there to be sold.
  expect((await creator('PATCH', torch, { stock: 0 })).stock).toBe(0);
  expect((await other('GET', `products/${idOf('torch')}`)).stock).toBe(0);
  runTasks(world());
  expect(orderBy(world(), orderId).status).toBe('cancelled');
  // The cancelled order gives its shirt back, but not the torch, as the seller has just said that
  // none is left.
  expect([stored('torch').stock, size().stock]).toEqual([0, shirts]);
});

test('what its seller has never counted is not paid for either once none is left', async () => {
  const [member, creator] = [await as('member'), await as('creator')];
  const { orderId } = await member('POST', 'orders', { items: [item('bottle')], shippingAddress });
  const left = async (stock: number) => {
    await creator('PATCH', `manage/products/${idOf('bottle')}`, { stock });
    runTasks(world());
    return orderBy(world(), orderId).status;
  };
  // The values are worked out from left to right, so the stock is read after the second change. It
  // must stay 0: this order never took a piece from a count, so cancelling it may not add one.
  expect([await left(1), await left(0), stored('bottle').stock]).toEqual(['pending', 'cancelled', 0]);
});

test('an unpaid order keeps its price: the last piece goes over to a new order at a lower one', async () => {
  const [member, creator] = [await as('member'), await as('creator')];
  const order = () => member('POST', 'orders', { items: [item('torch')], shippingAddress });
  // The order is awaited first, and the price is copied as a number, so lowering it afterwards
  // does not change `pricePaise` here.
  const [first, { pricePaise }] = [await order(), stored('torch')];
  await creator('PATCH', `manage/products/${idOf('torch')}`, { pricePaise: pricePaise - 10_000 });
  runTasks(world());
  expect(paymentBy(world(), first.razorpayOrderId)).toMatchObject({ amountPaise: first.amountPaise });
  // A lower price does not disturb the open payment: its sum still fits the order. The member gets
  // the new price by ordering again, which cancels the old order and passes on the one torch.
  expect(paymentBy(world(), first.razorpayOrderId)!.isOpen()).toBe(true);
  expect((await order()).amountPaise).toBe(first.amountPaise - 10_000);
  expect(orderBy(world(), first.orderId).status).toBe('cancelled');
});

test('a piece that comes in colours by now is sold once, in one of them', async () => {
  const [member, creator] = [await as('member'), await as('creator')];
  const { orderId } = await member('POST', 'orders', { items: [item('torch')], shippingAddress });
  const torch = `manage/products/${idOf('torch')}`;
  await creator('PATCH', torch, { options: [{ name: 'Colour', values: ['Red'] }] });
  // The one torch is now counted as a red one. The waiting order is for a torch without a colour,
  // so it has to go, or the same piece could be sold twice.
  const variants = [{ sku: '', options: { Colour: 'Red' }, stock: 1 }];
  expect((await creator('PUT', `${torch}/variants`, { variants })).variants[0].stock).toBe(1);
  runTasks(world());
  expect(orderBy(world(), orderId).status).toBe('cancelled');
});

test('a day of new stock that has passed is the seller’s alone', async () => {
  const [member, creator] = [await as('member'), await as('creator')];
  // Yesterday and today are the two sides of the limit: buyers still see today's date but get null
  // for yesterday's, for products and sizes alike. The seller sees both, to be able to correct
  // them.
  const days = [inDays(-1), indiaDate()];
  const seen = [];
  for (const restockOn of days) {
    Object.assign(stored('cap'), { stock: 0, restockOn });
    Object.assign(stored('t-shirt').variants[0]!, { stock: 0, restockOn });
    const shirts = await member('GET', `products/${idOf('t-shirt')}`);
    seen.push([(await member('GET', `products/${idOf('cap')}`)).restockOn, shirts.variants[0].restockOn]);
    expect((await creator('GET', `manage/products/${idOf('cap')}`)).restockOn).toBe(restockOn);
  }
  expect(seen).toEqual([
    [null, null],
    [days[1], days[1]],
  ]);
});

test('the same sizes in other numbers are another order', async () => {
  const member = await as('member');
  // Both bags have the same two sizes and three shirts in all, so neither the sizes nor the total
  // tells them apart. If the second were taken for the first, one M too few and one L too many
  // would be left.
  await member('POST', 'orders', { items: [shirt('M', 2), shirt('L')], shippingAddress });
  await member('POST', 'orders', { items: [shirt('M'), shirt('L', 2)], shippingAddress });
  expect(stored('t-shirt').variants.map(({ stock }) => stock)).toEqual([0, 7, 0]);
});

/**
 * Puts an upload straight into the store and attaches it through the seller's route, which is the
 * step that has to reach orders already made. The id comes from the file's name, so a new file
 * needs a new name to count as another upload.
 */
async function giveFile(productId: string, file: { name: string; mimeType: string; sizeBytes: number }) {
  const id = demoId(file.name);
  uploadsOf(world()).set(id, {
    ...file,
    id,
    filename: file.name,
    ownerId: personId('meera'),
    communityId,
    purpose: 'product_file',
    bytes: () => new Uint8Array(1),
    createdAt: new Date().toISOString(),
  });
  const creator = await as('creator');
  await creator('PATCH', `manage/products/${productId}`, { fileAssetId: id });
}

test('a file that comes after the sale is in all orders that are still paid, and tells who waits for it', async () => {
  const [creator, buyer] = [await as('creator'), await as('moderator')];
  const sell = (more: object) =>
    creator('POST', 'manage/products', { kind: 'digital', pricePaise: 100, status: 'active', ...more });
  const notes = await sell({ name: 'Hill notes' });
  const bundle = await sell({ name: 'Hills', bundle: { items: [{ productId: notes.id }] } });
  // Forces the wanted status after payment and then forgets the sale of the notes, since the same
  // buyer could not order something already owned a second time.
  async function buy(productId: string, status: OrderStatus) {
    const { orderId } = await buyer('POST', 'orders', { items: [{ productId, quantity: 1 }] });
    settleOrder(world(), orderId).status = status;
    forgetSale(world(), communityBy(world(), communityId), notes.id, personId('sunita'), null);
    return orderId as string;
  }
  const alone = await buy(notes.id, 'refunded');
  const sent = await buy(notes.id, 'delivered');
  const together = await buy(bundle.id, 'paid');
  const told = () =>
    notificationsOf(world())
      .get(personId('sunita'))!
      .filter(({ type }) => type === 'order.file');

  const file = { name: 'Hills.pdf', mimeType: 'application/pdf', sizeBytes: 1 };
  await giveFile(notes.id, file);
  const lineOf = async (id: string) => (await buyer('GET', `orders/${id}`)).items[0];
  // The refunded order stays without a file, and the delivered one gets it. For the bundle, the
  // file appears under the part it belongs to.
  expect(await lineOf(alone)).toMatchObject({ file: null, downloadable: false });
  expect(await lineOf(sent)).toMatchObject({ file, downloadable: true });
  const parts = [{ part: notes.id, name: 'Hill notes', file }];
  expect(await lineOf(together)).toMatchObject({ parts, downloadable: true, opensByItself: true });
  // What the buyer is asked goes by it, also once the bundle is no longer sold.
  expect((await lineOf(together)).bundled).toMatchObject([{ productId: notes.id, kind: 'digital' }]);
  // Of the three orders, only the paid one still waits for its file, so it alone brings a
  // notification. Replacing the file later tells nobody again.
  expect(told().map(({ link }) => link?.split('/').at(-1))).toEqual([together]);
  await giveFile(notes.id, { ...file, name: 'Hills 2.pdf' });
  expect(told()).toHaveLength(1);
});

test('a bundle’s file opens once it is paid, for its buyer alone, and closes with the refund', async () => {
  const [member, other] = [await as('member'), await as('moderator')];
  const { orderId } = await other('POST', 'orders', { items: [item('starter')] });
  const path = `/v1/me/orders/${orderId}/items/${(await other('GET', `orders/${orderId}`)).items[0].id}/download`;
  // Before the payment the download answers 404, the same as for a person who did not place the
  // order.
  expect((await other('GET', path)).http).toBe(404);
  settleOrder(world(), orderId);
  expect(await other('GET', path)).toMatchObject({ name: '10K plan.pdf' });
  const replaced = { name: '10K plan v2.zip', mimeType: 'application/zip', sizeBytes: 1 };
  await giveFile(idOf('plan'), replaced);
  // The order serves the product's present file, not a copy from the day of the sale, so earlier
  // buyers get the replacement.
  expect(await other('GET', path)).toMatchObject({ name: replaced.name, mimeType: replaced.mimeType });
  const [line] = (await other('GET', `orders/${orderId}`)).items;
  expect(line.parts).toContainEqual(expect.objectContaining({ part: idOf('plan'), file: replaced }));
  expect((await member('GET', path)).http).toBe(404);
  // Owning the bundle counts as owning its parts, so the plan cannot be bought again alone. Once
  // paid, the order can no longer be cancelled by its buyer either.
  expect((await other('POST', 'orders', { items: [item('plan')] })).code).toBe('purchase.already_owned');
  expect((await other('POST', `/v1/me/orders/${orderId}/cancel`)).http).toBe(409);

  refundOrder(world(), orderId, { reason: 'Asked for', by: personBy(world(), personId('meera')) });
  expect((await other('GET', path)).http).toBe(404);
  // The refund has to close both ways to the file: through the order and through the product's own
  // page.
  expect((await other('GET', `products/${idOf('plan')}/download`)).http).toBe(404);
});
