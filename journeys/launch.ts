import assert from 'node:assert/strict';
import { setTimeout as wait } from 'node:timers/promises';

import type { Locator, Page } from 'playwright-core';

import { demoId } from '@/service/frame/ids';

import { look, see, showGroupsOf, signOut } from './frame/acts';
import { leaveSaved } from './frame/browserStore';
import { postsAreThere } from './frame/chatActs';
import type { Journeys, Stage } from './frame/Stage';

const group = `/community/${demoId('community riverside')}/groups/${demoId('group riverside crew')}`;

const slowCode = (page: Page, ms: number) =>
  page.route('**/*.js', async (route) => {
    await wait(ms);
    await route.continue().catch(() => undefined);
  });

const reports = (stage: Stage) => stage.calls('POST', '/v1/client-diagnostics');

/** Turns away until the launch is reported: the app hears of that only from its first paint on, which nothing shows. */
async function leaveLaunch(stage: Stage, page: Page) {
  while (!reports(stage).length) {
    await look(page, 'away');
    await wait(100);
    await look(page, 'back');
  }
}

export const journeys: Journeys = {
  'a launch is reported once, without anything that names people or places': async (stage) => {
    stage.rule({ method: 'GET', path: '/v1/communities/*', delayMs: 3200 });
    const page = await stage.openApp({ as: 'member', path: group });
    await postsAreThere(page);
    await leaveLaunch(stage, page);
    await look(page, 'away');
    await stage.quiet();

    const [first, ...others] = reports(stage);
    assert.deepEqual(others, []);
    assert.equal(first!.authorised, false);
    const report = first!.body as { why: string; odd: boolean; slowFetches: { path: string }[] };
    assert.equal(report.why, 'background');
    assert.equal(report.odd, true);
    assert.ok(report.slowFetches.length > 0);
    for (const { path } of report.slowFetches)
      assert.match(path, /^\/v1\/(?:[a-z-]+|:id)(?:\/(?:[a-z-]+|:id))*$/);
  },

  'a launch that nobody leaves is reported after a minute, and only then': async (stage) => {
    const page = await stage.openApp({ as: 'member' });
    // The reload would leave this launch, and its report could come at any time.
    await leaveLaunch(stage, page);
    stage.forgetCalls();
    await page.clock.install();
    await page.reload();
    await see(page, 'Riverside Runners');
    // The page's clock also goes on by itself.
    await page.clock.runFor(30_000);
    assert.deepEqual(reports(stage), []);
    await page.clock.runFor(40_000);
    await stage.until(() => reports(stage).length > 0);
    await look(page, 'away');
    await page.clock.runFor(70_000);
    const [report, ...others] = reports(stage);
    assert.equal((report!.body as { why: string }).why, 'window');
    assert.deepEqual(others, []);
  },

  'home as it was left stands in for the app until that is drawn': async (stage) => {
    const page = await stage.openApp({ as: 'member' });
    await see(page, 'Morning crew');
    await look(page, 'away');
    await slowCode(page, 1500);
    const shot = page.locator('#zm-shot');
    await page.reload({ waitUntil: 'commit' });
    await shot.waitFor();
    assert.equal(await page.getByText('Morning crew').count(), 0);
    await page.screenshot({ path: '.cache/journeys/home-shot.png' });
    await page.mouse.click(2, 2);
    await see(page, 'Morning crew');
    await shot.waitFor({ state: 'detached' });

    await page.setViewportSize({ width: 500, height: 844 });
    await page.reload({ waitUntil: 'commit' });
    await see(page, 'Morning crew');
    assert.equal(await shot.count(), 0);

    await signOut(page);
    assert.deepEqual(
      await page.evaluate(() => Object.keys(localStorage).filter((key) => /shot/.test(key))),
      [],
    );
  },

  'what is pressed in the picture of home opens once the app is drawn, unless another thing stands there':
    async (stage) => {
      const crewOf = (page: Page) => page.getByRole('button', { name: /Morning crew/ });
      const pressInShot = async (page: Page, control: Locator) => {
        const { x, y, width, height } = (await control.boundingBox())!;
        await look(page, 'away');
        await page.reload({ waitUntil: 'commit' });
        await page.locator('#zm-shot').waitFor();
        await page.mouse.click(x + width / 2, y + height / 2);
      };
      // Her home has code of its own, which comes later.
      const hers = await stage.openApp({ as: 'creator' });
      await slowCode(hers, 500);
      await pressInShot(hers, crewOf(hers));
      await hers.waitForURL('**/groups/*');
      await hers.close();

      const page = await stage.openApp({ as: 'member' });
      await slowCode(page, 500);
      const atHome = () => see(page, /^All \d+ groups$/);
      await atHome();
      await pressInShot(page, page.getByRole('tab', { name: 'Messages' }));
      await page.waitForURL('**/messages');
      await page.goBack();

      await atHome();
      await page.addInitScript((name) => {
        const kept = localStorage.getItem(name);
        if (kept) localStorage.setItem(name, kept.replaceAll('Morning crew', 'Morning crew2'));
      }, 'zelmora.home-shot');
      await pressInShot(page, crewOf(page));
      await page.locator('#zm-shot').waitFor({ state: 'detached' });
      await page.waitForTimeout(500);
      assert.equal(new URL(page.url()).pathname, '/');
    },

  'a chat that is loaded anew looks as it was left, and leads back to where it was opened': async (stage) => {
    const page = await stage.openApp({ as: 'member', path: '/messages' });
    await showGroupsOf(page, 'Riverside Runners');
    await page.getByRole('button', { name: /^Morning crew/ }).click();
    await page.waitForFunction(() => document.querySelector('img[src^="blob:"]'));
    await look(page, 'away');
    const kept = await page.evaluate(() => localStorage.getItem('zelmora.group-shot') ?? '');
    assert.match(kept, /data:image\/webp/);
    assert.doesNotMatch(kept, /blob:/);

    await page.reload();
    await postsAreThere(page);
    await page.getByRole('button', { name: 'Back', exact: true }).click();
    await page.waitForURL('**/messages');
  },

  'the app opens without a network from the second visit on': async (stage) => {
    const page = await stage.openApp({ as: 'member', serviceWorkers: 'allow' });
    await see(page, 'Riverside Runners');
    await page.mouse.click(2, 2);
    await page.waitForFunction(() => navigator.serviceWorker.controller !== null);
    await leaveSaved(page, 'Riverside Runners');
    await page.context().setOffline(true);
    await page.reload();
    await see(page, 'Riverside Runners');
  },
};
