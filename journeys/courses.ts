/*
 * Plays the people who take courses in a real browser: watching films, answering quizzes, rating,
 * buying, enrolling and handing in homework, with the creator's side where it answers them. The
 * journeys check the page, the requests recorded by stage.calls and the stored course. They also
 * write to the stored course directly, to skip long stretches or to let something change behind an
 * open page. Where the page is expected to run ahead of the service, stage.hold keeps the refusal
 * back until the function it returned is called, so both the early state and its undoing can be
 * seen.
 */
import assert from 'node:assert/strict';
import { readFileSync } from 'node:fs';

import type { Page } from 'playwright-core';

import { callerAs } from '@/scripts/lib/callerAs';
import { threadsOf } from '@/service/direct/dmThreads';
import { demoId } from '@/service/frame/ids';
import { shownLessons } from '@/service/courses/courseView';
import { allCourses } from '@/service/courses/storedCourses';
import { assetBy, uploadsOf } from '@/service/uploads/storedAssets';
import { personId } from '@/service/world/people';

import { button, field, press, see } from './frame/acts';
import type { Journeys } from './frame/Stage';

const shelf = `/community/${demoId('community riverside')}/courses`;
/**
 * The address inside the community. Journeys for people outside it use /courses/ and the same kind
 * of id instead.
 */
const coursePath = (key: string) => `${shelf}/${demoId(`course riverside ${key}`)}`;
const COUCH = 'Couch to 5K in five weeks';
/**
 * Both locators must fit one element, so the bar has to show this exact whole number: 3 of 18
 * lessons is 17, 6 of 18 is 33.
 */
const barAt = (page: Page, percent: number) =>
  page
    .getByRole('progressbar', { name: COUCH })
    .and(page.locator(`[aria-valuenow="${percent}"]`))
    .waitFor();
/**
 * Reads the position in seconds, with fractions, at this very moment. While the film runs, two
 * calls give different values.
 */
const filmAt = (page: Page) => page.locator('video').evaluate((video: HTMLVideoElement) => video.currentTime);

export const journeys: Journeys = {
  'learning: a film is watched, a lost tick goes back, a quiz is passed, the certificate is saved': async (
    stage,
  ) => {
    const page = await stage.openApp({ as: 'member', path: shelf });
    // A function, so that each call sees the reports sent by then.
    const reports = () => stage.calls('POST', /\/progress$/).map(({ body }) => body);
    await barAt(page, 17);
    await button(page, COUCH).click();
    await see(page, /3 of 18 lessons done/);
    await button(page, 'Continue').click();

    // Both places are taken by his other devices.
    await see(page, 'Signed in on 2 devices');
    // Refuses the first attempt to sign a device out. The device must stay in the list, since the
    // same last button is pressed again.
    stage.rule({
      method: 'DELETE',
      path: '*/devices/*',
      status: 409,
      body: { message: 'Not now' },
      times: 1,
    });
    await button(page, /^Sign out/)
      .last()
      .click();
    await see(page, 'Not now');
    // The message has to outlast a quiet spell, not just flash up.
    await stage.quiet();
    await see(page, 'Not now');
    await button(page, /^Sign out/)
      .last()
      .click();
    // 'Pause' appears once the film is running. Stopping it here keeps the position still for the
    // sum below.
    await button(page, 'Pause').press('Enter');
    await see(page, 'Arjun Patel');
    const from = await filmAt(page);
    // Three presses go 45 seconds forward. Had the film stopped at 2.3, the report would give
    // position 47 and 2 seconds watched, because what is skipped does not count as watched.
    await button(page, 'Forward 15 seconds').click({ clickCount: 3 });
    await stage.until(() => reports().length > 0);
    // Leaves two quiet seconds for any further report to turn up; the comparison allows exactly
    // one for the three jumps.
    await stage.quiet(2000);
    assert.deepEqual(reports(), [
      { positionSeconds: Math.round(from + 45), watchedDeltaSeconds: Math.round(from) },
    ]);

    // Without a limit on times this goes on failing, so 'Try again' must end at the same message
    // until the rules are cleared.
    stage.rule({ path: '/v1/uploads/assets/*/content', status: 503, body: {} });
    await page.reload();
    await see(page, 'The lesson stopped playing');
    await button(page, 'Try again').click();
    await stage.quiet();
    await see(page, 'The lesson stopped playing');
    // Cleared before the line is cut, or the film's own new attempt would be refused as well.
    stage.clearRules();
    // After a break of the line it goes on by itself.
    stage.platform.service.hub.cut();
    await button(page, 'Pause').waitFor();
    // The film must go on from the position reached before the reload, not from the start.
    assert.ok((await filmAt(page)) >= 45);
    // The space bar is the film's, as nothing else has the keys.
    for (const now of ['Play', 'Pause']) {
      await page.keyboard.press('Space');
      // The button names what it would do next: the first space stops the film and shows 'Play',
      // the second starts it and shows 'Pause'.
      await button(page, now).waitFor();
    }
    await button(page, 'Full screen').press('Enter');
    // The student's name must lie inside the element that fills the screen, not just somewhere on
    // the page.
    await page.locator(':fullscreen').getByText('Arjun Patel').waitFor();
    await button(page, 'Leave full screen').press('Enter');
    await page.locator(':fullscreen').waitFor({ state: 'detached' });
    const line = page.getByRole('progressbar', { name: 'Position' });
    // A pointer that stays where it was shows no buttons.
    await page.locator('video').hover({ force: true, position: { x: 40, y: 40 } });
    // Four pixels before the right end of the line is close to the film's end, so it soon runs out
    // and the lesson counts as completed.
    await line.click({ position: { x: (await line.boundingBox())!.width - 4, y: 22 } });
    await stage.until(() => JSON.stringify(reports()).includes('completed'));
    await button(page, /^What to eat before dawn/).click();
    await button(page, /^The first twenty minutes\s*Watched/).waitFor();

    // The answer is kept back, so 'Next lesson' must appear before the service has replied. Once
    // refused, the tick is undone and 'Mark as done' is there again.
    const refuse = stage.hold({ path: '*/progress', status: 500, body: { message: 'Not saved' }, times: 1 });
    await button(page, 'Mark as done').click();
    await button(page, 'Next lesson').waitFor();
    refuse();
    await see(page, 'Not saved');
    await button(page, 'Mark as done').click();
    await button(page, 'Next lesson').click();

    const choose = (name: string) => page.getByRole('radio', { name }).click();
    await choose('A whole sentence');
    // Question 2 is passed over without an answer. The check must therefore lead back to it and
    // send nothing to the service.
    await button(page, 'Next question').click();
    await button(page, 'Next question').click();
    await choose('True');
    await button(page, 'Check my answers').click();
    await see(page, 'Answer every question first.');
    await see(page, 'Question 2 of 3');
    assert.equal(stage.calls('POST', /\/quiz$/).length, 0);
    // A phone ends the app now and then: what was answered is still there.
    await page.reload();
    await page.getByRole('radio', { name: 'A whole sentence', checked: true }).waitFor();
    await button(page, 'Next question').click();
    // The first round is wrong and the second right. Only question 2 is chosen anew, so passing
    // depends on 'Try again' leading there and on the answers to 1 and 3 being kept.
    for (const answer of ['Sprint until it goes', 'Walk and breathe out slowly']) {
      await choose(answer);
      await button(page, 'Next question').click();
      await button(page, 'Check my answers').click();
      if (answer.startsWith('Sprint')) await button(page, 'Try again').click();
    }
    await see(page, 'You passed');
    await button(page, 'Back').click();
    // The film, the reading and the quiz are added to the three lessons done before.
    await see(page, /6 of 18 lessons done/);
    stage.troubles.length = 0;
    await button(page, 'Back').click();
    await barAt(page, 33);

    const { course } = allCourses(stage.platform.service.world).find((each) => each.course.title === COUCH)!;
    // One object serves as the progress of several lessons, so a change made to it in place would
    // show in each of them.
    const watched = { completedAt: new Date().toISOString(), lastPositionSeconds: 0, secondsWatched: 0 };
    // Marks the lessons up to the last but one as done in the store, so that a single tick is left
    // to bring the certificate.
    for (const { id } of shownLessons(course).slice(0, -1))
      course.students.get(personId('arjun'))!.progress.set(id, watched);
    const later = await stage.openApp({ as: 'member', path: shelf });
    await button(later, 'Continue with lesson 18').click();
    await button(later, 'Mark as done').click();
    // The certificate has to exist before the course page is opened again, as its button is
    // pressed there.
    await stage.until(() => !!course.students.get(personId('arjun'))!.certificate);
    await button(later, 'Back').click();
    await button(later, 'Certificate').click();
    await press(later, 'Correct the name');
    await field(later, 'Name on the certificate').fill('Ved Patel');
    await press(later, 'Save');
    await see(later, 'Ved Patel');
    // Waiting for the download starts together with the click; begun afterwards, it could miss the
    // event.
    const [file] = await Promise.all([later.waitForEvent('download'), button(later, 'Save as PDF').click()]);
    assert.match(file.suggestedFilename(), /^certificate-ZM-\w+\.pdf$/);
    // latin1 turns each byte into one character, so a binary file can be searched, and the s flag
    // lets the dot cross line breaks. The corrected name must stand in the file as plain text.
    assert.match(readFileSync(await file.path(), 'latin1'), /^%PDF.*Ved Patel/s);
  },

  'a film that was replaced is there at once, from its start': async (stage) => {
    const { world } = stage.platform.service;
    const { course } = allCourses(world).find((each) => each.course.title === COUCH)!;
    // With no other devices signed in, the film starts without asking to sign one out.
    course.students.get(personId('arjun'))!.devices = [];
    const page = await stage.openApp({ as: 'member', path: coursePath('five-weeks') });
    await button(page, 'Continue').click();
    await button(page, 'Pause').waitFor();
    await button(page, 'Forward 15 seconds').click({ clickCount: 3 });
    // The position must have reached the service before the film is replaced, or there would be
    // nothing to forget.
    await stage.until(() => stage.calls('POST', /\/progress$/).length > 0);
    // 'Continue' chose the lesson, so its id is taken from the address.
    const { lessonId } = /lessons\/(?<lessonId>[\w-]+)/.exec(page.url())!.groups!;
    await button(page, 'Back').click();
    await button(page, 'Continue').waitFor();

    const lesson = shownLessons(course).find(({ id }) => id === lessonId)!;
    // A copy of the old film's record under another id and owned by the creator, so that the
    // lesson can be pointed at it.
    const film = { ...assetBy(world, lesson.assetId!)!, id: 'film-anew', ownerId: personId('meera') };
    uploadsOf(world).set(film.id, film);
    const creator = await callerAs(stage.platform.url, 'creator');
    const lessons = `/v1/communities/${demoId('community riverside')}/courses/${course.id}/lessons`;
    // Goes through the service as the creator's own request instead of writing to the store. The
    // member's page stays open and is not reloaded.
    await creator(`PATCH ${lessons}/${lessonId}`, { assetId: film.id });
    await button(page, 'Continue').click();
    await page.locator('video[src*="film-anew"]').waitFor();
    await button(page, 'Pause').waitFor();
    // The film is already running, so zero cannot be expected. Less than one jump of 15 seconds
    // rules out the old position, which was 45 or more.
    assert.ok((await filmAt(page)) < 15);
  },

  'a student rates a course; its creator reads that, refunds him and nudges another': async (stage) => {
    const member = await stage.openApp({ as: 'member', path: `${coursePath('five-weeks')}/rate` });
    // Forced, since no stars are chosen yet and the press must still arrive to bring up the
    // message.
    await button(member, 'Send rating').click({ force: true });
    await see(member, 'Choose your stars first.');
    await button(member, '2 ★').click();
    await member.getByRole('textbox').fill('Too early in the day');
    stage.rule({ path: '*/rate', status: 409, body: { message: 'Not rated' }, times: 1 });
    await button(member, 'Send rating').click();
    await see(member, 'Not rated');
    // Nothing is entered again: the stars and the words have to survive the refusal.
    await button(member, 'Send rating').click();
    await see(member, /3 of 18 lessons done/);

    const page = await stage.openApp({ as: 'creator', path: `${coursePath('five-weeks')}/students` });
    await see(page, '★ 2 · “Too early in the day”');
    await button(page, /^Arjun Patel/).click();
    // The spaces around the reason are there to be trimmed; the request is expected without them.
    await page.getByRole('textbox', { name: 'Reason' }).fill(' Not for him ');
    stage.rule({ path: '*/refund', status: 409, body: { message: 'Not refunded' }, times: 1 });
    await button(page, 'Refund ₹499').click();
    await see(page, 'Not refunded');
    await button(page, 'Refund ₹499').click();
    await see(page, 'Arjun Patel was refunded');
    // The last request is the one that went through. Its clientKey is set aside, and the rest must
    // match exactly, with ₹499 sent as 49,900 paise.
    const { clientKey: _key, ...sent } = stage.calls('POST', /\/refund$/).at(-1)!.body as {
      clientKey: string;
    };
    assert.deepEqual(sent, { reason: 'Not for him', leftPaise: 49_900 });
    await button(page, /^Arjun Patel/).waitFor({ state: 'detached' });
    // The member's page has stayed open since the rating and must learn of the refund without a
    // reload.
    await see(member, 'Your access has ended');

    await page.getByText('Not started').click();
    await button(page, 'Nudge').click();
    // The nudge must lead to a particular conversation, so something has to follow /inbox/.
    await page.waitForURL(/\/inbox\/.+/);
    stage.troubles.length = 0;
  },

  'a quiz that its teacher makes longer meanwhile asks for the new question, too': async (stage) => {
    const { course } = allCourses(stage.platform.service.world).find((each) => each.course.title === COUCH)!;
    const lesson = shownLessons(course).find(({ kind }) => kind === 'quiz')!;
    // Keeps the full list. The shortening below builds a new content object, so this list is not
    // changed by it.
    const questions = lesson.content!.questions!;
    lesson.content = { ...lesson.content, questions: questions.slice(0, 1) };
    const page = await stage.openApp({
      as: 'member',
      path: `${coursePath('five-weeks')}/lessons/${lesson.id}`,
    });
    await page.getByRole('radio').first().click();
    // Puts the full list back after the page has loaded one question. The answer it sends is then
    // incomplete, and the page must show the new count instead of a result.
    lesson.content = { ...lesson.content, questions };
    await button(page, 'Check my answers').click();
    await see(page, `Question 1 of ${questions.length}`);
    stage.troubles.splice(0);
  },

  'a free course opens at the tap, and closes again when that is refused': async (stage) => {
    const page = await stage.openApp({ as: 'member', path: coursePath('stretches') });
    // A locator looks for its button at each use, so it also finds the one that returns after the
    // refusal.
    const enrol = button(page, 'Join for free');
    const refuse = stage.hold({ path: '*/enrol', status: 409, body: { message: 'Not today' }, times: 1 });
    await enrol.click();
    // The course opens while the answer is still held back, and refuse() then takes that away
    // again.
    await button(page, 'Start the course').waitFor();
    refuse();
    await see(page, 'Not today');
    await enrol.click();
    await see(page, /in\s7\sdays/);
  },

  'a course is bought from its page with the code of an offer': async (stage) => {
    const page = await stage.openApp({ as: 'member', path: `${coursePath('hills')}?coupon=RUN10` });
    await see(page, '₹269.10');
    await button(page, 'Buy the course').click();
    // The popup is awaited together with the click that opens it. The button bears the reduced
    // amount, so the offer must have reached the payment as well.
    const [payment] = await Promise.all([page.waitForEvent('popup'), button(page, /₹269\.10/).click()]);
    // Does not wait for what the click sets off, as the payment window may close on it.
    await button(payment, 'Pay').click({ noWaitAfter: true });
    // Being in the document is enough here; the text need not be visible.
    await page.getByText('0 of 3 lessons done').waitFor({ state: 'attached' });
  },

  'learning: somebody from outside takes a free course, and is in its community': async (stage) => {
    const page = await stage.openApp({
      as: 'newcomer',
      path: `/courses/${demoId('course riverside strength')}`,
    });
    await button(page, 'Join Riverside Runners').click();
    await button(page, 'Start the course').click();
    await button(page, 'Pause').waitFor();
    const { world } = stage.platform.service;
    const course = allCourses(world).find(
      ({ course: { id } }) => id === demoId('course riverside strength'),
    )!;
    // Reads the store to confirm that joining also enrolled her, beyond what the page shows.
    assert.ok(course.course.students.has(personId('pooja')));
    stage.troubles.length = 0;
  },

  'learning: who has bought a course hands in its homework after leaving the community': async (stage) => {
    const { world } = stage.platform.service;
    const course = allCourses(world).find(
      ({ course: { id } }) => id === demoId('course riverside five-weeks'),
    )!;
    const lesson = shownLessons(course.course).find(({ kind }) => kind === 'assignment')!;
    const call = await callerAs(stage.platform.url, 'member');
    // Leaves by a request before the app opens, so the lesson is reached by the address that names
    // no community.
    await call(`POST /v1/communities/${course.community.id}/leave`);
    const page = await stage.openApp({
      as: 'member',
      path: `/courses/${course.course.id}/lessons/${lesson.id}`,
    });
    await press(page, 'Send your work');
    await page.waitForURL(/\/dm/);
    // Nothing is typed: the message is already written and must mention the lesson's title, as
    // checked below.
    await press(page, 'Send message');
    const thread = threadsOf(course.community).find(({ memberId }) => memberId === personId('arjun'))!;
    // A message may have no body, in which case the check counts as not yet met.
    await stage.until(() => thread.messages.at(-1)!.body?.includes(lesson.title) ?? false);
    await page.goto(`${stage.web}/messages`);
    await see(page, 'Meera Joshi');

    // Being removed differs from leaving: the lesson can still be read, but work can no longer be
    // sent in.
    course.community.members.find(({ personId: id }) => id === personId('arjun'))!.status = 'removed';
    await page.goto(`${stage.web}/courses/${course.course.id}/lessons/${lesson.id}`);
    await see(page, lesson.title);
    // Waiting for 'hidden' succeeds at once when the button is absent, so the lesson's title is
    // awaited first to be sure that the page is there.
    await button(page, 'Send your work').waitFor({ state: 'hidden' });
  },
};
