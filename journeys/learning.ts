/*
 * Drives the app in a browser as a member, a creator or a manager through tests, tasks, programs
 * and check-ins, and compares what the screen says with what the service holds. A journey gets a
 * stage, opens pages through it, and sets rules on it that refuse, delay, drop or lose calls. What
 * is read from stage.platform.service.world is live: journeys move an end or an opening there, and
 * the pages then act on it. A rule stands until it is cleared or used up, so the order of rule,
 * press and clearing decides what a step proves.
 */
import assert from 'node:assert/strict';
import type { Page } from 'playwright-core';

import { asInIndia } from '@/contract/agreed/indiaDates';
import { callApi } from '@/scripts/lib/callApi';
import { signInOf } from '@/scripts/lib/people';
import { demoId, nextId } from '@/service/frame/ids';
import { hasCome, later } from '@/service/frame/indiaDays';
import { batchesOf } from '@/service/batches/storedBatches';
import { programsOf } from '@/service/programs/storedPrograms';
import { tasksOf } from '@/service/tasks/storedTasks';
import { seriesOf, testsOf } from '@/service/tests/storedTests';
import { ordersOf } from '@/service/money/storedOrders';
import { communityBy } from '@/service/world/access';
import { personId } from '@/service/world/people';

import { button, field, pickFiles, press, pressText, see } from './frame/acts';
import { leave, openPayment } from './frame/payActs';
import type { Journeys, Stage } from './frame/Stage';

/**
 * Ids are derived from these phrases, and records are looked up by them further down. A phrase
 * that no longer matches the demo data makes the lookup find nothing, and the journey stops there.
 */
const riverside = demoId('community riverside');
const chalk = demoId('community chalk');
const firstRun = `/community/${riverside}/programs/${demoId('program riverside first 5k')}`;

/**
 * Held in memory in the shape a file input takes, so no picture has to lie on disk. Where two
 * pages are needed, a copy under another name serves as the second.
 */
const PHOTO = {
  name: 'one.png',
  mimeType: 'image/png',
  buffer: Buffer.from(
    'iVBORw0KGgoAAAANSUhEUgAAAAEAAAABCAYAAAAfFcSJAAAADUlEQVR42mNk+M9QDwADhgGAWjR9awAAAABJRU5ErkJggg==',
    'base64',
  ),
};

const mock = demoId('task chalk A full mock, with your mistakes explained');
/**
 * Looks the work up anew at each call, so it can be polled until something arrives. The array is a
 * fresh one, but its entries are the stored objects: changing one of them changes what the service
 * answers.
 */
const arjunsTries = (stage: Stage) =>
  tasksOf(communityBy(stage.platform.service.world, chalk))
    .find(({ id }) => id === mock)!
    .submissions.filter((sent) => sent.personId === personId('arjun'));

/**
 * The key is the title of a journey and the value its steps. A step fails by throwing, whether an
 * assertion does not hold or something awaited does not come.
 */
export const journeys: Journeys = {
  'ticks of today’s program show at once, and a refused one goes back': async (stage) => {
    const page = await stage.openApp({ as: 'member', path: firstRun });
    const box = (name: string) => page.getByRole('checkbox', { name });
    const tick = (name: string) => box(name).click();
    await see(page, '3 to go');
    // The refusal is held back before the tick is made. So "2 to go" is seen while the call has no
    // answer yet, which proves that the page did not wait for one.
    const refuse = stage.hold({ method: 'PUT', path: '*/done', status: 500, times: 1 });
    await tick('Brisk walk');
    await see(page, '2 to go');
    // Lets the held 500 go out. The count must then return from 2 to 3, as the tick was taken
    // back.
    refuse();
    await see(page, 'That tick wasn’t saved. Try again.');
    await button(page, 'OK').click();
    await see(page, '3 to go');

    // Forgets the reads made so far, or the wait for a GET below would be over at once.
    stage.forgetCalls();
    // The first save takes a second, so the two taps that follow fall while it is still under way.
    stage.rule({ method: 'PUT', path: '*/done', delayMs: 1000, times: 1 });
    // Brisk walk goes on and off again, the stretch goes on: 3, 2, 3, 2 to go. If the slow first
    // save won over the second tap, Brisk walk would end up ticked.
    for (const name of ['Brisk walk', 'Brisk walk', 'Calf and hip stretch']) await tick(name);
    // The program is read again after the ticks. Reloading before that could cut off saves that
    // are still waiting.
    await stage.until(() => stage.calls('GET', /\/programs\/[^/]+$/).length > 0);
    // After a reload the page can no longer lean on what it assumed, so the count and the empty
    // box tell what was really kept.
    await page.reload();
    await see(page, '2 to go');
    assert.equal(await box('Brisk walk').isChecked(), false);
  },

  'a test: an answer that was not saved goes out by itself, or when it is handed in': async (stage) => {
    const speed = demoId('test chalk speed');
    const page = await stage.openApp({ as: 'member', path: `/community/${chalk}/tests/${speed}` });
    await press(page, 'Start test');
    await see(page, 'Question 1 of 35');
    // Without a number of times this refuses each save of an answer until the rules are cleared,
    // so neither answer below reaches the service before then.
    stage.rule({ method: 'PUT', path: '*/answers/*', status: 500 });
    // Who taps twice, or goes through the answers again, does not lose them.
    await page.getByRole('radio', { name: 'A. 2', exact: true }).dblclick();
    await see(page, /^Not saved yet/);
    // The service has refused the answer, so a choice that is still there after the reload can
    // come from nowhere but the browser's own storage.
    await page.reload();
    await page.getByRole('radio', { name: 'A. 2', exact: true, checked: true }).waitFor();
    await press(page, 'Next');
    await page.getByRole('radio', { name: /^C\. / }).click();
    await see(page, /^Not saved yet/);

    // Questions 1 and 2 have an answer, which leaves 33 of 35: three are named and 30 more are
    // counted. The second "Hand in" is looked for inside the dialog, since the page behind it has
    // a button of the same name.
    const handIn = async () => {
      await press(page, 'Hand in');
      await see(page, '3, 4, 5 and 30 more have no answer yet.');
      await page.getByRole('alertdialog').getByRole('button', { name: 'Hand in' }).click();
    };
    await handIn();
    await see(page, /^That didn’t reach us/);
    // While answers cannot be saved, handing in stops before the submit call. Otherwise the test
    // would be closed without them.
    assert.equal(stage.calls('POST', /\/submit$/).length, 0);
    stage.clearRules();
    // This time the submit reaches the service and its answer is lost on the way back. The page
    // cannot tell that from a failure, so it says the same as before.
    stage.rule({ method: 'POST', path: '*/submit', lose: true, times: 1 });
    await handIn();
    await stage.until(() => stage.calls('POST', /\/submit$/).length > 0);
    await stage.quiet();
    await see(page, /^That didn’t reach us/);
    await handIn();
    // The test has 35 marks for 35 questions, so 0.75 from two answers fits one that is right and
    // a quarter mark off for one that is wrong. A lost answer would have given another sum.
    await see(page, '0.75 of 35');
    const test = testsOf(communityBy(stage.platform.service.world, chalk)).find(({ id }) => id === speed)!;
    // Handing in was tried three times and reached the service more than once, yet there is one
    // attempt.
    assert.equal(test.attempts.filter((attempt) => attempt.personId === personId('arjun')).length, 1);
    stage.troubles.length = 0;
  },

  'a test: an answer goes out again as soon as it can, unless it comes too late': async (stage) => {
    const speed = demoId('test chalk speed');
    const page = await stage.openApp({ as: 'member', path: `/community/${chalk}/tests/${speed}` });
    await press(page, 'Start test');
    // Leaves its rule standing after the answer is given. Whoever calls it decides when the saves
    // may go through again.
    const answer = async (name: RegExp) => {
      stage.rule({ method: 'PUT', path: '*/answers/*', status: 500 });
      await page.getByRole('radio', { name }).click();
      await see(page, /^Not saved yet/);
    };
    await answer(/^A\. /);
    stage.clearRules();
    // Nothing is pressed between clearing the rules and this wait, so the app has to send the
    // answer again on its own.
    await page.getByText(/^Not saved yet/).waitFor({ state: 'detached' });

    await press(page, 'Next');
    await answer(/^B\. /);
    const test = testsOf(communityBy(stage.platform.service.world, chalk)).find(({ id }) => id === speed)!;
    // The running attempt is known by its missing submittedAt alone, which counts on nobody else
    // having one open before it in the list. Its end is moved two hours back while the answer is
    // still refused. If the rules were cleared first, the answer could slip in before its time was
    // over.
    test.attempts.find(({ submittedAt }) => !submittedAt)!.endsAt = new Date(
      Date.now() - 2 * 3_600_000,
    ).toISOString();
    stage.clearRules();
    // The answer that now gets through comes too late, and the page goes to the result instead of
    // trying for ever.
    await page.waitForURL(/\/result\//);
    stage.calm();
  },

  'a test: an answer that was not saved goes out though its page was closed': async (stage) => {
    const speed = demoId('test chalk speed');
    const about = `/community/${chalk}/tests/${speed}`;
    const page = await stage.openApp({ as: 'member', path: about });
    const test = testsOf(communityBy(stage.platform.service.world, chalk)).find(({ id }) => id === speed)!;
    // Reads the choices stored for the running attempt. They count from zero: A is 0, B is 1 and C
    // is 2. Once the attempt is handed in there is none to find, so this may be called only while
    // the test goes on.
    const saved = () =>
      [...test.attempts.find(({ submittedAt }) => !submittedAt)!.answers.values()].map(
        ({ choice }) => choice,
      );
    const answerUnsaved = async (name: RegExp) => {
      stage.rule({ method: 'PUT', path: '*/answers/*', status: 500 });
      await page.getByRole('radio', { name }).click();
      await see(page, /^Not saved yet/);
    };
    await press(page, 'Start test');
    await answerUnsaved(/^B\. /);
    // Leaves the questions for the page about the test while the answer is still unsaved.
    await page.goBack();
    await button(page, 'Go on').waitFor();
    // Shows that nothing has arrived so far. Without this, the wait below could be met by a save
    // that went through before the page was left.
    assert.deepEqual(saved(), []);
    stage.clearRules();
    await stage.until(() => saved().length === 1);

    await press(page, 'Go on');
    // The question is fetched afresh here, and must show B, which was saved while its page was
    // closed.
    await page.getByRole('radio', { name: /^B\. /, checked: true }).waitFor();
    await answerUnsaved(/^C\. /);
    // The app ends, and another page than the test's is opened.
    await page.goto('about:blank');
    // The rules are lifted while no app is running, so the answer cannot leave before the app is
    // opened again at its start page.
    stage.clearRules();
    await page.goto(stage.web);
    // The stored choice goes from 1 for B to 2 for C. Waiting for the number of answers would
    // prove nothing, as there was one already.
    await stage.until(() => saved()[0] === 2);
    stage.troubles.length = 0;
  },

  'a test goes on without a network, also after its page was left or the app ended': async (stage) => {
    const about = `/community/${chalk}/tests/${demoId('test chalk speed')}`;
    const page = await stage.openApp({ as: 'member', path: about });
    const isAnswered = (name: RegExp) => page.getByRole('radio', { name, checked: true }).waitFor();
    await press(page, 'Start test');
    await page.getByRole('radio', { name: /^A\. / }).click();
    // The first answer must be on its way before the network goes. The one to question 2 is then
    // the one that stays unsaved.
    await stage.until(() => stage.calls('PUT', /\/answers\//).length > 0);
    // From here until the rules are cleared no call gets through: leaving, going on and reloading
    // have to work from what the browser keeps.
    stage.rule({ path: '*', drop: true });
    await press(page, 'Next');
    await page.getByRole('radio', { name: /^B\. / }).click();
    await see(page, /^Not saved yet/);
    await page.goBack();
    await press(page, 'Go on');
    // Going on starts at question 1 again, whose answer had been sent. The one to question 2 is
    // checked after the reload, so both kinds of answer have to survive.
    await isAnswered(/^A\. /);
    await page.reload();
    await isAnswered(/^A\. /);
    await press(page, 'Next');
    await isAnswered(/^B\. /);
    stage.clearRules();
    // The notice goes away without a press once the network is back, so the waiting answer has
    // been sent.
    await page.getByText(/^Not saved yet/).waitFor({ state: 'detached' });
    stage.calm();
  },

  'a test: without a network at its end it is handed in by itself as soon as there is one': async (stage) => {
    const speed = demoId('test chalk speed');
    const take = `/community/${chalk}/tests/${speed}/take`;
    // Opening this path starts the attempt without a press, which is why one can be looked up as
    // soon as the first question is seen.
    const page = await stage.openApp({ as: 'member', path: take });
    await see(page, 'Question 1 of 35');
    const test = testsOf(communityBy(stage.platform.service.world, chalk)).find(({ id }) => id === speed)!;
    const attempt = test.attempts.find(({ submittedAt }) => !submittedAt)!;
    // Moves the end on the stored attempt, counted from now. A page does not learn of it until it
    // reads the attempt again.
    const endIn = (seconds: number) => (attempt.endsAt = new Date(Date.now() + seconds * 1000).toISOString());
    endIn(12);
    // The reload lets the phone read the end that is 12 seconds away. It must come before the
    // network is dropped, or the phone would go on counting to the old one.
    await page.reload();
    await see(page, 'Question 1 of 35');
    stage.rule({ path: '*', drop: true });
    // Answered in time, but it cannot be sent: the service will not see it until the rules are
    // cleared.
    await page.getByRole('radio', { name: /^A\. / }).click();
    // Its teacher adds some time, which is over as well before the phone can hear of it.
    endIn(13);
    // The phone still counts to the end it knew, so the time is up by its own clock, without a
    // word from the service.
    await see(page, /^The time is up\. Your result comes/);
    assert.equal(await page.getByRole('radio', { name: /^A\. / }).isDisabled(), true);
    assert.equal(await button(page, 'Hand in').isDisabled(), true);
    // With its end 20 seconds back the service closes the attempt by itself. No call from the
    // phone can have done it, since the network is still gone.
    endIn(-20);
    await stage.until(() => attempt.submittedAt !== null);
    // Who opens it again now begins no other try.
    await page.reload();
    await see(page, /^The time is up\. Your result comes/);
    // By now the attempt is closed, and the answer still has to go out before the result opens.
    stage.clearRules();
    await page.waitForURL(/\/result\//);
    // What was answered in time counts.
    assert.deepEqual(
      [...attempt.answers.values()].map(({ choice }) => choice),
      [0],
    );
    stage.troubles.splice(0);
  },

  'a test goes on as its teacher corrects it, and for the time that is added': async (stage) => {
    const speed = demoId('test chalk speed');
    const page = await stage.openApp({ as: 'member', path: `/community/${chalk}/tests/${speed}/take` });
    await see(page, 'Question 1 of 35');
    // The teacher's changes go straight to the API with a token of their own, so no second page
    // has to be driven.
    const { accessToken: token } = await callApi(stage.platform.url, 'post', '/v1/auth/login', {
      body: signInOf('creator'),
    });
    const test = testsOf(communityBy(stage.platform.service.world, chalk)).find(({ id }) => id === speed)!;
    // From then on the phone hears live of what happens.
    await stage.until(() => stage.calls('POST', '/v1/realtime/subscribe').length > 0);
    await stage.quiet();
    // Fills the placeholders of both paths used below, which is why the question is named here
    // too.
    const at = { communityId: chalk, testId: speed, questionId: test.questions[0]!.id };
    const path = '/v1/communities/{communityId}/tests/{testId}';
    // 2700 seconds are 45 minutes, so the timer has to start with a 4. It changes on the open
    // page, without a reload.
    await callApi(stage.platform.url, 'patch', path, { token, at, body: { durationS: 2700 } });
    await page.getByRole('timer', { name: /^4\d:/ }).waitFor();
    // Options and answer are taken over from the stored question, so the new wording is the one
    // difference.
    const body = { ...test.questions[0]!, body: 'How many are a dozen?' };
    await callApi(stage.platform.url, 'put', `${path}/questions/{questionId}`, { token, at, body });
    await see(page, 'How many are a dozen?');

    const attempt = test.attempts.find(({ submittedAt }) => !submittedAt)!;
    const endIn = (seconds: number) => (attempt.endsAt = new Date(Date.now() + seconds * 1000).toISOString());
    endIn(12);
    // The phone reads the end in 12 seconds. The half hour that is added after the network is gone
    // stays unknown to it.
    await page.reload();
    await see(page, 'Question 1 of 35');
    stage.rule({ path: '*', drop: true });
    endIn(1800);
    // Wrong by the service's end, but right by what the phone knows. It may not hand the test in
    // for good on that.
    await see(page, /^The time is up\. Your result comes/);
    stage.clearRules();
    // Once the phone hears of the added time the notice leaves, and the next answer is taken and
    // stored as usual.
    await page.getByText(/^The time is up\. Your result/).waitFor({ state: 'detached' });
    await page.getByRole('radio', { name: /^A\. / }).click();
    await stage.until(() => attempt.answers.size === 1);

    // The clock of the phone is set an hour ahead.
    const asked = () => stage.calls('GET', new RegExp(`/attempts/${attempt.id}$`)).length;
    const before = asked();
    await page.evaluate(() => {
      // The true clock is kept under a name of its own. Calling Date.now inside its replacement
      // would call the replacement again without end.
      const now = Date.now.bind(Date);
      Date.now = () => now() + 3_600_000;
    });
    // By the shifted clock the half hour is long over. The phone has to ask the service before it
    // believes that.
    await stage.until(() => asked() > before);
    // Somewhat under 30 minutes are left, so 29 is expected. A timer that trusted the phone would
    // stand at its end.
    await page.getByRole('timer', { name: /[23]\d:/ }).waitFor();
    assert.equal(attempt.submittedAt, null);
    stage.calm();
  },

  'a test: it opens at its minute also on a phone whose clock is ten minutes behind': async (stage) => {
    const speed = demoId('test chalk speed');
    const test = testsOf(communityBy(stage.platform.service.world, chalk)).find(({ id }) => id === speed)!;
    // Clears earlier attempts and puts the opening an hour ahead before the app is opened, so
    // nothing the phone reads at first shows the test as open.
    Object.assign(test, {
      attempts: [],
      opensAt: later(new Date().toISOString(), 3_600_000),
      closesAt: null,
    });
    const page = await stage.openApp({ as: 'member' });
    await stage.quiet();
    // 600,000 milliseconds are ten minutes. The clock is changed in the page alone; the service
    // and this journey keep the true time.
    await page.clock.setSystemTime(Date.now() - 600_000);
    await stage.control('tokens/expire', { person: 'member' });
    // Far enough ahead that "Opens" can still be seen once the page has loaded, and near enough to
    // wait for. The wait below allows 30 seconds for these 20.
    test.opensAt = later(new Date().toISOString(), 20_000);
    await page.goto(`${stage.web}/community/${chalk}/tests/${speed}`);
    await see(page, /^Opens /);
    await stage.until(() => hasCome(test.opensAt), 30_000);
    // By the phone's own clock the opening is still about ten minutes off. That the button works
    // shows that the phone goes by the service's time.
    await press(page, 'Start test');
    await see(page, /^Question 1 of /);
    stage.troubles.length = 0;
  },

  'a test: its result says what is still to come; whoever missed one can practise it': async (stage) => {
    const tests = testsOf(communityBy(stage.platform.service.world, chalk));
    const testBy = (name: string) => tests.find(({ id }) => id === demoId(`test chalk ${name}`))!;
    const [speed, missed] = [testBy('speed'), testBy('fractions')];
    // Ranks and answers both wait for the close, so the result has something left to announce.
    Object.assign(speed, { rankAfterClose: true, showAnswers: 'after_close' });
    // Takes his attempts out of the other test, so that he counts as having missed it. This has to
    // happen before the page reads the tests.
    missed.attempts = missed.attempts.filter(({ personId: who }) => who !== personId('arjun'));
    const page = await stage.openApp({ as: 'member', path: `/community/${chalk}/tests/${speed.id}/take` });
    stage.rule({ method: 'POST', path: '*/submit', lose: true, times: 1 });
    await press(page, 'Hand in');
    await page.getByRole('alertdialog').getByRole('button', { name: 'Hand in' }).click();
    await see(page, /^That didn’t reach us/);
    // It did, and to open it again begins no other try.
    await page.reload();
    await see(page, /^Ranks and answers come when the test closes: /);
    stage.calm();

    await page.goto(`${stage.web}/community/${chalk}/tests/${missed.id}`);
    await see(page, 'Practise');
    await press(page, /^Practise/);
    await see(page, 'Practice is not ranked.');
    await press(page, /^Start/);
    // This test has 30 questions where the one above has 35, so the number also tells that the
    // right one was opened.
    await see(page, 'Question 1 of 30');
  },

  'a test: its numbers are looked through beside a question; to go on after its end leads to the result':
    async (stage) => {
      const speed = demoId('test chalk speed');
      const page = await stage.openApp({ as: 'member', path: `/community/${chalk}/tests/${speed}/take` });
      await see(page, 'Question 1 of 35');
      // The 35 numbers are shown in stretches: 15 to 28 are fourteen, and 29 to 35 are what is
      // left.
      await press(page, '15–28');
      await press(page, '29–35');
      await button(page, '30').waitFor();
      // Looking through the numbers does not move the question. It changes when a number itself is
      // pressed.
      await see(page, 'Question 1 of 35');
      await press(page, '30');
      await see(page, 'Question 30 of 35');

      const test = testsOf(communityBy(stage.platform.service.world, chalk)).find(({ id }) => id === speed)!;
      await page.goto(`${stage.web}/community/${chalk}/tests/${speed}`);
      await button(page, 'Go on').waitFor();
      // It ends once the button is pressed: before, a read may take the button away.
      const goOn = stage.hold({ method: 'POST', path: '*/attempts' });
      await press(page, 'Go on');
      test.attempts.find(({ submittedAt }) => !submittedAt)!.endsAt = new Date().toISOString();
      goOn();
      await page.waitForURL(/\/result\//);
      await see(page, '0 of 35');
      // Going on after the end opened the old attempt's result and began no second one.
      assert.equal(test.attempts.filter(({ personId: who }) => who === personId('arjun')).length, 1);
      stage.troubles.length = 0;
    },

  'a test: its teacher corrects an answer that was wrong, and marks are counted again': async (stage) => {
    const fractions = testsOf(communityBy(stage.platform.service.world, chalk)).find(
      ({ id }) => id === demoId('test chalk fractions'),
    )!;
    // Reads the score at each call, as it is counted again below. The first value is kept as a
    // plain number to compare with.
    const mine = () => fractions.attempts.find(({ personId: who }) => who === personId('arjun'))!.score;
    const [before, right] = [mine()!, fractions.questions[0]!.answer];
    const page = `/community/${chalk}/tests/${fractions.id}/questions`;
    const creator = await stage.openApp({ as: 'creator', path: page });
    await press(creator, 'Edit question 1');
    // Moves the right answer one letter on and from D back to A: if it was 3, (3 + 1) % 4 gives 0.
    await creator.getByRole('radio', { name: 'ABCD'.charAt((right + 1) % 4) }).click();
    // The correction is stored and its answer lost, so the teacher presses again. Saving the same
    // question twice must come to the same marks.
    stage.rule({ method: 'PUT', path: '*/questions/*', lose: true, times: 1 });
    await press(creator, 'Save question');
    await stage.until(() => stage.calls('PUT', /questions/).length === 1);
    await stage.quiet();
    await press(creator, 'Save question');
    await button(creator, 'Edit question 1').waitFor();
    // The marks go down only if his answer to question 1 was the right one before. The demo data
    // has to keep it so.
    assert.ok(mine()! < before);
    const member = await stage.openApp({ as: 'member', path: '/notifications' });
    await see(member, `A question was corrected. Your marks are now ${mine()}`);

    // Taken back, it leaves people their result.
    fractions.publishedAt = null;
    const { id } = fractions.attempts.find(({ personId: who }) => who === personId('arjun'))!;
    await member.goto(`${stage.web}/community/${chalk}/tests/result/${id}`);
    await see(member, 'By subject');
    // The result stays open to him, but there is nothing to practise any more.
    await member.getByText('Practise again').waitFor({ state: 'detached' });
    stage.troubles.length = 0;
  },

  'work for a task: sent once though its answer was lost, given points, and sent again': async (stage) => {
    const member = await stage.openApp({ as: 'member', path: `/community/${chalk}/tasks/${mock}` });
    await field(member, 'Link').fill('drive.google.com/arjun-mock');
    // The work arrives and the answer does not, so the member sees a failure and sends again. The
    // service has to know it for the same work.
    stage.rule({ method: 'POST', path: '*/submissions', lose: true, times: 1 });
    await press(member, 'Send to Meera');
    await stage.until(() => arjunsTries(stage).length === 1);
    // Waits until the button is no longer busy. A press while the first call is still under way
    // would not count as a second try.
    await button(member, 'Send to Meera').and(member.locator(':not([aria-busy="true"])')).waitFor();
    await press(member, 'Send to Meera');
    await see(member, 'You will hear when it is looked at.');
    assert.equal(arjunsTries(stage).length, 1);

    const creator = await stage.openApp({ as: 'creator', path: `/community/${chalk}/submissions` });
    await see(creator, 'Arjun Patel');
    await press(creator, 'Review');
    // Too early: nobody is told that they got no points.
    await press(creator, 'Give back');
    await see(creator, 'Write what went well, or what to change.');
    await field(creator, 'Add a note').fill('Time each section on its own.');
    // Seven points for accuracy and three for explanations make the 10 of 15. They are pressed one
    // at a time, so none may be lost between two presses.
    for (let points = 0; points < 7; points++) await press(creator, 'Accuracy +');
    for (let points = 0; points < 3; points++) await press(creator, 'Explanations +');
    await see(creator, '10 of 15 points');
    // The phone ends the app, which knows all of it again.
    await creator.reload();
    await see(creator, '10 of 15 points');
    await press(creator, 'Ask for it again');

    // The member's page was not reloaded since the work was sent, so it has to hear of the review
    // by itself.
    await see(member, '10 of 15 points');
    await see(member, 'Time each section on its own.');
    await press(member, 'Send it again');
    await field(member, 'Link').fill('drive.google.com/arjun-mock-2');
    await press(member, 'Send to Meera');
    await see(member, 'You will hear when it is looked at.');
    // Asking again closes the first try and the new work becomes the second. The order is that of
    // sending.
    assert.deepEqual(
      arjunsTries(stage).map(({ attempt, status }) => [attempt, status]),
      [
        [1, 'resubmit'],
        [2, 'submitted'],
      ],
    );
    // What came back with the first try can still be read.
    await pressText(member, 'Try 1');
    await member.waitForURL(`**/submissions/${arjunsTries(stage)[0]!.id}`);
    await see(member, 'Time each section on its own.');
    assert.equal(await button(member, 'Send it again').count(), 0, 'it was sent again');
    stage.troubles.length = 0;
  },

  'whoever sent the wrong work deletes it, and knows what goes with it': async (stage) => {
    const member = await stage.openApp({ as: 'member', path: `/community/${chalk}/tasks/${mock}` });
    // Waits for the confirmation, so what follows may count on the work being stored.
    const send = async (link: string) => {
      await field(member, 'Link').fill(link);
      await press(member, 'Send to Meera');
      await see(member, 'You will hear when it is looked at.');
    };
    await send('drive.google.com/wrong');
    await press(member, 'Delete this work');
    await press(member, 'Delete');
    await stage.until(() => arjunsTries(stage).length === 0);
    await send('drive.google.com/right');
    // Makes the work look returned with marked pages without going through a review. It reaches
    // the store because the list holds the stored objects themselves.
    Object.assign(arjunsTries(stage)[0]!, { status: 'returned', markedUploadId: 'marked' });
    await member.reload();
    await press(member, 'Delete this work');
    // The warning speaks of the marked pages because there are some now, so it depends on what the
    // work has with it.
    await see(member, 'Nobody can open it any more, nor its marked pages.');
    stage.troubles.length = 0;
  },

  'a parent who helps in another group hands in the work of each child': async (stage) => {
    const community = communityBy(stage.platform.service.world, chalk);
    // His batch is found by his own place in it, and that place is used again below for his
    // children.
    const batch = batchesOf(community).find(({ places }) =>
      places.some((place) => place.personId === personId('arjun')),
    )!;
    const [helped, learned] = community.groups;
    // The batch goes to the second group, while he is made a helper in the first. Were both the
    // same group, the journey could not tell a helper's view from a parent's.
    batch.groupId = learned!.id;
    community.team.push({
      personId: personId('arjun'),
      role: 'moderator',
      permissions: ['submissions.review'],
      groupIds: [helped!.id],
      since: '',
    });
    const tara = batch.places.find((place) => place.personId === personId('arjun'))!;
    tara.participantName = 'Tara';
    // A copy of the first place with an id and a name of its own. One person now holds two places
    // in the batch, one for each child.
    batch.places.push({ ...tara, placeId: 'veer', participantName: 'Veer' });
    const member = await stage.openApp({ as: 'member', path: `/community/${chalk}/tasks/${mock}` });
    const child = (name: string) => member.getByRole('radio', { name });
    await child('Veer').waitFor();
    assert.equal(await field(member, 'Link').count(), 0, 'nothing is sent before it is clear for whom');
    await child('Veer').click();
    // The field for the link comes back without choosing again, so the choice of the child
    // outlasts a reload.
    await member.reload();
    await field(member, 'Link').fill('drive.google.com/veer');
    await press(member, 'Send to Meera');
    await see(member, 'You will hear when it is looked at.');

    const creator = await stage.openApp({ as: 'creator', path: `/community/${chalk}/submissions` });
    // Both names are shown: the child whose work it is, and the person who sent it.
    await see(creator, 'Veer · Arjun Patel');
    await press(creator, 'Review');
    await field(creator, 'Add a note').fill('Slower');
    await press(creator, 'Ask for it again');
    // It opens for him, though Tara has sent nothing yet.
    await press(member, 'Send it again');
    await field(member, 'Link').fill('drive.google.com/veer-2');
    await press(member, 'Send to Meera');
    await see(member, 'You will hear when it is looked at.');
    // Both tries belong to Veer's place and count 1 and 2. Nothing was put down for Tara, though
    // the same person sent them.
    assert.deepEqual(
      arjunsTries(stage).map(({ placeId, attempt }) => [placeId, attempt]),
      [
        ['veer', 1],
        ['veer', 2],
      ],
    );
    stage.troubles.length = 0;
  },

  'a review is paid for once, and the work goes with it': async (stage) => {
    const paper = demoId('task chalk Your full paper, checked');
    const page = await stage.openApp({ as: 'member', path: `/community/${chalk}/tasks/${paper}` });
    // A wrong photo is seen before it goes: nobody can take it back.
    await pickFiles(button(page, 'Add'), PHOTO);
    await page.getByRole('img', { name: PHOTO.name }).waitFor();
    await press(page, 'Remove');
    // One payment is for all pages of a paper. A file that did not arrive before does not take their place.
    stage.rule({ method: 'POST', path: '/v1/uploads/files', status: 400, times: 1 });
    const buffer = Buffer.from('%PDF-1.4');
    // The first upload is refused, so this paper stays behind with "Try again" while the two
    // photos after it arrive.
    await pickFiles(button(page, 'Add'), { name: 'paper.pdf', mimeType: 'application/pdf', buffer });
    await button(page, 'Try again').waitFor();
    await pickFiles(button(page, 'From your photos').last(), [PHOTO, { ...PHOTO, name: 'two.png' }]);
    await see(page, 'Page 2');
    // The photos have to be uploaded and noted before the reload, which then shows that they are
    // kept.
    await stage.quiet();
    await page.reload();
    await see(page, 'Page 2');
    // The payment goes through and the sending after it fails once, which leaves work that is paid
    // for but not sent.
    stage.rule({ method: 'POST', path: '*/submissions', status: 500, times: 1 });
    await leave(await openPayment(page, 'Pay ₹199 and send'), 'Pay');
    // What was paid for is sent by the next press, without another payment.
    await press(page, 'Send to Meera');
    await see(page, 'You will hear when it is looked at.');
    const { world } = stage.platform.service;
    const { submissions, productId } = tasksOf(communityBy(world, chalk)).find(({ id }) => id === paper)!;
    // One submission with one further page: the first photo stands in a field of its own and the
    // second in this list. The paper that did not arrive would have made it two.
    assert.deepEqual(
      submissions.map(({ moreUploadIds }) => moreUploadIds?.length),
      [1],
    );
    // Nobody may look at it: its order leads to help.
    const order = ordersOf(world).find(({ items }) => items.some((item) => item.productId === productId))!;
    await page.goto(`${stage.web}/community/${chalk}/market/orders/${order.id}`);
    await button(page, 'Get help').waitFor();
    await see(page, /^Sent$/);
    stage.troubles.length = 0;
  },

  'tests: of a thousand ranks, a year of quizzes and a long paper, what is in sight is drawn': async (
    stage,
  ) => {
    // Ranks run from 1 to 1000 and scores fall by a hundredth, from 30 to 20.01, so the rows are
    // in a believable order.
    const rows = Array.from({ length: 1000 }, (_, at) => ({
      membershipId: `member ${at}`,
      alias: `Aspirant ${at}`,
      rank: at + 1,
      score: 30 - at / 100,
      isMe: false,
    }));
    // The rule answers in place of the service, so no thousand members have to exist for this.
    stage.rule({ method: 'GET', path: '*/ranks', status: 200, body: { rows, me: null, names: {} } });
    const tests = testsOf(communityBy(stage.platform.service.world, chalk));
    const quiz = tests.find(({ id }) => id === demoId('test chalk quiz-3'))!;
    const fractions = demoId('test chalk fractions');
    const paper = tests.find(({ id }) => id === fractions)!;
    const [question] = paper.questions;
    // A hundred copies of the first question, with ids of their own to tell them apart. The shared
    // wording lets one pattern find the rows of every list here.
    paper.questions = Array.from({ length: 100 }, (_, at) => ({
      ...question!,
      id: `question ${at}`,
      body: `Aspirant ${at}`,
    }));
    const mine = paper.attempts.find((attempt) => attempt.personId === personId('arjun'))!;
    // The attempt keeps its own list of questions. Left as it was, it would name ids that the
    // paper no longer has.
    mine.questionIds = paper.questions.map(({ id }) => id);
    // A quiz for each day of a year. They are added before the pages open, so the first read has
    // them already.
    for (let at = 0; at < 365; at += 1) tests.push({ ...quiz, id: nextId(), title: `Aspirant ${at}` });
    const home = `/community/${chalk}/tests`;
    const series = `${home}/series/${demoId('market product chalk bank-mocks')}`;
    const member = await stage.openApp({ as: 'member', path: home });
    const creator = await stage.openApp({ as: 'creator', path: series });
    // Counts the rows in the page, with or without a number such as "12. " before the name.
    // Waiting for the first one matters: an empty page would pass with zero. The shortest list has
    // a hundred rows, so fewer than 60 shows that not all are drawn.
    const someAreDrawn = async (page: Page) => {
      const row = page.getByText(/^(\d+\. )?Aspirant \d+$/);
      await row.first().waitFor();
      const drawn = await row.count();
      assert.ok(drawn < 60, `${drawn} drawn`);
    };
    await someAreDrawn(member);
    for (const path of [`${home}/${fractions}/ranks`, series, `${home}/result/${mine.id}?view=solutions`]) {
      await member.goto(stage.web + path);
      await someAreDrawn(member);
    }
    await someAreDrawn(creator);
    await creator.goto(`${stage.web}${home}/${fractions}/manage`);
    await someAreDrawn(creator);
  },

  'a teacher abroad sets a test and homework by the clock of those who do them': async (stage) => {
    // The browser is set to New York time, so a time that is read by the browser's clock comes out
    // hours away from India's.
    const abroad = { as: 'creator', timezoneId: 'America/New_York' } as const;
    const page = await stage.openApp({ ...abroad, path: `/community/${chalk}/tests/new` });
    await field(page, 'Name').fill('Night mock');
    await button(page, /^Closes · India time/).click();
    // The 15th of next month lies ahead whatever today is, so it can be chosen on any day.
    await press(page, 'Next month');
    await page.getByRole('radio', { name: /\b15\b/ }).click();
    await press(page, 'Done');
    await press(page, 'Done');
    await press(page, 'Add questions');
    const { world } = stage.platform.service;
    const test = () => testsOf(communityBy(world, chalk)).find(({ title }) => title === 'Night mock');
    await stage.until(() => test() !== undefined);
    // Closing is at the last minute of the 15th in India. Taken for New York summer time, 23:59
    // would be 9:29 the next morning in India, and the date would be wrong as well.
    assert.match(asInIndia(test()!.closesAt!), /-15T23:59$/);

    await page.goto(`${stage.web}/community/${chalk}/tasks/new`);
    await field(page, 'Task').fill('Night sums');
    await page.getByRole('radio', { name: 'Tomorrow' }).click();
    await press(page, 'Publish');
    const task = () => tasksOf(communityBy(world, chalk)).find(({ title }) => title === 'Night sums');
    await stage.until(() => task() !== undefined);
    // Homework without a chosen hour is due at nine in the evening, again by India's clock.
    assert.match(asInIndia(task()!.dueAt!), /T21:00$/);
  },

  'a teacher who types the next homework over the last one reads that its work stays there': async (
    stage,
  ) => {
    // Looks for a published task with work still waiting, since the note is about work that was
    // handed in.
    const { id, title } = tasksOf(communityBy(stage.platform.service.world, chalk)).find(
      ({ publishedAt, submissions }) =>
        publishedAt && submissions.some(({ status }) => status === 'submitted'),
    )!;
    const page = await stage.openApp({ as: 'creator', path: `/community/${chalk}/tasks/new?edit=${id}` });
    const stays = page.getByText(/^What was handed in stays with this task/);
    // Waits until the form holds the old title. Before that, a missing note would prove nothing,
    // and typing could be overwritten as the task comes in.
    await field(page, 'Task')
      .and(page.locator(`[value="${title}"]`))
      .waitFor();
    assert.equal(await stays.count(), 0);
    // Replacing the title brings the note up at once, before anything is saved.
    await field(page, 'Task').fill('Ten problems on ratios');
    await stays.waitFor();
  },

  'a series begins with its first tests, and gets more later': async (stage) => {
    // Whoever sets a test finds there how it is sold.
    const page = await stage.openApp({ as: 'creator', path: `/community/${chalk}/tests/new` });
    await press(page, /^Test series/);
    await page.getByRole('radio', { name: 'New series' }).click();
    await field(page, 'Name').fill('Clerk mocks');
    await field(page, 'Price').fill('199');
    await press(page, 'Next');
    await page.getByRole('checkbox', { name: /^Speed maths/ }).click();
    await see(page, '35 questions in all');
    stage.rule({ method: 'POST', path: '*/test-series', lose: true, times: 1 });
    await press(page, 'Publish');
    // Gives a list and not the first match, so a series that was made twice would be seen.
    const made = () =>
      seriesOf(communityBy(stage.platform.service.world, chalk)).filter(({ name }) => name === 'Clerk mocks');
    await stage.until(() => made().length === 1);
    await button(page, 'Publish').and(page.locator(':not([aria-busy="true"])')).waitFor();
    await press(page, 'Publish');
    await see(page, 'It’s out');
    await page.keyboard.press('Escape');
    // The sheet must be gone before the next press, or it could still lie over the button.
    await page.getByText('It’s out').waitFor({ state: 'hidden' });
    await press(page, 'Add a test');
    await page.getByRole('checkbox', { name: /^Fractions/ }).click();
    await press(page, 'Add 1');
    await see(page, 'Fractions and decimals');
    // Tests belong to a series by its product id. Two are expected: the one it began with and the
    // one added later.
    const inIt = () =>
      testsOf(communityBy(stage.platform.service.world, chalk)).filter(
        ({ seriesProductId }) => seriesProductId === made()[0]!.productId,
      );
    await stage.until(() => inIt().length === 2);
    assert.equal(made().length, 1);
    stage.troubles.length = 0;
  },

  'a spoken answer outlasts the end of the app, and is handed in once though its answer was lost': async (
    stage,
  ) => {
    const spoken = demoId('task chalk Say how you solved it');
    const path = `/community/${chalk}/tasks/${spoken}`;
    const page = await stage.openApp({ as: 'member', path, permissions: ['microphone'] });
    await press(page, 'Record');
    // Real time has to pass while recording, or there would be nothing to send.
    await page.waitForTimeout(1500);
    await press(page, 'Stop');
    await button(page, 'Send to Meera').waitFor();
    await stage.quiet();
    await page.reload();
    // Whoever has left meanwhile hears that it did not arrive.
    const body = { code: 'uploads.odd', message: 'Not now' };
    // The failure is held until the member has left the page. Its message must then find them
    // elsewhere, with the name of the task and the words of the service.
    const fail = stage.hold({ method: 'POST', path: '/v1/uploads/files', status: 400, body, times: 1 });
    await press(page, 'Send to Meera');
    await press(page, 'Back');
    await button(page, 'Send to Meera').waitFor({ state: 'hidden' });
    fail();
    await see(page, 'Say how you solved it');
    await see(page, 'Not now');
    // Back on the task, the recording can still be sent: neither the refusal nor leaving has lost
    // it.
    await page.goto(stage.web + path);
    stage.rule({ method: 'POST', path: '*/submissions', lose: true, times: 1 });
    await press(page, 'Send to Meera');
    // Keeps the stored list itself, so the wait below sees the work as soon as it is added.
    const { submissions } = tasksOf(communityBy(stage.platform.service.world, chalk)).find(
      ({ id }) => id === spoken,
    )!;
    await stage.until(() => submissions.length === 1);
    await button(page, 'Send to Meera').and(page.locator(':not([aria-busy="true"])')).waitFor();
    await press(page, 'Send to Meera');
    await see(page, 'You will hear when it is looked at.');
    assert.equal(submissions.length, 1);

    // So does the spoken feedback on it.
    const [sent] = submissions;
    const review = `/community/${chalk}/submissions/${sent!.id}`;
    const meera = await stage.openApp({ as: 'creator', path: review, permissions: ['microphone'] });
    await press(meera, 'Record');
    await meera.waitForTimeout(1500);
    // Uploads are refused until the rules are cleared, so the feedback is still on the phone when
    // the page is reloaded.
    stage.rule({ path: '*/uploads/*', status: 400 });
    await press(meera, 'Add');
    await see(meera, /^0:0\d/);
    await stage.quiet();
    stage.clearRules();
    await meera.reload();
    // The note is stored and its answer lost. Adding it once more after another reload must still
    // leave one, so what marks it as the same note has to outlast the reload.
    stage.rule({ method: 'POST', path: '*/notes', lose: true, times: 1 });
    await press(meera, 'Add');
    await stage.until(() => sent!.notes.length === 1);
    await stage.quiet();
    await meera.reload();
    await press(meera, 'Add');
    await button(meera, 'Record').waitFor();
    assert.equal(sent!.notes.length, 1);
    stage.troubles.length = 0;
  },

  'an answer on paper goes out page by page': async (stage) => {
    const proof = demoId('task chalk Show that √2 is no fraction');
    const page = await stage.openApp({ as: 'member', path: `/community/${chalk}/tasks/${proof}` });
    // Neither page can be uploaded at first. They have to be kept through the reload and sent with
    // the work later.
    stage.rule({ path: '*/uploads/*', status: 400 });
    await pickFiles(button(page, 'From your photos').last(), [PHOTO, { ...PHOTO, name: 'two.png' }]);
    await button(page, 'Try again').waitFor();
    stage.clearRules();
    // The app ends before they have arrived.
    await page.reload();
    await see(page, 'Page 2');
    await press(page, 'Send to Meera');
    await see(page, 'You will hear when it is looked at.');
    const { submissions } = tasksOf(communityBy(stage.platform.service.world, chalk)).find(
      ({ id }) => id === proof,
    )!;
    // The work counts as the second try, so the task must already have one from him in the demo
    // data. One further page beside the first makes the two photos.
    assert.deepEqual([submissions.at(-1)!.attempt, submissions.at(-1)!.moreUploadIds?.length], [2, 1]);

    // Homework has more than one page, too.
    const homework = demoId('task chalk Twenty percentage problems');
    await page.goto(`${stage.web}/community/${chalk}/tasks/${homework}`);
    await pickFiles(button(page, 'From your photos').last(), [PHOTO, { ...PHOTO, name: 'two.png' }]);
    await see(page, 'Page 2');
    await press(page, 'Send to Meera');
    await see(page, 'You will hear when it is looked at.');
    const sent = tasksOf(communityBy(stage.platform.service.world, chalk)).find(({ id }) => id === homework)!;
    assert.equal(sent.submissions.at(-1)!.moreUploadIds?.length, 1);
    stage.troubles.length = 0;
  },

  'a program: made once though its answer was lost, filled, and put out': async (stage) => {
    const creator = await stage.openApp({ as: 'creator', path: `/community/${riverside}/programs/new` });
    const made = () =>
      programsOf(communityBy(stage.platform.service.world, riverside)).filter(
        ({ title }) => title === 'Hill legs',
      );
    await field(creator, 'Name').fill('Hill legs');
    await creator.getByRole('radio', { name: '7 days' }).click();
    // The program is made and its answer lost. The second press has to lead to the same program,
    // which the count below checks.
    stage.rule({ method: 'POST', path: '*/programs', lose: true, times: 1 });
    await press(creator, 'Create');
    await stage.until(() => made().length === 1);
    await button(creator, 'Create').and(creator.locator(':not([aria-busy="true"])')).waitFor();
    await press(creator, 'Create');
    await see(creator, 'Now fill the first day.');
    assert.equal(made().length, 1);

    await pressText(creator, 'Day 1');
    await press(creator, 'Add a move');
    await field(creator, 'Name').fill('Squats');
    await field(creator, 'Sets').fill('3');
    await field(creator, 'Repetitions').fill('12');
    await press(creator, 'Save day');
    await see(creator, 'Day saved');
    // Changed after the day was saved and not saved by hand, so 4 can reach the service only by
    // leaving the page.
    await field(creator, 'Sets').fill('4');
    // The way out saves the day.
    await press(creator, 'Back');
    // The day may have no item yet while this is polled, so a missing one counts as not there yet.
    await stage.until(() => made()[0]!.dayList[0]!.items[0]?.sets === 4);
    await see(creator, '1 of 7 days has something to do');
    await press(creator, 'Publish');
    // One day of seven is filled, so publishing first asks about the empty ones, beginning with
    // day 2.
    await see(creator, 'Day 2 is empty');
    await press(creator, 'Put out these days');
    await stage.until(() => made()[0]!.publishedAt !== null);

    const path = `/community/${riverside}/programs/${made()[0]!.id}`;
    const member = await stage.openApp({ as: 'member', path });
    await press(member, 'Start');
    await see(member, 'Squats');
    // Four sets and not three: the member gets what was saved on the way out.
    await see(member, /4 × 12/);
    await member.getByRole('checkbox', { name: 'Squats' }).click();
    await see(member, 'All done');
    stage.troubles.length = 0;
  },

  'a meal of a plan is exchanged for another': async (stage) => {
    const page = await stage.openApp({
      as: 'manager',
      path: `/community/${demoId('community halka')}/programs`,
    });
    await press(page, 'Today');
    // The radio exchanges the meal and the checkbox marks it as eaten or done. After the reload
    // both must still be set, each on its own.
    await page.getByRole('radio', { name: 'Oats upma' }).click();
    await page.getByRole('checkbox', { name: 'Oats upma' }).click();
    await page.reload();
    await page.getByRole('radio', { name: 'Oats upma', checked: true }).waitFor();
    await page.getByRole('checkbox', { name: 'Oats upma', checked: true }).waitFor();
  },

  'a program is bought, and begins on a Monday': async (stage) => {
    const id = demoId('program riverside sub 60');
    const page = await stage.openApp({ as: 'member', path: `/community/${riverside}/programs/${id}` });
    await press(page, 'Get it for ₹699');
    await leave(await openPayment(page, 'Pay ₹699'), 'Pay');
    await press(page, 'Continue');
    await pressText(page, 'It begins on Mondays.');
    await press(page, 'Later');
    // Days on which the program cannot begin are disabled, so the first one that can be chosen has
    // to be a Monday.
    const monday = page.getByRole('dialog').getByRole('radio', { disabled: false }).first();
    // The name of the day is read before the click, as the choice may close or redraw the dialog.
    const day = (await monday.getAttribute('aria-label'))!;
    await monday.click();
    // The start is stored and its answer lost. No second press follows, so the page has to find
    // out by itself that the program has begun.
    stage.rule({ method: 'POST', path: '*/start', lose: true, times: 1 });
    await press(page, `Start on ${day}`);
    await see(page, `It begins ${day}`);
    await page.reload();
    await see(page, `It begins ${day}`);
    const program = programsOf(communityBy(stage.platform.service.world, riverside)).find(
      (each) => each.id === id,
    )!;
    const { startedOn } = program.runs.get(personId('arjun'))!;
    // Days count from Sunday as 0, so 1 is Monday. It is read in UTC, so the time zone of the
    // machine does not shift it.
    assert.equal(new Date(startedOn).getUTCDay(), 1);
    stage.troubles.length = 0;
  },

  'a check-in arrives though its answer was lost, and its coach’s words show by themselves': async (
    stage,
  ) => {
    const member = await stage.openApp({ as: 'member', path: `${firstRun}/checkin` });
    // The whole box leads into its field.
    await pressText(member, 'kg');
    // Typed with the keyboard and not into a field, which works only if the press above has moved
    // the focus there. The comma is stored as a decimal point: 72,5 becomes 72.5.
    await member.keyboard.type('72,5');
    await member.getByRole('radio', { name: 'Good', exact: true }).click();
    stage.rule({ method: 'POST', path: '*/checkins', lose: true, times: 1 });
    await press(member, 'Send check-in');
    await see(member, 'Your check-in is sent');
    // Takes his last check-in, as the demo data may hold earlier ones.
    const sent = programsOf(communityBy(stage.platform.service.world, riverside))
      .flatMap(({ checkins }) => checkins)
      .findLast((checkin) => checkin.personId === personId('arjun'))!;
    assert.deepEqual([sent.metrics, sent.mood], [{ weight_kg: 72.5 }, 4]);
    await member.goto(`${stage.web}${firstRun}/checkins/${sent.id}`);
    await see(member, 'No reply yet');

    const creator = await stage.openApp({
      as: 'creator',
      path: `/community/${riverside}/programs/checkins`,
    });
    // Two wait for a reply, the new one among them. After the reply below one is left.
    await see(creator, 'To reply · 2');
    await button(creator, 'Reply').first().click();
    await see(creator, '72.5 kg');
    await field(creator, 'Your reply').fill('Half a kilo a week is plenty.');
    await press(creator, 'Add a note for a day');
    await field(creator, 'Day').fill('12');
    await field(creator, 'Note').fill('Walk, and leave out the run.');
    // The phone ends the app, which knows all of it again.
    await creator.reload();
    await press(creator, 'Send reply');
    await see(creator, 'To reply · 1');
    // The member's page has stayed open on the check-in, so the reply comes in live.
    await see(member, 'Half a kilo a week is plenty.');
    // It stands on its day, too.
    await member.goto(`${stage.web}${firstRun}`);
    await see(member, 'Walk, and leave out the run.');
    stage.troubles.length = 0;
  },

  'a check-in takes along a photo that had found no network': async (stage) => {
    const page = await stage.openApp({ as: 'member', path: `${firstRun}/checkin` });
    // Cuts off uploads in the browser itself, so the page meets a failed connection and not an
    // answer that refuses.
    await page.route('**/v1/uploads/files**', (route) => route.abort());
    await pickFiles(button(page, 'Front'), 'service/assets/scenes/indigo-look.webp');
    await see(page, 'The photo didn’t upload. Pick it again.');
    await press(page, 'OK');
    await page.unroute('**/v1/uploads/files**');
    // The photo is not picked again, though the notice asks for it. It has to be uploaded together
    // with the check-in.
    await press(page, 'Send check-in');
    await see(page, 'Meera writes back here.');
    const sent = programsOf(communityBy(stage.platform.service.world, riverside))
      .flatMap(({ checkins }) => checkins)
      .findLast((checkin) => checkin.personId === personId('arjun'))!;
    assert.deepEqual(
      sent.photos.map(({ slot }) => slot),
      ['front'],
    );
    stage.troubles.length = 0;
  },

  'a daily quiz comes into its group when it opens, and is answered there': async (stage) => {
    const creator = await stage.openApp({
      as: 'creator',
      path: `/community/${chalk}/tests/new?kind=daily_quiz`,
    });
    const chat = `/community/${chalk}/groups/${demoId('group chalk daily')}`;
    const member = await stage.openApp({ as: 'member', path: chat });
    await see(member, 'Problem of the day');
    await see(creator, 'Problem of the day');
    await field(creator, 'Question').fill('What is 7 × 8?');
    // Pairs each option with its letter: 54 is A, 56 is B, 58 is C and 64 is D.
    for (const [at, option] of ['54', '56', '58', '64'].entries())
      await field(creator, `Option ${'ABCD'[at]}`).fill(option);
    // Chosen wrongly on purpose, since 7 × 8 is 56. It is put right after the first try has
    // failed.
    await creator.getByRole('radio', { name: 'A is right' }).click();
    stage.rule({ method: 'PATCH', path: '*/tests/*', status: 500, times: 1 });
    await press(creator, 'Set for 7 am');
    // The PATCH is what fails, so whatever was stored before it is already there. The next press
    // must correct that and not make a second question.
    await stage.until(() => stage.calls('PATCH', /\/tests\//).length === 1);
    await button(creator, 'Set for 7 am').and(creator.locator(':not([aria-busy="true"])')).waitFor();
    // A mistake that is seen meanwhile is corrected by the next press.
    await creator.getByRole('radio', { name: 'B is right' }).click();
    await press(creator, 'Set for 7 am');
    const quiz = () =>
      testsOf(communityBy(stage.platform.service.world, chalk)).find(
        ({ title }) => title === 'What is 7 × 8?',
      );
    await stage.until(() => Boolean(quiz()?.publishedAt));
    await see(creator, /^Opens (.+, )?7:00 am$/);
    // Set but not open yet, so the group may not see the question before its time.
    assert.equal(await member.getByText('What is 7 × 8?').count(), 0);

    // Opens the quiz now instead of waiting for the morning. The member's chat then has to show it
    // without a reload.
    quiz()!.opensAt = new Date().toISOString();
    await see(member, 'What is 7 × 8?');
    // An older quiz is open, too; the newest post comes first.
    await button(member, 'Answer now').first().click();
    // The focus must move to the question, so that someone who uses a screen reader hears it
    // first.
    await member.waitForFunction(() => document.activeElement?.textContent === 'What is 7 × 8?');
    await press(member, /58/);
    // The chosen answer and the right one are both named, which tells that a wrong choice was
    // taken as such.
    await see(member, 'C. 58');
    await see(member, 'You');
    await see(member, 'B. 56');
    assert.equal(quiz()!.attempts.length, 1);
    // One question, although setting the quiz took two tries with different answers.
    assert.equal(quiz()!.questions.length, 1);
    stage.troubles.length = 0;
  },

  'questions from a file: nothing is stored before they are looked at, and nothing twice': async (stage) => {
    const circles = demoId('test chalk circles');
    const path = `/community/${chalk}/tests/${circles}/questions`;
    const creator = await stage.openApp({ as: 'creator', path });
    const stored = () =>
      testsOf(communityBy(stage.platform.service.world, chalk)).find(({ id }) => id === circles)!.questions;
    const before = stored().length;
    // Of the five rows three are good: the answer may be a letter, as a, or the text of an option,
    // as 9. The third row has no question, and the last names 7, which is none of its options.
    const sheet = [
      'question,a,b,answer',
      'What is 2 − 7?,-5,5,a',
      'What is 3 × 3?,6,9,9',
      ',1,2,a',
      'What is 1 + 1?,2,3,a',
      'What is 4 + 4?,8,9,7',
    ];
    const buffer = Buffer.from(sheet.join('\n'));
    await pickFiles(button(creator, 'Pick').last(), { name: 'sums.csv', mimeType: 'text/csv', buffer });
    await see(creator, '3 of 5 can be added');
    // Reading the file stores nothing. Questions are added when the button is pressed.
    assert.equal(stored().length, before);
    // The three are stored and the answer is lost. Pressing again must add none of them a second
    // time.
    stage.rule({ method: 'POST', path: '*/import', lose: true, times: 1 });
    await press(creator, 'Add 3 questions');
    await stage.until(() => stored().length === before + 3);
    await button(creator, 'Add 3 questions').and(creator.locator(':not([aria-busy="true"])')).waitFor();
    await press(creator, 'Add 3 questions');
    await see(creator, '3 of 5 added');
    assert.equal(stored().length, before + 3);
    // The first of the three, counted from the end. Its option is still the text -5, so the
    // leading minus was neither changed nor marked.
    assert.deepEqual(stored().at(-3)!.options, ['-5', '5']);
    stage.troubles.length = 0;
  },
};
