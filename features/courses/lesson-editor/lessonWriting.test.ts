/** @jest-environment node */
import 'fake-indexeddb/auto';

import type { Course } from '@/contract/courses';
import { signInOf } from '@/scripts/lib/people';
import { demoId } from '@/service/frame/ids';
import { type RunningService, startService } from '@/service/startService';
import { en } from '@/strings/en';

import type { DripPick } from '../editor/dripPick';
import { findLesson, lessonsOf } from '../outline';
import { dripFromRoute, newQuizPath } from '../quiz-builder/newQuizPath';
import { blank, passCountAt, rulesBody, savedQuestion, whyNot, withKind } from '../quiz-builder/quizDraft';
import { typedQuestions } from '@/features/gallery/pieces/courses/typedQuestions';
import type { LessonEdit } from './createLessonSaver';
import { lessonBody, lessonDraftOf, lessonProblem, pickDrip } from './lessonDraft';

const courseId = demoId('course riverside five-weeks');
/**
 * Imported on call and not at the top, because `beforeAll` first has to put the service's address
 * into the environment. A module that reads the address while it loads would otherwise miss it.
 */
const load = async () => ({
  ...(await import('@/core/api/api')),
  ...(await import('@/core/queries/courses')),
  ...(await import('@/core/session/useAuth')),
  ...(await import('../editor/courseCalls')),
  ...(await import('../quiz-builder/createQuizSaver')),
  ...(await import('./createLessonSaver')),
});
let app: Awaited<ReturnType<typeof load>>;
let platform: RunningService;
/**
 * Read anew before each test, while the platform is started once for the whole file. Lessons that
 * one test makes, moves or rewrites are therefore still there for the next.
 */
let course: Course;
let calls: ReturnType<typeof app.courseCalls>;

beforeAll(async () => {
  platform = await startService();
  process.env.EXPO_PUBLIC_API_URL = platform.url;
  app = await load();
  const { data } = await app.api.POST('/v1/auth/login', { body: signInOf('creator') });
  await app.useAuth.getState().setSession(data!);
  calls = app.courseCalls(demoId('community riverside'), courseId);
}, 60_000);
afterAll(() => platform.stop());
beforeEach(async () => {
  course = await app.fetchCourse(courseId);
});

/**
 * A text lesson needs no file, so the release rule is the only thing left for `lessonProblem` to
 * object to. The spaces around the title are there to be trimmed: later tests look for exactly
 * 'Hills'.
 */
const reading = (drip: Partial<DripPick> = {}) => {
  const draft = lessonDraftOf(undefined, 'text');
  return { ...draft, title: ' Hills ', drip: { ...draft.drip, ...drip } };
};

describe('a lesson', () => {
  // The second column is the `drip` of the request: null follows the module, and undefined means
  // that the key is left out because the rule has no usable value. 5000 days are cut to 3650, 0
  // days are less than one, and 30 February is no day.
  test.each<[Partial<DripPick>, unknown]>([
    [{ choice: 'inherit' }, null],
    [
      { choice: 'after_days', days: '5000' },
      { rule: 'after_days', days: 3650 },
    ],
    [{ choice: 'after_days', days: '0' }, undefined],
    [{ choice: 'on_date', day: '2027-02-30' }, undefined],
  ])('with the rule %j sends %j', (pick, sent) => {
    const draft = reading(pick);
    expect(lessonBody(draft).drip).toEqual(sent);
    expect(lessonProblem(draft, true, en)).toBe(sent === undefined ? en.authoring.dripNeedsValue : null);
    // The same unfinished rule is no obstacle where no rule is needed, as for a preview lesson.
    expect(lessonProblem(draft, false, en)).toBeNull();
    // The rule also travels to the quiz page in the query of its path and has to come back the
    // same. Following the module comes back as undefined, hence the step from null.
    const route = new URLSearchParams(newQuizPath('module', draft).split('?')[1]);
    expect(dripFromRoute(route.get('drip')!)).toEqual(sent ?? undefined);
  });

  test('begins its days at 7, which can be wiped out to type others', () => {
    // In the first call both the old and the new days are empty, so 7 is filled in. In the second
    // the old days are '7', so the emptied field is left alone.
    const chosen = pickDrip(
      { choice: 'inherit', days: '', day: '' },
      { choice: 'after_days', days: '', day: '' },
    );
    expect([chosen.days, pickDrip(chosen, { ...chosen, days: '' }).days]).toEqual(['7', '']);
  });

  test('moves to the end of another module, keeps its film and follows that module', async () => {
    const found = findLesson(course, lessonsOf(course).find(({ kind }) => kind === 'video')!.id)!;
    const { id, assetId, durationSeconds } = found.lesson;
    const moduleId = course.modules[1]!.id;
    // The draft names the asset that is already stored, so `lessonBody` leaves `assetId` and the
    // duration out of the request and the film stays untouched. The move is a separate call after
    // that change.
    await app.createLessonSaver(calls, found).save(course, {
      ...lessonDraftOf(found.lesson),
      moduleId,
      practice: null,
    });
    const after = await app.fetchCourse(courseId);
    // The order of all lessons but the moved one, to show that writing the whole course order
    // shifts nothing else.
    const others = (each: Course) => lessonsOf(each).flatMap((lesson) => (lesson.id === id ? [] : lesson.id));
    expect(after.modules[1]!.lessons.at(-1)).toMatchObject({
      id,
      assetId,
      durationSeconds,
      dripInherited: true,
    });
    expect(others(after)).toEqual(others(course));
  });

  test('of two colleagues who write in the same text, the second sees the words of the first before hers are kept', async () => {
    const found = findLesson(course, lessonsOf(course).find(({ kind }) => kind === 'text')!.id)!;
    const start = { ...lessonDraftOf(found.lesson), moduleId: found.module.id, practice: null };
    // Both savers start from the same lesson, but each remembers for itself what its user was
    // shown and has seen.
    const [meera, farhan] = [app.createLessonSaver(calls, found), app.createLessonSaver(calls, found)];
    const now = async () => findLesson(await app.fetchCourse(courseId), found.lesson.id)!.lesson;

    expect(await farhan.save(course, { ...start, markdown: 'Bring water.' })).toBeNull();
    // Only the title differs from what she opened, so the saver lays it on top of the lesson as it
    // now stands and his new text survives.
    expect(await meera.save(course, { ...start, title: 'Rain' })).toBeNull();
    expect(await now()).toMatchObject({ title: 'Rain', content: { markdown: 'Bring water.' } });

    const hers = { ...start, title: 'Rain', markdown: 'Bring a cap.' };
    // Her saver still counts the original text as the one she was shown, since she never typed
    // 'Bring water.'. Stored and typed text now both differ from it, so his words are answered and
    // nothing is written.
    expect(await meera.save(course, hers)).toEqual({ markdown: 'Bring water.' });
    expect(await now()).toMatchObject({ content: { markdown: 'Bring water.' } });
    // The identical call goes through this time, because the first one put his words among those
    // she has seen.
    expect(await meera.save(course, hers)).toBeNull();
    expect(await now()).toMatchObject({ content: { markdown: 'Bring a cap.' } });

    // Her own words, which arrived before the rest of a save failed, are nobody else's.
    const practice = { instructions: 'Run', replyDays: 99 };
    // Title and text are written before the practice task, so 'Bring a hat.' is stored although 99
    // reply days are refused. The saver must then take that text as her own, or the next save
    // would report it as a colleague's.
    await expect(meera.save(course, { ...hers, markdown: 'Bring a hat.', practice })).rejects.toMatchObject({
      status: 422,
    });
    expect(await meera.save(course, hers)).toBeNull();
    expect(await now()).toMatchObject({ content: { markdown: 'Bring a cap.' } });
    expect(await meera.save(course, { ...hers, markdown: 'Bring a sun hat.' })).toBeNull();
    expect(await now()).toMatchObject({ content: { markdown: 'Bring a sun hat.' } });
  });

  test('keeps the words that a colleague saves while its new title is on its way', async () => {
    const found = findLesson(course, lessonsOf(course).find(({ kind }) => kind === 'text')!.id)!;
    const { id } = found.lesson;
    const content = { markdown: 'Start slowly.' };
    // The colleague's write goes to the same path as the saver's, so `times: 1` is needed to keep
    // the rule from catching it too.
    const until = () => calls.changeLesson(id, { content });
    platform.service.rules.push({ method: 'PATCH', path: `*/${id}`, until, times: 1 });
    const start = { ...lessonDraftOf(found.lesson), moduleId: found.module.id, practice: null };
    // The saver read the lesson before the colleague wrote. His words last because only fields
    // that differ from that reading are sent, here the title; a full body would carry the old text
    // back.
    await app.createLessonSaver(calls, found).save(course, { ...start, title: 'Rain again' });
    const { lesson } = findLesson(await app.fetchCourse(courseId), id)!;
    expect(lesson).toMatchObject({ title: 'Rain again', content });
  });

  test('is made once though its answer is lost and its practice task refused, and loses the task again', async () => {
    // One saver for all four tries, since the memory that prevents a second lesson lives in it.
    const saver = app.createLessonSaver(calls, undefined);
    const made = async () =>
      lessonsOf(await app.fetchCourse(courseId)).filter(({ title }) => title === 'Hills');
    const save = (practice: LessonEdit['practice'], draft?: boolean) =>
      saver.save(course, { ...reading(), moduleId: course.modules[0]!.id, practice }, draft);
    // The lesson is made but its answer is lost, which the caller sees as status 0. The next try
    // has to recognise it by kind, title and content instead of adding another.
    platform.service.rules.push({ method: 'POST', path: '*/lessons', lose: true, times: 1 });
    await expect(save(null, true)).rejects.toMatchObject({ status: 0 });
    await expect(save({ instructions: 'Run', replyDays: 99 }, true)).rejects.toMatchObject({ status: 422 });
    // Without `draft` the lesson stays the draft it was made as, while the task, now with 3 days,
    // is accepted.
    await save({ instructions: 'Run', replyDays: 3 });
    expect(await made()).toMatchObject([{ draft: true, practice: { replyDays: 3 } }]);
    // A null practice removes the stored task, and an explicit false publishes the lesson.
    await save(null, false);
    expect(await made()).toMatchObject([{ draft: false, practice: null }]);
  });
});

test('a lesson that is made after a lost answer lies where it is wanted by then; once deleted, it is made again', async () => {
  const saver = app.createLessonSaver(calls, undefined);
  const save = (module: number) =>
    saver.save(course, {
      ...reading(),
      title: 'Tracks',
      moduleId: course.modules[module]!.id,
      practice: null,
    });
  // Gives one entry for each lesson called 'Tracks' with the index of its module, so a duplicate
  // would show as a second entry.
  const places = async () =>
    (await app.fetchCourse(courseId)).modules.flatMap(({ lessons }, place) =>
      lessons.flatMap(({ id, title }) => (title === 'Tracks' ? { id, place } : [])),
    );
  platform.service.rules.push({ method: 'POST', path: '*/lessons', lose: true, times: 1 });
  await expect(save(0)).rejects.toMatchObject({ status: 0 });
  // The first try left the lesson in module 0. This one finds it there, changes it and moves it to
  // module 1.
  await save(1);
  expect(await places()).toMatchObject([{ place: 1 }]);

  await calls.deleteLesson((await places())[0]!.id);
  // The saver still holds the deleted lesson's id, so the platform answers 404. It forgets that id
  // on the way, so the next save makes a new lesson and the one after merely changes it.
  await expect(save(1)).rejects.toMatchObject({ status: 404 });
  await save(1);
  await save(1);
  expect(await places()).toMatchObject([{ place: 1 }]);
});

describe('a quiz', () => {
  const asked = (options: string[], correct: number | null, prompt = 'Which?') => ({
    ...blank(),
    prompt,
    options,
    correct,
  });

  // The columns are the options, the marked index, the index once blank options are dropped, and
  // the objection. With ['A', ' ', 'B'] and mark 2 the blank goes and B moves to 1. A mark on a
  // blank option, or none, is saved as 0 but still objected to.
  test.each([
    [['', 'B', 'C'], 1, 0, null],
    [['A', ' ', 'B'], 2, 1, null],
    [['Hill', 'hill '], 0, 0, 'Question 1: two options are the same.'],
    [['A', '', 'C'], 1, 0, 'Question 1: mark the right answer.'],
    [['A', 'B'], null, 0, 'Question 1: mark the right answer.'],
    [['A', ' '], 0, 0, 'Question 1: give at least two options.'],
  ])('with the options %j and the mark %j', (options, mark, correct, reason) => {
    expect(savedQuestion(asked(options, mark)).correct).toBe(correct);
    expect(whyNot([asked(options, mark)], en)).toBe(reason);
  });

  test('that two colleagues write in keeps the questions of both; once deleted, it is made again', async () => {
    const [a, b, c, d] = ['A?', 'B?', 'C?', 'D?'].map((prompt) => asked(['Yes', 'No'], 0, prompt));
    const fresh = { title: 'Shared' };
    const { id: gone } = await calls.addModule({ title: 'Extra' });
    // The quiz lies in a module of its own, so that deleting the module later takes the quiz with
    // it.
    await app.createQuizSaver(calls, { moduleId: gone }).save([a!, b!], fresh);
    const shared = async () =>
      (await app.fetchCourse(courseId)).modules.flatMap(({ id: moduleId, lessons }) =>
        lessons.flatMap((lesson) => (lesson.title === 'Shared' ? { lesson, moduleId } : [])),
      );
    const prompts = async () =>
      (await shared()).map(({ lesson }) => lesson.content?.questions?.map(({ prompt }) => prompt).join(' '));
    const [start] = await shared();
    const [meera, sunita] = [app.createQuizSaver(calls, start!), app.createQuizSaver(calls, start!)];

    const corrected = { ...b!, prompt: 'B, corrected?' };
    expect(await meera.save([a!, corrected, c!], fresh)).toBeNull();
    // Where a colleague has changed the questions, the answer is a function that merges theirs
    // into the list it is given. B, which she left alone, takes the correction, C is added and her
    // D stays.
    const addTheirs = await sunita.save([a!, b!, d!], fresh);
    const both = addTheirs?.([a!, b!, d!]);
    expect(both?.map(({ prompt }) => prompt)).toEqual(['A?', 'D?', 'B, corrected?', 'C?']);
    // She has begun another one while it was being saved.
    const begun = blank();
    // The function works on the list as it is when called, so a question begun during the save is
    // kept, as the very same object.
    expect(addTheirs?.([a!, b!, d!, begun])[2]).toBe(begun);
    expect(await prompts()).toEqual(['A? B, corrected? C?']);
    // Her own questions, whose answer was lost, are nobody else's.
    platform.service.rules.push({ method: 'PATCH', path: '*/lessons/*', lose: true, times: 1 });
    await expect(sunita.save(both!, fresh)).rejects.toMatchObject({ status: 0 });
    // The lost answer hid a write that did arrive. Leaving out A now has to count as her own edit
    // and go through without a merge.
    expect(await sunita.save(both!.slice(1), fresh)).toBeNull();
    expect(await prompts()).toEqual(['D? B, corrected? C?']);

    await calls.deleteModule(gone);
    // The same course as for a deleted lesson: first a 404, then a new quiz whose answer is lost,
    // then a try that must find that quiz and not add a second.
    await expect(sunita.save(both!, fresh)).rejects.toMatchObject({ status: 404 });
    platform.service.rules.push({ method: 'POST', path: '*/lessons', lose: true, times: 1 });
    await expect(sunita.save(both!, fresh)).rejects.toMatchObject({ status: 0 });
    expect(await sunita.save(both!, fresh)).toBeNull();
    expect(await prompts()).toEqual(['A? D? B, corrected? C?']);
    // `course` was read before the extra module was added, so its last module is one that still
    // exists. The remade quiz lands there.
    expect((await shared())[0]!.moduleId).toBe(course.modules.at(-1)!.id);
  });

  // The third question has no options and would fail too, but the check ends at the second, whose
  // prompt is blank.
  test('names its first unfinished question only', () =>
    expect(whyNot([asked(['A', 'B'], 0), asked(['A', 'B'], 0, ' '), asked([], 0)], en)).toBe(
      'Question 2: write the question.',
    ));

  test('gets its options back from being true or false', () =>
    expect(withKind(withKind(asked(['A', 'B'], 1), 'truefalse'), 'choice')).toMatchObject(
      asked(['A', 'B'], 1),
    ));

  // The stored rules are a pass mark of 0 and no certificate, for three questions. Rules that
  // change nothing write nothing, a certificate brings a pass mark of 70, and 5 right answers out
  // of 3 are capped at 100.
  test.each([
    [{}, null],
    [{ certificate: false }, null],
    [{ certificate: true }, { certificateEnabled: true, passMark: 70 }],
    [{ passCount: 5 }, { passMark: 100 }],
  ])('with the rules %j writes %j', (rules, body) =>
    expect(rulesBody(rules, 3, { passMark: 0, certificateEnabled: false })).toEqual(body),
  );

  test('of three is passed with the two right answers that were asked for', async () => {
    const typed = ['2', '', '1'].map((right) => ({ prompt: 'Which?', options: ['A', '', 'B'], right }));
    // The added blank question has to be dropped, as the pass mark below is reckoned on three.
    const content = { questions: typedQuestions([...typed, { prompt: ' ', options: [], right: '' }]) };
    const { id } = await calls.addLesson(course.modules[0]!.id, { kind: 'quiz', title: 'Check', content });
    const { passMark } = await calls.change(rulesBody({ passCount: 2 }, 3, course)!);
    const params = { path: { courseId, lessonId: id } };
    const passes = async (answers: number[]) =>
      (await app.api.POST('/v1/courses/{courseId}/lessons/{lessonId}/quiz', { params, body: { answers } }))
        .data?.passed;
    // The two lists differ only in the second answer, so that one answer lifts the count from one
    // right to the two required. `passCountAt` turns the stored mark back into the 2 that was
    // asked for.
    expect([await passes([1, 0, 1]), await passes([1, 1, 1]), passCountAt(passMark, 3)]).toEqual([
      true,
      false,
      2,
    ]);
  });
});
