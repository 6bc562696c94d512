/** @jest-environment node */
import { callerAs } from '@/scripts/lib/callerAs';

import { runTasks } from '../frame/everySecond';
import { demoId } from '../frame/ids';
import { notificationsOf, readAtOf } from '../people/notifications';
import { deletionOf } from '../signIn/enter';
import { type RunningService, startService } from '../startService';
import { communityBy, personBy } from '../world/access';
import { personId } from '../world/people';
import { DAY_MS, later } from '../frame/indiaDays';
import { feeDue } from './fees';
import { batchesOf, hasSeat } from './storedBatches';

/**
 * Ids come from demoId, so the path can be built once here, before a service is running.
 */
const chalkId = demoId('community chalk');
const BANK = `/v1/communities/${chalkId}/batches/${demoId('batch chalk bank')}`;

/**
 * Each test gets its own service, so changes made straight to the stored data end with the test.
 */
let platform: RunningService;

/**
 * These are functions because beforeEach replaces the platform: a value read once up here would
 * belong to no running service.
 */
const world = () => platform.service.world;
const chalk = () => communityBy(world(), chalkId);
const bank = () => batchesOf(chalk())[0]!;
/**
 * Alerts are picked by the batch id in their link, so news about anything else does not disturb
 * the counts. Without an argument they are the creator's.
 */
const alertsOf = (who = chalk().creatorId) =>
  (notificationsOf(world()).get(who) ?? []).filter(({ link }) => link?.includes(bank().id));

beforeEach(async () => {
  platform = await startService({ port: 0 });
});
afterEach(() => platform.stop());

test('whoever marks attendance reads names', async () => {
  const creator = await callerAs(platform.url, 'creator');
  const { rows } = await creator(`GET ${BANK}/attendance`);
  // Seated places give the expected names in stored order, so the order of the rows is tested too.
  const names = bank()
    .places.filter(hasSeat)
    .map((place) => personBy(world(), place.personId).displayName);
  expect(rows.map((row: { alias: string }) => row.alias)).toEqual(names);
});

test('the creator hears when somebody of her team moves a class, calls it off or makes it free, but not what it is about', async () => {
  chalk().team = [
    {
      personId: personId('arjun'),
      role: 'moderator',
      permissions: ['courses.manage'],
      groupIds: [],
      since: '',
    },
  ];
  const helper = await callerAs(platform.url, 'member');
  const session = bank().classes.findLast(({ cancelledAt }) => !cancelledAt)!;
  // Alerts that are there already are taken off, and change returns the total since this point,
  // not what one call added. The expected numbers therefore run 0, 0, 1, 2, 2, 3, 3.
  const before = alertsOf().length;
  const change = async (call: typeof helper, path: string, body: object) => {
    await call(`PATCH ${BANK}${path}`, body);
    return alertsOf().length - before;
  };
  const one = `/sessions/${session.id}`;
  expect(await change(helper, one, { topic: 'Ratios', notifyMembers: true })).toBe(0);
  expect(await change(helper, '', { meetingUrl: 'https://meet.example.com/new' })).toBe(0);
  // The flag about members is off, and the creator is told all the same.
  expect(await change(helper, one, { cancelled: true, notifyMembers: false })).toBe(1);
  expect(alertsOf()[0]!.body).toEqual(expect.stringMatching(/^There is no class on/));
  expect(await change(helper, '', { schedule: { days: ['MO', 'WE', 'FR'], time: '18:15' } })).toBe(2);
  // A new price that is not zero adds nothing, so the total stays at 2. Only the change to 0
  // brings the third alert.
  expect(await change(helper, '', { feePaise: 200_000 })).toBe(2);
  expect(await change(helper, '', { feePaise: 0 })).toBe(3);

  // Without a place in the batch, Arjun can hear of the next change only through his role in the
  // team.
  bank().places = bank().places.filter((place) => place.personId !== personId('arjun'));
  const creator = await callerAs(platform.url, 'creator');
  const heard = alertsOf(personId('arjun')).length;
  // The creator made this change herself: her total stays at 3, while Arjun gets one more.
  expect(await change(creator, '', { schedule: { days: ['MO', 'WE', 'FR'], time: '18:30' } })).toBe(3);
  expect(alertsOf(personId('arjun'))).toHaveLength(heard + 1);
});

test('the day before places pause, the team reads once how many have not paid', async () => {
  // With 7 days of grace, a fee due 6.1 days ago leaves 0.9 days, which is inside the last day
  // before the pause.
  const dueAt = later(new Date().toISOString(), -6.1 * DAY_MS);
  const places = bank().places.filter(hasSeat).slice(0, 3);
  Object.assign(bank(), { places, graceDays: 7, feeMode: 'monthly' });
  for (const place of places)
    Object.assign(place, { status: 'active', isOpen: true, fees: [feeDue(dueAt, 120_000, '2019-12')] });
  // A waived fee is not counted as unpaid: of three places, two remain.
  places[2]!.fees[0]!.status = 'waived';
  // Every call runs the tasks again and returns all matching alerts so far, so an unchanged list
  // proves that a second run repeats nothing.
  const told = () => {
    runTasks(world());
    return alertsOf().flatMap(({ body }) => /^Fees not paid yet: \d/.exec(body!)?.[0] ?? []);
  };
  const { endsOn } = bank();
  // Nothing pauses once the classes are over.
  bank().endsOn = '2020-01-01';
  expect(told()).toEqual([]);
  bank().endsOn = endsOn;
  expect(told()).toEqual(['Fees not paid yet: 2']);
  expect(told()).toEqual(['Fees not paid yet: 2']);
});

test('a class that has no link rings three hours before it, once, and marks nobody', async () => {
  const [first] = bank().classes.filter(({ startsAt }) => Date.parse(startsAt) > Date.now());
  // That is about 58 minutes ahead, well inside the three hours.
  const startsAt = later(new Date().toISOString(), 3_500_000);
  Object.assign(first!, { startsAt, endsAt: later(startsAt, 3_600_000), meetingUrl: null });
  // Any other class without a link could ring as well and spoil the count.
  bank().classes = [first!];
  const rung = () => {
    runTasks(world());
    return alertsOf().filter(({ body }) => JSON.stringify(body).includes('no link yet'));
  };
  // A class with a place to go to needs no link, so nothing rings until the location is gone.
  first!.location = 'Studio hall';
  expect(rung()).toHaveLength(0);
  first!.location = null;
  expect(rung()).toHaveLength(1);
  expect(rung()[0]).toMatchObject({
    body: expect.stringMatching(/^The class on .+ [ap]m has no link yet$/),
    link: expect.stringMatching(/\/manage$/),
  });

  // Some send the link in another way.
  const next = { ...first!, id: 'next', startsAt: later(startsAt, 3_600_000) };
  // This one starts 7,100,000 ms from now, still under three hours (10,800,000), yet no second
  // alert comes.
  bank().classes.push(next);
  expect(rung()).toHaveLength(1);
  bank().classes.pop();

  // Members wait for it most once the class has begun. Whichever of the team has put it in, it is done for all.
  first!.startsAt = new Date().toISOString();
  expect(readAtOf(rung()[0]!)).toBeNull();
  first!.meetingUrl = 'https://meet.example.com/bank';
  // Nobody opened the alert: putting in the link is enough for it to count as read.
  expect(readAtOf(rung()[0]!)).not.toBeNull();
  // Opening the class is tried without a link: the answer is empty and no attendance is marked.
  first!.meetingUrl = null;

  const member = await callerAs(platform.url, 'member');
  expect(await member(`POST ${BANK}/sessions/${first!.id}/open`)).toEqual({});
  expect(first!.marks.size).toBe(0);
});

test('a free seat passes over whoever deletes their account, who keeps their place in line', async () => {
  const batch = bank();
  const [seated, leaving, next] = batch.places;
  Object.assign(batch, { feePaise: 0, joinMode: 'direct', capacity: 1, places: [seated, leaving, next] });
  for (const place of [leaving!, next!]) Object.assign(place, { status: 'waitlisted', fees: [] });
  const deletion = deletionOf(personBy(world(), leaving!.personId));
  // A purge date ahead stands for an account that is about to be deleted.
  deletion.purgeAfter = later(new Date().toISOString(), 86_400_000);
  // One seat comes free, and the task gives it to the second in line. With three seats the first
  // still waits, until the deletion is taken back.
  batch.capacity = 2;
  runTasks(world());
  expect([leaving!.status, next!.status]).toEqual(['waitlisted', 'active']);
  batch.capacity = 3;
  runTasks(world());
  expect(leaving!.status).toBe('waitlisted');
  deletion.purgeAfter = null;
  runTasks(world());
  expect(leaving!.status).toBe('active');
});
