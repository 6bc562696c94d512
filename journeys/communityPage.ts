/*
 * Walks through a community's page, its tab and its switcher in a browser, as a newcomer or a
 * member would. A journey opens a page through the stage, presses what it finds by role and label,
 * and waits for the address or the words that should follow. Failures are arranged as stage rules,
 * while some journeys change the service's world directly or speak as the group's creator. Where
 * something must not happen, the journey first lets the page come to rest, since a count is read
 * once and does not wait.
 */
import assert from 'node:assert/strict';

import type { Page } from 'playwright-core';

import { HABITS_KEY } from '@/core/habits/habitRules';
import { demoId } from '@/service/frame/ids';

import { button, see } from './frame/acts';
import { writeStored } from './frame/browserStore';
import { creator, postsAreThere, restsInSight } from './frame/chatActs';
import type { Journeys } from './frame/Stage';

const riverside = `/community/${demoId('community riverside')}`;
const crew = demoId('group riverside crew');

/**
 * Compares path and query as a whole, so an address with a group behind it, or with a leftover
 * query, does not count as having arrived.
 */
const arrive = (page: Page, address: string) =>
  page.waitForURL((url) => url.pathname + url.search === address);
/**
 * Without selected, a chip is found in either state. With true, the locator matches once the chip
 * has become the chosen one, which makes it usable as a wait.
 */
const chip = (page: Page, name: string, selected?: boolean) =>
  page.locator('#community-compact').getByRole('tab', { name, exact: true, selected });

export const journeys: Journeys = {
  async 'a newcomer finds the ways into a community’s groups'(stage) {
    const page = await stage.openApp({ as: 'newcomer', path: '/discover/riverside' });
    await button(page, /^Join/).first().click();
    await arrive(page, riverside);

    const refusal = { code: 'group.full', message: 'This group is full.' };
    // The refusal is used up by the first press, so the same press a second time gets through to
    // the service.
    stage.rule({ method: 'POST', path: '*/groups/*/join', status: 409, body: refusal, times: 1 });
    await button(page, 'Join, First 5K').click();
    await see(page, refusal.message);
    await button(page, 'Join, First 5K').click();
    // The refused call counts as well: one refused and one let through make two.
    await stage.until(() => stage.calls('POST', /groups\/.*\/join/).length === 2);
    await stage.quiet();
    assert.equal(await button(page, 'Join, First 5K').count(), 0);
    await button(page, /^First 5K/).waitFor();
    assert.equal(new URL(page.url()).pathname, riverside);

    // The wait begins before the press, so that a buying address which soon gives way to another
    // one is still noticed.
    const buying = page.waitForURL(/\/buy\//);
    await button(page, /, 10K squad$/).click();
    await buying;
    await page.goto(stage.web + riverside);
    await button(page, 'Ask to join, Aches and repairs').click();
    await page.waitForURL(/\/join$/);
    // The refusal was asked for, so what was noted about it is taken out before the journey ends.
    stage.troubles.splice(0);
  },

  async 'a community wears its own colours, whatever was open before'(stage) {
    const page = await stage.openApp({ as: 'member', path: `/community/${demoId('community chalk')}` });
    // Reads the colour as the browser computed it. Hidden tabs are left out because evaluate fails
    // when more than one element matches.
    const colour = (name: string) =>
      page
        .getByRole('tab', { name, selected: true })
        .filter({ visible: true })
        .evaluate((element) => getComputedStyle(element).backgroundColor);
    const before = await colour('Chats');
    await button(page, 'Chalk & Talk Maths, switch community').click();
    await page.getByRole('dialog').getByRole('button', { name: 'Riverside Runners' }).click();
    // Both communities have a selected tab named Chats, so reading the colour before the address
    // has changed could give the old one again.
    await arrive(page, riverside);
    const after = await colour('Chats');
    assert.notEqual(after, before);

    await page.goto(`${stage.web}/orders`);
    // With nothing stored, the empty object gives undefined as the hue, and the comparison fails
    // plainly instead of the parsing.
    const around = () =>
      page.evaluate(() => JSON.parse(localStorage.getItem('zelmora.place-hue.v1') ?? '{}').hue as string);
    await page.getByRole('link', { name: /Club cap Packing/ }).click();
    await page.waitForURL(/market\/orders/);
    assert.equal(await around(), 'green');
    await page.goBack();
    // Going back can be done before the list is drawn, so the hue is read after its words are
    // there. It must be blue again, though the order just left had turned it green.
    await see(page, 'Your orders, and where each one is.');
    assert.equal(await around(), 'blue');
  },

  async 'what is said after the start stands in the list of a community that one often opens'(stage) {
    const page = await stage.openApp({ as: 'member' });
    await stage.quiet();
    // One recent entry of weight 9 makes this the community that is opened often. It is written
    // straight into the browser's store and takes effect with the reload further down.
    const habit = { kind: 'community', communityId: demoId('community riverside'), weight: 9, parts: [] };
    const entries = [{ ...habit, at: Date.now() }];
    await writeStored(page, HABITS_KEY, JSON.stringify({ v: 1, owner: null, entries }));
    // The app comes back after some minutes, reads that page ahead, and opens it when its groups are to be read again.
    await page.clock.install({ time: Date.now() + 120_000 });
    // The first start may have read a page already. Forgetting those calls makes the next wait
    // speak of the reading after the reload.
    stage.forgetCalls();
    await page.reload();
    await stage.until(() => stage.calls('GET', /screens\/page/).length > 0);
    // What is said before somebody listens to the group would not arrive live, and the journey is
    // about words that do.
    await stage.until(() => stage.platform.service.hub.isHeard(`group:${crew}`));
    await stage.quiet(2000);
    // Since the clock was installed, the page has run 120 seconds ahead of real time. Now it is
    // 170 seconds ahead, a leap of 50 seconds, and setting the time in this way fires no timers.
    await page.clock.setSystemTime(Date.now() + 170_000);
    await (await creator(stage, crew)).say('Gate 2 today');
    await see(page, 'Gate 2 today');
    await page.getByRole('tab', { name: /^Community/ }).click();
    await button(page, 'Riverside Runners, switch community').waitFor();
    // The words are looked for again after the rest, so a list read earlier that took the place of
    // the live one would be found out.
    await stage.quiet();
    await see(page, 'Gate 2 today');
  },

  async 'a member switches community, and a wide window opens its newest chat'(stage) {
    const page = await stage.openApp({ as: 'member', path: `/community/${demoId('community chalk')}` });
    await button(page, 'Chalk & Talk Maths, switch community').click();
    await button(page, /^Chalk & Talk Maths, .*You.re here$/).waitFor();
    await stage.until(() => stage.platform.service.hub.isHeard(`group:${crew}`));
    await stage.quiet();
    const row = page.getByRole('dialog').getByRole('button', { name: 'Riverside Runners' });
    // Taken after the page has come to rest, since a late update would shift the number. If it is
    // 2 here, the message below must turn it into 3.
    const unread = Number(await row.getByText(/^\d+$/).innerText());
    await (await creator(stage, crew)).say('Gate 2 today');
    await row.getByText(String(unread + 1), { exact: true }).waitFor();
    await row.click();
    await arrive(page, riverside);
    await see(page, 'Gate 2 today');
    await page.goto(`${stage.web}/community`);
    await button(page, 'Riverside Runners, switch community').waitFor();

    await page.setViewportSize({ width: 1280, height: 800 });
    await page.goto(stage.web);
    await page.getByRole('tab', { name: /^Community/ }).click();
    await arrive(page, `${riverside}/groups/${crew}`);
    await button(page, 'Riverside Runners, switch community').waitFor();
    // One step back has to reach the start. A community page left in the history between the two
    // would stop the journey here.
    await page.goBack();
    await arrive(page, '/');
    await page.getByRole('tab', { name: /^Home/, selected: true }).waitFor();

    await page.getByRole('tab', { name: /^Community/ }).click();
    // Until the chat is there, the page beside it may still give way, with what was opened on it.
    await arrive(page, `${riverside}/groups/${crew}`);
    await postsAreThere(page);
    await restsInSight(button(page, 'Riverside Runners, switch community'));
    await button(page, 'Riverside Runners, switch community').click();
    await button(page, 'Riverside Runners, You’re here').waitFor();
    await page
      .getByRole('dialog')
      .getByRole('button', { name: /^Chalk & Talk Maths/ })
      .click();
    // The address may name whichever chat is the newest there; what counts is that one is open.
    await page.waitForURL(new RegExp(`${demoId('community chalk')}/groups/`));
  },

  async 'the community tab passes over a paused community, and says when none could be read'(stage) {
    const { communities } = stage.platform.service.world;
    // Both ways to a community are shut, the screens read ahead and the list of one's own, so the
    // page has nothing left to show but its retry.
    stage.rule({ path: '*/screens/*', status: 404 });
    stage.rule({ path: '/v1/me/communities', status: 400 });
    const page = await stage.openApp({ as: 'member', path: '/community' });
    await button(page, 'Try again').click();
    // A page that went on asking would never come to rest.
    await stage.quiet();
    await button(page, 'Try again').waitFor();

    stage.clearRules();
    // This changes the service's own records, with Chalk left as the one community that is not
    // suspended. The page learns of it through the reload.
    for (const each of communities) if (each.handle !== 'chalk') each.communityStatus = 'suspended';
    await page.reload();
    await button(page, 'Chalk & Talk Maths, switch community').waitFor();

    stage.rule({ path: '*/screens/*', status: 404 });
    stage.rule({ path: '/v1/*/groups', status: 400 });
    const wide = await stage.openApp({
      as: 'member',
      path: '/community',
      viewport: { width: 900, height: 800 },
    });
    // Here the community itself can be read and its groups cannot, so the retry has to stand
    // inside the chats section and not in place of the page.
    await wide.locator('#section-chats').getByRole('button', { name: 'Try again' }).waitFor();
    await stage.quiet();

    stage.clearRules();
    for (const each of communities) each.communityStatus = 'suspended';
    await page.reload();
    await button(page, 'Chalk & Talk Maths, switch community').waitFor({ state: 'detached' });
    // The second button that begins with Find is awaited, so a single one would not be enough.
    await button(page, /^Find/).nth(1).waitFor();
    stage.calm();
  },

  async 'the chips of a community’s page follow the scroll, and lead to its sections'(stage) {
    const page = await stage.openApp({ as: 'member', path: `${riverside}?show=shop` });
    await chip(page, 'Shop', true).waitFor();
    // The section's upper edge must lie within 12 pixels of the bar's lower edge. With the bar
    // ending at 96, a section at 104 passes and one at 110 is waited for. While either is missing
    // the result is falsy, and the browser asks again. The id goes in as an argument because the
    // function runs in the page and cannot see key.
    const standsUnderBar = (key: string) =>
      page.waitForFunction((id) => {
        const [section, bar] = [id, 'community-compact'].map((each) =>
          document.getElementById(each)?.getBoundingClientRect(),
        );
        return section && bar && Math.abs(section.top - bar.bottom) < 12;
      }, `section-${key}`);
    await standsUnderBar('shop');
    await chip(page, 'Learn').click();
    await standsUnderBar('learn');
    await chip(page, 'Learn', true).waitFor();
    // The wheel turns what lies under the pointer, so the pointer is put over the page first. The
    // rest keeps the scrolling begun by the chip from mixing with it.
    await page.mouse.move(200, 500);
    await stage.quiet();
    await page.mouse.wheel(0, 9000);
    await chip(page, 'Also here', true).waitFor();
    await chip(page, 'Chats').click();
    // Detached means gone from the document; a bar that was merely hidden would keep this waiting.
    await page.locator('#community-compact').waitFor({ state: 'detached' });
  },
};
