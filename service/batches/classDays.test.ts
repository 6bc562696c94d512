/** @jest-environment node */
import { addDays, indiaDate } from '@/contract/agreed/indiaDates';
import type { LiveSession } from '@/contract/live';
import { callerAs } from '@/scripts/lib/callerAs';

import { runTasks } from '../frame/everySecond';
import { demoId } from '../frame/ids';
import { dayWords } from '../frame/timeWords';
import { type RunningService, startService } from '../startService';
import { communityBy } from '../world/access';
import { personId } from '../world/people';
import { later } from '../frame/indiaDays';
import { batchesOf, comesTo, liveOf } from './storedBatches';

const chalkId = demoId('community chalk');
const K = `/v1/communities/${chalkId}`;

let platform: RunningService;
let creator: Awaited<ReturnType<typeof callerAs>>;

beforeEach(async () => {
  platform = await startService({ port: 0 });
  creator = await callerAs(platform.url, 'creator');
});
afterEach(() => platform.stop());

const batchCalled = (key: string) =>
  batchesOf(communityBy(platform.service.world, chalkId)).find(
    ({ id }) => id === demoId(`batch chalk ${key}`),
  )!;
const soon = (minutes: number) => later(new Date().toISOString(), minutes * 60_000);

test('while nobody is in, classes follow the first day and the weekdays, each with its homework', async () => {
  const batch = batchCalled('geometry');
  const path = `${K}/batches/${batch.id}`;
  // It begins on a Tuesday: 2, 4, 9, 11 … March.
  await creator(`PATCH ${path}`, { startsOn: '2027-03-02' });
  const days = () => batch.classes.map(({ startsAt }) => startsAt.slice(5, 10));
  const all = ['03-02', '03-04', '03-09', '03-11', '03-16', '03-18', '03-23', '03-25'];
  expect(days()).toEqual(all);

  const homework = { kind: 'practice', title: 'Ten angles', accepts: ['image'], batchId: batch.id };
  const tasks = await Promise.all(
    batch.classes
      .slice(0, 3)
      .map(({ startsAt }) => creator(`POST ${K}/tasks`, { ...homework, publish: true, dueAt: startsAt })),
  );
  batch.classes[7]!.topic = 'Circles';
  await creator(`PATCH ${path}`, { startsOn: addDays(batch.startsOn, 7) });
  expect(days()).toEqual([...all.slice(2), '03-30', '04-01']);
  const due = async () =>
    Promise.all(tasks.map(async ({ id }) => (await creator(`GET ${K}/tasks/${id}`)).dueAt.slice(5, 10)));
  expect(await due()).toEqual(['03-09', '03-11', '03-16']);

  // One class a week: those without anything of their own go first.
  await creator(`PATCH ${path}`, { schedule: { days: ['TH'], time: '17:00' } });
  expect(days()).toEqual(['03-11', '03-18', '03-25', '04-01']);
  expect(batch.classes.at(-1)!.topic).toBe('Circles');
  await creator(`PATCH ${path}`, { schedule: { days: ['TU', 'TH'], time: '17:00' } });
  expect(days()).toHaveLength(8);

  const classes = structuredClone(batch.classes);
  batch.places = [{ ...batchCalled('bank').places[0]!, status: 'active' }];
  await creator(`PATCH ${path}`, { startsOn: '2027-05-04', schedule: { days: ['MO'], time: '17:00' } });
  expect(batch.classes).toEqual(classes);
});

test('a batch that is a draft again still holds its live classes for those who are in', async () => {
  const member = await callerAs(platform.url, 'member');
  const batch = batchCalled('bank');
  const path = `${K}/batches/${batch.id}`;
  const next = batch.classes.find(({ startsAt }) => startsAt > soon(60))!;
  runTasks(platform.service.world);
  Object.assign(next, { delivery: 'live', startsAt: soon(4), endsAt: soon(64) });
  await creator(`PATCH ${path}`, { status: 'draft' });
  runTasks(platform.service.world);
  expect(await member(`POST ${path}/sessions/${next.id}/open`)).toEqual({
    liveSessionId: expect.any(String),
  });
  const { notifications } = await member('GET /v1/me/notifications');
  expect(notifications).toContainEqual(expect.objectContaining({ type: 'batch.reminder' }));
});

test('whoever comes to a live class by the alert that it is live was there', async () => {
  const member = await callerAs(platform.url, 'member');
  const batch = batchCalled('bank');
  const next = batch.classes.find(({ startsAt }) => startsAt > soon(60))!;
  Object.assign(next, { delivery: 'live', startsAt: soon(4), endsAt: soon(64) });
  const { sessions } = await member(`GET ${K}/live`);
  const live = sessions.find(({ scheduledAt }: LiveSession) => scheduledAt === next.startsAt);
  await member(`GET /v1/live/${live.id}/comments`);
  expect(next.marks.size).toBe(0);
  await creator(`POST ${K}/live/${live.id}/start`);
  const { notifications } = await member('GET /v1/me/notifications');
  expect(notifications[0].link).toBe(`/community/${live.communityId}/live/${live.id}`);
  // Its teacher tries it out the day before.
  next.startsAt = soon(24 * 60);
  await member(`GET /v1/live/${live.id}/comments`);
  expect(next.marks.size).toBe(0);
  next.startsAt = soon(4);
  await member(`GET /v1/live/${live.id}/comments`);
  expect([...next.marks.values()]).toEqual([{ mark: 'present', source: 'live_join' }]);
});

test('whoever did not come to a live class is absent once it is over, unless they had said so', async () => {
  const batch = batchCalled('bank');
  const next = batch.classes.find(({ startsAt }) => startsAt > soon(60))!;
  const [came, missed, told] = batch.places;
  for (const place of [came, missed, told]) Object.assign(place!, { status: 'active', isOpen: true });
  next.marks.set(told!.placeId, { mark: null, source: 'member' });
  Object.assign(next, { delivery: 'live', startsAt: soon(-60), endsAt: soon(-1) });
  const marks = () => {
    runTasks(platform.service.world);
    return [came, missed, told].map((place) => next.marks.get(place!.placeId)?.mark);
  };
  // Nobody was there: it may have been held elsewhere.
  expect(marks()).toEqual([undefined, undefined, null]);
  next.marks.set(came!.placeId, { mark: 'present', source: 'live_join' });
  // The others may have come to the studio.
  next.location = 'Hall 2';
  expect(marks()).toEqual(['present', undefined, null]);
  next.location = null;
  expect(marks()).toEqual(['present', 'absent', null]);
});

test.each([
  ['ended after five minutes', 5, 'end', true],
  ['let run after five minutes, to begin another one', 5, 'begin another', true],
  ['never began', 35, 'wait', true],
  ['ended after most of its time', 50, 'end', false],
])('who missed a live class that its teacher %s', async (_, minutes, then, isCutShort) => {
  const community = communityBy(platform.service.world, chalkId);
  const batch = batchCalled('bank');
  const [next, second, third] = batch.classes.filter(({ startsAt }) => startsAt > soon(60));
  const [came, missed] = batch.places;
  for (const place of [came, missed]) Object.assign(place!, { status: 'active', isOpen: true });
  const run = (session: typeof next, step: string) =>
    creator(`POST ${K}/live/${liveOf(community, session!)!.id}/${step}`);
  Object.assign(next!, { delivery: 'live', startsAt: soon(-minutes), endsAt: soon(60 - minutes) });
  if (then !== 'wait') await run(next, 'start');
  next!.marks.set(came!.placeId, { mark: 'present', source: 'live_join' });
  if (then === 'end') await run(next, 'end');
  if (then === 'begin another') {
    Object.assign(second!, { delivery: 'live', startsAt: soon(-1), endsAt: soon(59) });
    await run(second, 'start');
  }
  runTasks(platform.service.world);
  Object.assign(next!, { startsAt: soon(-61), endsAt: soon(-1) });
  runTasks(platform.service.world);
  expect(next!.marks.get(missed!.placeId)?.mark).toBe(isCutShort ? undefined : 'absent');

  // For a newcomer, the one after it is the first class then, however short that is: some teachers never need the time.
  const triesOut = { id: next!.id, startsAt: next!.startsAt };
  const isNew = { ...missed!, isOpen: false, since: soon(-1440), triesOut };
  expect(comesTo(batch, isNew, second!)).toBe(isCutShort);
  second!.isCutShort = true;
  expect(comesTo(batch, isNew, third!)).toBe(false);
  // Once it is put off, it is still to come.
  Object.assign(next!, { startsAt: soon(30), endsAt: soon(90) });
  runTasks(platform.service.world);
  expect(next!.isCutShort).toBe(false);
});

test('nobody misses a live class that its teacher never began, though somebody waited for it', async () => {
  const member = await callerAs(platform.url, 'member');
  const batch = batchCalled('bank');
  const next = batch.classes.find(({ startsAt }) => startsAt > soon(60))!;
  for (const place of batch.places) Object.assign(place, { status: 'active', isOpen: true });
  Object.assign(next, { delivery: 'live', startsAt: soon(-30), endsAt: soon(30) });
  await member(`POST ${K}/batches/${batch.id}/sessions/${next.id}/open`);
  next.endsAt = soon(-1);
  runTasks(platform.service.world);
  expect([...next.marks.values()]).toEqual([]);
});

test('whoever came to a class that is then put off to another day has not been there', async () => {
  const member = await callerAs(platform.url, 'member');
  const batch = batchCalled('bank');
  const path = `${K}/batches/${batch.id}/sessions`;
  const next = batch.classes.find(({ startsAt }) => startsAt > soon(60))!;
  Object.assign(next, { delivery: 'live', startsAt: soon(-4), endsAt: soon(56) });
  const { sessions } = await member(`GET ${K}/live`);
  const live = sessions.find(({ scheduledAt }: LiveSession) => scheduledAt === next.startsAt);
  await creator(`POST ${K}/live/${live.id}/start`);
  await member(`POST ${path}/${next.id}/open`);
  next.marks.set('another place', { mark: null, source: 'member' });
  expect([...next.marks.values()]).toContainEqual({ mark: 'present', source: 'live_join' });
  await creator(`PATCH ${path}/${next.id}`, { startsAt: soon(2 * 1440) });
  expect([...next.marks.keys()]).toEqual(['another place']);
});

test('who may plan hears before classes run out in the middle of a batch, not at its end', async () => {
  const batch = batchCalled('bank');
  const told = async () => {
    runTasks(platform.service.world);
    const { notifications } = await creator('GET /v1/me/notifications');
    return notifications.filter(({ body }: { body: string }) => body.startsWith('No class is planned'))
      .length;
  };
  const [last] = (batch.classes = batch.classes.filter(({ startsAt }) => startsAt > soon(60)).slice(0, 1));
  last!.startsAt = soon(60);
  Object.assign(batch, { startsOn: soon(-25 * 1440).slice(0, 10), weeks: 4 });
  expect(await told()).toBe(0);
  batch.weeks = 8;
  expect(await told()).toBe(1);
  // Also when the last ones are called off only after all others were held.
  Object.assign(batch.classes[0]!, { startsAt: soon(-3 * 1440), endsAt: soon(-3 * 1440 + 60) });
  batch.classes.push({ ...last!, id: 'off', startsAt: soon(4 * 1440), endsAt: soon(4 * 1440 + 60) });
  expect(await told()).toBe(1);
  batch.classes[1]!.cancelledAt = soon(0);
  batch.classes[0] = { ...batch.classes[0]! };
  expect(await told()).toBe(2);
  // Nobody reads so in the middle of planning the next weeks.
  const path = `${K}/batches/${batch.id}/sessions`;
  const { sessions } = await creator(`POST ${path}`, { mode: 'one', startsAt: soon(1440) });
  expect(await told()).toBe(2);
  batch.classes.find(({ id }) => id === sessions[0].id)!.plannedAt = soon(-10);
  expect(await told()).toBe(3);
});

test('a class that moves tells from when, however often, until it is back there', async () => {
  const batch = batchCalled('bank');
  const { id, startsAt } = batch.classes.find((each) => each.startsAt > soon(3 * 1440))!;
  const moveTo = async (time: string) =>
    (await creator(`PATCH ${K}/batches/${batch.id}/sessions/${id}`, { startsAt: time })).movedFrom;
  const back = (days: number) => later(startsAt, -days * 86_400_000);
  expect([await moveTo(back(1)), await moveTo(back(2)), await moveTo(startsAt)]).toEqual([
    startsAt,
    startsAt,
    undefined,
  ]);
});

test('members hear of the first class after a break, and of no other that is added', async () => {
  const member = await callerAs(platform.url, 'member');
  const batch = batchCalled('bank');
  batch.classes = batch.classes.filter(({ endsAt }) => endsAt < soon(0));
  const add = (days: number) =>
    creator(`POST ${K}/batches/${batch.id}/sessions`, { mode: 'one', startsAt: soon(days * 1440) });
  const news = async () =>
    (await member('GET /v1/me/notifications')).notifications.filter(
      ({ type }: { type: string }) => type === 'batch.class',
    );
  const before = (await news()).length;
  const { sessions } = await add(2);
  await add(4);
  const told = (await news()).slice(0, -before || undefined);
  expect(told.map(({ link }: { link: string }) => link.split('/').at(-1))).toEqual([sessions[0].id]);
  expect(told[0].body).toMatch(/^The class takes place: /);
});

test('members hear on which weekdays the classes are once those that are planned are over', async () => {
  const member = await callerAs(platform.url, 'member');
  const batch = batchCalled('bank');
  const change = async (...days: string[]) => {
    await creator(`PATCH ${K}/batches/${batch.id}`, { schedule: { days, time: '19:30' } });
    const [{ body }] = (await member('GET /v1/me/notifications')).notifications;
    return body;
  };
  // None is to come after those of a batch of so many weeks.
  expect(await change('TU')).not.toMatch(/classes are on/);
  batch.weeks = null;
  expect(await change('TU', 'SA')).toBe(
    `After ${dayWords(batch.classes.at(-1)!.startsAt).en}, classes are on Tue, Sat`,
  );
});

test('a last day calls off the classes after it; a later one brings them back, but none that was called off by hand', async () => {
  const member = await callerAs(platform.url, 'member');
  const batch = batchCalled('bank');
  const path = `${K}/batches/${batch.id}`;
  const coming = batch.classes.filter(({ startsAt }) => startsAt > soon(1));
  const isOff = () => coming.map(({ cancelledAt }) => cancelledAt !== null);
  const told = async () =>
    (await member('GET /v1/me/notifications')).notifications.filter(
      ({ type }: { type: string }) => type === 'batch.class',
    );
  const before = (await told()).length;
  await creator(`PATCH ${path}/sessions/${coming[3]!.id}`, { cancelled: true });
  const dayOf = (at: number) => indiaDate(Date.parse(coming[at]!.startsAt));
  await creator(`PATCH ${path}`, { endsOn: dayOf(0) });
  expect(isOff()).toEqual(coming.map((_, at) => at > 0));
  expect(await told()).toHaveLength(before + 1);
  // Only who has paid for the classes that are called off has something to ask for.
  expect((await told())[0].body).toMatch(/^The last day is now [^.]+$/);

  await creator(`PATCH ${path}`, { endsOn: dayOf(4) });
  expect(isOff()).toEqual(coming.map((_, at) => at === 3 || at > 4));
  // One that was planned anew meanwhile does not get a twin.
  const { startsAt } = coming[5]!;
  await creator(`POST ${path}/sessions`, { mode: 'one', startsAt });
  await creator(`PATCH ${path}`, { endsOn: null });
  expect(isOff()).toEqual(coming.map((_, at) => at === 3 || at === 5));
});

test('a class of one day and its batch move together, and nobody joins once it is over or called off', async () => {
  const member = await callerAs(platform.url, 'member');
  const { id, productId } = await creator(`POST ${K}/batches`, {
    name: 'Paper boats',
    schedule: { days: ['SA'], time: '10:00' },
    startsOn: '2029-01-06',
    endsOn: '2029-01-06',
    joinMode: 'direct',
    status: 'open',
    generateWeeks: 1,
  });
  const path = `${K}/batches/${id}`;
  const join = () => member(`POST ${path}/join`, { sharePhone: false });
  const { placeId } = await join();
  const told = async () => (await member('GET /v1/me/notifications?limit=1')).notifications[0].body;
  const sunday = { startsOn: '2029-01-14', endsOn: '2029-01-14', schedule: { days: ['SU'], time: '11:00' } };
  const { nextSession } = await creator(`PATCH ${path}`, sunday);
  expect(nextSession.startsAt).toBe('2029-01-14T05:30:00.000Z');
  expect(await told()).toBe('Moved from Sat, 6 Jan, 10:00 am to Sun, 14 Jan, 11:00 am');

  const one = `${path}/sessions/${nextSession.id}`;
  await creator(`PATCH ${one}`, { startsAt: '2029-01-15T06:00:00.000Z', notifyMembers: true });
  const monday = { startsOn: '2029-01-15', endsOn: '2029-01-15', schedule: { days: ['MO'], time: '11:30' } };
  expect(await member(`GET ${path}`)).toMatchObject(monday);
  // From that day on count the days of the groups that come with it.
  const { startsAt } = await member(`GET ${K}/products/${productId}/included-groups`);
  expect(indiaDate(Date.parse(startsAt))).toBe(monday.startsOn);

  const lastMonth = addDays(indiaDate(), -30);
  for (const [line, past] of [
    [one, { startsAt: `${lastMonth}T06:00:00.000Z` }],
    [path, { startsOn: lastMonth, endsOn: lastMonth }],
  ] as const)
    expect(await creator(`PATCH ${line}`, past)).toMatchObject({ code: 'batch.over' });
  expect(await member(`GET ${path}`)).toMatchObject(monday);

  await member(`POST ${path}/places/${placeId}/leave`);
  await creator(`PATCH ${one}`, { cancelled: true });
  expect(await join()).toMatchObject({ code: 'batch.not_open' });
  const { places } = batchesOf(communityBy(platform.service.world, chalkId)).find((each) => each.id === id)!;
  places.push({ ...places[0]!, placeId: 'waits', personId: personId('divya'), status: 'waitlisted' });
  const on = (day: string, code: string) =>
    creator(`PATCH ${path}`, { startsOn: day, endsOn: day, schedule: { days: [code], time: '11:30' } });
  const { nextSession: instead } = await on('2029-01-18', 'TH');
  expect(places.at(-1)!.status).toBe('active');
  expect(await join()).toMatchObject({ status: 'active' });

  // Called off, and held on another day instead.
  await creator(`PATCH ${path}/sessions/${instead.id}`, { cancelled: true, notifyMembers: true });
  await on('2029-01-20', 'SA');
  expect(await told()).toBe('The class takes place: Sat, 20 Jan, 11:30 am');
  await on('2029-01-21', 'SU');
  expect(await told()).toBe('Moved from Sat, 20 Jan, 11:30 am to Sun, 21 Jan, 11:30 am');
  // Back on the day on which it was called off.
  await on('2029-01-15', 'MO');
  expect(await told()).toBe('Moved from Sun, 21 Jan, 11:30 am to Mon, 15 Jan, 11:30 am');

  // It was held, and is once more.
  const { classes } = batchesOf(communityBy(platform.service.world, chalkId)).find((each) => each.id === id)!;
  for (const held of classes) Object.assign(held, { startsAt: soon(-90), endsAt: soon(-30) });
  await creator(`POST ${path}/sessions`, { mode: 'one', startsAt: '2029-02-04T04:30:00.000Z' });
  const again = { startsOn: '2029-02-04', endsOn: '2029-02-04', schedule: { days: ['SU'], time: '10:00' } };
  expect(await member(`GET ${path}`)).toMatchObject(again);
  await on('2029-02-03', 'SA');
  expect(await told()).toBe('Moved from Sun, 4 Feb, 10:00 am to Sat, 3 Feb, 11:30 am');

  // Nobody could come that evening, and the batch gets another day on the next one.
  const stored = batchesOf(communityBy(platform.service.world, chalkId)).find((each) => each.id === id)!;
  for (const passed of stored.classes) Object.assign(passed, { startsAt: soon(-90), endsAt: soon(-30) });
  await on('2029-02-10', 'SA');
  expect(await told()).toBe('The class takes place: Sat, 10 Feb, 11:30 am');
});
