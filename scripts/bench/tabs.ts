import type { Page } from 'playwright-core';

import type { BenchRow, BenchRows } from '../lib/BenchRow';
import { median } from '../lib/median';
import { openProfile } from '../lib/openProfile';
import { signInBrowser } from '../lib/signInBrowser';

const ROUNDS = 7;
const LIMITS_MS = { first: 300, later: 200 };

/** Runs in the page: notes the time from the next press until a text is drawn. */
const watch = (text: string) => {
  const noted = globalThis as { tookMs?: number };
  noted.tookMs = undefined;
  const begin = () => {
    const start = performance.now();
    const look = () => {
      if (!document.body.innerText.includes(text)) requestAnimationFrame(look);
      else requestAnimationFrame(() => setTimeout(() => (noted.tookMs = performance.now() - start)));
    };
    look();
  };
  document.addEventListener('pointerdown', begin, { capture: true, once: true });
};

/** How long it takes from pressing something until this text is on the display. */
async function press(page: Page, what: ReturnType<Page['getByText']>, text: string) {
  await page.evaluate(watch, text);
  await what.click();
  const took = await page.waitForFunction(() => (globalThis as { tookMs?: number }).tookMs);
  return (await took.jsonValue())!;
}

async function openSlow(page: Page, url: string) {
  const session = await page.context().newCDPSession(page);
  await session.send('Emulation.setCPUThrottlingRate', { rate: 4 });
  await page.goto(url);
}

/** From pressing a tab until its page is drawn, beside going to an empty page. */
export const rows: BenchRows = async ({ browser, api, web, emptyWeb }) => {
  const member = await openProfile(browser, { viewport: { width: 390, height: 844 } });
  await signInBrowser(member, { api, web, person: 'member' });
  const page = await member.newPage();
  const empty = await (await openProfile(browser)).newPage();
  await Promise.all([openSlow(page, web), openSlow(empty, emptyWeb)]);
  await page.getByText('Riverside Runners').first().waitFor();
  await page.waitForTimeout(4000);

  const bare: number[] = [];
  /** Goes back and forth between two tabs, each known by a text of its page. */
  async function measure(name: string, tabs: Record<string, string>): Promise<BenchRow[]> {
    const times = { first: [] as number[], later: [] as number[] };
    for (let round = 0; round < ROUNDS; round++) {
      const list = round ? times.later : times.first;
      for (const [tab, text] of Object.entries(tabs))
        list.push(
          await press(page, page.getByRole('tab', { name: new RegExp(`^${tab}(,|$)`) }).last(), text),
        );
      bare.push(await press(empty, empty.getByText('empty'), 'other'));
      bare.push(await press(empty, empty.getByText('other'), 'empty'));
    }
    return (['first', 'later'] as const).map((when) => ({
      name: `${name}, ${when === 'first' ? 'first time' : 'later'}`,
      ours: median(times[when]),
      base: median(bare),
      unit: 'ms',
      limit: { ours: LIMITS_MS[when] },
    }));
  }
  return [
    ...(await measure('Tab pressed until drawn', { Messages: 'Unread', Me: 'Purchases and plans' })),
    ...(await measure('Tab that is not drawn ahead', {
      Feed: '86 of us this morning',
      Community: ' members',
    })),
  ];
};
