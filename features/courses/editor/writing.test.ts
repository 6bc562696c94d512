/** @jest-environment node */
import 'fake-indexeddb/auto';

import type { Course } from '@/contract/courses';
import { isFreeCourse } from '@/core/format/coursePrice';
import { type PersonName, signInOf } from '@/scripts/lib/people';
import { allCourses } from '@/service/courses/storedCourses';
import { admit } from '@/service/courses/students';
import { demoId } from '@/service/frame/ids';
import { type RunningService, startService } from '@/service/startService';
import { personBy } from '@/service/world/access';
import { personId } from '@/service/world/people';
import { en } from '@/strings/en';

import { blankCourseForm, createBody, type NewCourseForm } from '../new-course/newCourseForm';
import {
  type CourseSettingsForm,
  settingsBody,
  settingsFormOf,
  settingsProblem,
} from '../settings/settingsForm';
import { moved, orderOf } from './courseOrder';
import { dripMeaning, dripRuleOf, ruleAbove } from './dripPick';
import { lessonLine, moduleSteps, publishLine } from './editorLines';

const riverside = demoId('community riverside');
const chalk = demoId('community chalk');
const ledger = demoId('community ledger');
const couchId = demoId('course riverside five-weeks');

const load = async () => ({
  ...(await import('@/core/api/api')),
  ...(await import('@/core/queries/courses')),
  ...(await import('@/core/session/useAuth')),
  ...(await import('@/features/selling/heldPrices')),
  ...(await import('../new-course/createCourseSaver')),
  ...(await import('../settings/saveSettings')),
  ...(await import('./courseCalls')),
});
let app: Awaited<ReturnType<typeof load>>;
let platform: RunningService;
let couch: Course;
let calls: ReturnType<typeof app.courseCalls>;

async function signIn(person: PersonName) {
  app.useAuth.setState({ session: null, status: 'signedOut' });
  const { data } = await app.api.POST('/v1/auth/login', { body: signInOf(person) });
  await app.useAuth.getState().setSession(data!);
}

beforeAll(async () => {
  platform = await startService();
  process.env.EXPO_PUBLIC_API_URL = platform.url;
  app = await load();
  calls = app.courseCalls(riverside, couchId);
});
afterAll(() => platform.stop());
beforeEach(async () => {
  platform.service.reset();
  await signIn('creator');
  couch = await app.fetchCourse(couchId);
});

const planOf = (communityId: string) =>
  platform.service.world.communities
    .find(({ id }) => id === communityId)!
    .groups.find(({ type, productId }) => type === 'premium' && productId)!.productId!;
const newForm = (change: Partial<NewCourseForm>) => ({
  ...blankCourseForm(riverside),
  title: ' Tempo ',
  ...change,
});
const settings = (change: Partial<CourseSettingsForm>) => ({ ...settingsFormOf(couch, null), ...change });

test('a second save changes the same course, and takes back what was emptied', async () => {
  const save = app.createCourseSaver(riverside);
  const full = newForm({
    description: 'Fast',
    languages: ['hi'],
    expiry: 'days',
    expiryDays: '',
    access: 'included',
    planProductIds: [planOf(riverside)],
    communityIds: [],
  });
  const { course } = await save(full, false, false);
  expect(course).toMatchObject({
    title: 'Tempo',
    status: 'draft',
    expiresAfterDays: 90,
    communities: [{ id: riverside }],
  });
  expect(course.includedInPlans).toHaveLength(1);

  const again = await save(newForm({ pricePaise: 49_900, communityIds: [riverside, chalk] }), false, true);
  expect(again.course).toMatchObject({
    id: course.id,
    description: null,
    languages: [],
    expiresAfterDays: null,
    includedInPlans: [],
    price: { pricePaise: 49_900 },
    communities: [{ id: riverside }, { id: chalk }],
  });
  expect((await save(newForm({ pricePaise: 0 }), false, false)).course.price?.pricePaise).toBe(49_900);
  expect((await save(full, false, false)).course.price).toBeNull();
});

test('a form that stayed open after its draft was saved keeps the price at which the course went out', async () => {
  const save = app.createCourseSaver(riverside);
  const { course } = await save(newForm({ pricePaise: 49_900 }), false, false);
  const price = { pricePaise: 99_900, billingRoute: 'psp' };
  await app
    .courseCalls(riverside, course.id)
    .change({ price, description: 'Eight weeks', status: 'published' });
  const goOn = () => save(newForm({ title: 'Tempo runs', pricePaise: 49_900 }), false, true);
  platform.service.rules.push({ method: 'PATCH', path: '*/courses/*', status: 500, body: {}, times: 1 });
  await expect(goOn()).rejects.toMatchObject({ status: 500 });
  const { course: later } = await goOn();
  expect(later).toMatchObject({
    title: 'Tempo runs',
    description: 'Eight weeks',
    price,
    status: 'published',
  });
});

test('a held price never lets a course out for free', async () => {
  const meera = personBy(platform.service.world, personId('meera'));
  meera.verified = false;
  const { course, held } = await app.createCourseSaver(riverside)(
    newForm({ pricePaise: 49_900 }),
    true,
    true,
  );
  expect([held, course.price]).toEqual([true, null]);

  const form = settingsFormOf(course, await app.heldPricePaise('course', course.id));
  expect(form).toMatchObject({ free: false, price: '499' });
  await app.saveSettings(riverside, course, { ...form, price: '599' }, true);
  const publish = async () =>
    app.courseCalls(riverside, course.id).change(await app.publishBody('course', course.id, false));
  await expect(publish()).rejects.toMatchObject({ code: 'creator.unverified' });
  meera.verified = true;
  expect(await publish()).toMatchObject({ status: 'published', price: { pricePaise: 59_900 } });
});

test('a price that waits on another phone keeps the course from going out for free', async () => {
  const { course } = await app.createCourseSaver(riverside)(newForm({ pricePaise: 49_900 }), true, true);
  await signIn('manager');
  const publish = async () =>
    app.courseCalls(riverside, course.id).change(await app.publishBody('course', course.id, false));
  await expect(publish()).rejects.toMatchObject({ code: 'course.price_waits' });
  const form = settingsFormOf(course, null);
  expect(settingsProblem(form, en)).toBe(en.courseForm.needPrice);
  await app.saveSettings(riverside, course, { ...form, free: true }, false);
  expect(await publish()).toMatchObject({ status: 'published', price: null });
});

test.each([{}, { access: 'included' }] as const)(
  'a draft that was saved before its price or plan was picked cannot go out as free: %o',
  async (access) => {
    const { course } = await app.createCourseSaver(riverside)(newForm(access), false, false);
    const publish = async () =>
      app.courseCalls(riverside, course.id).change(await app.publishBody('course', course.id, false));
    await expect(publish()).rejects.toMatchObject({ code: 'course.price_waits' });
    await app.saveSettings(riverside, course, { ...settingsFormOf(course, null), price: '499' }, false);
    expect(await publish()).toMatchObject({ status: 'published', price: { pricePaise: 49_900 } });
  },
);

test('a course whose creation got no answer is not made twice', async () => {
  const save = app.createCourseSaver(riverside);
  const { length } = await app.fetchCourses(riverside);
  platform.service.rules.push({ method: 'POST', path: '*/courses', lose: true, times: 1 });
  await expect(save(newForm({ pricePaise: 9900 }), false, false)).rejects.toMatchObject({ status: 0 });
  const { course } = await save(newForm({ title: 'Tempo runs', pricePaise: 19_900 }), false, false);
  expect(course).toMatchObject({ title: 'Tempo runs', price: { pricePaise: 19_900 } });
  expect(await app.fetchCourses(riverside)).toHaveLength(length + 1);
});

test.each([
  ['PUT', '*/plans'],
  ['PATCH', `*/${couchId}`],
])('between a price and a plan, a failing %s leaves no course free', async (method, path) => {
  const toPlan = settings({ price: '', plans: [planOf(riverside)] });
  for (const form of [toPlan, settings({ plans: [] })]) {
    platform.service.rules.push({ method, path, status: 500, body: {}, times: 1 });
    const save = async () => app.saveSettings(riverside, await app.fetchCourse(couchId), form, false);
    await expect(save()).rejects.toMatchObject({ status: 500 });
    expect(isFreeCourse(await app.fetchCourse(couchId))).toBe(false);
    await save();
  }
});

test('settings keep the list price and the plans of other communities; free drops both', async () => {
  couch = await calls.setPlans([planOf(chalk)]);
  const paid = await app.saveSettings(riverside, couch, settings({ price: '19.99' }), false);
  expect(paid.course).toEqual({
    ...couch,
    price: { pricePaise: 1999, mrpPaise: 70_000, billingRoute: 'psp' },
  });
  const free = await app.saveSettings(riverside, couch, settings({ free: true }), false);
  expect(free.course).toMatchObject({ price: null, includedInPlans: [] });
});

test('a price and a plan that a colleague sets while a new title is on its way stay', async () => {
  const price = { pricePaise: 99_900, billingRoute: 'psp' };
  const until = () => calls.change({ price, planProductIds: [planOf(riverside)] });
  platform.service.rules.push({ method: 'PATCH', path: '*/courses/*', until, times: 1 });
  const title = 'Couch to 5k';
  const { course } = await app.saveSettings(riverside, couch, settings({ title }), false);
  const includedInPlans = [{ productId: planOf(riverside) }];
  expect(course).toMatchObject({ title, price, includedInPlans });
});

test('typed values are brought into range', () => {
  const cases: [Partial<CourseSettingsForm>, object][] = [
    [
      { price: '-5', passMark: '', planned: '0' },
      { price: null, passMark: 70, plannedLessons: null },
    ],
    [
      { passMark: '150', planned: '600' },
      { passMark: 100, plannedLessons: 500 },
    ],
    [
      { span: 'days', days: '' },
      { expiresAfterDays: 90, accessEndsAt: null },
    ],
    [
      { span: 'date', date: '2027-02-31' },
      { expiresAfterDays: null, accessEndsAt: null },
    ],
    [{ span: 'date', date: '2027-03-01' }, { accessEndsAt: new Date(2027, 2, 1, 23, 59, 59).toISOString() }],
    [{ outcomes: `a\n\n ${'b'.repeat(200)} \n` }, { outcomes: ['a', 'b'.repeat(120)] }],
  ];
  for (const [typed, sent] of cases) expect(settingsBody(settings(typed))).toMatchObject(sent);
  expect(settingsBody(settings({ certificate: false }))).not.toHaveProperty('passMark');
  expect([0, 9, -1].map((devices) => createBody(newForm({ devices })).deviceLimit)).toEqual([2, 5, 1]);
  expect(['', '5000'].map((days) => dripRuleOf({ choice: 'after_days', days, day: '' })?.days)).toEqual([
    1, 3650,
  ]);
  expect(settingsProblem(settings({ price: '.' }), en)).toBe(en.courseForm.needPrice);
  expect(settingsProblem(settings({ span: 'date' }), en)).toBe(en.courseForm.needLastDay);
  const outcomes = ['Bake', 'a'.repeat(121)];
  const problems = outcomes.map((line) => settingsProblem(settings({ price: '99', outcomes: line }), en));
  expect(problems).toEqual([null, en.compose.linesFull(50, 120)]);
  expect(settingsProblem(settings({ price: '', plans: ['plan'] }), en)).toBeNull();
});

test('an order moves what it names and loses nothing that it does not', async () => {
  const one = orderOf(couch).modules[0]!;
  const two = orderOf(couch).modules[1]!;
  const [a, b, c, d] = one.lessonIds;
  expect([moved(couch, one.id, null, -1), moved(couch, one.id, d!, 1), moved(couch, 'gone', a!, 1)]).toEqual([
    null,
    null,
    null,
  ]);
  expect(orderOf(await calls.setOrder(moved(couch, two.id, null, -1)!)).modules.slice(0, 2)).toEqual([
    two,
    one,
  ]);

  const [stray, ...rest] = two.lessonIds;
  const after = await calls.setOrder({
    modules: [{ id: one.id, lessonIds: [c!, 'deleted', a!, d!, stray!] }],
  });
  expect(orderOf(after).modules.slice(0, 2)).toEqual([
    { id: two.id, lessonIds: rest },
    { id: one.id, lessonIds: [c, b, a, d, stray] },
  ]);
  expect(after.lessonCount).toBe(couch.lessonCount);
});

test('the editor sums up modules and lessons', () => {
  const first = couch.modules[0]!;
  const film = { ...first.lessons[0]!, durationSeconds: 20, draft: true };
  const modules = [
    { ...first, lessons: [film, film] },
    first,
    { ...first, lessons: [], plannedLessons: 3 },
    { ...first, lessons: [] },
  ];
  expect(moduleSteps(modules, en).map(({ state, meta }) => `${state}: ${meta}`)).toEqual([
    'done: 2 lessons · video',
    'done: 4 lessons',
    'now: 3 planned · add the first lesson',
    'next: No lessons yet',
  ]);
  expect([lessonLine(film, en), publishLine(film, en), lessonLine(first.lessons[2]!, en)]).toEqual([
    'Draft · 1 min · Free preview',
    'Video · 0:20 · Free preview',
    'PDF',
  ]);
  expect(dripMeaning(null, { rule: 'after_days', days: 3 }, en)).toBe('Opens 3 days after joining');
});

test('week by week, a later module opens so long after the first day, or after a student came', () => {
  const opens = (date: string) => {
    const course = { ...couch, weeklyRelease: true, drip: { rule: 'on_date' as const, date } };
    return dripMeaning(null, ruleAbove(course, couch.modules[1]), en);
  };
  expect(['2099-02-05T00:00:00+05:30', '2026-02-05T00:00:00+05:30'].map(opens)).toEqual([
    'Opens on 12 Feb 2099',
    'Opens 7 days after joining',
  ]);
});

test('week by week, whoever comes now waits for the later modules', async () => {
  const { course } = allCourses(platform.service.world).find((each) => each.course.id === couchId)!;
  course.students.delete(personId('arjun'));
  await calls.change({ weeklyRelease: true });
  admit(course, personId('arjun'), 'purchase');
  await signIn('member');
  const { modules } = await app.fetchCourse(couchId);
  expect(modules.map(({ lessons }) => lessons[0]!.dripLocked)).toEqual([false, true, true, true, true]);
});

test('what cannot be used is refused, and only those with the right may write', async () => {
  const { id, lessons } = couch.modules[0]!;
  const question = { kind: 'choice' as const, prompt: '?', options: ['a', 'b'], correct: 2 };
  const refused: [() => Promise<unknown>, number][] = [
    [() => calls.change({ title: 'New', passMark: 0 }), 422],
    [() => calls.change({ liveCall: { day: '0', time: '07:00', url: 'javascript:alert(1)' } }), 422],
    [() => calls.setCommunities([ledger]), 403],
    [() => calls.setPlans([planOf(ledger)]), 422],
    [() => calls.addLesson(id, { kind: 'video', title: 'No file' }), 422],
    [() => calls.addLesson(id, { kind: 'video', title: 'Not mine', assetId: lessons[0]!.assetId! }), 422],
    [() => calls.addLesson(id, { kind: 'quiz', title: 'Quiz', content: { questions: [question] } }), 422],
    [() => app.courseCalls(chalk, couchId).deleteModule(id), 404],
  ];
  for (const [call, status] of refused) await expect(call()).rejects.toMatchObject({ status });
  expect(await app.fetchCourse(couchId)).toEqual(couch);

  await signIn('moderator');
  expect(await app.fetchCourses(riverside)).not.toEqual([]);
  await expect(calls.deleteLesson(lessons[0]!.id)).rejects.toMatchObject({ status: 403 });
  await signIn('member');
  await expect(app.fetchCourses(riverside)).rejects.toMatchObject({ status: 403 });
});
