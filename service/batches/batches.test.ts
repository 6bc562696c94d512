/** @jest-environment node */
import { addDays, indiaDate } from '@/contract/agreed/indiaDates';
import type { Task } from '@/contract/tasks';
import type { WhatsOnPlan, WhatsOnPlanItem } from '@/contract/whatsOn';
import { callerAs } from '@/scripts/lib/callerAs';
import type { PersonName } from '@/scripts/lib/people';

import { hasBought } from '../money/bought';
import { runTasks } from '../frame/everySecond';
import { demoId } from '../frame/ids';
import { dayWords } from '../frame/timeWords';
import { closeOrder } from '../money/closeOrder';
import { settleOrder } from '../money/settleOrder';
import { orderBy } from '../money/storedOrders';
import { notificationsOf } from '../people/notifications';
import { type RunningService, startService } from '../startService';
import { deletionOf } from '../signIn/enter';
import { assetBy, uploadsOf } from '../uploads/storedAssets';
import { communityBy, personBy } from '../world/access';
import { paper } from '../world/demoFiles';
import { personId } from '../world/people';
import { batchesOf, liveOf } from './storedBatches';

const [riversideId, chalkId] = ['riverside', 'chalk'].map((handle) => demoId(`community ${handle}`));
const [R, K] = [riversideId, chalkId].map((id) => `/v1/communities/${id}`);
const TRACK = `${R}/batches/${demoId('batch riverside track')}`;

let platform: RunningService;
const calls = {} as Record<PersonName, Awaited<ReturnType<typeof callerAs>>>;
const world = () => platform.service.world;

beforeEach(async () => {
  platform = await startService({ port: 0 });
  for (const who of ['creator', 'member'] as const) calls[who] = await callerAs(platform.url, who);
});
afterEach(() => platform.stop());

const join = () => calls.member(`POST ${TRACK}/join`, { sharePhone: true });
const feesOf = async () =>
  (await calls.member(`GET ${R}/batch-fees/mine`)).fees.map(
    ({ amountPaise, status }: Record<string, unknown>) => [amountPaise, status],
  );
const placeIn = (placeId: string) =>
  batchesOf(communityBy(world(), riversideId!))
    .flatMap(({ places }) => places)
    .find((place) => place.placeId === placeId)!;

test('a place is taken once, opens with its first part, and lapses when that is not paid', async () => {
  batchesOf(communityBy(world(), riversideId!))[0]!.trial = { kind: 'none' };
  const { placeId } = await join();
  expect(await join()).toMatchObject({ placeId, status: 'active', awaitingFirstPayment: true });
  expect(await feesOf()).toEqual([
    [120000, 'due'],
    [120000, 'due'],
  ]);
  const seen = await calls.member(`GET ${TRACK}`);
  expect(seen.nextSession.canJoin).toBe(false);
  // He knows himself and the team. A face beside an alias would tell who it is.
  expect(
    seen.whoIn.map(({ name, avatarKey }: Record<string, string | null>) => [name, avatarKey !== null]),
  ).toEqual([
    [null, false],
    [null, false],
    ['Arjun Patel', true],
  ]);
  // A payment tells of newcomers who have to make one.
  const alerts = (await calls.creator('GET /v1/me/notifications')).notifications;
  expect(alerts.filter(({ type }: { type: string }) => type === 'batch.joined')).toEqual([]);

  const [first] = placeIn(placeId).fees;
  // Who has paid in cash would lose the place without a word to the team.
  first!.dueAt = new Date(Date.now() - 2 * 86_400_000).toISOString();
  runTasks(world());
  runTasks(world());
  const told = async () =>
    (await calls.creator('GET /v1/me/notifications')).notifications.filter(({ body }: { body: string }) =>
      /not paid.*or the place is gone/.test(body),
    );
  expect(await told()).toHaveLength(1);
  first!.dueAt = new Date(Date.now() - 4 * 86_400_000).toISOString();
  runTasks(world());
  expect(placeIn(placeId).status).toBe('left');
  expect(await told()).toMatchObject([{ readAt: null }]);
  expect(await feesOf()).toEqual([
    [120000, 'cancelled'],
    [120000, 'cancelled'],
  ]);
});

test('whoever may let people into a batch hears who asks, as the creator does', async () => {
  const assistant = await callerAs(platform.url, 'manager');
  batchesOf(communityBy(world(), chalkId!))[0]!.places = [];
  await calls.member(`POST ${K}/batches/${demoId('batch chalk bank')}/join`, { sharePhone: false });
  const asked = [expect.objectContaining({ type: 'batch.request' })];
  for (const call of [calls.creator, assistant])
    expect((await call('GET /v1/me/notifications?limit=1')).notifications).toEqual(asked);
});

test('nobody is reminded or loses a place while nobody can pay, and then all have their usual time', async () => {
  const day = 86_400_000;
  const ago = (days: number) => new Date(Date.now() - days * day).toISOString();
  batchesOf(communityBy(world(), riversideId!))[0]!.trial = { kind: 'none' };
  const first = placeIn((await join()).placeId);
  const { classes, places } = batchesOf(communityBy(world(), chalkId!))[0]!;
  const monthly = places.find(({ fees }) => fees.length === 1)!;
  Object.assign(classes[0]!, { startsAt: ago(0), endsAt: ago(-1) });
  const leaving = deletionOf(personBy(world(), personId('meera')));
  leaving.purgeAfter = ago(-9);
  communityBy(world(), chalkId!).communityStatus = 'suspended';
  runTasks(world());
  first.fees[0]!.dueAt = ago(20);
  Object.assign(monthly.fees[0]!, { status: 'due', dueAt: ago(60), period: ago(60).slice(0, 7) });
  // The second fee makes it no first payment.
  monthly.fees.unshift({ ...monthly.fees[0]!, id: 'paid', status: 'paid' });
  runTasks(world());
  expect([first.status, monthly.status]).toEqual(['active', 'active']);
  expect((await calls.member(`GET ${R}/batch-fees/mine`)).fees[0]).toMatchObject({
    waits: true,
    overdue: false,
    lapsesAt: null,
  });

  leaving.purgeAfter = null;
  communityBy(world(), chalkId!).communityStatus = 'active';
  runTasks(world());
  runTasks(world());
  expect([first.status, monthly.status]).toEqual(['active', 'active']);
  // One month is asked for beside the open one, not those in between.
  expect(monthly.fees.map(({ status }) => status)).toEqual(['paid', 'due', 'due']);
  const { lapsesAt } = (await calls.member(`GET ${R}/batch-fees/mine`)).fees[0];
  expect(Date.parse(lapsesAt) - Date.now()).toBeGreaterThan(2.9 * day);
});

test('what is paid can go back; what is let off can no longer be paid', async () => {
  const { placeId } = await join();
  const [first, second] = placeIn(placeId).fees;
  const pay = (id: string) => calls.member(`POST ${R}/batch-fees/${id}/pay`);
  settleOrder(world(), (await pay(first!.id)).orderId);
  const open = await pay(second!.id);
  const end = (id: string, how: string) =>
    calls.creator(`POST ${R}/batch-fees/${id}/${how}`, { reason: 'A hard month' });
  expect(await end(second!.id, 'waive')).toMatchObject({ status: 'waived', resolvedNote: 'A hard month' });
  expect(orderBy(world(), open.orderId).status).toBe('cancelled');
  expect(await end(first!.id, 'refund')).toMatchObject({ status: 'refunded' });
  expect(await end(first!.id, 'refund')).toMatchObject({ code: 'refund.nothing_left' });
  // A part that was let off counts as paid.
  expect(placeIn(placeId).status).toBe('active');
});

test('a place ends with the money for it', async () => {
  const { placeId } = await join();
  const [first] = placeIn(placeId).fees;
  settleOrder(world(), (await calls.member(`POST ${R}/batch-fees/${first!.id}/pay`)).orderId);
  await calls.creator(`POST ${R}/batch-fees/${first!.id}/refund`, { reason: 'A hard month' });
  expect(placeIn(placeId).status).toBe('left');
  const told = notificationsOf(world()).get(personId('arjun'))!;
  expect(told.map(({ body }) => body)).toContain('Your place has ended');
});

test('a payment that failed shows on its fee, and whoever leaves the community owes nothing more', async () => {
  const { placeId } = await join();
  const [first] = placeIn(placeId).fees;
  const { orderId } = await calls.member(`POST ${R}/batch-fees/${first!.id}/pay`);
  closeOrder(world(), orderBy(world(), orderId), 'failed');
  runTasks(world());
  expect(first).toMatchObject({ status: 'failed' });
  // Without a free first class.
  placeIn(placeId).triesOut = false;
  await calls.member(`POST ${R}/leave`);
  runTasks(world());
  expect(placeIn(placeId)).toMatchObject({
    status: 'left',
    fees: [{ status: 'cancelled' }, { status: 'cancelled' }],
  });
  // Nobody expected them: the team hears only of who has paid.
  const { notifications } = await calls.creator('GET /v1/me/notifications');
  expect(notifications[0].body).not.toMatch(/given up/);
});

test('a new fee waits for the next month, and more seats let those in who wait', async () => {
  const batch = (key: string) =>
    batchesOf(communityBy(world(), chalkId!)).find(({ id }) => id === demoId(`batch chalk ${key}`))!;
  const change = (key: string, body: object) => calls.creator(`PATCH ${K}/batches/${batch(key).id}`, body);
  expect(await change('bank', { feePaise: 150000 })).toMatchObject({
    feePaise: 120000,
    upcomingFee: { feePaise: 150000 },
  });
  batch('bank').upcomingFee!.from = '2026-01';
  runTasks(world());
  expect(batch('bank')).toMatchObject({ feePaise: 150000, upcomingFee: null });

  await change('puzzles', { capacity: 3 });
  expect(batch('puzzles').places.at(-1)).toMatchObject({ participantName: 'Sam', status: 'pending' });
  // The seat that Sam may get is not offered to anybody else.
  batch('puzzles').places.push({ ...batch('puzzles').places.at(-1)!, placeId: 'next', status: 'waitlisted' });
  await change('puzzles', { level: '8-12' });
  expect(batch('puzzles').places.at(-1)!.status).toBe('waitlisted');
});

test('a class that is held live opens in its session, and gives way to the next once that was ended', async () => {
  const batch = batchesOf(communityBy(world(), chalkId!))[0]!;
  const next = batch.classes.find(({ startsAt }) => Date.parse(startsAt) > Date.now())!;
  Object.assign(next, {
    delivery: 'live',
    startsAt: new Date(Date.now() - 60_000).toISOString(),
    endsAt: new Date(Date.now() + 3_600_000).toISOString(),
  });
  const one = `${K}/batches/${batch.id}/sessions/${next.id}`;
  const { liveSessionId } = await calls.creator(`POST ${one}/open`);
  expect(await calls.creator(`GET /v1/live/${liveSessionId}`)).toMatchObject({
    status: 'scheduled',
  });

  // Its teacher lost the line, ended it, and holds another one in its place.
  const again = { mode: 'one', startsAt: new Date(Date.now() + 60_000).toISOString(), durationMinutes: 60 };
  await calls.creator(`POST ${K}/live/${liveSessionId}/start`);
  const [instead] = (await calls.creator(`POST ${K}/batches/${batch.id}/sessions`, again)).sessions;
  const shown = async () => (await calls.creator(`GET ${K}/batches/${batch.id}`)).nextSession;
  expect(await shown()).toMatchObject({ id: next.id, canJoin: true });
  await calls.creator(`POST ${K}/live/${liveSessionId}/end`);
  expect((await shown()).id).toBe(instead.id);
  const { sessions } = await calls.creator(`GET ${K}/batches/${batch.id}/sessions`);
  expect(sessions[0].id).toBe(instead.id);
  expect(await calls.creator(`POST ${one}/open`)).toMatchObject({ code: 'batch.not_open' });
});

test('the live class that was begun last is the one to come to, also after its planned end', async () => {
  const community = communityBy(world(), chalkId!);
  const batch = batchesOf(community)[0]!;
  const at = (minutes: number) => new Date(Date.now() + minutes * 60_000).toISOString();
  const shown = async () => (await calls.member(`GET ${K}/batches/${batch.id}`)).nextSession;
  const first = batch.classes.find(({ startsAt }) => startsAt > at(0))!;
  Object.assign(first, { delivery: 'live', startsAt: at(-20), endsAt: at(40) });
  const begin = (session: typeof first) =>
    calls.creator(`POST ${K}/live/${liveOf(community, session)!.id}/start`);
  await begin(first);

  // Its teacher lost the line, let it run, and holds another one in its place.
  const again = { mode: 'one', startsAt: at(1), durationMinutes: 60, delivery: 'live' };
  const [{ id }] = (await calls.creator(`POST ${K}/batches/${batch.id}/sessions`, again)).sessions;
  const instead = batch.classes.find((each) => each.id === id)!;
  instead.startsAt = at(-1);
  expect((await shown()).id).toBe(first.id);
  await begin(instead);
  expect((await shown()).id).toBe(id);
  Object.assign(instead, { startsAt: at(-70), endsAt: at(-10) });
  Object.assign(first, { startsAt: at(-90), endsAt: at(-30) });
  expect(await shown()).toMatchObject({ id, canJoin: true });
  const { groups } = await calls.member('GET /v1/me/whats-on-plan');
  const planned = groups.flatMap(({ items }: WhatsOnPlan['groups'][number]) => items);
  const { endsAt } = planned.find(
    (item: WhatsOnPlanItem) => item.id === batch.id && item.status === 'booked',
  );
  expect(endsAt > at(0)).toBe(true);
});

test('a new batch has its classes; a moved one takes its hidden homework along', async () => {
  const batch = await calls.creator(`POST ${K}/batches`, {
    name: 'Algebra at dawn',
    schedule: { days: ['MO', 'TH'], time: '06:30' },
    startsOn: '2027-02-01',
    feePaise: 0,
    status: 'open',
    createGroup: true,
    generateWeeks: 4,
  });
  const path = `${K}/batches/${batch.id}/sessions`;
  const { sessions } = await calls.creator(`GET ${path}?when=all`);
  expect(sessions).toHaveLength(8);
  const asked = { mode: 'one', startsAt: '2027-03-02T01:00:00.000Z', draft: true, durationMinutes: 45 };
  const [made] = (await calls.creator(`POST ${path}`, asked)).sessions;
  expect((await calls.creator(`POST ${path}`, asked)).sessions[0].id).toBe(made.id);

  const homework = {
    kind: 'practice',
    title: 'Ten sums',
    accepts: ['image'],
    batchId: batch.id,
    publish: false,
  };
  const task = await calls.creator(`POST ${K}/tasks`, { ...homework, dueAt: made.startsAt });
  const moved = '2027-03-03T01:00:00.000Z';
  const change = await calls.creator(`PATCH ${path}/${made.id}`, { startsAt: moved, draft: false });
  expect(change).toMatchObject({ draft: false, endsAt: '2027-03-03T01:45:00.000Z' });
  const sums = await calls.creator(`GET ${K}/tasks/${task.id}`);
  expect(sums).toMatchObject({ dueAt: moved, publishedAt: expect.any(String) });
  expect(await calls.member(`POST ${path}`, asked)).toMatchObject({ code: 'staff.not_allowed' });
});

test('classes that are put off one after the other each keep their own homework, also back again', async () => {
  const batch = await calls.creator(`POST ${K}/batches`, {
    name: 'Algebra on Mondays',
    schedule: { days: ['MO'], time: '06:30' },
    startsOn: '2027-02-01',
    feePaise: 0,
    status: 'open',
    generateWeeks: 3,
  });
  const path = `${K}/batches/${batch.id}/sessions`;
  const { sessions } = await calls.creator(`GET ${path}?when=all`);
  const homework = { kind: 'practice', accepts: ['image'], batchId: batch.id, publish: true };
  for (const { id, startsAt } of sessions)
    await calls.creator(`POST ${K}/tasks`, { ...homework, title: id, dueAt: startsAt });
  const isWithItsClass = async () => {
    const { tasks } = await calls.creator(`GET ${K}/tasks?batchId=${batch.id}`);
    const now = (await calls.creator(`GET ${path}?when=all`)).sessions;
    const dayOf = ({ id, startsAt }: { id: string; startsAt: string }) => [id, startsAt];
    expect(Object.fromEntries(tasks.map(({ title, dueAt }: Task) => [title, dueAt]))).toEqual(
      Object.fromEntries(now.map(dayOf)),
    );
  };
  const move = (at: number, weeks: number) => {
    const { id, startsAt } = sessions[at];
    const to = new Date(Date.parse(startsAt) + weeks * 7 * 86_400_000).toISOString();
    return calls.creator(`PATCH ${path}/${id}`, { startsAt: to });
  };
  await move(0, 1);
  await move(0, 0);
  await isWithItsClass();
  for (const at of sessions.keys()) await move(at, 1);
  await isWithItsClass();
});

test('classes to come follow the batch to its new link and hour, and members hear of it once', async () => {
  const path = `${K}/batches/${batchesOf(communityBy(world(), chalkId!))[0]!.id}`;
  const coming = async () => (await calls.member(`GET ${path}/sessions`)).sessions.slice(1);
  const [first, own] = await coming();
  await calls.creator(`PATCH ${path}/sessions/${own.id}`, { meetingUrl: 'https://meet.example.com/guest' });
  const told = async () =>
    (await calls.member('GET /v1/me/notifications')).notifications.filter(
      ({ type }: { type: string }) => type === 'batch.class',
    ).length;
  const before = await told();
  const meetingUrl = 'https://meet.example.com/new';
  await calls.creator(`PATCH ${path}`, { meetingUrl, schedule: { days: ['MO', 'WE', 'FR'], time: '20:00' } });
  const [moved, kept] = await coming();
  expect(moved).toMatchObject({ id: first.id, meetingUrl });
  expect(Date.parse(moved.startsAt) - Date.parse(first.startsAt)).toBe(30 * 60_000);
  expect(kept.meetingUrl).toBe('https://meet.example.com/guest');
  expect(await told()).toBe(before + 1);
  const [news] = (await calls.member('GET /v1/me/notifications')).notifications;
  expect(news.body).toMatch(/^Moved from .+ to .+, 8:00 pm\. The classes after it change, too$/);
  await calls.creator(`PATCH ${path}`, { description: 'Speed maths' });
  expect(await told()).toBe(before + 1);
  for (const parentMustStay of [true, false]) await calls.creator(`PATCH ${path}`, { parentMustStay });
  const [now, then] = (await calls.member('GET /v1/me/notifications')).notifications;
  expect([then.body, now.body]).toEqual([
    'A parent now stays during the class',
    'Parents no longer need to stay',
  ]);
});

test('members hear when a class moves, is near, or is called off; then it is held for nobody', async () => {
  const batch = batchesOf(communityBy(world(), chalkId!))[0]!;
  // None is going on.
  batch.classes = batch.classes.filter(({ startsAt }) => Date.parse(startsAt) > Date.now());
  const path = `${K}/batches/${batch.id}`;
  const next = batch.classes.find(({ startsAt }) => Date.parse(startsAt) > Date.now() + 7_200_000)!;
  const change = (sent: object) => calls.creator(`PATCH ${path}/sessions/${next.id}`, sent);
  const told = async () => {
    runTasks(world());
    const { notifications } = await calls.member('GET /v1/me/notifications');
    return notifications
      .filter(({ link }: { link: string }) => link.includes(batch.id))
      .map(({ body }: { body: string }) => body.replaceAll(/\d.*?[ap]m/g, '…'));
  };
  await change({ topic: 'With Sunita', notifyMembers: true });
  expect((await told())[0]).toBe(`The class on ${dayWords(next.startsAt).en} has changed: With Sunita`);
  const before = (await told()).length;
  // Whoever asked for a reminder, too, hears of it once.
  await calls.member(`POST /v1/whats-on/reminders/batch/${batch.id}`);
  const startsAt = new Date(Date.now() + 4 * 60_000).toISOString();
  await change({ startsAt, topic: 'With Asha', notifyMembers: true });
  await told();
  const afterMove = await told();
  expect(afterMove.slice(0, afterMove.length - before)).toEqual([
    // Around midnight it is tomorrow.
    expect.stringMatching(/^Starts (at|on \w+,) …$/),
    expect.stringMatching(/^Moved from \w+, … to \w+, …: With Asha$/),
  ]);

  const off = await change({ cancelled: true, notifyMembers: true });
  expect(off).toMatchObject({ canJoin: false, cancelledAt: expect.any(String) });
  expect((await told())[0]).toMatch(/^There is no class on/);
  expect((await calls.member(`GET ${path}`)).nextSession.id).not.toBe(next.id);
  // A lost answer, or a new hour for what does not take place, is no news.
  const count = (await told()).length;
  await change({ cancelled: true, notifyMembers: true });
  const moved = new Date(Date.now() + 3 * 60_000).toISOString();
  await change({ startsAt: moved, notifyMembers: true });
  expect(await told()).toHaveLength(count);
});

test('whoever leaves and comes back does not pay again for what is paid', async () => {
  const { placeId } = await join();
  const first = placeIn(placeId).fees[0]!;
  first.status = 'paid';
  await calls.member(`POST ${TRACK}/places/${placeId}/leave`);
  expect((await calls.member(`GET ${TRACK}`)).joinTerms.hasPaid).toBe(true);
  const again = await join();
  expect(again).toMatchObject({ status: 'active', awaitingFirstPayment: false });
  expect(again.placeId).toBe(placeId);
  expect(placeIn(again.placeId).fees.map(({ id, status }) => [id === first.id, status])).toEqual([
    [true, 'paid'],
    [false, 'due'],
  ]);
  expect(await feesOf()).toHaveLength(2);
});

test('a first fee that was settled in cash opens all that a payment opens, and is kept, too', async () => {
  const { placeId } = await join();
  const { personId: who, fees } = placeIn(placeId);
  const hasAll = () => {
    const community = communityBy(world(), riversideId!);
    return hasBought(community, batchesOf(community)[0]!.productId, who);
  };
  expect(hasAll()).toBe(false);
  await calls.creator(`POST ${R}/batch-fees/${fees[0]!.id}/waive`, { reason: 'Paid in cash' });
  expect(hasAll()).toBe(true);
  await calls.member(`POST ${TRACK}/places/${placeId}/leave`);
  expect(hasAll()).toBe(false);
  // A tutor would wait for them.
  const { notifications } = await calls.creator('GET /v1/me/notifications');
  expect(notifications[0].body).toBe('Has given up their place');
  expect(await join()).toMatchObject({ status: 'active', awaitingFirstPayment: false });
});

test('a group that comes with a class by the month is theirs while they are in it, not for life', async () => {
  const community = communityBy(world(), riversideId!);
  const group = community.groups.find(({ type }) => type === 'premium')!;
  Object.assign(group, { joinMode: 'payment', members: [] });
  const batch = Object.assign(batchesOf(community)[0]!, { feeMode: 'monthly' });
  const groups = [{ groupId: group.id, accessDays: null }];
  await calls.creator(`PUT ${R}/products/${batch.productId}/included-groups`, { groups });
  const { placeId } = await join();
  const { orderId } = await calls.member(`POST ${R}/batch-fees/${placeIn(placeId).fees[0]!.id}/pay`);
  settleOrder(world(), orderId);
  const told = await calls.member(`GET /v1/me/included-groups?orderId=${orderId}`);
  expect(told.groups).toMatchObject([{ groupId: group.id, expiresAt: null, whileInClass: true }]);
  const { entitlements } = await calls.member('GET /v1/me/entitlements');
  expect(entitlements).toContainEqual(expect.objectContaining({ groupId: group.id, whileInClass: true }));

  // Who stops paying is in neither, until they pay or have more time for it.
  const place = placeIn(placeId);
  const stands = () => {
    runTasks(world());
    return [place.status, group.members.some((each) => each.personId === place.personId)];
  };
  expect(stands()).toEqual(['active', true]);
  const late = new Date(Date.now() - 10 * 86_400_000).toISOString();
  place.fees.push({ ...place.fees[0]!, id: 'next', status: 'due', dueAt: late, paidAt: null });
  expect(stands()).toEqual(['paused', false]);
  const { notifications } = await calls.member('GET /v1/me/notifications?limit=1');
  expect(notifications[0].body).toBe(`Classes and ${group.name} are paused until the open fee is paid`);
  // Nobody buys anew what comes back with the fee.
  const { refusal } = await calls.member(`GET /v1/products/${group.productId}`);
  expect(refusal).toMatchObject({ code: 'batch.paused', message: expect.stringContaining(batch.name) });
  batch.graceDays = 14;
  expect(stands()).toEqual(['active', true]);
  batch.graceDays = 3;
  expect(stands()).toEqual(['paused', false]);
  // Of two late fees the first opens neither.
  place.fees.push({ ...place.fees.at(-1)!, id: 'last' });
  const pay = async (id: string) =>
    settleOrder(world(), (await calls.member(`POST ${R}/batch-fees/${id}/pay`)).orderId);
  await pay('next');
  expect(stands()).toEqual(['paused', false]);
  await pay('last');
  expect(stands()).toEqual(['active', true]);
});

test('a paid group is sold to nobody whom a late fee for any child brings back, and to whoever only waits for a place', async () => {
  const community = communityBy(world(), riversideId!);
  const group = community.groups.find(({ type }) => type === 'premium')!;
  Object.assign(group, { joinMode: 'payment', members: [] });
  const batch = Object.assign(batchesOf(community)[0]!, { feeMode: 'monthly' });
  const groups = [{ groupId: group.id, accessDays: null }];
  await calls.creator(`PUT ${R}/products/${batch.productId}/included-groups`, { groups });
  const { placeId } = await join();
  const place = placeIn(placeId);
  settleOrder(world(), (await calls.member(`POST ${R}/batch-fees/${place.fees[0]!.id}/pay`)).orderId);
  const dueAt = new Date(Date.now() - 10 * 86_400_000).toISOString();
  const owed = { ...place.fees[0]!, status: 'due' as const, dueAt, paidAt: null };
  batch.places.push({ ...place, placeId: 'ved', participantName: 'Ved', fees: [{ ...owed, id: 'ved' }] });
  place.fees.push({ ...owed, id: 'next' });
  runTasks(world());
  const refused = async () => (await calls.member(`GET /v1/products/${group.productId}`)).refusal?.code;
  const leave = (id: string) => calls.member(`POST ${TRACK}/places/${id}/leave`);
  await leave('ved');
  expect(await refused()).toBe('batch.paused');

  await leave(placeId);
  batch.capacity = 0;
  const ved = { participantName: 'Ved', participantBirthYear: 2017, guardianConsent: true };
  expect(await calls.member(`POST ${TRACK}/join`, ved)).toMatchObject({ status: 'waitlisted' });
  expect(await refused()).toBeUndefined();
});

test('where the first class is free, a newcomer comes to it before paying, and to no other', async () => {
  const batch = batchesOf(communityBy(world(), riversideId!))[0]!;
  Object.assign(batch, { delivery: 'link', trial: { kind: 'free' } });
  const [first, second] = batch.classes;
  const at = (minutes: number) => new Date(Date.now() + minutes * 60_000).toISOString();
  for (const session of [first!, second!])
    Object.assign(session, { delivery: 'link', meetingUrl: 'https://meet.example.com/track' });
  Object.assign(first!, { startsAt: at(5), endsAt: at(65) });
  Object.assign(second!, { startsAt: at(65), endsAt: at(125) });
  const { placeId } = await join();
  expect(placeIn(placeId).fees[0]!.dueAt).toBe(first!.endsAt);
  const open = (id: string) => calls.member(`POST ${TRACK}/sessions/${id}/open`);
  expect(await open(first!.id)).toMatchObject({ meetingUrl: 'https://meet.example.com/track' });
  expect(await open(second!.id)).toMatchObject({ code: 'batch.paused' });
  // Its teacher lost the line, and holds another one in its place.
  Object.assign(second!, { startsAt: at(8), endsAt: at(68) });
  expect(await open(second!.id)).toMatchObject({ meetingUrl: 'https://meet.example.com/track' });

  // The free one is called off: the next one is free, and paid for after it.
  first!.cancelledAt = at(0);
  Object.assign(second!, { startsAt: at(5), endsAt: at(7 * 1440) });
  runTasks(world());
  expect(placeIn(placeId).fees[0]!.dueAt).toBe(second!.endsAt);
  expect(await open(second!.id)).toMatchObject({ meetingUrl: 'https://meet.example.com/track' });
  const { notifications } = await calls.member('GET /v1/me/notifications');
  expect(notifications[0]).toMatchObject({ type: 'batch.reminder' });

  await calls.member(`POST ${TRACK}/places/${placeId}/leave`);
  expect((await calls.member(`GET ${TRACK}`)).trial).toEqual({ kind: 'none' });
});

test('a member says ahead that they will miss a class; who comes after all is present', async () => {
  const batch = batchesOf(communityBy(world(), chalkId!))[0]!;
  const path = `${K}/batches/${batch.id}`;
  const next = batch.classes.find(({ startsAt }) => Date.parse(startsAt) > Date.now())!;
  const { placeId } = batch.places.find((place) => place.personId === personId('arjun'))!;
  const say = (body: object) => calls.member(`PUT ${path}/sessions/${next.id}/absence`, { placeId, ...body });
  const absences = async () => (await calls.member(`GET ${path}/attendance/mine`)).places[0].absences;
  // The button says that the teacher is told: whoever teaches one child would wait for nobody.
  const newest = async () => (await calls.creator('GET /v1/me/notifications')).notifications[0];
  const heard = async () => (await newest()).body;
  await say({ misses: true, reason: 'A wedding' });
  expect(await absences()).toEqual([{ sessionId: next.id, reason: 'A wedding' }]);
  expect(await heard()).toMatch(/^Can’t come on [^:]*:\d\d [ap]m$/);
  // Of forty the alert names the last few: the sheet has all of them, and why.
  expect((await newest()).link).toMatch(new RegExp(`/attendance\\?sessionId=${next.id}$`));
  const { sessions, rows } = await calls.creator(`GET ${path}/attendance`);
  const at = sessions.findIndex(({ id }: { id: string }) => id === next.id);
  const row = rows.find((each: { placeId: string }) => each.placeId === placeId);
  expect([row.marks[at], row.sources[at], row.reasons[at]]).toEqual([null, 'member', 'A wedding']);
  await say({ misses: false });
  expect(await absences()).toEqual([]);
  expect(await heard()).toMatch(/^Comes after all on /);

  await say({ misses: true });
  next.startsAt = new Date(Date.now() + 60_000).toISOString();
  const open = () => calls.member(`POST ${path}/sessions/${next.id}/open`);
  batch.places.push({ ...batch.places.find((place) => place.placeId === placeId)!, placeId: 'sister' });
  await open();
  expect([placeId, 'sister'].map((id) => next.marks.get(id)?.mark)).toEqual([null, 'present']);
  batch.places.pop();
  await open();
  expect(next.marks.get(placeId)).toEqual({ mark: 'present', source: 'link_open' });
  next.startsAt = new Date().toISOString();
  expect(await say({ misses: true })).toMatchObject({ code: 'batch.not_ahead' });
  const other = batch.places.find((place) => place.personId !== personId('arjun'))!;
  expect(await say({ misses: true, placeId: other.placeId })).toMatchObject({
    code: 'batch.place_not_found',
  });
});

test('the next run has the problems of the last one, and nobody has solved them yet', async () => {
  const problem = { week: 2, title: 'Two sums', difficulty: 'easy', url: 'https://example.org/2' };
  const { id } = await calls.creator(`POST ${TRACK}/problems`, problem);
  await calls.creator(`PUT ${TRACK}/problems/${id}/solved`, { solved: true });
  const run = { name: 'Spring', schedule: { days: ['MO'], time: '19:00' }, startsOn: '2099-02-02' };
  const problemsOf = async (previousBatchId: string | null) => {
    const next = await calls.creator(`POST ${R}/batches`, { ...run, previousBatchId });
    return (await calls.creator(`GET ${R}/batches/${next.id}/problems`)).problems;
  };
  const [same, ...others] = await problemsOf(TRACK.split('/').at(-1)!);
  expect([same, others]).toEqual([{ ...problem, id: expect.any(String), solved: false }, []]);
  expect(same.id).not.toBe(id);
  expect(await problemsOf(null)).toEqual([]);
});

test('a group that comes with a class for some days is open from its first day on, for whoever joined before, too', async () => {
  const [group] = communityBy(world(), riversideId!).groups;
  Object.assign(group!, { joinMode: 'invite', members: [] });
  const [startsOn, putOff] = [30, 37].map((days) => addDays(indiaDate(), days));
  const when = { schedule: { days: ['MO'], time: '19:00' }, startsOn };
  const run = { name: 'Spring', ...when, joinMode: 'direct', status: 'open' };
  const { id, productId } = await calls.creator(`POST ${R}/batches`, run);
  const comesWith = `${R}/products/${productId}/included-groups`;
  await calls.creator(`PUT ${comesWith}`, { groups: [{ groupId: group!.id, accessDays: 56 }] });
  await calls.member(`POST ${R}/batches/${id}/join`, { sharePhone: false });
  const lastDay = async () => {
    const { groups } = await calls.member(`GET /v1/me/included-groups?productId=${productId}`);
    return indiaDate(Date.parse(groups[0].expiresAt));
  };
  expect(await lastDay()).toBe(addDays(startsOn!, 56));
  await calls.creator(`PATCH ${R}/batches/${id}`, { startsOn: putOff });
  expect(await lastDay()).toBe(addDays(putOff!, 56));
  const countsFrom = async () => (await calls.member(`GET ${comesWith}`)).startsAt;
  expect(indiaDate(Date.parse(await countsFrom()))).toBe(putOff);
  // Days of whoever joins later count from then on.
  await calls.creator(`PATCH ${R}/batches/${id}`, { startsOn: addDays(indiaDate(), -7) });
  expect(await countsFrom()).toBeNull();
});

test('whoever loses the line in a class that runs over comes back in, until the next one begins', async () => {
  const bank = demoId('batch chalk bank');
  const { classes } = batchesOf(communityBy(world(), chalkId!)).find(({ id }) => id === bank)!;
  const ago = (minutes: number) => new Date(Date.now() - minutes * 60_000).toISOString();
  const next = classes.find(({ endsAt }) => endsAt > ago(0))!;
  const held = classes[classes.indexOf(next) - 1]!;
  const open = () => calls.member(`POST ${K}/batches/${bank}/sessions/${held.id}/open`);
  held.marks.clear();
  Object.assign(held, { startsAt: ago(70), endsAt: ago(10) });
  expect(await open()).toEqual({ meetingUrl: held.meetingUrl });
  // Nobody was there who comes after the end.
  expect(held.marks.size).toBe(0);
  next.startsAt = ago(1);
  expect(await open()).toMatchObject({ code: 'batch.not_open' });
});

test('in a paused community, classes are planned for those alone who have paid for them', async () => {
  const chalk = communityBy(world(), chalkId!);
  chalk.communityStatus = 'suspended';
  const startsAt = new Date(Date.now() + 3_600_000).toISOString();
  const plan = (key: string) =>
    calls.creator(`POST ${K}/batches/${demoId(`batch chalk ${key}`)}/sessions`, { startsAt });
  expect((await plan('bank')).sessions).toMatchObject([{ startsAt }]);
  expect(await plan('puzzles')).toMatchObject({ code: 'community.suspended' });
  // A month that nobody could pay meanwhile is still to be paid.
  const fees = batchesOf(chalk).flatMap(({ places }) => places.flatMap((place) => place.fees));
  for (const fee of fees) fee.period = '2026-01';
  expect(await plan('bank')).toMatchObject({ code: 'community.suspended' });

  // The notes of the last class may come when its month is over.
  const file = { ...assetBy(world(), paper('Notes.pdf').assetId!)!, id: 'notes', ownerId: personId('meera') };
  uploadsOf(world()).set(file.id, file);
  const bank = demoId('batch chalk bank');
  const [held] = batchesOf(chalk).find(({ id }) => id === bank)!.classes;
  const add = () =>
    calls.creator(`POST ${K}/batches/${bank}/sessions/${held!.id}/files`, {
      assetId: file.id,
      name: 'Notes',
    });
  held!.startsAt = '2026-02-01T12:00:00.000Z';
  expect(await add()).toMatchObject({ code: 'community.suspended' });
  held!.startsAt = '2026-01-30T12:00:00.000Z';
  expect(await add()).toMatchObject({ assetId: file.id });
});
