/** @jest-environment node */
import type { NewGiftOrder } from '@/contract/gifts';
import { callerAs } from '@/scripts/lib/callerAs';
import { signInOf } from '@/scripts/lib/people';

import { admit } from '../communities/join';
import { openPaidTime } from '../communities/paidElsewhere';
import { runTasks } from '../frame/everySecond';
import { demoId } from '../frame/ids';
import { DAY_MS, later } from '../frame/indiaDays';
import { dayWords } from '../frame/timeWords';
import { letBuyerIn, soldProduct } from '../money/bought';
import { refundOrder } from '../money/refundOrder';
import { settleOrder } from '../money/settleOrder';
import { orderBy, ordersOf } from '../money/storedOrders';
import { subscriptionsOf } from '../money/storedSubscriptions';
import { notificationsOf } from '../people/notifications';
import { deletionOf } from '../signIn/enter';
import { type RunningService, startService } from '../startService';
import { addToGroup, communityBy, groupBy, groupMember, personBy } from '../world/access';
import { personId } from '../world/people';
import { orderGift } from './gifts';

const communityId = demoId('community riverside');
/**
 * Three months of the squad plan at 49,900 paise each make 149,700 paise, the ₹1,497 that a refund
 * message names further down.
 */
const items: NewGiftOrder['items'] = [
  { productId: demoId('product riverside squad'), months: 3, quantity: 1 },
];

let platform: RunningService;
/**
 * These are functions because beforeEach replaces the platform: a world kept in a constant would
 * belong to a service that has stopped.
 */
const world = () => platform.service.world;
const giver = () => personBy(world(), personId('arjun'));
/**
 * Looks the number up anew at each call. Once a test moves this number to somebody else, friend()
 * means that person.
 */
const friend = () => world().people.find(({ phone }) => phone === '+919810000006')!;
/**
 * Only places the order, which stays pending; a test has to call settleOrder to have it paid.
 */
const give = (gift: NewGiftOrder['gift']) => orderGift(world(), giver(), communityId, { items, gift }).order;
/**
 * Reads entry 0, so it relies on the newest notification standing first.
 */
const lastTold = (id: string) => notificationsOf(world()).get(id)![0]!.body;
const inSquad = (id: string) =>
  Boolean(groupMember(groupBy(communityBy(world(), communityId), demoId('group riverside squad')), id));

// Each test gets its own world to change, and port 0 lets the system pick a free port.
beforeEach(async () => {
  platform = await startService({ port: 0 });
});
afterEach(async () => {
  // Puts the real Date.now back before the service stops, so a moved clock does not reach the next
  // test.
  jest.restoreAllMocks();
  await platform.stop();
});

test('a gift opens the group to the friend on its day, and closes it when the money goes back', async () => {
  const day = Date.now() + 86_400_000;
  const order = give({ toPhone: '098100 00006', deliverAt: new Date(day).toISOString() });
  expect([order.totalPaise, order.items[0]?.giftFor]).toEqual([3 * 49_900, '098100 00006']);
  settleOrder(world(), order.id);
  // Paid, but its day is still ahead, so the group stays closed.
  expect(inSquad(friend().id)).toBe(false);
  expect(notificationsOf(world()).get(giver().id)![0]!.title).toBe('10K squad · …0006');
  const { orders } = await (
    await callerAs(platform.url, 'creator')
  )(`GET /v1/communities/${communityId}/orders`);
  // The creator's list shows the last four digits alone. The whole order is searched as text, so
  // the typed number may not slip out through another field either.
  expect([orders[0].items[0].name, JSON.stringify(orders[0])]).toEqual([
    '10K squad · …0006',
    expect.not.stringContaining('098100'),
  ]);

  // The clock now stands a week past the gift's day, and runTasks does by hand what the service
  // does as time passes. The friend gets in, while the giver who paid does not.
  jest.spyOn(Date, 'now').mockReturnValue(day + 7 * 86_400_000);
  runTasks(world());
  expect([inSquad(friend().id), inSquad(giver().id)]).toEqual([true, false]);

  refundOrder(world(), order.id, { reason: 'Asked for', by: giver() });
  expect(inSquad(friend().id)).toBe(false);
  expect(lastTold(friend().id)).toBe('Your gift was paid back to its giver, and your plan has stopped.');
});

test('a gift to a mistyped number goes to the right friend, until somebody has it', async () => {
  const order = give({ toPhone: '9810000099' });
  settleOrder(world(), order.id);
  // Nobody has this number, so the paid gift waits for its owner and can still be pointed at
  // another one.
  expect(order.items[0]).toMatchObject({ giftFor: '9810000099', giftWaits: true });
  const member = await callerAs(platform.url, 'member');
  const path = `PUT /v1/communities/${communityId}/market/orders/${order.id}/gift`;
  expect((await member(path, { toPhone: giver().phone })).code).toBe('gift.to_self');
  // The new number belongs to a member, so the gift is handed over within this very request: it no
  // longer waits, and the group is open without a run of the tasks.
  expect(await member(path, { toPhone: '9810000006' })).toMatchObject({
    items: [{ giftFor: '9810000006', giftWaits: false }],
  });
  expect(inSquad(friend().id)).toBe(true);
  // Once it has been handed over, the gift cannot be moved to a third person.
  expect((await member(path, { toPhone: '9810000007' })).code).toBe('gift.given');
});

test('months that are given to a plan that rests begin today, and go back without it', () => {
  // The resting plan ended 40 days ago. Three months counted from that end would last only about
  // 51 more days, so the check for more than 80 proves that they are counted from today.
  const long = new Date(Date.now() - 40 * 86_400_000).toISOString();
  const [other] = subscriptionsOf(world()).filter(
    ({ group }) => group?.id === demoId('group riverside squad'),
  );
  // A copy of a seeded plan, changed only where it matters: the friend is its buyer, it is paused,
  // and its period is over.
  const plan = {
    ...other!,
    id: 'resting',
    buyerId: friend().id,
    status: 'paused' as const,
    currentPeriodEnd: long,
  };
  subscriptionsOf(world()).push(plan);
  const gift = settleOrder(world(), give({ toPhone: '9810000006' }).id);
  runTasks(world());
  expect([
    inSquad(friend().id),
    plan.currentPeriodEnd > new Date(Date.now() + 80 * 86_400_000).toISOString(),
  ]).toEqual([true, true]);

  refundOrder(world(), gift.id, { reason: 'Asked for', by: giver() });
  // The refund puts back the paused status instead of leaving an active plan with no months in it.
  expect([plan.status, inSquad(friend().id)]).toEqual(['paused', false]);
});

test('a gift that has had its time takes nothing from the months that its friend paid', () => {
  const [plan] = subscriptionsOf(world()).filter(
    ({ group, status, route }) =>
      group?.id === demoId('group riverside squad') && status === 'active' && route !== 'store',
  );
  // The friend's number goes to the buyer of an active plan, so the gift reaches somebody who
  // already pays. The old owner loses it first, as two people with one number would make the
  // lookup unclear.
  friend().phone = null as never;
  personBy(world(), plan!.buyerId).phone = '+919810000006';
  const gift = settleOrder(world(), give({ toPhone: '9810000006' }).id);
  // The end is set by hand to day 400 and the clock then to day 380. The gift's three months are
  // long over by then, and the 20 days that remain are the buyer's own.
  const paidUntil = new Date(Date.now() + 400 * 86_400_000).toISOString();
  plan!.currentPeriodEnd = paidUntil;
  jest.spyOn(Date, 'now').mockReturnValue(Date.now() + 380 * 86_400_000);
  refundOrder(world(), gift.id, { reason: 'Asked for', by: giver() });
  // Taking three months off here would end the plan at once, so the end must stay exactly as it
  // was.
  expect([plan!.status, plan!.currentPeriodEnd, inSquad(plan!.buyerId)]).toEqual(['active', paidUntil, true]);
});

test('given months stand still while the community is suspended, and go back as they are left', () => {
  // Fake timers let setSystemTime move a clock that goes on running, unlike a mocked Date.now,
  // which stands still. nextTick and setImmediate stay real for Node's own work.
  jest.useFakeTimers({ now: Date.now(), doNotFake: ['nextTick', 'setImmediate'] });
  const community = communityBy(world(), communityId);
  const gift = settleOrder(world(), give({ toPhone: '9810000006' }).id);
  const plan = subscriptionsOf(world()).find(({ buyerId }) => buyerId === friend().id)!;
  const ownEnd = Date.now();
  community.communityStatus = 'suspended';
  // The tasks run once during the suspension and once after it, with 40 days between, so that the
  // service meets both states.
  runTasks(world());
  jest.setSystemTime(Date.now() + 40 * 86_400_000);
  community.communityStatus = 'active';
  runTasks(world());
  // About 91 days of gift and 40 days of standing still make 131. Without the pause the end would
  // lie near day 91, well short of 125.
  expect(Date.parse(plan.currentPeriodEnd)).toBeGreaterThan(ownEnd + 125 * 86_400_000);
  refundOrder(world(), gift.id, { reason: 'Asked for', by: giver() });
  expect(inSquad(friend().id)).toBe(false);
  jest.useRealTimers();
});

test('who has a paid plan of their own reads until when it lasts without the gift', () => {
  const plan = subscriptionsOf(world()).find(
    ({ group, status, route }) =>
      group?.id === demoId('group riverside squad') && status === 'active' && route !== 'store',
  )!;
  friend().phone = null as never;
  personBy(world(), plan.buyerId).phone = '+919810000006';
  // A fixed day far ahead keeps the message predictable. Six in the morning UTC is 11:30 in India,
  // so the date is the 14th in both.
  plan.currentPeriodEnd = '2099-01-14T06:00:00.000Z';
  const gift = settleOrder(world(), give({ toPhone: '9810000006' }).id);
  refundOrder(world(), gift.id, { reason: 'Asked for', by: giver() });
  // The gift had moved the end by three months. The message must name the day that holds without
  // them, not the one before the refund.
  expect(lastTold(plan.buyerId)).toBe(
    'Your gift was paid back to its giver. Your plan is paid until 14 Jan 2099.',
  );
});

test('a gift takes up a plan whose payment failed, and waits while the community is suspended', () => {
  const community = communityBy(world(), communityId);
  const [other] = subscriptionsOf(world()).filter(
    ({ group }) => group?.id === demoId('group riverside squad'),
  );
  // A failed payment leaves the plan in grace, with a grace period that ends right now.
  const failed = { status: 'grace', state: 'payment_failed', graceEndsAt: new Date().toISOString() } as const;
  const plan = { ...other!, ...failed, id: 'failed', buyerId: friend().id };
  subscriptionsOf(world()).push(plan);
  const { id } = give({ toPhone: '9810000006' });
  community.communityStatus = 'suspended';
  settleOrder(world(), id);
  // Paid during the suspension, the gift leaves the plan alone. It takes hold at the first run of
  // the tasks after the community is active again.
  expect(plan.status).toBe('grace');
  community.communityStatus = 'active';
  runTasks(world());
  // The traces of the failed payment are cleared, and cancelAtPeriodEnd keeps the plan from
  // renewing by itself after the given months.
  expect(plan).toMatchObject({
    status: 'active',
    state: undefined,
    graceEndsAt: null,
    cancelAtPeriodEnd: true,
  });
});

test('a friend is found by the name that the giver reads', () => {
  const { groups, members } = communityBy(world(), communityId);
  const neha = members.find(({ personId: who }) => who === personId('neha'))!;
  // Needs a group that both are in, since its setting decides whether the giver can read the
  // friend's real name.
  const [group] = groups.filter((each) => groupMember(each, neha.personId) && groupMember(each, giver().id));
  // While identities are hidden, the real name is answered like a name that nobody has, so trying
  // names does not reveal who is a member.
  expect(() => give({ toAlias: 'Neha Kulkarni' })).toThrow('gift.no_member');
  group!.settings.hiddenIdentities = false;
  // The same name in small letters is found as soon as the group shows real names.
  const byName = give({ toAlias: 'neha kulkarni' });
  expect(byName.status).toBe('pending');
  // One order for both would tell who writes under the alias.
  expect(give({ toAlias: neha.alias }).id).not.toBe(byName.id);
});

// Each row buys three months twice, in the order named, to show that neither kind swallows the
// other, whichever comes first.
test.each([
  ['a bundle', 'a gift'],
  ['a gift', 'a bundle'],
  ['a bundle', 'another bundle'],
])('months of %s, and of %s after it, are all there, and go back alone', async (...both) => {
  const creator = await callerAs(platform.url, 'creator');
  const C = `/v1/communities/${communityId}/market`;
  const quarter = { items: [{ productId: items[0]!.productId, months: 3 }] };
  const buyer = await callerAs(platform.url, 'member');
  const who = personId('arjun');
  const sunita = personBy(world(), personId('sunita'));
  const paid: string[] = [];
  // One after the other: each order is settled and the tasks are run before the next is placed, so
  // the second lot always meets a plan that already has months.
  for (const name of both) {
    const told = { kind: 'digital', name, pricePaise: 90_000, status: 'active', bundle: quarter };
    const ordered =
      name === 'a gift'
        ? orderGift(world(), sunita, communityId, { items, gift: { toPhone: giver().phone! } }).order.id
        : (
            await buyer(`POST ${C}/orders`, {
              items: [{ productId: (await creator(`POST ${C}/manage/products`, told)).id, quantity: 1 }],
            })
          ).orderId;
    settleOrder(world(), ordered);
    paid.push(ordered);
    runTasks(world());
  }
  const plan = subscriptionsOf(world()).find(
    ({ buyerId, group }) => buyerId === who && group?.name === '10K squad',
  )!;
  // 30.4 is the average length of a month in days. Two quarters are about 182 days, and 182 / 30.4
  // rounds to 6.
  const months = () => Math.round((Date.parse(plan.currentPeriodEnd) - Date.now()) / 86_400_000 / 30.4);
  expect(months()).toBe(6);
  // Nor does their creator leave with what they have paid for.
  const { blockers } = await creator('GET /v1/me/deletion-blockers');
  expect(blockers).toContainEqual(expect.objectContaining({ kind: 'time', title: '10K squad' }));
  // The first order goes back while the second still runs: three months stay and so does the
  // membership. Only the second refund closes the group.
  refundOrder(world(), paid[0]!, { reason: '', by: sunita });
  expect([months(), inSquad(who)]).toEqual([3, true]);
  refundOrder(world(), paid[1]!, { reason: '', by: sunita });
  expect(inSquad(who)).toBe(false);
});

test('months of a plan in a bundle open what comes with that plan, too, and close it with the refund', async () => {
  const creator = await callerAs(platform.url, 'creator');
  const buyer = await callerAs(platform.url, 'member');
  const C = `/v1/communities/${communityId}`;
  const { productId } = items[0]!;
  // The room is synced to the squad's plan and is not part of the bundle. Whoever gets in has come
  // through the plan.
  const room = await creator(`POST ${C}/groups`, {
    id: '22222222-2222-4222-8222-222222222222',
    name: 'Video room',
    type: 'private',
    joinMode: 'synced',
    syncedPlanIds: [productId],
  });
  const told = { kind: 'digital', name: 'Quarter', pricePaise: 90_000, status: 'active' };
  const bundle = { items: [{ productId, months: 3 }] };
  const { id } = await creator(`POST ${C}/market/manage/products`, { ...told, bundle });
  const { orderId } = await buyer(`POST ${C}/market/orders`, { items: [{ productId: id, quantity: 1 }] });
  const isInRoom = () => !!groupMember(groupBy(communityBy(world(), communityId), room.id), giver().id);
  settleOrder(world(), orderId);
  expect([inSquad(giver().id), isInRoom()]).toEqual([true, true]);
  refundOrder(world(), orderId, { reason: '', by: giver() });
  // Both doors close together, as the room hangs on the plan that the refund ended.
  expect([inSquad(giver().id), isInRoom()]).toEqual([false, false]);
});

test('who has a group with a course has all that comes with its plan, once months of that are given to them', () => {
  const community = communityBy(world(), communityId);
  const squad = groupBy(community, demoId('group riverside squad'));
  // A copy of the squad without members, product or price, so that the only way into it is through
  // the synced plan.
  const room = { ...structuredClone(squad), id: 'room', members: [], productId: null, price: null };
  community.groups.push({ ...room, joinMode: 'synced', syncedPlanIds: [squad.productId!] });
  admit(world(), community, friend(), 'active');
  const buyer = { personId: friend().id, boughtAt: new Date().toISOString() };
  // The course opens the squad itself for 60 days but brings no plan, which is why the synced room
  // stays closed at first.
  const picks = [{ groupId: squad.id, accessDays: 60 }];
  letBuyerIn(community, soldProduct(community, 'a course'), buyer, picks);
  const isInRoom = () => !!groupMember(community.groups.at(-1)!, friend().id);
  expect([inSquad(friend().id), isInRoom()]).toEqual([true, false]);
  // The gift brings the plan to somebody who is already in the squad. The room has to open even
  // though the squad membership is not new.
  settleOrder(world(), give({ toPhone: '9810000006' }).id);
  expect(isInRoom()).toBe(true);
});

test('months that are given stand behind a bundle, also where the creator’s list has an earlier day', async () => {
  const creator = await callerAs(platform.url, 'creator');
  const buyer = await callerAs(platform.url, 'member');
  const C = `/v1/communities/${communityId}/market`;
  const bundle = { items: [{ productId: items[0]!.productId, months: 3 }] };
  const told = { kind: 'digital', name: 'Quarter', pricePaise: 90_000, status: 'active', bundle };
  const { id } = await creator(`POST ${C}/manage/products`, told);
  const { orderId } = await buyer(`POST ${C}/orders`, { items: [{ productId: id, quantity: 1 }] });
  settleOrder(world(), orderId);
  // The creator's own list says 45 days, which is earlier than the end of the bundle's three
  // months.
  const until = later(new Date().toISOString(), 45 * DAY_MS);
  const groupId = demoId('group riverside squad');
  openPaidTime(world(), communityBy(world(), communityId), giver(), { groupId, until });
  const sunita = personBy(world(), personId('sunita'));
  const gift = { toPhone: giver().phone! };
  settleOrder(world(), orderGift(world(), sunita, communityId, { items, gift }).order.id);
  const plan = subscriptionsOf(world()).findLast(({ buyerId }) => buyerId === giver().id)!;
  const daysLeft = () => Math.round((Date.parse(plan.currentPeriodEnd) - Date.now()) / DAY_MS);
  // Bundle and gift together make about 182 days. Counted from the list's day 45 the gift would
  // end near day 136, so 175 tells the two apart.
  expect(daysLeft()).toBeGreaterThan(175);
  refundOrder(world(), orderId, { reason: '', by: sunita });
  // With the bundle gone, the gift moves up behind the 45 days of the list: 45 + 91 = 136. The
  // margin allows for quarters of 89 to 92 days.
  expect(Math.abs(daysLeft() - 45 - 91)).toBeLessThan(4);
});

test('months that are given stand behind the days that came with a course, and move up with its refund', async () => {
  const productId = demoId('course riverside hills');
  const { included } = soldProduct(communityBy(world(), communityId), productId);
  // Added to the product before it is bought, so that this order for the course comes with 60 days
  // of the squad.
  included.push({ groupId: demoId('group riverside squad'), accessDays: 60 });
  const { orderId } = await (await callerAs(platform.url, 'member'))('POST /v1/orders', { productId });
  settleOrder(world(), orderId);
  const sunita = personBy(world(), personId('sunita'));
  const gift = { toPhone: giver().phone! };
  settleOrder(world(), orderGift(world(), sunita, communityId, { items, gift }).order.id);
  const plan = subscriptionsOf(world()).findLast(({ buyerId }) => buyerId === giver().id)!;
  const daysLeft = () => Math.round((Date.parse(plan.currentPeriodEnd) - Date.now()) / DAY_MS);
  // The gift starts when the course's days are over: 60 + 91 = 151 days, give or take the length
  // of the months.
  expect(Math.abs(daysLeft() - 60 - 91)).toBeLessThan(4);
  refundOrder(world(), orderId, { reason: '', by: sunita });
  // Without the course, the gift counts from today, so about 91 days are left and none are lost.
  expect(Math.abs(daysLeft() - 91)).toBeLessThan(4);
});

test('two bundles that were paid together go back together', async () => {
  const creator = await callerAs(platform.url, 'creator');
  const buyer = await callerAs(platform.url, 'member');
  const C = `/v1/communities/${communityId}/market`;
  const bag: { productId: string; quantity: number }[] = [];
  // Two products for the same group, three and six months, go into one order. Its refund has to
  // undo both; if either were left, the group would stay open.
  for (const months of [3, 6]) {
    const bundle = { items: [{ productId: items[0]!.productId, months }] };
    const told = { kind: 'digital', name: `${months} months`, pricePaise: 90_000, status: 'active', bundle };
    bag.push({ productId: (await creator(`POST ${C}/manage/products`, told)).id, quantity: 1 });
  }
  const { orderId } = await buyer(`POST ${C}/orders`, { items: bag });
  settleOrder(world(), orderId);
  expect(inSquad(giver().id)).toBe(true);
  refundOrder(world(), orderId, { reason: '', by: giver() });
  expect(inSquad(giver().id)).toBe(false);
});

// The columns are the plan's status, the months left once the bundle is paid, and whether the plan
// then ends by itself. One month paid plus three from the bundle make 4; a past due plan has none
// of its own left and gets 3.
test.each([
  ['active', 4, false],
  ['paused', 4, false],
  // It pays what was owed, and then nothing more is taken.
  ['past_due', 3, true],
] as const)(
  'a bundle for somebody whose plan is %s moves their next payment, and takes no time from it',
  async (status, months, cancelAtPeriodEnd) => {
    const creator = await callerAs(platform.url, 'creator');
    const buyer = await callerAs(platform.url, 'member');
    const C = `/v1/communities/${communityId}/market`;
    const { productId } = items[0]!;
    const told = { kind: 'digital', name: 'Festival', pricePaise: 90_000, status: 'active' };
    const bundle = { items: [{ productId, months: 3 }] };
    const { id } = await creator(`POST ${C}/manage/products`, { ...told, bundle });
    const started = await buyer('POST /v1/subscriptions', { productId });
    const plan = subscriptionsOf(world()).find((each) => each.id === started.subscriptionId)!;
    // Starting the subscription leaves its order last in the list. Settling it pays the first
    // month, which the bundle then has to add to.
    settleOrder(world(), ordersOf(world()).at(-1)!.id);
    const now = new Date().toISOString();
    Object.assign(plan, { status });
    // A past due plan has reached the end of its period but keeps access for five more days.
    if (status === 'past_due')
      Object.assign(plan, { currentPeriodEnd: now, accessUntil: later(now, 5 * DAY_MS) });
    const { orderId } = await buyer(`POST ${C}/orders`, { items: [{ productId: id, quantity: 1 }] });
    settleOrder(world(), orderId);
    runTasks(world());
    // Math.max also turns a -0 into 0. A period that ended a moment ago rounds to -0, which
    // toEqual does not take for the 0 expected below.
    const monthsLeft = () =>
      Math.max(0, Math.round((Date.parse(plan.currentPeriodEnd) - Date.now()) / DAY_MS / 30.4));
    expect([monthsLeft(), plan.cancelAtPeriodEnd]).toEqual([months, cancelAtPeriodEnd]);
    refundOrder(world(), orderId, { reason: '', by: giver() });
    // The refund takes back exactly the bundle's three months. Where a month was paid, 1 is left
    // and the group stays open; for the past due plan 0 is left and it closes.
    expect([monthsLeft(), inSquad(giver().id)]).toEqual([months - 3, months > 3]);
  },
);

test('an old price, off the profile, is offered to its members and the team alone', async () => {
  const squad = groupBy(communityBy(world(), communityId), demoId('group riverside squad'));
  squad.access.listedOnProfile = false;
  const offered = async (who: 'member' | 'creator') =>
    (await (await callerAs(platform.url, who))(`GET /v1/communities/${communityId}/market/gifts/options`))
      .plans.length;
  // The giver is not in the squad yet and sees no plan to give, while the creator sees it as part
  // of the team.
  expect([await offered('member'), await offered('creator')]).toEqual([0, 1]);
  addToGroup(squad, giver().id);
  expect(await offered('member')).toBe(1);
});

test('a second try pays the order of the first', () => {
  // The same number in two spellings must find the same pending order, so numbers are compared in
  // one form and not as typed.
  expect(give({ toPhone: '9810000006' }).id).toBe(give({ toPhone: '+91 98100 00006' }).id);
});

// In order: the giver's own number, one too short, a foreign one without its country, an Indian
// one that starts with a 4 where mobile numbers start with 6 to 9, a name that nobody has, and a
// day in the past.
test.each([
  [{ toPhone: '9810000002' }, 'gift.to_self'],
  [{ toPhone: '98100000' }, 'gift.phone'],
  [{ toPhone: '416 555 0177' }, 'gift.phone'],
  [{ toPhone: '+91 41655 50177' }, 'gift.phone'],
  [{ toAlias: 'Nobody' }, 'gift.no_member'],
  [{ toPhone: '9810000006', deliverAt: '2020-01-01T03:30:00.000Z' }, 'gift.day'],
])('%j is refused', (gift, code) => {
  // Compares the code in the refusal's body exactly, where a plain text given to toThrow would
  // only look for a part of the message.
  expect(() => give(gift)).toThrow(expect.objectContaining({ body: expect.objectContaining({ code }) }));
});

test('abroad, a number needs its country', () => {
  // With a giver from abroad, ten digits alone are not enough: the country is not taken from the
  // giver's own number, so +1 has to be typed.
  giver().phone = '+14165550188';
  expect(() => give({ toPhone: '905 555 0177' })).toThrow('gift.phone');
  expect(give({ toPhone: '+1 905 555 0177' }).status).toBe('pending');
});

test('nobody reaches those who have hidden them with a gift', async () => {
  const newcomer = await callerAs(platform.url, 'newcomer');
  const C = `/v1/communities/${communityId}`;
  await newcomer(`POST ${C}/join`, { acceptRules: true });
  const { phone: toPhone } = signInOf('newcomer');
  const day = Date.now() + 86_400_000;
  // The gift is paid while the two can still see each other and is due a day later, which leaves
  // time for the hiding in between.
  const order = give({ toPhone, deliverAt: new Date(day).toISOString() });
  settleOrder(world(), order.id);
  // Hiding goes by the id of the membership, which is not the id of the person.
  const { id } = communityBy(world(), communityId).members.find(({ personId: who }) => who === giver().id)!;
  await newcomer(`POST ${C}/members/${id}/hide`);
  // A gift that is unavailable for other reasons is refused with the same code, so the giver does
  // not learn that they were hidden.
  expect(() => give({ toPhone })).toThrow('gift.plan_unavailable');
  // What was paid before comes back.
  jest.spyOn(Date, 'now').mockReturnValue(day + 1);
  runTasks(world());
  expect(orderBy(world(), order.id).status).toBe('refunded');
});

test('nobody pays for a group that their friend has for nothing, and for good', () => {
  const community = communityBy(world(), communityId);
  const squad = groupBy(community, demoId('group riverside squad'));
  // The demo's members have plans.
  subscriptionsOf(world());
  // letInFree marks a membership without payment and without end. Taking it away again below shows
  // that this alone stood in the way.
  squad.members.push({ ...squad.members[0]!, personId: friend().id, letInFree: true });
  expect(() => give({ toPhone: '9810000006' })).toThrow('gift.plan_unavailable');
  squad.members.pop();
  expect(give({ toPhone: '9810000006' }).status).toBe('pending');
  expect(() => give({ toAlias: 'Sunita' })).toThrow('gift.plan_unavailable');

  // Nor for one that they have bought for good: their own plan ends with it.
  const plan = subscriptionsOf(world()).find(
    ({ group, status }) => group?.id === squad.id && status === 'active',
  )!;
  friend().phone = null as never;
  personBy(world(), plan.buyerId).phone = '+919810000006';
  const bought = { personId: plan.buyerId, boughtAt: new Date().toISOString() };
  // accessDays null opens the group without an end, where a number such as 60 elsewhere gives that
  // many days.
  letBuyerIn(community, soldProduct(community, 'a course'), bought, [
    { groupId: squad.id, accessDays: null },
  ]);
  expect(() => give({ toPhone: '9810000006' })).toThrow('gift.plan_unavailable');
});

test('a gift for a number goes with its friend to another one, and not to who has the old one next', async () => {
  const day = Date.now() + 86_400_000;
  settleOrder(world(), give({ toPhone: '9810000006', deliverAt: new Date(day).toISOString() }).id);
  // The friend's id is kept now, because friend() searches by the old number and would find the
  // stranger later.
  const [{ id }, newcomer] = [friend(), await callerAs(platform.url, 'newcomer')];
  const wish = { phone: '+919876500001', password: 'demo-newcomer' };
  await newcomer('POST /v1/me/phone-change/start', wish);
  await newcomer('POST /v1/me/phone-change/confirm', { code: '123456' });
  const stranger = personBy(world(), personId('kabir'));
  // The old number has a new owner before the gift is due. Looking the number up again on that day
  // would hand it to the wrong person.
  stranger.phone = '+919810000006';
  jest.spyOn(Date, 'now').mockReturnValue(day + 1);
  runTasks(world());
  expect([inSquad(id), inSquad(stranger.id)]).toEqual([true, false]);
});

test('a gift waits at the door of a community that does not let everybody in', () => {
  const community = communityBy(world(), communityId);
  const { members } = community;
  community.entry = 'approval';
  // The friend is taken out of the community, which now lets people in only after approval, so the
  // gift cannot be handed over on payment.
  community.members = members.filter((each) => each.personId !== friend().id);
  const order = settleOrder(world(), give({ toPhone: '9810000006' }).id);
  runTasks(world());
  const waits = notificationsOf(world())
    .get(friend().id)!
    .filter(({ type }) => type === 'subscription.gift_waits');
  const lastDay = dayWords(later(order.paidAt!, 29 * DAY_MS)).en;
  // Exactly one message is expected, though both the payment and a run of the tasks have met the
  // waiting gift. The day it names is 29 days after the payment.
  expect([inSquad(friend().id), waits.map(({ body }) => body)]).toEqual([
    false,
    [`Arjun Patel gave you 3 months. Join the community by ${lastDay}, and it is yours.`],
  ]);
  // Who comes a few days late still gets it, although the group ends just after the months that were given.
  const days = (count: number) => Date.parse(order.paidAt!) + count * 86_400_000;
  const squad = groupBy(community, demoId('group riverside squad'));
  // The group ends on day 92. Three months taken up on day 5 would last until about day 96, yet
  // those few missing days do not send the gift back.
  squad.endsAt = new Date(days(92)).toISOString();
  jest.spyOn(Date, 'now').mockReturnValue(days(5));
  admit(world(), community, friend(), 'active');
  runTasks(world());
  expect([inSquad(friend().id), order.status]).toEqual([true, 'paid']);
});

test('a gift that cannot arrive is not sold, and paid back when its friend is banned before its day', () => {
  const community = communityBy(world(), communityId);
  const squad = groupBy(community, demoId('group riverside squad'));
  const { memberCap } = squad;
  // A cap equal to the number of members makes the group full, and the order is refused before
  // anybody pays.
  squad.memberCap = squad.members.length;
  expect(() => give({ toPhone: '9810000006' })).toThrow('group.full');
  squad.memberCap = memberCap;

  const day = Date.now() + 86_400_000;
  const order = give({ toPhone: '9810000006', deliverAt: new Date(day).toISOString() });
  settleOrder(world(), order.id);
  // The ban comes after the payment and before the day, so it is found only when the gift should
  // be handed over. The money then goes back instead.
  community.members.push({ ...community.members[0]!, personId: friend().id, status: 'banned' });
  jest.spyOn(Date, 'now').mockReturnValue(day + 7 * 86_400_000);
  runTasks(world());
  expect([inSquad(friend().id), orderBy(world(), order.id).status]).toEqual([false, 'refunded']);
  expect(() => give({ toPhone: '9810000006' })).toThrow('gift.plan_unavailable');
});

test('months for which the group is no longer there are not sold, and paid back before they are handed over', () => {
  const squad = groupBy(communityBy(world(), communityId), demoId('group riverside squad'));
  const day = Date.now() + 20 * 86_400_000;
  const asked = { toPhone: '9810000006', deliverAt: new Date(day).toISOString() };
  const order = give(asked);
  settleOrder(world(), order.id);
  // Set after the order was paid. The gift would begin on day 20 and the group ends on day 25, so
  // most of the three months would be lost.
  squad.endsAt = new Date(day + 5 * 86_400_000).toISOString();
  expect(() => give(asked)).toThrow('gift.plan_unavailable');
  jest.spyOn(Date, 'now').mockReturnValue(day + 1);
  runTasks(world());
  expect([inSquad(friend().id), orderBy(world(), order.id).status]).toEqual([false, 'refunded']);
  // The shortest time may outlast it.
  const oneMonth = [{ ...items[0]!, months: 1 }];
  const gift = { toPhone: '9810000006' };
  expect(orderGift(world(), giver(), communityId, { items: oneMonth, gift }).order.status).toBe('pending');
});

test('whoever signs up for a gift has it before their first page asks', async () => {
  settleOrder(world(), give({ toPhone: '9899999999' }).id);
  // Plain requests without a session, since this person has no account yet.
  const post = async (path: string, body: object) => {
    const headers = { 'content-type': 'application/json' };
    const answer = await fetch(platform.url + path, { method: 'POST', headers, body: JSON.stringify(body) });
    return answer.json();
  };
  const { challengeId } = await post('/v1/auth/otp/send', { phone: '+919899999999' });
  const { account } = await post('/v1/auth/otp/verify', { challengeId, code: '123456' });
  // No runTasks comes before this check: signing up with the number has to hand the gift over
  // itself.
  expect(inSquad(account.id)).toBe(true);
});

test('a gift for a number that nobody signs up with is paid back after thirty days', () => {
  const order = settleOrder(world(), give({ toPhone: '9899999999' }).id);
  // Days are counted from the payment, as this gift has no day of its own. It is still waiting on
  // day 29 and has gone back by day 31.
  const after = (days: number) => {
    jest.spyOn(Date, 'now').mockReturnValue(Date.parse(order.paidAt!) + days * 86_400_000);
    runTasks(world());
    return order.status;
  };
  expect([after(29), after(31)]).toEqual(['paid', 'refunded']);
  expect(notificationsOf(world()).get(giver().id)).toContainEqual(
    expect.objectContaining({
      title: '10K squad · …9999',
      body: '₹1,497 is on its way back to you. The gift did not reach them.',
    }),
  );
});

test.each([
  [
    'for a friend who has deleted their account meanwhile',
    (day: number) =>
      (deletionOf(personBy(world(), personId('neha'))).purgeAfter = new Date(day - 86_400_000).toISOString()),
  ],
  [
    'to a community that stays paused',
    () => (communityBy(world(), communityId).communityStatus = 'suspended'),
  ],
])('a gift %s is paid back', (_, happens) => {
  const day = Date.now() + 40 * 86_400_000;
  // The alias is read before happens runs, while the member is still there under it.
  const alias = communityBy(world(), communityId).members.find(
    ({ personId: id }) => id === personId('neha'),
  )!.alias;
  const order = settleOrder(world(), give({ toAlias: alias, deliverAt: new Date(day).toISOString() }).id);
  happens(day);
  const after = (days: number) => {
    jest.spyOn(Date, 'now').mockReturnValue(day + days * 86_400_000);
    runTasks(world());
    return order.status;
  };
  // The wait counts from the gift's day and not from the payment. One day after it is already 41
  // days after paying, and the order is still paid; 31 days after it the money has gone back.
  expect([after(1), after(31)]).toEqual(['paid', 'refunded']);
});
