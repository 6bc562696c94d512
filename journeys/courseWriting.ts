/*
 * Plays a creator at work in a real browser: making courses, lessons and quizzes, putting them in
 * order, publishing and archiving. The journeys act on pages opened through the stage, then check
 * what the page shows, what the service has stored, or both. Stored courses are fetched once as
 * live objects and read again after later saves; some journeys also write into them, to stand for
 * a colleague who saves at the same time. Refusals and delays are arranged with stage.rule before
 * the click that is to meet them, and stage.troubles is emptied after a refusal that was planned.
 */
import assert from 'node:assert/strict';

import type { Page } from 'playwright-core';

import type { QuizQuestion } from '@/contract/courses';
import { demoId } from '@/service/frame/ids';
import type { StoredCourse } from '@/service/courses/StoredCourse';
import { allCourses } from '@/service/courses/storedCourses';
import { personBy } from '@/service/world/access';
import { personId } from '@/service/world/people';
import { pictureFile, pictureKey } from '@/service/world/pictures';

import { button, field, pickFiles, see } from './frame/acts';
import type { Journeys, Stage } from './frame/Stage';

/**
 * Gives a path without an origin: openApp takes it as it is, while page.goto needs stage.web in
 * front.
 */
const courses = (handle: string) => `/community/${demoId(`community ${handle}`)}/courses`;
/**
 * Finds the first course of that title in any community and throws if there is none, so call it
 * once the course has been saved.
 */
const stored = (stage: Stage, title: string) =>
  allCourses(stage.platform.service.world).find(({ course }) => course.title === title)!.course;

/**
 * Presses both buttons but does not wait for an outcome, because one journey expects a refusal
 * here. The caller must look for the result.
 */
async function publish(page: Page) {
  await button(page, 'Publish').click();
  await button(page, 'Publish course').click();
}

/**
 * Without exact, Playwright matches part of a name in any case, so 'False' would also find 'True
 * or false'. A regular expression is not affected by it.
 */
const radio = (page: Page, name: string | RegExp) => page.getByRole('radio', { name, exact: true });

/**
 * Leaves the new lesson's form open and unsaved. The page must be one that shows 'Add lesson'.
 */
async function beginLesson(page: Page, kind: string, title: string) {
  await button(page, 'Add lesson').click();
  await radio(page, kind).click();
  await field(page, 'Lesson name').fill(title);
}

/**
 * Returns straight after the click on save, so whoever calls it must wait for the builder before
 * relying on the lesson.
 */
async function writeReading(page: Page, title: string) {
  await beginLesson(page, 'Reading', title);
  await field(page, 'What students read').fill('They add up to **180**.');
  await button(page, 'Save lesson').click();
}

/** Begun at desktop width, where the builder then changes it. */
async function writeQuiz(stage: Stage, page: Page, course: StoredCourse) {
  // Kept so that the last line can give the page its first size back for the steps that follow.
  const phone = page.viewportSize()!;
  // The reading before this was saved without waiting. The builder has to be back before the width
  // changes, or the resize would fall into that save.
  await button(page, 'Add lesson').waitFor();
  await page.setViewportSize({ width: 1280, height: 900 });
  await beginLesson(page, 'Quiz', 'Check');
  // No number of days is typed; the stored drip is expected to be 7.
  await radio(page, 'Days later').click();
  await button(page, 'Write the questions').click();
  await field(page, 'Question').fill('A right angle has');
  // Option 1 stays empty, so the quiz has one option and the first save must be turned down by the
  // form.
  await field(page, 'Option 2').pressSequentially('45 degrees');
  await button(page, 'Save quiz').click();
  await see(page, 'Question 1: give at least two options.');
  await field(page, 'Option 1').fill('90 degrees');
  // The pattern leaves out the first letter, so it fits a capital or a small c.
  await page.getByRole('switch', { name: /ertificate/ }).click();
  // Refuses one change to the course itself, which is saved along with the quiz. The press after
  // it must succeed without adding a second quiz.
  stage.rule({
    method: 'PATCH',
    path: `*/courses/${course.id}`,
    status: 403,
    body: { message: 'Not now' },
    times: 1,
  });
  await button(page, 'Save quiz').click();
  await see(page, 'Not now');
  stage.troubles.splice(0);
  await button(page, 'Save quiz').click();

  await button(page, 'Lesson options: Check').click();
  await page.getByText('Edit questions').click();
  await button(page, 'Add a question').click();
  await field(page, 'Question').fill('A triangle can have two right angles');
  // This second question gets no typed options; its right answer is picked by the exact name
  // 'False'.
  await radio(page, 'True or false').click();
  await radio(page, 'False').click();
  await button(page, 'Lower the pass mark').click();
  await button(page, 'Save quiz').click();
  // The builder's return shows that the save is over; the store is read only after that.
  await button(page, 'Add lesson').waitFor();
  // One row is expected, which proves that the refused and repeated saves left a single quiz.
  // Taking options[correct] compares the text of the right answer instead of its index: '90
  // degrees' was never marked as right, so the first option has to count as right by default.
  const quizzes = course.modules[0]!.lessons.filter(({ kind }) => kind === 'quiz');
  assert.deepEqual(
    quizzes.map(({ drip, content }) => [
      drip?.days,
      content?.questions?.map(({ options, correct }) => options[correct!]),
    ]),
    [[7, ['90 degrees', 'False']]],
  );
  assert.equal(course.passMark, 69);
  await page.setViewportSize(phone);
}

export const journeys: Journeys = {
  'writing a course: it is made, put in order and published; another is taken down': async (stage) => {
    const page = await stage.openApp({ as: 'creator', path: `${courses('chalk')}/manage` });
    await button(page, 'New course').click();
    await field(page, 'Course name').fill('Triangles');
    // The price is still missing. With force, Playwright skips its checks that the button can be
    // acted on, so the press arrives and brings up the message.
    await button(page, 'Add lessons').click({ force: true });
    await see(page, /Set a price of at least ₹1/);
    await field(page, 'Price').fill('499');
    await pickFiles(button(page, 'Add a cover'), pictureFile(pictureKey('scenes/blackboard')!)!);
    // The label changes once the picture is in. Going on sooner could save the course without the
    // cover that is asserted below.
    await button(page, 'Change the cover').waitFor();
    await button(page, 'Add lessons').click();

    await button(page, 'Add module').click();
    await field(page, 'Module name').fill('Angles');
    await button(page, 'Save').click();
    await button(page, /1 · Angles/).click();
    const course = stored(stage, 'Triangles');
    assert.ok(course.coverAssetId);
    await writeReading(page, 'Sums');
    await writeQuiz(stage, page, course);
    await writeReading(page, 'Proofs');
    await see(page, 'Proofs');

    await button(page, 'Reorder').click();
    // Holds the first move back for a second, so the second one is made while it is under way.
    // From Sums,Check,Proofs the first gives Sums,Proofs,Check and the second Proofs,Sums,Check;
    // neither may be lost.
    stage.rule({ path: '*/order', delayMs: 1000, times: 1 });
    await button(page, 'Move down: Check').click();
    await button(page, 'Move down: Sums').click();
    const order = () => course.modules[0]!.lessons.map(({ title }) => title).join();
    await stage.until(() => order() === 'Proofs,Sums,Check');
    await page.reload();
    await button(page, 'Reorder').click();
    // Reads the order off the labels: 'Move up: ' has nine characters, so slice(9) leaves the
    // lesson's title.
    const shown = () =>
      button(page, /^Move up/).evaluateAll((all) => all.map(({ ariaLabel }) => ariaLabel?.slice(9)).join());
    // evaluateAll does not wait for anything, so the reloaded list must be there, with Proofs
    // first, before shown() is called.
    await button(page, /^Move up/)
      .first()
      .and(button(page, 'Move up: Proofs'))
      .waitFor();
    assert.equal(await shown(), 'Proofs,Sums,Check');
    // Moving Check up would give Proofs,Check,Sums. As it is refused, the page has to return to
    // the order it had.
    stage.rule({ path: '*/order', status: 403, body: { message: 'Not moved' }, times: 1 });
    await button(page, 'Move up: Check').click();
    await see(page, 'Not moved');
    assert.equal(await shown(), 'Proofs,Sums,Check');
    stage.troubles.splice(0);

    await page.goto(`${stage.web}${courses('chalk')}/${course.id}/edit`);
    await publish(page);
    await see(page, 'Published');
    const member = await stage.openApp({ as: 'member', path: courses('chalk') });
    await button(member, /^Triangles.*₹499/).click();
    await button(member, 'Buy the course').waitFor();

    const couch = `${courses('riverside')}/${demoId('course riverside five-weeks')}`;
    await page.goto(`${stage.web}${couch}/edit`);
    await button(page, 'More').click();
    await button(page, 'Archive').click();
    await see(
      page,
      "It leaves Book & buy and nobody new can buy it. Its 4 students can't play the lessons any more; certificates stay valid.",
    );
    // The question that has opened brings a second button of the same name; the last one confirms.
    await button(page, 'Archive').last().click();
    await see(page, 'Course archived');
    // The member's page meets the course by its direct address, which must explain itself and lead
    // on to another course that can be bought.
    await member.goto(stage.web + couch);
    await see(member, /was taken down/);
    await see(member, 'More from Meera');
    await button(member, /^Your first half marathon/).click();
    await button(member, 'Buy the course').waitFor();
  },

  'writing a lesson: the save waits for its file, and a second try makes no second lesson': async (stage) => {
    const course = stored(stage, 'Couch to 5K in five weeks');
    // This is the stored array itself, so the lesson saved further down can be found in it without
    // another lookup.
    const { id, lessons } = course.modules[0]!;
    const path = `${courses('riverside')}/${course.id}/module/${id}`;
    const page = await stage.openApp({ as: 'creator', path });
    await beginLesson(page, 'PDF', 'Route map');
    // A phone may end the app meanwhile.
    await stage.quiet();
    await page.reload();
    // Waits for the radio to be chosen again after the reload, since nothing has been saved yet
    // and the form must come back from what was kept.
    await radio(page, 'PDF')
      .and(page.getByRole('radio', { checked: true }))
      .waitFor();
    assert.equal(await field(page, 'Lesson name').inputValue(), 'Route map');
    await button(page, 'Save draft').click();
    await see(page, 'Upload the lesson’s file first.');
    // The upload is held until sent is resolved, then passed on as usual. That keeps it unfinished
    // for as long as the refused save needs.
    const sent = Promise.withResolvers<void>();
    await page.route('**/v1/uploads/files', (route) => sent.promise.then(() => route.fallback()));
    await pickFiles(button(page, 'Choose a file'), {
      name: 'map.pdf',
      mimeType: 'application/pdf',
      buffer: Buffer.from('%PDF-1.4'),
    });
    // The file has eight bytes, which shows as 0 MB.
    await see(page, 'Uploading · 0 of 0 MB');
    await button(page, 'Save draft').click();
    await see(page, /still uploading/);
    sent.resolve();
    await button(page, 'Replace the file').waitFor();
    // An hour of a film's upload is not to be spent twice.
    await stage.quiet();
    await page.reload();
    // The file must still be attached after the reload, without being chosen again.
    await button(page, 'Replace the file').waitFor();

    await page.getByRole('switch', { name: 'Practice task' }).click();
    await field(page, 'What to practise').fill('Walk it once.');
    // The practice task goes out in a request of its own, so the lesson may already exist when
    // this one is refused. The next save has to carry on with that lesson.
    stage.rule({ path: '*/practice', status: 403, body: { message: 'Not now' }, times: 1 });
    await button(page, 'Save draft').click();
    await see(page, 'Not now');
    stage.troubles.splice(0);
    await button(page, 'Save draft').click();
    await button(page, 'Lesson options: Route map').waitFor();
    // Two rows here would mean that the second try had made another lesson.
    const made = lessons.filter(({ title }) => title === 'Route map');
    assert.deepEqual(
      made.map(({ draft, assetId, practice }) => [draft, !!assetId, practice?.instructions]),
      [[true, true, 'Walk it once.']],
    );
  },

  'writing a quiz: what a colleague saves meanwhile stays, and what is typed outlasts a quiz that is deleted':
    async (stage) => {
      const course = stored(stage, 'Couch to 5K in five weeks');
      // Looks through the course anew at each call, because the quiz is deleted below and another
      // object takes its place.
      const quizzes = () =>
        course.modules.flatMap(({ lessons }) => lessons.filter(({ kind }) => kind === 'quiz'));
      const [quiz] = quizzes();
      const ask = (prompt: string): QuizQuestion => ({
        kind: 'choice',
        prompt,
        options: ['Yes', 'No'],
        correct: 0,
      });
      quiz!.content = { questions: [ask('First?'), ask('Second?')] };
      const path = `${courses('riverside')}/${course.id}/quiz/${quiz!.id}`;
      const prompts = () => quizzes()[0]?.content?.questions?.map(({ prompt }) => prompt);

      const wide = await stage.openApp({ as: 'creator', path, viewport: { width: 1280, height: 900 } });
      await field(wide, 'Question').fill('First?!');
      // A colleague's save, made after the page has loaded: the second question differs, the first
      // does not.
      quiz!.content = { questions: [ask('First?'), ask('Third?')] };
      // Slows the fetching of the course by two seconds, so that there is time to type while the
      // save is under way.
      stage.rule({ method: 'GET', path: `/v1/courses/${course.id}`, delayMs: 2000, times: 1 });
      await button(wide, 'Save quiz').click();
      // She types on while it is being saved.
      await field(wide, 'Question').fill('First, mended?');
      await see(wide, /Somebody else has changed this/);
      await see(wide, 'Question 2 of 2');
      // The first save must have stored nothing, neither 'First?!' nor the words typed after it.
      assert.deepEqual(prompts(), ['First?', 'Third?']);
      // Now that she has been shown the change, saving joins both: her first question and the
      // colleague's second.
      await button(wide, 'Save quiz').click();
      await stage.until(() => prompts()?.join() === 'First, mended?,Third?');

      const page = await stage.openApp({ as: 'creator', path });
      await field(page, 'Question').first().fill('First, once more?');
      // Deletes the quiz while the page is open on it. The arrays are replaced, but quiz still
      // refers to the old object, whose title is compared at the end.
      for (const module of course.modules)
        module.lessons = module.lessons.filter((lesson) => lesson !== quiz);
      await button(page, 'Save quiz').click();
      await see(page, 'This is no longer there');
      await stage.quiet();
      stage.troubles.splice(0);
      assert.equal(await field(page, 'Question').first().inputValue(), 'First, once more?');
      // The first press found the quiz gone and kept her words; this one makes it again, with the
      // question she did not touch.
      await button(page, 'Save quiz').click();
      await stage.until(() => prompts()?.join() === 'First, once more?,Third?');
      assert.deepEqual(
        quizzes().map(({ title }) => title),
        [quiz!.title],
      );
    },

  'writing a lesson or a quiz: what is changed outlasts the app, and replaces nothing unseen that a colleague wrote':
    async (stage) => {
      const course = stored(stage, 'Couch to 5K in five weeks');
      const lessonOf = (kind: string) =>
        course.modules.flatMap(({ lessons }) => lessons).find((lesson) => lesson.kind === kind)!;
      const [reading, quiz] = [lessonOf('text'), lessonOf('quiz')];
      const path = `${courses('riverside')}/${course.id}`;
      const page = await stage.openApp({ as: 'creator', path: `${path}/lessons/${reading.id}/edit` });
      const text = field(page, 'What students read');
      await text.fill('Walk for a minute.');
      // The colleague changes the text, which she has changed too, and the title, which she has
      // not. After the reload her text stays and the new title comes in.
      reading.content = { markdown: 'Run for a minute.' };
      reading.title = 'The first minute';
      await page.reload();
      await text.and(page.getByText('Walk for a minute.')).waitFor();
      assert.equal(await field(page, 'Lesson name').inputValue(), 'The first minute');
      // The first save shows the colleague's text instead of replacing it; the second, once that
      // has been seen, goes through.
      await button(page, 'Save lesson').click();
      await see(page, 'Run for a minute.');
      await button(page, 'Save lesson').click();
      await stage.until(() => reading.content?.markdown === 'Walk for a minute.');
      assert.equal(reading.title, 'The first minute');

      await page.goto(`${stage.web}${path}/quiz/${quiz.id}`);
      const first = field(page, 'Question').first();
      await first.fill('How long?');
      await stage.quiet();
      await page.reload();
      await first.and(page.getByText('How long?')).waitFor();
      // Nobody else has changed the quiz, so one save is enough.
      await button(page, 'Save quiz').click();
      await stage.until(() => quiz.content?.questions?.[0]?.prompt === 'How long?');
    },

  'writing a course before verifying: its price waits, and it never goes out for free': async (stage) => {
    const meera = personBy(stage.platform.service.world, personId('meera'));
    // Set on the stored person before the app opens, and turned back below to let the same course
    // go out.
    meera.verified = false;
    const page = await stage.openApp({ as: 'creator', path: `${courses('chalk')}/new` });
    await see(page, 'We keep its price until you publish it.');
    await field(page, 'Course name').fill('Circles');
    await field(page, 'Price').fill('300');
    await button(page, 'Save draft').click();
    await see(page, 'Draft saved');
    await button(page, 'Add lessons').click();
    await see(page, '0 lessons · ₹300');
    // 'Save draft' and 'Add lessons' together may create one course, not two. The pattern's end
    // leaves out requests to deeper paths.
    assert.equal(stage.calls('POST', /\/courses$/).length, 1);

    await page.reload();
    await button(page, /^Settings/).click();
    assert.equal(await field(page, 'Price').inputValue(), '300');
    await field(page, 'Price').fill('');
    await button(page, 'Save').click({ force: true });
    await see(page, /Set a price of at least ₹1/);
    await field(page, 'Price').fill('350');
    await button(page, 'Save').click();
    await see(page, '0 lessons · ₹350');
    await publish(page);
    await see(page, 'Verify to sell');
    await button(page, 'Later').click();
    stage.troubles.splice(0);
    const course = stored(stage, 'Circles');
    // The page has shown ₹350, yet the stored course has no price, and the attempt to publish has
    // left it a draft.
    assert.deepEqual([course.status, course.price], ['draft', null]);

    meera.verified = true;
    await publish(page);
    await see(page, 'Published');
    // Prices are stored in paise: 350 × 100 = 35,000.
    assert.equal(course.price?.pricePaise, 35_000);
  },
};
