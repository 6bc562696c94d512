/** @jest-environment node */
import { callerAs } from '@/scripts/lib/callerAs';

import { forgetSale, recordSale } from '../money/bought';
import { runTasks } from '../frame/everySecond';
import { demoId } from '../frame/ids';
import { notificationsOf } from '../people/notifications';
import { type RunningService, startService } from '../startService';
import { communityBy } from '../world/access';
import { personId } from '../world/people';
import { testsOf } from './storedTests';

/**
 * These ids are built from the same words that the demo data hands to demoId, so a test can name a
 * record before it asks the service. Changing the words on one side alone leaves the paths
 * pointing at nothing.
 */
const chalkId = demoId('community chalk');
const C = `/v1/communities/${chalkId}`;
const mocks = demoId('market product chalk bank-mocks');
const pathOf = (key: string) => `${C}/tests/${demoId(`test chalk ${key}`)}`;
const inHours = (hours: number) => new Date(Date.now() + hours * 3_600_000).toISOString();

let platform: RunningService;
let member: Awaited<ReturnType<typeof callerAs>>;
let creator: typeof member;

// Every test starts its own service, since they move, sell and publish the same demo tests. Port 0
// lets the system pick a free one.
beforeEach(async () => {
  platform = await startService({ port: 0 });
  [member, creator] = [await callerAs(platform.url, 'member'), await callerAs(platform.url, 'creator')];
});
afterEach(() => platform.stop());

/**
 * Looked up at each call, because the platform is another one in each test.
 */
const chalk = () => communityBy(platform.service.world, chalkId);

/** What Arjun has heard of tests since the last time. */
function heard() {
  // Runs the tasks of everySecond at once, so the result holds what a change sent by itself and
  // what the task adds, without waiting for a clock.
  runTasks(platform.service.world);
  const list = notificationsOf(platform.service.world).get(personId('arjun'))!;
  const news = list.filter(({ type }) => type.startsWith('test.')).map(({ body }) => body);
  // Empties the stored list itself, not a copy, so the next call returns only what is newer. News
  // of other kinds is dropped too.
  list.length = 0;
  return news;
}

test('whoever has paid for a test hears when it moves, and when it opens, until they have begun it', async () => {
  const path = pathOf('mock-2');
  const move = (opens: number, closes: number | null) =>
    creator(`PATCH ${path}`, { opensAt: inHours(opens), closesAt: closes && inHours(closes) });
  // Clears what the demo data may have caused, so that the next list belongs to the move alone.
  heard();
  await move(72, 84);
  expect(heard()).toEqual([]);
  // Bought 48 hours ago, so that the start one hour ago, set further down, is later than the
  // purchase. opensNow counts an open test only then.
  recordSale(chalk(), mocks, personId('arjun'), inHours(-48));
  expect(heard()).toEqual([]);
  await move(48, 60);
  expect(heard()).toEqual([expect.stringMatching(/^Prelims mock 2 is now open from .+ to .+ [ap]m$/)]);
  await creator(`PATCH ${path}`, { shuffle: true });
  expect(heard()).toEqual([]);
  // Given away by now, it is still what they paid for.
  await creator(`PATCH ${C}/market/manage/products/${mocks}`, { pricePaise: 0 });
  // The test is open at once, so tellMoved also notes its start in toldOf. The task then finds
  // that key and stays silent: one message, not two.
  await move(-1, 12);
  expect(heard()).toEqual([expect.stringMatching(/^Prelims mock 2 is now open until /)]);
  expect(heard()).toEqual([]);
  // An attempt that is no practice takes them out of waitingFor, so the next move reaches nobody.
  await member(`POST ${path}/attempts`);
  await move(-1, 14);
  expect(heard()).toEqual([]);
});

test('whoever waits for a test that was taken back hears that it does not open, or of its new time', async () => {
  const path = pathOf('mock-2');
  recordSale(chalk(), mocks, personId('arjun'), inHours(-48));
  await creator(`PATCH ${path}`, { opensAt: inHours(72), closesAt: inHours(84) });
  heard();
  // The start is still 72 hours away and not yet due, so tellOff keeps quiet. Out again with 60
  // hours, the test counts as moved, because its start differs from calledFor.
  await creator(`PATCH ${path}`, { published: false });
  expect(heard()).toEqual([]);
  await creator(`PATCH ${path}`, { published: true, opensAt: inHours(60) });
  expect(heard()).toEqual([expect.stringMatching(/^Prelims mock 2 is now open from /)]);

  // Kept in a variable because starts are compared as texts: a second inHours(0.5) would differ by
  // some milliseconds and count as a move.
  const soon = inHours(0.5);
  await creator(`PATCH ${path}`, { opensAt: soon });
  heard();
  await creator(`PATCH ${path}`, { published: false });
  await creator(`PATCH ${path}`, { opensAt: inHours(70) });
  // The message is about the start that people had read, not the new one in 70 hours. The second
  // call is empty because tellOff notes whom it has told.
  expect([heard(), heard()]).toEqual([[expect.stringMatching(/^It does not open on /)], []]);
  // With the old start back, nothing has moved, so tellMoved is silent. The task speaks instead,
  // as tellOff has deleted the key that marked this start as told.
  await creator(`PATCH ${path}`, { published: true, opensAt: soon });
  expect(heard()).toEqual([expect.stringMatching(/^Open from /)]);
});

test('a test that comes out for some hours is told of once, to buyers alone', async () => {
  recordSale(chalk(), mocks, personId('arjun'), inHours(-48));
  heard();
  const add = async (more: object) => {
    const { id } = await creator(`POST ${C}/tests`, { title: 'Mock 9', publish: false, ...more });
    await creator(`POST ${C}/tests/${id}/questions`, {
      questions: [{ body: '2 + 2?', options: ['3', '4'], answer: 1 }],
    });
    const put = (published: boolean) => creator(`PATCH ${C}/tests/${id}`, { published });
    await put(true);
    return put;
  };
  // The first lacks an end, and the task passes over a test that never closes. The second has an
  // end but no series, so it has no buyers.
  await add({ seriesProductId: mocks });
  await add({ closesAt: inHours(12) });
  expect(heard()).toEqual([]);
  const put = await add({ seriesProductId: mocks, closesAt: inHours(12) });
  expect(heard()).toEqual([expect.stringMatching(/^Open until /)]);
  expect(heard()).toEqual([]);
  // The key in toldOf is made of person and start, and neither changes when the test is taken back
  // and put out again.
  for (const published of [false, true]) await put(published);
  expect(heard()).toEqual([]);
  // Who buys it now reads that it is open.
  forgetSale(platform.service.world, chalk(), mocks, personId('arjun'));
  recordSale(chalk(), mocks, personId('arjun'));
  expect(heard()).toEqual([]);
});

test('a class hears when a test of its own opens or moves, and has it in its plan; an open group is not called', async () => {
  const [group] = chalk().groups.filter(({ members }) =>
    members.some((each) => each.personId === personId('arjun')),
  );
  const { joinMode } = group!;
  const { id } = await creator(`POST ${C}/tests`, { title: 'Sunday test', groupId: group!.id });
  await creator(`POST ${C}/tests/${id}/questions`, {
    questions: [{ body: '2 + 2?', options: ['3', '4'], answer: 1 }],
  });
  // Looks for the id anywhere in the answer, whatever the shape of the plan.
  const planned = async () => JSON.stringify(await member('GET /v1/me/whats-on-plan')).includes(id);
  heard();
  group!.joinMode = 'open';
  await creator(`PATCH ${C}/tests/${id}`, { published: true, opensAt: inHours(30), closesAt: inHours(32) });
  expect([heard(), await planned()]).toEqual([[], false]);
  // The same members now count as a class. The start is 30 hours off, so the plan has the test
  // before any message is due.
  group!.joinMode = 'payment';
  expect([heard(), await planned()]).toEqual([[], true]);
  await creator(`PATCH ${C}/tests/${id}`, { opensAt: inHours(28) });
  expect(heard()).toEqual([expect.stringMatching(/^Sunday test is now open from /)]);
  const test = testsOf(chalk()).find((each) => each.id === id)!;
  // Written straight into the store, so no move is told and only the task speaks. A class has a
  // test since the later of joining and publishing: published 50 hours ago, it was theirs before
  // the start one hour ago. Published just now, it would not be called.
  Object.assign(test, { publishedAt: inHours(-50), opensAt: inHours(-1), closesAt: inHours(1) });
  expect(heard()).toEqual([expect.stringMatching(/^Open until /)]);
  await member(`POST ${C}/tests/${id}/attempts`);
  await member(`POST ${C}/attempts/${test.attempts[0]!.id}/submit`);
  expect([heard(), await planned()]).toEqual([[], false]);
  group!.joinMode = joinMode;
});

test('whoever is taking a test gets the time that is added to it, and loses none', async () => {
  const path = pathOf('speed');
  const { id } = await member(`POST ${path}/attempts`);
  const change = async (more: object) => {
    await creator(`PATCH ${path}`, more);
    const { myAttempts } = await member(`GET ${path}`);
    return Math.round((Date.parse(myAttempts[0].endsAt) - Date.now()) / 60_000);
  };
  heard();
  expect(await change({ durationS: 2700 })).toBe(45);
  expect(heard()).toEqual([expect.stringMatching(/^You have more time: until /)]);
  // Ten minutes, or a close in six, would end the attempt sooner, but addTime only ever moves an
  // end later. In the next change two hours are allowed, yet the test closes in one, so 60 minutes
  // remain.
  expect(await change({ durationS: 600, closesAt: inHours(0.1) })).toBe(45);
  expect(await change({ durationS: 7200, closesAt: inHours(1) })).toBe(60);
  await member(`POST ${C}/attempts/${id}/submit`);
  expect(await change({ closesAt: inHours(3) })).toBe(60);
  // Only the step from 45 to 60 minutes was told; the shorter time and the change after handing in
  // sent nothing.
  expect(heard()).toHaveLength(1);
});

test('a free test that joins a paid series goes on for whoever has begun it, and for them alone', async () => {
  const { id } = await member(`POST ${pathOf('speed')}/attempts`);
  for (const key of ['speed', 'fractions']) await creator(`PATCH ${pathOf(key)}`, { seriesProductId: mocks });
  expect(await member(`GET ${pathOf('speed')}`)).toMatchObject({ locked: false, inProgressAttemptId: id });
  expect((await member(`POST ${pathOf('speed')}/attempts`)).id).toBe(id);
  const wish = { only: 'wrong', timed: false, revealEach: false };
  // Arjun's demo score of 28.75 gives answersFor 29 right answers and one wrong at -0.25, so there
  // is a wrong one to practise.
  expect((await member(`POST ${pathOf('fractions')}/practice`, wish)).questions).not.toHaveLength(0);
  expect((await member(`GET ${C}/test-series`)).series).toMatchObject([{ productId: mocks, locked: true }]);
  expect(await member(`POST ${pathOf('mock-1')}/attempts`)).toMatchObject({ code: 'tests.locked' });

  // What was begun after paying ends with the refund.
  recordSale(chalk(), mocks, personId('arjun'));
  // Begun when the test already belonged to a paid series, this attempt doesn't keep it open as
  // the one at "speed" does.
  await member(`POST ${pathOf('mock-1')}/attempts`);
  forgetSale(platform.service.world, chalk(), mocks, personId('arjun'));
  expect(await member(`POST ${pathOf('mock-1')}/attempts`)).toMatchObject({ code: 'tests.locked' });
});
