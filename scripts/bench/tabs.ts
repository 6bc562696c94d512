/*
 * Measures the time from pressing a tab until its page is visible, on a slowed processor, against
 * switching a bare page between two texts. `press` sets `watch` up in the page, clicks, and then
 * waits for the time that `watch` leaves in the global `tookMs`. Each round opens home twice: once
 * to press at once, and once to wait until the pages of all tabs are in the document, then press
 * them a first and a second time.
 */
import type { BrowserContext, Page } from 'playwright-core';

import type { BenchRows } from '../lib/BenchRow';
import { median } from '../lib/median';
import { openProfile } from '../lib/openProfile';
import { signInBrowser } from '../lib/signInBrowser';

const ROUNDS = 5;
/** Each tab, with a text of its page. */
const TABS = {
  Messages: 'Unread',
  Me: 'Purchases and plans',
  Feed: '86 of us this morning',
  Community: ' members',
};
const LIMITS_MS = { 'before it was drawn ahead': Infinity, 'first time': 300, later: 200 };
type When = keyof typeof LIMITS_MS;

/** Runs in the page: notes the time from the next press until a text is drawn. */
const watch = (text: string) => {
  const noted = globalThis as { tookMs?: number };
  // Cleared before each press, or `press` would read the time of the one before.
  noted.tookMs = undefined;
  const isDrawn = () => {
    // The text stands in double quotes inside the XPath, so it must not contain one.
    const found = document.evaluate(`//*[text()[contains(., "${text}")]]`, document.body, null, 7);
    return Array.from({ length: found.snapshotLength }, (_, at) => found.snapshotItem(at) as Element).some(
      (element) => element.checkVisibility({ visibilityProperty: true }),
    );
  };
  const begin = ({ timeStamp }: Event) => {
    const look = () => {
      // A frame callback runs before its frame is painted. The further frame and the timeout move
      // the reading of the clock past the drawing.
      if (!isDrawn()) requestAnimationFrame(look);
      else requestAnimationFrame(() => setTimeout(() => (noted.tookMs = performance.now() - timeStamp)));
    };
    look();
  };
  // `capture` hears the press before the handlers of the page's elements, and `once` keeps a later
  // press from starting a second watch.
  document.addEventListener('pointerdown', begin, { capture: true, once: true });
};

/** How long it takes from pressing something until this text is on the display. */
async function press(page: Page, what: ReturnType<Page['getByText']>, text: string) {
  await page.evaluate(watch, text);
  await what.click();
  const took = await page.waitForFunction(() => (globalThis as { tookMs?: number }).tookMs);
  return (await took.jsonValue())!;
}

async function openSlow(context: BrowserContext, url: string) {
  const page = await context.newPage();
  const session = await context.newCDPSession(page);
  await session.send('Emulation.setCPUThrottlingRate', { rate: 4 });
  await page.goto(url);
  return page;
}

/** From pressing a tab until its page is drawn, beside going to an empty page. */
export const rows: BenchRows = async ({ browser, api, web, emptyWeb }) => {
  const member = await openProfile(browser, { viewport: { width: 390, height: 844 } });
  await signInBrowser(member, { api, web, person: 'member' });
  const empty = await openSlow(await openProfile(browser), emptyWeb);
  const bare: number[] = [];
  const times: Record<When, number[]> = { 'before it was drawn ahead': [], 'first time': [], later: [] };

  async function pressAll(page: Page, when: When) {
    // The pattern for `Me` fits "Me" and "Me, 2 new" but not "Messages".
    for (const [tab, text] of Object.entries(TABS))
      times[when].push(
        await press(page, page.getByRole('tab', { name: new RegExp(`^${tab}(,|$)`) }).last(), text),
      );
    // The two presses lead back to 'empty', so the next call finds the bare page as this one did.
    bare.push(await press(empty, empty.getByText('empty'), 'other'));
    bare.push(await press(empty, empty.getByText('other'), 'empty'));
  }
  async function openHome() {
    const page = await openSlow(member, web);
    await page.getByText('Riverside Runners').first().waitFor();
    return page;
  }

  for (let round = 0; round < ROUNDS; round++) {
    const early = await openHome();
    await pressAll(early, 'before it was drawn ahead');
    await early.close();

    const page = await openHome();
    // Attached is enough here, since a page drawn ahead may still be hidden.
    for (const text of Object.values(TABS)) await page.getByText(text).first().waitFor({ state: 'attached' });
    await page.waitForTimeout(2000);
    await pressAll(page, 'first time');
    await pressAll(page, 'later');
    await page.close();
  }
  return (Object.keys(times) as When[]).map((when) => ({
    name: `Tab pressed until drawn, ${when}`,
    ours: median(times[when]),
    base: median(bare),
    unit: 'ms',
    limit: { ours: LIMITS_MS[when] },
  }));
};
