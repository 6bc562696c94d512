/** @jest-environment node */
import { callerAs } from '@/scripts/lib/callerAs';

import { memberView } from '../communities/members';
import { dmSettingsOf } from '../direct/dmThreads';
import { runTasks } from '../frame/everySecond';
import { demoId } from '../frame/ids';
import { isRefused } from '../frame/Refusal';
import { noteRemoval } from '../groups/joinRequests';
import { learnerAccess } from '../courses/courseView';
import { coursesOf } from '../courses/storedCourses';
import { couponsOf, discountFor, OPEN_COUPON } from '../money/coupons';
import { subscriptionView } from '../money/groupPlans';
import { maySee } from '../market/shop';
import { productsOf } from '../market/storedProducts';
import { closeAccess } from '../money/planAccess';
import { charge } from '../money/planTime';
import { subscriptionsOf } from '../money/storedSubscriptions';
import { notificationsOf } from '../people/notifications';
import { type RunningService, startService } from '../startService';
import { communityBy, groupBy, groupMember, membershipOf, personBy } from '../world/access';
import { personId } from '../world/people';
import { outsideOf } from './connectedApps';
import { planMappingOf } from './integrations';

let platform: RunningService;
// Each test gets a service of its own, so it may change the world freely and need not undo
// anything. Port 0 lets the system choose a free port.
beforeEach(async () => void (platform = await startService({ port: 0 })));
afterEach(() => platform.stop());

// The columns are the status of the website's plan, whether the person was taken out of the group
// before, whether they end up in it and, where it matters, how the community lets people in.
// Without the last one, entry is by approval.
test.each([
  ['who joins with the number of a running plan has what it opens', 'active', false, true],
  ['a plan that has ended opens nothing', 'expired', false, false],
  ['whoever was just taken out of a group stays out', 'active', true, false],
  [
    'whoever pays for a group on the website does not pay again at the door',
    'active',
    false,
    true,
    'payment',
  ],
] as const)('%s', async (_, status, wasTakenOut, isIn, entry: 'approval' | 'payment' = 'approval') => {
  const { world } = platform.service;
  const ledger = communityBy(world, demoId('community ledger'));
  const lounge = groupBy(ledger, demoId('group ledger plan'));
  const [course] = coursesOf(communityBy(world, demoId('community chalk')));
  // The course is borrowed from another community. The spread copies only the top level, so it
  // needs a Map of students and lists of plans of its own; otherwise both courses would share
  // them.
  coursesOf(ledger).push({ ...course!, id: 'letters', students: new Map(), plans: [], pastPlans: [] });
  planMappingOf(ledger).setup!.mappings[0]!.courseIds = ['letters'];
  const pooja = personBy(world, personId('pooja'));
  // A row without a membershipId belongs to nobody here yet. Giving it Pooja's phone number is
  // what lets the join below find it.
  const row = outsideOf(ledger).find(({ membershipId }) => !membershipId)!;
  Object.assign(row, { phone: pooja.phone, status });
  if (wasTakenOut) noteRemoval(lounge, pooja.id);
  ledger.entry = entry;

  const newcomer = await callerAs(platform.url, 'newcomer');
  const { outcome } = await newcomer(`POST /v1/communities/${ledger.id}/join`, { acceptRules: true });
  // An active plan lets the person in at once, past approval and payment alike. With an expired
  // one the same request waits for approval.
  expect(outcome).toBe(status === 'active' ? 'joined' : 'pending_approval');
  expect(groupMember(lounge, pooja.id) !== undefined).toBe(isIn);
  const isPaid = status === 'active';
  // Only a plan that is active gets tied to the new membership. Being taken out of the lounge
  // changes neither this nor the course: in that row the plan is tied and the course is open, and
  // the group alone stays shut.
  expect(row.membershipId !== null).toBe(isPaid);
  expect(learnerAccess(coursesOf(ledger).at(-1)!, pooja.id).level).toBe(isPaid ? 'full' : 'none');
});

const DAY = 86_400_000;
/**
 * Negative days lie in the past, so inDays(-4) is the moment four days ago, as an ISO string.
 */
const inDays = (days: number) => new Date(Date.now() + days * DAY).toISOString();

test('what a plan opens follows the website and the creator’s list, also for those who are here already', async () => {
  const { world } = platform.service;
  const ledger = communityBy(world, demoId('community ledger'));
  const lounge = groupBy(ledger, demoId('group ledger plan'));
  const deep = groupBy(ledger, demoId('group ledger deep'));
  const [arjun, harpreet] = [personId('arjun'), personId('harpreet')];
  const [course] = coursesOf(communityBy(world, demoId('community chalk')));
  const letters = { ...course!, id: 'letters', students: new Map(), plans: [], pastPlans: [] };
  // The 30 days are there to be overruled: access that comes from the website's plan must show no
  // date of expiry further down.
  coursesOf(ledger).push({ ...letters, expiresAfterDays: 30 });
  const [mapping] = planMappingOf(ledger).setup!.mappings;
  // A copy of a plan that exists, with Arjun's number and no membership. It is pushed only after
  // the first check, so that the difference it makes can be seen.
  const plan = {
    ...outsideOf(ledger)[0]!,
    id: 'new',
    phone: personBy(world, arjun).phone!,
    membershipId: null,
  };
  // Plans take effect when the tasks run, so they run before each look. The answer is in the order
  // lounge, deep dive, course.
  const has = (who: string) => {
    runTasks(world);
    const isIn = [lounge, deep].map((group) => groupMember(group, who) !== undefined);
    return [...isIn, learnerAccess(coursesOf(ledger).at(-1)!, who).level === 'full'];
  };
  expect(has(arjun)).toEqual([false, false, false]);
  outsideOf(ledger).push(plan);
  expect(has(arjun)).toEqual([true, false, false]);
  // The list is changed in place while both plans are running. Arjun's went from nothing to the
  // lounge a moment ago; now both people have all three without joining or paying again.
  Object.assign(mapping!, { groupIds: [lounge.id, deep.id], courseIds: ['letters'] });
  expect([has(arjun), has(harpreet)]).toEqual([Array(3).fill(true), Array(3).fill(true)]);
  // It is theirs for as long as they pay, not for the days of whoever buys it.
  expect(learnerAccess(coursesOf(ledger).at(-1)!, arjun).expiresAt).toBeNull();

  // Arjun's own plan for the deep dive was not paid: nobody pays twice for what is open.
  const own = subscriptionsOf(world).find(
    ({ buyerId, group }) => buyerId === arjun && group?.id === deep.id,
  )!;
  expect(subscriptionView(world, own).refusal?.code).toBe('subscription.already_active');

  const member = await callerAs(platform.url, 'member');
  const tellsOf = async () =>
    (await member('GET /v1/me/entitlements')).entitlements.filter(
      ({ groupId }: { groupId: string }) => groupId === lounge.id,
    );
  expect(await tellsOf()).toEqual([]);
  // Whether a member counts as paying follows the plan on the website: Kabir's is running, Rohit's
  // is over.
  const pays = (who: 'kabir' | 'rohit') =>
    memberView(world, ledger, membershipOf(ledger, personId(who))!).paying;
  expect([pays('kabir'), pays('rohit')]).toEqual([true, false]);

  // Its last days, and five more after a missed payment, are theirs.
  Object.assign(plan, { status: 'cancelled', endsAt: inDays(-4) });
  expect(has(arjun)).toEqual([true, true, true]);
  const told = () =>
    notificationsOf(world)
      .get(arjun)!
      .filter(({ type }) => type === 'group.access_ends');
  // The elements are worked out from left to right: the count, another run of the tasks inside
  // has, and the count again. It stays at 2, with two groups on the list, so a further run tells
  // nothing twice.
  expect([told().length, has(arjun), told().length]).toEqual([2, [true, true, true], 2]);
  ledger.communityStatus = 'suspended';
  // The short waits let real time pass between the runs, so that they do not fall on the same
  // millisecond. Neither run may add a notice while the community is suspended.
  for (const ms of [5, 5]) {
    await new Promise((done) => setTimeout(done, ms));
    runTasks(world);
  }
  expect(told()).toHaveLength(2);
  ledger.communityStatus = 'active';
  // The list of entitlements was empty for this group while the plan had no end. Now that it has
  // one, the entry appears with its date.
  expect(await tellsOf()).toMatchObject([{ endsAt: expect.any(String) }]);
  plan.endsAt = inDays(-6);
  expect(has(arjun)).toEqual([false, false, false]);

  // Harpreet pays for the deep dive here, too.
  outsideOf(ledger).find(({ name }) => name === 'Harpreet Singh')!.status = 'expired';
  // The lounge and the course came from the website alone and go with it. The deep dive stays
  // because a plan here pays for it.
  expect(has(harpreet)).toEqual([false, true, false]);
});

test('a plan pays for one person, whoever has their number next', async () => {
  const { world } = platform.service;
  const ledger = communityBy(world, demoId('community ledger'));
  const newcomer = await callerAs(platform.url, 'newcomer');
  const harpreet = personBy(world, personId('harpreet'));
  // Pooja takes over the number that stands in Harpreet's row, and Harpreet gets another. The row
  // is tied to Harpreet's membership already, so the number alone must not win it for Pooja.
  personBy(world, personId('pooja')).phone = outsideOf(ledger).find(
    ({ name }) => name === 'Harpreet Singh',
  )!.phone;
  harpreet.phone = '+919876500000';
  // Entry by approval makes the outcome telling: if the plan were taken for Pooja's, the answer
  // would be joined and not pending_approval.
  ledger.entry = 'approval';
  const joined = await newcomer(`POST /v1/communities/${ledger.id}/join`, { acceptRules: true });
  expect(joined.outcome).toBe('pending_approval');
});

test('a plan with a wrong number is theirs whose number the website tells afterwards', async () => {
  const { world } = platform.service;
  const ledger = communityBy(world, demoId('community ledger'));
  const lounge = groupBy(ledger, demoId('group ledger plan'));
  const newcomer = await callerAs(platform.url, 'newcomer');
  const [harpreet, pooja] = [personId('harpreet'), personId('pooja')];
  // Runs the tasks first and then tells of Harpreet and Pooja, in this order, whether they are in
  // the lounge.
  const isIn = () => {
    runTasks(world);
    return [harpreet, pooja].map((who) => groupMember(lounge, who) !== undefined);
  };
  const row = outsideOf(ledger).find(({ name }) => name === 'Harpreet Singh')!;
  ledger.entry = 'approval';
  expect(isIn()).toEqual([true, false]);
  row.phone = personBy(world, pooja).phone!;
  // It may as well be a new number of Harpreet's own.
  expect(isIn()).toEqual([true, false]);
  // The new number moves nothing by itself. Only when somebody who has it joins does the plan pass
  // over: Pooja comes in without approval, and Harpreet is out at the next run.
  const joined = await newcomer(`POST /v1/communities/${ledger.id}/join`, { acceptRules: true });
  expect([joined.outcome, isIn()]).toEqual(['joined', [false, true]]);
});

test('whoever has the same plan takes none from somebody else for whom they pay with their own number', () => {
  const { world } = platform.service;
  const ledger = communityBy(world, demoId('community ledger'));
  const lounge = groupBy(ledger, demoId('group ledger plan'));
  const [harpreet, divya] = [personId('harpreet'), personId('divya')];
  // Rows are found by the name on them because the test changes the phone numbers.
  const rowOf = (who: string) =>
    outsideOf(ledger).find(({ name }) => name === personBy(world, who).displayName)!;
  const isIn = () => {
    runTasks(world);
    return [harpreet, divya].map((who) => groupMember(lounge, who) !== undefined);
  };
  personBy(world, divya).phone = rowOf(divya).phone;
  expect(isIn()).toEqual([true, true]);
  // Both rows now have Divya's number. Divya has a plan already, so Harpreet's row stays with
  // Harpreet, unlike in the test before, where the number belonged to somebody without a plan.
  rowOf(harpreet).phone = rowOf(divya).phone;
  expect(isIn()).toEqual([true, true]);
});

test('whoever pays late on the website finds open again what comes with the group, too', async () => {
  const { world } = platform.service;
  const ledger = communityBy(world, demoId('community ledger'));
  const deep = groupBy(ledger, demoId('group ledger deep'));
  const [kabir, plan] = [personId('kabir'), outsideOf(ledger).find(({ name }) => name === 'Kabir Malhotra')!];
  planMappingOf(ledger).setup!.mappings[0]!.groupIds = [deep.id];
  runTasks(world);
  const creator = await callerAs(platform.url, 'creator2');
  // This group is synced to the product of the deep dive and is not on the website's list itself.
  // Kabir can get into it only by way of the deep dive, which the list does name.
  const { id } = await creator(`POST /v1/communities/${ledger.id}/groups`, {
    id: '33333333-3333-4333-8333-333333333333',
    name: 'Video room',
    type: 'public',
    joinMode: 'synced',
    syncedPlanIds: [deep.productId],
  });
  // Writes what the website tells into Kabir's row, runs the tasks and looks at the deep dive and
  // the synced group, in this order.
  const isIn = (told: object) => {
    Object.assign(plan, told);
    runTasks(world);
    return [deep, groupBy(ledger, id)].map((group) => groupMember(group, kabir) !== undefined);
  };
  expect(isIn({})).toEqual([true, true]);
  // Nine days past the end is beyond the five days that are still open, so both groups close.
  // Paying later must open both again, not just the one on the list.
  expect(isIn({ status: 'expired', endsAt: inDays(-9) })).toEqual([false, false]);
  expect(isIn({ status: 'active', endsAt: null })).toEqual([true, true]);
});

test.each([
  ['was not paid', { status: 'past_due', accessUntil: inDays(3) }],
  ['goes on after a break', { status: 'paused', isClosed: true, pausedUntil: inDays(-1) }],
] as const)('a plan here that %s takes no money for what the website’s plan keeps open', (_, standing) => {
  const { world } = platform.service;
  const ledger = communityBy(world, demoId('community ledger'));
  const deep = groupBy(ledger, demoId('group ledger deep'));
  const harpreet = personId('harpreet');
  const plan = subscriptionsOf(world).find(
    (each) => each.buyerId === harpreet && each.group?.id === deep.id,
  )!;
  // Pushed, not replaced: the website's plan goes on opening the lounge and now opens the deep
  // dive as well, for which Harpreet has a plan here.
  planMappingOf(ledger).setup!.mappings[0]!.groupIds.push(deep.id);
  runTasks(world);
  // The paid period ended yesterday, so a payment would be due now. The standing is written
  // together with it, before the tasks run, so that they meet a plan that is unpaid or whose break
  // is over.
  Object.assign(plan, { currentPeriodEnd: inDays(-1) }, standing);
  runTasks(world);
  expect(notificationsOf(world).get(harpreet) ?? []).not.toContainEqual(
    expect.objectContaining({ type: 'subscription.unpaid' }),
  );
  // The status is unchanged, the one invoice is still the only one, and paying by hand is refused,
  // too.
  expect([plan.status, plan.invoices.length, subscriptionView(world, plan).refusal?.code]).toEqual([
    standing.status,
    1,
    'subscription.already_active',
  ]);
  // A group that comes with the plan here alone is worth its money.
  const more = ledger.groups.find(
    ({ id, members }) => id !== deep.id && !members.some((each) => each.personId === harpreet),
  )!;
  // With the synced group the plan here opens something that the website's plan does not, so the
  // refusal goes away.
  more.syncedPlanIds = [deep.productId!];
  expect(subscriptionView(world, plan).refusal).toBeNull();
  // But only they decide that.
  Object.assign(plan, standing);
  runTasks(world);
  expect(plan.invoices).toHaveLength(1);
  // Access is closed before the charge, so that being in the synced group afterwards is owed to
  // the payment.
  closeAccess(world, plan);
  charge(world, plan);
  expect(groupMember(more, harpreet)).toBeDefined();
});

// Each row has what the website tells, the status of the plan here after its period has ended, and
// the number of invoices by then. An end 300 days off pauses the plan just as one that renews
// does; with an end in 9 days it is charged again and has two.
test.each([
  ['renews there', {}, 'paused', 1],
  ['is paid there for a year', { status: 'cancelled', endsAt: inDays(300) }, 'paused', 1],
  ['ends there soon', { status: 'cancelled', endsAt: inDays(9) }, 'active', 2],
])(
  'whoever has a plan on both sides is charged here by what the website tells: it %s',
  async (_, told, status, bills) => {
    const { world } = platform.service;
    const ledger = communityBy(world, demoId('community ledger'));
    const deep = groupBy(ledger, demoId('group ledger deep'));
    const harpreet = personId('harpreet');
    const plan = subscriptionsOf(world).find(
      (each) => each.buyerId === harpreet && each.group?.id === deep.id,
    )!;
    const website = outsideOf(ledger).find(({ name }) => name === 'Harpreet Singh')!;
    planMappingOf(ledger).setup!.mappings[0]!.groupIds.push(deep.id);
    Object.assign(website, told);
    runTasks(world);
    // They read beforehand what becomes of it.
    expect(subscriptionView(world, plan).status).toBe(status);
    // Moves the end of the period to yesterday, so that the next run has to decide between pausing
    // and charging. The status it reaches must be the one that was shown beforehand.
    plan.currentPeriodEnd = inDays(-1);
    runTasks(world);
    expect([plan.status, plan.invoices.length, groupMember(deep, harpreet) !== undefined]).toEqual([
      status,
      bills,
      true,
    ]);
    // Now the website's plan is over, and the five days after it as well. The deep dive stays open
    // only if the second invoice was made here; in either case nothing stands in the way of paying
    // here again.
    Object.assign(website, { status: 'expired', endsAt: inDays(-9) });
    runTasks(world);
    expect([groupMember(deep, harpreet) !== undefined, subscriptionView(world, plan).refusal]).toEqual([
      bills === 2,
      null,
    ]);
  },
);

test('who read that a plan here is paused, and ends the website’s, hears of its next payment', () => {
  const { world } = platform.service;
  const ledger = communityBy(world, demoId('community ledger'));
  const harpreet = personId('harpreet');
  const plan = subscriptionsOf(world).find(
    ({ buyerId, productId }) =>
      buyerId === harpreet && productId === groupBy(ledger, demoId('group ledger deep')).productId,
  )!;
  plan.product.interval = 'month';
  // Issued 28 days ago and ending in 2, the period is about a month long, which fits the interval
  // set above. The next payment is thus near enough to be announced.
  plan.invoices[0]!.issuedAt = inDays(-28);
  plan.currentPeriodEnd = inDays(2);
  const told = () =>
    (notificationsOf(world).get(harpreet) ?? []).filter(({ type }) => type === 'subscription.payment_ahead');
  planMappingOf(ledger).setup!.mappings[0]!.groupIds.push(plan.group!.id);
  // While the website's plan renews, no payment is coming here, so none is announced.
  runTasks(world);
  expect(told()).toEqual([]);
  const website = outsideOf(ledger).find(({ name }) => name === 'Harpreet Singh')!;
  // An end in 9 days is later than the end of the period here in 2 days, and yet the plan here
  // goes on. Its payment is ahead again, and the notice that was held back must still come.
  Object.assign(website, { status: 'cancelled', endsAt: inDays(9) });
  runTasks(world);
  expect(told()).toHaveLength(1);
});

test('whoever has paid on the website, and is not here yet, joins instead of paying for the group or course again', async () => {
  const { world } = platform.service;
  const ledger = communityBy(world, demoId('community ledger'));
  const deep = groupBy(ledger, demoId('group ledger deep'));
  const plan = outsideOf(ledger).find(({ membershipId }) => !membershipId)!;
  // Only a course with a price will do, since the test asks whether its product can be bought.
  const [sold] = coursesOf(communityBy(world, demoId('community chalk'))).filter(({ price }) => price);
  // The same object is pushed into the ledger and read at the end, so what joining does to its
  // students shows here.
  const course = { ...sold!, id: 'letters', productId: 'letters', students: new Map(), plans: [] };
  coursesOf(ledger).push(course);
  const [mapping] = planMappingOf(ledger).setup!.mappings;
  Object.assign(mapping!, { groupIds: [deep.id], courseIds: [course.id] });
  const newcomer = await callerAs(platform.url, 'newcomer');
  // Asks for both products as the newcomer and keeps the codes of refusal: undefined means that it
  // can be bought.
  const refusals = () =>
    Promise.all(
      [deep, course].map(
        async ({ productId }) => (await newcomer(`GET /v1/products/${productId}`)).refusal?.code,
      ),
    );
  expect(await refusals()).toEqual([undefined, undefined]);
  plan.phone = personBy(world, personId('pooja')).phone!;
  // The phone number is enough for the refusal, before there is any membership. Joining then opens
  // both without a payment.
  expect(await refusals()).toEqual(Array(2).fill('subscription.already_active'));
  await newcomer(`POST /v1/communities/${ledger.id}/join`, { acceptRules: true });
  expect(groupMember(deep, personId('pooja'))).toBeDefined();
  expect(learnerAccess(course, personId('pooja')).level).toBe('full');
});

test('whoever goes on paying on the website hears once what its plan opens here no longer', async () => {
  const { world } = platform.service;
  const ledger = communityBy(world, demoId('community ledger'));
  const [sold] = coursesOf(communityBy(world, demoId('community chalk')));
  coursesOf(ledger).push({ ...sold!, id: 'letters', students: new Map(), plans: [], pastPlans: [] });
  const creator = await callerAs(platform.url, 'creator2');
  const [mapping] = planMappingOf(ledger).setup!.mappings;
  // The list goes through the creator's own request, not straight into the world. Every call
  // starts from the mapping read above and changes only what it is given.
  const open = async (change: object) => {
    const mappings = [{ ...mapping!, ...change }];
    await creator(`PUT /v1/communities/${ledger.id}/integrations/subscription-api/mappings`, { mappings });
    // Two runs, because a notice that is sent at each run would show up twice in the lists below.
    for (const _ of [1, 2]) runTasks(world);
    return (['harpreet', 'rohit'] as const).map((who) =>
      (notificationsOf(world).get(personId(who)) ?? []).flatMap(({ type }) =>
        type === 'group.access_ends' || type === 'course.closes' ? type : [],
      ),
    );
  };
  // Rohit’s plan is over.
  expect(await open({ courseIds: ['letters'] })).toEqual([[], []]);
  // This change names no course, so the one added before falls off the list again together with
  // the groups. Harpreet therefore hears of both, once each, and Rohit of nothing.
  expect(await open({ groupIds: [] })).toEqual([['course.closes', 'group.access_ends'], []]);
});

test('whoever the website moves to a new price keeps what they have, whatever the list names', async () => {
  const { world } = platform.service;
  const ledger = communityBy(world, demoId('community ledger'));
  const lounge = groupBy(ledger, demoId('group ledger plan'));
  const harpreet = personId('harpreet');
  const creator = await callerAs(platform.url, 'creator2');
  const { mappings } = planMappingOf(ledger).setup!;
  // Sends the list as the creator, runs the tasks and tells whether Harpreet is still in the
  // lounge.
  const listed = async (...plans: object[]) => {
    const path = `/v1/communities/${ledger.id}/integrations/subscription-api/mappings`;
    await creator(`PUT ${path}`, { mappings: plans });
    runTasks(world);
    return groupMember(lounge, harpreet) !== undefined;
  };
  expect(await listed(...mappings)).toBe(true);
  const plan = outsideOf(ledger).find(({ name }) => name === 'Harpreet Singh')!;
  // The list does not know this plan. An unknown one keeps what it opened before; it is not read
  // as a plan that opens nothing.
  plan.externalPlanId = 'plan_2028';
  expect(await listed(...mappings)).toBe(true);
  const dearer = { ...mappings[0]!, externalPlanId: 'plan_2029' };
  // The creator writes the new plan over the old one, and not everybody is moved on the same day.
  expect(await listed(dearer)).toBe(true);
  plan.externalPlanId = 'plan_2029';
  expect(await listed(dearer)).toBe(true);
  // Here the list does name the plan that Harpreet is on, and names no groups for it. That is a
  // decision, and so the lounge closes.
  expect(await listed({ ...dearer, groupIds: [] })).toBe(false);
});

test('whoever pays anew on the website, at a price that the list does not name yet, keeps what they have', () => {
  const { world } = platform.service;
  const ledger = communityBy(world, demoId('community ledger'));
  const lounge = groupBy(ledger, demoId('group ledger plan'));
  const harpreet = personId('harpreet');
  const plan = outsideOf(ledger).find(({ name }) => name === 'Harpreet Singh')!;
  const isIn = (told: object) => {
    Object.assign(plan, told);
    runTasks(world);
    return groupMember(lounge, harpreet) !== undefined;
  };
  // Copied before the old plan is changed, so it is still active. It has no membership yet and a
  // price that the list does not name.
  const renewed = { ...plan, id: 'renewed', externalPlanId: 'plan_2028', membershipId: null };
  expect(isIn({ status: 'expired', endsAt: inDays(-1) })).toBe(true);
  outsideOf(ledger).push(renewed);
  // The first look is within the five days after the old plan's end, the second after them. From
  // then on only the new plan can be what keeps the lounge open.
  expect([isIn({}), isIn({ endsAt: inDays(-9) })]).toEqual([true, true]);
  // With both plans over for nine days nothing is left to carry the access on.
  Object.assign(renewed, { status: 'expired', endsAt: inDays(-9) });
  expect(isIn({})).toBe(false);
  // Something else there, paid long after it, brings nothing of it back.
  outsideOf(ledger).push({ ...renewed, id: 'newsletter', status: 'active', endsAt: null });
  expect(isIn({})).toBe(false);
});

test('whoever pays on the website for a group without a price here is a paying member', async () => {
  const { world } = platform.service;
  const ledger = communityBy(world, demoId('community ledger'));
  // A group that is not premium, so being in it does not by itself make anybody a paying member.
  // Only the plan on the website can.
  const free = ledger.groups.find(({ type, archivedAt }) => type !== 'premium' && !archivedAt)!;
  ledger.entry = 'open';
  planMappingOf(ledger).setup!.mappings[0]!.groupIds = [free.id];
  dmSettingsOf(ledger).whoCanMessage = 'premium';
  const pooja = personBy(world, personId('pooja'));
  const newcomer = await callerAs(platform.url, 'newcomer');
  await newcomer(`POST /v1/communities/${ledger.id}/join`, { acceptRules: true });
  const { id: productId } = productsOf(ledger)[0]!;
  const sale = { sold: 'product' as const, productId, unitPricePaise: 10_000 };
  const coupon = {
    ...OPEN_COUPON,
    id: 'payers',
    code: 'PAYERS',
    discountType: 'percent',
    value: 10,
  } as const;
  couponsOf(ledger).push({ ...coupon, audience: 'any_paid' });
  // Three places ask whether somebody pays: direct messages, a product for paid members and a
  // coupon for them. They are checked together so that they cannot come to different answers.
  const isPaying = async () => [
    (await newcomer(`GET /v1/communities/${ledger.id}/dm`)).whyNot === null,
    maySee(ledger, { ...productsOf(ledger)[0]!, visibility: 'paid_members' }, pooja),
    !isRefused(() => discountFor(world, ledger, pooja, 'PAYERS', [sale])),
  ];
  // Pooja has joined already but has no plan, so all three say no. This shows that it is the plan,
  // not the membership, that turns them.
  const before = await isPaying();
  outsideOf(ledger).push({ ...outsideOf(ledger)[0]!, id: 'new', phone: pooja.phone!, membershipId: null });
  runTasks(world);
  expect([before, await isPaying()]).toEqual([Array(3).fill(false), Array(3).fill(true)]);
});

test('whoever has another number here since has what they pay for anew on the website with the old one', () => {
  const { world } = platform.service;
  const ledger = communityBy(world, demoId('community ledger'));
  const lounge = groupBy(ledger, demoId('group ledger plan'));
  const harpreet = personBy(world, personId('harpreet'));
  const before = outsideOf(ledger).find(({ name }) => name === harpreet.displayName)!;
  const isIn = () => {
    runTasks(world);
    return groupMember(lounge, harpreet.id) !== undefined;
  };
  expect(isIn()).toBe(true);
  // From here on Harpreet's number differs from the one on the website. The old plan ended ten
  // days ago, so its access is over as well.
  harpreet.phone = '+919876500000';
  Object.assign(before, { status: 'expired', endsAt: inDays(-10) });
  expect(isIn()).toBe(false);
  // The new plan comes with the old number and no membership, so Harpreet's present number does
  // not lead to it. What it shares with Harpreet is what stands in the ended row.
  outsideOf(ledger).push({ ...before, id: 'anew', status: 'active', endsAt: null, membershipId: null });
  expect(isIn()).toBe(true);
});

test('the creator hears once of a new plan on the website, and of none that she has chosen for', () => {
  const { world } = platform.service;
  const ledger = communityBy(world, demoId('community ledger'));
  // This is the live list, so the push and the pop below change what the tasks read.
  const { mappings } = planMappingOf(ledger).setup!;
  // Adds a running plan with the given price and runs the tasks at once, so each payment is seen
  // on its own.
  const pay = (id: string, externalPlanId: string) => {
    outsideOf(ledger).push({ ...outsideOf(ledger)[0]!, id, externalPlanId, phone: '+919900012099' });
    runTasks(world);
  };
  pay('first', 'plan_2028');
  // A second payer at the same price must not bring a second notice.
  pay('second', 'plan_2028');
  // The price is on the list before anybody pays it, so there is nothing to tell. Taking it off
  // afterwards must not bring the notice late, either.
  mappings.push({ ...mappings[0]!, externalPlanId: 'plan_2029' });
  pay('third', 'plan_2029');
  mappings.pop();
  runTasks(world);
  const told = notificationsOf(world).get(ledger.creatorId)!;
  // Other notices are filtered out, and the titles show that the one that is left is about
  // plan_2028.
  expect(told.filter(({ type }) => type === 'community.new_outside_plan').map(({ title }) => title)).toEqual([
    `${ledger.name} · plan_2028`,
  ]);
});
