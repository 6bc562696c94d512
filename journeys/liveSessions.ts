/*
 * Plays live sessions through with several people at once: a host, members who watch, and helpers.
 * Pages are driven as a person would, while the stored sessions, products, events and courses are
 * read or changed directly to set a scene or to check a result. Where a page has to notice a
 * change by itself, its clock is installed and run on by 21 seconds, and a visible text tells that
 * the new state has arrived.
 */
import assert from 'node:assert/strict';

import { asInIndia } from '@/contract/agreed/indiaDates';
import { callApi } from '@/scripts/lib/callApi';
import { signInOf } from '@/scripts/lib/people';
import { coursesOf } from '@/service/courses/storedCourses';
import { eventsOf } from '@/service/events/storedEvents';
import { demoId } from '@/service/frame/ids';
import { productsOf } from '@/service/market/storedProducts';
import { liveSessionsOf } from '@/service/video/storedLive';
import { communityBy, membershipOf } from '@/service/world/access';
import { voiceNote } from '@/service/world/demoFiles';
import { personId } from '@/service/world/people';

import { button, field, press, pressText, see } from './frame/acts';
import type { Journeys } from './frame/Stage';

const riverside = `/community/${demoId('community riverside')}`;

export const journeys: Journeys = {
  'a live session that is planned from abroad begins at the hour of India that was picked': async (stage) => {
    // The browser's zone is far from India, so an hour taken in local time would be found out. 8
    // pm in New York is 5:30 or 6:30 in the morning of the 16th in India, depending on summer
    // time, and the match at the end would fail.
    const host = await stage.openApp({
      as: 'creator',
      path: `${riverside}/live/new`,
      timezoneId: 'America/New_York',
    });
    await field(host, 'What is it about?').fill('Evening questions');
    await host.getByRole('radio', { name: 'Later' }).click();
    await button(host, /^Schedule for · India time/).click();
    // A day of next month is ahead whatever today is, so the 15th can be picked on any date.
    await press(host, 'Next month');
    await host.getByRole('radio', { name: /\b15\b/ }).click();
    await press(host, 'Done');
    await field(host, /1–12$/).fill('8');
    await field(host, /0–59$/).fill('00');
    await host.getByRole('radio', { name: 'pm', exact: true }).click();
    await press(host, 'Done');
    await press(host, 'Schedule');
    await see(host, 'It’s out');
    const planned = liveSessionsOf(communityBy(stage.platform.service.world, demoId('community riverside')));
    const { scheduledAt } = planned.find(({ title }) => title === 'Evening questions')!;
    assert.match(asInIndia(scheduledAt!), /-15T20:00$/);
  },

  'a live session: what members say and a tip whose answer is lost reach the host, once; its end reaches them':
    async (stage) => {
      const host = await stage.openApp({ as: 'creator', path: `${riverside}/live/new` });
      await press(host, 'Go live');
      await see(host, 'Say what it is about.');
      await field(host, 'What is it about?').fill('Your race questions');
      await press(host, 'Go live');
      await button(host, 'End the session').waitFor();
      await see(host, 'Stream key');

      // The host's page has moved on to the session by now, and its path is where the member
      // joins.
      const page = await stage.openApp({ as: 'member', path: new URL(host.url()).pathname });
      await field(page, 'Add a comment').fill('Which shoes in the rain?');
      await press(page, 'Send comment');
      await see(host, 'Which shoes in the rain?');
      // On a laptop it stands beside the film: below, there is room for a line or two.
      await page.setViewportSize({ width: 1280, height: 800 });
      const line = page.getByText('Which shoes in the rain?').filter({ visible: true }).first();
      // The window is 1280 wide, so a left edge beyond 640 puts the line in the right half, beside
      // the film.
      await page.waitForFunction((said) => said!.getBoundingClientRect().x > 640, await line.elementHandle());

      // Only the first tip loses its answer. The second, sent further down, goes through
      // undisturbed.
      stage.rule({ method: 'POST', path: '/v1/live/*/tips', lose: true, times: 1 });
      // A film is what people turn their phones for.
      await page.setViewportSize({ width: 740, height: 360 });
      await press(page, 'Send a tip');
      await page.setViewportSize({ width: 390, height: 844 });
      await field(page, 'Add a message').fill('Thank you, Meera');
      await press(page, 'Send 20 credits');
      await see(page, '20 credits are on their way. Thank you!');
      await press(page, 'Done');
      await see(host, 'Thank you, Meera');
      // Counted before the second tip is sent, so the number speaks of the first one alone.
      assert.equal(stage.calls('POST', /\/tips$/).length, 1);
      await press(page, 'Send a tip');
      await press(page, 'Send 20 credits');
      await press(page, 'Done');
      // nth(1) is the second match: both tips have to stand there, each with its 20 credits.
      await page.getByText('20 credits', { exact: true }).nth(1).waitFor();
      // What was said can be deleted, not what was given.
      assert.equal(await button(page, /^Delete: /).count(), 2);

      // A helper who only watches is not asked whether to end it for everybody.
      const helper = await stage.openApp({ as: 'moderator', path: riverside });
      // The community was opened first, so there is a page to go back to when the helper leaves.
      await helper.goto(host.url());
      await button(helper, 'End the session').waitFor();
      await press(helper, 'Back');
      await button(helper, 'End the session').waitFor({ state: 'detached' });

      await press(host, /^Hide what Arjun/);
      // Another one may have come up under the thumb.
      await host.getByRole('dialog').getByText('“Which shoes in the rain?”').waitFor();
      await host.getByRole('dialog').getByRole('button', { name: 'Hide' }).click();
      await page.getByText('Which shoes in the rain?').waitFor({ state: 'detached' });

      // For the host, Back does not simply leave: it brings up a dialog, and the session is ended
      // from there.
      await press(host, 'Back');
      await see(host, 'You are live');
      await host.getByRole('dialog').getByRole('button', { name: 'End the session' }).click();
      await see(page, 'This session has ended');
      // The session is over, and what was said with the tip must still be readable when its page
      // is loaded afresh.
      await host.goto(page.url());
      await see(host, 'Thank you, Meera');
    },

  'a live session: its film is back after a failure, and gone after a ban': async (stage) => {
    const { url: api, service } = stage.platform;
    const communityId = demoId('community riverside');
    const community = communityBy(service.world, communityId);
    const torch = productsOf(community).find(({ name }) => name === 'Head torch')!;
    // The stock serves as a signal. The product is pinned to the session, so "Sold out" comes and
    // goes on the page as the session is read again.
    torch.stock = 0;
    const { accessToken: token } = await callApi(api, 'post', '/v1/auth/login', {
      body: signInOf('creator'),
    });
    const shows = { groupId: null, pinnedProductId: torch.id, saveToModuleId: null };
    const body = { title: 'Torches on', tipsEnabled: false, notifyMembers: false, ...shows };
    const at = { communityId };
    const path = '/v1/communities/{communityId}/live';
    const { id, playbackUrl } = await callApi(api, 'post', path, { token, at, body });

    // The film's address fails before the page is opened, so the player meets the failure on its
    // first try.
    stage.rule({ path: new URL(playbackUrl!).pathname, drop: true });
    const page = await stage.openApp({ as: 'member', path: `${riverside}/live/${id}` });
    await page.clock.install();
    // Loaded again under the installed clock, so that the page's timers are set by it and runFor
    // can move them.
    await page.reload();
    await see(page, 'Sold out');
    await page.waitForFunction(() => document.querySelector('video')?.error);
    stage.clearRules();
    torch.stock = 20;
    await page.clock.runFor(21_000);
    await page.getByText('Sold out').waitFor({ state: 'detached' });
    // readyState is 0 until something of the film is known, so any other value shows that it has
    // loaded after the failure.
    await page.waitForFunction(() => document.querySelector('video')?.readyState);
    // Each look at the session may sign its address anew, with which the film would stand still.
    const source = () => page.evaluate(() => document.querySelector('video')!.src);
    const first = await source();
    // Puts another asset under the running session. "Sold out" then tells that the page has read
    // the session since; without that sign the addresses could be compared too early and would
    // match for no reason.
    liveSessionsOf(community).find((each) => each.id === id)!.assetId = voiceNote(3).assetId;
    torch.stock = 0;
    await page.clock.runFor(21_000);
    await see(page, 'Sold out');
    assert.equal(await source(), first);

    // The ban is addressed to the membership in this community, not to the person, so its id is
    // looked up first.
    const { id: membershipId } = membershipOf(community, personId('arjun'))!;
    await callApi(api, 'patch', '/v1/communities/{communityId}/members/{membershipId}', {
      token,
      at: { communityId, membershipId },
      body: { action: 'ban', hours: 24 },
    });
    await page.clock.runFor(21_000);
    await page.locator('video').waitFor({ state: 'detached' });
  },

  'a live session: whoever waits for an event that is held by a link now reads so': async (stage) => {
    const community = communityBy(stage.platform.service.world, demoId('community riverside'));
    const event = eventsOf(community).find(({ id }) => id === demoId('event riverside form-clinic'))!;
    // Free tiers without a limit on seats let the member join straight away, with no payment in
    // between.
    const tiers = event.tiers.map((tier) => ({ ...tier, pricePaise: 0, seats: null }));
    Object.assign(event, { kind: 'online', delivery: 'live', seats: null, tiers });
    const page = await stage.openApp({ as: 'member', path: `${riverside}/events/${event.id}` });
    await press(page, 'Join live');
    await see(page, /^The session plays right here/);
    await page.clock.install();
    await page.reload();
    await see(page, /^The session plays right here/);
    // The stored event is changed while the page waits on it, and the page has to find out without
    // a reload.
    event.delivery = 'link';
    await page.clock.runFor(21_000);
    await see(page, /^It is not held here any more/);
    stage.troubles.length = 0;
  },

  'a live session: started in a paid group, it is for those who have paid for that': async (stage) => {
    const squad = demoId('group riverside squad');
    const host = await stage.openApp({ as: 'creator', path: `${riverside}/groups/${squad}` });
    await press(host, 'Attach');
    await press(host, /^Go live/);
    await see(host, 'Only members of this group can watch.');
    await field(host, 'What is it about?').fill('Before the hills');
    await press(host, 'Go live');
    await button(host, 'End the session').waitFor();
    const member = await stage.openApp({ as: 'member', path: new URL(host.url()).pathname });
    // The session's own address is not enough: a member outside the paid group gets the offer to
    // join.
    await see(member, 'Join to see this');
    stage.troubles.length = 0;
  },

  'a live session: its film comes to the course that was made for it, which has no parts yet': async (
    stage,
  ) => {
    const course = coursesOf(communityBy(stage.platform.service.world, demoId('community riverside')))[0]!;
    course.modules = [];
    const host = await stage.openApp({ as: 'creator', path: `${riverside}/live/new` });
    await field(host, 'What is it about?').fill('Thursday reading');
    await press(host, 'More options');
    await press(host, /^Save the film to a course/);
    await host.getByRole('radio', { name: course.title }).click();
    await press(host, 'Go live');
    await press(host, 'End the session');
    // The button on the page and the one that confirms have the same name, so the second press is
    // bound to the dialog.
    await press(host.getByRole('dialog'), 'End the session');
    await see(host, 'This session has ended');
    // The course began without modules, so exactly one lesson over all of them means that a part
    // was made for the film and nothing else was added.
    const films = course.modules.flatMap(({ lessons }) => lessons.map(({ title }) => title));
    assert.deepEqual(films, ['Thursday reading']);

    // A helper who may not write courses could not go live with an empty one.
    course.modules = [];
    const helper = await stage.openApp({ as: 'moderator', path: `${riverside}/live/new` });
    await press(helper, 'More options');
    await press(helper, /^Save the film to a course/);
    // Counting does not wait. Another course has to be in the list first, or a list not yet drawn
    // would pass as one without the empty course.
    await helper.getByRole('radio', { name: 'Your first half marathon' }).waitFor();
    assert.equal(await helper.getByRole('radio', { name: course.title }).count(), 0);
    stage.troubles.length = 0;
  },

  'a live session that was planned for the wrong hour is called off': async (stage) => {
    const path = `${riverside}/live/${demoId('live riverside race-week')}`;
    const member = await stage.openApp({ as: 'member', path });
    await see(member, 'Race week: ask me anything');
    await press(member, 'Remind me');
    await see(member, 'Reminder on');
    const host = await stage.openApp({ as: 'creator', path });
    await press(host, 'Call it off');
    await host.getByRole('dialog').getByRole('button', { name: 'Call it off' }).click();
    // The member's page was open all along and is not reloaded, so the news has to reach it there.
    for (const page of [host, member]) await see(page, 'It did not take place at this time.');
    // The alert leads to what comes next.
    await member.goto(`${stage.web}/notifications`);
    await pressText(member, 'Race week: ask me anything');
    await member.waitForURL('**/hub/live?*');
  },
};
