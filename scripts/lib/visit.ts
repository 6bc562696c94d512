import type { BrowserContext, Page } from 'playwright-core';

interface Visit {
  /** From the start of the navigation until the text is on the display. */
  ms: number;
  /** The same until the page as it was left is; on a first visit there is none. */
  seenMs: number;
  /** Compressed JavaScript that came until then. */
  scriptBytes: number;
}

/** Runs in the page from its first moment: notes when a text has been drawn. Looking must not cost a layout. */
const watchFor = (text: string) => {
  const note = (name: string) =>
    requestAnimationFrame(() => setTimeout(() => Object.assign(globalThis, { [name]: performance.now() })));
  let isSeen = false;
  const look = () => {
    if (!isSeen && document.getElementById('zm-shot')) {
      isSeen = true;
      note('seenAt');
    }
    if (document.getElementById('root')?.textContent.includes(text) && document.fonts.status === 'loaded')
      note('drawnAt');
    else setTimeout(look, 8);
  };
  look();
};

/** Has each page that opens from now on note when this text is there. */
export const noteDrawn = (page: Page, text: string) =>
  page.addInitScript(`(${watchFor})(${JSON.stringify(text)})`);

/** When it was, in milliseconds since the navigation began. */
export const drawnAt = (page: Page) =>
  page
    .waitForFunction(() => (globalThis as { drawnAt?: number }).drawnAt, undefined, { timeout: 120_000 })
    .then(async (handle) => (await handle.jsonValue())!);

/** A cheap phone on a mobile network. */
async function slowDown(page: Page) {
  const session = await page.context().newCDPSession(page);
  await session.send('Emulation.setCPUThrottlingRate', { rate: 4 });
  await session.send('Network.emulateNetworkConditions', {
    offline: false,
    latency: 100,
    downloadThroughput: (4 * 1024 * 1024) / 8,
    uploadThroughput: (1024 * 1024) / 8,
  });
}

/** Opens a page and measures until this text is there. */
export async function visit(context: BrowserContext, url: string, text: string): Promise<Visit> {
  const page = await context.newPage();
  await slowDown(page);
  await noteDrawn(page, text);
  await page.goto(url, { waitUntil: 'commit' });
  const ms = await drawnAt(page);
  const scriptBytes = await page.evaluate((end) => {
    const entries = performance.getEntriesByType('resource') as PerformanceResourceTiming[];
    return entries
      .filter(({ name, responseEnd }) => new URL(name).pathname.endsWith('.js') && responseEnd <= end)
      .reduce((sum, { encodedBodySize }) => sum + encodedBodySize, 0);
  }, ms);
  const seenMs = (await page.evaluate(() => (globalThis as { seenAt?: number }).seenAt)) ?? ms;
  await page.close();
  return { ms, seenMs, scriptBytes };
}
