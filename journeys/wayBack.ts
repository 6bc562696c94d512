/*
 * Checks where links and invites lead, what the browser's history holds afterwards and what a
 * reload keeps. The journeys open the app at some address, often go through joining or signing in,
 * and then compare the address, the recorded calls or the session storage with what is expected.
 * acceptAndJoin ends on the sign-up page and signInInstead goes on from there, so the two run in
 * that order.
 */
import assert from 'node:assert/strict';

import type { Page } from 'playwright-core';

import { demoId } from '@/service/frame/ids';

import { field, press, pressText, see, showGroupsOf, signIn } from './frame/acts';
import type { Journeys } from './frame/Stage';

const riverside = demoId('community riverside');
const crew = demoId('group riverside crew');
const WIDE = { width: 1280, height: 800 };

/**
 * Compares path and query as one exact string and ignores the host, so '/discover/riverside' does
 * not match while a query is still attached.
 */
const at = (page: Page, path: string) => page.waitForURL((url) => url.pathname + url.search === path);

async function acceptAndJoin(page: Page) {
  await page.getByRole('checkbox').click();
  await press(page, 'Join');
  await page.waitForURL(/sign-up/);
}

async function signInInstead(page: Page) {
  await page.getByRole('link', { name: 'Sign in' }).last().click();
  // The form has to be there before signIn starts to act on it.
  await page.getByRole('button', { name: 'Sign in', exact: true }).waitFor();
  await signIn(page, 'newcomer');
}

/** The browser's Back leads to where the person was before they opened the app. */
async function assertNothingBehind(page: Page) {
  // A new page begins at about:blank, so a single step back gets there only if the app has left
  // one entry in the history.
  await page.goBack();
  assert.equal(page.url(), 'about:blank');
}

export const journeys: Journeys = {
  'the way back: after joining by an invite nothing of the way in is left': async (stage) => {
    for (const viewport of [{ width: 390, height: 844 }, WIDE]) {
      const page = await stage.openApp({ path: `/j/RUN6AM?group=${crew}`, viewport });
      await acceptAndJoin(page);
      await signInInstead(page);
      await field(page, 'Message').waitFor();
      await stage.quiet();
      await assertNothingBehind(page);
    }
    // The record runs over both widths. The newcomer joined in the first round, so the second must
    // not send another request.
    assert.equal(stage.calls('POST', '/v1/join/RUN6AM').length, 1);
  },

  'the way back: the arrow of the first page after an invite leads home': async (stage) => {
    const page = await stage.openApp({ path: '/j/RUN6AM' });
    await acceptAndJoin(page);
    await signInInstead(page);
    await at(page, `/community/${riverside}`);
    await press(page, 'Back');
    await at(page, '/');
    await page.getByRole('tab', { name: 'Feed', exact: true }).waitFor();
  },

  'the way back: a shared link opens once after the sign-in': async (stage) => {
    const page = await stage.openApp({ path: `/riverside/event/${demoId('event riverside long-run')}` });
    await page.getByRole('link', { name: 'Sign in' }).click();
    await signIn(page, 'newcomer');
    await stage.until(() => stage.calls('POST', /\/join$/).length > 0);
    await stage.quiet();
    // Counted once the page is quiet, so that a second loading of the same item would show up
    // here.
    assert.equal(stage.calls('GET', /^\/v1\/me\/items\//).length, 1);
    await assertNothingBehind(page);
  },

  'the way back: a link to something that is gone still leads to its community': async (stage) => {
    const page = await stage.openApp({ path: '/riverside/reel/gone?ref=RUN6AM' });
    await see(page, 'only for members of Riverside Runners');
    await page.getByRole('link', { name: 'Sign in' }).click();
    await signIn(page, 'newcomer');
    await see(page, "isn't open any more");
    await press(page, 'Join Riverside Runners');
    // The code from ?ref=RUN6AM has to outlast both the sign-in and the missing reel to end up in
    // this address.
    await at(page, '/join/RUN6AM');
    await see(await stage.openApp({ path: '/nobody_here/reel/gone' }), 'nothing at this link');
  },

  'the way back: a community’s own link leads to it, also through a sign-in': async (stage) => {
    const page = await stage.openApp({ path: '/Riverside' });
    await see(page, 'Riverside Runners');
    await signIn(page, 'newcomer');
    await at(page, '/discover/riverside');
    await page.goto(`${stage.web}/riverside?reel=r1`);
    await at(page, '/open/reel/r1?handle=riverside');
    await see(page, 'Riverside Runners');
    // '/feed' has the same shape as a community's own link but must open the tab, while an unknown
    // name must end in a message.
    await page.goto(`${stage.web}/feed`);
    await page.getByRole('tab', { name: 'Feed', exact: true, selected: true }).waitFor();
    await page.goto(`${stage.web}/no-such-page`);
    await see(page, 'nothing at this link');
  },

  'the way back: a link to a comment shows it, also on a slow phone': async (stage) => {
    const groupId = demoId('group riverside updates');
    const { messages } = stage.platform.service.world.communities
      .flatMap(({ groups }) => groups)
      .find(({ id }) => id === groupId)!;
    // Posts and comments sit in one list, and a comment names its post in parentId. The address
    // below needs both ids.
    const wanted = messages.find(({ body }) => body?.includes('Then I am looking at tickets'))!;
    const page = await stage.openApp({ as: 'member', viewport: { width: 390, height: 560 } });
    const phone = await page.context().newCDPSession(page);
    // Slows the processor to a quarter of its speed through a Chromium debugging command. Three
    // openings give a badly timed scroll more chances to show.
    await phone.send('Emulation.setCPUThrottlingRate', { rate: 4 });
    for (let opening = 0; opening < 3; opening += 1) {
      await page.goto(
        `${stage.web}/community/${riverside}/groups/${groupId}/post/${wanted.parentId}?comment=${wanted.id}`,
      );
      // It is not enough that the words exist. On a display 560 high they must lie between 60 and
      // 480: a top of 200 with a bottom of 220 passes, a bottom of 500 does not.
      await page.waitForFunction(
        (words) => words.getBoundingClientRect().top > 60 && words.getBoundingClientRect().bottom < 480,
        (await page.getByText('Then I am looking at tickets').elementHandle())!,
      );
    }
    // Whoever answers an alert answers that comment.
    await field(page, 'Add a comment').fill('Which ones?');
    await press(page, 'Send comment');
    await stage.until(() => stage.calls('POST', /\/comments$/).length > 0);
    // Compares the named key alone and ignores the rest of the body.
    assert.partialDeepStrictEqual(stage.calls('POST', /\/comments$/)[0]!.body, { replyToId: wanted.id });
  },

  'the way back: a reload while the SMS is read loses neither sign-up nor invite': async (stage) => {
    const page = await stage.openApp({ path: '/j/RUN6AM' });
    await acceptAndJoin(page);
    await field(page, 'Your name').fill('Tara Menon');
    await field(page, 'Phone number').fill('98100 44009');
    await field(page, 'Password').fill('marigold 22');
    await press(page, 'Create account');
    await field(page, 'Code from the SMS').waitFor();
    // An empty storage would pass the next check without proving anything, so something must be
    // kept there first.
    await page.waitForFunction(() => sessionStorage.length > 0);
    assert.doesNotMatch(await page.evaluate(() => JSON.stringify(sessionStorage)), /marigold/);
    await page.reload();
    await field(page, 'Code from the SMS').fill('123456');
    await page.waitForURL(/set-password/);
    // The password was left out of what is kept, so after the reload it has to be given again.
    await field(page, 'New password').fill('marigold 22');
    await press(page, 'Save password');
    await at(page, `/community/${riverside}`);
    assert.equal(stage.platform.service.world.people.at(-1)!.displayName, 'Tara Menon');
    assert.doesNotMatch(await page.evaluate(() => JSON.stringify(sessionStorage)), /Tara/);
  },

  'the way back: a reload on the way in keeps the community whose link was opened': async (stage) => {
    const page = await stage.openApp({ path: '/riverside' });
    await page.getByRole('button', { name: /Join Riverside Runners/ }).waitFor();
    await page.reload();
    await page.getByRole('button', { name: /Join Riverside Runners/ }).waitFor();
    await signIn(page, 'newcomer');
    await at(page, '/discover/riverside');
  },

  'the way back: a wide window keeps all places, and a photo closes before its chat': async (stage) => {
    const page = await stage.openApp({ as: 'member', viewport: WIDE });
    // More may follow the name after a comma, but no further letters: for 'Me' the pattern takes
    // 'Me' and 'Me, 2 new' but not 'Messages'. Without `selected` the tab is found in either
    // state.
    const place = (name: string, selected?: true) =>
      page.getByRole('tab', { name: new RegExp(`^${name}(,|$)`), selected });
    for (const name of ['Community', 'Feed', 'Me', 'Messages']) {
      await place(name).click();
      await place(name, true).waitFor();
    }
    // The places were visited as Community, Feed, Me, Messages, so two steps back give Me and then
    // Feed.
    for (const name of ['Me', 'Feed']) {
      await page.goBack();
      await place(name, true).waitFor();
    }
    await place('Messages').click();
    await showGroupsOf(page, 'Riverside Runners');
    await pressText(page, 'Morning crew');
    await page.getByRole('button', { name: 'Photo' }).last().click();
    await page.getByRole('dialog').waitFor();
    // Read while the photo is open, because closing it must leave the address of the chat as it
    // is.
    const chat = page.url();
    // The browser stays where it is, for which Playwright would wait.
    await page.goBack({ timeout: 1000 }).catch(() => undefined);
    await page.getByRole('dialog').waitFor({ state: 'detached' });
    assert.equal(page.url(), chat);
  },
};
