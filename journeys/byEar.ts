import assert from 'node:assert/strict';

import type { Locator, Page } from 'playwright-core';

import { callApi } from '@/scripts/lib/callApi';
import { signInOf } from '@/scripts/lib/people';
import { eventsOf } from '@/service/events/storedEvents';
import { demoId } from '@/service/frame/ids';
import { orderBy } from '@/service/money/storedOrders';
import { communityBy } from '@/service/world/access';

import { button, field, hear, press } from './frame/acts';
import { chatOf, creator, listens, message, restsInSight } from './frame/chatActs';
import type { Journeys } from './frame/Stage';

const LOW = { viewport: { width: 1280, height: 420 } };
const community = `/community/${demoId('community riverside')}`;
const crew = chatOf('crew');

/** All that a screen reader says of a page, in the order that the browser gives it. */
async function heardOn(page: Page) {
  const browser = await page.context().newCDPSession(page);
  const { nodes } = await browser.send('Accessibility.getFullAXTree');
  const known = new Map(nodes.map((node) => [node.nodeId, node]));
  const textsIn = (id: string): string[] => {
    const { role, name, childIds = [] } = known.get(id) ?? {};
    return role?.value === 'StaticText' ? [String(name?.value)] : childIds.flatMap(textsIn);
  };
  return textsIn(nodes[0]!.nodeId).join('\n');
}

/** Rests on a key for a second, which repeats it. */
async function holdKey(page: Page, on: Locator, key = 'Enter') {
  await on.focus();
  for (let times = 0; times < 25; times += 1) {
    await page.keyboard.down(key);
    await page.waitForTimeout(40);
  }
  await page.keyboard.up(key);
}

export const journeys: Journeys = {
  'by ear and keys: a key that is held takes one step of an order, and one of a new event': async (stage) => {
    const { world } = stage.platform.service;
    const order = orderBy(world, demoId('order riverside paid'));
    const page = await stage.openApp({
      as: 'creator',
      path: `${community}/market/manage/orders/${order.id}`,
    });
    await holdKey(page, button(page, 'Mark as packed'));
    await button(page, 'Mark as shipped').waitFor();
    assert.equal(order.status, 'packed');
    await holdKey(page, button(page, 'Mark as shipped'));
    await button(page, 'Mark as shipped').waitFor({ state: 'detached' });
    assert.equal(order.status, 'shipped');

    const day = new Date(Date.now() + 86_400_000).toLocaleDateString('sv');
    await page.goto(`${stage.web}${community}/events/manage/new?at=${day}%2018:00`);
    await field(page, 'Name').fill('Slow hands');
    await holdKey(page, button(page, 'Next'));
    await field(page, 'Total seats').fill('20');
    const written = () =>
      eventsOf(communityBy(world, demoId('community riverside'))).filter(
        ({ title }) => title === 'Slow hands',
      );
    assert.equal(written().length, 0);
    await holdKey(page, button(page, 'Publish'));
    await page.waitForURL(/\/manage\/[^/?]{8,}/);
    assert.deepEqual(
      written().map(({ status }) => status),
      ['published'],
    );
  },

  'by ear and keys: a page that opens has a name and the keys, and gives them back': async (stage) => {
    const page = await stage.openApp({ as: 'member', path: `${community}/about`, ...LOW });
    const isNamed = (name: string) =>
      page.waitForFunction((title) => document.title === title, `${name} · zelmora`);
    const scrolled = () =>
      page.waitForFunction(
        () => (document.activeElement?.scrollTop ?? 0) > 100 && document.activeElement?.role,
      );
    await isNamed('About');
    await page.waitForFunction(() => document.activeElement?.role === 'region');
    await page.keyboard.press('PageDown');
    await scrolled();
    assert.equal(await page.evaluate(() => document.documentElement.lang), 'en');

    await page.goto(`${stage.web}${community}/market`);
    await button(page, /^Club T-shirt/).focus();
    await page.keyboard.press('Enter');
    await page.waitForURL(/\/products\//);
    await page.waitForFunction(() => document.activeElement?.role === 'region');
    await page.goBack();
    await page.waitForFunction(() => document.activeElement?.ariaLabel?.startsWith('Club T-shirt'));

    // A step that comes in the place of another.
    await press(page, /^Club cap/);
    await press(page, 'Buy for ₹349');
    await button(page, 'Continue').focus();
    await page.keyboard.press('Enter');
    await page.waitForFunction(() => document.activeElement?.ariaLabel === 'Review and pay');

    // Where only a button goes, one walks on from there.
    await page.goto(
      `${stage.web}/community/${demoId('community chalk')}/batches/${demoId('batch chalk bank')}`,
    );
    await page.waitForFunction(() => document.activeElement?.role === 'region');
    await button(page, 'All classes').focus();
    await page.keyboard.press('Enter');
    await page.waitForTimeout(800);
    await page.keyboard.press('Tab');
    assert.match(await page.evaluate(() => document.activeElement?.textContent ?? ''), /7:30 PM/);
  },

  'by ear and keys: a chat is heard in its order, by its senders, and says what comes': async (stage) => {
    const { say } = await creator(stage, crew.id);
    for (let lap = 1; lap <= 30; lap += 1) await say(`Lap ${lap}.`);
    const page = await stage.openApp({ as: 'member', path: crew.path });
    await listens(stage, crew.id);
    // More than was loaded at first: it opens at its end and stays there.
    await restsInSight(message(page, 'Lap 30.'));
    await page.mouse.move(200, 400);
    for (const way of [-1, 1, -1]) {
      await page.mouse.wheel(0, way * 500);
      await page.waitForTimeout(600);
    }
    const laps = [...(await heardOn(page)).matchAll(/Lap (\d+)\./g)].map(([, lap]) => Number(lap));
    assert.deepEqual(
      laps,
      laps.toSorted((a, b) => a - b),
    );
    assert.ok(laps.length > 5);

    await say('Shoes on!');
    await page
      .getByRole('log')
      .getByText(/^Meera.*: Shoes on!$/)
      .waitFor({ state: 'attached' });
    await hear(page, 'Shoes on!');
    await page
      .getByRole('article', { name: /^Meera/ })
      .filter({ hasText: 'Shoes on!' })
      .waitFor();

    await page.goto(`${stage.web}${community}/dm`);
    await page.getByRole('article', { name: 'Meera' }).first().waitFor();
    await page.getByRole('article', { name: 'You', exact: true }).first().waitFor();
  },

  'by ear and keys: Tab misses nobody in a long list': async (stage) => {
    const { url } = stage.platform;
    const at = { communityId: demoId('community riverside') };
    const { accessToken: token } = await callApi(url, 'post', '/v1/auth/login', {
      body: signInOf('creator'),
    });
    const { members } = await callApi(url, 'get', '/v1/communities/{communityId}/members', {
      token,
      at,
      query: { limit: '50' },
    });
    const page = await stage.openApp({ as: 'creator', path: `${community}/members`, ...LOW });
    const focused = () => page.evaluate(() => document.activeElement?.textContent ?? '');
    await button(page, new RegExp(members[0]!.displayName!)).focus();
    let there = await focused();
    for (const { displayName } of members) {
      assert.ok(there.includes(displayName!), `${displayName} is passed over: ${there}`);
      const before = there;
      // Quick fingers may be there before the next row is drawn.
      for (let presses = 0; presses < 30 && there === before; presses += 1) {
        await page.keyboard.press('Tab', { delay: 30 });
        there = await focused();
      }
    }
  },

  'by ear and keys: Tab comes to what stands under the last message': async (stage) => {
    const page = await stage.openApp({
      as: 'creator',
      path: `${community}/inbox/${demoId('chat riverside neha')}`,
    });
    await button(page, 'Refund').waitFor();
    await button(page, 'More').focus();
    const passed: string[] = [];
    while (passed.length < 9 && passed.at(-1) !== 'Draft with AI') {
      await page.keyboard.press('Tab');
      passed.push(await page.evaluate(() => document.activeElement!.textContent));
    }
    assert.deepEqual(passed.slice(-2), ['Refund', 'Draft with AI']);
  },

  'by ear and keys: a field stands clear of the bar, and what is wrong in it is said': async (stage) => {
    const page = await stage.openApp({ as: 'member', path: `${community}/market` });
    await press(page, /^Club T-shirt/);
    await press(page, 'Add to bag');
    await page.getByRole('radio', { name: /^M/ }).click();
    await press(page, 'Add · ₹599');
    await press(page, 'Bag, 1 item');
    await press(page, 'Check out · ₹648');
    await field(page, 'PIN code').fill('560001');
    for (const name of ['City', 'State']) {
      await page.keyboard.press('Tab');
      // A toast may lie there for a moment.
      await page.waitForFunction((label) => {
        const input = document.activeElement!;
        const { x, y, width, height } = input.getBoundingClientRect();
        const isClear = input.contains(document.elementFromPoint(x + width / 2, y + height - 2));
        return isClear && input.ariaLabel === label;
      }, name);
    }
    await page.keyboard.type('Maharashtra');
    await page.getByRole('alert').getByText('This PIN code is in Bengaluru, not in Maharashtra.').waitFor();
  },

  'by ear and keys: a button that has failed gives the keys back': async (stage) => {
    const page = await stage.openApp({ as: 'member', path: '/profile' });
    await field(page, 'City').fill('Pune');
    const answer = stage.hold({ method: 'PATCH', path: '*', status: 409, body: {} });
    await button(page, 'Save').focus();
    await page.keyboard.press('Enter');
    await page.waitForFunction(() => document.activeElement === document.body);
    answer();
    await page.waitForFunction(() => document.activeElement?.textContent === 'Save');
  },
};
