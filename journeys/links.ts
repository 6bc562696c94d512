/*
 * Journeys that follow a link, code, poster, QR picture or copied address to the place it stands
 * for, for people who are signed out, new or already members. Most of the signed-out ones take the
 * same path: open the link, press to join, sign in with an existing account and land where the
 * link pointed. The wish to join has to survive that detour and then be carried out for the person
 * who made it. The final address and the recorded join requests are the main proof. Some journeys
 * first change the platform's world directly, before the page that depends on it is opened.
 */
import assert from 'node:assert/strict';

import type { Page } from 'playwright-core';
import newCode from 'qrcode-generator';

import type { PersonName } from '@/scripts/lib/people';
import { invitesOf, makeLink } from '@/service/communities/invites';
import { demoId } from '@/service/frame/ids';
import { broughtTo } from '@/service/people/referralPrograms';
import { communityBy, groupBy } from '@/service/world/access';
import { personId } from '@/service/world/people';

import { pickFiles, see, signIn, signOut } from './frame/acts';
import { readStored } from './frame/browserStore';
import type { Journeys, Stage } from './frame/Stage';

/**
 * demoId works the ids out from names, and the same ids serve in paths, in expected requests and
 * in lookups in the world.
 */
const riverside = demoId('community riverside');
const crew = demoId('group riverside crew');
const run = demoId('event riverside long-run');

/**
 * Path and query must match exactly, so a lost ?group= makes the wait time out. Host and fragment
 * are not compared.
 */
const at = (page: Page, path: string) => page.waitForURL((url) => url.pathname + url.search === path);
/**
 * The pattern catches joins by invite, such as /v1/join/RUN6AM, as well as joins of a community or
 * group, whose paths end in /join. An empty list therefore means that no join of either kind was
 * sent since the last forgetCalls.
 */
const posts = (stage: Stage) => stage.calls('POST', /join/).map(({ path, body }) => [path, body]);

/** From a page that offers a new account first. */
async function signInInstead(page: Page, person: PersonName) {
  // The link and the button of the form share their name, so the role tells them apart. Waiting
  // for the button makes sure the form is up before signIn starts to fill it.
  await page.getByRole('link', { name: 'Sign in' }).last().click();
  await page.getByRole('button', { name: 'Sign in', exact: true }).waitFor();
  await signIn(page, person);
}

/**
 * For somebody signed out: the rules are accepted first, and Join then leads to the sign-up page
 * and not into the community. It returns once that page is open, which is where signInInstead has
 * to start.
 */
async function acceptAndJoin(page: Page) {
  await page.getByRole('checkbox').click();
  await page.getByRole('button', { name: 'Join', exact: true }).click();
  await page.waitForURL(/sign-up/);
}

export const journeys: Journeys = {
  'an invite with a group leads through the sign-in into that group': async (stage) => {
    const page = await stage.openApp({ path: `/j/RUN6AM?group=${crew}` });
    await at(page, `/join/RUN6AM?group=${crew}`);
    await acceptAndJoin(page);
    // The rule has no times, so it is not limited to the first attempt. Joining the group fails,
    // yet the person must still be in the community and on the group's page.
    stage.rule({ method: 'POST', path: `/v1/communities/*/groups/*/join`, status: 500, body: {} });
    await signInInstead(page, 'newcomer');
    await at(page, `/community/${riverside}/groups/${crew}`);
    await see(page, 'You’re in Riverside Runners');
    // The order matters: the invite brings the person into the community before the group is asked
    // for. The exact list also shows that the failed group join was not sent again.
    assert.deepEqual(posts(stage), [
      ['/v1/join/RUN6AM', { acceptRules: true, sourceChannel: 'link' }],
      [`/v1/communities/${riverside}/groups/${crew}/join`, { acceptRules: true }],
    ]);

    // Opened a second time, by somebody who is now a member, the same invite has to lead to the
    // group without any new join.
    stage.forgetCalls();
    await page.goto(`${stage.web}/j/RUN6AM?group=${crew}`);
    await at(page, `/community/${riverside}/groups/${crew}`);
    await stage.quiet();
    assert.deepEqual(posts(stage), []);
  },

  'a link into a paid group that is on show nowhere leads members and newcomers to its price': async (
    stage,
  ) => {
    const { world } = stage.platform.service;
    const squad = groupBy(communityBy(world, riverside), demoId('group riverside squad'));
    // This changes the group in the running world itself, so it has to happen before the pages are
    // opened. The invite made next is then the way in to a group that is not listed.
    squad.access.listedOnProfile = false;
    const { code } = makeLink(world, riverside, { channel: 'invite', groupId: squad.id });
    // The query is part of the expected address, because at compares it too.
    const buy = `/buy/${squad.productId}?communityId=${riverside}`;
    const member = await stage.openApp({ as: 'member', path: `/j/${code}` });
    await at(member, buy);
    await see(member, /^Join for ₹/);
    await member.close();
    const newcomer = await stage.openApp({ as: 'newcomer', path: `/j/${code}` });
    await at(newcomer, buy);
    await see(newcomer, /^Join for ₹/);
  },

  'an invite waits for nobody but the person who pressed join': async (stage) => {
    const page = await stage.openApp({ path: '/join/RUN6AM' });
    await acceptAndJoin(page);
    await signInInstead(page, 'newcomer');
    await at(page, `/community/${riverside}`);
    // From here the same browser changes hands: the newcomer signs out and creator2 signs in. A
    // join remembered for the browser and not for the person would be sent again now.
    await page.goto(stage.web);
    await signOut(page);
    stage.forgetCalls();
    await signIn(page, 'creator2');
    await see(page, 'Ledger');
    // A leftover join could go out some time after the start page shows, so the journey waits for
    // quiet before it claims there was none.
    await stage.quiet();
    assert.deepEqual(posts(stage), []);
  },

  'an old poster, whose invite has ended, still leads into a community that is open to all': async (
    stage,
  ) => {
    const page = await stage.openApp({ path: '/j/MELA25' });
    await see(page, 'This invite no longer works');
    await page.getByRole('button', { name: 'See the community' }).click();
    // The ended invite can't be used, so the join starts from the community's own page and needs
    // no code.
    await page.getByRole('button', { name: /^Join Riverside Runners/ }).click();
    await signInInstead(page, 'newcomer');
    await at(page, `/community/${riverside}`);
    stage.troubles.splice(0);
  },

  'the link on a poster leads members, too, to what it was made for': async (stage) => {
    const page = await stage.openApp({ as: 'member', path: '/j/LONGRUN' });
    await see(page, 'The link you opened');
    await page.getByRole('button', { name: 'View', exact: true }).click();
    await at(page, `/community/${riverside}/events/${run}`);
  },

  'in a wide browser an invite opens over the page the person was on': async (stage) => {
    const page = await stage.openApp({
      as: 'newcomer',
      path: '/me',
      viewport: { width: 1280, height: 800 },
    });
    // A locator looks the text up anew whenever it is used, so this one serves both for the invite
    // appearing and for it going away.
    const told = page.getByText('Your request is with the creator');
    const openInvite = async () => {
      await page.getByRole('textbox').fill('TADKA1');
      await page.getByRole('button', { name: 'Open', exact: true }).click();
      await told.waitFor();
    };
    await page.getByRole('button', { name: /^Join a community/ }).click();
    await openInvite();
    // At 1280 pixels the invite lies over the page, so the address must stay as it was.
    await at(page, '/paste-link');
    await page.getByRole('button', { name: 'Cancel' }).last().click();
    await told.waitFor({ state: 'detached' });

    await openInvite();
    // Going back before the window is up would leave the page instead of closing the window.
    await page.locator('[role=dialog][aria-modal=true]').waitFor();
    // It only closes the window: the browser then tells of no other page.
    await page.goBack({ timeout: 1000 }).catch(() => undefined);
    await told.waitFor({ state: 'detached' });
    await at(page, '/paste-link');
    // One more step back reaches /me, which shows that the closed invites left no entries of their
    // own in the history.
    await page.goBack();
    await at(page, '/me');

    // At 500 pixels the same input opens a page of its own. The code typed as TADKA1 stands in its
    // address in small letters.
    await page.setViewportSize({ width: 500, height: 800 });
    await page.goForward();
    await openInvite();
    await at(page, '/join/tadka1');
  },

  'a link to what is for members, or for a group, leads on to the way in': async (stage) => {
    const page = await stage.openApp({ as: 'newcomer', path: `/community/${riverside}/events` });
    await page.getByRole('button', { name: 'See the community' }).click();
    await page.getByRole('button', { name: 'Join', exact: true }).waitFor();

    // An address that was copied from the bar shows what it leads to.
    await page.goto(new URL(`/community/${riverside}/events/${run}`, page.url()).href);
    // The members' address of the event gives way to the open one, where a newcomer finds a button
    // to join.
    await page.waitForURL('**/open/event/**');
    await page.getByRole('button', { name: /^Join/ }).first().waitFor();

    const squad = `/community/${riverside}/groups/${demoId('group riverside squad')}`;
    // This person belongs to the community but not to the paid group, so the address of a post
    // inside it must lead to the group's way in, with its price.
    const member = await stage.openApp({ as: 'member', path: `${squad}/post/${run}` });
    await see(member, 'Only members of this group can see this.');
    await member.getByRole('button', { name: 'See the group' }).click();
    await at(member, `${squad}/join`);
    await see(member, /₹/);
  },

  'whoever presses "Join" at the copied address of a members’ page is in, and on that page': async (
    stage,
  ) => {
    const page = await stage.openApp({ path: `/community/${riverside}/events` });
    await page.getByRole('button', { name: /^Join Riverside Runners/ }).click();
    await signInInstead(page, 'newcomer');
    await see(page, 'Sunday long run');
    await at(page, `/community/${riverside}/events`);
    // Exactly one join may be sent, although the person passes through the sign-in and comes back
    // to the page.
    assert.equal(stage.calls('POST', `/v1/communities/${riverside}/join`).length, 1);
  },

  'whoever presses "Join" at the copied address of a community is in, also when that takes long': async (
    stage,
  ) => {
    // The join takes two seconds, so the person can be back at the community before it is
    // answered. The page must still end up showing what members see.
    stage.rule({ method: 'POST', path: `/v1/communities/${riverside}/join`, delayMs: 2000 });
    const page = await stage.openApp({ path: `/community/${riverside}` });
    await page.getByRole('button', { name: /^Join Riverside Runners/ }).click();
    await signInInstead(page, 'newcomer');
    await at(page, `/community/${riverside}`);
    await see(page, 'Morning crew');
  },

  'whoever presses "Join" at the copied address of a community is in, also when the list of theirs comes late':
    async (stage) => {
      // The app is opened once just to have a page: an init script takes effect from the next
      // load, so the address under test is visited after it is in place.
      const page = await stage.openApp();
      // The platform has answered before they joined; the answer is on its way until after it.
      await page.addInitScript(() => {
        // The real fetch is kept before it is replaced; calling window.fetch inside the new
        // function would call itself without end.
        const ask = window.fetch;
        let late = true;
        window.fetch = async (asked, ...more) => {
          const answer = await ask(asked, ...more);
          // Just the first answer for the list of communities is held back. The flag falls before
          // the wait, so a second request passes freely: if the first is answered at 0 ms and the
          // second at 300 ms, the second arrives first and the outdated one follows at 700 ms.
          if (!late || !answer.url.endsWith('/v1/me/communities')) return answer;
          late = false;
          await new Promise((resolve) => setTimeout(resolve, 700));
          return answer;
        };
      });
      await page.goto(`${stage.web}/community/${riverside}`);
      await page.getByRole('button', { name: /^Join Riverside Runners/ }).click();
      await signInInstead(page, 'newcomer');
      await at(page, `/community/${riverside}`);
      // The late list, which does not have the new community yet, must not turn the person back
      // into an outsider.
      await see(page, 'Morning crew');
    },

  'a community’s own link shows what is inside, and whoever presses "Join" there is in': async (stage) => {
    const page = await stage.openApp({ path: '/riverside' });
    await see(page, 'Inside');
    await page.getByRole('button', { name: /^Join Riverside Runners/ }).click();
    await signInInstead(page, 'newcomer');
    await at(page, `/community/${riverside}`);
    assert.equal(stage.calls('POST', `/v1/communities/${riverside}/join`).length, 1);

    // Its page was read before anybody could tell who is in.
    const member = await stage.openApp({ path: '/riverside' });
    await see(member, 'Inside');
    // The sign-in happens on a page that was already drawn for a stranger, so its button has to
    // change from joining to opening the community.
    await signIn(member, 'member');
    await member.getByRole('button', { name: 'Open community' }).waitFor();
    stage.calm();
  },

  'a link to an event waits for the sign-in and then joins the free community': async (stage) => {
    const page = await stage.openApp({ path: `/riverside/events/${run}` });
    await see(page, /come straight back/);
    await signInInstead(page, 'newcomer');
    const join = `/v1/communities/${riverside}/join`;
    // Nobody presses Join in this journey: the sign-in alone must send the request. It may go out
    // after the sign-in returns, so the count is waited for.
    await stage.until(() => stage.calls('POST', join).length === 1);
    await see(page, 'You joined Riverside Runners');

    const other = await stage.openApp({ path: `/riverside/events/${run}` });
    // The first join of the second person gets no answer, and they still have to be told that they
    // joined.
    stage.rule({ method: 'POST', path: join, lose: true, times: 1 });
    await signInInstead(other, 'creator2');
    await see(other, 'You joined Riverside Runners');
  },

  'who looks at the community first still comes through the friend who shared its event': async (stage) => {
    const [code, referrerId] = ['FRIEND1', personId('arjun')];
    const { world } = stage.platform.service;
    // The friend's invite is put straight into the world before the page opens, so the code in
    // ?ref= is known when the link is read.
    invitesOf(world).push({ code, communityId: riverside, referrerId });
    const page = await stage.openApp({ as: 'newcomer', path: `/riverside/event/${run}?ref=${code}` });
    await page.getByRole('button', { name: /Riverside Runners/ }).click();
    await page.getByRole('button', { name: 'Join', exact: true }).click();
    await at(page, `/community/${riverside}`);
    // The person left the event and joined from the community's page, and the code must still
    // count. The full comparison allows one pair: arjun brought pooja, and nobody else is
    // credited.
    assert.deepEqual(
      broughtTo(world, riverside).map((friend) => [friend.referrerId, friend.personId]),
      [[referrerId, personId('pooja')]],
    );
  },

  'a creator is shown to everyone, and their communities wait for the sign-in': async (stage) => {
    const page = await stage.openApp({ path: '/meera' });
    await page.getByRole('link', { name: 'Route maps' }).waitFor();
    await page.getByRole('button', { name: /Riverside Runners/ }).click();
    await see(page, 'Meera Joshi · 224 members');
    await signInInstead(page, 'newcomer');
    // The community pressed before the sign-in is opened after it, by its short name. Further
    // down, joining from the creator's page leads to the same community by its id.
    await at(page, '/discover/riverside');
    await page.getByRole('button', { name: /^Meera Joshi/ }).click();
    await see(page, 'Creator · @meera');
    await page.getByRole('button', { name: 'Join', exact: true }).first().click();
    await page.waitForURL(`**/discover/${riverside}`);
    await page.goto(`${stage.web}/meera`);
    await see(page, 'Creator · @meera');
  },

  'a pasted word is tried as invite, community and creator': async (stage) => {
    const page = await stage.openApp({ as: 'member', path: '/paste-link' });
    const field = page.getByRole('textbox');
    // Clears the record, fills in the text and waits for the result before it reads the paths, so
    // the list belongs to this text. There is no press: typing is enough to start the search.
    const asked = async (text: string, shown: string | RegExp) => {
      stage.forgetCalls();
      await field.fill(text);
      await see(page, shown);
      return stage.calls('GET', /join|handle|creators/).map(({ path }) => path);
    };
    const none = /couldn’t find a community/;
    // A plain word is put in small letters and tried in a fixed order, and the message comes after
    // all three have failed: AB12 is asked for as invite ab12, then as community, then as creator.
    assert.deepEqual(await asked('AB12', none), [
      '/v1/join/ab12',
      '/v1/communities/handle/ab12',
      '/v1/public/creators/ab12',
    ]);
    // A leading @ marks a name, so no invite may be asked for. A text with a space, as in the next
    // check, is not looked up at all.
    assert.ok(!(await asked('@River.Side', none)).some((path) => path.startsWith('/v1/join')));
    assert.deepEqual(await asked('ab cd', none), []);
    await asked('Come and run! https://zelmora.example/j/RUN6AM see you', 'Riverside Runners');
    // The invite is still asked for first, even though the word ends up at a community.
    assert.deepEqual((await asked('OLD123', 'Ledger'))[0], '/v1/join/old123');
    await asked('Run with us! https://zelmora.app/riverside?ref=AB12', 'Riverside Runners');
  },

  'a picture of a QR code leads to its invite': async (stage) => {
    const page = await stage.openApp({ as: 'newcomer', path: '/scan-join' });
    const pick = async (text: string) => {
      // Type 0 lets the library choose the smallest size that holds the text; M is the level of
      // error correction.
      const code = newCode(0, 'M');
      code.addData(text);
      code.make();
      // Cells of 8 pixels with a margin of 32 leave four cells of white around the code, the quiet
      // zone a QR reader expects. The picture comes as a data URL, so the part after the comma is
      // the base64 to decode.
      const buffer = Buffer.from(code.createDataURL(8, 32).split(',')[1]!, 'base64');
      await pickFiles(page.getByRole('button', { name: 'Pick a photo' }), {
        name: 'code.gif',
        mimeType: 'image/gif',
        buffer,
      });
    };
    await pick('ab cd');
    await see(page, /couldn’t find a community/);
    // The second picture is picked on the same page, so a failed one must not block the next.
    await pick('https://zelmora.example/j/TADKA1');
    await see(page, 'Your request is with the creator');
    await at(page, '/join/tadka1');
  },

  'new people pick topics in their own order': async (stage) => {
    // Decoded, then is //elsewhere.example, which a browser would take as another host. The
    // journey has to end at /discover instead.
    const page = await stage.openApp({ as: 'newcomer', path: '/topics?then=%2F%2Felsewhere.example' });
    const next = page.getByRole('button', { name: 'Next' });
    // force skips the wait for the button to be enabled, so the click is made although no topic is
    // chosen. It must not lead on, since the topics are still needed below.
    await next.click({ force: true });
    // Travel is pressed twice and so taken off again: Cooking, Travel, Careers becomes Cooking,
    // Careers. The stored list keeps the order of choosing.
    for (const topic of ['Cooking', 'Travel', 'Careers', 'Travel'])
      await page.getByRole('checkbox', { name: topic }).click();
    await next.click();
    await page.waitForURL(/\/discover$/);
    assert.equal(await readStored(page, 'zelmora.interests'), '["cooking","careers"]');
  },
};
