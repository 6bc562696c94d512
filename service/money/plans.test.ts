/** @jest-environment node */
import type { JoinRequest } from '@/contract/members';
import { callerAs } from '@/scripts/lib/callerAs';

import { batchesOf, type StoredBatch } from '../batches/storedBatches';
import { entryProductOf } from '../communities/entryProduct';
import { forgetSale, letBuyerIn, recordSale, soldProduct } from './bought';
import { eventsOf } from '../events/storedEvents';
import { runTasks } from '../frame/everySecond';
import { demoId } from '../frame/ids';
import { keep } from '../frame/keptFor';
import { removalsOf } from '../groups/joinRequests';
import { DAY_MS, later } from '../frame/indiaDays';
import { notificationsOf } from '../people/notifications';
import { deletionOf } from '../signIn/enter';
import { type RunningService, startService } from '../startService';
import { addToGroup, communityBy, groupMember, membershipOf, personBy } from '../world/access';
import { personId } from '../world/people';
import { paymentBy } from './gateway';
import { orderPlan, subscriptionView } from './groupPlans';
import { orderRecord } from './makeOrder';
import { addTime, cutTime, timesOf } from './planTime';
import { refundOrder } from './refundOrder';
import { settleOrder } from './settleOrder';
import { ordersOf } from './storedOrders';
import { monthsLater, movedEnd, type StoredSubscription, subscriptionsOf } from './storedSubscriptions';

const C = `/v1/communities/${demoId('community riverside')}`;
const squadId = demoId('group riverside squad');

/**
 * One server serves the whole file. It is started once, and the data behind it is reset before
 * each test, so a test may bend the world as it likes without cleaning up.
 */
let platform: RunningService;
let creator: Awaited<ReturnType<typeof callerAs>>;
/** Arjun. */
let member: Awaited<ReturnType<typeof callerAs>>;
/**
 * These are functions because `platform` is set in `beforeAll`, after this module has been read. A
 * test that keeps a plan or a group in a variable keeps the live record: what it changes there is
 * what the service sees.
 */
const world = () => platform.service.world;
const riverside = () => communityBy(world(), demoId('community riverside'));
const squad = () => riverside().groups.find(({ id }) => id === squadId)!;
const [arjun, meera, neha] = [personId('arjun'), personId('meera'), personId('neha')];
/**
 * Found by buyer and group, whatever its status, so it still answers after the plan was cancelled.
 * It finds nothing once a test gives the plan another buyer; whatever is needed from it has to be
 * read before.
 */
const planOfNeha = () =>
  subscriptionsOf(world()).find(({ buyerId, group }) => buyerId === neha && group?.id === squadId)!;
/**
 * Orders without `paidAt` don't count here. The tests read the earlier bill at index 0 and the
 * newest one at the end.
 */
const billsOfNeha = () =>
  ordersOf(world()).filter(({ items, paidAt }) => paidAt && items[0]?.ref === planOfNeha().id);
/**
 * A negative number of days lies ahead: `ago(-30)` is thirty days from now, and `ago(0)` is a day
 * that has just come.
 */
const ago = (days: number) => later(new Date().toISOString(), -days * DAY_MS);

/** The same plan for Arjun, who has none. */
function planOfArjun(own: Partial<StoredSubscription> = {}) {
  // A deep copy, so that a test can change the price or the invoices of this plan and leave the
  // first one as it was. `own` is spread last and may replace even the id. It makes a plan alone:
  // whoever should also sit in the group needs `addToGroup`.
  const plan: StoredSubscription = { ...structuredClone(planOfNeha()), buyerId: arjun, id: 'mine', ...own };
  subscriptionsOf(world()).push(plan);
  return plan;
}

/** A thing with which a group comes for some days, or for ever. */
function purchase(who: string, name: string, groupId: string, accessDays: number | null, daysAgo = 0) {
  // `daysAgo` moves the purchase back, and its access with it. Thirty days that were bought 31
  // days ago have been over for a day, and thirty that were bought 28 days ago have two days left.
  // `null` for `accessDays` means for good.
  const product = soldProduct(riverside(), name);
  letBuyerIn(riverside(), product, { personId: who, boughtAt: ago(daysAgo) }, [{ groupId, accessDays }]);
  return product;
}

/**
 * Whoever has had no notification yet has no list, and counts as having none of this type. Where a
 * test provokes several, the newest is expected at index 0.
 */
const alertsOf = (who: string, type: string) =>
  (notificationsOf(world()).get(who) ?? []).filter((one) => one.type === type);

/** What was paid and given lies further back. */
function age(plan: StoredSubscription, ms: number) {
  // The times have to be asked for before the end of the plan changes. Their first entry is
  // derived from that end, so a list that was made after the change would be moved back twice.
  for (const time of timesOf(plan))
    Object.assign(time, { from: later(time.from, -ms), until: later(time.until, -ms) });
  // The plan's end and the end of its last time have to stay the same day. `moveEnd` shifts both
  // by the same amount, and a refund would otherwise cut too much or too little.
  plan.currentPeriodEnd = later(plan.currentPeriodEnd, -ms);
}

/** The day of the next payment comes. */
function nextBill() {
  // Moves the plan by exactly what is left, so that its end is now, and then lets the tasks run
  // once. It also works for an end that has passed: five days ago gives minus five days, which
  // brings it forward to now.
  age(planOfNeha(), Date.parse(planOfNeha().currentPeriodEnd) - Date.now());
  runTasks(world());
}

beforeAll(async () => {
  // Port 0 lets the operating system pick a free one, so the calls go to `platform.url` and not to
  // a fixed address.
  platform = await startService({ port: 0 });
});
afterAll(() => platform.stop());
beforeEach(async () => {
  // The reset comes first, so that both callers are signed in to the world that the test is going
  // to use.
  platform.service.reset();
  creator = await callerAs(platform.url, 'creator');
  member = await callerAs(platform.url, 'member');
});

test.each(['ban', 'remove'])('nobody is charged after a %s, or brought back', async (action) => {
  const { id } = membershipOf(riverside(), neha)!;
  // Makes sure that the plan runs before anything is done. A plan that had stopped already would
  // let the rest pass without proving anything.
  expect(planOfNeha().status).toBe('active');
  await creator(`PATCH ${C}/members/${id}`, { action });
  nextBill();
  // The plan is marked as ending when its buyer is put out, so `followUp` takes it for the last
  // period: it closes the plan and never gets to `charge`.
  expect([planOfNeha().status, billsOfNeha()]).toEqual(['cancelled', []]);
  expect([membershipOf(riverside(), neha), groupMember(squad(), neha)]).toEqual([undefined, undefined]);
});

test('nobody is charged while support has closed their account, and they go on with the plan once they are back', async () => {
  const plan = planOfArjun();
  addToGroup(squad(), arjun);
  const bills = () => ordersOf(world()).filter(({ items }) => items[0]?.ref === plan.id).length;
  const account = deletionOf(personBy(world(), arjun));
  // The account is to be deleted in thirty days, so its owner is leaving for the whole of this
  // part of the test.
  Object.assign(account, { bySupport: true, purgeAfter: ago(-30) });
  age(plan, Date.parse(plan.currentPeriodEnd) - Date.now());
  runTasks(world());
  // Two runs are needed. In the first the plan is still active and due: its buyer is spared, and
  // it is set to paused. The second finds a plan that no longer runs and has no paid time, and
  // closes the group.
  runTasks(world());
  expect([bills(), plan.status, groupMember(squad(), arjun)]).toEqual([0, 'paused', undefined]);
  account.purgeAfter = null;
  runTasks(world());
  // Being back is not enough to be charged. The pause has no last day, so nothing wakes the plan
  // until its owner resumes it.
  expect(bills()).toBe(0);
  await member(`POST /v1/subscriptions/${plan.id}/resume`);
  expect([bills(), plan.status, groupMember(squad(), arjun)?.status]).toEqual([1, 'active', 'active']);
});

test.each(['ban', 'remove'])(
  'whoever is let back after a %s has the month that they paid for, and goes on at their price',
  async (out) => {
    const plan = planOfArjun();
    // ₹49, while the group costs ₹499. The bill at the end shows by its sum whether the plan kept
    // its own price.
    plan.product.pricePaise = 4900;
    addToGroup(squad(), arjun);
    const items = [
      {
        sold: 'plan',
        kind: 'subscription',
        productId: plan.productId,
        name: '',
        unitPricePaise: 1,
        ref: plan.id,
      },
    ] as const;
    // The order is marked as paid by hand and doesn't go through `settleOrder`. So it adds no
    // month and no invoice, and the invoice that is read at the end can only come from the
    // renewal. It is there to give the check of a payment something to work with.
    const order = {
      ...orderRecord(arjun, { communityId: riverside().id, items: [...items] }),
      status: 'paid',
    };
    ordersOf(world()).push(Object.assign(order, { status: 'paid' as const, paidAt: ago(1) }));
    // Looks in the plain list of members, because `membershipOf` finds nobody who is out, and the
    // record of such a person is what the creator acts on.
    const act = (action: string) =>
      creator(`PATCH ${C}/members/${riverside().members.find((one) => one.personId === arjun)!.id}`, {
        action,
      });
    // The time is paid, and still the group's own door stays shut: belonging to the community
    // comes before any plan for one of its groups.
    expect([(await act(out)).paying, (await member(`POST ${C}/groups/${squadId}/join`)).code]).toEqual([
      false,
      'membership.required',
    ]);
    runTasks(world());
    // Nor does a check of the payment lead around it.
    await member(`POST /v1/me/orders/${order.id}/fix`);
    expect(membershipOf(riverside(), arjun)).toBeUndefined();
    // Nor while they wait to be let back in.
    const left = riverside().members.find(({ personId: who }) => who === arjun)!;
    // The real status is kept and put back below, since letting someone back in has to start from
    // the ban or removal and not from the status that was set here by hand.
    const { status } = left;
    left.status = 'pending';
    await member(`POST /v1/me/orders/${order.id}/fix`);
    expect(membershipOf(riverside(), arjun)).toBeUndefined();
    left.status = status;
    await act('unban');
    expect(alertsOf(arjun, 'community.unban')).toMatchObject([
      {
        body: 'You are back in this community.',
        link: `/community/${riverside().id}`,
      },
    ]);
    // Nor do they pay a second time, from a page that still says the price.
    const again = await member('POST /v1/subscriptions', { productId: plan.productId });
    // The refusal comes from the plan that is still running, so no second order is made for the
    // same group.
    expect(again.code).toBe('subscription.already_active');
    expect((await member(`POST ${C}/groups/${squadId}/join`)).outcome).toBe('active');
    // They had read that nothing more is taken.
    plan.currentPeriodEnd = ago(-2);
    runTasks(world());
    // A plain monthly plan gets no notice before its payment, as the table of payments further
    // down shows. This one does, since its owner was told meanwhile that it had stopped.
    expect(alertsOf(arjun, 'subscription.payment_ahead')).toHaveLength(1);
    plan.currentPeriodEnd = ago(0);
    runTasks(world());
    // The newest invoice stands first. An `active` plan with 4900 on it proves both that the stop
    // was taken back and that the price is the old one: a plan still marked as ending would be
    // `cancelled` here.
    expect([plan.status, plan.invoices[0]?.amountPaise, groupMember(squad(), arjun)?.status]).toEqual([
      'active',
      4900,
      'active',
    ]);
  },
);

test.each([
  ['wins the appeal against a ban', 'ban', 'joined'],
  ['asks to join again after a removal, and is let in', 'remove', 'pending_approval'],
])('whoever %s goes on with their plan, at their price', async (_, out, outcome) => {
  const plan = planOfArjun();
  plan.product.pricePaise = 4900;
  addToGroup(squad(), arjun);
  riverside().entry = 'approval';
  // The id is read while he is still a member, because `membershipOf` gives nothing for him after
  // the next call.
  const { id } = membershipOf(riverside(), arjun)!;
  await creator(`PATCH ${C}/members/${id}`, { action: out });
  runTasks(world());
  // The two ways back differ. A reversed ban opens the door at once, though the community asks for
  // approval, while a removal leaves its owner waiting for an answer like any newcomer.
  if (out === 'ban') {
    const [ban] = (await member(`GET ${C}/moderation/me`)).decisions;
    const appeal = await member(`POST ${C}/moderation/decisions/${ban.id}/appeal`, { text: 'Not me' });
    await creator(`POST ${C}/moderation/appeals/${appeal.id}/decide`, { outcome: 'reverse' });
  }
  // Nothing is taken before they have come back.
  expect(plan.cancelAtPeriodEnd).toBe(true);
  expect((await member(`POST ${C}/join`, { acceptRules: true })).outcome).toBe(outcome);
  const requests: JoinRequest[] = await creator(`GET ${C}/access-requests`);
  // Requests from people who are members already carry `memberSince` and are passed over, so this
  // lets in those who ask from outside.
  for (const asked of requests.filter(({ memberSince }) => !memberSince))
    await creator(`POST ${C}/groups/${asked.groupId}/requests/${asked.id}/decide`, { approve: true });
  plan.currentPeriodEnd = ago(0);
  runTasks(world());
  // Being charged at all shows that the stop was lifted on the way back in. `isLastPeriod` would
  // otherwise have ended the plan on this day.
  expect([plan.status, plan.invoices[0]?.amountPaise, groupMember(squad(), arjun)?.status]).toEqual([
    'active',
    4900,
    'active',
  ]);
});

test('whoever left with months of a bundle comes back with them, and does not pay again', async () => {
  purchase(arjun, 'a bundle', squadId, 180);
  await member(`POST ${C}/leave`);
  expect(groupMember(squad(), arjun)).toBeUndefined();
  const { productId } = squad();
  // He is outside at this moment, and the purchase is refused all the same: the bundle still
  // covers the group for months, and a plan would be paid beside it.
  expect((await member('POST /v1/subscriptions', { productId })).code).toBe('subscription.already_active');
  await member(`POST ${C}/join`, { acceptRules: true });
  expect((await member('POST /v1/subscriptions', { productId })).code).toBe('subscription.already_active');
  // The group's door lets him in on the strength of the bundle, with no order in between.
  expect((await member(`POST ${C}/groups/${squadId}/join`)).outcome).toBe('active');
});

test.each(['was taken out by mistake', 'let their month in the community run out'])(
  'whoever %s, and is back, is at once in the group that came with their ticket',
  async (why) => {
    purchase(arjun, 'a trip', squadId, 60);
    const { id } = membershipOf(riverside(), arjun)!;
    const productId = entryProductOf(riverside());
    if (why === 'was taken out by mistake') await creator(`PATCH ${C}/members/${id}`, { action: 'remove' });
    else {
      riverside().entry = 'payment';
      // A plan with the entry product and no group pays for the community itself. It is stopped
      // and due now, so the next run ends it and with it the membership.
      planOfArjun({ productId, group: null, cancelAtPeriodEnd: true, currentPeriodEnd: ago(0) });
      runTasks(world());
    }
    // The ticket still has its sixty days. Its group is closed all the same, since nobody is in a
    // group without being in its community.
    expect([membershipOf(riverside(), arjun), groupMember(squad(), arjun)]).toEqual([undefined, undefined]);
    if (why === 'was taken out by mistake') await creator(`PATCH ${C}/members/${id}`, { action: 'unban' });
    else settleOrder(world(), orderPlan(world(), personBy(world(), arjun), productId).order.id);
    // Neither way back asks for a step at the group itself: coming into the community is what
    // brings the place.
    expect(groupMember(squad(), arjun)?.status).toBe('active');
  },
);

test('whoever pays for a group from outside has the archived one that comes with it, like members', () => {
  const archive = { ...structuredClone(squad()), id: 'archive', members: [], archivedAt: ago(1) };
  // Without a product of its own this group can't be bought. It is opened by `syncedPlanIds`
  // alone, which names the plan that is ordered below.
  riverside().groups.push({ ...archive, productId: null, price: null, syncedPlanIds: [squad().productId!] });
  const pooja = personBy(world(), personId('pooja'));
  expect(membershipOf(riverside(), pooja.id)).toBeUndefined();
  // `settleOrder` is called directly, as if the payment had just come through, so no gateway is
  // involved.
  settleOrder(world(), orderPlan(world(), pooja, squad().productId!).order.id);
  expect(groupMember(riverside().groups.at(-1)!, pooja.id)?.status).toBe('active');
});

test('a renewal brings nobody back into a group that only came with the plan, and the plan goes on', async () => {
  const { id: membershipId } = membershipOf(riverside(), neha)!;
  const bonus = {
    ...structuredClone(squad()),
    id: 'bonus',
    joinMode: 'synced' as const,
    productId: null,
    price: null,
    syncedPlanIds: [squad().productId!],
  };
  // The same object goes into the community, so what is read from `bonus` below is the live group.
  // It was cloned with the squad's members, so she is in it from the start.
  riverside().groups.push(bonus);
  const seat = groupMember(squad(), neha)!;
  await creator(`DELETE ${C}/groups/bonus/members/${membershipId}`);
  const link = `/subscriptions/${planOfNeha().id}`;
  expect(alertsOf(neha, 'group.removed')).toMatchObject([{ link }]);
  nextBill();
  // The plan is charged, her own place in the squad is untouched, and the renewal doesn't undo
  // what the creator did to the bonus group.
  expect([billsOfNeha().length, groupMember(bonus, neha), groupMember(squad(), neha)]).toEqual([
    1,
    undefined,
    seat,
  ]);
  // Hundreds of them would bury what waits for the creator's answer.
  const hear = [neha, riverside().creatorId].map((who) => alertsOf(who, 'subscription.paid').length);
  expect(hear).toEqual([1, 0]);

  // Taken out of the plan's own group, she has what came with it for as long as it is paid.
  bonus.members.push(seat);
  // This takes her out of the group that the plan is for, which stops the plan. What came with it
  // stays open until the paid day, as the next line checks.
  await creator(`DELETE ${C}/groups/${squadId}/members/${membershipId}`);
  expect(groupMember(bonus, neha)).toBeDefined();
  nextBill();
  // Still one bill: the due day ends the plan, and the bonus group closes with it.
  expect([planOfNeha().status, billsOfNeha().length, groupMember(bonus, neha)]).toEqual([
    'cancelled',
    1,
    undefined,
  ]);
});

test.each(['a plan', 'a purchase'])(
  'what was added to two plans is open to whoever has one with %s and one with a bundle, until both end',
  async (way) => {
    const second = { ...structuredClone(squad()), id: 'second', productId: 'second', members: [] };
    riverside().groups.push(second);
    purchase(arjun, 'a bundle', second.id, 90);
    // `plan` is `false` in the other case, and that decides below how the first of the two ways
    // comes to its end.
    const plan = way === 'a plan' && planOfArjun({ currentPeriodEnd: ago(-9), cancelAtPeriodEnd: true });
    if (plan) addToGroup(squad(), arjun);
    else purchase(arjun, 'a course', squadId, 9);
    // The new group comes with either of two plans. He holds one by a plan or a purchase and the
    // other by a bundle, so he is in it as soon as it exists.
    const { id } = await creator(`POST ${C}/groups`, {
      id: '33333333-3333-4333-8333-333333333333',
      name: 'Both squads',
      type: 'public',
      joinMode: 'synced',
      syncedPlanIds: [squad().productId, second.productId],
    });
    const room = riverside().groups.find((group) => group.id === id)!;
    const isIn = () => [squad(), second, room].map((group) => groupMember(group, arjun) !== undefined);
    expect(isIn()).toEqual([true, true, true]);
    if (plan) plan.currentPeriodEnd = ago(0);
    else forgetSale(world(), riverside(), 'a course', arjun);
    runTasks(world());
    // The squad is gone, but the shared room stays, because the bundle for the second group opens
    // it as well. Closing one way in has to look at the others first.
    expect(isIn()).toEqual([false, true, true]);
    forgetSale(world(), riverside(), 'a bundle', arjun);
    // A purchase that is taken back closes its groups at once. No run of the tasks comes in
    // between.
    expect(isIn()).toEqual([false, false, false]);
  },
);

test('whoever was taken out of a paid group by mistake is let back at once, as they were, and their plan goes on', async () => {
  // A copy, so that the comparison below is with her place as it was and not with a record that
  // may have changed since.
  const before = { ...groupMember(squad(), neha)! };
  expect(planOfNeha().cancelAtPeriodEnd).toBe(false);
  const line = `${C}/groups/${squadId}/members/${membershipOf(riverside(), neha)!.id}`;
  await creator(`DELETE ${line}`);
  expect([groupMember(squad(), neha), planOfNeha().cancelAtPeriodEnd]).toEqual([undefined, true]);
  // The answer was lost, and a colleague pressed, too.
  await creator(`PUT ${line}`);
  await creator(`PUT ${line}`);
  // The second press has to change nothing: the same place as before, a plan that renews again,
  // and a single alert.
  expect([groupMember(squad(), neha), planOfNeha().cancelAtPeriodEnd]).toEqual([before, false]);
  expect(alertsOf(neha, 'group.approved')).toHaveLength(1);

  // Nobody gets in for nothing: once the paid time is over, only the wait ends.
  await creator(`DELETE ${line}`);
  // Forty days are more than what was left of her month, so the run that follows finds the plan
  // over and ends it.
  age(planOfNeha(), 40 * DAY_MS);
  runTasks(world());
  await creator(`PUT ${line}`);
  // The creator's call now clears the removal, which ends the wait, but gives no place, since no
  // paid time is left to give it for.
  expect([groupMember(squad(), neha), removalsOf(squad())]).toEqual([undefined, []]);
});

test('whoever is taken out of a paid group may come back after the wait, for as long as it is paid', async () => {
  const plan = planOfArjun({ currentPeriodEnd: ago(-300) });
  addToGroup(squad(), arjun);
  await creator(`DELETE ${C}/groups/${squadId}/members/${membershipOf(riverside(), arjun)!.id}`);
  // The message has to say both things: when they may come back, and that nothing more will be
  // taken.
  expect(alertsOf(arjun, 'group.removed')[0]!.body).toMatch(/ can come back after .+ not charged again\.$/);
  const join = () => member(`POST ${C}/groups/${squadId}/join`);
  expect((await join()).code).toBe('group.rejoin_cooldown');
  // The removal is moved eight days back, which is enough for the wait to be over. Straight after
  // the removal the same call was refused.
  removalsOf(squad()).at(-1)!.at = ago(8);
  expect((await join()).outcome).toBe('active');
  plan.currentPeriodEnd = ago(0);
  runTasks(world());
  // He came back by himself, and that doesn't make the plan renew. Being put back by the team
  // does, as in the test before this one.
  expect([plan.status, groupMember(squad(), arjun)]).toEqual(['cancelled', undefined]);
});

test('nobody is charged for a place that was taken while their plan rested', async () => {
  const plan = planOfArjun({ status: 'paused', currentPeriodEnd: ago(40) });
  // The cap is set to the present number of members, so the group is exactly full, and he isn't
  // among them.
  squad().memberCap = squad().members.length;
  const told = async () =>
    (await member('GET /v1/me/subscriptions')).subscriptions.find(({ id }: { id: string }) => id === plan.id);
  // Counts the orders of the plan whether they are paid or not, so a charge that was begun and
  // given up would show, too.
  const paid = () => ordersOf(world()).filter(({ items }) => items[0]?.ref === plan.id).length;

  expect((await told()).refusal.code).toBe('group.full');
  expect((await member('POST /v1/subscriptions/mine/resume')).code).toBe('group.full');
  // The pause ends now. The run makes the plan active and finds it due, `mustHavePlace` refuses
  // because the group is full, and the plan is paused again in the same pass, before any order is
  // made.
  Object.assign(plan, { pausedUntil: ago(0) });
  runTasks(world());
  expect([plan.status, paid()]).toEqual(['paused', 0]);

  squad().memberCap = null;
  expect((await told()).refusal).toBeNull();
  // Room alone doesn't start the plan, since its pause has no last day any more. This run also
  // comes before he is let in, so that the next one can show that a resting plan doesn't take away
  // a place that the team gave.
  runTasks(world());
  // The team lets them in for nothing meanwhile.
  addToGroup(squad(), arjun);
  runTasks(world());
  expect(groupMember(squad(), arjun)).toBeDefined();
  // The answer of the first press was lost.
  await member('POST /v1/subscriptions/mine/resume');
  expect((await member('POST /v1/subscriptions/mine/resume')).status).toBe('active');
  // Two presses, one order: the second finds the plan active and has nothing left to take.
  expect([paid(), groupMember(squad(), arjun) !== undefined]).toEqual([1, true]);
});

test('a plan for a group charges nobody to whom its paid community is closed, and lets nobody into it', async () => {
  riverside().entry = 'payment';
  riverside().members = riverside().members.filter(({ personId: who }) => who !== arjun);
  // One paid day is left, and the plan's access is closed already. So the notice that normally
  // comes before a payment would be due now.
  const plan = planOfArjun({ currentPeriodEnd: ago(-1), isClosed: true });
  // A yearly payment is announced in the days before it. With a monthly plan the missing notice
  // below would prove nothing.
  plan.product.interval = 'year';
  runTasks(world());
  const { subscriptions } = await member('GET /v1/me/subscriptions');
  // The stored plan is still active here. It is shown as paused because `restsNow` finds that he
  // has no place in the group and that `mustBeInFirst` would refuse him.
  expect(subscriptions.find(({ id }: { id: string }) => id === plan.id)).toMatchObject({
    status: 'paused',
    refusal: { code: 'membership.required' },
  });
  expect(alertsOf(arjun, 'subscription.payment_ahead')).toEqual([]);
  plan.currentPeriodEnd = ago(0);
  runTasks(world());
  // On the due day the stored plan becomes paused as well. `mustHavePlace` asks for the membership
  // first, so no order comes into being.
  expect([plan.status, ordersOf(world()).filter(({ items }) => items[0]?.ref === plan.id)]).toEqual([
    'paused',
    [],
  ]);
  expect(alertsOf(arjun, 'subscription.rests')[0]!.body).toMatch(/^Join the community again/);
  expect((await member('POST /v1/subscriptions/mine/resume')).code).toBe('membership.required');
  expect(membershipOf(riverside(), arjun)).toBeUndefined();
});

test.each([
  ['a month is paid until after that', 25, 0],
  ['the next month would outlast it', 1, 0],
  ['most of the next month lies before it', 1, 1],
])('a group closes with the plan for its community, and %s', (_, paidDays, bills) => {
  riverside().entry = 'payment';
  addToGroup(squad(), arjun);
  // This plan pays for the community, and its last day is the last one for every group in it: in
  // ten days for the first two cases, in 25 for the third.
  const door = planOfArjun({
    id: 'door',
    productId: entryProductOf(riverside()),
    group: null,
    cancelAtPeriodEnd: true,
    currentPeriodEnd: ago(bills ? -25 : -10),
  });
  const plan = planOfArjun({ currentPeriodEnd: ago(-paidDays) });
  // The half of the next month decides. With one paid day left it runs from day 1 to about day 31,
  // so its middle is near day 16. A community plan that ends on day 10 makes the group's plan end
  // then, and one that ends on day 25 lets it renew. With 25 days paid, day 10 lies within the
  // paid time, and nothing is asked for at all.
  expect(subscriptionView(world(), plan)).toMatchObject(
    bills
      ? { cancelAtPeriodEnd: false, currentPeriodEnd: plan.currentPeriodEnd }
      : { cancelAtPeriodEnd: true, currentPeriodEnd: door.currentPeriodEnd },
  );
  const paid = () => ordersOf(world()).filter(({ items }) => items[0]?.ref === plan.id).length;
  // The due day comes for the two cases with one paid day. The middle of the next month is then
  // near day 15, so the outcome is the same as the view has promised.
  if (paidDays === 1) plan.currentPeriodEnd = ago(0);
  runTasks(world());
  // In all three cases he is still in: by a new month, by days that are free, or by what was paid
  // before.
  expect([paid(), groupMember(squad(), arjun) !== undefined]).toEqual([bills, true]);

  // That day comes. Who comes back later is not charged for what was said to end.
  if (plan.currentPeriodEnd === door.currentPeriodEnd) plan.currentPeriodEnd = ago(0);
  door.currentPeriodEnd = ago(0);
  runTasks(world());
  runTasks(world());
  // The second of the two runs is there to catch a late charge. The number of bills has to be the
  // one from before.
  expect([
    membershipOf(riverside(), arjun),
    subscriptionView(world(), plan).cancelAtPeriodEnd,
    paid(),
  ]).toEqual([undefined, true, bills]);
});

test('in a break of its community a plan for a group rests, and does not end', () => {
  riverside().entry = 'payment';
  addToGroup(squad(), arjun);
  // This plan is put into the list before the one for the community and is due at the same moment.
  // The task handles plans without a group first, so the community is closed by the time this one
  // is looked at. In the order of the list it would have been charged.
  const plan = planOfArjun({ currentPeriodEnd: ago(0) });
  const productId = entryProductOf(riverside());
  planOfArjun({
    id: 'door',
    productId,
    group: null,
    status: 'paused',
    currentPeriodEnd: plan.currentPeriodEnd,
  });
  runTasks(world());
  // `paused` and not `cancelled`: a break of the community is no last day for the plan, which can
  // go on once its buyer is in again.
  expect([membershipOf(riverside(), arjun), plan.status]).toEqual([undefined, 'paused']);
});

test.each(['could not pay for', 'has cancelled'])(
  'whoever %s a community, and pays for it again, is in its groups and free classes as before',
  async (way) => {
    riverside().entry = 'payment';
    const [batch] = batchesOf(riverside()) as [StoredBatch];
    // A class that costs nothing and has no approval, so that his place in it hangs on nothing but
    // the membership.
    Object.assign(batch, { feePaise: 0, joinMode: 'direct' });
    await member(`POST ${C}/batches/${batch.id}/join`, { sharePhone: false });
    const productId = entryProductOf(riverside());
    const door = planOfArjun({ id: 'door', productId, group: null, currentPeriodEnd: ago(1) });
    // Two ways to lose the community: a stop that was asked for, whose last day has passed, or a
    // payment that failed. They end in different statuses, and that decides below how it is paid
    // for again.
    Object.assign(door, way === 'has cancelled' ? { cancelAtPeriodEnd: true } : { status: 'past_due' });
    const closed = riverside().groups.find(({ joinMode }) => joinMode === 'approval')!;
    addToGroup(closed, arjun, 'active', { letInFree: true });
    // With a plan that is over by then.
    addToGroup(squad(), arjun);
    // A mute of ninety days on his place. It has to be there again when he comes back, or leaving
    // and paying would be a way around it.
    const muted = Object.assign(groupMember(closed, arjun)!, { mutedUntil: ago(-90) });
    const places = () => {
      runTasks(world());
      // The last of his places in the class is read, since one person may stand in the list more
      // than once.
      const seat = batch.places.findLast((place) => place.personId === arjun)?.status;
      return [groupMember(closed, arjun), groupMember(squad(), arjun), seat];
    };
    expect(places()).toEqual([undefined, undefined, 'left']);

    // An ended plan can't be taken up again and needs a new order. One that is merely owed is paid
    // through its own payment method, and the payment is then reported as done.
    if (door.status === 'cancelled')
      settleOrder(world(), orderPlan(world(), personBy(world(), arjun), productId).order.id);
    else {
      const { razorpaySubscriptionId } = await member('POST /v1/subscriptions/door/payment-method');
      paymentBy(world(), razorpaySubscriptionId)!.paid();
    }
    // The approved group comes back with the mute still on it, and so does the class. The squad
    // stays closed: he had a place there, but no paid time that would bring it back.
    expect(places()).toEqual([muted, undefined, 'active']);
  },
);

test('a plan that has rested costs nothing for the last days of its group', () => {
  const plan = planOfArjun({ status: 'paused', currentPeriodEnd: ago(40) });
  // This run closes what the resting plan had opened. It matters for the end: a plan that is
  // closed isn't given the last days, but ends.
  runTasks(world());
  squad().endsAt = later(new Date().toISOString(), 5 * DAY_MS);
  // The plan wakes up five days before the group's end. Its next month would start today, with its
  // middle about fifteen days off, so `runsOnUntil` answers with the group's end, and nothing is
  // charged.
  plan.pausedUntil = ago(0);
  runTasks(world());
  expect([plan.status, ordersOf(world()).filter(({ items }) => items[0]?.ref === plan.id)]).toEqual([
    'cancelled',
    [],
  ]);
});

test('a plan ends with its paid month once the group has come to its end', async () => {
  await creator(`PATCH ${C}/groups/${squadId}`, { endsAt: later(new Date().toISOString(), DAY_MS) });
  // The end is given as tomorrow and then moved into the past by hand, so the run below is the
  // first to see that it has come.
  squad().endsAt = ago(1);
  runTasks(world());
  // The group counts as archived from its planned end and not from the moment at which the task
  // noticed it.
  expect(squad().archivedAt).toBe(squad().endsAt);
  // The end of the group takes nothing from the month that is paid: she stays in, and the plan is
  // active until its own last day.
  expect([planOfNeha().status, groupMember(squad(), neha) !== undefined]).toEqual(['active', true]);
  nextBill();
  expect([planOfNeha().status, billsOfNeha(), groupMember(squad(), neha)]).toEqual([
    'cancelled',
    [],
    undefined,
  ]);
});

test.each([
  ['less than half of the next month', 10, 0],
  ['most of it', 20, 1],
])('a group that is there for %s: its plans run on to its end, or are charged', async (_, days, bills) => {
  const plan = planOfNeha();
  const endsAt = later(new Date().toISOString(), days * DAY_MS);
  // Due in a minute, so the next month lies almost wholly ahead, with its middle about fifteen
  // days from now. An end after ten days is before that, one after twenty days is behind it.
  plan.currentPeriodEnd = later(new Date().toISOString(), 60_000);
  await creator(`PATCH ${C}/groups/${squadId}`, { endsAt });
  expect(alertsOf(neha, 'subscription.group_end')).toHaveLength(1);
  expect(subscriptionView(world(), plan)).toMatchObject({ cancelAtPeriodEnd: !bills });
  nextBill();
  expect(billsOfNeha()).toHaveLength(bills);
  // Without a charge the plan's end becomes the end of the group, to the millisecond. In both
  // cases she is still in.
  expect([plan.currentPeriodEnd === endsAt, groupMember(squad(), neha) !== undefined]).toEqual([
    !bills,
    true,
  ]);

  // What would renew again is told, with its price and day.
  await creator(`PATCH ${C}/groups/${squadId}`, { endsAt: null });
  expect(alertsOf(neha, 'subscription.group_end')[0]!.body).toContain('₹');
});

test('when a paid group ends, all who have it hear so once, with a plan or a purchase, but nobody who was taken out', async () => {
  const [lakshmi, dev] = [personId('lakshmi'), personId('dev')];
  // Everybody else is taken out first, so that the list of those who hear of it is known exactly.
  squad().members = squad().members.filter(({ personId: who }) => who === neha);
  planOfArjun();
  purchase(arjun, 'a bundle', squadId, 20);
  purchase(lakshmi, 'a course', squadId, 20);
  purchase(dev, 'a bundle', squadId, 360);
  // He is taken out after the purchase and keeps 360 paid days, but he is no longer in the group.
  // Having paid is not enough to be told.
  squad().members = squad().members.filter(({ personId: who }) => who !== dev);
  const says = (who: string) => alertsOf(who, 'subscription.group_end').map(({ body }) => body);
  const end = (days: number | null) =>
    creator(`PATCH ${C}/groups/${squadId}`, {
      endsAt: days && later(new Date().toISOString(), days * DAY_MS),
    });
  await end(14);
  const ends =
    /^This group ends on \w+, \d+ \w+\. If you have paid for longer, ask the creator about the rest\.$/;
  // One alert each, also for him who has both a plan and a bundle for this group.
  for (const who of [arjun, neha, lakshmi]) expect(says(who)).toEqual([expect.stringMatching(ends)]);
  expect([says(dev), says(meera)]).toEqual([[], []]);
  expect(alertsOf(lakshmi, 'subscription.group_end')[0]!.link).toContain(`/groups/${squadId}`);
  await end(null);
  // The wording follows what they have. With a plan that renews it names the next payment, and
  // with a purchase there is none to name.
  expect([says(arjun)[0], says(lakshmi)[0]]).toEqual([
    expect.stringMatching(/^The group goes on\. Your next payment is ₹499 on /),
    'The group goes on.',
  ]);

  riverside().members.find(({ personId: who }) => who === neha)!.status = 'banned';
  await end(14);
  // The group's end was set, taken away and set again, which makes three alerts. She was banned
  // before the third and has two.
  expect([says(arjun).length, says(neha).length]).toEqual([3, 2]);
});

test.each([
  ['a plan for another one hears, and can cancel that', 'subscriptions'],
  ['a purchase hears', 'community'],
  ['a ticket knows', undefined],
])('when a group ends, who has it with %s', async (_, page) => {
  const group = riverside().groups.find(({ type }) => type === 'private')!;
  Object.assign(group, { joinMode: 'invite', members: [] });
  if (page === 'subscriptions') {
    group.syncedPlanIds = [squad().productId!];
    // She is in this group through the squad's plan, so the alert has to lead to that plan, where
    // it can be cancelled.
    addToGroup(group, neha);
  } else purchase(neha, 'a course', group.id, null);
  // With an event that has this group, the same purchase counts as a ticket, and nobody is told
  // when such a group ends.
  if (!page) eventsOf(riverside())[0]!.groupId = group.id;
  await creator(`PATCH ${C}/groups/${group.id}`, { endsAt: ago(-14) });
  // The first part of the path tells where the alert leads: `/subscriptions/abc` gives
  // `subscriptions`.
  const told = alertsOf(neha, 'subscription.group_end').map(({ link }) => link?.split('/')[1]);
  expect(told).toEqual(page ? [page] : []);
});

test('whoever has paid beyond the end of a group stands in the way of deleting its creator, until a part is paid back', async () => {
  const isBehind = async () => {
    const { blockers } = await creator('GET /v1/me/deletion-blockers');
    return blockers.some(({ targetId }: { targetId: string }) => targetId === squadId);
  };
  const product = { name: '', pricePaise: 499_900, interval: 'year' } as const;
  // No invoices and no renewal: at first nothing is paid here that could reach beyond the end of
  // the group.
  const { productId, id: ref } = planOfArjun({ invoices: [], product, cancelAtPeriodEnd: true });
  expect(await isBehind()).toBe(false);
  const item = {
    sold: 'plan',
    kind: 'subscription',
    productId,
    name: '',
    unitPricePaise: 499_900,
    ref,
  } as const;
  const year = keep(ordersOf(world()), orderRecord(arjun, { communityId: riverside().id, items: [item] }));
  settleOrder(world(), year.id);
  await creator(`PATCH ${C}/groups/${squadId}`, { endsAt: later(new Date().toISOString(), DAY_MS) });
  // A whole year is paid, and the group ends tomorrow, so nearly all of it would be lost with the
  // creator's account.
  expect(await isBehind()).toBe(true);
  // ₹1,000 out of ₹4,999. A part is enough to show that the two have settled it, so the sum
  // needn't match the lost time.
  await creator(`POST ${C}/orders/${year.id}/refund`, {
    reason: 'The rest of the year',
    amountPaise: 100_000,
  });
  expect(await isBehind()).toBe(false);
});

test('whoever owes a payment hears by when to pay, once, and that the group has closed', async () => {
  const plan = planOfArjun({ status: 'past_due', currentPeriodEnd: ago(2) });
  plan.accessUntil = later(new Date().toISOString(), DAY_MS);
  addToGroup(squad(), arjun);
  // Looks at this plan alone, because the same person has another plan in the demo data whose
  // payment has failed.
  const told = () =>
    alertsOf(arjun, 'subscription.unpaid').filter(({ link }) => link?.endsWith(plan.id)).length;
  // The tasks run twice after each change, so that an alert which is sent on every run would be
  // counted twice.
  const after = (change: Partial<StoredSubscription>) => {
    Object.assign(plan, change);
    runTasks(world());
    runTasks(world());
    return told();
  };
  const among = async (filter: string) =>
    (await creator(`GET ${C}/members?filter=${filter}&q=${personBy(world(), arjun).displayName}`)).members
      .length;
  const status = async () =>
    (await creator(`GET ${C}/subscriptions`)).subscriptions.find(({ id }: { id: string }) => id === plan.id)
      .status;
  const seen = async () => [await among('expiring'), await among('paying'), await status()];
  // While he may still pay he is in, and he is listed both among those whose access runs out and
  // among those who pay.
  expect([after({}), ...(await seen())]).toEqual([1, 1, 1, 'past_due']);
  // The day has come: a second alert says that the group is closed, both filters drop him, and the
  // creator's list calls the plan expired.
  expect([after({ accessUntil: ago(0) }), ...(await seen())]).toEqual([2, 0, 0, 'expired']);
  // `expired` is worked out for the list. The stored status stays, so the debt can still be paid.
  expect(plan.status).toBe('past_due');
  expect(groupMember(squad(), arjun)).toBeUndefined();
});

/**
 * Two and a half days ahead is inside the time in which a payment is announced. One day more, as
 * in the row that is further off, is outside it.
 */
const soon = later(new Date().toISOString(), 2.5 * DAY_MS);
const aYear = { name: 'Squad', pricePaise: 499_900, interval: 'year' } as const;
/**
 * The last bill has the same sum as the monthly price. That is why a plain monthly payment needs
 * no notice: what comes is what came the month before.
 */
const aMonthPaid = { id: 'bill', number: 'ZM/1', amountPaise: 49_900, interval: 'month' } as const;
const inAYear = { product: aYear, currentPeriodEnd: soon };

// Each row gives a name, the sum that is told or `null` for no notice, the plan's own values, and
// sometimes a change to the world after the plan is there. A notice comes before a payment that
// its payer may not expect: a yearly one, the first after a trial, a gift or a break, or a higher
// one than last time. None comes where nothing will be taken.
test.each<[string, string | null, Partial<StoredSubscription>, (() => unknown)?]>([
  ['by the year', '₹4,999', inAYear],
  [
    'after a free trial',
    '₹499',
    { status: 'trialing', trialEndsAt: soon, currentPeriodEnd: soon, invoices: [] },
  ],
  [
    'after months as a gift',
    '₹499',
    { currentPeriodEnd: soon, invoices: [{ ...aMonthPaid, issuedAt: ago(90) }] },
  ],
  ['after a break', '₹499', { currentPeriodEnd: ago(20), status: 'paused', pausedUntil: soon }],
  [
    'that will be by the year',
    '₹4,999',
    { currentPeriodEnd: soon, pendingChange: { ...aYear, startsAt: soon } },
  ],
  ['by the month', null, { currentPeriodEnd: soon }],
  [
    'after a discount has ended',
    '₹499',
    { currentPeriodEnd: soon, discount: null },
    () => (subscriptionsOf(world()).at(-1)!.invoices[0]!.amountPaise = 39_900),
  ],
  ['that is further off', null, { ...inAYear, currentPeriodEnd: later(soon, DAY_MS) }],
  ['of a stopped plan', null, { ...inAYear, cancelAtPeriodEnd: true }],
  ['in Google Play', '₹4,999', { ...inAYear, route: 'store' }],
  ['for a group that ends soon after', null, inAYear, () => (squad().endsAt = later(soon, DAY_MS))],
  ['while nothing is charged', null, inAYear, () => (riverside().communityStatus = 'suspended')],
])('a payment %s is told before, once: %s', (_, sum, own, change) => {
  const link = `/subscriptions/${planOfArjun(own).id}`;
  // Runs after the plan was added, as one of the changes reaches for the last plan in the list.
  change?.();
  runTasks(world());
  runTasks(world());
  const told = alertsOf(arjun, 'subscription.payment_ahead').filter((each) => each.link === link);
  // The weekday and date at the end are cut off, since they depend on the day on which the tests
  // run.
  expect(told.map(({ body }) => body.replace(/ on \w+, \d+ \w+\.$/, ''))).toEqual(
    sum ? [`Your next payment is ${sum}`] : [],
  );
});

test('whoever is out once their time is over hears it, but nobody who is still in by another way', () => {
  const isOver = { cancelAtPeriodEnd: true, currentPeriodEnd: ago(0) };
  planOfArjun(isOver);
  addToGroup(squad(), arjun);
  // Twenty days by a purchase hold his place when the plan ends, so there is nothing that closes
  // to him and nothing to tell.
  purchase(arjun, 'a course', squadId, 20);
  Object.assign(planOfNeha(), isOver);
  runTasks(world());
  runTasks(world());
  const told = (who: string) => alertsOf(who, 'subscription.unpaid').map(({ body }) => body);
  const over = 'Your time is over, so this is closed to you now';
  expect(told(neha)).toEqual([over]);
  expect(alertsOf(arjun, 'subscription.unpaid').filter(({ link }) => link === '/subscriptions/mine')).toEqual(
    [],
  );
});

test('a firm that is on a bill of a plan is on the next one', () => {
  nextBill();
  const firm = { gstin: '29ABCDE1234F1Z5', company: 'Stride Works' };
  // Written on the paid bill by hand. The next charge makes a new order and has to find the firm
  // on the one before it.
  billsOfNeha().at(-1)!.invoiceBuyer = firm;
  nextBill();
  expect(billsOfNeha().map(({ invoiceBuyer }) => invoiceBuyer)).toEqual([firm, firm]);
});

test('a late bill adds to the months that were given', async () => {
  const late = subscriptionsOf(world()).find(({ id }) => id === demoId('subscription arjun failed'))!;
  // Far in the future and on a 31st. The late payment has to add to this day and not begin from
  // now.
  late.currentPeriodEnd = '2099-01-31T10:00:00.000Z';
  const { razorpaySubscriptionId } = await member(`POST /v1/subscriptions/${late.id}/payment-method`);
  const query = new URLSearchParams({
    callback: 'zelmora://paid',
    result: 'paid',
    subscription: razorpaySubscriptionId,
  });
  // The pay page answers with a redirect to an app address, which `fetch` can't follow, so the
  // redirect is left alone.
  await fetch(`${platform.url}/pay?${query}`, { method: 'POST', redirect: 'manual' });
  // Three months after 31 January would be 31 April. That day doesn't exist, so the period ends on
  // the 30th.
  expect(late).toMatchObject({ status: 'active', currentPeriodEnd: '2099-04-30T10:00:00.000Z' });
});

test.each([
  ['an earlier month', 'active', 0, '₹499 is on its way back to you'],
  ['the present month', 'cancelled', 1, '₹499 is on its way back to you. The time that it paid for is over.'],
])('after the refund of %s the plan is %s', (_, status, at, told) => {
  nextBill();
  nextBill();
  const by = personBy(world(), meera);
  // The refund cuts what is left of that bill's own time. The earlier month has passed, so nothing
  // moves and the plan stays active. The present one ends now instead of in a month, and the plan
  // ends with it.
  refundOrder(world(), billsOfNeha()[at]!.id, { reason: 'Asked for', by });
  expect(alertsOf(neha, 'subscription.refunded')).toMatchObject([{ body: told }]);
  expect([planOfNeha().status, groupMember(squad(), neha) !== undefined]).toEqual([
    status,
    status === 'active',
  ]);
});

test.each([
  ['most', 30_000, 1],
  ['a part', 20_000, 2],
])(
  'with %s of the last payment back its time stays, and the plan is charged again or not',
  (_, paise, bills) => {
    nextBill();
    const by = personBy(world(), meera);
    // The payment was ₹499, so its half is ₹249.50. ₹300 back is more than that and stops the
    // plan, ₹200 is less and lets it renew.
    refundOrder(world(), billsOfNeha()[0]!.id, { paise, reason: 'Asked for', by });
    // The plan's own list of payments tells what came back, as the list of orders does.
    expect(subscriptionView(world(), planOfNeha()).invoices[0]).toMatchObject({ refundedPaise: paise });
    runTasks(world());
    // Right after the refund both are still in: a part of the money takes no time away, and the
    // difference shows at the next due day.
    expect(groupMember(squad(), neha)).toBeDefined();
    nextBill();
    expect([billsOfNeha().length, groupMember(squad(), neha) !== undefined]).toEqual([bills, bills === 2]);
  },
);

test('a refund takes what is left of its own time, and what others gave moves up', () => {
  nextBill();
  const plan = planOfNeha();
  const by = personBy(world(), meera);
  const left = () => Math.round((Date.parse(plan.currentPeriodEnd) - Date.now()) / DAY_MS);
  const own = left();
  // Two names make two entries in the list of times. Under the same name the second month would be
  // joined to the first, and they could only be taken back together.
  addTime(plan, 'a gift', 1);
  addTime(plan, 'another gift', 1);
  // Measured from the entries themselves, because a month has between 28 and 31 days, depending on
  // when the test runs.
  const [first, second] = timesOf(plan)
    .slice(-2)
    .map(({ from, until }) => Math.round((Date.parse(until) - Date.parse(from)) / DAY_MS));
  age(plan, 20 * DAY_MS);
  expect(left()).toBe(own - 20 + first! + second!);
  refundOrder(world(), billsOfNeha()[0]!.id, { reason: 'Asked for', by });
  // What was left of the paid month is gone. Both gifts have moved up, so the first begins now,
  // and together they still have their full length. The plan runs on them, but doesn't renew after
  // them.
  expect([left(), plan.status, plan.cancelAtPeriodEnd]).toEqual([first! + second!, 'active', true]);
  // After 35 days the first gift has passed, as no month is longer than 31 days, and the second
  // has begun.
  age(plan, 35 * DAY_MS);
  // A gift that has passed can't be cut: its end stays where it is, nothing behind it moves, and
  // the answer is `false`.
  expect([cutTime(plan, 'a gift'), left()]).toEqual([false, first! + second! - 35]);
  // The second gift is running, so its end moves to now, and no day is left.
  expect([cutTime(plan, 'another gift'), left()]).toEqual([true, 0]);
});

// 20:30 UTC on 28 February is 02:00 on 1 March in India. A month later is 1 April there, which is
// 31 March in UTC; counted in UTC it would have been 28 March. The second row has no 31 February
// to go to and stops at the 28th.
test.each([
  ['2026-02-28T20:30:00.000Z', '2026-03-31T20:30:00.000Z'],
  ['2027-01-31T12:00:00.000Z', '2027-02-28T12:00:00.000Z'],
])("a month from %s ends at %s, by India's calendar", (from, end) => expect(monthsLater(from, 1)).toBe(end));

test('a plan that began on the 31st is paid on the 31st again after a shorter month', () => {
  const { id } = planOfNeha();
  const ends = (from: string) => {
    // Sets the end and leaves `payDay` as the step before made it, since that memory is what is
    // tested here.
    Object.assign(planOfNeha(), { currentPeriodEnd: from });
    const order = orderRecord(neha, {
      communityId: riverside().id,
      items: [{ sold: 'plan', kind: 'subscription', productId: '', name: '', unitPricePaise: 1, ref: id }],
    });
    ordersOf(world()).push(order);
    settleOrder(world(), order.id);
    return planOfNeha().currentPeriodEnd.slice(0, 10);
  };
  // The 31st is remembered through the short month: 31 January gives 28 February, and from there
  // the plan goes to 31 March and not to the 28th. April again has no 31st. An end on 15 April
  // fits no such memory, so the day of payment becomes the 15th.
  expect(
    ['2099-01-31', '2099-02-28', '2099-03-31', '2099-04-15'].map((day) => ends(`${day}T10:00:00.000Z`)),
  ).toEqual(['2099-02-28', '2099-03-31', '2099-04-30', '2099-05-15']);

  // Also after a rest that ends with a short month.
  Object.assign(planOfNeha(), { payDay: 31, currentPeriodEnd: '2099-01-31T10:00:00.000Z' });
  // Two months are counted in one step from the 31st, so February in between shortens nothing.
  expect(movedEnd(planOfNeha(), 2).slice(0, 10)).toBe('2099-03-31');
  planOfNeha().currentPeriodEnd = '2099-02-28T10:00:00.000Z';
  // Backwards works the same way: from 28 February with a pay day of 31, a month earlier is 31
  // January.
  expect([1, -1].map((months) => movedEnd(planOfNeha(), months).slice(0, 10))).toEqual([
    '2099-03-31',
    '2099-01-31',
  ]);
});

test('a plan that rests is resumed, never bought a second time', async () => {
  const plan = planOfArjun({ status: 'paused', currentPeriodEnd: ago(40) });
  const buy = () => member('POST /v1/subscriptions', { productId: plan.productId });
  expect((await buy()).code).toBe('subscription.already_active');
  // The group's door asks for that plan: it does not stand open.
  const { joinMode } = await member(`GET ${C}/groups/${squadId}`);
  // The group is shown as one to be paid for, and joining asks for the payment. A resting plan is
  // no way in.
  expect([joinMode, (await member(`POST ${C}/groups/${squadId}/join`)).outcome]).toEqual([
    'payment',
    'payment_required',
  ]);

  // Once it has run out there may be a new one, and the old one is not paid again.
  plan.status = 'expired';
  const { subscriptionId } = await buy();
  // The new plan is made active by hand. From then on it stands in the way of the old one, which
  // would be a second payment for the same group.
  subscriptionsOf(world()).find(({ id }) => id === subscriptionId)!.status = 'active';
  expect((await member(`POST /v1/subscriptions/${plan.id}/payment-method`)).code).toBe(
    'subscription.already_active',
  );
});

test('nobody pays again for a group that has become free', async () => {
  planOfArjun({ status: 'expired', currentPeriodEnd: ago(40) });
  await creator(`PATCH ${C}/groups/${squadId}`, { makeFree: true });
  expect((await member('POST /v1/subscriptions/mine/payment-method')).code).toBe('purchase.free_now');
});

test('a check of the purchase lets a paying member back into the group of the plan', async () => {
  nextBill();
  const [bill] = billsOfNeha();
  // The bill and the plan both go to another buyer. `planOfNeha` and `billsOfNeha` no longer work
  // after this line, which is why the bill was taken out before.
  bill!.buyerId = planOfNeha().buyerId = arjun;
  squad().members = squad().members.filter(({ personId: id }) => id !== arjun);
  expect(await member(`POST /v1/me/orders/${bill!.id}/check`)).toMatchObject({ verdict: 'missing' });
  // The check above reports what is missing and changes nothing. This call gives the place back.
  expect(await member(`POST /v1/me/orders/${bill!.id}/fix`)).toMatchObject({ verdict: 'ok' });
  expect(groupMember(squad(), arjun)).toBeDefined();
});

test('whoever bought access for some time hears of its end three days before, once', () => {
  const group = riverside().groups.find(({ members }) => members.every(({ personId: id }) => id !== neha))!;
  // Three days that were bought a day ago. The whole access is no longer than the warning time, so
  // a warning would come with the purchase itself, and there is none.
  const product = purchase(neha, 'a product', group.id, 3, 1);
  runTasks(world());
  expect(alertsOf(neha, 'group.access_ends')).toEqual([]);
  group.members = [];
  // Place and access are cleared by hand, so that the second purchase starts as if there had been
  // no first.
  product.grants = [];
  purchase(neha, 'a product', group.id, 30, 28);
  runTasks(world());
  runTasks(world());
  expect(alertsOf(neha, 'group.access_ends')).toHaveLength(1);
});

/** Takes something from the shop with which the group comes for some days. */
async function takeDays(accessDays: number) {
  const told = { kind: 'digital', name: 'Free days', pricePaise: 0, status: 'active' };
  const { id } = await creator(`POST ${C}/market/manage/products`, told);
  const groups = [{ groupId: squadId, accessDays }];
  await creator(`PUT ${C}/products/${id}/included-groups`, { groups });
  await member('POST /v1/orders', { productId: id });
  // The live record of the access is returned, so a test can bring its reminder forward.
  return soldProduct(riverside(), id).grants[0]!;
}

test('whoever is in a full group for a free week can pay before it ends, and their month begins after it', async () => {
  const room = { ...structuredClone(squad()), id: 'room', members: [], productId: null, price: null };
  riverside().groups.push({ ...room, joinMode: 'synced', syncedPlanIds: [squad().productId!] });
  const product = `GET /v1/products/${squad().productId}`;
  const week = await takeDays(7);
  const { until } = week;
  // The group is full, and he is one of those who fill it. Going on from free days to a plan needs
  // no further place.
  squad().memberCap = squad().members.length;
  week.remindAt = ago(0);
  runTasks(world());
  const link = `/buy/${squad().productId}?communityId=${riverside().id}`;
  expect(alertsOf(arjun, 'group.access_ends')).toMatchObject([{ link }]);
  expect(await member(product)).toMatchObject({ owned: false, refusal: null });

  const { subscriptionId } = await member('POST /v1/subscriptions', { productId: squad().productId });
  const plan = subscriptionsOf(world()).find((each) => each.id === subscriptionId)!;
  const order = ordersOf(world()).find(({ items }) => items[0]?.ref === subscriptionId)!;
  // A run between order and payment: neither may be lost while the money is on its way.
  runTasks(world());
  settleOrder(world(), order.id);
  // The month is counted from the end of the free week and not from the payment, so paying early
  // costs nothing.
  expect(plan.currentPeriodEnd).toBe(monthsLater(until!, 1));
  expect(await member(product)).toMatchObject({ owned: true, renewsAt: plan.currentPeriodEnd });
  expect(riverside().groups.at(-1)!.members).toMatchObject([{ personId: arjun }]);
  // With the money back they still have the free week.
  refundOrder(world(), order.id, { reason: '', by: personBy(world(), meera) });
  // The paid month hadn't begun yet. A time can't be cut to before its own start, which is the end
  // of the week, so the plan's end falls back to exactly that day.
  expect([plan.currentPeriodEnd, groupMember(squad(), arjun)?.status]).toEqual([until, 'active']);
});

test('whoever goes on with a plan while a purchase opens its group pays for the time after that', async () => {
  const plan = planOfArjun({ status: 'paused', currentPeriodEnd: ago(1) });
  runTasks(world());
  const { until } = await takeDays(20);
  await member(`POST /v1/subscriptions/${plan.id}/resume`);
  expect([plan.status, plan.currentPeriodEnd]).toEqual(['active', monthsLater(until!, 1)]);
});

test('whoever gives back what opened the group while their plan for it rested reads that it is closed to them, and goes on with the plan', async () => {
  await takeDays(90);
  const plan = planOfArjun({ currentPeriodEnd: ago(0) });
  // The plan is due, but the purchase opens the group for ninety days, which is more than a month
  // beyond this payment. So `followUp` lets it rest without a charge.
  runTasks(world());
  runTasks(world());
  // The second run closes the plan's own access, and the purchase holds the place.
  expect([plan.status, groupMember(squad(), arjun)?.status]).toEqual(['paused', 'active']);
  const { id } = ordersOf(world()).find(({ items }) => items[0]?.name === 'Free days')!;
  refundOrder(world(), id, { reason: '', by: personBy(world(), meera) });
  // The refund takes the purchase away. The resting plan opens nothing, so he is out at once and
  // is led to the plan, with which he can go on.
  expect(groupMember(squad(), arjun)).toBeUndefined();
  expect(alertsOf(arjun, 'subscription.unpaid')[0]?.link).toBe(`/subscriptions/${plan.id}`);
  await member(`POST /v1/subscriptions/${plan.id}/resume`);
  expect(groupMember(squad(), arjun)?.status).toBe('active');
});

test('whoever has a group with a plan and a purchase stays in until both have ended', () => {
  const isIn = () => groupMember(squad(), neha) !== undefined;
  const seat = groupMember(squad(), neha);
  // Over since yesterday. Clearing it away must not take the place that the plan still pays for.
  purchase(neha, 'a month', squadId, 30, 31);
  runTasks(world());
  expect(isIn()).toBe(true);

  purchase(neha, 'for life', squadId, null);
  Object.assign(planOfNeha(), { cancelAtPeriodEnd: true });
  nextBill();
  // The same place as at the start, with all that was on it: it was never closed and opened again
  // on the way from one to the other.
  expect([planOfNeha().status, groupMember(squad(), neha)]).toEqual(['cancelled', seat]);
  forgetSale(world(), riverside(), 'for life', neha);
  expect(isIn()).toBe(false);
});

test('whoever leaves a group that their resting plan no longer opens is out at once, and the plan has ended', async () => {
  const plan = planOfArjun({ status: 'paused', currentPeriodEnd: ago(40) });
  // The resting plan is closed first and the place is given afterwards, so it is a place without
  // any paid time behind it.
  runTasks(world());
  addToGroup(squad(), arjun);
  await member(`POST ${C}/groups/${squadId}/leave`);
  expect([groupMember(squad(), arjun), plan.status]).toEqual([undefined, 'cancelled']);
});

test('while a creator is leaving, nobody buys or is charged; once they are back, people have the days that were left', async () => {
  const leaving = deletionOf(personBy(world(), meera));
  const buy = async () => (await member('POST /v1/subscriptions', { productId: squad().productId })).code;
  leaving.purgeAfter = ago(-30);
  expect(await buy()).toBe('community.closing');
  leaving.purgeAfter = null;
  expect(await buy()).toBeUndefined();

  // `nextTick` and `setImmediate` stay real, because the calls to the server run over them and
  // would hang with a clock that stands.
  jest.useFakeTimers({ now: Date.now(), doNotFake: ['nextTick', 'setImmediate'] });
  const pass = (days: number) => {
    jest.setSystemTime(Date.now() + days * DAY_MS);
    runTasks(world());
  };
  pass(0);
  // He has two days left to pay, and her plan below has four days until its next payment. The ten
  // days that follow are longer than both.
  const owing = planOfArjun({ status: 'grace', currentPeriodEnd: ago(1), graceEndsAt: ago(-2) });
  const toPayBy = () =>
    alertsOf(arjun, 'subscription.unpaid').filter(({ link }) => link?.endsWith(owing.id)).length;
  addToGroup(squad(), arjun);
  planOfNeha().currentPeriodEnd = ago(-4);
  pass(0);
  leaving.purgeAfter = ago(-30);
  pass(0);
  pass(10);
  // The stored plan hasn't changed. It is shown as resting because its creator is leaving, and no
  // day is named, since no day counts meanwhile.
  expect(subscriptionView(world(), planOfNeha())).toMatchObject({
    status: 'paused',
    pausedUntil: null,
    accessUntil: null,
    standsStill: true,
    refusal: { code: 'community.closing' },
  });
  expect(toPayBy()).toBe(1);
  leaving.purgeAfter = null;
  pass(0);
  // Ten days have passed, and both dates have moved by as much: four days and two days are left,
  // as before.
  expect([planOfNeha().currentPeriodEnd, owing.graceEndsAt]).toEqual([ago(-4), ago(-2)]);
  // The day by which he has to pay is another one now, so he is told it again.
  expect([billsOfNeha().length, toPayBy()]).toEqual([0, 2]);
  pass(3);
  // Three days later his two are over and he is out, while she still has one day and no bill. The
  // next day brings hers.
  expect([billsOfNeha().length, groupMember(squad(), arjun)]).toEqual([0, undefined]);
  pass(1);
  expect([billsOfNeha().length, planOfNeha().status]).toEqual([1, 'active']);
  jest.useRealTimers();
});

test('a plan of Google Play ends like any other, but is neither paused here nor paid in another way', async () => {
  const leaves = planOfArjun({ route: 'store' });
  addToGroup(squad(), arjun);
  // All three would change how the plan is billed, and that is up to Google Play.
  for (const action of ['pause', 'resume', 'payment-method'])
    expect((await member(`POST /v1/subscriptions/mine/${action}`)).code).toBe('subscription.store');
  expect((await member(`POST ${C}/groups/${squadId}/leave`)).membership).toBe('active');
  expect(leaves).toMatchObject({ status: 'active', cancelAtPeriodEnd: true });

  // Its community has closed to them, and nobody could go on with a plan that rests.
  const isOutside = { id: 'outside', currentPeriodEnd: ago(0), isClosed: true };
  // From here on the community is shut to him, and this plan's access is closed. A plan with
  // another route would be paused in this place; one of the store is ended, since nobody could
  // resume it here.
  riverside().entry = 'approval';
  riverside().members = riverside().members.filter(({ personId: who }) => who !== arjun);
  squad().members = squad().members.filter(({ personId: who }) => who !== arjun);
  const outside = planOfArjun({ route: 'store', ...isOutside });
  planOfNeha().route = 'store';
  await creator(`DELETE ${C}/groups/${squadId}/members/${membershipOf(riverside(), neha)!.id}`);
  nextBill();
  expect([outside.status, planOfNeha().status, billsOfNeha()]).toEqual(['cancelled', 'cancelled', []]);
});

test('whoever left a paid community comes back for nothing while their time lasts, and a second plan keeps them in', async () => {
  const respawn = communityBy(world(), demoId('community respawn'));
  const join = () => member(`POST /v1/communities/${respawn.id}/join`, { acceptRules: true });
  const isInside = () => membershipOf(respawn, arjun) !== undefined;
  await member('POST /v1/subscriptions', { productId: (await join()).productId });
  // The plan for the community was ordered just before, so its order is the last one in the list.
  settleOrder(world(), ordersOf(world()).at(-1)!.id);
  await member(`POST /v1/communities/${respawn.id}/leave`);
  // He left, and his month runs on, so the door lets him in without asking for a payment.
  expect([isInside(), (await join()).outcome, isInside()]).toEqual([false, 'joined', true]);

  const first = subscriptionsOf(world()).find(
    (plan) => plan.communityId === respawn.id && plan.buyerId === arjun,
  )!;
  subscriptionsOf(world()).push({ ...structuredClone(first), id: 'second' });
  const end = (plan: typeof first) => {
    plan.currentPeriodEnd = ago(0);
    runTasks(world());
    return isInside();
  };
  // The end of the first plan finds the second, which still pays for the community, and he stays.
  // With the end of that one nothing is left to keep him in.
  expect([end(first), end(subscriptionsOf(world()).at(-1)!)]).toEqual([true, false]);
  expect((await join()).outcome).toBe('payment_required');
});

test('who has a plan for a group that becomes free hears so, but nobody who was taken out, nor its creator of her own doing', async () => {
  expect(planOfNeha().status).toBe('active');
  planOfArjun({ currentPeriodEnd: ago(-10) });
  await creator(`PATCH ${C}/members/${membershipOf(riverside(), arjun)!.id}`, { action: 'remove' });
  // A message of hers in the group makes her somebody who might also hear that the group has
  // opened. The checks below want one alert for her and not two.
  squad().messages.push({ ...structuredClone(squad().messages[0]!), id: 'mine', authorId: neha });
  await creator(`PATCH ${C}/groups/${squadId}`, { makeFree: true });
  // One event makes one alert.
  expect(alertsOf(neha, 'group.opened')).toEqual([]);
  expect(
    [neha, arjun, meera].map((who) => alertsOf(who, 'subscription.group_free').map(({ body }) => body)),
  ).toEqual([
    [
      'This group is free now, and you stay in. Your plan has stopped. If you have paid for longer, ask the creator about the rest.',
    ],
    [],
    [],
  ]);
});

test.each([
  ['nothing more', 0],
  ['another group', 1],
])('who has bought a group for good pays no further month for it, where its plan opens %s', (what, bills) => {
  // The bonus group has to be paid for and isn't part of the purchase. So the plan still opens
  // something that she doesn't own, `isBoughtForGood` says no, and the plan goes on.
  if (what === 'another group')
    riverside().groups.push({
      ...structuredClone(squad()),
      id: 'bonus',
      joinMode: 'synced',
      productId: null,
      syncedPlanIds: [squad().productId!],
    });
  purchase(neha, 'a course', squadId, null);
  expect(subscriptionView(world(), planOfNeha()).cancelAtPeriodEnd).toBe(!bills);
  nextBill();
  runTasks(world());
  expect([billsOfNeha().length, groupMember(squad(), neha) !== undefined]).toEqual([bills, true]);
});

test.each([
  ['a year', 365, 'paused', 0],
  ['some weeks', 20, 'active', 1],
])(
  'who has a monthly plan and buys %s of its group is charged beside it or not',
  (_, days, status, bills) => {
    const plan = planOfNeha();
    // Sixteen days are paid. A purchase makes the plan rest if it lasts for more than a month
    // beyond the next payment, here about 46 days from now: 365 days do, 20 don't.
    plan.currentPeriodEnd = ago(-16);
    purchase(neha, 'a pass', squadId, days);
    expect(subscriptionView(world(), plan).status).toBe(status);
    nextBill();
    runTasks(world());
    // On the due day the limit is about thirty days. The twenty days still fall short of it, so
    // the month is charged beside the pass.
    expect([plan.status, billsOfNeha().length]).toEqual([status, bills]);
    // Whoever gives the pass back can go on with the plan.
    forgetSale(world(), riverside(), 'a pass', neha);
    // Without the pass, the plan that was charged keeps her in, and the one that rested leaves her
    // outside. Either can go on, as nothing refuses it.
    expect([groupMember(squad(), neha) !== undefined, subscriptionView(world(), plan).refusal]).toEqual([
      bills === 1,
      null,
    ]);
  },
);

test.each([
  ['opens a group of the first one', [squadId, 'year'], 1],
  ['opens other groups', [squadId], 0],
])('who begins a second plan that %s is told before the months go on, or not', (_, plans, alerts) => {
  const year = { ...structuredClone(squad()), id: 'year', productId: 'year', members: [] };
  // The ids of groups are turned into those of their products. With both, the shared room comes
  // with either plan, so the two overlap; with the squad alone, the second plan adds nothing that
  // the first one opens.
  const syncedPlanIds = plans.map((id) => (id === squadId ? squad().productId! : id));
  riverside().groups.push(year, { ...year, id: 'room', productId: null, price: null, syncedPlanIds });
  // The second plan was paid today, after the last bill of the first, so its owner may not expect
  // the older one to go on.
  const invoices = [{ ...planOfNeha().invoices[0]!, issuedAt: ago(0) }];
  const begun = {
    id: 'year',
    productId: 'year',
    group: { id: 'year', name: '' },
    currentPeriodEnd: ago(-300),
  };
  subscriptionsOf(world()).push({ ...structuredClone(planOfNeha()), ...begun, invoices });
  // The first plan is due in two days, which is within the time for a notice.
  age(planOfNeha(), Date.parse(planOfNeha().currentPeriodEnd) - Date.now() - 2 * DAY_MS);
  runTasks(world());
  runTasks(world());
  expect(alertsOf(neha, 'subscription.payment_ahead')).toHaveLength(alerts);
});

test('who gives back what a group came with for good hears of the next payment for their plan, which goes on', () => {
  purchase(neha, 'a course', squadId, null);
  runTasks(world());
  forgetSale(world(), riverside(), 'a course', neha);
  for (const bills of [1, 2]) {
    age(planOfNeha(), Date.parse(planOfNeha().currentPeriodEnd) - Date.now() - 2 * DAY_MS);
    runTasks(world());
    // One notice over both rounds. She had read that the purchase ended her payments, so the first
    // is announced. The second follows a month that was paid as usual and needs no word.
    expect(alertsOf(neha, 'subscription.payment_ahead')).toHaveLength(1);
    nextBill();
    expect([billsOfNeha().length, groupMember(squad(), neha) !== undefined]).toEqual([bills, true]);
  }
});

test('whoever leaves a group with a plan and a purchase stays in with the purchase, and is out at once after the plan', async () => {
  const mine = planOfArjun();
  addToGroup(squad(), arjun);
  purchase(arjun, 'for life', squadId, null);
  expect((await member(`GET ${C}/groups/${squadId}`)).outlastsPlan).toBe(true);
  const leave = async () => (await member(`POST ${C}/groups/${squadId}/leave`)).membership;
  // Leaving stops the plan, and the place stays, because the purchase still opens the group.
  expect(await leave()).toBe('active');
  mine.currentPeriodEnd = ago(0);
  runTasks(world());
  expect([mine.status, groupMember(squad(), arjun) !== undefined]).toEqual(['cancelled', true]);
  // With the plan gone there is no paid time to keep her place for, so leaving now works at once.
  // The purchase isn't lost by it and lets the same person in again.
  expect(await leave()).toBeNull();
  expect((await member(`POST ${C}/groups/${squadId}/join`)).outcome).toBe('active');
});

test('whoever left what comes with their plan, and is back, stays when a purchase of it ends', async () => {
  const bonus = { ...structuredClone(squad()), id: 'bonus', productId: null, price: null, members: [] };
  riverside().groups.push({ ...bonus, joinMode: 'synced', syncedPlanIds: [squad().productId!] });
  // The spread above made a new object, so the group has to be read from the list: `bonus` itself
  // isn't part of the community.
  const group = riverside().groups.at(-1)!;
  planOfArjun();
  const product = purchase(arjun, 'a month', 'bonus', 30);
  await member(`POST ${C}/groups/bonus/leave`);
  await member(`POST ${C}/groups/bonus/join`);
  product.grants[0]!.until = ago(0);
  runTasks(world());
  // The purchase has been cleared away, and he stays: since he came back, the place hangs on the
  // plan as well.
  expect([product.grants, groupMember(group, arjun) !== undefined]).toEqual([[], true]);
});

test('whoever left a paid group before their months of it were over keeps nothing that came with its plan', async () => {
  const bonus = { ...structuredClone(squad()), id: 'bonus', productId: null, price: null, members: [] };
  riverside().groups.push({ ...bonus, joinMode: 'synced', syncedPlanIds: [squad().productId!] });
  const group = riverside().groups.at(-1)!;
  const product = purchase(arjun, 'a month', squadId, 30);
  addToGroup(group, arjun);
  await member(`POST ${C}/groups/${squadId}/leave`);
  runTasks(world());
  // He gave up the paid group, but its month isn't over, so what came with it stays open until
  // then.
  expect([groupMember(squad(), arjun), groupMember(group, arjun)?.status]).toEqual([undefined, 'active']);
  product.grants[0]!.until = ago(0);
  runTasks(world());
  expect(groupMember(group, arjun)).toBeUndefined();
});

test('whoever comes back with a purchase of a group stays in it after that for as long as their plan runs', async () => {
  const plan = planOfArjun();
  addToGroup(squad(), arjun);
  await member(`POST ${C}/leave`);
  // He buys while he is outside. The purchase takes effect when he joins again and holds the place
  // beside his plan.
  const product = purchase(arjun, 'a course', squadId, 30);
  await member(`POST ${C}/join`, { acceptRules: true });
  product.grants[0]!.until = ago(0);
  runTasks(world());
  // The purchase is over and gone, and the plan takes over the place without a gap.
  expect([product.grants, groupMember(squad(), arjun)?.status]).toEqual([[], 'active']);
  plan.currentPeriodEnd = ago(0);
  runTasks(world());
  expect(groupMember(squad(), arjun)).toBeUndefined();
});

test('who was let in by the team stays when the plan ends that the group once came with', async () => {
  const bonus = { ...structuredClone(squad()), id: 'bonus', type: 'private' as const, productId: null };
  const door = { joinMode: 'approval' as const, price: null, joinQuestion: null, members: [] };
  riverside().groups.push({ ...bonus, ...door, syncedPlanIds: [squad().productId!] });
  const group = riverside().groups.at(-1)!;
  await member(`POST ${C}/groups/bonus/join`);
  const { requests } = await creator(`GET ${C}/groups/bonus/requests`);
  // The team lets him in before he has any plan, and that is what makes his place last. She gets
  // hers without such an answer, with the plan already there.
  await creator(`POST ${C}/groups/bonus/requests/${requests[0].id}/decide`, { approve: true });
  addToGroup(group, neha);
  addToGroup(squad(), arjun);
  planOfArjun();
  // Ends the plans of both on the same day, so that the way in which they came is the one
  // difference between them.
  for (const plan of subscriptionsOf(world()).filter(({ group: of }) => of?.id === squadId))
    Object.assign(plan, { cancelAtPeriodEnd: true, currentPeriodEnd: ago(0) });
  runTasks(world());
  expect([groupMember(group, arjun) !== undefined, groupMember(group, neha)]).toEqual([true, undefined]);
});

test('an invite, and a group that has become free, outlast a plan or a purchase that opened it', () => {
  const bonus = { ...structuredClone(squad()), id: 'bonus', productId: null, price: null };
  riverside().groups.push({ ...bonus, syncedPlanIds: [squad().productId!] });
  const group = riverside().groups.at(-1)!;
  groupMember(group, neha)!.invited = true;
  Object.assign(planOfNeha(), { cancelAtPeriodEnd: true });
  nextBill();
  // The squad closes with its plan. The invitation is a reason of its own to be in the bonus group
  // and outlasts it.
  expect([groupMember(squad(), neha), groupMember(group, neha)?.invited]).toEqual([undefined, true]);

  // Who waits for the team's answer is in once they have paid.
  group.members = [];
  // She stands in the group as somebody who waits, and the sale below has to turn that into a
  // place.
  addToGroup(group, neha, 'pending');
  soldProduct(riverside(), 'a month').included = [{ groupId: 'bonus', accessDays: 30 }];
  recordSale(riverside(), 'a month', neha);
  recordSale(riverside(), 'a month', arjun);
  groupMember(group, arjun)!.invited = true;
  forgetSale(world(), riverside(), 'a month', arjun);
  expect(groupMember(group, arjun)).toBeDefined();
  group.joinMode = 'open';
  forgetSale(world(), riverside(), 'a month', neha);
  expect(groupMember(group, neha)).toBeDefined();
});

test('access that is bought twice lasts for the longer time, and a further payment brings nobody back', () => {
  const group = riverside().groups.find(({ members }) => members.every(({ personId: id }) => id !== neha))!;
  purchase(neha, 'a month', group.id, 30, 31);
  // The same product a second time, while its first thirty days ended yesterday. The old end must
  // not close what the new one opens.
  purchase(neha, 'a month', group.id, 30);
  runTasks(world());
  expect(groupMember(group, neha)).toBeDefined();

  purchase(neha, 'for life', group.id, null);
  group.members = group.members.filter(({ personId: id }) => id !== neha);
  purchase(neha, 'a month', group.id, 30);
  // She has the group for good already and was out of it. A further month opens nothing new, so it
  // doesn't put her back.
  expect(groupMember(group, neha)).toBeUndefined();
});

test.each<[string, Partial<StoredSubscription>]>([
  ['one that renews', {}],
  ['one that was cancelled', { cancelAtPeriodEnd: true }],
  ['one that Google Play bills', { route: 'store' }],
  ['one that was paid elsewhere', { imported: true }],
])('while a community is suspended, the time of %s stands still: %j', (_, own) => {
  jest.useFakeTimers({ now: Date.now(), doNotFake: ['nextTick', 'setImmediate'] });
  const pass = (days: number) => {
    jest.setSystemTime(Date.now() + days * DAY_MS);
    runTasks(world());
  };
  // Without invoices the plan has no list of times, so its own end has to be moved by itself.
  const plan = planOfArjun({ ...own, currentPeriodEnd: ago(-19), invoices: [] });
  const daysLeft = () => Math.round((Date.parse(plan.currentPeriodEnd) - Date.now()) / DAY_MS);
  runTasks(world());
  riverside().communityStatus = 'suspended';
  runTasks(world());
  // Seventeen days pass in two steps. Each run moves the dates by what has gone by since the last,
  // and the steps have to add up without a day lost or counted twice.
  pass(10);
  pass(7);
  expect([daysLeft(), subscriptionView(world(), plan).standsStill]).toEqual([19, true]);
  // Her plan has such a list, and its entry has to move together with the end of the plan, or a
  // later refund would cut at the wrong day.
  expect(timesOf(planOfNeha())[0]!.until).toBe(planOfNeha().currentPeriodEnd);
  riverside().communityStatus = 'active';
  pass(0);
  pass(1);
  expect(daysLeft()).toBe(18);
  expect(subscriptionView(world(), plan)).not.toHaveProperty('standsStill');
  jest.useRealTimers();
});

test('while a community is suspended, bought days stand still, but not what was over before', () => {
  jest.useFakeTimers({ now: Date.now(), doNotFake: ['nextTick', 'setImmediate'] });
  const product = soldProduct(riverside(), 'a month');
  product.included = [{ groupId: squadId, accessDays: 30 }];
  // Two sales of thirty days: the first ended yesterday, the second has twenty days left.
  for (const days of [31, 10]) recordSale(riverside(), 'a month', neha, ago(days));
  const [ended, own] = product.buyers.map(({ opened }) => opened![0]!);
  const { until, remindAt } = own!;
  // The clock moves by 0, 40, 1 and 2 days. The day on which the community is found active again
  // still belongs to the stop, as the run before it saw it suspended, which makes 41. The last two
  // days count as usual.
  for (const [communityStatus, days] of [
    ['suspended', 0],
    ['suspended', 40],
    ['active', 1],
    ['active', 2],
  ] as const) {
    jest.setSystemTime(Date.now() + days * DAY_MS);
    riverside().communityStatus = communityStatus;
    runTasks(world());
  }
  const moved = { until: later(until!, 41 * DAY_MS), remindAt: later(remindAt!, 41 * DAY_MS) };
  expect([product.grants, own]).toMatchObject([[moved], moved]);
  // The first sale was over before the stop and keeps its end. Had it moved as well, it would lie
  // forty days ahead and after the second one's old end.
  expect(ended!.until! < until!).toBe(true);
  jest.useRealTimers();
});

test('whoever stops paying for a community reads that all they pay for there ends with it', () => {
  const respawn = communityBy(world(), demoId('community respawn'));
  respawn.members.push({ ...respawn.members[0]!, personId: neha, status: 'active' });
  const plan = planOfArjun({
    buyerId: neha,
    communityId: respawn.id,
    productId: entryProductOf(respawn),
    group: null,
  });
  // Only the plan without a group is marked as the way into the community. For the squad's plan
  // the field is absent and not `false`.
  expect([plan, planOfNeha()].map((each) => subscriptionView(world(), each).isDoor)).toEqual([
    true,
    undefined,
  ]);
  // Unpaid since yesterday, with six days left to pay, so the alert can still name a day. Because
  // this plan keeps the community open, it also has to name what would be lost with it.
  Object.assign(plan, { status: 'past_due', currentPeriodEnd: ago(1), accessUntil: ago(-6) });
  runTasks(world());
  expect(alertsOf(neha, 'subscription.unpaid')[0]!.body).toMatch(
    /Pay by .+ to stay in and to keep your groups and classes here$/,
  );
});
