/*
 * Plays what a group's team does, through real pages and against a running platform. Each journey
 * opens one or more phones, acts on them by visible names, and then compares the screen with the
 * service's own `world`, which lives in the same process and can be read and changed directly.
 * Failures are staged with `stage.rule` or a page route, and the same press is then repeated to
 * show that nothing typed or sent was lost. Steps within a journey build on each other, so their
 * order matters.
 */
import assert from 'node:assert/strict';

import { callApi } from '@/scripts/lib/callApi';
import { signInOf } from '@/scripts/lib/people';
import { demoId } from '@/service/frame/ids';
import { invitesOf } from '@/service/communities/invites';
import { ruleSetOf } from '@/service/chat/phrases';
import { communityBy } from '@/service/world/access';

import { button, field, press, see } from './frame/acts';
import { chatOf } from './frame/chatActs';
import type { Journeys } from './frame/Stage';

const communityId = demoId('community riverside');
const group = (key: string) => `/community/${communityId}/groups/${demoId(`group riverside ${key}`)}`;
/**
 * Spread into a rule, this fails one matching request. The next one goes through, which the second
 * press in these journeys relies on.
 */
const broken = { status: 500, body: { code: 'internal', message: 'Not now' }, times: 1 };

/**
 * The keys must differ from those of the other journey files, or the runner throws before playing
 * anything. Its word filter matches any part of a key.
 */
export const journeys: Journeys = {
  'group team: settings, an invite, a held post and a removal': async (stage) => {
    const { world } = stage.platform.service;
    const page = await stage.openApp({ as: 'creator', path: `${group('wheels')}/settings` });
    const name = page.getByRole('textbox', { name: 'Name' });
    // The spaces are deliberate: the failed save must leave them in the field as typed, while the
    // saved title shows the name without them.
    await name.fill(' Cyclists ');
    await page.getByRole('radio', { name: 'By invite' }).click();
    stage.rule({ method: 'PATCH', path: '*/groups/*', ...broken });
    await button(page, 'Save changes').click();
    await page.getByText(/Not now|Something went wrong/).waitFor();
    // A failure report quotes the first ten troubles, so those the staged refusal caused are
    // dropped before going on.
    stage.troubles.splice(0);
    assert.equal(await name.inputValue(), ' Cyclists ');
    await button(page, 'Save changes').click();
    await see(page, 'Changes saved');
    await see(page, 'Cyclists · Riverside Runners');

    await page.getByRole('switch', { name: /^Hold posts/ }).click();
    // The switch saves without a button or a message to wait for, so the service is polled until
    // the community has rules of its own. They are fetched again afterwards, because the ones
    // looked at before may have been the defaults.
    const { rules } = await stage
      .until(() => !ruleSetOf(communityBy(world, communityId)).usingDefaults)
      .then(() => ruleSetOf(communityBy(world, communityId)));
    assert.ok(rules.every(({ enabled }) => enabled) && rules.some(({ config }) => config.phrases?.length));

    await button(page, /^Invite people/).click();
    await see(page, 'This link is just for you');
    // The newest invite is the one just made for this page. Taking it before the link is on the
    // screen could pick an older one, or none.
    const member = await stage.openApp({ as: 'member', path: `/j/${invitesOf(world).at(-1)!.code}` });
    await member.waitForURL(`**${group('wheels')}`);
    await member.getByRole('textbox').waitFor();

    await page.goto(`${stage.web}${group('wheels')}/members`);
    await see(page, 'Invited · Joined');
    // A locator looks its element up anew at each use. This one therefore serves for the press,
    // for the proof that the row is gone, and for its return after two more page loads.
    const remove = button(page, 'Remove from group: Arjun Patel');
    await remove.click();
    // Without `exact` the name would also match the row's own button, which begins with the same
    // words.
    await page.getByRole('button', { name: 'Remove from group', exact: true }).click();
    await see(page, 'Arjun Patel was removed');
    assert.equal(await remove.count(), 0);
    // The removed member's phone is neither reloaded nor touched: the notice has to reach it by
    // itself.
    await see(member, 'Only members of this group can see this.');
    await member.close();
    stage.troubles.splice(0);
    await button(page, /^Message: /)
      .first()
      .click();
    await page.waitForURL('**/inbox/*');

    // It was the wrong one.
    await page.goto(`${stage.web}${group('wheels')}/moderation`);
    await button(page, 'Removed members').click();
    await button(page, 'Let them back in').click();
    await see(page, 'Nobody was removed');
    await page.goto(`${stage.web}${group('wheels')}/members`);
    // Being let back in restores the membership itself, with no new invite needed.
    await remove.waitFor();

    await page.goto(`${stage.web}${group('crew')}/moderation`);
    await see(page, 'Has a watched phrase');
    await button(page, /^Mute /).click();
    await button(page, 'Stop posting').click();
    await see(page, ' · Muted until ');
    await button(page, 'Muted members').click();
    await button(page, 'Let post').first().click();
    await button(page, 'Let them post').click();
    await see(page, ' can post again');
    // The wrong one of two buttons.
    await button(page, 'Remove').click();
    await see(page, 'The post was removed');
    // Removing a held post is not final: it can still be approved from the same place, and then
    // leaves nothing waiting.
    await button(page, 'Approve').click();
    await see(page, 'The post is up');
    await see(page, 'Nothing is waiting');
    await page.getByRole('textbox', { name: 'New phrase' }).fill('betting');
    await page.keyboard.press('Enter');
    await button(page, 'Stop watching “lottery”').click();
    const phrases = () =>
      ruleSetOf(communityBy(world, communityId)).rules.flatMap(({ config }) => config.phrases ?? []);
    // Adding and dropping a phrase are two separate saves. While both phrases stand, the joined
    // text holds a comma and does not match, so this waits until both saves have landed.
    await stage.until(() => phrases().join() === 'betting');

    await page.goto(`${stage.web}${group('injuries')}/settings`);
    await page.getByRole('switch', { name: 'Hide members’ names' }).click();
    await see(page, 'From now on. Older posts stay as they are.');
    await button(page, 'Change').click();
    await page.getByRole('radio', { name: /^Everyone chats/ }).click();
    await page.getByRole('radio', { name: 'Anyone' }).click();
    await button(page, 'Save changes').click();
    // Opening a group to anyone is asked about first; the save goes ahead after “Open it”.
    await see(page, /^Everybody in Riverside Runners can then join/);
    await button(page, 'Open it').click();
    await see(page, 'Changes saved');
    assert.equal(chatOf('injuries').kept(stage).joinMode, 'open');
  },

  'group team: a paid group is made free, ends and comes back; a hidden member returns': async (stage) => {
    const page = await stage.openApp({ as: 'creator', path: `${group('squad')}/settings` });
    await button(page, 'Make free').click();
    await see(page, /^Whoever joins can read what members have written/);
    await button(page, 'Make it free').click();
    await see(page, 'The group is free now.');
    // `count` does not wait, so the form must first have taken on the new way of joining. Only
    // then does a missing save button mean that the form sees no unsaved change.
    await page.getByRole('radio', { name: 'Anyone', checked: true }).waitFor();
    assert.equal(await button(page, 'Save changes').count(), 0);

    const squad = chatOf('squad').kept(stage);
    // `squad` is the service's own object, not a copy. Setting its end to now leaves the archiving
    // to the service, and the same object later shows both dates cleared.
    squad.endsAt = new Date().toISOString();
    await stage.until(() => Boolean(squad.archivedAt));
    await page.goto(`${stage.web}${group('squad')}/settings`);
    await button(page, 'Unarchive').click();
    await see(page, /will see it in their chats again/);
    await press(page, 'Unarchive');
    await see(page, 'The group is open again');
    assert.deepEqual([squad.archivedAt, squad.endsAt], [null, null]);

    const { url } = stage.platform;
    const { accessToken: token } = await callApi(url, 'post', '/v1/auth/login', { body: signInOf('member') });
    const at = { communityId, membershipId: demoId('membership riverside 7') };
    // The hiding is done by request, signed in as the member, so that the screen is used only for
    // the way back.
    await callApi(url, 'post', '/v1/communities/{communityId}/members/{membershipId}/hide', {
      token,
      at,
      body: { name: 'Member 107' },
    });
    const member = await stage.openApp({ as: 'member', path: `/community/${communityId}/blocks` });
    stage.rule({ method: 'DELETE', path: '*/hide', ...broken });
    await button(member, 'Unhide').click();
    await see(member, /Not now|Something went wrong/);
    await button(member, 'Unhide').click();
    await see(member, 'You have not hidden anyone');
  },

  'group team: a nudge keeps its own words, and one that breaks off reaches everyone once': async (stage) => {
    const path = `/community/${communityId}/automations/at-risk`;
    const page = await stage.openApp({ as: 'creator', path });
    const colleague = await stage.openApp({ as: 'moderator', path });
    // This opens the colleague's send dialog on five members and leaves it standing. By the time
    // it is confirmed, all five have been nudged from the other phone.
    await button(colleague, 'Nudge 5 members').click();
    await press(page, 'Edit message');
    await field(page, 'Everyone gets this in their own chat with you').fill('The river path is dry again.');
    await press(page, 'Done');
    await see(page, 'The river path is dry again.');
    await page.reload();
    await see(page, 'The river path is dry again.');

    const SEND = /inbox\/threads\/[^/]+\/messages$/;
    let sent = 0;
    // The third POST is cut off inside the browser and never reaches the platform. The counter
    // goes on, so the retries are numbers four to six and pass. The route belongs to this page
    // alone; the colleague's sends are not touched.
    await page.route(SEND, (route) =>
      route.request().method() === 'POST' && ++sent === 3 ? route.abort() : route.fallback(),
    );
    await button(page, 'Nudge 5 members').click();
    await page.getByRole('button', { name: 'Send', exact: true }).click();
    await see(page, 'Those who did not get it are still chosen.');
    stage.troubles.splice(0);
    // Two of five got through, which leaves three chosen for the next press.
    assert.equal(stage.calls('POST', SEND).length, 2);
    await button(page, 'Nudge the 3 you chose').click();
    await page.getByRole('button', { name: 'Send', exact: true }).click();
    await see(page, 'Nudge sent to 3 members');
    await colleague.getByRole('button', { name: 'Send', exact: true }).click();
    await see(colleague, /^Nudged /);
    // Gives a late send from the colleague time to show up before the count.
    await stage.quiet();
    const paths = stage.calls('POST', SEND).map((call) => call.path);
    // Two sends and then three make five, to five different threads. A repeat by the colleague
    // would raise the first number, and a member nudged twice would make the two differ.
    assert.deepEqual([paths.length, new Set(paths).size], [5, 5]);
    await page.reload();
    await page
      .getByText(/Nudged/)
      .nth(4)
      .waitFor();
  },

  'group team: of a thousand quiet members, those in sight are drawn': async (stage) => {
    const member = { displayName: 'Asha Rao', alias: 'Asha', plan: null, quietDays: 20, nudgedAt: null };
    const body = Array.from({ length: 1000 }, (_, at) => ({ ...member, membershipId: `quiet ${at}` }));
    // The list is answered by the rule, so the platform needs no thousand members.
    stage.rule({ method: 'GET', path: '*/insights/at-risk', status: 200, body });
    const path = `/community/${communityId}/automations/at-risk`;
    const page = await stage.openApp({ as: 'creator', path });
    await button(page, 'Nudge 1000 members').waitFor();
    const drawn = await page.getByRole('button', { name: 'Message', exact: true }).count();
    // The button counts all 1000, yet only a screenful of rows may exist in the page. The lower
    // bound rules out an empty list passing.
    assert.ok(drawn > 2 && drawn < 60, `${drawn} drawn`);
  },

  'group team: who is far down in a large group is found by name, and taken out': async (stage) => {
    const { world } = stage.platform.service;
    const community = communityBy(world, communityId);
    const wheels = community.groups.find(({ id }) => id === demoId('group riverside wheels'))!;
    const [model] = world.people;
    // Each runner joins a minute after the one before, from 00:00 to 01:59. The one searched for
    // is number 0, the earliest, and so lies furthest from “Runner 119”, which is in sight at the
    // start.
    for (let at = 0; at < 120; at++) {
      const [personId, alias] = [`runner ${at}`, at === 0 ? 'Zoya Merchant' : `Runner ${at}`];
      const joinedAt = new Date(Date.UTC(2026, 0, 1, 0, at)).toISOString();
      // One runner needs three entries tied by the same id: person, community member and group
      // member. The model is spread first so that the values after it win, and the contact details
      // are emptied so that they are not shared by 121 people.
      world.people.push({
        ...model!,
        id: personId,
        displayName: alias,
        email: null,
        phone: null,
        handle: null,
      });
      community.members.push({
        id: personId,
        personId,
        alias,
        status: 'active',
        joinedAt,
        silencedUntil: null,
      });
      wheels.members.push({ ...wheels.members[0]!, personId, joinedAt });
    }
    const page = await stage.openApp({ as: 'creator', path: `${group('wheels')}/members` });
    await see(page, 'Runner 119');
    const remove = button(page, 'Remove from group: Zoya Merchant');
    // Proves that the row is not drawn before the search; the wait above ensures that the list is
    // there at all.
    assert.equal(await remove.count(), 0);
    await page.getByRole('searchbox', { name: 'Find a member' }).fill('zoya');
    await remove.click();
    await page.getByRole('button', { name: 'Remove from group', exact: true }).click();
    await see(page, 'Zoya Merchant was removed');
    // The search word is still in the field, so with its one match removed the list comes up
    // empty.
    await see(page, 'Nobody has this name.');
    assert.ok(!wheels.members.some(({ personId }) => personId === 'runner 0'));
  },
};
