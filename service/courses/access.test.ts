/** @jest-environment node */
import type { Course } from '@/contract/courses';
import type { CourseStudent } from '@/contract/courseStudents';
import { callerAs } from '@/scripts/lib/callerAs';

import { runTasks } from '../frame/everySecond';
import { demoId } from '../frame/ids';
import { recordSale, soldProduct } from '../money/bought';
import { refundOrder } from '../money/refundOrder';
import { settleOrder } from '../money/settleOrder';
import { orderBy } from '../money/storedOrders';
import { notificationsOf } from '../people/notifications';
import { type RunningService, startService } from '../startService';
import { addToGroup, communityBy, groupBy, personBy } from '../world/access';
import { personId } from '../world/people';
import { allCourses } from './storedCourses';
import { DAY_MS, endOfDay } from '../frame/indiaDays';
import { courseView, entryPrice, isOnlyInPlans, hasByPlanSince, learnerAccess } from './courseView';
import { admit, learnerOf } from './students';

/**
 * One service runs for all tests below, and its world is not reset between them. What a test
 * changes in a course, a group or a list of alerts is still there for the next one, so tests
 * either create a course of their own, set the fields they rely on, or put back what they changed.
 */
let platform: RunningService;
beforeAll(async () => void (platform = await startService()));
afterAll(() => platform.stop());

/**
 * Gives the object that the service itself works with, not a copy. A test can therefore backdate a
 * student or change a rule behind the back of the routes, without the alerts that a PATCH would
 * send. A name that is not there fails at once with a TypeError.
 */
const stored = (name: string) =>
  allCourses(platform.service.world).find(({ course }) => course.id === demoId(`course ${name}`))!.course;
const pathOf = (name: string) => `/v1/courses/${demoId(`course ${name}`)}`;
/**
 * The caller "member" acts as arjun, which is why tests buy with the one and look up the other.
 * The time lies 60 days back and is worked out once, when the tests load. That is longer than the
 * 30 days of access which many courses below give.
 */
const [arjun, past] = [personId('arjun'), new Date(Date.now() - 60 * 86_400_000).toISOString()];

test('a course that was sold to keep stays, also when it is sold for fewer days later', async () => {
  const member = await callerAs(platform.url, 'member');
  const { orderId } = await member('POST /v1/orders', { productId: demoId('course chalk algebra') });
  settleOrder(platform.service.world, orderId);
  stored('chalk algebra').expiresAfterDays = 1;
  // With 1 day of access counted from 60 days ago, the course would be long closed. It stays open
  // because the student holds the days that were promised at the purchase, here null for good, and
  // the course's new setting does not reach back to them.
  stored('chalk algebra').students.get(arjun)!.enrolledAt = past;
  expect((await member(`GET ${pathOf('chalk algebra')}`)).access).toMatchObject({
    level: 'full',
    expiresAt: null,
  });
});

test('whoever has a paid course for nothing, with a code that went round, can be taken out of it, and hears so', async () => {
  const { world } = platform.service;
  const [creator, guest] = [
    await callerAs(platform.url, 'creator'),
    await callerAs(platform.url, 'moderator'),
  ];
  const who = personId('sunita');
  const course = stored('chalk algebra');
  const chalk = `/v1/communities/${demoId('community chalk')}`;
  const { orderId } = await guest('POST /v1/orders', { productId: course.id });
  // Has to come before the order is settled. It stands for a code that took off the whole price,
  // so that the order goes through with nothing paid and nothing to give back.
  Object.assign(orderBy(world, orderId), { totalPaise: 0 });
  settleOrder(world, orderId);
  const mine = async () => {
    const { students }: { students: CourseStudent[] } = await creator(
      `GET ${chalk}/courses/${course.id}/students`,
    );
    return students.find(({ accountId }) => accountId === who);
  };
  // The creator sees the order with 0 paise to refund, and still needs its id: the refund of
  // nothing, just below, is the way to take this person out of the course.
  expect(await mine()).toMatchObject({ orderId, refundablePaise: 0 });
  await creator(`POST ${chalk}/orders/${orderId}/refund`, { reason: 'Not invited', leftPaise: 0 });
  expect(await mine()).toBeUndefined();
  expect(
    notificationsOf(world)
      .get(who)!
      .some(({ type }) => type === 'course.closes'),
  ).toBe(true);
});

test('a course that is a draft again stays in its community and on its cards for those who have it', async () => {
  const course = stored('riverside five-weeks');
  const club = `/v1/communities/${demoId('community riverside')}`;
  // Gives two things for a reader: whether the catalogue lists the course, and how its card
  // answers. A card that is refused has no status, so the code of the refusal takes its place.
  const seenBy = async (who: 'member' | 'creator') => {
    const read = await callerAs(platform.url, who);
    const { courses }: { courses: Course[] } = await read(`GET ${club}/courses/catalogue`);
    const card = await read(`GET ${club}/offers/course/${course.id}`);
    return [courses.some(({ id }) => id === course.id), card.status ?? card.code];
  };
  // Set on the stored course directly, so that only the reading of a draft is tested. The status
  // is put back at the end, because a later test learns in this same course.
  course.status = 'draft';
  expect(await seenBy('member')).toEqual([true, 'owned']);
  expect(await seenBy('creator')).toEqual([false, 'offer.not_found']);
  course.status = 'published';
});

test('a course whose last day has passed stays on the list of its students, and of nobody who could buy it', async () => {
  const member = await callerAs(platform.url, 'member');
  const list = async (): Promise<Course[]> =>
    (await member(`GET /v1/communities/${demoId('community riverside')}/courses/catalogue`)).courses;
  const all = await list();
  // Picks one course that the member has in full and one that they don't. Both must be in the
  // catalogue at the start, or the test would break off at the missing one.
  const [mine, other] = [true, false].map((has) =>
    all.find(({ access }) => (access.level === 'full') === has)!,
  );
  const courses = allCourses(platform.service.world)
    .map(({ course }) => course)
    .filter(({ id }) => id === mine!.id || id === other!.id);
  // Both courses get the same last day, 60 days ago, so the one thing in which they differ is
  // whether the member has them. The one they have stays listed, the other drops out.
  for (const course of courses) course.accessEndsAt = past;
  const ids = (await list()).map(({ id }) => id);
  expect([ids.includes(mine!.id), ids.includes(other!.id)]).toEqual([true, false]);
  // Takes the last day away again, since other tests go on with the courses of this community.
  for (const course of courses) course.accessEndsAt = null;
});

test.each([
  ['where others ask first', 'approval', undefined, undefined],
  ['who has asked, and waits', 'approval', 'pending', undefined],
  ['but not whom the team took out', 'approval', 'removed', 'membership.required'],
  ['where everybody may join', 'open', undefined, undefined],
] as const)(
  'whoever buys a course from outside is in the group that comes with it, also once they are back: %s',
  async (_, entry, status, refusal) => {
    const { world } = platform.service;
    const chalk = communityBy(world, demoId('community chalk'));
    chalk.entry = entry;
    // Each row starts with pooja outside the community, whatever the row before has left behind.
    // Where the row names a status, the next line puts her in with it, as a copy of the first
    // member under her id.
    chalk.members = chalk.members.filter((each) => each.personId !== personId('pooja'));
    if (status) chalk.members.push({ ...chalk.members[0]!, personId: personId('pooja'), status });
    const newcomer = await callerAs(platform.url, 'newcomer');
    const path = `/v1/communities/${chalk.id}`;
    // Reads the messages of the group that comes with the course. An answer that succeeds has no
    // code, so undefined means that she may read, and a code says why she may not.
    const read = async () =>
      (await newcomer(`GET ${path}/groups/${demoId('group chalk board')}/messages`)).code;
    const { orderId } = await newcomer('POST /v1/orders', { productId: demoId('course chalk algebra') });
    settleOrder(world, orderId);
    expect(await read()).toBe(refusal);
    // Leaving and joining again must change nothing in either direction. The buyer gets the group
    // back with the course, and whoever the team has removed does not slip in by coming anew.
    await newcomer(`POST ${path}/leave`);
    await newcomer(`POST ${path}/join`, { acceptRules: true });
    expect(await read()).toBe(refusal);
    // Gives the money back so that the next row can start with a purchase of its own.
    refundOrder(world, orderId, { reason: '', by: personBy(world, chalk.creatorId) });
  },
);

test('a save that changes when a course is open brings its students one alert', async () => {
  const creator = await callerAs(platform.url, 'creator');
  const path = `/v1/communities/${demoId('community chalk')}/courses/${demoId('course chalk algebra')}`;
  // This is the very list into which the service writes. It has to be emptied in place, by its
  // length: a new array would leave this name pointing at a list that gets no more alerts.
  const list = notificationsOf(platform.service.world).get(arjun)!;
  // Empties the list, saves, and lets the waiting tasks run before it reads, because some alerts
  // may come only with them. The result holds what this one save has caused, and alerts of other
  // kinds are left out.
  const news = async (change: object) => {
    list.length = 0;
    await creator(`PATCH ${path}`, change);
    runTasks(platform.service.world);
    return list.flatMap(({ type, title, body }) => (type.startsWith('course.') ? `${title}: ${body}` : []));
  };
  // 18:29:59 in UTC is 23:59:59 in India, half past five hours ahead. The alert therefore names
  // the same day that is passed in.
  const until = (day: string) => ({ accessEndsAt: `${day}T18:29:59.000Z`, expiresAfterDays: null });
  const soon = { accessEndsAt: new Date(Date.now() + 2 * DAY_MS).toISOString() };
  const [name, money] = [stored('chalk algebra').title, 'Ask the creator about what you paid'];
  // The rows build on each other, so their order matters: each save meets the course as the row
  // before has left it. The hint about money comes when students first hear of a closing, not when
  // the day moves from February to March. A day that moves while the course is taken down brings
  // nothing by itself and is told when it is back. Null means that no alert may come.
  for (const [change, heard] of [
    [until('2099-02-28'), `A course of yours closes on 28 Feb 2099: ${name}. ${money}`],
    // They have read of this day: they hear when it moves, or goes.
    [until('2099-03-31'), `A course of yours closes on 31 Mar 2099: ${name}`],
    [{ endNote: 'Well done' }, null],
    [{ accessEndsAt: null }, `A course of yours stays open: ${name}`],
    [until('2099-03-31'), `A course of yours closes on 31 Mar 2099: ${name}. ${money}`],
    [{ status: 'archived' }, `A course of yours was taken down: ${name}. ${money}`],
    [until('2099-03-15'), null],
    // Back, with an earlier last day.
    [
      { ...until('2099-01-31'), status: 'published' },
      `A course of yours is back: ${name}. Open until 31 Jan 2099`,
    ],
    [until('2001-01-31'), `A course of yours has closed: ${name}. ${money}`],
    [{ accessEndsAt: null }, `A course of yours is back: ${name}`],
    [soon, expect.stringMatching(/^A course of yours closes on /)],
    [{ accessEndsAt: null }, `A course of yours stays open: ${name}`],
    [{ accessEndsAt: null }, null],
  ] as const)
    expect([change, await news(change)]).toEqual([change, heard ? [heard] : []]);
});

test('students hear when the weekly call of their course moves or ends, and whoever has no place in it does not', async () => {
  const creator = await callerAs(platform.url, 'creator');
  const path = `/v1/communities/${demoId('community chalk')}/courses`;
  const { id } = await creator(`POST ${path}`, { title: 'Doubts' });
  await creator(`PATCH ${path}/${id}`, {
    status: 'published',
    liveCall: { day: '5', time: '19:00', url: null },
  });
  const { course } = allCourses(platform.service.world).find((each) => each.course.id === id)!;
  admit(course, arjun, 'purchase');
  // Neha was in the course but her place ended 60 days ago, so she is still among its students.
  // The alerts have to look at endedAt, and not just at who is on the list.
  admit(course, personId('neha'), 'purchase').endedAt = past;
  const told = (who: string) =>
    (notificationsOf(platform.service.world).get(who) ?? []).filter(
      ({ type, link }) => type === 'course.call' && link === `/courses/${id}`,
    );
  // The day and month in the title depend on when the test runs, so they are replaced by a fixed
  // word. The alerts come with the save itself: no tasks are run here.
  const news = async (liveCall: Course['liveCall']) => {
    await creator(`PATCH ${path}/${id}`, { liveCall });
    return told(arjun).map(({ title }) => title.replace(/\d+ \w+/, 'day'));
  };
  const sunday = 'Live call every week from Sun, day, 6:00 pm';
  // A link where there was none brings no alert. Only a link that takes the place of another one
  // does, as the next save shows.
  expect(await news({ day: '5', time: '19:00', url: 'https://meet.google.com/new' })).toEqual([]);
  const link = 'The weekly live call has a new link';
  expect(await news({ day: '5', time: '19:00', url: 'https://meet.google.com/other' })).toEqual([link]);
  // The list is newest first and is not emptied in between, so each step expects the earlier
  // titles again behind its own. Day "6" reads as Sunday and "5" came before it, so days count
  // from Monday as 0.
  expect(await news({ day: '6', time: '18:00', url: null })).toEqual([sunday, link]);
  expect(await news(null)).toEqual(['There is no weekly live call any more', sunday, link]);
  expect(told(personId('neha'))).toEqual([]);
});

test('who has a course from before its first lesson hears of that one, and of no other', async () => {
  const creator = await callerAs(platform.url, 'creator');
  const path = `/v1/communities/${demoId('community chalk')}/courses`;
  const { id } = await creator(`POST ${path}`, { title: 'Vedic maths' });
  const { course } = allCourses(platform.service.world).find((each) => each.course.id === id)!;
  const { id: moduleId } = await creator(`POST ${path}/${id}/modules`, { title: 'Week 1' });
  await creator(`PATCH ${path}/${id}`, { status: 'published' });
  admit(course, arjun, 'purchase');
  admit(course, personId('neha'), 'purchase').endedAt = past;
  // Runs the tasks before it reads, since news of a first lesson comes from them and not from the
  // save. Each call thus also gives a repeated alert the chance to show up.
  const told = (who: string) => {
    runTasks(platform.service.world);
    return (notificationsOf(platform.service.world).get(who) ?? []).filter(
      ({ link }) => link === `/courses/${id}`,
    );
  };
  const add = (draft: boolean): Promise<{ id: string }> =>
    creator(`POST ${path}/${id}/modules/${moduleId}/lessons`, { kind: 'text', title: 'Squares', draft });
  // A draft does not count as a lesson that is out. The alert comes only once the draft is taken
  // off it, although the lesson has been there since now.
  const lesson = await add(true);
  expect(told(arjun)).toHaveLength(0);
  await creator(`PATCH ${path}/${id}/lessons/${lesson.id}`, { draft: false });
  expect(told(arjun)).toMatchObject([{ title: 'The first lesson is there' }]);
  // With its first lesson deleted, the course is empty once more, and the next lesson is its first
  // again. The student has already heard of one, so the count must stay at 1.
  await creator(`DELETE ${path}/${id}/lessons/${lesson.id}`);
  await add(false);
  expect(told(arjun)).toHaveLength(1);
  expect(told(personId('neha'))).toHaveLength(0);
});

test('who has paid for a course that begins on a later day hears once that it has begun', async () => {
  const creator = await callerAs(platform.url, 'creator');
  const path = `/v1/communities/${demoId('community chalk')}/courses`;
  const inAnHour = new Date(Date.now() + 3_600_000).toISOString();
  const { id } = await creator(`POST ${path}`, { title: 'Vedic maths, the next run' });
  const { course } = allCourses(platform.service.world).find((each) => each.course.id === id)!;
  const { id: moduleId } = await creator(`POST ${path}/${id}/modules`, { title: 'Week 1' });
  await creator(`PATCH ${path}/${id}`, { status: 'published', drip: { rule: 'on_date', date: inAnHour } });
  // One lesson is a preview and one is not. The preview stands first, which is why the progress
  // further down is noted for the lesson at place 1.
  for (const isPreview of [true, false])
    await creator(`POST ${path}/${id}/modules/${moduleId}/lessons`, {
      kind: 'text',
      title: 'Squares',
      isPreview,
    });
  admit(course, arjun, 'purchase');
  admit(course, personId('neha'), 'purchase').endedAt = past;
  const told = () => {
    // The tasks run twice for each look, so an alert that is sent again on every run would show up
    // as a second name. The result spans the alerts of all people, which also proves that neha,
    // whose place has ended, gets none.
    for (let look = 0; look < 2; look++) runTasks(platform.service.world);
    return [...notificationsOf(platform.service.world)].flatMap(([who, alerts]) =>
      alerts.flatMap(({ link }) => (link === `/courses/${id}` ? who : [])),
    );
  };
  expect(told()).toEqual([]);
  // Moves the first day into the past on the stored course. A PATCH could send alerts of its own
  // about the new day, and the test is about what the tasks notice when a day arrives.
  course.drip = { rule: 'on_date', date: past };
  expect(told()).toEqual([arjun]);
  // The next run of the same course begins for others.
  course.students.get(arjun)!.progress.set(course.modules[0]!.lessons[1]!.id, {
    completedAt: past,
    lastPositionSeconds: 0,
    secondsWatched: 9,
  });
  // Arjun has begun by now. A day to come, and then its arrival, belong to the next run, so he
  // stays the only name in the list, and stands there once.
  course.drip = { rule: 'on_date', date: inAnHour };
  expect(told()).toEqual([arjun]);
  course.drip = { rule: 'on_date', date: past };
  expect(told()).toEqual([arjun]);
});

test('the days of a course begin with its first lesson, and who has done all that is out hears of the next', async () => {
  const { world } = platform.service;
  const [member, creator] = [await callerAs(platform.url, 'member'), await callerAs(platform.url, 'creator')];
  const path = `/v1/communities/${demoId('community chalk')}/courses`;
  const { id, productId } = await creator(`POST ${path}`, { title: 'Portraits', expiresAfterDays: 30 });
  const { course } = allCourses(world).find((each) => each.course.id === id)!;
  const { id: moduleId } = await creator(`POST ${path}/${id}/modules`, { title: 'Week 1' });
  const add = (change?: object): Promise<{ id: string }> =>
    creator(`POST ${path}/${id}/modules/${moduleId}/lessons`, { kind: 'text', title: 'Light', ...change });
  // A preview is open to everybody, so it does not start the days of those who pay. Until another
  // lesson is out, there is no last day to name, neither on the product nor for the student.
  await add({ isPreview: true });
  await creator(`PATCH ${path}/${id}`, {
    status: 'published',
    price: { pricePaise: 49_900, billingRoute: 'psp' },
  });
  // Does two things: it lets the tasks run and then reads the member's access. Further down it is
  // also called for the first of these alone, with its result dropped.
  const lastDay = async () => {
    runTasks(world);
    const { access }: Course = await member(`GET /v1/courses/${id}`);
    return [access.level, access.expiresAt];
  };
  const news = () =>
    notificationsOf(world)
      .get(arjun)!
      .flatMap(({ link, title, type }) =>
        link === `/courses/${id}` && type === 'course.lesson' ? title : [],
      );
  const sold = async () => (await member(`GET /v1/products/${productId}`)).openUntil;
  expect(await sold()).toBeNull();
  const { orderId } = await member('POST /v1/orders', { productId });
  settleOrder(world, orderId);
  const student = course.students.get(arjun)!;
  // Puts the purchase 60 days back, twice the 30 days that were bought. Were they counted from
  // then, the access would be over, but it is still full and has no end.
  student.enrolledAt = student.firstAt = past;
  expect(await lastDay()).toEqual(['full', null]);

  const inWeeks = new Date(Date.now() + 40 * DAY_MS).toISOString();
  // The course gets its first day in 40 days, and then a lesson that is not a preview. That lesson
  // is there but not open yet, so neither the days nor the news may start.
  await creator(`PATCH ${path}/${id}`, { drip: { rule: 'on_date', date: inWeeks } });
  await add();
  expect(await lastDay()).toEqual(['full', null]);
  expect(news()).toEqual([]);
  await creator(`PATCH ${path}/${id}`, { drip: null });
  // The rule is gone, the lesson opens, and the 30 days run from this moment. The second lesson
  // below leaves the last day where it is.
  expect(await lastDay()).toEqual(['full', endOfDay(30)]);
  expect(news()).toEqual(['The first lesson is there']);

  await add();
  expect(await lastDay()).toEqual(['full', endOfDay(30)]);
  // Finishes all that is out, the preview included. Only someone with nothing left to do is told
  // of the next lesson.
  for (const lesson of course.modules[0]!.lessons)
    await member(`POST /v1/courses/${id}/lessons/${lesson.id}/progress`, {
      positionSeconds: 0,
      watchedDeltaSeconds: 0,
      completed: true,
    });
  await lastDay();
  expect(news()).toHaveLength(1);
  // A lesson that opens in 40 days is no news today, even for someone who has finished all the
  // others.
  await add({ drip: { rule: 'on_date', date: inWeeks } });
  await lastDay();
  expect(news()).toHaveLength(1);
  // Adds two lessons and runs the tasks after each. The first brings the alert. By the second
  // there is already an unfinished lesson, so it brings none, and the list ends with two titles,
  // newest first.
  for (let more = 0; more < 2; more++) {
    await add();
    await lastDay();
  }
  expect(news()).toEqual(['The next lesson is there', 'The first lesson is there']);
});

test('what has opened to whoever has begun a course stays open when its weeks get the days of the next run', async () => {
  const creator = await callerAs(platform.url, 'creator');
  const path = `/v1/communities/${demoId('community chalk')}/courses`;
  const { id } = await creator(`POST ${path}`, { title: 'React' });
  const { community, course } = allCourses(platform.service.world).find((each) => each.course.id === id)!;
  const on = (days: number) => ({
    drip: { rule: 'on_date', date: new Date(Date.now() + days * DAY_MS).toISOString() },
  });
  const weeks: string[] = [];
  const first: string[] = [];
  // Four weeks that opened 20, 13 and 6 days ago and will open tomorrow. Three are open when the
  // dates are changed, the fourth is not, and this has to remain the difference afterwards.
  for (const days of [-20, -13, -6, 1]) {
    const module = await creator(`POST ${path}/${id}/modules`, { title: 'Week', ...on(days) });
    const lesson = { kind: 'text', title: 'Hooks' };
    first.push((await creator(`POST ${path}/${id}/modules/${module.id}/lessons`, lesson)).id);
    weeks.push(module.id);
  }
  await creator(`PATCH ${path}/${id}`, { status: 'published' });
  const [begun, later] = [personId('neha'), personId('dev')];
  const done = { completedAt: past, lastPositionSeconds: 0, secondsWatched: 9 };
  // Came 60 days ago and has finished a lesson, which is what counts as having begun. The other
  // student comes now and has touched nothing.
  admit(course, begun, 'purchase', past).progress.set(first[0]!, done);
  admit(course, later, 'purchase');
  // Moves the weeks to 60, 67, 74 and 81 days from now. The third lesson then gets a date of its
  // own, 90 days ahead, so that a rule set on a lesson is covered as well as one set on its
  // module.
  for (const [at, week] of weeks.entries())
    await creator(`PATCH ${path}/${id}/modules/${week}`, on(60 + 7 * at));
  await creator(`PATCH ${path}/${id}/lessons/${first[2]}`, on(90));
  const open = (who: string) =>
    courseView(platform.service.world, community, course, who).modules.map(
      ({ lessons }) => !lessons[0]!.locked,
    );
  // Whoever had begun keeps the three weeks that were open to them, and the fourth now waits for
  // its new day. Whoever had not begun belongs to the next run and finds all four closed.
  expect([begun, later].map(open)).toEqual([
    [true, true, true, false],
    [false, false, false, false],
  ]);
});

test('whoever pays again for the next run of a course has all days of that one, and what was open to them stays so', async () => {
  const { world } = platform.service;
  const [member, creator] = [await callerAs(platform.url, 'member'), await callerAs(platform.url, 'creator')];
  const path = `/v1/communities/${demoId('community chalk')}/courses`;
  const { id, productId } = await creator(`POST ${path}`, { title: 'Five weeks', expiresAfterDays: 30 });
  const { course } = allCourses(world).find((each) => each.course.id === id)!;
  for (const title of ['Week 1', 'Week 2']) {
    const module = await creator(`POST ${path}/${id}/modules`, { title });
    await creator(`POST ${path}/${id}/modules/${module.id}/lessons`, { kind: 'text', title });
  }
  const price = { pricePaise: 9900, billingRoute: 'psp' };
  await creator(`PATCH ${path}/${id}`, { status: 'published', price });
  const done = { completedAt: past, lastPositionSeconds: 0, secondsWatched: 9 };
  // Enters arjun as a student of 60 days ago with one lesson done. His 30 days have run out, which
  // is why the first read finds no access and both lessons locked.
  admit(course, arjun, 'purchase', past).progress.set(course.modules[0]!.lessons[0]!.id, done);
  const read = async () => {
    runTasks(world);
    const { access, modules }: Course = await member(`GET /v1/courses/${id}`);
    return [access.level, access.expiresAt, ...modules.map(({ lessons }) => !lessons[0]!.locked)];
  };
  const begins = (days: number) => ({
    drip: { rule: 'on_date', date: new Date(Date.now() + days * DAY_MS).toISOString() },
  });
  expect(await read()).toEqual(['none', null, false, false]);
  await creator(`PATCH ${path}/${id}`, begins(40));
  // Whoever buys now has the course until day 70: it begins in 40 days, and the 30 days of access
  // follow.
  expect((await member(`GET /v1/products/${productId}`)).openUntil).toBe(endOfDay(70));
  const { orderId } = await member('POST /v1/orders', { productId });
  settleOrder(world, orderId);
  // Paid again, he has no last day yet, as the new run has not begun. Both weeks are open to him
  // all the same, since they were open in his first run.
  expect(await read()).toEqual(['full', null, true, true]);
  // Moves the first day on to 50 days from now. The live call of someone who waits is held from
  // that day, and the field is empty once the run has begun.
  await creator(`PATCH ${path}/${id}`, { ...begins(50), liveCall: { day: '5', time: '19:00', url: null } });
  const heldFrom = async () => (await member(`GET /v1/courses/${id}`)).liveCall.from;
  expect(await heldFrom()).toBe(course.drip!.date);
  // The first day is now yesterday, so the run has begun and the 30 days are counting. They end 30
  // days from now, and not 30 days after the first purchase.
  await creator(`PATCH ${path}/${id}`, begins(-1));
  expect(await read()).toEqual(['full', endOfDay(30), true, true]);
  expect(await heldFrom()).toBeNull();
  // Released week by week from now on, it closes to nobody who is in it.
  await creator(`PATCH ${path}/${id}`, { weeklyRelease: true });
  expect(await read()).toEqual(['full', endOfDay(30), true, true]);
  const news = notificationsOf(world)
    .get(arjun)!
    .filter(({ link }) => link === `/courses/${id}`);
  // Newest first: the alert for the lesson came after the one that named another first day.
  // Nothing else may have been sent for this course, not even for the switch to weekly release.
  expect(news.map(({ type }) => type)).toEqual(['course.lesson', 'course.begins']);
});

test('whoever waits for the first day of a course hears of another one, and those who have begun do not', async () => {
  const creator = await callerAs(platform.url, 'creator');
  const path = `/v1/communities/${demoId('community chalk')}/courses`;
  const { id } = await creator(`POST ${path}`, { title: 'Night photos' });
  const { community, course } = allCourses(platform.service.world).find((each) => each.course.id === id)!;
  const { id: moduleId } = await creator(`POST ${path}/${id}/modules`, { title: 'Week 1' });
  const lesson = { kind: 'text', title: 'Stars' };
  const { id: lessonId } = await creator(`POST ${path}/${id}/modules/${moduleId}/lessons`, lesson);
  await creator(`PATCH ${path}/${id}`, { status: 'published' });
  const [begun, waiting] = [personId('neha'), personId('dev')];
  const done = { completedAt: past, lastPositionSeconds: 0, secondsWatched: 9 };
  admit(course, begun, 'purchase').progress.set(lessonId, done);
  admit(course, waiting, 'purchase');
  // Gives the titles for both students after a save, first for the one who has begun and then for
  // the one who waits. The lists grow from save to save.
  const news = async (change: object) => {
    await creator(`PATCH ${path}/${id}`, change);
    return [begun, waiting].map((who) =>
      (notificationsOf(platform.service.world).get(who) ?? []).flatMap(({ link, title }) =>
        link === `/courses/${id}` ? title : [],
      ),
    );
  };
  // 18:30 in UTC is midnight in India, where the next day starts. The 28th of February 2099 in
  // this text is therefore the 1st of March in the alert.
  const from = (day: string) => ({ drip: { rule: 'on_date', date: `${day}T18:30:00.000Z` } });
  const first = 'A course of yours begins on 1 Mar 2099';
  expect(await news(from('2099-02-28'))).toEqual([[], [first]]);
  // The same day is sent again, together with another change. Only a day that really differs is
  // news, so the list stays as it was.
  expect(await news({ ...from('2099-02-28'), endNote: 'Bye' })).toEqual([[], [first]]);
  const second = 'A course of yours begins on 16 Mar 2099';
  expect(await news(from('2099-03-15'))).toEqual([[], [second, first]]);

  // It has gone on for two weeks when its teacher names the day of the next run: whoever has paid can still start late.
  const isOpen = () =>
    !courseView(platform.service.world, community, course, waiting).modules[0]!.lessons[0]!.locked;
  const daysAgo = (days: number) => new Date(Date.now() - days * DAY_MS).toISOString();
  // The two rows lie on either side of a limit. Two days after the start, someone who has not
  // begun is moved to the next run and the lesson closes. After 14 days they are taken to be in
  // the current run, and it stays open.
  for (const [days, stays] of [
    [2, false],
    [14, true],
  ] as const) {
    // Sets the start directly on the stored course, since the row before has left it at a day in
    // 2099. The save two lines down then names the next run through the route.
    course.drip = { rule: 'on_date', date: daysAgo(days) };
    expect(isOpen()).toBe(true);
    await news(from('2099-06-01'));
    expect(isOpen()).toBe(stays);
  }
});

test('who pays ahead for a course has the group that comes with it from its first day on, and an earlier run keeps its days', async () => {
  const { world } = platform.service;
  const creator = await callerAs(platform.url, 'creator');
  const chalk = communityBy(world, demoId('community chalk'));
  const path = `/v1/communities/${chalk.id}/courses`;
  const { id, productId } = await creator(`POST ${path}`, { title: 'Street photos' });
  const { course } = allCourses(world).find((each) => each.course.id === id)!;
  const { id: moduleId } = await creator(`POST ${path}/${id}/modules`, { title: 'Week 1' });
  const lesson = { kind: 'text', title: 'Light' };
  const { id: lessonId } = await creator(`POST ${path}/${id}/modules/${moduleId}/lessons`, lesson);
  const group = groupBy(chalk, demoId('group chalk board'));
  // Sells the group along with the course for 30 days. Those days hang on the first day of the
  // course, not on the day of the purchase, and the grants below show where they end.
  soldProduct(chalk, productId).included = [{ groupId: group.id, accessDays: 30 }];
  const beginIn = (days: number) => {
    const date = new Date(Date.now() + days * DAY_MS).toISOString();
    return creator(`PATCH ${path}/${id}`, { drip: { rule: 'on_date', date } });
  };
  // A purchase leaves two traces, and both are needed here: a student in the course, and a sale of
  // the product from which the grant for the group comes.
  const buy = (who: string) => {
    admit(course, who, 'purchase');
    recordSale(chalk, productId, who);
  };
  const until = (who: string) =>
    soldProduct(chalk, productId).grants.find((grant) => grant.personId === who)?.until;
  const [early, later, next] = [personId('shabnam'), personId('divya'), personId('sunita')];
  buy(early);
  await beginIn(40);
  buy(later);
  // The first one bought before any day was named, the second one after. Both have yet to begin,
  // so both get the same end: 40 days until the start and 30 of access.
  expect([early, later].map(until)).toEqual([endOfDay(70), endOfDay(70)]);

  // Without a date the course is open, and the early buyer finishes a lesson. This ties them to
  // the current run before the next one is named.
  await creator(`PATCH ${path}/${id}`, { drip: null });
  const done = { completedAt: past, lastPositionSeconds: 0, secondsWatched: 9 };
  course.students.get(early)!.progress.set(lessonId, done);
  await beginIn(90);
  buy(next);
  // The early buyer keeps day 70. The one who never began moves along to day 120, which is 90 and
  // 30, just like the new buyer. The next move, to 100, takes these two to 130 and again leaves
  // the first alone.
  expect([early, later, next].map(until)).toEqual([endOfDay(70), endOfDay(120), endOfDay(120)]);
  await beginIn(100);
  expect([early, later, next].map(until)).toEqual([endOfDay(70), endOfDay(130), endOfDay(130)]);

  // What was bought for an earlier run doesn't open the next one to whoever takes the money for that back.
  course.expiresAfterDays = 30;
  const member = await callerAs(platform.url, 'member');
  // An older sale of 60 days ago, for a course that now gives 30 days. It must not count as a
  // second claim when the new order is refunded, or the access would stay.
  recordSale(chalk, productId, arjun, past);
  await creator(`PATCH ${path}/${id}`, {
    status: 'published',
    price: { pricePaise: 9900, billingRoute: 'psp' },
  });
  const { orderId } = await member('POST /v1/orders', { productId });
  settleOrder(world, orderId);
  expect(learnerAccess(course, arjun).level).toBe('full');
  refundOrder(world, orderId, { reason: '', by: personBy(world, chalk.creatorId) });
  expect(learnerAccess(course, arjun).level).toBe('none');
});

test('the days of a course stand still while it is taken down, for those who had some left', async () => {
  const creator = await callerAs(platform.url, 'creator');
  const path = `/v1/communities/${demoId('community chalk')}/courses`;
  const { id } = await creator(`POST ${path}`, { title: 'Cubes', expiresAfterDays: 30 });
  const { course } = allCourses(platform.service.world).find((each) => each.course.id === id)!;
  const { id: moduleId } = await creator(`POST ${path}/${id}/modules`, { title: 'Week 1' });
  await creator(`POST ${path}/${id}/modules/${moduleId}/lessons`, { kind: 'text', title: 'Sides' });
  await creator(`PATCH ${path}/${id}`, { status: 'published' });
  const daysAgo = (days: number) => new Date(Date.now() - days * DAY_MS).toISOString();
  const [neha, dev] = [personId('neha'), personId('dev')];
  // With 30 days bought, arjun and dev have 5 left today and neha's ran out 21 days ago. What
  // matters is how they stood when the course was taken down.
  for (const [who, days] of [
    [arjun, 25],
    [neha, 51],
    [dev, 25],
  ] as const)
    admit(course, who, 'purchase', daysAgo(days));
  await creator(`PATCH ${path}/${id}`, { status: 'archived' });
  // Puts the takedown 20 days back. At that time arjun had used 5 of his 30 days and neha 51 less
  // 20, which is 31, so he had 25 left and she had none.
  course.takenDownAt = daysAgo(20);
  // Dev had days left as well, but his place has ended in the meantime, so the pause has nothing
  // to give back to him.
  course.students.get(dev)!.endedAt = daysAgo(1);
  // Leaving the archive ends the pause, also when the course comes back as a draft. Publishing it
  // afterwards must neither add the pause again nor send a second alert.
  await creator(`PATCH ${path}/${id}`, { status: 'draft' });
  const until = (who: string) => learnerAccess(course, who).expiresAt;
  expect([arjun, neha, dev].map(until)).toEqual([endOfDay(25), null, null]);
  const news = (who: string) =>
    (notificationsOf(platform.service.world).get(who) ?? []).flatMap(({ link, type, body }) =>
      link === `/courses/${id}` && type !== 'course.archived' ? body : [],
    );
  expect([arjun, neha, dev].map(news)).toEqual([[expect.stringMatching(/^Cubes\. Open until \d/)], [], []]);
  await creator(`PATCH ${path}/${id}`, { status: 'published' });
  expect([until(arjun), news(arjun).length]).toEqual([endOfDay(25), 1]);
  // Coming again starts 30 new days from now. The 20 days of the old pause are not added to them.
  admit(course, arjun, 'purchase');
  expect(until(arjun)).toBe(endOfDay(30));
});

test('a creator hears which course a helper has made free or taken down, unless it was a draft', async () => {
  const chalk = communityBy(platform.service.world, demoId('community chalk'));
  const { team } = chalk;
  const permissions = ['courses.manage' as const];
  // Makes arjun the only one on the team, with the right to manage courses. The team from before
  // is kept and put back as soon as the requests are done, ahead of the checks, so that a failed
  // check doesn't leave him on it.
  chalk.team = [{ personId: arjun, role: 'moderator', permissions, groupIds: [], since: '' }];
  const helper = await callerAs(platform.url, 'member');
  const path = `/v1/communities/${chalk.id}/courses`;
  const price = { pricePaise: 49_900, billingRoute: 'psp' };
  // Both courses go through the same steps: made with a price, made free, then archived. They
  // differ only in whether they were published, and so only "Roots" may show up in the creator's
  // alerts.
  for (const [title, status] of [
    ['Roots', 'published'],
    ['Notes', 'draft'],
  ]) {
    const { id } = await helper(`POST ${path}`, { title, price });
    await helper(`PATCH ${path}/${id}`, { status });
    await helper(`PATCH ${path}/${id}`, { price: null });
    await helper(`PATCH ${path}/${id}`, { status: 'archived' });
  }
  chalk.team = team;
  const told = notificationsOf(platform.service.world).get(chalk.creatorId)!;
  const news = told.filter(({ body }) => body === 'Roots' || body === 'Notes');
  expect(news.map(({ type, body }) => [type, body])).toEqual([
    ['course.archived', 'Roots'],
    ['course.free', 'Roots'],
  ]);
});

test('whoever has done all lessons that are out has the certificate with which they came, whatever is still planned', async () => {
  const [member, creator] = [await callerAs(platform.url, 'member'), await callerAs(platform.url, 'creator')];
  const path = `/v1/communities/${demoId('community chalk')}/courses`;
  const { id } = await creator(`POST ${path}`, {
    title: 'Roots',
    plannedLessons: 12,
    certificateEnabled: true,
  });
  const { id: moduleId } = await creator(`POST ${path}/${id}/modules`, { title: 'Week 1' });
  const lesson = { kind: 'text', title: 'Squares', draft: false };
  const { id: lessonId } = await creator(`POST ${path}/${id}/modules/${moduleId}/lessons`, lesson);
  await creator(`PATCH ${path}/${id}`, { status: 'published' });
  await member(`POST /v1/courses/${id}/enrol`);
  // Whoever comes from now on gets none.
  await creator(`PATCH ${path}/${id}`, { certificateEnabled: false });
  const seenBy = async (read: typeof member) => (await read(`GET /v1/courses/${id}`)).certificateEnabled;
  const newcomer = await callerAs(platform.url, 'moderator');
  expect([await seenBy(member), await seenBy(creator), await seenBy(newcomer)]).toEqual([true, false, false]);
  const done = { positionSeconds: 0, watchedDeltaSeconds: 0, completed: true };
  // One lesson is out and 12 are planned. The share is counted over what is out, so one finished
  // lesson makes 100 percent and not 8, and earns the certificate.
  expect(await member(`POST /v1/courses/${id}/lessons/${lessonId}/progress`, done)).toMatchObject({
    progressPercent: 100,
    certificateCode: expect.stringMatching(/^ZM-/),
  });
});

test('a course that is added to a running group opens bit by bit for those who were there before', async () => {
  const [member, creator] = [await callerAs(platform.url, 'member'), await callerAs(platform.url, 'creator')];
  const riverside = communityBy(platform.service.world, demoId('community riverside'));
  const plan = riverside.groups.find(({ price }) => price)!;
  addToGroup(plan, arjun);
  // A new member stands last in the group. He is made to have joined 60 days ago, long before the
  // course comes to the group, so that the two dates can be told apart.
  plan.members.at(-1)!.joinedAt = past;
  const course = stored('riverside stretches');
  // Starts from a course that belongs to no plan and costs nothing, with no trace of arjun among
  // its students.
  Object.assign(course, { plans: [], price: null });
  course.students.delete(arjun);
  // Gives the places of the modules in which no lesson is locked, counted from 0.
  const openModules = async () => {
    const { modules }: Course = await member(`GET ${pathOf('riverside stretches')}`);
    return modules.flatMap(({ lessons }, at) => (lessons.every(({ locked }) => !locked) ? at : []));
  };
  const path = `/v1/communities/${riverside.id}/courses/${course.id}`;
  await creator(`PUT ${path}/plans`, { productIds: [plan.productId] });
  // Were the weeks counted from when he joined, more than the first module would be open after 60
  // days. They count from when the group got the course.
  expect(await openModules()).toEqual([0]);
  // Saved again, it begins no second time.
  course.planSince.set(plan.id, new Date(Date.now() - 8 * 86_400_000).toISOString());
  await creator(`PATCH ${path}`, { planProductIds: [plan.productId] });
  expect(await openModules()).toEqual([0, 1]);
  // Nor does one that was out before anybody noted since when, and was taken down for a while.
  for (const down of ['archived', 'draft']) {
    // Clears the date on which the course first came out, as for one that was published before the
    // date was noted. Taking it down and publishing it again must not make it look new.
    Object.assign(course, { outSince: null, status: 'published' });
    for (const status of [down, 'published']) await creator(`PATCH ${path}`, { status });
    expect(await openModules()).toEqual([0, 1]);
  }

  // Who had yet to begin it hears that they have lost it, unless it is free now, and that it is back.
  const list = notificationsOf(platform.service.world).get(arjun)!;
  const money = 'Ask the creator about what you paid';
  const price = { pricePaise: 19_900, billingRoute: 'psp' };
  // The rows follow on each other. The first time the course leaves the group it is free, so
  // nothing is lost and nobody is told. By the last row it has a price, and the same request costs
  // him the course and brings an alert.
  for (const [method, change, heard] of [
    ['PUT', { productIds: [] }, null],
    ['PUT', { productIds: [plan.productId] }, null],
    ['PATCH', { price }, null],
    ['PATCH', { accessEndsAt: '2099-02-28T18:29:59.000Z' }, null],
    ['PATCH', { accessEndsAt: null }, null],
    ['PATCH', { status: 'draft' }, null],
    ['PATCH', { status: 'archived' }, `A course of yours was taken down: ${course.title}. ${money}`],
    ['PATCH', { status: 'published' }, `A course of yours is back: ${course.title}`],
    ['PUT', { productIds: [] }, `A course of yours has closed: ${course.title}. ${money}`],
  ] as const) {
    list.length = 0;
    await creator(`${method} ${path}${method === 'PUT' ? '/plans' : ''}`, change);
    const news = list.flatMap(({ link, title, body }) =>
      link === `/courses/${course.id}` ? `${title}: ${body}` : [],
    );
    // The member's own page answers in every state but the draft, since he has not opened a
    // lesson. Someone who has one would still see it, as an earlier test shows.
    const hasPage = (await member(`GET ${pathOf('riverside stretches')}`)).id === course.id;
    expect([change, news, hasPage]).toEqual([change, heard ? [heard] : [], course.status !== 'draft']);
  }
  Object.assign(course, { plans: [], price: null });
});

test('whoever comes back finds all lessons open that were open before', async () => {
  const member = await callerAs(platform.url, 'member');
  const path = pathOf('riverside stretches');
  await member(`POST ${path}/enrol`);
  const student = stored('riverside stretches').students.get(arjun)!;
  // As if he had come and gone 60 days ago. What opens over time counts from firstAt, which a new
  // enrolment leaves alone, so no lesson may be locked when he is back.
  Object.assign(student, { firstAt: past, enrolledAt: past, endedAt: past });
  const { modules }: Course = await member(`POST ${path}/enrol`);
  expect(modules.flatMap(({ lessons }) => lessons).filter(({ locked }) => locked)).toEqual([]);

  // A new release rule shuts no lesson that was begun.
  const begun = modules.at(-1)!.lessons.at(-1)!.id;
  await member(`POST ${path}/lessons/${begun}/progress`, { positionSeconds: 9, watchedDeltaSeconds: 9 });
  // Gives each lesson a date far ahead, the strictest rule there is. Only the lesson in which he
  // had watched a few seconds stays open, apart from previews, which are open to everyone and are
  // left out of the count.
  for (const module of stored('riverside stretches').modules)
    for (const lesson of module.lessons) lesson.drip = { rule: 'on_date', date: '2099-01-01T00:00:00.000Z' };
  const later: Course = await member(`GET ${path}`);
  const open = later.modules.flatMap(({ lessons }) => lessons).filter((each) => !each.locked);
  expect(open.filter(({ isPreview }) => !isPreview).map(({ id }) => id)).toEqual([begun]);
});

test('a learner whose plan has ended reads that their access is over', async () => {
  const member = await callerAs(platform.url, 'member');
  const path = pathOf('chalk papers');
  const community = communityBy(platform.service.world, demoId('community chalk'));
  const board = groupBy(community, demoId('group chalk board'));
  addToGroup(board, arjun);
  const { modules }: Course = await member(`GET ${path}`);
  // Playing a lesson is what enters a plan member among the students. The course can only tell him
  // afterwards that his access has ended if it has this trace of him.
  await member(`POST ${path}/lessons/${modules[0]!.lessons[0]!.id}/play`);
  board.members = board.members.filter((each) => each.personId !== arjun);
  expect((await member(`GET ${path}`)).access).toMatchObject({ level: 'none', endedAt: expect.any(String) });
});

test('creators read who has finished a course also once the plan that it came with is over', async () => {
  const creator = await callerAs(platform.url, 'creator');
  const course = stored('chalk papers');
  const [neha, dev, lakshmi, divya] = [
    personId('neha'),
    personId('dev'),
    personId('lakshmi'),
    personId('divya'),
  ];
  const certificate = { code: 'ZM-1', issuedAt: past };
  // All four have lost their access, and they differ in how they came and whether they earned a
  // certificate. Neha came by a plan and has one, and dev came by a plan and has none.
  for (const who of [neha, dev]) Object.assign(admit(course, who, 'plan', past), { endedAt: past });
  Object.assign(course.students.get(neha)!, { certificate });
  Object.assign(admit(course, divya, 'outside', past), { endedAt: past, certificate });
  Object.assign(admit(course, lakshmi, 'purchase', past), { endedAt: past, certificate });
  const path = `/v1/communities/${demoId('community chalk')}/courses/${course.id}/students`;
  const { students }: { students: CourseStudent[] } = await creator(`GET ${path}`);
  const listed = students.map(({ accountId }) => accountId);
  // A certificate keeps someone on the list if they came by a plan or from outside. Lakshmi has
  // one too, but bought the course, and an ended purchase takes her off it.
  expect([neha, dev, lakshmi, divya].map((who) => listed.includes(who))).toEqual([true, false, false, true]);
});

test('whoever has begun a week goes on with all of it when the weeks change places', async () => {
  const [creator, member] = [await callerAs(platform.url, 'creator'), await callerAs(platform.url, 'member')];
  const path = `/v1/communities/${demoId('community chalk')}/courses`;
  const { id } = await creator(`POST ${path}`, { title: 'Endgames' });
  const weeks = [];
  for (const title of ['Pawns', 'Rooks', 'Queens', 'Knights']) {
    const week = await creator(`POST ${path}/${id}/modules`, { title });
    const add = (kind: string): Promise<{ id: string }> =>
      creator(`POST ${path}/${id}/modules/${week.id}/lessons`, { kind, title });
    // Each week gets a text and a quiz. Two lessons are needed to tell whether a whole week is
    // open or just the one lesson that was begun.
    weeks.push({ id: week.id, lessonIds: [(await add('text')).id, (await add('quiz')).id] });
  }
  await creator(`PATCH ${path}/${id}`, { status: 'published', weeklyRelease: true });
  const { course } = allCourses(platform.service.world).find((each) => each.course.id === id)!;
  // Eight days of weekly release have opened the first two weeks, Pawns and Rooks. Queens would
  // follow on day 14 and Knights on day 21.
  admit(course, arjun, 'purchase', new Date(Date.now() - 8 * DAY_MS).toISOString());
  const [pawns, rooks, queens, knights] = weeks;
  const report = { positionSeconds: 1, watchedDeltaSeconds: 1 };
  // The first lesson of the last week is open ahead of it.
  course.modules[3]!.lessons[0]!.drip = { rule: 'immediate' };
  for (const begun of [rooks, knights])
    await member(`POST /v1/courses/${id}/lessons/${begun!.lessonIds[0]}/progress`, report);
  await creator(`PUT ${path}/${id}/order`, { modules: [pawns, queens, knights, rooks] });
  // Its next run begins on a day to come. Until then it is closed to those alone who have yet to begin.
  const neha = personId('neha');
  admit(course, neha, 'purchase', new Date(Date.now() - 3 * DAY_MS).toISOString());
  await creator(`PATCH ${path}/${id}`, { drip: { rule: 'on_date', date: '2099-01-01T00:00:00.000Z' } });
  const { world } = platform.service;
  const nehas = courseView(world, communityBy(world, demoId('community chalk')), course, neha).modules;
  // Neha came 3 days ago and has not begun, so her weeks count from the new first day, 7 days
  // apart and in the new order. The second lesson of each week is read because the first one of
  // Knights has its own rule.
  expect(nehas.map(({ lessons }) => lessons[1]!.unlocksAt?.slice(0, 10))).toEqual([
    '2099-01-01',
    '2099-01-08',
    '2099-01-15',
    '2099-01-22',
  ]);
  const { modules }: Course = await member(`GET /v1/courses/${id}`);
  // For arjun the new run changes nothing. Queens now stands second and is open after 8 days.
  // Rooks went to the last place but stays open as a whole, since he had begun it when it was
  // open. In Knights only the lesson with its own rule is open.
  expect(modules.map(({ title, lessons }) => [title, ...lessons.map(({ locked }) => locked)])).toEqual([
    ['Pawns', false, false],
    ['Queens', false, false],
    ['Knights', false, true],
    ['Rooks', false, false],
  ]);
});

test('whoever began a course through a plan keeps it without that plan; who buys the plan later has no part in it', async () => {
  const [member, creator] = [await callerAs(platform.url, 'member'), await callerAs(platform.url, 'creator')];
  const chalk = `/v1/communities/${demoId('community chalk')}`;
  const board = groupBy(
    communityBy(platform.service.world, demoId('community chalk')),
    demoId('group chalk board'),
  );
  const levelOf = async (name: string) => (await member(`GET ${pathOf(name)}`)).access.level;
  // Earlier tests may have put him into this group or taken him out, so he is added only if he is
  // missing.
  if (!board.members.some(({ personId: id }) => id === arjun)) addToGroup(board, arjun);
  const { modules }: Course = await member(`GET ${pathOf('chalk papers')}`);
  // He has to open a lesson while the group still gives the course. This is his part in it, and it
  // holds after the next save takes the course out of the group.
  await member(`POST ${pathOf('chalk papers')}/lessons/${modules[0]!.lessons[0]!.id}/play`);

  const papers = `${chalk}/courses/${demoId('course chalk papers')}`;
  await creator(`PATCH ${papers}`, {
    price: { pricePaise: 50_000, billingRoute: 'psp' },
    planProductIds: [],
  });
  const neha = personId('neha');
  // Neha joins the paid group when the course has already left it. The group therefore gives her
  // nothing here, while arjun reads on in full.
  addToGroup(board, neha);
  expect(await levelOf('chalk papers')).toBe('full');
  expect(hasByPlanSince(stored('chalk papers'), neha)).toBeUndefined();

  // A group that becomes free gives nothing away that is on sale; what only it had is free now.
  stored('chalk algebra').plans = [board];
  stored('chalk algebra').price = null;
  expect(isOnlyInPlans(stored('chalk algebra'))).toBe(true);
  stored('chalk fractions').plans = [board];
  stored('chalk fractions').price = { pricePaise: 79_900, billingRoute: 'psp' };
  const fractions = () => hasByPlanSince(stored('chalk fractions'), personId('lakshmi'));
  await creator(`PATCH ${chalk}/groups/${board.id}`, { makeFree: true });
  addToGroup(board, personId('lakshmi'));
  expect(isOnlyInPlans(stored('chalk algebra'))).toBe(false);
  // Lakshmi joined when the group was already free and gets no claim to the course on sale. Neha
  // was in it while it cost money, and keeps hers.
  expect([fractions(), hasByPlanSince(stored('chalk fractions'), neha)]).toEqual([
    undefined,
    expect.anything(),
  ]);

  // Nor does it once the other one has a price. Whoever paid for it with the group keeps it, also unopened.
  await creator(`PATCH ${chalk}/courses/${demoId('course chalk algebra')}`, {
    price: { pricePaise: 79_900, billingRoute: 'psp' },
  });
  // Algebra became free with the group and has now got a price. The line runs between the same two
  // people: having paid for the group counts, even though neha never opened the course.
  const algebra = (id: string) => hasByPlanSince(stored('chalk algebra'), id);
  expect([algebra(personId('lakshmi')), algebra(neha)]).toEqual([undefined, expect.anything()]);
});

test('creators hear once, for all courses together, that they came only with a group that has just ended', async () => {
  const { world } = platform.service;
  const [papers, algebra] = [stored('chalk papers'), stored('chalk algebra')];
  // A copy of the group, so that ending it here doesn't end the one in the community. Both courses
  // are then to be had through this copy alone.
  const ended = { ...communityBy(world, demoId('community chalk')).groups[0]!, type: 'premium' as const };
  for (const course of [papers, algebra]) Object.assign(course, { price: null, plans: [ended] });
  const heard = () =>
    (notificationsOf(world).get(personId('meera')) ?? [])
      .filter(({ type }) => type === 'course.no_way_in')
      .map(({ title }) => title);
  runTasks(world);
  // An end 60 days back is old news and brings no alert. Only a group that has just ended does,
  // which is why the date is set to now below.
  ended.archivedAt = past;
  runTasks(world);
  expect(heard()).toEqual([]);
  ended.archivedAt = new Date().toISOString();
  // Courses whose own last day has passed are closed anyway, so nobody misses a way into them. The
  // alert comes once this is taken back.
  Object.assign(papers, { accessEndsAt: past });
  Object.assign(algebra, { accessEndsAt: past });
  runTasks(world);
  expect(heard()).toEqual([]);
  Object.assign(papers, { accessEndsAt: null });
  Object.assign(algebra, { accessEndsAt: null });
  runTasks(world);
  // The second run of the tasks would bring a second alert if the first were not remembered. The
  // one that came names both courses.
  runTasks(world);
  expect(heard()).toEqual([expect.stringContaining(papers.title)]);
  expect(heard()[0]).toContain(algebra.title);
});

const groupAccess = { membersCanPost: true, manualInvitesAllowed: true, liveAdvice: false };
test.each([
  ['has ended', { archivedAt: past }],
  ['is an old price, off the profile', { access: { ...groupAccess, listedOnProfile: false } }],
])('a course leads past a cheaper plan that %s', async (_, change) => {
  const course = stored('riverside hills');
  // Takes the paid groups of all communities, cheapest first. The cheapest becomes the one that
  // can't be joined, so a choice by price alone would pick the wrong one.
  const paid = platform.service.world.communities
    .flatMap(({ groups }) => groups.filter(({ price, productId }) => price && productId))
    .toSorted((a, b) => a.price!.pricePaise - b.price!.pricePaise);
  const [old, open] = [{ ...paid[0]!, ...change }, paid.at(-1)!];
  Object.assign(course, { price: null, plans: [old, open] });
  const member = await callerAs(platform.url, 'member');
  const { includedInPlans }: Course = await member(`GET ${pathOf('riverside hills')}`);
  // The open plan comes first, although it costs more and stands last in the course. The old one
  // is still named, and the price of entry is that of the open plan.
  expect(includedInPlans.map(({ name }) => name)).toEqual([open.name, old.name]);
  expect(entryPrice(course)).toEqual(open.price);
});

test('whoever took their money back and came again through a plan is a student by that plan', async () => {
  const course = stored('ledger first-salary');
  const plan = communityBy(platform.service.world, demoId('community ledger')).groups.find(
    ({ price }) => price,
  )!;
  course.plans = [plan];
  // Leaves behind a purchase that has ended. With the plan he has access again, and the old entry
  // must not make him look like a buyer or like someone who has gone.
  admit(course, arjun, 'purchase').endedAt = past;
  addToGroup(plan, arjun);
  expect(learnerOf(course, arjun)).toMatchObject({ source: 'plan', endedAt: null });
  // A new purchase wins over the plan, even while he is still in the group.
  admit(course, arjun, 'purchase');
  expect(learnerOf(course, arjun).source).toBe('purchase');
});

test('whoever has a course with their group, and has yet to open it, reads from when on its next run meets', async () => {
  const course = stored('ledger first-salary');
  const { groups } = communityBy(platform.service.world, demoId('community ledger'));
  const plan = groups.find(({ price }) => price)!;
  const date = new Date(Date.now() + 20 * DAY_MS).toISOString();
  const liveCall = { day: '5', time: '19:00', url: 'https://meet.example.com/salary' };
  Object.assign(course, { plans: [plan], liveCall, drip: { rule: 'on_date', date } });
  // Without an entry among the students there is no first day noted for him. The service has to
  // take it from the course, whose next run begins in 20 days.
  course.students.delete(arjun);
  // An earlier run goes on.
  admit(course, personId('dev'), 'purchase', past).begunAt = past;
  addToGroup(plan, arjun);
  const member = await callerAs(platform.url, 'member');
  expect((await member(`GET ${pathOf('ledger first-salary')}`)).liveCall.from).toBe(date);
});

test('a student who helps to write the course goes on learning in it', async () => {
  const [creator, member] = [await callerAs(platform.url, 'creator'), await callerAs(platform.url, 'member')];
  const [name, team] = ['riverside five-weeks', `/v1/communities/${demoId('community riverside')}/team`];
  const lessonsNow = async () =>
    ((await member(`GET ${pathOf(name)}`)) as Course).modules.flatMap(({ lessons }) => lessons);
  // Read before he joins the team, so this is the list as a student sees it. The last check
  // compares with it, once he has left the team again.
  const lessons = await lessonsNow();
  const { phone } = personBy(platform.service.world, arjun);
  const grant = { phone, role: 'content_manager', permissions: ['courses.manage'], groupIds: [] };
  const { id } = await creator(`POST ${team}`, grant);

  const { courses } = await member('GET /v1/me/courses');
  expect(courses.map((course: Course) => course.id)).toContain(demoId(`course ${name}`));
  // Looks for a lesson that is no quiz and not finished yet, so that the time found after saving
  // can only come from this save.
  const next = (await lessonsNow()).find(({ kind, progress }) => kind !== 'quiz' && !progress?.completedAt)!;
  const done = { positionSeconds: 1, watchedDeltaSeconds: 1, completed: true };
  const saved = await member(`POST ${pathOf(name)}/lessons/${next.id}/progress`, done);
  expect(saved.progress.completedAt).toBeTruthy();
  // They read it as its team does, too: what they save would lack the drafts and the right answers.
  const quiz = (await lessonsNow()).find(({ kind }) => kind === 'quiz')!;
  // The right answers are shown to those who write a course, and he reads it as one of them
  // although he is its student as well.
  expect(quiz.content!.questions![0]).toHaveProperty('correct');
  // He is no student of this other course of the community, and there he has the access of its
  // makers alone.
  expect((await member(`GET ${pathOf('riverside half-marathon')}`)).access.level).toBe('creator');

  await creator(`DELETE ${team}/${id}`);
  expect((await lessonsNow()).map((lesson) => lesson.id)).toEqual(lessons.map((lesson) => lesson.id));
});
