/** @jest-environment node */
import { indiaDate } from '@/contract/agreed/indiaDates';
import { callerAs } from '@/scripts/lib/callerAs';

import { runTasks } from '../frame/everySecond';
import { demoId } from '../frame/ids';
import { DAY_MS, inDays, later } from '../frame/indiaDays';
import { forgetSale, letBuyerIn, recordSale, soldProduct } from '../money/bought';
import { orderPlan } from '../money/groupPlans';
import { addTime, timesOf } from '../money/planTime';
import { refundOrder } from '../money/refundOrder';
import { settleOrder } from '../money/settleOrder';
import { type StoredSubscription, subscriptionsOf } from '../money/storedSubscriptions';
import { notificationsOf } from '../people/notifications';
import { type RunningService, startService } from '../startService';
import { communityBy, groupBy, groupMember, personBy } from '../world/access';
import { personId } from '../world/people';

const riversideId = demoId('community riverside');
const C = `/v1/communities/${riversideId}`;
const [arjun, neha, pooja] = [personId('arjun'), personId('neha'), personId('pooja')];

/**
 * The service is started once, while beforeEach resets its world, signs the creator in again and
 * looks up the open import. A test may move running on to another import with nextMove.
 */
let platform: RunningService;
let creator: Awaited<ReturnType<typeof callerAs>>;
let running: string;
/**
 * Looked up at each call, like squad and phoneOf below, so no helper holds on to objects from
 * before a reset.
 */
const world = () => platform.service.world;
const squad = () => groupBy(communityBy(world(), riversideId), demoId('group riverside squad'));
const phoneOf = (who: string) => personBy(world(), who).phone;
/**
 * The person's plans for the squad, ended ones included, in stored order. The end is cut down to a
 * day in India so that it can be compared with inDays, whatever the hour.
 */
const plansOf = (who: string) =>
  subscriptionsOf(world())
    .filter(({ buyerId, group }) => buyerId === who && group?.id === squad().id)
    .map(({ status, imported, currentPeriodEnd }) => ({
      status,
      imported,
      day: indiaDate(Date.parse(currentPeriodEnd)),
    }));
const isIn = (who: string) => groupMember(squad(), who) !== undefined;
const send = (rows: string[], sender = creator) =>
  sender(`POST ${C}/imports/${running}/rows`, { csv: ['Phone,Paid till,Group', ...rows].join('\n') });
/**
 * Far enough ahead to outlast the other days that these tests list, apart from one in 2099. Its
 * parts are needed to write the same day in another order.
 */
const next = inDays(400);
const [year = '', month = '', day = ''] = next.split('-');

beforeAll(async () => void (platform = await startService({ port: 0 })));
afterAll(() => platform.stop());
beforeEach(async () => {
  platform.service.reset();
  creator = await callerAs(platform.url, 'creator');
  const { imports } = await creator(`GET ${C}/imports`);
  // The reset world has an import that is not closed yet, and rows are sent to that one.
  running = imports.find(({ closedAt }: { closedAt: string | null }) => !closedAt).id;
});

test('whoever has paid in the old place has the group until that day, without paying again', async () => {
  const sales = async () => (await creator(`GET ${C}/orders`)).orders?.length;
  const [before, plansOfNeha] = [await sales(), plansOf(neha)];
  personBy(world(), neha).phone = '+919876500000';
  // The rows cover different ways to write a day and a number. Pooja's has its first three
  // characters replaced by a 0 and must still be recognised as hers. The last two hold a day that
  // does not exist and one that is long over.
  const answer = await send([
    `${phoneOf(arjun)},${day}/${month}/${year}`,
    `${phoneOf(neha)},${next}`,
    `0${phoneOf(pooja)?.slice(3)},${next}`,
    '98765 43210,31-Feb-2027',
    '98765 43211,31-Mar-2020',
  ]);
  // toEqual also checks the order of the reports, which does not follow the lines here: 3, 6, then
  // 5.
  expect(answer).toEqual({
    added: 1,
    updated: 0,
    matched: 1,
    invalid: [
      { line: 3, reason: 'has_plan', value: '+919876500000' },
      { line: 6, reason: 'over', value: '31-Mar-2020' },
      { line: 5, reason: 'bad_day', value: '31-Feb-2027' },
    ],
  });
  const brought = [{ status: 'active', imported: true, day: next }];
  expect([plansOf(arjun), isIn(arjun)]).toEqual([brought, true]);
  // A row reported as has_plan still counts: Neha keeps her one plan, and only its last day moves
  // to the listed one.
  expect(plansOf(neha)).toEqual([{ ...plansOfNeha[0], day: next }]);
  // Pooja is not a member yet, so her time waits with her number until she joins below.
  expect(plansOf(pooja)).toEqual([]);
  const newcomer = await callerAs(platform.url, 'newcomer');
  expect((await newcomer(`POST ${C}/join`, { acceptRules: true })).outcome).toBe('joined');
  expect([plansOf(pooja), isIn(pooja)]).toEqual([brought, true]);
  // Time from a list must not show up as a sale, so the number of orders is the same as before.
  expect(await sales()).toBe(before);
  expect((await creator(`GET ${C}/imports`)).imports[0]).toMatchObject({ matched: 3, listed: 4 });
});

test('whoever has paid in the old place does not pay again at a paid door, until that time is over', async () => {
  communityBy(world(), riversideId).entry = 'payment';
  const newcomer = await callerAs(platform.url, 'newcomer');
  const join = async () => (await newcomer(`POST ${C}/join`, { acceptRules: true })).outcome;
  // The first list ends yesterday and leaves the paid door shut. The second replaces that day for
  // the same number, and the same request to join then succeeds.
  await send([`${phoneOf(pooja)},${inDays(-1)}`]);
  expect(await join()).toBe('payment_required');
  await send([`${phoneOf(pooja)},${next}`]);
  expect([await join(), isIn(pooja)]).toEqual(['joined', true]);
});

test('whoever is asked to pay reads of their other number, as long as one that has paid is not here', async () => {
  const member = await callerAs(platform.url, 'member');
  const isAwaited = async () => (await member(`GET /v1/products/${squad().productId}`)).awaitsNumber;
  expect(await isAwaited()).toBe(false);
  // Neither row may raise the hint: the time of the unknown number is over, and the number with
  // time left belongs to Neha, who is already here.
  await send([`98765 43210,${inDays(-1)}`, `${phoneOf(neha)},${next}`]);
  expect(await isAwaited()).toBe(false);
  await send([`98765 43210,${next}`]);
  expect(await isAwaited()).toBe(true);
  // Hers is the one: she only has to join.
  const newcomer = await callerAs(platform.url, 'newcomer');
  personBy(world(), pooja).phone = '+919876543210';
  expect((await newcomer(`GET /v1/products/${squad().productId}`)).awaitsNumber).toBe(false);
  // Pooja gives the number up first, so that Arjun can take it through the routes.
  personBy(world(), pooja).phone = null;
  await member('POST /v1/me/phone-change/start', { phone: '+919876543210', password: 'demo-member' });
  await member('POST /v1/me/phone-change/confirm', { code: '123456' });
  // Confirming the number is enough to let Arjun in, without another join. As the number now has
  // an owner, nobody is awaited any more.
  expect([isIn(arjun), await isAwaited()]).toEqual([true, false]);
});

/**
 * Closes the open import and starts another. Since send reads running at each call, rows sent
 * after this belong to the new import.
 */
const nextMove = async () => {
  await creator(`POST ${C}/imports/${running}/close`);
  running = (await creator(`POST ${C}/imports`, { source: 'other' })).id;
};
const until = (date: string) => send([`${phoneOf(arjun)},${date}`]);

test('of several payments in one list, what was paid for last counts', async () => {
  const row = (days: number) => `${phoneOf(arjun)},${inDays(days)}`;
  // The latest day wins, not the last row: of -10, 20 and -40 days, the middle row is matched and
  // the other two are reported as invalid.
  const { matched, invalid } = await send([row(-10), row(20), row(-40)]);
  expect([matched, invalid.length, plansOf(arjun)[0]?.day]).toEqual([1, 2, inDays(20)]);
});

test('the newest list holds, also when it comes after the last day', async () => {
  await until(next);
  await until(inDays(-1));
  // The plan is looked at only after the tasks have run, as they are what ends plans whose time is
  // over.
  runTasks(world());
  expect([plansOf(arjun)[0]!.status, isIn(arjun)]).toEqual(['cancelled', false]);
  expect(notificationsOf(world()).get(arjun)![0]!.body).toBe(
    'Your time is over, so this is closed to you now',
  );
  await until(inDays(30));
  // Still exactly one plan: the later list revives the ended one instead of adding a second beside
  // it.
  expect([plansOf(arjun), isIn(arjun)]).toEqual([
    [{ status: 'active', imported: true, day: inDays(30) }],
    true,
  ]);

  // The same again, but now the later day arrives with a new import instead of the open one.
  await until(inDays(-1));
  runTasks(world());
  await nextMove();
  await until(next);
  expect([plansOf(arjun), isIn(arjun)]).toEqual([[{ status: 'active', imported: true, day: next }], true]);
});

test('an old list opens nothing twice', async () => {
  await until(next);
  const plan = subscriptionsOf(world()).find(({ buyerId, listed }) => buyerId === arjun && listed)!;
  // Ends the time by hand while the list still names a day 400 days ahead. Leaving and joining
  // again must not hand out those days a second time.
  plan.currentPeriodEnd = new Date().toISOString();
  runTasks(world());
  const member = await callerAs(platform.url, 'member');
  await member(`POST ${C}/leave`);
  await member(`POST ${C}/join`, { acceptRules: true });
  expect([plansOf(arjun)[0]!.status, isIn(arjun)]).toEqual(['cancelled', false]);
});

test('whoever left and has paid again in the old place is in as soon as they come back', async () => {
  const member = await callerAs(platform.url, 'member');
  const comeBack = () => member(`POST ${C}/join`, { acceptRules: true });
  await until(inDays(10));
  const plan = subscriptionsOf(world()).find(({ buyerId, listed }) => buyerId === arjun && listed)!;
  await member(`POST ${C}/leave`);
  // Arjun is out when his time ends and also when the next list arrives. That list alone does not
  // put him back; joining again does.
  plan.currentPeriodEnd = new Date().toISOString();
  runTasks(world());
  await until(inDays(30));
  expect(isIn(arjun)).toBe(false);
  await comeBack();
  const again = { status: 'active', imported: true, day: inDays(30) };
  // The plan object from before is checked on purpose: the same plan goes on, no longer marked to
  // end.
  expect([plansOf(arjun), plan.cancelAtPeriodEnd, isIn(arjun)]).toEqual([[again], false, true]);

  // The route takes the id of the membership, not that of the person. Being taken out by the
  // creator weighs more than leaving: coming back opens nothing, and only a newer list with a
  // later day does.
  const { id } = communityBy(world(), riversideId).members.find(({ personId: who }) => who === arjun)!;
  await creator(`DELETE ${C}/groups/${squad().id}/members/${id}`);
  await member(`POST ${C}/leave`);
  await comeBack();
  expect([plan.cancelAtPeriodEnd, isIn(arjun)]).toEqual([true, false]);
  await until(inDays(60));
  expect([plan.cancelAtPeriodEnd, isIn(arjun)]).toEqual([false, false]);
});

test('whoever has paid in the old place hears three days before their last day, once', async () => {
  // Runs the tasks twice, so a reminder that is sent again on the next run would be counted. The
  // result is the number of reminders so far, from which each check takes away those that were
  // there before.
  const asked = () => {
    runTasks(world());
    runTasks(world());
    return (notificationsOf(world()).get(arjun) ?? []).filter(({ body }) =>
      /^Pay by .* to stay in/.test(body),
    ).length;
  };
  const before = asked();
  const after = async (days: number) => {
    await until(inDays(days));
    return asked() - before;
  };
  // Five days ahead is too early. Two days ahead brings one reminder, the same day listed again
  // brings none, and a different last day brings a second.
  expect([await after(5), await after(2), await after(2), await after(1)]).toEqual([0, 1, 1, 2]);
  // Who has the group for longer by a purchase, or has added a way to pay, has nothing to do.
  const community = communityBy(world(), riversideId);
  const course = soldProduct(community, 'a course');
  // A grant without an end outlasts the listed day, so there is nothing to pay for soon.
  course.grants.push({ personId: arjun, groupId: squad().id, until: null });
  expect(await after(2)).toBe(2);
  course.grants = [];
  // The group itself closes in a day, before the listed time is over, so a reminder to pay would
  // make no sense.
  squad().endsAt = new Date(Date.now() + 86_400_000).toISOString();
  expect(asked() - before).toBe(2);
  squad().endsAt = null;
  const plan = subscriptionsOf(world()).find(({ buyerId, listed }) => buyerId === arjun && listed)!;
  plan.imported = false;
  expect(asked() - before).toBe(2);
  plan.imported = true;
  // The reminder for this last day was due all along: it goes out once the grant, the end of the
  // group and the way to pay are gone. Without this step the checks above could pass for the wrong
  // reason.
  expect(asked() - before).toBe(3);
});

test('the day in the newest list holds, and months that were given stay behind it', async () => {
  await until(inDays(30));
  const plan = subscriptionsOf(world()).find(({ buyerId, listed }) => buyerId === arjun && listed)!;
  addTime(plan, 'a gift', 1);
  // The entry is kept and read again after later lists, so the test counts on the dates being
  // changed in place.
  const gift = timesOf(plan).at(-1)!;
  const begins = () => indiaDate(Date.parse(gift.from));
  await nextMove();
  await until(inDays(60));
  // The gift starts where the listed time ends: it moves to day 60, then back to day 30, and the
  // same list sent twice does not move it again.
  expect(begins()).toBe(inDays(60));
  await until(inDays(30));
  await until(inDays(30));
  expect(begins()).toBe(inDays(30));
  // The list was wrong: what a friend has paid for begins now.
  await until(inDays(-20));
  runTasks(world());
  // With no listed days left the gift starts today, and its end becomes the end of the plan. Arjun
  // therefore stays in the group although the list says his time is over.
  expect([begins(), plan.currentPeriodEnd, isIn(arjun)]).toEqual([indiaDate(), gift.until, true]);
  await until(inDays(30));
  // A corrected list puts its days in front again and pushes the gift back behind them, still
  // within the one plan.
  expect([plansOf(arjun).length, begins(), plan.currentPeriodEnd]).toEqual([1, inDays(30), gift.until]);
});

test('a gift that is used up is not given once more with the next list', async () => {
  await until(inDays(-1));
  await until(inDays(10));
  const plan = subscriptionsOf(world()).find(({ buyerId, listed }) => buyerId === arjun && listed)!;
  addTime(plan, 'a gift', 1);
  const past = (days: number) => new Date(Date.now() - days * 86_400_000).toISOString();
  // The first entry is the time of the list, the second the gift. Both are moved into the past
  // without a gap, from 60 to 40 and from 40 to 10 days ago, and the plan ends with the gift.
  Object.assign(timesOf(plan)[0]!, { from: past(60), until: past(40) });
  Object.assign(timesOf(plan)[1]!, { from: past(40), until: past(10) });
  plan.currentPeriodEnd = past(10);
  runTasks(world());
  await nextMove();
  await until(inDays(30));
  // Day 30 exactly: if the used gift were placed behind the new list once more, the plan would end
  // about a month later.
  expect([plansOf(arjun), isIn(arjun)]).toEqual([
    [{ status: 'active', imported: true, day: inDays(30) }],
    true,
  ]);
});

test('who has added a way to pay is charged once the time is over that a newer list tells', async () => {
  await until(inDays(10));
  const plan = subscriptionsOf(world()).find(({ buyerId, listed }) => buyerId === arjun && listed)!;
  // A plan that is no longer marked as imported is one its owner pays for here. Lists still move
  // its last day, later and sooner, but must not turn it back into an imported one.
  plan.imported = false;
  expect((await until(inDays(40))).invalid).toMatchObject([{ reason: 'has_plan' }]);
  expect(plansOf(arjun)).toEqual([{ status: 'active', imported: false, day: inDays(40) }]);
  await until(inDays(20));
  expect(plansOf(arjun)).toEqual([{ status: 'active', imported: false, day: inDays(20) }]);
});

/**
 * Buys the squad for Arjun and settles the order at once. Returns the plan itself, so tests can
 * change its dates and state directly.
 */
const payHere = () => {
  const { plan, order } = orderPlan(world(), personBy(world(), arjun), squad().productId!);
  settleOrder(world(), order.id, 'upi');
  return plan;
};

test('whoever has a plan here has the time of the list once that ends, also after an earlier list', async () => {
  const brought = { status: 'active', imported: true, day: next };
  // Lets a plan run out without renewing: it is marked to end, its last day becomes now, and the
  // tasks do the rest.
  const end = (plan: StoredSubscription) => {
    Object.assign(plan, { cancelAtPeriodEnd: true, currentPeriodEnd: new Date().toISOString() });
    runTasks(world());
  };
  const first = payHere();
  expect(await until(next)).toMatchObject({ matched: 0, invalid: [{ reason: 'has_plan' }] });
  // The answer to the upload counted no match because of the plan, yet the import lists Arjun as
  // matched: his days are kept for later.
  expect((await creator(`GET ${C}/imports`)).imports[0]).toMatchObject({ matched: 1, listed: 1 });
  end(first);
  expect([plansOf(arjun)[1], isIn(arjun)]).toEqual([brought, true]);

  // An earlier list that has run out must not stop a later one from waiting behind the second
  // plan.
  await until(inDays(-1));
  runTasks(world());
  const second = payHere();
  expect(await until(next)).toMatchObject({ invalid: [{ reason: 'has_plan' }] });
  end(second);
  expect([plansOf(arjun)[1], isIn(arjun)]).toEqual([brought, true]);
  // Whoever was taken out meanwhile stays out.
  await until(inDays(-1));
  runTasks(world());
  const third = payHere();
  await until(next);
  // Takes Arjun out of the group while his own plan still runs. When that plan ends, the waiting
  // time must not bring him back.
  squad().members = squad().members.filter(({ personId: who }) => who !== arjun);
  end(third);
  expect(isIn(arjun)).toBe(false);
});

test('a plan here takes its next payment after the day in the newest list, and a wrong day can be put right', async () => {
  const plan = payHere();
  await until(inDays(90));
  // The listed day moves the end of the plan that was paid here, so the next payment is due after
  // it.
  expect(plansOf(arjun)[0]!.day).toBe(inDays(90));
  await until('31-Dec-2099');
  // The month that was paid here is over before anybody sees it.
  const [own, listed] = timesOf(plan);
  // The paid month and the listed time must keep touching each other, so the end of one and the
  // start of the other get the same instant. The invoice is dated 31 days earlier to match.
  own!.until = listed!.from = new Date().toISOString();
  plan.invoices[0]!.issuedAt = later(own!.until, -31 * DAY_MS);
  runTasks(world());
  await until(inDays(-1));
  runTasks(world());
  // Taking back the wrong day leaves nothing that is paid for, but Arjun is neither charged nor
  // shut out at once: he gets three more days and a word about the payment ahead, and there is
  // still one invoice.
  expect([plansOf(arjun)[0]!.day, plan.invoices.length, isIn(arjun)]).toEqual([inDays(3), 1, true]);
  expect(notificationsOf(world()).get(arjun)![0]!.type).toBe('subscription.payment_ahead');
});

test('a gift stands behind the days of the list, and money that goes back takes none of them', async () => {
  const plan = payHere();
  await until(inDays(90));
  addTime(plan, 'a gift', 1);
  const gift = timesOf(plan).at(-1)!;
  // Three stretches follow each other: the month paid here, the listed days up to day 90, then the
  // gift.
  expect(indiaDate(Date.parse(gift.from))).toBe(inDays(90));
  const end = gift.until;
  refundOrder(world(), plan.invoices[0]!.id, { reason: '', by: personBy(world(), arjun) });
  // The refund takes back the paid month alone. The end of the gift stays where it was, and so
  // does access.
  expect([plan.currentPeriodEnd, isIn(arjun)]).toEqual([end, true]);
});

// Each row gives the state of the plan, its price in paise and whether the group is still open in
// that state. 9e8 milliseconds are a little over ten days, so the grace and the pause are still
// running during the test.
test.each([
  ['was not paid', 100, false, { status: 'past_due', accessUntil: null }],
  ['has to be paid soon', 1e9, true, { status: 'grace', graceEndsAt: later(new Date().toISOString(), 9e8) }],
  [
    'rests, to be charged later',
    100,
    false,
    { status: 'paused', pausedUntil: later(new Date().toISOString(), 9e8) },
  ],
] as const)('a plan that %s gives way to the time of the list', async (_, pricePaise, isOpen, standing) => {
  const { plan, order } = orderPlan(world(), personBy(world(), arjun), squad().productId!);
  settleOrder(world(), order.id, 'upi');
  Object.assign(plan, standing, { currentPeriodEnd: new Date().toISOString() });
  plan.product.pricePaise = pricePaise;
  runTasks(world());
  expect(isIn(arjun)).toBe(isOpen);
  // A day that comes sooner than its own last one takes nothing from them.
  expect((await until(inDays(2))).invalid).toHaveLength(isOpen ? 1 : 0);
  // A day far beyond the plan's own is matched in each of the three states. The old plan is
  // cancelled and an imported one stands second in the list.
  expect(await until(next)).toMatchObject({ matched: 1, invalid: [] });
  expect([plan.status, plansOf(arjun)[1]?.day, isIn(arjun)]).toEqual(['cancelled', next, true]);
  // Nobody pays more than before, nor more than others do.
  const paise = Math.min(pricePaise, squad().price!.pricePaise);
  // The prices 100 and 1e9 lie far apart so that either side of the minimum can be the smaller:
  // the plan's old price or the present one of the group.
  expect(subscriptionsOf(world()).at(-1)!.product.pricePaise).toBe(paise);
});

test.each([
  ['a purchase that opens the group for some days', 30, {}],
  ['a plan from the creator’s website', null, { renews: true }],
])('%s takes none of the list’s time', async (_, accessDays, told) => {
  const community = communityBy(world(), riversideId);
  const course = soldProduct(community, 'a course');
  const buyer = { personId: arjun, boughtAt: new Date().toISOString() };
  letBuyerIn(community, course, buyer, [{ groupId: squad().id, accessDays }]);
  // Turns the grant of the second row into one that renews; the first row adds nothing and keeps
  // its 30 days.
  Object.assign(course.grants[0]!, told);
  await until(next);
  // The grant ends now and is cleared away by the tasks. Arjun is still in, so the listed time was
  // not used up while the grant was open.
  course.grants[0]!.until = new Date().toISOString();
  runTasks(world());
  expect([course.grants, isIn(arjun)]).toEqual([[], true]);
});

test('who pays here once their time is over has a plan that renews', async () => {
  await send([`${phoneOf(arjun)},${next}`]);
  // Ends the imported time first, so the purchase meets a plan that is over and not one that is
  // running. What he buys must not carry the imported mark.
  await send([`${phoneOf(arjun)},${inDays(-1)}`]);
  runTasks(world());
  const { plan, order } = orderPlan(world(), personBy(world(), arjun), squad().productId!);
  settleOrder(world(), order.id, 'upi');
  expect([plan.status, plan.imported, isIn(arjun)]).toEqual(['active', false, true]);
});

test('only the creator’s list opens paid groups, and it names the group where there are several', async () => {
  const row = `${phoneOf(arjun)},${next}`;
  // A moderator's row finds the member and counts as matched, but gives no plan.
  expect(await send([row], await callerAs(platform.url, 'moderator'))).toMatchObject({ matched: 1 });
  expect(plansOf(arjun)).toEqual([]);
  const community = communityBy(world(), riversideId);
  // A second paid group makes a row without a group name ambiguous, so the same row that worked
  // before is now refused with no_group.
  community.groups.push({ ...squad(), id: 'second', name: 'Evening', productId: 'second', members: [] });
  expect((await send([row])).invalid).toEqual([{ line: 2, reason: 'no_group', value: '' }]);
  // Names are compared without regard to case, and one number may be listed for two groups: each
  // row counts as a match.
  expect(await send([`${row},${squad().name.toUpperCase()}`, `${row},Evening`])).toMatchObject({
    matched: 2,
    invalid: [],
  });
  expect([isIn(arjun), groupMember(community.groups.at(-1)!, arjun)?.personId]).toEqual([true, arjun]);
});

test('who is listed while a class opens the group has what is paid for once they leave the class', async () => {
  const community = communityBy(world(), riversideId);
  // The class opens the squad without a limit of days, so the listed time has nothing to open yet.
  // The row is matched, and no plan is made.
  soldProduct(community, 'class').included.push({ groupId: squad().id, accessDays: null });
  recordSale(community, 'class', arjun);
  expect(await send([`${phoneOf(arjun)},${next}`])).toMatchObject({ matched: 1, invalid: [] });
  expect(plansOf(arjun)).toEqual([]);
  // Taking back the sale ends the access through the class. The listed time must step in right
  // then, with no new list and no run of the tasks.
  forgetSale(world(), community, 'class', arjun);
  expect([isIn(arjun), plansOf(arjun)]).toEqual([true, [{ status: 'active', imported: true, day: next }]]);
});

test('whose list calls the last paid day something else hears that everybody is asked to pay', async () => {
  const csv = `Phone,Membership\n${phoneOf(arjun)},${next}`;
  const sendAs = (sender: typeof creator) => sender(`POST ${C}/imports/${running}/rows`, { csv });
  const told = [{ line: 1, reason: 'no_till', value: 'Membership' }];
  expect(await sendAs(creator)).toMatchObject({ matched: 1, invalid: told });
  // The days in a colleague's list never count.
  expect(await sendAs(await callerAs(platform.url, 'moderator'))).toMatchObject({ invalid: [] });
});

test('a number that has paid brings in one person, also when it moves on to another account', async () => {
  const newcomer = await callerAs(platform.url, 'newcomer');
  const phone = phoneOf(arjun);
  await send([`${phone},${next}`]);
  // Both numbers are written straight into the world, so the routes for changing a number play no
  // part. The time has already been given to Arjun, and Pooja must not get it again through the
  // number.
  personBy(world(), arjun).phone = '+919876500000';
  personBy(world(), pooja).phone = phone;
  await newcomer(`POST ${C}/join`, { acceptRules: true });
  expect([isIn(arjun), isIn(pooja)]).toEqual([true, false]);
  // Whose account is gone may begin a new one.
  personBy(world(), arjun).phone = null;
  await newcomer(`POST ${C}/leave`);
  await newcomer(`POST ${C}/join`, { acceptRules: true });
  expect(isIn(pooja)).toBe(true);
});

test('a list that knows somebody by the number they had still brings them their time, once', async () => {
  const old = phoneOf(arjun);
  await send([`${old},${inDays(20)}`]);
  personBy(world(), arjun).phone = '+919876500000';
  // The old number still leads to Arjun, although his account now has another. His one plan is
  // extended to the later day.
  expect(await send([`${old},${next}`])).toMatchObject({ matched: 1 });
  expect(plansOf(arjun)).toMatchObject([{ day: next }]);
  // Old and new number in one list mean the same person, so only one row can count. The one with
  // 20 days is reported as twice, and the later day holds.
  expect((await send([`${old},${inDays(20)}`, `+919876500000,${next}`])).invalid).toMatchObject([
    { line: 2, reason: 'twice' },
  ]);
  expect(plansOf(arjun)).toMatchObject([{ day: next }]);
});

/**
 * Changes Arjun's number through the routes, unlike the tests that write it into the world, so
 * whatever a confirmed change sets off happens too.
 */
const takeNumber = async (phone: string) => {
  const member = await callerAs(platform.url, 'member');
  await member('POST /v1/me/phone-change/start', { phone, password: 'demo-member' });
  await member('POST /v1/me/phone-change/confirm', { code: '123456' });
};

// Both orders are tried, so neither the old number nor the new one can win just by being old or
// new: 90 days must come out each time, in a single plan.
test.each([
  [30, 90],
  [90, 30],
])(
  'listed for %i days with the old number and for %i with the new one, they have the longer',
  async (old, now) => {
    await until(inDays(old));
    await send([`+919876500000,${inDays(now)}`]);
    await takeNumber('+919876500000');
    expect(plansOf(arjun)).toEqual([{ status: 'active', imported: true, day: inDays(90) }]);
  },
);

test('of a couple with one number each has what is listed, once both have a number of their own', async () => {
  const shared = phoneOf(arjun)!;
  await until(inDays(30));
  await takeNumber('+919876500000');
  const newcomer = await callerAs(platform.url, 'newcomer');
  // Pooja now holds the number that the list knows Arjun by. She joins before a list has told the
  // two apart, so she gets nothing from it yet.
  personBy(world(), pooja).phone = shared;
  await newcomer(`POST ${C}/join`, { acceptRules: true });
  // The old list still means the one who has moved on.
  await send([`${shared},${inDays(40)}`]);
  expect([plansOf(arjun)[0]?.day, isIn(pooja)]).toEqual([inDays(40), false]);
  // Once the list also names Arjun's new number, the shared one is free to mean Pooja: he gets 60
  // days, she gets 400 and is in without joining again.
  expect(await send([`${shared},${next}`, `+919876500000,${inDays(60)}`])).toMatchObject({ matched: 2 });
  expect([plansOf(arjun), plansOf(pooja)]).toMatchObject([[{ day: inDays(60) }], [{ day: next }]]);
  expect(isIn(pooja)).toBe(true);
});

test('time that waits behind a plan here goes along to another number', async () => {
  const { plan, order } = orderPlan(world(), personBy(world(), arjun), squad().productId!);
  settleOrder(world(), order.id, 'upi');
  const old = phoneOf(arjun);
  // Arjun has a plan of his own, so these days wait behind it. They must follow him and not the
  // number, which Pooja takes over before they are used.
  await send([`${old},${next}`]);
  await takeNumber('+919876500000');
  const newcomer = await callerAs(platform.url, 'newcomer');
  personBy(world(), pooja).phone = old;
  await newcomer(`POST ${C}/join`, { acceptRules: true });
  // Only now does the waiting time begin, after the number has changed hands, and it has to find
  // Arjun.
  Object.assign(plan, { cancelAtPeriodEnd: true, currentPeriodEnd: new Date().toISOString() });
  runTasks(world());
  expect([plansOf(arjun).at(-1)?.day, isIn(arjun), isIn(pooja)]).toEqual([next, true, false]);
});

test('whoever came in without a number has what they paid for once they add it', async () => {
  const newcomer = await callerAs(platform.url, 'newcomer');
  const phone = phoneOf(pooja);
  await send([`${phone},${next}`]);
  // Without a number nothing links her to the list, so joining brings her into the community but
  // not into the group.
  personBy(world(), pooja).phone = null;
  await newcomer(`POST ${C}/join`, { acceptRules: true });
  expect(isIn(pooja)).toBe(false);
  const { challengeId } = await newcomer('POST /v1/me/phone', { phone });
  await newcomer('POST /v1/me/phone/confirm', { challengeId, code: '123456' });
  // Confirming the number opens the group by itself; she does not have to join a second time.
  expect(isIn(pooja)).toBe(true);
});

test('a list opens a group that waits for the verification of its creator, and none that is not made yet', async () => {
  const community = communityBy(world(), riversideId);
  const sold = squad();
  // Kept before the group is replaced, because the waiting group needs the price and has none of
  // its own on sale.
  const { price } = sold;
  // With no paid group left there is nothing the list could open, so the row is refused. Even so
  // it lets its owner past the approval at the door, as the join below shows.
  community.groups = community.groups.filter(({ type }) => type !== 'premium');
  community.entry = 'approval';
  const row = `${phoneOf(pooja)},${next}`;
  expect((await send([row])).invalid).toMatchObject([{ line: 2, reason: 'no_paid_group' }]);
  const newcomer = await callerAs(platform.url, 'newcomer');
  expect((await newcomer(`POST ${C}/join`, { acceptRules: true })).outcome).toBe('joined');

  // A group that waits for verification has no price and no product yet, only the price it will
  // have. It keeps the id of the squad, so isIn and plansOf go on finding it.
  const unsold = { price: null, productId: null, waitingPricePaise: price!.pricePaise };
  const waiting = { ...sold, ...unsold, members: [] };
  community.groups.push(waiting);
  expect((await send([row])).invalid).toEqual([]);
  // She is in without a plan, as there is no product to have a plan for.
  expect([isIn(pooja), plansOf(pooja)]).toEqual([true, []]);
  // A wrong day is put right.
  await send([`${phoneOf(pooja)},${inDays(-1)}`]);
  // While the group waits, a corrected list takes the access away at once, without a run of the
  // tasks.
  expect(isIn(pooja)).toBe(false);
  await send([row]);
  await creator(`POST ${C}/niche/paid-pending/${sold.id}/enable`);
  // Putting the group on sale turns the waiting time into a regular imported plan with the listed
  // day, and she stays in throughout.
  expect([isIn(pooja), plansOf(pooja)]).toEqual([true, [{ status: 'active', imported: true, day: next }]]);

  // One that still waits beside it leaves no doubt which one a list means.
  community.groups.push({ ...waiting, ...unsold, id: 'other', name: 'Other' });
  // One group on sale and one that waits are not ambiguous, unlike two on sale: a row without a
  // group name is still accepted.
  expect((await send([row])).invalid).toEqual([]);
});
