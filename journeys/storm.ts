import assert from 'node:assert/strict';

import type { Page } from 'playwright-core';

import { demoId } from '@/service/frame/ids';

import { see } from './frame/acts';
import type { Journeys } from './frame/Stage';

const communityId = demoId('community riverside');
const groupId = demoId('group riverside crew');

/** Each person writes so many messages. The long storm: `JOURNEY_SECONDS=3000 STORM=300 npm run journeys storm`. */
const COUNT = Number(process.env.STORM ?? 12);
const IN_SIGHT = 16;

const field = (page: Page) => page.getByRole('textbox', { name: 'Message' });

/** Presses again when a message came back, as a person does. */
async function write(page: Page, who: string) {
  for (let at = 1; at <= COUNT; at += 1) {
    const body = `${who} ${at}`;
    await field(page).fill(body);
    for (let tries = 0; (await field(page).inputValue()) === body; tries += 1) {
      assert.ok(tries < 200, `"${body}" never went out`);
      // It may have gone out by now: then there is nothing to press.
      const button = page.getByRole('button', { name: 'Send', exact: true });
      await button.click({ timeout: 500 }).catch(() => undefined);
      await page.waitForTimeout(100);
    }
  }
}

/** The newest of these messages, from top to bottom. */
async function inSight(page: Page): Promise<string[]> {
  const found = await page.getByText(/^(Arjun|Meera) \d+/).evaluateAll((all) =>
    all.map((each) => ({
      words: /^\w+ \d+/.exec(each.textContent ?? '')?.[0] ?? '',
      top: each.getBoundingClientRect().top,
    })),
  );
  const inOrder = found.toSorted((a, b) => a.top - b.top).map(({ words }) => words);
  return [...new Set(inOrder)].slice(-IN_SIGHT);
}

export const journeys: Journeys = {
  'two people write through a storm and see the same in the end': async (stage) => {
    const path = `/community/${communityId}/groups/${groupId}`;
    const arjun = await stage.openApp({ as: 'member', path });
    const meera = await stage.openApp({ as: 'creator', path });
    await see(arjun, 'Same steps');
    await see(meera, 'Same steps');
    await stage.control('storm', { oneIn: 5, cutEveryMs: 3000, delayMs: 700 });
    await Promise.all([write(arjun, 'Arjun'), write(meera, 'Meera')]);
    stage.calm();

    const stored = stage.platform.service.world.communities
      .flatMap(({ groups }) => groups)
      .find(({ id }) => id === groupId)!
      .messages.flatMap(({ body }) => (/^(Arjun|Meera) \d+$/.test(body ?? '') ? [body!] : []));
    assert.equal(stored.length, 2 * COUNT);
    assert.equal(new Set(stored).size, 2 * COUNT);
    for (const page of [arjun, meera]) {
      const wanted = stored.slice(-IN_SIGHT);
      for (let left = 150; String(await inSight(page)) !== String(wanted) && left; left -= 1)
        await page.waitForTimeout(100);
      assert.deepEqual(await inSight(page), wanted);
    }
  },
};
