/*
 * Lets two people work on the same thing and checks that neither loses words or overwrites unread
 * ones. One works in the page, while the other acts through callApi with a token from another, or
 * is played by changing the stored object directly. The stored objects are live, so the same
 * reference shows what the page's requests have done. The order carries the meaning: the page
 * loads and usually takes typed words first, then the colleague's change lands, then the page
 * saves. Where both touched the same words, the first save shows the colleague's version and a
 * second one goes through. Other journeys withdraw a right midway, or leave a form, and look for
 * the typed words.
 */
import assert from 'node:assert/strict';

import { callApi } from '@/scripts/lib/callApi';
import { type PersonName, signInOf } from '@/scripts/lib/people';
import { eventsOf } from '@/service/events/storedEvents';
import { demoId } from '@/service/frame/ids';
import { DAY_MS, later } from '@/service/frame/indiaDays';
import type { LoggedRequest } from '@/service/frame/requestLog';
import { setStatus } from '@/service/money/StoredOrder';
import { orderBy } from '@/service/money/storedOrders';
import { batchesOf } from '@/service/batches/storedBatches';
import { reportOrdersOf } from '@/service/consults/storedConsults';
import { allCourses } from '@/service/courses/storedCourses';
import { productsOf } from '@/service/market/storedProducts';
import { demoProductId } from '@/service/market/demoProductList';
import { programsOf } from '@/service/programs/storedPrograms';
import { tasksOf } from '@/service/tasks/storedTasks';
import { communityBy } from '@/service/world/access';
import { personId } from '@/service/world/people';

import { button, field, look, press, pressText, see } from './frame/acts';
import type { Journeys, Stage } from './frame/Stage';

const communityId = demoId('community riverside');
const community = `/community/${communityId}`;

/**
 * Hands out the stored community itself, so changes to its team, groups or tasks take effect on
 * the platform at once.
 */
const riverside = ({ platform }: Stage) => communityBy(platform.service.world, communityId);

/** Somebody at another phone. */
async function another({ platform }: Stage, person: PersonName) {
  // The sign-in goes straight to the platform and not through the page, so the page keeps its own
  // session.
  const answer = await callApi(platform.url, 'post', '/v1/auth/login', { body: signInOf(person) });
  return { api: platform.url, token: answer.accessToken };
}

export const journeys: Journeys = {
  'colleagues: who corrects an event’s name keeps its new price and place, and guests hear of one move':
    async (stage) => {
      const trek = eventsOf(riverside(stage)).find(
        ({ id }) => id === demoId('event riverside monsoon-trek'),
      )!;
      // Gives the first ticket to the person who signs in as the member further down, so that news
      // for the event's guests reaches them.
      trek.tickets[0]!.personId = personId('arjun');
      const manager = await another(stage, 'manager');
      const change = (body: object) =>
        callApi(manager.api, 'patch', '/v1/communities/{communityId}/events/{eventId}', {
          token: manager.token,
          at: { communityId, eventId: trek.id },
          body,
        });
      const page = await stage.openApp({ as: 'creator', path: `${community}/events/manage` });
      await see(page, trek.title);
      await stage.quiet();
      // The creator's list is old by now.
      const tiers = trek.tiers.map((tier) => ({ ...tier, pricePaise: 999_900 }));
      // The list in the page was loaded before this price, so the form opened from it starts with
      // an outdated one. 999,900 paise are 9,999 rupees.
      await change({ tiers });
      await button(page, new RegExp(`^${trek.title}`)).click();
      await press(page, 'Edit event');
      await field(page, 'Name').fill('Monsoon walk');
      // A second change lands while the form is open. Saving may therefore send on only what was
      // altered in it, the name; the old price or place would undo the manager's work.
      await change({ location: 'Gate 4' });
      await press(page, 'Save');
      await stage.until(() => trek.title === 'Monsoon walk');
      assert.deepEqual([trek.location, trek.tiers[0]!.pricePaise], ['Gate 4', 999_900]);

      const guest = await another(stage, 'member');
      const { notifications } = await callApi(guest.api, 'get', '/v1/me/notifications', {
        token: guest.token,
      });
      // The event was changed three times, in price, place and name, yet the guest's list holds a
      // single notice of it.
      assert.equal(notifications.filter(({ type }) => type === 'event.changed').length, 1);
    },

  'colleagues: a product’s description and a group’s name leave the rest as it stands, and no words are written over unread':
    async (stage) => {
      const torch = productsOf(riverside(stage)).find(
        ({ id }) => id === demoProductId('riverside', 'torch'),
      )!;
      const page = await stage.openApp({
        as: 'creator',
        path: `${community}/market/manage/new-product?productId=${torch.id}`,
      });
      await field(page, 'Description').fill('Bright for an hour.');
      // Set after the form has loaded: a save that sent every field would put the former price
      // back.
      torch.pricePaise = 99_900;
      await button(page, 'Save changes').click();
      await see(page, 'Changes saved');
      assert.deepEqual([torch.description, torch.pricePaise], ['Bright for an hour.', 99_900]);

      const wheels = riverside(stage).groups.find(({ id }) => id === demoId('group riverside wheels'))!;
      await page.goto(`${stage.web}${community}/groups/${wheels.id}/settings`);
      await field(page, 'Name').fill('Cyclists');
      // The same for a group: the form still holds the earlier setting while only the name is
      // edited.
      wheels.settings.screenshotBlock = true;
      await button(page, 'Save changes').click();
      await see(page, 'Changes saved');
      assert.deepEqual([wheels.name, wheels.settings.screenshotBlock], ['Cyclists', true]);

      await field(page, /^What it is about/).fill('Sundays at six.');
      // This time both have written the same field, so leaving the rest alone is not enough: one
      // text would replace the other.
      wheels.description = 'Sundays at seven, from the fountain.';
      await button(page, 'Save changes').click();
      await see(page, 'It now says: Sundays at seven, from the fountain.');
      // The first save has changed nothing in the store; it only brought the colleague's words
      // into sight.
      assert.equal(wheels.description, 'Sundays at seven, from the fountain.');
      // Once the notice has been seen and closed, the same button writes the creator's own words.
      await page
        .getByLabel(/^Somebody else/)
        .getByRole('button', { name: 'Close' })
        .click();
      await button(page, 'Save changes').click();
      await stage.until(() => wheels.description === 'Sundays at six.');
    },

  'colleagues: whoever corrects a planned post second reads what the first has written': async (stage) => {
    const groupId = demoId('group riverside race-day');
    // A post without publishedAt is still planned; the exclamation marks let the journey fail here
    // if the demo data holds none.
    const post = riverside(stage)
      .groups.find(({ id }) => id === groupId)!
      .messages.find(({ publishedAt }) => !publishedAt)!;
    const farhan = await another(stage, 'manager');
    const page = await stage.openApp({ as: 'creator', path: `${community}/groups/${groupId}` });
    await button(page, 'Edit').click();
    const words = page.getByRole('dialog').getByRole('textbox');
    await words.fill('Bibs at 7:45.');
    // Lands after the dialog has taken the old text, so the save below rests on words that are no
    // longer current.
    await callApi(
      farhan.api,
      'patch',
      '/v1/communities/{communityId}/groups/{groupId}/messages/{messageId}',
      {
        token: farhan.token,
        at: { communityId, groupId, messageId: post.id },
        body: { body: 'Bibs at 7:15, and a chair.' },
      },
    );
    await button(page, 'Save').click();
    await see(page, 'Bibs at 7:15, and a chair.');
    // The manager's text must still be stored after the first save, with the dialog open for
    // another try.
    assert.equal(post.body, 'Bibs at 7:15, and a chair.');
    await words.fill('Bibs at 7:45, and a chair.');
    // The platform takes this change in, but its answer does not reach the page, and only this
    // once. The next save therefore meets its own words in the store and must not take them for a
    // colleague's.
    stage.rule({ method: 'PATCH', path: '*/messages/*', lose: true, times: 1 });
    await button(page, 'Save').click();
    await stage.until(() => post.body === 'Bibs at 7:45, and a chair.');
    // Its answer was lost.
    await button(page, 'Save').click();
    // The dialog closes on the repeated save, which shows that it counted as done.
    await words.waitFor({ state: 'detached' });
    await see(page, 'Bibs at 7:45, and a chair.');
  },

  'colleagues: what a helper had planned names its hour, and goes out then once somebody of the team has saved it':
    async (stage) => {
      const groupId = demoId('group riverside race-day');
      const here = riverside(stage);
      const post = here.groups
        .find(({ id }) => id === groupId)!
        .messages.find(({ publishedAt }) => !publishedAt)!;
      const { scheduledAt } = post;
      post.authorId = personId('sunita');
      // Runs after the author has been replaced, because the filter reads the new authorId. Off
      // the team, the author counts as a helper whose post needs somebody's consent.
      here.team = here.team.filter(({ personId: who }) => who !== post.authorId);
      const page = await stage.openApp({ as: 'creator', path: `${community}/groups/${groupId}` });
      await see(page, /^Waits for you · \w+ \d+ \w+, 9:00 AM$/);
      await button(page, 'Edit').click();
      // Saved without any edit: the act of saving is itself the consent.
      await button(page, 'Save').click();
      await see(page, /^Goes out \w+ 9:00 AM$/);
      // The post is neither sent at once nor moved: publishedAt stays null and the planned hour is
      // the one read before.
      assert.deepEqual([post.publishedAt, post.scheduledAt], [null, scheduledAt]);
    },

  'colleagues: a note that two write on one piece of work keeps the words of both in sight': async (
    stage,
  ) => {
    const at = { communityId, requestId: demoId('work request riverside rohit in_progress') };
    // Without this right the colleague's call further down could not write the notes.
    riverside(stage)
      .team.find(({ personId: id }) => id === personId('sunita'))!
      .permissions.push('orders.manage');
    const sunita = await another(stage, 'moderator');
    const page = await stage.openApp({ as: 'creator', path: `${community}/work/${at.requestId}` });
    await field(page, 'My notes').fill('Only on Tuesdays.');
    await callApi(sunita.api, 'patch', '/v1/communities/{communityId}/work-requests/{requestId}/notes', {
      token: sunita.token,
      at,
      body: { creatorNotes: 'No hills before February.' },
    });
    await press(page, 'Save: My notes');
    await see(page, 'No hills before February.');
    // Both texts are in sight now: the colleague's on the page, the creator's still in the field.
    // Only the second save replaces the stored note.
    assert.equal(await field(page, 'My notes').inputValue(), 'Only on Tuesdays.');
    await press(page, 'Save: My notes');
    await see(page, 'Saved');
  },

  'leaving: a poll, a call’s note and a new module ask before typed words are lost': async (stage) => {
    // Opened in the chat first, so that Back on the poll page has somewhere to go.
    const page = await stage.openApp({
      as: 'creator',
      path: `${community}/groups/${demoId('group riverside crew')}`,
    });
    // Tries to leave, waits for the question and declines. The callers then read the field to see
    // that the words are still there.
    async function stays(leave: string) {
      await press(page, leave);
      await see(page, 'Leave without saving?');
      await press(page, 'Keep editing');
    }
    await page.goto(`${stage.web}${community}/groups/${demoId('group riverside crew')}/poll`);
    await field(page, 'Question').fill('Where next?');
    await stays('Back');
    assert.equal(await field(page, 'Question').inputValue(), 'Where next?');

    await page.goto(`${stage.web}${community}/events/manage/bookings?view=edit`);
    await press(page, /Neha/);
    await press(page, 'About this call');
    await field(page, 'Your note').fill('Heels');
    // A form closed with its own button has to ask just as a page left with Back does.
    await stays('Close');
    assert.equal(await field(page, 'Your note').inputValue(), 'Heels');

    await page.goto(`${stage.web}${community}/courses/${demoId('course riverside five-weeks')}/edit`);
    await press(page, 'Add module');
    await field(page, 'Module name').fill('Hills');
    await stays('Close');
    // After staying once, leaving in earnest must work too: the form goes, and the button that
    // opened it can be pressed again.
    await press(page, 'Close');
    await press(page, 'Leave');
    await field(page, 'Module name').waitFor({ state: 'detached' });
    await pressText(page, 'Add module');
  },

  'colleagues: two who answer one paid question read each other before anything is lost': async (stage) => {
    const order = reportOrdersOf(riverside(stage)).find(({ status }) => status === 'in_progress')!;
    const sunita = riverside(stage).team.find(({ personId: id }) => id === personId('sunita'))!;
    // The colleague needs this right for both calls below, the draft and the delivery.
    sunita.permissions.push('consult.manage');
    const { api, token } = await another(stage, 'moderator');
    const at = { communityId, orderId: order.id };
    const one = '/v1/communities/{communityId}/report-orders/{orderId}';
    const page = await stage.openApp({ as: 'creator', path: `${community}/expert-qa/answer` });
    const words = field(page, 'Your answer');

    await see(page, 'What Neha Kulkarni told you');
    await words.fill('Run the first half slowly.');
    // Saved while the creator's words are only typed, so the page does not know of this draft yet.
    await callApi(api, 'put', `${one}/draft`, { token, at, body: { answer: 'A long plan' } });
    await press(page, 'Save draft');
    await see(page, 'A long plan');
    // The first press left the colleague's draft in place and showed it; pressing again, with the
    // draft now read, overwrites it.
    assert.equal(order.draft, 'A long plan');
    await press(page, 'Save draft');
    await stage.until(() => order.draft === 'Run the first half slowly.');

    await words.fill('Run the first half slowly, then push.');
    // The same clash once more, now with an answer that has already gone out: the first send shows
    // it, the second replaces it.
    await callApi(api, 'post', `${one}/deliver`, { token, at, body: { feedback: 'Sunita’s plan' } });
    await press(page, 'Send answer');
    await see(page, 'Sunita’s plan');
    assert.equal(order.feedback, 'Sunita’s plan');
    await press(page, 'Send answer');
    await stage.until(() => order.feedback === 'Run the first half slowly, then push.');
    await words.waitFor({ state: 'detached' });
  },

  'colleagues: two who look at one piece of work read each other before anything is lost': async (stage) => {
    const task = tasksOf(riverside(stage)).find(({ submissions }) => submissions.length > 0)!;
    const sent = task.submissions.find(({ status }) => status === 'submitted')!;
    // Fixes the scale, so that the colleague's 7 reads as "7 of 10 points".
    task.maxScore = 10;
    riverside(stage)
      .team.find(({ personId: id }) => id === personId('sunita'))!
      .permissions.push('submissions.review');
    const { api, token } = await another(stage, 'moderator');
    const page = await stage.openApp({ as: 'creator', path: `${community}/submissions/${sent.id}` });
    await field(page, 'To sum up').fill('Lean forward.');
    // One press raises the creator's score from nothing to 1, the value that the last wait of this
    // journey expects.
    await press(page, 'Out of +');
    await callApi(api, 'post', '/v1/communities/{communityId}/submissions/{submissionId}/score', {
      token,
      at: { communityId, submissionId: sent.id },
      body: { status: 'returned', score: 7, note: 'Shorter steps.' },
    });
    await press(page, 'Give back');
    await see(page, /7 of 10 points\s+Shorter steps\./);
    // The creator's 1 and "Lean forward." are held back until the colleague's verdict has been
    // shown and closed.
    assert.deepEqual([sent.score, sent.note], [7, 'Shorter steps.']);
    await press(page, 'Close');
    await press(page, 'Give back');
    await stage.until(() => sent.note === 'Lean forward.' && sent.score === 1);
  },

  'colleagues: two who answer one check-in keep what they have typed in sight': async (stage) => {
    const club = riverside(stage);
    club.team.find(({ personId: id }) => id === personId('sunita'))!.permissions.push('programs.manage');
    // Takes the first check-in that has no reply yet, since only there can two people both be the
    // first to answer.
    const checkin = programsOf(club)
      .flatMap(({ checkins }) => checkins)
      .find(({ coachReply }) => !coachReply)!;
    const { api, token } = await another(stage, 'moderator');
    const page = await stage.openApp({
      as: 'creator',
      path: `${community}/programs/checkins/${checkin.id}`,
    });
    await field(page, 'Your reply').fill('Walk after dinner.');
    await callApi(api, 'post', '/v1/communities/{communityId}/checkins/{checkinId}/reply', {
      token,
      at: { communityId, checkinId: checkin.id },
      body: { reply: 'Eat less rice.', adjustments: [] },
    });
    await press(page, 'Send reply');
    await see(page, 'Eat less rice.');
    // The colleague's reply is shown, and the creator's own words stay in the field instead of
    // being cleared.
    assert.equal(await field(page, 'Your reply').inputValue(), 'Walk after dinner.');
    // The refused reply is part of the journey, so the list of troubles is emptied before the
    // stage looks at it.
    stage.troubles.length = 0;
  },

  'colleagues: who loses the right to write courses while writing keeps their words': async (stage) => {
    const { course } = allCourses(stage.platform.service.world).find(
      ({ community: home }) => home.id === communityId,
    )!;
    const page = await stage.openApp({ as: 'manager', path: `${community}/courses/${course.id}/settings` });
    await field(page, 'Course name').fill('Slowly to 5K');
    const grant = riverside(stage).team.find(({ role }) => role === 'content_manager')!;
    // The right is taken away in the store itself and not by a call, so the page learns of it only
    // when its save is refused.
    grant.permissions = grant.permissions.filter((right) => right !== 'courses.manage');
    await press(page, 'Save');
    // The refusal has the page read the course again, as a learner.
    await page.getByRole('alert').filter({ visible: true }).first().waitFor();
    await stage.quiet();
    stage.troubles.length = 0;
    assert.equal(await field(page, 'Course name').inputValue(), 'Slowly to 5K');
    // A fresh load shows that the right is truly gone; the words survived only because the open
    // form was kept.
    await page.reload();
    await see(page, 'Your role doesn’t include this');
  },

  'colleagues: who loses the right to run programs while writing a day keeps their words': async (stage) => {
    const id = demoId('program riverside first 5k');
    const grant = riverside(stage).team.find(({ role }) => role === 'content_manager')!;
    const { permissions } = grant;
    // Lends the right in a new array and leaves the original untouched, so that putting the
    // original back below is what takes it away again.
    grant.permissions = [...permissions, 'programs.manage'];
    const page = await stage.openApp({ as: 'manager', path: `${community}/programs/${id}/edit/1` });
    const tip = field(page, 'A tip for the day');
    await tip.fill('Drink first.');
    grant.permissions = permissions;
    await press(page, 'Save day');
    await page.getByRole('alert').filter({ visible: true }).first().waitFor();
    await stage.quiet();
    stage.troubles.length = 0;
    assert.equal(await tip.inputValue(), 'Drink first.');
  },

  'colleagues: who loses the right to review while writing about sent work keeps their words': async (
    stage,
  ) => {
    const school = communityBy(stage.platform.service.world, demoId('community chalk'));
    const [sent] = tasksOf(school).flatMap(({ submissions }) => submissions);
    const page = await stage.openApp({
      as: 'manager',
      path: `/community/${school.id}/submissions/${sent!.id}`,
    });
    const closing = field(page, 'To sum up');
    await closing.fill('Check the sign in line two.');
    // The page has to be subscribed before the role changes, or the news of it would go out
    // unheard.
    await stage.until(() => stage.calls('POST', '/v1/realtime/subscribe').length > 0);
    await stage.quiet();
    const creator = await another(stage, 'creator');
    // Earlier requests for the person's communities or screens would otherwise satisfy the wait
    // after the change.
    stage.forgetCalls();
    // The new role holds posts.manage alone, so reviewing is no longer allowed while the page is
    // still open on the sent work. Nothing is saved here: the page has to hear of the change by
    // itself.
    await callApi(creator.api, 'patch', '/v1/communities/{communityId}/team/{grantId}', {
      token: creator.token,
      at: { communityId: school.id, grantId: personId('farhan') },
      body: { role: 'content_manager', permissions: ['posts.manage'], groupIds: [] },
    });
    await stage.until(() => stage.calls('GET', /^\/v1\/me\/(communities|screens)/).length > 0);
    await stage.quiet();
    stage.troubles.length = 0;
    assert.equal(await closing.inputValue(), 'Check the sign in line two.');
  },

  'colleagues: who is taken off the team while writing in a chat keeps their words in sight': async (
    stage,
  ) => {
    const channel = riverside(stage).groups.find(({ type }) => type === 'broadcast')!;
    const creator = await another(stage, 'creator');
    // Two people, two kinds of chat: the manager writes in a broadcast group, the moderator in an
    // inbox chat. Each is taken off the team in turn.
    for (const [as, who, chat] of [
      ['manager', 'farhan', `groups/${channel.id}`],
      ['moderator', 'sunita', `inbox/${demoId('chat riverside neha')}`],
    ] as const) {
      // Clears the first person's subscriptions, which would otherwise pass for those of the
      // second.
      stage.forgetCalls();
      const page = await stage.openApp({ as, path: `${community}/${chat}` });
      const words = page.getByRole('textbox').filter({ visible: true }).last();
      await words.fill('We meet at the east gate.');
      // A page may subscribe to several channels. The wait is for one that begins with "user:",
      // the person's own, and a chat's channel is not enough.
      const hearsAlerts = ({ body }: LoggedRequest) =>
        (body as { channel: string }).channel.startsWith('user:');
      await stage.until(() => stage.calls('POST', '/v1/realtime/subscribe').some(hearsAlerts));
      await stage.quiet();
      stage.forgetCalls();
      // The grant is addressed by the person's id, and the call is made by the creator, since the
      // page belongs to the one who is removed.
      await callApi(creator.api, 'delete', '/v1/communities/{communityId}/team/{grantId}', {
        token: creator.token,
        at: { communityId, grantId: personId(who) },
      });
      await stage.until(() => stage.calls('GET', /^\/v1\/me\/(communities|screens)/).length > 0);
      await stage.quiet();
      stage.troubles.length = 0;
      assert.equal(await words.inputValue(), 'We meet at the east gate.');
    }
  },

  'colleagues: whoever cancels an event that a colleague has put off meanwhile reads its new day first':
    async (stage) => {
      const trek = eventsOf(riverside(stage)).find(
        ({ id }) => id === demoId('event riverside monsoon-trek'),
      )!;
      const page = await stage.openApp({ as: 'creator', path: `${community}/events/manage/${trek.id}` });
      await press(page, /^Cancel (trip|event)$/);
      // Start and end move together by seven days, so the event keeps its length. It happens while
      // the question is already open, so the creator has the old day before them.
      for (const time of ['startsAt', 'endsAt'] as const) trek[time] = later(trek[time], 7 * DAY_MS);
      // Looks inside the dialog only, because the button behind it bears the same name.
      const confirm = () => press(page.getByRole('dialog'), /^Cancel (trip|event)$/);
      await confirm();
      await see(page, /It has been moved to/);
      // The first yes was given to the old day and must not count; the second comes after the new
      // one has been read.
      assert.equal(trek.status, 'published');
      await confirm();
      await stage.until(() => trek.status === 'cancelled');
    },

  'colleagues: whoever deletes an empty module reads of the lessons that a colleague has written there since':
    async (stage) => {
      const { course } = allCourses(stage.platform.service.world).find(
        ({ community: home }) => home.id === communityId,
      )!;
      const [module] = course.modules;
      // Empties the stored array in place and keeps its lessons, so that the page opens on a
      // module without any. The same array gets them back below, as if a colleague had just
      // written them.
      const written = module!.lessons.splice(0);
      const path = `${community}/courses/${course.id}/module/${module!.id}`;
      const page = await stage.openApp({ as: 'creator', path });
      await see(page, 'No lessons yet');
      module!.lessons.push(...written);
      await press(page, 'More');
      await pressText(page, 'Delete module');
      // The page still shows an empty module, yet the question must give the current number: with
      // three lessons written it says "Its 3 lessons".
      await see(page, `Its ${written.length} lessons will be deleted too. This can’t be undone.`);
      await press(page.getByRole('dialog'), 'Cancel');
      // After the refusal nothing is deleted, and the page has caught up with the lessons.
      await see(page, written[0]!.title);
    },

  'colleagues: whoever ships a parcel that a colleague has just shipped leaves its tracking number as it is':
    async (stage) => {
      const order = orderBy(stage.platform.service.world, demoId('order riverside packed'));
      const path = `${community}/market/manage/orders/${order.id}`;
      const page = await stage.openApp({ as: 'creator', path });
      await field(page, 'Courier').fill('India Post');
      await field(page, 'Tracking number').fill('EN12');
      // The same person signs in a second time, as if at another device; what counts is that the
      // page does not know of the parcel's number.
      const { api, token } = await another(stage, 'creator');
      await callApi(api, 'put', '/v1/communities/{communityId}/market/manage/orders/{orderId}/tracking', {
        token,
        at: { communityId, orderId: order.id },
        body: { courier: 'Delhivery', number: 'DL77' },
      });
      await press(page, 'Mark as shipped');
      await see(page, 'This parcel has been sent meanwhile.');
      await see(page, 'Delhivery · DL77');
      // EN12, typed before the parcel was sent, must not replace the number under which it is
      // already travelling.
      assert.equal(order.parcel?.tracking?.number, 'DL77');
    },

  'colleagues: whoever looks up a tracking number comes back to the one that a colleague has sent meanwhile':
    async (stage) => {
      const order = orderBy(stage.platform.service.world, demoId('order riverside packed'));
      const path = `${community}/market/manage/orders/${order.id}`;
      const page = await stage.openApp({ as: 'creator', path });
      await field(page, 'Courier').fill('India Post');
      await look(page, 'away');
      // Number and status change in the store while the page is away, so only a fresh look after
      // the return can reveal them.
      order.parcel!.tracking = { courier: 'Delhivery', number: 'DL77', url: null };
      setStatus(order, 'shipped');
      await page.clock.install();
      // Playwright reads this as minutes and seconds, so ten minutes pass. The clock has to be
      // installed first, or it could not be moved.
      await page.clock.fastForward('10:00');
      await look(page, 'back');
      await see(page, 'Delhivery · DL77');
    },

  'colleagues: a content manager puts a paid batch on sale, and nobody asks for their papers': async (
    stage,
  ) => {
    const page = await stage.openApp({ as: 'manager', path: `${community}/batches/new` });
    await field(page, 'Name').fill('Hills before breakfast');
    for (const choice of ['Mon', '4 weeks'])
      await page.getByText(choice, { exact: true }).filter({ visible: true }).click();
    // The dialog is confirmed as it opens, so the batch starts on the day that it offers.
    await button(page, /^First day/).click();
    await press(page.getByRole('dialog'), 'Done');
    await field(page, 'Fee').fill('900');
    await press(page, 'Publish');
    // Looks the batch up at every call, as it does not exist until Publish has gone through.
    const made = () => batchesOf(riverside(stage)).find(({ name }) => name === 'Hills before breakfast');
    await stage.until(() => made() !== undefined);
    // The fee is typed in rupees and stored in paise: 900 becomes 90,000. The batch must also be
    // out of its draft state.
    assert.deepEqual([made()!.feePaise, made()!.draft], [90_000, false]);
    // Counted only once the batch is stored, since a request for papers would have to show in
    // answer to publishing.
    assert.equal(await page.getByText('Verify to sell').filter({ visible: true }).count(), 0);
  },
};
