/*
 * Drives the app in a browser to check where presses, links and Back lead, and what a tab still
 * holds when somebody returns to it. A journey opens its pages through the stage, then alternates
 * acts with waits for an address, a lit tab or some words, so that a step starts once the one
 * before has shown its effect. Where the screen alone cannot set the scene, a journey changes the
 * service's world directly or calls its API while the page stays open.
 */
import assert from 'node:assert/strict';

import type { Page } from 'playwright-core';

import { callApi } from '@/scripts/lib/callApi';
import { signInOf } from '@/scripts/lib/people';
import { demoId } from '@/service/frame/ids';
import { signIns } from '@/service/world/people';

import { field, press, pressText, see, showGroupsOf } from './frame/acts';
import { readKeptSession } from './frame/browserStore';
import type { Journeys, Stage } from './frame/Stage';

const riverside = demoId('community riverside');
const crew = demoId('group riverside crew');

/**
 * Leaves out the origin and the hash, so a comparison holds on whatever host and port the stage
 * serves the app.
 */
const addressOf = (page: Page) => {
  const { pathname, search } = new URL(page.url());
  return pathname + search;
};
/**
 * Path and query must match to the letter: a leftover parameter keeps this waiting until it times
 * out.
 */
const arrive = (page: Page, address: string) =>
  page.waitForURL((url) => url.pathname + url.search === address);
/**
 * A name must be followed by a comma or the end, so "Me" finds "Me" or "Me, 2 new" but not
 * "Messages". It enters the pattern unescaped, so pass plain words.
 */
const place = (page: Page, name: string) => page.getByRole('tab', { name: new RegExp(`^${name}(,|$)`) });
const lit = async (page: Page, name: string) => {
  await page.getByRole('tab', { name: new RegExp(`^${name}(,|$)`), selected: true }).waitFor();
};

/** The person has neither a password nor Google: this phone is the only way in. */
function forgetPassword(stage: Stage) {
  const { phone } = signInOf('member');
  const person = stage.platform.service.world.people.find((one) => one.phone === phone)!;
  // Written straight into the service's record of the person, so a page that is already open is
  // not told of it by this step.
  person.password = null;
  person.google = null;
}

export const journeys: Journeys = {
  'the five places, and the way back through them': async (stage) => {
    for (const as of ['member', 'creator'] as const) {
      const page = await stage.openApp({ as });
      await lit(page, 'Home');
      const names = await page.getByRole('tablist').first().getByRole('tab').allInnerTexts();
      // A tab's text may have lines above its name, such as a count: "3\nFeed" gives "Feed". The
      // order of the tabs is compared too.
      assert.deepEqual(
        names.map((name) => name.split('\n').at(-1)),
        ['Home', 'Feed', 'Community', 'Messages', 'Me'],
      );
    }
    const page = stage.pages[0]!;
    // This order makes the history that is walked back below: from Me to Messages, then to Feed.
    for (const name of ['Feed', 'Messages', 'Me']) {
      await place(page, name).click();
      await lit(page, name);
    }
    await page.goBack();
    await lit(page, 'Messages');
    await page.goBack();
    await lit(page, 'Feed');

    // None of these addresses is a tab itself. Opened directly, each must light the tab that it
    // belongs under.
    for (const [path, name] of [
      ['/studio', 'Me'],
      ['/reels', 'Feed'],
      ['/archived', 'Messages'],
      ['/activity', 'Home'],
    ] as const) {
      await page.goto(stage.web + path);
      await lit(page, name);
    }
  },

  'a link to home leads into the community it names, and back home': async (stage) => {
    const page = await stage.openApp({ as: 'member', path: `/?id=${riverside}&groupId=${crew}` });
    await arrive(page, `/community/${riverside}/groups/${crew}`);
    await see(page, 'blue water can');
    await page.getByRole('button', { name: 'Back', exact: true }).click();
    // The address must be bare again. With the ids still in it, home would lead into the community
    // once more.
    await arrive(page, '/');
    await lit(page, 'Home');
  },

  'a page keeps the places in reach, and a press on one leaves it behind': async (stage) => {
    const page = await stage.openApp({ as: 'newcomer' });
    await place(page, 'Community').click();
    // The name may come from a label alone; the filter also asks for "Find" in the button's own
    // text, which passes over one that shows no words.
    await page.getByRole('button', { name: 'Find communities' }).filter({ hasText: 'Find' }).click();
    await arrive(page, '/discover?tab=communities');
    await lit(page, 'Home');
    await page.getByRole('button', { name: 'Search communities and creators' }).click();
    await page.getByRole('searchbox').fill('chalk');
    await see(page, 'Chalk & Talk Maths');
    // With the visible filter, "detached" means that no visible match is left, so a hidden copy
    // elsewhere in the document does not hold this up. It shows that the search narrowed the list,
    // not just that it found something.
    await page.getByText('Riverside Runners').filter({ visible: true }).waitFor({ state: 'detached' });
    await place(page, 'Me').click();
    await lit(page, 'Me');
    await page.goBack();
    // Back may lead to either of these, but not to the discover page, which the press on the tab
    // has left behind.
    await page.waitForURL(({ pathname }) => ['/', '/community'].includes(pathname));
  },

  'someone new starts a community of their own': async (stage) => {
    const page = await stage.openApp({ as: 'newcomer', path: '/me' });
    await page.getByRole('button', { name: /Start a community/ }).click();
    await page.getByRole('textbox', { name: 'Name', exact: true }).fill('Riverside');
    await page.getByRole('radio', { name: /Art, craft/ }).click();
    // No address has been typed yet, so the one being refused was made from the name.
    await see(page, 'This address is taken');
    await page.getByRole('textbox', { name: 'Web address' }).fill('Sunday Sketchers');
    await press(page, 'Next');
    await press(page, 'Next');
    await press(page, /^Create/);
    await arrive(page, '/');
    await see(page, 'Riverside is open');
  },

  'signing in stops the deletion of an account, and home says so': async (stage) => {
    const page = await stage.openApp({ path: '/sign-in' });
    const { phone, password } = signIns.find(({ who }) => who === 'about to leave')!;
    await page.getByRole('textbox', { name: 'Phone number' }).fill(phone!);
    await page.getByRole('textbox', { name: 'Password' }).fill(password!);
    await page.getByRole('button', { name: 'Sign in', exact: true }).click();
    await see(page, 'Your account won’t be deleted');
    await page.getByRole('button', { name: 'Close' }).click();
    await page.getByText('Your account won’t be deleted').waitFor({ state: 'detached' });
  },

  'a tab rests under a chat and is itself again afterwards': async (stage) => {
    const page = await stage.openApp({ as: 'member', path: '/messages' });
    await showGroupsOf(page, 'Riverside Runners');
    await page.getByRole('button', { name: /Morning crew/ }).click();
    await arrive(page, `/community/${riverside}/groups/${crew}`);
    // Gives the tab under the chat time to come to rest. Going back at once would show no more
    // than that a tab still awake answers.
    await page.waitForTimeout(1000);
    await page.goBack();
    // Pressed without opening the community's groups again: the list has to come back unfolded as
    // it was left.
    await page.getByRole('button', { name: /Tea after the run/ }).click();
    await see(page, 'Idlis are in the steel box');
    await page.waitForTimeout(1000);
    await page.getByRole('button', { name: 'Back', exact: true }).click();
    await arrive(page, '/messages');
    await lit(page, 'Messages');
  },

  'a tab that was left is out of reach, and comes back where it was, with what is new': async (stage) => {
    // The window is low so that "Sign out" has to be scrolled to; its place on the screen then
    // stands for how far the tab was scrolled.
    const page = await stage.openApp({ as: 'member', path: '/me', viewport: { width: 390, height: 480 } });
    const signOut = page.getByRole('button', { name: 'Sign out' });
    await signOut.scrollIntoViewIfNeeded();
    const scrolledTo = await signOut.boundingBox();
    // A handle keeps hold of this very element, where a locator would search again later. The
    // focus below has to be tried on the element that was left behind.
    const button = await signOut.elementHandle();
    // From here on the page's timers follow a clock that the journey can push forward, so eleven
    // seconds pass without waiting for them.
    await page.clock.install();
    await place(page, 'Messages').click();
    await showGroupsOf(page, 'Riverside Runners');
    await see(page, 'Tea after the run');
    // Focusing an element that is out of reach does nothing, and the check after it reads that the
    // focus did not land there.
    await button!.focus();
    assert.equal(await button!.evaluate((it) => it === document.activeElement), false);

    await place(page, 'Me').click();
    await lit(page, 'Me');
    await page.clock.fastForward(11_000);
    assert.deepEqual(await signOut.boundingBox(), scrolledTo);
    const { url } = stage.platform;
    const { accessToken: token } = await callApi(url, 'post', '/v1/auth/login', {
      body: signInOf('creator'),
    });
    // Sent while Me is in front, so Messages has to catch up on it when it is shown again.
    await callApi(url, 'post', '/v1/communities/{communityId}/groups/{groupId}/messages', {
      token,
      at: { communityId: riverside, groupId: crew },
      body: { kind: 'text', body: 'The ghat steps are wet', attachments: [] },
    });
    await place(page, 'Messages').click();
    await see(page, 'The ghat steps are wet');

    await page.clock.fastForward(11_000);
    await place(page, 'Me').click();
    await lit(page, 'Me');
    assert.deepEqual(await signOut.boundingBox(), scrolledTo);
    // It wakes a moment after it is shown.
    while ((await signOut.boundingBox())!.y < 480) await place(page, 'Me').click();
  },

  'a window that grows and shrinks keeps its page': async (stage) => {
    const page = await stage.openApp({ as: 'member', viewport: { width: 1280, height: 800 } });
    await see(page, 'Riverside Runners');
    await place(page, 'Messages').click();
    await see(page, 'Pick a chat');
    await showGroupsOf(page, 'Riverside Runners');
    await page.getByRole('button', { name: /Morning crew/ }).click();
    await see(page, 'written down');
    // In a wide window the open chat stands in the query, as "g:" and the group's id with the
    // colon encoded, and the path stays that of the list.
    await arrive(page, `/messages?open=g%3A${crew}`);
    const rail = await place(page, 'Messages').boundingBox();
    assert.ok(rail && rail.x < 240 && rail.width < 240, 'the places stand at the side');

    // This mark lives as long as the document does. Finding it at the end shows that no resize or
    // step back loaded the page anew.
    await page.evaluate(() => Object.assign(window, { isSame: true }));
    await field(page, 'Message').fill('Half a sent');
    await page.setViewportSize({ width: 390, height: 800 });
    // Where two no longer fit, the open chat goes on by itself, and Back leads to its list.
    await arrive(page, `/community/${riverside}/groups/${crew}`);
    assert.equal(await field(page, 'Message').inputValue(), 'Half a sent');
    await page.setViewportSize({ width: 1280, height: 800 });
    await see(page, 'Riverside Runners');
    await page.setViewportSize({ width: 390, height: 800 });
    assert.equal(await field(page, 'Message').inputValue(), 'Half a sent');
    await page.goBack();
    // In a window 800 high, a top edge beyond 700 means that the tabs lie at the bottom. Without a
    // box the value is 0, so the loop goes on waiting.
    const atTheBottom = async () => ((await place(page, 'Messages').boundingBox())?.y ?? 0) > 700;
    while (!(await atTheBottom())) await page.waitForTimeout(50);
    await lit(page, 'Messages');
    assert.equal(await page.evaluate(() => 'isSame' in window), true);
    assert.equal(addressOf(page), `/messages?open=g%3A${crew}`);
  },

  'in another language, home says its times in that language too': async (stage) => {
    const page = await stage.openApp({ as: 'member' });
    const clocks = page.getByText(/^(\d+:\d\d [ap]m|Yesterday)$/).filter({ visible: true });
    // Waits until there are times in English. Otherwise the count of zero at the end would also
    // hold for a home that shows no times.
    await clocks.first().waitFor();
    await place(page, 'Me').click();
    await pressText(page, 'Language and data');
    await page.getByRole('radio', { name: 'हिंदी' }).click();
    await see(page, 'भाषा');
    await page.goBack();
    await place(page, 'होम').click();
    await see(page, /^((तड़के|सुबह|दोपहर|शाम|रात) \d+:\d\d|कल)$/);
    // The locator searches anew here, so this counts what is on the page after the change of
    // language.
    assert.equal(await clocks.count(), 0);
  },

  'whoever could never sign in again chooses a password first': async (stage) => {
    const page = await stage.openApp({ as: 'member', path: '/language' });
    // Comes after the page has opened, so the person is already signed in when the password goes.
    forgetPassword(stage);
    await page.getByRole('radio', { name: 'हिंदी' }).click();
    await arrive(page, '/set-password?next=%2Flanguage');
    // The page follows the account at once; storing it takes a moment, which a reload would cut short.
    while ((await readKeptSession(page)).account.hasPassword) await stage.quiet(50);
    // Other addresses lead to the same page, with the one that was asked for carried along in
    // "next", encoded: "/activity" becomes "%2Factivity".
    await page.goto(`${stage.web}/activity`);
    await arrive(page, '/set-password?next=%2Factivity');
    await page.goto(stage.web);
    await arrive(page, '/set-password?next=%2F');

    await page.getByRole('textbox').fill('lamp-river-tiger-42');
    await page
      .getByRole('button', { name: 'पासवर्ड सेव करें' })
      .or(page.getByRole('button').last())
      .first()
      .click();
    // The last address asked for was "/", so a saved password leads to home, now under its Hindi
    // name.
    await lit(page, 'होम');
  },
};
