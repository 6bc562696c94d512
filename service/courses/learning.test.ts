/** @jest-environment node */
import type { Course, Lesson } from '@/contract/courses';
import { screenPaths } from '@/contract/screenPaths';
import { type PersonName, signInOf } from '@/scripts/lib/people';

import { demoId } from '../frame/ids';
import { refundOrder } from '../money/refundOrder';
import { settleOrder } from '../money/settleOrder';
import { type RunningService, startService } from '../startService';
import { addToGroup, communityBy, groupBy, personBy } from '../world/access';
import { personId } from '../world/people';
import { allCourses } from './storedCourses';

let platform: RunningService;
beforeAll(async () => {
  platform = await startService();
});
afterAll(() => platform.stop());

async function call(method: string, path: string, body?: object, token?: string) {
  const headers = { 'content-type': 'application/json', ...(token && { authorization: `Bearer ${token}` }) };
  const answer = await fetch(platform.url + path, { method, headers, body: body && JSON.stringify(body) });
  return { ...(await answer.json()), http: answer.status };
}

async function as(who: PersonName) {
  const { accessToken } = await call('POST', '/v1/auth/login', signInOf(who));
  return (method: string, path: string, body?: object) => call(method, path, body, accessToken);
}

const [riverside, chalk] = ['riverside', 'chalk'].map(
  (handle) => `/v1/communities/${demoId(`community ${handle}`)}`,
);
const course = (name: string) => `/v1/courses/${demoId(`course ${name}`)}`;
const lessonsOf = ({ modules }: Course) => modules.flatMap(({ lessons }) => lessons);
const play = (name: string, { id }: Lesson) => `${course(name)}/lessons/${id}/play`;

test.each(['member', 'creator'] as const)('the %s’s hub gets all that it reads of learning', async (who) => {
  const ask = await as(who);
  const paths = screenPaths('hub', { communityId: demoId('community chalk'), view: who });
  for (const path of paths.filter((each) =>
    /courses|consult|report-|tasks|programs|tests|batches/.test(each),
  ))
    expect([path, (await ask('GET', path)).http]).toEqual([path, 200]);
});

test('a member reads nothing that is the team’s', async () => {
  const member = await as('member');
  const batch = `${chalk}/batches/${demoId('batch chalk bank')}`;
  const answers = `${riverside}/intake-forms/${demoId('form course riverside half-marathon')}/answers`;
  for (const path of [
    `${riverside}/courses`,
    `${riverside}/checkins?state=awaiting`,
    `${batch}/members`,
    `${batch}/attendance`,
    answers,
  ])
    expect([path, (await member('GET', path)).http]).toEqual([path, 403]);
  const hidden = [
    course('riverside winter'),
    `${chalk}/tests/${demoId('test chalk circles')}`,
    `${riverside}/report-orders/${demoId('report riverside race-plan neha')}`,
    `${riverside}/intake-answers/${demoId('answer course riverside half-marathon imran')}`,
    `${riverside}/checkins/${demoId('checkin first 5k shabnam 1')}`,
  ];
  const creator = await as('creator');
  for (const path of hidden)
    expect([path, (await member('GET', path)).http, (await creator('GET', path)).http]).toEqual([
      path,
      404,
      200,
    ]);
});

test('buying opens a course without its right answers, and a refund closes it', async () => {
  const member = await as('member');
  const name = 'chalk algebra';
  const [preview, ...closed] = lessonsOf(await member('GET', course(name)));
  expect(closed.filter(({ locked, content, assetId }) => !locked || content || assetId)).toEqual([]);
  expect((await member('POST', play(name, preview!))).asset.kind).toBe('video');
  expect(await member('POST', play(name, closed[0]!))).toMatchObject({ http: 403 });
  expect(await member('POST', `${course(name)}/enrol`)).toMatchObject({ http: 403 });

  const { orderId } = await member('POST', '/v1/orders', { productId: demoId(`course ${name}`) });
  settleOrder(platform.service.world, orderId);
  const quiz = lessonsOf(await member('GET', course(name))).at(-1)!;
  expect(Object.keys(quiz.content!.questions![0]!)).toEqual(['kind', 'prompt', 'options']);
  expect((await member('GET', '/v1/me/courses')).courses).toContainEqual(
    expect.objectContaining({ title: 'Algebra without fear' }),
  );

  refundOrder(platform.service.world, orderId, {
    reason: 'Bought twice',
    by: personBy(platform.service.world, personId('meera')),
  });
  expect((await member('GET', course(name))).access).toMatchObject({
    level: 'none',
    endedAt: expect.any(String),
  });
});

test('a free course opens at once, but for what is released later', async () => {
  const member = await as('member');
  const lessons = lessonsOf(await member('POST', `${course('riverside stretches')}/enrol`));
  expect(lessons.map(({ dripLocked }) => dripLocked)).toEqual([false, false, true]);
  // As the day begins that its page names.
  expect(lessons[2]!.unlocksAt).toMatch(/T18:30:00.000Z$/);
  expect(await member('POST', play('riverside stretches', lessons[2]!))).toMatchObject({
    code: 'lesson.not_released',
  });
});

const lessonPath = (name: string, title: string) =>
  `${course(name)}/lessons/${demoId(`lesson ${name} ${title}`)}`;
const DONE = { positionSeconds: 8, watchedDeltaSeconds: 8, completed: true };

test('a course plays on as many devices as it allows, by addresses that need no sign-in', async () => {
  const [phone, laptop] = [await as('member'), await as('member')];
  const name = 'riverside five-weeks';
  const paper = `${lessonPath(name, 'Your plan for five weeks')}/play`;
  expect(await phone('POST', paper)).toMatchObject({ http: 403, code: 'course.device_limit' });
  const { devices } = await phone('GET', `${course(name)}/devices`);
  await phone('DELETE', `${course(name)}/devices/${devices[0].id}`);
  const before = new Date().toISOString();
  const { asset } = await phone('POST', paper);
  expect((await phone('GET', course(name))).lastActiveAt >= before).toBe(true);
  expect((await fetch(asset.url)).headers.get('content-type')).toBe('application/pdf');
  expect(await (await fetch(`${asset.url}&mode=json`)).json()).toEqual({ url: asset.url });
  expect((await phone('POST', paper)).http).toBe(200);
  expect((await laptop('POST', paper)).http).toBe(403);
  // Nor does the file's own address lead round the limit.
  const film = lessonsOf(await laptop('GET', course(name)))[1]!;
  expect((await laptop('GET', `/v1/uploads/assets/${film.assetId}`)).http).toBe(404);
  // A phone that nobody has used for months keeps no new one out.
  const old = (await phone('GET', '/v1/me/devices')).devices.find(
    ({ current }: { current: boolean }) => current,
  );
  platform.service.world.sessions.get(old.id)!.seenAt = new Date(Date.now() - 91 * 86_400_000).toISOString();
  expect((await laptop('POST', paper)).http).toBe(200);
  const { devices: signedIn } = await laptop('GET', '/v1/me/devices');
  expect(signedIn.map(({ id }: { id: string }) => id)).not.toContain(old.id);
});

test('the last lesson brings the certificate, and a quiz is finished only by passing it', async () => {
  const member = await as('member');
  const name = 'riverside five-weeks';
  const quiz = lessonPath(name, 'Too fast or just right?');
  const before = lessonsOf(await member('GET', course(name)));
  for (const { id } of before) await member('POST', `${course(name)}/lessons/${id}/progress`, DONE);
  const after = await member('GET', course(name));
  expect(lessonsOf(after)[0]!.progress).toMatchObject({
    completedAt: before[0]!.progress!.completedAt,
    secondsWatched: 88,
  });
  expect(after.certificateCode).toBeNull();

  for (const answers of [
    [2, 0],
    [2, 0, 2],
    [2, 0, null],
  ])
    expect((await member('POST', `${quiz}/quiz`, { answers })).http).toBe(422);
  const failed = await member('POST', `${quiz}/quiz`, { answers: [0, 0, 0] });
  expect([failed.passed, failed.saved, failed.verdicts[0]]).toEqual([false, null, { right: false }]);
  // The teacher typed the right answer of the second question twice.
  const asked = allCourses(platform.service.world)
    .flatMap(({ course: { modules } }) => modules.flatMap(({ lessons }) => lessons))
    .find(({ title }) => title === 'Too fast or just right?')!.content!.questions![1]!;
  asked.options[1] = asked.options[0]!;
  const { saved } = await member('POST', `${quiz}/quiz`, { answers: [2, 1, 0] });
  expect(saved.progressPercent).toBe(100);

  const fetchAs = async (who: PersonName) => {
    const { accessToken } = await call('POST', '/v1/auth/login', signInOf(who));
    return fetch(`${platform.url}/v1/me/certificates/${saved.certificateCode}.pdf`, {
      headers: { authorization: `Bearer ${accessToken}` },
    });
  };
  expect(await (await fetchAs('member')).text()).toContain('(Arjun Patel)');
  expect((await fetchAs('moderator')).status).toBe(404);
  const sameCourse = ({ course: { id } }: { course: { id: string } }) => id === demoId(`course ${name}`);
  const { course: stored } = allCourses(platform.service.world).find(sameCourse)!;
  stored.title = 'Complete maths for the bank exams, with daily practice and mock tests';
  const arjun = personBy(platform.service.world, personId('arjun'));
  const { displayName } = arjun;
  arjun.displayName = 'Chilakamarthi Venkata Satyanarayana Subrahmanya Sarma';
  const printed = await (await fetchAs('member')).text();
  arjun.displayName = displayName;
  for (const line of [
    'Chilakamarthi Venkata',
    'Satyanarayana Subrahmanya Sarma',
    'Complete maths for the bank exams, with',
    'daily practice and mock tests',
  ])
    expect(printed).toContain(`(${line}) Tj`);
  // Whoever learned on a parent's phone is named by it all the same.
  const certificate = `/v1/me/certificates/${saved.certificateCode}`;
  expect(await (await as('moderator'))('PATCH', certificate, { name: 'Ved' })).toMatchObject({ http: 404 });
  await member('PATCH', certificate, { name: 'Ved Patel' });
  expect((await member('GET', course(name))).certificateName).toBe('Ved Patel');
  expect(await (await fetchAs('member')).text()).toContain('(Ved Patel)');
  expect(
    (await member('POST', `${course(name)}/rate`, { stars: 6, showName: true })).http,
  ).toBeGreaterThanOrEqual(400);
  expect(
    await member('POST', `${course(name)}/rate`, { stars: 3, note: ' Good ', showName: false }),
  ).toMatchObject({
    myRating: { stars: 3, note: 'Good', showName: false },
    rating: { average: 4, count: 3 },
  });
});

test('a course that only a plan includes is open for as long as one is in the plan', async () => {
  const member = await as('member');
  const papers = course('chalk papers');
  const report = () => member('POST', `${lessonPath('chalk papers', 'Triangles')}/progress`, DONE);
  expect(await member('POST', `${papers}/enrol`)).toMatchObject({ http: 403, code: 'course.plan_required' });
  expect((await member('POST', '/v1/orders', { productId: demoId('course chalk papers') })).http).toBe(404);
  expect((await report()).http).toBe(403);

  const plan = groupBy(
    communityBy(platform.service.world, demoId('community chalk')),
    demoId('group chalk board'),
  );
  addToGroup(plan, personId('arjun'));
  expect((await report()).http).toBe(200);
  plan.members.pop();
  expect((await member('GET', papers)).access.level).toBe('none');
});

test('answers must fit their questions, name only one’s own files, and count once', async () => {
  const member = await as('member');
  const form = `${riverside}/intake-forms/${demoId('form event riverside monsoon-trek')}`;
  const good = { full_name: 'Arjun', birth_date: '1999-02-28', food: 'Veg' };
  const send = (more: object) =>
    member('POST', `${form}/answers`, { answers: { ...good, ...more }, uploadIds: [] });
  for (const bad of [
    { food: null },
    { food: 'Cake' },
    { birth_date: '1999-02-30' },
    { height_cm: '170' },
    { shoes: [demoId('attachment scenes/report')] },
  ])
    expect([bad, (await send(bad)).http]).toEqual([bad, 422]);
  const { id } = await send({});
  expect(await send({})).toMatchObject({ id });
  expect(await member('GET', form)).toMatchObject({ myAnswerId: id, answerCount: 0 });
  const counted = async () => (await (await as('creator'))('GET', form)).answerCount;
  expect(await counted()).toBe(0);
  await member('POST', `${riverside}/events/${demoId('event riverside monsoon-trek')}/tickets`);
  expect(await counted()).toBe(1);
});

test('a fee is paid once', async () => {
  const member = await as('member');
  const pay = `${chalk}/batch-fees/${demoId('fee chalk bank arjun open')}/pay`;
  const { orderId, amountPaise } = await member('POST', pay);
  expect([amountPaise, (await member('POST', pay)).orderId]).toEqual([120_000, orderId]);
  settleOrder(platform.service.world, orderId);
  expect(await member('POST', pay)).toMatchObject({ code: 'batch.fee_closed' });
  expect((await member('GET', `${chalk}/batches/${demoId('batch chalk bank')}`)).myPlaces).toMatchObject([
    { paidUp: true },
  ]);
});

test('ticks make a day and a streak; days ahead and locked programs take none', async () => {
  const member = await as('member');
  const program = (key: string) => `${riverside}/programs/${demoId(`program riverside ${key}`)}`;
  const tick = (method: string, day: number, idx: number) =>
    member(method, `${program('first 5k')}/days/${day}/items/${idx}/done`);
  await tick('PUT', 12, 0);
  expect(await tick('PUT', 12, 1)).toMatchObject({ currentDay: 12, daysDone: 11, streak: 11 });
  expect(await tick('PUT', 12, 2)).toMatchObject({ daysDone: 12, streak: 12 });
  expect(await tick('DELETE', 10, 0)).toMatchObject({ daysDone: 11, streak: 2 });
  expect(await tick('PUT', 13, 0)).toMatchObject({ http: 409 });
  const { locked, dayList } = await member('GET', program('sub 60'));
  expect([locked, dayList[0].items.length, dayList[2]]).toMatchObject([true, 3, { itemCount: 3, items: [] }]);
});

test('a class goes into the calendar with its page, and only those in the batch get its link and its recording', async () => {
  const batch = `${chalk}/batches/${demoId('batch chalk bank')}`;
  const member = await as('member');
  const [held] = (await member('GET', `${batch}/sessions?when=past`)).sessions;
  expect(await member('POST', `${batch}/sessions/${held.id}/open`)).toMatchObject({ code: 'batch.not_open' });
  expect(await member('POST', `${batch}/sessions/${held.id}/replay`)).toMatchObject({
    url: expect.any(String),
  });
  const puzzles = await member('GET', `${chalk}/batches/${demoId('batch chalk puzzles')}`);
  expect(puzzles).toMatchObject({ status: 'full', meetingUrl: null, nextSession: { meetingUrl: null } });

  const { accessToken } = await call('POST', '/v1/auth/login', signInOf('member'));
  const headers = { authorization: `Bearer ${accessToken}` };
  const file = await fetch(`${platform.url}${batch}/sessions/${held.id}/calendar.ics`, { headers });
  expect(await file.text()).toMatch(
    /DTSTART:\d{8}T140000Z\r\n.*SUMMARY:Bank exam evenings.*URL:https:\/\/zelmora\.app\/community\//s,
  );
});

test('the team sees the students; only who may refund can, once, and only an order of its own community', async () => {
  platform.service.reset();
  const [member, moderator, creator] = [await as('member'), await as('moderator'), await as('creator')];
  const list = `${riverside}/courses/${demoId('course riverside five-weeks')}/students`;
  const orderId = demoId('order arjun course');
  const arjun = { displayName: 'Arjun Patel', completedLessons: 3, progressPercent: 17 };
  expect((await member('GET', list)).http).toBe(403);
  expect((await moderator('GET', list)).students).toContainEqual(
    expect.objectContaining({ ...arjun, orderId: null }),
  );
  expect((await creator('GET', list)).students).toContainEqual(
    expect.objectContaining({ ...arjun, orderId, refundablePaise: 49_900 }),
  );

  const refund = `/orders/${orderId}/refund`;
  const body = { reason: 'Asked for it' };
  expect((await member('POST', riverside + refund, body)).http).toBe(403);
  expect((await moderator('POST', riverside + refund, body)).http).toBe(403);
  expect((await creator('POST', chalk + refund, body)).http).toBe(404);
  expect(await creator('POST', riverside + refund, body)).toMatchObject({
    status: 'refunded',
    refundedPaise: 49_900,
  });
  expect((await creator('POST', riverside + refund, body)).http).toBe(409);
  expect((await creator('GET', list)).students).toHaveLength(3);
  expect((await member('GET', course('riverside five-weeks'))).access.level).toBe('none');
});

test('a guest rates an event once it is over, and nobody else does', async () => {
  const [member, creator] = [await as('member'), await as('creator')];
  const rate = (key: string) => `${riverside}/events/${demoId(`event riverside ${key}`)}/rate`;
  const rating = { stars: 4, note: 'Useful', showName: false };
  expect((await member('POST', rate('long-run'), rating)).http).toBe(403);
  expect((await creator('POST', rate('knees'), rating)).http).toBe(403);
  expect((await member('POST', rate('knees'), rating)).myRating).toEqual(rating);
});
