import assert from 'node:assert/strict';

import { demoId } from '@/service/frame/ids';

import { button, see } from './frame/acts';
import type { Journeys } from './frame/Stage';

const firstRun = `/community/${demoId('community riverside')}/programs/${demoId('program riverside first 5k')}`;

export const journeys: Journeys = {
  'ticks of today’s program show at once, and a refused one goes back': async (stage) => {
    const page = await stage.openApp({ as: 'member', path: firstRun });
    const box = (name: string) => page.getByRole('checkbox', { name });
    const tick = (name: string) => box(name).click();
    await see(page, /3\sleft/i);
    stage.rule({ method: 'PUT', path: '*/done', status: 500, delayMs: 1000, times: 1 });
    await tick('Brisk walk');
    await see(page, /2\sleft/i);
    await see(page, 'That tick wasn’t saved. Try again.');
    await button(page, 'OK').click();
    await see(page, /3\sleft/i);

    stage.forgetCalls();
    stage.rule({ method: 'PUT', path: '*/done', delayMs: 1000, times: 1 });
    for (const name of ['Brisk walk', 'Brisk walk', 'Calf and hip stretch']) await tick(name);
    await stage.until(() => stage.calls('GET', /\/programs\/[^/]+$/).length > 0);
    await page.reload();
    await see(page, /2\sleft/i);
    assert.equal(await box('Brisk walk').isChecked(), false);
  },
};
