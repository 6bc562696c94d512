import assert from 'node:assert/strict';

import { demoId } from '@/service/frame/ids';

import { look, see } from './frame/acts';
import type { Journeys } from './frame/Stage';

const group = `/community/${demoId('community riverside')}/groups/${demoId('group riverside crew')}`;

export const journeys: Journeys = {
  'a launch is reported once, without anything that names people or places': async (stage) => {
    stage.rule({ method: 'GET', path: '/v1/communities/*', delayMs: 3200 });
    const page = await stage.openApp({ as: 'member', path: group });
    await see(page, 'Same steps');
    await page.waitForTimeout(500);
    await look(page, 'away');
    await stage.until(() => stage.calls('POST', '/v1/client-diagnostics').length > 0);
    await look(page, 'back');
    await look(page, 'away');
    await page.waitForTimeout(500);

    const reports = stage.calls('POST', '/v1/client-diagnostics');
    assert.equal(reports.length, 1);
    assert.equal(reports[0]!.authorised, false);
    const report = reports[0]!.body as { why: string; odd: boolean; slowFetches: { path: string }[] };
    assert.equal(report.why, 'background');
    assert.equal(report.odd, true);
    assert.ok(report.slowFetches.length > 0);
    for (const { path } of report.slowFetches)
      assert.match(path, /^\/v1\/(?:[a-z-]+|:id)(?:\/(?:[a-z-]+|:id))*$/);
  },

  'the app opens without a network from the second visit on': async (stage) => {
    const page = await stage.openApp({ as: 'member', serviceWorkers: 'allow' });
    await see(page, 'Riverside Runners');
    await page.mouse.click(2, 2);
    await page.waitForFunction(() => navigator.serviceWorker.controller !== null);
    await look(page, 'away');
    await page.context().setOffline(true);
    await page.reload();
    await see(page, 'Riverside Runners');
  },
};
